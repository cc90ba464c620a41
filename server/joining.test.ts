// @vitest-environment node
import { expect, test } from 'vitest'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * All tests here share this one service and what earlier tests left in it. That is why they bring
 * people with names of their own and look for their colony by its id.
 */
const service = await startTestService()
/**
 * Founds the colonies of most tests, and so is the one who may change their settings.
 */
const [owner] = await service.people('Pemilik')
const caretaker = await service.signIn({ account: 'usr_dev_admin' }) // of the service, whose mail domain everybody here has
/**
 * The access settings are sent whole each time. Tests spread this and add the joinMethod they are
 * about.
 */
const access = { rulesEnabled: false, rules: [], screeningQuestions: [], ageRestricted: false }

/**
 * Founds a colony and then sets how people join it. Returns its id, the standing code it got at
 * its founding, and a function with which the founder makes further codes on terms of their own.
 */
async function found(joinMethod: string, founder: TestPerson = owner) {
  const { id, inviteCode } = (await founder.ask('POST', '/v1/colony/colonies', { name: 'Uji Coba' })).body
  await founder.ask('PUT', `/v1/colonies/${id}/access`, { ...access, joinMethod })
  const invite = async (terms: object) => (await founder.ask('POST', `/v1/colony/colonies/${id}/invites`, terms)).body.code
  return { id, inviteCode, invite }
}
/**
 * Gives back the whole response, since most tests care about the status and a refusal is an
 * expected result here, not an error.
 */
const join = (person: TestPerson, body: object) => person.ask('POST', '/v1/colony/colonies/join', body)

test('an id opens only what is open to all; a code opens the rest, as often and as long as it may', async () => {
  const [ani, budi, cici] = await service.people('Ani', 'Budi', 'Cici')
  const hidden = await found('invite_only')
  // Good for a single use, which Ani takes below before Budi tries.
  const once = await hidden.invite({ maxUses: 1, expiresAt: null })
  // Its last day is long past, so the answer is 410 (gone) and not the 404 of a code that never
  // was.
  const over = await hidden.invite({ maxUses: 0, expiresAt: '2020-01-01T00:00:00Z' })
  const statusOf = async (person: TestPerson, body: object) => (await join(person, body)).status

  // Knowing the id of a colony that takes people by invitation isn't enough.
  expect(await statusOf(ani, { colonyId: hidden.id })).toBe(403)
  expect(await statusOf(ani, { inviteCode: 'ZZZZZZ', colonyId: 'hub_ZZZZZZ' })).toBe(404)
  expect(await statusOf(ani, { inviteCode: over })).toBe(410)
  // Codes match in lower case too, and a valid code decides even when the id beside it names no
  // such colony.
  expect(await statusOf(ani, { inviteCode: once.toLowerCase(), colonyId: `hub_${once}` })).toBe(200)
  expect(await statusOf(ani, { inviteCode: once })).toBe(200) // a member simply gets the colony
  // Ani's first entry spent the one use.
  expect(await statusOf(budi, { inviteCode: once })).toBe(410)
  // The standing code has its own count: the spent invite doesn't touch it.
  expect(await statusOf(budi, { inviteCode: hidden.inviteCode })).toBe(200)
  // The same kind of request that got 403 above, an id alone, is enough once the colony is
  // discoverable.
  expect(await statusOf(cici, { colonyId: (await found('discoverable')).id })).toBe(200)
})

