import { useState, useSyncExternalStore } from 'react'
import { isFollowed } from '@/core/history/reach'
import { watchMessages } from '@/core/messageCache'
import type { Channel, Message } from '@/core/records'

const momentOf = (message?: Message): number => (message ? Date.parse(message.createdAt) : 0)

/** Clocks differ, so nothing that stands in the list by now counts as newer than now. */
const markNow = (count: number, messages: Message[]) => ({ count, since: Math.max(Date.now(), momentOf(messages.at(-1))) })

/**
 * The place of the first message that was unread when the reader came; 0 for none. The channel counts as read at once, so its
 * figure is remembered for as long as the conversation stays open. It counts from the newest message on, so it says nothing
 * while the news themselves are still on their way.
 */
export function useUnreadMark({ id, unreadCount = 0 }: Channel, messages: Message[]): number {
  const [latest, setLatest] = useState({ count: 0, since: 0 })
  const [mark, setMark] = useState(latest)
  const isUpToDate = useSyncExternalStore(watchMessages, () => isFollowed(id))
  if (unreadCount > 0 && unreadCount !== latest.count) setLatest(markNow(unreadCount, messages))
  if (isUpToDate && mark !== latest) setMark(latest)
  if (mark.count === 0) return 0
  const known = messages.findLastIndex((message) => momentOf(message) <= mark.since) + 1
  return Math.max(0, known - mark.count)
}
