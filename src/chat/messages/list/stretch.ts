/**
 * The rows that stand in the page, from the first one up to the place after the last one. They are few enough to be laid out
 * all: with `content-visibility` their heights would be guesses, and a jump to one of them would miss.
 */
export type Stretch = { from: number; to: number }

/** About as high as a message of one line: the rows that are not in the page take up this much room each. */
export const rowHeight = 60

const first = 50 // fills a large window
const step = 10 // rows that come or go at once: few, so that scrolling stays smooth
const most = 400

/** What a conversation opens with. It goes on to its end, however many messages follow. */
export const endStretch = (count: number): Stretch => ({ from: Math.max(0, count - first), to: Number.POSITIVE_INFINITY })

export const stretchAround = (place: number): Stretch => ({ from: Math.max(0, place - first / 2), to: place + first / 2 })

/** The stretch within a list that may have grown, or shrunk to what a search has found, since the stretch was chosen. */
export function clampStretch({ from, to }: Stretch, count: number): Stretch {
  const end = Math.min(to, count)
  const start = Math.max(0, Math.min(from, end - 1))
  return end - start > most ? { from: end - first, to: end } : { from: start, to: end }
}

/**
 * Keeps rows for some windows' heights on both sides of what is seen. `topOf` tells how far below the window's upper edge a
 * row begins; for the place after the last one, where the rows end.
 */
export function nextStretch({ from, to }: Stretch, count: number, windowHeight: number, topOf: (place: number) => number): Stretch {
  const near = 1.5 * windowHeight
  const far = 2 * windowHeight
  const start = topOf(from)
  const end = topOf(to)
  // A pull at the scrollbar has left the rows behind.
  if (start > windowHeight && from > 0) return stretchAround(Math.max(0, from - Math.ceil((start - windowHeight / 2) / rowHeight)))
  if (end < 0 && to < count) return stretchAround(Math.min(count, to + Math.ceil((windowHeight / 2 - end) / rowHeight)))

  const isLong = to - from > first / 2
  const next = { from, to }
  if (start > -near) next.from = Math.max(0, from - step)
  else if (isLong && topOf(from + step) < -far) next.from = from + step
  if (end < windowHeight + near) next.to = to + step
  else if (isLong && topOf(to - step) > windowHeight + far) next.to = to - step
  return next.to >= count ? { ...next, to: Number.POSITIVE_INFINITY } : next
}
