/*
 * Checks in which section a channel stands, which channels the list shows and where a dragged one
 * would land. `places` sends a single channel through `sectionsOf` and returns the ids of the
 * sections that hold it, so an array with one id also proves that it stands nowhere else.
 */
import { expect, test } from 'vitest'
import type { Channel } from '@/core/records'
import { bucketId, landingsOf, sectionsOf, visibleChannels } from './channelSections'

const colonyId = 'hub_1'
const category = (id: string, name: string) => ({ id, colonyId, name })
/**
 * The id ends in the colony's id; what is left without it, `cat_text_`, is the key to the kinds
 * this category gathers. `cat_1` has no such ending and takes only channels that name it.
 */
const texts = category('cat_text_hub_1', 'TEXT CHANNELS')
const voices = category('cat_voice_hub_1', 'VOICE CHANNELS')
const gaming = category('cat_1', 'GAMING')

const channel = (id: string, more: Partial<Channel> = {}): Channel => ({ id, name: id, colonyId, type: 'text', ...more })
const places = (one: Channel, categories = [texts, voices, gaming]) =>
  sectionsOf([one], categories).flatMap(({ id, channels }) => (channels.length > 0 ? id : []))

test.each<[string, Partial<Channel>, string[]]>([
  ['names its category', { categoryId: 'cat_1' }, ['cat_1']],
  ['has a category by name only', { categoryName: 'gaming', type: 'forum' }, ['cat_1']],
  ['has no category', { categoryName: 'CHANNELS' }, [texts.id]],
  ['announces', { type: 'announcement' }, [texts.id]],
  ['is a stage', { type: 'stage' }, [voices.id]],
  ['is a forum without a category', { type: 'forum' }, [bucketId]],
  ['names a category that is gone', { categoryId: 'cat_gone' }, [bucketId]],
])('a channel that %s stands where people look for it', (_, more, expected) => expect(places(channel('a', more))).toEqual(expected))

test('of two categories with one name a channel stands in its own alone', () => {
  const twins = [gaming, category('cat_2', 'Gaming')]
  // The id wins over the name: `cat_1` stands first and has the same name, but ids are compared
  // before names. By name alone the first match takes the channel.
  expect(places(channel('a', { categoryId: 'cat_2', categoryName: 'GAMING' }), twins)).toEqual(['cat_2'])
  expect(places(channel('a', { categoryName: 'GAMING' }), twins)).toEqual(['cat_1'])
})

test('a category that is called like something every object has is one like any other', () =>
  expect(places(channel('a'), [texts, category('constructorhub_1', 'KABAR')])).toEqual([texts.id]))

test('without the category of its kind a channel stands outside', () => expect(places(channel('a'), [voices])).toEqual([bucketId]))

test('the list shows the colony’s own channels, each once, and leaves out muted ones when asked', () => {
  const channels = [
    channel('a'),
    channel('a', { name: 'again' }),
    channel('b', { isMuted: true }),
    channel('c', { colonyId: 'hub_2' }),
    channel('dm', { isDirectMessage: true }),
  ]
  // The first of two channels with the same id is kept, so `again` is missing.
  expect(visibleChannels(channels, colonyId, false).map(({ name }) => name)).toEqual(['a', 'b'])
  expect(visibleChannels(channels, colonyId, true).map(({ name }) => name)).toEqual(['a'])
})

test('a drag shows the very place where the channel will land', () => {
  const channels = [channel('a', { categoryId: 'cat_1' }), channel('b'), channel('c', { categoryId: 'cat_1' }), channel('d')]
  const categories = [texts, gaming]
  const landings = (id: string, targetId: string) => {
    const target = sectionsOf(channels, categories).find((section) => section.id === targetId)
    return target && Object.fromEntries(landingsOf(channels, categories, id, target))
  }
  // The list's order stays as it is, so `b` lands between `a` and `c`: index 1 of a, b, c.
  expect(landings('b', 'cat_1')).toEqual({ cat_1: 1 })
  // Here the section becomes b, c, d, again with index 1.
  expect(landings('c', texts.id)).toEqual({ [texts.id]: 1 })
  expect(landings('a', bucketId)).toEqual({ [texts.id]: 0 }) // without a category it is one of the text channels
})
