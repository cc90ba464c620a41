/*
 * Keeps the call choices in one live value, backed by the device's storage. Reading starts from
 * the defaults and lays the usable stored values over them; changing goes through
 * `changeCallChoices`, which updates the live value first and then stores the whole of it.
 */
import { createLiveValue } from '@/core/liveValue'
import { itemKey, readItem, writeItem } from '@/core/storage'

/** What somebody has chosen for calls beside `VoiceSettings`. It stays on this device, too. */
export const defaultCallChoices = {
  /** Kinds of sounds that are switched off. */
  silentSounds: [] as string[],
  soundboardVolume: 100,
  entranceServer: 'all',
  entranceSound: 'none',
  videoBackground: 'none',

  hasAutomaticGain: true,
  hasAdvancedVoiceActivity: true,
  bypassesSystemAudio: false,
  hasVoicePriority: true,

  showsStreamPreviews: true,
  attenuatesStreams: true,
  streamAttenuation: 75,
  hasHardwareCapture: true,
  usesOpenCodec: true,

  debugLogging: false,
  audioSubsystem: 'standard',
  webrtcQos: true,
  diagnosticPacketCapture: false,
}
export type CallChoices = typeof defaultCallChoices

function loadCallChoices(): CallChoices {
  const defaults: Record<string, unknown> = defaultCallChoices
  // A stored value counts only if its type matches the default: `"80"` for `soundboardVolume` is
  // dropped, and so are unknown names. Lists need a check of their own, because `typeof` calls
  // null and plain objects `object` too.
  const isUsable = ([name, value]: [string, unknown]) =>
    typeof value === typeof defaults[name] && !(Array.isArray(defaults[name]) && !Array.isArray(value))
  return { ...defaultCallChoices, ...Object.fromEntries(Object.entries(readItem('quorvane_call_choices') ?? {}).filter(isUsable)) }
}

export const callChoices = createLiveValue<CallChoices>(loadCallChoices())

export function changeCallChoices(changes: Partial<CallChoices>): void {
  callChoices.write((latest) => ({ ...latest, ...changes }))
  writeItem('quorvane_call_choices', callChoices.read())
}

if (typeof window !== 'undefined') {
  // Browsers send this event to the other tabs, not to the one that wrote, so it can't set off a
  // loop.
  window.addEventListener('storage', ({ key }) => {
    if (key === itemKey('quorvane_call_choices')) callChoices.write(loadCallChoices())
  })
}
