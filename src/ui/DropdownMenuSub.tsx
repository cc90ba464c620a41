/*
 * Adds nested menus to the dropdown menu, with the same row and panel classes. DropdownMenuSub
 * holds the open state of one level, and its trigger and content have to stand inside it.
 */
import { ChevronRight } from 'lucide-react'
import { DropdownMenu as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { floatingPanel, litRow, menuRow, submenu } from './menuClasses'
import { mergeClassNames } from './mergeClassNames'

export const DropdownMenuSub = Primitive.Sub

type SubTriggerProps = ComponentProps<typeof Primitive.SubTrigger> & { inset?: boolean }

/**
 * The row stays lit while its submenu is open, so the path to it can be seen. Icons take on the
 * lit colour too, except those with a text- class of their own. The arrow is pushed to the far end
 * by its automatic margin.
 */
export function DropdownMenuSubTrigger({ inset, className, children, ...props }: SubTriggerProps) {
  return (
    <Primitive.SubTrigger
      data-slot="dropdown-menu-sub-trigger"
      data-inset={inset || undefined}
      className={mergeClassNames(
        menuRow,
        litRow,
        "data-[state=open]:bg-fill data-[state=open]:text-primary-foreground data-[state=open]:[&_svg:not([class*='text-'])]:text-primary-foreground",
        className,
      )}
      {...props}
    >
      {children}
      <ChevronRight aria-hidden className="ml-auto size-4" />
    </Primitive.SubTrigger>
  )
}

/**
 * Its own portal keeps it out of the parent menu's scrolling box.
 */
export function DropdownMenuSubContent({ className, ...props }: ComponentProps<typeof Primitive.SubContent>) {
  return (
    <Primitive.Portal>
      <Primitive.SubContent
        data-slot="dropdown-menu-sub-content"
        collisionPadding={8}
        className={mergeClassNames(floatingPanel, submenu, 'z-300', className)}
        {...props}
      />
    </Primitive.Portal>
  )
}
