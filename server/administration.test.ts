// @vitest-environment node
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import type { AuditLogEntry } from '@/core/records'
import { newChannel } from './channelRecord'
import { assemble } from './Service'
import type { StoredColony } from './store/rows'
import { startColony, startTestService, type TestPerson } from './testService'

/**
 * One service runs for all the tests that talk over HTTP, so they share its store. Each of them
 * asks for its own people and founds its own colony, and mustn't count on the store being empty.
 */
const service = await startTestService()
const people = () => service.people('Pemilik', 'Wakil', 'Anggota')
/**
 * A body for the permission routes that tests spread and then override. For a rule about somebody
 * else the id in the path decides, not the one in here: a rule put under a keeper's id is later
 * found under that id.
 */
const everyone = { id: '@everyone', type: 'role', name: '@everyone', allow: [], deny: [] }

/**
 * Founds a colony for the owner with the given members in it. The helpers take the acting person
 * first, so that the same request can be tried by people of different standing, and they return
 * the whole answer, because most tests look at its status.
 */
async function colonyOf(owner: TestPerson, ...members: TestPerson[]) {
  const { colonyId, channelId } = await startColony(owner, ...members)
  const path = `/v1/colony/colonies/${colonyId}`
  // Takes the name of a role, built in or made by the colony, and not its id.
  const appoint = (by: TestPerson, person: TestPerson, role: string) => by.ask('PUT', `${path}/members/${person.id}/role`, { role })
  const newRole = (by: TestPerson, name: string, permissions: string[]) =>
    by.ask('POST', `${path}/roles`, { name, color: '#fff', permissions })
  return { colonyId, channelId, path, appoint, newRole }
}

// The deputy's role holds manage_roles and kick_members. That sets the limit for what they may put
// into a new role, whom they may appoint and which roles they may touch.
test('nobody hands out a right that they lack, nor acts on their equals', async () => {
  const [owner, deputy, member] = await people()
  const { path, appoint, newRole } = await colonyOf(owner, deputy, member)
  await newRole(owner, 'Penjaga', ['manage_roles', 'kick_members'])
  expect(await appoint(owner, deputy, 'Penjaga')).toMatchObject({ status: 200 })

  // A new role may hold no more than its maker does: ban_members is refused to the deputy, while
  // kick_members, which they have themselves, goes through.
  expect(await newRole(deputy, 'Tinggi', ['ban_members'])).toMatchObject({ status: 403 })
  expect(await newRole(deputy, 'Rendah', ['kick_members'])).toMatchObject({ status: 200 })
  // Names of roles are compared without regard to case, so PENJAGA collides with Penjaga, and the
  // built-in names are taken from the start. Even the owner gets a 409 here.
  for (const name of ['Admin', '@everyone', 'PENJAGA']) expect(await newRole(owner, name, [])).toMatchObject({ status: 409 })
  for (const role of ['admin', 'moderator', 'owner']) expect(await appoint(deputy, member, role)).toMatchObject({ status: 403 })
  expect(await appoint(deputy, owner, 'member')).toMatchObject({ status: 403 })
  expect(await appoint(deputy, member, 'Rendah')).toMatchObject({ status: 200 })
  // The deputy does hold kick_members, but the member was given Rendah just before and no longer
  // stands below them. The order matters: this has to come after the appointment.
  expect(await deputy.ask('DELETE', `${path}/members/${member.id}`)).toMatchObject({ status: 403 })

  // A role above the deputy's own is out of reach in both directions. Emptying its permissions is
  // refused just like deleting it, although neither would give the deputy anything.
  const high = (await newRole(owner, 'Wali', ['administrator'])).body
  expect(await deputy.ask('PUT', `${path}/roles/${high.id}`, { permissions: [] })).toMatchObject({ status: 403 })
  expect(await deputy.ask('DELETE', `${path}/roles/${high.id}`)).toMatchObject({ status: 403 })

  // The second in the list is Rendah, after Penjaga, as they were made in that order. Renaming it
  // to penjaga meets the same check of names as making a role does.
  const roles = (await owner.ask('GET', `${path}/roles`)).body
  expect(await owner.ask('PUT', `${path}/roles/${roles[1].id}`, { name: 'penjaga' })).toMatchObject({ status: 409 })
  await owner.ask('PUT', `${path}/roles/${roles[1].id}`, { name: 'Pemula' })
  // Members carry the current name of their role: the member was appointed as Rendah and shows as
  // Pemula after the renaming, with no new appointment.
  const standings = (await owner.ask('GET', `${path}/members`)).body.map((person: { role: string }) => person.role)
  expect(standings).toEqual(['owner', 'Penjaga', 'Pemula'])
})

