/*
 * Shows one form both for creating a quest and for editing an existing one. The starting values
 * come from formOf and are kept unchanged beside the edited form; the difference between the two
 * decides whether there is unsaved work and what an update sends. A newly picked cover stays apart
 * as a file until saving, when it is stored first and its address is put into the record. The save
 * function hands its reply to the dialog, whether refused or not.
 */
import { type ChangeEvent, useState } from 'react'
import { makeId } from '@/core/ids'
import type { KnownText } from '@/core/KnownText'
import { changedIn } from '@/core/rebase'
import type { Quest } from '@/core/records'
import { isRefused, type Reply, refused } from '@/core/services/answers'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { storePicture } from '@/ui/forms/storePicture'
import { TextField } from '@/ui/TextField'
import { useUnsaved } from '@/ui/useUnsaved'
import { useApps } from '../../catalogue/useApps'
import { questService } from '../questService'
import { useTranslation } from '../texts'
import { CoverField } from './CoverField'
import { formOf, type QuestForm } from './questForm'

const categories: { value: Quest['category']; label: KnownText }[] = [
  { value: 'activity', label: 'Aktivitas Video' },
  { value: 'game', label: 'Game & Rekreasi' },
  { value: 'social', label: 'Komunitas & Chat' },
  { value: 'profile', label: 'Kustomisasi Profil' },
]
const coverSize = 1600

/**
 * Picks out the form fields that hold strings, so that text() below can't be called for rewardDew
 * or target, which need conversion to numbers.
 */
type TextName = { [N in keyof QuestForm]: QuestForm[N] extends string ? N : never }[keyof QuestForm]

type QuestEditorProps = {
  /** Null for a new one. */
  quest: Quest | null
  onClose(): void
  onSaved(quest: Quest, isNew: boolean): void
}

export function QuestEditor({ quest, onClose, onSaved }: QuestEditorProps) {
  const { t } = useTranslation()
  const apps = useApps()
  // Fixed at the first render: a quest prop that changes later moves neither this baseline nor the
  // form. Changes must go through copies, as in setForm({ ...form, ... }), because form starts out
  // as this very object.
  const [atFirst] = useState(() => formOf(quest))
  // Made once per opened editor, so pressing save again after a failed creation sends the same id
  // rather than a fresh one.
  const [newId] = useState(() => makeId('quest', 4))
  const [form, setForm] = useState(atFirst)
  const [file, setFile] = useState<File | null>(null)
  // A picked file counts by itself, since form.coverUrl doesn't change when a file is chosen.
  useUnsaved(file !== null || Object.keys(changedIn(atFirst, form)).length > 0)
  const text = (name: TextName) => ({
    value: form[name],
    onChange: ({ target }: ChangeEvent<HTMLInputElement>) => setForm({ ...form, [name]: target.value }),
  })
  // Clearing the input gives Number('') = 0, which is shown as an empty field again instead of a 0
  // the user would have to type around.
  const number = (name: 'rewardDew' | 'target') => ({
    type: 'number',
    min: 1,
    required: true,
    value: form[name] || '',
    onChange: ({ target }: ChangeEvent<HTMLInputElement>) => setForm({ ...form, [name]: Number(target.value) }),
  })

  // The title is checked before the cover, and both before anything is sent, so an incomplete form
  // causes no upload. A title of spaces alone counts as empty, but the title is sent as typed,
  // without trimming.
  const save = async (): Promise<Reply> => {
    if (!form.title.trim()) return refused('Judul misi tidak boleh kosong')
    if (!file && !form.coverUrl) return refused('Silakan pilih file gambar cover')
    const stored = file ? await storePicture(file, { largest: coverSize }) : { url: form.coverUrl }
    // The picture has to be stored before the quest is written, because the record needs its
    // address. If storing is refused, the quest stays untouched and that refusal becomes the
    // result of the save.
    if (isRefused(stored)) return stored
    const record = { ...form, coverUrl: stored.url }
    // An update sends just the differences: changing "Catur" to "Catur Malam" sends { title:
    // 'Catur Malam' }. A new quest has nothing to differ from, so its whole record goes out.
    const saved = await (quest ? questService.updateQuest(quest.id, changedIn(atFirst, record)) : questService.createQuest(newId, record))
    if (!isRefused(saved)) onSaved(saved, !quest)
    return saved
  }

  return (
    <SaveDialog
      title={t(quest ? 'Edit Misi Database' : 'Tambah Misi Baru ke Database')}
      confirmLabel={t(quest ? 'Simpan Perubahan' : 'Tambah Misi')}
      failure={t(quest ? 'Gagal memperbarui misi' : 'Gagal membuat misi')}
      onClose={onClose}
      onSave={save}
    >
      <TitleField label={t('Judul Misi')} placeholder={t('misal: Quorvane Chess Grandmaster')} {...text('title')} />
      <TextField
        required
        label={t('Deskripsi / Subtitle')}
        placeholder={t('misal: Menangkan 3 pertandingan catur bersama teman di Voice Channel.')}
        {...text('subtitle')}
      />
      <div className="grid gap-4 sm:grid-cols-2">
        <FormSelect
          label={t('Kategori')}
          options={categories.map(({ value, label }) => ({ value, label: t(label) }))}
          value={form.category}
          onChange={(value) => setForm({ ...form, category: categories.find((one) => one.value === value)?.value ?? form.category })}
        />
        <TextField label={t('Promoter / Penyelenggara')} placeholder="Quorvane Games" {...text('promoter')} />
      </div>
      <div className="grid grid-cols-3 gap-4">
        <TextField label={t('Hadiah (Dew)')} {...number('rewardDew')} />
        <TextField label={t('Target')} {...number('target')} />
        <TextField required label={t('Satuan')} placeholder={t('menit / kali')} {...text('unit')} />
      </div>
      <div className="grid gap-4 sm:grid-cols-2">
        <TextField label={t('Badge (Opsional)')} placeholder={t('Unggulan / Baru')} {...text('badge')} />
        <TextField label={t('Teks Tombol Aksi')} placeholder={t('Mulai Bermain')} {...text('actionLabel')} />
      </div>
      <FormSelect
        label={t('Aplikasi (Opsional)')}
        options={[{ value: '', label: t('Tanpa aplikasi') }, ...apps.map(({ id, title }) => ({ value: id, label: title }))]}
        value={form.appId}
        onChange={(appId) => setForm({ ...form, appId })}
      />
      <CoverField
        url={form.coverUrl}
        file={file}
        onChoose={setFile}
        onRemove={() => {
          // Both have to go: the file would otherwise still be saved, and the old address would
          // still satisfy the cover check. With both empty, saving is refused until another
          // picture is picked.
          setFile(null)
          setForm({ ...form, coverUrl: '' })
        }}
      />
    </SaveDialog>
  )
}
