/*
 * Pins down the evaluation with exact scores, then the bot's choices by their outcome. Short games
 * are played out from the start or set up from a position, so the expected numbers can be checked
 * by hand.
 */
import { Chess } from 'chess.js'
import { expect, test, vi } from 'vitest'
import { evaluateChessPosition } from './evaluateChessPosition'
import { pickBotMove } from './pickBotMove'

const after = (...moves: string[]) => {
  const game = new Chess()
  for (const move of moves) game.move(move)
  return game
}

// The kings cancel out, so a lone extra queen is worth 900, and 915 on d4 with the centre bonus.
test.each([
  ['the start', after(), 0],
  ['a pawn in the centre', after('e4'), 15],
  ['one each', after('e4', 'e5'), 0],
  ['a queen ahead', new Chess('4k3/8/8/8/8/8/8/3QK3 w - - 0 1'), 900],
  ['a queen ahead in the centre', new Chess('4k3/8/8/8/3Q4/8/8/4K3 w - - 0 1'), 915],
  ['mate by black', after('f3', 'e5', 'g4', 'Qh4#'), -99999],
  ['stalemate', new Chess('7k/5Q2/6K1/8/8/8/8/8 b - - 0 1'), 0],
])('%s has its value', (_, position, value) => {
  expect(evaluateChessPosition(position)).toBe(value)
})

test('the bot mates when it can, takes the centre, spreads over equal moves, and sees a mate that threatens it', () => {
  const mateInOne = after('f3', 'e5', 'g4')
  const position = mateInOne.fen()
  for (const difficulty of ['medium', 'hard'] as const) expect(pickBotMove(mateInOne, difficulty)?.san).toBe('Qh4#')
  // The search must leave the caller's game as it was.
  expect(mateInOne.fen()).toBe(position)

  // After e4 white leads by 15, and these four replies bring it back to 0. Sixty rounds make
  // missing one of them very unlikely.
  const answers = new Set(Array.from({ length: 60 }, () => pickBotMove(after('e4'), 'medium')?.san))
  expect([...answers].sort()).toEqual(['c5', 'd5', 'e5', 'f5'])

  // White threatens Qxf7#.
  const threatened = after('e4', 'e5', 'Bc4', 'Nc6', 'Qh5')
  for (let round = 0; round < 3; round++) {
    const move = pickBotMove(threatened, 'hard')
    const next = new Chess(move?.after)
    expect(next.moves()).not.toContain('Qxf7#')
  }

  vi.spyOn(Math, 'random').mockReturnValue(0.69)
  expect(pickBotMove(mateInOne, 'easy')?.san).not.toBe('Qh4#')
  expect(pickBotMove(after('f3', 'e5', 'g4', 'Qh4#'), 'hard')).toBeUndefined()
})
