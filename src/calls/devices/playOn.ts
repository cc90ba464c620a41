import { isConnected } from './capture'

type WithOutput = HTMLAudioElement & { setSinkId?(deviceId: string): Promise<void> }

/**
 * Plays on this device for as long as it is there, else on the system's own: browsers leave silence behind when a headset is pulled
 * out. Answers the function that stops following.
 */
export function playOn(audio: WithOutput, deviceId: string): () => void {
  const media: MediaDevices | undefined = navigator.mediaDevices
  const choose = async () => audio.setSinkId?.((await isConnected(deviceId)) ? deviceId : '')
  const follow = () => void choose().catch((failure) => console.warn('Output device refused:', failure))
  follow()
  media?.addEventListener?.('devicechange', follow)
  return () => media?.removeEventListener?.('devicechange', follow)
}
