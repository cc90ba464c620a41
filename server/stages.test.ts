// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createStages } from './stages'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a stage ends five minutes after its last speaker has left, whoever still listens', () => {
  const present = new Set(['budi', 'cici'])
  const changes: ((channel: unknown, userId?: string) => void)[] = []
  const onChange = (tell: (typeof changes)[number]) => changes.push(tell)
  const send = vi.fn()
  const rights = { may: () => false, viewersOf: () => ['budi', 'cici'] }
  const stages = createStages(
    { peopleIn: () => present, onLeft: onChange, onJoined: onChange } as never,
    rights as never,
    { send } as never,
    { stages: { find: () => [], put: () => {}, remove: () => {} } } as never,
  )
  const channel = { id: 'panggung' } as never
  const change = (isHere: boolean) => {
    if (isHere) present.add('budi')
    else present.delete('budi')
    for (const tell of changes) tell(channel, 'budi')
  }
  const status = () => stages.of(channel, 'cici').status
  stages.start(channel, 'Merbabu', 'budi')

  change(false)
  vi.advanceTimersByTime(4 * 60_000)
  change(true) // back in time
  vi.advanceTimersByTime(4 * 60_000)
  change(false)
  vi.advanceTimersByTime(4 * 60_000)
  expect(status()).toBe('live')
  vi.advanceTimersByTime(60_000)
  expect(status()).toBe('waiting')
  expect(send).toHaveBeenLastCalledWith(['budi', 'cici'], 'COMMUNITY_STAGE_EVENT', { channelId: 'panggung', action: 'STAGE_END' })
})
