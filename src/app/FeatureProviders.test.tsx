import { act, cleanup, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { afterEach, expect, test } from 'vitest'
import { announce } from '@/core/windowEvents'
import { makeChannel, makeColony, openApp } from './testing/openApp'

afterEach(cleanup)

const activity = () => new URLSearchParams(window.location.search).get('activity')

test('a running activity stands in the address of every channel that one goes to, until it closes', async () => {
  openApp('/channels/hub_1/ch_1?activity=youtube', {
    'GET /v1/colony/colonies': [makeColony('hub_1')],
    'GET /v1/colony/channels': [makeChannel('ch_1', 'hub_1'), makeChannel('ch_2', 'hub_1')],
  })
  await userEvent.click(await screen.findByRole('button', { name: 'saluran-ch_2' }))
  await waitFor(() => expect(window.location.pathname).toBe('/channels/hub_1/ch_2'))
  expect(activity()).toBe('watch-together')
  act(() => announce('quorvane_activity_close'))
  await waitFor(() => expect(activity()).toBeNull())
})

test('an app that only the service’s catalogue knows opens as well, and what no app is called opens nothing', async () => {
  const { sent } = openApp('/friends', { 'GET /v1/community/activities/catalog': [{ id: 'kuis', title: 'Kuis Malam' }] })
  const hasAsked = () => sent.some(({ request }) => request.endsWith('/activities/catalog'))
  expect(hasAsked()).toBe(false)
  act(() => announce('quorvane_launch_standalone', { appId: 'youtube-watch' }))
  await waitFor(() => expect(hasAsked()).toBe(true))
  act(() => announce('quorvane_launch_standalone', { appId: 'kuis' }))
  await waitFor(() => expect(window.location.pathname + window.location.search).toBe('/applications?activity=kuis'))
})

test('an app that is known only to those who are signed in stays in the address until then', () => {
  openApp('/applications?activity=kuis', {}, false)
  expect(activity()).toBe('kuis')
})
