/*
 * Shows one task as a card that can be dragged, with its priority, due day, tags, assignee and
 * delivery state. The card changes nothing itself: drags go to the handlers passed in, and the
 * small buttons in its footer call `onMove` and `onDelete`. Those buttons find their card again by
 * the id of its article element, since a move to another column mounts it anew.
 */
import { ArrowLeft, ArrowRight, CalendarDays, Trash2, TriangleAlert } from 'lucide-react'
import type { ComponentProps } from 'react'
import { flushSync } from 'react-dom'
import type { Assignment } from '@/core/records'
import { type ColumnId, nextColumn, priorities } from '@/inbox/tasks/kanbanColumns'
import { isOverdue } from '@/inbox/tasks/taskStates'
import type { Card } from '@/inbox/tasks/useUnsentCards'
import { FoldedText } from '@/ui/FoldedText'
import { IconButton } from '@/ui/IconButton'
import { UnsentMark } from '@/ui/lists/UnsentMark'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { Tag } from '@/ui/Tag'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { dayFromToday } from './kanbanCards'

type KanbanCardProps = Pick<ComponentProps<'article'>, 'onDragStart' | 'onDragEnd'> & {
  card: Card
  /**
   * Taken out of the props by name, so that the rest holds nothing but drag handlers and can be
   * spread on the article.
   */
  isDragged: boolean
  /**
   * Turns on both ways of changing a card, the dragging and the buttons.
   */
  mayChange: boolean
  onMove(card: Assignment, columnId: ColumnId): void
  onDelete(card: Assignment): void
}

export function KanbanCard({ card, isDragged, mayChange, onMove, onDelete, ...drag }: KanbanCardProps) {
  const { t } = useTranslation()
  const { title, description, priority, tags } = card
  // `CardTools` looks up the id `card-…`, so the two must change together. A priority that the
  // list does not know gets the quiet colours. The assignee's span stays even without a name, as
  // it takes the free width and keeps the buttons at the right edge.
  return (
    <article
      id={`card-${card.id}`}
      aria-label={title}
      draggable={mayChange}
      className={mergeClassNames(
        'group rounded-xl border border-line bg-card p-3 shadow-rest transition-[border-color,opacity] hover:border-border',
        mayChange && 'pointer-fine:cursor-grab',
        isDragged && 'opacity-40',
      )}
      {...drag}
    >
      <div className="flex items-center justify-between gap-2">
        <Tag className={priorities.find(({ id }) => id === priority)?.tag ?? 'bg-press text-quiet'}>{t(priority)}</Tag>
        <DueDay card={card} />
      </div>
      <h4 className="mt-2 text-sm font-semibold wrap-anywhere">{title}</h4>
      {description && <FoldedText text={description} className="mt-0.5 text-xs/4.5 text-quiet" />}
      {tags.length > 0 && (
        <ul className="mt-2 flex flex-wrap gap-1">
          {tags.map((tag) => (
            <li key={tag} className="max-w-full truncate rounded-sm bg-press px-1.5 text-2xs/4.5 font-medium text-quiet">
              {tag}
            </li>
          ))}
        </ul>
      )}
      <footer className="mt-2.5 flex h-6 items-center gap-2 text-xs text-quiet">
        {card.assigneeName && <UserAvatar name={card.assigneeName} imageUrl={card.assigneeAvatar} size={20} />}
        <span className="min-w-0 flex-1 truncate">{card.assigneeName}</span>
        <UnsentMark {...card} />
        {mayChange && <CardTools card={card} onMove={onMove} onDelete={onDelete} />}
      </footer>
    </article>
  )
}

function DueDay({ card }: { card: Assignment }) {
  const { t } = useTranslation()
  // Null and an empty string both mean that no day was set.
  if (!card.dueDate) return null
  // Measured by the reader's own day. On 5 March a card due on the 4th is late and one due on the
  // 5th is not; a finished card is never late.
  const isLate = isOverdue(card, dayFromToday(0))
  // The icon changes along with the colour, so lateness does not hang on colour alone.
  const Icon = isLate ? TriangleAlert : CalendarDays
  return (
    <time
      dateTime={card.dueDate}
      className={mergeClassNames('flex items-center gap-1 text-xs text-quiet tabular-nums', isLate && 'font-semibold text-danger-text')}
    >
      <Icon aria-hidden className="size-3.5" />
      <span>{showDate(card.dueDate, 'DD MMM', t)}</span>
    </time>
  )
}

/** The way without a mouse. The focus goes along with the card. */
function CardTools({ card, onMove, onDelete }: Pick<KanbanCardProps, 'card' | 'onMove' | 'onDelete'>) {
  const { t } = useTranslation()
  // Undefined beyond the ends, which leaves the arrow out: a card in To Do has no way back, one in
  // Done no way on.
  const before = nextColumn(card.columnId, -1)
  const after = nextColumn(card.columnId, 1)
  const move = (columnId: ColumnId, label: string) => {
    // A card in another column has another parent, so React drops the focused button and builds a
    // new one. `flushSync` puts the updates that `onMove` makes at once into the page before the
    // next line searches it.
    flushSync(() => onMove(card, columnId))
    const tools = [...(document.getElementById(`card-${card.id}`)?.querySelectorAll('button') ?? [])]
    // The same arrow gets the focus, so that it can be pressed again. After a move from Review to
    // Done there is no arrow onwards, and the card's first button takes the focus.
    const same = tools.find((tool) => tool.title === label) ?? tools[0]
    same?.focus()
  }
  // Each text serves as the button's label and as what `move` searches for, hence one constant for
  // both.
  const back = t('Pindah ke kolom sebelumnya')
  const on = t('Pindah ke kolom berikutnya')
  // With a mouse the buttons appear on hover or focus. They are transparent, not removed, so the
  // Tab key still reaches them.
  return (
    <div className="-mr-1 flex shrink-0 transition-opacity pointer-coarse:gap-5 group-focus-within:opacity-100 group-hover:opacity-100 pointer-fine:opacity-0">
      {before && <IconButton icon={ArrowLeft} size="icon-xs" label={back} onClick={() => move(before, back)} />}
      {after && <IconButton icon={ArrowRight} size="icon-xs" label={on} onClick={() => move(after, on)} />}
      <IconButton icon={Trash2} size="icon-xs" label={t('Hapus kartu')} onClick={() => onDelete(card)} />
    </div>
  )
}
