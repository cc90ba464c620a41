/*
 * Renders the wizard step that takes an event's topic, start date, start time and description. It
 * holds no state of its own: each field shows a value of the draft and hands its new text to
 * change as a patch of one field. The label of the time field is worked out from the draft's date
 * and time on each render, so it follows both inputs.
 */
import { plannedStart, withClockName } from '@/ui/eventStart'
import { sideBySide } from '@/ui/forms/sideBySide'
import { TextAreaField } from '@/ui/TextAreaField'
import { TextField } from '@/ui/TextField'
import { type EventStepProps, startOf } from './eventDraft'
import { useTranslation } from './texts'

export function EventInfoStep({ draft, change }: EventStepProps) {
  // Spaces around the topic and the description stay in the draft while someone types; plan trims
  // them when the event is made, so ' Rapat ' is sent as 'Rapat'.
  const { t } = useTranslation()
  return (
    <>
      <TextField
        label={t('Event Topic')}
        required
        autoFocus
        maxLength={200}
        placeholder={t('Judul acara komunitas...')}
        value={draft.topic}
        onChange={({ target }) => change({ topic: target.value })}
      />
      <div className={sideBySide}>
        <TextField
          label={t('Start Date')}
          type="date"
          required
          value={draft.date}
          onChange={({ target }) => change({ date: target.value })}
        />
        <TextField
          label={withClockName(t('Start Time'), plannedStart(startOf(draft)).clock)}
          type="time"
          required
          value={draft.time}
          onChange={({ target }) => change({ time: target.value })}
        />
      </div>
      <TextAreaField
        label={t('Description')}
        rows={3}
        maxLength={2000}
        placeholder={t('Apa yang akan dilakukan dalam acara ini? Berikan rincian singkat...')}
        value={draft.description}
        onChange={({ target }) => change({ description: target.value })}
      />
    </>
  )
}
