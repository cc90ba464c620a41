/*
 * Edits one planned event in a dialog. The event is copied when the dialog is mounted, the fields
 * work on a second copy that also has day and time apart, and saving compares the two and hands
 * the result to onSave. So the caller has to mount the dialog anew for each event.
 */
import { useState } from 'react'
import { changedIn } from '@/core/rebase'
import type { CalendarEvent } from '@/core/records'
import type { Refused } from '@/core/services/answers'
import type { CalendarEventChanges } from '@/core/services/calendarApi'
import { plannedStart, withClockName } from '@/ui/eventStart'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { sideBySide } from '@/ui/forms/sideBySide'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'
import { type EventKind, eventKinds } from './eventKinds'
import { readersOf } from './readersOf'

type EditAgendaDialogProps = {
  event: CalendarEvent
  onClose(): void
  onSave(changes: CalendarEventChanges): Promise<CalendarEvent | Refused>
}

/**
 * The select reports a plain string; this narrows it to a kind before it may enter the form.
 */
const isKind = (type: string): type is EventKind => type in eventKinds

export function EditAgendaDialog({ event, onClose, onSave }: EditAgendaDialogProps) {
  const { t } = useTranslation()
  // A missing description becomes an empty text, so that the field has a value and an untouched
  // one compares as equal.
  const [atFirst] = useState(() => ({ ...event, description: event.description ?? '' })) // others may change it meanwhile
  // Day and time as they were planned, with the name of the clock they belong to, which the label
  // of the time field shows.
  const before = plannedStart(atFirst)
  const [form, setForm] = useState({ ...atFirst, ...before })
  // Makes the handler for one field; day and time are written apart and joined again in `save`.
  const write = (key: 'title' | 'description' | 'day' | 'time') => (change: { target: { value: string } }) =>
    setForm({ ...form, [key]: change.target.value })

  const save = () => {
    const { type, day, time } = form
    // An emptied description is sent as such: a missing one would leave the old text.
    const texts = { title: form.title.trim(), description: form.description.trim() }
    // An untouched start keeps its original text. Joining it anew would turn
    // 2026-12-25T20:00:00+07:00 into 2026-12-25T20:00:00, which has lost its offset and would
    // count as a change. If either field was altered, both are joined, as in 2026-12-25 and 21:30
    // to 2026-12-25T21:30:00.
    const startTime = day === before.day && time === before.time ? atFirst.startTime : `${day}T${time}:00`
    // Compared with the copy from the opening and not with the `event` prop, which may have
    // changed in the meantime.
    return onSave(changedIn(atFirst, { ...texts, type, startTime }))
  }

  return (
    <SaveDialog
      title={t('Edit Agenda')}
      confirmLabel={t('Simpan Perubahan')}
      failure={t('Jadwal ini tidak dapat diubah. Mungkin hanya pembuatnya yang boleh.')}
      onClose={onClose}
      onSave={save}
    >
      <TitleField
        label={t('Judul Agenda')}
        value={form.title}
        placeholder={t('Contoh: Rapat Mingguan Developer')}
        onChange={write('title')}
      />
      <FormSelect
        label={t('Tipe Agenda')}
        options={Object.entries(eventKinds).map(([value, { title, icon }]) => ({ value, label: t(title), icon }))}
        value={form.type}
        description={readersOf(form, t)}
        onChange={(type) => isKind(type) && setForm({ ...form, type })}
      />
      <div className={sideBySide}>
        <TextField label={t('Tanggal')} type="date" required value={form.day} onChange={write('day')} />
        <TextField label={withClockName(t('Waktu'), before.clock)} type="time" required value={form.time} onChange={write('time')} />
      </div>
      <TextAreaField
        label={t('Deskripsi (Opsional)')}
        value={form.description}
        placeholder={t('Tuliskan catatan singkat...')}
        onChange={write('description')}
      />
    </SaveDialog>
  )
}
