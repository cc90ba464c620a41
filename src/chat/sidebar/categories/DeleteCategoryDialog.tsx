/*
 * Asks before a category is deleted, and sends the request when confirmed. The category is also
 * the open state: null means closed. A refusal stays under the question, and a success closes the
 * dialog.
 */
import type { Category } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from '../../texts'

type DeleteCategoryDialogProps = {
  category: Pick<Category, 'id' | 'name'> | null
  onClose(): void
  onDeleteCategory(categoryId: string): Promise<Reply>
}

export function DeleteCategoryDialog({ category, onClose, onDeleteCategory }: DeleteCategoryDialogProps) {
  const { t } = useTranslation()
  const deleting = useRequest({ isOpen: category !== null })

  const close = () => {
    // The problem lives in this component, not in the closed dialog, so it would otherwise stand
    // under the next category.
    deleting.setProblem('')
    onClose()
  }
  const confirm = async () => {
    if (!category) return
    // The id is that of the category shown when the button was pressed, even if another one is
    // shown by the time the answer comes.
    const answer = await deleting.ask(() => onDeleteCategory(category.id), t('Gagal menghapus kategori'))
    if (!deleting.isStillOpen())
      deleting.setProblem('') // the next question may stand there
    else if (answer) close()
  }
  return (
    <ConfirmDialog
      open={category !== null}
      onClose={close}
      title={`${t('Delete Category')} ${category?.name ?? ''}`}
      description={t('Hapus kategori ini? Channel di dalamnya tidak akan terhapus.')}
      confirmLabel={t('Hapus')}
      onConfirm={confirm}
      isLoading={deleting.isRunning}
    >
      {deleting.problem && <FormProblem text={deleting.problem} />}
    </ConfirmDialog>
  )
}
