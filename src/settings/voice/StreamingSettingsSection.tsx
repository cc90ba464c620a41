/*
 * Draws the streaming part of the voice and video page, with the preview switch in view and the
 * rest in an expander. The switches are described as data and drawn by SwitchRows, which gets the
 * whole choices group to work on. The strength slider is not a switch, so it reads and writes its
 * field by itself.
 */
import type { CallChoices } from '@/calls/devices/callChoices'
import { SettingsSection } from '@/ui/settings-shell/SettingsSection'
import { SliderRow } from '@/ui/settings-shell/SliderRow'
import { SwitchRows, type SwitchSetting } from '@/ui/settings-shell/SwitchRows'
import { Expander } from '../dialog/Expander'
import { useTranslation } from './texts'
import type { CallChoicesGroup } from './useCallChoices'

type Rows = SwitchSetting<CallChoices>[]

/**
 * The switches are split into three lists because of where they are drawn: this one stands outside
 * the expander, and the slider comes between the other two. Joining the lists would lose those
 * places.
 */
const previews: Rows = [
  {
    key: 'showsStreamPreviews',
    label: 'Show Stream Previews',
    hint: 'Allows others to see a preview of your stream before they join.',
  },
]
const attenuation: Rows = [
  { key: 'attenuatesStreams', label: 'Stream Attenuation', hint: 'Menurunkan volume game saat Anda berbicara saat live stream' },
]
const capture: Rows = [
  {
    key: 'hasHardwareCapture',
    label: 'Hardware Acceleration for Screen Capture',
    hint: 'Menggunakan akselerasi GPU untuk screen sharing tanpa lag',
  },
  { key: 'usesOpenCodec', label: 'OpenH264 Video Codec by Cisco Systems', hint: 'Codec kompresi video standar berkinerja tinggi' },
]

/**
 * The strength slider is drawn whether or not stream attenuation is on, and it stores its value, 0
 * to 100, from onSettle only.
 */
export function StreamingSettingsSection({ choices }: { choices: CallChoicesGroup }) {
  const { t } = useTranslation()
  return (
    <SettingsSection id="voice-streaming" title={t('Streaming')} isKept>
      <SwitchRows settings={choices} rows={previews} />
      <Expander label={t('Show Advanced Stream Settings')} hint={t('Stream Attenuation, Stream Attenuation Strength, and more')}>
        <SwitchRows settings={choices} rows={attenuation} />
        <SliderRow
          label={t('Stream Attenuation Strength')}
          value={choices.values.streamAttenuation}
          min={0}
          max={100}
          format={(value) => `${value}%`}
          onSettle={(streamAttenuation) => choices.change({ streamAttenuation })}
        />
        <SwitchRows settings={choices} rows={capture} />
      </Expander>
    </SettingsSection>
  )
}
