/*
 * Renders the wizard step that settles where an event takes place. Two radio cards switch the
 * draft's place between voice and external, and that choice decides which field appears below: a
 * channel picker or a free text. The two fields write to separate parts of the draft, so switching
 * back and forth loses neither entry; plan later takes the one that fits the place.
 */
import { type LucideIcon, MapPin, Radio as StageIcon, Volume2 } from 'lucide-react'
import { useId } from 'react'
import { Radio } from '@/ui/Radio'
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@/ui/Select'
import { TextField } from '@/ui/TextField'
import { TYPOGRAPHY } from '@/ui/tokens'
import type { EventStepProps } from './eventDraft'
import { useTranslation } from './texts'

export function EventLocationStep({ draft, change, voiceChannels }: EventStepProps) {
  const { t } = useTranslation()
  // Place has just two values, so one flag serves both cards and the field below. A third place
  // would need its own comparison, as !isVoice would cover it together with external.
  const isVoice = draft.place === 'voice'
  return (
    <>
      <fieldset className="space-y-2">
        <legend className="sr-only">{t('Location')}</legend>
        <PlaceChoice
          icon={Volume2}
          title={t('Voice Channel atau Panggung')}
          hint={t('Hang out with voice, video, screenshare, and Go Live.')}
          isChosen={isVoice}
          onChoose={() => change({ place: 'voice' })}
        />
        <PlaceChoice
          icon={MapPin}
          title={t('Somewhere Else')}
          hint={t('Text channel, external link, or in-person location.')}
          isChosen={!isVoice}
          onChoose={() => change({ place: 'external' })}
        />
      </fieldset>
      {isVoice ? (
        <VoiceChannelField draft={draft} change={change} voiceChannels={voiceChannels} />
      ) : (
        <TextField
          label={t('Enter a location')}
          required
          autoFocus
          maxLength={200}
          placeholder={t('Add a location, link, or something.')}
          value={draft.location}
          onChange={({ target }) => change({ location: target.value })}
        />
      )}
    </>
  )
}

/**
 * The picker works with channel ids, and newDraft has already chosen the first channel if there is
 * one. With no channels a disabled row explains the empty list; it can't be picked, so its value
 * 'none' doesn't get into the draft.
 */
function VoiceChannelField({ draft, change, voiceChannels }: EventStepProps) {
  const { t } = useTranslation()
  // The label stands beside the select instead of around it, so the two are tied by an id that is
  // unique on the page.
  const id = useId()
  return (
    <div>
      <label htmlFor={id} className={TYPOGRAPHY.LABEL_INPUT}>
        {t('Select a channel')}
      </label>
      <Select value={draft.voiceChannelId} onValueChange={(voiceChannelId) => change({ voiceChannelId })}>
        <SelectTrigger id={id}>
          <SelectValue placeholder={t('Pilih Voice Channel')} />
        </SelectTrigger>
        <SelectContent>
          {voiceChannels.map((channel) => (
            <SelectItem
              key={channel.id}
              value={channel.id}
              icon={channel.type === 'stage' ? <StageIcon aria-hidden /> : <Volume2 aria-hidden />}
            >
              {channel.name}
            </SelectItem>
          ))}
          {voiceChannels.length === 0 && (
            <SelectItem value="none" disabled>
              {t('Tidak ada voice channel')}
            </SelectItem>
          )}
        </SelectContent>
      </Select>
    </div>
  )
}

type PlaceChoiceProps = { icon: LucideIcon; title: string; hint: string; isChosen: boolean; onChoose(): void }

/**
 * The label wraps the radio, so a click anywhere on the card chooses it. The shared name
 * event-place joins both radios into one group. The focus outline is drawn around the whole card,
 * which is why the radio gives up its own.
 */
function PlaceChoice({ icon: Icon, title, hint, isChosen, onChoose }: PlaceChoiceProps) {
  return (
    <label className="flex min-h-14 cursor-pointer items-center gap-3 rounded-lg border border-line px-3 py-2 outline-focus -outline-offset-1 transition-colors hover:bg-hover has-checked:border-primary/60 has-checked:bg-tint has-focus-visible:outline-2">
      <Icon aria-hidden className="size-5 shrink-0 text-quiet" strokeWidth={1.75} />
      <span className="min-w-0 flex-1">
        <span className="block text-sm font-medium">{title}</span>
        <span className="block text-xs text-quiet">{hint}</span>
      </span>
      <Radio name="event-place" checked={isChosen} onChange={onChoose} className="outline-none" />
    </label>
  )
}
