/*
 * Asks a question in a small dialog and reports the answer, while its owner decides through `open`
 * whether it shows. Closing requests run through `changeOpen`, whereas the two buttons of
 * `ConfirmActions` call `onClose` and `onConfirm` directly. What `ConfirmDialog` doesn't use
 * itself is gathered in `actions` and handed on to those buttons.
 */
import type { ReactNode } from 'react'
import { Button, type ButtonVariant } from './Button'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from './Dialog'
import { focusPanel } from './focusPanel'
import { mergeClassNames } from './mergeClassNames'
import { useTranslation } from './texts'

type ConfirmDialogProps = {
  open: boolean
  onOpenChange?(open: boolean): void
  /** Called by the cancel button and by every closing request. The owner closes the dialog. */
  onClose?(): void
  title: ReactNode
  /**
   * Takes the place of the colour that the variant would give the title, rather than adding to it.
   */
  titleClassName?: string
  description?: ReactNode
  icon?: ReactNode
  children?: ReactNode
  confirmLabel?: ReactNode
  cancelLabel?: ReactNode
  hideCancel?: boolean
  onConfirm?(): void
  /**
   * Sets the look of the confirm button, the colour of the title and the default label: 'Hapus'
   * for `destructive`, which is the default, and 'Konfirmasi' for others.
   */
  variant?: ButtonVariant
  /**
   * Holds off both buttons. Closing requests don't look at it and still reach the owner.
   */
  isLoading?: boolean
  /**
   * Replaces both buttons. An empty value such as null brings them back.
   */
  footer?: ReactNode
  showCloseButton?: boolean
  className?: string
}

export function ConfirmDialog({
  open,
  onOpenChange,
  onClose,
  title,
  titleClassName,
  description,
  icon,
  children,
  variant = 'destructive',
  footer,
  showCloseButton = true,
  className,
  ...actions
}: ConfirmDialogProps) {
  // One closing request calls `onClose` first and then `onOpenChange(false)`. The cancel button
  // doesn't come through here and calls `onClose` alone.
  function changeOpen(isOpen: boolean) {
    if (!isOpen) onClose?.()
    onOpenChange?.(isOpen)
  }

  return (
    <Dialog open={open} onOpenChange={changeOpen}>
      <DialogContent
        size="sm"
        showCloseButton={showCloseButton}
        onOpenAutoFocus={actions.hideCancel ? focusPanel : undefined} // it comes unasked: whoever is typing would press its button
        className={className}
      >
        <DialogHeader className={mergeClassNames('border-b-0 pb-0', !showCloseButton && 'pr-5')}>
          <div className="flex items-center gap-2">
            {icon}
            <DialogTitle className={titleClassName ?? (variant === 'destructive' ? 'text-danger-text' : 'text-foreground')}>
              {title}
            </DialogTitle>
          </div>
          {description && <DialogDescription className="text-sm">{description}</DialogDescription>}
        </DialogHeader>
        {children && <DialogBody className="mt-3">{children}</DialogBody>}
        {footer ? (
          <DialogFooter className="mt-5 border-t-0 pt-0">{footer}</DialogFooter>
        ) : (
          <ConfirmActions {...actions} onClose={onClose} variant={variant} />
        )}
      </DialogContent>
    </Dialog>
  )
}

type ConfirmActionsProps = Pick<
  ConfirmDialogProps,
  'onClose' | 'onConfirm' | 'confirmLabel' | 'cancelLabel' | 'hideCancel' | 'isLoading' | 'variant'
>

function ConfirmActions({
  onClose,
  onConfirm,
  confirmLabel,
  cancelLabel,
  hideCancel = false,
  isLoading = false,
  variant,
}: ConfirmActionsProps) {
  const { t } = useTranslation()
  // With neither handler there is nothing to answer, so the footer and its spacing go too.
  if (!onConfirm && !onClose) return null
  return (
    <DialogFooter className="mt-5 border-t-0 pt-0">
      {!hideCancel && (
        <Button type="button" variant="secondary" disabled={isLoading} onClick={onClose}>
          {cancelLabel ?? t('Batal')}
        </Button>
      )}
      {onConfirm && (
        <Button type="button" variant={variant} loading={isLoading} onClick={onConfirm} className={mergeClassNames(hideCancel && 'w-full')}>
          {confirmLabel ?? (variant === 'destructive' ? t('Hapus') : t('Konfirmasi'))}
        </Button>
      )}
    </DialogFooter>
  )
}
