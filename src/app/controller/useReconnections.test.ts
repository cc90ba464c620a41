/*
 * Checks how the counter of useReconnections rises, by calling the socket's listeners directly
 * instead of connecting anywhere. The first test steps through sign-in, loss and change of user
 * with fake timers; the second sends deletions.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { getSocket } from '@/core/socket/socket'
import { useReconnections } from './useReconnections'

afterEach(() => vi.useRealTimers())

test('what happened before the connection stood is loaded after the first screen, what a loss has missed at once', () => {
  vi.useFakeTimers()
  const socket = getSocket()
  const hear = (name: 'connect' | 'connect_error' | 'disconnect') =>
    act(() => socket.listeners(name).forEach((listener) => void Reflect.apply(listener, socket, [])))
  const { result, rerender } = renderHook((userId: string | undefined) => useReconnections(socket, userId), { initialProps: undefined })
  // Reads the count right after the connection, before any idle time has passed; countAfter then
  // lets the time run that a postponed count needs.
  const connectAfter = (time: number) => {
    vi.advanceTimersByTime(time)
    hear('connect')
    return result.current
  }
  const countAfter = (time: number) => {
    act(() => void vi.advanceTimersByTime(time))
    return result.current
  }
  vi.advanceTimersByTime(60_000) // signed out: nothing is asked for
  rerender('ayu')
  expect(connectAfter(50)).toBe(0)
  expect(countAfter(2_000)).toBe(1)
  hear('disconnect')
  expect(connectAfter(50)).toBe(2)
  rerender('bima')
  expect(connectAfter(2_000)).toBe(2)
  expect(countAfter(2_000)).toBe(3)
  // A further connect without a disconnect before it adds nothing, so the count stays at 3.
  expect(connectAfter(2_000)).toBe(3)
  expect(countAfter(2_000)).toBe(3)
  rerender('citra')
  hear('connect_error') // until the first screen stands, a question would get the answer from before
  expect(connectAfter(50)).toBe(3)
  expect(countAfter(2_000)).toBe(4)
})

test('a deleted account counts once, in however many channels it has written', async () => {
  const socket = getSocket()
  const { result } = renderHook(() => useReconnections(socket, 'ayu'))
  const gone = ['ch_1', 'ch_2'].map((channelId) => ({ id: 'msg_1', channelId, senderId: 'eko' }))
  // Two events name the same sender and count once; the third has no senderId and counts nothing,
  // which leaves 1.
  for (const event of [...gone, { id: 'msg_2', channelId: 'ch_1' }])
    await act(async () => socket.listeners('COMMUNITY_MESSAGE_DELETED').forEach((listener) => void listener(event)))
  expect(result.current).toBe(1)
})
