/*
 * Checks that a channel counts mentions and replies only while they are unread and newer than the
 * point up to which it has been read.
 */
import { expect, test } from 'vitest'
import type { Notification } from '@/core/records'
import { noteCount } from '@/core/unread'
import { countMentions } from './countMentions'

test('a channel counts who calls for an answer there, until it has been read', () => {
  const notice = (channelId: string, minute: number, more: Partial<Notification> = {}) =>
    ({ channelId, type: 'mention', isRead: false, createdAt: `2026-03-01T08:${minute}:00.000Z`, ...more }) as Notification
  const channel = (id: string, unreadCount: number) => ({ id, name: id, unreadCount })
  noteCount('b', { unreadCount: 3, readUpTo: '2026-03-01T08:15:00.000Z', countedUpTo: '2026-03-01T08:18:00.000Z' }) // maybe on another device
  const notifications = [
    notice('a', 10),
    notice('a', 11, { type: 'reply' }),
    notice('a', 12, { isRead: true }),
    notice('a', 13, { type: 'activity' }),
    notice('b', 14),
    notice('b', 16),
    notice('c', 17),
  ]
  // `a` keeps minutes 10 and 11: 12 is read and 13 is an activity. `b` was read up to 15, so only
  // 16 counts. `c` has nothing unread and gets no key, despite its notification.
  expect(countMentions(notifications, [channel('a', 5), channel('b', 3), channel('c', 0)])).toEqual({ a: 2, b: 1 })
})
