import { useWhereabouts } from '@/core/whereabouts'
import { useCall } from '../useCall'
import { BrokenCallStrip } from './BrokenCallStrip'
import { CalledUpStrip } from './CalledUpStrip'

/** What has happened to a call while its person reads elsewhere; its own page shows it by itself. */
export function CallNews() {
  const { activeCallChannelId, isCallPiP, brokenCall } = useCall()
  const { activeChannelId } = useWhereabouts()
  if (activeCallChannelId) return <CalledUpStrip key={activeCallChannelId} channelId={activeCallChannelId} isElsewhere={isCallPiP} />
  return brokenCall && brokenCall.channelId !== activeChannelId && <BrokenCallStrip />
}
