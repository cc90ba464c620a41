/*
 * Draws the two dividers between messages, one for a new day and one above the first unread
 * message. `DayLine` gets its label already translated, while `UnreadLine` translates its own.
 */
import { useTranslation } from '../../texts'

// Headings: screen readers jump from one to the next.

export function DayLine({ label }: { label: string }) {
  return (
    <h3 className="mx-3 mt-3 mb-0.5 flex h-4 items-center gap-3 text-xs font-semibold text-quiet before:h-px before:flex-1 before:bg-line after:h-px after:flex-1 after:bg-line lg:mx-2">
      {label}
    </h3>
  )
}

/**
 * The fixed id allows just one such line in the page.
 */
export function UnreadLine() {
  const { t } = useTranslation()
  return (
    <h3
      id="quorvane-unread-divider"
      className="mx-3 mt-2 -mb-1.5 flex h-4 items-center gap-2 text-2xs font-bold tracking-wide text-danger-text before:h-px before:flex-1 before:bg-danger before:opacity-70 lg:mx-2"
    >
      {t('BARU')}
    </h3>
  )
}
