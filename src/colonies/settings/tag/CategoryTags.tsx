/*
 * Shows the category tags as removable chips with a field to add more, and hands each changed list
 * to its owner instead of storing it.
 */
import { EntryChip } from '@/ui/settings-shell/EntryChip'
import { EntryField } from '@/ui/settings-shell/EntryField'
import type { SettingsDrafts } from '@/ui/settings-shell/settingsDrafts'
import { defineEntry } from '@/ui/settings-shell/settingsDrafts'
import { useTranslation } from '../texts'
import { withCategoryTag } from './tagFields'

/**
 * Exported so that the section around it can name this half-typed entry when it resets the draft
 * on cancel.
 */
export const tagEntry = defineEntry('colony-tag')

type CategoryTagsProps = { tags: string[]; drafts: SettingsDrafts; onChange(tags: string[]): void }

export function CategoryTags({ tags, drafts, onChange }: CategoryTagsProps) {
  const { t } = useTranslation()
  const shown = tags.filter((tag) => tag.trim() !== '') // a trait may be empty while the profile is edited

  // Returns the reason when a tag is refused and nothing when it is accepted. Both work on shown,
  // so blank tags drop out of the list with the next change.
  const add = (entry: string) => {
    const next = withCategoryTag(shown, entry)
    if (next === 'listed') return t('Tag ini sudah ditambahkan.')
    if (next === 'full') return t('Maksimal 8 tag per colony.')
    onChange(next)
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
        drafts={drafts}
        entry={tagEntry}
        label={t('Tag Kategori Colony')}
        placeholder={t('contoh: gaming, ai, dev, musik...')}
        addLabel={t('Tambah Tag')}
        onAdd={add}
      />
    </>
  )
}
