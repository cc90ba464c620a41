import type { ReactNode } from 'react'
import type { Person } from '@/core/records'
import { mergeClassNames } from '../mergeClassNames'
import { UserAvatar } from '../people/UserAvatar'

type PersonRowProps = {
  person: { name: string; avatar?: string | null; status?: Person['status'] }
  showStatus?: boolean
  /** Beside the name. */
  mark?: ReactNode
  details: ReactNode
  /** What a click anywhere on the row does. */
  onOpen?(): void
  /** Buttons at the row's end. */
  children?: ReactNode
  className?: string
}

/** Somebody in a list: face, name, what there is to say, what can be done. */
export function PersonRow({ person, showStatus, mark, details, onOpen, children, className }: PersonRowProps) {
  const { name, avatar, status } = person
  return (
    <li className={mergeClassNames('group relative flex lazy-14 items-center gap-3 rounded-lg px-2 py-1.5 hover:bg-hover', className)}>
      <UserAvatar name={name} imageUrl={avatar} size={40} status={status} showStatus={showStatus} />
      <div className="min-w-0 flex-1 basis-[calc(100%-4rem)] sm:basis-0">
        <p className="flex items-center gap-2">
          {onOpen ? (
            <button type="button" title={name} onClick={onOpen} className={mergeClassNames(nameClasses, rowButton)}>
              {name}
            </button>
          ) : (
            <span title={name} className={nameClasses}>
              {name}
            </span>
          )}
          {mark}
        </p>
        <div className="text-xs text-quiet">{details}</div>
      </div>
      {children && <div className="pointer-events-none relative flex shrink-0 items-center gap-1.5 *:pointer-events-auto">{children}</div>}
    </li>
  )
}

const nameClasses = 'min-w-0 truncate text-sm font-semibold'

/** A button that answers to a press anywhere on its row, and shows its focus around the whole row. */
export const rowButton =
  'text-left outline-none after:absolute after:inset-0 after:rounded-lg focus-visible:after:outline-2 focus-visible:after:-outline-offset-2 focus-visible:after:outline-focus'
