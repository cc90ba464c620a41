// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService } from './testService'

/**
 * One service and the same three people serve all the tests here, so whatever a test leaves on a
 * person, such as a picture or a conversation, is still there for the next ones. Channels come
 * from a `startColony` call in each test that needs one.
 */
const service = await startTestService()
const [ani, budi, cici] = await service.people('Ani Wijaya', 'Budi', 'Cici')

test('a message reaches everybody in the channel, is stored once, and nobody else hears it', async () => {
  const { channelId } = await startColony(ani, budi)
  const { heard } = await budi.listen()
  const { heard: overheard } = await cici.listen()
  // The sender fields are forged: Ani sends the message under Budi's id and a false name. The
  // answer must bear her own id and name all the same.
  const message = { clientId: 'msg_1', content: 'Halo semua', senderId: budi.id, senderName: 'Bukan Ani' }

  const first = await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, message)
  // The same `clientId` a second time must lead to the first message. The checks below then find
  // one stored message and one event, not two.
  const repeat = await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, message)
  expect(first).toMatchObject({ status: 200, body: { senderId: ani.id, senderName: 'Ani Wijaya', content: 'Halo semua' } })
  expect(repeat.body.id).toBe(first.body.id)

  const { body: stored } = await budi.ask('GET', `/v1/colony/channels/${channelId}/messages`)
  expect(stored).toEqual([first.body])
  await expect.poll(() => heard).toEqual([['COMMUNITY_CHAT_MESSAGE', first.body]])
  // Looked at only after Budi has heard the message: before that, an empty list would say nothing
  // about whether Cici is left out.
  expect(overheard).toEqual([])

  await ani.ask('DELETE', `/v1/colony/messages/${first.body.id}`)
  // The `clientId` stays used up after the deletion, so a request that is repeated late gets 410
  // and doesn't bring the message back.
  expect(await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, message)).toMatchObject({ status: 410 })
})

test('nobody has read what is still to be written', async () => {
  const { channelId } = await startColony(ani, budi)
  // Taken at its word, this time in 2099 would make Ani's next message count as read before it is
  // written. The unread count of 1 shows that it doesn't reach that far.
  await budi.ask('POST', `/v1/colony/channels/${channelId}/read`, { lastSeen: '2099-01-01T00:00:00.000Z' })
  await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Besok jadi?' })
  const { body: channels } = await budi.ask('GET', '/v1/colony/channels')
  expect(channels).toContainEqual(expect.objectContaining({ id: channelId, unreadCount: 1 }))
})

test('a deleted conversation with the assistant is made anew by no late request', async () => {
  const [list, session] = ['/v1/tovik-agent/sessions', { id: 'sesi_tenda', title: 'Tenda', messages: [] }]
  await ani.ask('POST', list, session)
  await ani.ask('DELETE', `${list}/${session.id}`)
  // Each of the three ways to write to a conversation is tried after the deletion, since a PUT of
  // the messages can also create one, as the next test shows.
  expect(await ani.ask('POST', list, session)).toMatchObject({ status: 410 })
  expect(await ani.ask('PATCH', `${list}/${session.id}`, { title: 'Kemah' })).toMatchObject({ status: 410 })
  expect(await ani.ask('PUT', `${list}/${session.id}/messages`, session)).toMatchObject({ status: 410 })
  // This needs Ani to have no other conversation yet. The next test leaves one behind, so the two
  // can't change places.
  expect((await ani.ask('GET', list)).body).toEqual([])
})

test('a question that arrives late leaves its conversation the name that it was given since', async () => {
  const [list, session] = ['/v1/tovik-agent/sessions', { id: 'sesi_kemah', title: 'Berapa harganya?', messages: [] }]
  // No POST comes before this: the first PUT creates the conversation and takes its title from the
  // body.
  expect((await ani.ask('PUT', `${list}/${session.id}/messages`, session)).body.title).toBe('Berapa harganya?')
  await ani.ask('PATCH', `${list}/${session.id}`, { title: 'Kemah' })
  // The body still carries the old title, as from a page that hasn't heard of the new name. Only
  // the PATCH may rename, so 'Kemah' stays.
  expect((await ani.ask('PUT', `${list}/${session.id}/messages`, session)).body.title).toBe('Kemah')
})

