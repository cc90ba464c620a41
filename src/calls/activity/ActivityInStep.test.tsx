/*
 * Plays the page of one participant through a call, with the server replaced by hand. What the
 * page sends is caught by a spy on the socket's emit, and what the others send goes straight to
 * the listeners registered on that socket. The first half arrives by a link into chess, the second
 * without one, and the steps of each half build on what the steps before them left running.
 */
import { act, render } from '@testing-library/react'
import { useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { ActivityContext, useActivity } from '@/activities/useActivity'
import { getSocket } from '@/core/socket/socket'
import { ActivityInStep } from './ActivityInStep'

const socket = getSocket()
afterEach(() => {
  socket.connected = false
})

function Page({ linkedAppId }: { linkedAppId: string | null }) {
  const [selectedActivityAppId, showActivity] = useState(linkedAppId)
  // The provider holds real state in place of the three overridden fields, so a launch or stop
  // that is heard shows up as the page's text; withApp stays the one that useActivity gives
  // outside of it.
  const activity = { ...useActivity(), selectedActivityAppId, showActivity, closeActivity: () => showActivity(null) }
  return (
    <ActivityContext value={activity}>
      <ActivityInStep channelId="lobi" />
      {selectedActivityAppId ?? 'nothing'}
    </ActivityContext>
  )
}

const hear = (name: 'connect' | 'COMMUNITY_CALL_ACTIVITY_EVENT', payload?: object) =>
  act(() => socket.listeners(name).forEach((listener) => void Reflect.apply(listener, socket, [payload])))
const event = (action: string, payload?: object) => ({ channelId: 'lobi', action, ...(payload && { payload }) })

test('everybody in a call has the same activity, whoever comes and by whichever link', () => {
  const emit = vi.spyOn(socket, 'emit').mockReturnValue(socket)
  // Empties the spy's list as it reads, so each check sees just what was sent since the one
  // before.
  const told = () => emit.mock.calls.splice(0).map(([, sent]) => sent)
  socket.connected = true

  // By a link into an activity: it opens for the others, unless they have another one.
  const chess = { appId: 'chess', isNewcomer: true }
  const newcomer = render(<Page linkedAppId="chess" />)
  expect(told()).toEqual([event('START_ACTIVITY', chess)])
  hear('COMMUNITY_CALL_ACTIVITY_EVENT', event('ACTIVITY_LAUNCH', { appId: 'whiteboard', isSync: true }))
  expect(newcomer.container.textContent).toBe('whiteboard')
  hear('connect') // whoever was away opens nothing again that was closed meanwhile
  expect(told()).toEqual([event('ACTIVITY_QUERY')])
  newcomer.unmount()

  const { container } = render(<Page linkedAppId={null} />)
  expect(told()).toEqual([event('ACTIVITY_QUERY')])
  hear('COMMUNITY_CALL_ACTIVITY_EVENT', { ...event('START_ACTIVITY', chess), channelId: 'elsewhere' })
  expect(container.textContent).toBe('nothing')
  hear('COMMUNITY_CALL_ACTIVITY_EVENT', event('START_ACTIVITY', chess))
  expect(container.textContent).toBe('chess')
  // Chess runs here, so the newcomer's whiteboard is not opened: the page stays and answers with
  // chess, which brings the newcomer over.
  hear('COMMUNITY_CALL_ACTIVITY_EVENT', event('START_ACTIVITY', { appId: 'whiteboard', isNewcomer: true }))
  expect([container.textContent, ...told()]).toEqual([
    'chess',
    event('ACTIVITY_LAUNCH', { appId: 'chess', appName: expect.any(String), isSync: true }),
  ])
  hear('COMMUNITY_CALL_ACTIVITY_EVENT', event('ACTIVITY_STOP', {}))
  expect(container.textContent).toBe('nothing')
})
