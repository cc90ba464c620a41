/*
 * Drives the message cache through its exported calls and compares what the page sees with the
 * text in local storage. A change shows at once in `messagesOf` but reaches storage later: when
 * the timer runs out, at `flush`, or when the page closes. On that base the tests play a second
 * tab, fill the storage beyond its room and end the session, to pin down which messages may be
 * lost. Unsent ones, marked by `delivery`, are kept in all of these but a full sign-out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import * as cache from './messageCache'
import type { Message, MessagesMap } from './records'
import { writeItem } from './storage'
import { signIn } from './testing/signIn'

const key = 'quorvane_colony_messages_v3'
/**
 * A higher number is a later day, which lets a test say which message is older.
 */
const day = (n: number) => new Date(Date.UTC(2026, 0, n)).toISOString()
/**
 * Messages share one time unless a test gives another, and their content is their id.
 */
const message = (id: string, more: Partial<Message> = {}): Message => ({
  id,
  channelId: 'c',
  senderId: 'ayu',
  senderName: 'Ayu',
  content: id,
  createdAt: day(1),
  ...more,
})
/**
 * Reads the storage directly, past the cache, so a change that is still waiting to be written
 * doesn't show here.
 */
const stored = (): MessagesMap => JSON.parse(localStorage.getItem(key) ?? '{}')
const storedIds = (channelId: string) => stored()[channelId]?.map(({ id }) => id) ?? []
const add = (channelId: string, ...messages: Message[]) => cache.changeMessages(channelId, (list) => [...list, ...messages])

/**
 * A browser sends the storage event only to other tabs, so a write from this page has to be
 * followed by an event made by hand.
 */
function writeFromAnotherTab(messages: MessagesMap) {
  localStorage.setItem(key, JSON.stringify(messages))
  window.dispatchEvent(new StorageEvent('storage', { key, storageArea: localStorage }))
}

// The module keeps its state from one test to the next, so it is emptied here. Fake timers come
// first, so the delayed writes run only when a test moves the clock.
beforeEach(() => {
  vi.useFakeTimers()
  cache.forgetMessages()
  signIn()
})
afterEach(() => {
  vi.useRealTimers()
})

test('many changes are read at once and written together', () => {
  const write = vi.spyOn(Storage.prototype, 'setItem')
  for (let n = 0; n < 20; n++) add('c', message(`m${n}`))
  add('other', message('x'))
  // Held to show that a change in one conversation leaves the list of another the same object,
  // which spares its readers a new render.
  const other = cache.messagesOf('other')
  add('c', message('last'))

  expect(cache.messagesOf('c')).toHaveLength(21)
  expect(cache.messagesOf('other')).toBe(other)
  // Plain objects inherit this name, so a careless lookup would answer a function instead of an
  // empty list.
  expect(cache.messagesOf('constructor')).toEqual([])
  expect(write).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1000)
  // All 22 changes, twenty in the loop and two after it, end in a single write.
  expect(write).toHaveBeenCalledTimes(1)
  expect(stored()).toEqual(cache.allMessages())
})

test('a page that closes writes what it has', () => {
  add('c', message('m1'))
  // The clock hasn't moved, so only this event can have caused the write.
  window.dispatchEvent(new Event('pagehide'))
  expect(storedIds('c')).toEqual(['m1'])
})

test('two tabs keep what each of them adds, and neither brings back what the other has removed', () => {
  cache.setMessages('c', [message('old'), message('gone here')])
  // Makes both messages known to storage, so that a later absence on this page counts as a removal
  // and not as news.
  cache.flush()
  cache.changeMessages('c', (list) => list.filter(({ id }) => id !== 'gone here'))
  add('c', message('mine', { createdAt: day(3), delivery: 'waiting' }))
  // The other tab still holds what was removed here and lacks what was added here. The merged list
  // follows the times: `old` on day 1, `theirs` on day 2, `mine` on day 3.
  writeFromAnotherTab({ c: [message('old'), message('gone here'), message('theirs', { createdAt: day(2) })], d: [message('new')] })

  expect(cache.messagesOf('c').map(({ id }) => id)).toEqual(['old', 'theirs', 'mine'])
  expect(cache.messagesOf('d')).toHaveLength(1)
  cache.flush()
  expect(storedIds('c')).toEqual(['old', 'theirs', 'mine'])
})

test('a tab that wrote at the same moment takes away nothing, unless it shows that a message has gone out', () => {
  cache.setMessages('c', [message('old'), message('waiting', { delivery: 'waiting' }), message('taken', { delivery: 'waiting' })])
  cache.flush()
  // This text lacks all three messages, yet only `taken` may go, because `m1` names it as its
  // `clientId`. The other two absences prove no removal.
  writeFromAnotherTab({ c: [message('m1', { clientId: 'taken' })] })

  expect(cache.messagesOf('c').map(({ id }) => id)).toEqual(['old', 'm1', 'waiting'])
  vi.advanceTimersByTime(1000)
  expect(storedIds('c')).toEqual(['old', 'm1', 'waiting'])
})

test('of a long conversation the end is stored, and every unsent word', () => {
  const long = Array.from({ length: 1_000 }, (_, n) => message(`m${n}`))
  cache.setMessages('c', [message('unsent', { delivery: 'refused' }), ...long])
  cache.flush()
  // The unsent message and 300 of the thousand sent ones: the limit doesn't count against unsent
  // words, even when they stand at the very beginning.
  expect(storedIds('c')).toHaveLength(301)
  expect([storedIds('c')[0], storedIds('c').at(-1)]).toEqual(['unsent', 'm999'])
  expect(cache.messagesOf('c')).toHaveLength(1_001)
})

