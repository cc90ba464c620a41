/*
 * A modal panel at an edge of the window, on top of the dialog primitive and the application's own
 * overlay. The content sits in PanelNames, which adds a hidden title or description where the
 * caller gives none; SheetTitle reports itself there. Opening and closing belong to the root, and
 * the focus is handled when the panel has closed.
 */
import { X } from 'lucide-react'
import { Dialog as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { BackGesture } from './BackGesture'
import { Dialog, DialogOverlay } from './Dialog'
import { mergeClassNames } from './mergeClassNames'
import { PanelNames, usePanelName } from './PanelNames'
import { returnFocus } from './returnFocus'
import { useTranslation } from './texts'

export const Sheet = Dialog

/** Held sideways, a phone has its notch at the left or at the right. */
const sides = {
  right: 'inset-y-0 right-0 h-full w-3/4 border-l pr-[env(safe-area-inset-right)] [--away:100%_0] sm:max-w-sm',
  left: 'inset-y-0 left-0 h-full w-3/4 border-r pl-[env(safe-area-inset-left)] [--away:-100%_0] sm:max-w-sm',
  top: 'inset-x-0 top-0 border-b [--away:0_-100%]',
  bottom: 'inset-x-0 bottom-0 border-t [--away:0_100%]',
}

type SheetContentProps = ComponentProps<typeof Primitive.Content> & { side?: keyof typeof sides; hideCloseButton?: boolean }

/**
 * `sides` gives the place, the border and, in `--away`, the offset that puts the panel just
 * outside its edge: -100% across for the left. The caller's `className` comes after these.
 * `onCloseAutoFocus` is taken out of the props, or the spread would replace the handler below.
 */
export function SheetContent({
  side = 'right',
  hideCloseButton = false,
  className,
  children,
  onCloseAutoFocus,
  ...props
}: SheetContentProps) {
  const { t } = useTranslation()
  return (
    <Primitive.Portal>
      <DialogOverlay className="bg-black/60" />
      <Primitive.Content
        data-slot="sheet-content"
        data-side={side}
        onCloseAutoFocus={(event) => {
          // The caller's handler goes first, so `returnFocus` gets the event with whatever that
          // one did to it, such as a prevented default.
          onCloseAutoFocus?.(event)
          returnFocus(event)
        }}
        className={mergeClassNames(
          'fixed z-50 flex flex-col gap-4 border-line bg-background text-foreground shadow-float outline-none',
          'data-[state=closed]:animate-sheet-out data-[state=open]:animate-sheet-in',
          sides[side],
          className,
        )}
        {...props}
      >
        <BackGesture />
        <PanelNames title={props['aria-label'] ?? t('Panel')} description={t('Isi panel')}>
          {children}
        </PanelNames>
        {!hideCloseButton && (
          <Primitive.Close className="absolute top-4 right-4 touch-target rounded-sm opacity-70 transition-opacity hover:opacity-100">
            <X aria-hidden className="size-4" />
            <span className="sr-only">{t('Tutup')}</span>
          </Primitive.Close>
        )}
      </Primitive.Content>
    </Primitive.Portal>
  )
}

export function SheetHeader({ className, ...props }: ComponentProps<'div'>) {
  return <div data-slot="sheet-header" className={mergeClassNames('flex flex-col gap-1.5 p-4', className)} {...props} />
}

/**
 * Use this one and not the bare primitive: a title that isn't counted would leave the panel with
 * the hidden one beside it.
 */
export function SheetTitle({ className, ...props }: ComponentProps<typeof Primitive.Title>) {
  usePanelName('title')
  return <Primitive.Title data-slot="sheet-title" className={mergeClassNames('font-semibold text-foreground', className)} {...props} />
}
