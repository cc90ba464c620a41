/*
 * Checks shownPlace through its results alone: a table of places with the title each must give,
 * then the icons for several kinds of channel. The cases are spread from two base places, so each
 * row shows just what differs.
 */
import { Hash, Radio, Users, Volume2 } from 'lucide-react'
import { expect, test } from 'vitest'
import { type Place, shownPlace } from './shownPlace'

/**
 * With homeView null and no channel, this falls through to the assistant's page.
 */
const home: Place = { activeColony: { id: 'quorvane', name: 'Quorvane' }, activeChannel: undefined, isHome: true, homeView: null }
/**
 * homeView stays set although isHome is false, so the colony cases also prove that a page chosen
 * earlier does not win over the colony.
 */
const away: Place = { ...home, activeColony: { id: 'hub_1', name: 'Dapur' }, isHome: false, homeView: 'calls' }
const direct = { id: 'dm-a-b', name: 'Bima' }

// Only the title is compared; isProper and the icon are left out.
test.each<[string, Place, string]>([
  ['a colony’s channel', { ...away, activeChannel: { id: 'ch', name: 'umum' } }, 'umum'],
  ['a colony without a channel', away, 'Dapur'],
  ['a colony without a name', { ...away, activeColony: { id: 'hub_1', name: '' } }, 'Server'],
  ['home', home, 'Tovik Agent'],
  ['a page of home', { ...home, homeView: 'calls' }, 'Panggilan'],
  ['the old name of a page', { ...home, homeView: 'servers' }, 'Colony'],
  ['a conversation opened from a page', { ...home, homeView: 'ai', activeChannel: direct }, 'Tovik Agent'],
  ['a conversation opened from elsewhere', { ...home, activeChannel: direct }, 'Bima'],
])('%s', (_case, place, title) => expect(shownPlace(place).title).toBe(title))

test('a channel’s icon says what it is; what has none of its own is a text channel', () => {
  // 'forum' has no entry among the channel icons and so stands for the fallback.
  const iconOf = (type: 'voice' | 'stage' | 'forum') => shownPlace({ ...away, activeChannel: { id: 'ch', name: 'umum', type } }).icon
  expect([iconOf('voice'), iconOf('stage'), iconOf('forum')]).toEqual([Volume2, Radio, Hash])
  // No isGroupDm here: the id's prefix alone must be enough.
  expect(shownPlace({ ...home, activeChannel: { id: 'gdm-1', name: 'Dapur' } }).icon).toBe(Users)
})
