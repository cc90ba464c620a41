import type { Color } from 'chess.js'
import { createSnapshots } from '../activitySnapshots'
import { numbersEnd } from '../payloadFields'
import type { BotDifficulty } from './bot/pickBotMove'
import { type ChessLine, newLine } from './ChessLine'

export type ChessMode = 'vs-bot' | 'pvp'
export type ChessRole = 'white' | 'black'
export const letterOf = (role: ChessRole): Color => (role === 'white' ? 'w' : 'b')

export type ChessSeat = { id: string; name: string; avatar: string | null }

/** What everybody in the channel has in common. */
type Shared = { line: ChessLine; white: ChessSeat | null; black: ChessSeat | null; isFreePlay: boolean }
export type SharedPart = keyof Shared

export type ChessTable = Shared & {
  mode: ChessMode
  /** The side that this person sees at the bottom, and plays against the bot. */
  orientation: ChessRole
  difficulty: BotDifficulty
  /** The game against the bot is nobody else's business. */
  botLine: ChessLine
  /** Whoever has just come takes over what the others play. */
  isNewcomer: boolean
  stamps: Record<SharedPart, number>
}

export const newTable: ChessTable = {
  mode: 'vs-bot',
  orientation: 'white',
  difficulty: 'medium',
  line: newLine,
  botLine: newLine,
  white: null,
  black: null,
  isFreePlay: true,
  isNewcomer: true,
  stamps: { line: 0, white: 0, black: 0, isFreePlay: 0 },
}

export const currentLine = ({ mode, line, botLine }: ChessTable): ChessLine => (mode === 'pvp' ? line : botLine)

/**
 * Each change takes the next whole number, and a fraction by chance: of two that were made at the same moment, everybody
 * keeps the same one, in whatever order they arrive.
 */
const nextStamp = ({ stamps }: ChessTable, part: SharedPart): number => ((Math.floor(stamps[part]) + 1) % numbersEnd) + Math.random()

/** Stamps go round, as hours do: whichever somebody sends, others can follow. Zero stands for no change yet. */
const isNewer = (stamp: number, than: number): boolean =>
  stamp > 0 && (than === 0 || (stamp !== than && (stamp - than + numbersEnd) % numbersEnd < numbersEnd / 2))

/** The same table when it already holds something newer. */
export function change<P extends SharedPart>(table: ChessTable, part: P, value: Shared[P], stamp = nextStamp(table, part)): ChessTable {
  if (!isNewer(stamp, table.stamps[part])) return table
  return { ...table, [part]: value, stamps: { ...table.stamps, [part]: stamp } }
}

/** Whoever watches leaves the game to its players: both seats are taken by others who are there. */
export const isWatching = ({ white, black }: ChessTable, userId: string | undefined, isHere: (userId: string) => boolean): boolean =>
  [white, black].every((seat) => seat !== null && seat.id !== userId && isHere(seat.id))

export const chessSnapshots = createSnapshots<ChessTable>()
