/*
 * Draws a centred column for a place with nothing in it: a picture or an icon, a heading, and
 * below them an optional text and action. A bare icon is wrapped in the round badge, while `media`
 * stands as it is given. `compact` runs through the whole column and changes the padding, the
 * badge, the heading's level and the text sizes together.
 */
import type { ComponentProps, ReactNode } from 'react'
import { mergeClassNames } from '../mergeClassNames'

/**
 * The badge sizes the icon through `[&>svg]`, at half its own width: `size-16` holds `size-8`.
 * This reaches only an svg that is the badge's direct child.
 */
const badgeSizes = { default: 'size-16 [&>svg]:size-8', compact: 'size-12 [&>svg]:size-6', lg: 'size-20 [&>svg]:size-10' }

type EmptyIconBadgeProps = ComponentProps<'div'> & { size?: keyof typeof badgeSizes }

export function EmptyIconBadge({ size = 'default', className, ...props }: EmptyIconBadgeProps) {
  return (
    <div
      data-slot="empty-icon-badge"
      className={mergeClassNames(
        'grid shrink-0 place-items-center rounded-full border border-primary/30 bg-tint text-link shadow-rest',
        badgeSizes[size],
        className,
      )}
      {...props}
    />
  )
}

/**
 * The div's own `title` is a string attribute; without `Omit` the two types would be intersected
 * and elements refused as a heading.
 */
type EmptyStateProps = Omit<ComponentProps<'div'>, 'title'> & {
  icon?: ReactNode
  /** Takes the icon's place, for example a picture. */
  media?: ReactNode
  title: ReactNode
  description?: ReactNode
  action?: ReactNode
  compact?: boolean
}

/** Says what belongs here and offers the one step that fills it. */
export function EmptyState({ icon, media, title, description, action, compact = false, className, ...props }: EmptyStateProps) {
  const Heading = compact ? 'h3' : 'h2' // a page of its own has nothing between its name and this
  // Only a `media` of null or undefined lets the icon through. With `media={false}` neither is
  // drawn.
  return (
    <div
      data-slot="empty-state"
      className={mergeClassNames(
        'flex w-full flex-col items-center justify-center px-4 text-center',
        compact ? 'py-8 sm:py-12' : 'py-16 sm:py-20',
        className,
      )}
      {...props}
    >
      {media ?? (icon && <EmptyIconBadge size={compact ? 'compact' : 'default'}>{icon}</EmptyIconBadge>)}
      <Heading data-slot="empty-title" className={mergeClassNames('mt-3 font-semibold text-balance', compact ? 'text-xs' : 'text-sm')}>
        {title}
      </Heading>
      {description && (
        <p
          data-slot="empty-description"
          className={mergeClassNames(
            'mt-1 leading-4.5 text-balance text-quiet',
            compact ? 'max-w-80 text-2xs/4.5' : 'max-w-96 text-xs/4.5 sm:max-w-md',
          )}
        >
          {description}
        </p>
      )}
      {action && (
        <div data-slot="empty-action" className="mt-4 flex flex-wrap items-center justify-center gap-2">
          {action}
        </div>
      )}
    </div>
  )
}
