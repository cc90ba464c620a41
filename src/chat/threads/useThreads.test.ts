/*
 * Runs the `useThreads` hook through its whole life: opening and closing threads, threads and
 * replies begun in an outage, forum posts, the form of a new thread, and refusals. The fake
 * service answers by method and path, and its `replies` can be exchanged in the middle of a test,
 * which is how an outage ends or a list changes. `open` renders the hook for one channel, and a
 * rerender with another id stands for going there. State is read anew from `result.current` after
 * each step, while drafts are read and written through `replyTo`, `newThread` and `lostWords`.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test } from 'vitest'
import { lostWords } from '@/core/drafts'
import { noteDeletion } from '@/core/mergeAnswer'
import { sendAllWaiting } from '@/core/outbox/startOutbox'
import type { Channel, CurrentUser, Message, Thread } from '@/core/records'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { replyTo } from './threadTexts'
import { useThreads } from './useThreads'

const ayu: CurrentUser = { id: 'ayu', name: 'Ayu Lestari', email: 'ayu@quorvane.test', avatar: null }
/**
 * Two forums beside a text channel: the hook loads the lists of forums even while another channel
 * is open.
 */
const channels: Channel[] = [
  { id: 'umum', name: 'umum', type: 'text', colonyId: 'hub_1' },
  { id: 'tanya', name: 'tanya', type: 'forum', colonyId: 'hub_1' },
  { id: 'saran', name: 'saran', type: 'forum', colonyId: 'hub_1' },
]
const boots: Thread = { id: 't1', channelId: 'tanya', name: 'Sepatu', messageCount: 1 }

/**
 * The id is a prop, so `rerender({ id })` changes the channel within the same hook, and its state
 * lives on.
 */
const open = (id: string) =>
  renderHook(
    ({ id }) =>
      useThreads({
        activeChannel: channels.find((channel) => channel.id === id),
        activeColony: undefined,
        colonyChannels: channels,
        currentUser: ayu,
        // Texts come back as their keys with the placeholders unfilled, hence the expected name
        // 'Diskusi: {{text}}' further down.
        t: (text) => text,
      }),
    { initialProps: { id } },
  )

// What one test leaves in the session's storage must not reach the next. The user is handed over
// as a copy, so the shared constant stays as it is.
beforeEach(() => {
  signIn({ ...ayu })
  sessionStorage.clear()
})

/**
 * `saran` has no answer here, so its list stays unanswered in the tests that use this.
 */
const lists = { 'GET /v1/colony/channels/tanya/threads': [boots], 'GET /v1/colony/channels/umum/threads': [] }

test('a thread opens together with its channel, and closes when another channel opens', async () => {
  fakeService(lists)
  const { result, rerender } = open('umum')
  await waitFor(() => expect(result.current.threadsMap.tanya).toHaveLength(1))
  // Both changes have to fall into one act. Rendered alone under `umum`, a thread of `tanya` would
  // count as one from elsewhere and be closed before the channel changes.
  act(() => {
    result.current.setActiveThread(boots)
    rerender({ id: 'tanya' })
  })
  expect(result.current.activeThread?.name).toBe('Sepatu')
  expect(result.current.isThreadDrawerOpen).toBe(false) // the forum shows it itself
  // Leaving drops the open thread for good; coming back doesn't bring it up again.
  rerender({ id: 'umum' })
  rerender({ id: 'tanya' })
  expect(result.current.activeThread).toBeNull()
})

test('an open thread that was deleted while nobody heard of it closes; what was begun in it can be copied', async () => {
  const { replies } = fakeService({ ...lists, 'GET /v1/colony/channels/umum/threads': [{ ...boots, id: 't5', channelId: 'umum' }] })
  const { result } = open('umum')
  await waitFor(() => expect(result.current.channelThreads).toHaveLength(1))
  const [thread] = result.current.channelThreads
  act(() => result.current.setActiveThread(thread ?? null))
  if (thread) replyTo(thread).write('Nomor 39')
  replies['GET /v1/colony/channels/umum/threads'] = []
  // Opening the popover counts up the openings, which has the lists loaded anew. The channel stays
  // the same, so the thread can close here only because its loss is announced.
  act(() => result.current.setIsThreadsPopoverOpen(true))
  await waitFor(() => expect(result.current.activeThread).toBeNull())
  expect(lostWords().read()).toBe('Nomor 39')
})

