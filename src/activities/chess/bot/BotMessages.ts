/*
 * Types the worker's question and its answer, null without a move.
 */
import type { BotDifficulty } from './pickBotMove'

export type BotQuestion = { position: string; difficulty: BotDifficulty }
export type BotAnswer = { from: string; to: string; promotion?: string } | null
