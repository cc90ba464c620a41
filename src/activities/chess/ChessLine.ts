import { Chess, type Color, DEFAULT_POSITION } from 'chess.js'

/**
 * A game as it was played: its moves, and the positions between them, the latest last. Of a game that came from elsewhere and
 * can't be replayed only the latest position is known.
 */
export type ChessLine = { positions: string[]; moves: string[] }

export const newLine: ChessLine = { positions: [DEFAULT_POSITION], moves: [] }

export const latestPosition = ({ positions }: ChessLine): string => positions.at(-1) ?? DEFAULT_POSITION

/** Every pawn that arrives becomes a queen. */
export const asMove = (from: string, to: string) => ({ from, to, promotion: 'q' })

/** Null when the rules forbid the move. */
export function play({ positions, moves }: ChessLine, move: { from: string; to: string; promotion?: string }): ChessLine | null {
  const game = new Chess(positions.at(-1))
  const isLegal = game.moves({ verbose: true }).some(({ from, to }) => from === move.from && to === move.to)
  if (!isLegal) return null
  const { san, after } = game.move(move)
  return { positions: [...positions, after], moves: [...moves, san] }
}

export const canTakeBack = ({ positions, moves }: ChessLine): boolean => positions.length > 1 && moves.length > 0

export function takeBack({ positions, moves }: ChessLine, wanted: number): ChessLine {
  const count = Math.min(wanted, positions.length - 1, moves.length)
  return { positions: positions.slice(0, positions.length - count), moves: moves.slice(0, moves.length - count) }
}

function replay(moves: string[]): string[] {
  const game = new Chess()
  return [game.fen(), ...moves.map((move) => game.move(move).after)]
}

/** The game behind a position that somebody else sends. Raises when the position can't be one. */
export function readLine(position: string, moves: string[]): ChessLine {
  const latest = new Chess(position).fen()
  try {
    const positions = replay(moves)
    if (positions.at(-1) === latest) return { positions, moves }
  } catch {
    // The moves don't belong to this position.
  }
  return { positions: [latest], moves }
}

export type ChessVerdict = { turn: Color; isCheck: boolean; isCheckmate: boolean; isDraw: boolean; isGameOver: boolean }

/** A position without its move counters. */
const shapeOf = (position: string): string => position.split(' ', 4).join(' ')

export function judge(line: ChessLine): ChessVerdict {
  const game = new Chess(latestPosition(line))
  const shape = shapeOf(latestPosition(line))
  const isCheckmate = game.isCheckmate()
  const isDraw = game.isDraw() || line.positions.filter((position) => shapeOf(position) === shape).length >= 3
  return { turn: game.turn(), isCheck: game.isCheck(), isCheckmate, isDraw, isGameOver: isCheckmate || isDraw }
}