test('a thread begun during an outage stays open, with all that was written in it, when the service takes it', async () => {
  // Without any replies each request goes unanswered, and what is written waits on the device.
  const { replies } = fakeService()
  const { result } = open('umum')
  // Puts the state of delivery behind the words, so one comparison covers order, content and what
  // still waits.
  const written = () => result.current.talk.messages.map(({ content, delivery }) => (delivery ? `${content} (${delivery})` : content))
  await act(async () => void (await result.current.handleCreateThread('Tenda', 'Siapa punya?')))
  expect(result.current.isThreadDrawerOpen).toBe(true)
  await act(async () => {
    if (result.current.activeThread) await result.current.handleSendThreadMessage(result.current.activeThread, 'Saya')
  })
  expect(written()).toEqual(['Siapa punya? (waiting)', 'Saya (waiting)'])
  expect(result.current.channelThreads).toMatchObject([{ name: 'Tenda', messageCount: 2 }])

  // The service's own memory for the rest of the test: messages get the ids m0, m1 in the order in
  // which they arrive.
  const stored: object[] = []
  const store = (body: { clientId?: string; content: string }) => {
    stored.push({
      ...body,
      id: `m${stored.length}`,
      threadId: 't9',
      senderId: 'ayu',
      senderName: 'Ayu',
      createdAt: new Date().toISOString(),
    })
    return stored.at(-1)
  }
  // A function, so that every request sees what is stored by then.
  replies['GET /v1/colony/threads/t9/messages'] = () => stored
  replies['POST /v1/colony/threads/t9/messages'] = store
  // Taking the thread stores its first message too, and from then on the channel's list holds the
  // thread. `clientId` goes back beside the new id t9, in this answer and in the list.
  replies['POST /v1/colony/channels/umum/threads'] = ({ clientId, name, initialMessage }: Record<string, string>) => {
    store({ content: initialMessage ?? '' })
    const thread = { id: 't9', clientId, channelId: 'umum', name }
    replies['GET /v1/colony/channels/umum/threads'] = () => [{ ...thread, messageCount: stored.length }]
    return { ...thread, messageCount: 1 }
  }
  await act(async () => sendAllWaiting())
  // The marks are gone and the order is kept: the thread was taken before the reply that was
  // written in it.
  await waitFor(() => expect(written()).toEqual(['Siapa punya?', 'Saya']))
  expect(result.current.activeThread?.id).toBe('t9')
  await waitFor(() => expect(result.current.channelThreads).toMatchObject([{ messageCount: 2 }]))
  // The waiting thread and the stored one are one record, not two entries.
  expect(result.current.channelThreads).toHaveLength(1)
})

test('a thread that the service refuses after an outage says so, with all that was written in it', async () => {
  const { replies } = fakeService()
  const { result } = open('umum')
  await act(async () => void (await result.current.handleCreateThread('Tenda', 'Siapa punya?')))
  expect(result.current.talk.messages).toMatchObject([{ content: 'Siapa punya?', delivery: 'waiting' }])
  replies['POST /v1/colony/channels/umum/threads'] = refuse(403, 'Tidak boleh.')
  await act(async () => sendAllWaiting())
  await waitFor(() => expect(result.current.activeThread).toMatchObject({ delivery: 'refused', refusal: 'Tidak boleh.' }))
  // A refused thread shows just those messages that carry a delivery state, so its first message
  // has to be marked as well.
  expect(result.current.talk.messages).toMatchObject([{ content: 'Siapa punya?', delivery: 'refused' }])
})

test('a reply counts, also when the list was asked for before it', async () => {
  // Holds back the answers to the list, so that a reply can be sent while the first request is
  // still under way.
  const answers: ((threads: Thread[]) => void)[] = []
  fakeService({
    'GET /v1/colony/channels/tanya/threads': () => new Promise((resolve) => answers.push(resolve)),
    'POST /v1/colony/threads/t1/messages': { id: 'm1', threadId: 't1', content: 'Nomor 39' },
  })
  const { result } = open('tanya')
  await waitFor(() => expect(answers).toHaveLength(1))
  await act(async () => void (await result.current.handleSendThreadMessage(boots, 'Nomor 39')))
  // This list still says 1 message, though the reply makes it 2. It is passed over, and a second
  // request follows.
  await act(async () => answers[0]?.([boots]))
  await waitFor(() => expect(answers).toHaveLength(2))
  expect(result.current.areThreadsLoaded).toBe(false) // the old list doesn't lie over the reply, not even for a moment
  await act(async () => answers[1]?.([{ ...boots, messageCount: 2 }]))
  expect(result.current.channelThreads).toMatchObject([{ messageCount: 2 }])
})

