import { isTextChannel } from '@/core/channelLists'
import type { Channel, Colony, EngagementSettings } from '@/core/records'

export const isVoice = ({ type }: Channel): boolean => type === 'voice'

/** Where the colony's own messages stand: in a text channel. A stored one that this person doesn't see stays. */
function systemChannelOf(channels: Channel[], storedId?: string): string {
  const isOfOtherKind = channels.some((channel) => channel.id === storedId && !isTextChannel(channel))
  return (!isOfOtherKind && storedId) || channels.find(isTextChannel)?.id || ''
}

/** Older records may lack fields, or hold null in them. */
export function engagementOf({ engagementSettings }: Colony, channels: Channel[]): EngagementSettings {
  const stored: Partial<EngagementSettings> = engagementSettings ?? {}
  return {
    sendWelcomeMessage: stored.sendWelcomeMessage !== false,
    replyWelcomeSticker: stored.replyWelcomeSticker !== false,
    sendSetupTips: stored.sendSetupTips !== false,
    systemChannelId: systemChannelOf(channels, stored.systemChannelId),
    activityFeedEnabled: stored.activityFeedEnabled !== false,
    defaultNotifications: stored.defaultNotifications || 'all',
    afkChannelId: stored.afkChannelId || null,
    afkTimeout: stored.afkTimeout || 300,
    widgetEnabled: stored.widgetEnabled === true,
  }
}
