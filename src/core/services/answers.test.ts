/*
 * Runs loads and writes of several services against a faked service and checks how their outcomes
 * are told apart. A failed load has to give null and not an empty list, and a failed change has to
 * say whether it was refused or unanswered. The later tests follow the `clientId` that `create`
 * sends along, which must stay the same while an answer is missing and change once the wish is
 * fulfilled or too old. The ids that `create` remembers live in its module, so tests here share
 * them unless path or record differ.
 */
import { expect, test, vi } from 'vitest'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { create } from './answers'
import { assignmentsApi } from './assignmentsApi'
import { calendarApi } from './calendarApi'
import { callLogsApi } from './callLogsApi'
import { coloniesApi } from './coloniesApi'
import { friendsApi } from './friendsApi'
import { changeInvitePause } from './invitePause'
import { membersApi } from './membersApi'
import { messageRequestsApi } from './messageRequestsApi'
import { messagesApi } from './messagesApi'
import { notificationsApi } from './notificationsApi'

const { loadCalendarEvents } = calendarApi
const { loadCallLogs } = callLogsApi

test.each([
  ['events', loadCalendarEvents],
  ['tasks', assignmentsApi.loadAssignments],
  ['calls', loadCallLogs],
  ['notifications', notificationsApi.loadNotifications],
  ['friends', friendsApi.loadFriends],
  ['message requests', messageRequestsApi.loadMessageRequests],
  ['members', () => membersApi.getColonyMembers('hub_kebun')],
])('a failed load of %s is no empty list', async (_what, load) => {
  // Some of these loads need somebody signed in. The empty list comes first, to prove that null
  // below stems from the reply and not from the load itself.
  signIn()
  fakeService({ '*': [] })
  expect(await load()).toEqual([])
  // The last reply carries a proper empty list under status 500: the status has to count before
  // the body does.
  for (const reply of [refuse(403), { message: 'no list' }, Response.json([], { status: 500 })]) {
    fakeService({ '*': reply })
    expect(await load()).toBeNull()
  }
})

test('a record that nobody can name is passed over, the others come', async () => {
  // Neither null nor a record without an id can be named, so one of three entries is left.
  fakeService({ '*': [null, { title: 'Tanpa id' }, { id: 'event_1', title: 'Panen' }] })
  expect(await loadCalendarEvents()).toEqual([{ id: 'event_1', title: 'Panen' }])
  // The fake gives every path the same body, which is why a member bears the id of an event.
  expect((await membersApi.getMembers()).map(({ id }) => id)).toEqual(['event_1'])
})

test.each([
  ['taken', { id: 'event_1', title: 'Panen' }, { id: 'event_1', title: 'Panen' }],
  ['refused', refuse(403, 'Bukan jadwalmu.'), { success: false, message: 'Bukan jadwalmu.' }],
  ['unanswered', Response.json({ id: 'error_1' }, { status: 503 }), { success: false, message: '', isUnanswered: true }],
])('a change that was %s can be told from the others', async (_how, reply, answer) => {
  // Status 503 counts as silence: even a body with an id must not pass for a record, and
  // `isUnanswered` is set.
  fakeService({ 'PUT /v1/community/calendar/events/event_1': reply })
  expect(await calendarApi.updateCalendarEvent('event_1', { title: 'Panen' })).toEqual(answer)
})

test('an id cannot lead a request elsewhere', async () => {
  const { sent } = fakeService()
  await calendarApi.deleteCalendarEvent('../../users/me')
  await calendarApi.deleteCalendarEvent('..')
  // Two deletions are asked for and one request goes out. The slashes of the first id are encoded,
  // so it stays a single segment of the path; `..` has nothing to encode and must not be sent at
  // all.
  expect(sent.map(({ request }) => request)).toEqual(['DELETE /v1/community/calendar/events/..%2F..%2Fusers%2Fme'])
})

