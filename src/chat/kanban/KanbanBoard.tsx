/*
 * Puts a channel's board together: filter, columns, messages and the dialogs for adding and
 * deleting. Cards and their changes come from `useKanbanCards`; they pass through the filter, are
 * sorted into columns and end up as cards whose arrows and drags both lead back to the same
 * `moveCard`. The filter, the open dialog and the card about to be deleted are state of this
 * component, while the drag has its own hook.
 */
import { Plus, SquareKanban } from 'lucide-react'
import { useState } from 'react'
import type { Assignment, Channel, Colony, CurrentUser, Person } from '@/core/records'
import { DeleteTaskDialog } from '@/inbox/tasks/DeleteTaskDialog'
import { type ColumnId, kanbanColumns, type Priority } from '@/inbox/tasks/kanbanColumns'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { DialogPane } from '@/ui/DialogPane'
import { FormProblem } from '@/ui/FormProblem'
import { LateRefusals } from '@/ui/lists/LateRefusals'
import { loadLater } from '@/ui/loadLater'
import { EmptyState } from '@/ui/page/EmptyState'
import { Skeleton } from '@/ui/Skeleton'
import { renderFormattedMessage } from '../markup/renderFormattedMessage'
import { useTranslation } from '../texts'
import { BoardFilter } from './BoardFilter'
import { KanbanCard } from './KanbanCard'
import { KanbanColumn } from './KanbanColumn'
import { filterCards } from './kanbanCards'
import { useCardDrag } from './useCardDrag'
import { useKanbanCards } from './useKanbanCards'

/**
 * The dynamic import lets a bundler put the form into a chunk of its own, apart from the board's
 * code.
 */
const AddKanbanCardDialog = loadLater(async () => (await import('./AddKanbanCardDialog')).AddKanbanCardDialog)

/**
 * `displayMembers` and `currentUser` are not read here; they travel on to the dialog for new cards
 * as `people`.
 */
type KanbanBoardProps = {
  activeChannel: Channel
  activeColony?: Colony
  displayMembers: Person[]
  currentUser: CurrentUser | null
  mayWrite: boolean
  /** Counts up when others may have changed the board. */
  looks: number
}

