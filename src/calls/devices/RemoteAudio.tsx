import { useEffect, useRef } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { voicesHeldBack } from '../session/ownSound'
import { nameOfFailure } from './nameOfFailure'
import { playOn } from './playOn'
import { voiceSettings } from './voiceSettings'

type RemoteAudioProps = { stream: MediaStream | null; isMuted?: boolean }

const touches = ['click', 'keydown'] as const

/** Somebody's voice, on the chosen device and at the chosen volume. */
export function RemoteAudio({ stream, isMuted = false }: RemoteAudioProps) {
  const element = useRef<HTMLAudioElement>(null)
  const { outputDeviceId, outputVolume } = useLiveValue(voiceSettings)

  useEffect(() => {
    // Made by hand: of an element of its own React hears every event, and one that plays tells the time all the time.
    const audio = new Audio()
    element.current = audio
    document.body.append(audio)
    return () => audio.remove()
  }, [])

  useEffect(() => {
    if (element.current) element.current.muted = isMuted
  }, [isMuted])

  useEffect(() => {
    const audio = element.current
    if (!audio) return
    if (audio.srcObject !== stream) audio.srcObject = stream
    if (!stream) return
    let isHeldBack = false // others may play: who is muted does so unasked
    const note = (isHeld: boolean) => {
      voicesHeldBack.write((count) => count + Number(isHeld) - Number(isHeldBack))
      isHeldBack = isHeld
    }
    const onRefused = (failure: unknown) => {
      console.warn('Remote audio play error:', failure)
      if (nameOfFailure(failure) === 'NotAllowedError') note(true)
    }
    const play = () => void audio.play().then(() => note(false), onRefused)
    const playAtLast = () => audio.paused && play()
    play()
    stream.addEventListener('addtrack', play)
    audio.addEventListener('pause', play) // what may play silently is stopped when it gets its sound back
    for (const touch of touches) document.addEventListener(touch, playAtLast, true)
    return () => {
      note(false)
      stream.removeEventListener('addtrack', play)
      audio.removeEventListener('pause', play)
      for (const touch of touches) document.removeEventListener(touch, playAtLast, true)
    }
  }, [stream])

  useEffect(() => (element.current ? playOn(element.current, outputDeviceId) : undefined), [outputDeviceId])

  useEffect(() => {
    if (element.current) element.current.volume = Math.min(1, Math.max(0, outputVolume / 100))
  }, [outputVolume])

  return null
}