test('whoever must apply waits for an answer, and a ban holds at every door', async () => {
  const [ani, budi] = await service.people('Ani Melamar', 'Budi Melamar')
  const { id, inviteCode } = await found('apply')
  // The 403 doesn't mean that nothing happened: the attempt itself files the application. Ani asks
  // twice to show that a repeat adds no second one.
  for (const person of [ani, ani, budi]) expect(await join(person, { colonyId: id })).toMatchObject({ status: 403 })
  const applications = (await owner.ask('GET', `/v1/colonies/${id}/applications`)).body
  // The arrays must be equally long, so this also proves that three attempts left two
  // applications, in the order in which they came.
  expect(applications).toMatchObject([{ userName: 'Ani Melamar', status: 'pending' }, { userName: 'Budi Melamar' }])

  // Takes the position in the list read above, 0 for Ani and 1 for Budi. The list isn't read
  // again, so Budi's id is still at hand after his ban.
  const decide = (index: number) => owner.ask('POST', `/v1/colonies/${id}/applications/${applications[index].id}/approve`, {})
  expect(await decide(0)).toMatchObject({ status: 200 })
  await owner.ask('POST', `/v1/colony/colonies/${id}/bans`, { userId: budi.id, reason: 'Spam' })
  // The ban came after the application, and approving it must not let him in all the same.
  expect(await decide(1)).toMatchObject({ status: 403 })
  // Budi's application has gone with the ban, while Ani's stays as approved.
  expect((await owner.ask('GET', `/v1/colonies/${id}/applications`)).body).toMatchObject([{ status: 'approved' }])
  // Opens the colony as wide as it gets, so that the ban is the only thing left that can refuse
  // Budi, who brings a valid code as well.
  await owner.ask('PUT', `/v1/colonies/${id}/access`, { ...access, joinMethod: 'discoverable' })
  expect(await join(budi, { inviteCode })).toMatchObject({ status: 403 })
  expect((await ani.ask('GET', '/v1/colony/colonies')).body).toMatchObject([{ id, role: 'member' }])
})

test('an invitation is no way around an application, unless it comes from somebody who decides on these', async () => {
  const [ani, budi, cici] = await service.people('Ani Perantara', 'Budi Diundang', 'Cici Diundang')
  const { id, inviteCode } = await found('discoverable')
  // Ani has to come in while the colony is still open to all. After the next step she would have
  // to apply herself.
  await join(ani, { inviteCode })
  await owner.ask('PUT', `/v1/colonies/${id}/access`, { ...access, joinMethod: 'apply' })
  // Lets the host invite and the guest accept, and returns the status of the accepting. It takes
  // the first invitation in the guest's list, so each guest may be used only once.
  const enter = async (host: TestPerson, guest: TestPerson) => {
    await host.ask('POST', `/v1/colony/colonies/${id}/invite-user`, { targetUserId: guest.id })
    const [invitation] = (await guest.ask('GET', '/v1/colony/server-invitations')).body
    return (await guest.ask('POST', `/v1/colony/server-invitations/${invitation.id}/accept`, {})).status
  }
  // Ani is a plain member, so her guest is refused, while the owner decides on applications and
  // the owner's guest gets in.
  expect([await enter(ani, budi), await enter(owner, cici)]).toEqual([403, 200])
  // Accepting Ani's invitation wasn't lost: it became an application. The owner's guest has none.
  expect((await owner.ask('GET', `/v1/colonies/${id}/applications`)).body).toMatchObject([{ userName: 'Budi Diundang' }])
})

test('nothing waits any longer for somebody who has come in, and an invitation that they never saw keeps back no other', async () => {
  const [ani, budi, cici] = await service.people('Ani Penghalang', 'Budi Pengganti', 'Cici Ditunggu')
  const { id, inviteCode } = await found('invite_only')
  for (const person of [ani, budi]) await join(person, { inviteCode })
  // A pair of counts: the invitations that Cici sees, then the applications that the owner sees.
  const waiting = async () => [
    (await cici.ask('GET', '/v1/colony/server-invitations')).body.length,
    (await owner.ask('GET', `/v1/colonies/${id}/applications`)).body.length,
  ]
  const invite = async (host: TestPerson) =>
    (await host.ask('POST', `/v1/colony/colonies/${id}/invite-user`, { targetUserId: cici.id })).body
  await invite(ani)
  // The block comes after the invitation was sent, and hides it from her list.
  await cici.ask('POST', '/v1/community/users/block', { targetUserId: ani.id })
  expect(await waiting()).toEqual([0, 0])
  // Ani's hidden invitation doesn't count as an earlier one, so Budi's goes through. His is
  // visible to Cici, so the owner's is the one reported as already there.
  expect([await invite(budi), await invite(owner)]).toEqual([{ success: true }, { alreadyInvited: true }])
  await owner.ask('PUT', `/v1/colonies/${id}/access`, { ...access, joinMethod: 'apply' })
  // Under apply even the standing code only files an application, which now waits beside Budi's
  // invitation.
  await join(cici, { inviteCode })
  expect(await waiting()).toEqual([1, 1])
  await owner.ask('PUT', `/v1/colonies/${id}/access`, { ...access, joinMethod: 'invite_only' })
  await join(cici, { inviteCode })
  // This time the code let her in, which clears both the application and the invitation.
  expect(await waiting()).toEqual([0, 0])
})

