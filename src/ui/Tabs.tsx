/*
 * Tabs in two looks, a filled bar and an underlined row, over the Radix primitive, which links
 * each trigger to the content with the same `value`. The look isn't handed down: the list and each
 * trigger take their own `variant`, so a caller who wants `outline` has to give it to all of them.
 */
import { Tabs as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { createVariants, type VariantProps } from './createVariants'
import { mergeClassNames } from './mergeClassNames'

/**
 * The list scrolls sideways when it is too narrow. The safe centring then falls back to the start,
 * since tabs pushed out at the left couldn't be scrolled to.
 */
const listVariants = createVariants('flex w-fit max-w-full items-center overflow-x-auto text-quiet scrollbar-none', {
  variants: {
    variant: { default: 'h-9 justify-center-safe rounded-lg bg-muted p-0.75 pointer-coarse:h-11', outline: 'gap-1' },
  },
  defaultVariants: { variant: 'default' },
})

/**
 * The focus ring is drawn inwards because the scrolling list would cut it off outside.
 * `data-pointed` hides it, and is set by the handlers in TabsTrigger.
 */
const triggerVariants = createVariants(
  [
    'relative inline-flex shrink-0 cursor-pointer touch-target items-center justify-center gap-1.5 text-sm font-medium whitespace-nowrap transition-colors duration-120',
    'pointer-coarse:min-w-11 hover:text-foreground focus-visible:-outline-offset-2 data-pointed:outline-none disabled:pointer-events-none disabled:opacity-50 data-[state=active]:text-foreground',
    "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4",
  ],
  {
    variants: {
      variant: {
        default:
          'h-full rounded-md px-3 data-[state=active]:bg-background data-[state=active]:shadow-rest data-[state=active]:inset-ring data-[state=active]:inset-ring-line',
        outline: 'h-9 border-b-2 border-transparent px-2.5 data-[state=active]:border-foreground pointer-coarse:h-11',
      },
    },
    defaultVariants: { variant: 'default' },
  },
)

export function Tabs({ className, ...props }: ComponentProps<typeof Primitive.Root>) {
  return <Primitive.Root data-slot="tabs" className={mergeClassNames('flex flex-col', className)} {...props} />
}

export function TabsList({ variant, className, ...props }: ComponentProps<typeof Primitive.List> & VariantProps<typeof listVariants>) {
  return <Primitive.List data-slot="tabs-list" className={mergeClassNames(listVariants({ variant }), className)} {...props} />
}

/**
 * The mark is written straight to the element, without a render, and goes when the focus does.
 * After a click there is no ring; an arrow key moves the focus to the next tab, which has no mark
 * and shows it. An `onPointerDown` or `onBlur` from the caller replaces the one here, as the props
 * are spread last.
 */
export function TabsTrigger({
  variant,
  className,
  ...props
}: ComponentProps<typeof Primitive.Trigger> & VariantProps<typeof triggerVariants>) {
  return (
    <Primitive.Trigger
      data-slot="tabs-trigger"
      className={mergeClassNames(triggerVariants({ variant }), className)}
      // The primitive focuses what is clicked by itself, for which browsers show the ring that only the keyboard needs.
      onPointerDown={({ currentTarget }) => currentTarget.setAttribute('data-pointed', '')}
      onBlur={({ currentTarget }) => currentTarget.removeAttribute('data-pointed')}
      {...props}
    />
  )
}

/**
 * The children are mounted only while their tab is active, so state kept in them is lost on a
 * change, unless `forceMount` is given.
 */
export function TabsContent({ className, ...props }: ComponentProps<typeof Primitive.Content>) {
  return <Primitive.Content data-slot="tabs-content" className={mergeClassNames('mt-5', className)} {...props} />
}
