import { Pane } from '@/ui/page/Pane'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import { normalizeAppId } from '../normalizeAppId'
import { activityPanes, colonyAppPane } from './activityPanes'

type ActivityStageProps = Omit<ActivityPaneProps, 'appId'> & { activeAppId: string }

/** The running activity, in all the height that its parent has left. One that fails takes only itself along. */
export function ActivityStage({ activeAppId, ...context }: ActivityStageProps) {
  const appId = normalizeAppId(activeAppId)
  const Activity = activityPanes.get(appId) ?? colonyAppPane
  const name = `${appId} ${context.channel.id}`
  return (
    <div data-slot="activity-stage" className="flex min-h-0 flex-1 flex-col">
      <Pane name={name}>
        <Activity key={name} appId={appId} {...context} />
      </Pane>
    </div>
  )
}