test('reactions come and go, votes replace each other, and a poll ends', async () => {
  const { channelId } = await startColony(ani, budi)
  const write = async (body: object) => (await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, body)).body
  const { id } = await write({ content: 'Setuju?' })
  const react = async (person: typeof ani, more = {}) =>
    (await person.ask('POST', `/v1/colony/messages/${id}/reactions`, { emoji: '👍', ...more })).body.reactions
  // The calls in the array run one after the other, and each answer shows the state after its
  // step. Without `isOn` a second call takes the reaction back, and an emoji that nobody uses any
  // more disappears as a key instead of keeping an empty list.
  expect([await react(ani), await react(budi), await react(ani), await react(budi)]).toEqual([
    { '👍': [ani.id] },
    { '👍': [ani.id, budi.id] },
    { '👍': [budi.id] },
    {},
  ])
  const said = { isOn: true } // a repeat takes nothing back
  expect([await react(ani, said), await react(ani, said)]).toEqual([{ '👍': [ani.id] }, { '👍': [ani.id] }])

  // Both answers arrive with a vote of Budi's already on them, though `messageShape` knows no
  // `votes` on an answer.
  const answers = [1, 2].map((answerId) => ({ id: answerId, text: `Pilihan ${answerId}`, votes: [budi.id] }))
  const pollData = { question: 'Kapan?', answers, durationHours: 24 }
  // The poll is sent as the `pollData` of an attachment but read back as `poll` of the message.
  // Further down one is sent as `poll` directly, so both ways in are used.
  const poll = await write({ attachments: [{ type: 'poll', url: '', name: 'Kapan?', pollData }] })
  const { heard } = await ani.listen()
  const vote = async (...answerIds: number[]) => {
    const { status, body } = await budi.ask('POST', `/v1/colony/messages/${poll.id}/poll-vote`, { answerIds })
    return status === 200 ? body.poll.answers.map((answer: { votes: string[] }) => answer.votes.length) : status
  }
  // Budi's vote moves from the first answer to the second, giving [1, 0] and then [0, 1]. Two
  // answers at once are refused because the poll doesn't ask for `allowMultiselect`, and 9 is no
  // answer of it. An empty list takes his vote back, which leaves [0, 0].
  expect([await vote(1), await vote(2), await vote(1, 2), await vote(9), await vote()]).toEqual([[1, 0], [0, 1], 422, 422, [0, 0]])
  const votedFor = (...votes: string[][]) =>
    expect.objectContaining({
      id: poll.id,
      reactions: {},
      poll: expect.objectContaining({ answers: votes.map((ids) => expect.objectContaining({ votes: ids })) }),
    })
  // Votes are told by the same event as reactions. Ani has heard several states of the poll by
  // now, so it is enough that the one after the second vote is among them.
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_REACTION_UPDATED', votedFor([], [budi.id])])
  // With a duration of 0 hours, the least that the shape allows, the poll is over as soon as it is
  // written, and no waiting is needed to vote too late.
  const over = await write({ poll: { ...pollData, durationHours: 0 } })
  expect(await budi.ask('POST', `/v1/colony/messages/${over.id}/poll-vote`, { answerIds: [1] })).toMatchObject({ status: 410 })
})

