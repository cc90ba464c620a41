// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService } from './testService'

const service = await startTestService()
const [ani, budi, cici] = await service.people('Ani Wijaya', 'Budi', 'Cici')

test('a message reaches everybody in the channel, is stored once, and nobody else hears it', async () => {
  const { channelId } = await startColony(ani, budi)
  const { heard } = await budi.listen()
  const { heard: overheard } = await cici.listen()
  // The payload claims Budi as its sender, while Ani is the one who asks. The expected answer
  // carries Ani's id and full name, so both claims must go unheeded.
  const message = { clientId: 'msg_1', content: 'Halo semua', senderId: budi.id, senderName: 'Bukan Ani' }

  const first = await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, message)
  // The same clientId again, as a page does that got no answer: it must yield the id of the first
  // message, and the channel's list must still hold one.
  const repeat = await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, message)
  expect(first).toMatchObject({ status: 200, body: { senderId: ani.id, senderName: 'Ani Wijaya', content: 'Halo semua' } })
  expect(repeat.body.id).toBe(first.body.id)

  const { body: stored } = await budi.ask('GET', `/v1/colony/channels/${channelId}/messages`)
  expect(stored).toEqual([first.body])
  await expect.poll(() => heard).toEqual([['COMMUNITY_CHAT_MESSAGE', first.body]])
  expect(overheard).toEqual([])

  // Deleting must not free the clientId: a late repeat gets 410 and doesn't bring the message
  // back.
  await ani.ask('DELETE', `/v1/colony/messages/${first.body.id}`)
  expect(await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, message)).toMatchObject({ status: 410 })
})
