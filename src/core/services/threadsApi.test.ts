/*
 * Drives threads and their replies through the client's API against a scripted fake service. Local
 * storage is the state shared by the shelves, the outbox and the simulated other tabs, which are
 * played by writing to storage directly. A typical test creates or answers a thread while the
 * service has no reply for it, changes `replies`, then lets the outbox run by `sendAllWaiting` or
 * by moving the fake clock. It then compares what the service received with what the lists show.
 * The setup and teardown around the tests start and stop the outbox, so the order there matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { loseThread } from '../outbox/goneThreads'
import { sendAllWaiting, startOutbox } from '../outbox/startOutbox'
import { threadMessageShelf } from '../outbox/threadShelves'
import type { Thread, ThreadMessage } from '../records'
import { removeItem, writeItem } from '../storage'
import { fakeService, refuse } from '../testing/fakeService'
import { signIn } from '../testing/signIn'
import { threadChangesApi } from './threadChangesApi'
import { threadsApi } from './threadsApi'

/**
 * The fake service finds its answers by method and path, so these two are the second half of keys
 * such as `GET ...` in `replies`, and of the texts compared with `request` in `sent`.
 */
const threads = '/v1/colony/channels/forum/threads'
const messages = '/v1/colony/threads/t1/messages'
/**
 * The service's own record: it has no `delivery`, and tests add a `clientId` where it must be
 * matched with a thread that was begun here.
 */
const thread: Thread = { id: 't1', channelId: 'forum', name: 'Resep', createdAt: new Date().toISOString() }

/** Answers a thread message as the service stores it. */
function storeIn(list: ThreadMessage[]) {
  return (body: ThreadMessage) => {
    const { clientId, content } = body
    // The id is taken from the length before the push, so the first message becomes tm0 and the
    // second tm1. The `clientId` goes back unchanged, since it ties the stored message to the one
    // written here.
    const stored = {
      id: `tm${list.length}`,
      clientId,
      threadId: 't1',
      senderId: 'ayu',
      senderName: 'Ayu',
      content,
      createdAt: new Date().toISOString(),
    }
    list.push(stored)
    return stored
  }
}

/**
 * Asks the service first and falls back to the shelf when no list came, so the same call works
 * during and after an outage. A message without `delivery` reads "Soto", one that waits "Soto
 * (waiting)".
 */
const written = async (id: string) =>
  ((await threadsApi.loadThreadMessages(id)) ?? threadMessageShelf(id).read()).map(({ content, delivery }) =>
    delivery ? `${content} (${delivery})` : content,
  )

let stopOutbox: () => void
beforeEach(() => {
  // The fake clock has to be in place before the outbox starts, or timers set at its start would
  // run on real time and the tests couldn't move them.
  vi.useFakeTimers()
  signIn()
  stopOutbox = startOutbox()
})
afterEach(() => {
  // The outbox stops while the clock is still fake; its remaining timers are then cleared before
  // real time returns, so none fires during the next test.
  stopOutbox()
  vi.clearAllTimers()
  vi.useRealTimers()
})

test('a thread written during an outage goes out with all that was written in it', async () => {
  const { sent, replies } = fakeService()
  const waiting = await threadsApi.createThread('forum', { name: ' Resep ', initialMessage: 'Apa yang enak?' })
  // The name comes back trimmed, and the count is 1 because the opening message counts as soon as
  // it is written.
  expect(waiting).toMatchObject({ name: 'Resep', creatorId: 'me', creatorName: 'You', messageCount: 1, delivery: 'waiting' })
  const id = waiting.id ?? ''
  await threadsApi.sendThreadMessage(id, 'forum', { content: 'Soto' })
  // The second way to call it: the channel stands among the fields instead of being an argument of
  // its own.
  await threadsApi.sendThreadMessage(id, { channelId: 'forum', content: 'Rendang' })
  expect(await written(id)).toEqual(['Apa yang enak? (waiting)', 'Soto (waiting)', 'Rendang (waiting)'])
  expect(await threadsApi.getThreads('forum', 'RES')).toMatchObject([{ id }])

  // Forgets the failed attempts, so that the count at the end covers what is sent after the
  // outage.
  sent.length = 0
  const stored: ThreadMessage[] = []
  // The opening message travels in the thread's own request, so the service stores it here and no
  // separate message request may follow for it.
  replies[`POST ${threads}`] = (body: Thread & { initialMessage: string }) => {
    storeIn(stored)({ content: body.initialMessage } as ThreadMessage)
    return { ...thread, clientId: body.clientId }
  }
  // The replies were written under the local id but are answered under t1: they arrive only if the
  // outbox has moved them to the thread's new id.
  replies[`POST ${messages}`] = storeIn(stored)
  sendAllWaiting()
  // Moving by zero milliseconds runs the timers that are due and lets the pending promises settle.
  await vi.advanceTimersByTimeAsync(0)
  expect(stored.map(({ content }) => content)).toEqual(['Apa yang enak?', 'Soto', 'Rendang'])
  expect(await written('t1')).toEqual(['Apa yang enak?', 'Soto', 'Rendang'])
  // Until here the messages came from the shelf of t1. Now the service lists the same three, and
  // they must merge with the kept ones instead of standing twice.
  replies[`GET ${messages}`] = stored
  expect(await written('t1')).toEqual(['Apa yang enak?', 'Soto', 'Rendang'])
  expect(await threadsApi.getThreads('forum')).toMatchObject([{ id: 't1' }])
  // One request for the thread with its opening, and one for either reply.
  expect(sent.filter(({ request }) => request.startsWith('POST'))).toHaveLength(3)
})

