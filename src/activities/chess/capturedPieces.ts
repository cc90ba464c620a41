/*
 * Works out the captures from the position alone, by subtracting what still stands from the
 * starting set, so no move history is needed.
 */
import { Chess, type Color, type PieceSymbol } from 'chess.js'

/**
 * Kings are left out, since they are never captured.
 */
const startingCounts: [PieceSymbol, number][] = [
  ['p', 8],
  ['n', 2],
  ['b', 2],
  ['r', 2],
  ['q', 1],
]

/** What the other side has taken of this colour. */
export function capturedPieces(position: string, color: Color): PieceSymbol[] {
  const standing = new Chess(position).board().flat()
  return startingCounts.flatMap(([type, count]) => {
    const left = standing.filter((piece) => piece?.type === type && piece.color === color).length
    // A promotion can leave more of a kind than at the start: two queens give 1 - 2 = -1, and an
    // array of that length would throw. The promoted pawn itself counts as taken.
    return Array<PieceSymbol>(Math.max(0, count - left)).fill(type)
  })
}
