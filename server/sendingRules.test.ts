// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * One service and one colony serve every test but the last, and the tests run in order. Each sees
 * the messages and cards left by those before it, which is why some count from a `before` and
 * others put settings back.
 */
const service = await startTestService()
/**
 * The third person never joins the colony and shows what outsiders get.
 */
const [owner, member, stranger] = await service.people('Pemilik', 'Anggota', 'Orang Luar')
const { colonyId, channelId } = await startColony(owner, member)
const write = (person: TestPerson, body: object) => person.ask('POST', `/v1/colony/channels/${channelId}/messages`, body)

// The limit has to outlast deletion too, or a member could delete a message and send the next one
// at once.
test('slow mode holds members back, not those who manage messages', async () => {
  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { slowmode: 60 })
  const send = async (person: TestPerson) => (await write(person, { content: 'Cepat' })).status
  // The awaits run from left to right, so the member's second message comes well within the 60
  // seconds. The owner's two both pass.
  expect([await send(member), await send(member), await send(owner), await send(owner)]).toEqual([200, 429, 200, 200])
  const [first] = (await member.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body
  expect(await member.ask('DELETE', `/v1/colony/messages/${first.id}`)).toMatchObject({ status: 200 })
  // The member's only message is deleted by now, and the wait still holds.
  expect(await send(member)).toBe(429)
  // Switched off again, because later tests let the member write several messages in a row.
  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { slowmode: 0 })
})

