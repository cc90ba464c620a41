/*
 * Tests the state machine behind a stage from the view of one person, Ani, in its call. `follow`
 * builds a stage on a fake service and a fake socket, and the tests steer it by setting answers,
 * sending events and moving a fake clock. What the call is told lands in `outcome`, in order, so a
 * callback too many fails a test as much as a missing one. The cases cover lost connections, late
 * answers and two people who begin at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AppSocket } from '@/core/socket/socket'
import type { StageEvent } from '@/core/socketEvents'
import { fakeService } from '@/core/testing/fakeService'
import { createStage } from './stageOf'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * This equals the state a stage takes when it waits, so it serves both as an answer and as an
 * expected state.
 */
const over = { status: 'waiting', topic: '' }
/**
 * Without `startedAt`, two such answers cannot be told apart as different talks; the changes they
 * cause come from status and speakers alone.
 */
const live = (...speakers: string[]) => ({ status: 'live', topic: 'Merbabu', speakers })
/**
 * The start times are compared for equality only, so '1' and '2' are enough to mean two talks.
 */
const talk = (startedAt: string, ...speakers: string[]) => ({ ...live(...speakers), startedAt })
const silence = () => Promise.reject(new TypeError('Failed to fetch'))
/**
 * Three seconds is long enough for other things to happen first, and short of the five after which
 * the stage stops waiting for an answer.
 */
const late = (answer: unknown) => () => new Promise((done) => setTimeout(done, 3000, answer))
const path = '/v1/colony/channels/aula/stage'

/** Ani's call on a stage. `outcome` is what has become of it so far. */
function follow(connected = true) {
  const { replies } = fakeService()
  const outcome: string[] = []
  const listeners = new Map<string, (event: object) => void>()
  // Keeps one listener for each event name. `emit` does nothing, so what this page tells the
  // others does not come back to it.
  const socket = { connected, on: (name: string, listener: () => void) => void listeners.set(name, listener), off() {}, emit() {} }
  const stage = createStage(socket as unknown as AppSocket, 'aula')
  const leave = stage.join({
    userId: 'ani',
    // Leaves as soon as it is over, as the page would. `leave` is already set by then, because
    // `join` itself reports no end.
    onOver(end) {
      outcome.push(end)
      leave()
    },
    onSilenced: () => outcome.push('silenced'),
  })
  const answer = (reply: unknown) => Object.assign(replies, { [`GET ${path}`]: reply })
  // Even with 0 this lets pending promises settle, which an answer needs before it can be checked.
  const wait = (time = 0) => vi.advanceTimersByTimeAsync(time)
  return {
    stage,
    outcome,
    answer,
    wait,
    hear: (action: StageEvent['action'], more = {}) => listeners.get('COMMUNITY_STAGE_EVENT')?.({ channelId: 'aula', action, ...more }),
    /** The page is in the call, for the first time or again, and the service answers this. */
    async join(reply: unknown) {
      answer(reply)
      // Not awaited: with a late answer the promise would hang until the clock is moved.
      void stage.ask()
      await wait()
    },
    // The reply to the start takes three seconds, and `whileWaiting` runs between the request and
    // that reply.
    async begin(reply: unknown, whileWaiting = () => {}) {
      Object.assign(replies, { [`POST ${path}/start`]: late(reply) })
      const begun = stage.start('Merbabu', 'ani')
      whileWaiting()
      await wait(3000)
      return begun
    },
  }
}

// The columns are the answer before the break, the one on return, the one five seconds later, and
// the outcome expected at once and in time. For a listener, live then over leads to a second
// question after 5000 ms, and only a second over counts as the end. A speaker does not get that
// delay.
test.each([
  ['a speaker leaves at once when it is over', live('ani'), over, over, ['stageOver'], ['stageOver']],
  ['a listener leaves when it is still over five seconds later', live('budi'), over, over, [], ['stageOver']],
  ['a listener stays when whoever leads it is back by then', live('budi'), over, live('budi'), [], []],
  ['a microphone check goes on', over, over, over, [], []],
  ['whoever still speaks goes on', live('ani'), live('ani'), live('ani'), [], []],
  ['whoever speaks there no longer is silent', live('ani'), live('budi'), live('budi'), ['silenced'], ['silenced']],
  ['a speaker is silent in the next talk', talk('1', 'ani'), talk('2', 'ani'), talk('2', 'ani'), ['silenced'], ['silenced']],
  ['a listener is silent in the next talk', talk('1', 'budi'), talk('2', 'budi'), talk('2', 'budi'), ['silenced'], ['silenced']],
  ['whoever tried their microphone is silent once a talk runs', over, live('ani'), live('ani'), ['silenced'], ['silenced']],
  ['nobody is silenced in the same talk', talk('1', 'ani'), talk('1', 'ani'), talk('1', 'ani'), [], []],
  ['a question without an answer is asked again', live('ani'), silence, over, [], ['stageOver']],
])('after a lost connection to a stage, %s', async (_what, before, back, later, atOnce, inTime) => {
  const { outcome, answer, join, wait } = follow()
  await join(before)
  await join(back)
  expect(outcome).toEqual(atOnce)
  // Set before the clock moves, so the repeated question finds the later answer.
  answer(later)
  await wait(5000)
  expect(outcome).toEqual(inTime)
})

