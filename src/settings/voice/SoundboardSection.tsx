/*
 * Draws the soundboard volume and the choice of an entrance sound, with a colony to go with it.
 * The values come from the call choices and each control writes its own field back through change.
 * Picking a sound also plays it, and the link below the select plays the stored one again; both go
 * through the same lookup from id to sound.
 */
import { playCallSoundPreview } from '@/core/playCallSoundPreview'
import { realColonies } from '@/core/realColonies'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { FormSelect } from '@/ui/FormSelect'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { LearnMore } from '../dialog/LearnMore'
import { ENTRANCE_SOUNDS } from './callSounds'
import { useTranslation } from './texts'
import type { CallChoicesGroup } from './useCallChoices'

export function SoundboardSection({ choices: { values, change } }: { choices: CallChoicesGroup }) {
  const { t } = useTranslation()
  const colonies = realColonies(useWhereabouts().colonies)
  // True when no current colony has the stored id, which covers a colony that is gone, the value
  // all, and an empty colony list. The select then shows all, but the stored id is left as it is.
  // With colonies a and b and c stored, all is shown; if c turns up in the list again, it is shown
  // again.
  const hasLeft = colonies.every(({ id }) => id !== values.entranceServer)
  // Gives undefined both for an unknown id and for an entry that has no sound. The preview link is
  // disabled in exactly these cases, and play does nothing.
  const soundOf = (id: string) => ENTRANCE_SOUNDS.find((one) => one.id === id)?.sound
  const play = (id: string) => {
    const sound = soundOf(id)
    if (sound) playCallSoundPreview(sound)
  }
  return (
    <SettingsSection id="voice-soundboard" title={t('Soundboard')}>
      <SliderRow
        label={t('Soundboard Volume')}
        hint={
          <>
            {t('Control how loud sounds are for you personally.')}{' '}
            <LearnMore label={t('Learn more about Soundboard volume.')}>
              {t('Volume papan suara hanya memengaruhi yang Anda dengar, bukan pengguna lain.')}
            </LearnMore>
          </>
        }
        value={values.soundboardVolume}
        min={0}
        max={100}
        format={(value) => `${value}%`}
        onSettle={(soundboardVolume) => change({ soundboardVolume })}
      />
      <SettingsGroup title={t('Entrance Sounds')} isKept className="@container">
        <div className="grid gap-x-6 gap-y-3 @lg:grid-cols-2">
          <FormSelect
            label={t('Pilih Colony')}
            options={[{ value: 'all', label: t('All Servers') }, ...colonies.map(({ id, name }) => ({ value: id, label: name }))]}
            value={hasLeft ? 'all' : values.entranceServer}
            onValueChange={(entranceServer) => change({ entranceServer })}
          />
          <FormSelect
            label={t('Choose a sound')}
            options={ENTRANCE_SOUNDS.map(({ id, label }) => ({ value: id, label: t(label) }))}
            value={values.entranceSound}
            onValueChange={(entranceSound) => {
              // The new id is passed to play directly, because values in this handler still
              // belongs to the render before the change and would give the previous sound.
              change({ entranceSound })
              play(entranceSound)
            }}
            description={
              <Button
                variant="link"
                size="xs"
                className="-my-1 px-0"
                disabled={!soundOf(values.entranceSound)}
                onClick={() => play(values.entranceSound)}
              >
                {t('Preview Sound')}
              </Button>
            }
          />
        </div>
      </SettingsGroup>
    </SettingsSection>
  )
}
