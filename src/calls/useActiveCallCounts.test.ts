import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { getSocket } from '@/core/socket/socket'
import { useActiveCallCounts } from './useActiveCallCounts'

test('a call that has ended while the connection was lost counts nobody any more', async () => {
  const socket = getSocket()
  const hear = (name: 'connect' | 'COMMUNITY_CALL_STATE', ...payload: unknown[]) =>
    act(() => socket.listeners(name).forEach((listener) => void Reflect.apply(listener, socket, payload)))
  const { result } = renderHook(() => useActiveCallCounts(socket))
  const call = (channelId: string) => hear('COMMUNITY_CALL_STATE', { channelId, active: true, participantCount: 2 })
  call('suara')
  call('lobi')
  await waitFor(() => expect(result.current).toEqual({ suara: 2, lobi: 2 }))
  hear('connect')
  call('lobi')
  await waitFor(() => expect(result.current).toEqual({ lobi: 2 }))
})