test('a late answer counts no more after the next question, and knows of what has happened since its own', async () => {
  const { outcome, stage, join, hear, wait } = follow()
  await join(live('ani'))
  await join(late(live('budi')))
  await join(live('ani'))
  // The answer from the second join arrives here, but a newer question has been asked since. Were
  // it used, Ani would be missing from the speakers and fall silent.
  await wait(3000)
  await join(late(live('budi')))
  hear('STAGE_SPEAKER_PROMOTE', { userId: 'ani' })
  stage.callUp('cici')
  await wait(3000)
  // The answer names budi alone. The two changes that came after its question are applied on top,
  // in their order, which gives budi, ani, cici.
  expect([outcome, stage.state.read()?.speakers]).toEqual([[], ['budi', 'ani', 'cici']])
  stage.stepDown('ani')
  expect(outcome).toEqual(['silenced'])
})

test('whoever tries their microphone is silent as soon as somebody else begins, and only then', async () => {
  const { outcome, answer, join, hear, wait } = follow()
  await join(over)
  // Late on purpose: the silence expected right after the event must come from the event itself.
  answer(late(talk('1', 'budi')))
  hear('STAGE_START', { startedBy: 'budi' })
  expect(outcome).toEqual(['silenced'])
  hear('STAGE_SPEAKER_PROMOTE', { userId: 'ani' })
  await wait(3000)
  // Ani speaks by now, and the talk is still '1', so asking again silences nobody.
  await join(talk('1', 'budi', 'ani'))
  hear('STAGE_START', { startedBy: 'budi' }) // it is told again when its speakers come back
  await wait()
  expect(outcome).toEqual(['silenced'])
})

test.each([
  ['without a connection tries their microphone and is silent once a talk is found', false, ['silenced']],
  ['to a running talk may speak up before the first answer', true, []],
])('whoever comes %s', async (_what, isConnected, expected) => {
  // Offline, joining already assumes a waiting stage, so the talk found next is a change. Online
  // the state is still null, and a first answer is no change.
  const { outcome, join } = follow(isConnected)
  await join(talk('1', 'budi'))
  expect(outcome).toEqual(expected)
})

test('whoever opens a stage while the service is stuck finds it waiting after five seconds', async () => {
  fakeService({ [`GET ${path}`]: () => new Promise(() => {}) })
  // The socket must be offline here, since a stage is assumed to wait only without a connection.
  const stage = createStage({ connected: false, on() {}, off() {} } as unknown as AppSocket, 'aula')
  const close = stage.state.watch(() => {})
  await vi.advanceTimersByTimeAsync(4900)
  // Null means not known yet, which is different from waiting.
  expect(stage.state.read()).toBeNull()
  await vi.advanceTimersByTimeAsync(100)
  expect(stage.state.read()).toEqual(over)
  close()
})

test('of two who begin at once, only the one whose talk runs is heard, whatever arrives first', async () => {
  const first = follow()
  await first.join(over)
  expect(await first.begin(talk('1', 'ani'))).toEqual({ hasBegun: true })
  expect(first.outcome).toEqual([])
  // Ani is among the speakers of talk '2' and is silenced nonetheless, because it is not the talk
  // she began.
  first.answer(talk('2', 'budi', 'ani'))
  first.hear('STAGE_START', { startedBy: 'budi' })
  await first.wait()
  expect(first.outcome).toEqual(['silenced'])

  const overtaken = follow()
  await overtaken.join(over)
  // The other start is heard before the reply to her own. The stage then asks who runs, finds '2'
  // where her reply said '1', and answers that hers has not begun.
  overtaken.answer(talk('2', 'budi', 'ani'))
  expect(await overtaken.begin(talk('1', 'ani'), () => overtaken.hear('STAGE_START', { startedBy: 'budi' }))).toEqual({ hasBegun: false })

  const listening = follow() // the other one's talk has led her into the call, which asks, too
  listening.answer(late(talk('2', 'ani', 'budi')))
  // Kept as a promise, since it can settle only after the clock has moved through the late
  // answers.
  const begun = listening.begin(talk('2', 'ani', 'budi'), () => listening.hear('STAGE_START', { startedBy: 'budi' }))
  await listening.wait(1000)
  // This replaces the question that the start is waiting for, so the start has to ask again before
  // it may answer.
  void listening.stage.ask()
  await listening.wait(6000)
  expect(await begun).toEqual({ hasBegun: true })

  const second = follow()
  await second.join(over)
  // Here the running talk is her own, so the late event leads to a question but to no silence.
  second.answer(talk('2', 'ani', 'budi'))
  expect(await second.begin(talk('2', 'ani', 'budi'))).toEqual({ hasBegun: true })
  second.hear('STAGE_START', { startedBy: 'budi' }) // said before, and heard late
  await second.wait()
  expect(second.outcome).toEqual([])
})

test('whoever was called up just when a talk ended keeps nobody from the next one', async () => {
  const { stage, join, hear, begin } = follow()
  await join(live('ani'))
  // A second user of the stage: when the call leaves at the end, the state is kept instead of
  // being cleared to null.
  const close = stage.state.watch(() => {}) // she looks at it still
  hear('STAGE_END', { userId: 'ani' })
  hear('STAGE_SPEAKER_PROMOTE', { userId: 'budi' })
  // The late call to the stage must leave no speaker behind, for a start is refused while somebody
  // else is listed as speaking.
  expect(stage.state.read()).toEqual(over)
  expect(await begin(talk('2', 'ani'))).toEqual({ hasBegun: true })
  close()
})

test('whoever is there hears that a stage has ended, and by whom', async () => {
  const { outcome, join, hear } = follow()
  await join(live('ani', 'budi'))
  hear('STAGE_SPEAKER_DEMOTE', { userId: 'budi' })
  // The user id makes the difference: with one the end reads 'stageEnded', without one
  // 'stageOver'. Budi's step down before it tells Ani's call nothing, as she still speaks.
  hear('STAGE_END', { userId: 'budi' })
  expect(outcome).toEqual(['stageEnded'])
})
