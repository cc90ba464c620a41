import { useLiveValue } from '@/core/liveValue'
import { useDeviceWish } from '@/ui/theme/useDeviceWish'
import { useUnsaved } from '@/ui/useUnsaved'
import { RemoteAudio } from './devices/RemoteAudio'
import type { CallSession } from './session/createCallSession'
import { isDeafened } from './session/ownSound'
import { useCallSounds } from './sounds/useCallSounds'

/** The only source of sound in a call. It stands beside the layout: whatever is on screen, the others are heard. */
export function CallAudio({ session }: { session: CallSession }) {
  const participants = useLiveValue(session.participants)
  const isSilent = useLiveValue(isDeafened)
  useCallSounds(session)
  useUnsaved(useDeviceWish('(pointer: coarse)')) // on a touch screen one goes back too far by accident, and that hangs up
  return participants.map(({ socketId, sound, mediaState }) => (
    <RemoteAudio key={socketId} stream={sound} isMuted={isSilent || !mediaState.hasAudio} />
  ))
}
