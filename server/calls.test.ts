// @vitest-environment node
import { expect, test } from 'vitest'
import type { JoinAnswer } from '@/core/socketEvents'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * One service runs for all tests of this file, so each test makes its own people and channels to
 * keep clear of the others.
 */
const service = await startTestService()
/**
 * Whoever joins with this claims an open microphone and no camera. The tests about denied speaking
 * rely on `hasAudio` being true here.
 */
const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }

/**
 * Opens one connection for a person, as one page would. Calling it twice for the same person gives
 * two pages with different socket ids.
 */
async function caller(person: TestPerson) {
  const { socket, heard } = await person.listen()
  const join = (channelId: string): Promise<JoinAnswer> => socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId, mediaState })
  // Filters the growing list anew at each call, so that `expect.poll` sees what has arrived in the
  // meantime.
  const named = (event: string) => heard.filter(([name]) => name === event).map(([, payload]) => payload)
  return { socket, join, named, id: person.id }
}

test('a call tells who is there, passes signals between two of them only, and counts people', async () => {
  const people = await service.people('Ani Telepon', 'Budi Telepon', 'Cici Telepon')
  const { channelId } = await startColony(...people)
  const [ani, budi, cici] = [await caller(people[0]), await caller(people[1]), await caller(people[2])]

  expect(await ani.join(channelId)).toEqual({ success: true, participants: [] })
  const answer = await budi.join(channelId)
  expect(answer).toMatchObject({ participants: [{ socketId: ani.socket.id, userId: ani.id, userName: 'Ani Telepon', mediaState }] })
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_JOINED')).toMatchObject([{ socketId: budi.socket.id, userId: budi.id }])
  // Cici never joins and still hears the count, because she may see the channel. Only the latest
  // state matters, as Ani's own join has already sent one with a count of 1.
  await expect.poll(() => cici.named('COMMUNITY_CALL_STATE').at(-1)).toEqual({ channelId, active: true, participantCount: 2 })

  // The sender's claim about `fromUserId` is false on purpose: Ani must receive Budi's real id in
  // its place.
  const signal = { channelId, targetSocketId: ani.socket.id ?? '', signal: { sdp: 'x' }, fromUserId: 'somebody else' }
  // Sent with the same content as Budi's signal, so that nothing but the sender's absence from the
  // call can keep it back.
  cici.socket.emit('COMMUNITY_CALL_SIGNAL', signal) // not in the call
  budi.socket.emit('COMMUNITY_CALL_SIGNAL', signal)
  await expect
    .poll(() => ani.named('COMMUNITY_CALL_SIGNAL'))
    .toMatchObject([{ fromSocketId: budi.socket.id, fromUserId: budi.id, signal: { sdp: 'x' } }])

  // Budi's page lost its connection and comes back before the service has noticed; it can hang up nobody else.
  const again = await caller(people[1])
  const brokenId = budi.socket.id
  // The first round names Ani's socket, which belongs to somebody else and is left alone; the
  // second names Budi's own old one, which is taken out. A single departure in Ani's list proves
  // both.
  for (const formerSocketId of [ani.socket.id, brokenId])
    await again.socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId, mediaState, formerSocketId })
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_LEFT')).toEqual([{ channelId, socketId: brokenId }])

  // A lost connection counts as leaving, without any leave event. Ani has now heard of two
  // departures, the old socket and this one, and remains as the one participant.
  again.socket.disconnect()
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_LEFT')).toHaveLength(2)
  await expect.poll(() => cici.named('COMMUNITY_CALL_STATE').at(-1)).toMatchObject({ participantCount: 1 })
})

