import { useSyncExternalStore } from 'react'
import { messagesOf, watchMessages } from '@/core/messageCache'
import { withoutForeign } from '@/core/outbox/outbox'
import type { Message } from '@/core/records'

/**
 * A channel's messages as this device holds them. Screens keep no copy of their own, so whatever a service, the outbox or
 * another tab changes there stands here at once.
 */
export function useMessagesOf(channelId: string): Message[] {
  const messages = useSyncExternalStore(watchMessages, () => messagesOf(channelId))
  return withoutForeign(messages)
}
