/*
 * Builds a complete dialog out of props: a header, a scrolling body, and either the caller's
 * footer or a standard pair of buttons. With onSubmit, body and buttons are wrapped in a form and
 * the confirm button submits it; otherwise that button calls onConfirm. Cancelling reports false
 * to onOpenChange, and the parent decides whether `open` follows.
 */
import { X } from 'lucide-react'
import type { FormEvent, ReactNode } from 'react'
import { Button, type ButtonVariant } from './Button'
import { Dialog, DialogBody, DialogClose, DialogContent, DialogDescription, DialogFooter, type DialogSize, DialogTitle } from './Dialog'
import { mergeClassNames } from './mergeClassNames'
import { useTranslation } from './texts'

type DialogShellProps = {
  open: boolean
  onOpenChange?(open: boolean): void
  title: ReactNode
  description?: ReactNode
  icon?: ReactNode
  headerContent?: ReactNode
  children?: ReactNode
  /** Replaces the button row; null leaves it out. */
  footer?: ReactNode
  confirmLabel?: ReactNode
  cancelLabel?: ReactNode
  confirmVariant?: ButtonVariant
  /**
   * Not called when onSubmit is given, since the confirm button then submits the form.
   */
  onConfirm?(): void
  /** Makes body and footer a form; the handler prevents the page's own submission. */
  onSubmit?(event: FormEvent<HTMLFormElement>): void
  /**
   * Disables the cancel button and shows the confirm button as loading; a custom footer has to do
   * this for itself.
   */
  isLoading?: boolean
  showCloseButton?: boolean
  size?: DialogSize
  className?: string
  bodyClassName?: string
}

/**
 * Lets the form shrink inside the dialog's limited height, so that the body scrolls and the
 * buttons stay.
 */
const column = 'flex min-h-0 flex-auto flex-col overflow-hidden'

/** A titled dialog with a scrolling body and a row of buttons that stays in view. */
export function DialogShell({
  open,
  onOpenChange,
  title,
  description,
  icon,
  headerContent,
  children,
  footer,
  onSubmit,
  showCloseButton = true,
  size = 'md',
  className,
  bodyClassName,
  ...actions
}: DialogShellProps) {
  // Built once and placed either in a form or directly in the dialog. Only an undefined footer
  // brings the standard buttons; null or false leaves the row out, and anything else given is
  // shown in a DialogFooter.
  const content = (
    <>
      <DialogBody className={mergeClassNames('mx-0 px-5 py-4', bodyClassName)}>{children}</DialogBody>
      {footer === undefined ? (
        <ShellActions {...actions} isForm={onSubmit !== undefined} onCancel={() => onOpenChange?.(false)} />
      ) : (
        footer && <DialogFooter className={footerClasses}>{footer}</DialogFooter>
      )}
    </>
  )
  // The dialog's padding is set to zero, so header, body and footer each bring their own.
  // DialogContent's close button is turned off because ShellClose takes its place.
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent
        size={size}
        showCloseButton={false}
        className={mergeClassNames('max-h-[85vh] overflow-hidden bg-card p-0 sm:p-0', className)}
      >
        <ShellHeader {...{ title, description, icon, headerContent }} className={showCloseButton ? 'pr-8' : undefined} />
        {onSubmit ? (
          <form className={column} onSubmit={onSubmit}>
            {content}
          </form>
        ) : (
          content
        )}
        {showCloseButton && <ShellClose />}
      </DialogContent>
    </Dialog>
  )
}

/**
 * Takes away DialogFooter's negative margins, which would reach past the edge here, where the
 * dialog has no padding for them to cancel.
 */
const footerClasses = 'm-0 bg-card'

type ShellHeaderProps = Pick<DialogShellProps, 'title' | 'description' | 'icon' | 'headerContent'> & { className?: string }

/**
 * The className carries the room for the close button: 32px on top of the header's own 20px makes
 * 52px, while the button needs 42px.
 */
function ShellHeader({ title, description, icon, headerContent, className }: ShellHeaderProps) {
  return (
    <header className="flex shrink-0 flex-col gap-1 border-b border-line px-5 py-3">
      <div className={mergeClassNames('flex min-h-7 items-center gap-2', className)}>
        {icon}
        <DialogTitle className="flex-1 text-sm sm:text-[1rem]">{title}</DialogTitle>
      </div>
      {description && <DialogDescription>{description}</DialogDescription>}
      {headerContent}
    </header>
  )
}

/** Stands last, so that whoever opens the dialog is in its first field at once. */
function ShellClose() {
  const { t } = useTranslation()
  return (
    <DialogClose asChild>
      <Button
        type="button"
        variant="ghost"
        size="icon"
        title={t('Tutup')}
        aria-label={t('Tutup')}
        className="absolute top-3 right-3.5 size-7 rounded-md text-quiet hover:text-foreground"
      >
        <X aria-hidden />
      </Button>
    </DialogClose>
  )
}

type ShellActionsProps = Pick<DialogShellProps, 'confirmLabel' | 'confirmVariant' | 'cancelLabel' | 'onConfirm' | 'isLoading'> & {
  isForm: boolean
  onCancel(): void
}

function ShellActions({ confirmLabel, confirmVariant, cancelLabel, onConfirm, isLoading = false, isForm, onCancel }: ShellActionsProps) {
  const { t } = useTranslation()
  // A form can always be confirmed, as its handler is onSubmit; otherwise there has to be an
  // onConfirm.
  const canConfirm = isForm || onConfirm !== undefined
  // A dialog that only informs gets no row at all. With just a cancelLabel it gets that single
  // button, which closes it.
  if (!canConfirm && !cancelLabel) return null
  return (
    <DialogFooter className={footerClasses}>
      <Button type="button" variant="secondary" size="sm" disabled={isLoading} onClick={onCancel}>
        {cancelLabel ?? t('Batal')}
      </Button>
      {canConfirm && (
        <Button
          type={isForm ? 'submit' : 'button'}
          variant={confirmVariant}
          size="sm"
          loading={isLoading}
          onClick={isForm ? undefined : onConfirm}
        >
          {confirmLabel ?? t('Simpan')}
        </Button>
      )}
    </DialogFooter>
  )
}
