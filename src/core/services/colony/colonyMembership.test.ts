/*
 * Follows a user into and out of colonies and checks which colonies, channels and messages stay on
 * the device. Joining is tried by id, invite code and mail domain, leaving with and without the
 * service's consent. Some tests change the fake service's replies midway, so that work begun
 * without an answer meets one later. The last tests cover the colony list, the directory and
 * finding a person to invite.
 */
import { beforeEach, expect, test } from 'vitest'
import { loadStoredChannels, loadStoredColonies, saveStoredChannels, saveStoredColonies } from '../../localCache'
import { changeMessages, messagesOf } from '../../messageCache'
import { colonyShelf } from '../../outbox/colonyShelf'
import { sendWaiting } from '../../outbox/outbox'
import { threadMessageShelf } from '../../outbox/threadShelves'
import type { Channel, Colony } from '../../records'
import { writeItem } from '../../storage'
import { fakeService, refuse } from '../../testing/fakeService'
import { signIn } from '../../testing/signIn'
import { listen } from '../../windowEvents'
import { channelsApi } from '../channelsApi'
import { colonyMembership } from './colonyMembership'
import { colonyRecords } from './colonyRecords'

const kebun: Colony = { id: 'hub_kebun', name: 'Kebun', role: 'owner', membersCount: 3, onlineCount: 1, inviteCode: 'KEBUN1' }
/**
 * It has no role, so the 'member' that joining adds can be seen, and joining by mail domain
 * doesn't take the user to be in it already.
 */
const dapur: Colony = { id: 'hub_dapur', name: 'Dapur', membersCount: 9, onlineCount: 2 }
const { joinColony, joinHub, getInvite, checkAndAutoJoinSSO, leaveColony, inviteMemberByUsername } = colonyMembership
const storedIds = () => loadStoredColonies().map(({ id }) => id)

beforeEach(() => {
  signIn()
  saveStoredColonies([kebun])
})

test('a joined colony is kept as a member, a colony of an invite as the service gives it', async () => {
  fakeService({ 'POST /v1/colony/colonies/join': { colony: dapur } })
  expect(await joinColony('hub_dapur')).toEqual(dapur)
  expect(loadStoredColonies()).toEqual([kebun, { ...dapur, role: 'member' }])
  saveStoredColonies([kebun])
  expect(await joinHub('DAPUR1')).toEqual(dapur)
  expect(loadStoredColonies()).toEqual([kebun, dapur])
})

// In the third row the code becomes an id by putting 'hub_' before it: 'kebun' finds 'hub_kebun'.
// In the last row the code matches nothing stored, and the id from the caller decides.
test.each([
  ['its own code', 'KEBUN1', undefined],
  ['its id', 'hub_kebun', undefined],
  ['its id without the beginning', 'kebun', undefined],
  ['the colony that the caller names', 'LAIN01', 'hub_kebun'],
])('an invite to a colony that is here already sends nothing: %s', async (_what, code, colonyId) => {
  const { sent } = fakeService()
  expect(await joinHub(code, colonyId)).toEqual(kebun)
  expect(sent).toEqual([])
})

test('without an answer a placeholder stands for the colony', async () => {
  fakeService()
  expect(await joinColony('hub_kebun')).toEqual(kebun)
  expect(await joinColony('hub_dapur')).toMatchObject({ name: 'Colony Komunitas', initials: 'CK', role: 'member' })
  expect(await joinHub('PASAR1')).toMatchObject({ id: 'hub_PASAR1', name: 'Colony Komunitas', inviteCode: 'PASAR1' })
  expect(storedIds()).toEqual(['hub_kebun', 'hub_dapur', 'hub_PASAR1'])
  // The preview's name is made from the first four characters of the code, and its id from the
  // whole code.
  expect(await getInvite('XYZW99')).toMatchObject({ id: 'hub_XYZW99', name: 'Colony #XYZW', membersCount: 2 })
})

test('a colony joined by mail domain is kept once, as it was named last', async () => {
  // The same id comes twice. The returned list keeps both, but keepColonies collects records in a
  // Map by id, where the later one replaces 'Lama'.
  const joinedColonies = [{ ...dapur, name: 'Lama' }, dapur]
  fakeService({ 'POST /v1/colony/sso/auto-join': { success: true, joinedColonies } })
  expect(await checkAndAutoJoinSSO('ayu@kebun.test', {})).toEqual(joinedColonies)
  expect(loadStoredColonies()).toEqual([kebun, { ...dapur, role: 'member' }])
})