test('the form of a post closes once the post is there, also behind one who reads elsewhere, but not the next form', async () => {
  const answers: (() => void)[] = []
  const store = (thread: Thread) =>
    new Promise((resolve) => answers.push(() => resolve({ ...thread, id: thread.name, channelId: 'tanya' })))
  fakeService({ ...lists, 'POST /v1/colony/channels/tanya/threads': store })
  const { result, rerender } = open('tanya')
  const isOpen = () => result.current.isWritingPost
  const setOpen = (isWriting: boolean) => act(() => result.current.setIsWritingPost(isWriting))
  // Starts a post, lets `goOn` happen while the service still owes its answer, and then answers.
  // `pop` empties the list again, so the next post can wait for a length of 1.
  const post = async (name: string, goOn: () => void) => {
    setOpen(true)
    const posting = result.current.handleCreateForumPost(name)
    await waitFor(() => expect(answers).toHaveLength(1))
    goOn()
    await act(async () => {
      answers.pop()?.()
      await posting
    })
  }
  // The form of `tanya` stays open while one reads in `umum`, so it is still the same opening when
  // the answer comes, and it closes.
  await post('Tenda', () => rerender({ id: 'umum' }))
  rerender({ id: 'tanya' })
  expect(isOpen()).toBe(false)

  // Closed and opened again, it is a new opening: the answer to the earlier one must neither close
  // it nor open the post.
  await post('Kompor', () => {
    setOpen(false)
    setOpen(true)
  })
  expect(isOpen()).toBe(true)
  expect(result.current.activeThread).toBeNull() // it would take the form away
  await post('Panci', () => {
    rerender({ id: 'saran' })
    expect(isOpen()).toBe(false) // each forum has its own
    setOpen(true)
  })
  expect(isOpen()).toBe(true)
})

test('a thread begun on a message takes no words of a form that was begun before, sent or not', async () => {
  fakeService(lists)
  const { result } = open('umum')
  const { name, message } = result.current.newThread
  // The same two drafts are read throughout; what they hold changes with the form that is open.
  const words = () => [name.read(), message.read()]
  name.write('Bekal')
  message.write('Siapa bawa apa?')
  const leak: Message = { id: 'm1', channelId: 'umum', senderId: 'bima', senderName: 'Bima', content: 'Tenda bocor', createdAt: '' }
  const begin = () => act(() => result.current.openCreateThread?.(leak))
  const close = () => act(() => result.current.closeCreateThread())
  begin()
  expect(words()).toEqual(['Diskusi: {{text}}', ''])
  close()
  expect(words()).toEqual(['Bekal', 'Siapa bawa apa?'])
  begin()
  name.write('') // as the form does once the thread is there
  message.write('Siapa bisa menambal?')
  close()
  // The emptied name gets its earlier words back, while the message keeps what was newly written.
  expect(words()).toEqual(['Bekal', 'Siapa bisa menambal?'])
})

test('a refused reply comes back to whoever wrote it, unless they have gone on writing', async () => {
  const { replies } = fakeService({
    ...lists,
    'GET /v1/colony/threads/t1/messages': [],
    'POST /v1/colony/threads/t1/messages': refuse(403, 'Tidak boleh.'),
  })
  const { result } = open('tanya')
  await waitFor(() => expect(result.current.channelThreads).toHaveLength(1))
  act(() => result.current.setActiveThread(boots))
  const { handleSendThreadMessage } = result.current
  const reply = replyTo(boots)
  // The text box was empty when the refusal came, so the words return to it, the message is taken
  // out of the thread, and the caller gets the reason.
  await act(async () => expect(await handleSendThreadMessage(boots, 'Nomor 39')).toMatchObject({ message: 'Tidak boleh.' }))
  expect(reply.read()).toBe('Nomor 39')
  expect(result.current.talk.messages).toEqual([])

  // Writes into the box while the request is under way. The refused words then have no place there
  // and stay in the thread, marked, and the caller gets an empty reply.
  replies['POST /v1/colony/threads/t1/messages'] = () => {
    reply.write('Atau 40')
    return refuse(403)
  }
  await act(async () => expect(await handleSendThreadMessage(boots, 'Nomor 39')).toEqual({}))
  expect(reply.read()).toBe('Atau 40')
  expect(result.current.talk.messages).toMatchObject([{ content: 'Nomor 39', delivery: 'refused' }])

  // With the box empty, the deletion alone decides that the words don't go back into it.
  reply.write('')
  replies['POST /v1/colony/threads/t1/messages'] = refuse(403)
  noteDeletion(boots.id) // its text box is gone
  await act(async () => expect(await handleSendThreadMessage(boots, 'Nomor 41')).toEqual({}))
  expect(result.current.talk.messages.at(-1)).toMatchObject({ content: 'Nomor 41', delivery: 'refused' })
})
