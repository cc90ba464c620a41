/*
 * Draws the voice part of the page: microphone and speaker with their volumes, the microphone
 * test, the input profile and the processing switches. Most controls read a field of the voice
 * settings and write it back with updateSetting. The advanced switches work on the call choices
 * instead, and push to talk has its own hook, which supplies the keys, the problem text and the
 * function that turns it on or off. The test and the sensitivity bar follow the same live
 * microphone level, so a running test moves both.
 */
import type { CallChoices } from '@/calls/devices/callChoices'
import type { useVoiceSettings } from '@/calls/devices/useVoiceSettings'
import { ChoiceCards } from '@/ui/settings-shell/ChoiceCards'
import { SettingsGroup } from '@/ui/settings-shell/SettingsGroup'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { SwitchRow } from '@/ui/settings-shell/SwitchRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { Expander } from '../dialog/Expander'
import { DeviceSelect } from './DeviceSelect'
import { MicrophoneTest } from './MicrophoneTest'
import { SensitivityBar } from './SensitivityBar'
import { useTranslation } from './texts'
import type { CallChoicesGroup } from './useCallChoices'
import type { usePushToTalk } from './usePushToTalk'

/**
 * These keys belong to the call choices, not to the voice settings that the switches above them
 * use. A row whose key is a voice setting would therefore have to be a SwitchRow with
 * updateSetting.
 */
const advanced: SwitchSetting<CallChoices>[] = [
  { key: 'hasAutomaticGain', label: 'Automatic Gain Control', hint: 'Menstabilkan volume mikrofon secara dinamis' },
  { key: 'hasAdvancedVoiceActivity', label: 'Advanced Voice Activity', hint: 'Pendeteksian aktivitas suara cerdas' },
  {
    key: 'bypassesSystemAudio',
    label: 'Bypass System Audio Input Processing',
    hint: 'Langsung memproses audio mentah tanpa filter OS',
  },
  {
    key: 'hasVoicePriority',
    label: 'Quality of Service High Packet Priority',
    hint: 'Memprioritaskan paket suara WebRTC di jaringan router',
  },
]

/**
 * Shared by both volume sliders, whose values run from 0 to 100, so 70 reads as 70%.
 */
const percent = (value: number) => `${value}%`

type VoiceSettingsSectionProps = {
  voice: ReturnType<typeof useVoiceSettings>
  choices: CallChoicesGroup
  /**
   * Comes from the parent, which also turns push to talk off in a reset. Calling the hook again
   * here could leave the section and the reset with separate states.
   */
  pushToTalk: ReturnType<typeof usePushToTalk>
}

export function VoiceSettingsSection({ voice, choices, pushToTalk }: VoiceSettingsSectionProps) {
  const { t } = useTranslation()
  const { settings, updateSetting, audioInputDevices, audioOutputDevices, refreshDevices } = voice
  // Runs whenever the microphone or speaker list is opened. It passes true, which the refresh
  // after a microphone or camera test leaves out. The promise is dropped, so the list opens
  // without waiting and the names come in with a later render.
  const askForNames = () => void refreshDevices(true)
  // Some rows translate between a switch and what is stored. Noise suppression is kept as a word:
  // anything but none shows as on, and switching on writes enhanced, so a different word stored
  // before is not brought back by switching off and on. Push to talk counts as on while its keys
  // are not empty. Its hint drops the second sentence when there are no keys; with V as the key,
  // both sentences appear, joined by a space. The volume sliders write on change as well as on
  // settle, so the setting follows the handle.
  return (
    <SettingsSection id="voice-voice" title={t('Voice')}>
      <div className="@container pt-1">
        <div className="grid gap-x-6 gap-y-1 @lg:grid-cols-2">
          <div>
            <DeviceSelect
              label={t('Microphone')}
              devices={audioInputDevices}
              names={{
                standard: t('Mikrofon bawaan'),
                // Both arguments are filled into the text: place 2 and id ab12 read as Microphone
                // 2 (ab12) in English. The camera list leaves the place out and uses the id alone.
                unnamed: (place, id) => t('Microphone {{place}} ({{id}})', { place, id }),
              }}
              chosen={settings.inputDeviceId}
              onChoose={(deviceId) => updateSetting('inputDeviceId', deviceId)}
              onOpen={askForNames}
            />
            <div className="pt-1.5">
              <SliderRow
                label={t('Microphone Volume')}
                value={settings.inputVolume}
                min={0}
                max={100}
                format={percent}
                onChange={(volume) => updateSetting('inputVolume', volume)}
                onSettle={(volume) => updateSetting('inputVolume', volume)}
              />
            </div>
          </div>
          <div>
            <DeviceSelect
              label={t('Speaker')}
              devices={audioOutputDevices}
              names={{ standard: t('Speaker bawaan'), unnamed: (place, id) => t('Speaker {{place}} ({{id}})', { place, id }) }}
              chosen={settings.outputDeviceId}
              onChoose={(deviceId) => updateSetting('outputDeviceId', deviceId)}
              onOpen={askForNames}
            />
            <div className="pt-1.5">
              <SliderRow
                label={t('Speaker Volume')}
                value={settings.outputVolume}
                min={0}
                max={100}
                format={percent}
                onChange={(volume) => updateSetting('outputVolume', volume)}
                onSettle={(volume) => updateSetting('outputVolume', volume)}
              />
            </div>
          </div>
        </div>
      </div>
      <MicrophoneTest voice={voice} />
      <SettingsGroup title={t('Input Profile')} isKept>
        <ChoiceCards
          label={t('Input Profile')}
          options={[
            {
              value: 'voice-isolation',
              title: t('Voice Isolation'),
              hint: t('Just your beautiful voice: let Quorvane cut through the noise'),
            },
            { value: 'studio', title: t('Studio'), hint: t('Pure audio: open mic with no processing') },
            { value: 'custom', title: t('Custom'), hint: t('Advanced mode: give me all the buttons and dials!') },
          ]}
          value={settings.inputProfile}
          onChange={(profile) => updateSetting('inputProfile', profile)}
        />
        <SwitchRow
          label={t('Automatically Adjust Input Sensitivity')}
          checked={settings.autoSensitivity}
          onChange={(isOn) => updateSetting('autoSensitivity', isOn)}
        />
        <SensitivityBar level={voice.micVolumeLevel} threshold={settings.sensitivityThreshold} />
      </SettingsGroup>
      <SettingsGroup>
        <SwitchRow
          label={t('Noise Suppression')}
          hint={t('Reduces background noise from your microphone.')}
          checked={settings.noiseSuppression !== 'none'}
          onChange={(isOn) => updateSetting('noiseSuppression', isOn ? 'enhanced' : 'none')}
        />
        <SwitchRow
          label={t('Echo Cancellation')}
          hint={t('Mencegah feedback suara dari speaker masuk kembali ke mikrofon Anda.')}
          checked={settings.echoCancellation}
          onChange={(isOn) => updateSetting('echoCancellation', isOn)}
        />
        <SwitchRow
          label={t('Push to Talk')}
          hint={[
            t('Mikrofon hanya akan aktif saat tombol pintasan ditekan.'),
            pushToTalk.keys && t('Tahan {{key}} untuk berbicara.', { key: pushToTalk.keys }),
          ]
            .filter(Boolean)
            .join(' ')}
          checked={pushToTalk.keys !== ''}
          onChange={pushToTalk.turn}
          problem={pushToTalk.problem}
        />
        <Expander label={t('Show Advanced Voice Settings')} isKept>
          <SwitchRows settings={choices} rows={advanced} />
        </Expander>
      </SettingsGroup>
    </SettingsSection>
  )
}
