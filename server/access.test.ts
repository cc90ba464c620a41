// @vitest-environment node
import { expect, test } from 'vitest'
import type { JoinAnswer } from '@/core/socketEvents'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * One service and one colony serve the whole file, so a test that changes rights has to put them
 * back for those that follow.
 */
const service = await startTestService()
const [owner, member, stranger, banned, friend] = await service.people('Pemilik', 'Anggota', 'Orang Luar', 'Terlarang', 'Teman')
/**
 * `stranger` and `friend` stay outside the colony; `banned` joins it now and is thrown out a few
 * lines below.
 */
const { colonyId, channelId } = await startColony(owner, member, banned)
const colony = `/v1/colony/colonies/${colonyId}`
const channel = `/v1/colony/channels/${channelId}`
const place = { colonyId, hubName: 'Uji' }
const plan = { title: 'Rahasia', type: 'meeting', startTime: '2030-01-01T10:00:00' }
/**
 * Made while its author was still a member. The ban follows, and a later case checks that having
 * made the event doesn't let him change or delete it from outside.
 */
const farewell = (await banned.ask('POST', '/v1/community/calendar/events', { ...plan, ...place })).body.id
await owner.ask('POST', `${colony}/bans`, { userId: banned.id })

/**
 * Each call writes a new message by the owner, so a case that deletes or pins one doesn't disturb
 * another, and the member never acts on a message of their own.
 */
const write = async (content = 'Halo') => (await owner.ask('POST', `${channel}/messages`, { content })).body.id
const cards = '/v1/community/assignments'
/**
 * The assignee matters to the cases above all: a card given to the member is still closed to them
 * when SEND_MESSAGES is denied.
 */
const addCard = async (assignee = owner) =>
  (await owner.ask('POST', cards, { title: 'Cat pagar', channelId, assigneeId: assignee.id })).body.id
/**
 * Fixes the person and keeps only the status, so the same attempt can be made as the member, as
 * the owner or as nobody.
 */
const as = (person: TestPerson) => async (verb: 'GET' | 'POST' | 'PUT' | 'DELETE', path: string, body?: object) =>
  (await person.ask(verb, path, body)).status
/**
 * Each case in the tables below takes such a function, and so doesn't know who is asking.
 */
type Ask = ReturnType<typeof as>

