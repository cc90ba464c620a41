/*
 * Opens the microphone or the camera with the saved settings and passes on failures it can't get
 * round. Both go through `capture`, which tries the chosen device and then, if that is gone, any
 * the system offers. Whoever receives a stream has to end it with `stopTracks`.
 */
import type { VoiceSettings } from '@/core/VoiceSettings'
import { nameOfFailure } from './nameOfFailure'
import { voiceSettings } from './voiceSettings'

const isRealDevice = (deviceId: string): boolean => deviceId !== '' && deviceId !== 'default'

/** Whether a chosen device is there. Browsers tell them apart once the microphone has been allowed. */
export async function isConnected(deviceId: string): Promise<boolean> {
  const devices = isRealDevice(deviceId) ? await navigator.mediaDevices?.enumerateDevices() : []
  return devices?.some((device) => device.deviceId === deviceId) ?? false
}

/**
 * `exact` makes a missing device fail instead of being quietly swapped, and `capture` needs that
 * failure to notice.
 */
const named = (deviceId: string): MediaTrackConstraints => (isRealDevice(deviceId) ? { deviceId: { exact: deviceId } } : {})

/** A chosen device may be unplugged: then the system's own takes its place. */
async function capture(deviceId: string, ask: (device: MediaTrackConstraints) => MediaStreamConstraints): Promise<MediaStream> {
  if (!navigator.mediaDevices?.getUserMedia) throw new DOMException('No media devices', 'NotFoundError')
  try {
    // The `await` matters: without it a rejection would pass by the `catch`.
    return await navigator.mediaDevices.getUserMedia(ask(named(deviceId)))
  } catch (failure) {
    const isGone = ['OverconstrainedError', 'NotFoundError'].includes(nameOfFailure(failure))
    // A refusal or a busy device is thrown on, since only a missing one is helped by asking again.
    if (!isRealDevice(deviceId) || !isGone) throw failure
    return navigator.mediaDevices.getUserMedia(ask({}))
  }
}

export function captureMicrophone(settings: VoiceSettings = voiceSettings.read()): Promise<MediaStream> {
  const { inputDeviceId, echoCancellation, noiseSuppression } = settings
  return capture(inputDeviceId, (device) => ({
    audio: { ...device, echoCancellation, noiseSuppression: noiseSuppression !== 'none', autoGainControl: true },
  }))
}

export function captureCamera({ cameraDeviceId }: VoiceSettings = voiceSettings.read()): Promise<MediaStream> {
  // Wishes rather than demands, so a camera that can only do less still opens.
  const size = { width: { ideal: 1280 }, height: { ideal: 720 }, frameRate: { ideal: 30 } }
  return capture(cameraDeviceId, (device) => ({ video: { ...device, ...size } }))
}

export function stopTracks(stream: MediaStream | null | undefined): void {
  for (const track of stream?.getTracks() ?? []) track.stop()
}
