import type { useConversationDialogs } from '@/chat/dialogs/useConversationDialogs'
import type { useChannelPinsAndNotification } from '@/chat/header/useChannelPinsAndNotification'
import type { FriendsOfReader } from '@/chat/messages/start/usePeerActions'
import type { MediaModals } from '@/chat/pickers/useMediaModals'
import type { ComposerState } from '@/chat/sending/composerState'
import type { MessageActions } from '@/chat/sending/createMessageActions'
import type { Threads } from '@/chat/threads/useThreads'
import type { Channel, Colony, CurrentUser, Message, MessageRequest, Notification, Person } from '@/core/records'
import type { Reply } from '@/core/services/answers'
import type { RequireAuth } from '@/core/session/RequireAuth'
import type { Peer } from '@/core/whereabouts'
import type { DisplayMember } from '../../controller/peopleLists'
import type { HomeFeatures } from '../../controller/useHomeFeatures'
import type { HomeView } from '../../homeViews'

/** What the home views and the open channel need of the controller. A new feature reads `useWhereabouts` instead. */
export type MainContentProps = {
  colonies: Colony[]
  channels: Channel[]
  dmChannels: Channel[]
  /** Everybody who is known from anywhere; the open colony's own members are `displayMembers`. */
  people: Person[]
  displayMembers: DisplayMember[]
  friends: FriendsOfReader
  home: HomeFeatures
  messageRequests: MessageRequest[]
  handleAcceptMessageRequest(request: MessageRequest): Promise<Reply>
  handleIgnoreMessageRequest(request: MessageRequest): Promise<Reply>
  handleSpamMessageRequest(request: MessageRequest): Promise<Reply>
  onJumpToNotification(notification: Notification): void
  conversationDialogs: ReturnType<typeof useConversationDialogs>
  activeColony: Colony | undefined
  activeChannel: Channel | undefined
  isHome: boolean
  /** An invite is being followed, or the lists are on their way: a channel comes next. */
  isEnteringColony: boolean
  /** While nobody knows which channels there are. */
  onReloadChannels?: (() => void) | undefined
  homeView: HomeView | null
  setActiveColonyId(id: string): void
  setActiveChannelId(id: string): void
  goToHomeView(view: HomeView): void
  currentUser: CurrentUser | null
  requireAuth: RequireAuth
  activeDmUserId: string | null
  handleStartDM(peer: Peer): void
  filteredMessages: Message[]
  searchQuery: string
  setSearchQuery(query: string): void
  showMemberList: boolean
  setShowMemberList(isShown: boolean): void
  setIsMobileMembersOpen(isOpen: boolean): void
  onOpenSidebar(): void
  onOpenLoginDialog(): void
  /** What is being written. Its text changes at every key: read it with `useLiveValue` where it is shown, and nowhere else. */
  composer: ComposerState
  messageActions: MessageActions
  pins: ReturnType<typeof useChannelPinsAndNotification>
  threads: Threads
  showColoniesInRail(): void
  /** Missing for those who may not change the channel. */
  onOpenEditChannel?(channel: Channel): void
  onAddMemberToGroup(userId: string): void
  setIsCreateChannelOpen(isOpen: boolean): void
  onOpenServerEvents(): void
  mediaModals: MediaModals
}
