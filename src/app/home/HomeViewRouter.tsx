import { type ComponentType, lazy } from 'react'
import type { HomeView } from '../homeViews'
import type { MainContentProps } from '../layout/regions/MainContent'
import { HomeOverview } from './HomeOverview'

/** Each view is loaded when it is first opened. A view that doesn't exist yet shows the ways on from here. */
const views: Partial<Record<HomeView, ComponentType<MainContentProps>>> = {
  ai: lazy(() => import('./AssistantView')),
  colonies: lazy(() => import('./ColoniesView')),
  friends: lazy(() => import('./FriendsPagePanel')),
  'message-requests': lazy(() => import('./MessageRequestsPanel')),
  notifications: lazy(() => import('./NotificationsPanel')),
  calendar: lazy(() => import('./CalendarPanel')),
  assignments: lazy(() => import('./AssignmentsPanel')),
  calls: lazy(() => import('./CallsPanel')),
}

/** What the main area shows while no channel is open. */
export function HomeViewRouter(props: MainContentProps) {
  const View = (props.isHome && views[props.homeView ?? 'ai']) || HomeOverview
  return <View {...props} />
}