test('a paused colony takes nobody in, whoever invites them', async () => {
  const [ani] = await service.people('Ani Menunggu')
  const { id, inviteCode } = await found('discoverable')
  // Sent before the pause, by username with the @ in front, so that there is something to accept
  // while the colony is paused.
  await owner.ask('POST', `/v1/colony/colonies/${id}/invite-user`, { targetUsername: '@ani_menunggu' })
  const [invitation] = (await ani.ask('GET', '/v1/colony/server-invitations')).body
  const pause = (isPaused: boolean) => owner.ask('POST', `/v1/colony/colonies/${id}/pause-invites`, { isPaused, pauseDuration: '1 hour' })
  await pause(true)
  // The colony is discoverable and the code valid, so only the pause can be the reason.
  expect(await join(ani, { inviteCode })).toMatchObject({ status: 403 })
  expect(await ani.ask('POST', `/v1/colony/server-invitations/${invitation.id}/accept`, {})).toMatchObject({ status: 403 })
  await pause(false)
  // The same invitation works now: the refused attempt didn't use it up.
  expect(await ani.ask('POST', `/v1/colony/server-invitations/${invitation.id}/accept`, {})).toMatchObject({
    body: { hub: { id, role: 'member' } },
  })
})

test('while a colony rests its direct messages, its members reach only friends, whatever else they share, and its moderators everybody', async () => {
  const [ani, budi, cici] = await service.people('Ani Tenang', 'Budi Tenang', 'Cici Luar')
  const quiet = await found('discoverable')
  // Ani and Budi share a second colony that doesn't rest, to show that it gives them no way around
  // the quiet one.
  for (const { id } of [quiet, await found('discoverable')]) for (const person of [ani, budi]) await join(person, { colonyId: id })
  // Cici is in a third colony and not in the quiet one.
  await join(cici, { colonyId: (await found('discoverable')).id })
  // The id of a direct channel is made of both ids in sorted order, so it is the same whoever
  // writes first.
  const write = async (from: TestPerson, to: TestPerson) =>
    (await from.ask('POST', `/v1/colony/channels/dm-${[from.id, to.id].sort().join('-')}/messages`, { content: 'Halo' })).status
  // Creates a group conversation. The record lists the others only, without the one who asks.
  const group = async (from: TestPerson, ...others: TestPerson[]) => {
    const record = {
      id: `gdm-${Math.random().toString(36).slice(2)}`,
      name: 'Kita',
      isGroupDm: true,
      dmUserIds: others.map(({ id }) => id),
    }
    return (await from.ask('POST', '/v1/colony/channels', record)).status
  }
  // Sends both switches each time: leaving out isPaused means that people may come in again,
  // whatever was set before.
  const pause = async (pauseDMs: boolean, isPaused = false) =>
    (await owner.ask('POST', `/v1/colony/colonies/${quiet.id}/pause-invites`, { pauseDMs, isPaused, pauseDuration: '4 hours' })).body
  const { endsAt } = await pause(true, true)
  expect((await pause(true)).endsAt).toBe(endsAt) // letting people in again makes the rest no longer
  // A precision of -5 allows a difference below 50,000 ms, which leaves room for the time the
  // requests take. Four hours are 14,400,000 ms.
  expect(Date.parse(endsAt) - Date.now()).toBeCloseTo(4 * 3_600_000, -5)
  // Two members reach each other neither directly nor in a group. The owner still reaches Budi,
  // and Ani still reaches Cici, who isn't a member of the quiet colony.
  expect([await write(ani, budi), await group(ani, budi), await write(owner, budi), await write(ani, cici)]).toEqual([403, 403, 200, 200])
  // With both switches off nothing is left to end.
  expect(await pause(false)).not.toHaveProperty('endsAt')
  expect([await write(ani, budi), await group(ani, budi)]).toEqual([200, 200])
  await pause(true)
  const befriend = (from: TestPerson, to: TestPerson) => from.ask('POST', '/v1/community/friends/request', { targetUserId: to.id })
  await befriend(ani, budi)
  // A request that nobody has answered isn't a friendship yet.
  expect(await write(ani, budi)).toBe(403)
  // Asking back makes them friends, and the rest, which still goes on, no longer stands between
  // them.
  await befriend(budi, ani)
  expect([await write(ani, budi), await group(ani, budi)]).toEqual([200, 200])
})

