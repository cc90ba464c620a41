import { Suspense } from 'react'
import { loadLater } from '@/ui/loadLater'
import { useCall } from '../useCall'

const RunningCallBar = loadLater(async () => (await import('./RunningCallBar')).RunningCallBar)

/** Above the dock. Nothing while there is no call. */
export function CallBar() {
  const { session } = useCall()
  return <Suspense>{session && <RunningCallBar />}</Suspense>
}
