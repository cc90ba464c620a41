import type { Channel, Notification } from '@/core/records'
import { readItem } from '@/core/storage'

const calls: Notification['type'][] = ['mention', 'reply']

/**
 * Channel id -> unread messages that call the person. A notification may still wait in the inbox when its message has
 * been read in the channel: it counts no more.
 */
export function countMentions(notifications: Notification[], channels: Channel[]): Record<string, number> {
  const counts: Record<string, number> = {}
  for (const { id, unreadCount = 0 } of channels) {
    if (unreadCount === 0) continue
    const lastRead = Number(readItem('quorvane_channel_last_read', id))
    const isWaiting = ({ channelId, type, isRead, createdAt }: Notification) =>
      channelId === id && !isRead && calls.includes(type) && Date.parse(createdAt) > lastRead
    counts[id] = Math.min(notifications.filter(isWaiting).length, unreadCount)
  }
  return counts
}
