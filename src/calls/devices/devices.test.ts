/*
 * Covers the device helpers without real hardware: how labels are split, which devices are
 * offered, how settings are stored, and what happens when a device disappears. Browser interfaces
 * are replaced by small stubs that hold just what the tested code calls.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { captureMicrophone } from './capture'
import { choicesOf, defaultDeviceTitle } from './deviceChoices'
import { playOn } from './playOn'
import { splitDeviceLabel } from './splitDeviceLabel'
import { defaultVoiceSettings, loadVoiceSettings, updateVoiceSetting, voiceSettings } from './voiceSettings'

// Keeps stored settings from leaking into the next test; the live `voiceSettings` is not reset by
// it.
afterEach(() => localStorage.clear())

test.each([
  ['Communications - Headset (Kelana Hands-Free AG Audio)', 'input', 'Kelana', 'Headset'],
  ['Default - Speakers (Stereo)', 'output', 'Stereo', 'Speakers'],
  ['(USB Audio)', 'input', 'USB Audio', 'Microphone'],
  ['Studio – Left', 'output', 'Studio', 'Left'],
  ['  Webcam', 'input', 'Webcam', 'Microphone'],
] as const)('the label %j of an %s names the device', (label, type, title, subtitle) => {
  expect(splitDeviceLabel(label, type)).toEqual({ title, subtitle })
})

test('the menu offers each real device once, and knows the default one', () => {
  const device = (deviceId: string, label: string) => ({ deviceId, label, kind: 'audioinput' as const, groupId: '' })
  // The first two go because of their ids, and `b` because `a` already has its label, which leaves
  // `a` and `c`.
  const devices = [
    device('default', 'Default - Array (Sonara)'),
    device('communications', 'Communications - Array (Sonara)'),
    device('a', 'Array (Sonara)'),
    device('b', 'Array (Sonara)'),
    device('c', 'Headset (Kelana)'),
  ]
  expect(choicesOf(devices).map(({ deviceId }) => deviceId)).toEqual(['a', 'c'])
  expect(defaultDeviceTitle(devices, 'input')).toBe('Sonara')
  // Without an entry marked as default, the first device with a real name is taken.
  expect(defaultDeviceTitle(devices.slice(4), 'input')).toBe('Kelana')
  expect(defaultDeviceTitle([], 'input')).toBeUndefined()
})

test('settings are laid over the usual ones; what another tab has changed meanwhile stays', () => {
  // Stands for another tab's write: the volume is kept, while `"yes"` is of the wrong type and
  // gives way to the default.
  localStorage.setItem('quorvane_voice_settings_v1', '{"outputVolume":40,"echoCancellation":"yes"}')
  expect(loadVoiceSettings()).toEqual({ ...defaultVoiceSettings, outputVolume: 40 })
  // Sent by hand, because writing to the storage fires no event in the same window.
  window.dispatchEvent(new StorageEvent('storage', { key: 'quorvane_voice_settings_v1' }))
  updateVoiceSetting('inputVolume', 70)
  // The stored and the live settings must agree, and the 40 must survive the change of another
  // setting.
  expect([loadVoiceSettings(), voiceSettings.read()]).toEqual(Array(2).fill({ ...defaultVoiceSettings, outputVolume: 40, inputVolume: 70 }))
})

test('one that was unplugged gives way to the default device', async () => {
  // Fails whenever a device is named, as a browser does for an exact id it can't find.
  const getUserMedia = vi.fn(async ({ audio }: { audio: MediaTrackConstraints }) => {
    if (audio.deviceId) throw new DOMException('gone', 'OverconstrainedError')
    return 'stream'
  })
  vi.stubGlobal('navigator', { mediaDevices: { getUserMedia } })
  await captureMicrophone({ ...defaultVoiceSettings, inputDeviceId: 'default', noiseSuppression: 'none' })
  expect(getUserMedia.mock.calls).toEqual([[{ audio: { echoCancellation: true, noiseSuppression: false, autoGainControl: true } }]])
  expect(await captureMicrophone({ ...defaultVoiceSettings, inputDeviceId: 'unplugged' })).toBe('stream')
  // One call for the default device, then two for the unplugged one: the first names it and fails,
  // the second names none.
  expect(getUserMedia).toHaveBeenCalledTimes(3)
  vi.unstubAllGlobals()
})

test('headphones that are pulled out leave no silence, and are used again when they are back', async () => {
  const headphones = { kind: 'audiooutput', deviceId: 'headphones' }
  const enumerateDevices = vi.fn(async () => [headphones])
  // A real event target, so that `devicechange` can be dispatched at will.
  const mediaDevices = Object.assign(new EventTarget(), { enumerateDevices })
  vi.stubGlobal('navigator', { mediaDevices })
  const outputs: string[] = []
  // Records each output that is set, in order, which is all that the test needs of an audio
  // element.
  const audio = { setSinkId: async (deviceId: string) => void outputs.push(deviceId) }
  const stop = playOn(audio as unknown as HTMLAudioElement, 'headphones')
  await vi.waitFor(() => expect(outputs).toEqual(['headphones']))
  // First the headphones vanish from the list, then they return; after each step only the latest
  // output counts.
  for (const [devices, output] of [
    [[], ''],
    [[headphones], 'headphones'],
  ] as const) {
    enumerateDevices.mockResolvedValue([...devices])
    mediaDevices.dispatchEvent(new Event('devicechange'))
    // The switch happens some time after the event, as listing the devices is asynchronous.
    await vi.waitFor(() => expect(outputs.at(-1)).toBe(output))
  }
  stop()
  vi.unstubAllGlobals()
})
