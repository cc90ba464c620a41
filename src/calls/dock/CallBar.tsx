import { Suspense } from 'react'
import { useActivity } from '@/activities/useActivity'
import { loadLater } from '@/ui/loadLater'
import { useCall } from '../useCall'

const RunningBar = loadLater(async () => (await import('./RunningBar')).RunningBar)

/** Above the dock. Nothing while there is neither a call nor an activity of one's own. */
export function CallBar() {
  const { session } = useCall()
  const { standaloneAppId } = useActivity()
  return <Suspense>{(session || standaloneAppId) && <RunningBar />}</Suspense>
}