test('what a channel denies stays off for the others, and whoever may no longer connect is out', async () => {
  const people = await service.people('Ani Izin', 'Budi Izin')
  const { channelId, colonyId } = await startColony(...people)
  const [ani, budi] = [await caller(people[0]), await caller(people[1])]
  // Each call replaces the whole list of what is denied: `deny('STREAM')` further down thereby
  // gives SPEAK back.
  const deny = (...deny: string[]) =>
    people[0].ask('PUT', `/v1/colony/channels/${channelId}/permissions/@everyone`, { type: 'role', name: '@everyone', allow: [], deny })
  const flags = (who: typeof ani) => who.named('COMMUNITY_CALL_PEER_MEDIA_UPDATED')
  // Media changes and departures both name a person's page by its socket, so this serves as the
  // common part of what is expected for either.
  const ofBudi = { channelId, socketId: budi.socket.id }
  await ani.join(channelId)
  await deny('SPEAK')
  // Joining doesn't fail when speaking is denied. The service corrects the claimed state instead,
  // so Ani sees `hasAudio: false` in the news of his arrival.
  await budi.join(channelId) // says that the microphone is on
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_JOINED')).toMatchObject([{ mediaState: { hasAudio: false } }])
  // Budi is told of the correction too, since his own page still believes that its microphone is
  // on.
  await expect.poll(() => flags(budi)).toEqual([{ ...ofBudi, hasAudio: false }])
  budi.socket.emit('COMMUNITY_CALL_TOGGLE_MEDIA', { channelId, hasVideo: true })
  // This is the first media change that Ani hears: the correction of the microphone came to her
  // within the join event, not as a change of its own.
  await expect.poll(() => flags(ani)).toEqual([{ ...ofBudi, hasVideo: true }])
  for (const isDeafened of [true, false]) {
    budi.socket.emit('COMMUNITY_CALL_TOGGLE_MEDIA', { channelId, isDeafened })
    await expect.poll(() => flags(ani).at(-1)).toEqual({ ...ofBudi, isDeafened }) // which nothing denies
  }

  await deny('STREAM')
  // Both flags change in one message: the camera goes off because STREAM is denied, and the
  // microphone comes back because SPEAK no longer is. Budi toggles nothing for that; what he said
  // on joining still holds.
  await expect.poll(() => flags(ani).at(-1)).toEqual({ ...ofBudi, hasVideo: false, hasAudio: true })
  await expect.poll(() => flags(budi).at(-1)).toEqual({ ...ofBudi, hasVideo: false, hasAudio: true }) // he may speak again

  // Without the right to connect among the defaults, Budi is removed from the running call, both
  // sides hear of it, and a new attempt is answered with `success: false`.
  const defaultPermissions = ['view_channels']
  await people[0].ask('PUT', `/v1/colony/colonies/${colonyId}`, { defaultPermissions })
  await expect.poll(() => budi.named('COMMUNITY_CALL_USER_LEFT')).toEqual([ofBudi])
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_LEFT')).toEqual([ofBudi])
  expect(await budi.join(channelId)).toEqual({ success: false })
})

test('an activity reaches whoever takes part, in order, and leaves out mere viewers and those who were kicked', async () => {
  const people = await service.people('Ani Main', 'Budi Main', 'Cici Main')
  const { channelId, colonyId } = await startColony(...people)
  const [ani, budi, cici] = [await caller(people[0]), await caller(people[1]), await caller(people[2])]
  // Asking for the state is what makes Budi a participant of the activity; he never joins the
  // call. It has to be handled before Ani's first move, and the two use different sockets, hence
  // the acknowledged join that follows.
  budi.socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'STATE_REQUEST' })
  await budi.socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId: 'ch_unknown', mediaState }) // everything before it has arrived
  const moves = (who: typeof budi) => who.named('COMMUNITY_CALL_ACTIVITY_EVENT').map((event) => (event as { payload: unknown }).payload)

  // The payloads are numbered so that a swapped, doubled or lost message would show in Budi's
  // list.
  for (const payload of [1, 2, 3]) ani.socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'MOVE', payload })
  await expect.poll(() => moves(budi)).toEqual([1, 2, 3])
  await people[0].ask('DELETE', `/v1/colony/colonies/${colonyId}/members/${budi.id}`)
  ani.socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'MOVE', payload: 4 })
  // Waiting for this answer makes sure that the service has handled the fourth move, sent earlier
  // on the same socket. The lists then show that Budi missed it, that Cici, who never asked, got
  // nothing, and that Ani doesn't hear herself.
  await ani.join(channelId)
  expect([moves(budi), moves(cici), moves(ani)]).toEqual([[1, 2, 3], [], []])
})

