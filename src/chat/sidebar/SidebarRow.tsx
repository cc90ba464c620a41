import type { ComponentProps, ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type SidebarRowProps = Omit<ComponentProps<'div'>, 'onClick'> & {
  /** Of the button that leads there. */
  id?: string
  icon: ReactNode
  name: string
  isActive: boolean
  isUnread?: boolean
  /** Stands right after the name. */
  mark?: ReactNode
  /** Stands at the end of the row. */
  badge?: ReactNode
  /** Buttons of the row's own; where there is room for a pointer, they come when it does. */
  actions?: ReactNode
  onClick(): void
}

/** A place to go to: a channel, a conversation, a page. */
export function SidebarRow({ id, icon, name, isActive, isUnread, mark, badge, actions, onClick, className, ...props }: SidebarRowProps) {
  return (
    <div
      data-row="place"
      className={mergeClassNames(
        'group flex h-9 items-center rounded-md pr-1 text-sm font-medium text-quiet transition-colors [content-visibility:auto] lg:h-7.5 pointer-coarse:h-11',
        isUnread && 'font-semibold text-foreground',
        isActive ? 'bg-accent font-semibold text-accent-foreground' : 'hover:bg-hover',
        className,
      )}
      {...props}
    >
      <button
        id={id}
        type="button"
        title={name}
        aria-current={isActive || undefined}
        onClick={onClick}
        className="flex min-w-0 flex-1 items-center gap-2 self-stretch rounded-md pr-1 pl-2 text-left -outline-offset-2 [&>svg]:size-4.25 [&>svg]:shrink-0"
      >
        {icon}
        <span className="truncate">{name}</span>
        {mark}
        {badge && <span className="ml-auto flex shrink-0 items-center gap-1.5">{badge}</span>}
      </button>
      {actions && (
        <span
          className={mergeClassNames(
            'flex shrink-0 items-center',
            !isActive &&
              'opacity-60 max-[20rem]:hidden lg:pointer-fine:sr-only lg:pointer-fine:group-focus-within:not-sr-only lg:pointer-fine:group-focus-within:flex lg:pointer-fine:group-hover:not-sr-only lg:pointer-fine:group-hover:flex lg:pointer-fine:opacity-100',
          )}
        >
          {actions}
        </span>
      )}
    </div>
  )
}

/** How a row's own buttons look. */
export const rowAction = {
  iconClassName: 'size-3.75',
  className: 'h-7.5 w-6.5 rounded-md lg:h-5.5 lg:w-5.5 pointer-coarse:h-11 pointer-coarse:w-9',
}