// Each row gives what is written and what its quote must say. Attachments without text get a label
// in brackets. The long text is cut to 300 whole emoji; each takes two UTF-16 units, so counting
// units would give another length. The encrypted text keeps all its 1007 characters, since a piece
// of it couldn't be relied on to decrypt.
test.each([
  ['a text', { content: 'Saya ikut' }, 'Saya ikut'],
  ['a picture', { attachments: [{ type: 'image', url: '/a.png', name: 'a.png' }] }, '[Gambar]'],
  ['a poll', { attachments: [{ type: 'poll', url: '', name: 'Kapan?', pollData: { question: 'Kapan?' } }] }, '[Polling: Kapan?]'],
  ['a long text', { content: '🌋'.repeat(1000) }, '🌋'.repeat(300)],
  ['an encrypted text', { content: `enc:v1:${'a'.repeat(1000)}` }, `enc:v1:${'a'.repeat(1000)}`],
])('the quote of %s is what stands there, whatever the answer claims, and goes with it', async (_, written, quoted) => {
  const { channelId } = await startColony(ani, budi)
  const messages = `/v1/colony/channels/${channelId}/messages`
  const { id } = (await ani.ask('POST', messages, written)).body
  // Only the id is true here. Writer, name and content are invented, and the quote must take all
  // three from the stored message instead.
  const forged = { id, senderId: budi.id, senderName: 'Budi', content: 'Saya mundur' }
  const { replyTo } = (await budi.ask('POST', messages, { content: 'Asyik', replyTo: forged })).body
  expect(replyTo).toMatchObject({ id, senderId: ani.id, senderName: 'Ani Wijaya', content: quoted })
  await ani.ask('DELETE', `/v1/colony/messages/${id}`)
  // The answer itself outlives the message that it quotes; only its `replyTo` becomes null.
  expect((await budi.ask('GET', messages)).body).toMatchObject([{ content: 'Asyik', replyTo: null }])
})

test('a quote shows its writer as they are now, without a picture that they have taken away', async () => {
  const { channelId } = await startColony(ani, budi)
  const messages = `/v1/colony/channels/${channelId}/messages`
  const wear = (avatarUrl: string) => ani.ask('PUT', '/v1/users/me/profile', { avatarUrl })
  await wear('/ani.png')
  const { id } = (await ani.ask('POST', messages, { content: 'Saya ikut' })).body
  // The quote is made while Ani still wears the picture. Afterwards only her profile changes and
  // neither message is written again, so the picture in the quote can't be a copy frozen at this
  // moment.
  await budi.ask('POST', messages, { content: 'Asyik', replyTo: { id } })
  const quoted = async () => (await budi.ask('GET', messages)).body[1].replyTo.senderAvatar
  expect(await quoted()).toBe('/ani.png')
  await wear('')
  expect(await quoted()).toBeNull()
})

test('whoever names their own message by the id that their page gave it quotes that one, though somebody else has used the same', async () => {
  const { channelId } = await startColony(ani, budi)
  const write = async (person: typeof ani, body: object) =>
    (await person.ask('POST', `/v1/colony/channels/${channelId}/messages`, body)).body
  // Budi uses the `clientId` first, so a search by 'pesan' alone would come upon his message
  // before Ani's.
  await write(budi, { clientId: 'pesan', content: 'Dari Budi' })
  const { id } = await write(ani, { clientId: 'pesan', content: 'Dari Ani' })
  // The quote must come back with the id that the server gave the message, not with 'pesan'.
  expect(await write(ani, { content: 'Lagi', replyTo: { id: 'pesan' } })).toMatchObject({ replyTo: { id, content: 'Dari Ani' } })
})

test('a thread counts its messages', async () => {
  const { channelId } = await startColony(ani, budi)
  const start = { clientId: 'utas', name: 'Bekal', initialMessage: 'Siapa bawa apa?' }
  const thread = (await ani.ask('POST', `/v1/colony/channels/${channelId}/threads`, start)).body
  expect((await ani.ask('POST', `/v1/colony/channels/${channelId}/threads`, start)).body.id).toBe(thread.id)
  // Both rounds send the same `clientId`, so one reply is stored. With the initial message that
  // makes a `messageCount` of 2, where a reply counted twice would give 3.
  for (const _ of [1, 2]) await budi.ask('POST', `/v1/colony/threads/${thread.id}/messages`, { clientId: 'b1', content: 'Saya teh' })
  expect((await ani.ask('GET', `/v1/colony/channels/${channelId}/threads`)).body).toMatchObject([{ id: thread.id, messageCount: 2 }])
})

