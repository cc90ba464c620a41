/*
 * Draws a select through which a page narrows what it lists, either as a small field with the
 * chosen label or as a bare icon. It keeps no state: the current value comes from the page, and a
 * choice goes back through `onChange`, after which the page has to pass the new value for it to
 * show. The first option is the neutral one, so anything else tints the trigger and, in icon form,
 * adds a dot.
 */
import { ListFilter, type LucideIcon } from 'lucide-react'
import { mergeClassNames } from '../mergeClassNames'
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '../Select'

type FilterSelectProps<T extends string> = {
  label: string
  /** The first one lets everything through. */
  options: { value: T; label: string }[]
  value: T
  onChange(value: T): void
  /** Shows no more than the icon, with a dot while something is left out. */
  isIcon?: boolean
  icon?: LucideIcon
  className?: string
}

/**
 * The last rule hides the last svg directly inside the trigger, so it counts on one standing after
 * the filter icon; were the icon alone there, it would vanish itself.
 */
const iconOnly =
  'size-8 justify-center border-transparent bg-transparent p-0 shadow-none hover:bg-press pointer-coarse:size-9 [&>svg:last-of-type]:hidden'

/** Chooses what a page lists. */
export function FilterSelect<T extends string>({
  label,
  options,
  value,
  onChange,
  isIcon = false,
  icon: Icon = ListFilter,
  className,
}: FilterSelectProps<T>) {
  const chosen = options.find((option) => option.value === value)
  // Compared by identity, which works because `chosen` comes out of the same array: with options
  // all and mine, the value mine finds the second entry and counts as active, all finds the first
  // and doesn't.
  const isActive = chosen !== options[0]
  // The select hands back a plain string. Looking it up among the options turns it into a `T`
  // again without a cast, and a name that isn't listed is dropped.
  const choose = (name: string) => {
    const next = options.find((option) => option.value === name)
    if (next) onChange(next.value)
  }
  return (
    <Select value={value} onValueChange={choose}>
      <SelectTrigger
        size="xs"
        title={`${label}: ${chosen?.label}`}
        aria-label={label}
        className={mergeClassNames(
          'relative w-auto max-w-48 min-w-0 touch-target pointer-coarse:h-9 pointer-coarse:text-xs',
          isIcon && iconOnly,
          isActive && 'bg-tint',
          className,
        )}
      >
        <Icon aria-hidden className={isIcon ? 'size-4.5' : 'size-3.5'} strokeWidth={1.75} />
        {isIcon ? isActive && <i className="absolute top-0.5 right-0.5 size-2 rounded-full bg-primary" /> : <SelectValue />}
      </SelectTrigger>
      <SelectContent align="end">
        {options.map((option) => (
          <SelectItem key={option.value} value={option.value}>
            {option.label}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  )
}
