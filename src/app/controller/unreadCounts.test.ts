/*
 * One test runs `unreadCountsOf` and `coloniesWithNews` over the same five channels, to show that
 * the two deliberately disagree about a colony whose messages mention nobody.
 */
import { expect, test } from 'vitest'
import type { Channel, Notification } from '@/core/records'
import { coloniesWithNews, unreadCountsOf } from './unreadCounts'

test('a colony counts only what calls the person, and tells of the rest; a conversation counts every message', () => {
  const channel = (id: string, unreadCount: number, colonyId?: string): Channel => ({ id, name: id, unreadCount, colonyId })
  const channels: Channel[] = [
    channel('a1', 4, 'called'),
    channel('a2', 3, 'called'),
    channel('b', 5, 'busy'),
    channel('c', 0, 'quiet'),
    channel('dm-ayu-budi', 2),
  ]
  const mention = { channelId: 'a1', type: 'mention', isRead: false, createdAt: '2026-03-01T08:00:00.000Z' } as Notification
  // The seven unread messages in `a1` and `a2` don't enter the sum, only the one unread mention
  // does. The copy that is read adds nothing to the last entry either, so that stays at 1.
  expect(unreadCountsOf(channels, [mention, { ...mention, isRead: true }])).toEqual({
    called: 1,
    busy: 0,
    quiet: 0,
    'dm-ayu-budi': 2,
    quorvane: 1,
  })
  expect(coloniesWithNews(channels)).toEqual(['called', 'busy'])
})
