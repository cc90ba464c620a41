import { useState } from 'react'
import { useTranslation } from '@/ui/translation/useTranslation'
import { EntryChip } from '../parts/EntryChip'
import { EntryField } from '../parts/EntryField'
import { type SettingsDrafts, useTyped } from '../settingsDrafts'
import { withCategoryTag } from './tagFields'

type CategoryTagsProps = { tags: string[]; drafts: SettingsDrafts; onChange(tags: string[]): void }

export function CategoryTags({ tags, drafts, onChange }: CategoryTagsProps) {
  const { t } = useTranslation()
  const [typed, setTyped] = useTyped(drafts, 'tag')
  const [problem, setProblem] = useState('')
  const shown = tags.filter((tag) => tag.trim() !== '') // a trait may be empty while the profile is edited

  const add = () => {
    const next = withCategoryTag(shown, typed)
    if (next === 'listed') return setProblem(t('Tag ini sudah ditambahkan.'))
    if (next === 'full') return setProblem(t('Maksimal 8 tag per server.'))
    if (next === shown) return
    onChange(next)
    setTyped('')
  }
  const type = (text: string) => {
    setProblem('')
    setTyped(text)
  }

  return (
    <>
      <ul className="flex flex-wrap gap-1.5">
        {shown.map((tag) => (
          <EntryChip key={tag} removeLabel={t('Hapus')} onRemove={() => onChange(shown.filter((other) => other !== tag))}>
            {`#${tag}`}
          </EntryChip>
        ))}
      </ul>
      <EntryField
        label={t('Tag Kategori Server')}
        placeholder={t('contoh: gaming, ai, dev, musik...')}
        value={typed}
        onChange={type}
        addLabel={t('Tambah Tag')}
        onAdd={add}
        problem={problem}
      />
    </>
  )
}
