import { useLiveValue } from '@/core/liveValue'
import type { CallSession } from '../session/createCallSession'
import { useMicrophone } from '../useMicrophone'
import { CameraButton, MicrophoneButton, StopSharingButton, useIsListener } from './MediaButtons'

/** Cinema mode covers the bar that says whether one is heard or seen: these stand below the button that leaves it. */
export function CinemaSwitches({ session }: { session: CallSession }) {
  const { camera } = useLiveValue(session.media)
  const { isOff } = useMicrophone(session)
  const isInAudience = useIsListener(session) && isOff
  const props = { session, hintSide: 'left' } as const // one stands below the other
  return (
    <>
      {session.hasMicrophone && !isInAudience && <MicrophoneButton {...props} />}
      {camera && <CameraButton {...props} />}
      <StopSharingButton {...props} />
    </>
  )
}
