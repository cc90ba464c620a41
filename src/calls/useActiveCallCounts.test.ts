/*
 * Checks when the counts of running calls are forgotten, by feeding events straight to the
 * socket's listeners, with no server behind it.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { getSocket } from '@/core/socket/socket'
import { useActiveCallCounts } from './useActiveCallCounts'

test('a call that has ended while the connection was lost, or out of sight, counts nobody any more', async () => {
  const socket = getSocket()
  const hear = (name: 'connect' | 'COMMUNITY_CALL_STATE', ...payload: unknown[]) =>
    act(() => socket.listeners(name).forEach((listener) => void Reflect.apply(listener, socket, payload)))
  const channel = (id: string) => ({ id, name: id })
  const { result, rerender } = renderHook((channels) => useActiveCallCounts(socket, channels), { initialProps: [channel('lobi')] })
  const call = (channelId: string) => hear('COMMUNITY_CALL_STATE', { channelId, active: true, participantCount: 2 })
  // This channel is not in the list, and its call is counted all the same.
  call('suara')
  call('lobi')
  await waitFor(() => expect(result.current).toEqual({ suara: 2, lobi: 2 }))
  // A new connection empties the counts; only the call that is heard of again comes back.
  hear('connect')
  call('lobi')
  await waitFor(() => expect(result.current).toEqual({ lobi: 2 }))
  rerender([]) // it is hidden from this person, who hears no more of its call
  // The count was set to 0 on leaving, so the old 2 doesn't return with the channel.
  rerender([channel('lobi')])
  expect(result.current).toEqual({ lobi: 0 })
})
