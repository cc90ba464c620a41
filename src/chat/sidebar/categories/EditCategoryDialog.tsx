/*
 * Lets people rename a category in the shared form. The category is also the open state, null
 * meaning closed, and the typed name is kept here until it is submitted.
 */
import { type FormEvent, useState } from 'react'
import type { Category } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import { useRequest } from '@/ui/forms/useRequest'
import { useTranslation } from '../../texts'
import { CategoryForm } from './CategoryForm'

type EditCategoryDialogProps = {
  editingCategory: Pick<Category, 'id' | 'name'> | null
  onClose(): void
  onUpdateCategory(categoryId: string, name: string): Promise<Reply>
}

export function EditCategoryDialog({ editingCategory: category, onClose, onUpdateCategory }: EditCategoryDialogProps) {
  const { t } = useTranslation()
  const [edited, setEdited] = useState(category)
  const [name, setName] = useState('')
  const saving = useRequest({ isOpen: category !== null })
  // State set while rendering makes React render again before anything is painted, so the former
  // name never flashes up. The comparison is by identity: a new object for the same category
  // starts the typing over.
  if (category !== edited) {
    setEdited(category)
    if (category) setName(category.name) // while it closes, the dialog keeps its text
    saving.setProblem('')
  }

  const submit = async (event: FormEvent) => {
    event.preventDefault()
    if (!category || !name.trim()) return
    // A refusal keeps the dialog open with its text, and a late answer must not close a dialog
    // opened since.
    if ((await saving.ask(() => onUpdateCategory(category.id, name), t('Gagal mengubah kategori'))) && saving.isStillOpen()) onClose()
  }

  return (
    <CategoryForm
      open={category !== null}
      title={t('Ubah Kategori')}
      description={t('Ubah nama kategori colony Anda.')}
      submitLabel={t('Simpan Perubahan')}
      name={name}
      onNameChange={setName}
      problem={saving.problem}
      isSaving={saving.isRunning}
      onSubmit={submit}
      onClose={onClose}
    />
  )
}