test.each([
  ['takes the old list away', (id: string) => removeItem('quorvane_thread_msgs', id)],
  ['writes its own list over it', (id: string) => writeItem('quorvane_thread_msgs', [], id)],
  ['leaves the old list behind', () => {}],
])('replies go out once and in order when another tab brings their thread to the service and %s', async (_, change) => {
  const { replies } = fakeService()
  const { id = '' } = await threadsApi.createThread('forum', { name: 'Resep', initialMessage: 'Apa yang enak?' })
  // Read before the replies are written, so it holds the opening message alone: that is what the
  // other tab will have sent.
  const opening = threadMessageShelf(id).read()
  await threadsApi.sendThreadMessage(id, 'forum', { content: 'Soto' })
  await threadsApi.sendThreadMessage(id, 'forum', { content: 'Rendang' })

  const stored: ThreadMessage[] = []
  // A repeated `clientId` gets the record that is already stored, so a reply sent again after a
  // lost answer isn't added twice.
  replies[`POST ${messages}`] = (body: ThreadMessage) => stored.find(({ clientId }) => clientId === body.clientId) ?? storeIn(stored)(body)
  // Plays the other tab: the opening message moves to t1 and loses its waiting mark, while the two
  // replies are unknown to that tab.
  writeItem(
    'quorvane_thread_msgs',
    opening.map((message) => ({ ...message, threadId: 't1', delivery: undefined })),
    't1',
  )
  // The `clientId` is the one link between t1 and the local id under which the replies still wait.
  writeItem('quorvane_threads', [{ ...thread, clientId: id }], 'forum')
  change(id)
  // Nobody calls `sendAllWaiting` here; within this minute the outbox has to find the replies and
  // send them by itself.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(stored.map(({ content }) => content)).toEqual(['Soto', 'Rendang'])
  expect(await written('t1')).toEqual(['Apa yang enak?', 'Soto', 'Rendang'])
})

test('a thread that waits outlives what another tab writes of its channel', async () => {
  const { sent, replies } = fakeService()
  const { id } = await threadsApi.createThread('forum', { name: 'Bekal', initialMessage: 'Bawa apa?' })
  writeItem('quorvane_threads', [thread], 'forum') // a tab that has yet to hear of it
  // The write above replaced the stored list with one that lacks the waiting thread, yet it still
  // stands there, ahead of the thread from the other tab.
  expect(await threadsApi.getThreads('forum')).toMatchObject([{ id, delivery: 'waiting' }, thread])

  sent.length = 0
  replies[`POST ${threads}`] = () => ({ ...thread, id: 't2', clientId: id, name: 'Bekal' })
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(0)
  // Matching an array also compares its length, so this proves that the thread went out once, with
  // its opening message still attached.
  expect(sent.filter(({ request }) => request === `POST ${threads}`)).toMatchObject([
    { body: { name: 'Bekal', initialMessage: 'Bawa apa?' } },
  ])
  expect(await threadsApi.getThreads('forum')).toMatchObject([{ id: 't2' }, thread])
})