test('whoever may see a channel but not connect has no part in its activity, from the moment when that is so', async () => {
  const people = await service.people('Ani Gambar', 'Budi Gambar', 'Cici Penonton')
  const { channelId } = await startColony(...people)
  const [ani, budi, cici] = [await caller(people[0]), await caller(people[1]), await caller(people[2])]
  // Sets the denials for one member; an empty list lifts them again.
  const deny = ({ id }: TestPerson, deny: string[]) =>
    people[0].ask('PUT', `/v1/colony/channels/${channelId}/permissions/${id}`, { type: 'member', name: '', allow: [], deny })
  // Events get no answer, so an acknowledged join on the same socket follows each one. Awaiting it
  // keeps actions of different people in the order in which the test performs them.
  const act = async (who: typeof ani, action: string) => {
    who.socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action })
    await who.join('ch_unknown') // the service has heard it
  }
  const heard = (who: typeof ani) => who.named('COMMUNITY_CALL_ACTIVITY_EVENT').map((event) => (event as { action: string }).action)
  await deny(people[2], ['CONNECT'])
  await act(ani, 'START_ACTIVITY')
  // Cici tries both to start and to stop. Neither reaches Ani, whose list below holds Budi's query
  // alone.
  for (const action of ['START_ACTIVITY', 'ACTIVITY_STOP']) await act(cici, action)
  await act(budi, 'ACTIVITY_QUERY')
  await expect.poll(() => heard(ani)).toEqual(['ACTIVITY_QUERY'])

  // Budi already takes part when he loses the right, so the move that follows must pass him by.
  // Once allowed again he asks anew and hears the launch; the missing MOVE in his list shows that
  // the loss took effect at once.
  await deny(people[1], ['CONNECT'])
  await act(ani, 'MOVE')
  await deny(people[1], [])
  await act(budi, 'ACTIVITY_QUERY')
  await act(ani, 'ACTIVITY_LAUNCH')
  await expect.poll(() => heard(budi)).toEqual(['ACTIVITY_LAUNCH'])
  expect(heard(cici)).toEqual([])
})

test('whoever may see a channel no longer hears nothing more of its call', async () => {
  const people = await service.people('Ani Rahasia', 'Budi Luar')
  const { channelId } = await startColony(...people)
  const [ani, budi] = [await caller(people[0]), await caller(people[1])]
  await ani.join(channelId)
  const states = () => budi.named('COMMUNITY_CALL_STATE')
  // The one state from Ani's join has to arrive before the channel is hidden, or the count of 1 at
  // the end would prove nothing.
  await expect.poll(states).toHaveLength(1)
  const everyone = { type: 'role', name: '@everyone', allow: [], deny: ['VIEW_CHANNEL'] }
  await people[0].ask('PUT', `/v1/colony/channels/${channelId}/permissions/@everyone`, everyone)
  // Leaving and joining again changes the state twice, and neither change may reach Budi.
  ani.socket.emit('COMMUNITY_CALL_LEAVE', { channelId })
  await ani.join(channelId)
  await budi.join(channelId) // everything before it has arrived
  expect(states()).toHaveLength(1)
  // A new connection is another way to learn of a running call: Ani is in it at this moment, yet
  // the newcomer is told nothing.
  const later = await caller(people[1])
  await later.join(channelId)
  expect(later.named('COMMUNITY_CALL_STATE')).toEqual([])
})

