/*
 * A thin line between things, lying or standing.
 */
import { Separator as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { mergeClassNames } from './mergeClassNames'

/**
 * Being decorative, it is skipped by screen readers unless the caller says otherwise. A vertical
 * one takes its height from its parent.
 */
export function Separator({ orientation = 'horizontal', decorative = true, className, ...props }: ComponentProps<typeof Primitive.Root>) {
  return (
    <Primitive.Root
      data-slot="separator"
      orientation={orientation}
      decorative={decorative}
      className={mergeClassNames('shrink-0 bg-line', orientation === 'vertical' ? 'h-full w-px' : 'h-px w-full', className)}
      {...props}
    />
  )
}
