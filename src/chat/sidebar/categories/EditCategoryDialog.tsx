import { type FormEvent, useState } from 'react'
import type { Category } from '@/core/records'
import { useTranslation } from '@/ui/translation/useTranslation'
import { CategoryForm } from './CategoryForm'

type EditCategoryDialogProps = {
  editingCategory: Pick<Category, 'id' | 'name'> | null
  onClose(): void
  /** Answers why the service has refused the name, if it has. */
  onUpdateCategory(categoryId: string, name: string): Promise<string>
}

export function EditCategoryDialog({ editingCategory: category, onClose, onUpdateCategory }: EditCategoryDialogProps) {
  const { t } = useTranslation()
  const [edited, setEdited] = useState(category)
  const [name, setName] = useState('')
  const [problem, setProblem] = useState('')
  const [isSaving, setIsSaving] = useState(false)
  if (category !== edited) {
    setEdited(category)
    if (category) setName(category.name) // while it closes, the dialog keeps its text
    setProblem('')
  }

  const submit = async (event: FormEvent) => {
    event.preventDefault()
    if (!category || !name.trim() || isSaving) return
    setIsSaving(true)
    const refusal = await onUpdateCategory(category.id, name)
    setIsSaving(false)
    if (refusal) setProblem(refusal)
    else onClose()
  }

  return (
    <CategoryForm
      open={category !== null}
      title={t('Edit Kategori')}
      description={t('Ubah nama kategori colony Anda.')}
      submitLabel={t('Simpan Perubahan')}
      name={name}
      onNameChange={setName}
      problem={problem}
      isSaving={isSaving}
      onSubmit={submit}
      onClose={onClose}
    />
  )
}
