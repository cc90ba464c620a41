import type { MainContentProps } from '../../layout/regions/MainContent'
import type { ControllerState } from '../ControllerState'

export function useContentProps(state: ControllerState): MainContentProps {
  'use memo'
  const { places, shown, shell, composer, search, call, session, people, navigation, language } = state
  const { currentUser, requireAuth } = session
  return {
    colonies: places.colonies,
    channels: places.channels,
    colonyChannels: shown.colonyChannels,
    dmChannels: shown.dmChannels,
    members: people.allKnownMembers,
    displayMembers: people.displayMembers,
    activeColony: places.activeColony,
    activeChannel: shown.activeChannel,
    isHome: shown.isHome,
    homeView: shell.homeView,
    setActiveColonyId: places.setActiveColonyId,
    setActiveChannelId: places.setActiveChannelId,
    setHomeView: shell.setHomeView,
    goToHomeView: navigation.goToHomeView,
    currentUser,
    requireAuth,
    isDmMode: people.isDmMode,
    activeDmUserId: people.activeDmUserId,
    handleStartDM: people.handleStartDM,
    filteredMessages: search.filteredMessages,
    searchQuery: search.searchQuery,
    setSearchQuery: search.setSearchQuery,
    showMemberList: shell.showMemberList,
    setShowMemberList: shell.setShowMemberList,
    setIsMobileChannelsOpen: shell.setIsMobileChannelsOpen,
    setIsMobileMembersOpen: shell.setIsMobileMembersOpen,
    onOpenSidebar: shell.openSidebar,
    onOpenLoginDialog: state.onOpenLoginDialog,
    composer: composer.draft,
    messageActions: state.messageActions,
    mediaModals: state.mediaModals,
    appsSearchQuery: call.appsSearchQuery,
    setAppsSearchQuery: call.setAppsSearchQuery,
    isTemplatePopoverOpen: composer.isTemplatePopoverOpen,
    setIsTemplatePopoverOpen: composer.setIsTemplatePopoverOpen,
    handleLaunchActivity: state.handleLaunchActivity,
    selectedActivityAppId: call.selectedActivityAppId,
    activeCallChannelId: call.activeCallChannelId,
    socket: state.socket,
    t: language.t,
  }
}