test('a proven address opens the colony by itself while its domain is verified and on the list, and whoever comes in hears of it', async () => {
  const [ani, budi] = await service.people('Ani Domain', 'Budi Domain')
  // The caretaker has to be the founder, because nobody else may verify the domain of the service.
  const { id, inviteCode } = await found('invite_only', caretaker)
  const change = async (settings: object) => (await caretaker.ask('PUT', `/v1/colony/colonies/${id}`, settings)).body
  // Returns the ids of the colonies that this call joined, not of all that the person is in.
  const joined = async (person: TestPerson) =>
    (await person.ask('POST', '/v1/colony/sso/auto-join', {})).body.joinedColonies.map((colony: { id: string }) => colony.id)
  // Spaces, capitals and the leading @ are there on purpose: the entry has to match quorvane.test
  // all the same.
  await change({ allowedEmailDomains: ['lain.test', ' @Quorvane.Test '] })
  // On the list but not verified, so the address opens nothing yet.
  expect(await joined(ani)).toEqual([])
  expect(await caretaker.ask('POST', `/v1/colony/colonies/${id}/verify-domain`, { domain: 'quorvane.test' })).toMatchObject({ status: 200 })
  await caretaker.ask('POST', `/v1/colony/colonies/${id}/pause-invites`, { isPaused: true })
  // Listed and verified by now, so it is the pause that holds Ani back.
  expect(await joined(ani)).toEqual([])
  await caretaker.ask('POST', `/v1/colony/colonies/${id}/pause-invites`, { isPaused: false })
  expect(await joined(ani)).toEqual([id])
  // She is a member already, and a second call doesn't report the colony again.
  expect(await joined(ani)).toEqual([])
  // The notice speaks in the colony's name, not in that of a person, and goes to Ani alone.
  const told = { colonyId: id, actorName: 'Uji Coba', isRead: false, targetUserIds: [ani.id] }
  expect((await ani.ask('GET', '/v1/community/notifications')).body).toMatchObject([told])

  await caretaker.ask('PUT', `/v1/colony/colonies/${id}/members/${ani.id}/role`, { role: 'owner' })
  expect(await joined(budi)).toEqual([]) // the domain isn't hers
  // Hands the colony back, or the caretaker couldn't change its settings below.
  await ani.ask('PUT', `/v1/colony/colonies/${id}/members/${caretaker.id}/role`, { role: 'owner' })

  // Taking the domain off the list leaves it verified, which shows that it takes both to open the
  // colony.
  const changed = await change({ allowedEmailDomains: ['lain.test'], ssoEnforced: true })
  expect(changed.verifiedDomains).toEqual(['quorvane.test'])
  expect(await joined(budi)).toEqual([])
  // With ssoEnforced not even the standing code helps somebody whose address isn't in a listed
  // domain.
  expect(await join(budi, { inviteCode })).toMatchObject({ status: 403 })
})

