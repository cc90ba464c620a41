/*
 * Fills the shared category form with the texts for a new category. Name, problem and saving flag
 * belong to the owner, and closing reaches it as onOpenChange(false).
 */
import type { FormEvent } from 'react'
import { useTranslation } from '../../texts'
import { CategoryForm } from './CategoryForm'

type CreateCategoryDialogProps = {
  open: boolean
  onOpenChange(isOpen: boolean): void
  categoryName: string
  setCategoryName(name: string): void
  /**
   * Closing is not part of submitting: the owner closes the dialog once the answer is there, so a
   * refused name can still be corrected.
   */
  onSubmit(event: FormEvent<HTMLFormElement>): void
  newCategoryError: string
  isCreatingCategory: boolean
}

export function CreateCategoryDialog({ open, onOpenChange, ...props }: CreateCategoryDialogProps) {
  const { t } = useTranslation()
  return (
    <CategoryForm
      open={open}
      title={t('Buat Kategori')}
      description={t('Kategori membantu mengelompokkan channel teks dan suara agar colony lebih terorganisir.')}
      placeholder={t('misal: INFORMASI atau GAMING')}
      submitLabel={t('Buat Kategori')}
      name={props.categoryName}
      onNameChange={props.setCategoryName}
      problem={props.newCategoryError}
      isSaving={props.isCreatingCategory}
      onSubmit={props.onSubmit}
      onClose={() => onOpenChange(false)}
    />
  )
}
