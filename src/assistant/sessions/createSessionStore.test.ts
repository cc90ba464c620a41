/*
 * Runs the session store, and once the hook around it, against a fake service to check that
 * conversations survive overlap, outage, sign-out and other pages. A test stores sessions on the
 * device, creates one or more stores, acts through their handlers and compares three places: the
 * store's state, the list in localStorage and the requests or words at the service. Stores in one
 * test keep their own state but share the module's queue of unwritten changes, the storage and the
 * unsent words, so two of them act as two pages. Storage and replies must be prepared before the
 * step that reads them, as a store reads the stored list when it is created.
 */
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { draftAt } from '@/core/drafts'
import { joinTalks } from '@/core/joinTalks'
import { unsentListChanges } from '@/core/outbox/listChangeShelf'
import { sendAllWaiting } from '@/core/outbox/startOutbox'
import { dropSession, openSession } from '@/core/session/storedSession'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { promptFailure } from '../command-center/promptFailure'
import type { AiMessage, AiSession } from './aiSession'
import { unsentSessions } from './aiSessionService'
import { createSessionStore } from './createSessionStore'
import { loadLocalAiSessions, saveLocalAiSessions } from './localAiSessions'
import { useAiSessions } from './useAiSessions'

const path = '/v1/tovik-agent/sessions'
/**
 * The text doubles as the id, so a list of ids reads like the conversation. Two messages with the
 * same text would count as one when talks are joined, so each test uses different words.
 */
const say = (content: string, role: AiMessage['role'] = 'user'): AiMessage => ({ id: content, role, content, createdAt: '' })
const stored = (id: string, more = {}) => ({
  id,
  title: `Tentang ${id}`,
  createdAt: '',
  updatedAt: '',
  isPinned: false,
  messages: [],
  ...more,
})
type Store = ReturnType<typeof createSessionStore>
const ids = (list: { id: string }[]) => list.map(({ id }) => id)

/**
 * Makes localAiSessions write its waiting changes now instead of after its delay of 600 ms. The
 * stores themselves live on, so a test that plays a closed page simply stops using its store.
 */
const closePage = () => window.dispatchEvent(new Event('pagehide'))
/**
 * Sending can take longer than the one second that vi.waitFor allows by default.
 */
const patiently = { timeout: 8000 }

// Must come before any store is created: without a token the stored list reads as empty and saving
// does nothing.
beforeEach(() => signIn())
// The queue and its timer belong to the module, not to a store. Flushing them here keeps a change
// of one test from being written in the middle of the next.
afterEach(closePage)

/**
 * A reply that the test gives when it chooses. The promise runs its callback at once, so the real
 * resolver has replaced the placeholder before the object is returned.
 */
function deferred() {
  let answer: (value: unknown) => void = () => undefined
  const promise = new Promise((resolve) => {
    answer = resolve
  })
  return { promise, answer }
}

// Three updates and a rename end in three requests: the first PUT is held back, and the two
// updates made meanwhile share the last one.
test('overlapping saves keep every change, here and at the service', async () => {
  const first = deferred()
  const { sent, replies } = fakeService({ [`PUT ${path}/a/messages`]: () => first.promise, [`PATCH ${path}/a`]: {} })
  saveLocalAiSessions([stored('a')])
  const store = createSessionStore()

  const asking = store.handleUpdateSessionMessages('a', (messages) => [...messages, say('Berapa harga tenda?')])
  // The first PUT has to be out before its reply is replaced below. Otherwise it would get the
  // quick answer and nothing would overlap.
  await vi.waitFor(() => expect(sent).toHaveLength(1), patiently)
  replies[`PUT ${path}/a/messages`] = {}
  const renaming = store.handleRenameSession('a', ' Tenda ')
  void store.handleUpdateSessionMessages('a', (messages) => [...messages, say('Rp 450.000', 'assistant')])
  const answering = store.handleUpdateSessionMessages('a', (messages) => [...messages, say('Terima kasih')])
  // Nothing has been answered yet: the name is already trimmed, and the list holds one message
  // from before the rename and two from after it.
  expect(store.getState().sessions[0]).toMatchObject({ title: 'Tenda', messages: { length: 3 } })
  first.answer({})
  await Promise.all([asking, renaming, answering])
  await vi.waitFor(() => expect(sent).toHaveLength(3), patiently)

  expect(sent.map(({ request }) => request)).toEqual([`PUT ${path}/a/messages`, `PATCH ${path}/a`, `PUT ${path}/a/messages`])
  // The store hands over a function that reads its newest list, not a fixed copy, so one request
  // can carry all three messages.
  expect(sent[2]?.body).toMatchObject({ messages: { length: 3 } })
  // Reading lays the waiting changes over the stored list, so both agree even before the delayed
  // write has happened.
  expect(loadLocalAiSessions()).toEqual(store.getState().sessions)
})

