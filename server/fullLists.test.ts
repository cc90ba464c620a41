// @vitest-environment node
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import Database from 'libsql'
import { afterAll, expect, test, vi } from 'vitest'
import { newGroup } from './channelRecord'
import type { StoredEvent, StoredNotification } from './store/rows'
import { openStore } from './store/Store'
import { startColony, startTestService } from './testService'

// Fills lists up to their limits and checks where reading or adding stops, and who still gets
// through. Some tests open a store on a folder directly. Others start the service and write rows
// into its database file over a second connection, so that thousands of entries need no requests
// and pass none of the service's checks. The heap limit is fixed so that what is worked out from
// it does not change with the machine; vi.mock is hoisted above the imports, so the store meets
// the fixed value from the start.
vi.mock('node:v8', () => ({ getHeapStatistics: () => ({ heap_size_limit: 400_000_000 }) }))

const folders: string[] = []
const newFolder = () => {
  const folder = mkdtempSync(join(tmpdir(), 'quorvane-'))
  folders.push(folder)
  return folder
}
afterAll(() => {
  for (const folder of folders) rmSync(folder, { recursive: true })
})

test('what a request reads in lists is weighed together before it is read; a list that others fill ends earlier', () => {
  const store = openStore(newFolder())
  // Thirty events of 900,000 characters make 27 million for one colony and 54 million for both;
  // the room for one transaction lies in between.
  const long = 'x'.repeat(900_000)
  store.transaction(() => {
    for (const place of Array(60).keys()) {
      const colonyId = place % 2 ? 'satu' : 'dua'
      store.events.add({ id: `evt_${place}`, colonyId, description: long } as unknown as StoredEvent)
      store.notifications.add({ id: `ntf_${place}`, userId: 'ani', summary: long } as unknown as StoredNotification)
    }
  })
  // The colonies are read inside one transaction because the weight adds up there: two calls with
  // one colony each pass, one call with both throws.
  const read = (...colonyIds: string[]) => store.transaction(() => colonyIds.flatMap((colonyId) => store.events.find({ colonyId })).length)
  expect([read('satu'), read('dua')]).toEqual([30, 30])
  expect(() => read('satu', 'dua')).toThrow('Kiriman ini terlalu besar.')
  const ids = store.notifications.history({ userId: 'ani' }).map(({ id }) => id)
  // The history ends early instead of throwing, and the newest entries stay: 59 down to 38 are 22
  // entries, or 19.8 million characters.
  expect([ids.length, ids[0], ids.at(-1)]).toEqual([22, 'ntf_59', 'ntf_38'])
  store.close()
})

test('groups are found by whoever is in them, also those of an older data file', () => {
  const folder = newFolder()
  const before = openStore(folder)
  const group = before.channels.add(newGroup('gdm-lama', { name: 'Lama', description: '' }, ['ani', 'budi']))
  before.close()
  const disk = new Database(join(folder, 'quorvane.db'))
  // Without this table and its triggers, opening the file again has to create them and fill the
  // table from the channels already stored.
  disk.exec('DROP TRIGGER groupAdded; DROP TRIGGER groupChanged; DROP TRIGGER groupRemoved; DROP TABLE groupPeople')
  disk.close()

  const store = openStore(folder)
  const groupsOf = () => ['ani', 'budi', 'cici'].map((userId) => store.groupsOf(userId).map(({ id }) => id))
  expect(groupsOf()).toEqual([['gdm-lama'], ['gdm-lama'], []])
  // Tries the triggers made on reopening: Budi leaves the group and Cici comes in, so both of
  // their lists must change.
  store.channels.put({ ...group, dmUserIds: ['ani', 'cici'] })
  expect(groupsOf()).toEqual([['gdm-lama'], [], ['gdm-lama']])
  store.channels.remove({ id: group.id })
  expect(groupsOf()).toEqual([[], [], []])
  store.close()
})

