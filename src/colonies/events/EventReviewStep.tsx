/*
 * Shows the filled-in draft as a card: start, topic, description if it holds more than white
 * space, and place. It reads the draft and changes nothing. The icon, the place text and the
 * sentence below the card all follow from the one choice between voice and external.
 */
import { MapPin, Volume2 } from 'lucide-react'
import { Card } from '@/ui/Card'
import { withPlannedHour } from '@/ui/eventStart'
import { showDate } from '@/ui/translation/dates'
import { type EventStepProps, startOf } from './eventDraft'
import { useTranslation } from './texts'

export function EventReviewStep({ draft, voiceChannels }: EventStepProps) {
  const { t } = useTranslation()
  const isVoice = draft.place === 'voice'
  const Place = isVoice ? Volume2 : MapPin
  // The same function gives plan its start time, so the preview and the planned event agree.
  const start = startOf(draft)
  // Undefined when no listed channel has the draft's id. The card then shows no place name, and
  // the sentence below gets an empty name instead.
  const voiceChannel = voiceChannels.find(({ id }) => id === draft.voiceChannelId)
  return (
    <>
      <Card className="space-y-2 bg-field p-4">
        <p className="text-xs font-semibold text-link">
          {withPlannedHour(showDate(start.startTime, 'dddd, D MMMM YYYY [@] HH:mm', t), start, t)}
        </p>
        <h3 className="text-base/5 font-semibold wrap-anywhere">{draft.topic}</h3>
        {draft.description.trim() && <p className="text-sm whitespace-pre-line text-soft wrap-anywhere">{draft.description}</p>}
        <p className="flex items-center gap-1.5 text-xs text-quiet">
          <Place aria-hidden className="size-3.5 shrink-0" />
          <span className="wrap-anywhere">{isVoice ? voiceChannel?.name : draft.location}</span>
        </p>
      </Card>
      <p className="text-center text-xs/4.5 text-quiet">
        {isVoice
          ? t('Siapa pun yang melihat {{channel}} menemukan event ini di kalendernya.', { channel: voiceChannel?.name ?? '' })
          : t('Anggota menemukan event ini di kalender mereka.')}
      </p>
    </>
  )
}
