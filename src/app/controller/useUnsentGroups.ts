/*
 * Brings the outcome of sending groups, and changes to them, into the conversation list. A
 * delivery puts the group in the list or, if it was refused without any messages, drops it. A
 * refused change restores the group's members and tells the writer. The two listeners are
 * registered once, and their handlers read the current place through effect events.
 */
import { useEffect, useEffectEvent } from 'react'
import { tellWriter } from '@/chat/sending/composerState'
import type { Composers } from '@/chat/sending/createComposers'
import { loadClosedDmIds, setDmClosed } from '@/core/localCache'
import { messagesOf } from '@/core/messageCache'
import { dropGroup, layMembers } from '@/core/outbox/groupShelf'
import type { Channel, GroupChange, Unsent } from '@/core/records'
import { refused } from '@/core/services/answers'
import { listen } from '@/core/windowEvents'
import { refusalText } from '@/ui/forms/refusalText'
import type { Translate } from '@/ui/translation/translate'
import type { HomeView } from '../homeViews'
import { withConversation } from './mergeChannels'
import type { Setter } from './Setter'

type Input = {
  isHome: boolean
  homeView: HomeView | null
  activeChannel: Channel | undefined
  setChannels: Setter<Channel[]>
  setActiveChannelId: Setter<string>
  composers: Composers
  t: Translate
}

/**
 * Keeps the list in step with the groups that were made here. One that the service refuses stays while it holds words: they
 * tell why, and can be copied.
 */
export function useUnsentGroups({ setChannels, setActiveChannelId, composers, t, ...place }: Input): void {
  const drop = ({ id, refusal }: Unsent & Channel) => {
    dropGroup(id)
    setChannels((channels) => channels.filter((channel) => channel.id !== id))
    composers.lose(id, place.activeChannel?.id === id)
    setActiveChannelId((activeId) => (activeId === id ? '' : activeId))
    // A missing refusal is filtered out, so the text then ends without a stray colon.
    tellWriter(composers, 'error', [t('Gagal membuat grup'), refusal].filter(Boolean).join(': '), place.activeChannel?.id === id)
  }
  const onDelivery = useEffectEvent((group: Unsent & Channel) => {
    // Comes before the rest: otherwise a late delivery would put a group back in the list that the
    // person has closed.
    if (loadClosedDmIds().has(group.id)) return // left meanwhile
    if (group.delivery === 'refused' && messagesOf(group.id).length === 0) drop(group)
    else setChannels((channels) => withConversation(channels, group))
  })
  /** The group is again what it was. Whoever has just left it is back in it, where it says why. */
  const onChangeRefused = useEffectEvent(({ group, dmUserIds, refusal }: GroupChange & Unsent) => {
    // Leaving had marked the conversation as closed, and that mark has to go for the group to
    // count as open again.
    setDmClosed(group.id, false)
    setChannels((channels) => {
      // The members in the list may have changed since the request, so they come first; the group
      // from the event serves when it is no longer listed.
      const { dmUserIds: now } = channels.find(({ id }) => id === group.id) ?? group
      return withConversation(channels, { ...group, ...layMembers(now, dmUserIds, group.dmUserIds) })
    })
    // Opens the group only on the friends' page with no channel open, so nobody is torn from
    // another conversation.
    if (place.isHome && place.homeView === 'friends' && !place.activeChannel) setActiveChannelId(group.id)
    tellWriter(composers, 'error', `${group.name}: ${refusalText(refused(refusal), t, t('Gagal mengubah grup'))}`)
  })
  useEffect(() => {
    const stops = [
      listen('quorvane_group_delivery', ({ now }) => now && onDelivery(now)),
      listen('quorvane_group_change_refused', (change) => onChangeRefused(change)),
    ]
    return () => stops.forEach((stop) => void stop())
  }, [])
}
