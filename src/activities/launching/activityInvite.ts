import type { Attachment, Channel, CurrentUser } from '@/core/records'
import { findApp } from '../catalogue/findApp'

/** By these names chat knows what to draw. */
const icons = new Map([
  ['watch-together', 'youtube'],
  ['tradingview', 'tradingview'],
  ['whiteboard', 'whiteboard'],
  ['chess', 'chess'],
  ['screenshare', 'screenshare'],
  ['quorvane-flow', 'platform'],
])

/** The card with which others join an activity from the conversation. */
export function activityInvite(appId: string, starter: CurrentUser, place: Pick<Channel, 'id' | 'name'>): Attachment {
  const { title, developer, description, iconBg = 'bg-primary', bannerGradient = 'bg-white' } = findApp(appId)
  return {
    type: 'activity',
    url: '',
    name: title,
    activityData: {
      appId,
      name: title,
      developer,
      description,
      icon: icons.get(appId) ?? 'app',
      iconBg: appId === 'watch-together' ? 'bg-white' : iconBg,
      bannerGradient,
      startedBy: starter.name,
      startedById: starter.id,
      startedByAvatar: starter.imageUrl ?? null,
      channelId: place.id,
      channelName: place.name,
    },
  }
}
