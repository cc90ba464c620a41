/*
 * Draws one list row: an icon tile coloured by tone, then a title, details and whatever the caller
 * puts at the end. The class table is exported apart from the row, so other rows can colour their
 * tiles alike.
 */
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

export type Tone = 'plain' | 'good' | 'bad'

/**
 * The Record type makes the compiler ask for classes here as soon as Tone gains a value.
 */
export const toneClasses: Record<Tone, string> = {
  plain: 'bg-tint text-link',
  good: 'bg-ok-tint text-ok-text',
  bad: 'bg-danger-tint text-danger-text',
}

type EntryRowProps = {
  icon: LucideIcon
  /**
   * Left out, it counts as 'plain'.
   */
  tone?: Tone
  title: ReactNode
  details: ReactNode
  /** At the row's end. */
  children?: ReactNode
}

/** Something that happened in a colony, or holds there. */
export const EntryRow = ({ icon: Icon, tone = 'plain', title, details, children }: EntryRowProps) => (
  <li className="flex lazy-13 items-center gap-3 py-1.5">
    <span className={mergeClassNames('grid size-8 shrink-0 place-items-center rounded-lg', toneClasses[tone])}>
      <Icon aria-hidden className="size-4" strokeWidth={1.75} />
    </span>
    <div className="min-w-0 flex-1">
      <div className="flex items-center gap-2 text-sm font-medium">{title}</div>
      <div className="text-xs/4.5 wrap-anywhere text-quiet">{details}</div>
    </div>
    {children}
  </li>
)
