import { useEffect, useEffectEvent } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony } from '@/core/records'
import { hasItem } from '@/core/storage'
import type { Friends } from '@/inbox/friends/useFriends'

type Input = Pick<Friends, 'contacts' | 'arrival'> & {
  isAwaitingLists: boolean
  dmChannels: Channel[]
  colonies: Colony[]
  showColoniesInRail(): void
}

/** A newcomer who is in a colony but knows nobody finds it in the rail, not strangers. What one has chosen there stays. */
export function useFirstRailMode({ isAwaitingLists, arrival, contacts, dmChannels, colonies, showColoniesInRail }: Input): void {
  const knowsNobody = !isAwaitingLists && arrival === 'here' && contacts.length + dmChannels.length === 0
  const isNewcomer = knowsNobody && colonies.some(({ id }) => id !== homeColonyId)
  const onNewcomer = useEffectEvent(() => {
    if (!hasItem('quorvane_rail_mode')) showColoniesInRail()
  })
  useEffect(() => {
    if (isNewcomer) onNewcomer()
  }, [isNewcomer])
}
