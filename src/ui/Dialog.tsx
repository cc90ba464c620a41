/*
 * Dresses the Radix dialog primitives for the app and adds shared handling of names, focus and the
 * back gesture. Dialog owns the open state and reports it to useCover; DialogContent puts overlay
 * and panel into a portal and wraps the children in PanelNames, the counterpart of the
 * usePanelName calls in DialogTitle and DialogDescription. Header, body and footer are plain
 * blocks for the flex column that DialogContent lays out. Props a caller passes are mostly spread
 * last and so win over the defaults, while className is merged with them.
 */
import { X } from 'lucide-react'
import { Dialog as Primitive } from 'radix-ui'
import type { ComponentProps } from 'react'
import { BackGesture } from './BackGesture'
import { Button } from './Button'
import { useCover } from './covers'
import { mergeClassNames } from './mergeClassNames'
import { PanelNames, usePanelName } from './PanelNames'
import { returnFocus } from './returnFocus'
import { useTranslation } from './texts'
import { DIALOG_LAYOUT } from './tokens'

export function Dialog(props: ComponentProps<typeof Primitive.Root>) {
  // Only a controlled dialog counts: with `open` left out, as under `defaultOpen`, this passes
  // false. A missing `modal` counts as modal, so { open: true } gives true and { open: true,
  // modal: false } gives false.
  useCover(props.open === true && props.modal !== false)
  return <Primitive.Root {...props} />
}

export const DialogPortal = Primitive.Portal

/**
 * The keys are the source of DialogSize, so an entry added here is at once a permitted size. In
 * DialogContent sm and md also get standardFrame and lowFrame; the rest get just their entry here
 * and the caller's className.
 */
export const dialogSizeClasses = {
  sm: 'w-[calc(100vw-32px)] sm:w-full sm:max-w-sm',
  md: 'w-[calc(100vw-24px)] sm:w-full sm:max-w-md',
  lg: DIALOG_LAYOUT.LARGE_CONTAINER,
  xl: DIALOG_LAYOUT.LARGE_CONTAINER,
  'two-pane': DIALOG_LAYOUT.TWO_PANE_CONTAINER,
}

export type DialogSize = keyof typeof dialogSizeClasses

/** A low window has no room for a part that scrolls between others that stay: there the dialog scrolls as a whole. */
const lowFrame = 'short:overflow-y-auto short:*:flex-none!'

/**
 * The height limit leaves 40px of the window free: 760px in one of 800px. A form directly inside
 * becomes a column of its own, and min-h-0 lets it get lower than its content, without which a
 * DialogBody in it would push the footer out of the frame.
 */
const standardFrame =
  'max-h-[calc(100svh-40px)] overflow-hidden rounded-tile border border-border bg-card p-5 shadow-float [&>form]:flex [&>form]:min-h-0 [&>form]:flex-auto [&>form]:flex-col'

/**
 * A closed overlay stays mounted while it fades out, so it gives up pointer events to let clicks
 * through to the page meanwhile. An `onMouseDown` from the caller replaces the one here.
 */
export function DialogOverlay({ className, ...props }: ComponentProps<typeof Primitive.Overlay>) {
  return (
    <Primitive.Overlay
      data-slot="dialog-overlay"
      onMouseDown={(event) => event.preventDefault()} // a dialog that asks first leaves the caret where it was
      className={mergeClassNames(
        'fixed inset-0 z-50 bg-black/80 data-[state=open]:animate-fade-in',
        'data-[state=closed]:pointer-events-none! data-[state=closed]:animate-fade-out',
        className,
      )}
      {...props}
    />
  )
}

export function DialogClose(props: ComponentProps<typeof Primitive.Close>) {
  return <Primitive.Close data-slot="dialog-close" {...props} />
}

type DialogContentProps = ComponentProps<typeof Primitive.Content> & {
  size?: DialogSize
  showCloseButton?: boolean
  showOverlay?: boolean
  /**
   * Has no effect when showOverlay is false.
   */
  overlayClassName?: string
}

