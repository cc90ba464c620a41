/*
 * Checks that the kept list of message requests changes only once the service has taken an action,
 * and that a stranger's first words come back decrypted while the stored copy stays encrypted.
 * Before a test two requests are loaded through the fake service, so the kept list is filled.
 * Later calls of `fakeService` set new replies, which takes one test through refusal, silence and
 * success in turn.
 */
import { beforeEach, expect, test } from 'vitest'
import { encryptMessageText } from '../encryption'
import type { MessageRequest } from '../records'
import { settings } from '../settings'
import { readItem } from '../storage'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { messageRequestsApi } from './messageRequestsApi'

const requests = [{ id: 'a', isSpam: false } as MessageRequest, { id: 'b', isSpam: false } as MessageRequest]
const { loadMessageRequests, acceptMessageRequest, ignoreMessageRequest, spamMessageRequest, deleteMessageRequest } = messageRequestsApi

beforeEach(async () => {
  signIn()
  fakeService({ 'GET /v1/community/message-requests': requests })
  await loadMessageRequests()
})

test.each([
  ['accepted', acceptMessageRequest, [requests[1]]],
  ['ignored', ignoreMessageRequest, [requests[1]]],
  ['deleted', deleteMessageRequest, [requests[1]]],
  ['reported', spamMessageRequest, [{ id: 'a', isSpam: true }, requests[1]]],
])('a request is %s here too, once the service has taken it', async (_what, settle, left) => {
  fakeService({ '*': refuse(403, 'Sudah tidak ada.') })
  expect(await settle('a')).toEqual({ success: false, message: 'Sudah tidak ada.' })
  // No reply is set up now, so the load below falls back to the kept list. Both requests in it
  // show that neither the refusal nor the silence removed one.
  fakeService()
  expect(await settle('a')).toMatchObject({ success: false, isUnanswered: true })
  expect(await loadMessageRequests()).toEqual(requests)
  fakeService({ '*': { success: true } })
  expect(await settle('a')).toEqual({ success: true, id: 'a' })
  fakeService()
  expect(await loadMessageRequests()).toEqual(left)
})

test('the first words of a stranger are opened with the key of their conversation', async () => {
  Object.assign(settings, { e2eeKeySalt: 'garam' })
  const initialMessage = await encryptMessageText('Halo, boleh kenalan?', 'dm-ayu-budi')
  expect(initialMessage).toMatch(/^enc:v1:/)
  fakeService({ 'GET /v1/community/message-requests': [{ ...requests[0], userId: 'budi', initialMessage }] })
  expect(await loadMessageRequests()).toMatchObject([{ initialMessage: 'Halo, boleh kenalan?' }])
  // Loading opens a copy: what lies in the storage is still the ciphertext.
  expect(readItem('quorvane_message_requests')).toMatchObject([{ initialMessage }])
})
