import type { ReactNode } from 'react'
import { mergeClassNames } from '../mergeClassNames'

/**
 * What there is to say about something, with a dot between; what is missing leaves none. Every fact has its dot before it:
 * the one at the start of a line lies outside, where nothing is drawn. `data-wide` marks what a phone has no room for.
 */
export function Facts({ facts, className }: { facts: ReactNode[]; className?: string }) {
  return (
    <div className={mergeClassNames('overflow-hidden text-xs text-quiet', className)}>
      <p className="-ml-3.5 flex flex-wrap">
        {facts.filter(Boolean).map((fact, place) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a fact is known by its place
            key={place}
            className="relative min-w-0 pl-3.5 wrap-anywhere before:absolute before:left-1 before:content-['•'] max-sm:has-data-wide:hidden"
          >
            {fact}
          </span>
        ))}
      </p>
    </div>
  )
}
