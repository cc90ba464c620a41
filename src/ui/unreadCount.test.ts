/*
 * Checks how a count becomes a badge text and how the counts of listed items add up.
 */
import { expect, test } from 'vitest'
import { formatUnreadCount, sumUnreadCount } from './unreadCount'

test.each([
  [5, '5'],
  [' 12 ', '12'],
  [999, '999'],
  [1999, '1K+'],
  [8999, '8K+'],
  [250_000, '9K+'],
  ['12 new', '12 new'],
  [0, undefined],
  ['0', undefined],
  ['', undefined],
  [null, undefined],
])('%s is shown as %s', (count, badge) => expect(formatUnreadCount(count)).toBe(badge))

test('only the listed items count', () => {
  const items = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id }))
  // 3 + 4 + 0 + 0 + 0: `4 new` counts for its leading number, `x` for nothing, `e` has no count,
  // and `other` isn't listed.
  expect(sumUnreadCount({ a: 3, b: '4 new', c: 'x', d: 0, other: 9 }, items)).toBe('7')
  expect(sumUnreadCount(undefined, items)).toBeUndefined()
})
