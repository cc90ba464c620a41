// @vitest-environment node
import { request } from 'node:http'
import { io } from 'socket.io-client'
import { expect, test } from 'vitest'
import { startColony, startTestService } from './testService'

/**
 * Sends the running service requests and socket events that are too deep, too large, repeated or
 * not permitted, and checks both the refusal and that ordinary use goes on. One service, three
 * people and one colony are set up here and shared, so what a test changes stays for those after
 * it: messages, settings and channel rules add up. Tests that put people out or hand a colony over
 * bring in people of their own, which keeps the shared owner and member in place.
 */
const service = await startTestService()
const [owner, member, stranger] = await service.people('Pemilik', 'Anggota', 'Orang Luar')
const { colonyId, channelId } = await startColony(owner, member)
const channel = `/v1/colony/channels/${channelId}`

/**
 * Builds a value from its text, so nested(3) is [[[]]], an empty list inside two others.
 */
const nested = (levels: number): unknown => JSON.parse(`${'['.repeat(levels)}${']'.repeat(levels)}`)

test('what is nested without end ends nobody else’s connection', async () => {
  const { socket } = await stranger.listen()
  const [own, others] = [await member.listen(), await owner.listen()]
  const event = JSON.stringify(['COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'START_ACTIVITY', payload: [] }])
  // The 2 marks an event packet of Socket.IO. Written straight to the engine, the text needs no
  // serializing here, and its first [] is the payload, which gives way to 5,000 nested lists.
  own.socket.io.engine.write(`2${event.replace('[]', '['.repeat(5_000) + ']'.repeat(5_000))}`) // this library itself can't send it
  // Events of one connection arrive in order, so the answer to this one shows that the deep one
  // before it has already reached the service.
  await own.socket.emitWithAck('COMMUNITY_CALL_JOIN', {
    channelId: '',
    mediaState: { hasVideo: false, hasAudio: false, isScreenSharing: false },
  })
  expect(await member.ask('POST', `${channel}/messages`, { content: 'Halo', attachments: nested(3_000) })).toMatchObject({ status: 400 })
  expect(await owner.ask('POST', `${channel}/messages`, { content: 'Masih di sini' })).toMatchObject({ status: 200 })
  // A new message still reaching the owner shows that the service goes on sending, while the
  // stranger's connection, opened before the deep event, must have lasted through it.
  await expect.poll(() => others.heard.map(([name]) => name)).toContain('COMMUNITY_CHAT_MESSAGE')
  expect(socket.connected).toBe(true)
})

const isLocal = !process.env.QUORVANE_TEST_ORIGIN // only the local service serves one machine
test.runIf(isLocal).each(['/ai', '/api/v1/users/me', '/api/socket.io/?EIO=4&transport=polling'])(
  '%s answers under no foreign name',
  async (path) => {
    // The request function of node:http sends the Host header as given here, while the connection
    // itself still goes to the service's own address.
    const statusUnder = (host: string) =>
      new Promise((resolve) => request(service.origin + path, { headers: { host } }, ({ statusCode }) => resolve(statusCode)).end())
    expect(await statusUnder('rebind.example:4000')).toBe(403)
    // These addresses answer differently without a sign-in, so the test asks only that the local
    // name is not turned away with 403.
    expect(await statusUnder('localhost:4000')).not.toBe(403)
  },
)

test('another website signs nobody in, the own page and programs do', async () => {
  const own = new URL(service.origin)
  // In order: a program that names no origin, the own page, the same host over https, another
  // website, the same host name with another port, and the text null, which browsers send for an
  // origin they keep to themselves. The first three may sign in.
  const origins = [undefined, own.origin, `https://${own.host}`, 'https://situs.example', `http://${own.hostname}:1`, 'null']
  // A form and a plain text are bodies that a browser sends to another website without asking that
  // site first, so the service has to look at the origin itself.
  const ways: [string, () => BodyInit][] = [
    ['local?state=s', () => new URLSearchParams({ name: 'Korban' })],
    ['dev/login', () => '{"id":"usr_dev_agent_1"}'],
  ]
  for (const [path, body] of ways) {
    const post = async (origin?: string) => {
      const headers = { ...(origin && { Origin: origin }) }
      const address = `${service.origin}/api/v1/authn/${path}`
      // Redirects are not followed, so a sign-in that answers with one counts as done by its own
      // status and not by that of the page behind it.
      return (await fetch(address, { method: 'POST', headers, body: body(), redirect: 'manual' })).status < 400
    }
    expect(await Promise.all(origins.map(post))).toEqual([true, true, true, false, false, false])
  }
})

test('a category belongs to the colony that its id names', async () => {
  const id = `cat_text_${colonyId}`
  const theirs = await startColony(stranger)
  await owner.ask('PUT', channel, { categoryId: id, categoryName: 'Obrolan' })
  // The body names the stranger's own colony, where they may make categories, but the id ends in
  // the owner's. The id decides, or a category could be taken over by naming a different colony
  // beside it.
  const given = { id, name: 'Dibajak', colonyId: theirs.colonyId }
  expect(await stranger.ask('POST', '/v1/colony/categories', given)).toMatchObject({ status: 403 })
  expect(await stranger.ask('PUT', `/v1/colony/categories/${id}`, given)).toMatchObject({ status: 403 })
  expect(await stranger.ask('DELETE', `/v1/colony/categories/${id}`)).toMatchObject({ status: 403 })
  expect(await owner.ask('PUT', `/v1/colony/categories/${id}`, { name: 'Ruang Tamu', colonyId })).toMatchObject({ status: 200 })
  // The channel was given the name Obrolan above; renaming the category must reach the channels in
  // it as well.
  expect((await owner.ask('GET', `/v1/colony/channels?colonyId=${colonyId}`)).body).toMatchObject([{ categoryName: 'Ruang Tamu' }])
})

test('who was put out learns nothing more by repeating a request', async () => {
  const [guest] = await service.people('Tamu Sebentar')
  await guest.ask('POST', '/v1/colony/colonies/join', { colonyId })
  const post = { clientId: 'kartu_tamu', title: 'Beli tenda', channelId, colonyId }
  const { body: card } = await guest.ask('POST', '/v1/community/assignments', post)
  // A repeated clientId gives back the card made the first time instead of a second one. That
  // answer is what must stop once the guest is out.
  expect((await guest.ask('POST', '/v1/community/assignments', post)).body).toEqual(card)
  const message = { clientId: 'pesan_tamu', content: 'Halo semua' }
  await guest.ask('POST', `${channel}/messages`, message)
  await owner.ask('DELETE', `/v1/colony/colonies/${colonyId}/members/${guest.id}`)
  // The title changes after the guest has gone. A repeat answered with the stored card would now
  // show them this new title.
  await owner.ask('PUT', `/v1/community/assignments/${card.id}`, { title: 'Rahasia' })
  expect(await guest.ask('POST', '/v1/community/assignments', post)).toMatchObject({ status: 403 })
  // The message is repeated under a different channel, a conversation with the owner. Its id holds
  // both user ids in sorted order, so it is the same whoever starts it.
  const elsewhere = `/v1/colony/channels/dm-${[guest.id, owner.id].sort().join('-')}/messages`
  expect(await guest.ask('POST', elsewhere, message)).toMatchObject({ status: 404 })
})

test('who was put out gets nothing that they once made, in whatever colony they ask for it', async () => {
  const [founder, heir] = await service.people('Pendiri', 'Penerus')
  const { colonyId: own, channelId: ownChannel } = await startColony(founder)
  const { id } = (await founder.ask('POST', '/v1/colony/colonies', { name: 'Warisan', isPublic: true, clientId: 'hub_warisan' })).body
  const { body: room } = await founder.ask('POST', '/v1/colony/channels', { name: 'umum', colonyId: id })
  await heir.ask('POST', '/v1/colony/colonies/join', { colonyId: id })
  // Sends the same five clientIds whichever colony is named, so after the first round each request
  // is a repeat. Promise.all keeps the order of the list: event, webhook, invite, role, colony.
  const make = async (colonyId: string, channelId: string) => {
    const event = { title: 'Rapat', startTime: '2030-01-01T10:00:00Z', colonyId, hubName: '' }
    const requests: [string, object][] = [
      ['/v1/community/calendar/events', { ...event, clientId: 'evt_warisan' }],
      [`/v1/colonies/${colonyId}/webhooks`, { name: 'Kabar', channelId, clientId: 'whk_warisan' }],
      [`/v1/colony/colonies/${colonyId}/invites`, { clientId: 'inv_warisan' }],
      [`/v1/colony/colonies/${colonyId}/roles`, { name: 'Panitia', clientId: 'role_warisan' }],
      ['/v1/colony/colonies', { name: 'Warisan', clientId: 'hub_warisan' }],
    ]
    return Promise.all(requests.map(async ([path, body]) => (await founder.ask('POST', path, body)).status))
  }
  // The fifth request already repeats here, since the colony was made with hub_warisan above.
  expect(await make(id, room.id)).toEqual([200, 200, 200, 200, 200])
  await founder.ask('PUT', `/v1/colony/colonies/${id}/members/${heir.id}/role`, { role: 'owner' })
  expect(await make(own, ownChannel)).toEqual([200, 200, 200, 200, 200]) // still there: it is merely a repeat
  await heir.ask('PUT', `/v1/colony/colonies/${id}/members/${founder.id}/role`, { role: 'member' })
  // The founder still owns the colony named here, but the things were made in the other one, where
  // they are now a plain member. What counts is their standing there: events and invites are still
  // answered, webhooks and roles are not.
  expect(await make(own, ownChannel)).toEqual([200, 403, 200, 403, 200]) // as far as they may make one there
  expect(await heir.ask('DELETE', `/v1/colony/colonies/${id}/members/${founder.id}`)).toMatchObject({ status: 200 })
  expect(await make(own, ownChannel)).toEqual([403, 403, 410, 403, 403]) // their links went with them
})

test('what others have to name in an address gets no id from outside that fits into none', async () => {
  // Half of a surrogate pair is a valid JavaScript string, but encodeURIComponent throws on it, so
  // nobody could write an address with such an id.
  const half = 'x_\ud800'
  const { body: card } = await member.ask('POST', '/v1/community/assignments', { clientId: half, title: 'Beli tenda', channelId })
  const { body: category } = await owner.ask('POST', '/v1/colony/categories', { id: half, name: 'Kabar', colonyId })
  expect([card.id, category.id]).toEqual([expect.stringMatching(/^card_\w+$/), expect.stringMatching(/^cat_\w+$/)])
  expect(await owner.ask('DELETE', `/v1/community/assignments/${card.id}`)).toMatchObject({ status: 200 })
  const { body: plain } = await owner.ask('POST', '/v1/colony/categories', { id: 'cat_1_ab', name: 'Galeri', colonyId })
  // An id that fits into an address is kept as it was sent; only the broken one above was replaced
  // by a new one.
  expect(plain.id).toBe('cat_1_ab')
  // The party sign is a whole surrogate pair and has to survive, while the lone half in the code
  // comes back as the replacement character U+FFFD.
  const template = { name: 'Contoh 🎉', description: '', code: half }
  expect((await owner.ask('POST', `/v1/colony/colonies/${colonyId}/template`, template)).body).toMatchObject({
    ...template,
    code: 'x_\ufffd',
  })
})

test('what would keep everybody waiting while it is read is refused unread', async () => {
  // Each {} with its comma takes three characters, so this is under a million characters but,
  // counted as in hasAtMost, about 600,000 values.
  const { status, body } = await member.ask('POST', `${channel}/messages`, { content: 'Halo', x: Array(300_000).fill({}) })
  expect([status, body.success]).toEqual([413, false])
  // In JSON the quotes and backslashes in here become escaped, so finding the end of the text
  // depends on counting the backslashes before a quote. Taking one quote wrongly as the end would
  // turn the signs behind it into thousands of values.
  const content = `${'{},"[\\'.repeat(5000)}"` // signs in a text are no values
  expect(await member.ask('POST', `${channel}/messages`, { content })).toMatchObject({ status: 200 })

  const claim = async (more: object) =>
    (await service.nobody.ask('POST', '/v1/authn/federated/claim', { providerName: 'google', code: 'x', ...more })).status
  const files = (count: number) => ({ url: Array(count).fill('data:,1') })
  // A 401 means that the body was let through and the sign-in itself failed; a 413 comes before
  // that. The limit falls between 600 and 601 files, and a list in a field that the claim does not
  // know counts too.
  expect(await Promise.all([{}, files(600), files(601), { x: Array(10_000).fill(0) }].map(claim))).toEqual([401, 401, 413, 413])

  const file = `data:text/plain,${'x'.repeat(2_000_000)}`
  const upload = { filename: 'x', mimeType: '', base64: file }
  // The same two million characters are too many for a claim without a sign-in, but fine as an
  // upload from a member.
  expect(await claim({ code: file })).toBe(413)
  expect(await service.nobody.ask('POST', '/v1/community/upload', upload)).toMatchObject({ status: 401 }) // not 413: the page signs in again
  expect(await member.ask('POST', '/v1/community/upload', upload)).toMatchObject({ status: 200 })
})

test('a socket says who it belongs to before anything else; then a full whiteboard gets through', async () => {
  const auth = { token: 'x'.repeat(20_000) }
  const page = io(service.origin, { path: '/api/socket.io', auth, transports: ['websocket'], forceNew: true, reconnection: false })
  // Whichever comes first ends the wait, the refusal with its message or the closing of the
  // connection. Reconnecting is off, so there is one attempt to judge.
  const end = new Promise((resolve) => page.once('connect_error', ({ message }) => resolve(message)).io.once('close', resolve))
  expect(await end).not.toBe('Unauthorized') // nobody has read that far

  // Without a WebSocket, many empty packets fit into one request.
  const polling = `${service.origin}/api/socket.io/?EIO=4&transport=polling`
  const open = async () => {
    // The first answer is a 0 for the opening packet followed by JSON, so one character is cut off
    // before the session id is read.
    const address = `${polling}&sid=${JSON.parse((await (await fetch(polling)).text()).slice(1)).sid}`
    const post = async (body: string) => (await fetch(address, { method: 'POST', body })).status
    // A 3 is a pong packet, and the sign \x1e separates packets in one request body. Thus 10,000
    // packets are just 19,999 characters, and a limit on length alone would hardly notice them.
    return { hear: async () => (await fetch(address)).text(), post, postMany: (count: number) => post(Array(count).fill('3').join('\x1e')) }
  }
  const stranger = await open()
  expect([await stranger.post('3'), await stranger.postMany(50_000)]).toEqual([200, 400])
  const { token } = (await service.nobody.ask('POST', '/v1/authn/dev/login', { id: 'usr_dev_agent_1' })).body
  const known = await open()
  // The 4 marks a message and the 0 a Socket.IO connect with the token. Hearing an answer that
  // starts with 40 makes sure that the session is known before its larger requests are tried.
  expect([await known.post(`40${JSON.stringify({ token })}`), await known.hear()]).toEqual([200, expect.stringMatching(/^40/)])
  expect(await known.postMany(9999)).toBe(200)
  // At 10,000 packets the connection is cut without an answer, so fetch itself fails. The session
  // ends with it, and even a single packet is refused afterwards.
  await expect(known.postMany(10_000)).rejects.toThrow()
  expect(await known.post('3')).toBe(400)

  const [one, other] = [await owner.listen(), await member.listen()]
  const draw = (socket: typeof one.socket, payload: unknown) =>
    socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'WHITEBOARD_UPDATE', payload })
  draw(other.socket, [])
  await other.socket.emitWithAck('COMMUNITY_CALL_JOIN', {
    channelId: '',
    mediaState: { hasVideo: false, hasAudio: false, isScreenSharing: false },
  })
  // Half a million points are about 3 million characters and must reach the other member. The 2.5
  // million records below are about 7.5 million characters, and sending them costs the sender
  // their connection.
  draw(one.socket, Array(500_000).fill([0, 0]))
  await expect.poll(() => other.heard.map(([event]) => event)).toContain('COMMUNITY_CALL_ACTIVITY_EVENT')
  draw(one.socket, Array(2_500_000).fill({}))
  await expect.poll(() => one.socket.connected).toBe(false)
})