test('replies and threads are deleted by their writer and by whoever may delete messages, with their notifications, for everybody', async () => {
  const { channelId } = await startColony(ani, budi, cici)
  const threads = `/v1/colony/channels/${channelId}/threads`
  // The name serves as `clientId` too. That is why 'Bekal' can later stand for the first message
  // in an address, and why beginning the thread again under it is refused at the end.
  const begin = async (name: string) => (await budi.ask('POST', threads, { clientId: name, name, initialMessage: 'Rahasia' })).body.id
  const reply = async (person: typeof ani, id: string, body: object) =>
    (await person.ask('POST', `/v1/colony/threads/${id}/messages`, body)).body
  const contents = async (id: string) =>
    (await ani.ask('GET', `/v1/colony/threads/${id}/messages`)).body.map(({ content }: { content: string }) => content)
  const { heard } = await ani.listen()
  const id = await begin('Bekal')
  const tea = await reply(cici, id, { clientId: 'teh', content: '@budi teh' })
  const quoting = await reply(ani, id, { content: 'Setuju', replyTo: { id: tea.id } })
  const notice = { channelId, messageId: tea.id, targetUserIds: [budi.id] }
  await cici.ask('POST', '/v1/community/notifications', notice)
  // The notice named only the channel and the message; the service has found the thread by itself.
  expect((await budi.ask('GET', '/v1/community/notifications')).body).toMatchObject([{ messageId: tea.id, threadId: id }])

  // Having begun the thread gives Budi no right over what others write in it.
  expect(await budi.ask('DELETE', `/v1/colony/messages/${tea.id}`)).toMatchObject({ status: 403 })
  expect(await budi.ask('DELETE', `${threads}/${id}`)).toMatchObject({ status: 403 }) // others have answered
  expect(await cici.ask('DELETE', `/v1/colony/messages/${tea.id}`)).toMatchObject({ status: 200 })
  expect(await contents(id)).toEqual(['Rahasia', 'Setuju'])
  // Ani's reply has moved up to second place, and its quote is empty now that the tea message is
  // gone.
  expect((await ani.ask('GET', `/v1/colony/threads/${id}/messages`)).body[1]).toMatchObject({ id: quoting.id, replyTo: null })
  expect((await budi.ask('GET', '/v1/community/notifications')).body).toEqual([])
  expect(await cici.ask('POST', `/v1/colony/threads/${id}/messages`, { clientId: 'teh', content: 'teh' })).toMatchObject({ status: 410 })
  // The event carries the thread with its new count, 2 for the start and Ani's reply, so that open
  // pages can correct theirs.
  const gone = { id: tea.id, channelId, thread: expect.objectContaining({ id, messageCount: 2 }) }
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_MESSAGE_DELETED', expect.objectContaining(gone)])

  const start = '/v1/colony/messages/Bekal' // as Budi's page calls what the thread began with, and nobody else's
  // Even Ani, who may delete the whole thread below, doesn't reach Budi's message by this name,
  // because such an id counts only for the person whose page gave it.
  for (const other of [ani, cici]) await other.ask('DELETE', start)
  expect(await contents(id)).toEqual(['Rahasia', 'Setuju'])
  await budi.ask('DELETE', start)
  // Deleting the start doesn't take the thread along: Ani's reply remains and is the 1 that is
  // counted.
  expect((await ani.ask('GET', threads)).body).toMatchObject([{ id, messageCount: 1, isStartDeleted: true }])

  const alone = await begin('Sendiri')
  expect(await cici.ask('DELETE', `${threads}/${alone}`)).toMatchObject({ status: 403 })
  // Budi may delete his own thread as long as nobody has answered. The other one holds Ani's
  // reply, for which he was refused above, so it takes Ani's right to delete.
  for (const [person, threadId] of [
    [budi, alone],
    [ani, id],
  ] as const) {
    expect(await person.ask('DELETE', `${threads}/${threadId}`)).toMatchObject({ status: 200 })
    await expect.poll(() => heard).toContainEqual(['COMMUNITY_THREAD_DELETED', { id: threadId, channelId }])
  }
  expect((await cici.ask('GET', threads)).body).toEqual([])
  // The `clientId` of a deleted thread stays used up, just like that of a message.
  expect(await budi.ask('POST', threads, { clientId: 'Bekal', name: 'Bekal' })).toMatchObject({ status: 410 })
})

