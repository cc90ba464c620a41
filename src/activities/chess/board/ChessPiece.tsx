/*
 * Draws a chess piece as an inline SVG, from one outline per type on a shared foot, with the
 * colours set by classes. The board and the rows of taken pieces both use it, and take the names
 * for screen readers from the same table. On the board a piece carries its own label; in a row the
 * label is left out and the piece is hidden from screen readers.
 */
import type { Color, PieceSymbol } from 'chess.js'
import type { KnownText } from '@/core/KnownText'
import { mergeClassNames } from '@/ui/mergeClassNames'

/**
 * Spans y 62 to 72 in the 80 by 80 view box.
 */
const foot = 'M20 62h40a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3H20a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3Z'

/**
 * Each outline ends at y 61, just above the foot, and the 2.5 wide stroke closes the gap. A new
 * shape has to end there too.
 */
const outlines: Record<PieceSymbol, string> = {
  p: 'M40 17a11.5 11.5 0 0 1 7.2 20.5H50a2.5 2.5 0 0 1 0 5h-2.6c.9 9 3.8 14.5 8.6 18.5H24c4.8-4 7.7-9.5 8.6-18.5H30a2.5 2.5 0 0 1 0-5h2.8A11.5 11.5 0 0 1 40 17Z',
  r: 'M22 13h8v6h6v-6h8v6h6v-6h8v14a3 3 0 0 1-1 2.2L52 34l2 27H26l2-27-5-4.8A3 3 0 0 1 22 27Z',
  b: 'M40 7a4.5 4.5 0 0 1 3.6 7.2C51 19.5 54 26 54 31.5c0 4.5-2.4 8-5.6 10H50a2.5 2.5 0 0 1 0 5h-2.2c.8 6.5 3.4 11 7.2 14.5H25c3.8-3.5 6.4-8 7.2-14.5H30a2.5 2.5 0 0 1 0-5h1.6c-3.2-2-5.6-5.5-5.6-10 0-5.5 3-12 10.4-17.3A4.5 4.5 0 0 1 40 7Z',
  n: 'M36 9c1.8 1.7 3.2 3.6 4 5.7C53 16.5 61 29 60.5 45c-.2 6.5-1.7 11.5-3.5 16H25c0-11 4.5-15.5 10.5-20 2.5-1.9 4-4 4.3-6.5-2.6 2-5.3 2.7-8 2.5-2 2.6-4.3 4.8-6.6 6-2 1-4.6.4-5.7-1.4L17 37.3c-.8-1.5-.6-3 .4-4.3 3.8-4.8 6-9.5 9.6-13.5 1.4-1.5 3-2.6 4.8-3.4C32 13.5 33.5 11 36 9Z',
  q: 'M40 8a4 4 0 0 1 2.6 7L48 27l9.3-8.6a4 4 0 1 1 4.2 2.2L55 46h-1.5a2.5 2.5 0 0 1 0 5H53c.5 4 2 7 4 10H23c2-3 3.5-6 4-10h-.5a2.5 2.5 0 0 1 0-5H25l-6.5-25.4a4 4 0 1 1 4.2-2.2L32 27l5.4-12A4 4 0 0 1 40 8Z',
  k: 'M37.5 5.5a2.5 2.5 0 0 1 5 0V9H46a2.5 2.5 0 0 1 0 5h-3.5v5.5C45 21 47 23.5 48 26.5c5-2.3 12.5-.5 13 7C61.3 38.5 57 43 54.5 46h-1a2.5 2.5 0 0 1 0 5H53c.5 4 2 7 4 10H23c2-3 3.5-6 4-10h-.5a2.5 2.5 0 0 1 0-5h-1C23 43 18.7 38.5 19 33.5c.5-7.5 8-9.3 13-7 1-3 3-5.5 5.5-7V14H34a2.5 2.5 0 0 1 0-5h3.5Z',
}

/**
 * These are keys for t, not finished labels: callers translate them.
 */
export const pieceNames: Record<PieceSymbol, KnownText> = { p: 'Pion', n: 'Kuda', b: 'Gajah', r: 'Benteng', q: 'Menteri', k: 'Raja' }

/** On a dark ground a black piece is seen by its outline only. */
export const offBoard = (color: Color, className: string): string => (color === 'b' ? `${className} stroke-zinc-500` : className)

type ChessPieceProps = {
  type: PieceSymbol
  color: Color
  /** Missing where the words beside it say it already. */
  label?: string
  className?: string
}

/**
 * An empty label counts as missing. className comes after the colour classes, which is how
 * offBoard gives black pieces a lighter stroke.
 */
export function ChessPiece({ type, color, label, className }: ChessPieceProps) {
  return (
    <svg
      viewBox="0 0 80 80"
      role={label ? 'img' : undefined}
      aria-label={label}
      aria-hidden={!label}
      strokeWidth={2.5}
      strokeLinejoin="round"
      className={mergeClassNames(
        'block size-full',
        color === 'w' ? 'fill-white stroke-zinc-800' : 'fill-zinc-800 stroke-zinc-950',
        className,
      )}
    >
      <path d={outlines[type]} />
      <path d={foot} />
      <path d="M23 67h34" className={color === 'w' ? 'stroke-zinc-400' : 'stroke-zinc-500'} />
    </svg>
  )
}
