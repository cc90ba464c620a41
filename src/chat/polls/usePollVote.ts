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

/** What somebody has chosen and not sent yet stays until the page is loaded anew, also when its row has left the page meanwhile. */
const unsent = new Map<string, AnswerId[]>()

/** What a person has chosen so far, and the way to the service and back. */
export function usePollVote({ messageId, channelId, poll, voterId, onUpdatePoll, t }: Input) {
  const key = `${voterId} ${messageId}`
  const [chosen, setChosen] = useState(() => unsent.get(key))
  const [wantsResults, setWantsResults] = useState<boolean>()
  const voting = useRequest()

  const sent = poll.answers.filter(({ votes }) => votes.includes(voterId)).map(({ id }) => id)
  const selection = chosen ?? sent
  const isShowingResults = wantsResults ?? (!chosen && sent.length > 0)

  function choose(answerIds: AnswerId[]) {
    unsent.set(key, answerIds)
    setChosen(answerIds)
  }
  /** From here on the poll itself says what was chosen, on whichever device, unless somebody is choosing anew. */
  function settle() {
    if (unsent.get(key) === chosen) unsent.delete(key)
    setChosen((latest) => (latest === chosen ? undefined : latest))
    setWantsResults(undefined)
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
    toggleResults: () => setWantsResults(!isShowingResults),

    toggleAnswer(id: AnswerId) {
      const others = poll.allowMultiselect ? selection.filter((chosen) => chosen !== id) : []
      choose(selection.includes(id) ? others : [...others, id])
    },

    async vote() {
      if (!(await send(selection, t('Gagal mengirim suara')))) return
      settle()
      toast.success(t('Pilihan Anda berhasil disimpan!'))
    },

    async takeBack() {
      if (!(await send([], t('Gagal membatalkan suara')))) return
      settle()
      toast.info(t('Suara berhasil dibatalkan'))
    },
  }
}
