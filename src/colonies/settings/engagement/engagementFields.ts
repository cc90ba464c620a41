import { isTextChannel } from '@/core/channelLists'
import type { Channel, Colony, EngagementSettings } from '@/core/records'

export const isVoice = ({ type }: Channel): boolean => type === 'voice'

/**
 * Where the colony's own messages stand: in a text channel. A stored one that this person doesn't see stays; for whoever sees
 * all of them, it is gone.
 */
function systemChannelOf(channels: Channel[], seesAll: boolean, storedId = ''): string {
  const stored = channels.find(({ id }) => id === storedId)
  const isPossible = stored ? isTextChannel(stored) : !seesAll
  return (isPossible && storedId) || channels.find(isTextChannel)?.id || (stored ? '' : storedId)
}

/** Older records may lack fields, or hold null in them. */
export function engagementOf({ engagementSettings, role }: Colony, channels: Channel[]): EngagementSettings {
  const stored: Partial<EngagementSettings> = engagementSettings ?? {}
  return {
    sendWelcomeMessage: stored.sendWelcomeMessage !== false,
    replyWelcomeSticker: stored.replyWelcomeSticker !== false,
    sendSetupTips: stored.sendSetupTips !== false,
    systemChannelId: systemChannelOf(channels, role === 'owner' || role === 'admin', stored.systemChannelId),
    activityFeedEnabled: stored.activityFeedEnabled !== false,
    defaultNotifications: stored.defaultNotifications || 'all',
    afkChannelId: stored.afkChannelId || null,
    afkTimeout: stored.afkTimeout || 300,
    widgetEnabled: stored.widgetEnabled === true,
  }
}
