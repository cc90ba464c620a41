/*
 * Plays one person, Ani, through lost connections, events from others and her own actions, and
 * checks when she is seated and when the stage counts as over. A test sets what the service
 * answers, lets her join, hear or say something, and then moves a fake clock, so the second
 * question after five seconds and late answers need no real waiting. The callbacks add to
 * `outcome` in order, so a later expectation still holds the earlier entries unless a test takes
 * them out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AppSocket } from '@/core/socket/socket'
import type { StageEvent } from '@/core/socketEvents'
import { fakeService } from '@/core/testing/fakeService'
import { followStage } from './followStage'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const over = { status: 'waiting', topic: '' }
/**
 * Without `startedAt` two talks can't be told apart, so a seat is lost here only through the list
 * of speakers. `talk` adds the start that sets one talk off from the next.
 */
const live = (...speakers: string[]) => ({ status: 'live', topic: 'Merbabu', speakers })
const talk = (startedAt: string, ...speakers: string[]) => ({ ...live(...speakers), startedAt })
const silence = () => Promise.reject(new TypeError('Failed to fetch'))

/** Ani's part in a stage. `outcome` is what has become of it so far. */
function follow(hasBegun = false) {
  const { replies } = fakeService()
  const outcome: string[] = []
  let say: (name: string, event: object) => void = () => {}
  // The listener is caught while `followStage` runs, so `say` below must look the variable up when
  // it is called.
  const stage = followStage({
    socket: { onAnyOutgoing: (listener: typeof say) => (say = listener), offAnyOutgoing: () => {} } as unknown as AppSocket,
    channelId: 'aula',
    userId: 'ani',
    hasBegun,
    onOver(end) {
      outcome.push(end)
      stage.end()
    },
    onSeated: () => outcome.push('seated'),
  })
  const answer = (reply: unknown) => Object.assign(replies, { 'GET /v1/colony/channels/aula/stage': reply })
  return {
    outcome,
    answer,
    hear: (action: StageEvent['action'], more = {}) => stage.hear({ channelId: 'aula', action, ...more }),
    say: (action: StageEvent['action'], more = {}) => say('COMMUNITY_STAGE_EVENT', { channelId: 'aula', action, ...more }),
    /** The page is in the call, for the first time or again, and the service answers this. */
    async join(reply: unknown) {
      // The answer has to be in place before the question goes out. Advancing by 0 ms lets an
      // immediate answer be dealt with, while one that takes 3000 ms stays open.
      answer(reply)
      void stage.ask()
      await vi.advanceTimersByTimeAsync(0)
    },
  }
}

// The columns are the answer before the cut, the one on return and the one five seconds later,
// then the outcome at each of the last two moments. For a listener, `over` on return only starts
// the timer; the second `over` gives 'stageOver'. A speaker gets it from the first.
test.each([
  ['a speaker leaves at once when it is over', live('ani'), over, over, ['stageOver'], ['stageOver']],
  ['a listener leaves when it is still over five seconds later', live('budi'), over, over, [], ['stageOver']],
  ['a listener stays when whoever leads it is back by then', live('budi'), over, live('budi'), [], []],
  ['a microphone check goes on', over, over, over, [], []],
  ['whoever still speaks goes on', live('ani'), live('ani'), live('ani'), [], []],
  ['whoever speaks there no longer is silent', live('ani'), live('budi'), live('budi'), ['seated'], ['seated']],
  ['a speaker is silent in the next talk', talk('1', 'ani'), talk('2', 'ani'), talk('2', 'ani'), ['seated'], ['seated']],
  ['a listener is silent in the next talk', talk('1', 'budi'), talk('2', 'budi'), talk('2', 'budi'), ['seated'], ['seated']],
  ['whoever tried their microphone is silent once a talk runs', over, talk('1', 'ani'), talk('1', 'ani'), ['seated'], ['seated']],
  ['nobody is silenced in the same talk', talk('1', 'ani'), talk('1', 'ani'), talk('1', 'ani'), [], []],
  ['nobody is silenced by a service that tells no talks apart', over, live('ani'), live('ani'), [], []],
  ['a question without an answer is asked again', live('ani'), silence, over, [], ['stageOver']],
])('after a lost connection to a stage, %s', async (_what, before, back, later, atOnce, inTime) => {
  const { outcome, answer, join } = follow()
  await join(before)
  await join(back)
  expect(outcome).toEqual(atOnce)
  answer(later)
  await vi.advanceTimersByTimeAsync(5000)
  expect(outcome).toEqual(inTime)
})

