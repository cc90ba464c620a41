/*
 * Draws one column: a heading with the count, an optional button for adding, and a list that
 * scrolls by itself. What happens on a drag is decided outside; the handlers are passed through to
 * the section, and `isTarget` comes back to mark it.
 */
import { Plus } from 'lucide-react'
import type { ComponentProps, ReactNode } from 'react'
import type { kanbanColumns } from '@/inbox/tasks/kanbanColumns'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../texts'

type KanbanColumnProps = Pick<ComponentProps<'section'>, 'onDragOver' | 'onDrop'> & {
  column: (typeof kanbanColumns)[number]
  /**
   * Counts the cards that the filter lets through, not all those in the column.
   */
  count: number
  /** A dragged card would land here. */
  isTarget: boolean
  /**
   * Left out for readers who may not write; the button then goes too.
   */
  onAdd?(): void
  children: ReactNode
}

export function KanbanColumn({ column: { title, badge }, count, isTarget, onAdd, children, ...drop }: KanbanColumnProps) {
  const { t } = useTranslation()
  // The handlers sit on the whole section, so a card can also be dropped on the heading or on an
  // empty list.
  return (
    <section
      aria-label={t(title)}
      className={mergeClassNames(
        'flex w-[min(300px,82vw)] shrink-0 snap-start scroll-ml-2 flex-col rounded-tile p-1 transition-colors lg:w-0 lg:max-w-90 lg:min-w-52 lg:flex-1',
        isTarget && 'bg-tint outline-2 -outline-offset-2 outline-link outline-dashed',
      )}
      {...drop}
    >
      <header className="flex h-8 shrink-0 items-center gap-2 pl-2">
        <h3 className="truncate text-sm font-semibold">{t(title)}</h3>
        <span className={mergeClassNames('min-w-5 rounded-full px-1.5 text-center text-2xs/4.5 font-bold tabular-nums', badge)}>
          {count}
        </span>
        {onAdd && <IconButton icon={Plus} size="icon-xs" label={`${t('Tambah Kartu')}: ${t(title)}`} className="ml-auto" onClick={onAdd} />}
      </header>
      <div className="mt-1 min-h-24 flex-1 space-y-2 overflow-y-auto p-1">{children}</div>
    </section>
  )
}