test('a refused reply that was taken back stays gone', async () => {
  const { sent } = fakeService({ '*': refuse(403) })
  const answer = await threadsApi.sendThreadMessage('t1', 'forum', { content: 'Soto' })
  // A refusal carries the refused record, whose id is needed to take the message back; the check
  // with `in` narrows the union to that case.
  await threadsApi.takeBackThreadMessage('t1', ('refused' in answer && answer.refused?.id) || '')
  await vi.advanceTimersByTimeAsync(60_000)
  // The count is read before `written` asks the service for its list, so the 1 stands for the
  // refused reply alone: a minute later nothing was sent again.
  expect([sent.length, await written('t1')]).toEqual([1, []])
})

test('a reply that is refused once its thread has gone out can be taken back from there', async () => {
  const { replies } = fakeService()
  const { id = '' } = await threadsApi.createThread('forum', { name: 'Resep' })
  await threadsApi.sendThreadMessage(id, 'forum', { content: 'Soto' })
  // The service now accepts the thread but refuses the reply in it, so the reply is refused after
  // it has moved to t1.
  Object.assign(replies, { [`POST ${threads}`]: { ...thread, clientId: id }, [`POST ${messages}`]: refuse(403) })
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(0)
  const [refused] = threadMessageShelf('t1').read()
  expect(refused).toMatchObject({ content: 'Soto', delivery: 'refused' })
  // The screen may still hold the local id. Together with the channel it has to lead to the shelf
  // of t1, where the refused reply now lies.
  await threadsApi.takeBackThreadMessage(id, refused?.id ?? '', 'forum')
  expect(threadMessageShelf('t1').read()).toEqual([])
})

test('a new thread stands once in the list, also when its answer was lost', async () => {
  const { replies } = fakeService({ [`POST ${threads}`]: thread, [`GET ${threads}`]: [thread] })
  await threadsApi.createThread('forum', { name: 'Resep' })
  // The fake service ignores the search and answers with "Resep", so the empty result shows that
  // the list is narrowed on this side.
  expect(await threadsApi.getThreads('forum', 'nasi')).toEqual([])
  expect(await threadsApi.getThreads('forum')).toHaveLength(1)

  delete replies[`POST ${threads}`]
  const { id: clientId } = await threadsApi.createThread('forum', { name: 'Lagi', initialMessage: 'Halo' })
  // The thread had reached the service although its answer never came back. The list names the
  // `clientId`, by which the waiting thread is recognised and replaced by t2.
  replies[`GET ${threads}`] = [{ ...thread, id: 't2', clientId, name: 'Lagi' }, thread]
  expect((await threadsApi.getThreads('forum'))?.map(({ id }) => id)).toEqual(['t2', 't1'])
  expect(await written('t2')).toEqual(['Halo'])
})

test('a refused thread leaves nothing behind, a refused answer stays marked', async () => {
  fakeService({ '*': refuse(403, 'Tidak boleh.') })
  expect(await threadsApi.createThread('forum', { name: 'Resep', initialMessage: 'Halo' })).toMatchObject({
    success: false,
    message: 'Tidak boleh.',
  })
  expect(await threadsApi.getThreads('forum')).toBeNull() // nor has a list come
  // The opening message is shelved before the thread is sent. Looking for the prefix finds a
  // leftover under whatever id the thread was given.
  expect(Object.keys(localStorage).filter((key) => key.startsWith('quorvane_thread_msgs'))).toEqual([])

  expect(await threadsApi.sendThreadMessage('t1', 'forum', { content: 'Soto' })).toMatchObject({ success: false })
  expect(await written('t1')).toEqual(['Soto (refused)'])
})