test('what one member stores is read by everybody: addresses and names are short, and so are long lists of them', async () => {
  // The part before the filling has 23 characters, so 1900 gives an address of 1923, which is
  // accepted, and 2000 gives one of 2023, which is not.
  const address = (length: number) => `https://gambar.example/${'x'.repeat(length)}`
  const send = async (attachments: string[]) =>
    (
      await member.ask('POST', `${channel}/messages`, {
        content: '',
        attachments: attachments.map((url) => ({ type: 'gif', url, name: '' })),
      })
    ).status
  expect(await Promise.all([[address(1900)], [address(2000)]].map(send))).toEqual([200, 400])
  const few = (count: number) => send(Array(count).fill(address(100)))
  expect(await Promise.all([11, 12].map(few))).toEqual([200, 400])
  const group = (length: number) => ({ id: `gdm-${length}`, isGroupDm: true, name: 'x'.repeat(length), dmUserIds: [member.id] })
  expect(await owner.ask('POST', '/v1/colony/channels', group(400))).toMatchObject({ status: 200 })
  expect(await owner.ask('POST', '/v1/colony/channels', group(401))).toMatchObject({ status: 400 })
  const emojis = Array.from({ length: 500 }, (_, at) => ({
    id: `e${at}`,
    name: `emoji_${at}`,
    code: `:emoji_${at}:`,
    url: `/api/v1/community/files/${'a'.repeat(40)}`,
  }))
  expect(await owner.ask('POST', '/v1/colony/colonies', { name: 'Banyak Emoji', emojis })).toMatchObject({ status: 200 })
  const sticker = { name: 'x'.repeat(100), url: address(1900) }
  expect(await owner.ask('POST', `/v1/colony/colonies/${colonyId}/stickers`, sticker)).toMatchObject({ status: 200 })
  // The labels of one question come to 10,000 characters, so four questions with 40,000 still fit
  // and five with 50,000 do not.
  const options = Array.from({ length: 50 }, (_, at) => ({ id: `o${at}`, label: 'x'.repeat(200) }))
  const introduce = async (count: number) => {
    const questions = Array.from({ length: count }, (_, at) => ({ id: `q${at}`, title: 'Dari mana?', options }))
    return (await owner.ask('PUT', `/v1/colony/colonies/${colonyId}/onboarding`, { questions })).status
  }
  expect([await introduce(4), await introduce(5)]).toEqual([200, 413])
  // The same 500 emojis with addresses of 1,023 instead of 64 characters: none is too long by
  // itself, but together they pass half a million characters.
  const heavy = emojis.map((emoji) => ({ ...emoji, url: address(1000) }))
  expect(await owner.ask('POST', '/v1/colony/colonies', { name: 'Terlalu Berat', emojis: heavy })).toMatchObject({ status: 413 })
})

