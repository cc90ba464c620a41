// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createStages } from './stages'

// Fake timers also hold `Date` still: minutes pass only where the test advances them, and two
// starts in a row fall in the same millisecond.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a stage outlasts a restart, and ends five minutes after its last speaker has left, whoever still listens', () => {
  const present = new Set(['budi', 'cici'])
  // Collects the callbacks for leaving and for joining in one list, so `change` runs them all
  // whichever way Budi goes.
  const changes: ((channel: unknown, userId?: string) => void)[] = []
  const onChange = (tell: (typeof changes)[number]) => changes.push(tell)
  const send = vi.fn()
  // Everybody may speak, but only Ani may moderate; that is what later lets her start over a
  // running stage.
  const rights = { may: (who: string, right: string) => right === 'speak' || who === 'ani', viewersOf: () => ['budi', 'cici'] }
  const stored = new Map<string, { id: string }>()
  const store = {
    stages: {
      find: () => [...stored.values()],
      put: (stage: { id: string }) => stored.set(stage.id, stage),
      remove: ({ id }: { id: string }) => stored.delete(id),
    },
    channels: { get: (id: string) => ({ id }) },
  }
  const open = () =>
    createStages(
      { peopleIn: () => present, onLeft: onChange, onJoined: onChange } as never,
      rights as never,
      { send, changeRights: () => {} } as never,
      store as never,
    )
  let stages = open()
  const channel = { id: 'panggung' } as never
  const change = (isHere: boolean) => {
    if (isHere) present.add('budi')
    else present.delete('budi')
    for (const tell of changes) tell(channel, 'budi')
  }
  const status = () => stages.of(channel, 'cici').status
  const { startedAt } = stages.start(channel, 'Merbabu', 'budi')
  // The restart: timers and callbacks of the first instance are dropped, and only `stored` carries
  // the stage over to the second.
  vi.clearAllTimers()
  changes.length = 0
  stages = open()
  stages.changeTopic('panggung', 'Merapi')
  expect(stages.of(channel, 'cici')).toMatchObject({ status: 'live', topic: 'Merapi', speakers: ['budi'], startedAt })

  change(false)
  vi.advanceTimersByTime(4 * 60_000)
  // Coming back after four minutes must cancel the countdown. The next departure gets a full five:
  // still live after four, over one minute later.
  change(true) // back in time
  vi.advanceTimersByTime(4 * 60_000)
  change(false)
  vi.advanceTimersByTime(4 * 60_000)
  expect(status()).toBe('live')
  vi.advanceTimersByTime(60_000)
  expect(status()).toBe('waiting')
  expect(stored.size).toBe(0)
  expect(send).toHaveBeenLastCalledWith(['budi', 'cici'], 'COMMUNITY_STAGE_EVENT', { channelId: 'panggung', action: 'STAGE_END' })
  const next = stages.start(channel, 'Merapi', 'budi')
  // The clock reads the same as for `next`, so this start must move one millisecond past it.
  const last = stages.start(channel, 'Rinjani', 'ani') // in the same moment, as moderators may
  expect(new Set([startedAt, next.startedAt, last.startedAt]).size).toBe(3)
})
