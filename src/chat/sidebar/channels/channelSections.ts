import { homeColonyId } from '@/core/localCache'
import type { Category, Channel } from '@/core/records'
import { type ChannelKind, resolveChannelKind } from '@/core/services/resolveChannelKind'
import { entryOf } from '@/core/shapes'

/** Channels under one heading. The one of `bucketId` holds those that no category does. */
export type Section = { id: string; name: string; channels: Channel[] }

export const bucketId = 'uncategorized'

/** The colony's own categories gather what names none: id without the colony -> kinds. */
const gathered: Record<string, ChannelKind[]> = {
  cat_text_: ['text', 'announcement'],
  cat_voice_: ['voice', 'stage'],
  cat_forum_: ['forum'],
  cat_kanban_: ['kanban'],
}

function isIn(channel: Channel, { id, name, colonyId }: Category): boolean {
  if (channel.categoryName && channel.categoryName.toUpperCase() === name.toUpperCase()) return true
  const kinds = id.endsWith(colonyId) ? entryOf(gathered, id.slice(0, -colonyId.length)) : undefined
  return !channel.categoryId && kinds !== undefined && kinds.includes(resolveChannelKind(channel))
}

/** The colony's channels in the list's order, each once. */
export function visibleChannels(channels: Channel[], colonyId: string, isHidingMuted: boolean): Channel[] {
  const shown = new Map<string, Channel>()
  for (const channel of channels) {
    const isOurs = (channel.colonyId || homeColonyId) === colonyId && !channel.isDirectMessage
    if (isOurs && !(isHidingMuted && channel.isMuted) && !shown.has(channel.id)) shown.set(channel.id, channel)
  }
  return [...shown.values()]
}

/** The bucket first, then one section for each category. Each channel stands in one: several categories may have the same name. */
export function sectionsOf(channels: Channel[], categories: Category[]): Section[] {
  const categoryOf = (channel: Channel) =>
    categories.find(({ id }) => id === channel.categoryId) ?? categories.find((category) => isIn(channel, category))
  const placed = new Map(channels.map((channel) => [channel, categoryOf(channel)?.id ?? bucketId]))
  const section = ({ id, name }: Pick<Category, 'id' | 'name'>) => ({
    id,
    name,
    channels: channels.filter((one) => placed.get(one) === id),
  })
  return [{ id: bucketId, name: 'Tanpa Kategori' }, ...categories].map(section)
}

/** The list as it would be if the channel were dropped on that section. */
function withMove(channels: Channel[], channelId: string, { id, name }: Pick<Section, 'id' | 'name'>): Channel[] {
  const place = id === bucketId ? { categoryId: null, categoryName: null } : { categoryId: id, categoryName: name }
  return channels.map((channel) => (channel.id === channelId ? { ...channel, ...place } : channel))
}

/** A channel that only its kind or a name has put there does not leave its section for the bucket. */
export const isMoved = (channel: Channel, sectionId: string): boolean => (channel.categoryId || bucketId) !== sectionId

/** Where a channel would stand if it were dropped on that section: section id -> before which of its rows. */
export function landingsOf(channels: Channel[], categories: Category[], channelId: string, target: Section): Map<string, number> {
  const placesIn = (sections: Section[]) =>
    sections.flatMap(({ id, channels }) => {
      const place = channels.findIndex((channel) => channel.id === channelId)
      return place < 0 ? [] : [[id, place] as const]
    })
  const former = new Map(placesIn(sectionsOf(channels, categories)))
  return new Map(placesIn(sectionsOf(withMove(channels, channelId, target), categories)).filter(([id]) => !former.has(id)))
}
