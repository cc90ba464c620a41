import { type ComponentProps, type ReactNode, useId } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tooltip } from '@/ui/Tooltip'
import { formatUnreadCount } from '@/ui/unreadCount'

/** On whatever would take the entry that is being dragged. */
export const ringed = 'ring-2 ring-link'

type RailTileProps = Omit<ComponentProps<'button'>, 'type' | 'aria-label'> & {
  /** Names the tile for screen readers and in its hint. */
  label: string
  /** What the hint says instead. */
  hint?: ReactNode
  isActive?: boolean
  /** How many wait for this person. */
  unread?: number
  /** Says that there is something new which waits for nobody. */
  news?: string | false
}

/** A button of the rail. The bar at its edge tells what is open and what has news; inside a folder it stands at the folder's. */
export function RailTile({ label, hint = label, isActive = false, unread = 0, news, className, ...props }: RailTileProps) {
  const noteId = useId()
  const count = formatUnreadCount(unread)
  return (
    <div data-row="colony" className="group/tile relative grid h-10 w-14 shrink-0 place-items-center">
      <span
        className={mergeClassNames(
          'absolute left-0 w-0.75 rounded-r-sm bg-foreground transition-[height] duration-120',
          isActive ? 'h-8' : count || news ? 'h-2 group-hover/tile:h-4' : 'h-0 group-hover/tile:h-4',
        )}
      />
      {news && !count && (
        <span id={noteId} className="sr-only">
          {news}
        </span>
      )}
      <Tooltip label={hint} side="right" delay={150}>
        <button
          type="button"
          aria-label={label}
          aria-current={isActive || undefined}
          aria-describedby={count || news ? noteId : undefined}
          className={mergeClassNames(
            'relative grid size-10 touch-target place-items-center rounded-tile text-foreground transition-[color,background-color,box-shadow,opacity]',
            className,
          )}
          {...props}
        />
      </Tooltip>
      {count && (
        <span
          id={noteId}
          className="pointer-events-none absolute right-1.25 -bottom-0.75 min-w-4 rounded-full bg-alert px-1.25 text-center text-2xs font-bold text-white tabular-nums ring-[2.5px] ring-(--rail-ground,var(--sidebar-background))"
        >
          {count}
        </span>
      )}
    </div>
  )
}
