import { Suspense } from 'react'
import { loadLater } from '@/ui/loadLater'
import { useDeviceMode } from '@/ui/useDeviceMode'
import { useCall } from '../useCall'

const RunningCallStrip = loadLater(async () => (await import('./RunningCallStrip')).RunningCallStrip)

/** On a phone the call that floats has a row of its own above the page: it covers nothing. */
export function CallStrip() {
  const { session, isCallPiP } = useCall()
  const { isMobile } = useDeviceMode()
  return <Suspense>{session && isCallPiP && isMobile && <RunningCallStrip session={session} />}</Suspense>
}
