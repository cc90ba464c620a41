/*
 * Runs the loading of a channel's history against a fake service that answers in stretches, and
 * compares what is held with what the service stores. `openHistory` gives each test its channel;
 * the test then loads, breaks the line with `lose`, writes or deletes behind the device's back,
 * and loads again. Expectations are positions in the service's list, next to whether the history
 * is held in part or whole.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { saveStoredChannels } from '../localCache'
import { changeMessages, flush, forgetMessages, messagesOf } from '../messageCache'
import { putRecord } from '../outbox/putRecord'
import type { Message } from '../records'
import { getSocket } from '../socket/socket'
import { fakeService } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { holds, loadBack, loadNewest } from './loadHistory'
import { isFollowed, reachOf } from './reach'

/**
 * Places 900, 901 and 902 all fall on second 300, so the edge of a stretch can cut through one
 * moment and the next question must include that moment again.
 */
const message = (place: number, channelId: string): Message => ({
  id: `${channelId}_${place}`,
  channelId,
  senderId: 'budi',
  senderName: 'Budi',
  content: `pesan ${place}`,
  createdAt: new Date(Date.UTC(2026, 0, 1, 0, 0, Math.floor(place / 3))).toISOString(), // three at one moment
})

/** A channel of its own for each test, whose history answers as the service does. */
let channels = 0
function openHistory(count: number, knowsStretches = true) {
  // Never reset, so nothing that is kept by channel id can reach the next test.
  channels += 1
  const id = `ch_${channels}`
  const stored = Array.from({ length: count }, (_, place) => message(place, id))
  // Counts apart from `stored`, which tests shorten: after one deletion its length would give out
  // an id a second time.
  let next = count
  const write = (more: number) => {
    const written = Array.from({ length: more }, (_, place) => message(next + place, id))
    next += more
    stored.push(...written)
    return written
  }
  const service = fakeService()
  service.replies['*'] = () => {
    const query = new URL(`http://x${service.sent.at(-1)?.request.split(' ')[1]}`).searchParams
    // Dates are compared as strings, and "9999" sorts after all of them: without `before`,
    // everything counts.
    const until = query.get('before') ?? '9999'
    return knowsStretches ? stored.filter(({ createdAt }) => createdAt <= until).slice(-Number(query.get('limit'))) : stored
  }
  // A held message that the service no longer has shows as -1, so a deletion that went unnoticed
  // fails the comparison.
  const held = () => messagesOf(id).map((one) => stored.findIndex((other) => other.id === one.id))
  return { id, stored, write, held, sent: service.sent }
}
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, place) => from + place)
/**
 * Calls the socket's own listeners, as a broken line would, without a network.
 */
const lose = () =>
  getSocket()
    .listeners('disconnect')
    .forEach((hear) => void (hear as () => void)())

beforeEach(() => {
  forgetMessages()
  signIn()
})

test('a channel opens with its newest messages, and goes back to the beginning as somebody reads', async () => {
  const { id, held, sent } = openHistory(1000)
  await loadNewest(id)
  expect([held(), reachOf(id)]).toEqual([range(900, 1000), 'part'])
  await loadBack(id, holds(`${id}_700`))
  expect([held().includes(700), held().includes(0)]).toEqual([true, false])
  await loadBack(id, () => false)
  expect([held(), reachOf(id)]).toEqual([range(0, 1000), 'whole'])
  // Six questions do: one for the newest, 100 and 200 to reach message 700, then 100, 200 and 400
  // to reach the first.
  expect(sent.length).toBeLessThan(8)
})

test('what is held from before the newest messages stays, unless some may be missing in between', async () => {
  const { id, held, write, stored } = openHistory(250)
  await loadNewest(id)
  await loadBack(id, () => false)
  for (const heard of write(150)) changeMessages(id, (messages) => putRecord(messages, heard))
  // Message 350 lies within the newest 100, so the next load misses it in the answer and drops it.
  stored.splice(350, 1) // nobody was told
  await loadNewest(id)
  expect([held(), reachOf(id)]).toEqual([range(0, 399), 'whole'])

  lose()
  write(50)
  await loadNewest(id)
  expect([held(), reachOf(id)]).toEqual([range(0, 449), 'whole'])

  lose()
  // Only the last two of 150 are heard. The newest 100 then begin with a message that isn't held,
  // so the older part is let go and the reach falls back to "part".
  const last = write(150).slice(-2)
  for (const heard of last) changeMessages(id, (messages) => putRecord(messages, heard))
  await loadNewest(id)
  expect([held(), reachOf(id)]).toEqual([range(499, 599), 'part'])
  await loadBack(id, () => false)
  expect(held()).toEqual(range(0, 599))
})

test('what was deleted while the line was broken is gone, however far back it stood, though another tab still holds it', async () => {
  const { id, held, stored } = openHistory(250)
  await loadNewest(id)
  await loadBack(id, () => false)
  const theirs = messagesOf(id)
  lose()
  stored.splice(10, 1)
  await loadNewest(id)
  // `loadNewest` doesn't wait for its second question about the older messages, which is the one
  // that finds the deletion.
  await vi.waitFor(() => expect([held(), reachOf(id)]).toEqual([range(0, 249), 'whole']))
  flush()
  localStorage.setItem('quorvane_colony_messages_v3', JSON.stringify({ [id]: theirs }))
  // Browsers send this event only to other tabs, so the test plays the other tab by hand.
  window.dispatchEvent(new StorageEvent('storage', { key: 'quorvane_colony_messages_v3', storageArea: localStorage }))
  expect(held()).toEqual(range(0, 249))
})

test('two tabs that hold different parts of a history leave no gap between them', async () => {
  const { id, held, stored, write } = openHistory(250)
  await loadNewest(id)
  await loadBack(id, () => false)
  write(250)
  const theirs = stored.slice(400)
  localStorage.setItem('quorvane_colony_messages_v3', JSON.stringify({ [id]: theirs }))
  localStorage.setItem('quorvane_unbroken_until', JSON.stringify({ [id]: theirs.at(-1)?.createdAt }))
  window.dispatchEvent(new StorageEvent('storage', { key: 'quorvane_colony_messages_v3', storageArea: localStorage }))
  // Taking over 400 to 499 would hide that 250 to 399 are missing, so this tab keeps its own part.
  expect(held()).toEqual(range(0, 250))
  await loadNewest(id)
  expect([held(), reachOf(id)]).toEqual([range(400, 500), 'part'])
})

// 300 messages in answer to a question for 100: another number than asked for counts as the whole
// history.
test('a service that knows no stretches answers all', async () => {
  const { id, held } = openHistory(300, false)
  await loadNewest(id)
  expect([held(), reachOf(id)]).toEqual([range(0, 300), 'whole'])
})

test('a channel that waits for the service itself opens at its beginning, also after a reload', async () => {
  const { sent } = fakeService()
  saveStoredChannels([{ id: 'ch_waiting', name: 'umum', colonyId: 'hub_waiting', delivery: 'waiting', authorId: 'ayu' }])
  await loadNewest('ch_waiting')
  expect([reachOf('ch_waiting'), isFollowed('ch_waiting'), sent]).toEqual(['whole', true, []]) // nobody else has written there
})
