/*
 * Holds the shape of a poll while it is being written, its starting state and the choices offered
 * for it. Rows are copied, not changed in place; blank ones may stay in the form until
 * `validAnswers` drops them and trims the rest.
 */
import type { KnownText } from '@/core/KnownText'
export type PollRow = { id: number; text: string; emoji: string }
export type PollForm = { question: string; answers: PollRow[]; durationHours: number; allowMultiselect: boolean }

export const fewestAnswers = 2
export const mostAnswers = 10

export const pollDurationOptions: { label: KnownText; hours: number }[] = [
  { label: '1 hour', hours: 1 },
  { label: '4 hours', hours: 4 },
  { label: '8 hours', hours: 8 },
  { label: '24 hours', hours: 24 },
  { label: '3 days', hours: 72 },
  { label: '1 week', hours: 168 },
]

export const pollAnswerEmojis = ['👍', '👎', '❤️', '🔥', '🎉', '😂', '✨', '🚀', '💡', '🍕', '☕', '✅', '❌', '💯', '🤔', '👀', '🎮', '🎵']

const emptyRow = (id: number): PollRow => ({ id, text: '', emoji: '' })

export const emptyPoll: PollForm = { question: '', answers: [emptyRow(1), emptyRow(2)], durationHours: 24, allowMultiselect: false }

/**
 * Goes one past the highest id, not by length: ids 1 and 3 give 4, which clashes with no row still
 * there. There must be at least one row.
 */
export const withNewRow = (answers: PollRow[]): PollRow[] => [...answers, emptyRow(Math.max(...answers.map(({ id }) => id)) + 1)]

/** Rows left blank are no answers. */
export const validAnswers = (answers: PollRow[]): { text: string; emoji?: string }[] =>
  answers.filter(({ text }) => text.trim()).map(({ text, emoji }) => ({ text: text.trim(), ...(emoji && { emoji }) }))