test('the list of the service keeps what was done while it was on its way', async () => {
  const list = deferred()
  fakeService({ [`GET ${path}`]: () => list.promise, [`POST ${path}`]: {}, [`PUT ${path}/b/messages`]: {}, [`DELETE ${path}/c`]: {} })
  saveLocalAiSessions([stored('a'), stored('b'), stored('c')])
  const store = createSessionStore()

  const loading = store.load()
  const created = await store.handleCreateNewSession('Baru')
  const unwanted = await store.handleCreateNewSession()
  // Not awaited on purpose: the session leaves the state before the handler first waits, so the
  // deletion is in place when the list arrives.
  void store.handleDeleteSession(unwanted.id)
  const saving = store.handleUpdateSessionMessages('b', [say('halo')])
  void store.handleDeleteSession('c')
  // The answer is out of date by now: it still has both deleted sessions, lacks the created one
  // and knows no words in b.
  list.answer([stored(unwanted.id), stored('x'), stored('b'), stored('c')])
  await loading

  expect(ids(store.getState().sessions)).toEqual([created.id, 'x', 'b'])
  expect(store.getState().sessions[2]?.messages).toHaveLength(1)
  // The unwanted session was active until its deletion, which passed the role to the first one
  // left, the created one. The list contains that one, so loading doesn't move it.
  expect(store.getState().activeSessionId).toBe(created.id)
  expect(ids(loadLocalAiSessions())).toEqual([created.id, 'x', 'b'])
  await saving
})

test('the list waits for a question and a new name that are on their way, and the stored one shows meanwhile', async () => {
  const question = deferred()
  const { sent } = fakeService({
    [`PUT ${path}/a/messages`]: () => question.promise,
    [`PATCH ${path}/a`]: {},
    [`GET ${path}`]: [stored('a', { title: 'Tenda', messages: [say('halo')] })],
  })
  saveLocalAiSessions([stored('a')])
  const store = createSessionStore()
  const asking = store.handleUpdateSessionMessages('a', [say('halo')])
  await vi.waitFor(() => expect(sent).toHaveLength(1), patiently)
  const renaming = store.handleRenameSession('a', 'Tenda')
  const loading = store.load()
  const shown = { title: 'Tenda', messages: [{ content: 'halo' }] }
  // Before its first wait, load shows what the device keeps, so this holds while the question is
  // still unanswered.
  expect(store.getState().sessions).toMatchObject([shown])
  question.answer({})
  await Promise.all([asking, renaming, loading])
  // The list is asked for last. Asked earlier, it could be older than the question and the name
  // and would seem to undo them.
  expect(sent.map(({ request }) => request)).toEqual([`PUT ${path}/a/messages`, `PATCH ${path}/a`, `GET ${path}`])
  expect(store.getState().sessions).toMatchObject([shown])
})

