/*
 * Gathers what the rail of colonies and contacts shows. Unread counts and colonies with news are
 * worked out here from the channels and notifications; the rest is passed through.
 */
import { hasItem } from '@/core/storage'
import type { RailPanelProps } from '../../layout/regions/RailPanel'
import { coloniesWithNews, unreadCountsOf } from '../unreadCounts'
import type { ControllerState } from '../useControllerState'

export function useRailProps({ places, shown, shell, navigation, session, directMessages, home }: ControllerState): RailPanelProps {
  'use memo'
  // Friends count as awaited only while they are underway and nothing is stored under the key: on
  // a device that has stored some before, the rail doesn't wait for the service. Unread counts
  // draw on channels and notifications, news on the channels alone.
  return {
    servers: places.colonies,
    activeServerId: places.activeColonyId,
    setActiveColonyId: places.setActiveColonyId,
    dmChannels: shown.dmChannels,
    activeChannelId: places.activeChannelId,
    setActiveChannelId: places.setActiveChannelId,
    unreadCounts: unreadCountsOf(places.channels, home.notifications.notifications),
    news: coloniesWithNews(places.channels),
    currentUser: session.currentUser,
    requireAuth: session.requireAuth,
    contacts: home.friends.contacts,
    areFriendsAwaited: home.friends.arrival === 'underway' && !hasItem('quorvane_friends'),
    people: directMessages.people,
    railMode: shell.railMode,
    onToggleRailMode: shell.handleToggleRailMode,
    homeView: shell.homeView,
    setHomeView: shell.setHomeView,
    goToHomeView: navigation.goToHomeView,
    handleStartDM: directMessages.handleStartDM,
    isSidebarCollapsed: shell.isDesktopSidebarCollapsed,
    onToggleCollapseSidebar: shell.toggleDesktopSidebarCollapsed,
  }
}
