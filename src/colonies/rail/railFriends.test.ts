/*
 * Checks who gets into the friends part of the rail and how their unread messages add up. The
 * helpers build small records, and names() fills the lists a test leaves out with empty ones, then
 * reduces the entries to their names in order. The marker for test accounts lives in the shared
 * settings object, so it has to be put back after each test.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import type { Channel, CurrentUser, Friend, Person } from '@/core/records'
import { settings } from '@/core/settings'
import { signIn } from '@/core/testing/signIn'
import { buildRailFriendEntries } from './buildRailFriendEntries'
import { railUnreadTotal } from './railUnread'

const currentUser: CurrentUser = { id: 'ayu', name: 'Ayu Lestari', email: 'ayu@quorvane.test', avatar: null }
const person = (id: string, name: string): Person => ({ id, name })
const friend = (id: string, name: string): Friend => ({
  id,
  name,
  username: id,
  avatar: null,
  email: `${id}@quorvane.test`,
  status: 'online',
})
const talk = (id: string, name: string, more: Partial<Channel> = {}): Channel => ({ id, name, isDirectMessage: true, ...more })

type Lists = Partial<Parameters<typeof buildRailFriendEntries>[0]>
const names = (lists: Lists) =>
  buildRailFriendEntries({ currentUser, contacts: [], dmChannels: [], people: [], ...lists }).map(({ name }) => name)

beforeEach(() => signIn())
// A marker left set would hide '[test] Bot' from tests that run later.
afterEach(() => {
  settings.testAccounts.name = ''
})

test('friends come first, then whoever one writes with, each person once', () => {
  const people = [person('ayu', 'Ayu Lestari'), person('bima', 'Bima'), person('citra', 'Citra')]
  const dmChannels = [
    talk('dm-ayu-bima', 'Bima'),
    talk('dm-ayu-citra', 'old name'),
    talk('dm-ayu-dodi', 'Dodi'), // in no list
    talk('dm-ayu-eka', 'Direct Message'), // nobody knows who that is
    talk('gdm-1', 'Tim Dapur', { isGroupDm: true }),
  ]
  // Bima's conversation adds nothing because the contact already holds that id. Citra goes by the
  // name in the people list, not by the conversation's 'old name'. Dodi is in no list, so the
  // conversation's own name serves.
  expect(names({ contacts: [friend('bima', 'Bima')], dmChannels, people })).toEqual(['Bima', 'Citra', 'Dodi'])
})

test('somebody who bears my name is still somebody else', () => {
  expect(names({ contacts: [friend('ayu2', 'Ayu Lestari')] })).toEqual(['Ayu Lestari'])
})

test('who knows nobody yet sees the people around; a marker that is not set hides nobody', () => {
  const people = [person('ayu', 'Ayu Lestari'), person('bima', 'Bima'), person('bot', '[test] Bot'), person('x', 'Pengguna')]
  // An empty marker must match nobody, although every string includes the empty string. The own
  // account and 'Pengguna' drop out for other reasons.
  expect(names({ people })).toEqual(['Bima', '[test] Bot'])
  settings.testAccounts.name = '[test]'
  expect(names({ people })).toEqual(['Bima'])
})

test('every conversation counts once in the total, also with people who are not listed', () => {
  const friends = buildRailFriendEntries({ currentUser, contacts: [friend('bima', 'Bima')], dmChannels: [], people: [] })
  // Bima's 3 and the unlisted person's 2 make 5; hub_1 and gdm-1 don't begin with 'dm-' and stay
  // out.
  expect(railUnreadTotal({ 'dm-ayu-bima': 3, 'dm-ayu-zul': 2, hub_1: 7, 'gdm-1': 9 }, friends)).toBe(5)
  // The same 3 messages stand under two keys. The person's id is found first, and the 'dm-' key
  // counts as already covered, so the total isn't 6.
  expect(railUnreadTotal({ bima: 3, 'dm-bima': 3 }, friends)).toBe(3)
})
