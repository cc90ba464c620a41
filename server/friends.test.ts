// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * Plays out who may reach whom: friend requests, direct messages, groups, calls, presence and
 * blocks, each between people made for that test. One service runs for all tests, so its state
 * goes on from one to the next, and the tests keep apart by using their own people. HTTP answers
 * are checked at once. What arrives on a socket is collected in heard and polled, as it may come
 * after the answer to the request that caused it.
 */
const service = await startTestService()
/**
 * The ids are sorted, so both people arrive at the same channel, whoever of them asks.
 */
const directChannel = (a: TestPerson, b: TestPerson) => `dm-${[a.id, b.id].sort().join('-')}`
const write = (from: TestPerson, to: TestPerson, content: string) =>
  from.ask('POST', `/v1/colony/channels/${directChannel(from, to)}/messages`, { clientId: content, content })
/**
 * There is no call to accept: the second request meets the first one, which is still open, and
 * that makes the two friends. So the requests go one after the other, and it matters who asks
 * first. Their answers aren't checked here.
 */
const befriend = async (a: TestPerson, b: TestPerson) => {
  for (const [from, to] of [[a, b] as const, [b, a] as const]) {
    await from.ask('POST', '/v1/community/friends/request', { targetUsername: '', targetUserId: to.id })
  }
}

test('what two people change in a group at once holds for both', async () => {
  const [ani, budi, cici, dewi] = await service.people('Ani Enam', 'Budi Enam', 'Cici Enam', 'Dewi Enam')
  for (const person of [budi, cici, dewi]) await befriend(ani, person)
  await befriend(budi, dewi)
  const formerUserIds = [ani.id, budi.id]
  await ani.ask('POST', '/v1/colony/channels', { id: 'gdm-enam', name: 'Kita', isGroupDm: true, dmUserIds: formerUserIds })
  // Both send the list they started from along with the new one. The second change is still based
  // on ani and budi alone, as if its sender hadn't yet seen cici.
  const add = (by: TestPerson, person: TestPerson) =>
    by.ask('PUT', '/v1/colony/channels/gdm-enam', { dmUserIds: [...formerUserIds, person.id], formerUserIds })
  await add(ani, cici)
  // Taken as a whole, the second list would throw cici out again. Compared with the former one it
  // only says that dewi is new, and that is added to what the group holds by now.
  expect((await add(budi, dewi)).body.dmUserIds).toEqual([ani.id, budi.id, cici.id, dewi.id])
})

test('two people who ask each other are friends, until one of them ends it', async () => {
  const [ani, budi] = await service.people('Ani Satu', 'Budi Satu')
  // The name shown is Budi Satu; the request finds the same person by the at sign, small letters
  // and an underscore.
  const ask = { targetUsername: '@budi_satu' }
  expect(await ani.ask('POST', '/v1/community/friends/request', ask)).toMatchObject({ status: 200 })
  expect(await ani.ask('POST', '/v1/community/friends/request', ask)).toMatchObject({ status: 409 })
  const [request] = (await budi.ask('GET', '/v1/community/friends/requests')).body
  expect(request).toMatchObject({ name: 'Ani Satu', direction: 'incoming', status: 'pending' })
  // The one who asked can't accept for the other: this is the sender's own request.
  expect(await ani.ask('POST', `/v1/community/friends/request/${request.id}/accept`, {})).toMatchObject({ status: 403 })

  // The request from above is still open, so budi's alone completes the friendship. The one that
  // befriend then sends from ani finds them friends already.
  await befriend(budi, ani)
  expect((await ani.ask('GET', '/v1/community/friends')).body).toMatchObject([{ id: budi.id, name: 'Budi Satu', status: 'offline' }])
  expect((await budi.ask('GET', '/v1/community/friends/requests')).body).toEqual([])
  // One side ends it, and the list of the other is empty, too.
  await budi.ask('DELETE', `/v1/community/friends/${ani.id}`)
  expect((await ani.ask('GET', '/v1/community/friends')).body).toEqual([])
})

