/*
 * Runs the lists of unsent records against localStorage: edits that cross with another tab's, a
 * full storage, items under older keys, and what a sign-out would lose. A record goes in through
 * write() and comes back through read(), whose list is kept until a write or a storage event for
 * its keys drops it. Timers are faked for each test, so waiting work goes on only when a test
 * moves the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Colony, ListChange, Unsent } from '../records'
import { assignmentsApi } from '../services/assignmentsApi'
import { leaveOnlyUnsent, removeItem, writeItem } from '../storage'
import { fakeService } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { moveOldUnsent } from './moveOldUnsent'
import { sendAllWaiting } from './startOutbox'
import { holdsUnsent, unsentRecords } from './unsentRecords'

const changes = unsentRecords('quorvane_unsent_list_changes')
/**
 * With an empty id this is the start that the keys of all these records share.
 */
const keyOf = (id: string) => `quorvane_unsent_list_changes_${id}`
/**
 * The delivery matters: write() drops a record that has none, as if it had been sent.
 */
const change = (id: string, more: Partial<Unsent & ListChange> = {}): Unsent & ListChange => ({
  id,
  list: 'cards',
  recordId: id,
  method: 'DELETE',
  fields: {},
  delivery: 'waiting',
  authorId: 'ayu',
  ...more,
})
const ids = () => changes.read().map(({ id }) => id)

/** What another tab does is seen here when its event comes. */
function changeInAnotherTab(id: string, record?: Unsent & ListChange) {
  // This goes past write(), so a list that was already gathered here stays as it is until the
  // event comes.
  if (record) localStorage.setItem(keyOf(id), JSON.stringify(record))
  else localStorage.removeItem(keyOf(id))
  // A browser sends this event only to the other tabs, never to the one that wrote, so it is made
  // by hand. It is handed back as a function, so that a test can write between the change and the
  // news of it.
  return () => window.dispatchEvent(new StorageEvent('storage', { key: keyOf(id), storageArea: localStorage }))
}

beforeEach(() => {
  vi.useFakeTimers()
  signIn()
})
afterEach(() => {
  // Timers still pending are cleared while they are the faked ones, so none is carried into the
  // next test.
  vi.clearAllTimers()
  vi.useRealTimers()
})

test('a change writes over nothing that another tab has just put there, and brings back nothing that it has sent', () => {
  changes.write(() => [change('a'), change('b')])
  const hear = [changeInAnotherTab('a'), changeInAnotherTab('c', change('c'))]
  // Only "b" becomes a new object. Whatever else is in the list passes through as the same object,
  // and write() stores only objects that it did not have before: so "a" is not put back and "c" is
  // not written over.
  changes.write((all) => all.map((one) => (one.id === 'b' ? { ...one, recordId: 'new' } : one)))
  hear.forEach((tell) => void tell())
  expect(changes.read().map(({ id, recordId }) => [id, recordId])).toEqual([
    ['b', 'new'],
    ['c', 'c'],
  ])
})

test('what a full storage refuses is sent all the same, in its order', async () => {
  const { sent, replies } = fakeService()
  // Nearly five million characters leave too little room for three records whose descriptions
  // alone take 1,500.
  localStorage.setItem('theme', 'x'.repeat(4_999_000))
  for (const title of ['satu', 'dua', 'tiga']) void assignmentsApi.createAssignment({ title, description: 'x'.repeat(500) } as never)
  // Stored and unstored records come back as one list sorted by id, so this order holds only if a
  // later record gets an id that sorts later.
  expect(changes.read().map(({ fields }) => Reflect.get(fields, 'title'))).toEqual(['satu', 'dua', 'tiga'])
  // Fewer than three keys means that at least one record stands only in memory.
  expect(Object.keys(localStorage).filter((key) => key.startsWith(keyOf(''))).length).toBeLessThan(3)

  // What is due at once runs first. Then the list of requests is emptied, so that only those made
  // after sendAllWaiting() are counted.
  await vi.advanceTimersByTimeAsync(0)
  sent.length = 0
  replies['POST /v1/community/assignments'] = (body: object) => body
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(0)
  expect(sent.filter(({ request }) => request.startsWith('POST')).map(({ body }) => (body as { title: string }).title)).toEqual([
    'satu',
    'dua',
    'tiga',
  ])
  expect(ids()).toEqual([])
})