test('an overwrite for one person takes nothing from somebody of the same or a higher standing', async () => {
  const [owner, deputy, member] = await people()
  const { path, channelId, appoint, newRole } = await colonyOf(owner, deputy, member)
  await newRole(owner, 'Penjaga', ['manage_roles', 'manage_channels'])
  // Both get the same role, so neither stands above the other. The refusals below rest on this,
  // and the last step of the test undoes it.
  for (const person of [deputy, member]) await appoint(owner, person, 'Penjaga')
  const channel = `/v1/colony/channels/${channelId}`
  const rule = (allow: string[], deny: string[]) => ({ type: 'member', name: 'x', allow, deny })
  const set = async (by: TestPerson, person: TestPerson, allow: string[], deny: string[]) =>
    (await by.ask('PUT', `${channel}/permissions/${person.id}`, rule(allow, deny))).status
  // The state that the deputy then tries to change: one right given to the member and one denied.
  // Both lists matter, since a person loses something by a longer deny list and also by a shorter
  // allow list.
  expect(await set(owner, member, ['SEND_MESSAGES'], ['ATTACH_FILES'])).toBe(200)

  // Four ways to take something away are all refused: one more denial, a dropped allowance with
  // the denial unchanged, deleting the rule, and replacing the whole list of the channel by an
  // empty one. A check on the single-rule route alone would miss the last.
  expect(await set(deputy, member, ['SEND_MESSAGES'], ['ATTACH_FILES', 'ADD_REACTIONS'])).toBe(403)
  expect(await set(deputy, member, [], ['ATTACH_FILES'])).toBe(403)
  expect(await deputy.ask('DELETE', `${channel}/permissions/${member.id}`)).toMatchObject({ status: 403 })
  expect(await deputy.ask('PUT', channel, { permissionOverwrites: [] })).toMatchObject({ status: 403 })
  expect(await set(deputy, owner, [], ['VIEW_CHANNEL'])).toBe(403)

  // Adding to what an equal may do is allowed as long as the old allowance stays and no denial is
  // new. Restricting oneself is allowed too.
  expect(await set(deputy, member, ['SEND_MESSAGES', 'ADD_REACTIONS'], ['ATTACH_FILES'])).toBe(200)
  expect(await set(deputy, deputy, [], ['ADD_REACTIONS'])).toBe(200)
  // Without the role the member stands below the deputy, and the kind of denial that was refused
  // before now passes.
  await owner.ask('PUT', `${path}/members/${member.id}/role`, { role: 'member' })
  expect(await set(deputy, member, [], ['SEND_MESSAGES'])).toBe(200)
})

// Ownership moves by appointing somebody else as owner. The colony's ownerId follows, and the
// former owner becomes an admin, which isn't enough to delete the colony.
test('a colony has one owner, who can hand it over but not leave it', async () => {
  const [owner, heir] = await people()
  const { path, appoint } = await colonyOf(owner, heir)
  expect(await owner.ask('POST', `${path}/leave`, {})).toMatchObject({ status: 403 })
  expect(await appoint(owner, heir, 'owner')).toMatchObject({ status: 200 })
  // Matching against an array also checks its length, so each of the two sees exactly this one
  // colony.
  expect((await heir.ask('GET', '/v1/colony/colonies')).body).toMatchObject([{ ownerId: heir.id, role: 'owner' }])
  expect((await owner.ask('GET', '/v1/colony/colonies')).body).toMatchObject([{ role: 'admin' }])
  expect(await owner.ask('DELETE', path)).toMatchObject({ status: 403 })
})

// Turning a channel into one for announcements takes writing from ordinary members. The way back
// has to lift that again, or the channel would stay silent under the type text.
test('in a channel that no longer announces everybody writes again', async () => {
  const [owner, , member] = await people()
  const { channelId } = await colonyOf(owner, member)
  const path = `/v1/colony/channels/${channelId}`
  const write = async () => (await member.ask('POST', `${path}/messages`, { content: 'Halo' })).status
  await owner.ask('PUT', path, { type: 'announcement' })
  expect(await write()).toBe(403)
  await owner.ask('PUT', path, { type: 'text' })
  expect(await write()).toBe(200)
})

test('where members see no channels, one that is saved, announces or is private no more stays out of sight', async () => {
  const [owner, , member] = await people()
  const { path, colonyId, channelId } = await colonyOf(owner, member)
  const channel = `/v1/colony/channels/${channelId}`
  const seen = async () => (await member.ask('GET', `/v1/colony/channels?colonyId=${colonyId}`)).body.map(({ id }: { id: string }) => id)
  await owner.ask('PUT', channel, { type: 'announcement' })
  // Replaces the default permissions by a list without view_channels, so that members see a
  // channel only where a rule of its own lets them.
  await owner.ask('PUT', path, { defaultPermissions: ['send_messages'] })
  expect(await seen()).toEqual([])
  // Closing and reopening must restore what was there before. If reopening wrote an allowance for
  // everybody, it would show the channel to members whom the colony's defaults keep out.
  for (const isPrivate of [true, false]) await owner.ask('PUT', channel, { isPrivate })
  expect(await seen()).toEqual([])

  // Here the channel does get an explicit allowance for everybody. The save of a mere description
  // that follows must leave it standing, which the last check shows.
  const everyone = { type: 'role', name: '@everyone', allow: ['VIEW_CHANNEL'], deny: [] }
  await owner.ask('PUT', `${channel}/permissions/@everyone`, everyone)
  await owner.ask('PUT', channel, { description: 'Kabar' })
  expect(await seen()).toEqual([channelId])
})

