import { expect, test } from 'vitest'
import type { CurrentUser, Friend } from '@/core/records'
import { withFriends, withUnreadSince } from './mergeChannels'

test.each([
  ['nothing happened meanwhile: the service knows better', 3, 3, 0, 0],
  ['a message came in after it had counted', 0, 1, 0, 1],
  ['a message came in before it counted', 0, 1, 1, 1],
  ['the channel was read here after it had counted', 3, 0, 3, 0],
])('unread while the list was on its way: %s', (_, before, now, answered, shown) => {
  const withCount = (unreadCount: number) => [{ id: 'ch_1', name: 'umum', unreadCount }]
  expect(withUnreadSince(withCount(before), withCount(now), withCount(answered))).toEqual(withCount(shown))
})

test('who wrote while this person was away stands in the list, with what is unread', () => {
  const ayu: CurrentUser = { id: 'ayu', name: 'Ayu', email: '', avatar: null }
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