// The phrase `free premium` is blocked without being set here. It must be found in messages and
// polls alike, but not put together from separate answers.
test('a blocked phrase stops a message and tells the admins', async () => {
  const { heard } = await owner.listen()
  const before = (await member.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body.length
  // Other capitals, two spaces, a no-break space, and a mix of line break and tab all count as the
  // same phrase.
  for (const content of ['Dapat FREE Premium di sini', 'free  premium', 'free\u00a0premium', 'free \n\tpremium'])
    expect(await write(member, { content })).toMatchObject({ status: 422 })
  const poll = { question: 'Mau apa?', answers: [{ id: 1, text: 'Free premium' }] }
  expect(await write(member, { poll })).toMatchObject({ status: 422 })
  // The same poll passes when the owner sends it, so the refusal depends on who writes.
  expect(await write(owner, { poll })).toMatchObject({ status: 200 })
  // The two words stand in different answers, so they don't make up the phrase.
  const plans = { question: 'Paket?', answers: ['Free', 'Premium'].map((text, id) => ({ id, text })) }
  expect(await write(member, { poll: plans })).toMatchObject({ status: 200 })
  // Only the two polls that passed were added; the five refused attempts left no message.
  expect((await member.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body).toHaveLength(before + 2)
  const alert = { hubId: colonyId, senderName: 'Anggota', matchedKeyword: 'free premium', channelId }
  // Events come over a connection of their own, later than the answer, so the test has to wait.
  // The keyword is given as the list spells it, not as the member wrote it.
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_SAFETY_ALERT', expect.objectContaining(alert)])
})

// The server can't look into an encrypted text. The sender's page has to compare it with the
// blocked phrases and report a match in `matchedPhrase`.
test('what an encrypted text holds, its sender’s page says, which knows the phrases of its colonies', async () => {
  const phrasesFor = async (person: TestPerson, list: string) => {
    const { body } = await person.ask('GET', list)
    return body.find(({ id }: { id: string }) => id === colonyId)?.blockedPhrases
  }
  expect(await phrasesFor(member, '/v1/colony/colonies')).toContain('free premium')
  // Holds whether the colony is missing from the stranger's list or stands there without its
  // phrases.
  expect(await phrasesFor(stranger, '/v1/colony/colonies/discover')).toBeUndefined()
  const encrypted = (person: TestPerson, matchedPhrase?: string) => write(person, { content: 'enc:v1:QUJD:REVG', matchedPhrase })
  expect(await encrypted(member, 'free premium')).toMatchObject({ status: 422 })
  // These pass: nothing reported, a reported phrase that isn't on the list, and a blocked phrase
  // reported by the owner.
  for (const [person, phrase] of [[member], [member, 'tidak dilarang'], [owner, 'free premium']] as const)
    expect(await encrypted(person, phrase)).toMatchObject({ status: 200 })

  const { heard } = await member.listen()
  const { body: safety } = await owner.ask('GET', `/v1/colonies/${colonyId}/safety`)
  // The two built-in filters are off, so that the list sent to members holds nothing but the
  // phrase set here.
  const autoMod = { ...safety.autoMod, blockEveryoneMentions: false, blockSevereProfanity: false, customBlocklist: ['pupuk palsu'] }
  await owner.ask('PUT', `/v1/colonies/${colonyId}/safety`, { ...safety, autoMod })
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_BLOCKED_PHRASES', { colonyId, blockedPhrases: ['pupuk palsu'] }])
  // Puts the former rules back, since the tests below need `free premium` to be blocked.
  await owner.ask('PUT', `/v1/colonies/${colonyId}/safety`, safety)
})

// The beginning `enc:v1:` must not be a way around the rules for text that is plainly readable.
test('whatever people can read is looked through, though it begins like an encrypted text', async () => {
  // It begins like an encrypted text but lacks the third part that `enc:v1:QUJD:REVG` has.
  const words = 'enc:v1:QUJD free premium'
  const answers = [{ id: 1, text: 'Ya' }]
  expect(await write(member, { content: words })).toMatchObject({ status: 422 })
  expect(await write(member, { poll: { question: words, answers } })).toMatchObject({ status: 422 })
  expect(await member.ask('POST', `/v1/colony/channels/${channelId}/threads`, { name: words })).toMatchObject({ status: 422 })
  const { body: message } = await write(member, { content: 'enc:v1:QUJD:REVG' })
  // The message itself is encrypted and passes, but the summary beside it is plain text that its
  // receiver would read.
  const notice = { type: 'mention', messageId: message.id, channelId, targetUserIds: [owner.id], summary: '@pemilik free premium' }
  expect(await member.ask('POST', '/v1/community/notifications', notice)).toMatchObject({ status: 422 })
  // The refused notification hasn't reached the owner, who has had none from the earlier tests
  // either.
  expect((await owner.ask('GET', '/v1/community/notifications')).body).toEqual([])
})

// A card may already hold words that somebody else was allowed to write. A member who only moves
// it must not be refused for them.
test('cards are looked through too, but only what a request writes on them', async () => {
  const cards = '/v1/community/assignments'
  const incidents = async () => (await owner.ask('GET', `/v1/colonies/${colonyId}/safety/incidents`)).body.length
  const before = await incidents()
  // The phrase stands only in a tag, so tags have to be searched as well as title and description.
  const post = { clientId: 'kartu', title: 'Beli bibit', channelId, tags: ['free premium'] }
  expect(await member.ask('POST', cards, post)).toMatchObject({ status: 422 })
  expect(await incidents()).toBe(before + 1)
  // The same `clientId` works again, because the refused attempt has stored no card under it.
  const { body: card } = await member.ask('POST', cards, { ...post, tags: ['kebun'] })
  expect(card).toMatchObject({ clientId: 'kartu', tags: ['kebun'] })

  const change = async (person: TestPerson, changes: object) => (await person.ask('PUT', `${cards}/${card.id}`, changes)).status
  const description = 'Dapat free premium'
  // The member is refused and the owner is not, so afterwards the card holds the blocked phrase.
  expect([await change(member, { description }), await change(owner, { description })]).toEqual([422, 200])
  // The member sends back the owner's description unchanged, along with a new column and a
  // harmless tag. Only what differs from the stored card is looked through, so this passes.
  expect(await change(member, { columnId: 'done', description, tags: ['kebun', 'musim hujan'] })).toBe(200)
})

test('a card keeps the id that its page has given it, and nobody else can take that', async () => {
  const post = { clientId: 'kartu_satu', title: 'Milik anggota', channelId }
  const { body: card } = await member.ask('POST', '/v1/community/assignments', post)
  // The same `clientId` from another person makes a second card under another id, and doesn't
  // return or change the first.
  const { body: other } = await owner.ask('POST', '/v1/community/assignments', { ...post, title: 'Milik pemilik' })
  expect(card.id).toBe('kartu_satu')
  expect(other.id).not.toBe('kartu_satu')
  const { body: cards } = await owner.ask('GET', `/v1/community/assignments?channelId=${channelId}`)
  expect(cards).toEqual(expect.arrayContaining([card, other]))
})

// A page sends the answers of apps under its own session. The server lets the app's name stand
// only if the same person asked the question, and otherwise treats the text as the sender's own.
test('an app speaks only in answer to the person who asked it, and once', async () => {
  const asked = (await write(member, { clientId: 'tanya', content: '@tovik halo' })).body
  const reply = { senderId: 'tovik_agent', senderName: 'Tovik Agent', content: 'Halo!' }
  // The question is named by its `clientId` here, and the answer comes back with its real id.
  const answer = await write(member, { ...reply, replyTo: { id: 'tanya' } })
  expect(answer.body).toMatchObject({ senderId: 'tovik_agent', senderName: 'Tovik Agent', senderRole: 'bot', replyTo: { id: asked.id } })
  // The second answer names the question by its real id and is still recognised as a repetition.
  expect(await write(member, { ...reply, replyTo: { id: asked.id } })).toMatchObject({ status: 409 })
  // The owner didn't ask this question, so the message goes out under the owner's own name instead
  // of the app's.
  const forged = await write(owner, { ...reply, replyTo: { id: asked.id } })
  expect(forged.body).toMatchObject({ senderId: owner.id, senderName: 'Pemilik' })
  const { body: thread } = await member.ask('POST', `/v1/colony/channels/${channelId}/threads`, { name: 'Tanya' })
  const { body: inThread } = await member.ask('POST', `/v1/colony/threads/${thread.id}/messages`, { content: 'Halo?' })
  // A message in a thread is no question in the channel, so this too goes out as the member's own.
  expect((await write(member, { ...reply, replyTo: { id: inThread.id } })).body).toMatchObject({ senderId: member.id })

  const speakAs = (id: string, content = 'Hai') =>
    write(member, { senderId: `bot_${id}`, senderName: 'Pemilik', content, replyTo: { id: asked.id } })
  // A refused answer doesn't use up the one that is allowed: the next line sends again as the same
  // app and succeeds.
  expect(await speakAs('quinzel', 'free premium')).toMatchObject({ status: 422 })
  // The name comes from the server, not from the `senderName` that was sent.
  expect((await speakAs('quinzel')).body).toMatchObject({ senderId: 'bot_quinzel', senderName: 'Quinzel (demo)' })
  // The question has had its answer from one `bot_` sender, so another one is too late.
  expect(await speakAs('orbweld')).toMatchObject({ status: 409 })
  // An id that the server doesn't know is no app, and the message counts as the member's.
  expect((await speakAs('karangan')).body).toMatchObject({ senderId: member.id, senderName: 'Anggota' })
})

test('a call to everybody reaches the people of a colony of thousands, and goes with its message', async () => {
  // None of these 4,000 belongs to the colony. The member comes after them in the list, so a limit
  // on its length or a stop at unknown ids would show.
  const others = Array.from({ length: 4_000 }, (_, at) => `usr_${at}`)
  const { body: message } = await write(owner, { content: '@everyone rapat!' })
  // Title, summary and channel name are made up. The expected notification is written from the
  // message and channel themselves.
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
  // An array here must match in length too, so the member has exactly one notification.
  expect((await member.ask('GET', '/v1/community/notifications')).body).toMatchObject([
    { title: '@Pemilik menyebut Anda di #umum', summary: '@everyone rapat!', channelName: 'umum' },
  ])
  await owner.ask('DELETE', `/v1/colony/messages/${message.id}`)
  expect((await member.ask('GET', '/v1/community/notifications')).body).toEqual([])
})

// A page proposes the receivers, and the server keeps those whom the message really concerns. Each
// result below lists the unread kinds for the owner, the named person and the other one, in that
// order.
test('whoever may not call everybody reaches those whom they name or answer, and nobody else', async () => {
  const [named, other] = await service.people('Ana Maria', 'Orang Lain')
  for (const person of [named, other]) await person.ask('POST', '/v1/colony/colonies/join', { colonyId })
  // The lists are read before they are marked as read, so the next call returns only what has come
  // since.
  const told = async () => {
    const lists = await Promise.all([owner, named, other].map((person) => person.ask('GET', '/v1/community/notifications')))
    for (const person of [owner, named, other]) await person.ask('PUT', '/v1/community/notifications/read-all', {})
    return lists.map(({ body }) => body.filter(({ isRead }: { isRead: boolean }) => !isRead).map(({ type }: { type: string }) => type))
  }
  // Clears what earlier tests have left unread.
  await told()
  await owner.ask('POST', `/v1/colony/colonies/${colonyId}/roles`, { name: 'Pendaki', color: '#88aa66', permissions: [] })
  await owner.ask('PUT', `/v1/colony/colonies/${colonyId}/members/${other.id}/role`, { role: 'Pendaki' })
  const targetUserIds = [owner.id, named.id, other.id]
  // The member's message answers one by the owner, names one person and tries to call everybody,
  // so a single text can show who is reached for which reason.
  const call = async (type: string, content = '@everyone dan @Ana Maria, ayo!') => {
    const { body: first } = await write(owner, { content: 'Siapa ikut?' })
    const { body: message } = await write(member, { content, replyTo: { id: first.id } })
    expect(
      await member.ask('POST', '/v1/community/notifications', { type, messageId: message.id, channelId, targetUserIds }),
    ).toMatchObject({ status: 200 })
    return told()
  }
  expect(await call('mention')).toEqual([[], ['mention'], []])
  expect(await call('mention', 'Halo, @Ana Maria')).toEqual([[], ['mention'], []])
  // Naming a role reaches the person who holds it.
  expect(await call('mention', 'Halo, @Pendaki')).toEqual([[], [], ['mention']])
  // A reply goes to the author of the answered message alone, though the text names somebody else.
  expect(await call('reply')).toEqual([['reply'], [], []])
  const overwrite = { type: 'member', name: 'Anggota', allow: ['MENTION_EVERYONE'], deny: [] }
  await owner.ask('PUT', `/v1/colony/channels/${channelId}/permissions/${member.id}`, overwrite)
  // The same text with the right granted in this channel reaches all three.
  expect(await call('mention')).toEqual([['mention'], ['mention'], ['mention']])
})

// A new mute must take the place of the old timer, and a change of level must leave the running
// one alone. The pages hear of each step and of the end.
test('what somebody wants to hear holds on all of their pages, and a timed mute ends there by itself', async () => {
  const local = await startTestService({}) // whose clock is this one
  const [ani, budi] = await local.people('Ani', 'Budi')
  const { channelId } = await startColony(ani, budi)
  const path = `/v1/colony/channels/${channelId}/notifications`
  const [page, others] = [await ani.listen(), await budi.listen()]
  const told = (name: string) => page.heard.filter(([event]) => event === name).map(([, payload]) => payload)
  // Only these three are replaced. Requests and events still need the real timers of the platform
  // to get through.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  await ani.ask('PUT', path, { isMuted: true, mutedUntil: '1h' })
  const mute = { isMuted: true, mutedUntil: '15m' }
  // Replaces the mute of one hour set just before; it would now end at minute 15.
  await ani.ask('PUT', path, mute)
  vi.advanceTimersByTime(10 * 60_000)
  // At minute 10 the quarter of an hour starts again, so the end moves to minute 25.
  await ani.ask('PUT', path, mute) // begins anew
  vi.advanceTimersByTime(10 * 60_000)
  // At minute 20 only the level changes, and the end stays at minute 25.
  await ani.ask('PUT', path, { level: 'mentions' }) // goes on
  vi.advanceTimersByTime(6 * 60_000)
  // Asked at minute 26, one minute after the end.
  const { body: channels } = await ani.ask('GET', '/v1/colony/channels')
  // Goes past the end of the first mute at minute 60. A timer left over from it would send one
  // more event.
  vi.advanceTimersByTime(60 * 60_000)
  vi.useRealTimers()
  expect(channels).toContainEqual(expect.objectContaining({ id: channelId, isMuted: false, notificationLevel: 'mentions' }))
  // Four changes while muted and one end: had a replaced timer still fired, there would be more
  // than five.
  const states = [true, true, true, true, false].map((isMuted) => expect.objectContaining({ channelId, isMuted }))
  await expect.poll(() => told('COMMUNITY_CHANNEL_NOTIFICATION')).toEqual(states)

  await ani.ask('PUT', '/v1/users/me/settings', { notifications: { disableAllSounds: true } })
  await ani.ask('PUT', '/v1/users/me/profile', { customStatus: 'dnd' })
  const choices = [{ settings: { notifications: { disableAllSounds: true } } }, { customStatus: 'dnd' }]
  await expect.poll(() => told('COMMUNITY_OWN_CHOICE')).toEqual(choices)
  const later = await ani.listen()
  // A page that connects later gets both choices at once, merged into one event.
  await expect.poll(() => later.heard).toContainEqual(['COMMUNITY_OWN_CHOICE', { ...choices[0], ...choices[1] }])
  // Another member of the same colony hears nothing of these choices.
  expect(others.heard).toEqual([])
})
