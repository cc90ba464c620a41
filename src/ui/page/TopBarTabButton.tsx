/*
 * Draws one choice in a top bar as a toggle button, the chosen one filled and bold.
 */
import type { ComponentProps } from 'react'
import { mergeClassNames } from '../mergeClassNames'

type TopBarTabButtonProps = ComponentProps<'button'> & { active?: boolean }

/**
 * The state is told through `aria-pressed`, not a tab role, so nothing here links the button to a
 * panel or moves between buttons with the arrow keys.
 */
export function TopBarTabButton({ active = false, className, ...props }: TopBarTabButtonProps) {
  return (
    <button
      type="button"
      data-slot="top-bar-tab"
      aria-pressed={active}
      className={mergeClassNames(
        'relative inline-flex h-7 shrink-0 touch-target items-center gap-1.5 rounded-sm px-2.5 text-xs whitespace-nowrap transition-colors select-none',
        active ? 'bg-accent font-bold text-accent-foreground shadow-rest' : 'font-semibold text-quiet hover:bg-muted hover:text-foreground',
        className,
      )}
      {...props}
    />
  )
}
