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

type ScheduleEventDialogProps = {
  isOpen: boolean
  onOpenChange(isOpen: boolean): void
  colonies: Colony[]
  channels: Channel[]
  onCreateEvent(event: NewCalendarEvent): Promise<CalendarEvent | Refused>
  /** The day that the form begins with, written like 2026-12-31. */
  defaultDate: string
}

const noTexts = { title: '', description: '' }

/** Stays mounted while it is closed: what was written is still there at the next opening. The texts go once the event is planned. */
export function ScheduleEventDialog({ isOpen, onOpenChange, colonies, channels, onCreateEvent, defaultDate }: ScheduleEventDialogProps) {
  const { t } = useTranslation()
  const [texts, setTexts] = useState(noTexts)
  const [picked, setPicked] = useState({ date: defaultDate, insteadOf: defaultDate })
  const [time, setTime] = useState('14:00')
  const [chosenColonyId, setChosenColonyId] = useState('')
  const [chosenChannelId, setChosenChannelId] = useState('')

  const colony = colonies.find(({ id }) => id === chosenColonyId) ?? colonies[0] ?? { id: homeColonyId, name: t('Komunitas Quorvane') }
  const rooms = channels.filter(({ type, colonyId }) => type === 'voice' && (colonyId || homeColonyId) === colony.id)
  const room = rooms.find(({ id }) => id === chosenChannelId)
  const date = picked.insteadOf === defaultDate ? picked.date : defaultDate
  const { clock } = plannedStart({ startTime: `${date}T${time}`, timeZone: ownTimeZone() })
  const description = texts.description.trim()

  const save = async () => {
    const created = await onCreateEvent({
      title: texts.title.trim(),
      ...(description && { description }),
      startTime: `${date}T${time}:00`,
      type: 'meeting',
      colonyId: colony.id,
      hubName: colony.name,
      ...(room && { channelId: room.id }),
      channelName: room?.name ?? t('General Voice'),
      status: 'scheduled',
    })
    if (!isRefused(created)) setTexts((latest) => (latest === texts ? noTexts : latest)) // else the next event is being written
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
        value={texts.title}
        placeholder={t('Contoh: Sprint Planning Minggu 4')}
        onChange={({ target }) => setTexts({ ...texts, title: target.value })}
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
          onChange={({ target }) => setTime(target.value)}
        />
        <FormSelect
          label={t('Pilih Colony / Komunitas')}
          placeholder={t('Pilih Colony...')}
          options={(colonies.length > 0 ? colonies : [colony]).map(({ id, name }) => ({ value: id, label: name }))}
          value={colony.id}
          onChange={(id) => {
            setChosenColonyId(id)
            setChosenChannelId('')
          }}
        />
        <FormSelect
          label={t('Saluran Suara (Voice)')}
          placeholder={t('Pilih Saluran...')}
          options={
            rooms.length > 0
              ? rooms.map(({ id, name }) => ({ value: id, label: name, icon: Volume2 }))
              : [{ value: 'none', label: t('Tidak ada saluran suara'), disabled: true }]
          }
          value={room?.id ?? ''}
          onChange={setChosenChannelId}
        />
      </div>
      <TextAreaField
        label={t('Deskripsi / Agenda Pembahasan')}
        value={texts.description}
        placeholder={t('Tuliskan topik agenda meeting yang akan dibahas...')}
        onChange={({ target }) => setTexts({ ...texts, description: target.value })}
      />
    </SaveDialog>
  )
}