test('what all members of a colony read with it is short, also where single entries are added', async () => {
  const { colonyId, channelId } = await startColony(owner)
  const { body: safety } = await owner.ask('GET', `/v1/colonies/${colonyId}/safety`)
  // Five entries are 45,000 characters and six are 54,000; the limit for access rules and for the
  // blocklist lies between them.
  const long = (count: number) => Array(count).fill('x'.repeat(9_000))
  // The 100 names with their quotes and commas take about 6,300 characters, so 15 rules stay below
  // 100,000 and 16 go above it.
  const rule = { type: 'member', name: 'Anggota', allow: Array(100).fill('X'.repeat(60)), deny: [] }
  const rules = (count: number) => Array.from({ length: count }, (_, at) => ({ ...rule, id: `usr_${at}` }))
  const statusOf = async (verb: 'PUT' | 'POST', path: string, body: object) => (await owner.ask(verb, path, body)).status
  const writeRules = (count: number) => statusOf('PUT', `/v1/colonies/${colonyId}/access`, { rules: long(count) })
  const block = (count: number) =>
    statusOf('PUT', `/v1/colonies/${colonyId}/safety`, { ...safety, autoMod: { ...safety.autoMod, customBlocklist: long(count) } })
  const tag = (count: number) =>
    statusOf('POST', '/v1/community/assignments', { title: 'Tenda', channelId, tags: Array(count).fill('x'.repeat(110)) })
  const allow = (count: number) => statusOf('PUT', `/v1/colony/channels/${channelId}`, { permissionOverwrites: rules(count) })
  expect([await writeRules(5), await block(5), await tag(40), await allow(15)]).toEqual([200, 200, 200, 200])
  expect([await writeRules(6), await block(6), await tag(50), await allow(16)]).toEqual([413, 413, 413, 413])
  // The refused list of 16 left the 15 rules in place, so this single one would be the sixteenth.
  // Adding one at a time must meet the same limit as writing the whole list.
  expect(await statusOf('PUT', `/v1/colony/channels/${channelId}/permissions/usr_lagi`, rule)).toBe(413)
})

