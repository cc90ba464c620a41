/*
 * Checks where a dropped button comes to rest and when a movement counts as a drag, in a window
 * made 1000 by 600 before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { isDrag, snapToSide, within } from './exitButtonPlace'

const resize = (innerWidth: number, innerHeight: number) => Object.assign(window, { innerWidth, innerHeight })
beforeEach(() => void resize(1000, 600))

// The middle is 500 and half the button 22: 477 + 22 falls short of it, 478 + 22 does not.
test.each([
  ['left of the middle', { x: 477, y: 100 }, { x: 16, y: 100 }],
  ['in the middle', { x: 478, y: 100 }, { x: 940, y: 100 }],
  ['below the window', { x: 0, y: 900 }, { x: 16, y: 540 }],
])('let go %s, the button rests at a side', (_, dropped, rest) => {
  expect(snapToSide(dropped)).toEqual(rest)
})

test('it never leaves the window, however small that is', () => {
  expect(within({ x: -50, y: 2000 })).toEqual({ x: 16, y: 540 })
  // 70 - 44 - 16 leaves 10 and 40 - 44 - 16 leaves -20, so the margin of 16 wins both ways.
  resize(70, 40)
  expect(snapToSide({ x: 500, y: 500 })).toEqual({ x: 16, y: 16 })
})

test('five pixels are a press, six a drag', () => {
  expect([isDrag(3, 4), isDrag(6, 0)]).toEqual([false, true])
})
