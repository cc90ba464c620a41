/*
 * Calls the jump with spies in place of the page's own functions and moves fake time on through
 * the waiting for the message row. The rows are put into the document by hand, so a test decides
 * whether and when the message appears.
 */
import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Notification } from '@/core/records'
import { useNotificationJump } from './useNotificationJump'

/**
 * Names no colony and no thread, so the jump goes to the home colony and looks for the message in
 * the channel itself.
 */
const mention: Notification = {
  id: 'n1',
  type: 'mention',
  title: '',
  summary: '',
  actorId: 'bima',
  actorName: 'Bima',
  actorAvatar: null,
  targetUserIds: ['ayu'],
  isRead: false,
  messageId: 'm1',
  channelId: 'gdm-1',
  channelName: 'Muncak',
  colonyId: null,
  hubName: null,
  createdAt: '',
}

beforeEach(() => vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  // A row left behind would be found by the next test, as they share the message id m1.
  document.body.replaceChildren()
})

function follow(notification: Notification) {
  const done = {
    setActiveColonyId: vi.fn(),
    showChannel: vi.fn(),
    setHomeView: vi.fn(),
    handleMarkNotificationRead: vi.fn(),
    handleJumpToMessage: vi.fn(),
    endSearch: vi.fn(),
    openThread: vi.fn(),
  }
  renderHook(() => useNotificationJump(done)).result.current(notification)
  return done
}

test('a notification leads to its message as soon as that stands there, also out of a search', () => {
  const done = follow(mention)
  expect(done.handleMarkNotificationRead).toHaveBeenCalledWith('n1')
  expect([done.setActiveColonyId.mock.lastCall, done.showChannel.mock.lastCall]).toEqual([['quorvane'], ['gdm-1']])

  expect(done.endSearch).toHaveBeenCalled()
  // Six tries of 150 ms each, all in vain; 15 of the 21 are left.
  vi.advanceTimersByTime(900)
  expect(done.handleJumpToMessage).not.toHaveBeenCalled()
  document.body.append(Object.assign(document.createElement('article'), { id: 'msg-m1' }))
  vi.advanceTimersByTime(3000)
  // The next try finds the row and ends the chain, so there is one jump however much time follows.
  expect(done.handleJumpToMessage.mock.calls).toEqual([['m1']])
})

test('a notification of a reply leads into its thread', () => {
  const done = follow({ ...mention, channelId: 'umum', threadId: 't1' })
  expect(done.openThread.mock.calls).toEqual([['umum', 't1']])
  expect(follow(mention).openThread).not.toHaveBeenCalled()
})

test('a message that never comes is given up, and none is looked for without one', () => {
  const gone = follow(mention)
  vi.advanceTimersByTime(60_000)
  // After 21 tries, 3150 ms, no further timer is set.
  expect(vi.getTimerCount()).toBe(0)
  expect(gone.handleJumpToMessage).not.toHaveBeenCalled()
  // Without a message id the jump ends once the channel is shown, before any waiting begins.
  follow({ ...mention, messageId: null })
  expect(vi.getTimerCount()).toBe(0)
})