/** As the service joins what several pages send. */
function talkService() {
  let session: AiSession = stored('a')
  // Answers with the joined conversation, so a page that sends its own words also learns those of
  // the others.
  const put = (sent: unknown) => {
    session = { ...session, ...joinTalks(session, sent as AiSession) }
    return session
  }
  // Clearing leaves the ids of the removed messages behind. A page that still holds them can send
  // them again without bringing them back.
  const clear = () => put({ messages: [], clearedIds: session.messages.map(({ id }) => id) })
  fakeService({ [`GET ${path}`]: () => [session], [`PUT ${path}/a/messages`]: put, [`DELETE ${path}/a/messages`]: clear })
  return () => ids(session.messages)
}

test('two pages that write in one conversation overwrite nothing; what one has cleared stays cleared', async () => {
  const atService = talkService()
  saveLocalAiSessions([stored('a')])
  // Both start with an empty conversation and hear of each other's words only through an answer, a
  // load or the shared storage.
  const [one, other] = [createSessionStore(), createSessionStore()]
  const shown = (store: typeof one) => ids(store.getState().sessions[0]?.messages ?? [])
  const ask = (store: typeof one, question: string) => store.handleUpdateSessionMessages('a', (messages) => [...messages, say(question)])
  await ask(one, 'satu')
  await ask(other, 'dua')
  await one.load()
  expect([shown(one), shown(other), atService()]).toEqual(Array(3).fill(['satu', 'dua']))

  const call = { id: 'c', type: 'function' as const, function: { name: 'kirim', arguments: '' }, parsedArgs: {} }
  const waiting = { ...call, id: 'd', status: 'pending' as const }
  // Both versions have the id 'kartu', so the second is a later state of the same message: call c
  // goes from pending to executed while d keeps waiting.
  const propose = (status: 'pending' | 'executed') => [{ ...say('kartu', 'assistant'), toolCalls: [{ ...call, status }, waiting] }]
  await one.handleUpdateSessionMessages('a', propose('pending'))
  await other.load()
  await one.handleUpdateSessionMessages('a', propose('executed'))
  // This page last loaded when c was pending. Its older copy must not turn the executed call back.
  await ask(other, 'dan lagi') // without a look at what the first page has done
  for (const store of [one, other]) {
    await store.load()
    expect(store.getState().sessions[0]?.messages.find(({ id }) => id === 'kartu')?.toolCalls).toMatchObject([
      { status: 'executed' },
      waiting,
    ])
  }

  await one.handleClearSessionMessages('a')
  // The state of this page still has all earlier messages when it adds 'tiga'. The cleared ids
  // remove them from the answer and from the page alike.
  await ask(other, 'tiga')
  expect([shown(other), atService()]).toEqual([['tiga'], ['tiga']])
})

// Neither way relies on a mark. Loading compares counts, here one message on the device with none
// at the service, and sends when they differ; a question goes out together with whatever the
// stored list adds.
test.each([
  ['list', (open: Store) => open.load()],
  ['question', (open: Store) => open.handleUpdateSessionMessages('a', (messages) => [...messages, say('dua')])],
])('words that only this device has, though nothing marks them as unsent, go out with the next %s', async (_, act) => {
  // The order matters: the store is created while the conversation is empty, so 'satu' is in the
  // storage but not in its state.
  saveLocalAiSessions([stored('a')])
  const open = createSessionStore()
  saveLocalAiSessions([stored('a', { messages: [say('satu')] })]) // by another page, which is closed by now
  const atService = talkService()
  // Here act is the function of the table row and hides the import of the same name. After a load
  // the sending goes on unawaited, hence the wait below.
  await act(open)
  await vi.waitFor(() => expect(atService()).toContain('satu'), patiently)
  expect(ids(open.getState().sessions[0]?.messages ?? [])).toEqual(atService())
})