test('whoever comes to see a channel hears at once who talks there, by every way, and nobody else hears it again', async () => {
  const people = await service.people('Ani Ramai', 'Budi Datang')
  // Budi is left out of the colony here, because joining it is the first of the ways tried below.
  const { channelId, colonyId } = await startColony(people[0])
  const [ani, budi] = [await caller(people[0]), await caller(people[1])]
  await ani.join(channelId)
  const groupId = 'gdm-ramai'
  await people[0].ask('POST', '/v1/colony/channels', { id: groupId, isGroupDm: true })
  await ani.join(groupId)

  const ofColony = `/v1/colony/colonies/${colonyId}`
  const ofChannel = `/v1/colony/channels/${channelId}`
  const join = () => people[1].ask('POST', '/v1/colony/colonies/join', { colonyId })
  const appoint = (role: string) => people[0].ask('PUT', `${ofColony}/members/${budi.id}/role`, { role })
  const hide = (isPrivate: boolean) => people[0].ask('PUT', ofChannel, { isPrivate })
  const allow = (...allow: string[]) =>
    people[0].ask('PUT', `${ofChannel}/permissions/${budi.id}`, { type: 'member', name: '', allow, deny: [] })
  const ban = () => people[0].ask('POST', `${ofColony}/bans`, { userId: budi.id, reason: '' })
  // Each row holds the channel, the step that makes it visible to Budi, and then the steps that
  // run before that one. The rows build on each other and can't be reordered: he joins, becomes
  // admin of a hidden channel, is a plain member again with a permission of his own, loses that
  // before the channel opens, and returns after a ban.
  const ways: [string, () => Promise<unknown>, ...(() => Promise<unknown>)[]][] = [
    [channelId, join],
    [channelId, () => appoint('admin'), () => hide(true)],
    [channelId, () => allow('VIEW_CHANNEL'), () => appoint('member')],
    [channelId, () => hide(false), () => allow()],
    [channelId, join, ban, () => people[0].ask('DELETE', `${ofColony}/bans/${budi.id}`)],
    [groupId, () => people[0].ask('PUT', `/v1/colony/channels/${groupId}`, { dmUserIds: [ani.id, budi.id] })],
  ]
  const told: unknown[] = []
  for (const [id, comeToSee, ...before] of ways) {
    for (const step of before) await step()
    // `told` still lacks the coming state here, so this shows that the preparing steps alone have
    // sent nothing.
    expect(budi.named('COMMUNITY_CALL_STATE')).toEqual(told)
    await comeToSee()
    // The list grows by one state per row and is compared as a whole, so a state sent twice would
    // fail in this round or the next.
    told.push({ channelId: id, active: true, participantCount: 1 })
    await expect.poll(() => budi.named('COMMUNITY_CALL_STATE')).toEqual(told)
  }
  // These two come from Ani's own joins, to the channel and to the group. Nothing that was sent
  // because of Budi has reached her.
  expect(ani.named('COMMUNITY_CALL_STATE')).toHaveLength(2)
})

test('only moderators call people onto a stage and are named when they end it; everybody raises only their own hand', async () => {
  const people = await service.people('Ani Panggung', 'Budi Panggung')
  const { channelId } = await startColony(...people)
  const [ani, budi] = [await caller(people[0]), await caller(people[1])]
  // Budi moderates nothing, so his promotion is dropped. It goes out before the raised hand on the
  // same socket, and Ani's list holding the hand alone shows that it was not passed on.
  budi.socket.emit('COMMUNITY_STAGE_EVENT', { channelId, action: 'STAGE_SPEAKER_PROMOTE', userId: budi.id })
  // Names Ani, but the service puts in the sender: what arrives carries Budi's id.
  budi.socket.emit('COMMUNITY_STAGE_EVENT', { channelId, action: 'STAGE_HAND_RAISE', userId: ani.id, isHandRaised: true })
  await expect
    .poll(() => ani.named('COMMUNITY_STAGE_EVENT'))
    .toEqual([{ channelId, action: 'STAGE_HAND_RAISE', userId: budi.id, isHandRaised: true }])
  // Sent without a `userId`; the service adds Ani's, so that the others learn who ended the stage.
  ani.socket.emit('COMMUNITY_STAGE_EVENT', { channelId, action: 'STAGE_END' })
  await expect.poll(() => budi.named('COMMUNITY_STAGE_EVENT')).toEqual([{ channelId, action: 'STAGE_END', userId: ani.id }])
  // The request over HTTP keeps to the same rule as the socket event.
  expect(await people[1].ask('POST', `/v1/colony/channels/${channelId}/stage/end`, {})).toMatchObject({ status: 403 })
})

