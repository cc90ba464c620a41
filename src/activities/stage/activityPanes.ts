import { type ComponentType, lazy } from 'react'
import { type ActivityAppId, farmingDemo } from '@/core/activityAppIds'
import { untilLoaded } from '@/ui/untilLoaded'
import type { ActivityPaneProps } from '../ActivityPaneProps'

type ActivityPane = ComponentType<ActivityPaneProps>

/** Nothing of an activity is loaded before it opens. In a call somebody else may have opened it, so nobody counts as having asked. */
const pane = (load: () => Promise<ActivityPane>) => lazy(() => untilLoaded(async () => ({ default: await load() }), 0))

const panes: Record<ActivityAppId, ActivityPane> = {
  'watch-together': pane(async () => (await import('../watch-together/WatchTogetherActivity')).WatchTogetherActivity),
  tradingview: pane(async () => (await import('../chart/ChartActivity')).ChartActivity),
  'quorvane-flow': pane(async () => (await import('../flow/FlowActivity')).FlowActivity),
  chess: pane(async () => (await import('../chess/ChessActivity')).ChessActivity),
  whiteboard: pane(async () => (await import('../whiteboard/loadWhiteboard')).loadWhiteboard()),
  screenshare: pane(async () => (await import('../screenshare/ScreenShareActivity')).ScreenShareActivity),
}

const farm = pane(async () => (await import('../farm/FarmActivity')).FarmActivity)

/** Whatever else a colony has installed answers commands, and has nothing to show. */
export const activityPanes = new Map<string, ActivityPane>([...Object.entries(panes), [farmingDemo.id, farm]])
