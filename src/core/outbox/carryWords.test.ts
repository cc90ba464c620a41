/*
 * Runs two offline situations against a fake service. In the first, a thread is begun in a waiting
 * channel, the channel gets its real id, and carryWords must move and send the thread. In the
 * second, the service no longer lists a colony, which stays listed only while the person's own
 * unsent words wait in it. Both fill the local caches first and then look at requests and stored
 * items.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { saveStoredChannels, saveStoredColonies } from '../localCache'
import { changeMessages, forgetMessages } from '../messageCache'
import type { Channel, Colony, Message, Thread } from '../records'
import { coloniesApi } from '../services/coloniesApi'
import { threadsApi } from '../services/threadsApi'
import { readItem } from '../storage'
import { fakeService } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { carryWords } from './carryWords'

beforeEach(() => {
  vi.useFakeTimers()
  // The message cache lives in module state and would otherwise carry one test's messages into the
  // next.
  forgetMessages()
  signIn()
})
afterEach(() => {
  // Drops writes and repeats that are still scheduled, before real timers return.
  vi.clearAllTimers()
  vi.useRealTimers()
})

const record = <T>(fields: Partial<T>) => ({ senderId: 'ayu', senderName: 'Ayu', createdAt: '2026-08-01T08:00:00.000Z', ...fields }) as T

test('a thread begun in a channel that the service did not know yet follows it there, with its first words', async () => {
  const service = fakeService({
    'POST /v1/colony/channels/umum/threads': ({ name }: Thread) => ({ id: 't1', name, channelId: 'umum' }),
  })
  const was = record<Channel>({ id: 'made-up', name: 'umum', colonyId: 'kebun', delivery: 'waiting' })
  const now = record<Channel>({ id: 'umum', name: 'umum', colonyId: 'kebun' })
  saveStoredChannels([was])
  await threadsApi.createThread('made-up', { name: 'Bekal', initialMessage: 'Siapa bawa nasi?' })
  // The channel itself still waits, so the thread is only kept on this device and no request goes
  // out.
  expect(service.sent).toEqual([])

  saveStoredChannels([now])
  carryWords({ was, now })
  // carryWords starts its sending without waiting for it, so the timers and promises have to run
  // before the requests are looked at.
  await vi.advanceTimersByTimeAsync(1000)
  expect(service.sent.map(({ body }) => body)).toMatchObject([{ name: 'Bekal', initialMessage: 'Siapa bawa nasi?' }])
  expect(readItem('quorvane_threads', 'made-up')).toEqual([])
  expect(readItem('quorvane_threads', 'umum')).toMatchObject([{ id: 't1', name: 'Bekal' }])
  expect(readItem('quorvane_thread_msgs', 't1')).toMatchObject([{ content: 'Siapa bawa nasi?', channelId: 'umum' }])
})

test('a colony that one is no longer in stays listed while own words wait there', async () => {
  fakeService({ 'GET /v1/colony/colonies': [] })
  saveStoredColonies([record<Colony>({ id: 'kebun', name: 'Kebun' }), record<Colony>({ id: 'dapur', name: 'Dapur' })])
  saveStoredChannels([record<Channel>({ id: 'umum', name: 'umum', colonyId: 'kebun' })])
  const word = record<Message>({ id: 'w1', channelId: 'umum', content: 'Belum terkirim', delivery: 'waiting', authorId: 'ayu' })
  changeMessages('umum', () => [word])
  const listed = async () => (await coloniesApi.getColonies()).map(({ name, delivery }) => [name, delivery])
  expect(await listed()).toContainEqual(['Kebun', 'refused'])
  // Dapur has no unsent words, so nothing keeps it once the service leaves it out.
  expect(await listed()).not.toContainEqual(['Dapur', undefined])

  // The same word under another author's id no longer holds Kebun in the list.
  changeMessages('umum', () => [{ ...word, authorId: 'bima' }])
  expect((await listed()).map(([name]) => name)).not.toContain('Kebun')
})