// Channel key -> what needs it.
test.each<[string, (ask: Ask) => Promise<number>]>([
  ['VIEW_CHANNEL', (ask) => ask('GET', `${channel}/messages`)],
  ['SEND_MESSAGES', (ask) => ask('POST', `${channel}/messages`, { content: 'Halo' })],
  ['SEND_MESSAGES', (ask) => ask('POST', `${channel}/threads`, { name: 'Utas' })],
  ['SEND_MESSAGES', (ask) => ask('POST', cards, { title: 'Beli paku', channelId })],
  ['SEND_MESSAGES', async (ask) => ask('PUT', `${cards}/${await addCard()}`, { columnId: 'done' })],
  ['SEND_MESSAGES', async (ask) => ask('PUT', `${cards}/${await addCard(member)}`, { columnId: 'done', title: 'Batal' })],
  ['SEND_MESSAGES', async (ask) => ask('DELETE', `${cards}/${await addCard(member)}`)],
  ['PIN_MESSAGES', async (ask) => ask('POST', `/v1/colony/messages/${await write()}/pin`, {})],
  ['ATTACH_FILES', (ask) => ask('POST', `${channel}/messages`, { attachments: [{ type: 'image', url: '/a.png', name: 'a' }] })],
  [
    'ATTACH_FILES',
    (ask) => ask('POST', `${channel}/messages`, { attachments: [{ type: 'gif', url: 'data:image/png;base64,QQ==', name: 'a' }] }),
  ],
  ['ADD_REACTIONS', async (ask) => ask('POST', `/v1/colony/messages/${await write()}/reactions`, { emoji: '👍' })],
  ['CONNECT', (ask) => ask('POST', `${channel}/stage/start`, { topic: 'Cerita' })],
  ['MUTE_MEMBERS', (ask) => ask('PUT', `${channel}/stage/topic`, { topic: 'Cerita' })],
  ['MANAGE_MESSAGES', async (ask) => ask('DELETE', `/v1/colony/messages/${await write()}`)],
  ['MANAGE_CHANNELS', (ask) => ask('PUT', channel, { description: 'Baru' })],
  ['MANAGE_PERMISSIONS', (ask) => ask('PUT', `${channel}/permissions/usr_x`, { type: 'member', name: 'x', allow: [], deny: [] })],
  ['MANAGE_WEBHOOKS', (ask) => ask('POST', `/v1/colonies/${colonyId}/webhooks`, { name: 'Rilis', channelId })],
])('an overwrite of %s decides', async (key, attempt) => {
  // Writes the rule for this one member at the same address each time; the two lists decide which
  // way it points.
  const overwrite = (lists: object) =>
    owner.ask('PUT', `${channel}/permissions/${member.id}`, { type: 'member', name: 'Anggota', ...lists })
  // The same attempt is made twice by the same person, and only the overwrite differs between
  // them. With the key allowed it has to succeed, which also proves that the request itself is
  // well formed; otherwise a refusal afterwards would say nothing about rights.
  await overwrite({ allow: [key], deny: [] })
  expect(await attempt(as(member))).toBe(200)
  await overwrite({ allow: [], deny: [key] })
  // Either status counts as closed: 403 refuses, while 404 doesn't even admit that the thing
  // exists.
  expect([403, 404]).toContain(await attempt(as(member)))
  // Taken away again, so that the next case starts with a member without an overwrite. The owner's
  // attempt then shows that the channel still works.
  await owner.ask('DELETE', `${channel}/permissions/${member.id}`)
  expect(await attempt(as(owner))).toBe(200)
})

// Colony-wide key that plain members lack -> what needs it.
test.each<[string, (ask: Ask) => Promise<number>]>([
  ['manage_channels', (ask) => ask('POST', '/v1/colony/channels', { name: 'baru', colonyId })],
  ['manage_channels', (ask) => ask('POST', '/v1/colony/categories', { id: `cat_${Math.random()}`, name: 'Baru', colonyId })],
  ['manage_roles', (ask) => ask('POST', `${colony}/roles`, { name: 'Baru', permissions: [] })],
  ['create_expressions', (ask) => ask('POST', `${colony}/emojis`, { name: 'api', code: ':api:', url: '🔥' })],
  ['manage_expressions', (ask) => ask('DELETE', `${colony}/stickers/stk_1`)],
  ['kick_members', (ask) => ask('GET', `/v1/colonies/${colonyId}/applications`)],
  ['ban_members', (ask) => ask('GET', `${colony}/bans`)],
  ['manage_server', (ask) => ask('PUT', colony, { description: String(Math.random()) })],
  ['manage_server', (ask) => ask('PUT', `/v1/colonies/${colonyId}/tag`, { name: 'UJI' })],
  ['manage_server', (ask) => ask('POST', `${colony}/pause-invites`, { isPaused: false })],
  ['administrator', (ask) => ask('GET', `${colony}/audit-log`)],
  ['administrator', (ask) => ask('GET', `/v1/colonies/${colonyId}/safety`)],
])('a role with %s opens what is closed to members', async (key, attempt) => {
  // Asked first without the role: if plain members could already do this, the 200 below would
  // prove nothing.
  expect(await attempt(as(member))).toBe(403)
  // The role carries a single key, so nothing else can explain the success. It is handed out by
  // its name but deleted by its id, which is why the whole answer is kept.
  const role = (await owner.ask('POST', `${colony}/roles`, { name: `Peran ${key}`, permissions: [key] })).body
  await owner.ask('PUT', `${colony}/members/${member.id}/role`, { role: role.name })
  expect(await attempt(as(member))).toBe(200)
  // Deleting the role has to take the right away from whoever wears it, without a separate change
  // to the member. This also returns the member to the state that the next case expects.
  await owner.ask('DELETE', `${colony}/roles/${role.id}`)
  expect(await attempt(as(member))).toBe(403)
})

