/*
 * Gathers what the channel sidebar shows and can do from the parts of the controller's state. Most
 * of it is passed through under the panel's own names; the mention counts, the number of requests
 * and the calendar's events are worked out here. It keeps no state of its own.
 */
import { countMentions } from '@/chat/sidebar/channels/countMentions'
import type { ChannelsSidebarPanelProps } from '../../layout/regions/ChannelsSidebarPanel'
import type { ControllerState } from '../useControllerState'

/**
 * The parts are taken out by name, so a prop that needs another part of the controller has to have
 * it added here first.
 */
export function useChannelsSidebarProps({
  places,
  shown,
  shell,
  navigation,
  session,
  directMessages,
  home,
  colonyModals,
  openColonyEvents,
  calendar,
  channelModals,
  conversationDialogs,
  threads,
  isAwaitingLists,
  isListMissing,
}: ControllerState): ChannelsSidebarPanelProps {
  'use memo'
  const { setColonySettingsSection, setIsServerSettingsOpen } = colonyModals
  // A few values say more than their names. Channels count as awaited also when the list is
  // missing, so the panel doesn't take an empty list for the real one. The number of requests
  // leaves out spam: three requests with one marked isSpam give 2. Events stay undefined until the
  // calendar's arrival is 'here', which keeps "not known yet" apart from "none". setHomeView is
  // navigation.showHomeView here, while the rail gets the shell's own setter.
  return {
    currentUser: session.currentUser,
    requireAuth: session.requireAuth,
    isHome: shown.isHome,
    activeColony: places.activeColony,
    channels: places.channels,
    isAwaitingChannels: isAwaitingLists || isListMissing,
    dmChannels: shown.dmChannels,
    people: directMessages.people,
    activeChannelId: places.activeChannelId,
    setActiveChannelId: places.setActiveChannelId,
    threadsMap: threads.threadsMap,
    activeThread: threads.activeThread,
    setActiveThread: threads.setActiveThread,
    homeView: shell.homeView,
    setHomeView: navigation.showHomeView,
    collapsedCategories: shell.collapsedCategories,
    setCollapsedCategories: shell.setCollapsedCategories,
    onToggleCollapseSidebar: shell.toggleDesktopSidebarCollapsed,
    onCloseDM: directMessages.handleCloseDM,
    mentionCounts: countMentions(home.notifications.notifications, places.channels),
    friendRequests: home.friends.incomingRequests,
    messageRequestsCount: home.messageRequests.requests.filter(({ isSpam }) => !isSpam).length,
    setFriendsTab: home.friends.setFriendsTab,
    calendarEvents: calendar.arrival === 'here' ? calendar.events : undefined,
    onOpenServerEvents: openColonyEvents,
    onOpenDeleteColony: colonyModals.setColonyToDelete,
    onLeaveColony: colonyModals.setColonyToLeave,
    setIsInviteOpen: colonyModals.setIsInviteOpen,
    categories: channelModals.categories,
    onMoveChannelCategory: channelModals.handleMoveChannelCategory,
    onUpdateCategory: channelModals.handleUpdateCategory,
    onDeleteCategory: channelModals.handleDeleteCategory,
    onMarkChannelsRead: channelModals.handleMarkChannelsRead,
    onMuteChannels: channelModals.handleMuteChannels,
    onOpenCreateCategory: channelModals.openCreateCategory,
    onOpenCreateChannel: channelModals.openCreateChannel,
    onOpenEditChannel: channelModals.handleOpenEditChannel,
    // The section is set in the same step as the dialog is opened, so that it comes up on the one
    // asked for; React draws both changes together.
    openColonySettings: (section) => {
      setColonySettingsSection(section)
      setIsServerSettingsOpen(true)
    },
    setIsDmSearchOpen: conversationDialogs.setIsDmSearchOpen,
    setDmSearchQuery: conversationDialogs.setDmSearchQuery,
    setIsCreateGroupDmOpen: conversationDialogs.setIsCreateGroupDmOpen,
  }
}
