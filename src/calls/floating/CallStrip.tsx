import { Suspense } from 'react'
import { loadLater } from '@/ui/loadLater'
import { useCall } from '../useCall'
import { useCallHasRow } from './useCallHasRow'

const RunningCallStrip = loadLater(async () => (await import('./RunningCallStrip')).RunningCallStrip)
const CallNews = loadLater(async () => (await import('./CallNews')).CallNews)

/** The call that goes on while its person reads elsewhere, in a row above the page, and what one must hear of it. */
export function CallStrip() {
  const { session, isCallPiP, brokenCall } = useCall()
  const hasRow = useCallHasRow()
  return (
    <Suspense>
      {session && isCallPiP && hasRow && <RunningCallStrip session={session} />}
      {(session || brokenCall) && <CallNews />}
    </Suspense>
  )
}
