import type { MainContentProps } from '../../layout/regions/MainContent'
import type { ControllerState } from '../ControllerState'
import { sendText } from '../sendText'

export function useContentProps(state: ControllerState): MainContentProps {
  'use memo'
  const { places, shown, shell, composer, search, call, session, people, navigation, language } = state
  const { activeChannel } = shown
  const { currentUser, requireAuth } = session
  return {
    colonies: places.colonies,
    channels: places.channels,
    colonyChannels: shown.colonyChannels,
    dmChannels: shown.dmChannels,
    members: people.allKnownMembers,
    displayMembers: people.displayMembers,
    activeColony: places.activeColony,
    activeChannel,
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
    inputText: composer.inputText,
    setInputText: composer.setInputText,
    replyingToMessage: composer.replyingToMessage,
    setReplyingToMessage: composer.setReplyingToMessage,
    stagedAttachments: composer.stagedAttachments,
    setStagedAttachments: composer.setStagedAttachments,
    isTemplatePopoverOpen: composer.isTemplatePopoverOpen,
    setIsTemplatePopoverOpen: composer.setIsTemplatePopoverOpen,
    handleSendMessage: (text) =>
      requireAuth(
        () => void (activeChannel && currentUser && sendText(text, activeChannel.id, currentUser)),
        language.t('Kirim Pesan'),
        language.t('Masuk ke Quorvane untuk mengirim pesan di saluran ini.'),
      ),
    handleLaunchActivity: state.handleLaunchActivity,
    selectedActivityAppId: call.selectedActivityAppId,
    activeCallChannelId: call.activeCallChannelId,
    socket: state.socket,
    t: language.t,
  }
}
