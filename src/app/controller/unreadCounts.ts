import { countMentions } from '@/chat/sidebar/channels/countMentions'
import { colonyOf, isColonyChannel } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Notification } from '@/core/records'

/** What somebody waits for: colony -> messages that call the person; conversation -> all of its messages; home -> notifications. */
export type UnreadCounts = Record<string, number>

export function unreadCountsOf(channels: Channel[], notifications: Notification[]): UnreadCounts {
  const mentions = countMentions(notifications, channels)
  const counts: UnreadCounts = {}
  for (const channel of channels) {
    const { id, unreadCount = 0 } = channel
    if (!isColonyChannel(channel)) counts[id] = unreadCount
    else counts[colonyOf(channel)] = (counts[colonyOf(channel)] ?? 0) + (mentions[id] ?? 0)
  }
  return { ...counts, [homeColonyId]: notifications.filter(({ isRead }) => !isRead).length }
}

/** The colonies where something has been written since, also if it calls nobody. */
export const coloniesWithNews = (channels: Channel[]): string[] => [
  ...new Set(channels.filter((channel) => isColonyChannel(channel) && channel.unreadCount).map(colonyOf)),
]
