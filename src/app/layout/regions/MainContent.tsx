import type { ReactNode } from 'react'
import type { useConversationDialogs } from '@/chat/dialogs/useConversationDialogs'
import type { useChannelPinsAndNotification } from '@/chat/header/useChannelPinsAndNotification'
import type { FriendsOfReader } from '@/chat/messages/start/usePeerActions'
import type { MediaModals } from '@/chat/pickers/useMediaModals'
import type { ComposerState } from '@/chat/sending/composerState'
import type { MessageActions } from '@/chat/sending/createMessageActions'
import type { Threads } from '@/chat/threads/useThreads'
import type { CallLogEntry, Channel, Colony, CurrentUser, Message, MessageRequest, Notification, Person } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import type { AppSocket } from '@/core/socket/socket'
import { loadLater } from '@/ui/loadLater'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Pane } from '@/ui/page/Pane'
import type { Translate } from '@/ui/translation/translate'
import type { DisplayMember } from '../../controller/peopleLists'
import type { Peer } from '../../controller/useDirectMessages'
import type { HomeFeatures } from '../../controller/useHomeFeatures'
import { HomeViewRouter } from '../../home/HomeViewRouter'
import type { HomeView } from '../../homeViews'
import { ChannelBones } from './ChannelBones'

const ChannelView = loadLater(async () => (await import('@/chat/channel-screen/ChannelView')).ChannelView)

export type MainContentProps = {
  colonies: Colony[]
  channels: Channel[]
  dmChannels: Channel[]
  /** Everybody who is known from anywhere; the open colony's own members are `displayMembers`. */
  members: Person[]
  displayMembers: DisplayMember[]
  friends: FriendsOfReader
  home: HomeFeatures
  messageRequests: MessageRequest[]
  handleAcceptMessageRequest(request: MessageRequest): void
  handleIgnoreMessageRequest(request: MessageRequest): void
  onJumpToNotification(notification: Notification): void
  /** Back to whom a call was with: a person, or a colony's channel, which becomes the one for calls. */
  onCallBack(call: Pick<CallLogEntry, 'peerId' | 'peerName' | 'colonyId'>): void
  conversationDialogs: ReturnType<typeof useConversationDialogs>
  activeColony: Colony | undefined
  activeChannel: Channel | undefined
  isHome: boolean
  /** An invite is being followed, or the lists are on their way: a channel comes next. */
  isEnteringColony: boolean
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
  mediaModals: MediaModals
  appsSearchQuery: string
  setAppsSearchQuery(text: string): void
  isTemplatePopoverOpen: boolean
  setIsTemplatePopoverOpen(isOpen: boolean): void
  handleLaunchActivity?(appId: string, join?: boolean, channelId?: string, colonyId?: string): void
  selectedActivityAppId: string | null
  isActivityOpen: boolean
  activeCallChannelId: string | null
  onDisconnectCall(): void
  socket: AppSocket
  t: Translate
}

type ContentRenderers = { renderMembersSidebarContent(): ReactNode }

/** The sheet beside the lists: a home view, or the open channel with the people in it. */
export function MainContent({ renderMembersSidebarContent, ...props }: MainContentProps & ContentRenderers) {
  const { activeChannel, isHome, homeView, showMemberList } = props
  const isChannelShown = activeChannel !== undefined || !(isHome || props.isEnteringColony)
  const isInCall = activeChannel?.type === 'voice' || activeChannel?.id === props.activeCallChannelId
  return (
    <main className="relative z-1 -outline-offset-2 flex min-w-0 flex-1 overflow-hidden border-t border-line bg-background lg:mr-2 lg:mb-2 lg:rounded-xl lg:border lg:shadow-rest">
      <Pane name={activeChannel?.id ?? (isHome ? `home ${homeView}` : 'colony')} loading={isChannelShown && <ChannelBones />}>
        {isChannelShown ? <ChannelView {...props} /> : props.isEnteringColony ? <ChannelBones /> : <HomeViewRouter {...props} />}
      </Pane>
      {showMemberList && activeChannel && !isInCall && (
        <div
          className={mergeClassNames(
            'hidden shrink-0 border-l border-line lg:block',
            props.activeDmUserId ? 'w-80' : 'w-60',
            props.threads.isThreadDrawerOpen && 'xl:hidden', // the thread takes its place
          )}
        >
          {renderMembersSidebarContent()}
        </div>
      )}
    </main>
  )
}
