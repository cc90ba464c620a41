import { colonyOf, isColonyChannel } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import type { Channel } from '@/core/records'

/** Colony or conversation -> messages not read there. The home space counts the unread notifications. */
export type UnreadCounts = Record<string, number>

export function unreadCountsOf(channels: Channel[], unreadNotifications: number): UnreadCounts {
  const counts: UnreadCounts = {}
  for (const channel of channels) {
    const place = isColonyChannel(channel) ? colonyOf(channel) : channel.id
    counts[place] = (counts[place] ?? 0) + (channel.unreadCount ?? 0)
  }
  return { ...counts, [homeColonyId]: unreadNotifications }
}
