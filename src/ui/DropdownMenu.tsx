/*
 * Dresses the Radix dropdown menu in the app's shared menu classes. The root holds the open state
 * and passes it to trigger and content through Radix's context, so the parts work only inside
 * DropdownMenu. The content is drawn in a portal, and on closing it hands the focus event to
 * returnFocus.
 */
import { DropdownMenu as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { BackGesture } from './BackGesture'
import { dangerRow, floatingPanel, litRow, menuRow } from './menuClasses'
import { mergeClassNames } from './mergeClassNames'
import { returnFocus } from './returnFocus'

export const DropdownMenu = Primitive.Root

export function DropdownMenuTrigger(props: ComponentProps<typeof Primitive.Trigger>) {
  return <Primitive.Trigger data-slot="dropdown-menu-trigger" {...props} />
}

/**
 * For menus that should vanish at once on closing, without the closing animation.
 */
type ContentProps = ComponentProps<typeof Primitive.Content> & { noAnimationOnOut?: boolean }

/**
 * The height limit is a variable Radix sets to the space left beside the trigger, so a long menu
 * scrolls instead of leaving the window. Its z-300 puts it above dialogs, which use z-50, so a
 * menu opened from inside one stays visible.
 */
export function DropdownMenuContent({
  sideOffset = 4,
  noAnimationOnOut = false,
  className,
  children,
  onCloseAutoFocus,
  ...props
}: ContentProps) {
  return (
    <Primitive.Portal>
      <Primitive.Content
        data-slot="dropdown-menu-content"
        sideOffset={sideOffset}
        collisionPadding={8}
        onCloseAutoFocus={(event) => {
          // The caller's handler comes first, so returnFocus sees the event as that handler left
          // it.
          onCloseAutoFocus?.(event)
          returnFocus(event)
        }}
        className={mergeClassNames(
          floatingPanel,
          'z-300 max-h-(--radix-dropdown-menu-content-available-height) min-w-32 overflow-x-hidden overflow-y-auto',
          noAnimationOnOut && 'data-[state=closed]:animate-none',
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
 * A false inset becomes undefined, so that the attribute is absent: React would write
 * data-inset="false", and selectors like data-[inset] match on mere presence.
 */
export function DropdownMenuItem({ inset, variant = 'default', className, ...props }: ItemProps) {
  return (
    <Primitive.Item
      data-slot="dropdown-menu-item"
      data-inset={inset || undefined}
      data-variant={variant}
      className={mergeClassNames(menuRow, variant === 'destructive' ? dangerRow : litRow, className)}
      {...props}
    />
  )
}

export function DropdownMenuLabel({ inset, className, ...props }: ComponentProps<typeof Primitive.Label> & { inset?: boolean }) {
  return (
    <Primitive.Label
      data-slot="dropdown-menu-label"
      data-inset={inset || undefined}
      className={mergeClassNames('px-2 py-1.5 text-sm font-medium data-[inset]:pl-8', className)}
      {...props}
    />
  )
}

export function DropdownMenuSeparator({ className, ...props }: ComponentProps<typeof Primitive.Separator>) {
  return (
    <Primitive.Separator data-slot="dropdown-menu-separator" className={mergeClassNames('-mx-1 my-1 h-px bg-line', className)} {...props} />
  )
}
