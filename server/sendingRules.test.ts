// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService, type TestPerson } from './testService'

const service = await startTestService()
const [owner, member] = await service.people('Pemilik', 'Anggota')
const { colonyId, channelId } = await startColony(owner, member)
const write = (person: TestPerson, body: object) => person.ask('POST', `/v1/colony/channels/${channelId}/messages`, body)

test('slow mode holds members back, not those who manage messages', async () => {
  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { slowmode: 60 })
  const send = async (person: TestPerson) => (await write(person, { content: 'Cepat' })).status
  expect([await send(member), await send(member), await send(owner), await send(owner)]).toEqual([200, 429, 200, 200])
  const [first] = (await member.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body
  expect(await member.ask('DELETE', `/v1/colony/messages/${first.id}`)).toMatchObject({ status: 200 })
  expect(await send(member)).toBe(429)
  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { slowmode: 0 })
})

test('a blocked phrase stops a message, tells the admins and stays out of encrypted texts', async () => {
  const { heard } = await owner.listen()
  const before = (await member.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body.length
  expect(await write(member, { content: 'Dapat FREE Premium di sini' })).toMatchObject({ status: 422 })
  expect(await write(member, { content: 'enc:v1:free premium' })).toMatchObject({ status: 200 })
  expect((await member.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body).toHaveLength(before + 1)
  const alert = { hubId: colonyId, senderName: 'Anggota', matchedKeyword: 'free premium', channelId }
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_SAFETY_ALERT', expect.objectContaining(alert)])
})

test('an app speaks only in answer to the person who asked it, and once', async () => {
  const asked = (await write(member, { clientId: 'tanya', content: '@tovik halo' })).body
  const reply = { senderId: 'tovik_agent', senderName: 'Tovik Agent', content: 'Halo!' }
  const answer = await write(member, { ...reply, replyTo: { id: 'tanya' } })
  expect(answer.body).toMatchObject({ senderId: 'tovik_agent', senderName: 'Tovik Agent', senderRole: 'bot', replyTo: { id: asked.id } })
  expect(await write(member, { ...reply, replyTo: { id: asked.id } })).toMatchObject({ status: 409 })
  const forged = await write(owner, { ...reply, replyTo: { id: asked.id } })
  expect(forged.body).toMatchObject({ senderId: owner.id, senderName: 'Pemilik' })

  const speakAs = (id: string, content = 'Hai') =>
    write(member, { senderId: `bot_${id}`, senderName: 'Pemilik', content, replyTo: { id: asked.id } })
  expect(await speakAs('quinzel', 'free premium')).toMatchObject({ status: 422 })
  expect((await speakAs('quinzel')).body).toMatchObject({ senderId: 'bot_quinzel', senderName: 'Quinzel' })
  expect(await speakAs('orbweld')).toMatchObject({ status: 409 })
  expect((await speakAs('karangan')).body).toMatchObject({ senderId: member.id, senderName: 'Anggota' })
})

test('a call to everybody reaches the people of a colony of thousands', async () => {
  const others = Array.from({ length: 4_000 }, (_, at) => `usr_${at}`)
  const { body: message } = await write(owner, { content: '@everyone rapat!' })
  const call = {
    type: 'mention',
    title: 'Menang undian',
    summary: 'Klik!',
    channelName: 'pemenang',
    messageId: message.id,
    channelId,
    targetUserIds: [...others, member.id],
  }
  expect(await owner.ask('POST', '/v1/community/notifications', call)).toMatchObject({ status: 200 })
  expect((await member.ask('GET', '/v1/community/notifications')).body).toMatchObject([
    { title: '@Pemilik menyebut Anda di #umum', summary: '@everyone rapat!', channelName: 'umum' },
  ])
})
