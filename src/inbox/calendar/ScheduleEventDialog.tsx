import { Volume2 } from 'lucide-react'
import { type FormEvent, useId, useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { CalendarEvent, Channel, Colony } from '@/core/records'
import type { NewCalendarEvent } from '@/core/services/calendarApi'
import { DialogShell } from '@/ui/DialogShell'
import { FormProblem } from '@/ui/FormProblem'
import { FormSelect } from '@/ui/FormSelect'
import { Textarea } from '@/ui/Textarea'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import { useTranslation } from '@/ui/translation/useTranslation'
import { withClockName } from './clockName'

type ScheduleEventDialogProps = {
  isOpen: boolean
  onOpenChange(isOpen: boolean): void
  colonies: Colony[]
  channels: Channel[]
  /** Answers null when the event was not taken. */
  onCreateEvent(event: NewCalendarEvent): Promise<CalendarEvent | null>
  /** The day that the form begins with, written like 2026-12-31. */
  defaultDate: string
}

const noTexts = { title: '', description: '' }

/** Stays mounted while it is closed: what was written is still there at the next opening. The texts go once the event is planned. */
export function ScheduleEventDialog({ isOpen, onOpenChange, colonies, channels, onCreateEvent, defaultDate }: ScheduleEventDialogProps) {
  const { t } = useTranslation()
  const descriptionId = useId()
  const [texts, setTexts] = useState(noTexts)
  const [picked, setPicked] = useState({ date: defaultDate, insteadOf: defaultDate })
  const [time, setTime] = useState('14:00')
  const [chosenColonyId, setChosenColonyId] = useState('')
  const [chosenChannelId, setChosenChannelId] = useState('')
  const [isSaving, setIsSaving] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)

  const colony = colonies.find(({ id }) => id === chosenColonyId) ?? colonies[0] ?? { id: homeColonyId, name: t('Komunitas Quorvane') }
  const rooms = channels.filter(({ type, colonyId }) => type === 'voice' && (colonyId || homeColonyId) === colony.id)
  const room = rooms.find(({ id }) => id === chosenChannelId)
  const date = picked.insteadOf === defaultDate ? picked.date : defaultDate
  const title = texts.title.trim()
  const description = texts.description.trim()

  const submit = async (event: FormEvent) => {
    event.preventDefault()
    if (!title || isSaving) return
    setIsSaving(true)
    const created = await onCreateEvent({
      title,
      ...(description && { description }),
      startTime: `${date}T${time}:00`,
      type: 'meeting',
      colonyId: colony.id,
      hubName: colony.name,
      ...(room && { channelId: room.id }),
      channelName: room?.name ?? t('General Voice'),
      status: 'scheduled',
    })
    setIsSaving(false)
    setHasFailed(created === null)
    if (created === null) return
    setTexts(noTexts)
    onOpenChange(false)
  }

  return (
    <DialogShell
      open={isOpen}
      onOpenChange={onOpenChange}
      title={t('Jadwalkan Acara / Meeting')}
      description={t('Rencanakan panggilan suara atau pertemuan komunitas dengan rekan tim')}
      onSubmit={submit}
      confirmLabel={t('Simpan Jadwal')}
      isLoading={isSaving}
      bodyClassName="space-y-4"
    >
      <TextField
        label={t('Judul Acara / Meeting *')}
        required
        maxLength={200}
        value={texts.title}
        placeholder={t('Contoh: Sprint Planning Minggu 4')}
        onChange={({ target }) => setTexts({ ...texts, title: target.value })}
      />
      <div className="grid grid-cols-2 gap-3">
        <TextField
          label={t('Tanggal')}
          type="date"
          required
          value={date}
          onChange={({ target }) => setPicked({ date: target.value, insteadOf: defaultDate })}
        />
        <TextField label={withClockName(t('Waktu'))} type="time" required value={time} onChange={({ target }) => setTime(target.value)} />
        <FormSelect
          label={t('Pilih Server / Komunitas')}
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
      <div>
        <label htmlFor={descriptionId} className={TYPOGRAPHY.LABEL_INPUT}>
          {t('Deskripsi / Agenda Pembahasan')}
        </label>
        <Textarea
          id={descriptionId}
          value={texts.description}
          placeholder={t('Tuliskan topik agenda meeting yang akan dibahas...')}
          onChange={({ target }) => setTexts({ ...texts, description: target.value })}
        />
      </div>
      <FormProblem text={hasFailed ? t('Jadwal ini tidak dapat disimpan. Coba lagi sebentar lagi.') : ''} />
    </DialogShell>
  )
}
