/*
 * Puts the voice and video page together from its sections. The hooks for voice settings, call
 * choices and push to talk are called once here and handed down, so the sections work on the same
 * state and a change in one reaches the others.
 */
import { useVoiceSettings } from '@/calls/devices/useVoiceSettings'
import type { PageProps } from '../dialog/SettingsPage'
import { CameraSettingsSection } from './CameraSettingsSection'
import { SoundboardSection } from './SoundboardSection'
import { SoundsSection } from './SoundsSection'
import { StreamingSettingsSection } from './StreamingSettingsSection'
import { useCallChoices } from './useCallChoices'
import { usePushToTalk } from './usePushToTalk'
import { VoiceAdvancedSection } from './VoiceAdvancedSection'
import { VoiceSettingsSection } from './VoiceSettingsSection'

export default function VoiceVideoSettingsPage({ onNavigateSection }: PageProps) {
  const voice = useVoiceSettings()
  const choices = useCallChoices()
  const pushToTalk = usePushToTalk(voice)
  // Leaves out the call choices, which the advanced section restores itself right after calling
  // this.
  const reset = () => {
    voice.resetSettings()
    pushToTalk.turn(false)
  }
  return (
    <div className="max-w-3xl">
      <VoiceSettingsSection voice={voice} choices={choices} pushToTalk={pushToTalk} />
      <CameraSettingsSection voice={voice} choices={choices} />
      <StreamingSettingsSection choices={choices} />
      <SoundsSection choices={choices} onNavigateSection={onNavigateSection} />
      <SoundboardSection choices={choices} />
      <VoiceAdvancedSection choices={choices} onReset={reset} />
    </div>
  )
}
