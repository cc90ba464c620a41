/*
 * Chooses one of three lists for the column and puts the optional dock under it. The colony's and
 * the home list are imported on demand, the assistant's list together with this module.
 */
import type { ReactNode } from 'react'
import { AiSessionsSidebar } from '@/assistant/sessions/AiSessionsSidebar'
import { loadLater } from '@/ui/loadLater'
import type { ColonyChannelListProps } from './channels/ColonyChannelListProps'
import type { HomeSidebarProps } from './home/HomeSidebar'

export const ColonyChannelList = loadLater(async () => (await import('./channels/ColonyChannelList')).ColonyChannelList)
export const HomeSidebar = loadLater(async () => (await import('./home/HomeSidebar')).HomeSidebar)

export type ChannelsSidebarProps = ColonyChannelListProps & HomeSidebarProps & { isHome: boolean; userBottomDock?: ReactNode }

/** The column between the rail of colonies and the page: the assistant's talks, one's own conversations, or a colony's channels. */
export function ChannelsSidebar({ userBottomDock, ...props }: ChannelsSidebarProps) {
  const { isHome, homeView, activeChannelId } = props
  // An empty homeView counts as 'ai', so home without an open channel begins with the assistant.
  // An open channel leads to HomeSidebar, whatever homeView says.
  const isWithAssistant = isHome && !activeChannelId && (homeView || 'ai') === 'ai'
  const List = isWithAssistant ? AiSessionsSidebar : isHome ? HomeSidebar : ColonyChannelList
  return (
    <div className="flex h-full min-h-0 flex-col overflow-hidden">
      <List {...props} />
      {userBottomDock}
    </div>
  )
}
