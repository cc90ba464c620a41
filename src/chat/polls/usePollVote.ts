import { useState } from 'react'
import type { Message, Poll } from '@/core/records'
import { messagesApi } from '@/core/services/messagesApi'
import { toast } from '@/core/toast'
import { useRequest } from '@/ui/forms/useRequest'
import type { Translate } from '@/ui/translation/translate'

type AnswerId = Poll['answers'][number]['id']

type Input = {
  messageId: string
  channelId: Message['channelId']
  poll: Poll
  voterId: string
  onUpdatePoll?(poll: Poll): void
  t: Translate
}

type Ballot = { selection: AnswerId[]; isShowingResults: boolean }

/** What somebody has chosen and not sent yet stays until the page is loaded anew, also when its row has left the page meanwhile. */
const unsent = new Map<string, Ballot>()

function sentBallot({ answers }: Poll, voterId: string): Ballot {
  const selection = answers.filter(({ votes }) => votes.includes(voterId)).map(({ id }) => id)
  return { selection, isShowingResults: selection.length > 0 }
}

/** What a person has chosen so far, and the way to the service and back. */
export function usePollVote({ messageId, channelId, poll, voterId, onUpdatePoll, t }: Input) {
  const key = `${voterId} ${messageId}`
  const [ballot, setBallot] = useState(() => unsent.get(key) ?? sentBallot(poll, voterId))
  const { selection, isShowingResults } = ballot
  const voting = useRequest()

  function change(changes: Partial<Ballot>) {
    const next = { ...ballot, ...changes }
    unsent.set(key, next)
    setBallot(next)
  }
  function settle(sent: Ballot) {
    unsent.delete(key)
    setBallot(sent)
  }

  /** Answers whether the service, or this device in its place, has taken the vote. */
  async function send(answerIds: AnswerId[], complaint: string): Promise<boolean> {
    const voted = await voting.ask(() => messagesApi.votePoll(messageId, answerIds, voterId, channelId), complaint)
    if (voted?.poll) onUpdatePoll?.(voted.poll)
    return voted !== null
  }

  return {
    selection,
    isShowingResults,
    isBusy: voting.isRunning,
    failure: voting.problem,
    toggleResults: () => change({ isShowingResults: !isShowingResults }),

    toggleAnswer(id: AnswerId) {
      const others = poll.allowMultiselect ? selection.filter((chosen) => chosen !== id) : []
      change({ selection: selection.includes(id) ? others : [...others, id] })
    },

    async vote() {
      if (!(await send(selection, t('Gagal mengirim suara')))) return
      settle({ selection, isShowingResults: true })
      toast.success(t('Pilihan Anda berhasil disimpan!'))
    },

    async takeBack() {
      if (!(await send([], t('Gagal membatalkan suara')))) return
      settle({ selection: [], isShowingResults: false })
      toast.info(t('Suara berhasil dibatalkan'))
    },
  }
}
