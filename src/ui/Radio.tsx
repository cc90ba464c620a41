import type { ComponentProps } from 'react'
import { mergeClassNames } from './mergeClassNames'

/** One of several: it needs a `name` that the others share, and a label around it. */
export const Radio = ({ className, ...props }: Omit<ComponentProps<'input'>, 'type'>) => (
  <input
    type="radio"
    className={mergeClassNames(
      'size-4.5 shrink-0 cursor-pointer appearance-none rounded-full border border-edge checked:border-5 checked:border-fill checked:bg-white disabled:cursor-not-allowed disabled:opacity-50',
      className,
    )}
    {...props}
  />
)
