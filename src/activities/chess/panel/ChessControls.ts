import type { BotDifficulty } from '../bot/pickBotMove'
import type { ChessVerdict } from '../ChessLine'
import type { ChessMode, ChessRole, ChessTable } from '../ChessTable'

/** What both forms of the controls work with: the panel beside the board, and the bar below it. */
export type ChessControls = {
  table: ChessTable
  moves: string[]
  verdict: ChessVerdict
  ownId: string
  /** This person only watches: the players alone lock the seats, take back and begin anew. */
  isOthersGame: boolean
  canClaim(role: ChessRole): boolean
  canUndo: boolean
  setDifficulty(difficulty: BotDifficulty): void
  setMode(mode: ChessMode, isForEverybody: boolean): void
  setFreePlay(isFreePlay: boolean): void
  claim(role: ChessRole): void
  flip(): void
  undo(): void
  reset(): void
}
