import { useEffect, useRef } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { isRealDevice } from './capture'
import { voiceSettings } from './voiceSettings'

type RemoteAudioProps = { stream: MediaStream | null; isMuted?: boolean }

type WithOutput = HTMLAudioElement & { setSinkId?(deviceId: string): Promise<void> }

/** Somebody's voice, on the chosen device and at the chosen volume. */
export function RemoteAudio({ stream, isMuted = false }: RemoteAudioProps) {
  const element = useRef<WithOutput>(null)
  const { outputDeviceId, outputVolume } = useLiveValue(voiceSettings)

  useEffect(() => {
    const audio = element.current
    if (!audio) return
    if (audio.srcObject !== stream) audio.srcObject = stream
    if (!stream) return
    const play = () => void audio.play().catch((failure) => console.warn('Remote audio play error:', failure))
    play()
    stream.addEventListener('addtrack', play)
    // A page that was opened by a link may not sound before somebody has touched it.
    document.addEventListener('pointerdown', play, { once: true })
    return () => {
      stream.removeEventListener('addtrack', play)
      document.removeEventListener('pointerdown', play)
    }
  }, [stream])

  useEffect(() => {
    const deviceId = isRealDevice(outputDeviceId) ? outputDeviceId : ''
    void element.current?.setSinkId?.(deviceId).catch((failure) => console.warn('Output device refused:', failure))
  }, [outputDeviceId])

  useEffect(() => {
    if (element.current) element.current.volume = Math.min(1, Math.max(0, outputVolume / 100))
  }, [outputVolume])

  return <audio ref={element} autoPlay hidden aria-hidden muted={isMuted} />
}
