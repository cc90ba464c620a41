import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { getSocket } from '@/core/socket/socket'
import { useReconnections } from './useReconnections'

afterEach(() => vi.useRealTimers())

test('a connection that is long in coming, or back after a loss, has missed something', () => {
  vi.useFakeTimers()
  const socket = getSocket()
  const hear = (name: 'connect' | 'disconnect') =>
    act(() => socket.listeners(name).forEach((listener) => void Reflect.apply(listener, socket, [])))
  const { result, rerender } = renderHook((userId: string | undefined) => useReconnections(socket, userId), { initialProps: undefined })
  const connectAfter = (time: number) => {
    vi.advanceTimersByTime(time)
    hear('connect')
    return result.current
  }
  vi.advanceTimersByTime(60_000) // signed out: nothing is asked for
  rerender('ayu')
  expect(connectAfter(50)).toBe(0)
  hear('disconnect')
  expect(connectAfter(50)).toBe(1)
  rerender('bima')
  expect(connectAfter(2_000)).toBe(2)
  expect(connectAfter(2_000)).toBe(2)
})