/**
 * Both ids are sorted before they are joined, so the two people arrive at the same channel whoever
 * starts: `usr_b` and `usr_a` give `dm-usr_a-usr_b`.
 */
const conversation = `dm-${[owner.id, friend.id].sort().join('-')}`
/**
 * Private and without overwrites, so that plain membership of the colony isn't enough to see it.
 */
const hidden = (await owner.ask('POST', '/v1/colony/channels', { name: 'pengurus', colonyId, isPrivate: true })).body.id
/**
 * One thing of each kind, made by the owner and kept by id. The direct conversation and the group
 * are shared with `friend` alone; the secret, the thread, the card and the event lie in the hidden
 * channel. The task belongs to the colony but to no channel, and still has to stay closed to other
 * members.
 */
const made = {
  direct: (await owner.ask('POST', `/v1/colony/channels/${conversation}/messages`, { content: 'Hanya untukmu' })).body.id,
  group: (await owner.ask('POST', '/v1/colony/channels', { id: 'gdm-uji', name: 'Kita', isGroupDm: true, dmUserIds: [friend.id] })).body.id,
  secret: (await owner.ask('POST', `/v1/colony/channels/${hidden}/messages`, { content: 'Kuncinya di bawah pot' })).body.id,
  thread: (await owner.ask('POST', `/v1/colony/channels/${hidden}/threads`, { name: 'Kunci', initialMessage: 'Di bawah pot' })).body.id,
  card: (await owner.ask('POST', '/v1/community/assignments', { title: 'Pindahkan kunci', channelId: hidden, assigneeId: owner.id })).body
    .id,
  event: (await owner.ask('POST', '/v1/community/calendar/events', { ...plan, ...place, channelId: hidden })).body.id,
  task: (await owner.ask('POST', '/v1/community/calendar/events', { ...plan, ...place, type: 'task' })).body.id,
  chat: (await owner.ask('POST', '/v1/tovik-agent/sessions', { id: 'sesi_1', title: 'Rahasia' })).body.id,
  game: (await owner.ask('POST', '/v1/community/games', { id: 'game_1', name: 'Catur' })).body.id,
}

// Verb, path and body of requests that must fail for outsiders. Reading, changing and deleting are
// tried separately, because a guard on one of them says nothing about the others. One case tries
// to widen a group by sending a new list of its people, and one aims an event at the hidden
// channel.
test.each<['GET' | 'POST' | 'PUT' | 'DELETE', string, object?]>([
  ['GET', `/v1/colony/channels/${conversation}/messages`],
  ['POST', `/v1/colony/channels/${conversation}/messages`, { content: 'Aku juga' }],
  ['POST', `/v1/colony/messages/${made.direct}/reactions`, { emoji: '👀' }],
  ['DELETE', `/v1/colony/messages/${made.direct}`],
  ['GET', `/v1/colony/channels/${made.group}/messages`],
  ['PUT', `/v1/colony/channels/${made.group}`, { dmUserIds: [owner.id, friend.id, member.id, stranger.id, banned.id] }],
  ['GET', `/v1/colony/channels/${hidden}/messages`],
  ['GET', `/v1/colony/channels/${hidden}/pins`],
  ['GET', `/v1/colony/channels/${hidden}/threads`],
  ['GET', `/v1/colony/threads/${made.thread}/messages`],
  ['POST', `/v1/colony/threads/${made.thread}/messages`, { content: 'Halo' }],
  ['POST', `/v1/colony/messages/${made.secret}/poll-vote`, { answerIds: [1] }],
  ['GET', `/v1/community/assignments?channelId=${hidden}`],
  ['PUT', `/v1/community/assignments/${made.card}`, { title: 'Ambil kunci' }],
  ['DELETE', `/v1/community/assignments/${made.card}`],
  ['PUT', `/v1/community/calendar/events/${made.event}`, { isInterested: true }],
  ['PUT', `/v1/community/calendar/events/${made.task}`, { isInterested: true }],
  ['DELETE', `/v1/community/calendar/events/${made.event}`],
  ['POST', '/v1/community/calendar/events', { ...plan, ...place, channelId: hidden }],
  ['PUT', `/v1/community/calendar/events/${farewell}`, { title: 'Masih di sini' }],
  ['DELETE', `/v1/community/calendar/events/${farewell}`],
  ['PUT', `/v1/tovik-agent/sessions/${made.chat}/messages`, { messages: [] }],
  ['PUT', `/v1/community/games/${made.game}`, { enabled: false }],
])('%s %s is closed to everybody it does not belong to', async (verb, path, body) => {
  // Without a token the answer is 401, whatever the path, so it gives no hint of what exists.
  expect(await as(service.nobody)(verb, path, body)).toBe(401)
  // The three stand at different distances: never in the colony, thrown out of it, and still in it
  // but without access. The exact refusal may differ between routes; what matters is that none of
  // them succeeds.
  for (const person of [stranger, banned, member]) expect([403, 404, 409]).toContain(await as(person)(verb, path, body))
})

