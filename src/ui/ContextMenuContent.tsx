/*
 * Dresses Radix's context menu parts in the app's menu classes. The menu and its submenus each
 * open in a portal and share `panel`, while the rows share `menuRow` and, save for destructive
 * ones, `lit`. State such as open, checked or highlighted stays with Radix, which the classes read
 * from data attributes. `BackGesture` sits inside the menu's content and so listens only while
 * that is mounted.
 */
import { Check, ChevronRight } from 'lucide-react'
import { ContextMenu as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { BackGesture } from './BackGesture'
import { dangerRow, floatingPanel, menuRow, submenu } from './menuClasses'
import { mergeClassNames } from './mergeClassNames'
import { returnFocus } from './returnFocus'

export const ContextMenuSub = Primitive.Sub

const panel = [floatingPanel, 'z-50 overflow-hidden bg-popover/95 backdrop-blur-md']
/**
 * Radix sets this attribute on the current row for pointer and arrow keys alike, which `hover:`
 * would not cover.
 */
const lit = 'data-[highlighted]:bg-press'

/**
 * `onCloseAutoFocus` is taken out of `props`, because the spread below would otherwise put the
 * caller's handler in place of the combined one.
 */
export function ContextMenuContent({ className, children, onCloseAutoFocus, ...props }: ComponentProps<typeof Primitive.Content>) {
  return (
    <Primitive.Portal>
      <Primitive.Content
        data-slot="context-menu-content"
        collisionPadding={8}
        onCloseAutoFocus={(event) => {
          // The caller goes first, so `returnFocus` gets the event with whatever the caller did to
          // it, such as `preventDefault`.
          onCloseAutoFocus?.(event)
          returnFocus(event)
        }}
        className={mergeClassNames(
          panel,
          'max-w-(--radix-popper-available-width) min-w-[min(12rem,var(--radix-popper-available-width))]',
          className,
        )}
        {...props}
      >
        <BackGesture />
        {children}
      </Primitive.Content>
    </Primitive.Portal>
  )
}

type ItemProps = ComponentProps<typeof Primitive.Item> & { inset?: boolean; variant?: 'default' | 'destructive' }

/**
 * `inset || undefined` leaves the attribute out. A false would be written as `data-inset="false"`,
 * which a selector for the bare attribute also matches.
 */
export function ContextMenuItem({ inset, variant = 'default', className, ...props }: ItemProps) {
  return (
    <Primitive.Item
      data-slot="context-menu-item"
      data-inset={inset || undefined}
      data-variant={variant}
      className={mergeClassNames(menuRow, variant === 'destructive' ? dangerRow : lit, className)}
      {...props}
    />
  )
}

/**
 * The indicator renders only while the item is checked. Its place is out of the flow and `pl-8`
 * keeps room for it, so the label doesn't shift.
 */
export function ContextMenuCheckboxItem({ className, children, ...props }: ComponentProps<typeof Primitive.CheckboxItem>) {
  return (
    <Primitive.CheckboxItem data-slot="context-menu-checkbox-item" className={mergeClassNames(menuRow, lit, 'pl-8', className)} {...props}>
      <span className="absolute left-2.5 grid size-3.5 place-items-center">
        <Primitive.ItemIndicator>
          <Check aria-hidden className="size-4 text-link" />
        </Primitive.ItemIndicator>
      </span>
      {children}
    </Primitive.CheckboxItem>
  )
}

export function ContextMenuSeparator({ className, ...props }: ComponentProps<typeof Primitive.Separator>) {
  return (
    <Primitive.Separator data-slot="context-menu-separator" className={mergeClassNames('-mx-1 my-1 h-px bg-line', className)} {...props} />
  )
}

type SubTriggerProps = ComponentProps<typeof Primitive.SubTrigger> & { inset?: boolean }

/**
 * The open state keeps the row lit while the pointer or focus is in its submenu.
 */
export function ContextMenuSubTrigger({ inset, className, children, ...props }: SubTriggerProps) {
  return (
    <Primitive.SubTrigger
      data-slot="context-menu-sub-trigger"
      data-inset={inset || undefined}
      className={mergeClassNames(menuRow, lit, 'data-[state=open]:bg-press', className)}
      {...props}
    >
      {children}
      <ChevronRight aria-hidden className="ml-auto size-4 text-quiet" />
    </Primitive.SubTrigger>
  )
}

/** In a portal of its own: inside the clipped menu it would be cut away. */
export function ContextMenuSubContent({ className, ...props }: ComponentProps<typeof Primitive.SubContent>) {
  // `collisionPadding` keeps the submenu 8 pixels from the window's edge, as it does the menu.
  return (
    <Primitive.Portal>
      <Primitive.SubContent
        data-slot="context-menu-sub-content"
        collisionPadding={8}
        className={mergeClassNames(panel, submenu, 'shadow-near', className)}
        {...props}
      />
    </Primitive.Portal>
  )
}