test('nobody but the administrator of the service claims the domain in which it gives everybody an address', async () => {
  const [ani] = await service.people('Ani Bebas')
  const { id } = await found('invite_only')
  await owner.ask('PUT', `/v1/colony/colonies/${id}`, { allowedEmailDomains: ['quorvane.test'] })
  for (const domain of ['quorvane.test', '@QUORVANE.test'])
    expect(await owner.ask('POST', `/v1/colony/colonies/${id}/verify-domain`, { domain }), domain).toMatchObject({ status: 422 })
  const { joinedColonies } = (await ani.ask('POST', '/v1/colony/sso/auto-join', {})).body
  // Other tests have colonies in the same service, so the check is for this one and not for an
  // empty list.
  expect(joinedColonies).not.toContainEqual(expect.objectContaining({ id }))
})

test('whoever was kicked or has left comes back by an invite, not by their address', async () => {
  const [ani, budi] = await service.people('Ani Dikeluarkan', 'Budi Pamit')
  // Discoverable on purpose: it makes the difference between being kicked and leaving visible at
  // the end.
  const { id, inviteCode } = await found('discoverable', caretaker)
  for (const person of [ani, budi]) await join(person, { colonyId: id })
  await caretaker.ask('PUT', `/v1/colony/colonies/${id}`, { allowedEmailDomains: ['quorvane.test'] })
  await caretaker.ask('POST', `/v1/colony/colonies/${id}/verify-domain`, { domain: 'quorvane.test' })
  // Ani is put out by somebody else, Budi goes by himself.
  await caretaker.ask('DELETE', `/v1/colony/colonies/${id}/members/${ani.id}`)
  await budi.ask('POST', `/v1/colony/colonies/${id}/leave`, {})
  for (const person of [ani, budi]) {
    const { joinedColonies } = (await person.ask('POST', '/v1/colony/sso/auto-join', {})).body
    expect(joinedColonies).not.toContainEqual(expect.objectContaining({ id }))
  }
  // For Ani the open door is shut after the kick, and only a code brings her back, as the next
  // step shows.
  expect(await join(ani, { colonyId: id })).toMatchObject({ status: 403 })
  expect(await join(ani, { inviteCode })).toMatchObject({ status: 200 })
  expect(await join(budi, { colonyId: id })).toMatchObject({ status: 200 }) // it is open to all
})

test('whoever was put out finds no private channel open when they are back, and what was closed to them still closed', async () => {
  const [ani, budi] = await service.people('Ani Kembali', 'Budi Kembali')
  const { id, inviteCode } = await found('invite_only')
  for (const person of [ani, budi]) await join(person, { inviteCode })
  // Returns the id of the new channel. Only the private one needs a rule before members see it.
  const make = async (name: string, isPrivate: boolean) =>
    (await owner.ask('POST', '/v1/colony/channels', { name, colonyId: id, type: 'text', isPrivate })).body.id
  const [council, lobby] = [await make('dewan', true), await make('lobi', false)]
  // Sets the rule of one member in one channel. Both lists start empty and the caller fills in one
  // of them.
  const rule = (channelId: string, userId: string, lists: object) =>
    owner.ask('PUT', `/v1/colony/channels/${channelId}/permissions/${userId}`, { type: 'member', name: 'x', allow: [], deny: [], ...lists })
  const seenBy = async (person: TestPerson) => {
    const { body } = await person.ask('GET', `/v1/colony/channels?colonyId=${id}`)
    return body.map((channel: { name: string }) => channel.name)
  }
  // Each of them gets one rule that opens something and one that closes something, since only the
  // second kind may outlive the removal.
  for (const { id: userId } of [ani, budi]) {
    await rule(council, userId, { allow: ['VIEW_CHANNEL'] })
    await rule(lobby, userId, { deny: ['SEND_MESSAGES'] })
  }
  const cardFor = async (person: TestPerson, channelId: string) =>
    (await owner.ask('POST', '/v1/community/assignments', { title: 'Siapkan', channelId, assigneeId: person.id })).body.id
  // One task in the private channel and one in the open channel, both for Ani.
  const [secret, open] = [await cardFor(ani, council), await cardFor(ani, lobby)]
  expect(await seenBy(ani)).toEqual(['dewan', 'lobi'])
  await owner.ask('DELETE', `/v1/colony/colonies/${id}/members/${ani.id}`)
  await owner.ask('POST', `/v1/colony/colonies/${id}/bans`, { userId: budi.id })
  // Lifting the ban at once lets Budi come back, so both ways of being put out are covered: a kick
  // and a ban.
  await owner.ask('DELETE', `/v1/colony/colonies/${id}/bans/${budi.id}`)
  await rule(council, budi.id, { allow: ['VIEW_CHANNEL'] }) // while they are away
  for (const person of [ani, budi]) {
    expect(await join(person, { inviteCode })).toMatchObject({ status: 200 })
    // The private channel stays shut, for Budi even though a new rule was made for him while he
    // was away.
    expect(await seenBy(person)).toEqual(['lobi'])
    // The ban on writing held through leaving and coming back. Otherwise rejoining would be a way
    // to shake it off.
    expect(await person.ask('POST', `/v1/colony/channels/${lobby}/messages`, { content: 'Halo' })).toMatchObject({ status: 403 })
  }
  // The task in the private channel has left her list, and the next request shows that knowing its
  // id doesn't help.
  expect((await ani.ask('GET', '/v1/community/assignments')).body).toMatchObject([{ id: open }])
  expect(await ani.ask('PUT', `/v1/community/assignments/${secret}`, { columnId: 'done' })).toMatchObject({ status: 403 })
})

