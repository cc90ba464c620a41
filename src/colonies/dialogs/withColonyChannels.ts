import type { Channel } from '@/core/records'

/** The colony's channels as they are now; those of other colonies stay. */
export const withColonyChannels = (channels: Channel[], colonyId: string, own: Channel[]): Channel[] => [
  ...channels.filter((channel) => channel.colonyId !== colonyId),
  ...own,
]
