import type { ChannelsSidebarPanelProps } from '../../layout/regions/ChannelsSidebarPanel'
import type { ControllerState } from '../ControllerState'

export function useChannelsSidebarProps({
  places,
  shown,
  shell,
  call,
  session,
  people,
  language,
  channelModals,
  conversationDialogs,
}: ControllerState): ChannelsSidebarPanelProps {
  'use memo'
  return {
    currentUser: session.currentUser,
    requireAuth: session.requireAuth,
    isHome: shown.isHome,
    activeColony: places.activeColony,
    channels: places.channels,
    colonyChannels: shown.colonyChannels,
    dmChannels: shown.dmChannels,
    activeChannelId: places.activeChannelId,
    setActiveChannelId: places.setActiveChannelId,
    setColonies: places.setColonies,
    activeCallChannelId: call.activeCallChannelId,
    setActiveCallChannelId: call.setActiveCallChannelId,
    activeCallCounts: call.activeCallCounts,
    homeView: shell.homeView,
    setHomeView: shell.setHomeView,
    collapsedCategories: shell.collapsedCategories,
    setCollapsedCategories: shell.setCollapsedCategories,
    onToggleCollapseSidebar: shell.toggleDesktopSidebarCollapsed,
    allKnownMembers: people.allKnownMembers,
    onCloseDM: people.handleCloseDM,
    setIsCreateChannelOpen: channelModals.setIsCreateChannelOpen,
    setIsDmSearchOpen: conversationDialogs.setIsDmSearchOpen,
    t: language.t,
  }
}
