/*
 * Checks colonyWebhookService from two sides: what a test message sends and returns, and how the
 * list and change calls treat answers and refusals. Return values alone wouldn't show everything,
 * so the tests also look at the raw fetch calls and at the whole of localStorage.
 */
import { expect, test, vi } from 'vitest'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { colonyWebhookService } from './colonyWebhookService'

/**
 * The same word stands in both token and url, so the storage check below fails if either of them
 * is written.
 */
const webhook = {
  id: 'whk_1',
  colonyId: 'hub_kebun',
  channelId: 'ch_1',
  name: 'Cuaca',
  token: 'rahasia',
  url: '/api/v1/community/webhook?token=rahasia',
}

test('a test message brings no session: the address alone is the right, wherever it leads', async () => {
  // A session has to exist here, or its absence from the headers checked below would prove
  // nothing.
  signIn()
  const { sent, replies } = fakeService({ '*': { success: true } })
  const message = { content: 'Halo', username: 'Cuaca' }
  expect(await colonyWebhookService.sendTestWebhook(webhook.url, message)).toEqual(message)
  expect(await colonyWebhookService.sendTestWebhook('https://bot.test/in', message)).toEqual(message)
  const calls = vi.mocked(fetch).mock.calls
  expect(calls.map(([address]) => address)).toEqual([`${window.location.origin}${webhook.url}`, 'https://bot.test/in'])
  expect(calls.map(([, init]) => init?.headers)).toEqual(Array(2).fill({ 'Content-Type': 'application/json' }))
  expect(sent[0]?.body).toEqual(message)
  replies['*'] = refuse(422, 'Pesan ini kosong.')
  expect(await colonyWebhookService.sendTestWebhook(webhook.url, message)).toEqual({ success: false, message: 'Pesan ini kosong.' })
  // With no replies set, the sending ends in a refusal without a reason, hence the empty message.
  fakeService()
  expect(await colonyWebhookService.sendTestWebhook(webhook.url, message)).toEqual({ success: false, message: '' })
})

test('only what the service has done counts, and no secret stays on the device', async () => {
  const { replies } = fakeService({ '*': [webhook] })
  expect(await colonyWebhookService.getColonyWebhooks('hub_kebun')).toEqual([webhook])
  expect(JSON.stringify({ ...localStorage })).not.toContain('rahasia')
  // A function and not a list, because the three requests must start anew under each answer.
  const changes = () => [
    colonyWebhookService.createColonyWebhook('hub_kebun', { name: 'Cuaca', channelId: 'ch_1' }),
    colonyWebhookService.updateColonyWebhook('hub_kebun', 'whk_1', { name: 'Hujan' }),
    colonyWebhookService.deleteColonyWebhook('hub_kebun', 'whk_1'),
  ]
  for (const answer of [refuse(403), refuse(500)]) {
    replies['*'] = answer
    expect(await Promise.all(changes())).toEqual(Array(3).fill(expect.objectContaining({ success: false })))
  }
  // The 500 is still the answer in force, so the list reads as null and not as empty.
  expect(await colonyWebhookService.getColonyWebhooks('hub_kebun')).toBeNull()
})