test('whoever takes no requests from strangers gets none, except from where they left a door open', async () => {
  const [ani, budi, cici] = await service.people('Ani Dua', 'Budi Pemilih', 'Cici Dua')
  // One of the three doors stays open: friends of friends. Until cici is a friend of both, it
  // leads nowhere for ani.
  const allowFriendRequestsFrom = { everyone: false, friendsOfFriends: true, serverMembers: false }
  await budi.ask('PUT', '/v1/users/me/settings', { privacy: { allowFriendRequestsFrom } })
  const request = () => ani.ask('POST', '/v1/community/friends/request', { targetUsername: 'Budi Pemilih' })
  expect(await request()).toMatchObject({ status: 403 })
  // budi must ask first here. A request from cici would come from a stranger and be refused like
  // the one above; as an answer to budi's own it gets through.
  await befriend(budi, cici)
  await befriend(cici, ani)
  expect(await request()).toMatchObject({ status: 200 })
})

test('whoever takes no messages from the members of their colonies gets no friend requests from them', async () => {
  const [ani, budi, cici] = await service.people('Ani Tujuh', 'Budi Tujuh', 'Cici Tujuh')
  await startColony(ani, budi)
  await budi.ask('PUT', '/v1/users/me/settings', { permissions: { allowDmsFromServerMembers: false } })
  const request = async (from: TestPerson) => (await from.ask('POST', '/v1/community/friends/request', { targetUserId: budi.id })).status
  // The setting speaks of messages from members, yet it stops the friend request of ani, who
  // shares a colony with budi. cici shares none and is let through.
  expect([await request(ani), await request(cici)]).toEqual([403, 200])
})

test('who is removed or blocked is nobody’s friend from that moment on, for both, and doesn’t see who is here', async () => {
  const [ani, budi] = await service.people('Ani Delapan', 'Budi Delapan')
  const { heard } = await budi.listen()
  await ani.listen()
  await write(budi, ani, 'Halo')
  // Somebody who isn't in the list gives undefined, so an 'offline' below also shows that ani is
  // listed.
  const seen = async (path: string) => (await budi.ask('GET', path)).body.find(({ id }: { id: string }) => id === ani.id)?.status
  const friends = () => Promise.all([ani, budi].map(async (person) => (await person.ask('GET', '/v1/community/friends')).body.length))
  const look = async () => [await friends(), await seen('/v1/colony/members'), await seen('/v1/community/members')]
  // ani is connected all the while. 'offline' is what people who aren't friends get to see.
  expect(await look()).toEqual([[0, 0], 'offline', 'offline'])
  await befriend(ani, budi)
  expect(await look()).toEqual([[1, 1], 'online', 'online'])

  // Emptied in place: heard is the very array that the listener goes on filling.
  heard.length = 0
  // Three changes, two of them real: the second 'offline' repeats the first and is told to nobody.
  for (const customStatus of ['offline', 'offline', 'online']) await ani.ask('PUT', '/v1/users/me/profile', { customStatus })
  const seenAs = (status: string) => ['COMMUNITY_FRIEND_PRESENCE', { userId: ani.id, status }]
  await expect.poll(() => heard).toEqual([seenAs('offline'), seenAs('online')]) // they are told of changes only

  heard.length = 0
  for (const _ of Array(3)) await ani.ask('DELETE', `/v1/community/friends/${budi.id}`) // they are friends only once
  // The message serves as an end mark. If the second or third removal were told as well, that
  // event would stand before it and the list would never match.
  await write(ani, budi, 'Sampai nanti')
  await expect.poll(() => heard.map(([name]) => name)).toEqual(['COMMUNITY_FRIENDS_CHANGED', 'COMMUNITY_CHAT_MESSAGE'])
  expect(await look()).toEqual([[0, 0], 'offline', 'offline'])

  await befriend(ani, budi)
  const { colonyId } = await startColony(ani, budi)
  const block = (isBlocked: boolean) => ani.ask('POST', '/v1/community/users/block', { targetUserId: budi.id, isBlocked })
  await block(true)
  expect([...(await look()), await seen(`/v1/colony/colonies/${colonyId}/members`)]).toEqual([[0, 0], 'offline', 'offline', 'offline'])
  await block(false)
  // Nobody has asked again, and yet each has one friend: a block hides the friendship and lifting
  // it brings it back, whereas a removal needs two new requests.
  expect([...(await look()), await seen(`/v1/colony/colonies/${colonyId}/members`)]).toEqual([[1, 1], 'online', 'online', 'online'])
})

