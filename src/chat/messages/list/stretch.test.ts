/*
 * Checks the arithmetic that decides which rows stand in the page, with made-up row heights in
 * place of a laid-out list. `pull` feeds each stretch back into `nextStretch` until it settles, as
 * repeated scroll events would. The later tests give `findHeld` and `clampStretch` lists that have
 * grown, shrunk or emptied.
 */
import { expect, test } from 'vitest'
import type { Message } from '@/core/records'
import { clampStretch, endStretch, findHeld, hold, nextStretch, rowHeight, type Stretch } from './stretch'

const windowHeight = 800
/**
 * From 44 to 303 pixels, so that rows differ widely from the 60 that `rowHeight` assumes: place 0
 * is 44 high, place 1 is 81.
 */
const heightOf = (place: number) => 44 + ((place * 37) % 260)

/** Where a row begins when the page holds only this stretch, and room for all the others. */
function topIn({ from }: Stretch, place: number): number {
  let top = from * rowHeight
  for (let row = from; row < place; row++) top += heightOf(row)
  return top
}

/** Pulls the scrollbar to a share of the history and lets the rows follow. */
function pull(share: number, count: number) {
  const scrollTop = share * (count * rowHeight - windowHeight)
  // Clamped before anything is measured: `endStretch` ends at infinity, and `topIn` would never
  // finish counting up to it.
  let stretch = clampStretch(endStretch(count), count)
  for (let turn = 0; turn < 20; turn++) {
    // At share 0.5 `scrollTop` is 599,600: the first turn finds the rows far below the window and
    // jumps to 9,975 up to 10,025. Later turns move either side by ten.
    const next = clampStretch(nextStretch(stretch, count, { windowHeight, topOf: (place) => topIn(stretch, place) - scrollTop }), count)
    if (next.from === stretch.from && next.to === stretch.to) break
    stretch = next
  }
  return { stretch, above: scrollTop - topIn(stretch, stretch.from), below: topIn(stretch, stretch.to) - scrollTop - windowHeight }
}

test.each([0, 0.1, 0.37, 0.5, 0.8])(
  'at %d of a history of 20,000 the window is full of rows, and few others stand in the page',
  (share) => {
    const { stretch, above, below } = pull(share, 20_000)
    expect(above).toBeGreaterThanOrEqual(0)
    expect(below).toBeGreaterThan(windowHeight)
    expect(stretch.to - stretch.from).toBeLessThan(150)
  },
)

const listOf = (from: number, to: number) => Array.from({ length: to - from }, (_, at) => ({ id: `m${from + at}` }) as Message)

test('the rows stay the same ones when the history before them comes late', () => {
  // Row 200 here is `m4900`. With the whole history it has place 4,900, and the end moves by the
  // same 4,700.
  const held = hold({ from: 200, to: 240 }, listOf(4_700, 5_000))
  expect(findHeld(held, listOf(4_700, 5_001))).toEqual({ from: 200, to: 240 })
  expect(findHeld(held, listOf(0, 5_000))).toEqual({ from: 4_900, to: 4_940 })
  expect(findHeld(hold(endStretch(0), []), listOf(0, 300))).toEqual(endStretch(300))
})

test('a search that finds little, and its end, keep to the list', () => {
  const atEnd = endStretch(20_000)
  // The start gives way to the last place, so that one row remains. Below, 19,983 rows exceed the
  // limit of 200 and are cut to fifty.
  expect(clampStretch(atEnd, 3)).toEqual({ from: 2, to: 3 })
  expect(clampStretch({ from: 17, to: Number.POSITIVE_INFINITY }, 20_000)).toEqual({ from: 17, to: 67 })
  expect(clampStretch(atEnd, 0)).toEqual({ from: 0, to: 0 })
})
