/*
 * Turns changes of a call into sounds. People and shared screens are compared with the last
 * settled look after a short wait, while the camera, the own screen and the talk key sound as soon
 * as they switch. The function that is returned ends all of it and must be called once the session
 * is done.
 */
import type { CallSession } from '../session/createCallSession'
import { isTalkKeyHeld } from '../session/ownSound'
import { playCallSound } from './playCallSound'
import { onSwitch } from './watchOwnSwitches'

/** Whoever comes back after a lost connection has not left, and people who come together are one sound. */
const settleAfter = 300

function watchPeople({ participants, isJoined }: CallSession): () => void {
  type Here = { people: Set<string>; streams: number }
  const look = (): Here => ({
    people: new Set(participants.read().map(({ userId }) => userId)),
    streams: participants.read().filter(({ mediaState }) => mediaState.isScreenSharing).length,
  })
  let last: Here | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  const compare = () => {
    // A lost connection leaves the last look as it was, so the return is compared with the people
    // from before.
    if (!isJoined.read()) return
    const now = look()
    if (!last) playCallSound('voiceConnected')
    else {
      const { people, streams } = last
      // Joining goes before leaving: if one person comes and another goes within the same 300 ms,
      // userJoin alone is heard.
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
    // Without a settled look nobody heard the call begin, so its end is silent too.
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