export function DialogContent({
  size = 'md',
  showCloseButton = true,
  showOverlay = true,
  overlayClassName,
  className,
  children,
  onCloseAutoFocus,
  ...props
}: DialogContentProps) {
  const { t } = useTranslation()
  // These two sizes share one frame, whose p-5 is what the negative margins of DialogHeader and
  // DialogFooter count on.
  const isStandard = size === 'sm' || size === 'md'
  return (
    <DialogPortal>
      {showOverlay && <DialogOverlay className={overlayClassName} />}
      <Primitive.Content
        data-slot="dialog-content"
        onCloseAutoFocus={(event) => {
          // The caller's handler goes first, so returnFocus receives the event with whatever that
          // handler did to it, such as preventDefault.
          onCloseAutoFocus?.(event)
          returnFocus(event)
        }}
        className={mergeClassNames(
          'fixed inset-0 z-50 m-auto flex h-fit flex-col text-foreground outline-none data-[state=open]:animate-dialog-in',
          'data-[state=closed]:pointer-events-none data-[state=closed]:animate-dialog-out',
          isStandard && standardFrame,
          isStandard && lowFrame,
          dialogSizeClasses[size],
          className,
        )}
        {...props}
      >
        <BackGesture />
        <PanelNames title={props['aria-label'] ?? t('Dialog')} description={t('Dialog description')}>
          {children}
        </PanelNames>
        {showCloseButton && (
          <DialogClose className="absolute top-3 right-3.5 z-20 grid size-7 touch-target place-items-center rounded-md text-quiet transition-colors hover:bg-press hover:text-foreground">
            <X aria-hidden className="size-4" />
            <span className="sr-only">{t('Tutup')}</span>
          </DialogClose>
        )}
      </Primitive.Content>
    </DialogPortal>
  )
}

/**
 * The negative margins cancel the frame's p-5, so the bottom border runs from edge to edge. The
 * right padding of 52px clears the close button, which takes up 42px: 14px of distance and 28px of
 * width.
 */
export function DialogHeader({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div
      data-slot="dialog-header"
      className={mergeClassNames(
        '-mx-5 -mt-5 flex shrink-0 flex-col gap-1 border-b border-line pt-3.5 pr-13 pb-3 pl-5 text-left',
        className,
      )}
      {...props}
    />
  )
}

/**
 * Takes the height that header and footer leave, as both of those refuse to shrink, and scrolls
 * within it. The 4px of padding, offset by an equal negative margin, keeps outlines of fields at
 * the edge from being clipped without moving the text.
 */
export function DialogBody({ className, ...props }: ComponentProps<'div'>) {
  return (
    <div
      data-slot="dialog-body"
      className={mergeClassNames('-mx-1 -my-px min-h-0 flex-auto overflow-x-hidden overflow-y-auto px-1 py-px', className)}
      {...props}
    />
  )
}

type DialogFooterProps = ComponentProps<'div'> & { showCloseButton?: boolean }

/**
 * On narrow screens the column is reversed, so the last button in the markup stands on top; from
 * `sm` on it stands at the far right. The heights, 32px for a mouse and 44px for touch, reach only
 * buttons that are direct children.
 */
export function DialogFooter({ showCloseButton = false, className, children, ...props }: DialogFooterProps) {
  const { t } = useTranslation()
  return (
    <div
      data-slot="dialog-footer"
      className={mergeClassNames(
        '-mx-5 mt-5 -mb-5 flex shrink-0 flex-col-reverse gap-2 border-t border-line px-5 py-3 sm:flex-row sm:flex-wrap sm:justify-end pointer-fine:[&>button]:h-8 pointer-coarse:[&>button]:h-11',
        className,
      )}
      {...props}
    >
      {children}
      {showCloseButton && (
        <DialogClose asChild>
          <Button type="button" variant="outline" size="sm">
            {t('Tutup')}
          </Button>
        </DialogClose>
      )}
    </div>
  )
}

export function DialogTitle({ className, ...props }: ComponentProps<typeof Primitive.Title>) {
  // With a title inside, the dialog goes by the title's text instead of the general name
  // DialogContent hands to PanelNames.
  usePanelName('title')
  return (
    <Primitive.Title
      data-slot="dialog-title"
      className={mergeClassNames('min-w-0 text-[1rem] leading-5.5 font-bold wrap-anywhere', className)}
      {...props}
    />
  )
}

export function DialogDescription({ className, ...props }: ComponentProps<typeof Primitive.Description>) {
  usePanelName('description')
  return (
    <Primitive.Description
      data-slot="dialog-description"
      className={mergeClassNames('text-xs leading-4.5 text-pretty wrap-anywhere text-quiet', className)}
      {...props}
    />
  )
}
