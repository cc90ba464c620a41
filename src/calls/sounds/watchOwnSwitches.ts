import type { LiveValue } from '@/core/liveValue'
import { isDeafened, isMicrophoneMuted } from '../session/ownSound'
import { playCallSound } from './playCallSound'

export function onSwitch<T>(value: LiveValue<T>, isOn: (value: T) => boolean, on: string, off: string, play = playCallSound): () => void {
  let last = isOn(value.read())
  return value.watch(() => {
    const next = isOn(value.read())
    if (next !== last) play(next ? on : off)
    last = next
  })
}

/** One's own microphone and headphones are heard to go on and off, also outside of a call. */
export function watchOwnSwitches(): () => void {
  const playInFront = (sound: string) => document.hidden || playCallSound(sound) // the other tabs follow in silence
  const stops = [
    onSwitch(isMicrophoneMuted, Boolean, 'mute', 'unmute', playInFront),
    onSwitch(isDeafened, Boolean, 'deafen', 'undeafen', playInFront),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
