/*
 * Draws the button that shows and hides filters, with its label, its `aria-expanded` and a round
 * counter. It is highlighted while the filters are open and also when any are set, so that closed
 * filters still show they are at work.
 */
import { ListFilter } from 'lucide-react'
import type { ComponentProps } from 'react'
import { mergeClassNames } from '../mergeClassNames'
import { useTranslation } from '../texts'

type FilterToggleButtonProps = Omit<ComponentProps<'button'>, 'children'> & {
  isOpen?: boolean
  activeCount?: number
  /** Holds over the two labels that follow the state. */
  label?: string
  openLabel?: string
  closedLabel?: string
}

export function FilterToggleButton({
  isOpen,
  activeCount = 0,
  label,
  openLabel,
  closedLabel,
  className,
  ...props
}: FilterToggleButtonProps) {
  const { t } = useTranslation()
  // Undefined `isOpen` is not the same as false: it reads "Filters" even when there is a
  // `closedLabel`, and `aria-expanded` is left out. An empty `closedLabel` falls back to "Filters"
  // too, whereas an empty `openLabel` is kept.
  const stateLabel = isOpen ? (openLabel ?? t('Hide Filters')) : (isOpen === false && closedLabel) || t('Filters')
  return (
    <button
      type="button"
      data-slot="filter-toggle"
      aria-expanded={isOpen}
      className={mergeClassNames(
        'relative inline-flex h-7 shrink-0 touch-target items-center gap-1.5 rounded-md border px-2.5 text-xs font-medium transition-colors',
        isOpen || activeCount > 0 ? 'border-primary/60 bg-tint text-link' : 'border-border bg-field text-foreground hover:bg-press',
        className,
      )}
      {...props}
    >
      <ListFilter aria-hidden className="size-3.5" />
      <span>{label ?? stateLabel}</span>
      {activeCount > 0 && (
        <span className="grid size-4 place-items-center rounded-full bg-fill text-3xs font-bold text-primary-foreground tabular-nums">
          {activeCount}
        </span>
      )}
    </button>
  )
}
