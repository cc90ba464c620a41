import { ActivitiesPage } from '@/activities/apps/ActivitiesPage'
import { useActivity } from '@/activities/useActivity'
import { useTakenCorner } from '@/calls/floating/useCallHasRow'
import { useActivityLauncher } from '@/calls/useActivityLauncher'

export default function AppsPanel() {
  const { standaloneAppId } = useActivity()
  return (
    <>
      <ActivitiesPage onLaunchActivity={useActivityLauncher()} />
      {standaloneAppId && <TakenCorner />}
    </>
  )
}

/** An activity of one's own has its controls there. */
function TakenCorner() {
  useTakenCorner()
  return null
}