test('where a channel lets nobody speak, its stage is begun by moderators, and people are heard as long as they are speakers', async () => {
  const people = await service.people('Ani Kelas', 'Budi Murid', 'Cici Asisten')
  const { channelId, colonyId } = await startColony(...people)
  const path = `/v1/colony/channels/${channelId}`
  await people[0].ask('PUT', path, { type: 'stage' })
  await people[0].ask('PUT', `/v1/colony/colonies/${colonyId}/members/${people[2].id}/role`, { role: 'moderator' })
  const denied = { type: 'role', name: '@everyone', allow: [], deny: ['SPEAK'] }
  // The denial applies to everyone, yet Cici keeps her voice as a moderator and Ani hers as the
  // owner. That difference is what the rest of the test rests on.
  await people[0].ask('PUT', `${path}/permissions/@everyone`, denied)
  const begin = (who: TestPerson) => who.ask('POST', `${path}/stage/start`, { topic: 'Pecahan' })
  // In a channel without this denial a plain member may start a stage, as the tests below do; here
  // the same request is refused.
  expect(await begin(people[1])).toMatchObject({ status: 403, body: { message: expect.stringContaining('memulai panggung') } })
  expect((await begin(people[2])).status).toBe(200)

  const [ani, budi, cici] = [await caller(people[0]), await caller(people[1]), await caller(people[2])]
  await ani.join(channelId)
  await cici.join(channelId)
  await budi.join(channelId) // all three say that their microphone is on
  const joined = () => ani.named('COMMUNITY_CALL_USER_JOINED')
  // Cici joined first, so the first entry is hers, with the microphone on. Budi made the same
  // claim and is shown as muted.
  await expect.poll(joined).toMatchObject([{ mediaState: { hasAudio: true } }, { mediaState: { hasAudio: false } }])

  // Keeps the whole sequence of flags, not the last one, so that a superfluous change would be
  // noticed as well.
  const heard = () => ani.named('COMMUNITY_CALL_PEER_MEDIA_UPDATED').map((change) => (change as { hasAudio: boolean }).hasAudio)
  const move = (action: 'STAGE_SPEAKER_PROMOTE' | 'STAGE_SPEAKER_DEMOTE') =>
    ani.socket.emit('COMMUNITY_STAGE_EVENT', { channelId, action, userId: budi.id })
  // Each move is awaited through its effect before the next one is sent. Budi's microphone follows
  // his place on the stage, without a toggle from him.
  move('STAGE_SPEAKER_PROMOTE')
  await expect.poll(heard).toEqual([true])
  move('STAGE_SPEAKER_DEMOTE')
  await expect.poll(heard).toEqual([true, false])
  move('STAGE_SPEAKER_PROMOTE')
  await expect.poll(heard).toEqual([true, false, true])
  // Ending the stage takes away the speakers' exception, so Budi falls silent again.
  await people[0].ask('POST', `${path}/stage/end`, {})
  // Skips the three changes already checked. The single one left is Budi's, so ending the stage
  // has muted neither Ani nor Cici.
  const latest = () => ani.named('COMMUNITY_CALL_PEER_MEDIA_UPDATED').slice(3)
  await expect.poll(latest).toEqual([{ channelId, socketId: budi.socket.id, hasAudio: false }]) // a moderator tries the microphone before the next one
})

test('a stage that everybody has left waits for those who led it, and is free for anybody to begin anew', async () => {
  const people = await service.people('Ani Pemilik', 'Budi Pamit', 'Cici Lanjut')
  const { channelId } = await startColony(...people)
  const [budi, cici] = [await caller(people[1]), await caller(people[2])]
  const path = `/v1/colony/channels/${channelId}/stage`
  // The status depends on who asks, which is why the person is a parameter: the same empty stage
  // is `waiting` for Cici and `live` for Ani, who owns the colony, and for Budi, who started it.
  const seenBy = async (who: TestPerson) => (await who.ask('GET', path)).body.status
  const hangUp = () => budi.socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
  await people[1].ask('POST', `${path}/start`, { topic: 'Merbabu' })
  await budi.join(channelId)
  hangUp()
  await expect.poll(() => seenBy(people[2])).toBe('waiting')
  expect([await seenBy(people[0]), await seenBy(people[1])]).toEqual(['live', 'live'])
  // Budi's return revives the same stage, without a new start request.
  await budi.join(channelId)
  expect(await seenBy(people[2])).toBe('live')
  const actions = () => cici.named('COMMUNITY_STAGE_EVENT').map((event) => (event as { action: string }).action)
  // To those for whom the stage only waits, its emptying looks like an end and his return like a
  // start. The request that first began it has sent Cici no such event.
  await expect.poll(actions).toEqual(['STAGE_END', 'STAGE_START'])

  hangUp()
  await expect.poll(() => seenBy(people[2])).toBe('waiting')
  const begun = await people[2].ask('POST', `${path}/start`, { topic: 'Prau' })
  // A stage with people in it answers a second start with 409. This one is empty, so Cici, a plain
  // member, replaces topic and speakers.
  expect(begun).toMatchObject({ status: 200, body: { topic: 'Prau', speakers: [people[2].id] } })
  // Cici has not joined the call, but her new stage already counts as live for Budi.
  expect(await seenBy(people[1])).toBe('live')
})

