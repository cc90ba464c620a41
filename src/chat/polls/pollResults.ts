import type { Poll } from '@/core/records'
import type { Translate } from '@/ui/translation/translate'

type PollAnswer = Poll['answers'][number]
export type AnswerResult = PollAnswer & { count: number; percent: number; isLeading: boolean; isMine: boolean }

/** Shares are of the people who voted, not of the votes: with several choices each they may add up to more than 100 %. */
export function pollResults({ answers }: Poll, voterId: string): { voters: number; results: AnswerResult[] } {
  const voters = new Set(answers.flatMap(({ votes }) => votes)).size
  const most = Math.max(...answers.map(({ votes }) => votes.length))
  const results = answers.map((answer) => {
    const count = answer.votes.length
    return {
      ...answer,
      count,
      percent: voters > 0 ? Math.round((count / voters) * 100) : 0,
      isLeading: count > 0 && count === most,
      isMine: answer.votes.includes(voterId),
    }
  })
  return { voters, results }
}

const minute = 60_000
const hour = 60 * minute

/** How long people can still vote, as text; nothing when it is over. */
export function pollTimeLeft({ closed, expiresAt }: Poll, t: Translate, now = Date.now()): string | undefined {
  if (closed) return undefined
  if (!expiresAt) return t('{{count}}h left', { count: 24 })
  const left = new Date(expiresAt).getTime() - now
  if (left <= 0) return undefined
  const hours = Math.floor(left / hour)
  if (hours >= 24) return t('{{count}}d left', { count: Math.round(hours / 24) })
  if (hours >= 1) return t('{{count}}h left', { count: hours })
  return t('{{count}}m left', { count: Math.max(1, Math.floor(left / minute)) })
}
