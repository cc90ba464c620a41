/*
 * Opens the app at an address, with ready answers for the requests it sends, and checks how
 * activities, the `activity` parameter and the signed-in person go together. The tests steer it by
 * clicks and by events announced on the window, then read the outcome from the live address, the
 * sent requests or a snapshot store.
 */
import { act, cleanup, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test } from 'vitest'
import { createSnapshots } from '@/activities/activitySnapshots'
import { signIn } from '@/core/testing/signIn'
import { announce } from '@/core/windowEvents'
import { makeChannel, makeColony, openApp } from './testing/openApp'

afterEach(cleanup)

/**
 * Reads the live address at each call, and gives null where the parameter is absent.
 */
const activity = () => new URLSearchParams(window.location.search).get('activity')

test('while a call runs, only the address of its channel names its activity, until it closes', async () => {
  openApp('/channels/hub_1/ch_1?activity=youtube', {
    'GET /v1/colony/colonies': [makeColony('hub_1')],
    'GET /v1/colony/channels': [makeChannel('ch_1', 'hub_1'), makeChannel('ch_2', 'hub_1')],
  })
  // The address follows the click with a delay, so this waits for the new path; the parameter can
  // be read right after it.
  const goTo = async (id: string) => {
    await userEvent.click(await screen.findByRole('button', { name: new RegExp(`^saluran-${id}`) }))
    await waitFor(() => expect(window.location.pathname).toBe(`/channels/hub_1/${id}`))
  }
  await goTo('ch_2')
  expect(activity()).toBeNull()
  // The test began with `activity=youtube`, but the way back writes `watch-together`: the address
  // is made from the running activity, not from the text it was opened with.
  await goTo('ch_1')
  expect(activity()).toBe('watch-together')
  act(() => announce('quorvane_activity_close'))
  await waitFor(() => expect(activity()).toBeNull())
})

test('an old address, which names only the other person, opens its activity in the conversation of both', async () => {
  openApp('/channels/@me/dm-bima?activity=chess', {})
  // Waits for `dm-bima` to become `dm-ayu-bima`; the parameter has to survive that rewrite of the
  // path.
  await waitFor(() => expect(window.location.pathname).toBe('/channels/@me/dm-ayu-bima'))
  expect(activity()).toBe('chess')
})

test('whoever signs in after a session has ended finds nothing of what the former person did in an activity', () => {
  openApp('/friends', {})
  const games = createSnapshots<string>()
  games.enter('ch_1')
  games.leave('ch_1', 'e2 e4')
  act(() => announce('quorvane_session_refused'))
  expect(games.get('ch_1')).toBe('e2 e4') // the same person may come back
  signIn({ id: 'bima', name: 'Bima' })
  // Browsers send `storage` only to the other documents of an origin, never to the one that wrote,
  // so the test sends the event itself.
  act(() => void window.dispatchEvent(new StorageEvent('storage', { key: 'quorvane_current_user', storageArea: localStorage })))
  expect(games.get('ch_1')).toBeUndefined()
})

test('an app that only the service’s catalogue knows opens as well, and what no app is called opens nothing', async () => {
  const { sent } = openApp('/friends', { 'GET /v1/community/activities/catalog': [{ id: 'kuis', title: 'Kuis Malam' }] })
  const hasAsked = () => sent.some(({ request }) => request.endsWith('/activities/catalog'))
  // Opening the app asks for no catalogue; the request goes out only after the first launch.
  expect(hasAsked()).toBe(false)
  act(() => announce('quorvane_launch_standalone', { appId: 'youtube-watch' }))
  await waitFor(() => expect(hasAsked()).toBe(true))
  act(() => announce('quorvane_launch_standalone', { appId: 'kuis' }))
  await waitFor(() => expect(window.location.pathname + window.location.search).toBe('/applications?activity=kuis'))
})

test('an app that is known only to those who are signed in stays in the address until then', () => {
  openApp('/applications?activity=kuis', {}, false)
  // Checked without waiting, so it covers only what the first render leaves in the address.
  expect(activity()).toBe('kuis')
})
