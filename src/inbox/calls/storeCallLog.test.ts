/*
 * Takes `storeCallLog` through a service that refuses, one that is away and one that accepts, and
 * checks what is sent and announced.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { sendAllWaiting } from '@/core/outbox/startOutbox'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { listen } from '@/core/windowEvents'
import { storeCallLog } from './storeCallLog'

beforeEach(() => signIn())

test('a call that ends while the service is away stands in the history once it is back; a refused one never does', async () => {
  const logged = vi.fn()
  const stop = listen('quorvane_call_logged', logged)
  fakeService({ '*': refuse(403) })
  await storeCallLog({ peerId: 'citra' })
  fakeService()
  await storeCallLog({ peerId: 'bima', duration: '1:15' })
  expect(logged).not.toHaveBeenCalled()

  const { sent } = fakeService({ 'POST /v1/community/calls/logs': (entry: object) => ({ ...entry, id: 'log_1', type: 'incoming' }) })
  sendAllWaiting()
  await vi.waitFor(() => expect(logged).toHaveBeenCalled())
  // A second round must not send the entry again: `toMatchObject` also compares the length of
  // arrays, so one more item would fail.
  sendAllWaiting()
  stop()
  // Only bima's entry arrives; the refused one for citra was not kept for another try.
  expect(sent).toMatchObject([{ body: { peerId: 'bima', clientId: expect.stringMatching(/^log_/) } }])
  expect(logged.mock.calls).toMatchObject([[{ id: 'log_1', peerId: 'bima', duration: '1:15', type: 'incoming' }]])
})