test('friends hear who goes and who comes, but of no reload, of nobody who is invisible, and nothing across a block', async () => {
  const names = ['Ani Pintu', 'Budi Pergi', 'Cici Muat', 'Dewi Dua', 'Eka Samar', 'Fani Blok', 'Gita Blok', 'Hana Pilih'] as const
  const [ani, goes, reloads, hasTwo, hides, blocked, blocks, chooses] = await service.people(...names)
  for (const person of [goes, reloads, hasTwo, hides, blocked, blocks, chooses]) await befriend(ani, person)
  // Chosen before the first connection, so that this person is never seen coming.
  await hides.ask('PUT', '/v1/users/me/profile', { customStatus: 'offline' })
  const own = await ani.listen()
  // These two pages stay open to the end. The next step opens a second one for both people, and
  // only that second one is closed later.
  await hasTwo.listen()
  await chooses.listen('dnd')
  const pages = await Promise.all([reloads, hasTwo, hides, blocked, blocks, chooses, goes].map((person) => person.listen()))
  for (const [one, other] of [[ani, blocked] as const, [blocks, ani] as const])
    await one.ask('POST', '/v1/community/users/block', { targetUserId: other.id, isBlocked: true })
  const friends = async () => (await ani.ask('GET', '/v1/community/friends')).body.map(({ status }: { status: string }) => status).sort()
  // Seven friends less the two behind a block leave five. Online are goes, reloads and hasTwo;
  // hides has chosen to be offline, and chooses came with a presence that hasn't been stored yet.
  expect(await friends()).toEqual(['offline', 'offline', 'online', 'online', 'online'])

  own.heard.length = 0
  for (const { socket } of pages) socket.disconnect()
  // Back before the departure counts, so nobody is told of it. hasTwo has a page left and isn't
  // gone at all.
  await reloads.listen()
  expect(await friends()).toEqual(['offline', 'offline', 'online', 'online', 'online']) // who has just gone may be back in a moment
  const told = (person: TestPerson, status: string) => ['COMMUNITY_FRIEND_PRESENCE', { userId: person.id, status }]
  // The exact list matters: of all who closed a page only goes is named. A word about a reload, a
  // second page or somebody invisible would make it differ.
  await expect.poll(() => own.heard).toEqual([told(goes, 'offline')])
  expect(await friends()).toEqual(['offline', 'offline', 'offline', 'online', 'online'])

  // hides connects only to show that nobody is told. As a friend this person may hear of ani, so
  // slice(1) leaves the page out and keeps the two on either side of a block.
  const apart = [await hides.listen(), await blocked.listen(), await blocks.listen()].slice(1)
  const back = await goes.listen()
  await expect.poll(() => own.heard).toEqual([told(goes, 'offline'), told(goes, 'online')])
  await ani.ask('PUT', '/v1/users/me/profile', { customStatus: 'idle' })
  await expect.poll(() => back.heard).toEqual([told(ani, 'idle')])
  // Looked at only after goes has heard of the same change, so that silence means more than that
  // nothing has arrived yet.
  expect(apart.flatMap(({ heard }) => heard)).toEqual([])
})

