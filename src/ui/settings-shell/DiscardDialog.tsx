/*
 * Fixes the wording for throwing away unsaved input and hands everything else to ConfirmDialog; it
 * keeps no state, so the owner decides through `open` when it shows and does the discarding in
 * `onDiscard`.
 */
import { ConfirmDialog } from '../ConfirmDialog'
import { useTranslation } from './texts'

type DiscardDialogProps = { open: boolean; onClose(): void; onDiscard(): void }

/** Asks whoever closes an editor that holds something unsaved. */
export function DiscardDialog({ open, onClose, onDiscard }: DiscardDialogProps) {
  const { t } = useTranslation()
  return (
    <ConfirmDialog
      open={open}
      onClose={onClose}
      title={t('Tutup tanpa menyimpan?')}
      description={t('Yang belum disimpan akan hilang.')}
      cancelLabel={t('Lanjut Mengedit')}
      confirmLabel={t('Buang Perubahan')}
      onConfirm={onDiscard}
    />
  )
}
