/*
 * Gathers what the layer of dialogs needs: the groups of dialog state as they are, the lists and
 * setters they work on, and the ways to sign in.
 */
import type { ModalLayerProps } from '../../dialogs/ModalLayer'
import type { ControllerState } from '../useControllerState'

/**
 * Whatever isn't named here ends up in `dialogs`, which is the rest of the controller's state and
 * not dialogs alone: calendar and navigation are read from it, too.
 */
export function useModalProps({ places, shown, directMessages, home, session, ...dialogs }: ControllerState): ModalLayerProps {
  'use memo'
  // people is places.directory here, where the sidebars get directMessages.people. The events are
  // passed on whatever the calendar's arrival is, and onLookAtEvents fetches them again.
  return {
    colonyModals: dialogs.colonyModals,
    channelModals: dialogs.channelModals,
    conversationDialogs: dialogs.conversationDialogs,
    mediaModals: dialogs.mediaModals,
    activeColony: places.activeColony,
    dmChannels: shown.dmChannels,
    people: places.directory,
    colonyMembers: places.members,
    calendarEvents: dialogs.calendar.events,
    onCreateEvent: dialogs.calendar.handleCreateEvent,
    onUpdateEvent: dialogs.calendar.handleUpdateEvent,
    onLookAtEvents: dialogs.calendar.refetch,
    setColonyMembers: places.setMembers,
    channels: places.channels,
    goToHomeView: dialogs.navigation.goToHomeView,
    friends: home.friends.confirmedFriends,
    home,
    currentUser: session.currentUser,
    setActiveColonyId: places.setActiveColonyId,
    setActiveChannelId: places.setActiveChannelId,
    handleStartDM: directMessages.handleStartDM,
    handleCreateGroupDM: directMessages.handleCreateGroupDM,
    isAuthRequiredOpen: session.isAuthRequiredOpen,
    setIsAuthRequiredOpen: session.setIsAuthRequiredOpen,
    authFeatureInfo: session.authFeatureInfo,
    handleGoogleSignIn: session.handleGoogleSignIn,
    handleMicrosoftSignIn: session.handleMicrosoftSignIn,
    onOktaSignIn: session.handleOktaSignIn,
    handleDevMockLogin: session.handleDevMockLogin,
    handleSsoLogin: session.handleSsoLogin,
  }
}
