/*
 * Draws one task as a row: a button to finish or reopen it, the title with its tags and facts, and
 * the tools. The row changes nothing itself; each button hands the whole task to a callback of the
 * parent. Whether the task is late is worked out from the parent's today, both for the border of
 * the row and for the due date inside it.
 */
import { Circle, CircleCheckBig, Pencil, SquareKanban, Trash2, TriangleAlert } from 'lucide-react'
import type { Assignment } from '@/core/records'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { Facts } from '@/ui/lists/Facts'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tag } from '@/ui/Tag'
import { showDate } from '@/ui/translation/dates'
import { localDay } from '../days'
import { useTranslation } from '../texts'
import { tones } from '../tones'
import { kanbanColumns, priorities } from './kanbanColumns'
import { isDone, isOverdue } from './taskStates'

type TaskActions = {
  onToggle(task: Assignment): void
  onOpenBoard(task: Assignment): void
  onEdit(task: Assignment): void
  onDelete(task: Assignment): void
}

type AssignmentListItemProps = TaskActions & { task: Assignment; today: string }

/**
 * Only onToggle is used here; the other three callbacks travel on to TaskTools in actions.
 */
export function AssignmentListItem({ task, today, onToggle, ...actions }: AssignmentListItemProps) {
  const { t } = useTranslation()
  const { title, description, priority, columnId } = task
  // Picks the icon, the strike-through and the label of the button. The label names what a click
  // will do, so a finished task reads "Tandai belum selesai".
  const done = isDone(task)
  // A columnId that matches no column is shown as the fourth entry of kanbanColumns, so reordering
  // that array changes the tag of such tasks.
  const column = kanbanColumns.find(({ id }) => id === columnId) ?? kanbanColumns[3]
  return (
    <li
      className={mergeClassNames(
        'group flex lazy-14 flex-wrap items-center gap-x-3 rounded-xl border border-line bg-card py-2 pr-2.5 pl-3 shadow-rest max-sm:[contain-intrinsic-size:auto_5.5rem]',
        isOverdue(task, today) && 'border-danger-text/50',
      )}
    >
      <IconButton
        icon={done ? CircleCheckBig : Circle}
        label={t(done ? 'Tandai belum selesai' : 'Tandai selesai')}
        className={mergeClassNames('-mx-1.5 rounded-full', done && 'text-ok-text hover:text-ok-text')}
        iconClassName="size-5"
        onClick={() => onToggle(task)}
      />
      <div className="min-w-0 flex-1">
        <div className="flex flex-wrap items-center gap-x-2 gap-y-1">
          <h2 className={mergeClassNames('min-w-0 text-sm font-semibold wrap-anywhere', done && 'text-quiet line-through')}>{title}</h2>
          <Tag className={priorities.find(({ id }) => id === priority)?.tag ?? tones.grey}>{t(priority)}</Tag>
          <Tag className={column?.badge}>{column && t(column.title)}</Tag>
        </div>
        {description && <p className="truncate text-xs/4.5 text-soft">{description}</p>}
        <TaskFacts task={task} today={today} />
      </div>
      <TaskTools task={task} {...actions} />
    </li>
  )
}

function TaskFacts({ task, today }: Pick<AssignmentListItemProps, 'task' | 'today'>) {
  const { t } = useTranslation()
  const { dueDate, hubName, channelName } = task
  const isLate = isOverdue(task, today)
  // Without a due date this stays falsy, so no lone "Tenggat" label is built. The time element
  // keeps the stored value for machines, while the visible date goes through localDay first.
  // Lateness shows in an icon and in the weight as well as in the colour.
  const due = dueDate && (
    <span className={mergeClassNames('tabular-nums', isLate && 'font-semibold text-danger-text')}>
      {isLate && <TriangleAlert aria-hidden className="mr-1 inline size-3 align-[-1.5px]" strokeWidth={2.25} />}
      <span>{t('Tenggat')}</span>: <time dateTime={dueDate}>{showDate(localDay(dueDate), 'DD MMMM YYYY', t)}</time>
    </span>
  )
  // A channel called umum becomes "#umum"; without a name the entry is falsy, so no bare "#"
  // appears.
  return <Facts className="mt-0.5" facts={[due, hubName, channelName && `#${channelName}`]} />
}

/** On a phone they stand below the text. */
function TaskTools({ task, onOpenBoard, onEdit, onDelete }: Omit<AssignmentListItemProps, 'onToggle' | 'today'>) {
  const { t } = useTranslation()
  // Hides edit and delete only where the pointer is fine, since a touch screen has no hover to
  // bring them back. Opacity keeps their place in the row and leaves them focusable, so the
  // keyboard can reach them, and focus anywhere in the row shows them. The group these classes
  // refer to is the li of AssignmentListItem. The board button goes without them and stays
  // visible.
  const quiet = 'transition-opacity pointer-fine:opacity-0 group-focus-within:opacity-100 group-hover:opacity-100'
  return (
    <div className="flex shrink-0 items-center gap-0.5 max-sm:w-full max-sm:flex-wrap max-sm:pl-8 pointer-coarse:gap-3">
      {!task.isReadOnly && (
        <>
          <IconButton
            icon={Pencil}
            label={t('Edit Tugas')}
            className={mergeClassNames(quiet, 'max-sm:order-2')}
            onClick={() => onEdit(task)}
          />
          <IconButton
            icon={Trash2}
            label={t('Hapus tugas')}
            className={mergeClassNames(quiet, 'max-sm:order-3')}
            onClick={() => onDelete(task)}
          />
        </>
      )}
      {task.channelId && (
        <Button
          type="button"
          variant="ghost"
          size="sm"
          className="text-xs text-quiet hover:text-foreground max-sm:mr-auto max-sm:-ml-2.5"
          onClick={() => onOpenBoard(task)}
        >
          <SquareKanban aria-hidden strokeWidth={1.75} />
          {t('Buka di Papan')}
        </Button>
      )}
    </div>
  )
}
