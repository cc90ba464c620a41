// @vitest-environment node
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { newChannel } from './channelRecord'
import { eraseAccount } from './eraseAccount'
import { assemble } from './Service'
import { oneTimeCode } from './secrets'
import type { Account, StoredColony, StoredMessage } from './store/rows'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * Shared by most tests here. Each signs up people of its own or takes a different development
 * account, so that one deleted account isn't missed by another test.
 */
const service = await startTestService()

test('a one-time code is the one that authenticator apps show', () => {
  // The time is in milliseconds: 59 seconds lie in the second step of 30 seconds, counted from
  // zero as step 1.
  expect(oneTimeCode('GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ', 59_000)).toBe('287082') // from RFC 6238
})

test('two-factor codes are checked, and the secret is told once', async () => {
  const [ani] = await service.people('Ani Kunci')
  const { secret } = (await ani.ask('POST', '/v1/users/me/2fa/setup', { account: 'ani' })).body
  expect(secret).toMatch(/^[A-Z2-7]{16}$/)
  // The request brings a secret of its own, which must not take the place of the one from the
  // setup.
  expect(await ani.ask('POST', '/v1/users/me/2fa/enable', { code: '000000', secret: 'A' })).toMatchObject({ status: 422 })
  await ani.ask('POST', '/v1/users/me/2fa/enable', { code: oneTimeCode(secret) })
  // The same code is accepted a second time here, and the backup codes come with the answer;
  // otherwise a lost answer would leave the person without them.
  const enabled = await ani.ask('POST', '/v1/users/me/2fa/enable', { code: oneTimeCode(secret) }) // the first answer was lost
  expect(enabled.body.backupCodes).toHaveLength(8)
  // Letters and digits that are easily confused are missing from the alphabet: I, O, 0 and 1.
  for (const code of enabled.body.backupCodes) expect(code).toMatch(/^[A-HJ-NP-Z2-9]{4}-[A-HJ-NP-Z2-9]{4}$/)
  expect((await ani.ask('GET', '/v1/users/me/2fa/status')).body).toMatchObject({ isEnabled: true, backupCodesRemaining: 8 })
  // Asked after the second factor is on: from then on none of these answers may contain the
  // secret.
  for (const path of ['/v1/users/me', '/v1/users/me/profile', '/v1/users/me/settings', '/v1/users/me/2fa/status']) {
    expect(JSON.stringify((await ani.ask('GET', path)).body)).not.toContain(secret)
  }
})

