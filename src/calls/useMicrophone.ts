import type { KnownText } from '@/core/KnownText'
import { createLiveValue, useLiveValue } from '@/core/liveValue'
import type { CallSession } from './session/createCallSession'
import type { OwnMediaState } from './session/ownMedia'
import { isMicrophoneMuted, setMicrophoneMuted } from './session/ownSound'

const outsideOfCalls = createLiveValue<OwnMediaState>({ microphone: null, camera: null, screen: null, problems: {}, denied: {} })

const isMissing = ({ microphone, problems }: OwnMediaState): boolean => !microphone && problems.microphone !== undefined

/** One that could not be opened is asked for again by the press that wants it. */
export function toggleMicrophone(session: CallSession | null): void {
  const isMuted = isMicrophoneMuted.read()
  if (session && !isMuted && isMissing(session.media.read())) void session.retryMicrophone()
  else setMicrophoneMuted(!isMuted)
}

/** The own microphone as every switch shows it. `denied`: why this person may not speak here. */
export function useMicrophone(session: CallSession | null): { isOff: boolean; denied: KnownText | null | undefined; toggle(): void } {
  const isMuted = useLiveValue(isMicrophoneMuted)
  const media = useLiveValue(session?.media ?? outsideOfCalls)
  const denied = media.denied.microphone
  return { isOff: isMuted || isMissing(media) || denied !== undefined, denied, toggle: () => toggleMicrophone(session) }
}
