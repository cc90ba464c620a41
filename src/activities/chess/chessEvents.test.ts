/*
 * Checks how tables in different hands come to agree on one chess game. The tests build tables
 * with change, turn them into payloads as they would be sent, and let other tables hear them
 * through withLine and withState. They cover moves made at once, latecomers, unusable positions,
 * extreme stamps and very long games, and end with some rules of play. No connection is involved:
 * hearing is a plain function from one table to the next.
 */
import { Chess } from 'chess.js'
import { expect, test, vi } from 'vitest'
import { asMove, canTakeBack, judge, longestGame, newLine, play, takeBack } from './ChessLine'
import { type ChessTable, change, newTable } from './ChessTable'
import { capturedPieces } from './capturedPieces'
import { stateOf, withLine, withState } from './chessEvents'

/**
 * Plays squares such as 'e2e4', cut into 'e2' and 'e4', from the starting position. A forbidden
 * move is skipped without a word, so a typing mistake here gives a shorter game, not an error.
 */
const played = (...squares: string[]) =>
  squares.reduce((line, squaresOfMove) => play(line, asMove(squaresOfMove.slice(0, 2), squaresOfMove.slice(2))) ?? line, newLine)
/**
 * The parts of a move event that withLine reads: position, history and the stamp of the line.
 */
const moveOf = (table: ChessTable) => ({
  fen: table.line.position,
  history: table.line.moves,
  stamp: table.stamps.line,
})

// Both moves start from the same table, so neither follows the other, and a rule that doesn't
// depend on the order of hearing must pick one.
test('two who move at the same moment, and who hears of both, end with the same game', () => {
  const one = change(newTable, 'line', played('e2e4'))
  const other = change(newTable, 'line', played('d2d4'))
  // Lets a table hear the others one after another, in the order given.
  const hear = (table: ChessTable, ...sent: ChessTable[]) => sent.reduce((latest, { ...from }) => withLine(latest, moveOf(from), ''), table)
  // The two who moved hear each other, and two onlookers hear both moves in opposite orders. One
  // distinct history among the four means that they agree.
  const games = [hear(one, other), hear(other, one), hear(newTable, one, other), hear(newTable, other, one)].map(({ line }) => line.moves)
  expect(new Set(games.map(String)).size).toBe(1)
})

test('whoever comes late takes over the game, the seats and the lock, can take moves back, and loses nothing newer', () => {
  const seat = { id: 'u1', name: 'Ayu', avatar: null }
  // Mode, line, seat and lock all differ from a new table, so that each of them is seen to arrive.
  const there = change(
    change(change({ ...newTable, mode: 'pvp' }, 'line', played('e2e4', 'e7e5', 'g1f3')), 'white', seat),
    'isFreePlay',
    false,
  )
  // Through JSON and back, as a payload that has travelled: whatever JSON can't carry would be
  // missing here.
  const sent = JSON.parse(JSON.stringify(stateOf(there)))
  const newcomer = withState(newTable, sent, 'u2')
  expect(newcomer).toMatchObject({ mode: 'pvp', white: seat, black: null, isFreePlay: false, line: { moves: ['e4', 'e5', 'Nf3'] } })
  // The newcomer needs the moves and not just the position, or there would be nothing to take
  // back.
  expect(takeBack(newcomer.line, 1)).toEqual(played('e2e4', 'e7e5'))

  // The same old state is heard again after a fourth move, and must not bring the game back to
  // three.
  const newer = change(newcomer, 'line', played('e2e4', 'e7e5', 'g1f3', 'b8c6'))
  expect(withState(newer, sent, 'u2').line.moves).toHaveLength(4)
})

test('Black finds the board from their own side after a reload, and turned as they have left it after a lost connection', () => {
  const seat = (id: string) => ({ id, name: id, avatar: null })
  const there = change(change({ ...newTable, mode: 'pvp' }, 'white', seat('u1')), 'black', seat('u2'))
  // u2 had no seat on the new table and finds themselves on Black's, so the board turns.
  const back = withState(newTable, stateOf(there), 'u2')
  expect(back.orientation).toBe('black')
  expect(withState(newTable, stateOf(there), 'u1').orientation).toBe('white')
  // Here u2 already sat on Black's seat before the state came, so their own choice of side stays.
  expect(withState({ ...back, orientation: 'white' }, stateOf(there), 'u2').orientation).toBe('white')
})

