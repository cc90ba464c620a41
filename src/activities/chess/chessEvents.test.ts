import { expect, test, vi } from 'vitest'
import { asMove, judge, latestPosition, newLine, play, readLine, takeBack } from './ChessLine'
import { type ChessTable, change, newTable } from './ChessTable'
import { capturedPieces } from './capturedPieces'
import { stateOf, withLine, withState } from './chessEvents'

const played = (...squares: string[]) =>
  squares.reduce((line, squaresOfMove) => play(line, asMove(squaresOfMove.slice(0, 2), squaresOfMove.slice(2))) ?? line, newLine)
const moveOf = (table: ChessTable) => ({
  fen: latestPosition(table.line),
  history: table.line.moves,
  stamp: table.stamps.line,
})

test('two who move at the same moment, and who hears of both, end with the same game', () => {
  const one = change(newTable, 'line', played('e2e4'))
  const other = change(newTable, 'line', played('d2d4'))
  const hear = (table: ChessTable, ...sent: ChessTable[]) => sent.reduce((latest, { ...from }) => withLine(latest, moveOf(from), ''), table)
  const games = [hear(one, other), hear(other, one), hear(newTable, one, other), hear(newTable, other, one)].map(({ line }) => line.moves)
  expect(new Set(games.map(String)).size).toBe(1)
})

test('whoever comes late takes over the game, the seats and the lock, can take moves back, and loses nothing newer', () => {
  const seat = { id: 'u1', name: 'Ayu', avatar: null }
  const there = change(
    change(change({ ...newTable, mode: 'pvp' }, 'line', played('e2e4', 'e7e5', 'g1f3')), 'white', seat),
    'isFreePlay',
    false,
  )
  const sent = JSON.parse(JSON.stringify(stateOf(there)))
  const newcomer = withState(newTable, sent, 'u2')
  expect(newcomer).toMatchObject({ mode: 'pvp', white: seat, black: null, isFreePlay: false, line: { moves: ['e4', 'e5', 'Nf3'] } })
  expect(latestPosition(takeBack(newcomer.line, 1))).toBe(latestPosition(played('e2e4', 'e7e5')))

  const newer = change(newcomer, 'line', played('e2e4', 'e7e5', 'g1f3', 'b8c6'))
  expect(withState(newer, sent, 'u2').line.moves).toHaveLength(4)
})

test('Black finds the board from their own side after a reload, and turned as they have left it after a lost connection', () => {
  const seat = (id: string) => ({ id, name: id, avatar: null })
  const there = change(change({ ...newTable, mode: 'pvp' }, 'white', seat('u1')), 'black', seat('u2'))
  const back = withState(newTable, stateOf(there), 'u2')
  expect(back.orientation).toBe('black')
  expect(withState(newTable, stateOf(there), 'u1').orientation).toBe('white')
  expect(withState({ ...back, orientation: 'white' }, stateOf(there), 'u2').orientation).toBe('white')
})

test('a game that can not be replayed keeps its position, and a broken one changes nothing', () => {
  const position = latestPosition(played('e2e4'))
  expect(readLine(position, ['Nonsense'])).toEqual({ positions: [position], moves: ['Nonsense'] })
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(withLine(newTable, { fen: 'nothing of a game' }, 'Failed')).toBe(newTable)
  expect(log).toHaveBeenCalled()
})

test('a pawn that arrives becomes a queen; what was taken is counted; a position that returns a third time is a draw', () => {
  const promoted = played('a2a4', 'b7b5', 'a4b5', 'a7a6', 'b5a6', 'c8b7', 'a6b7', 'h7h6', 'b7a8')
  expect(promoted.moves.at(-1)).toBe('bxa8=Q')
  expect(capturedPieces(latestPosition(promoted), 'b')).toEqual(['p', 'p', 'b', 'r'])
  expect(capturedPieces(latestPosition(promoted), 'w')).toEqual(['p'])
  const round = ['g1f3', 'g8f6', 'f3g1', 'f6g8']
  expect(judge(played(...round)).isDraw).toBe(false)
  expect(judge(played(...round, ...round)).isDraw).toBe(true)
  expect(play(newLine, asMove('e2', 'e5'))).toBeNull()
})