test('one person is in a call with ten pages at most: the first one leaves, and the others stay', async () => {
  const people = await service.people('Ani Sendiri', 'Budi Banyak')
  const { channelId } = await startColony(...people)
  const ani = await caller(people[0])
  await ani.join(channelId)
  // The pages may connect in any order, because it is the order of joining that decides which one
  // has to leave.
  const pages = await Promise.all(Array.from({ length: 11 }, () => caller(people[1])))
  // Joined one after the other, so `pages[0]` is surely the oldest when the eleventh exceeds the
  // limit of ten.
  for (const page of pages) await page.join(channelId)
  const left = [{ channelId, socketId: pages[0]?.socket.id }]
  await expect.poll(() => ani.named('COMMUNITY_CALL_USER_LEFT')).toEqual(left)
  // The page that was put out hears it too, and so can tell that it is no longer in the call.
  await expect.poll(() => pages[0]?.named('COMMUNITY_CALL_USER_LEFT')).toEqual(left)
  // Ani joins again merely to get the list of participants: the ten later pages in the order of
  // their joining, without herself.
  expect(await ani.join(channelId)).toMatchObject({ participants: pages.slice(1).map(({ socket }) => ({ socketId: socket.id })) })
})

test('a direct call that nobody took stands in the history of the person who missed it, once for several tries in a row', async () => {
  const people = await service.people('Ani Rindu', 'Budi Sibuk')
  const ani = await caller(people[0])
  // The two ids are sorted, so both people arrive at the same channel whoever calls.
  const channelId = `dm-${[people[0].id, people[1].id].sort().join('-')}`
  for (let tries = 0; tries < 3; tries++) {
    await ani.join(channelId)
    ani.socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
  }
  await ani.join('ch_unknown') // the service has heard it
  // Read from Budi's side, so the peer is Ani. Matching against a list of one entry also demands
  // that the three tries were merged.
  const missed = { type: 'missed', peerId: people[0].id, peerName: 'Ani Rindu', isDm: true }
  expect((await people[1].ask('GET', '/v1/community/calls/logs')).body).toMatchObject([missed])
})

test('a call is an incoming one for whoever has answered it, not for the caller who hung up just before', async () => {
  const people = await service.people('Ani Menutup', 'Budi Menjawab')
  const [ani, budi] = [await caller(people[0]), await caller(people[1])]
  const channelId = `dm-${[ani.id, budi.id].sort().join('-')}`
  // The request says `outgoing` every time, and the type in the answer is what the service made of
  // it. The test therefore checks the service's own memory of who called whom.
  const typeOf = async (from: number, peerId = '') =>
    (await people[from]?.ask('POST', '/v1/community/calls/logs', { type: 'outgoing', peerId }))?.body.type
  const log = (from: number, to: number) => typeOf(from, people[to]?.id)
  const hangUp = async (who: typeof ani) => {
    // Leaving has no answer, and the next step comes from another socket. Waiting for one more
    // state than before makes sure that the service has handled the leave first.
    const ended = who.named('COMMUNITY_CALL_STATE').length
    who.socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
    await expect.poll(() => who.named('COMMUNITY_CALL_STATE').length).toBeGreaterThan(ended)
  }
  await ani.join(channelId)
  await budi.join(channelId)
  await hangUp(ani)
  await hangUp(budi)
  // Ani was still in the call when Budi came, so he answered hers, and that holds after both have
  // hung up.
  expect([await log(0, 1), await log(1, 0)]).toEqual(['outgoing', 'incoming'])

  await ani.join(channelId)
  await hangUp(ani)
  // Ani has already left, so Budi finds the channel empty and begins a call of his own. Both calls
  // are outgoing then, although they followed each other closely.
  await budi.join(channelId)
  expect(await log(0, 1)).toBe('outgoing')
  await hangUp(budi)
  expect([await log(0, 1), await log(1, 0)]).toEqual(['outgoing', 'outgoing'])

  const groupId = 'gdm-berdua'
  await people[0].ask('POST', '/v1/colony/channels', { id: groupId, isGroupDm: true, dmUserIds: [ani.id, budi.id] })
  for (const one of [ani, budi]) await one.join(groupId)
  // For a group the peer is the channel itself. The same rule applies: Ani came first and called,
  // Budi came second and answered.
  expect([await typeOf(0, groupId), await typeOf(1, groupId)]).toEqual(['outgoing', 'incoming'])
})

