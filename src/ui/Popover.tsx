import { Popover as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { BackGesture } from './BackGesture'
import { floatingPanel } from './menuClasses'
import { mergeClassNames } from './mergeClassNames'

export const Popover = Primitive.Root
/** Where the panel stands, when that is not its trigger. */
export const PopoverAnchor = Primitive.Anchor

export function PopoverTrigger(props: ComponentProps<typeof Primitive.Trigger>) {
  return <Primitive.Trigger data-slot="popover-trigger" {...props} />
}

/** A panel that closes leaves the focus to whoever has gone on: its button would take it once the panel has faded away. */
const leaveFocus = (event: Event) => {
  if (document.activeElement !== document.body) event.preventDefault()
}

type PopoverContentProps = ComponentProps<typeof Primitive.Content> & Pick<ComponentProps<typeof Primitive.Portal>, 'container'>

export function PopoverContent({ align = 'center', sideOffset = 4, container, className, children, ...props }: PopoverContentProps) {
  return (
    <Primitive.Portal container={container}>
      <Primitive.Content
        data-slot="popover-content"
        align={align}
        sideOffset={sideOffset}
        collisionPadding={8}
        onCloseAutoFocus={leaveFocus}
        className={mergeClassNames(floatingPanel, 'z-50 w-72 max-w-[calc(100vw-16px)] p-4', className)}
        {...props}
      >
        <BackGesture />
        {children}
      </Primitive.Content>
    </Primitive.Portal>
  )
}
