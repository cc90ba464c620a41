/*
 * Runs the board's hook against a faked service and checks that cards stay right when answers come
 * late, are refused or get lost. Most tests open a board, hold back or swap a reply, make a
 * change, and then compare the cards as short texts. New cards are made through `assignmentsApi`
 * and not through the hook, which has to pick them up by itself.
 */
import { act, renderHook, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { sendAllWaiting, startOutbox } from '@/core/outbox/startOutbox'
import type { Assignment } from '@/core/records'
import { assignmentsApi } from '@/core/services/assignmentsApi'
import { fakeService, refuse } from '@/core/testing/fakeService'
import { signIn } from '@/core/testing/signIn'
import { isOverdue } from '@/inbox/tasks/taskStates'
import { dayFromToday, toCard } from './kanbanCards'
import { useKanbanCards } from './useKanbanCards'

const board = (id: string) => ({ channel: { id, name: id } })
/**
 * The title repeats the id, so a card can still be recognised after the service has given it
 * another id.
 */
const card = (id: string, columnId: Assignment['columnId'], channelId = 'satu') => toCard({ id, title: id, columnId }, board(channelId))
const cardsOf = (channelId: string) => `GET /v1/community/assignments?channelId=${channelId}`

/**
 * A new `id` switches the board and a higher `looks` loads it again, both without a new mount. The
 * translator returns its input, so messages can be compared as they are written in the code.
 */
const open = () =>
  renderHook(({ id, looks }) => useKanbanCards(board(id), looks, (text) => text), { initialProps: { id: 'satu', looks: 0 } })
const shown = ({ current }: { current: ReturnType<typeof useKanbanCards> }) => current.cards.map(({ id, columnId }) => `${id}: ${columnId}`)

/**
 * A reply that stays open until the test calls `answer`. The promise runs its callback at once, so
 * the real resolver is in place before the return; `act` lets React finish the updates that
 * follow.
 */
const waitingAnswer = () => {
  let answer: (value: unknown) => void = () => {}
  const reply = new Promise((resolve) => {
    answer = resolve
  })
  return { reply, answer: (value: unknown) => act(async () => answer(value)) }
}

beforeEach(() => signIn())
// Fake timers and the changed time zone would otherwise leak into the next test.
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test('what was asked for on one board never lands on another', async () => {
  const list = waitingAnswer()
  const made = waitingAnswer()
  fakeService({
    [cardsOf('satu')]: () => list.reply,
    [cardsOf('dua')]: [card('b', 'todo', 'dua')],
    'POST /v1/community/assignments': () => made.reply,
  })
  const { result, rerender } = open()
  const adding = assignmentsApi.createAssignment(card('baru', 'todo'))
  // The reader leaves while both the list and the new card of the first board are still
  // unanswered.
  rerender({ id: 'dua', looks: 0 })
  await waitFor(() => expect(shown(result)).toEqual(['b: todo']))
  // Comes from a load begun on the first board. The hook compares the channel it was asked for
  // with the one now shown and drops the answer.
  await list.answer([card('a', 'todo')])
  await made.answer(card('baru', 'todo'))
  await act(async () => void (await adding))
  expect(shown(result)).toEqual(['b: todo'])
})

test('a card moved while the board still loads stays where it was put; a refused move goes back and says why', async () => {
  const { replies } = fakeService({ [cardsOf('satu')]: [card('a', 'todo')], 'PUT /v1/community/assignments/a': {} })
  const { result, rerender } = open()
  await waitFor(() => expect(shown(result)).toEqual(['a: todo']))

  // Holds the second load open, so that the move happens between its request and its answer.
  const list = waitingAnswer()
  replies[cardsOf('satu')] = () => list.reply
  rerender({ id: 'satu', looks: 1 })
  await act(async () => result.current.moveCard(card('a', 'todo'), 'done'))
  expect(result.current.cards[0]?.completedAt).not.toBeNull()
  // The answer still has the card in its old column, and the move must win. The service lists the
  // oldest first and the hook reverses it: b, a is shown as a, b.
  await list.answer([card('b', 'review'), card('a', 'todo')])
  expect(shown(result)).toEqual(['a: done', 'b: review'])

  replies['PUT /v1/community/assignments/b'] = refuse(403, 'Tugas ini sudah tidak ada.')
  // Set before the move, since a refusal is part of the key for loading and makes the hook fetch
  // the list again.
  replies[cardsOf('satu')] = [card('b', 'review'), card('a', 'done')]
  await act(async () => result.current.moveCard(card('b', 'review'), 'done'))
  await waitFor(() => expect(shown(result)).toEqual(['a: done', 'b: review']))
  expect(result.current.problem).toBe('Tugas ini sudah tidak ada.')
})

test('a card that somebody else has deleted goes once its move is refused', async () => {
  const { replies } = fakeService({
    [cardsOf('satu')]: [card('b', 'todo'), card('a', 'todo')],
    'PUT /v1/community/assignments/a': refuse(403, 'Tugas ini sudah tidak ada.'),
  })
  const { result } = open()
  await waitFor(() => expect(shown(result)).toEqual(['a: todo', 'b: todo']))
  // The list no longer has the card, so the load that follows the refusal takes it off the board,
  // while the reason stays to be read.
  replies[cardsOf('satu')] = [card('b', 'todo')]
  await act(async () => result.current.moveCard(card('a', 'todo'), 'done'))
  await waitFor(() => expect(shown(result)).toEqual(['b: todo']))
  expect(result.current.problem).toBe('Tugas ini sudah tidak ada.')
})

test('a card written during an outage goes out once, and its changes follow it to the id that the service gives', async () => {
  const { replies } = fakeService({ [cardsOf('satu')]: [] })
  const { result } = open()
  await waitFor(() => expect(result.current.isLoaded).toBe(true))
  await act(() => assignmentsApi.createAssignment(card('baru', 'todo')))
  // The fallback is there for the type; without a waiting card the expectation below would fail.
  const waiting = result.current.cards[0] ?? card('', 'todo')
  await act(() => result.current.moveCard(waiting, 'review'))
  expect(result.current.cards).toMatchObject([{ title: 'baru', columnId: 'review', delivery: 'waiting' }])

  const taken: unknown[] = []
  // `push` returns the new length, which is never 0 here, so `&&` goes on to the reply.
  replies['POST /v1/community/assignments'] = (body: object) => taken.push(body) && { ...body, id: 'card_9' }
  replies['PUT /v1/community/assignments/card_9'] = (body: object) => taken.push(body) && body
  await act(async () => sendAllWaiting())
  // Two requests in this order and no third: the new card with its temporary id as `clientId`,
  // then the move, sent to the id from the first reply.
  await waitFor(() => expect(taken).toMatchObject([{ title: 'baru', clientId: waiting.id }, { columnId: 'review' }]))
  await waitFor(() => expect(shown(result)).toEqual(['card_9: review']))
  expect(result.current.cards[0]?.delivery).toBeUndefined()
})

test('a new card whose answer was lost stands on the board once, where it was moved to', async () => {
  const { replies } = fakeService({ [cardsOf('satu')]: [] })
  const { result, rerender } = open()
  await waitFor(() => expect(result.current.isLoaded).toBe(true))
  await act(() => assignmentsApi.createAssignment(card('baru', 'todo')))
  const waiting = result.current.cards[0] ?? card('', 'todo')
  await act(() => result.current.moveCard(waiting, 'review'))
  // The service did store the card, though this device never heard so. Only `clientId` shows that
  // both are the same card; the move made meanwhile still has to win over To Do.
  replies[cardsOf('satu')] = [{ ...card('card_9', 'todo'), clientId: waiting.id }]
  rerender({ id: 'satu', looks: 1 })
  await waitFor(() => expect(shown(result)).toEqual(['card_9: review']))
})

test('nobody waits long for a dead line: the card is safe', async () => {
  vi.useFakeTimers()
  const made = waitingAnswer()
  fakeService({ 'POST /v1/community/assignments': () => made.reply })
  // Not awaited yet: the promise can settle only after the faked clock has moved on.
  const adding = assignmentsApi.createAssignment(card('baru', 'todo'))
  await vi.advanceTimersByTimeAsync(5_000)
  // Reported as a success although the service has not answered, because the card is kept and will
  // be sent.
  expect(await adding).toEqual({ success: true })
  await made.answer(card('baru', 'todo'))
})

test('a card that one tab has sent stands in the others too', async () => {
  fakeService({ [cardsOf('satu')]: [], 'POST /v1/community/assignments': (body: object) => ({ ...body, id: 'card_9' }) })
  const stop = startOutbox()
  const { result } = open()
  await waitFor(() => expect(result.current.isLoaded).toBe(true))
  // A channel object does not hear its own messages but does hear those of others with the same
  // name, so this one can play a second tab.
  const otherTab = new BroadcastChannel('quorvane_outbox')
  const heard = new Promise<MessageEvent>((resolve) => {
    otherTab.onmessage = resolve
  })
  await act(() => assignmentsApi.createAssignment(card('baru', 'todo')))
  const { data } = await heard
  // Sends the message back with another id, as if the other tab had sent a card of its own. The
  // board must add it, with the newest on top.
  otherTab.postMessage({ ...data, detail: { ...data.detail, recordId: 'card_10' } })
  await waitFor(() => expect(shown(result)).toEqual(['card_10: todo', 'card_9: todo']))
  otherTab.close()
  stop()
})

test('days are those of the reader: at one in the morning in Jakarta it is not yesterday', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  vi.useFakeTimers({ now: new Date('2026-03-04T18:00:00Z') }) // 5 March, 01:00
  // Counted from the 5th. The UTC day, still the 4th, would give 2026-03-07.
  expect(dayFromToday(3)).toBe('2026-03-08')
  const due = (dueDate: string, columnId: Assignment['columnId'] = 'todo') => isOverdue({ dueDate, columnId }, dayFromToday(0))
  // Yesterday is late; today, no day at all, and yesterday on a finished card are not.
  expect([due('2026-03-04'), due('2026-03-05'), due(''), due('2026-03-04', 'done')]).toEqual([true, false, false, false])
})