test('whoever comes back with another presence to choose is seen as before until it has arrived', async () => {
  const [ani, hides, works, known] = await service.people('Ani Lihat', 'Budi Sembunyi', 'Cici Kerja', 'Dewi Tahu')
  for (const person of [hides, works, known]) await befriend(ani, person)
  const choose = (person: TestPerson, customStatus: string) => person.ask('PUT', '/v1/users/me/profile', { customStatus })
  // known has stored 'dnd' before connecting with it. hides and works will connect with a presence
  // that differs from the stored one.
  await choose(known, 'dnd')
  const { heard } = await ani.listen()
  const told = (person: TestPerson, status: string) => ['COMMUNITY_FRIEND_PRESENCE', { userId: person.id, status }]
  const seen = async () => (await ani.ask('GET', '/v1/community/friends')).body.map(({ status }: { status: string }) => status).sort()

  await hides.listen('offline')
  for (const person of [works, known]) await person.listen('dnd')
  // This page names no presence, and the next request changes only a thought. Neither may bring
  // hides into view while the choice to be offline is still on its way.
  await hides.listen() // on another device
  await hides.ask('PUT', '/v1/users/me/profile', { statusThought: 'Sedang rapat' })
  // works connected before known, so an early word about works would stand first in this list.
  await expect.poll(() => heard).toEqual([told(known, 'dnd')])
  expect(await seen()).toEqual(['dnd', 'offline', 'offline'])
  await choose(hides, 'offline')
  await choose(works, 'dnd')
  // With the choice stored, works appears at once as 'dnd', without having been seen as online.
  // For hides nothing changes, so nothing is told.
  await expect.poll(() => heard).toEqual([told(known, 'dnd'), told(works, 'dnd')])
  expect(await seen()).toEqual(['dnd', 'dnd', 'offline'])
})

test('the first words of a stranger make one request; who closes the door hears only friends and people they wrote to', async () => {
  const [ani, budi] = await service.people('Ani Tiga', 'Budi Tiga')
  for (const text of ['Halo, boleh kenalan?', 'Masih di sana?']) expect(await write(ani, budi, text)).toMatchObject({ status: 200 })
  const requests = (await budi.ask('GET', '/v1/community/message-requests')).body
  // Two messages, one request, and it keeps the words of the first. Both count as unread below.
  expect(requests).toMatchObject([{ userId: ani.id, initialMessage: 'Halo, boleh kenalan?', isContact: false, isSpam: false }])
  const listed = async () => (await budi.ask('GET', '/v1/colony/channels')).body
  expect(await listed()).toMatchObject([{ id: directChannel(ani, budi), dmUserId: ani.id, name: 'Ani Tiga', avatar: null, unreadCount: 2 }])

  // Listening starts before the request is ignored, so heard covers the message and the pin that
  // follow.
  const { heard } = await budi.listen()
  await budi.ask('POST', `/v1/community/message-requests/${requests[0].id}/ignore`, {})
  // The writer isn't told of being ignored: a message with an id comes back, and the pin uses that
  // id.
  const { body: unheard } = await write(ani, budi, 'Kok diam?')
  await ani.ask('POST', `/v1/colony/messages/${unheard.id}/pin`, {})
  expect([await listed(), heard]).toEqual([[], []])

  await budi.ask('PUT', '/v1/users/me/settings', { privacy: { allowDmsFromServerMembers: false } })
  // Unlike the ignored request, the setting refuses openly.
  expect(await write(ani, budi, 'Halo?')).toMatchObject({ status: 403 })
  await write(budi, ani, 'Maaf, baru lihat')
  // The setting is still in force. What lets ani through is that budi has written to her in the
  // meantime, which also settles the request and brings the channel back into the list.
  expect(await write(ani, budi, 'Tidak apa-apa')).toMatchObject({ status: 200 })
  expect((await budi.ask('GET', '/v1/community/message-requests')).body).toEqual([])
  expect(await listed()).toMatchObject([{ name: 'Ani Tiga' }])
})

