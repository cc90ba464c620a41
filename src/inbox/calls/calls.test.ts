// @vitest-environment node
import { afterEach, expect, test, vi } from 'vitest'
import type { CallLogEntry, Channel, Colony, Friend } from '@/core/records'
import { translatorFor } from '@/ui/translation/translate'
import { dayTitle, groupByDay, listCalls, pageOfCalls } from './callPages'
import { hasWayBack, resolveCall } from './resolveCall'

// Takes back the time zone that the last test sets, even if that test fails.
afterEach(() => vi.unstubAllEnvs())

/**
 * By default the entry names nobody: "unknown" and "User" stand where no id and no name were
 * written down. Fields in `more` win, as they are spread last.
 */
const call = (more: Partial<CallLogEntry> = {}): CallLogEntry => ({
  ...{ id: 'log', type: 'outgoing', isVideo: false, timestamp: '2026-12-25T03:00:00Z' },
  ...{ peerId: 'unknown', peerName: 'User', peerAvatar: null },
  ...more,
})
const friend = (id: string, name: string, avatar: string | null = null): Friend => ({
  ...{ id, name, avatar },
  ...{ username: null, email: '', status: 'online' },
})
/**
 * The names clash on purpose. Two friends are called Ayu, with the wanted one second, and the
 * friend "General" shares a name with a channel in the cases below. Gunung's icon is a logo that
 * must count as no picture, while Dapur's is a real one.
 */
const places = {
  friends: [friend('ayu_2', 'Ayu'), friend('ayu', 'Ayu', '/ayu.svg'), friend('gen', 'General')],
  people: [friend('bima', 'Bima')],
  colonies: [
    { id: 'quorvane', name: 'Pesan Langsung' },
    { id: 'dapur', name: 'Dapur', iconUrl: '/dapur.svg' },
    { id: 'gunung', name: 'Gunung', iconUrl: '/logo.png' },
  ] satisfies Colony[],
  channels: [
    { id: 'ch_api', name: 'Api Unggun', colonyId: 'gunung' },
    { id: 'gdm-piknik', name: 'Piknik', isGroupDm: true },
  ] satisfies Channel[],
}

// Each row has a name, what its entry has beyond the defaults, and the expected result. toEqual
// treats an undefined field like a missing one, so a row without isGroup or colonyName demands
// that these be undefined; false would fail.
test.each<[string, Partial<CallLogEntry>, ReturnType<typeof resolveCall>]>([
  [
    'the person with this id, not a namesake before them',
    { peerId: 'ayu', peerName: 'Ayu', isDm: true },
    { title: 'Ayu', picture: '/ayu.svg', peer: { id: 'ayu', name: 'Ayu', avatar: '/ayu.svg' } },
  ],
  [
    'somebody from a colony, by name where no id was written down',
    { peerName: 'bima' },
    { title: 'Bima', picture: null, peer: { id: 'bima', name: 'Bima', avatar: null } },
  ],
  [
    'a person who is gone',
    { peerId: 'x', peerName: 'Citra', peerAvatar: '/logo.svg', isDm: true },
    { title: 'Citra', picture: null, peer: { id: 'x', name: 'Citra', avatar: null } },
  ],
  [
    'the channel of a colony',
    { peerId: 'ch_api', peerName: 'Api Unggun', colonyId: 'gunung', hubIcon: '/api.svg' },
    { title: 'Api Unggun', picture: '/api.svg', colonyName: 'Gunung', peer: { id: 'ch_api', name: 'Api Unggun', avatar: '/api.svg' } },
  ],
  [
    'a channel that is known, though nothing else was written down',
    { peerId: 'ch_api', peerName: 'Api Unggun', isDm: true },
    { title: 'Api Unggun', picture: null, colonyName: 'Gunung', peer: { id: 'ch_api', name: 'Api Unggun', avatar: null } },
  ],
  [
    'a channel by its name, never the friend who is called the same; there is no way back to it',
    { peerName: 'General', hubName: 'Dapur' },
    { title: 'General', picture: '/dapur.svg', colonyName: 'Dapur', peer: undefined },
  ],
  [
    'a group, by its name of today',
    { peerId: 'gdm-piknik', peerName: 'General', isDm: true },
    { title: 'Piknik', picture: null, isGroup: true, peer: { id: 'gdm-piknik', name: 'Piknik', avatar: null } },
  ],
  [
    'a group that one has left; there is no way back to it',
    { peerId: 'gdm-gone', peerName: 'Dapur', isDm: true },
    { title: 'Dapur', picture: null, isGroup: true, peer: undefined },
  ],
  ['nobody', { isDm: true }, { title: 'User', picture: null, peer: undefined }],
])('a call was with %s', (_, entry, resolved) => expect(resolveCall(call(entry), places)).toEqual(resolved))

