import { useLiveValue } from '@/core/liveValue'
import { useDeviceWish } from '@/ui/theme/useDeviceWish'
import { renewal } from '@/ui/untilLoaded'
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
  const isTouched = useDeviceWish('(pointer: coarse)') // one goes back too far by accident, and that hangs up
  const isOutdated = useLiveValue(renewal) !== 'none'
  useUnsaved(isTouched || isOutdated)
  return participants.map(({ socketId, sound, mediaState }) => (
    <RemoteAudio key={socketId} stream={sound} isMuted={isSilent || !mediaState.hasAudio} />
  ))
}
