import { act, renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { getSocket, refreshCredentials } from '@/core/socket/socket'
import { signIn } from '@/core/testing/signIn'
import { useReconnections } from './useReconnections'

afterEach(() => vi.useRealTimers())

test('a connection that is long in coming, or back after a loss, has missed something', () => {
  vi.useFakeTimers()
  signIn()
  const socket = getSocket()
  vi.spyOn(socket, 'connect').mockReturnValue(socket)
  const hear = (name: 'connect' | 'disconnect') =>
    act(() => socket.listeners(name).forEach((listener) => void Reflect.apply(listener, socket, [])))
  const { result } = renderHook(() => useReconnections(socket))
  const comeAfter = (time: number) => {
    refreshCredentials()
    vi.advanceTimersByTime(time)
    hear('connect')
    return result.current
  }
  expect(comeAfter(50)).toBe(0)
  hear('disconnect')
  expect(comeAfter(50)).toBe(1)
  expect(comeAfter(2_000)).toBe(2)
})
