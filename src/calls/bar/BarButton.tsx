import type { LucideIcon } from 'lucide-react'
import type { ComponentProps } from 'react'
import { Button } from '@/ui/Button'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { callBarClasses } from './callBarClasses'

type BarButtonProps = Omit<ComponentProps<typeof Button>, 'children'> & {
  icon: LucideIcon
  label: string
  /** Crossed out: the microphone or the camera doesn't run. */
  isOff?: boolean
  /** What it opens or starts runs. */
  isActive?: boolean
  /** Something is on behind it. */
  hasDot?: boolean
  /** Where its name opens: over no other button. */
  hintSide?: 'top' | 'left'
}

export function BarButton({
  icon: Icon,
  label,
  isOff,
  isActive,
  hasDot,
  hintSide,
  className,
  variant = 'ghost',
  ...props
}: BarButtonProps) {
  return (
    <Tooltip label={label} delay={150} side={hintSide}>
      <Button
        type="button"
        variant={variant}
        aria-label={label}
        aria-description={label} // said when a press changes it: the hint is gone by then
        className={mergeClassNames(
          callBarClasses.BUTTON_ICON,
          'p-0',
          isOff && 'text-danger-text',
          isActive && 'bg-tint text-link',
          className,
        )}
        {...props}
      >
        <Icon aria-hidden className="size-5" strokeWidth={1.75} />
        {hasDot && <span aria-hidden className="absolute top-1.5 right-1.5 size-2 rounded-full bg-ok" />}
      </Button>
    </Tooltip>
  )
}
