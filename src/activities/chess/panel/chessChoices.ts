/*
 * Holds the choices and wordings that the compact bar and the side panel share.
 */
import type { KnownText } from '@/core/KnownText'
import type { BotDifficulty } from '../bot/pickBotMove'
import type { ChessVerdict } from '../ChessLine'

/**
 * From weakest to strongest, the order in which the segments appear.
 */
export const difficulties: { value: BotDifficulty; label: KnownText }[] = [
  { value: 'easy', label: 'Mudah' },
  { value: 'medium', label: 'Sedang' },
  { value: 'hard', label: 'Sulit' },
]

/**
 * The order matters: a checkmate is a check too, and would read as a mere check if that were asked
 * first. During a check, the side to move is the one whose king is attacked.
 */
export function statusText({ isCheckmate, isDraw, isCheck, turn }: ChessVerdict): KnownText {
  if (isCheckmate) return 'Skakmat!'
  if (isDraw) return 'Remis'
  if (isCheck) return turn === 'w' ? 'Skak! (Putih)' : 'Skak! (Hitam)'
  return turn === 'w' ? 'Giliran: Putih' : 'Giliran: Hitam'
}
