import type { Message } from '@/core/records'

/**
 * The rows that stand in the page, from the first one up to the place after the last one. They are few enough to be laid out
 * all: with `content-visibility` their heights would be guesses, and a jump to one of them would miss.
 */
export type Stretch = { from: number; to: number }

/** A stretch that knows its first message: the places in the list change when earlier messages come or go. */
export type HeldStretch = Stretch & { firstId?: string }

/** About as high as a message of one line: the rows that are not in the page take up this much room each. */
export const rowHeight = 60

const first = 50 // fills a large window
const step = 10 // rows that come or go at once: few, so that scrolling stays smooth
const most = 200

/**
 * What a conversation opens with: about as many rows as scrolling keeps, so that none come or go before the first frame. It goes
 * on to its end, however many messages follow.
 */
export const endStretch = (count: number): Stretch => ({
  from: Math.max(0, count - Math.ceil((2.3 * window.innerHeight) / rowHeight)),
  to: Number.POSITIVE_INFINITY,
})

export const stretchAround = (place: number): Stretch => ({ from: Math.max(0, place - first / 2), to: place + first / 2 })

export const hold = (stretch: Stretch, messages: Message[]): HeldStretch => ({ ...stretch, firstId: messages[stretch.from]?.id })

/** Where the same rows stand in the list as it is now: the whole history may have taken the place of its last part. */
export function findHeld({ firstId, from, to }: HeldStretch, messages: Message[]): Stretch {
  if (firstId === undefined) return endStretch(messages.length)
  const isFirst = ({ id, clientId }: Message) => id === firstId || clientId === firstId
  const expected = messages[from]
  const place = expected && isFirst(expected) ? from : messages.findIndex(isFirst)
  return place < 0 ? { from, to } : { from: place, to: to + place - from }
}

/** The stretch within a list that may have grown, or shrunk to what a search has found, since the stretch was chosen. */
export function clampStretch({ from, to }: Stretch, count: number): Stretch {
  const end = Math.min(to, count)
  const start = Math.max(0, Math.min(from, end - 1))
  return { from: start, to: end - start > most ? start + first : end }
}

export type Sight = {
  windowHeight: number
  /** How far below the window's upper edge a row begins; for the place after the last one, where the rows end. */
  topOf(place: number): number
  /** Only adds rows, and takes none away. */
  keepsAll?: boolean
}

/** Keeps rows for some windows' heights on both sides of what is seen. */
export function nextStretch({ from, to }: Stretch, count: number, { windowHeight, topOf, keepsAll = false }: Sight): Stretch {
  const near = 1.5 * windowHeight
  const far = 2 * windowHeight
  const start = topOf(from)
  const end = topOf(to)
  // A pull at the scrollbar has left the rows behind.
  if (start > windowHeight && from > 0) return stretchAround(Math.max(0, from - Math.ceil((start - windowHeight / 2) / rowHeight)))
  if (end < 0 && to < count) return stretchAround(Math.min(count, to + Math.ceil((windowHeight / 2 - end) / rowHeight)))

  const mayShrink = to - from > (keepsAll ? most - 2 * step : first / 2)
  const next = { from, to }
  if (start > -near) next.from = Math.max(0, from - step)
  else if (mayShrink && topOf(from + step) < -far) next.from = from + step
  if (end < windowHeight + near) next.to = to + step
  else if (mayShrink && topOf(to - step) > windowHeight + far) next.to = to - step
  return next.to >= count ? { ...next, to: Number.POSITIVE_INFINITY } : next
}
