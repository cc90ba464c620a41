/*
 * Checks the merging of channel lists: local changes against a late answer, conversations against
 * what the service lists, and friends against the list.
 */
import { beforeEach, expect, test } from 'vitest'
import { conversationWith, isConversation } from '@/core/channelLists'
import { setDmClosed } from '@/core/localCache'
import type { Channel, CurrentUser, Friend } from '@/core/records'
import { withAllChannels, withChangesSince, withFriends } from './mergeChannels'

// What was closed is kept on the device: without this, citra and dewi, closed in the second test,
// would not be added in the third.
beforeEach(() => localStorage.clear())

test('a channel that was moved while the list was on its way stays there; what others have changed before is taken in', () => {
  const before = { id: 'ch_1', name: 'umum', categoryId: 'cat_1', categoryName: 'RUTE' }
  const moved = { ...before, categoryId: 'cat_2', categoryName: 'OBROLAN' }
  // Only the category differs between before and now, so only that is laid over the answer, and
  // the name the service sent stays.
  expect(withChangesSince([before], [moved], [{ ...before, name: 'obrolan' }])).toMatchObject([{ ...moved, name: 'obrolan' }])
})

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu', email: '', avatar: null }

test('a conversation is found again whoever it is with; one that was closed here only with something new in it', () => {
  const answered = (peer: string, unreadCount = 0): Channel => ({
    id: `dm-ayu-${peer}`,
    name: peer,
    dmUserId: peer,
    avatar: null,
    unreadCount,
  })
  // Both are closed, but only citra has something unread; dewi has 0 and so stays away.
  for (const peer of ['citra', 'dewi']) setDmClosed(`dm-ayu-${peer}`, true)
  const begun = ['eka', 'fajar'].map((id) => conversationWith(`dm-ayu-${id}`, { id, name: id }))
  const answer = [answered('bima', 1), answered('citra', 2), answered('dewi')]
  // eka and fajar are missing from the answer, so the callback decides, and it keeps eka alone.
  // eka comes first as it was in the list already; bima and citra follow from the answer.
  const shown = withAllChannels(begun, answer, ayu, ({ name }) => name === 'eka')
  expect(shown.filter(isConversation).map(({ name, unreadCount }) => [name, unreadCount])).toEqual([
    ['eka', undefined],
    ['bima', 1],
    ['citra', 2],
  ])
})

test('friends stand in the list of conversations, with what is unread', () => {
  const friend = (id: string, unreadCount?: number): Friend => ({
    id,
    name: id,
    username: id,
    avatar: null,
    email: '',
    status: 'online',
    unreadCount,
  })
  // bima is listed without a count, so the entry is filled in with 2 and not added a second time.
  const listed = [{ id: 'dm-ayu-bima', name: 'bima', dmUserId: 'bima' }]
  const shown = withFriends(listed, [friend('bima', 2), friend('citra', 1), friend('dewi')], ayu)
  // New conversations go in front of the listed ones, in the order of the friends.
  expect(shown.map(({ id, unreadCount }) => [id, unreadCount])).toEqual([
    ['dm-ayu-citra', 1],
    ['dm-ayu-dewi', undefined],
    ['dm-ayu-bima', 2],
  ])
  // With nobody to add and no count to fill in, the very same array has to come back; a copy would
  // make React draw the list again for nothing.
  expect(withFriends(shown, [friend('bima', 2)], ayu)).toBe(shown)
})
