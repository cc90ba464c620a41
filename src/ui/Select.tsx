/*
 * The parts of a dropdown, styled around the Radix select, which keeps the value, the open state
 * and the keyboard handling. A caller nests them: the root around a trigger with its value, and
 * the content around the items. What an item puts into its ItemText is what the trigger shows once
 * that item is chosen, so the layout of both hangs together.
 */
import { Check, ChevronDown, ChevronUp } from 'lucide-react'
import { Select as Primitive } from 'radix-ui'
import type { ComponentProps, ReactNode } from 'react'
import { createVariants, type VariantProps } from './createVariants'
import { fieldClasses } from './Input'
import { floatingPanel, menuRow } from './menuClasses'
import { mergeClassNames } from './mergeClassNames'

export const Select = Primitive.Root

/**
 * The text comes from the chosen item, copied in by the primitive; the placeholder stands here
 * while nothing is chosen.
 */
export function SelectValue({ placeholder, ...props }: ComponentProps<typeof Primitive.Value>) {
  return <Primitive.Value data-slot="select-value" placeholder={<span>{placeholder}</span>} {...props} />
}

/**
 * The size sets the height for a mouse, such as h-8 for `sm` and h-9 when none is given; under a
 * coarse pointer each size grows to h-11. Icons without a size class of their own get size-4, so
 * the chevron keeps its size-3.5.
 */
const triggerVariants = createVariants(
  [
    fieldClasses,
    'group flex cursor-pointer items-center gap-2 px-2.5 text-left data-[placeholder]:text-quiet pointer-coarse:h-11',
    'disabled:pointer-events-none', // a disabled fieldset around it keeps back clicks alone, and it opens before one
    '[&>span]:flex [&>span]:min-w-0 [&>span]:flex-1 [&>span]:items-center [&>span]:gap-2 [&>span]:truncate',
    "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg]:text-quiet [&_svg:not([class*='size-'])]:size-4",
  ],
  {
    variants: { size: { default: 'h-9', sm: 'h-8 text-xs', xs: 'h-7 rounded-md px-2 text-xs' } },
    defaultVariants: { size: 'default' },
  },
)

export type SelectTriggerProps = ComponentProps<typeof Primitive.Trigger> & VariantProps<typeof triggerVariants>

/**
 * As a plain button it doesn't submit a form around it. The `group` class from the variants lets
 * the chevron turn when the trigger's state is open.
 */
export function SelectTrigger({ size, type = 'button', className, children, ...props }: SelectTriggerProps) {
  return (
    <Primitive.Trigger data-slot="select-trigger" type={type} className={mergeClassNames(triggerVariants({ size }), className)} {...props}>
      {children}
      <ChevronDown aria-hidden className="size-3.5 transition-transform duration-200 group-data-[state=open]:rotate-180" />
    </Primitive.Trigger>
  )
}

export function SelectContent({ position = 'popper', className, children, ...props }: ComponentProps<typeof Primitive.Content>) {
  // The two `--radix-select` variables exist only in popper mode, so the classes that read them
  // depend on it. With 300px left beside the trigger the list is 300px high and scrolls; with
  // 700px it stops at 384px.
  const isPopper = position === 'popper'
  return (
    <Primitive.Portal>
      <Primitive.Content
        data-slot="select-content"
        position={position}
        sideOffset={4}
        collisionPadding={8}
        className={mergeClassNames(
          floatingPanel,
          'relative z-300 max-h-96 min-w-32 overflow-hidden p-0 backdrop-blur-md',
          'pointer-fine:data-[state=closed]:animate-none', // until it is gone, it keeps the second of two quick presses from the page
          isPopper && 'max-h-[min(384px,var(--radix-select-content-available-height))]',
          className,
        )}
        {...props}
      >
        <SelectScrollUpButton />
        <Primitive.Viewport className={mergeClassNames('p-1', isPopper && 'w-full min-w-(--radix-select-trigger-width)')}>
          {children}
        </Primitive.Viewport>
        <SelectScrollDownButton />
      </Primitive.Content>
    </Primitive.Portal>
  )
}

type SelectItemProps = ComponentProps<typeof Primitive.Item> & {
  /**
   * Stands within the ItemText, so the trigger repeats it beside the label.
   */
  icon?: ReactNode
  /** A second line that the trigger doesn't repeat. */
  description?: ReactNode
  /**
   * Stands outside the ItemText, so it is seen in the list alone.
   */
  badge?: ReactNode
}

/**
 * `*:first:contents` dissolves the ItemText's own box, which makes the icon and the label cells of
 * the grid: icon in column one, label in column two, description below the label. An icon spans
 * both rows if there is a description. Without an icon the first column shrinks to nothing, and
 * the gap is left out too, so that the label starts at the edge. The right padding keeps room for
 * the check mark.
 */
export function SelectItem({ icon, description, badge, className, children, ...props }: SelectItemProps) {
  return (
    <Primitive.Item
      data-slot="select-item"
      className={mergeClassNames(
        menuRow,
        'w-full pr-8 data-[disabled]:opacity-40 data-[highlighted]:bg-press',
        "data-[state=checked]:bg-tint data-[state=checked]:font-semibold data-[state=checked]:text-link data-[state=checked]:[&_svg:not([class*='text-'])]:text-link",
        className,
      )}
      {...props}
    >
      <span className={mergeClassNames('grid min-w-0 flex-1 grid-cols-[auto_1fr] items-center *:first:contents', icon && 'gap-x-2.5')}>
        {/* The trigger shows a copy of what stands in here. */}
        <Primitive.ItemText>
          {icon && <span className={mergeClassNames('inline-flex', description && 'row-span-2')}>{icon}</span>}
          <span className="col-start-2 truncate">{children}</span>
        </Primitive.ItemText>
        {description && <span className="col-start-2 text-2xs font-normal text-quiet">{description}</span>}
      </span>
      {badge}
      <Primitive.ItemIndicator className="absolute right-2.5">
        <Check aria-hidden className="size-3.5" />
      </Primitive.ItemIndicator>
    </Primitive.Item>
  )
}

/**
 * For both scroll buttons, which the primitive renders only while there are rows out of sight in
 * their direction.
 */
const scrollButton = 'flex h-6 items-center justify-center text-quiet'

export function SelectScrollUpButton({ className, ...props }: ComponentProps<typeof Primitive.ScrollUpButton>) {
  return (
    <Primitive.ScrollUpButton data-slot="select-scroll-up-button" className={mergeClassNames(scrollButton, className)} {...props}>
      <ChevronUp aria-hidden className="size-3.5" />
    </Primitive.ScrollUpButton>
  )
}

export function SelectScrollDownButton({ className, ...props }: ComponentProps<typeof Primitive.ScrollDownButton>) {
  return (
    <Primitive.ScrollDownButton data-slot="select-scroll-down-button" className={mergeClassNames(scrollButton, className)} {...props}>
      <ChevronDown aria-hidden className="size-3.5" />
    </Primitive.ScrollDownButton>
  )
}
