import { afterEach, expect, test, vi } from 'vitest'
import { untilLoaded } from './untilLoaded'

afterEach(() => vi.useRealTimers())

test('a part that can not be fetched comes when the service is back', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  let isAway = true
  const load = vi.fn(async () => {
    if (isAway) throw new TypeError('Failed to fetch dynamically imported module')
    return 'part'
  })
  const part = untilLoaded(load)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(load.mock.calls.length).toBeLessThan(15)
  isAway = false
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await part).toBe('part')
})
