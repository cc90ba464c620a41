/*
 * Wraps the Radix scroll area in the app's look. `ScrollArea` puts its children in the viewport,
 * the element that really scrolls, and lays one vertical `ScrollBar` over its edge, so the bar
 * takes no width from the content.
 */
import { ScrollArea as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { mergeClassNames } from '../mergeClassNames'

/**
 * The keys are Radix's own orientation values, since the prop is used directly as the index.
 */
const orientations = { vertical: 'inset-y-0 right-0 w-2', horizontal: 'inset-x-0 bottom-0 h-2 flex-col' }

export function ScrollBar({ orientation = 'vertical', className, ...props }: ComponentProps<typeof Primitive.Scrollbar>) {
  return (
    <Primitive.Scrollbar
      data-slot="scroll-area-scrollbar"
      orientation={orientation}
      className={mergeClassNames('absolute z-20 flex touch-none p-px select-none', orientations[orientation], className)}
      {...props}
    >
      <Primitive.Thumb
        data-slot="scroll-area-thumb"
        className="relative flex-1 rounded-full bg-muted-foreground/30 transition-colors hover:bg-muted-foreground/50"
      />
    </Primitive.Scrollbar>
  )
}

type ScrollAreaProps = ComponentProps<typeof Primitive.Root> & { viewportClassName?: string }

/**
 * The other props and `className` go to the outer frame; `viewportClassName` reaches the part that
 * scrolls. Radix gives the content a wrapper with `display: table`, which grows with wide
 * children; `[&>div]:block!` overrules that, so long lines can be truncated.
 */
export function ScrollArea({ className, viewportClassName, children, ...props }: ScrollAreaProps) {
  return (
    <Primitive.Root data-slot="scroll-area" className={mergeClassNames('relative min-h-0 flex-1 overflow-hidden', className)} {...props}>
      <Primitive.Viewport
        data-slot="scroll-area-viewport"
        className={mergeClassNames('size-full touch-pan-y overscroll-y-contain [&>div]:block! [&>div]:w-full', viewportClassName)}
      >
        {children}
      </Primitive.Viewport>
      <ScrollBar />
      <Primitive.Corner />
    </Primitive.Root>
  )
}
