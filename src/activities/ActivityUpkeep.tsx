import { useEffect, useEffectEvent } from 'react'
import { listen } from '@/core/windowEvents'
import { clearActivitySnapshot } from './activitySnapshots'
import { appCatalogue } from './catalogue/appCatalogue'
import { listedAppIds } from './knownAppId'
import { useActivity } from './useActivity'
import { KeptBoards } from './whiteboard/KeptBoards'

/** Goes on with an app that neither the page nor a colony knows, when the service has it. */
export async function searchCatalogue(asked: string, goOn: (appId: string | undefined) => void): Promise<void> {
  await appCatalogue.loadOnce()
  goOn(listedAppIds.read().find((id) => id === asked))
}

/** What the first screen can do without. `asked`: the app that is meant to run, which may be known to the service alone. */
export function ActivityUpkeep({ asked }: { asked: string }) {
  const { withApp } = useActivity()
  const onAsked = useEffectEvent(() => withApp(asked, () => {}))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each one is looked for once
  useEffect(() => onAsked(), [asked])
  useEffect(() => listen('quorvane_logout', () => clearActivitySnapshot()), [])
  return <KeptBoards />
}
