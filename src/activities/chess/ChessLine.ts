import { Chess, type Color, DEFAULT_POSITION, type Square } from 'chess.js'

/** A game as it was played. Of one that came from elsewhere the moves may lead to another position, or nowhere. */
export type ChessLine = { position: string; moves: string[] }

export const newLine: ChessLine = { position: DEFAULT_POSITION, moves: [] }

/** Nobody plays that long. From then on it is a draw, so that no game grows without end. */
export const longestGame = 1000

/** Every pawn that arrives becomes a queen. */
export const asMove = (from: string, to: string) => ({ from, to, promotion: 'q' })

/** Null when the rules forbid the move. */
export function play({ position, moves }: ChessLine, move: { from: string; to: string; promotion?: string }): ChessLine | null {
  const game = new Chess(position)
  const isLegal = game.moves({ verbose: true }).some(({ from, to }) => from === move.from && to === move.to)
  if (!isLegal) return null
  const { san, after } = game.move(move)
  return { position: after, moves: [...moves, san] }
}

/** The game that was replayed last: most go on from it, and only what is new costs time. */
let replayed = { moves: newLine.moves, positions: [DEFAULT_POSITION] }

/** What has stood on the board, the latest last. Of a game that can't be replayed only that is known. */
function positionsOf({ position, moves }: ChessLine): string[] {
  const firstNew = moves.findIndex((move, place) => move !== replayed.moves[place])
  const positions = replayed.positions.slice(0, (firstNew < 0 ? moves.length : firstNew) + 1)
  try {
    const game = new Chess(positions.at(-1))
    for (const move of moves.slice(positions.length - 1)) positions.push(game.move(move).after)
  } catch {
    // The rules forbid it.
  }
  replayed = { moves: moves.slice(0, positions.length - 1), positions }
  return positions.length > moves.length && positions.at(-1) === position ? positions : [position]
}

export const canTakeBack = (line: ChessLine): boolean => positionsOf(line).length > 1

export function takeBack(line: ChessLine, wanted: number): ChessLine {
  const left = Math.max(0, line.moves.length - wanted)
  const position = positionsOf(line)[left]
  return position ? { position, moves: line.moves.slice(0, left) } : line
}

/** The game behind a position that somebody else sends. Raises when nobody could play on from there. */
export function readLine(position: string, moves: string[]): ChessLine {
  const game = new Chess(position)
  game.setCastlingRights('w', {}) // on both sides it drops those without a rook
  const [king] = game.findPiece({ type: 'k', color: game.turn() === 'w' ? 'b' : 'w' })
  if (!king || game.isAttacked(king, game.turn())) throw new Error('The king could be taken')
  const passed = (position.split(/\s+/)[3] ?? '-') as Square | '-'
  const pawn = passed.replace('3', '4').replace('6', '5') as Square
  if (passed !== '-' && (game.get(passed) || game.get(pawn)?.type !== 'p')) throw new Error('No pawn has passed there')
  return { position: game.fen(), moves }
}

export type ChessVerdict = { turn: Color; isCheck: boolean; isCheckmate: boolean; isDraw: boolean; isGameOver: boolean }

/** A position without its move counters. */
const shapeOf = (position: string): string => position.split(' ', 4).join(' ')

export const isMate = ({ position }: ChessLine): boolean => new Chess(position).isCheckmate()

export function judge(line: ChessLine): ChessVerdict {
  const game = new Chess(line.position)
  const shape = shapeOf(line.position)
  const isCheckmate = isMate(line)
  const hasReturned = () => positionsOf(line).filter((position) => shapeOf(position) === shape).length >= 3
  const isDraw = !isCheckmate && (game.isDraw() || line.moves.length >= longestGame || hasReturned())
  return { turn: game.turn(), isCheck: game.isCheck(), isCheckmate, isDraw, isGameOver: isCheckmate || isDraw }
}
