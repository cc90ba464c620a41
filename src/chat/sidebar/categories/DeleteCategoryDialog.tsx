import { useState } from 'react'
import type { Category } from '@/core/records'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { FormProblem } from '@/ui/FormProblem'
import { useTranslation } from '@/ui/translation/useTranslation'

type DeleteCategoryDialogProps = {
  category: Pick<Category, 'id' | 'name'> | null
  onClose(): void
  /** Answers why the service has refused it, if it has. */
  onDeleteCategory(categoryId: string): Promise<string>
}

export function DeleteCategoryDialog({ category, onClose, onDeleteCategory }: DeleteCategoryDialogProps) {
  const { t } = useTranslation()
  const [problem, setProblem] = useState('')
  const [isDeleting, setIsDeleting] = useState(false)

  const close = () => {
    setProblem('')
    onClose()
  }
  const confirm = async () => {
    if (!category) return
    setIsDeleting(true)
    const refusal = await onDeleteCategory(category.id)
    setIsDeleting(false)
    if (refusal) setProblem(refusal)
    else close()
  }
  return (
    <ConfirmDialog
      open={category !== null}
      onClose={close}
      title={`${t('Delete Category')} ${category?.name ?? ''}`}
      description={t('Hapus kategori ini? Channel di dalamnya tidak akan terhapus.')}
      confirmLabel={t('Hapus')}
      onConfirm={confirm}
      isLoading={isDeleting}
    >
      {problem && <FormProblem text={problem} />}
    </ConfirmDialog>
  )
}
