/*
 * Asks for confirmation before deleting a quest and carries the deletion out. The request runs
 * through useRequest, which supplies the loading state and the problem text shown under the
 * quest's title.
 */
import type { Quest } from '@/core/records'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { questService } from '../questService'
import { useTranslation } from '../texts'

type QuestRemovalProps = { quest: Quest; onClose(): void; onRemoved(): void }

export function QuestRemoval({ quest, onClose, onRemoved }: QuestRemovalProps) {
  const { t } = useTranslation()
  const deleting = useRequest()
  const remove = async () => {
    const answer = await deleting.ask(() => questService.deleteQuest(quest.id), t('Gagal menghapus misi'))
    // Without an answer the dialog stays open, so the problem can be read and the deletion tried
    // again.
    if (!answer) return
    onRemoved()
    // The caller hears of the removal in any case; closing depends on the dialog still being open
    // after the wait.
    if (deleting.isStillOpen()) onClose()
  }
  return (
    <ConfirmDialog
      open
      variant="destructive"
      title={t('Hapus Misi')}
      description={t('Hapus misi ini dari database? Siapa pun yang belum mengklaimnya kehilangan hadiahnya.')}
      confirmLabel={t('Hapus')}
      isLoading={deleting.isRunning}
      onClose={onClose}
      onConfirm={remove}
    >
      <p className="text-sm font-medium">{quest.title}</p>
      <FormProblem text={deleting.problem} />
    </ConfirmDialog>
  )
}
