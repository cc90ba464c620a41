import { useEffect, useState } from 'react'
import { mergeAnswer } from '@/core/mergeAnswer'
import type { Assignment } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { assignmentsApi } from '@/core/services/assignmentsApi'
import { hasId } from '@/core/shapes'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import { useLoad } from '@/core/useLoad'
import type { ColumnId } from '@/inbox/tasks/kanbanColumns'
import { completion } from '@/inbox/tasks/taskStates'
import { useUnsentCards } from '@/inbox/tasks/useUnsentCards'
import { refusalText } from '@/ui/forms/refusalText'
import type { Translate } from '@/ui/translation/translate'
import { type Board, type StoredCard, toCard } from './kanbanCards'

type Shown = {
  channelId: string
  cards: Assignment[]
  /** Whether the service has answered, or could not be asked. */
  source: 'device' | 'service' | 'unanswered'
  /** Why the last change has not happened. */
  refusal?: string
}

/** What this device holds of a board stands there before the service has answered. */
const storedCards = (board: Board): Shown => ({
  channelId: board.channel.id,
  cards: readItem('quorvane_kanban', board.channel.id)
    .filter((card) => hasId<StoredCard>(card))
    .map((card) => toCard(card, board)),
  source: 'device',
})

/** A board's cards. Each change shows at once. `looks` counts up when it is time to load them anew. */
export function useKanbanCards(board: Board, looks: number, t: Translate) {
  const channelId = board.channel.id
  const colonyId = board.colony?.id
  const [shown, setShown] = useState(() => storedCards(board))
  if (shown.channelId !== channelId) setShown(storedCards(board))

  /** Only on the board that it was meant for: the reader may be at another one by now. */
  const change = (next: (latest: Shown) => Partial<Shown>) =>
    setShown((latest) => (latest.channelId === channelId ? { ...latest, ...next(latest) } : latest))

  // What was refused may be gone.
  useLoad(`${colonyId} ${channelId} ${looks} ${shown.refusal ?? ''}`, async () => {
    const before = shown.cards
    const answer = await assignmentsApi.loadAssignments(channelId, colonyId)
    change(({ cards }) => {
      if (!answer) return { source: 'unanswered' }
      const { added, answered } = mergeAnswer(
        before,
        cards,
        answer.map((card) => toCard(card, board)).reverse(), // the newest stand first
      )
      return { cards: [...added, ...answered], source: 'service' }
    })
  })

  useEffect(() => {
    if (shown.source !== 'device') writeItem('quorvane_kanban', shown.cards, shown.channelId, 'Failed to persist kanban cards:')
  }, [shown])

  const cards = useUnsentCards({
    cards: shown.cards,
    setCards: (next) => change((latest) => ({ cards: next(latest.cards) })),
    takesIn: (card) => card.channelId === channelId,
  }).map((card) => toCard(card, board))

  const tell = (answer: Reply, failure: string) => {
    if (isRefused(answer)) change(() => ({ refusal: refusalText(answer, t, failure) }))
  }

  const moveCard = async ({ id }: Assignment, columnId: ColumnId) => {
    change(() => ({ refusal: '' }))
    tell(await assignmentsApi.updateAssignment(id, completion(columnId)), t('Gagal memperbarui status kartu di database.'))
  }

  const deleteCard = async ({ id }: Assignment) => {
    change(() => ({ refusal: '' }))
    const answer = await assignmentsApi.deleteAssignment(id)
    tell(answer, t('Gagal menghapus kartu dari database.'))
    if (!isRefused(answer)) toast.success(t('Kartu tugas berhasil dihapus dari database'))
  }

  const isStale = shown.source === 'unanswered' && !board.channel.delivery // else the service has no cards of it yet
  const problem = shown.refusal || (isStale ? t('Kartu terbaru tidak dapat dimuat.') : '')
  return { cards, isLoaded: shown.source !== 'device', problem, moveCard, deleteCard }
}