test('whoever deletes their first words to a stranger takes them from the request, too', async () => {
  const [ani, budi] = await service.people('Ani Hapus', 'Budi Hapus')
  const { body: first } = await write(ani, budi, 'Salah kirim')
  await ani.ask('DELETE', `/v1/colony/messages/${first.id}`)
  // The request itself stays; only the words in it are gone.
  expect((await budi.ask('GET', '/v1/community/message-requests')).body).toMatchObject([{ userId: ani.id, initialMessage: null }])
})

test('who becomes a friend waits for no answer to their first words any more', async () => {
  const [ani, budi] = await service.people('Ani Teman', 'Budi Teman')
  await write(ani, budi, 'Halo, ini Ani!')
  await befriend(ani, budi)
  expect((await budi.ask('GET', '/v1/community/message-requests')).body).toEqual([])
})

test('a call by name between two people names no channel', async () => {
  const [ani, budi] = await service.people('Ani Sebut', 'Budi Sebut')
  const { body: message } = await write(ani, budi, '@budi_sebut halo')
  // The writer's page calls this channel by the other person's name. Passed on, it would show budi
  // their own name, so the notification has null there and names the writer in its title.
  const call = { messageId: message.id, channelId: message.channelId, channelName: 'Budi Sebut', targetUserIds: [budi.id] }
  expect(await ani.ask('POST', '/v1/community/notifications', call)).toMatchObject({ status: 200 })
  const told = { title: '@Ani Sebut menyebut Anda', channelName: null }
  expect((await budi.ask('GET', '/v1/community/notifications')).body).toMatchObject([told])
})

test('a closed door is closed to calls, groups, cards and notifications too', async () => {
  const [ani, budi, cici] = await service.people('Ani Empat', 'Budi Empat', 'Cici Empat')
  const channelId = directChannel(ani, budi)
  await write(ani, budi, '@budi_empat halo')
  const [request] = (await budi.ask('GET', '/v1/community/message-requests')).body
  // Two doors are closed in two ways: budi ignores a request, cici changes a setting. The steps
  // below try both.
  await budi.ask('POST', `/v1/community/message-requests/${request.id}/ignore`, {})
  await cici.ask('PUT', '/v1/users/me/settings', { privacy: { allowDmsFromServerMembers: false } })

  const { socket } = await ani.listen()
  const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }
  const call = (id: string) => socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId: id, mediaState })
  expect([await call(channelId), await call(directChannel(ani, cici))]).toEqual([{ success: false }, { success: false }])
  const group = (id: string, ...people: TestPerson[]) =>
    ani.ask('POST', '/v1/colony/channels', { id, name: 'Kita', isGroupDm: true, dmUserIds: people.map((person) => person.id) })
  expect(await group('gdm-satu', budi)).toMatchObject({ status: 403 })
  // A group without others is allowed. It is there to show that a person can't be brought in by a
  // later change, either.
  await group('gdm-dua')
  expect(await ani.ask('PUT', '/v1/colony/channels/gdm-dua', { dmUserIds: [ani.id, cici.id] })).toMatchObject({ status: 403 })
  const card = { title: 'Halo', channelId, assigneeId: budi.id }
  expect(await ani.ask('POST', '/v1/community/assignments', card)).toMatchObject({ status: 403 })
  const notification = { type: 'mention', messageId: '@budi_empat halo', channelId, targetUserIds: [budi.id] }
  await ani.ask('POST', '/v1/community/notifications', notification)
  // The answer to the notification wasn't checked, since what counts is what reaches budi: no
  // notification, no trace of the call, and no channel, although ani has written in it.
  for (const path of ['/v1/community/notifications', '/v1/community/calls/logs', '/v1/colony/channels'])
    expect((await budi.ask('GET', path)).body).toEqual([])

  // One message from budi is enough to open the door to ani, and the same call now succeeds.
  await write(budi, ani, 'Telepon saja')
  expect(await call(channelId)).toMatchObject({ success: true })
})

