/*
 * Asks before a channel is deleted, and leaves the deletion to `onDeleteConfirm`. The caller opens
 * it by setting `channelToDelete` and closes it with null; a failure is shown inside the dialog.
 */
import type { Channel } from '@/core/records'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useLastShown } from '@/ui/useLastShown'
import { useTranslation } from './texts'

type DeleteChannelDialogProps = {
  channelToDelete: Channel | null
  onClose(): void
  onDeleteConfirm(): void
  deleteChannelError?: string
  isDeletingChannel?: boolean
}

export function DeleteChannelDialog(props: DeleteChannelDialogProps) {
  const { channelToDelete, onClose, onDeleteConfirm, deleteChannelError, isDeletingChannel } = props
  const { t } = useTranslation()
  // The question takes its name from here and not from the prop, which is already null when the
  // dialog is told to close. `open` follows the prop itself.
  const channel = useLastShown(channelToDelete)
  return (
    <ConfirmDialog
      open={channelToDelete !== null}
      onClose={onClose}
      title={t('Hapus Channel?')}
      description={t('Hapus channel #{{name}}? Semua isinya terhapus permanen, juga kartu tugas dan jadwalnya.', { name: channel?.name })}
      confirmLabel={t('Hapus Channel')}
      cancelLabel={t('Batal')}
      onConfirm={onDeleteConfirm}
      isLoading={isDeletingChannel}
    >
      {deleteChannelError && <FormProblem text={deleteChannelError} />}
    </ConfirmDialog>
  )
}
