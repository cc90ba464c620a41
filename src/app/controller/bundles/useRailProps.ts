import type { RailPanelProps } from '../../layout/regions/RailPanel'
import type { ControllerState } from '../ControllerState'
import { unreadCountsOf } from '../unreadCounts'

export function useRailProps({ places, shown, shell, navigation, session, people, language }: ControllerState): RailPanelProps {
  'use memo'
  return {
    colonies: places.colonies,
    activeColonyId: places.activeColonyId,
    setActiveColonyId: places.setActiveColonyId,
    channels: places.channels,
    dmChannels: shown.dmChannels,
    activeChannelId: places.activeChannelId,
    setActiveChannelId: places.setActiveChannelId,
    unreadCounts: unreadCountsOf(places.channels, 0),
    currentUser: session.currentUser,
    requireAuth: session.requireAuth,
    members: people.allKnownMembers,
    railMode: shell.railMode,
    onToggleRailMode: shell.handleToggleRailMode,
    homeView: shell.homeView,
    setHomeView: shell.setHomeView,
    goToHomeView: navigation.goToHomeView,
    handleStartDM: people.handleStartDM,
    isSidebarCollapsed: shell.isDesktopSidebarCollapsed,
    onToggleCollapseSidebar: shell.toggleDesktopSidebarCollapsed,
    t: language.t,
  }
}
