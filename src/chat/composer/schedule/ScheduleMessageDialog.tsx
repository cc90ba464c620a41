/*
 * Asks for a moment and a text and hands both to `onSchedule`, in a dialog whose open state
 * belongs to the parent. The outer component holds the time last chosen, while the form holds what
 * is being edited. On submit the time is checked against the clock first. Then the handler's
 * answer decides: a complaint is displayed and the dialog stays, no complaint lets it close.
 */
import dayjs from 'dayjs'
import { CalendarClock } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import { Button } from '@/ui/Button'
import { Dialog, DialogContent, DialogDescription, DialogFooter, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { useOpening } from '@/ui/forms/useOpening'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { localDateTime } from '../../sending/localDateTime'
import { useTranslation } from '../texts'

type ScheduleMessageDialogProps = {
  open: boolean
  onOpenChange(isOpen: boolean): void
  /** The composer's text when the dialog opens. */
  readText(): string
  /** Answers why the message could not be put into the calendar. */
  onSchedule(moment: Date, text: string): Promise<string | undefined>
}

/**
 * `hour(9)` leaves the minutes as they are, so `startOf('hour')` has to cut them: the 4th at 23:40
 * becomes the 5th at 09:00.
 */
const tomorrowAtNine = () => localDateTime(dayjs().add(1, 'day').hour(9).startOf('hour'))

/** The chosen time outlives the dialog until it has passed; the text comes from the composer each time. */
export function ScheduleMessageDialog({ open, onOpenChange, ...form }: ScheduleMessageDialogProps) {
  const { t } = useTranslation()
  // Kept here and not in the form, whose state goes when it unmounts.
  const [lastTime, setLastTime] = useState(tomorrowAtNine)
  return (
    <Dialog open={open} onOpenChange={onOpenChange}>
      <DialogContent>
        <DialogHeader>
          <DialogTitle className="flex items-center gap-2">
            <CalendarClock aria-hidden className="size-4.5 text-link" />
            {t('Catat di kalender')}
          </DialogTitle>
          <DialogDescription>{t('Pesan ini akan dicatat di kalender. Anda sendiri yang mengirimnya.')}</DialogDescription>
        </DialogHeader>
        <ScheduleForm {...form} lastTime={lastTime} onChangeTime={setLastTime} onClose={() => onOpenChange(false)} />
      </DialogContent>
    </Dialog>
  )
}

type ScheduleFormProps = Pick<ScheduleMessageDialogProps, 'readText' | 'onSchedule'> & {
  lastTime: string
  onChangeTime(time: string): void
  onClose(): void
}

function ScheduleForm({ lastTime, onChangeTime, readText, onSchedule, onClose }: ScheduleFormProps) {
  const { t } = useTranslation()
  // Read once when the form mounts. What is edited here afterwards isn't written back to the
  // composer.
  const [text, setText] = useState(readText)
  const [earliest] = useState(() => localDateTime(Date.now()))
  // Compared as text, which works because the parts run from year to minute in fixed widths:
  // "2026-01-05T13:00" comes after "2026-01-05T09:00". A time equal to the present minute counts
  // as passed.
  const [time, setTime] = useState(() => (lastTime > earliest ? lastTime : tomorrowAtNine()))
  const [isBusy, setBusy] = useState(false)
  const [failure, setFailure] = useState<string>()
  const noteOpening = useOpening()

  const submit = async (event: FormEvent) => {
    event.preventDefault()
    const moment = new Date(time)
    // `min` stays at the minute the form began with, so a form left open for long may hold a time
    // that has passed since.
    if (moment.getTime() <= Date.now()) return setFailure(t('Pilih waktu yang akan datang'))
    setBusy(true)
    // Taken before the wait and asked after it, because the dialog may have been closed by the
    // time the answer comes.
    const isStillOpen = noteOpening()
    const complaint = await onSchedule(moment, text.trim())
    setBusy(false)
    // A success clears an earlier complaint too.
    setFailure(complaint)
    if (!complaint && isStillOpen()) onClose()
  }

  return (
    <form onSubmit={submit} className="mt-4 gap-4">
      <TextField
        label={t('Tanggal & Waktu')}
        type="datetime-local"
        required
        min={earliest}
        value={time}
        onChange={({ target }) => {
          setTime(target.value)
          onChangeTime(target.value)
        }}
      />
      <TextAreaField
        label={t('Isi Pesan Terjadwal')}
        required
        rows={3}
        value={text}
        placeholder={t('Tulis pesan yang akan dikirim nanti...')}
        onChange={(event) => setText(event.target.value)}
      />
      <FormProblem isPlain text={failure} />
      <DialogFooter className="mt-1">
        <Button type="button" variant="secondary" onClick={onClose}>
          {t('Batal')}
        </Button>
        <Button type="submit" loading={isBusy}>
          {t('Catat di kalender')}
        </Button>
      </DialogFooter>
    </form>
  )
}