test('a question that meets an ended session is there when its author signs in again, and so is the answer to it', async () => {
  fakeService({ [`PUT ${path}/a/messages`]: refuse(401) })
  saveLocalAiSessions([stored('a')])
  const store = createSessionStore()
  const add = (message: AiMessage) => store.handleUpdateSessionMessages('a', (messages) => [...messages, message])
  const asking = add(say('masih di sini?'))
  // The question was kept synchronously by the call above, so it is already safe from the end of
  // the session.
  dropSession()
  await asking
  await store.load()
  // The load without a token has emptied the state. The handler finds the conversation among the
  // unsent ones instead, and the answer joins its question there.
  await add(say('masih', 'assistant'))
  closePage()
  const shownTo = async (id: string) => {
    openSession({ id, token: `of ${id}` })
    await store.load()
    return store.getState().sessions.map(({ messages }) => ids(messages))
  }
  // The calls run one after the other, so this also shows that Budi's visit neither reveals nor
  // removes the words that wait for Ayu.
  expect([await shownTo('budi'), await shownTo('ayu')]).toEqual([[], [['masih di sini?', 'masih']]])
})

test('a conversation that the service never heard of outlives its next list and is sent then', async () => {
  // Without replies the fake plays a service that can't be reached, so everything done here stays
  // unsent.
  fakeService()
  const offline = createSessionStore()
  const { id } = await offline.handleCreateNewSession()
  await offline.handleUpdateSessionMessages(id, [say('tanpa jaringan')])

  const replies = { [`GET ${path}`]: [stored('x')], [`POST ${path}`]: {}, [`PATCH ${path}/${id}`]: {}, [`PUT ${path}/${id}/messages`]: {} }
  const { sent } = fakeService(replies)
  const store = createSessionStore()
  await store.load()
  // The list lacks the new conversation, but it has unsent words, so it is kept and placed before
  // the listed ones.
  expect(ids(store.getState().sessions)).toEqual([id, 'x'])
  sendAllWaiting()
  await vi.waitFor(() => expect([unsentSessions(), unsentListChanges()]).toEqual([[], []]), patiently)
  // The order is part of the rule: the service must know the conversation before it can be renamed
  // or filled. The name comes from the first question.
  expect(sent).toMatchObject([
    { request: `GET ${path}` },
    { request: `POST ${path}`, body: { id } },
    { request: `PATCH ${path}/${id}`, body: { title: 'tanpa jaringan' } },
    { request: `PUT ${path}/${id}/messages`, body: { messages: [{ content: 'tanpa jaringan' }] } },
  ])
  // The same list now has the opposite effect: nothing in the conversation is unsent any more, so
  // its absence means that it is gone.
  fakeService({ [`GET ${path}`]: [stored('x')] })
  await store.load()
  expect(ids(store.getState().sessions)).toEqual(['x'])
})

test.each([
  ['the page closes before they are sent', 'closed', []],
  ['the service finds the conversation too long', 'long', [`PUT ${path}/long/messages`]],
])('words are kept when %s', async (_, id, requests) => {
  const { sent } = fakeService({ [`PUT ${path}/long/messages`]: refuse(413) })
  saveLocalAiSessions([stored(id)])
  const saving = createSessionStore().handleUpdateSessionMessages(id, [say('halo')])
  // In the first case the page closes without waiting, so no request for the conversation has gone
  // out. In the second the refusal has to arrive first.
  if (requests.length > 0) await saving
  closePage()
  expect(sent.map(({ request }) => request).filter((request) => request.includes(id))).toEqual(requests)

  // The service lists the conversation without words, so the one message expected below can only
  // come from this device.
  fakeService({ [`GET ${path}`]: [stored(id)] })
  const store = createSessionStore()
  await store.load()
  expect(store.getState().sessions[0]?.messages).toHaveLength(1)
})