// Runs one account through the sign-in form while the clock is moved by hand. The steps build on
// each other: used codes stay used and wrong ones count towards a wait, so moving or dropping a
// line changes what later ones get.
test('signing in asks for the second factor; whoever guesses waits, and keeps nobody out', async () => {
  const local = await startTestService({}) // whose clock is this one
  // Only `Date` is replaced. Real timers have to go on, since requests over the network depend on
  // them.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  // Moves the clock forward by minutes. A one-time code lasts 30 seconds, so 0.5 is just enough
  // for the next one.
  const later = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000)
  const [ani] = await local.people('Ani Dua Kunci')
  // Sends the form as the identity page would. Without `code` the field is missing altogether,
  // which differs from an empty one. Each attempt has a new `state` unless one is given, and
  // redirects aren't followed, so that the 302 itself can be seen.
  const enter = async (account: string, code?: string, state: string = crypto.randomUUID()) => {
    const body = new URLSearchParams({ account, ...(code !== undefined && { code }) })
    const answer = await fetch(`${local.origin}/api/v1/authn/local?state=${state}`, { method: 'POST', body, redirect: 'manual' })
    return answer.status
  }
  // Names for the statuses: let in by a redirect, shown the question for a code, refused, and told
  // to wait.
  const [isIn, isAsked, isWrong, waits] = [302, 200, 422, 429]
  expect(await enter(ani.id)).toBe(isIn)

  const { secret } = (await ani.ask('POST', '/v1/users/me/2fa/setup', {})).body
  const { backupCodes } = (await ani.ask('POST', '/v1/users/me/2fa/enable', { code: oneTimeCode(secret) })).body
  const codeNow = () => oneTimeCode(secret)
  // One more than the right code, so certainly wrong. The remainder and the padding keep six
  // digits: 999999 becomes 000000.
  const wrong = () => String((Number(codeNow()) + 1) % 1_000_000).padStart(6, '0')
  // No code brings the question, while an empty or a wrong one is refused.
  expect([await enter(ani.id), await enter(ani.id, ''), await enter(ani.id, wrong())]).toEqual([isAsked, isWrong, isWrong])
  expect(await enter(ani.id, codeNow())).toBe(isWrong) // it has turned the second factor on
  later(0.5)
  // A new step gives a new code, which works once; sent again within the same 30 seconds, it is
  // refused.
  expect([await enter(ani.id, codeNow()), await enter(ani.id, codeNow())]).toEqual([isIn, isWrong])
  // A backup code as people type it: `ABCD-EFGH` is sent as ` abcd efgh `, in small letters with
  // spaces. It is recognised, but it too works only once.
  const typed = ` ${backupCodes[0].toLowerCase().replace('-', ' ')} `
  expect([await enter(ani.id, typed), await enter(ani.id, typed)]).toEqual([isIn, isWrong])
  expect((await ani.ask('GET', '/v1/users/me/2fa/backup-codes')).body.backupCodes).toEqual(backupCodes.slice(1))

  later(1)
  // Three wrong codes are refused as wrong; the fourth isn't judged any more, and neither is the
  // right one after it. A guesser thus can't learn from the answer whether a code was right.
  for (const expected of [isWrong, isWrong, isWrong, waits]) expect(await enter(ani.id, wrong())).toBe(expected)
  expect(await enter(ani.id, codeNow())).toBe(waits)
  // Guessing goes on after each pause, and the wait goes on with it, so a single right code still
  // isn't enough.
  later(1.1)
  expect([await enter(ani.id, wrong()), await enter(ani.id, codeNow())]).toEqual([waits, waits])
  later(1.1)
  expect(await enter(ani.id, codeNow())).toBe(waits)
  // Two codes in a row, the previous step's and the current one, sent as twelve digits. They get
  // the owner in during the wait, so somebody else's guessing can't lock the account.
  expect(await enter(ani.id, oneTimeCode(secret, Date.now() - 30_000) + codeNow())).toBe(isIn)
  later(1)
  for (const _ of Array(5)) await enter(ani.id, wrong())
  // The same form sent twice, with the same `state`. Both get in, although the code is used up by
  // the first, and the same code with another `state` is refused. This comes right after five
  // wrong codes, so a backup code also gets through the wait.
  const doubleClick = () => enter(ani.id, backupCodes[1], 's')
  expect([await doubleClick(), await doubleClick(), await enter(ani.id, backupCodes[1])]).toEqual([isIn, isIn, isWrong])
  // Once the guessing has stopped for a minute, a single code is enough again.
  later(1)
  expect(await enter(ani.id, codeNow())).toBe(isIn)
})

test('a development account can’t be made to ask for a code', async () => {
  // This login answers with the token itself, so no identity page is involved.
  const { body } = await service.nobody.ask('POST', '/v1/authn/dev/login', { id: 'usr_dev_admin' })
  expect(await service.person(body.token).ask('POST', '/v1/users/me/2fa/setup', {})).toMatchObject({ status: 422 })
})

test('a password is asked for once there is one', async () => {
  const [ani] = await service.people('Ani Sandi')
  // Returns the whole answer; the checks below look at its status. Their order matters, because
  // the first accepted password changes what later requests need.
  const change = (body: object) => ani.ask('POST', '/v1/users/me/password', body)
  // Five characters are too few. Seven are accepted without an old password, since this account
  // has none yet.
  expect(await change({ newPassword: '12345' })).toMatchObject({ status: 422 })
  expect(await change({ newPassword: 'rahasia' })).toMatchObject({ status: 200 })
  expect(await change({ oldPassword: 'salah', newPassword: 'lainnya' })).toMatchObject({ status: 403 })
  // Once there is a password, changing the address and deleting the account are refused as well
  // when it is missing.
  expect(await ani.ask('PATCH', '/v1/users/me/email', { email: 'ani@contoh.test' })).toMatchObject({ status: 403 })
  expect(await ani.ask('DELETE', '/v1/users/me')).toMatchObject({ status: 403 })
  const moved = await ani.ask('PATCH', '/v1/users/me/email', { email: 'ani@contoh.test', password: 'rahasia' })
  expect(moved.body).toEqual({ email: 'ani@contoh.test' })
  // The new address starts unverified, whatever held for the old one.
  expect((await ani.ask('GET', '/v1/users/me')).body).toMatchObject({ email: 'ani@contoh.test', emailVerified: false })
})

