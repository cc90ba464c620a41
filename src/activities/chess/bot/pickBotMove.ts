import { Chess, type Move } from 'chess.js'
import { evaluateChessPosition, signOf } from './evaluateChessPosition'

export type BotDifficulty = 'easy' | 'medium' | 'hard'

/** How often the easy bot doesn't think at all. */
const carelessness = 0.7

const oneOf = <T>(list: T[]): T | undefined => list[Math.floor(Math.random() * list.length)]
const legalMoves = (game: Chess): Move[] => game.moves({ verbose: true })

/** What a position is worth for whoever has just moved there, after the best reply. */
function worstReply(position: Chess, sign: number): number {
  const replies = legalMoves(position)
  if (replies.length === 0) return sign * evaluateChessPosition(position)
  return Math.min(...replies.map(({ after }) => sign * evaluateChessPosition(new Chess(after))))
}

/** Undefined when there is no legal move. */
export function pickBotMove(game: Chess, difficulty: BotDifficulty): Move | undefined {
  const moves = legalMoves(game)
  if (difficulty === 'easy' && Math.random() < carelessness) return oneOf(moves)

  const sign = signOf(game.turn())
  let best = Number.NEGATIVE_INFINITY
  let choices: Move[] = []
  for (const move of moves) {
    const position = new Chess(move.after)
    if (position.isCheckmate()) return move
    const score = difficulty === 'hard' ? worstReply(position, sign) : sign * evaluateChessPosition(position)
    if (score > best) choices = []
    if (score >= best) choices.push(move)
    best = Math.max(best, score)
  }
  return oneOf(choices)
}
