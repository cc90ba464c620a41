/*
 * Finds the pane that belongs to an app id and runs it inside a boundary that shows a loading
 * state meanwhile. The id is normalized once, and the lookup, the app's details and the pane
 * itself all use that form. The rest of the props pass through to the activity unchanged.
 */
import { Shapes } from 'lucide-react'
import { normalizeAppId } from '@/core/normalizeAppId'
import { EmptyState } from '@/ui/page/EmptyState'
import { Pane } from '@/ui/page/Pane'
import { translateIfKnown } from '@/ui/translation/translate'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import type { ActivityApp } from '../catalogue/ActivityApp'
import { AppTile } from '../catalogue/AppTile'
import { useApp } from '../catalogue/useApps'
import { useTranslation } from '../texts'
import { activityPanes } from './activityPanes'

type ActivityStageProps = Omit<ActivityPaneProps, 'appId'> & { activeAppId: string }

/** The running activity, in all the height that its parent has left. One that fails takes only itself along. */
export function ActivityStage({ activeAppId, ...context }: ActivityStageProps) {
  const appId = normalizeAppId(activeAppId)
  // An id without a pane gives undefined and leads to the empty state.
  const Activity = activityPanes.get(appId)
  // Serves as the key too: another app or another channel mounts the activity afresh, so no state
  // carries over.
  const name = `${appId} ${context.channel.id}`
  const app = useApp(appId)
  const { t } = useTranslation()
  return (
    <div data-slot="activity-stage" className="flex min-h-0 min-w-0 flex-1 flex-col">
      <Pane name={name} loading={<ComingActivity app={app} />}>
        {Activity ? (
          <Activity key={name} appId={appId} {...context} />
        ) : (
          <EmptyState className="flex-1" icon={<Shapes aria-hidden />} title={t('Aplikasi ini tidak punya aktivitas')} />
        )}
      </Pane>
    </div>
  )
}

/** While its code is on the way, which a quick line never shows. */
function ComingActivity({ app }: { app: ActivityApp }) {
  // The status is in the page at once; only its opacity waits 300 ms and then fades in over 200
  // ms.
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