// The first answer is a whole session with an empty list of messages, the second a refusal.
// Neither may pass for news that the words have arrived.
test.each([
  ['renamed', { ...stored('a'), title: 'Tenda' }],
  ['renamed in vain', refuse(403)],
])('words from an outage are sent by the next page, though their conversation was %s since', async (_, answer) => {
  const { replies } = fakeService()
  saveLocalAiSessions([stored('a')])
  const store = createSessionStore()
  await store.handleUpdateSessionMessages('a', [say('halo')])
  replies[`PATCH ${path}/a`] = answer
  await store.handleRenameSession('a', 'Tenda')
  closePage()

  const atService = talkService()
  const next = createSessionStore()
  await next.load()
  expect(next.getState().sessions[0]?.messages).toHaveLength(1)
  await vi.waitFor(() => expect(atService()).toEqual(['halo']), patiently)
})

test('words from an outage go out once the service is back, though nobody leaves the page', async () => {
  fakeService()
  saveLocalAiSessions([stored('a')])
  const { result } = renderHook(() => useAiSessions('ayu'))
  await act(() => result.current.handleUpdateSessionMessages('a', [say('halo')]))
  const atService = talkService()
  // The hook has the store send its unsent words when the outbox announces that it sends. Wrapped
  // in act because the answer changes state that the hook renders.
  act(sendAllWaiting)
  await vi.waitFor(() => expect(atService()).toEqual(['halo']), patiently)
})

test('words from an outage outlive their page when another one is open', async () => {
  saveLocalAiSessions([stored('a')])
  // Created before the other page adds its conversation, so this store's own state knows nothing
  // of it.
  const open = createSessionStore()
  fakeService()
  const closed = createSessionStore()
  const { id } = await closed.handleCreateNewSession()
  await Promise.all(['a', id].map((one) => closed.handleUpdateSessionMessages(one, [say('halo')])))
  closePage()

  // First the service is silent and the list comes from the device alone, then it answers with a
  // list that lacks the new conversation and the words in a. The result has to be the same.
  for (const replies of [{}, { [`GET ${path}`]: [stored('a')] }]) {
    fakeService(replies)
    await open.load()
    expect(open.getState().sessions.map((session) => [session.id, ids(session.messages)])).toEqual([
      [id, ['halo']],
      ['a', ['halo']],
    ])
  }
})

test('words from an outage outlive a list that another tab writes in the same instant', async () => {
  fakeService()
  const store = createSessionStore()
  const { id } = await store.handleCreateNewSession()
  void store.handleUpdateSessionMessages(id, [say('halo')])
  closePage()
  // Replaces the whole stored list just after it was flushed, so the new conversation survives
  // only through its unsent copy.
  saveLocalAiSessions([stored('b')])
  // One page has lived through the overwriting and still has the conversation in its state; the
  // other starts from storage alone.
  for (const page of [store, createSessionStore()]) {
    await page.load()
    expect(page.getState().sessions).toMatchObject([{ id, title: 'halo', messages: [{ content: 'halo' }] }, { id: 'b' }])
  }
})

test('what is done with conversations while the service is silent lies over its next list, and reaches it later', async () => {
  const { replies, sent } = fakeService()
  saveLocalAiSessions([stored('a'), stored('b')])
  const store = createSessionStore()
  await store.handleDeleteSession('a')
  await store.handleRenameSession('b', 'Tenda')
  await store.handleTogglePinSession('b')
  // The list still describes the time before the three changes, as the service has heard of none
  // of them.
  replies[`GET ${path}`] = [stored('a'), stored('b')]
  await store.load()
  expect(store.getState().sessions).toMatchObject([{ id: 'b', title: 'Tenda', isPinned: true }])

  Object.assign(replies, { [`DELETE ${path}/a`]: { success: true }, [`PATCH ${path}/b`]: {} })
  sendAllWaiting()
  await vi.waitFor(() => expect(unsentListChanges()).toEqual([]))
  // Only the last three requests count, since the failed attempts were recorded too. The changes
  // go out in the order they were made, name and pin separately.
  expect(sent.slice(-3)).toMatchObject([
    { request: `DELETE ${path}/a` },
    { request: `PATCH ${path}/b`, body: { title: 'Tenda' } },
    { request: `PATCH ${path}/b`, body: { isPinned: true } },
  ])
})

