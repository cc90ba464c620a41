/*
 * Checks that choices left in the browser's storage are sent to the service one time and joined
 * with the settings already there. Both tests fill localStorage, call the move twice in a row and
 * then look at the requests the fake service has recorded.
 */
import { expect, test, vi } from 'vitest'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { moveOldChoices } from './moveOldChoices'

test('what was limited on this device alone reaches the service, once', async () => {
  signIn()
  localStorage.setItem('quorvane_activity_colony_privacy_scope', 'small')
  localStorage.setItem('quorvane_activity_colony_privacy_map', '{"kantor":false,"gunung":false}')
  localStorage.setItem('quorvane_user_settings', '{"activitySharing":{"colonies":{"gunung":true}}}')
  const { sent } = fakeService({ 'PUT /v1/users/me/settings': (body: unknown) => body })
  moveOldChoices()
  moveOldChoices()
  // The move returns nothing to await, so the test polls until the request is recorded.
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  // The old map had gunung false and the settings had it true, so true stays; kantor was only in
  // the old map and is added. Further switches may be in the body.
  expect(sent[0]?.body).toMatchObject({ activitySharing: { scope: 'small', colonies: { kantor: false, gunung: true } } })
})

test('folders of the rail that only this device had reach the service, once, beside those it knows', async () => {
  signIn()
  const folder = (id: string) => ({ id, name: id, itemIds: ['hub_a'], expanded: true })
  localStorage.setItem('quorvane_colony_folders', JSON.stringify([folder('lama')]))
  localStorage.setItem('quorvane_user_settings', JSON.stringify({ rail: { colonies: [folder('baru')] } }))
  const { sent } = fakeService({ 'PUT /v1/users/me/settings': (body: unknown) => body })
  moveOldChoices()
  moveOldChoices()
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  expect(sent[0]?.body).toEqual({ rail: { colonies: [folder('baru'), folder('lama')] } })
})
