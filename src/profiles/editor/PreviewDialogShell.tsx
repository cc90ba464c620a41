/*
 * Arranges a dialog in two parts, choices and their preview, on top of `DialogShell`. It holds no
 * state: the caller keeps the pending choice, draws both parts from it and decides what applying
 * does.
 */
import type { ReactNode } from 'react'
import { DialogShell } from '@/ui/DialogShell'
import { mergeClassNames } from '@/ui/mergeClassNames'

/**
 * Upper limits only. The dialog takes the window less 32px until it meets its limit: with 'wide',
 * a 700px window gives 668px and a 1000px window gives 760px, not 968px.
 */
const widths = {
  'md-lg': 'sm:max-w-[620px]',
  '2xl': 'sm:max-w-[680px]',
  wide: 'sm:max-w-[760px]',
  '3xl': 'sm:max-w-[880px]',
}
/**
 * Fixed from `md` up, and taken from the dialog's own width: '3xl' with a 'wide' preview leaves
 * 880 - 340 = 540px for the choices.
 */
const previewWidths = { normal: 'md:w-[260px]', wide: 'md:w-[340px]' }

type PreviewDialogShellProps = {
  open: boolean
  onClose(): void
  title: string
  size?: keyof typeof widths
  previewWidth?: keyof typeof previewWidths
  children: ReactNode
  preview: ReactNode
  /** Takes the place of the buttons. */
  footerActions?: ReactNode
  onApply?(): void
  applyLabel?: string
  cancelLabel?: string
}

/** Choices beside what they look like. Nothing counts before it is applied. */
export function PreviewDialogShell({
  open,
  onClose,
  title,
  size = '2xl',
  previewWidth = 'normal',
  children,
  preview,
  footerActions,
  onApply,
  applyLabel,
  cancelLabel,
}: PreviewDialogShellProps) {
  // From `md` up the choices scroll beside a preview that stays put. Below that the preview
  // follows them and sticks to the bottom, unless the window is short. `isolate` keeps any z-index
  // among the choices inside their own box, so none can rise over the sticky preview.
  return (
    <DialogShell
      open={open}
      onOpenChange={onClose}
      title={title}
      footer={footerActions}
      onConfirm={onApply}
      confirmLabel={applyLabel}
      cancelLabel={cancelLabel}
      className={mergeClassNames('max-h-[calc(100svh-32px)] w-[calc(100vw-32px)] sm:w-[calc(100vw-32px)]', widths[size])}
      bodyClassName="p-0 md:flex md:min-h-[460px] md:overflow-hidden"
    >
      <div className="isolate min-w-0 flex-1 space-y-4 p-5 md:max-h-[460px] md:overflow-y-auto">{children}</div>
      <div
        className={mergeClassNames(
          'flex flex-col justify-center border-t border-line bg-muted p-4 md:shrink-0 md:border-t-0 md:border-l md:bg-muted/50',
          'max-md:not-short:sticky max-md:not-short:bottom-0 max-md:not-short:z-10',
          previewWidths[previewWidth],
        )}
      >
        {preview}
      </div>
    </DialogShell>
  )
}