// Deleted here, the conversation is found neither in the state nor among the unsent ones, so the
// DELETE stays its only request. Deleted elsewhere, one PUT goes out, and the 410 makes the store
// drop the conversation.
test.each([
  ['here', 'late'],
  ['in another tab', 'later'],
])('an answer that comes after its conversation was deleted %s brings nothing back', async (_, id) => {
  const { sent } = fakeService({ [`DELETE ${path}/late`]: {}, [`PUT ${path}/later/messages`]: refuse(410) })
  saveLocalAiSessions([stored(id), stored('x')])
  const store = createSessionStore()
  if (id === 'late') await store.handleDeleteSession(id)
  await store.handleUpdateSessionMessages(id, (messages) => [...messages, say('terlambat', 'assistant')])
  expect(sent.filter(({ request }) => request.includes(`/${id}`))).toHaveLength(1)
  expect(store.getState()).toMatchObject({ sessions: [{ id: 'x' }], activeSessionId: 'x' })
  expect(ids(loadLocalAiSessions())).toEqual(['x'])
  expect(unsentSessions()).toEqual([])
})

// Loading notes which messages the service has. With only 'lama' there, the new question counts as
// unheard and is put before the begun draft, with a blank line between. With both there, the draft
// stays as it is. The assistant's words are never given back.
test.each([
  ['it was on its way there', ['lama'], 'Berapa harga tenda?\n\nDan kompornya'],
  ['it was deleted with the rest', ['lama', 'Berapa harga tenda?'], 'Dan kompornya'],
])('of a conversation that was deleted elsewhere a question comes back only when %s', async (_, heard, prompt) => {
  const { replies } = fakeService({ [`GET ${path}`]: [stored('a', { messages: heard.map((text) => say(text)) })] })
  const store = createSessionStore()
  await store.load()
  replies[`PUT ${path}/a/messages`] = refuse(410)
  draftAt('', 'prompt').write('Dan kompornya')
  const words = [say('lama'), say('Berapa harga tenda?'), say('Mulai 450 ribu', 'assistant')]
  await store.handleUpdateSessionMessages('a', words)
  expect(store.getState().sessions).toEqual([])
  expect(draftAt('', 'prompt').read()).toBe(prompt)
  // The notice appears only together with a returned question; when nothing comes back, the
  // conversation disappears without one.
  expect(promptFailure.read() !== null).toBe(prompt !== 'Dan kompornya')
  // Signing out runs forget, so the notice doesn't stay for whoever comes next.
  store.forget()
  expect(promptFailure.read()).toBeNull()
})

test('a question comes back though another tab had asked it in a conversation that was deleted meanwhile', async () => {
  const { replies } = fakeService({ [`GET ${path}`]: [stored('a', { messages: [say('lama')] })] })
  const [asking, other] = [createSessionStore(), createSessionStore()]
  await Promise.all([asking.load(), other.load()])
  // There is no reply for this PUT yet, so the question stays unsent and the other store can pick
  // it up.
  await asking.handleUpdateSessionMessages('a', (messages) => [...messages, say('Dan kompornya?')])
  replies[`PUT ${path}/a/messages`] = refuse(410)
  draftAt('', 'prompt').write('')
  // This store's state has only 'lama'. It finds the question through the unsent words, and as it
  // knows 'lama' to be taken, it returns every question that isn't.
  other.sendUnsent()
  await vi.waitFor(() => expect(draftAt('', 'prompt').read()).toBe('Dan kompornya?'), patiently)
})