test('a channel that turns private vanishes for those who lose it, and comes back by an overwrite', async () => {
  const [owner, , member] = await people()
  const { channelId } = await colonyOf(owner, member)
  // Listening starts before the change, since the test expects the very first event to be the one
  // that takes the channel away.
  const { heard } = await member.listen()
  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { isPrivate: true })
  // Events come over their own connection and may arrive after the answer to the request, hence
  // the polling. To somebody who loses sight a closed channel looks deleted, and the event gives
  // away no more than its id.
  await expect.poll(() => heard).toEqual([['COMMUNITY_CHANNEL_DELETED', { id: channelId }]])
  expect(await member.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Halo?' })).toMatchObject({ status: 403 })

  // A rule for this one member is enough to bring the channel back to them. It arrives as a
  // created channel that is still marked private, because everybody else remains shut out.
  const overwrite = { type: 'member', name: 'Anggota', allow: ['VIEW_CHANNEL'], deny: [] }
  await owner.ask('PUT', `/v1/colony/channels/${channelId}/permissions/${member.id}`, overwrite)
  await expect.poll(() => heard.at(-1)).toMatchObject(['COMMUNITY_CHANNEL_CREATED', { id: channelId, isPrivate: true }])

  const everyone = { type: 'role', name: '@everyone', allow: ['VIEW_CHANNEL'], deny: ['SEND_MESSAGES'] }
  await owner.ask('PUT', `/v1/colony/channels/${channelId}/permissions/@everyone`, everyone)
  expect((await member.ask('GET', '/v1/colony/channels')).body).toMatchObject([{ id: channelId, isPrivate: false }])
  expect(await member.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Halo?' })).toMatchObject({ status: 403 })
})

test('whoever gains or loses sight of a channel by a role hears so, and nobody else', async () => {
  const [owner, holder, other] = await people()
  const { path, channelId, appoint, newRole } = await colonyOf(owner, holder, other)
  const role = (await newRole(owner, 'Panitia', [])).body
  const changeRole = (changes: object) => owner.ask('PUT', `${path}/roles/${role.id}`, changes)
  // Closed before anybody listens, so that the loss of sight which this causes isn't part of the
  // events counted below.
  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { isPrivate: true })
  const [ofHolder, ofOther] = [await holder.listen(), await other.listen()]
  // Keeps just the word CREATED or DELETED from each matching event and drops other events, such
  // as those about roles and members.
  const seen = ({ heard }: typeof ofHolder) => heard.flatMap(([event]) => /^COMMUNITY_CHANNEL_(CREATED|DELETED)$/.exec(event)?.[1] ?? [])

  // The role has no permissions yet and no rule in the channel, so this appointment shows the
  // holder nothing and sends no such event. The first CREATED comes with administrator, and the
  // new colour after it is silent as well.
  await appoint(owner, holder, 'Panitia')
  await changeRole({ permissions: ['administrator'] })
  await changeRole({ color: '#000' })
  await changeRole({ permissions: [] })
  // Reading in a channel out of sight answers 404, as if there were no such channel.
  expect(await holder.ask('GET', `/v1/colony/channels/${channelId}/messages`)).toMatchObject({ status: 404 })
  const overwrite = { type: 'role', name: 'Panitia', allow: ['VIEW_CHANNEL'], deny: [] }
  // From here on sight depends on the channel's rule for the role. Each step flips it once: the
  // rule gives it, losing the role takes it, getting the role back gives it, deleting the role
  // takes it, and becoming admin gives it.
  await owner.ask('PUT', `/v1/colony/channels/${channelId}/permissions/${role.id}`, overwrite)
  await appoint(owner, holder, 'member')
  await appoint(owner, holder, 'Panitia')
  await owner.ask('DELETE', `${path}/roles/${role.id}`)
  await appoint(owner, holder, 'admin')
  // Seven changes of sight come from nine steps, as the first appointment and the colour count for
  // nothing. The exact list would also catch an event that is sent twice.
  await expect.poll(() => seen(ofHolder)).toEqual(['CREATED', 'DELETED', 'CREATED', 'DELETED', 'CREATED', 'DELETED', 'CREATED'])
  expect(seen(ofOther)).toEqual([])
})

test('in a colony of 2,000 people and 300 channels a role changes at once', () => {
  const dataFolder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  // Puts the parts together without HTTP, on a store in a folder of its own, so that the shared
  // service neither slows the measurement down nor gets 2,000 members.
  const { store, channels } = assemble({ dataFolder })
  const [colonyId, roleId] = ['kota', 'warga']
  const role = { id: roleId, colonyId, name: 'Warga', color: '', permissions: ['view_channels'], position: 0 }
  const userIds = Array.from({ length: 2_000 }, (_, place) => `usr_${place}`)
  const allow = ['VIEW_CHANNEL']
  // One transaction for the whole setup spares a separate commit for each of the 2,300 rows of
  // members and channels.
  store.transaction(() => {
    // The colony has just the fields that this test needs, hence the cast. With no default
    // permissions, sight comes from the role or from a rule for one person.
    store.colonies.add({ id: colonyId, defaultPermissions: [] } as unknown as StoredColony)
    store.roles.add(role)
    for (const userId of userIds) store.members.add({ id: `${colonyId}:${userId}`, colonyId, userId, role: 'member', roleId, joinedAt: '' })
    // Each of the first 300 people gets a channel that bears their own id and has a rule for them
    // alone. When the role loses view_channels, channel usr_7 should be left with usr_7 as its one
    // viewer.
    for (const id of userIds.slice(0, 300)) {
      store.channels.add({ ...newChannel(id, colonyId), permissionOverwrites: [{ id, type: 'member', name: '', allow, deny: [] }] })
    }
  })
  const before = process.cpuUsage() // a clock would count what else a busy machine does
  // The change is handed over as a callback, so that changeSight can make it at the right moment.
  // The outcome depends on 300 channels times 2,000 members, which is 600,000 pairs, and looking
  // up rows for each pair would take far too long.
  const stillSee = channels.changeSight(store.channels.find({ colonyId }), () => void store.roles.change(role, { permissions: [] }))
  const { user, system } = process.cpuUsage(before)
  expect(stillSee).toEqual(userIds.slice(0, 300).map((userId) => [userId]))
  // cpuUsage counts in microseconds, so the limit is four seconds of processor time, user and
  // system together.
  expect(user + system).toBeLessThan(4_000_000)
  // The store is closed before its folder goes, as some systems refuse to delete files that are
  // open.
  store.close()
  rmSync(dataFolder, { recursive: true })
})