test('a text far over what people can type is refused, and so is a reaction that is none', async () => {
  const content = ' x'.repeat(49_000)
  expect(await member.ask('POST', `${channel}/messages`, { content })).toMatchObject({ status: 413 })
  // The same 98,000 characters are accepted as the opening text of a thread, though not as a
  // message in the channel or in that thread.
  const { status, body: post } = await member.ask('POST', `${channel}/threads`, { name: 'Catatan perjalanan', initialMessage: content })
  expect(status).toBe(200)
  expect(await member.ask('POST', `/v1/colony/threads/${post.id}/messages`, { content })).toMatchObject({ status: 413 })
  const { body: message } = await member.ask('POST', `${channel}/messages`, { content: 'Halo' })
  const react = async (emoji: string) => (await member.ask('POST', `/v1/colony/messages/${message.id}/reactions`, { emoji })).status
  // The flag and the keycap consist of several code points but are one sign each, so counting
  // characters would not tell them from two thumbs in a row.
  expect(await Promise.all(['👍', '❤', '🏳️‍🌈', '1️⃣', 'ya', '👍👍', 'x'.repeat(200)].map(react))).toEqual([200, 200, 200, 200, 422, 422, 422])
  const faces = Array.from({ length: 20 }, (_, at) => String.fromCodePoint(0x1f600 + at))
  const answers = []
  // One after another, because each accepted face uses up a place. Four signs are on the message
  // already, so 16 of these 20 fit and make 20 different ones.
  for (const face of faces) answers.push(await react(face))
  expect([answers.filter((status) => status === 200).length, answers.at(-1)]).toEqual([16, 422])
})

