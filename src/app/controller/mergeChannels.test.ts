import { expect, test } from 'vitest'
import { withUnreadSince } from './mergeChannels'

test.each([
  ['nothing happened meanwhile: the service knows better', 3, 3, 0, 0],
  ['a message came in after it had counted', 0, 1, 0, 1],
  ['a message came in before it counted', 0, 1, 1, 1],
  ['the channel was read here after it had counted', 3, 0, 3, 0],
])('unread while the list was on its way: %s', (_, before, now, answered, shown) => {
  const withCount = (unreadCount: number) => [{ id: 'ch_1', name: 'umum', unreadCount }]
  expect(withUnreadSince(withCount(before), withCount(now), withCount(answered))).toEqual(withCount(shown))
})