/** A channel's tasks, on their way from the first column to the last. */
export function KanbanBoard({ activeChannel: channel, activeColony: colony, mayWrite, looks, ...people }: KanbanBoardProps) {
  const { t } = useTranslation()
  // `problem` is an empty string when there is nothing to report, which the choice of the empty
  // state below relies on.
  const { cards, isLoaded, problem, moveCard, deleteCard } = useKanbanCards({ channel, colony }, looks, t)
  // A drop ends in the same `moveCard` as the arrow buttons, so both ways show and report a move
  // alike.
  const { isDragging, cardProps, columnProps } = useCardDrag(moveCard)
  const [query, setQuery] = useState('')
  const [priority, setPriority] = useState<Priority | 'all'>('all')
  const [isAdding, setIsAdding] = useState(false)
  // The card that the delete dialog asks about; null keeps the dialog away. Nothing is deleted
  // before the dialog calls `deleteCard`.
  const [doomed, setDoomed] = useState<Assignment | null>(null)
  // Where a new card will go. `add` sets it before the dialog opens, and the dialog may change it
  // afterwards.
  const [newColumnId, setNewColumnId] = useState<ColumnId>('todo')
  // React batches both updates of a click into one render, so the dialog opens with the right
  // column already chosen.
  const add = (columnId: ColumnId) => {
    setNewColumnId(columnId)
    setIsAdding(true)
  }

  const shown = filterCards(cards, query, priority)
  // True only if the filter hides at least one card. With 5 cards of which 5 match it is false,
  // and so it is on a board without cards whatever was typed: 0 > 0. Such a board is called empty
  // instead of being said to have no match.
  const isFiltered = cards.length > shown.length
  // Columns without a shown card are left out, except during a drag, when each one must be there
  // to drop on. With cards in To Do and Done alone there are two columns, and four once a card is
  // picked up. No columns at all therefore means no shown cards and no drag.
  const columns = kanbanColumns
    .map((column) => ({ column, cards: shown.filter(({ columnId }) => columnId === column.id) }))
    .filter((one) => isDragging || one.cards.length > 0)

  // Without columns one of four things holds: still loading gives the skeleton, a filter that
  // hides everything gives the hint about the search, a loaded board without a problem gives the
  // invitation to add a card, and a loaded board with a problem leaves the middle blank, because
  // nobody can tell whether it is empty.
  return (
    <div className="flex min-h-0 flex-1 flex-col">
      <header className="flex shrink-0 items-center gap-2 px-3 pt-3 lg:px-4">
        <Badge variant="secondary">{t('Kanban Board')}</Badge>
        <p className="line-clamp-1 min-w-0 flex-1 text-xs wrap-anywhere text-quiet">
          {renderFormattedMessage(channel.description || t('Papan kerja kolaboratif untuk manajemen tugas tim'))}
        </p>
        {mayWrite && (
          <Button type="button" size="sm" aria-label={t('Tambah Kartu')} onClick={() => add('todo')}>
            <Plus aria-hidden />
            <span className="sm:hidden">{t('Kartu')}</span>
            <span className="max-sm:hidden">{t('Tambah Kartu')}</span>
          </Button>
        )}
      </header>
      <BoardFilter {...{ query, setQuery, priority, setPriority }} />
      {columns.length > 0 && (
        <div className="flex min-h-0 flex-1 snap-x snap-proximity gap-1 overflow-x-auto px-1 pb-2 lg:px-2">
          {columns.map(({ column, cards }) => (
            <KanbanColumn
              key={column.id}
              column={column}
              count={cards.length}
              onAdd={mayWrite ? () => add(column.id) : undefined}
              {...columnProps(column.id)}
            >
              {cards.map((card) => (
                <KanbanCard
                  key={card.clientId ?? card.id}
                  card={card}
                  mayChange={mayWrite}
                  onMove={moveCard}
                  onDelete={setDoomed}
                  {...cardProps(card)}
                />
              ))}
            </KanbanColumn>
          ))}
        </div>
      )}
      {columns.length === 0 && !isLoaded && <BoardLoading />}
      {columns.length === 0 && isLoaded && (isFiltered || !problem) && (
        <EmptyState
          className="flex-1"
          icon={<SquareKanban aria-hidden />}
          title={t(isFiltered ? 'Tidak ada kartu yang cocok.' : 'Belum ada daftar kartu di board ini.')}
          description={isFiltered && t('Coba gunakan kata kunci pencarian yang lain.')}
          action={
            mayWrite &&
            !isFiltered && (
              <Button type="button" variant="secondary" onClick={() => add('todo')}>
                {t('Tambah Kartu Pertama')}
              </Button>
            )
          }
        />
      )}
      {/* Below the cards: what comes and goes with the service moves none of them from under the pointer. */}
      <FormProblem text={problem} className="mx-3 mt-0 mb-2 lg:mx-4" />
      <LateRefusals list="cards" className="mx-3 mb-2 lg:mx-4" />
      <DialogPane isOpen={isAdding} onClose={() => setIsAdding(false)}>
        <AddKanbanCardDialog
          isOpen={isAdding}
          onClose={() => setIsAdding(false)}
          columnId={newColumnId}
          onColumnChange={setNewColumnId}
          {...{ channel, colony, ...people }}
        />
      </DialogPane>
      {doomed && <DeleteTaskDialog task={doomed} onClose={() => setDoomed(null)} onDelete={deleteCard} />}
    </div>
  )
}

/**
 * One placeholder for each column, with the wide-screen sizing of the real ones, so that little
 * shifts when cards arrive. The status role and its label tell a screen reader what the grey boxes
 * cannot.
 */
function BoardLoading() {
  const { t } = useTranslation()
  return (
    <div role="status" aria-label={t('Memuat kartu tugas dari database...')} className="flex flex-1 gap-3 overflow-hidden px-4">
      {kanbanColumns.map(({ id }) => (
        <div key={id} className="w-70 shrink-0 space-y-2 lg:w-0 lg:max-w-90 lg:flex-1">
          <Skeleton className="h-4 w-24" />
          <Skeleton className="h-28 rounded-xl" />
          <Skeleton className="h-28 rounded-xl" />
        </div>
      ))}
    </div>
  )
}