test('an ended session is over at once, socket included; the others go on', async () => {
  // Each call signs in to the same account anew, which gives two sessions of one person.
  const signIn = async () => (await service.nobody.ask('POST', '/v1/authn/dev/login', { id: 'usr_dev_agent_1' })).body.token
  const [first, second] = [service.person(await signIn()), service.person(await signIn())]
  const { socket } = await second.listen()
  const sessions = (await first.ask('GET', '/v1/users/me/sessions')).body
  // Asked by the first session, which is listed as the current one; the second is the other.
  expect(sessions.map((session: { isCurrent: boolean }) => session.isCurrent)).toEqual([true, false])
  await first.ask('POST', '/v1/users/me/sessions/revoke-others', {})
  // The socket was opened by the second session. It has to be cut from the service's side, since
  // the client does nothing here.
  await expect.poll(() => socket.connected).toBe(false)
  expect(await second.ask('GET', '/v1/users/me')).toMatchObject({ status: 401 })
  expect(await first.ask('GET', '/v1/users/me')).toMatchObject({ status: 200 })
  // Ending the current session works too, and its token is worthless from the next request on.
  await first.ask('DELETE', '/v1/users/me/sessions/current')
  expect(await first.ask('GET', '/v1/users/me')).toMatchObject({ status: 401 })
})

// Each member stands for a reason to be chosen or passed over. Cici is an admin but has disabled
// her account, Dodi is a plain member, and Budi, named last, is a moderator. Only a choice that
// weighs both role and presence arrives at Budi.
test('whoever leaves for good passes on their colonies, to a moderator before others', async () => {
  const [ani, budi, cici, dodi] = await service.people('Ani Pergi', 'Budi Tinggal', 'Cici Rehat', 'Dodi Biasa')
  const { colonyId } = await startColony(ani, cici, dodi, budi)
  await ani.ask('PUT', `/v1/colony/colonies/${colonyId}/members/${budi.id}/role`, { role: 'moderator' })
  // Nobody is left to inherit this one, so it must disappear and not stay behind without an owner.
  const alone = await startColony(ani)
  await ani.ask('PUT', `/v1/colony/colonies/${colonyId}/members/${cici.id}/role`, { role: 'admin' })
  await cici.ask('POST', '/v1/users/me/disable', {})
  // Hidden from Budi while Ani owns the colony. When he inherits it, his open page has to hear of
  // the channel as if it had just been created.
  const { body: hidden } = await ani.ask('POST', '/v1/colony/channels', { name: 'pengurus', colonyId, isPrivate: true })
  // Listening starts before the account is deleted, or the event could be missed.
  const { heard } = await budi.listen()
  await ani.ask('DELETE', '/v1/users/me')
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_CHANNEL_CREATED', expect.objectContaining({ id: hidden.id })])
  expect(await ani.ask('GET', '/v1/users/me')).toMatchObject({ status: 401 })
  // Four people less Ani make three: the disabled account still counts as a member.
  expect((await budi.ask('GET', '/v1/colony/colonies')).body).toMatchObject([{ id: colonyId, role: 'owner', membersCount: 3 }])
  expect((await budi.ask('GET', '/v1/colony/colonies/discover')).body).not.toContainEqual(expect.objectContaining({ id: alone.colonyId }))
})

