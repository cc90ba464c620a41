/*
 * Fills the gaps in a colony's stored community settings, so that the form has a value for each
 * field.
 */
import type { Channel, Colony, CommunitySettings } from '@/core/records'

export type CommunityFields = Required<Omit<CommunitySettings, 'enabled'>>

/**
 * Stands for a deliberate lack of a channel, and is saved as such.
 */
export const noChannel = 'none'

/**
 * Empty strings count as missing too. Without a stored rules channel, 'general' and 'house-rules'
 * give 'house-rules'; with no name containing lowercase 'rule' it is the first channel, and
 * without channels ''.
 */
export function communityOf({ communitySettings: stored = { enabled: false }, description }: Colony, channels: Channel[]): CommunityFields {
  return {
    rulesChannelId: stored.rulesChannelId || (channels.find(({ name }) => name.includes('rule')) ?? channels[0])?.id || '',
    communityUpdatesChannelId: stored.communityUpdatesChannelId || noChannel,
    safetyNotificationsChannelId: stored.safetyNotificationsChannelId || noChannel,
    primaryLanguage: stored.primaryLanguage || 'English',
    description: description || stored.description || '',
  }
}
