/*
 * Calls the controller's hooks in one fixed order and gathers their results into one object. The
 * places come first and are spread into most later hooks; from them the open channel is derived,
 * and its id selects the composer, the messages and the search. Later hooks take what earlier ones
 * returned, so the order of the calls is also the path of the data: the stays go into the lists,
 * the friends into direct messages, the joining of a colony into the invite. While nobody is
 * signed in, currentUser is null and the hooks that want an id get undefined.
 */
import { useChannelModals } from '@/chat/dialogs/useChannelModals'
import { useConversationDialogs } from '@/chat/dialogs/useConversationDialogs'
import { useChannelPinsAndNotification } from '@/chat/header/useChannelPinsAndNotification'
import { useMessagesOf } from '@/chat/messages/useMessagesOf'
import { useMediaModals } from '@/chat/pickers/useMediaModals'
import { useComposers } from '@/chat/sending/useComposers'
import { useMessageActions } from '@/chat/sending/useMessageActions'
import { useThreads } from '@/chat/threads/useThreads'
import { useColonyModals } from '@/colonies/dialogs/useColonyModals'
import type { AuthSession } from '@/core/session/useAuthSession'
import { useSocket } from '@/core/socket/SocketProvider'
import { useTheme } from '@/ui/theme/useTheme'
import { useTranslation } from '../texts'
import { useUrlStateSync } from '../useUrlStateSync'
import { answerRequests } from './answerRequests'
import { useColonyChannelState } from './useColonyChannelState'
import { useCommunityDataLoader } from './useCommunityDataLoader'
import { useConversationOfPair } from './useConversationOfPair'
import { useDerivedChannels } from './useDerivedChannels'
import { useDirectMessages } from './useDirectMessages'
import { useFirstRailMode } from './useFirstRailMode'
import { useHomeFeatures } from './useHomeFeatures'
import { useHomeNavigation } from './useHomeNavigation'
import { useInvite } from './useInvite'
import { useLoginPrompt } from './useLoginPrompt'
import { useMessageSearch } from './useMessageSearch'
import { useNotificationJump } from './useNotificationJump'
import { useOwnRightsOf } from './useOwnRightsOf'
import { useReadMark } from './useReadMark'
import { useRealtimeCommunityEvents } from './useRealtimeCommunityEvents'
import { useReconnections } from './useReconnections'
import { useShellUiState } from './useShellUiState'
import { useUnbegunConversation } from './useUnbegunConversation'
import { useUnsentColonies } from './useUnsentColonies'
import { useUnsentGroups } from './useUnsentGroups'