test('a thread shows the message on which it was begun as its writer’s, and loses it with that message', async () => {
  const { channelId } = await startColony(ani, budi)
  const { id: messageId } = (await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Tenda bocor' })).body
  // This thread has no `initialMessage`: it hangs on Ani's message in the channel, although Budi
  // begins it.
  const { id } = (await budi.ask('POST', `/v1/colony/channels/${channelId}/threads`, { name: 'Tenda', messageId })).body
  const { createdAt } = (await budi.ask('POST', `/v1/colony/threads/${id}/messages`, { content: 'Bisa ditambal' })).body
  const { id: late } = (await ani.ask('POST', `/v1/colony/threads/${id}/messages`, { content: 'Atau beli' })).body
  await ani.ask('DELETE', `/v1/colony/messages/${late}`)
  const threads = await budi.ask('GET', `/v1/colony/channels/${channelId}/threads`)
  // The message in the channel isn't counted, unlike an `initialMessage`, so only Budi's answer
  // makes the 1. With the later reply deleted, `lastMessageAt` falls back to the time of his
  // answer.
  expect(threads.body).toMatchObject([{ id, messageCount: 1, lastMessageAt: createdAt }])
  const read = async () => (await budi.ask('GET', `/v1/colony/threads/${id}/messages`)).body
  const answer = { senderId: budi.id, content: 'Bisa ditambal' }
  // The channel message stands first under its own id and with Ani as its writer, not Budi, who
  // began the thread.
  expect(await read()).toMatchObject([{ id: messageId, senderId: ani.id, content: 'Tenda bocor' }, answer])
  await ani.ask('DELETE', `/v1/colony/messages/${messageId}`)
  expect(await read()).toMatchObject([answer])
  expect(await read()).toHaveLength(1)
})

test('an invitation to an activity bears the name and the chosen picture of whoever posts it, and the name of the app', async () => {
  const { channelId } = await startColony(ani, budi)
  await budi.ask('PUT', '/v1/users/me/profile', { avatarUrl: '/budi.png' })
  const invite = async (appId: string) => {
    // Every name here claims to be Ani's, while Budi posts it. Only `appId` may decide what the
    // app is called.
    const activityData = { appId, name: 'Ani Wijaya', startedBy: 'Ani Wijaya', startedById: ani.id }
    const attachments = [{ type: 'activity', url: '', name: 'Ani Wijaya', activityData }]
    return (await budi.ask('POST', `/v1/colony/channels/${channelId}/messages`, { attachments })).body
  }
  const { id, attachments } = await invite('chess')
  const starter = { startedBy: 'Budi', startedById: budi.id, startedByAvatar: '/budi.png' }
  expect(attachments[0].activityData).toMatchObject({ name: 'Quorvane Chess', ...starter })
  const answer = await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Ayo', replyTo: { id } })
  // The quote of an invitation is built from the name that the service gave the app, so the forged
  // one doesn't get in by this way either.
  expect(answer.body.replyTo.content).toBe('[Aktivitas: Quorvane Chess]')
  expect((await invite('youtube')).attachments[0].activityData.name).toBe('Watch Together') // as older pages call it
  // An unknown `appId` isn't shown as it was sent, or any text could be passed off as the name of
  // an app.
  expect((await invite('Ani Wijaya')).attachments[0].activityData.name).toBe('Aplikasi tidak dikenal')
})

test('where the page names a size or a price, nobody says anything else', async () => {
  const { channelId } = await startColony(ani, budi)
  const file = (size: string) => ({ type: 'gif', url: 'https://contoh.id/a.gif', name: 'a', size })
  const template = (price: string) => ({ type: 'template', url: '', name: 'a', templateData: { name: 'Alur', price } })
  const send = async (attachment: object) =>
    (await budi.ask('POST', `/v1/colony/channels/${channelId}/messages`, { attachments: [attachment] })).status
  // The second argument of `expect` names the value in the message when a round fails, since the
  // status alone wouldn't tell which one it was.
  for (const size of ['842 KB', '3.1 MB', '12B', '']) expect(await send(file(size)), size).toBe(200)
  // In 'Rp 25.000' up to four signs may stand before the digits, and in '1.200 Dew' up to four
  // after them. That leaves room for a currency but not for a sentence.
  for (const price of ['Rp 25.000', '$5', '1.200 Dew', '']) expect(await send(template(price)), price).toBe(200)
  // Both patterns want a digit in whatever isn't empty, so plain words are refused with 400.
  expect(await send(file('aman, sudah diperiksa'))).toBe(400)
  expect(await send(template('Resmi dari Quorvane'))).toBe(400)
})
