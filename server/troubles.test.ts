// @vitest-environment node
import { copyFileSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Database from 'libsql'
import { io } from 'socket.io-client'
import { afterEach, expect, test, vi } from 'vitest'
import { createService } from './createService'
import { openStore } from './store/Store'

/**
 * Puts a real service, or once only its store, through trouble: restarts, a full disk, damaged
 * keys, a clock set back, records as older data had them. A test takes a fresh folder, starts a
 * service on it, speaks to it over HTTP or sockets, and often opens the same database file beside
 * it to plant or inspect rows. What must survive a restart is tried by closing the service and
 * starting another on the same folder. Tests close their services themselves, because the folders
 * are deleted right after.
 */
const folders: string[] = []
const newFolder = () => {
  const folder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  folders.push(folder)
  return folder
}
afterEach(() => {
  // Taking the folders out with splice empties the list as well; otherwise the hook of the next
  // test would try to delete them again, and rmSync throws for a path that is gone.
  for (const folder of folders.splice(0)) rmSync(folder, { recursive: true })
})

/**
 * Leaves closing to the caller, unlike the helper of the other tests, so that one test can stop a
 * service and start the next on the same data. Port 0 lets the system choose a free port, which is
 * known only once the server listens.
 */
async function start(dataFolder: string) {
  const { server, close } = createService({ dataFolder, devSignIn: true })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const ask = async (token: string, method: string, path: string, body?: object) => {
    const headers = { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` }
    // Without a body JSON.stringify gives undefined and fetch sends none, which GET needs. A
    // refusal doesn't throw here: tests compare its status.
    const answer = await fetch(`${origin}/api${path}`, { method, headers, body: JSON.stringify(body) })
    return { status: answer.status, body: await answer.json() }
  }
  const signIn = async (id: string): Promise<string> => (await ask('', 'POST', '/v1/authn/dev/login', { id })).body.token
  return { origin, ask, signIn, close }
}

test('what can’t be stored while another program writes fails alone: later news reach people', () => {
  const store = openStore(newFolder())
  const tell = vi.fn()
  // A closed store makes the transaction throw without a second program that holds the database.
  store.close()
  expect(() => store.transaction(() => undefined)).toThrow()
  store.afterwards(tell)
  // Nothing is awaited, so the callback must have run before afterwards returned. A store that
  // still believed itself inside the failed transaction could keep such news back.
  expect(tell).toHaveBeenCalled()
})

test('the face of a deleted account leaves the audit log, also where older entries don’t say whose it is', async () => {
  const dataFolder = newFolder()
  const service = await start(dataFolder)
  const disk = new Database(join(dataFolder, 'quorvane.db'))
  const { ask } = service
  const [leaving, namesake] = [await service.signIn('usr_dev_agent_1'), await service.signIn('usr_dev_agent_2')]
  // Leaves one COLONY_CREATED entry in the audit log, under a name that both people bear and with
  // the face they have at that moment. The name alone therefore can't tell whose entry it is.
  const found = async (token: string, face: string) => {
    await ask(token, 'PATCH', '/v1/users/me', { firstName: 'Sari', lastName: '' })
    await ask(token, 'PUT', '/v1/users/me/profile', { avatarUrl: face })
    const { body: colony } = await ask(token, 'POST', '/v1/colony/colonies', { name: 'Uji Coba', isPublic: true })
    await ask(namesake, 'POST', '/v1/colony/colonies/join', { colonyId: colony.id }) // and has it when its founder goes
  }
  await found(leaving, 'lama.png')
  await found(namesake, 'teman.png')
  // Makes the two entries so far look old, with no actor in them. The third, with baru.png, is
  // written afterwards and keeps its actorId, so the deletion meets both kinds.
  disk.exec(`UPDATE auditLog SET record = json_remove(record, '$.actorId')`)
  await found(leaving, 'baru.png')
  // By now the account wears baru.png; this list is what still ties lama.png to it.
  await ask(leaving, 'PUT', '/v1/users/me/profile', { recentAvatars: ['lama.png'] })
  await ask(leaving, 'DELETE', '/v1/users/me', {})
  const faces = disk.prepare(`SELECT record ->> 'actorAvatar' AS face FROM auditLog WHERE record ->> 'action' = 'COLONY_CREATED'`).all([])
  // The first entry is recognised without an actorId, the third has one, and the second keeps its
  // face although it has the same name and no actorId either.
  expect(faces).toEqual([{ face: null }, { face: 'teman.png' }, { face: null }])
  disk.close()
  await service.close()
})

test('what an older version has left open behind people who were put out is closed by the next start, and nothing else', async () => {
  const dataFolder = newFolder()
  const before = await start(dataFolder)
  const { ask, signIn } = before
  const [owner, banned, guest] = [await signIn('usr_dev_admin'), await signIn('usr_dev_agent_1'), await signIn('usr_dev_agent_2')]
  const { id: colonyId, inviteCode } = (await ask(owner, 'POST', '/v1/colony/colonies', { name: 'Uji Coba' })).body
  const colony = `/v1/colony/colonies/${colonyId}`
  await ask(banned, 'POST', '/v1/colony/colonies/join', { inviteCode })
  const linkOf = async (token: string) => (await ask(token, 'POST', `${colony}/invites`, { maxUses: 0, expiresAt: null })).body.code
  // One link by the person about to be put out and one by the owner: the first has to stop
  // working, the second has to go on.
  const [closed, open] = [await linkOf(banned), await linkOf(owner)]
  await ask(banned, 'POST', `${colony}/invite-user`, { targetUserId: 'usr_dev_agent_2' })
  const allow = (id: string) => ({ id, type: 'member', name: id, allow: ['VIEW_CHANNEL'], deny: [] })
  // The guest is allowed into the private channel without being a member of the colony; the
  // owner's entry is there to show that rightful ones stay.
  const permissionOverwrites = [allow('usr_dev_agent_2'), allow('usr_dev_admin')]
  const council = (await ask(owner, 'POST', '/v1/colony/channels', { name: 'dewan', colonyId, isPrivate: true, permissionOverwrites })).body
  await before.close()

  const disk = new Database(join(dataFolder, 'quorvane.db'))
  // Deleting the row by hand, with the service stopped, takes only the membership away. The link
  // and the invitation of that person stay behind, for the next start to find.
  disk.exec(`DELETE FROM members WHERE id = '${colonyId}:usr_dev_agent_1'`)
  // Both bear the same full name and were there long before the ban, so nothing decides which of
  // them ban_4 means.
  const twins = ['usr_kembar_1', 'usr_kembar_2'].map((id) => ({ id, username: id, firstName: 'Si', lastName: 'Kembar', createdAt: '2020' }))
  for (const twin of twins) disk.prepare('INSERT INTO accounts (id, record) VALUES (?, ?)').run([twin.id, JSON.stringify(twin)])
  const now = new Date().toISOString()
  // These bans hold names where an id belongs. The first two mean the same account, once by
  // username and once by full name.
  for (const [id, userId, createdAt] of [
    ['ban_1', '@Agent_Alpha', now],
    ['ban_2', 'AI Agent Alpha', now],
    ['ban_3', '@Agent_Beta', '2020-01-01T00:00:00.000Z'], // who bears this name now wasn't here then
    ['ban_4', 'Si Kembar', now],
  ]) {
    const ban = { id, colonyId, userId, userName: userId, userEmail: '', reason: '', createdAt }
    disk.prepare('INSERT INTO bans (id, record) VALUES (?, ?)').run([id, JSON.stringify(ban)])
  }
  disk.close()

  // The first start does the closing. What follows is checked only after a second one, so
  // repeating it must neither undo nor add anything.
  await (await start(dataFolder)).close()
  const after = await start(dataFolder) // a second time changes nothing
  const enter = async (token: string, code: string) =>
    (await after.ask(token, 'POST', '/v1/colony/colonies/join', { inviteCode: code })).status
  const bans = (await after.ask(owner, 'GET', `${colony}/bans`)).body.map(({ userId }: { userId: string }) => userId)
  // Four bans have become three: ban_1 and ban_2 merged under the id of their account, while the
  // ambiguous and the too old one keep their text. The order is the reverse of insertion, not that
  // of createdAt, or the ban of 2020 would come last.
  expect(bans).toEqual(['Si Kembar', '@Agent_Beta', 'usr_dev_agent_1'])
  expect((await after.ask(guest, 'GET', '/v1/colony/server-invitations')).body).toEqual([])
  // The ban now holds for the account itself (403), the link of the banned person is gone (404),
  // and the owner's link still lets the guest in (200).
  expect([await enter(banned, open), await enter(guest, closed), await enter(guest, open)]).toEqual([403, 404, 200])
  // The guest has just become a member, and the permission from before must not open the private
  // channel to them now.
  expect((await after.ask(guest, 'GET', `/v1/colony/channels?colonyId=${colonyId}`)).body).toEqual([])
  expect((await after.ask(owner, 'GET', `/v1/colony/channels/${council.id}/permissions`)).body).toContainEqual(allow('usr_dev_admin'))
  await after.ask(owner, 'DELETE', `${colony}/bans/usr_dev_agent_1`)
  // Lifting the ban doesn't bring the link back: it was removed, not merely blocked.
  expect([await enter(banned, closed), await enter(banned, open)]).toEqual([404, 200])
  await after.close()
})

test('people go on reading when the disk is full', async () => {
  const dataFolder = newFolder()
  const service = await start(dataFolder)
  const token = await service.signIn('usr_dev_agent_1')
  const disk = new Database(join(dataFolder, 'quorvane.db'))
  // A session last active years ago gives the service a reason to write when it is next used. This
  // has to come before the trigger, which would abort this update too.
  disk.exec(`UPDATE sessions SET record = json_set(record, '$.lastActive', '2020-01-01T00:00:00.000Z')`)
  // Stands in for a full disk: updates of sessions fail with that message, while reading still
  // works.
  disk.exec(`CREATE TRIGGER full BEFORE UPDATE ON sessions BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END`)
  disk.close()
  expect(await service.ask(token, 'GET', '/v1/users/me')).toMatchObject({ status: 200 })
  await service.close()
})

test('a service that stops tells nobody in a call that the others have left', async () => {
  const service = await start(newFolder())
  const channelId = 'dm-usr_dev_agent_1-usr_dev_agent_2'
  const mediaState = { hasVideo: false, hasAudio: true, isScreenSharing: false }
  // Both sockets write into one list, so it doesn't matter which of them would have been told.
  const heard: string[] = []
  const sockets = await Promise.all(
    ['usr_dev_agent_1', 'usr_dev_agent_2'].map(async (id) => {
      const auth = { token: await service.signIn(id) }
      const socket = io(service.origin, { path: '/api/socket.io', auth, transports: ['websocket'], reconnection: false })
      socket.onAny((event) => heard.push(event))
      expect(await socket.emitWithAck('COMMUNITY_CALL_JOIN', { channelId, mediaState })).toMatchObject({ success: true })
      return socket
    }),
  )
  await service.close()
  // Only when both are disconnected can nothing more arrive, and only then does the absence of an
  // event prove something.
  await expect.poll(() => sockets.some(({ connected }) => connected)).toBe(false)
  // Shows that call events do reach the listeners; without it the next line would also hold for
  // deaf ones.
  expect(heard).toContain('COMMUNITY_CALL_USER_JOINED')
  expect(heard).not.toContain('COMMUNITY_CALL_USER_LEFT')
})

test('after a restart nobody who comes back was ever gone, and who doesn’t come back is seen to be', async () => {
  const dataFolder = newFolder()
  const before = await start(dataFolder)
  const ids = ['usr_dev_agent_1', 'usr_dev_agent_2', 'usr_dev_admin']
  const [own = '', back = '', gone = ''] = await Promise.all(ids.map(before.signIn))
  // Requests that cross make two people friends. Number 0 pairs the first person with ids[1],
  // number 1 with ids[2].
  for (const [number, token] of [back, gone].entries()) {
    await before.ask(own, 'POST', '/v1/community/friends/request', { targetUserId: ids[number + 1] })
    await before.ask(token, 'POST', '/v1/community/friends/request', { targetUserId: ids[0] })
  }
  const connect = async ({ origin }: typeof before, token: string, presence?: string) => {
    const heard: unknown[] = []
    const socket = io(origin, {
      path: '/api/socket.io',
      auth: { token, presence },
      transports: ['websocket'],
      reconnection: false,
      forceNew: true,
    })
    socket.on('COMMUNITY_FRIEND_PRESENCE', (news) => heard.push(news))
    await new Promise<void>((resolve) => socket.once('connect', resolve))
    return heard
  }
  // All three are connected when the service stops, so both friends were online at that moment.
  for (const token of [own, back, gone]) await connect(before, token)
  await before.close()

  // Set before the start, so that the timers of the new service are the faked ones. They still
  // move on with real time, which keeps connections and polling alive.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  const service = await start(dataFolder)
  const heard = await connect(service, own)
  const friends = async () => (await service.ask(own, 'GET', '/v1/community/friends')).body
  // Neither friend has come back yet, and both still count as online.
  expect(await friends()).toMatchObject([{ status: 'online' }, { status: 'online' }])
  await connect(service, back)
  vi.advanceTimersByTime(16_000)
  // After 16 seconds only the one who stayed away is reported. The list must match exactly, so any
  // news about the friend who returned in time would fail here.
  await expect.poll(() => heard).toEqual([{ userId: 'usr_dev_admin', status: 'offline' }])
  expect(await friends()).toMatchObject([{ status: 'online' }, { status: 'offline' }])
  // Announces a chosen presence that is yet to come. Until it does, or the wait is over, friends
  // go on seeing the old status.
  await connect(service, gone, 'dnd') // which never arrives
  expect(await friends()).toMatchObject([{ status: 'online' }, { status: 'offline' }])
  vi.advanceTimersByTime(16_000)
  vi.useRealTimers()
  // The wait ends without the announced choice, so the person appears as online, not as dnd.
  await expect.poll(() => heard.at(-1)).toEqual({ userId: 'usr_dev_admin', status: 'online' })
  await service.close()
})

const conversation = '/v1/colony/channels/dm-usr_dev_agent_1-usr_dev_agent_2/messages'

test('the file and the key of a stopped service hold everything, and can be put back beside what came later', async () => {
  const [folder, saved] = [newFolder(), newFolder()]
  const copy = (from: string, to: string) => {
    // Replaces these two files and leaves whatever else the folder has gathered since, which must
    // not bring later messages back.
    for (const name of ['quorvane.db', 'signing.key']) copyFileSync(join(from, name), join(to, name))
  }
  let token = ''
  const run = async (...texts: string[]) => {
    const service = await start(folder)
    // Signs in during the first run only. Later runs use the same token, so they also fail if the
    // key or the session was lost.
    token ||= await service.signIn('usr_dev_agent_1')
    for (const content of texts) await service.ask(token, 'POST', conversation, { content })
    const { body } = await service.ask(token, 'GET', conversation)
    await service.close()
    return body.map(({ content }: { content: string }) => content)
  }
  await run('satu', 'dua')
  copy(folder, saved)
  expect(await run('tiga')).toEqual(['satu', 'dua', 'tiga'])
  copy(saved, folder)
  // The message "tiga" was written after the copy and is gone, while "empat" follows directly on
  // what was saved.
  expect(await run('empat')).toEqual(['satu', 'dua', 'empat'])
  expect(await run()).toEqual(['satu', 'dua', 'empat'])
})

// The last column says whether the file must stay as it was. The whole key is "ab12" sixteen
// times, 64 characters, and its final new line neither spoils it nor gets trimmed from the file;
// "ab12" alone is replaced.
test.each([
  ['nothing', '', false],
  ['a row of zeros', '\0'.repeat(64), false],
  ['the beginning', 'ab12', false],
  ['everything and a new line', `${'ab12'.repeat(16)}\n`, true],
])('a signing key of which %s is left lets people in', async (_, left, isKept) => {
  const folder = newFolder()
  const file = join(folder, 'signing.key')
  writeFileSync(file, left)
  const service = await start(folder)
  const token = await service.signIn('usr_dev_agent_1')
  expect(await service.ask(token, 'GET', '/v1/users/me')).toMatchObject({ status: 200 })
  expect(readFileSync(file, 'utf8') === left).toBe(isKept)
  await service.close()
})

test('whoever opens a channel or answers there makes the service read no message in vain', async () => {
  const folder = newFolder()
  // Watches from before the start, to catch statements that are prepared only once, while the
  // service is being built.
  const prepare = vi.spyOn(Database.prototype, 'prepare')
  const service = await start(folder)
  const token = await service.signIn('usr_dev_agent_1')
  const { body: first } = await service.ask(token, 'POST', conversation, { clientId: 'satu', content: 'Satu' })
  // Replies to the id the service gave, to the one the client gave, and to a message that doesn't
  // exist, as each may be looked up differently.
  for (const id of [first.id, 'satu', 'tidak ada']) await service.ask(token, 'POST', conversation, { content: 'Dua', replyTo: { id } })
  for (const path of ['/v1/colony/channels', `${conversation}?limit=100`, conversation.replace('messages', 'pins')])
    expect(await service.ask(token, 'GET', path)).toMatchObject({ status: 200 })

  const asked = new Set(prepare.mock.calls.map(([sql]) => sql).filter((sql) => /^SELECT .* FROM messages WHERE/.test(sql)))
  const disk = new Database(join(folder, 'quorvane.db'))
  // Compares two counts for a statement: its conditions with a parameter, and those the query plan
  // meets through an index. With "channelId IS ? AND id > ?" that makes 2; a plan that shows only
  // "channelId=?" makes 1, so rows would be read and thrown away.
  const conditions = (sql: string) => sql.match(/ (IS|>|<=) \?/g)?.length
  const foundByIndex = (sql: string) => {
    // SQLite only explains the statement here and doesn't run it, so the bound values don't
    // matter, just their number.
    const plan = disk.prepare(`EXPLAIN QUERY PLAN ${sql}`).all(Array(sql.split('?').length - 1).fill(''))
    const steps = (plan as { detail: string }[]).map(({ detail }) => detail) // a count that ends somewhere has several
    return steps.join(' ').match(/[=<>]\?/g)?.length
  }
  // Were no statement caught, the next check would pass with nothing to look at.
  expect(asked.size).toBeGreaterThan(5)
  expect([...asked].filter((sql) => foundByIndex(sql) !== conditions(sql))).toEqual([])
  disk.close()
  await service.close()
})

test('slow mode holds nobody up after the clock has gone back', async () => {
  const service = await start(newFolder())
  const [owner, member] = [await service.signIn('usr_dev_agent_1'), await service.signIn('usr_dev_agent_2')]
  const { body: colony } = await service.ask(owner, 'POST', '/v1/colony/colonies', { name: 'Uji Coba', isPublic: true })
  await service.ask(member, 'POST', '/v1/colony/colonies/join', { colonyId: colony.id })
  const given = { name: 'pelan', colonyId: colony.id, type: 'text', slowmode: 60 }
  const { body: channel } = await service.ask(owner, 'POST', '/v1/colony/channels', given)
  const write = async () => (await service.ask(member, 'POST', `/v1/colony/channels/${channel.id}/messages`, { content: 'Halo' })).status

  // Only Date is faked, an hour ahead, so timers and the network go on as usual.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3_600_000 })
  expect([await write(), await write()]).toEqual([200, 429])
  vi.useRealTimers()
  // The last message now lies an hour in the future. Counting from it would refuse the member for
  // an hour and 60 seconds; instead one message passes, and slow mode holds again from there.
  expect([await write(), await write()]).toEqual([200, 429])
  await service.close()
})
