import { createLiveValue, useLiveValue } from '@/core/liveValue'
import type { CallSession } from './session/createCallSession'
import type { OwnMediaState } from './session/ownMedia'
import { isMicrophoneMuted, setMicrophoneMuted } from './session/ownSound'

const outsideOfCalls = createLiveValue<OwnMediaState>({ microphone: null, camera: null, screen: null, problems: {} })

/** The own microphone as every switch shows it. One that could not be opened is asked for again by the press that wants it. */
export function useMicrophone(session: CallSession | null): { isOff: boolean; toggle(): void } {
  const isMuted = useLiveValue(isMicrophoneMuted)
  const { microphone, problems } = useLiveValue(session?.media ?? outsideOfCalls)
  const isMissing = !microphone && problems.microphone !== undefined
  const toggle = () => {
    if (isMissing && !isMuted) void session?.retryMicrophone()
    else setMicrophoneMuted(!isMuted)
  }
  return { isOff: isMuted || isMissing, toggle }
}
