import { useSyncExternalStore } from 'react'
import { type OwnListName, readOwnList, watchLists } from './ownLists'

/** The signed-in person's apps or linked accounts, as they are now. `gamesAppsApi` asks the service for them. */
export const useOwnList = <N extends OwnListName>(name: N) => useSyncExternalStore(watchLists, () => readOwnList(name))
