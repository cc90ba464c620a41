/*
 * Puts shapes of a known length through `easeShapes`, beside ordinary boxes that must come out
 * unchanged. One group of cases reads the fill that is left, the next the style of the line. The
 * last test checks that work adds up across a board.
 */
import { expect, test } from 'vitest'
import { easeShapes } from './easeShapes'

const box = {
  type: 'rectangle',
  isDeleted: false,
  width: 200,
  height: 100,
  strokeWidth: 2,
  strokeStyle: 'solid',
  backgroundColor: '#ffc9c9',
  fillStyle: 'hachure',
}
const huge = { ...box, width: 1e6, height: 1e6 }
/**
 * The last place, 999, is odd, so the line ends at full height and stays open; `scrawl` adds [0,
 * 0] to close it.
 */
const zigzag = (height: number) => Array.from({ length: 1000 }, (_, place): [number, number] => [place, place % 2 ? height : 0])
const scrawl = (height: number) => ({ ...box, type: 'line', points: [...zigzag(height), [0, 0] as const] })
const fillsOf = (shapes: (typeof box)[]) =>
  shapes.map(({ fillStyle, backgroundColor }) => (backgroundColor === 'transparent' ? 'none' : fillStyle))

// The scrawl of 1000 is about a million long: hatched it costs 500,000, above the limit of
// 250,000, but plain only 100,000.
test.each([
  ['a box', box, 'hachure'],
  ['a huge one', huge, 'solid'],
  ['a long scrawl', scrawl(1000), 'solid'],
  ['an endless one', { ...scrawl(1e5), fillStyle: 'solid' }, 'none'],
  ['an open line, which has no fill', { ...scrawl(1e5), points: zigzag(1e5) }, 'hachure'],
  ['a fill that the editor can not draw', { ...box, fillStyle: 'constructor' }, 'solid'],
])('%s gets a fill that takes no seconds to draw', (_, shape, fill) =>
  expect(fillsOf(easeShapes([box, shape, box]))).toEqual(['hachure', fill, 'hachure']),
)

const unfilled = { strokeStyle: 'dotted', backgroundColor: 'transparent' }
test.each([
  ['a box', { ...box, ...unfilled }, 'dotted'],
  ['a huge one without a fill', { ...huge, ...unfilled }, 'solid'],
  ['an open line', { ...scrawl(1e5), ...unfilled, points: zigzag(1e5) }, 'solid'],
  ['a stroke by hand, which has no dashes', { ...scrawl(1e5), ...unfilled, type: 'freedraw' }, 'dotted'],
])('%s gets a line that takes no seconds to draw', (_, shape, line) =>
  expect(easeShapes([box, shape]).map(({ strokeStyle }) => strokeStyle)).toEqual(['solid', line]),
)

test('many small ones count together, with those that stand on the board, which stay', () => {
  // Copies, because `drawn` is matched by identity: the same `box` throughout would make the added
  // one count as drawn.
  const board = Array.from({ length: 1000 }, () => ({ ...box }))
  // Each costs 600 / 2 = 300, so 833 keep their hatching and the rest turn plain.
  expect(new Set(fillsOf(easeShapes(board)))).toEqual(new Set(['hachure', 'solid']))
  expect(easeShapes([...board, box], board)).toEqual([...board, { ...box, fillStyle: 'solid' }])
})