// The maker can manage channels but has no right that shows them private ones as such. They must
// still see what they have made, or they would lose it at the moment of making it.
test('whoever may make channels keeps sight of their private ones, and lets in whom they choose', async () => {
  const [owner, maker, member] = await people()
  const { colonyId, appoint, newRole } = await colonyOf(owner, maker, member)
  await newRole(owner, 'Tukang', ['manage_channels'])
  await appoint(owner, maker, 'Tukang')
  const make = (allow: string[]) => {
    const permissionOverwrites = [{ id: member.id, type: 'member', name: 'Anggota', allow, deny: [] }]
    return maker.ask('POST', '/v1/colony/channels', { name: 'bengkel', colonyId, isPrivate: true, permissionOverwrites })
  }
  // A rule given along with a new channel obeys the same limit as any other: the maker lacks
  // MANAGE_WEBHOOKS and can't pass it on. Letting somebody view the channel is theirs to give.
  expect(await make(['VIEW_CHANNEL', 'MANAGE_WEBHOOKS'])).toMatchObject({ status: 403 })
  const { id } = (await make(['VIEW_CHANNEL'])).body
  // The request names the member only, yet the maker sees the channel too. The list also holds the
  // colony's first channel, so the check looks for this one among others.
  for (const person of [maker, member]) {
    expect((await person.ask('GET', `/v1/colony/channels?colonyId=${colonyId}`)).body).toContainEqual(expect.objectContaining({ id }))
  }
  // Private and for announcements at once: the maker needs both sight and the right to write,
  // although the request asks for neither.
  const news = { name: 'kabar', colonyId, type: 'announcement', isPrivate: true }
  const { body: told } = await maker.ask('POST', '/v1/colony/channels', news)
  expect(await maker.ask('POST', `/v1/colony/channels/${told.id}/messages`, { content: 'Halo' })).toMatchObject({ status: 200 })
})

test('the name of a category is as private as its channels: whoever sees none of them doesn’t get it', async () => {
  const [owner, , member] = await people()
  const { colonyId, channelId } = await colonyOf(owner, member)
  const made = async (list: string, fields: object) => (await owner.ask('POST', `/v1/colony/${list}`, { colonyId, ...fields })).body.id
  // The first category will hold just a private channel, the second a private and a public one,
  // and SEPI none at all. An empty category has nothing to hide and stays visible, so a filter
  // that asks for a visible channel in each would be wrong.
  const [hidden, mixed] = [
    await made('categories', { id: 'cat_phk', name: 'PHK MARET' }),
    await made('categories', { id: 'cat_rapat', name: 'RAPAT' }),
  ]
  await made('categories', { id: 'cat_sepi', name: 'SEPI' })
  const list = await made('channels', { name: 'daftar', categoryId: hidden, isPrivate: true })
  for (const isPrivate of [true, false]) await made('channels', { name: 'notulen', categoryId: mixed, isPrivate })
  const namesFor = async (person: TestPerson) =>
    (await person.ask('GET', `/v1/colony/categories?colonyId=${colonyId}`)).body.map(({ name }: { name: string }) => name)
  expect([await namesFor(member), await namesFor(owner)]).toEqual([
    ['RAPAT', 'SEPI'],
    ['PHK MARET', 'RAPAT', 'SEPI'],
  ])

  // In these two stands what names none.
  await owner.ask('PUT', `/v1/colony/categories/cat_text_${colonyId}`, { name: 'OBROLAN', colonyId })
  // The colony's first channel names no category and therefore counts as part of this one. It is
  // public, so the name OBROLAN remains visible despite the private channel beside it.
  await made('channels', { name: 'gaji', categoryId: `cat_text_${colonyId}`, isPrivate: true })
  // Deleting this category leaves an entry with an empty name. The private voice channel made next
  // falls into it, but the entry is still listed for the member, since an empty name tells
  // nothing.
  await owner.ask('DELETE', `/v1/colony/categories/cat_voice_${colonyId}`)
  await made('channels', { name: 'Dewan', type: 'voice', isPrivate: true })
  expect(await namesFor(member)).toEqual(['RAPAT', 'SEPI', 'OBROLAN', ''])
  // Now both channels under OBROLAN are private, and its name disappears for the member.
  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { isPrivate: true })
  expect(await namesFor(member)).toEqual(['RAPAT', 'SEPI', ''])

  // A rule for one person on a single channel inside is enough to bring back the name of its
  // category.
  await owner.ask('PUT', `/v1/colony/channels/${list}/permissions/${member.id}`, { ...everyone, type: 'member', allow: ['VIEW_CHANNEL'] })
  expect(await namesFor(member)).toContain('PHK MARET')
})

