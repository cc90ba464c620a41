/*
 * Checks that a chosen presence wins over an older one from the service and survives an outage.
 * The fake service keeps a profile object that PUT changes and GET copies, so the tests can
 * compare what is shown here with what the service has.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeService } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { announce } from '../windowEvents'
import { choosePresence, refreshOwnProfile } from './ownProfile'

const path = '/v1/users/me/profile'
const shown = () => localStorage.getItem('quorvane_user_presence')

beforeEach(() => signIn())

test('what was chosen elsewhere is taken in, but not over a choice made meanwhile', async () => {
  const kept = { bio: '', customStatus: 'idle' }
  fakeService({ [`GET ${path}`]: () => ({ ...kept }), [`PUT ${path}`]: (body: unknown) => Object.assign(kept, body) })
  await refreshOwnProfile()
  expect(shown()).toBe('idle')
  // The refresh has noted 'idle' and waits for its answer when 'dnd' is chosen. It then finds
  // another presence than it noted and leaves it alone.
  const late = refreshOwnProfile()
  choosePresence('dnd')
  await late
  expect(shown()).toBe('dnd')
  await refreshOwnProfile()
  expect([shown(), kept.customStatus]).toEqual(['dnd', 'dnd'])
})

test('a presence chosen during an outage is told when the service is back, also by a page that was opened since', async () => {
  fakeService()
  choosePresence('offline')
  await refreshOwnProfile()
  // Loads the module afresh, as a newly opened page would. What waits can then come only from the
  // storage.
  vi.resetModules()
  const { refreshOwnProfile: refreshAnew } = await import('./ownProfile')
  const kept = { bio: '', customStatus: 'online' }
  fakeService({ [`GET ${path}`]: () => ({ ...kept }), [`PUT ${path}`]: (body: unknown) => Object.assign(kept, body) })
  await refreshAnew()
  expect([shown(), kept.customStatus]).toEqual(['offline', 'offline'])
})

test('a presence chosen during an outage is told as soon as the line is back, by the page that stands open', async () => {
  fakeService()
  choosePresence('dnd')
  await refreshOwnProfile()
  const kept = { bio: '', customStatus: 'online' }
  fakeService({ [`GET ${path}`]: () => ({ ...kept }), [`PUT ${path}`]: (body: unknown) => Object.assign(kept, body) })
  announce('quorvane_outbox_sends')
  // The event starts the sending without a promise to wait for, so the test polls.
  await expect.poll(() => kept.customStatus).toBe('dnd')
})
