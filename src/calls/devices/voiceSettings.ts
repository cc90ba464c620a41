/*
 * Keeps the voice settings in one live value that is filled from storage when the module loads. A
 * change goes to the live value first and then to storage; if the write succeeds, an event carries
 * it further. The listeners at the end only write to the live value and never save, so a change
 * can't circle between tabs.
 */
import { createLiveValue } from '@/core/liveValue'
import { itemKey, readItem, writeItem } from '@/core/storage'
import type { VoiceSettings } from '@/core/VoiceSettings'
import { announce, listen } from '@/core/windowEvents'

export const defaultVoiceSettings: VoiceSettings = {
  inputDeviceId: 'default',
  outputDeviceId: 'default',
  inputVolume: 100,
  outputVolume: 100,
  inputProfile: 'custom',
  autoSensitivity: true,
  sensitivityThreshold: 50,
  noiseSuppression: 'enhanced',
  echoCancellation: true,
  pushToTalk: false,
  pushToTalkKey: 'Space',
  cameraDeviceId: 'default',
  alwaysPreviewVideo: false,
}

const defaults: Record<string, unknown> = defaultVoiceSettings
/**
 * A stored value counts only if its type matches the default's: an `inputVolume` of "80" is
 * dropped and 100 stays. Names without a default pass unchecked.
 */
const isUsable = ([name, value]: [string, unknown]): boolean => !(name in defaults) || typeof value === typeof defaults[name]

export function loadVoiceSettings(): VoiceSettings {
  const stored = readItem('quorvane_voice_settings_v1') ?? {}
  return { ...defaultVoiceSettings, ...Object.fromEntries(Object.entries(stored).filter(isUsable)) }
}

/** The one copy that everything on the page shares; other tabs follow through the storage. */
export const voiceSettings = createLiveValue<VoiceSettings>(loadVoiceSettings())

export function saveVoiceSettings(settings: VoiceSettings): void {
  voiceSettings.write(settings)
  if (writeItem('quorvane_voice_settings_v1', settings, undefined, 'Failed to save voice settings:'))
    announce('quorvane_voice_settings_changed', settings)
}

export function updateVoiceSetting<K extends keyof VoiceSettings>(key: K, value: VoiceSettings[K]): void {
  // Starts from the live copy, so the other settings keep their present values even when an
  // earlier write to storage failed.
  saveVoiceSettings({ ...voiceSettings.read(), [key]: value })
}

if (typeof window !== 'undefined') {
  listen('quorvane_voice_settings_changed', (settings) => voiceSettings.write(settings))
  window.addEventListener('storage', ({ key }) => {
    // The event tells of every key in the storage, hence the comparison. The browser sends it to
    // other tabs, not to the one that wrote.
    if (key === itemKey('quorvane_voice_settings_v1')) voiceSettings.write(loadVoiceSettings())
  })
}