test('who takes no messages from strangers gets none in threads either', async () => {
  // Only the privacy group is closed. That suffices in takesMessagesFromStrangers, which wants
  // both groups open.
  await owner.ask('PUT', '/v1/users/me/settings', { privacy: { allowDmsFromServerMembers: false } })
  const talk = `/v1/colony/channels/dm-${[owner.id, stranger.id].sort().join('-')}`
  expect(await stranger.ask('POST', `${talk}/threads`, { name: 'Hadiah', initialMessage: 'Klik!' })).toMatchObject({ status: 403 })
  // The last part of the path is the conversation's id, so this mention would reach the owner from
  // the same conversation without any message in it.
  const notice = { type: 'mention', title: 'Hadiah', channelId: talk.split('/').at(-1), messageId: 'x', targetUserIds: [owner.id] }
  expect(await stranger.ask('POST', '/v1/community/notifications', notice)).toMatchObject({ status: 403 })
})

test('nobody lifts a denial of what they may not do themselves', async () => {
  const silence = { type: 'role', name: '@everyone', allow: [], deny: ['MANAGE_WEBHOOKS'] }
  await owner.ask('PUT', `${channel}/permissions/@everyone`, silence)
  // The member may now change rules in this channel but still may not manage webhooks. Deleting
  // the denial for everyone would give them a right they lack, so it is left to the owner.
  await owner.ask('PUT', `${channel}/permissions/${member.id}`, {
    type: 'member',
    name: 'Anggota',
    allow: ['MANAGE_PERMISSIONS'],
    deny: [],
  })
  expect(await member.ask('DELETE', `${channel}/permissions/@everyone`)).toMatchObject({ status: 403 })
  expect(await owner.ask('DELETE', `${channel}/permissions/@everyone`)).toMatchObject({ status: 200 })
})
