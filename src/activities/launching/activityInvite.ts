import { activityPickerApps } from '@/core/expressions/activityPickerApps'
import type { Attachment, Channel, CurrentUser } from '@/core/records'

type App = { id: string; title: string; developer: string; description: string; icon: string; iconBg: string; bannerGradient: string }

const watching = new Set(['watch-together', 'youtube'])
const icons: Record<string, string> = {
  'watch-together': 'youtube',
  youtube: 'youtube',
  tradingview: 'tradingview',
  whiteboard: 'whiteboard',
  chess: 'chess',
  screenshare: 'screenshare',
  'quorvane-platform': 'platform',
  'quorvane-flow': 'platform',
}

const isEmoji = (icon: string): boolean => /[\u{1F300}-\u{1FAFF}]/u.test(icon)

export function activityApp(id: string): App {
  const listed = activityPickerApps.find((app) => app.id === id)
  if (listed) return listed
  const isWatching = watching.has(id)
  return {
    id,
    title: isWatching ? 'Watch Together' : id,
    developer: isWatching ? 'YouTube' : 'Community App',
    description: 'Tonton video YouTube bersama rekan secara sinkron realtime tanpa delay.',
    icon: isWatching ? 'youtube' : id,
    iconBg: isWatching ? 'bg-white' : 'bg-primary',
    bannerGradient: 'bg-white',
  }
}

/** The card with which others join an activity from the conversation. */
export function activityInvite(appId: string, starter: CurrentUser, place: Pick<Channel, 'id' | 'name'>): Attachment {
  const { title, developer, description, icon, iconBg, bannerGradient } = activityApp(appId)
  return {
    type: 'activity',
    url: '',
    name: title,
    activityData: {
      appId,
      name: title,
      developer,
      description,
      icon: icons[appId] ?? (isEmoji(icon) ? 'app' : icon),
      iconBg: watching.has(appId) ? 'bg-white' : iconBg,
      bannerGradient,
      startedBy: starter.name,
      startedById: starter.id,
      startedByAvatar: starter.imageUrl ?? null,
      channelId: place.id,
      channelName: place.name,
    },
  }
}
