/*
 * Pins down when `correction` changes speed, seeks or leaves the player alone, and how `lateness`
 * is bounded.
 */
import { expect, test } from 'vitest'
import { correction, lateness } from './keepInStep'

test.each([
  ['in step', 0.1, {}, 1],
  ['a little late', 0.3, {}, 1.25],
  ['a little early', -0.3, {}, 0.75],
  ['nearly there', 0.1, { rate: 1.25 }, 1.25],
  ['there again', 0.05, { rate: 1.25 }, 1],
  ['far off', 5, {}, 'seek'],
  ['far off just after a seek', 5, { sinceSeek: 500 }, 1.5],
  ['late at the highest speed', 0.5, { rate: 2, usualRate: 2 }, 'seek'],
] as const)('a player that is %s', (_, drift, pace, expected) => {
  // Each row overrides only what matters to it; otherwise the last seek was a minute ago, so the
  // rest after a seek has long passed.
  expect(correction(drift, { rate: 1, usualRate: 1, sinceSeek: 60_000, ...pace })).toBe(expected)
})

test('what a seek costs is learned, within reason', () => {
  expect([lateness(0, 0.4), lateness(0.4, -0.1), lateness(1, 3), lateness(0, -2)]).toEqual([0.4, expect.closeTo(0.3), 1.5, 0])
})
