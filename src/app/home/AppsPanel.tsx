/*
 * Shows the activities page, adds the cinema switches while there is a call session, and claims
 * the corner while a standalone activity is running.
 */
import { ActivitiesPage } from '@/activities/apps/ActivitiesPage'
import { useActivity } from '@/activities/useActivity'
import { useTakenCorner } from '@/calls/floating/useCallHasRow'
import { useActivityLauncher } from '@/calls/useActivityLauncher'
import { useCall } from '@/calls/useCall'
import { loadLater } from '@/ui/loadLater'

const CinemaSwitches = loadLater(async () => (await import('@/calls/bar/CinemaSwitches')).CinemaSwitches)

export default function AppsPanel() {
  const { standaloneAppId } = useActivity()
  // Without a session the switches are not rendered, so their code is not requested either.
  const { session } = useCall()
  return (
    <>
      <ActivitiesPage onLaunchActivity={useActivityLauncher()} callSwitches={session && <CinemaSwitches session={session} />} />
      {standaloneAppId && <TakenCorner />}
    </>
  )
}

/** An activity of one's own has its controls there. */
function TakenCorner() {
  // A hook may not be called conditionally, so it lives in a component that is mounted only while
  // standaloneAppId is set.
  useTakenCorner()
  return null
}