test('nobody comes in by the links and invitations of somebody who was put out', async () => {
  const [ani, budi, cici, dedi] = await service.people('Ani Terlarang', 'Budi Terusir', 'Cici Tamu', 'Dedi Tamu')
  const { id, inviteCode } = await found('invite_only')
  const codes: string[] = []
  // Each host gets a guest of their own, so that both ways of going are tested with an invitation
  // as well as a code.
  for (const [host, guest] of [
    [ani, cici],
    [budi, dedi],
  ] as const) {
    await join(host, { inviteCode })
    codes.push((await host.ask('POST', `/v1/colony/colonies/${id}/invites`, { maxUses: 0, expiresAt: null })).body.code)
    expect(await host.ask('POST', `/v1/colony/colonies/${id}/invite-user`, { targetUserId: guest.id })).toMatchObject({ status: 200 })
  }
  // The order matters: Ani is no longer a member when the ban falls, and what she handed out must
  // end even so.
  await ani.ask('POST', `/v1/colony/colonies/${id}/leave`, {}) // before anybody could put them out
  await owner.ask('POST', `/v1/colony/colonies/${id}/bans`, { userId: ani.id })
  await owner.ask('DELETE', `/v1/colony/colonies/${id}/members/${budi.id}`)
  for (const guest of [cici, dedi]) {
    // Both guests try both codes. The answer is 404, as for a code that never existed.
    for (const code of codes) expect(await join(guest, { inviteCode: code })).toMatchObject({ status: 404 })
    expect((await guest.ask('GET', '/v1/colony/server-invitations')).body).toEqual([])
  }
})

test('a ban finds people by their names as an invitation does, and refuses a name that nobody has', async () => {
  const [ani, budi] = await service.people('Ani Pengganggu', 'Budi Pengganggu')
  const { id, inviteCode } = await found('invite_only')
  await join(ani, { inviteCode })
  // The first field may hold an id or a username. The second is a name to fall back on.
  const ban = (userId: string, userName = '') => owner.ask('POST', `/v1/colony/colonies/${id}/bans`, { userId, userName })
  expect(await ban('tidak_ada')).toMatchObject({ status: 422 })
  expect(await ban('@ani_pengganggu')).toMatchObject({ status: 200, body: { userId: ani.id, username: 'ani_pengganggu' } })
  // The id matches nobody, so the name decides, and capitals don't matter in it.
  expect(await ban('usr_salah', 'budi pengganggu')).toMatchObject({ status: 200, body: { userId: budi.id, userName: 'Budi Pengganggu' } })
  for (const person of [ani, budi]) expect(await join(person, { inviteCode })).toMatchObject({ status: 403 })
  // The latest ban comes first.
  expect((await owner.ask('GET', `/v1/colony/colonies/${id}/bans`)).body).toMatchObject([
    { username: 'budi_pengganggu' },
    { username: 'ani_pengganggu' },
  ])
  expect(await ban('pemilik')).toMatchObject({ status: 403 }) // whoever types their own name
})