test.each([
  ['nothing new', { success: true, joinedColonies: [] }],
  ['a refusal', refuse(403)],
])('%s is final: colonies of the mail domain are not joined again', async (_what, reply) => {
  saveStoredColonies([{ ...dapur, allowedEmailDomains: ['kebun.test'] }])
  fakeService({ 'POST /v1/colony/sso/auto-join': reply })
  expect(await checkAndAutoJoinSSO('ayu@kebun.test', {})).toEqual([])
  // Joining here on the device would raise the count to 10, as the next test shows; 9 proves that
  // an empty list and a refusal both stop that fallback.
  expect(loadStoredColonies()[0]?.membersCount).toBe(9)
})

test.each([
  ['a domain written with capitals and "@"', { allowedEmailDomains: [' @Kebun.Test '] }, 1],
  ['another domain', { allowedEmailDomains: ['pasar.test'] }, 0],
  ['a colony that has switched this off', { allowedEmailDomains: ['kebun.test'], ssoEnabled: false }, 0],
  ['a colony that the user is in', { allowedEmailDomains: ['kebun.test'], role: 'admin' as const }, 0],
])('joining by mail domain without an answer: %s', async (_what, settings, joined) => {
  saveStoredColonies([{ ...dapur, ...settings }])
  fakeService()
  expect(await checkAndAutoJoinSSO('ayu@KEBUN.test', {})).toHaveLength(joined)
  expect(loadStoredColonies()[0]?.membersCount).toBe(9 + joined)
})

test('whoever leaves lands in the home colony once the lists have changed', async () => {
  fakeService({ 'POST /v1/colony/colonies/hub_kebun/leave': { success: true } })
  const heard: string[] = []
  const stops = [
    listen('quorvane_colonies_changed', () => heard.push('colonies')),
    listen('quorvane_channels_changed', () => heard.push('channels')),
    listen('quorvane_switch_colony', (colonyId) => heard.push(colonyId)),
  ]
  await leaveColony('hub_kebun')
  stops.forEach((stop) => void stop())
  // The switch comes last, so whoever reacts to it finds lists that no longer hold the colony. The
  // exact match also proves that each event is sent once.
  expect(heard).toEqual(['colonies', 'channels', 'quorvane'])
  expect(storedIds()).not.toContain('hub_kebun')
})

test('whoever can not leave is still there', async () => {
  const path = 'POST /v1/colony/colonies/hub_kebun/leave'
  const service = fakeService({ [path]: refuse(403, 'Pemilik tidak bisa keluar.') })
  expect(await leaveColony('hub_kebun')).toMatchObject({ success: false, message: 'Pemilik tidak bisa keluar.' })
  // A 503 counts as no answer, unlike the 403 before it, yet leaving isn't done on the device in
  // either case.
  service.replies[path] = refuse(503)
  expect(await leaveColony('hub_kebun')).toMatchObject({ success: false, isUnanswered: true })
  expect(storedIds()).toContain('hub_kebun')
})

test('an invite that has expired during an outage says so in the colony that waits for it', async () => {
  const service = fakeService()
  await joinHub('KODE01')
  // The placeholder from joinHub waits on the shelf. Sending it now meets a real refusal, which
  // marks the stored colony instead of removing it, so the user can read why.
  service.replies['POST /v1/colony/colonies/join'] = refuse(410, 'Undangan ini sudah kedaluwarsa.')
  await sendWaiting(colonyShelf)
  expect(loadStoredColonies()[1]).toMatchObject({ inviteCode: 'KODE01', delivery: 'refused', refusal: 'Undangan ini sudah kedaluwarsa.' })
})

test('a colony that waits goes with its channels and with what was written in them', async () => {
  const { sent } = fakeService()
  const { id: colonyId } = (await colonyRecords.createColony({ name: 'Pondok' })) as Colony
  const { id } = (await channelsApi.createChannel({ name: 'teras', colonyId })) as Channel
  changeMessages(id, () => [
    { id: 'm', channelId: id, senderId: 'ayu', senderName: 'Ayu', content: 'halo', createdAt: '', delivery: 'waiting', authorId: 'ayu' },
  ])
  expect(await leaveColony(colonyId)).toMatchObject({ success: true })
  expect([storedIds(), loadStoredChannels(), messagesOf(id)]).toEqual([['hub_kebun'], [], []])
  // The service has not confirmed this colony, so there is nothing to leave there: leaving
  // succeeds on the device alone, although a colony the service knows needs its answer.
  expect(sent.some(({ request }) => request.endsWith('/leave'))).toBe(false)
})

