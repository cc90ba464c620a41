import { useState } from 'react'
import type { Channel, Message } from '@/core/records'

const momentOf = (message?: Message): number => (message ? Date.parse(message.createdAt) : 0)

/** Clocks differ, so nothing that stands in the list by now counts as newer than now. */
const markNow = (count: number, messages: Message[]) => ({ count, since: Math.max(Date.now(), momentOf(messages.at(-1))) })

/**
 * The place of the first message that was unread when the reader came; 0 for none. The channel counts as read at once, so its
 * figure is remembered for as long as the conversation stays open.
 */
export function useUnreadMark({ unreadCount = 0 }: Channel, messages: Message[]): number {
  const [mark, setMark] = useState({ count: 0, since: 0 })
  if (unreadCount > 0 && unreadCount !== mark.count) setMark(markNow(unreadCount, messages))
  if (mark.count === 0) return 0
  const known = messages.findLastIndex((message) => momentOf(message) <= mark.since) + 1
  return Math.max(0, known - mark.count)
}
