import type { LucideIcon } from 'lucide-react'
import { Button, type ButtonProps } from './Button'
import { mergeClassNames } from './mergeClassNames'

type IconButtonProps = Omit<ButtonProps, 'children' | 'asChild' | 'aria-label'> & {
  icon: LucideIcon
  /** Names the button for screen readers and in its hint. */
  label: string
  iconClassName?: string
}

/** A square button that shows only an icon. */
export function IconButton({
  icon: Icon,
  label,
  variant = 'ghost',
  size = 'icon-sm',
  className,
  iconClassName,
  ...props
}: IconButtonProps) {
  return (
    <Button
      type="button"
      variant={variant}
      size={size}
      title={label}
      aria-label={label}
      className={mergeClassNames(variant === 'ghost' && 'text-quiet hover:text-foreground', className)}
      {...props}
    >
      <Icon aria-hidden className={iconClassName} strokeWidth={1.75} />
    </Button>
  )
}
