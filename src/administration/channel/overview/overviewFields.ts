import { finishChannelName } from '@/core/normalizeChannelName'
import { changedIn } from '@/core/rebase'
import type { Category, Channel, ChannelRecord } from '@/core/records'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'

export type OverviewFields = Pick<
  ChannelRecord,
  'name' | 'slowmode' | 'contentVisibility' | 'isAnnouncement' | 'defaultAutoArchiveDuration' | 'userLimit' | 'bitrate'
> & {
  channelType: ChannelRecord['type']
  /** Empty without a category. */
  categoryId: string
  topic: string
}

export const overviewOf = (channel: Channel): OverviewFields => ({
  name: channel.name,
  channelType: resolveChannelKind(channel),
  categoryId: channel.categoryId ?? '',
  topic: channel.description ?? '',
  slowmode: channel.slowmode ?? 0,
  contentVisibility: channel.contentVisibility || 'default',
  isAnnouncement: channel.isAnnouncement ?? false,
  defaultAutoArchiveDuration: channel.defaultAutoArchiveDuration ?? 4320,
  userLimit: channel.userLimit ?? 0,
  bitrate: channel.bitrate ?? 64_000,
})

/** As they are sent: names are one word, but for voice channels. */
export const finished = (fields: OverviewFields): OverviewFields => ({
  ...fields,
  name: finishChannelName(fields.name, fields.channelType),
  topic: fields.topic.trim(),
})

/** Only what differs travels: somebody else may be changing the rest. */
export function changesOf(fields: OverviewFields, stored: OverviewFields, categories: Category[]): Partial<Channel> {
  const { topic, channelType, categoryId, ...others } = changedIn(stored, fields)
  return {
    ...others,
    ...(topic !== undefined && { description: topic }),
    // Without the flag the kind would bring its own.
    ...(channelType && { type: channelType, isAnnouncement: fields.isAnnouncement }),
    ...(categoryId !== undefined && { categoryId, categoryName: categories.find(({ id }) => id === categoryId)?.name }),
  }
}