test('whoever is blocked reaches the other one in no way, friend or not, until that is lifted', async () => {
  const [ani, budi, cici] = await service.people('Ani Lima', 'Budi Lima', 'Cici Lima')
  const path = '/v1/community/users/block'
  // Left out, isBlocked counts as true: the first call below blocks without it.
  const block = (isBlocked?: boolean) => ani.ask('POST', path, { targetUserId: budi.id, isBlocked })
  await write(ani, budi, 'Halo')
  await write(budi, ani, '@ani_lima hai')
  // A friend request and an invitation are left open on purpose: the block has to clear both from
  // ani's lists.
  await budi.ask('POST', '/v1/community/friends/request', { targetUserId: ani.id })
  const { colonyId } = await startColony(budi)
  await budi.ask('POST', `/v1/colony/colonies/${colonyId}/invite-user`, { targetUserId: ani.id })
  expect(await block()).toMatchObject({ status: 200 })
  expect((await ani.ask('GET', path)).body).toEqual([budi.id])
  for (const list of ['/v1/community/friends/requests', '/v1/colony/server-invitations'])
    expect((await ani.ask('GET', list)).body).toEqual([])
  // Writing to somebody usually opens the door to them, as in the tests above. A block outweighs
  // that, and the refusals below depend on it.
  const { body: farewell } = await write(ani, budi, 'Sampai jumpa') // lifts nothing
  expect(await ani.ask('POST', '/v1/community/friends/request', { targetUserId: budi.id })).toMatchObject({ status: 409 })

  await cici.ask('PUT', '/v1/users/me/settings', { privacy: { allowDmsFromServerMembers: false } })
  // cici has blocked nobody and only closed a setting. The refusal for that is the measure for
  // those below: with the same words, budi can't tell a block from a closed door. It doesn't speak
  // of friends, either, as a friend can be blocked, too.
  const { message } = (await write(budi, cici, 'Halo')).body
  expect(message).not.toContain('teman')
  const refused = { status: 403, body: { message } }
  const channelId = directChannel(ani, budi)
  expect(await write(budi, ani, 'Tunggu')).toMatchObject(refused)
  expect(await budi.ask('POST', '/v1/community/friends/request', { targetUserId: ani.id })).toMatchObject(refused)
  const group = { id: 'gdm-blokir', name: 'Kita', isGroupDm: true, dmUserIds: [ani.id] }
  expect(await budi.ask('POST', '/v1/colony/channels', group)).toMatchObject({ status: 403 })
  // The message is one that ani wrote in their direct channel, so the reaction and the pin would
  // reach her through her own words.
  const ways = [
    [`/v1/colony/colonies/${colonyId}/invite-user`, { targetUserId: ani.id }],
    [`/v1/colony/messages/${farewell.id}/reactions`, { emoji: '👎' }],
    [`/v1/colony/messages/${farewell.id}/pin`, {}],
    ['/v1/users/me/family/requests', { username: 'ani_lima' }],
  ] as const
  for (const [way, body] of ways) expect(await budi.ask('POST', way, body)).toMatchObject(refused)
  const { socket } = await budi.listen()
  const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }
  expect(await socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId, mediaState })).toEqual({ success: false })
  const mention = { type: 'mention', messageId: '@ani_lima hai', channelId, targetUserIds: [ani.id] }
  await budi.ask('POST', '/v1/community/notifications', mention)
  expect((await ani.ask('GET', '/v1/community/notifications')).body).toEqual([])

  await block(false)
  expect((await ani.ask('GET', path)).body).toEqual([])
  // The request from before the block is gone, so both ask anew. The friendship then shows that a
  // block refuses friends as well.
  await befriend(ani, budi)
  expect(await write(budi, ani, 'Terima kasih')).toMatchObject({ status: 200 })
  await block(true)
  expect(await write(budi, ani, 'Lho?')).toMatchObject(refused)
  // Nobody can block themselves.
  expect(await ani.ask('POST', path, { targetUserId: ani.id })).toMatchObject({ status: 403 })
})

