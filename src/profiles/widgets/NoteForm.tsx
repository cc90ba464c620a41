/*
 * Edits a note whose draft is held by the parent: every keystroke sends a new object up through
 * onChange. On saving, the texts are trimmed and checked, and onSave gets the finished note.
 * Closing the form afterwards is the parent's part.
 */
import { type FormEvent, useState } from 'react'
import { FormProblem } from '@/ui/FormProblem'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { useUnsaved } from '@/ui/useUnsaved'
import { useTranslation } from '../editor/texts'
import { FormActions } from './FormActions'
import type { ProfileNote } from './profileWidgets'
import { FormFrame } from './WidgetCard'

type NoteFormProps = { fields: ProfileNote; onChange(fields: ProfileNote): void; onSave(note: ProfileNote): void; onClose(): void }

export function NoteForm({ fields, onChange, onSave, onClose }: NoteFormProps) {
  const { t } = useTranslation()
  const [problem, setProblem] = useState('')
  // Keeps the object from the first render as the starting point, so the parent must mount the
  // form anew for each edit.
  const [atFirst] = useState(fields)
  // Goes by the object, not by its texts: undoing an edit by hand still leaves the form unsaved.
  useUnsaved(fields !== atFirst)
  const save = (event: FormEvent) => {
    event.preventDefault()
    const title = fields.title.trim()
    const content = fields.content.trim()
    // Either one is enough: a title alone or a text alone can be saved, but spaces in both count
    // as empty.
    if (!title && !content) return setProblem(t('Judul atau isi catatan diperlukan'))
    // An emptied emoji field is saved as the pin, the same one the card falls back to.
    onSave({ title, content, emoji: fields.emoji || '📌' })
  }
  return (
    <FormFrame title={t('Atur Widget Catatan')} onClose={onClose}>
      <form onSubmit={save} className="space-y-3">
        <div className="grid grid-cols-[4.5rem_1fr] gap-3">
          <TextField
            label={t('Emoji')}
            maxLength={16}
            value={fields.emoji}
            onChange={({ target }) => onChange({ ...fields, emoji: target.value })}
          />
          <TextField
            label={t('Judul Catatan')}
            placeholder={t('e.g. Focus Goal / About Me')}
            value={fields.title}
            onChange={({ target }) => onChange({ ...fields, title: target.value })}
          />
        </div>
        <TextAreaField
          label={t('Isi Catatan')}
          placeholder={t('Tulis catatan singkat atau status yang ingin Anda tampilkan...')}
          rows={2}
          value={fields.content}
          onChange={({ target }) => onChange({ ...fields, content: target.value })}
        />
        <FormProblem isPlain text={problem} />
        <FormActions submitLabel={t('Simpan Catatan')} onCancel={onClose} />
      </form>
    </FormFrame>
  )
}