// Each row turns the channel's path and the id of the keeper's role into a request that would shut
// the keeper out of reading or writing. The five differ in route and in kind of rule, because the
// protection has to work whichever way the change comes in.
test.each<[string, (path: string, roleId: string) => [string, object]]>([
  ['closes it', (path) => [path, { isPrivate: true }]],
  ['makes it one for announcements', (path) => [path, { type: 'announcement' }]],
  ['closes it to everybody but some', (path) => [path, { permissionOverwrites: [{ ...everyone, deny: ['VIEW_CHANNEL'] }] }]],
  ['lets nobody write', (path) => [`${path}/permissions/@everyone`, { ...everyone, deny: ['SEND_MESSAGES'] }]],
  ['closes it to their own role', (path, id) => [`${path}/permissions/${id}`, { ...everyone, deny: ['VIEW_CHANNEL', 'SEND_MESSAGES'] }]],
])('whoever looks after a channel by a role and %s goes on reading and writing there, and can take it back', async (_, change) => {
  const [owner, keeper, member] = await people()
  const { colonyId, channelId, appoint, newRole } = await colonyOf(owner, keeper, member)
  const role = (await newRole(owner, 'Penjaga', ['manage_channels', 'manage_roles'])).body
  await appoint(owner, keeper, 'Penjaga')
  const channel = `/v1/colony/channels/${channelId}`
  const write = async (who: TestPerson) => (await who.ask('POST', `${channel}/messages`, { content: 'Halo' })).status
  // The rules that bear the keeper's own id, read by the owner, whose view doesn't depend on the
  // change under test.
  const own = async () => (await owner.ask('GET', `${channel}/permissions`)).body.filter(({ id }: { id: string }) => id === keeper.id)

  const [path, body] = change(channel, role.id)
  expect(await keeper.ask('PUT', path, body)).toMatchObject({ status: 200 })
  expect((await keeper.ask('GET', `/v1/colony/channels?colonyId=${colonyId}`)).body).toMatchObject([{ id: channelId }])
  // The keeper still writes because the service has added one rule of their own. Without it they
  // would have locked themselves out, with no way to take the change back.
  expect([await write(keeper), (await own()).length]).toEqual([200, 1])
  // Two requests together undo all five rows: the type covers the announcements, the empty list
  // covers the rest. Afterwards the member writes again and the keeper's added rule is gone.
  for (const open of [{ type: 'text' }, { permissionOverwrites: [] }]) await keeper.ask('PUT', channel, open)
  expect([await write(member), await own()]).toEqual([200, []])

  // The same change made by the owner. The one rule that remains is what the change itself writes,
  // so the keeper gets none either when somebody else closes the channel.
  await owner.ask('PUT', path, body)
  expect((await owner.ask('GET', `${channel}/permissions`)).body).toHaveLength(1) // who sees everything needs no rule of their own
})

test('what lets somebody into a channel that they have closed goes when it is open again: it doesn’t outlast their role', async () => {
  const [owner, keeper] = await people()
  const { channelId, appoint, newRole } = await colonyOf(owner, keeper)
  await newRole(owner, 'Penjaga', ['manage_channels', 'manage_roles'])
  await appoint(owner, keeper, 'Penjaga')
  const channel = `/v1/colony/channels/${channelId}`
  const own = async () => (await owner.ask('GET', `${channel}/permissions`)).body.filter(({ id }: { id: string }) => id === keeper.id)
  // Pairs of a closing and an opening change, run one after the other on the same channel. The
  // second pair therefore also shows that the first left nothing behind.
  for (const [close, open] of [
    [{ isPrivate: true }, { isPrivate: false }],
    [{ type: 'announcement' }, { type: 'text' }],
  ]) {
    await keeper.ask('PUT', channel, close)
    expect(await own()).toHaveLength(1)
    // An ordinary save while the channel is closed must keep the keeper's rule, or changing a
    // description would lock them out.
    await keeper.ask('PUT', channel, { description: 'Rapat' })
    expect(await own()).toHaveLength(1)
    await keeper.ask('PUT', channel, open)
    expect(await own()).toEqual([])
  }
  // This rule comes from the owner while the channel is open, where it makes no difference yet.
  // The clean-up must tell it from one that was added for closing the channel, and leave it alone
  // when the keeper saves.
  await owner.ask('PUT', `${channel}/permissions/${keeper.id}`, { ...everyone, type: 'member', allow: ['VIEW_CHANNEL'] })
  await keeper.ask('PUT', channel, { description: 'Dapur' })
  expect(await own()).toHaveLength(1) // it was given to them, for later
})

// Three ways in which a role stops giving its holder care of the channels: another appointment,
// fewer permissions, and deletion. Each function gets a bare ask, so that method has to work
// without its object.
test.each<[string, (ask: TestPerson['ask'], path: string, roleId: string, userId: string) => Promise<unknown>]>([
  ['the role is taken from them', (ask, path, _, userId) => ask('PUT', `${path}/members/${userId}/role`, { role: 'moderator' })],
  ['it no longer says so', (ask, path, roleId) => ask('PUT', `${path}/roles/${roleId}`, { permissions: ['create_invite'] })],
  ['it is deleted', (ask, path, roleId) => ask('DELETE', `${path}/roles/${roleId}`)],
])('whoever has looked after channels by a role keeps no rule of their own there when %s, but for what is denied', async (_, end) => {
  const [owner, keeper] = await people()
  const { colonyId, channelId, path, appoint, newRole } = await colonyOf(owner, keeper)
  const role = (await newRole(owner, 'Penjaga', ['manage_channels', 'manage_roles'])).body
  await appoint(owner, keeper, 'Penjaga')
  const make = async (given: object) => (await keeper.ask('POST', '/v1/colony/channels', { name: 'baru', colonyId, ...given })).body.id
  // Making these two gives the keeper a rule of their own in each, one for seeing the private
  // channel and one for writing among announcements. Those are the rules that must not outlive the
  // role.
  const [council, news] = [await make({ isPrivate: true }), await make({ type: 'announcement' })]
  // A rule by the owner that gives one right and denies another, in a channel that the keeper
  // didn't make. It shows that the two halves are treated differently at the end.
  const denied = { type: 'member', name: 'Wakil', allow: ['ATTACH_FILES'], deny: ['SEND_MESSAGES'] }
  await owner.ask('PUT', `/v1/colony/channels/${channelId}/permissions/${keeper.id}`, denied)
  const write = async (id: string) => (await keeper.ask('POST', `/v1/colony/channels/${id}/messages`, { content: 'Halo' })).status
  const { heard } = await keeper.listen()

  // Losing manage_roles alone changes nothing yet, since manage_channels is what counts as looking
  // after them. The third channel refuses because of the denial, which holds in spite of the role.
  await owner.ask('PUT', `${path}/roles/${role.id}`, { permissions: ['manage_channels'] })
  expect([await write(council), await write(news), await write(channelId)]).toEqual([200, 200, 403]) // they still look after them
  await end(owner.ask, path, role.id, keeper.id)
  // All three refuse now, each for its own reason: the first is out of sight, the second takes no
  // posts from ordinary people, and in the third the denial still stands.
  expect([await write(council), await write(news), await write(channelId)]).toEqual([403, 403, 403])
  // Removing the rule takes away sight of the private channel, and the keeper's open pages have to
  // hear of that.
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_CHANNEL_DELETED', { id: council }])
  // What the rule allowed is emptied, while what it denied stays. Deleting it whole would hand the
  // keeper back the right to write that the owner had taken.
  expect((await owner.ask('GET', `/v1/colony/channels/${channelId}/permissions`)).body).toMatchObject([{ allow: [], deny: denied.deny }])
})

