/*
 * Draws a checkbox as a button with the matching role. It keeps no state: a click reports the
 * opposite of `checked`, and the mark changes only when the owner passes the new value back.
 */
import { Check } from 'lucide-react'
import type { MouseEvent, Ref } from 'react'
import { mergeClassNames } from './mergeClassNames'

type CheckboxProps = {
  checked?: boolean
  onCheckedChange?(checked: boolean): void
  disabled?: boolean
  id?: string
  className?: string
  ref?: Ref<HTMLButtonElement>
  'aria-label'?: string
  'aria-labelledby'?: string
  'aria-describedby'?: string
}

/**
 * The `id`, `ref` and ARIA names travel in `props` to the button itself, so a `label` that points
 * to the `id` also toggles it.
 */
export function Checkbox({ checked = false, onCheckedChange, disabled = false, className, ...props }: CheckboxProps) {
  function toggle(event: MouseEvent) {
    // A checkbox in a clickable row must not open the row.
    event.stopPropagation()
    // Without a handler a click changes nothing, yet it is still kept from the row.
    onCheckedChange?.(!checked)
  }

  return (
    // biome-ignore lint/a11y/useSemanticElements: a native checkbox cannot show the mark inside its own box
    <button
      type="button"
      role="checkbox"
      aria-checked={checked}
      data-slot="checkbox"
      disabled={disabled}
      onClick={toggle}
      className={mergeClassNames(
        'relative grid size-4.5 shrink-0 cursor-pointer touch-target place-items-center rounded-[5px] border transition-colors duration-120 disabled:cursor-not-allowed disabled:opacity-50',
        checked ? 'border-transparent bg-fill text-primary-foreground' : 'border-edge bg-muted hover:border-link',
        className,
      )}
      {...props}
    >
      {checked && <Check aria-hidden className="size-3" strokeWidth={3} />}
    </button>
  )
}
