import type { ComponentProps } from 'react'
import { mergeClassNames } from './mergeClassNames'

/** The small mark beside a name that says what somebody is. */
export function Tag({ className, ...props }: ComponentProps<'span'>) {
  return (
    <span
      data-slot="tag"
      className={mergeClassNames(
        'inline-flex h-4 shrink-0 items-center gap-0.75 rounded-sm px-1.25 text-3xs font-bold tracking-wide whitespace-nowrap uppercase [&>svg]:size-2.5 [&>svg]:stroke-[2.5]',
        className,
      )}
      {...props}
    />
  )
}
