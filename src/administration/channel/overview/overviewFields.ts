import { finishChannelName } from '@/core/normalizeChannelName'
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
  const differs = (...keys: (keyof OverviewFields)[]) => keys.some((key) => fields[key] !== stored[key])
  const { name, topic, channelType, categoryId, isAnnouncement, slowmode, contentVisibility } = fields
  const { defaultAutoArchiveDuration, userLimit, bitrate } = fields
  return {
    ...(differs('name') && { name }),
    ...(differs('topic') && { description: topic }),
    // Without the flag the kind would bring its own.
    ...(differs('channelType') && { type: channelType, isAnnouncement }),
    ...(differs('isAnnouncement') && { isAnnouncement }),
    ...(differs('slowmode') && { slowmode }),
    ...(differs('contentVisibility') && { contentVisibility }),
    ...(differs('categoryId') && { categoryId, categoryName: categories.find(({ id }) => id === categoryId)?.name }),
    ...(differs('defaultAutoArchiveDuration') && { defaultAutoArchiveDuration }),
    ...(differs('userLimit') && { userLimit }),
    ...(differs('bitrate') && { bitrate }),
  }
}