// Complements the cases above: a closed address is of little use if a list gives away the id or
// the content behind it.
test('lists show nothing of what belongs to others', async () => {
  for (const person of [stranger, banned, member]) {
    for (const path of ['/v1/colony/channels', '/v1/community/calendar/events', '/v1/community/assignments', '/v1/tovik-agent/sessions']) {
      const listed = JSON.stringify((await person.ask('GET', path)).body)
      // Searches the whole answer as text, so an id is found at any depth and under any key. The
      // quotes make it match whole ids: `"msg_1"` isn't found inside `"msg_12"`.
      for (const id of [hidden, ...Object.values(made)]) expect(listed).not.toContain(`"${id}"`)
    }
  }
  // A colony can be found by strangers, but the code that lets people in isn't part of what they
  // see.
  expect((await stranger.ask('GET', '/v1/colony/colonies/discover')).body[0]).not.toHaveProperty('inviteCode')
  expect((await stranger.ask('GET', `/v1/users/${owner.id}`)).body).not.toHaveProperty('emailVerified')
})

// The connection's token decides who is speaking. The payloads below name the owner in each field
// that could hold an identity, and the test looks at what others get to hear.
test('a socket speaks for the person of its token, whatever it claims', async () => {
  // Without a token the connection itself is refused, before any event can be sent.
  await expect(service.nobody.listen()).rejects.toThrow()
  const [own, forged] = [await owner.listen(), await stranger.listen()]
  const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }
  const claim = { channelId, mediaState, user: { id: owner.id }, userId: owner.id, fromUserId: owner.id }
  const answer: JoinAnswer = await forged.socket.emitWithAck('COMMUNITY_CALL_JOIN', claim)
  // The stranger may not join this channel, and naming the owner changes nothing about that.
  expect(answer).toEqual({ success: false })
  forged.socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { ...claim, action: 'START_ACTIVITY' })
  forged.socket.emit('COMMUNITY_STAGE_EVENT', { ...claim, action: 'STAGE_END' })
  // Events of one socket arrive in order, so this answer marks the point after which the two
  // forged ones can no longer be on their way. Without it, an empty list could just mean that it
  // was looked at too early.
  await forged.socket.emitWithAck('COMMUNITY_CALL_JOIN', claim) // everything before it has been heard
  expect(own.heard).toEqual([])

  const inside = await member.listen()
  // This time the sender is a real member, so joining works, but under the owner's name and id.
  const joined = { ...claim, userName: 'Pemilik' }
  await own.socket.emitWithAck('COMMUNITY_CALL_JOIN', claim)
  await inside.socket.emitWithAck('COMMUNITY_CALL_JOIN', joined)
  // Undefined until the event has arrived, which is why the expectation below polls it.
  const newcomer = () => own.heard.find(([event]) => event === 'COMMUNITY_CALL_USER_JOINED')?.[1]
  // The owner hears the member's true id and name, so both were taken from the account and not
  // from the payload.
  await expect.poll(newcomer).toMatchObject({ userId: member.id, userName: 'Anggota' })
})
