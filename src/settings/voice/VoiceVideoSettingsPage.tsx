import { useVoiceSettings } from '@/calls/devices/useVoiceSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { CameraSettingsSection } from './CameraSettingsSection'
import { SoundboardSection } from './SoundboardSection'
import { SoundsSection } from './SoundsSection'
import { StreamingSettingsSection } from './StreamingSettingsSection'
import { useCallChoices } from './useCallChoices'
import { VoiceAdvancedSection } from './VoiceAdvancedSection'
import { VoiceSettingsSection } from './VoiceSettingsSection'

export default function VoiceVideoSettingsPage({ onNavigateSection }: PageProps) {
  const voice = useVoiceSettings()
  const choices = useCallChoices()
  return (
    <div className="max-w-3xl">
      <VoiceSettingsSection voice={voice} choices={choices} />
      <CameraSettingsSection voice={voice} choices={choices} />
      <StreamingSettingsSection choices={choices} />
      <SoundsSection choices={choices} onNavigateSection={onNavigateSection} />
      <SoundboardSection choices={choices} />
      <VoiceAdvancedSection choices={choices} onReset={voice.resetSettings} />
    </div>
  )
}
