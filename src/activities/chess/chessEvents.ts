/*
 * Translates between a chess table and the payloads sent about it. stateOf packs a whole table,
 * while withLine, withState and withReset apply what was heard and give back a table without
 * altering the old one. What arrives is checked for shape and length first, and change then
 * receives it with the stamp it was sent with. Line, seats and lock have a stamp each, so one part
 * can be newer than another.
 */
import { isRecord, type UnknownRecord } from '@/core/shapes'
import { flagIn, numberIn, textIn } from '../payloadFields'
import { longestGame, newLine, readLine } from './ChessLine'
import { type ChessSeat, type ChessTable, change } from './ChessTable'

/** Nobody passes their turn, as `--` would. */
const moveShape = /^[a-zO][\w+#=-]{1,8}$/i
const longestPosition = 100

/**
 * Entries that don't look like moves are dropped one by one; anything but an array counts as no
 * history.
 */
const movesIn = ({ history }: UnknownRecord): string[] =>
  Array.isArray(history) ? history.filter((move): move is string => typeof move === 'string' && moveShape.test(move)) : []

/**
 * A seat without an id is an empty one, whereas a missing name or picture is filled in.
 */
export function seatIn(payload: UnknownRecord, name: string): ChessSeat | null {
  const seat = payload[name]
  if (!isRecord(seat)) return null
  const id = textIn(seat, 'id')
  return id ? { id, name: textIn(seat, 'name') ?? '', avatar: textIn(seat, 'avatar') ?? null } : null
}

/** Everything at once: for who comes late, and after a lost connection. */
export const stateOf = (table: ChessTable) => ({
  fen: table.line.position,
  history: table.line.moves,
  turn: table.line.position.split(' ')[1],
  whitePlayer: table.white,
  blackPlayer: table.black,
  mode: table.mode,
  isFreePlay: table.isFreePlay,
  stamps: table.stamps,
})

/** A game that somebody else has moved on; the table stays as it is when the position can't be one. */
export function withLine(table: ChessTable, payload: UnknownRecord, failure: string, stamp = numberIn(payload, 'stamp')): ChessTable {
  const position = textIn(payload, 'fen', longestPosition)
  const moves = movesIn(payload)
  // Checked before the replay, whose work grows with the number of moves.
  if (!position || moves.length > longestGame) return table
  try {
    return change(table, 'line', readLine(position, moves), stamp)
  } catch (problem) {
    // readLine throws on a position it can't use. Returning the same table object lets the caller
    // see that nothing has changed.
    console.error(failure, problem)
    return table
  }
}

/**
 * Who holds both seats doesn't count as Black, and keeps the board as it is.
 */
const isBlack = ({ white, black }: ChessTable, userId: string): boolean => black?.id === userId && white?.id !== userId

export function withState(table: ChessTable, payload: UnknownRecord, ownId: string): ChessTable {
  const stamps = isRecord(payload.stamps) ? payload.stamps : {}
  // When the line is refused, the seats and the lock are still taken over.
  let next = withLine(table, payload, 'Failed to sync remote chess state', numberIn(stamps, 'line'))
  // A missing key leaves the seat alone, while a null under it stands for an empty seat.
  if ('whitePlayer' in payload) next = change(next, 'white', seatIn(payload, 'whitePlayer'), numberIn(stamps, 'white'))
  if ('blackPlayer' in payload) next = change(next, 'black', seatIn(payload, 'blackPlayer'), numberIn(stamps, 'black'))
  const isFreePlay = flagIn(payload, 'isFreePlay')
  if (isFreePlay !== undefined) next = change(next, 'isFreePlay', isFreePlay, numberIn(stamps, 'isFreePlay'))
  // Whoever finds themselves on a seat again sees the board from there.
  const orientation = isBlack(next, ownId) && !isBlack(table, ownId) ? 'black' : table.orientation
  // Having heard a shared game makes this a game between people, whatever the mode was before.
  return { ...next, orientation, mode: 'pvp', isNewcomer: false }
}

export const withReset = (table: ChessTable, payload: UnknownRecord): ChessTable =>
  change(table, 'line', newLine, numberIn(payload, 'stamp'))
