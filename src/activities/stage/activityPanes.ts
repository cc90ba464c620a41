import { type ComponentType, lazy } from 'react'
import { untilLoaded } from '@/ui/untilLoaded'
import type { ActivityPaneProps } from '../ActivityPaneProps'

/** Nothing of an activity is loaded before it opens. */
const pane = (load: () => Promise<ComponentType<ActivityPaneProps>>) => lazy(() => untilLoaded(async () => ({ default: await load() })))

/** App id -> its pane. Every other id is an app that a colony has installed. */
export const activityPanes = new Map<string, ComponentType<ActivityPaneProps>>([
  ['watch-together', pane(async () => (await import('../watch-together/WatchTogetherActivity')).WatchTogetherActivity)],
  ['tradingview', pane(async () => (await import('../chart/ChartActivity')).ChartActivity)],
  ['quorvane-flow', pane(async () => (await import('../flow/FlowActivity')).FlowActivity)],
  ['chess', pane(async () => (await import('../chess/ChessActivity')).ChessActivity)],
  ['whiteboard', pane(async () => (await import('../whiteboard/loadWhiteboard')).loadWhiteboard())],
  ['screenshare', pane(async () => (await import('../screenshare/ScreenShareActivity')).ScreenShareActivity)],
])

export const colonyAppPane = pane(async () => (await import('../colony-app/ColonyAppActivity')).ColonyAppActivity)
