import { beforeEach, expect, test } from 'vitest'
import { conversationWith, isConversation } from '@/core/channelLists'
import { setDmClosed } from '@/core/localCache'
import type { Channel, CurrentUser, Friend } from '@/core/records'
import { withAllChannels, withChangesSince, withFewerUnread, withFriends } from './mergeChannels'

beforeEach(() => localStorage.clear())

const withCount = (unreadCount: number) => [{ id: 'ch_1', name: 'umum', unreadCount }]

test.each([
  ['nothing happened meanwhile: the service knows better', 3, 3, 0, 0],
  ['a message came in after it had counted', 0, 1, 0, 1],
  ['a message came in before it counted', 0, 1, 1, 1],
  ['the channel was read here after it had counted', 3, 0, 3, 0],
])('unread while the list was on its way: %s', (_, before, now, answered, shown) => {
  expect(withChangesSince(withCount(before), withCount(now), withCount(answered))).toEqual(withCount(shown))
})

test.each([
  ['read elsewhere', 3, 3, 0, 0],
  ['read elsewhere, before another one came', 3, 4, 0, 1],
  ['the answer is here before the message that it counts', 0, 0, 1, 0],
  ['another one came after the service had counted', 2, 3, 2, 3],
])('unread after a recount: %s', (_, before, now, answered, shown) => {
  expect(withFewerUnread(withCount(before), withCount(now), withCount(answered))).toEqual(withCount(shown))
})

test('a channel that was moved while the list was on its way stays there; what others have changed before is taken in', () => {
  const before = { id: 'ch_1', name: 'umum', categoryId: 'cat_1', categoryName: 'RUTE' }
  const moved = { ...before, categoryId: 'cat_2', categoryName: 'OBROLAN' }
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
  for (const peer of ['citra', 'dewi']) setDmClosed(`dm-ayu-${peer}`, true)
  const begun = ['eka', 'fajar'].map((id) => conversationWith(`dm-ayu-${id}`, { id, name: id }))
  const answer = [answered('bima', 1), answered('citra', 2), answered('dewi')]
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
  const listed = [{ id: 'dm-ayu-bima', name: 'bima', dmUserId: 'bima' }]
  const shown = withFriends(listed, [friend('bima', 2), friend('citra', 1), friend('dewi')], ayu)
  expect(shown.map(({ id, unreadCount }) => [id, unreadCount])).toEqual([
    ['dm-ayu-citra', 1],
    ['dm-ayu-dewi', undefined],
    ['dm-ayu-bima', 2],
  ])
  expect(withFriends(shown, [friend('bima', 2)], ayu)).toBe(shown)
})