test('one person fills no list of others: their plans in a colony, public colonies and groups have an end', async () => {
  const dataFolder = newFolder()
  const service = await startTestService({ dataFolder })
  const [ani, budi] = await service.people('Ani Penuh', 'Budi Biasa')
  const { colonyId, channelId } = await startColony(budi, ani)
  const disk = new Database(join(dataFolder, 'quorvane.db'))
  // Counts from 1 to the given number inside SQLite and inserts one row for each, with ids such as
  // events_1. The id is also set in the JSON, so that column and record agree.
  const fill = (table: string, count: number, record: object) => {
    const places = `WITH RECURSIVE places(at) AS (SELECT 1 UNION ALL SELECT at + 1 FROM places WHERE at < ${count})`
    const made = `SELECT '${table}_' || at, json_set(?, '$.id', '${table}_' || at) FROM places`
    disk.prepare(`${places} INSERT INTO ${table} (id, record) ${made}`).run([JSON.stringify(record)])
  }
  const card = { title: 'Tenda', channelId, colonyId }
  const event = { title: 'Rapat', startTime: '2030-01-01T10:00:00Z', colonyId }
  const statusOf = async (person: typeof ani, path: string, body: object) => (await person.ask('POST', path, body)).status
  const [events, cards] = ['/v1/community/calendar/events', '/v1/community/assignments']

  fill('events', 4999, { colonyId, creatorId: ani.id, type: 'meeting', title: 'Rapat', startTime: event.startTime, attendeeIds: [] })
  // The requests run one after another, since the first has to take the last place: 4999 events
  // and one card make 5000. Cards and events share this room, so a second card and a further event
  // are both refused.
  expect([await statusOf(ani, cards, card), await statusOf(ani, cards, card), await statusOf(ani, events, event)]).toEqual([200, 422, 422])
  expect([await statusOf(budi, events, event), await statusOf(budi, cards, card)]).toEqual([200, 200])
  expect(await statusOf(ani, events, { ...event, colonyId: 'quorvane' })).toBe(200)
  expect((await budi.ask('GET', events)).body).toHaveLength(5000)

  // These are nearly four million characters given by Ani. Budi cannot lengthen one of her cards
  // by 100 characters, yet can still add a card of his own.
  fill('assignments', 400, { colonyId, channelId, givenBy: ani.id, assigneeId: '', title: '', description: 'x'.repeat(9900), tags: [] })
  const longer = { description: 'x'.repeat(10_000) }
  expect(await budi.ask('PUT', `${cards}/assignments_1`, longer)).toMatchObject({ status: 422 })
  expect(await statusOf(budi, cards, card)).toBe(200)

  const colonies = '/v1/colony/colonies'
  fill('colonies', 99, { ownerId: ani.id, isPublic: true, name: 'Penuh' })
  const found = async (isPublic: boolean) => ani.ask('POST', colonies, { name: 'Satu Lagi', isPublic })
  expect([(await found(true)).status, (await found(true)).status]).toEqual([200, 422])
  const { body: hidden } = await found(false)
  // With 100 public colonies reached, neither opening a hidden one nor being made owner of another
  // gets past the limit.
  expect(await ani.ask('PUT', `${colonies}/${hidden.id}`, { isPublic: true })).toMatchObject({ status: 422 })
  expect(await budi.ask('PUT', `${colonies}/${colonyId}/members/${ani.id}/role`, { role: 'owner' })).toMatchObject({ status: 422 })

  fill('channels', 500, { colonyId: 'quorvane', isGroupDm: true, founderId: ani.id, dmUserIds: [budi.id], permissionOverwrites: [] })
  // Budi is in the 500 groups too, but Ani founded them. The same body is refused for her and
  // accepted for him, so being in a group uses up none of his room.
  const group = { id: 'gdm-satu-lagi', name: '', isGroupDm: true, dmUserIds: [budi.id, ani.id] }
  expect(await statusOf(ani, '/v1/colony/channels', group)).toBe(422)
  expect(await statusOf(budi, '/v1/colony/channels', group)).toBe(200)
  disk.close()
})

test('an older data file may hold more than there is room for now: its owners can still make that smaller', async () => {
  const dataFolder = newFolder()
  const service = await startTestService({ dataFolder })
  const [budi, ani] = await service.people('Budi Lama', 'Ani Lama')
  const { channelId } = await startColony(budi, ani)
  const rules = Array.from({ length: 1500 }, (_, place) => ({
    id: `usr_${place}`,
    type: 'member',
    name: '',
    allow: ['VIEW_CHANNEL'],
    deny: [],
  }))
  const disk = new Database(join(dataFolder, 'quorvane.db'))
  const write = `UPDATE channels SET record = json_set(record, '$.permissionOverwrites', json(?)) WHERE id = ?`
  disk.prepare(write).run([JSON.stringify(rules), channelId])
  const copy = `INSERT INTO channels (id, record) SELECT ?1, json_set(record, '$.id', ?1) FROM channels WHERE id = ?2`
  // The copies keep the colonyId of the first channel, so this colony now holds 41 channels with
  // 1500 rules each.
  for (const place of Array(40).keys()) disk.prepare(copy).run([`ch_${place}`, channelId])
  disk.close()

  const path = `/v1/colony/channels/${channelId}`
  const rule = { type: 'member', name: '', allow: [], deny: ['VIEW_CHANNEL'] }
  expect(await budi.ask('PUT', `${path}/permissions/usr_baru`, rule)).toMatchObject({ status: 413 })
  // Replacing a rule under an id that is already there adds no entry, unlike usr_baru above, so it
  // goes through although the list is too long.
  expect(await budi.ask('PUT', `${path}/permissions/usr_1`, rule)).toMatchObject({ status: 200 })
  expect(await budi.ask('DELETE', `${path}/permissions/usr_2`)).toMatchObject({ status: 200 })
  expect(await budi.ask('PUT', path, { name: 'x' })).toMatchObject({ status: 200 })
  expect(await budi.ask('PUT', path, { description: 'Lebih panjang' })).toMatchObject({ status: 422 })
})