// Guards the cost of erasing an account: work that grows with channels times members would be 270
// × 2,000, or 540,000 steps.
test('whoever has written in 270 channels of a colony of 2,000 people is gone at once', () => {
  const dataFolder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  // The parts alone, without a server, so that nothing but the erasing itself is measured.
  const service = assemble({ dataFolder })
  const { store } = service
  const [colonyId, me] = ['kota', { id: 'usr_0', firstName: 'Ani', lastName: '' } as Account]
  // Rows are written straight into the store, in one transaction, to fill a large colony quickly.
  // They hold only the fields that matter here, hence the casts.
  store.transaction(() => {
    store.accounts.add(me)
    store.colonies.add({ id: colonyId, defaultPermissions: ['view_channels'] } as unknown as StoredColony)
    for (const place of Array(2_000).keys()) {
      const userId = `usr_${place}`
      store.members.add({ id: `${colonyId}:${userId}`, colonyId, userId, role: 'member', roleId: null, joinedAt: '' })
    }
    for (const place of Array(270).keys()) {
      const channelId = store.channels.add(newChannel(`ch_${place}`, colonyId)).id
      store.messages.add({ id: `msg_${place}`, channelId, postedBy: me.id, createdAt: '', reactions: {} } as unknown as StoredMessage)
    }
  })
  // Counts processor time in microseconds; given `before`, the second call returns the difference.
  // The limit of 1,500,000 is thus 1.5 seconds of user and system time together.
  const before = process.cpuUsage() // a clock would count what else a busy machine does
  store.transaction(() => eraseAccount(service, me))
  const { user, system } = process.cpuUsage(before)
  // The last of the 270 channels: without this check, erasing nothing at all would be the fastest.
  expect(store.messages.count({ channelId: 'ch_269' })).toBe(0)
  expect(user + system).toBeLessThan(1_500_000)
  // The store is closed before its folder is removed.
  store.close()
  rmSync(dataFolder, { recursive: true })
})

