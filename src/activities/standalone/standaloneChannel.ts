import type { Channel } from '@/core/records'
import type { ActivityApp } from '../catalogue/ActivityApp'

const prefix = 'standalone-'

export const standaloneChannelId = (appId: string): string => prefix + appId

export const isStandaloneChannel = (channelId: string): boolean => channelId.startsWith(prefix)

/** An app on its own needs a channel too; nobody else knows this one. */
export const standaloneChannel = ({ id, title }: Pick<ActivityApp, 'id' | 'title'>): Channel => ({
  id: standaloneChannelId(id),
  name: title,
  type: 'text',
  category: 'CHANNELS',
  colonyId: 'standalone',
  description: `Sesi Standalone ${title}`,
})
