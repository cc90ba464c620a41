/*
 * Gathers what the main area needs, from lists and messages to dialogs and composer. Beyond
 * passing things through it settles two questions: whether the colony is still on its way, and
 * whether the settings of the open channel are offered. Some handlers are left undefined on
 * purpose, which tells the area that the action isn't available now.
 */
import { homeColonyId } from '@/core/localCache'
import { maySetChannel } from '@/core/ownRights'
import type { MainContentProps } from '../../layout/regions/MainContentProps'
import type { ControllerState } from '../useControllerState'

export function useContentProps(state: ControllerState): MainContentProps {
  'use memo'
  const { places, shown, shell, composer, search, session, directMessages, requestAnswers, home, navigation } = state
  const { currentUser, requireAuth } = session
  // Home is left out, so conversations stay in view while the lists are awaited; with any other
  // colony active, the area shows it as being entered.
  const isColonyToCome = state.isAwaitingLists && places.activeColonyId !== homeColonyId
  // At home this is true without a look at rights. In a colony there has to be an open channel,
  // and maySetChannel decides by the person's rights; with no channel open it is false and
  // onOpenEditChannel below is undefined.
  const mayChange = shown.isHome || (shown.activeChannel !== undefined && maySetChannel(state.ownRights, shown.activeChannel))
  // onReloadChannels is there only while the list is missing. messageRequests is the whole list,
  // spam included, unlike the count in the sidebar. The answers to them come from requestAnswers
  // and not from home.messageRequests, so both have to be kept in step when a handler is added.
  return {
    colonies: places.colonies,
    channels: places.channels,
    dmChannels: shown.dmChannels,
    people: directMessages.people,
    displayMembers: directMessages.displayMembers,
    friends: {
      allFriends: home.friends.confirmedFriends,
      isAwaited: home.friends.arrival === 'underway',
      onAddFriend: home.friends.onAddFriend,
      onDeleteFriend: home.friends.onDeleteFriend,
      blockedIds: home.friends.blockedIds,
      onBlock: home.friends.onBlock,
    },
    home,
    messageRequests: home.messageRequests.requests,
    handleAcceptMessageRequest: requestAnswers.handleAccept,
    handleIgnoreMessageRequest: requestAnswers.handleIgnore,
    handleSpamMessageRequest: requestAnswers.handleSpam,
    onJumpToNotification: state.onJumpToNotification,
    conversationDialogs: state.conversationDialogs,
    activeColony: places.activeColony,
    activeChannel: shown.activeChannel,
    isHome: shown.isHome,
    isEnteringColony: state.isEnteringColony || isColonyToCome,
    onReloadChannels: state.isListMissing ? state.reloadLists : undefined,
    homeView: shell.homeView,
    setActiveColonyId: places.setActiveColonyId,
    setActiveChannelId: places.setActiveChannelId,
    goToHomeView: navigation.goToHomeView,
    currentUser,
    requireAuth,
    activeDmUserId: directMessages.activeDmUserId,
    handleStartDM: directMessages.handleStartDM,
    filteredMessages: search.filteredMessages,
    searchQuery: search.searchQuery,
    setSearchQuery: search.setSearchQuery,
    showMemberList: shell.showMemberList,
    setShowMemberList: shell.setShowMemberList,
    setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
    onOpenSidebar: shell.openSidebar,
    onOpenLoginDialog: state.onOpenLoginDialog,
    composer,
    messageActions: state.messageActions,
    pins: state.pins,
    threads: state.threads,
    showColoniesInRail: state.shell.showColoniesInRail,
    onOpenEditChannel: mayChange ? state.channelModals.handleOpenEditChannel : undefined,
    onAddMemberToGroup: directMessages.handleAddMemberToGroupDM,
    setIsCreateChannelOpen: state.channelModals.setIsCreateChannelOpen,
    onOpenServerEvents: state.openColonyEvents,
    mediaModals: state.mediaModals,
  }
}
