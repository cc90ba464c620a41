/*
 * Checks the list of recent apps through its return values and through what lands in
 * `localStorage`, which is cleared before each test so that no list leaks into the next.
 */
import { beforeEach, expect, test } from 'vitest'
import { loadRecentApps, withoutRecentApp, withRecentApp } from './recentApps'

const key = 'quorvane_recent_apps'
const stored = () => JSON.parse(localStorage.getItem(key) ?? 'null')
beforeEach(() => localStorage.clear())

test('older names become one, and who has opened nothing has used nothing', () => {
  // Four entries shrink to two: both older names become `quorvane-flow`, and the repeated one
  // collapses into it.
  localStorage.setItem(key, JSON.stringify(['flow', 'platform', 'watch-together', 'flow']))
  expect(loadRecentApps()).toEqual(['quorvane-flow', 'watch-together'])
  expect(stored()).toEqual(['quorvane-flow', 'watch-together'])
  for (const nothing of ['[]', 'no list']) {
    localStorage.setItem(key, nothing)
    expect(loadRecentApps()).toEqual([])
  }
})

test('the latest app stands first, ten are kept, and one can be removed', () => {
  const many = Array.from({ length: 10 }, (_, index) => `app-${index}`)
  // Moving `app-3` forward leaves ten entries; adding `new` would make eleven, so the last drops
  // out.
  const next = withRecentApp(many, 'app-3')
  expect(next.slice(0, 2)).toEqual(['app-3', 'app-0'])
  expect(withRecentApp(next, 'new')).toHaveLength(10)
  expect(withoutRecentApp(['chess', 'new'], 'chess')).toEqual(['new'])
  expect(stored()).toEqual(['new'])
})
