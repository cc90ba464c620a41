import { stopTracks } from './capture'
import { voiceSettings } from './voiceSettings'

export const isTurnedDown = ({ inputVolume } = voiceSettings.read()): boolean => inputVolume < 100

/** The microphone as loud as somebody wants to be heard. At full volume it is sent as it comes. */
export function atInputVolume(microphone: MediaStream): MediaStream {
  const [source] = microphone.getAudioTracks()
  if (!isTurnedDown() || !source) return microphone
  const context = new AudioContext()
  const gain = context.createGain()
  const output = context.createMediaStreamDestination()
  const [track] = output.stream.getAudioTracks()
  if (!track) return microphone
  context.createMediaStreamSource(microphone).connect(gain).connect(output)

  const follow = () => {
    gain.gain.value = voiceSettings.read().inputVolume / 100
  }
  follow()
  const stopFollowing = voiceSettings.watch(follow)
  const wake = () => void context.resume().catch(() => undefined) // a page that nobody has touched yet stays silent
  document.addEventListener('click', wake, true)

  source.addEventListener('ended', () => track.dispatchEvent(new Event('ended')))
  const stopTrack = track.stop.bind(track)
  track.stop = () => {
    stopTrack()
    stopFollowing()
    document.removeEventListener('click', wake, true)
    stopTracks(microphone)
    void context.close().catch(() => undefined)
  }
  return output.stream
}
