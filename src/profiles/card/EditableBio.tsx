/*
 * Shows the bio as a button that turns into a text area when pressed. Text and editing state both
 * belong to the parent: each key goes out through onChange, and leaving the field only ends the
 * editing.
 */
import { Textarea } from '@/ui/Textarea'
import { useTranslation } from '../editor/texts'

type EditableBioProps = { value: string; onChange(bio: string): void; isEditing: boolean; setIsEditing(isEditing: boolean): void }

export function EditableBio({ value, onChange, isEditing, setIsEditing }: EditableBioProps) {
  const { t } = useTranslation()
  // The text area is mounted anew for each edit, so autoFocus works every time, and onFocus then
  // puts the caret behind the existing text.
  if (isEditing)
    return (
      <Textarea
        autoFocus
        rows={2}
        aria-label={t('Tentang Saya')}
        placeholder={t('Tulis sesuatu tentang diri Anda...')}
        maxLength={2000}
        value={value}
        onChange={({ target }) => onChange(target.value)}
        onFocus={({ target }) => target.setSelectionRange(target.value.length, target.value.length)}
        onBlur={() => setIsEditing(false)}
      />
    )
  // pre-line keeps the line breaks typed in the text area.
  return (
    <button
      type="button"
      title={t('Klik untuk mengubah bio')}
      onClick={() => setIsEditing(true)}
      className="block w-full text-left text-sm wrap-anywhere whitespace-pre-line"
    >
      {value || <span className="text-soft italic">{t('(Belum ada bio - klik untuk menambahkan)')}</span>}
    </button>
  )
}
