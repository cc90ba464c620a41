/*
 * Shows a list of tags as chips, with a field to add more. The list belongs to the parent: adding
 * and removing both pass a new array to onChange, while the typed text and the message stay here.
 */
import { type FormEvent, useState } from 'react'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { Input } from '@/ui/Input'
import { EntryChip } from '@/ui/settings-shell/EntryChip'
import { useUnsaved } from '@/ui/useUnsaved'
import { useTranslation } from '../editor/texts'
import { WidgetCard } from './WidgetCard'

type InterestsCardProps = { title: string; tags: string[]; onChange(tags: string[]): void; onRemove(): void }

export function InterestsCard({ title, tags, onChange, onRemove }: InterestsCardProps) {
  const { t } = useTranslation()
  const [typed, setTyped] = useState('')
  const [problem, setProblem] = useState('')
  // Spaces alone are nothing to lose.
  useUnsaved(typed.trim() !== '')
  const add = (event: FormEvent) => {
    event.preventDefault()
    const tag = typed.trim()
    if (!tag) return
    // Tags must be unique, as the chips are keyed by their text and removal drops every equal one.
    // The comparison is exact, so 'Rust' and 'rust' may stand side by side.
    const isKnown = tags.includes(tag)
    setProblem(isKnown ? t('Tag sudah ada di daftar!') : '')
    // A refused tag stays in the field, where it can be altered.
    if (isKnown) return
    // Emptied for the next tag, which also ends the unsaved state.
    setTyped('')
    onChange([...tags, tag])
  }
  return (
    <WidgetCard title={title || t('Minat & Keahlian')} count={tags.length} onRemove={onRemove}>
      <ul className="flex flex-wrap gap-1.5">
        {tags.map((tag) => (
          <EntryChip key={tag} removeLabel={t('Hapus tag')} onRemove={() => onChange(tags.filter((one) => one !== tag))}>
            {tag}
          </EntryChip>
        ))}
      </ul>
      <form onSubmit={add} className="mt-3 flex gap-2">
        <Input
          thin
          aria-label={t('Minat & Keahlian')}
          placeholder={t('Keahlian, misalnya Desain, Rust, Quorvane')}
          value={typed}
          onChange={({ target }) => setTyped(target.value)}
        />
        <Button type="submit" variant="secondary" size="sm" className="bg-press pointer-coarse:h-11">
          {t('+ Tambah')}
        </Button>
      </form>
      <FormProblem isPlain text={problem} className="mt-1.5" />
    </WidgetCard>
  )
}
