/*
 * Draws the quests page and hands it the launcher for activities.
 */
import { QuestsPage } from '@/activities/quests/QuestsPage'
import { useActivityLauncher } from '@/calls/useActivityLauncher'

export default function QuestsPanel() {
  return <QuestsPage onLaunchActivity={useActivityLauncher()} />
}
