import type { Assignment } from '@/core/records'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { useTranslation } from '../texts'

type DeleteTaskDialogProps = { task: Assignment; onClose(): void; onDelete(task: Assignment): void }

/** A task is a card on a board: whoever deletes it takes it from everybody. */
export function DeleteTaskDialog({ task, onClose, onDelete }: DeleteTaskDialogProps) {
  const { t } = useTranslation()
  return (
    <ConfirmDialog
      open
      onClose={onClose}
      title={t('Hapus tugas')}
      description={t('Hapus "{{title}}" dari papan #{{channelName}} untuk semua orang?', {
        title: task.title,
        channelName: task.channelName,
      })}
      onConfirm={() => {
        onClose()
        onDelete(task)
      }}
    />
  )
}
