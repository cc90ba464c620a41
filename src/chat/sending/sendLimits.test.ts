/*
 * Checks the two sending limits on a fake clock. The module under test keeps its send times
 * between calls, so a fresh copy is imported before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

let limits: typeof import('./sendLimits')

beforeEach(async () => {
  // Far from zero, because the module starts out with a last send at 0 and would refuse within 300
  // ms of it.
  vi.useFakeTimers({ now: 1_000_000 })
  vi.resetModules() // a new page
  limits = await import('./sendLimits')
})
afterEach(() => vi.useRealTimers())

const check = () => {
  const answer = limits.checkSendRateLimit()
  return answer.allowed || answer.reason
}

test('a second message waits for 300 ms', () => {
  expect(check()).toBe(true)
  limits.recordSend()
  vi.advanceTimersByTime(299)
  expect(check()).toContain('Harap tunggu sesaat')
  vi.advanceTimersByTime(1)
  expect(check()).toBe(true)
})

test('five messages fill five seconds, and the sixth is told how long it has to wait', () => {
  for (let sent = 0; sent < 5; sent++) {
    expect(check()).toBe(true)
    limits.recordSend()
    vi.advanceTimersByTime(400)
  }
  // Five sends 400 ms apart put the first 2,000 ms back, and 5,000 - 2,000 leaves 3 seconds.
  expect(check()).toContain('Tunggu 3 detik')
  vi.advanceTimersByTime(3_001)
  expect(check()).toBe(true)
})

test('2,000 characters pass, one more does not', () => {
  expect(limits.validateMessageLength('a'.repeat(2_000))).toEqual({ valid: true })
  const error = 'Pesan terlalu panjang (2.001 karakter). Maksimal 2.000 karakter.'
  expect(limits.validateMessageLength('a'.repeat(2_001))).toEqual({ valid: false, error })
})
