import { useLiveValue } from '@/core/liveValue'
import { useMediaDevices } from './useMediaDevices'
import { useMicrophoneTest } from './useMicrophoneTest'
import { defaultVoiceSettings, saveVoiceSettings, updateVoiceSetting, voiceSettings } from './voiceSettings'

/** Everything that a page of voice and video settings needs. Whoever only reads takes `useLiveValue(voiceSettings)`. */
export function useVoiceSettings() {
  const settings = useLiveValue(voiceSettings)
  const devices = useMediaDevices()
  const test = useMicrophoneTest()
  const resetSettings = () => {
    test.stopMicTest()
    saveVoiceSettings(defaultVoiceSettings)
  }
  return { settings, updateSetting: updateVoiceSetting, resetSettings, ...devices, ...test }
}
