/*
 * Draws one button for each entry of a record that maps ids to labels, and marks the current one
 * as pressed. The caller holds the value. Its options are a record, whereas the `Segments` from
 * '@/ui/Segments' used by the panes gets a list of values and titles.
 */
import { mergeClassNames } from '@/ui/mergeClassNames'

type SegmentsProps<T extends string> = { options: Record<T, string>; value: T; onChange(value: T): void; label: string; className?: string }

/** Switches between a few views that share one place. */
export function Segments<T extends string>({ options, value, onChange, label, className }: SegmentsProps<T>) {
  // The cast is needed because `Object.keys` returns plain strings. Buttons follow the order in
  // which the keys were written, except that integer-like keys come first in ascending order.
  const ids = Object.keys(options) as T[]
  return (
    <fieldset aria-label={label} className={mergeClassNames('flex h-9 rounded-lg bg-muted p-0.75 pointer-coarse:h-11', className)}>
      {ids.map((id) => (
        <button
          key={id}
          type="button"
          aria-pressed={id === value}
          onClick={() => onChange(id)}
          className={mergeClassNames(
            'flex-1 rounded-md px-3 text-sm font-medium whitespace-nowrap text-quiet hover:text-foreground',
            id === value && 'bg-background text-foreground shadow-rest inset-ring inset-ring-line',
          )}
        >
          {options[id]}
        </button>
      ))}
    </fieldset>
  )
}