test('whoever leaves a colony leaves behind what somebody else, whose session has ended here, still has waiting in it', async () => {
  fakeService({ 'POST /v1/colony/colonies/hub_kebun/leave': { success: true } })
  const of = (authorId: string) => ({ id: authorId, delivery: 'waiting' as const, authorId })
  const word = { channelId: 'umum', senderId: '', senderName: '', content: 'halo', createdAt: '' }
  // The spread makes 'bima' the id of gudang, so the ids compared at the end name whoever is
  // waiting. Leaving removes umum and its sent message, but gudang and Bima's words stay, even
  // those in the removed umum.
  const [umum, gudang] = [
    { id: 'umum', name: 'umum', colonyId: 'hub_kebun' },
    { ...of('bima'), name: 'gudang', colonyId: 'hub_kebun' },
  ]
  saveStoredChannels([umum, gudang])
  // dropColony hands over just the channel id, and this record is what ties thread 't' to umum.
  writeItem('quorvane_threads', [{ id: 't', channelId: 'umum', name: 'Bibit', createdAt: '' }], 'umum')
  changeMessages('umum', () => [
    { ...word, id: 'sent' },
    { ...word, ...of('bima') },
    { ...word, ...of('ayu') },
  ])
  threadMessageShelf('t').write(() => [
    { ...word, ...of('bima'), threadId: 't' },
    { ...word, ...of('ayu'), threadId: 't' },
  ])

  await leaveColony('hub_kebun')
  const left = [loadStoredChannels(), messagesOf('umum'), threadMessageShelf('t').read()]
  expect(left.map((list) => list.map(({ id }) => id))).toEqual([['bima'], ['bima'], ['bima']])
})

test('a colony joined while the list was under way stays in it, and the home colony leads', async () => {
  const service = fakeService({
    'GET /v1/colony/colonies': async () => {
      // The join finishes while the list is still being fetched, and the list that follows lacks
      // hub_dapur. Replacing the store with that answer, or with a copy read before the request,
      // would lose the new colony.
      await joinColony('hub_dapur')
      return [kebun]
    },
    'POST /v1/colony/colonies/join': { colony: dapur },
  })
  // The text 'undefined' is not taken as a user id: the request below carries that of the
  // signed-in user.
  await colonyRecords.getColonies('undefined')
  expect(storedIds()).toEqual(['quorvane', 'hub_kebun', 'hub_dapur'])
  expect(service.sent[0]?.request).toBe('GET /v1/colony/colonies?userId=ayu&email=ayu%40quorvane.test')
})

test('the directory shows public colonies only', async () => {
  // One colony for each reason to be hidden; the home colony carries no flag and is known by its
  // id. A colony with neither flag, like dapur, counts as public.
  const hidden = [
    { ...dapur, isPublic: false },
    { ...dapur, visibility: 'private' },
    { id: 'quorvane', name: 'Pesan Langsung' },
  ]
  fakeService({ 'GET /v1/colony/colonies/discover': [...hidden, dapur] })
  expect(await colonyRecords.loadDiscoverColonies()).toEqual([dapur])
})

test.each([
  ['@Reza_K', 'reza'],
  ['sari dewi', 'sari'],
  ['sari@', 'sari'],
  ['rk', 'rk'],
  [' @ ', undefined],
  ['nobody', undefined],
])('%j finds %s', async (text, id) => {
  // 'rk' must find Rika although Reza comes first: one pass that took the first person with any
  // match would stop at his address. For ' @ ' nothing is left to search for, and empty text must
  // not match everybody, as it would in a test of beginnings.
  const people = [
    { id: 'reza', name: 'Reza', username: 'reza_k', email: 'rk@kebun.test' },
    { id: 'sari', name: 'Sari Dewi', username: 'sdewi', email: 'sari@kebun.test' },
    { id: 'rk', name: 'Rika', username: 'RK', email: 'rika@kebun.test' }, // Reza's address begins like her name
  ]
  fakeService({ 'GET /v1/colony/members': people })
  const answer = await inviteMemberByUsername('hub_kebun', text)
  expect(answer.found && answer.user.id).toBe(id ?? false)
})
