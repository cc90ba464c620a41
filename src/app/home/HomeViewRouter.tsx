import { type ComponentType, lazy, Suspense } from 'react'
import { PageBones } from '@/ui/lists/PageBones'
import { loadLater } from '@/ui/loadLater'
import { untilLoaded } from '@/ui/untilLoaded'
import type { HomeView } from '../homeViews'
import { ChannelBones } from '../layout/regions/ChannelBones'
import type { MainContentProps } from '../layout/regions/MainContentProps'

/** The assistant and the directory are loaded when they are opened, one's own small pages in a quiet moment before. */
const views: Record<HomeView, ComponentType<MainContentProps>> = {
  ai: lazy(() => untilLoaded(() => import('./AssistantView'))),
  apps: lazy(() => untilLoaded(() => import('./AppsPanel'))),
  quests: lazy(() => untilLoaded(() => import('./QuestsPanel'))),
  colonies: lazy(() => untilLoaded(() => import('./ColoniesView'))),
  friends: loadLater(async () => (await import('./FriendsPagePanel')).default),
  'message-requests': loadLater(async () => (await import('./MessageRequestsPanel')).default),
  notifications: loadLater(async () => (await import('./NotificationsPanel')).default),
  calendar: loadLater(async () => (await import('./CalendarPanel')).default),
  assignments: loadLater(async () => (await import('./AssignmentsPanel')).default),
  calls: loadLater(async () => (await import('./CallsPanel')).default),
}

/** What the main area shows while no channel is open. */
export function HomeViewRouter(props: MainContentProps) {
  const name = props.homeView ?? 'ai'
  const View = views[name]
  return (
    <Suspense key={name} fallback={name === 'ai' ? <ChannelBones /> : <PageBones />}>
      <View {...props} />
    </Suspense>
  )
}