// The columns are the join method before, whether it is listed then, the method after, and whether
// it is listed after that. They fill the placeholders of the title in this order.
test.each([
  ['invite_only', false, 'apply', false],
  ['discoverable', true, 'apply', true],
  ['apply', false, 'discoverable', true],
  ['discoverable', true, 'invite_only', false],
])('a colony that was %s (listed: %s) and becomes %s is listed: %s', async (before, wasListed, after, isListed) => {
  const { id } = await found(before)
  // Looks for this colony by id, as those of other tests may be listed too.
  const isFound = async () => (await owner.ask('GET', '/v1/colony/colonies/discover')).body.some((one: { id: string }) => one.id === id)
  expect(await isFound()).toBe(wasListed)
  await owner.ask('PUT', `/v1/colonies/${id}/access`, { ...access, joinMethod: after })
  expect(await isFound()).toBe(isListed)
  // Switching the community off takes the colony out of the list whatever its join method is.
  await owner.ask('PUT', `/v1/colony/colonies/${id}`, { communitySettings: { enabled: false } })
  expect(await isFound()).toBe(false)
})

test('only those who may invite have the standing code, from the moment on when that changes', async () => {
  const [ani] = await service.people('Ani Pengundang')
  const { id, inviteCode } = await found('invite_only')
  await join(ani, { inviteCode })
  // Listening starts after Ani has joined. The array goes on filling by itself while the test
  // runs.
  const { heard } = await ani.listen()
  // Reads the code from the person's own list of colonies, so the same colony can show it to one
  // and not to the other.
  const codeOf = async (person: TestPerson) =>
    (await person.ask('GET', '/v1/colony/colonies')).body.find((colony: { id: string }) => colony.id === id).inviteCode
  // An empty change alters nothing here and is used to read the current permissions from the
  // answer.
  const { defaultPermissions } = (await owner.ask('PUT', `/v1/colony/colonies/${id}`, {})).body
  const without = defaultPermissions.filter((permission: string) => permission !== 'create_invite')
  expect(await codeOf(ani)).toBe(inviteCode)
  for (const [permissions, code] of [
    [without, undefined],
    [defaultPermissions, inviteCode],
  ]) {
    // Forgets the news of the turn before, which could otherwise satisfy the check below.
    heard.length = 0
    await owner.ask('PUT', `/v1/colony/colonies/${id}`, { defaultPermissions: permissions })
    expect([await codeOf(ani), await codeOf(owner)]).toEqual([code, inviteCode])
    // Merges the updates heard so far into one object, so it doesn't matter whether the
    // permissions and the code come in one event or in several.
    const news = () => Object.assign({}, ...heard.flatMap(([event, told]) => (event === 'COMMUNITY_COLONY_UPDATED' ? [told] : [])))
    // Events arrive on their own time, hence the polling. Where the list has no code at all, the
    // event carries an empty string.
    await expect.poll(news).toMatchObject({ colonyId: id, defaultPermissions: permissions, inviteCode: code ?? '' })
  }

  // Takes the permission from everybody first, so that in the next part it can come only from the
  // role.
  await owner.ask('PUT', `/v1/colony/colonies/${id}`, { defaultPermissions: without })
  const roles = `/v1/colony/colonies/${id}/roles`
  const role = (await owner.ask('POST', roles, { name: 'Penyambut', permissions: [] })).body
  await owner.ask('PUT', `/v1/colony/colonies/${id}/members/${ani.id}/role`, { role: role.name })
  for (const [permissions, code] of [
    [['create_invite'], inviteCode],
    [[], ''],
  ]) {
    // Changing the role must reach those who hold it: Ani hears the code when the role gains the
    // permission and an empty one when it loses it.
    await owner.ask('PUT', `${roles}/${role.id}`, { permissions })
    await expect.poll(() => heard.at(-1)).toMatchObject(['COMMUNITY_COLONY_UPDATED', { colonyId: id, inviteCode: code }])
  }
})