test('what somebody deletes in a thread during an outage is gone at once, and the service hears of it later', async () => {
  const [kept, gone] = [
    { ...thread, id: 't8', messageCount: 2 },
    { ...thread, id: 't9' },
  ]
  const reply = (id: string) => ({ id, threadId: 't8', senderId: 'ayu', senderName: 'Ayu', content: id, createdAt: thread.createdAt })
  const lists = { [`GET ${threads}`]: [kept, gone], 'GET /v1/colony/threads/t8/messages': [reply('soto'), reply('rendang')] }
  const { sent, replies } = fakeService({ ...lists, '*': refuse(403) })
  // Shows the thread list with its counts next to the messages of t8, so one comparison tells
  // whether a refused deletion was undone in both.
  const shown = async () => [(await threadsApi.getThreads('forum'))?.map(({ id, messageCount }) => [id, messageCount]), await written('t8')]
  const before = await shown()
  const remove = async () => [
    await threadChangesApi.deleteThread('forum', 't9'),
    await threadChangesApi.deleteMessage(kept, { id: 'soto' }),
  ]
  expect(await remove()).toMatchObject([{ success: false }, { success: false }])
  expect(await shown()).toEqual(before)

  // Deletions now get no answer and are kept for later, while the two lists still answer with what
  // was deleted. The client has to leave it out of them.
  delete replies['*']
  expect(await remove()).toMatchObject([{ success: true }, { success: true }])
  await vi.advanceTimersByTimeAsync(61_000) // late answers are no longer the reason
  expect((await shown())[1]).toEqual(['rendang'])
  expect((await threadsApi.getThreads('forum'))?.map(({ id }) => id)).toEqual(['t8'])
  sent.length = 0
  replies['*'] = {}
  sendAllWaiting()
  await vi.advanceTimersByTimeAsync(0)
  // Both deletions reach the service in the order in which they were made.
  expect(sent.map(({ request }) => request)).toEqual([`DELETE ${threads}/t9`, 'DELETE /v1/colony/messages/soto'])
})

test('a thread that is in no list any more stands there for as long as an unsent reply waits in it', async () => {
  const { replies } = fakeService({ [`GET ${threads}`]: [{ ...thread, id: 't6', name: 'Rute' }] })
  // The list has to be loaded first: a reply takes along the thread it finds there, and that copy
  // is what later shows the name "Rute".
  await threadsApi.getThreads('forum')
  await threadsApi.sendThreadMessage('t6', 'forum', { content: 'Lewat Selo' })
  await threadsApi.sendThreadMessage('t6', 'forum', { content: 'Atau Cepogo' })
  removeItem('quorvane_threads', 'forum') // somebody else was here
  replies[`GET ${threads}`] = []
  expect(await threadsApi.getThreads('forum')).toMatchObject([{ id: 't6', name: 'Rute' }])
  // With the last unsent reply gone, nothing holds the thread in the list any longer.
  for (const { id } of threadMessageShelf('t6').read()) await threadsApi.takeBackThreadMessage('t6', id, 'forum')
  expect(await threadsApi.getThreads('forum')).toEqual([])
})

test('a thread that is gone keeps what somebody has yet to send in it, until they let it go', async () => {
  const { replies } = fakeService({ [`GET ${threads}`]: [{ ...thread, id: 't7' }] })
  await threadsApi.getThreads('forum')
  await threadsApi.sendThreadMessage('t7', 'forum', { content: 'Soto' })
  replies[`GET ${threads}`] = []
  loseThread({ id: 't7', channelId: 'forum' })
  expect(await threadsApi.getThreads('forum')).toMatchObject([{ id: 't7', delivery: 'refused', refusal: 'Utas ini sudah tidak ada.' }])
  await vi.advanceTimersByTimeAsync(0)
  expect(await written('t7')).toEqual(['Soto (refused)'])
  await threadChangesApi.deleteThread('forum', 't7')
  expect([await threadsApi.getThreads('forum'), threadMessageShelf('t7').read()]).toEqual([[], []])
})

test('of two answers that overlap the one that was asked for last counts, and the first one is shown until then', async () => {
  const { replies } = fakeService()
  const ask = (answer: Thread) => {
    let arrive = () => {}
    // A promise runs its function at once, so `arrive` is already the real one when it is
    // returned. The next call replaces this entry with its own promise.
    replies[`GET ${threads}`] = new Promise((resolve) => (arrive = () => resolve([answer])))
    return { answered: threadsApi.getThreads('forum'), arrive }
  }
  const now = { ...thread, isStartDeleted: true as const }
  // Both questions are open before either is answered. The first answer is also noted as the
  // starting point of the second question, so it doesn't pass for a change made here and gives
  // way.
  const [earlier, later] = [ask(thread), ask(now)]
  earlier.arrive()
  expect(await earlier.answered).toEqual([thread])
  later.arrive()
  expect(await later.answered).toEqual([now])

  // Now the answers come in reverse: the older question is answered last, and its list must not
  // replace "Baru".
  const [late, last] = [ask(thread), ask({ ...now, name: 'Baru' })]
  last.arrive()
  await last.answered
  late.arrive()
  expect(await late.answered).toMatchObject([{ name: 'Baru' }])
})
