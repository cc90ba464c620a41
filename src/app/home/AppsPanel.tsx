import { ActivitiesPage } from '@/activities/apps/ActivitiesPage'
import { useActivityLauncher } from '@/calls/useActivityLauncher'

export default function AppsPanel() {
  return <ActivitiesPage onLaunchActivity={useActivityLauncher()} />
}
