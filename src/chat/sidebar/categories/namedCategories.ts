import type { Channel } from '@/core/records'
import { type ChannelCategory, isDeletedCategory } from './channelCategoryStore'

type Placed = Channel & { categoryId: string; categoryName: string }

const isPlaced = (channel: Channel): channel is Placed =>
  Boolean(channel.categoryId && channel.categoryName) && !isDeletedCategory(channel.categoryId ?? '')

/**
 * Every channel names the category that it stands in. So one that somebody else has made, or that the service hasn't told
 * of yet, is there together with its first channel.
 */
export function withNamedCategories(categories: ChannelCategory[], channels: Channel[], colonyId: string): ChannelCategory[] {
  const known = new Map(categories.map((category) => [category.id, category]))
  for (const { categoryId: id, categoryName: name } of channels.filter(isPlaced)) {
    const category = known.get(id)
    if (!category || (category.isDefault && category.name !== name)) known.set(id, { id, colonyId, name })
  }
  return [...known.values()]
}

/** Names the categories that channels know better than this device does; the empty text when there are none. */
export function unknownCategories(categories: ChannelCategory[], channels: Channel[]): string {
  const known = new Set(categories.map(({ id, name }) => `${id} ${name}`))
  const named = new Set(channels.filter(isPlaced).map(({ categoryId, categoryName }) => `${categoryId} ${categoryName}`))
  return [...named].filter((category) => !known.has(category)).join()
}
