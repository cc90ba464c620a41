/*
 * Draws the search field and the row of priority buttons above a board. It keeps neither choice
 * itself: the query and the chosen priority come in as props, and typing or a press goes straight
 * back through the two setters, so the owner of that state does the filtering.
 */
import { useId } from 'react'
import { type Priority, priorities } from '@/inbox/tasks/kanbanColumns'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { SearchInput } from '@/ui/SearchInput'
import { useTranslation } from '../texts'

type BoardFilterProps = {
  query: string
  setQuery(query: string): void
  /**
   * 'all' belongs to no card; it stands for no filtering by priority.
   */
  priority: Priority | 'all'
  setPriority(priority: Priority | 'all'): void
}

export function BoardFilter({ query, setQuery, priority, setPriority }: BoardFilterProps) {
  const { t } = useTranslation()
  // Ties the visible label to the group, so that a screen reader names the row of buttons by it.
  const labelId = useId()
  // The highest priority comes right after 'all': low, medium, high, urgent turns into Urgent,
  // High, Medium, Low. `toReversed` copies; `reverse` would flip the shared array anew at every
  // render.
  const choices = [{ id: 'all' as const, title: 'Semua' as const }, ...priorities.toReversed()]
  return (
    <div className="flex shrink-0 flex-wrap items-center gap-x-4 gap-y-2 px-3 py-3 lg:px-4">
      <div className="w-full sm:w-64">
        <SearchInput thin value={query} placeholder={t('Cari kartu tugas atau tag...')} onChange={setQuery} />
      </div>
      {/* biome-ignore lint/a11y/useSemanticElements: engines differ on where a fieldset's legend stands */}
      <div
        role="group"
        aria-labelledby={labelId}
        className="flex min-w-0 items-center gap-1 overflow-x-auto scrollbar-none pointer-coarse:py-1.5"
      >
        <span id={labelId} className="mr-1.5 shrink-0 text-xs text-quiet">
          {t('Prioritas:')}
        </span>
        {choices.map(({ id, title }) => (
          <button
            key={id}
            type="button"
            aria-pressed={id === priority}
            onClick={() => setPriority(id)}
            className={mergeClassNames(
              'relative h-7 shrink-0 touch-target rounded-full px-2.5 text-xs font-medium text-quiet transition-colors hover:bg-hover hover:text-foreground focus-visible:-outline-offset-2 pointer-coarse:h-8 pointer-coarse:px-3.5',
              id === priority && 'bg-tint text-link hover:bg-tint hover:text-link',
            )}
          >
            {t(title)}
          </button>
        ))}
      </div>
    </div>
  )
}
