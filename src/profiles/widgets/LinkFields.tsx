/*
 * Takes a label and an address and turns them into a link. The same state and the same add serve
 * two layouts, a full form with a cancel button and a compact row. newLink decides whether the
 * input will do; only then are the fields emptied and the link given to onAdd.
 */
import { type FormEvent, useState } from 'react'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { Input } from '@/ui/Input'
import { TextField } from '@/ui/TextField'
import { useUnsaved } from '@/ui/useUnsaved'
import { useTranslation } from '../editor/texts'
import { FormActions } from './FormActions'
import { newLink } from './newLink'
import type { ProfileLink } from './profileWidgets'

type LinkFieldsProps = {
  onAdd(link: ProfileLink): void
  /** Given in a form of its own, which can be left; else this is the last row of the list. */
  onCancel?(): void
}

/**
 * onCancel decides the layout as well as the leaving: with it there are labelled fields and form
 * buttons, without it a single row whose inputs are named by aria-label.
 */
export function LinkFields({ onAdd, onCancel }: LinkFieldsProps) {
  const { t } = useTranslation()
  const [label, setLabel] = useState('')
  const [address, setAddress] = useState('')
  const [problem, setProblem] = useState('')
  // Either field is enough to count as unsaved, but spaces in both are not.
  useUnsaved((label + address).trim() !== '')
  const add = (event: FormEvent) => {
    event.preventDefault()
    const link = newLink(label, address)
    // Set on every attempt, so a good link also clears the message left by a refused one.
    setProblem(link ? '' : t('Label dan alamat tautan diperlukan'))
    // Both texts stay in their fields for correction.
    if (!link) return
    // The compact row stays in place after adding, so it has to be empty for the next link.
    setLabel('')
    setAddress('')
    onAdd(link)
  }
  // Shared by both layouts. The event is typed by the one part that is read, which suits either
  // kind of field.
  const labelField = { value: label, onChange: ({ target }: { target: { value: string } }) => setLabel(target.value) }
  const addressField = {
    value: address,
    inputMode: 'url' as const,
    placeholder: 'https://...',
    onChange: ({ target }: { target: { value: string } }) => setAddress(target.value),
  }
  return (
    <form onSubmit={add} className="space-y-3">
      {onCancel ? (
        <>
          <TextField label={t('Nama Label')} placeholder={t('e.g. GitHub / Portfolio')} {...labelField} />
          <TextField label={t('URL Tautan')} {...addressField} />
          <FormProblem isPlain text={problem} />
          <FormActions submitLabel={t('Tambah Tautan')} onCancel={onCancel} />
        </>
      ) : (
        <>
          <div className="flex flex-wrap gap-2">
            <Input
              thin
              aria-label={t('Nama Label')}
              placeholder={t('Label (e.g. GitHub)')}
              className="min-w-32 flex-2 basis-0"
              {...labelField}
            />
            <Input thin aria-label={t('URL Tautan')} className="min-w-32 flex-3 basis-0" {...addressField} />
            <Button type="submit" variant="secondary" size="sm" className="bg-press pointer-coarse:h-11">
              {t('+ Tambah')}
            </Button>
          </div>
          <FormProblem isPlain text={problem} />
        </>
      )}
    </form>
  )
}
