import { useEffect, useEffectEvent } from 'react'
import { type ComposerState, tellWriter } from '@/chat/sending/composerState'
import { messagesOf } from '@/core/messageCache'
import { takeBackGroup } from '@/core/outbox/groupShelf'
import type { Channel, Unsent } from '@/core/records'
import { listen } from '@/core/windowEvents'
import type { Translate } from '@/ui/translation/translate'
import { withConversation } from './mergeChannels'
import type { Setter } from './Setter'

type Input = {
  setChannels: Setter<Channel[]>
  setActiveChannelId: Setter<string>
  composer: ComposerState
  t: Translate
}

/**
 * Keeps the list in step with the groups that were made here. One that the service refuses stays while it holds words: they
 * tell why, and can be copied.
 */
export function useUnsentGroups({ setChannels, setActiveChannelId, composer, t }: Input): void {
  const drop = ({ id, refusal }: Unsent & Channel) => {
    void takeBackGroup(id)
    setChannels((channels) => channels.filter((channel) => channel.id !== id))
    setActiveChannelId((activeId) => (activeId === id ? '' : activeId))
    tellWriter(composer, 'error', [t('Gagal membuat grup'), refusal].filter(Boolean).join(': '))
  }
  const onDelivery = useEffectEvent((group: Unsent & Channel) => {
    if (group.delivery === 'refused' && messagesOf(group.id).length === 0) drop(group)
    else setChannels((channels) => withConversation(channels, group))
  })
  useEffect(() => listen('quorvane_group_delivery', ({ now }) => now && onDelivery(now)), [])
}
