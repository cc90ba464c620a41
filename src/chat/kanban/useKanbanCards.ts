import { useEffect, useState } from 'react'
import { mergeAnswer } from '@/core/mergeAnswer'
import type { Assignment } from '@/core/records'
import { isRefused, type Refused } from '@/core/services/answers'
import { assignmentsApi, type NewAssignment } from '@/core/services/assignmentsApi'
import { hasId } from '@/core/shapes'
import { readItem, writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import { useLoad } from '@/core/useLoad'
import type { ColumnId } from '@/inbox/tasks/kanbanColumns'
import { completion } from '@/inbox/tasks/taskStates'
import { refusalText } from '@/ui/forms/refusalText'
import type { Translate } from '@/ui/translation/translate'
import { type Board, type StoredCard, toCard } from './kanbanCards'

type Shown = {
  channelId: string
  cards: Assignment[]
  /** Whether the service has answered, or could not be asked. */
  source: 'device' | 'service' | 'unanswered'
  /** Why the last change was undone. */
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

/**
 * A board's cards. Each change shows at once; what the service refuses is undone. `looks` counts up when it is time to load
 * them anew.
 */
export function useKanbanCards(board: Board, looks: number, t: Translate) {
  const channelId = board.channel.id
  const colonyId = board.colony?.id
  const [reloads, setReloads] = useState(0)
  const [shown, setShown] = useState(() => storedCards(board))
  if (shown.channelId !== channelId) setShown(storedCards(board))

  /** Only on the board that it was meant for: the reader may be at another one by now. */
  const change = (next: (latest: Shown) => Partial<Shown>) =>
    setShown((latest) => (latest.channelId === channelId ? { ...latest, ...next(latest) } : latest))

  useLoad(`${colonyId} ${channelId} ${looks} ${reloads}`, async () => {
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

  const undo = (answer: Refused, failure: string) => {
    change(() => ({ refusal: refusalText(answer, t, failure) }))
    setReloads((count) => count + 1)
  }

  const moveCard = async ({ id }: Assignment, columnId: ColumnId) => {
    const changes = completion(columnId)
    change(({ cards }) => ({ refusal: '', cards: cards.map((card) => (card.id === id ? { ...card, ...changes } : card)) }))
    const answer = await assignmentsApi.updateAssignment(id, changes)
    if (isRefused(answer)) undo(answer, t('Gagal memperbarui status kartu di database.'))
  }

  const deleteCard = async ({ id }: Assignment) => {
    change(({ cards }) => ({ refusal: '', cards: cards.filter((card) => card.id !== id) }))
    const answer = await assignmentsApi.deleteAssignment(id)
    if (isRefused(answer)) undo(answer, t('Gagal menghapus kartu dari database.'))
    else toast.success(t('Kartu tugas berhasil dihapus dari database'))
  }

  const addCard = async (fields: NewAssignment): Promise<Assignment | Refused> => {
    const answer = await assignmentsApi.createAssignment(fields)
    if (isRefused(answer)) return answer
    const card = toCard({ ...fields, ...completion(fields.columnId), ...answer, id: answer.id ?? `card-${Date.now()}` }, board)
    change(({ cards }) => ({ cards: [card, ...cards.filter(({ id }) => id !== card.id)] }))
    toast.success(t('Kartu tugas berhasil disimpan ke database! 🎉'))
    return card
  }

  const problem = shown.refusal || (shown.source === 'unanswered' ? t('Kartu terbaru tidak dapat dimuat.') : '')
  return { cards: shown.cards, isLoaded: shown.source !== 'device', problem, moveCard, deleteCard, addCard }
}