test('a colony greets whoever joins, in its own name, and not twice', async () => {
  const [host, guest] = await service.people('Tuan Rumah', 'Tamu Baru')
  const { colonyId, channelId } = await startColony(host)
  const { body: lobby } = await host.ask('POST', '/v1/colony/channels', { name: 'lobi', colonyId, type: 'text' })
  // The second turn joins as a member already, and must not bring a second greeting.
  for (let turn = 0; turn < 2; turn++) await guest.ask('POST', '/v1/colony/colonies/join', { colonyId })
  const written = async (id: string) => (await host.ask('GET', `/v1/colony/channels/${id}/messages`)).body
  expect(await written(channelId)).toMatchObject([
    { senderName: 'Uji Coba', senderRole: 'bot', content: expect.stringContaining('Tamu Baru') },
  ])

  // Leaving makes the next join a real one, which is greeted again.
  await guest.ask('POST', `/v1/colony/colonies/${colonyId}/leave`, {})
  const engagementSettings = { sendWelcomeMessage: true, systemChannelId: lobby.id }
  expect(await host.ask('PUT', `/v1/colony/colonies/${colonyId}`, { engagementSettings })).toMatchObject({ status: 200 })
  await guest.ask('POST', '/v1/colony/colonies/join', { colonyId })
  // The greeting now goes to the channel chosen in the settings.
  expect(await written(lobby.id)).toHaveLength(1)

  await guest.ask('POST', `/v1/colony/colonies/${colonyId}/leave`, {})
  // A forum can't take the greeting, although the settings still name this channel.
  await host.ask('PUT', `/v1/colony/channels/${lobby.id}`, { type: 'forum' })
  await guest.ask('POST', '/v1/colony/colonies/join', { colonyId })
  // The lobby keeps its one greeting, and the new one goes back to the first channel, which then
  // has two.
  expect([await written(lobby.id), await written(channelId)]).toEqual([
    expect.objectContaining({ length: 1 }),
    expect.objectContaining({ length: 2 }),
  ])
})

test('a colony, its channels, its events and a copy of a template are made once, however often their page asks', async () => {
  // Sends the same body twice, one after the other, and expects the same answer. The clientId in
  // the body is what marks the second request as a repeat.
  const twice = async (path: string, body: object) => {
    const [first, repeat] = [await owner.ask('POST', path, body), await owner.ask('POST', path, body)]
    expect(repeat.body).toEqual(first.body)
    return first.body
  }
  const colony = await twice('/v1/colony/colonies', { name: 'Sekali Saja', clientId: 'hub_satu' })
  // The founder counts as online once, not once for each request.
  expect(colony.onlineCount).toBe(1)
  await twice('/v1/colony/channels', { name: 'umum', colonyId: colony.id, clientId: 'ch_satu' })
  const event = { title: 'Rapat', type: 'meeting', startTime: '2030-01-01T10:00:00.000Z', colonyId: colony.id, hubName: colony.name }
  await twice('/v1/community/calendar/events', { ...event, clientId: 'evt_satu' })
  const administration = `/v1/colony/colonies/${colony.id}`
  await twice(`${administration}/roles`, { name: 'Panitia', permissions: [], clientId: 'role_satu' })
  await twice(`${administration}/invites`, { maxUses: null, expiresAt: null, clientId: 'inv_satu' })
  await twice(`${administration}/emojis`, { name: 'kopi', url: 'https://x.test/kopi.png', clientId: 'emoji_satu' })
  // Made only once, since it is the copying from it that is asked for twice below.
  await owner.ask('POST', `/v1/colony/colonies/${colony.id}/template`, { name: 'Contoh', description: '', code: 'tpl-sekali' })
  await twice('/v1/colony/templates/tpl-sekali/use', { name: 'Salinan', clientId: 'hub_dua' })
  // Equal answers alone wouldn't show a duplicate in the store, so the channels are counted as
  // well.
  expect((await owner.ask('GET', `/v1/colony/channels?colonyId=${colony.id}`)).body).toHaveLength(1)
})
