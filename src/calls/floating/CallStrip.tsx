import { Suspense } from 'react'
import { useWhereabouts } from '@/core/whereabouts'
import { loadLater } from '@/ui/loadLater'
import { useCall } from '../useCall'
import { useCallHasRow } from './useCallHasRow'

const RunningCallStrip = loadLater(async () => (await import('./RunningCallStrip')).RunningCallStrip)
const BrokenCallStrip = loadLater(async () => (await import('./BrokenCallStrip')).BrokenCallStrip)

/** The call that goes on while its person reads elsewhere, in a row above the page; or why it doesn't any more. */
export function CallStrip() {
  const { session, isCallPiP, brokenCall } = useCall()
  const { activeChannelId } = useWhereabouts()
  const hasRow = useCallHasRow()
  return (
    <Suspense>
      {session && isCallPiP && hasRow && <RunningCallStrip session={session} />}
      {brokenCall && brokenCall.channelId !== activeChannelId && <BrokenCallStrip />}
    </Suspense>
  )
}
