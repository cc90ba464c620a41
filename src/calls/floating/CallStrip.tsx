import { Suspense } from 'react'
import { loadLater } from '@/ui/loadLater'
import { useCall } from '../useCall'
import { useCallHasRow } from './useCallHasRow'

const RunningCallStrip = loadLater(async () => (await import('./RunningCallStrip')).RunningCallStrip)

/** The call that goes on while its person reads elsewhere, in a row above the page. */
export function CallStrip() {
  const { session, isCallPiP } = useCall()
  const hasRow = useCallHasRow()
  return <Suspense>{session && isCallPiP && hasRow && <RunningCallStrip session={session} />}</Suspense>
}
