import type { Channel, Colony, EngagementSettings } from '@/core/records'

export const isText = ({ type }: Channel): boolean => !type || type === 'text' || type === 'forum'
export const isVoice = ({ type }: Channel): boolean => type === 'voice'

/** Older records may lack fields, or hold null in them. */
export function engagementOf({ engagementSettings }: Colony, channels: Channel[]): EngagementSettings {
  const stored: Partial<EngagementSettings> = engagementSettings ?? {}
  return {
    sendWelcomeMessage: stored.sendWelcomeMessage !== false,
    replyWelcomeSticker: stored.replyWelcomeSticker !== false,
    sendSetupTips: stored.sendSetupTips !== false,
    systemChannelId: stored.systemChannelId || (channels.find(isText) ?? channels[0])?.id || '',
    activityFeedEnabled: stored.activityFeedEnabled !== false,
    defaultNotifications: stored.defaultNotifications || 'all',
    afkChannelId: stored.afkChannelId || null,
    afkTimeout: stored.afkTimeout || 300,
    widgetEnabled: stored.widgetEnabled === true,
  }
}
