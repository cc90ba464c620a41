import { normalizeAppId } from '@/core/normalizeAppId'
import { Pane } from '@/ui/page/Pane'
import { translateIfKnown } from '@/ui/translation/translate'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { AppTile } from '../catalogue/AppTile'
import { useApp } from '../catalogue/useApps'
import { useTranslation } from '../texts'
import { activityPanes, colonyAppPane } from './activityPanes'

type ActivityStageProps = Omit<ActivityPaneProps, 'appId'> & { activeAppId: string }

/** The running activity, in all the height that its parent has left. One that fails takes only itself along. */
export function ActivityStage({ activeAppId, ...context }: ActivityStageProps) {
  const appId = normalizeAppId(activeAppId)
  const Activity = activityPanes.get(appId) ?? colonyAppPane
  const name = `${appId} ${context.channel.id}`
  const app = useApp(appId)
  return (
    <div data-slot="activity-stage" className="flex min-h-0 min-w-0 flex-1 flex-col">
      <Pane name={name} loading={<ComingActivity app={app} />}>
        <Activity key={name} appId={appId} {...context} />
      </Pane>
    </div>
  )
}

/** While its code is on the way, which a quick line never shows. */
function ComingActivity({ app }: { app: ActivityApp }) {
  const { t } = useTranslation()
  return (
    <div
      role="status"
      className="flex flex-1 flex-col items-center justify-center gap-3 text-sm text-quiet transition-opacity delay-300 duration-200 starting:opacity-0"
    >
      <AppTile app={app} className="size-16 animate-pulse rounded-tile motion-reduce:animate-none" />
      {t('Memuat {{title}}...', { title: translateIfKnown(app.title, t) })}
    </div>
  )
}
