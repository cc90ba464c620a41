import { useLiveValue } from '@/core/liveValue'
import { RemoteAudio } from './devices/RemoteAudio'
import type { CallSession } from './session/createCallSession'
import { isDeafened } from './session/ownSound'

/** The only source of sound in a call. It stands beside the layout: whatever is on screen, the others are heard. */
export function CallAudio({ session }: { session: CallSession }) {
  const participants = useLiveValue(session.participants)
  const isSilent = useLiveValue(isDeafened)
  return participants.map(({ socketId, sound, mediaState }) => (
    <RemoteAudio key={socketId} stream={sound} isMuted={isSilent || !mediaState.hasAudio} />
  ))
}
