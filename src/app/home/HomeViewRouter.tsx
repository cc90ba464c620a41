import { type ComponentType, Suspense } from 'react'
import { PageBones } from '@/ui/lists/PageBones'
import { loadLater } from '@/ui/loadLater'
import type { HomeView } from '../homeViews'
import type { MainContentProps } from '../layout/regions/MainContentProps'
import AssistantView from './AssistantView'

/** The page begins with the assistant; the others are loaded when they are opened, or in a quiet moment before. */
export const homeViews: Record<HomeView, ComponentType<MainContentProps> & { load?(): Promise<unknown> }> = {
  ai: AssistantView,
  apps: loadLater(async () => (await import('./AppsPanel')).default),
  quests: loadLater(async () => (await import('./QuestsPanel')).default),
  colonies: loadLater(async () => (await import('./ColoniesView')).default),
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
  const View = homeViews[name]
  return (
    <Suspense key={name} fallback={<PageBones />}>
      <View {...props} />
    </Suspense>
  )
}