/** The one owner of who is here and where. What each line holds stands in the file that it names. */
export function useControllerState(session: AuthSession) {
  const language = useTranslation()
  const theme = useTheme()
  const socket = useSocket()
  const { t } = language

  const places = useColonyChannelState()
  const { currentUser, requireAuth } = session
  const onOpenLoginDialog = useLoginPrompt(session, t)
  const composers = useComposers()

  // Shared by the loader, the home features, the pins and the threads further down, so it has to
  // stand before them.
  const reconnections = useReconnections(socket, currentUser?.id)
  useRealtimeCommunityEvents({ ...places, socket, currentUser, composers, t })
  useUnsentColonies({ ...places, composers, t })
  // Has to run before the loader, which takes its result.
  const stays = useUnbegunConversation({ ...places, socket, currentUser, composers })
  const lists = useCommunityDataLoader({ ...places, socket, currentUser, reconnections, stays, composers })
  const { isAwaitingLists } = lists

  // May itself change the place during the render: if the channel it picks isn't the one in
  // activeChannelId, it calls showChannel.
  const shown = useDerivedChannels({ ...places, isAwaitingLists, currentUser, people: places.directory })
  const ownRights = useOwnRightsOf({ ...places, ...shown, socket, currentUser })
  // Taken from the picked channel, not from places.activeChannelId, which can still name one that
  // is gone. Without an open channel it is '', and the composer, messages and search are asked for
  // with that.
  const openChannelId = shown.activeChannel?.id ?? ''
  const composer = composers.open(openChannelId)
  const messages = useMessagesOf(openChannelId)
  const search = useMessageSearch(openChannelId, messages)
  useReadMark({ ...places, socket, userId: currentUser?.id, messages })

  const shell = useShellUiState({ ...places, t })
  // Turns the address of a profile into that of a conversation: for ayu, 'dm-bima' becomes
  // 'dm-ayu-bima'. Without a user id nothing is turned.
  useConversationOfPair({ ...places, ...shell, userId: currentUser?.id })
  useUnsentGroups({ ...places, ...shown, ...shell, composers, t })
  useUrlStateSync({ ...places, ...shown, ...shell })
  const navigation = useHomeNavigation({ ...places, ...shell })
  const home = useHomeFeatures({ ...places, ...shown, currentUser, reconnections, socket, t })
  // In these spreads the later one wins where two share a key, so their order matters when a hook
  // gets a new field.
  useFirstRailMode({ ...home.friends, ...places, ...shown, ...shell, isAwaitingLists })
  const { contacts, confirmedFriends } = home.friends
  const { calendar } = home
  const directMessages = useDirectMessages({ ...places, ...shown, ...shell, contacts, currentUser, requireAuth, t })
  const requestAnswers = answerRequests(home.messageRequests, directMessages, currentUser?.id)

  const colonyModals = useColonyModals({ ...places, showColoniesInRail: shell.showColoniesInRail, t })
  /** The service doesn't announce what others have planned. */
  const openColonyEvents = () => {
    // Not waited for: the dialog opens at once, and newer events come in when they arrive.
    calendar.refetch()
    colonyModals.setIsColonyEventsOpen(true)
  }
  const isEnteringColony = useInvite(currentUser?.id, colonyModals.handleJoinColony)
  const channelModals = useChannelModals({ ...places, t })
  const conversationDialogs = useConversationDialogs()
  const mediaModals = useMediaModals(places)
  const pins = useChannelPinsAndNotification({ ...shown, socket, reconnections, t })
  // True without a user or without an open channel; ownRights decides only when there are both.
  const mayWrite = !currentUser || !shown.activeChannel || ownRights('write', shown.activeChannel)
  const mayManageMessages = ownRights('manageMessages', shown.activeChannel)
  const threads = useThreads({ ...places, ...shown, currentUser, reconnections, mayWrite, mayManageMessages, t })
  // An empty query ends the search. Sending and jumping to a notification share this one function.
  const endSearch = () => search.setSearchQuery('')
  // Gets the composer of the open channel only, so a change of channel also changes where these
  // actions read and write.
  const messageActions = useMessageActions({
    ...places,
    ...shown,
    ...session,
    ...pins,
    composer,
    allFriends: confirmedFriends,
    ownRights,
    setIsMediaPickerOpen: mediaModals.setIsMediaPickerOpen,
    endSearch,
    createCalendarEvent: calendar.handleCreateEvent,
    t,
  })
  // Stands after the message actions and the threads because it is built from both.
  const onJumpToNotification = useNotificationJump({
    ...places,
    ...shell,
    ...messageActions,
    ...threads,
    endSearch,
    handleMarkNotificationRead: home.notifications.handleMarkAsRead,
  })

  return {
    language,
    theme,
    socket,
    session,
    places,
    shown,
    ownRights,
    shell,
    navigation,
    composers,
    composer,
    colonyModals,
    openColonyEvents,
    isEnteringColony,
    isAwaitingLists,
    /** That no channel stands here says nothing then. Of a colony that waits itself there are none. */
    isListMissing: lists.isListMissing && !places.activeColony?.delivery,
    reloadLists: lists.reloadLists,
    calendar,
    channelModals,
    conversationDialogs,
    mediaModals,
    pins,
    threads,
    messageActions,
    search,
    directMessages,
    requestAnswers,
    home,
    onOpenLoginDialog,
    onJumpToNotification,
  }
}

/**
 * Inferred from the return value, so a key added or removed above changes the type for whoever
 * uses it.
 */
export type ControllerState = ReturnType<typeof useControllerState>
