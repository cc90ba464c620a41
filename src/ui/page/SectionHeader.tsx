/*
 * Draws a section's heading line: icon, title and count on one side, description and buttons on
 * the other. On narrow screens the two sides stand one above the other, from `sm` on side by side.
 * The second side is left out when it would be empty, so it adds no gap.
 */
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { mergeClassNames } from '../mergeClassNames'
import { TYPOGRAPHY } from '../tokens'

type SectionHeaderProps = {
  icon?: LucideIcon
  title: ReactNode
  count?: number
  /**
   * Follows the number inside the brackets: 3 with "online" reads "(3 online)".
   */
  countLabel?: string
  description?: ReactNode
  /** As a rule the section's buttons. */
  children?: ReactNode
  className?: string
}

export function SectionHeader({ icon: Icon, title, count, countLabel, description, children, className }: SectionHeaderProps) {
  // Without a `count` this may hold "undefined online", but the check on `count` below keeps it
  // off the screen. That check is against undefined, so 0 still reads "(0)".
  const counted = countLabel ? `${count} ${countLabel}` : count
  return (
    <div
      data-slot="section-header"
      className={mergeClassNames(
        'flex min-h-7 flex-col gap-2 border-b border-line pb-2 sm:flex-row sm:items-center sm:justify-between',
        className,
      )}
    >
      <div className="flex min-w-0 items-center gap-2">
        {Icon && <Icon aria-hidden className="size-4 shrink-0 text-link" />}
        <h2 className={mergeClassNames(TYPOGRAPHY.SECTION_TITLE, 'truncate')}>{title}</h2>
        {count !== undefined && <span className={mergeClassNames(TYPOGRAPHY.COUNTER_LABEL, 'shrink-0')}>{`(${counted})`}</span>}
      </div>
      {(description || children) && (
        <div className="flex shrink-0 items-center gap-2">
          {description && <span className={TYPOGRAPHY.MUTED_XS}>{description}</span>}
          {children}
        </div>
      )}
    </div>
  )
}