// First Ani leaves traces of many kinds, some in things that belong to Budi. Then her account is
// deleted, and everything is read again as Budi. Texts of hers contain "Rahasia" or her name, so
// that one search can find what was left behind.
test('an account takes along all that was written with it; what others wrote stays', async () => {
  const [budi, ani] = await service.people('Budi Setia', 'Ani Hilang')
  const { colonyId, channelId } = await startColony(budi)
  await ani.ask('POST', '/v1/colony/colonies/join', { colonyId }) // and is greeted by name
  const direct = `dm-${[ani.id, budi.id].sort().join('-')}`
  const write = async (from: TestPerson, place: string, more: object) =>
    (await from.ask('POST', `/v1/colony/channels/${place}/messages`, more)).body
  // The text serves as the file's content, so two different texts give two different files.
  const upload = async (text: string) =>
    (
      await ani.ask('POST', '/v1/community/upload', {
        filename: 'a.png',
        mimeType: 'image/png',
        base64: `data:image/png;base64,${btoa(text)}`,
      })
    ).body.url
  // One file is used by Ani alone, the other also by Budi's answer below, which decides whether it
  // may be removed.
  const [own, shared] = [await upload('milik Ani'), await upload('milik bersama')]
  const file = (url: string) => ({ type: 'image', url, name: 'a.png' })

  const first = await write(ani, channelId, { content: 'Rahasia Ani', attachments: [file(own), file(shared)] })
  // Sent by Ani in the name of the agent. It addresses her by name, so it has to go as well.
  await write(ani, channelId, { senderId: 'tovik_agent', content: 'Halo Ani', replyTo: { id: first.id } })
  await write(ani, direct, { content: 'Rahasia berdua' })
  await budi.ask('POST', '/v1/community/calls/logs', { peerId: ani.id, peerName: 'Ani Hilang' })
  // Budi's message quotes hers and shares a file with it: the message must survive, the quote must
  // not.
  const answer = await write(budi, channelId, { content: 'Baik', replyTo: { id: first.id }, attachments: [file(shared)] })
  const poll = { question: 'Kapan?', answers: [{ id: 1, text: 'Besok' }], allowMultiselect: false, durationHours: 1 }
  const vote = await write(budi, channelId, { content: '', poll })
  await ani.ask('POST', `/v1/colony/messages/${vote.id}/poll-vote`, { answerIds: [1] })
  await ani.ask('POST', `/v1/colony/messages/${answer.id}/reactions`, { emoji: '👍' })
  await ani.ask('POST', `/v1/colony/messages/${answer.id}/pin`, {})
  await ani.ask('POST', `/v1/colony/colonies/${colonyId}/invites`, {})
  const rule = { type: 'member', name: 'Ani Hilang', allow: ['SEND_MESSAGES'], deny: [] }
  await budi.ask('PUT', `/v1/colony/channels/${channelId}/permissions/${ani.id}`, rule)
  const threadOf = async (name: string, more?: object) =>
    (await ani.ask('POST', `/v1/colony/channels/${channelId}/threads`, { name, initialMessage: 'Rahasia awal', ...more })).body
  // The second thread, "Sepi", is skipped on purpose: nobody answers in it, so it should vanish.
  // The third begins at Budi's message, not at one of Ani's.
  const [answered, , onAnswer] = [await threadOf('Terjawab'), await threadOf('Sepi'), await threadOf('Baik', { messageId: answer.id })]
  for (const { id } of [answered, onAnswer]) await budi.ask('POST', `/v1/colony/threads/${id}/messages`, { content: 'Menurutku begini' })
  const mention = { type: 'mention', messageId: first.id, channelId, targetUserIds: [budi.id] }
  await ani.ask('POST', '/v1/community/notifications', mention)
  const event = { title: 'Acara Ani', type: 'meeting', startTime: '2030-01-01T10:00', colonyId }
  await ani.ask('POST', '/v1/community/calendar/events', event)
  const card = { title: 'Beli tenda', channelId, colonyId, assigneeId: ani.id }
  await budi.ask('POST', '/v1/community/assignments', card)

  const { heard } = await budi.listen()
  await ani.ask('DELETE', '/v1/users/me')
  const read = async (path: string) => (await budi.ask('GET', path)).body
  const places = [
    `/v1/colony/channels/${channelId}/messages`,
    `/v1/colony/channels/${direct}/messages`,
    `/v1/colony/channels/${channelId}/threads`,
    `/v1/colony/threads/${answered.id}/messages`,
    '/v1/community/notifications',
    '/v1/community/calendar/events',
    `/v1/community/assignments?channelId=${channelId}`,
    `/v1/colony/colonies/${colonyId}/invites`,
    `/v1/colony/channels/${channelId}/permissions`,
  ]
  // The names follow the order of `places`; invites and permissions end up in `rest`. Threads are
  // left out of the text search and have their own checks further down.
  const [messages, talk, threads, replies, notices, events, cards, ...rest] = await Promise.all(places.map(read))
  expect(JSON.stringify([messages, talk, replies, notices, events, cards, ...rest])).not.toMatch(new RegExp(`Rahasia|Ani|${ani.id}`))
  expect([talk, notices, events]).toEqual([[], [], []])
  // What remains is the greeting without her name, Budi's answer, and his poll, whose content is
  // empty.
  expect(messages.map(({ content }: { content: string }) => content)).toEqual(['Selamat datang di Uji Coba!', 'Baik', ''])
  // The pin stays, but under a neutral name, while her reaction and the quote of her message are
  // gone.
  expect(messages[1]).toMatchObject({ replyTo: null, reactions: {}, pinnedBy: 'Akun dihapus' })
  const left = { creatorName: 'Akun dihapus', messageCount: 1 }
  // Threads in which Budi has answered stay for the sake of his words. The one that began with
  // Ani's text is marked as having lost its start.
  expect(threads).toMatchObject([
    { ...left, name: 'Baik' },
    { ...left, name: 'Terjawab', isStartDeleted: true },
  ])
  expect(threads[0]).not.toHaveProperty('isStartDeleted') // it began with what Budi wrote
  // Budi wrote the card, so it stays and only loses its assignee.
  expect(cards).toMatchObject([{ title: 'Beli tenda', assigneeId: '', assigneeName: '' }])
  const statusOf = async (url: string) => (await fetch(service.origin + url)).status
  // Polled, because the file may disappear a little after the answer to the deletion.
  await expect.poll(() => statusOf(own)).toBe(404)
  expect(await statusOf(shared)).toBe(200)

  // One event for each channel, not for each message: Ani had more than one message in the
  // colony's channel, yet only two events are expected.
  const gone = () => heard.filter(([name]) => name === 'COMMUNITY_MESSAGE_DELETED').map(([, payload]) => payload)
  await expect.poll(gone).toHaveLength(2)
  expect(gone()).toMatchObject([
    { channelId, senderId: ani.id },
    { channelId: direct, senderId: ani.id },
  ])
  expect(await read('/v1/community/calls/logs')).toMatchObject([{ peerName: 'Akun dihapus' }])
  // Nobody is left to read it, so neither a direct message nor a new group with the deleted
  // account is accepted.
  expect(await budi.ask('POST', `/v1/colony/channels/${direct}/messages`, { content: 'Halo?' })).toMatchObject({ status: 403 })
  const group = { id: 'gdm-sisa', name: 'Kita', isGroupDm: true, dmUserIds: [ani.id] }
  expect(await budi.ask('POST', '/v1/colony/channels', group)).toMatchObject({ status: 403 })
})