test('in a common colony the words of somebody blocked stay, but call nobody and set no tasks; a call of the two is over', async () => {
  const [ani, budi, cici] = await service.people('Ani Enam', 'Budi Enam', 'Cici Enam')
  const { channelId } = await startColony(ani, budi, cici)
  // The card is made without anybody to do it and assigned in a second request, so the block is
  // tried on a change rather than on a new card.
  const callAni = async (from: TestPerson, title: string) => {
    const { body: message } = await from.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: `@Ani Enam ${title}` })
    await from.ask('POST', '/v1/community/notifications', { messageId: message.id, channelId, targetUserIds: [ani.id] })
    const { body: card } = await from.ask('POST', '/v1/community/assignments', { title, channelId })
    await from.ask('PUT', `/v1/community/assignments/${card.id}`, { assigneeId: ani.id })
  }
  await callAni(cici, 'Siram')
  await callAni(budi, 'Cangkul')
  const direct = directChannel(ani, budi)
  const [one, other] = [await ani.listen(), await budi.listen()]
  const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }
  // Both are in the call before the block, which then has to end it for the two of them.
  for (const { socket } of [one, other]) await socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId: direct, mediaState })

  const block = (isBlocked: boolean) => ani.ask('POST', '/v1/community/users/block', { targetUserId: budi.id, isBlocked })
  await block(true)
  await callAni(budi, 'Panen')
  // Each page is told of its own socket leaving, so both sides know that they are out, not just
  // the one who was blocked.
  for (const { socket, heard } of [one, other])
    await expect.poll(() => heard).toContainEqual(['COMMUNITY_CALL_USER_LEFT', { channelId: direct, socketId: socket.id }])
  const namesIn = async (path: string, key = 'title') => (await ani.ask('GET', path)).body.map((one: Record<string, string>) => one[key])
  expect(await namesIn(`/v1/colony/channels/${channelId}/messages`, 'content')).toContain('@Ani Enam Panen')
  // Asked for by channel, the cards are those of the whole colony and none is missing. Without a
  // channel only what concerns ani remains, and there both of budi's cards are hidden, the one
  // from before the block included.
  expect(await namesIn(`/v1/community/assignments?channelId=${channelId}`)).toEqual(['Siram', 'Cangkul', 'Panen'])
  expect(await namesIn('/v1/community/assignments')).toEqual(['Siram'])
  expect(await namesIn('/v1/community/notifications', 'summary')).toEqual(['@Ani Enam Siram'])
  await block(false)
  // Even the card assigned during the block appears now. It was stored all along and only left out
  // when ani's list was read.
  expect(await namesIn('/v1/community/assignments')).toEqual(['Siram', 'Cangkul', 'Panen'])
})

test('nobody but its owner reads a mail address', async () => {
  const [ani, budi] = await service.people('Ani Surat', 'Budi Surat')
  await befriend(ani, budi)
  await write(ani, budi, 'Halo')
  const address = (await ani.ask('GET', '/v1/users/me')).body.email
  // The same path stands first among those that budi reads below: the answer depends on who asks.
  expect((await ani.ask('GET', `/v1/users/${ani.id}`)).body.email).toBe(address)
  // The colony, the message and the ban put ani into as many kinds of answers as possible:
  // members, authors and banned people.
  const { colonyId, channelId } = await startColony(budi, ani)
  await ani.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Halo semua' })
  await budi.ask('POST', `/v1/colony/colonies/${colonyId}/bans`, { userId: ani.id, reason: 'Coba' })
  const paths = [
    `/v1/users/${ani.id}`,
    '/v1/users',
    '/v1/community/members',
    '/v1/colony/members',
    '/v1/community/friends',
    `/v1/colony/colonies/${colonyId}/members`,
    `/v1/colony/colonies/${colonyId}/bans`,
    `/v1/colony/channels/${channelId}/messages`,
    `/v1/colony/channels/${directChannel(ani, budi)}/messages`,
  ]
  // The whole answer is searched as text, so the address would be found in any nested record,
  // under whatever key.
  for (const path of paths) expect(JSON.stringify((await budi.ask('GET', path)).body)).not.toContain(address)
})
