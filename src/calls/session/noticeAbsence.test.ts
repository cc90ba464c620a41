/*
 * Checks on a fake clock that only a long enough silence counts as an absence, and that it is told
 * once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { noticeAbsence } from './noticeAbsence'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each([
  ['a dead line of four minutes', 4, false, 1],
  ['a dead line of two minutes', 2, false, 0],
  ['an hour in which people talk on', 60, true, 0],
])('%s', (_what, minutes, reachesSomebody, times) => {
  const onBack = vi.fn()
  let isInTouch = true
  const absence = noticeAbsence(() => isInTouch, onBack)
  vi.advanceTimersByTime(60_000)
  isInTouch = reachesSomebody
  vi.advanceTimersByTime(minutes * 60_000)
  isInTouch = true
  // In the first case the timer has already told it after 190 seconds, so this look adds nothing.
  absence.look()
  expect(onBack).toHaveBeenCalledTimes(times)
  absence.end()
})
