import { beforeEach, expect, test } from 'vitest'
import { getSocket } from './socket/socket'
import { beginCounting, newsIn, noteCount, noteDeleted, noteMessage, noteSeen, untold, withUnread } from './unread'
import { announce } from './windowEvents'

const at = (minute: number) => `2026-03-01T08:${String(minute).padStart(2, '0')}:00.000Z`
const unread = () => withUnread([{ id: 'kabar', name: 'kabar' }])[0]?.unreadCount ?? 0
const come = (minute: number, isRead = false) => noteMessage({ id: `m${minute}`, channelId: 'kabar', createdAt: at(minute) }, isRead)
const remove = (minute: number) => noteDeleted('kabar', `m${minute}`, at(minute))
/** The list of the service: so many after the one moment, the last of them at the other. */
const list = (unreadCount: number, readUpTo?: number, countedUpTo?: number) => {
  const moments = readUpTo !== undefined && countedUpTo !== undefined && { readUpTo: at(readUpTo), countedUpTo: at(countedUpTo) }
  return [{ id: 'kabar', name: 'kabar', unreadCount, ...moments }]
}
const load = (...answer: Parameters<typeof list>) => beginCounting(true)(list(...answer))
const emit = (event: 'connect' | 'disconnect') =>
  getSocket()
    .listeners(event)
    .forEach((handle) => void handle('transport close'))

beforeEach(() => announce('quorvane_logout'))

test('a message counts once, whether the list or the event is here first', () => {
  const answerEarly = beginCounting(true)
  const answerLate = beginCounting(true)
  come(5)
  answerEarly(list(2, 1, 4)) // counted before it was written
  expect(unread()).toBe(3)
  answerLate(list(3, 1, 5))
  expect(unread()).toBe(3)
  answerEarly(list(2, 1, 4))
  expect(unread()).toBe(3)
  come(6)
  expect(unread()).toBe(4)
})

test('a deleted message takes its mark along, but none of another one', () => {
  load(2, 3, 5)
  come(6)
  remove(2) // had been read
  expect(unread()).toBe(3)
  remove(4)
  remove(6)
  expect(unread()).toBe(1)
})

test('who reads there has seen what comes, unless something else is new to them', () => {
  load(0, 4, 4)
  come(5, true)
  expect([unread(), untold.read()]).toEqual([0, { kabar: at(5) }])
  come(6)
  come(7, true)
  expect(newsIn('kabar')).toEqual({ unreadCount: 2, after: at(5), upTo: at(7) })
  noteSeen('kabar', at(6))
  expect(unread()).toBe(1)
  noteSeen('kabar', at(7))
  expect([unread(), untold.read()]).toEqual([0, { kabar: at(7) }])
})

test('what was missed without a connection is new, also when another message comes before the list that tells of it', () => {
  load(0, 4, 4)
  emit('disconnect')
  emit('connect')
  come(7, true)
  expect(unread()).toBe(1)
  load(2, 4, 7)
  expect(newsIn('kabar')).toEqual({ unreadCount: 2, after: at(4), upTo: at(7) })
})

test('what was read without a connection stays so, and the service hears of it', () => {
  load(2, 3, 5)
  emit('disconnect')
  noteSeen('kabar', at(5))
  untold.write({}) // nobody has heard it
  emit('connect')
  load(2, 3, 5)
  expect([unread(), untold.read()]).toEqual([0, { kabar: at(5) }])
  untold.write({})
  load(0, 5, 5)
  expect(untold.read()).toEqual({})
})

test('what was deleted while nobody here could hear of it counts no more', () => {
  load(0, 4, 4)
  come(5)
  emit('disconnect')
  expect(unread()).toBe(1)
  emit('connect')
  load(0, 4, 4)
  expect(unread()).toBe(0)
})

test('what was read on another device is read here', () => {
  load(2, 3, 5)
  come(6)
  noteCount('kabar', { unreadCount: 0, readUpTo: at(6), countedUpTo: at(6) })
  expect(unread()).toBe(0)
})

test('who reads and writes knows better than an answer that comes late, unless something was missed', () => {
  load(0, 4, 4)
  const answerLate = beginCounting(true)
  come(5, true)
  const late = { unreadCount: 1, readUpTo: at(4), countedUpTo: at(6) } // the last one is this person's own
  noteCount('kabar', late)
  expect(unread()).toBe(0)
  answerLate([{ id: 'kabar', name: 'kabar', ...late }])
  expect(unread()).toBe(0)
  emit('disconnect')
  emit('connect')
  load(3, 4, 8)
  expect(unread()).toBe(3)
})

test('of a service that only counts a list counts as it stands', () => {
  load(2)
  come(5)
  expect(unread()).toBe(3)
  load(3)
  expect([unread(), newsIn('kabar').after]).toEqual([3, undefined])
  noteSeen('kabar', at(5))
  expect(unread()).toBe(0)
  untold.write({})
  load(1)
  expect([unread(), untold.read()]).toEqual([1, {}])
})
