import type { Poll } from '@/core/records'

const title = /\*POLL:([^*]*)\*/iu
// A digit, with or without the keycap that makes it an emoji. "1." begins a list, not an answer.
const answerNumber = /^(?:\d|\uFE0F|\u20E3|🔟|▫)+\s+/u

/** As many as a poll's record holds. */
const mostAnswers = 20

/** Bots and older clients write a poll as text: a title line with "POLL:", then one numbered line for each answer. */
export function parsePollFromText(content: string): Poll | undefined {
  if (!content.includes('POLL:')) return undefined
  const lines = content.split('\n').map((line) => line.trim())
  const answers = lines.filter((line) => answerNumber.test(line)).map((line) => line.replace(answerNumber, '').trim())
  if (answers.length < 2 || answers.length > mostAnswers) return undefined
  const titleLine = lines.find((line) => line.includes('POLL:')) ?? ''
  return {
    question: title.exec(titleLine)?.[1]?.trim() || 'Jajak Pendapat',
    answers: answers.map((text, at) => ({ id: at + 1, text, votes: [] })),
    allowMultiselect: false,
    durationHours: 24,
    expiresAt: '',
  }
}
