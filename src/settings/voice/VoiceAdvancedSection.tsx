/*
 * Draws the diagnostic settings of the voice and video page and the button that resets the whole
 * page. The diagnostic rows write to the call choices, like the other sections. A reset spans two
 * owners: the parent restores what it holds through onReset, and this section puts the call
 * choices back itself, then shows a note.
 */
import { useState } from 'react'
import { type CallChoices, defaultCallChoices } from '@/calls/devices/callChoices'
import { Button } from '@/ui/Button'
import { SavedNote } from '@/ui/settings-shell/SavedNote'
import { SelectRow } from '@/ui/settings-shell/SelectRow'
import { SettingRow } from '@/ui/settings-shell/SettingRow'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { Expander } from '../dialog/Expander'
import { useTranslation } from './texts'
import type { CallChoicesGroup } from './useCallChoices'

type Rows = SwitchSetting<CallChoices>[]

/**
 * Kept apart from the network switches because the audio subsystem select is drawn between the two
 * lists.
 */
const logging: Rows = [{ key: 'debugLogging', label: 'Debug Logging', hint: 'Mencatat log koneksi WebRTC secara detail ke console' }]
const network: Rows = [
  { key: 'webrtcQos', label: 'WebRTC High Priority QoS', hint: 'Mengaktifkan DSCP Expedited Forwarding packet tagging' },
  {
    key: 'diagnosticPacketCapture',
    label: 'Diagnostic Packet Capture',
    hint: 'Simpan dump statistik RTC untuk investigasi masalah jaringan',
  },
]

/**
 * onReset has to cover what lies outside the call choices, because this section can only restore
 * those.
 */
type VoiceAdvancedSectionProps = { choices: CallChoicesGroup; onReset(): void }

export function VoiceAdvancedSection({ choices, onReset }: VoiceAdvancedSectionProps) {
  const { t } = useTranslation()
  // Nothing sets this back to false, so the note stays until the section is unmounted, even if a
  // setting is changed after the reset.
  const [isReset, setIsReset] = useState(false)
  const { values, change } = choices
  const reset = () => {
    onReset()
    // The other handlers pass change a single field, but this one passes the full set of defaults.
    // The group is shared with the other sections, so their choices, such as the silenced sounds
    // or the video background, are put back with it and not only the rows above.
    change(defaultCallChoices)
    setIsReset(true)
  }
  return (
    <SettingsSection id="voice-advanced" title={t('Advanced')}>
      <Expander label={t('Show Diagnostic Settings')} isKept>
        <SwitchRows settings={choices} rows={logging} />
        <SelectRow
          label={t('Audio Subsystem')}
          options={[
            { value: 'standard', label: t('Standard (Recommended)') },
            { value: 'legacy', label: t('Legacy Audio Stack') },
            { value: 'experimental', label: t('Experimental Low-Latency') },
          ]}
          value={values.audioSubsystem}
          onChange={(audioSubsystem) => change({ audioSubsystem })}
        />
        <SwitchRows settings={choices} rows={network} />
      </Expander>
      <SettingRow label={t('Reset all Voice & Video settings')} hint={t('Return to the default set of Voice & Video settings.')}>
        <Button variant="outline" size="sm" className="text-danger-text" onClick={reset}>
          {t('Reset')}
        </Button>
      </SettingRow>
      {isReset && <SavedNote>{t('Semua pengaturan Suara & Video kembali ke awal')}</SavedNote>}
    </SettingsSection>
  )
}
