import type { ComponentProps } from 'react'
import { mergeClassNames } from './mergeClassNames'

/** A bone in the shape of what is on its way; give it the size of the real thing, so that nothing jumps. */
export function Skeleton({ className, ...props }: ComponentProps<'div'>) {
  return <div data-slot="skeleton" aria-hidden className={mergeClassNames('animate-bone rounded bg-press', className)} {...props} />
}