test('a message without a text or a call without a time still has an empty one', async () => {
  signIn()
  // The bare id passes `hasId`, so the record is kept and its missing fields are filled with empty
  // strings.
  fakeService({ '*': [{ id: 'x' }] })
  expect(await loadCallLogs()).toMatchObject([{ id: 'x', peerName: '', timestamp: '' }])
  expect(await messagesApi.getMessages('ch_1')).toMatchObject([{ id: 'x', senderName: '', content: '' }])
})

test('of several records whose answers were lost each is made once', async () => {
  const { sent, replies } = fakeService()
  // Both wishes are open at once under the same path. They differ in their words, so neither may
  // take over the id of the other.
  const add = () => Promise.all(['kopi', 'teh'].map((name) => create('/v1/colony/colonies/kebun/emojis', { name })))
  await add()
  // From here on the service answers, and the second round repeats the wishes of the first.
  replies['*'] = { id: 'emoji' }
  await add()
  const ids = sent.map(({ body }) => Reflect.get(Object(body), 'clientId'))
  // The requests go out in the order kopi, teh, kopi, teh: the third id must equal the first and
  // the fourth the second, which makes two different ids among four.
  expect(ids.slice(2)).toEqual(ids.slice(0, 2))
  expect(new Set(ids).size).toBe(2)
})

test.each([
  ['event', () => create('/v1/community/calendar/events', { title: 'Rapat' })],
  ['invite for a day', () => coloniesApi.createInvite('kebun', { maxUses: 0, expiresAt: new Date(Date.now() + 86_400_000).toISOString() })],
])('an %s that is made again, because the answer was lost, bears the same id; the next one has its own', async (_, make) => {
  // The clock alone is faked, so promises and real timers go on as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  const ids: string[] = []
  const answers = [() => Promise.reject(new TypeError('Failed to fetch')), () => new Response('{"id": "ev')] // the line breaks before and in the answer
  vi.stubGlobal('fetch', async (_: string, { body }: { body: string }) => {
    ids.push(JSON.parse(body).clientId)
    // Five seconds pass with each request. The expiry of the invite is worked out anew for each
    // try and so differs, yet the id has to stay.
    vi.advanceTimersByTime(5_000)
    // The first two requests fail in their own ways; from the third on there is a record, `evt_3`
    // and then `evt_4`.
    return answers[ids.length - 1]?.() ?? Response.json({ id: `evt_${ids.length}` })
  })
  for (const _ of answers) expect(await make()).toMatchObject({ success: false })
  expect(await make()).toEqual({ id: 'evt_3' })
  await make()
  vi.useRealTimers()
  // The third try succeeds and ends the wish, so the fourth request, though in the same words,
  // gets a new id.
  expect(ids).toEqual([ids[0], ids[0], ids[0], expect.not.stringMatching(`^${ids[0]}$`)])
})

test('who asks for the same hours after a lost answer gets a new record: an invite would have expired', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { sent } = fakeService()
  const invite = () => create('/v1/colony/colonies/kebun/invites', { maxUses: 3 })
  await invite()
  // Eleven minutes are more than the ten for which `create` holds on to an id.
  vi.advanceTimersByTime(11 * 60_000)
  await invite()
  vi.useRealTimers()
  expect(new Set(sent.map(({ body }) => Reflect.get(Object(body), 'clientId'))).size).toBe(2)
})

test('a pause of invitations on a dead line lets the next change have its turn', async () => {
  const line = new AbortController()
  // Every request gets this signal as its time limit, so the test decides when the line is given
  // up.
  vi.spyOn(AbortSignal, 'timeout').mockReturnValue(line.signal)
  const path = '/v1/colony/colonies/kebun/pause-invites'
  // The promise never settles by itself. The abort comes from a timer started by the POST, so the
  // GET before it has already been answered.
  fakeService({ [`GET ${path}`]: { isPaused: false }, [`POST ${path}`]: () => new Promise(() => setTimeout(() => line.abort())) })
  expect(await changeInvitePause('kebun', { isPaused: true })).toMatchObject({ success: false, isUnanswered: true })
})