test('a full storage gives up the oldest messages, never unsent ones, and keeps everything on the page', () => {
  const long = 'x'.repeat(1_000_000)
  add('old', message('o1', { content: long }), message('unsent', { delivery: 'waiting' }))
  // With `o1` this makes seven messages of a million characters each, more than the storage takes.
  for (let n = 2; n <= 7; n++) add('new', message(`n${n}`, { content: long, createdAt: day(n) }))
  cache.flush()

  // `o1` is the oldest and goes, while the unsent message beside it stays.
  expect(storedIds('old')).toEqual(['unsent'])
  expect(storedIds('new').at(-1)).toBe('n7')
  expect(cache.messagesOf('old')).toHaveLength(2)
  expect(cache.messagesOf('new')).toHaveLength(6)

  // Another value needs the room more, but not one that could never fit.
  const before = storedIds('new').length
  // Nine million characters wouldn't fit even in an empty storage, so no message may be given up
  // for them.
  expect(writeItem('quorvane_kanban', [{ long: 'x'.repeat(9_000_000) }], 'c')).toBe(false)
  expect(storedIds('new')).toHaveLength(before)
  expect(writeItem('quorvane_kanban', [{ long: 'x'.repeat(2_500_000) }], 'c')).toBe(true)
  expect(storedIds('old')).toEqual(['unsent'])
})

test('a full storage gives up threads that can be had again before any message, and what was made room for is written once', () => {
  const long = 'x'.repeat(1_200_000)
  for (const id of ['t1', 't2', 't3']) writeItem('quorvane_thread_msgs', [{ ...message(id, { content: long }), threadId: id }], id)
  // An unsent answer can't be fetched again, so this thread must outlast the three long ones.
  writeItem('quorvane_thread_msgs', [{ ...message('unsent', { delivery: 'waiting' }), threadId: 't4' }], 't4')
  add('c', message('m1', { createdAt: day(11), content: long }), message('m2', { createdAt: day(12), content: long }))
  cache.flush()
  expect(storedIds('c')).toEqual(['m1', 'm2'])
  // Giving up the three long threads was enough: both messages of the channel are still stored.
  expect(Object.keys(localStorage).filter((name) => name.startsWith('quorvane_thread_msgs'))).toEqual(['quorvane_thread_msgs_t4'])

  add('c', message('m3', { createdAt: day(13), content: long }), message('m4', { createdAt: day(14), content: long }))
  add('c', message('m5', { createdAt: day(15), content: long }))
  // The spy starts just before the last flush, so earlier writes don't count.
  const write = vi.spyOn(Storage.prototype, 'setItem')
  cache.flush()
  expect(storedIds('c').at(-1)).toBe('m5')
  // A write that finds no room throws and is recorded as such. Several attempts are allowed, but
  // only one may succeed.
  expect(write.mock.results.filter(({ type }) => type === 'return')).toHaveLength(1)
})

test('a long value that grows gets as much room as it still needs, in several steps', () => {
  for (let n = 21; n <= 24; n++) add('c', message(`m${n}`, { content: 'x'.repeat(1_000_000), createdAt: day(n) }))
  cache.flush()
  expect(writeItem('quorvane_kanban', [{ long: 'x'.repeat(3_500_000) }], 'c')).toBe(true)
  add('c', message('m25', { content: 'x'.repeat(1_000_000), createdAt: day(25) }))
  cache.flush()
  // Beside a value of 3.5 million characters only the newest of the five messages still has room.
  expect(storedIds('c')).toEqual(['m25'])
  // The value replaces its own earlier text, so it needs 700,000 characters more, not the whole
  // 4.2 million.
  expect(writeItem('quorvane_kanban', [{ long: 'x'.repeat(4_200_000) }], 'c')).toBe(true)
})

test('after a lost session only unsent words stay, after a sign-out nothing', () => {
  cache.setMessages('c', [message('sent'), message('refused', { delivery: 'refused' })])
  cache.flush()
  // The token goes, but the stored messages stay: this is a lost session, not a sign-out.
  localStorage.removeItem('token')
  // The refused message is still in storage, but without a token the page shows none.
  expect(cache.messagesOf('c')).toEqual([])
  add('c', message('answer that came late'))
  cache.flush()
  expect(storedIds('c')).toEqual(['refused'])

  cache.forgetMessages()
  localStorage.clear()
  add('c', message('answer that came late'))
  // Closing the page must not write the late answer into a storage that the sign-out has emptied.
  window.dispatchEvent(new Event('pagehide'))
  expect(localStorage).toHaveLength(0)
})

test('whoever signs in next sees nothing of what was read before, on this page and the next', () => {
  window.dispatchEvent(new Event('storage'))
  cache.setMessages('c', [message('sent'), message('waiting', { delivery: 'waiting' })])
  cache.flush()
  localStorage.removeItem('token')
  window.dispatchEvent(new Event('storage'))
  // Gives a delayed write its chance: the sent message must be gone from storage afterwards, not
  // come back from memory.
  vi.advanceTimersByTime(1000)
  expect(storedIds('c')).toEqual(['waiting'])
  // Another token stands for the next person, who still finds the unsent message but not the sent
  // one.
  localStorage.setItem('token', 'another')
  window.dispatchEvent(new Event('storage'))
  expect(cache.messagesOf('c').map(({ id }) => id)).toEqual(['waiting'])
})

test('an unreadable store reads as empty', () => {
  // The text breaks off before its last brace, so parsing fails as a whole and not even `c` is
  // rescued.
  localStorage.setItem(key, '{"c": [null], "d": 7')
  expect(cache.loadStoredMessages()).toEqual({})
})
