/*
 * Lists the call sounds, each with a switch and a preview link. The main ones are in view, the
 * rest sit in an expander, and both groups are drawn by the same rows over one shared list of
 * silenced keys. What is stored is the sounds that are off, so a sound missing from the list is
 * on.
 */
import { playCallSoundPreview } from '@/core/playCallSoundPreview'
import { Button } from '@/ui/Button'
import { LeadRow } from '@/ui/settings-shell/LeadRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { Expander } from '../dialog/Expander'
import { RelatedSettings } from '../dialog/RelatedSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { mainSounds, VOICE_SOUND_EFFECTS } from './callSounds'
import { useTranslation } from './texts'
import type { CallChoicesGroup } from './useCallChoices'

export function SoundsSection({ choices, onNavigateSection }: PageProps & { choices: CallChoicesGroup }) {
  const { t } = useTranslation()
  // The expander's count is the length of the very list it unfolds, so the label follows when
  // sounds are added or taken out.
  return (
    <SettingsSection id="voice-sounds" title={t('Sounds')}>
      <SoundRows sounds={mainSounds} choices={choices} />
      <Expander
        label={t('Tampilkan {{count}} suara lain', { count: VOICE_SOUND_EFFECTS.length })}
        hint={t('Camera On, Camera Off, Voice Disconnected, and more')}
      >
        <SoundRows sounds={VOICE_SOUND_EFFECTS} choices={choices} />
      </Expander>
      <RelatedSettings>
        <LeadRow
          label={t('Notifications')}
          hint={t('Enable/disable sounds for new messages.')}
          onClick={() => onNavigateSection('notifications-sounds')}
        />
      </RelatedSettings>
    </SettingsSection>
  )
}

type SoundRowsProps = { sounds: typeof mainSounds; choices: CallChoicesGroup }

function SoundRows({ sounds, choices: { values, change } }: SoundRowsProps) {
  const { t } = useTranslation()
  // Filtering the full stored list, not just this group's sounds, keeps what was silenced in the
  // other group. Taking the key out before adding it also prevents duplicates. With a and b
  // silenced, switching a on leaves b; switching c off gives a, b, c.
  const others = (key: string) => values.silentSounds.filter((one) => one !== key)
  return sounds.map(({ key, label }) => (
    <SwitchRow
      key={key}
      label={t(label)}
      hint={
        <Button variant="link" size="xs" className="px-0" onClick={() => playCallSoundPreview(key)}>
          {t('Preview Sound')}
        </Button>
      }
      checked={!values.silentSounds.includes(key)}
      onChange={(isOn) => change({ silentSounds: isOn ? others(key) : [...others(key), key] })}
    />
  ))
}