test('whoever manages channels, but not their permissions, opens none that is private or in which they may not write', async () => {
  const [owner, keeper, member] = await people()
  const { colonyId, channelId, appoint, newRole } = await colonyOf(owner, keeper, member)
  // Leaves out manage_roles, unlike the tests before. The keeper may change a channel's fields,
  // but not by that route what its permissions say.
  await newRole(owner, 'Penjaga', ['manage_channels'])
  await appoint(owner, keeper, 'Penjaga')
  const channel = `/v1/colony/channels/${channelId}`
  const rule = (id: string, lists: object) => owner.ask('PUT', `${channel}/permissions/${id}`, { ...everyone, ...lists })
  const write = async (who: TestPerson) => (await who.ask('POST', `${channel}/messages`, { content: 'Halo' })).status

  await rule('@everyone', { deny: ['SEND_MESSAGES'] })
  // Going to announcements and back is accepted, yet it doesn't lift the denial that the owner had
  // set. With the right to manage permissions the same switch would let members write again.
  for (const type of ['announcement', 'text']) expect(await keeper.ask('PUT', channel, { type })).toMatchObject({ status: 200 })
  expect([await write(keeper), await write(member)]).toEqual([403, 403])

  await rule('@everyone', { deny: ['VIEW_CHANNEL'] })
  // Lets the keeper see the closed channel, so that the refusal below is about opening it and not
  // about a channel out of their sight.
  await rule(keeper.id, { allow: ['VIEW_CHANNEL'] })
  expect(await keeper.ask('PUT', channel, { isPrivate: false })).toMatchObject({ status: 403 })
  // Sending isPrivate with the value that it already has is no attempt to open anything, so a form
  // that saves all its fields at once still works.
  expect(await keeper.ask('PUT', channel, { isPrivate: true, description: 'Rapat' })).toMatchObject({ status: 200 })
  expect((await member.ask('GET', `/v1/colony/channels?colonyId=${colonyId}`)).body).toEqual([])
})

test('the insights count who has stayed, also where nobody has left, and rank no forum by its messages', async () => {
  const [owner, , member] = await people()
  const { path, colonyId, channelId } = await colonyOf(owner, member)
  await owner.ask('POST', '/v1/colony/channels', { colonyId, name: 'bahasan', type: 'forum' })
  const insights = async () => (await owner.ask('GET', `/v1/colonies/${colonyId}/insights`)).body
  const stayed = async () => (await insights()).overview.memberRetention
  // The forum was made just before, but the breakdown lists a single channel, the one for text.
  expect((await insights()).channelBreakdown).toMatchObject([{ channelId }])
  const writers = async () => (await insights()).overview.communicators
  await member.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Halo' })
  // Two people and none gone make 100%, which has to come out even with no record of anybody
  // leaving. The one writer is the member.
  expect([await stayed(), await writers()]).toEqual(['100%', 1])
  await member.ask('POST', `${path}/leave`, {})
  // One of two is left, hence 50%. The member's message no longer counts towards the writers,
  // because they are no longer in the colony.
  expect([await stayed(), await writers()]).toEqual(['50%', 0])
  // Coming back cancels the departure. If it stayed on the books next to the new membership, two
  // of three would give about 67%.
  await member.ask('POST', '/v1/colony/colonies/join', { colonyId })
  expect(await stayed()).toBe('100%')
})

test('a template founds the same colony again, under ids of its own', async () => {
  const [owner, guest] = await people()
  const { path, colonyId, channelId, newRole } = await colonyOf(owner)
  await owner.ask('POST', '/v1/colony/categories', { id: `cat_text_${colonyId}`, name: 'OBROLAN', colonyId })
  const role = (await newRole(owner, 'Pemandu', [])).body
  const overwrite = { type: 'role', name: 'Pemandu', allow: ['VIEW_CHANNEL'], deny: [] }
  // The rule refers to the role by its id. That makes it the delicate part of the copy, where
  // roles get new ids.
  await owner.ask('PUT', `/v1/colony/channels/${channelId}/permissions/${role.id}`, overwrite)
  await owner.ask('DELETE', `/v1/colony/categories/cat_voice_${colonyId}`) // which the pages would show else
  await owner.ask('POST', `${path}/template`, { name: 'Pendakian', description: '', code: 'tpl-naik' })

  const copy = (await guest.ask('POST', '/v1/colony/templates/tpl-naik/use', { name: 'Milikku' })).body
  expect(copy).toMatchObject({ name: 'Milikku', role: 'owner', roles: [{ name: 'Pemandu' }] })
  const [channel] = (await guest.ask('GET', `/v1/colony/channels?colonyId=${copy.id}`)).body
  // The copied rule must point to the copied role. With the old id it would name a role that the
  // new colony doesn't have, and would let nobody in.
  expect(channel).toMatchObject({ name: 'umum', permissionOverwrites: [{ id: copy.roles[0].id }] })
  expect([channel.id, copy.roles[0].id]).not.toContain(channelId)
  const categories = await guest.ask('GET', `/v1/colony/categories?colonyId=${copy.id}`)
  // The two standard categories take their ids from the new colony. The deleted one is carried
  // over as an entry with an empty name, so that it stays deleted in the copy as well.
  expect(categories.body).toMatchObject([
    { id: `cat_text_${copy.id}`, name: 'OBROLAN' },
    { id: `cat_voice_${copy.id}`, name: '' },
  ])
  expect(await guest.ask('POST', '/v1/colony/templates/tpl-lain/use', {})).toMatchObject({ status: 404 })
})

