/*
 * Draws a top bar button whose label gives way as the screen narrows. Both the full and the short
 * label may be in the page at once, and CSS classes alone decide which is seen, so no width is
 * measured in code. `aria-label` keeps the full name for screen readers even where only the icon
 * is left.
 */
import type { ReactNode } from 'react'
import { Button, type ButtonProps } from '../Button'
import { mergeClassNames } from '../mergeClassNames'

type TopBarActionButtonProps = Omit<ButtonProps, 'asChild'> & {
  icon?: ReactNode
  label?: string
  /** Stands in for the label on phones. */
  shortLabel?: string
  iconOnlyMobile?: boolean
  iconOnlyTablet?: boolean
}

/** As large as the icon buttons beside it. */
const iconSquare = "max-lg:size-8 max-lg:rounded-lg pointer-coarse:max-lg:size-9 max-lg:[&_svg:not([class*='size-'])]:size-4.5"

type LabelRules = Pick<TopBarActionButtonProps, 'shortLabel' | 'iconOnlyMobile' | 'iconOnlyTablet'>

/**
 * Undefined means that the label is seen at every width. `iconOnlyTablet` is asked first because
 * hiding below `lg` covers phones as well.
 */
function labelClasses({ shortLabel, iconOnlyMobile, iconOnlyTablet }: LabelRules) {
  if (iconOnlyTablet) return 'hidden lg:inline'
  return iconOnlyMobile || shortLabel ? 'hidden sm:inline' : undefined
}

/** The next step on a page, in its top bar. */
export function TopBarActionButton({
  icon,
  label,
  shortLabel,
  iconOnlyMobile = false,
  iconOnlyTablet = false,
  children,
  variant = 'default',
  size = 'xs',
  className,
  ...props
}: TopBarActionButtonProps) {
  // Either icon-only flag beats a short label, which would otherwise bring words back on phones.
  const showsShortLabel = shortLabel && !iconOnlyMobile && !iconOnlyTablet
  return (
    <Button
      variant={variant}
      size={size}
      aria-label={label}
      className={mergeClassNames('h-6 gap-1.5 rounded-sm text-xs font-bold shadow-rest sm:h-7', iconOnlyTablet && iconSquare, className)}
      {...props}
    >
      {icon}
      {label && <span className={labelClasses({ shortLabel, iconOnlyMobile, iconOnlyTablet })}>{label}</span>}
      {label && showsShortLabel && <span className="sm:hidden">{shortLabel}</span>}
      {children}
    </Button>
  )
}
