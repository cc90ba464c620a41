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

/** What a person has chosen so far, and the way to the service and back. */
export function usePollVote({ messageId, channelId, poll, voterId, onUpdatePoll, t }: Input) {
  const [selection, setSelection] = useState(() => poll.answers.filter(({ votes }) => votes.includes(voterId)).map(({ id }) => id))
  const [isShowingResults, setShowingResults] = useState(selection.length > 0)
  const voting = useRequest()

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
    toggleResults: () => setShowingResults(!isShowingResults),

    toggleAnswer(id: AnswerId) {
      const others = poll.allowMultiselect ? selection.filter((chosen) => chosen !== id) : []
      setSelection(selection.includes(id) ? others : [...others, id])
    },

    async vote() {
      if (!(await send(selection, t('Gagal mengirim suara')))) return
      setShowingResults(true)
      toast.success(t('Pilihan Anda berhasil disimpan!'))
    },

    async takeBack() {
      if (!(await send([], t('Gagal membatalkan suara')))) return
      setSelection([])
      setShowingResults(false)
      toast.info(t('Suara berhasil dibatalkan'))
    },
  }
}
