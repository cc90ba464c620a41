import { type ComponentProps, type ReactNode, useId } from 'react'
import type { KnownText } from '@/core/KnownText'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { formatUnreadCount } from '@/ui/unreadCount'
import { useTranslation } from '../texts'

/** On whatever would take the entry that is being dragged. */
export const ringed = 'ring-2 ring-link'

type RailTileProps = Omit<ComponentProps<'button'>, 'type' | 'aria-label'> & {
  /** Names the tile for screen readers and in its hint. */
  label: string
  /** What the hint says instead. */
  hint?: ReactNode
  isActive?: boolean
  /** How many wait for this person, and what they are. */
  unread?: number
  unreadLabel?: KnownText
  /** Says that there is something new which waits for nobody. */
  news?: string | false
}

/** A button of the rail. The bar at its edge tells what is open and what has news; inside a folder it stands at the folder's. */
export function RailTile({ label, hint = label, isActive = false, unread = 0, unreadLabel, news, className, ...props }: RailTileProps) {
  const { t } = useTranslation()
  const noteId = useId()
  const count = formatUnreadCount(unread)
  const note = count && unreadLabel ? t(unreadLabel, { count }) : news
  return (
    <div data-row="colony" className="group/tile relative grid h-10 w-14 shrink-0 place-items-center">
      <span
        className={mergeClassNames(
          'absolute left-0 w-0.75 rounded-r-sm bg-foreground transition-[height] duration-120',
          isActive ? 'h-8' : count || news ? 'h-2 group-hover/tile:h-4' : 'h-0 group-hover/tile:h-4',
        )}
      />
      {note && (
        <span id={noteId} className="sr-only">
          {note}
        </span>
      )}
      <Tooltip label={hint} side="right" delay={150}>
        <button
          type="button"
          aria-label={label}
          aria-current={isActive || undefined}
          aria-describedby={note ? noteId : undefined}
          className={mergeClassNames(
            'relative grid size-10 touch-target place-items-center rounded-tile text-foreground transition-[color,background-color,box-shadow,opacity]',
            className,
          )}
          {...props}
        />
      </Tooltip>
      {count && (
        <span
          aria-hidden
          className="pointer-events-none absolute right-1.25 -bottom-0.75 min-w-4 rounded-full bg-alert px-1.25 text-center text-2xs font-bold text-white tabular-nums ring-[2.5px] ring-(--rail-ground,var(--sidebar-background))"
        >
          {count}
        </span>
      )}
    </div>
  )
}