test('a template tells strangers nothing of what only some members see', async () => {
  const [owner, guest] = await people()
  const { path, colonyId } = await colonyOf(owner)
  const category = async (name: string) => (await owner.ask('POST', '/v1/colony/categories', { id: `cat_${name}`, name, colonyId })).body.id
  // Three categories are made but two ids kept: kosong gets no channel, so its id isn't needed.
  const [hidden, mixed] = [await category('dewan'), await category('warga'), await category('kosong')]
  const channel = async (name: string, categoryId: string, isPrivate: boolean) =>
    (await owner.ask('POST', '/v1/colony/channels', { name, colonyId, categoryId, isPrivate })).body.id
  await channel('gaji', hidden, true)
  await channel('pemecatan', mixed, true)
  const talk = await channel('obrolan', mixed, false)
  // The colony's id in the code keeps it apart from templates that other tests make in the shared
  // store.
  await owner.ask('POST', `${path}/template`, { name: 'Warga', description: '', code: `tpl-${colonyId}` })
  // Uses the template and lists what came of it. The guest owns the new colony and sees everything
  // in it, so a name missing here wasn't copied at all, rather than copied and hidden.
  const copied = async () => {
    const { id } = (await guest.ask('POST', `/v1/colony/templates/tpl-${colonyId}/use`, {})).body
    const namesIn = async (list: string) =>
      (await guest.ask('GET', `/v1/colony/${list}?colonyId=${id}`)).body.map(({ name }: { name: string }) => name)
    return [await namesIn('categories'), await namesIn('channels')]
  }
  // Both private channels are left out, and so is dewan, which held nothing else. The category
  // warga stays thanks to its public channel, and kosong because it is empty.
  expect(await copied()).toEqual([
    ['warga', 'kosong'],
    ['umum', 'obrolan'],
  ])
  await owner.ask('PUT', `/v1/colony/channels/${talk}`, { isPrivate: true }) // the template isn't synced again
  // What may be told is decided when the template is used, not when it is made. With obrolan
  // closed, warga has no channel left for strangers to see and goes too.
  expect(await copied()).toEqual([['kosong'], ['umum']])
  await owner.ask('PUT', path, { defaultPermissions: ['send_messages'] }) // nobody but admins sees any
  expect(await copied()).toEqual([['kosong'], []])
})

test('what moderators do to others’ words and with applications stands in the log; whoever is taken in hears of it', async () => {
  const [owner, moderator, guest] = await people()
  const { path, colonyId, channelId, appoint } = await colonyOf(owner, moderator)
  await appoint(owner, moderator, 'moderator')
  const write = async (by: TestPerson) => (await by.ask('POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Halo' })).body.id
  // The moderator deletes a message by the owner and one of their own. The log below has just the
  // first, as deleting one's own words is no act of moderation.
  for (const author of [owner, moderator]) await moderator.ask('DELETE', `/v1/colony/messages/${await write(author)}`)
  const threads = `/v1/colony/channels/${channelId}/threads`
  // Both threads are the moderator's, but only in Ramai has somebody else written. Deleting that
  // one removes another person's words and is logged, while Sepi goes without an entry.
  for (const [name, other] of [['Sepi'], ['Ramai', owner]] as const) {
    const { id } = (await moderator.ask('POST', threads, { name, initialMessage: 'Halo' })).body
    await other?.ask('POST', `/v1/colony/threads/${id}/messages`, { content: 'Halo juga' })
    await moderator.ask('DELETE', `${threads}/${id}`)
  }

  // With this setting a request to join becomes an application that somebody has to decide on.
  await owner.ask('PUT', `/v1/colonies/${colonyId}/access`, { joinMethod: 'apply' })
  const { heard } = await guest.listen()
  const applications = `/v1/colonies/${colonyId}/applications`
  // The rejection comes first, since after an approval the guest would be a member with no reason
  // to apply again. Each round decides on the last application in the list, the one just made.
  for (const verb of ['reject', 'approve']) {
    await guest.ask('POST', '/v1/colony/colonies/join', { colonyId })
    await moderator.ask('POST', `${applications}/${(await owner.ask('GET', applications)).body.at(-1).id}/${verb}`, {})
  }
  const log = (await owner.ask('GET', `${path}/audit-log`)).body.filter(({ actorId }: AuditLogEntry) => actorId === moderator.id)
  // The newest entry comes first, so the list reads backwards through the test. The filter before
  // it drops what the owner did, such as the appointment and the change of access.
  expect(log.map((entry: AuditLogEntry) => [entry.action, entry.targetName])).toEqual([
    ['APPLICATION_APPROVE', 'Anggota'],
    ['APPLICATION_REJECT', 'Anggota'],
    ['THREAD_DELETE', 'Ramai'],
    ['MESSAGE_DELETE', 'Pemilik'],
  ])
  // Two decisions leave exactly one notification, and the live event tells the guest's open pages
  // that they now belong to the colony.
  expect((await guest.ask('GET', '/v1/community/notifications')).body).toMatchObject([{ type: 'other', colonyId, actorName: 'Uji Coba' }])
  await expect.poll(() => heard).toContainEqual(['COMMUNITY_MEMBER_UPDATED', { colonyId, userId: guest.id, role: 'member', roleId: null }])
})

