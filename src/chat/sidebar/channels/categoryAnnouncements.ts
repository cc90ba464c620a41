import { writeItem } from '@/core/storage'
import { announce } from '@/core/windowEvents'

/** Other tabs and tools of this browser hear of it through storage, this page through the event. */
export function announceCategoryRead(categoryId: string, channelIds: string[]): void {
  for (const channelId of channelIds) {
    writeItem('quorvane_channel_unread', '0', channelId)
    writeItem('quorvane_channel_last_read', String(Date.now()), channelId)
  }
  announce('quorvane_mark_category_read', { categoryId })
}

export function announceCategoryMuted(categoryId: string, duration: string): void {
  const mute = { categoryId, duration, mutedAt: Date.now() }
  writeItem('quorvane_category_muted', mute, categoryId)
  announce('quorvane_category_muted', mute)
}
