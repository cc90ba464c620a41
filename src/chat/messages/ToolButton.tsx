/*
 * Draws a square button whose content is just an icon or an emoji, so the label serves as both its
 * tooltip and its accessible name. isPressed sets only aria-pressed, isOn only the colour.
 */
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type ToolButtonProps = {
  label: string
  icon?: LucideIcon
  /**
   * For a button whose label already changes with its state, as the pin button's does.
   */
  isOn?: boolean
  /** For a button whose name stays the same. */
  isPressed?: boolean
  className?: string
  onClick(): void
  /**
   * Drawn only when there is no icon.
   */
  children?: ReactNode
}

export function ToolButton({ label, icon: Icon, isOn, isPressed, className, onClick, children }: ToolButtonProps) {
  return (
    <button
      type="button"
      title={label}
      aria-label={label}
      aria-pressed={isPressed}
      onClick={onClick}
      className={mergeClassNames(
        'grid size-7 place-items-center rounded-lg text-base text-quiet transition-colors hover:bg-press hover:text-foreground pointer-coarse:size-10 pointer-coarse:text-lg',
        isOn && 'text-link',
        className,
      )}
    >
      {Icon ? <Icon aria-hidden className="size-4.25" strokeWidth={1.75} /> : children}
    </button>
  )
}
