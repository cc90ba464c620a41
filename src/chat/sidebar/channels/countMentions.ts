import type { Channel, Notification } from '@/core/records'
import { readUpToIn } from '@/core/unread'

const calls: Notification['type'][] = ['mention', 'reply']

/**
 * Channel id -> unread messages that call the person. A notification may still wait in the inbox when its message has
 * been read in the channel: it counts no more.
 */
export function countMentions(notifications: Notification[], channels: Channel[]): Record<string, number> {
  const counts: Record<string, number> = {}
  for (const { id, unreadCount = 0 } of channels) {
    if (unreadCount === 0) continue
    const readUpTo = readUpToIn(id)
    const isWaiting = ({ channelId, threadId, type, isRead, createdAt }: Notification) =>
      channelId === id && !threadId && !isRead && calls.includes(type) && createdAt > readUpTo
    counts[id] = Math.min(notifications.filter(isWaiting).length, unreadCount)
  }
  return counts
}