// The entry isn't marked as a direct one and "Voice 1" is no known person, so it counts as a
// colony's call. With no colony to take a name from, the general one stands in.
test('without any colony a call in one is named in general', () => {
  expect(resolveCall(call({ peerName: 'Voice 1' }), { ...places, colonies: [] }).colonyName).toBe('Colony Komunitas')
})

// hasWayBack sees only the entry and the channels, not the people. So a known channel with a
// hubName but no colonyId gets false, although its id would be found; a group needs its channel to
// be still there.
test.each<[string, Partial<CallLogEntry>, boolean]>([
  ['a person', { peerId: 'ayu' }, true],
  ['a channel of a colony that is named by its id', { peerId: 'ch_api', colonyId: 'gunung', hubName: 'Gunung' }, true],
  ['a channel that could be taken for a person', { peerId: 'ch_api', hubName: 'Gunung' }, false],
  ['a group', { peerId: 'gdm-piknik' }, true],
  ['a group that one has left', { peerId: 'gdm-gone' }, false],
  ['nobody', {}, false],
])('a call with %s may offer to call back: %o', (_, entry, isOffered) => expect(hasWayBack(call(entry), places.channels)).toBe(isOffered))

// 23 calls make three pages, so the wanted page 9 becomes 3. It starts at index 20 and holds the
// ids 20 to 22, which are numbered 21 to 23 for the reader.
test('pages hold ten calls, the last one the rest; a page that is gone becomes the last', () => {
  const calls = Array.from({ length: 23 }, (_, n) => call({ id: `${n}` }))
  const { items, ...numbers } = pageOfCalls(calls, 9)
  expect([items.map(({ id }) => id), numbers]).toEqual([['20', '21', '22'], { page: 3, pageCount: 3, first: 21, last: 23 }])
  // The edges: exactly ten calls fill one page without opening a second, and no calls still count
  // as one page.
  expect([pageOfCalls(calls.slice(13), 1).pageCount, pageOfCalls([], 1).pageCount]).toEqual([1, 1])
})

// The same four moments fall on different days in the two zones. In Jakarta, seven hours ahead of
// UTC, they are 00:30 on the 25th, 23:30 on the 24th, 00:00 on the 25th and 17:00 on the 23rd. In
// Los Angeles, eight hours behind, the first three are all on the morning of the 24th.
test.each([
  ['Asia/Jakarta', ['Hari Ini', 'Kemarin', 'Rabu, 23 Desember 2026']],
  ['America/Los_Angeles', ['Kemarin', 'Rabu, 23 Desember 2026']],
])('in %s a page has the days %j', (zone, titles) => {
  // Must come before any date is worked out, as local days follow the zone that is set at that
  // time.
  vi.stubEnv('TZ', zone)
  // The third call belongs to the day of the first though another day stands between them, so
  // grouping can't just compare neighbours.
  const calls = ['24T17:30', '24T16:30', '24T17:00', '23T10:00'].map((time) => call({ timestamp: `2026-12-${time}:00Z` }))
  expect(groupByDay(calls).map(({ dateKey }) => dayTitle(dateKey, '2026-12-25', translatorFor('id')))).toEqual(titles)
  // The filter must use local days too: 16:30 UTC is the only call on Jakarta's 24th, while Los
  // Angeles has three.
  expect(listCalls(calls, { isMissedOnly: false, search: '', day: '2026-12-24' })).toHaveLength(zone === 'Asia/Jakarta' ? 1 : 3)
})