test('a friend with whom nothing was written hears that an account is gone', async () => {
  const [ani, budi] = await service.people('Ani Diam', 'Budi Diam')
  // Requests in both directions make the two friends; no message is written between them.
  await ani.ask('POST', '/v1/community/friends/request', { targetUserId: budi.id })
  await budi.ask('POST', '/v1/community/friends/request', { targetUserId: ani.id })
  const { heard } = await budi.listen()
  await ani.ask('DELETE', '/v1/users/me')
  // There is no real message to name, so any id that isn't empty will do. The channel and the
  // sender tell the friend's page who has gone.
  const gone = { id: expect.stringMatching(/./), channelId: `dm-${[ani.id, budi.id].sort().join('-')}`, senderId: ani.id }
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_MESSAGE_DELETED', expect.objectContaining(gone)])
})

test('signing in opens a disabled account again, but no deleted one', async () => {
  const signIn = () => service.nobody.ask('POST', '/v1/authn/dev/login', { id: 'usr_dev_agent_2' })
  await service.person((await signIn()).body.token).ask('POST', '/v1/users/me/disable', {})
  // Signing in by itself ends the disabling, without a further request.
  const { body: back } = await signIn()
  expect(back).not.toHaveProperty('isDisabled')
  await service.person(back.token).ask('DELETE', '/v1/users/me')
  // The same login that brought the account back from being disabled is refused once it has been
  // deleted.
  expect(await signIn()).toMatchObject({ status: 401 })
})

test('a disabled account waits on the identity page for its owner, with what friends have written meanwhile', async () => {
  const [ani, budi] = await service.people('Ani Rehat', 'Budi Menanti')
  await ani.ask('POST', '/v1/users/me/disable', {})
  // Disabling also ends the session that asked for it.
  expect(await ani.ask('GET', '/v1/users/me')).toMatchObject({ status: 401 })
  const direct = `dm-${[ani.id, budi.id].sort().join('-')}`
  // Others can still write to a disabled account and see that it is disabled, unlike a deleted
  // one.
  expect(await budi.ask('POST', `/v1/colony/channels/${direct}/messages`, { content: 'Cepat kembali' })).toMatchObject({ status: 200 })
  expect((await budi.ask('GET', `/v1/users/${ani.id}`)).body).toMatchObject({ isDisabled: true })

  const page = await (await fetch(`${service.origin}/api/v1/authn/local?state=s`)).text()
  // Cutting the page at each button leaves one account in each piece, so the label and Ani's id
  // must belong to the same entry and not just occur somewhere on the page.
  expect(page.split('<button').filter((entry) => entry.includes('Dinonaktifkan'))).toContainEqual(expect.stringContaining(ani.id))
  // Choosing the account on the identity page opens it again, and the message written meanwhile is
  // waiting there.
  const back = await service.signIn({ account: ani.id })
  expect((await back.ask('GET', `/v1/colony/channels/${direct}/messages`)).body).toMatchObject([{ content: 'Cepat kembali' }])
  expect((await budi.ask('GET', `/v1/users/${ani.id}`)).body).not.toHaveProperty('isDisabled')
})