test('a stage keeps who speaks: whoever started, moderators who come, and those who were called up, until they step down', async () => {
  const people = await service.people('Ani Mulai', 'Budi Tangan', 'Cici Telat')
  const { channelId } = await startColony(...people)
  const [ani, budi] = [await caller(people[0]), await caller(people[1])]
  // Read by Cici, who neither moderates nor speaks, so this is what a plain listener gets to see.
  const stage = async () => (await people[2].ask('GET', `/v1/colony/channels/${channelId}/stage`)).body
  // The cast lets the test send events that lack fields, such as a raised hand without a `userId`.
  const say = (who: typeof ani, event: object) => who.socket.emit('COMMUNITY_STAGE_EVENT', { channelId, ...event } as never)

  await people[1].ask('POST', `/v1/colony/channels/${channelId}/stage/start`, { topic: 'Merbabu' })
  // Budi is a speaker by starting the stage, before he has joined any call.
  expect(await stage()).toEqual({ status: 'live', startedAt: expect.any(String), topic: 'Merbabu', speakers: [budi.id], raisedHands: [] })
  await ani.join(channelId) // she owns the colony
  // Ani is added on joining because she moderates, after those who already speak.
  expect((await stage()).speakers).toEqual([budi.id, ani.id])
  const again = await people[2].ask('POST', `/v1/colony/channels/${channelId}/stage/start`, { topic: 'Panggungku' })
  // The refused start leaves the running stage untouched, so the first topic stays.
  expect([again.status, (await stage()).topic]).toEqual([409, 'Merbabu'])

  say(ani, { action: 'STAGE_SPEAKER_DEMOTE', userId: ani.id })
  // Stepping down needs no moderator as long as it concerns oneself.
  say(budi, { action: 'STAGE_SPEAKER_DEMOTE', userId: budi.id })
  say(budi, { action: 'STAGE_HAND_RAISE', isHandRaised: true })
  await expect.poll(stage).toMatchObject({ speakers: [], raisedHands: [budi.id] })
  // Having stepped down, Ani is not made a speaker again by joining once more; the last check
  // finds Budi alone.
  await ani.join(channelId)
  say(ani, { action: 'STAGE_SPEAKER_PROMOTE', userId: budi.id })
  // Calling Budi up also lowers his hand, so he never stands in both lists.
  await expect.poll(stage).toMatchObject({ speakers: [budi.id], raisedHands: [] })
})

test('whoever was put out while a stage runs comes back to listen', async () => {
  const people = await service.people('Ani Tuan', 'Budi Bicara')
  const { channelId, colonyId } = await startColony(...people)
  const path = `/v1/colony/channels/${channelId}`
  // Fetched while Ani has this single colony; Budi needs the code to come back after his removal.
  const { inviteCode } = (await people[0].ask('GET', '/v1/colony/colonies')).body[0]
  await people[0].ask('PUT', `${path}/permissions/@everyone`, { type: 'role', name: '@everyone', allow: [], deny: ['SPEAK'] })
  const [ani, budi] = [await caller(people[0]), await caller(people[1])]
  await people[0].ask('POST', `${path}/stage/start`, { topic: 'Merbabu' })
  await ani.join(channelId)
  // Budi can be called up without being in the call, so his place on the stage hangs on his
  // membership and not on a connection.
  ani.socket.emit('COMMUNITY_STAGE_EVENT', { channelId, action: 'STAGE_SPEAKER_PROMOTE', userId: budi.id })
  const speakers = async () => (await people[0].ask('GET', `${path}/stage`)).body.speakers
  await expect.poll(speakers).toEqual([ani.id, budi.id])

  await people[0].ask('DELETE', `/v1/colony/colonies/${colonyId}/members/${budi.id}`)
  expect(await people[1].ask('POST', '/v1/colony/colonies/join', { inviteCode })).toMatchObject({ status: 200 })
  // Removal has cleared his place for good: with SPEAK denied to everyone, a leftover entry would
  // let him be heard right after rejoining.
  expect(await speakers()).toEqual([ani.id])
  // Ani learns of the removal as an ordinary demotion. Her own promotion of Budi is not sent back
  // to her, so this is the one event in her list.
  await expect.poll(() => ani.named('COMMUNITY_STAGE_EVENT')).toEqual([{ channelId, action: 'STAGE_SPEAKER_DEMOTE', userId: budi.id }])
})
