/*
 * Lets an administrator change an app's texts and category in a dialog and sends only what
 * changed. The app is turned into form strings when the dialog opens, edited as strings, and
 * turned back into record fields on saving. The difference from the opening state goes to the
 * server; if that is accepted, the merged record is handed to onSaved.
 */
import { type ChangeEvent, useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import { changedIn } from '@/core/rebase'
import { isRefused } from '@/core/services/answers'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog } from '@/ui/forms/SaveDialog'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { appsApi } from '../../catalogue/appsApi'
import { useTranslation } from '../texts'
import { fieldsIn, metadataOf } from './AppMetadataForm'

const categories: { value: ActivityApp['category']; label: KnownText }[] = [
  { value: 'entertainment', label: 'Hiburan' },
  { value: 'game', label: 'Game' },
  { value: 'productivity', label: 'Utilitas & Produktivitas' },
]

type AppEditorProps = { app: ActivityApp; onClose(): void; onSaved(app: ActivityApp): void }

/** For service administrators: what everybody reads about an app. */
export function AppEditor({ app, onClose, onSaved }: AppEditorProps) {
  const { t } = useTranslation()
  // Kept as the base for comparison. If the app prop is replaced while the dialog is open, for
  // example by the page's own fetch, a field nobody touched here must not count as a change and
  // undo the newer value.
  const [atFirst] = useState(app) // others may change it meanwhile
  const [form, setForm] = useState(() => metadataOf(app))
  // Binds a text input to one entry of the form. Category is excluded because its select hands
  // over a plain value instead of a change event.
  const field = (name: Exclude<keyof typeof form, 'category'>) => ({
    value: form[name],
    onChange: ({ target }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => setForm({ ...form, [name]: target.value }),
  })
  const save = async () => {
    // Both sides go through the same conversion, so defaults filled in for display cancel out. An
    // app without languages opens with two suggested ones; they appear on both sides and are not
    // sent unless the text is edited.
    const changes = changedIn(fieldsIn(metadataOf(atFirst), atFirst), fieldsIn(form, atFirst))
    const answer = await appsApi.updateApp(app.id, changes)
    // Changes are laid over the current app, not the opening one, so newer values in untouched
    // fields survive. A refused answer skips this and is only returned to the dialog.
    if (!isRefused(answer)) onSaved({ ...app, ...changes })
    return answer
  }
  return (
    <SaveDialog
      title={t('Edit Detail Aplikasi (Database)')}
      confirmLabel={t('Simpan ke Database')}
      failure={t('Gagal menyimpan perubahan ke database')}
      onClose={onClose}
      onSave={save}
    >
      <TextField label={t('Judul Aplikasi')} placeholder={t('Nama aplikasi...')} {...field('title')} />
      <div className="grid gap-4 sm:grid-cols-2">
        <TextField label={t('Pengembang')} placeholder={t('Nama pengembang...')} {...field('developer')} />
        <TextField label={t('Jumlah Colony')} {...field('serverCount')} />
        <FormSelect
          label={t('Kategori')}
          options={categories.map(({ value, label }) => ({ value, label: t(label) }))}
          value={form.category}
          onChange={(value) => setForm({ ...form, category: categories.find((one) => one.value === value)?.value ?? form.category })}
        />
        <TextField label={t('Bahasa (Dipisah koma)')} placeholder="English, US, Bahasa Indonesia" {...field('supportedLanguages')} />
      </div>
      <TextAreaField
        label={t('Deskripsi Singkat')}
        rows={2}
        placeholder={t('Deskripsi singkat yang tampil di kartu aplikasi...')}
        {...field('description')}
      />
      <TextAreaField
        label={t('Overview Lengkap (Apa Itu Aplikasi Ini?)')}
        rows={3}
        placeholder={t('Penjelasan detail apa itu aplikasi ini...')}
        {...field('overviewLong')}
      />
      <TextAreaField
        label={t('Cara Menggunakan')}
        rows={2}
        placeholder={t('Panduan cara menggunakan atau bermain...')}
        {...field('howToPlay')}
      />
    </SaveDialog>
  )
}