test('a late answer counts no more after the next lost connection, nor when its person has been called up meanwhile', async () => {
  const { outcome, join, hear } = follow()
  const late = () => new Promise((answer) => setTimeout(answer, 3000, live('budi')))
  await join(live('ani'))
  await join(late)
  await join(live('ani'))
  await vi.advanceTimersByTimeAsync(3000)
  // The first late answer was dropped because a newer question had been asked. This one does
  // count, but the promotion comes before it, so its list with only Budi on it must not seat Ani.
  await join(late)
  hear('STAGE_SPEAKER_PROMOTE', { userId: 'ani' })
  await vi.advanceTimersByTimeAsync(3000)
  expect(outcome).toEqual([])
})

test('a page knows of the stage that it has begun itself, and of its own step down', async () => {
  const before = follow(true)
  await before.join(silence)
  await before.join(over)
  expect(before.outcome).toEqual(['stageOver'])

  const within = follow()
  await within.join(over)
  // Set before `say`, since beginning a stage asks the service by itself.
  within.answer(live('ani'))
  within.say('STAGE_START', { startedBy: 'ani' })
  await vi.advanceTimersByTimeAsync(0)
  await within.join(over)
  expect(within.outcome).toEqual(['stageOver'])

  const listening = follow()
  await listening.join(live('ani'))
  listening.say('STAGE_SPEAKER_DEMOTE', { userId: 'ani' })
  await listening.join(live('budi'))
  expect(listening.outcome).toEqual([]) // what they have turned on since stays on
})

test('whoever tries their microphone is silent as soon as somebody else begins, and is silenced no more once they are called up', async () => {
  const { outcome, answer, join, hear } = follow()
  await join(over)
  answer(() => new Promise((answer) => setTimeout(answer, 3000, talk('1', 'budi'))))
  hear('STAGE_START', { startedBy: 'budi' })
  // Seated before any answer has come: the event alone does it, as no talk was running here.
  expect(outcome).toEqual(['seated'])
  hear('STAGE_SPEAKER_PROMOTE', { userId: 'ani' })
  await vi.advanceTimersByTimeAsync(3000)
  await join(talk('1', 'budi', 'ani'))
  await join(talk('1', 'budi', 'ani'))
  expect(outcome).toEqual(['seated'])
  // Being on the list of speakers doesn't help: the start changes from '1' to '2', and another
  // talk seats everybody.
  await join(talk('2', 'budi', 'ani'))
  expect(outcome).toEqual(['seated', 'seated'])
})

test('of two who begin in the same second, the one whose talk runs speaks', async () => {
  const { outcome, answer, join, hear, say } = follow()
  await join(over)
  answer(talk('1', 'budi'))
  hear('STAGE_START', { startedBy: 'budi' })
  await vi.advanceTimersByTimeAsync(0)
  say('STAGE_START', { startedBy: 'ani' }) // Budi's has taken its place
  await vi.advanceTimersByTimeAsync(0)
  // Ani counted as a speaker from her own start until the answer named only Budi, hence the second
  // 'seated'. `splice(1)` takes it out and leaves the first for the last check.
  expect(outcome.splice(1)).toEqual(['seated'])
  answer(talk('2', 'ani', 'budi'))
  say('STAGE_START', { startedBy: 'ani' })
  await vi.advanceTimersByTimeAsync(0)
  hear('STAGE_START', { startedBy: 'budi' }) // said before, and heard late
  await vi.advanceTimersByTimeAsync(0)
  expect(outcome).toEqual(['seated']) // before her own talk began
})

test('whoever is there hears that a stage has ended, and by whom, and that another device has stepped down', async () => {
  const { outcome, join, hear } = follow()
  await join(live('ani', 'budi'))
  hear('STAGE_SPEAKER_DEMOTE', { userId: 'budi' })
  hear('STAGE_SPEAKER_DEMOTE', { userId: 'ani' })
  // The `userId` makes this 'stageEnded'; without one it would be 'stageOver'.
  hear('STAGE_END', { userId: 'budi' })
  expect(outcome).toEqual(['seated', 'stageEnded'])
})
