/*
 * Runs the move against a fake service that sends each body back, with old items and newer
 * settings both in place. Calling it twice shows that the first call leaves nothing for the second
 * to send.
 */
import { expect, test, vi } from 'vitest'
import { fakeService } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { moveActivityChoices } from './moveActivityChoices'

test('what was limited on this device alone reaches the service, once', async () => {
  signIn()
  localStorage.setItem('quorvane_activity_colony_privacy_scope', 'small')
  localStorage.setItem('quorvane_activity_colony_privacy_map', '{"kantor":false,"gunung":false}')
  localStorage.setItem('quorvane_user_settings', '{"activitySharing":{"colonies":{"gunung":true}}}')
  const { sent } = fakeService({ 'PUT /v1/users/me/settings': (body: unknown) => body })
  moveActivityChoices()
  moveActivityChoices()
  // The request isn't awaited by the move, so the test has to wait for it to turn up.
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  expect(sent[0]?.body).toMatchObject({ activitySharing: { scope: 'small', colonies: { kantor: false, gunung: true } } })
})