test('the service decides which session is open when the last one is gone', async () => {
  fakeService({ [`GET ${path}`]: [stored('x'), stored('y')] })
  saveLocalAiSessions([stored('a')])
  const store = createSessionStore()
  expect(store.getState().activeSessionId).toBe('a')
  // The answer lacks a, and nothing in a is unsent, so it goes and the first listed session
  // becomes the active one.
  await store.load()
  expect(store.getState().activeSessionId).toBe('x')
  void store.handleDeleteSession('x')
  expect(store.getState().activeSessionId).toBe('y')
  void store.handleDeleteSession('y')
  // With no session left to take over, the stored id is removed rather than left pointing at a
  // deleted one.
  expect(localStorage.getItem('quorvane_active_ai_session_id')).toBeNull()

  // Without a usable answer load stops early, so the sessions from the device stay on show instead
  // of giving way to an empty list.
  fakeService({ [`GET ${path}`]: refuse(401) })
  saveLocalAiSessions([stored('b')])
  const unanswered = createSessionStore()
  await unanswered.load()
  expect(ids(unanswered.getState().sessions)).toEqual(['b'])
})

// Both sides of the limit: 36 characters stay whole, while 40 are cut to 36 and followed by three
// dots.
test.each([
  ['x'.repeat(36), 'x'.repeat(36)],
  ['x'.repeat(40), `${'x'.repeat(36)}...`],
])('a session is called after its first question', async (question, title) => {
  fakeService()
  const store = createSessionStore()
  // A blank title counts as none, which leaves the name open for the first question. The
  // assistant's greeting before it is passed over.
  const { id } = await store.handleCreateNewSession(' ')
  void store.handleUpdateSessionMessages(id, [say('Halo!', 'assistant'), say(question)])
  expect(store.getState().sessions[0]?.title).toBe(title)
})

test('broken records are mended or dropped', () => {
  // Entries that aren't objects go, as do tool calls without a function name and empty artifacts.
  // The rest is mended: id 1 becomes '1', null content an empty text, a missing role 'assistant'.
  const messages = [null, 7, { id: 1, content: null, toolCalls: [null, { id: 'c', function: {}, parsedArgs: null }], artifacts: [{}] }]
  // The last record is well formed, but its title and lack of messages mark it as a leftover, so
  // reading leaves it out.
  localStorage.setItem(
    'quorvane_ai_sessions_v1',
    JSON.stringify([null, {}, { id: 5, title: '  ', messages }, { id: 'm', messages: 'x' }, { id: 'p', title: 'Pusat Perintah Utama' }]),
  )
  expect(loadLocalAiSessions()).toMatchObject([
    { id: '5', title: 'Percakapan Baru', messages: [{ id: '1', role: 'assistant', content: '', toolCalls: [], artifacts: [] }] },
    { id: 'm', messages: [] },
  ])
  localStorage.removeItem('token')
  expect(loadLocalAiSessions()).toEqual([])
  // Without a token this must write nothing. The old text with 'Pusat' is still there, which also
  // shows that reading doesn't store the mended list.
  saveLocalAiSessions([])
  expect(localStorage.getItem('quorvane_ai_sessions_v1')).toContain('Pusat')
})

test('whoever signs in on the open page finds their conversations', async () => {
  // Undoes the sign-in made before each test, so the store is created with nobody signed in.
  localStorage.clear()
  fakeService({ [`GET ${path}`]: [stored('x')] })
  const store = createSessionStore()
  await store.load()
  expect(store.getState().sessions).toEqual([])
  signIn()
  await store.load()
  expect(store.getState()).toMatchObject({ sessions: [{ id: 'x' }], activeSessionId: 'x' })
  store.forget()
  expect(store.getState()).toMatchObject({ sessions: [], activeSessionId: null })
})

test('a list that comes when somebody else has signed in is not shown to them', async () => {
  // Swaps the token while the list is being fetched. load remembers the token it started with and
  // discards the answer when the two differ.
  const replaceSession = () => {
    localStorage.setItem('token', 'of Budi')
    return [stored('x')]
  }
  fakeService({ [`GET ${path}`]: replaceSession })
  const store = createSessionStore()
  await store.load()
  // The stored list is read with the new token in place, so an empty result means that x wasn't
  // saved for the second person either.
  expect([store.getState().sessions, loadLocalAiSessions()]).toEqual([[], []])
})
