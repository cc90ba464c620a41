import type { Chess, Color, PieceSymbol, Square } from 'chess.js'

const chessPieceValues: Record<PieceSymbol, number> = { p: 100, n: 320, b: 330, r: 500, q: 900, k: 20000 }
const chessCentreSquares = new Set<Square>(['c4', 'c5', 'd4', 'd5', 'e4', 'e5', 'f4', 'f5'])
const centreBonus = 15

const mateScore = 99999

/** How much a side wants a score to grow: white's gain is black's loss. */
export const signOf = (color: Color): 1 | -1 => (color === 'w' ? 1 : -1)

/** From white's point of view. */
export function evaluateChessPosition(position: Chess): number {
  if (position.isCheckmate()) return -signOf(position.turn()) * mateScore
  if (position.isDraw()) return 0
  let score = 0
  for (const piece of position.board().flat()) {
    if (piece) score += signOf(piece.color) * (chessPieceValues[piece.type] + (chessCentreSquares.has(piece.square) ? centreBonus : 0))
  }
  return score
}
