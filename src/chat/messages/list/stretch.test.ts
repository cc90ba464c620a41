import { expect, test } from 'vitest'
import { clampStretch, endStretch, nextStretch, rowHeight, type Stretch } from './stretch'

const windowHeight = 800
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
  let stretch = clampStretch(endStretch(count), count)
  for (let turn = 0; turn < 20; turn++) {
    const next = clampStretch(
      nextStretch(stretch, count, windowHeight, (place) => topIn(stretch, place) - scrollTop),
      count,
    )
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

test('a search that finds little, and its end, keep to the list', () => {
  const atEnd = endStretch(20_000)
  expect(clampStretch(atEnd, 3)).toEqual({ from: 2, to: 3 })
  expect(clampStretch({ from: 0, to: Number.POSITIVE_INFINITY }, 20_000)).toEqual({ from: 19_950, to: 20_000 })
  expect(clampStretch(atEnd, 0)).toEqual({ from: 0, to: 0 })
})
