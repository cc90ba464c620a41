import { expect, test } from 'vitest'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { assignmentsApi } from './assignmentsApi'
import { calendarApi } from './calendarApi'
import { callLogsApi } from './callLogsApi'
import { friendsApi } from './friendsApi'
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
  signIn()
  fakeService({ '*': [] })
  expect(await load()).toEqual([])
  for (const reply of [refuse(403), { message: 'no list' }, Response.json([], { status: 500 })]) {
    fakeService({ '*': reply })
    expect(await load()).toBeNull()
  }
})

test('a record that nobody can name is passed over, the others come', async () => {
  fakeService({ '*': [null, { title: 'Tanpa id' }, { id: 'event_1', title: 'Panen' }] })
  expect(await loadCalendarEvents()).toEqual([{ id: 'event_1', title: 'Panen' }])
  expect((await membersApi.getMembers()).map(({ id }) => id)).toEqual(['event_1'])
})

test.each([
  ['taken', { id: 'card_1', title: 'Siram' }, { id: 'card_1', title: 'Siram' }],
  ['refused', refuse(403, 'Bukan papanmu.'), { success: false, message: 'Bukan papanmu.' }],
  ['unanswered', Response.json({ id: 'error_1' }, { status: 503 }), {}],
])('a change that was %s can be told from the others', async (_how, reply, answer) => {
  fakeService({ 'PUT /v1/community/assignments/card_1': reply })
  expect(await assignmentsApi.updateAssignment('card_1', { dueDate: null })).toEqual(answer)
})

test('a change that nothing sends later has failed without an answer too', async () => {
  const change = () => calendarApi.updateCalendarEvent('event_1', { title: 'Panen' })
  fakeService({ '*': refuse(403, 'Bukan jadwalmu.') })
  expect(await change()).toEqual({ success: false, message: 'Bukan jadwalmu.' })
  fakeService({ '*': Response.json({}, { status: 503 }) })
  expect(await change()).toEqual({ success: false, message: '', isUnanswered: true })
})

test('an id cannot lead a request elsewhere', async () => {
  const { sent } = fakeService()
  await calendarApi.deleteCalendarEvent('../../users/me')
  await calendarApi.deleteCalendarEvent('..')
  expect(sent.map(({ request }) => request)).toEqual(['DELETE /v1/community/calendar/events/..%2F..%2Fusers%2Fme'])
})

test('a message without a text or a call without a time still has an empty one', async () => {
  signIn()
  fakeService({ '*': [{ id: 'x' }] })
  expect(await loadCallLogs()).toMatchObject([{ id: 'x', peerName: '', timestamp: '' }])
  expect(await messagesApi.getMessages('ch_1')).toMatchObject([{ id: 'x', senderName: '', content: '' }])
})