test('a webhook posts where its address says, and only there', async () => {
  const [owner, , member] = await people()
  const { colonyId, channelId } = await colonyOf(owner, member)
  const other = (await owner.ask('POST', '/v1/colony/channels', { name: 'lain', colonyId })).body
  const { id, url, token } = (await owner.ask('POST', `/v1/colonies/${colonyId}/webhooks`, { name: 'Rilis', channelId })).body
  // A plain fetch without any session: the token in the address is all that the sender has to
  // show.
  const post = (address: string) => fetch(address, { method: 'POST', body: JSON.stringify({ content: 'Versi baru' }) })
  expect((await post(url)).status).toBe(200)
  // The token is valid but belongs to a webhook of another channel. The channel named in the
  // address must match it, or one token would open every channel of the colony.
  expect((await post(`${service.origin}/api/v1/community/webhook?channelId=${other.id}&token=${token}`)).status).toBe(403)
  const posted = (await member.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body
  expect(posted).toMatchObject([{ senderName: 'Rilis', senderRole: 'bot', content: 'Versi baru' }])
  expect(await member.ask('GET', `/v1/colonies/${colonyId}/webhooks`)).toMatchObject({ status: 403 })

  const webhook = `/v1/colonies/${colonyId}/webhooks/${id}`
  // The second request moves the webhook to where it already is. Nothing changes, so the log gets
  // one WEBHOOK_UPDATE; with two, WEBHOOK_CREATE would no longer be among the three newest
  // entries.
  for (const channel of [other.id, other.id]) await owner.ask('PUT', webhook, { channelId: channel })
  await owner.ask('DELETE', webhook)
  const log = (await owner.ask('GET', `/v1/colony/colonies/${colonyId}/audit-log`)).body
  expect(log.slice(0, 3).map((entry: AuditLogEntry) => [entry.action, entry.targetName, entry.details])).toEqual([
    ['WEBHOOK_DELETE', 'Rilis', { channelName: 'lain' }],
    ['WEBHOOK_UPDATE', 'Rilis', { channelName: 'lain' }],
    ['WEBHOOK_CREATE', 'Rilis', { channelName: 'umum' }],
  ])
  // Whoever reads the log could post with the token, so it mustn't appear in any entry, not even
  // within the details.
  expect(JSON.stringify(log)).not.toContain(token)
})

test('nothing is posted where no messages are shown, also by a webhook from before', async () => {
  const [owner] = await people()
  const { colonyId, channelId } = await colonyOf(owner)
  const make = async (type: string) => (await owner.ask('POST', '/v1/colony/channels', { name: type, type, colonyId })).body.id
  const webhooks = `/v1/colonies/${colonyId}/webhooks`
  // Made while the channel still takes messages, for the last part of the test, in which the
  // channel changes its type under an existing webhook.
  const { id, url } = (await owner.ask('POST', webhooks, { name: 'Rilis', channelId })).body
  // Tries four ways to bring messages into a channel: a new webhook there, a post under the name
  // of a bot, an ordinary message, and moving the existing webhook. Each goes by its own route, so
  // each needs the check.
  const statuses = async (place: string) => {
    const answers = [
      await owner.ask('POST', webhooks, { name: 'Lain', channelId: place }),
      await owner.ask('POST', '/v1/colony/webhook', { channelId: place, botName: 'Uji', content: 'Halo' }),
      await owner.ask('POST', `/v1/colony/channels/${place}/messages`, { content: 'Halo' }),
      await owner.ask('PUT', `${webhooks}/${id}`, { channelId: place }),
    ]
    // Puts the webhook back, so that the next type starts from the same state and the address used
    // at the end still fits its channel.
    await owner.ask('PUT', `${webhooks}/${id}`, { channelId })
    return answers.map(({ status }) => status)
  }
  for (const type of ['forum', 'kanban']) expect(await statuses(await make(type))).toEqual([422, 422, 422, 422])
  for (const type of ['announcement', 'voice', 'stage']) expect(await statuses(await make(type))).toEqual([200, 200, 200, 200])

  await owner.ask('PUT', `/v1/colony/channels/${channelId}`, { type: 'forum' })
  // The webhook was valid when it was made, so the type has to be checked again with each post.
  // Checking at creation alone would let this message into a forum, where nobody would see it.
  const refused = await fetch(url, { method: 'POST', body: JSON.stringify({ content: 'Versi baru' }) })
  expect([refused.status, (await refused.json()).message]).toEqual([422, 'Forum dan papan tidak menampilkan pesan. Pilih channel lain.'])
  expect((await owner.ask('GET', `/v1/colony/channels/${channelId}/messages`)).body).toEqual([])
  // Renaming and deleting put no message anywhere, so they still work while the webhook points to
  // a forum. Otherwise nobody could tidy it up.
  expect(await owner.ask('PUT', `${webhooks}/${id}`, { name: 'Kabar' })).toMatchObject({ status: 200 })
  expect(await owner.ask('DELETE', `${webhooks}/${id}`)).toMatchObject({ status: 200 })
})
