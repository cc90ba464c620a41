import type { LiveValue } from '@/core/liveValue'
import type { CallSession } from '../session/createCallSession'
import { isDeafened, isMicrophoneMuted, isTalkKeyHeld } from '../session/ownSound'
import { playCallSound } from './playCallSound'

/** Whoever comes back after a lost connection has not left, and people who come together are one sound. */
const settleAfter = 300

function onSwitch<T>(value: LiveValue<T>, isOn: (value: T) => boolean, on: string, off: string, play = playCallSound): () => void {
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

function watchPeople({ participants, isJoined }: CallSession): () => void {
  type Here = { people: Set<string>; streams: number }
  const look = (): Here => ({
    people: new Set(participants.read().map(({ userId }) => userId)),
    streams: participants.read().filter(({ mediaState }) => mediaState.isScreenSharing).length,
  })
  let last: Here | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  const compare = () => {
    if (!isJoined.read()) return
    const now = look()
    if (!last) playCallSound('voiceConnected')
    else {
      const { people, streams } = last
      if ([...now.people].some((id) => !people.has(id))) playCallSound('userJoin')
      else if ([...people].some((id) => !now.people.has(id))) playCallSound('userLeave')
      if (now.streams !== streams) playCallSound(now.streams > streams ? 'streamStart' : 'streamStop')
    }
    last = now
  }
  const compareSoon = () => {
    clearTimeout(timer)
    timer = setTimeout(compare, settleAfter)
  }
  const stops = [participants.watch(compareSoon), isJoined.watch(compareSoon)]
  compareSoon()
  return () => {
    clearTimeout(timer)
    for (const stop of stops) stop()
    if (last) playCallSound('voiceDisconnected')
  }
}

export function watchCallSounds(session: CallSession): () => void {
  const stops = [
    watchPeople(session),
    onSwitch(session.media, ({ camera }) => camera !== null, 'cameraOn', 'cameraOff'),
    onSwitch(session.media, ({ screen }) => screen !== null, 'screenShareStart', 'screenShareStop'),
    onSwitch(isTalkKeyHeld, Boolean, 'pttActivate', 'pttDeactivate'),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