test('what an earlier version left waiting is still sent, whosever it is', () => {
  const reply = { id: 'r1', threadId: 't1', channelId: 'umum', content: 'Soto', senderId: 'budi', senderName: 'Budi', createdAt: '' }
  const unsent = { ...reply, id: 'r2', delivery: 'waiting', authorId: 'budi' }
  localStorage.setItem('quorvane_unsent_list_changes', JSON.stringify([change('a', { authorId: 'budi' }), change('b')]))
  localStorage.setItem('quorvane_thread_msgs_t1', JSON.stringify([reply, unsent]))
  // Broken JSON: the move has to get past it and still bring over the rest.
  localStorage.setItem('quorvane_thread_msgs_t2', '[')
  const thread = { id: 't3', channelId: 'umum', name: 'Bekal', createdAt: '', delivery: 'waiting', authorId: 'budi' }
  localStorage.setItem('quorvane_threads_umum', JSON.stringify([thread]))
  const talk = (id: string) => ({ id, title: 'Tenda', createdAt: '', updatedAt: '', isPinned: false, messages: [] })
  // Only "asked" is listed as unsent below, so "answered" must not come along.
  localStorage.setItem('quorvane_ai_sessions_v1', JSON.stringify([talk('asked'), talk('answered')]))
  localStorage.setItem('quorvane_ai_unsent_sessions', '["asked"]')
  // Here the id names the owner of the talks: "later" ends up with the author "budi", while
  // "asked" gets the signed-in "ayu".
  localStorage.setItem('quorvane_ai_set_aside', JSON.stringify([{ id: 'budi', delivery: 'waiting', sessions: [talk('later')] }]))
  // The move comes first: once both calls are done, only the new keys are left in storage.
  moveOldUnsent()
  leaveOnlyUnsent()
  expect(ids()).toEqual(['a', 'b'])
  expect(unsentRecords('quorvane_unsent_replies').read()).toEqual([unsent])
  expect(unsentRecords('quorvane_unsent_threads').read()).toEqual([thread])
  expect(unsentRecords('quorvane_unsent_talks').read()).toMatchObject([
    { id: 'asked', authorId: 'ayu' },
    { id: 'later', authorId: 'budi' },
  ])
  const kept = ['replies_r2', 'talks_asked', 'talks_later', 'threads_t3'].map((key) => `quorvane_unsent_${key}`)
  expect(Object.keys(localStorage).sort()).toEqual([keyOf('a'), keyOf('b'), ...kept])
})

test('signing out loses what waits and what was refused, but nothing with a refused setting or a colony that one is no longer in', () => {
  const settings = unsentRecords('quorvane_unsent_settings')
  const setting = { id: 's', change: { appearance: { density: 'compact' } }, authorId: 'ayu' }
  // holdsUnsent() looks for marks in the stored text. For settings the mark is a waiting delivery,
  // so the same record no longer counts once it is refused.
  settings.write(() => [{ ...setting, delivery: 'waiting' }])
  expect(holdsUnsent()).toBe(true)
  settings.write(() => [{ ...setting, delivery: 'refused' }])
  expect(holdsUnsent()).toBe(false)
  // Without an entrance a colony does not count, whatever its delivery says.
  const colony: Colony = { id: 'hub_1', name: 'Pendaki', delivery: 'refused' } // one that this person is no longer in
  writeItem('quorvane_colony_colonies_v3', [colony], 'ayu')
  expect(holdsUnsent()).toBe(false)
  writeItem('quorvane_colony_colonies_v3', [{ ...colony, entrance: '/v1/colony/colonies' }], 'ayu')
  expect(holdsUnsent()).toBe(true)
  // With the colony gone, only the refused change below can make the answer true.
  removeItem('quorvane_colony_colonies_v3', 'ayu')
  changes.write(() => [change('a', { delivery: 'refused' })])
  expect(holdsUnsent()).toBe(true)
})