test('a game that can not be replayed keeps its position, and one that nobody could play on changes nothing', () => {
  const { position } = played('e2e4')
  // 'Nonsense' has the shape of a move and passes the filter in chessEvents, so it is the replay
  // that fails on it.
  const { line } = withLine(newTable, { fen: position, history: ['e4', 'Nonsense'] }, '')
  expect([line.position, judge(line).turn, canTakeBack(line), takeBack(line, 1)]).toEqual([position, 'b', false, line])
  // Play goes on from the position alone, even where the history is of no use.
  expect(play(line, asMove('e7', 'e5'))?.position).toBe(played('e2e4', 'e7e5').position)

  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  // toBe asks for the very same object: useChessTable compares tables by identity to tell whether
  // there is news.
  expect(withLine(newTable, { fen: 'nothing of a game' }, 'Failed')).toBe(newTable)
  expect(log).toHaveBeenCalled()
  const dead = [
    position.replace(' 0 1', ` ${'9'.repeat(400)} 1`), // moves without end since the last capture
    '4k3/8/8/8/8/8/8/4R1K1 w - - 0 1', // the king could be taken
    'R7/8/8/8/3pK3/8/8/7k b - e3 0 1', // in place of a pawn that has passed
  ]
  for (const fen of dead) expect(withLine(newTable, { fen }, '')).toBe(newTable)
  // The position grants castling to both sides with no rook on the board, and the king's step of
  // two squares must still be refused.
  const rookless = withLine(newTable, { fen: '4k3/8/8/8/8/8/8/4K3 w KQkq - 0 1' }, '').line
  expect(play(rookless, asMove('e1', 'g1'))).toBeNull()
  // One move more than the longest game is turned away before anything is replayed.
  expect(withLine(newTable, { fen: position, history: Array(longestGame + 1).fill('e4') }, '')).toBe(newTable)
})

// A stamp far ahead of all others must not block the moves that come after it.
test.each([1e308, 9_999_999_999_999, 5_000_000_000_000])('whoever sends the stamp %d, the game goes on for all', (stamp) => {
  const sent = { ...moveOf(change(newTable, 'line', played('a2a3'))), stamp }
  let hearer = withLine(change(newTable, 'line', played('e2e4')), sent, '')
  let mover = hearer
  // The two take turns: whoever has just heard a move makes the next one, and a newcomer is given
  // the state after each.
  for (const line of [newLine, played('d2d4'), played('d2d4', 'd7d5')]) {
    const moved = change(mover, 'line', line)
    mover = withLine(hearer, moveOf(moved), '')
    hearer = moved
    const newcomer = withState(newTable, stateOf(moved), '')
    expect([mover, newcomer].map((table) => table.line.moves)).toEqual([line.moves, line.moves])
  }
})

test('of a long game only what is new is replayed, and it ends before it is endless', () => {
  const round = ['Nf3', 'Nf6', 'Ng1', 'Ng8']
  // Two places are left below the limit, for the e4 and e5 that follow. The knights go out and
  // home again, so the position keeps returning.
  const moves = Array.from({ length: longestGame - 2 }, (_, place) => round[place % 4] ?? '')
  const game = new Chess()
  for (const move of moves) game.move(move)
  const long = withLine(newTable, { fen: game.fen(), history: moves }, '').line
  expect([judge(long).isDraw, canTakeBack(long)]).toEqual([true, true])

  const replay = vi.spyOn(Chess.prototype, 'move')
  // This move goes through the spied method too and counts as one of the calls below.
  const { after } = game.move('e4')
  const longer = withLine(newTable, { fen: after, history: [...moves, 'e4'] }, '').line
  // The pawn move makes a new position, so the draw by repetition is over.
  expect([judge(longer).isDraw, canTakeBack(longer), takeBack(longer, 1)]).toEqual([false, true, long])
  expect(replay.mock.calls.length).toBeLessThan(5)
  // The e5 fills the last place: the game ends as a draw by its length, though the position is
  // new.
  const last = play(longer, asMove('e7', 'e5'))
  expect(last && judge(last)).toMatchObject({ isDraw: true, isGameOver: true })
})

test('a pawn that arrives becomes a queen; what was taken is counted; a position that returns a third time is a draw', () => {
  // No promotion piece is named in b7a8, so the queen is the default.
  const promoted = played('a2a4', 'b7b5', 'a4b5', 'a7a6', 'b5a6', 'c8b7', 'a6b7', 'h7h6', 'b7a8')
  expect(promoted.moves.at(-1)).toBe('bxa8=Q')
  expect(capturedPieces(promoted.position, 'b')).toEqual(['p', 'p', 'b', 'r'])
  // White has lost nothing to Black here: the missing pawn is the one that became a queen.
  expect(capturedPieces(promoted.position, 'w')).toEqual(['p'])
  const round = ['g1f3', 'g8f6', 'f3g1', 'f6g8']
  // One round brings the starting position back for the second time, and two rounds for the third.
  expect(judge(played(...round)).isDraw).toBe(false)
  expect(judge(played(...round, ...round)).isDraw).toBe(true)
  expect(play(newLine, asMove('e2', 'e5'))).toBeNull()
})
