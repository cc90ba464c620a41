/*
 * Collects the details of a new meeting and hands them to onCreateEvent. The fields hold just what
 * the user entered: date and time fall back to a proposal, and colony and room are looked up again
 * in the current lists on each render. From these the event is built before anything is saved, so
 * that the note on who will read it matches what would be sent. The texts are emptied after a
 * successful save and kept after a refusal.
 */
import { Volume2 } from 'lucide-react'
import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { CalendarEvent, Channel, Colony } from '@/core/records'
import { isRefused, type Refused } from '@/core/services/answers'
import type { NewCalendarEvent } from '@/core/services/calendarApi'
import { ownTimeZone } from '@/core/timeZone'
import { plannedStart, withClockName } from '@/ui/eventStart'
import { FormSelect } from '@/ui/FormSelect'
import { SaveDialog, TitleField } from '@/ui/forms/SaveDialog'
import { sideBySide } from '@/ui/forms/sideBySide'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { useTranslation } from '../texts'
import { proposedStart } from './proposedStart'
import { readersOf } from './readersOf'

type ScheduleEventDialogProps = {
  isOpen: boolean
  onOpenChange(isOpen: boolean): void
  colonies: Colony[]
  channels: Channel[]
  onCreateEvent(event: NewCalendarEvent): Promise<CalendarEvent | Refused>
  /** The day that the form begins with, written like 2026-12-31. */
  defaultDate: string
}

/** Without a colony an event is one's own: nobody tells others of it by leaving a field as it stands. */
const nothing = { title: '', description: '', colonyId: homeColonyId, channelId: '' }

/** Stays mounted while it is closed: what was written is still there at the next opening, until the event is planned. */
export function ScheduleEventDialog({ isOpen, onOpenChange, colonies, channels, onCreateEvent, defaultDate }: ScheduleEventDialogProps) {
  const { t } = useTranslation()
  const [form, setForm] = useState(nothing)
  // The moment of the last opening. The proposal is reckoned from it, so it does not shift while
  // the form is being filled in.
  const [opening, setOpening] = useState({ isOpen, now: new Date() })
  // Set during rendering, so that React renders again before anything with the old moment reaches
  // the screen. The comparison is needed: without it each render would set the state again and
  // never come to an end.
  if (opening.isOpen !== isOpen) setOpening({ isOpen, now: new Date() })
  const proposed = proposedStart(defaultDate, opening.now)
  // A picked date counts just as long as the calendar stays on the day it was picked for. With
  // 2027-01-05 picked while 2026-12-31 was selected, selecting 2027-01-02 drops it and the
  // proposal for that day takes over.
  const [picked, setPicked] = useState({ date: '', insteadOf: defaultDate })
  // Empty means that nothing was picked, and clearing the field brings the proposed time back.
  const [pickedTime, setPickedTime] = useState('')

  // Falls back to no colony if the chosen one is no longer in the list, so the event cannot name a
  // colony the select does not offer.
  const colony = colonies.find(({ id }) => id === form.colonyId) ?? { id: homeColonyId, name: '' }
  // A channel without a colonyId counts as one of the home colony.
  const rooms = channels.filter(({ type, colonyId }) => type === 'voice' && (colonyId || homeColonyId) === colony.id)
  // Looked up among the rooms of the chosen colony: a channel that has vanished from them is left
  // out of the event and not sent by its old id.
  const room = rooms.find(({ id }) => id === form.channelId)
  const date = (picked.insteadOf === defaultDate && picked.date) || proposed.day
  const time = pickedTime || proposed.time
  // Asked for the chosen date and not for today, since the name of a clock can change between
  // summer and winter.
  const { clock } = plannedStart({ startTime: `${date}T${time}`, timeZone: ownTimeZone() })
  const description = form.description.trim()

  // Optional parts are spread in, so the key is absent when there is no description or room. The
  // start is joined as local time without an offset: 2026-12-31 and 14:00 give
  // 2026-12-31T14:00:00.
  const event: NewCalendarEvent = {
    title: form.title.trim(),
    ...(description && { description }),
    startTime: `${date}T${time}:00`,
    type: 'meeting',
    colonyId: colony.id,
    hubName: colony.name,
    ...(room && { channelId: room.id, channelName: room.name }),
    status: 'scheduled',
  }

  const save = async () => {
    const created = await onCreateEvent(event)
    // Each keystroke makes a new form object, so being the same object means that nothing was
    // written since the save began. A text begun in the meantime is kept.
    if (!isRefused(created)) setForm((latest) => (latest === form ? nothing : latest)) // else the next event is being written
    return created
  }

  return (
    <SaveDialog
      open={isOpen}
      onClose={() => onOpenChange(false)}
      title={t('Jadwalkan Acara / Meeting')}
      description={t('Rencanakan panggilan suara atau pertemuan komunitas dengan rekan tim')}
      onSave={save}
      failure={t('Jadwal ini tidak dapat disimpan. Coba lagi sebentar lagi.')}
      confirmLabel={t('Simpan Jadwal')}
    >
      <TitleField
        label={t('Judul Acara / Meeting *')}
        value={form.title}
        placeholder={t('Contoh: Sprint Planning Minggu 4')}
        onChange={({ target }) => setForm({ ...form, title: target.value })}
      />
      <div className={sideBySide}>
        <TextField
          label={t('Tanggal')}
          type="date"
          required
          value={date}
          onChange={({ target }) => setPicked({ date: target.value, insteadOf: defaultDate })}
        />
        <TextField
          label={withClockName(t('Waktu'), clock)}
          type="time"
          required
          value={time}
          onChange={({ target }) => setPickedTime(target.value)}
        />
        <FormSelect
          label={t('Pilih Colony / Komunitas')}
          options={[{ value: homeColonyId, label: t('Tanpa colony') }, ...colonies.map(({ id, name }) => ({ value: id, label: name }))]}
          value={colony.id}
          description={readersOf(event, t)}
          onChange={(colonyId) => setForm({ ...form, colonyId, channelId: '' })}
        />
        {colony.id !== homeColonyId && (
          <FormSelect
            label={t('Saluran Suara (Voice)')}
            placeholder={t('Pilih Saluran...')}
            options={
              rooms.length > 0
                ? rooms.map(({ id, name }) => ({ value: id, label: name, icon: Volume2 }))
                : [{ value: 'none', label: t('Tidak ada saluran suara'), disabled: true }]
            }
            value={room?.id ?? ''}
            onChange={(channelId) => setForm({ ...form, channelId })}
          />
        )}
      </div>
      <TextAreaField
        label={t('Deskripsi / Agenda Pembahasan')}
        value={form.description}
        placeholder={t('Tuliskan topik agenda meeting yang akan dibahas...')}
        onChange={({ target }) => setForm({ ...form, description: target.value })}
      />
    </SaveDialog>
  )
}
