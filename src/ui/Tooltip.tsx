import { Tooltip as Primitive } from 'radix-ui'
import { type ComponentProps, createContext, type FocusEvent, type ReactNode, useContext, useState } from 'react'
import { mergeClassNames } from './mergeClassNames'

const IsProvided = createContext(false)

/** Around the whole application, so that after one hint the next ones open at once. */
export function TooltipProvider({ delayDuration = 200, children, ...props }: ComponentProps<typeof Primitive.Provider>) {
  return (
    <Primitive.Provider delayDuration={delayDuration} {...props}>
      <IsProvided value={true}>{children}</IsProvided>
    </Primitive.Provider>
  )
}

/** A panel that closes gives the focus back to its button: no hint for that, unless the keyboard is in use. */
const keepShut = (event: FocusEvent<HTMLElement>) => {
  if (!event.currentTarget.matches(':focus-visible')) event.preventDefault()
}

type TooltipProps = {
  label: ReactNode
  /** Milliseconds until it opens; the provider's 200 unless given. */
  delay?: number
  side?: 'top' | 'right' | 'bottom' | 'left'
  sideOffset?: number
  className?: string
  /** One element that takes focus and pointer. */
  children: ReactNode
}

export function Tooltip({ label, delay, side = 'top', sideOffset = 6, className, children }: TooltipProps) {
  const isProvided = useContext(IsProvided)
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false) // before a menu keeps the press to itself: the hint would stay over it
  const tooltip = (
    <Primitive.Root delayDuration={delay} open={isOpen} onOpenChange={setIsOpen}>
      <Primitive.Trigger asChild onFocus={keepShut} onPointerDownCapture={close}>
        {children}
      </Primitive.Trigger>
      <Primitive.Portal>
        <Primitive.Content
          data-slot="tooltip-content"
          side={side}
          sideOffset={sideOffset}
          collisionPadding={8}
          className={mergeClassNames(
            'floating z-400 max-w-72 rounded-md border border-border bg-popover px-2 py-1 text-xs font-medium wrap-anywhere text-popover-foreground shadow-near',
            className,
          )}
        >
          {label}
        </Primitive.Content>
      </Primitive.Portal>
    </Primitive.Root>
  )
  return isProvided ? tooltip : <TooltipProvider>{tooltip}</TooltipProvider>
}
