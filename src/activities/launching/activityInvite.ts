/*
 * Builds the invitation attachment from what `findApp` knows about the app, who starts it and the
 * channel where it runs.
 */
import { activityApps } from '@/core/activityApps'
import type { Attachment, Channel, Colony, CurrentUser } from '@/core/records'
import { findApp } from '../catalogue/findApp'

/** The card with which others join an activity from the conversation. */
export function activityInvite(
  appId: string,
  starter: CurrentUser,
  place: Pick<Channel, 'id' | 'name'>,
  colonies: readonly Colony[],
): Attachment {
  const { title, developer, description, iconBg = 'bg-primary', bannerGradient = 'bg-white' } = findApp(appId, colonies)
  // An app without an entry here gets the general icon type "app". Of its background only
  // `bg-white` is taken over; with any other the one from `findApp` stays.
  const look = activityApps.find(({ id }) => id === appId)?.chat
  return {
    type: 'activity',
    url: '',
    name: title,
    activityData: {
      appId,
      name: title,
      developer,
      description,
      icon: look?.type ?? 'app',
      iconBg: look?.bg === 'bg-white' ? look.bg : iconBg,
      bannerGradient,
      startedBy: starter.name,
      startedById: starter.id,
      startedByAvatar: starter.imageUrl ?? null,
      channelId: place.id,
      channelName: place.name,
    },
  }
}
