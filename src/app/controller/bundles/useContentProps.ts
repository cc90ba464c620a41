import { hasActivityPanes } from '@/activities/launching/hasActivityPanes'
import { homeColonyId } from '@/core/localCache'
import type { MainContentProps } from '../../layout/regions/MainContent'
import type { ControllerState } from '../ControllerState'
import { mayChangeChannel } from '../mayChangeChannel'

export function useContentProps(state: ControllerState): MainContentProps {
  'use memo'
  const { places, shown, shell, composer, search, call, session, people, home, navigation, language } = state
  const { currentUser, requireAuth } = session
  const isColonyToCome = state.isAwaitingLists && places.activeColonyId !== homeColonyId
  const own = places.members.find(({ id }) => id === currentUser?.id)
  const mayChange = mayChangeChannel(shown.activeChannel, places.activeColony, own)
  return {
    colonies: places.colonies,
    channels: places.channels,
    dmChannels: shown.dmChannels,
    members: people.allKnownMembers,
    displayMembers: people.displayMembers,
    friends: {
      allFriends: home.friends.confirmedFriends,
      onAddFriend: home.friends.onAddFriend,
      onDeleteFriend: home.friends.onDeleteFriend,
    },
    home,
    messageRequests: home.messageRequests.requests,
    handleAcceptMessageRequest: home.messageRequests.handleAccept,
    handleIgnoreMessageRequest: home.messageRequests.handleIgnore,
    onJumpToNotification: state.onJumpToNotification,
    onCallBack: state.onCallBack,
    conversationDialogs: state.conversationDialogs,
    activeColony: places.activeColony,
    activeChannel: shown.activeChannel,
    isHome: shown.isHome,
    isEnteringColony: state.isEnteringColony || isColonyToCome,
    homeView: shell.homeView,
    setActiveColonyId: places.setActiveColonyId,
    setActiveChannelId: places.setActiveChannelId,
    goToHomeView: navigation.goToHomeView,
    currentUser,
    requireAuth,
    activeDmUserId: people.activeDmUserId,
    handleStartDM: people.handleStartDM,
    filteredMessages: search.filteredMessages,
    searchQuery: search.searchQuery,
    setSearchQuery: search.setSearchQuery,
    showMemberList: shell.showMemberList,
    setShowMemberList: shell.setShowMemberList,
    setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
    onOpenSidebar: shell.openSidebar,
    onOpenLoginDialog: state.onOpenLoginDialog,
    composer: composer.draft,
    messageActions: state.messageActions,
    pins: state.pins,
    threads: state.threads,
    showColoniesInRail: state.shell.showColoniesInRail,
    onOpenEditChannel: mayChange ? state.channelModals.handleOpenEditChannel : undefined,
    onAddMemberToGroup: people.handleAddMemberToGroupDM,
    setIsCreateChannelOpen: state.channelModals.setIsCreateChannelOpen,
    mediaModals: state.mediaModals,
    appsSearchQuery: call.appsSearchQuery,
    setAppsSearchQuery: call.setAppsSearchQuery,
    isTemplatePopoverOpen: composer.isTemplatePopoverOpen,
    setIsTemplatePopoverOpen: composer.setIsTemplatePopoverOpen,
    handleLaunchActivity: hasActivityPanes ? state.handleLaunchActivity : undefined,
    selectedActivityAppId: call.selectedActivityAppId,
    isActivityOpen: call.isActivityOpen,
    activeCallChannelId: call.activeCallChannelId,
    onDisconnectCall: state.onDisconnectCall,
    socket: state.socket,
    t: language.t,
  }
}
