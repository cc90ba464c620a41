import { type FormEvent, useId, useState } from 'react'
import type { CalendarEvent } from '@/core/records'
import type { CalendarEventChanges } from '@/core/services/calendarApi'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { Textarea } from '@/ui/Textarea'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '@/ui/translation/useTranslation'
import { localMoment } from '../days'
import { withClockName } from './clockName'
import { type EventKind, eventKinds } from './eventKinds'

type EditAgendaDialogProps = {
  event: CalendarEvent
  onClose(): void
  /** Answers whether the event was changed. */
  onSave(changes: CalendarEventChanges): Promise<boolean>
}

const isKind = (type: string): type is EventKind => type in eventKinds

export function EditAgendaDialog({ event, onClose, onSave }: EditAgendaDialogProps) {
  const { t } = useTranslation()
  const descriptionId = useId()
  const [form, setForm] = useState(() => ({ ...event, description: event.description ?? '', ...localMoment(event.startTime) }))
  const [isSaving, setIsSaving] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  const write = (key: 'title' | 'description' | 'day' | 'time') => (change: { target: { value: string } }) =>
    setForm({ ...form, [key]: change.target.value })

  const submit = async (submission: FormEvent) => {
    submission.preventDefault()
    const title = form.title.trim()
    if (!title || isSaving) return
    setIsSaving(true)
    // An emptied description is sent as such: a missing one would leave the old text.
    const changes = { title, description: form.description.trim(), type: form.type, startTime: `${form.day}T${form.time}:00` }
    const isSaved = await onSave(changes)
    setIsSaving(false)
    setHasFailed(!isSaved)
    if (isSaved) onClose()
  }

  return (
    <DialogShell
      open
      onOpenChange={onClose}
      title={t('Edit Agenda')}
      onSubmit={submit}
      confirmLabel={t('Simpan Perubahan')}
      isLoading={isSaving}
      bodyClassName="space-y-4"
    >
      <TextField
        label={t('Judul Agenda')}
        required
        maxLength={200}
        value={form.title}
        placeholder={t('Contoh: Rapat Mingguan Developer')}
        onChange={write('title')}
      />
      <FormSelect
        label={t('Tipe Agenda')}
        options={Object.entries(eventKinds).map(([value, { title, icon }]) => ({ value, label: t(title), icon }))}
        value={form.type}
        onChange={(type) => isKind(type) && setForm({ ...form, type })}
      />
      <div className="grid grid-cols-2 gap-3">
        <TextField label={t('Tanggal')} type="date" required value={form.day} onChange={write('day')} />
        <TextField label={withClockName(t('Waktu'))} type="time" required value={form.time} onChange={write('time')} />
      </div>
      <div>
        <label htmlFor={descriptionId} className={TYPOGRAPHY.LABEL_INPUT}>
          {t('Deskripsi (Opsional)')}
        </label>
        <Textarea
          id={descriptionId}
          value={form.description}
          placeholder={t('Tuliskan catatan singkat...')}
          onChange={write('description')}
        />
      </div>
      <FormProblem text={hasFailed ? t('Jadwal ini tidak dapat diubah. Mungkin hanya pembuatnya yang boleh.') : ''} />
    </DialogShell>
  )
}
