/*
 * Steps fake frames of 16 ms through the queue, with `done` recording the order in which jobs run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { inFrames } from './inFrames'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('the first job runs at once, a burst together two frames later, and a failing one holds up no other', async () => {
  const done: string[] = []
  const note = (name: string) => inFrames(() => void done.push(name))
  note('first')
  note('of the same event')
  expect(done).toEqual(['first', 'of the same event'])

  await Promise.resolve()
  note('next')
  inFrames(() => {
    throw new Error('broken')
  })
  note('last')
  vi.advanceTimersByTime(16)
  expect(done).toHaveLength(2)
  expect(() => vi.advanceTimersByTime(16)).toThrow('broken')
  // The throw left `last` queued, but running `next` had already scheduled another pause, which
  // ends two frames or 32 ms later.
  await vi.advanceTimersByTimeAsync(32)
  expect(done.slice(2)).toEqual(['next', 'last'])
})
