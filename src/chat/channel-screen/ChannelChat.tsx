/*
 * Joins the message list and the text box of the open channel, with the notes that belong between
 * them. Data and actions come from the parent; the running call, the activity and the reader's
 * rights are read here from hooks and handed down. The same component serves the full page and the
 * narrow panel beside a call or a stage, and two flags adjust it to the place. A pending message
 * request and a note on a disabled peer stand between the list and the text box. Where writing
 * isn't allowed, a silenced composer replaces the text box and still shows what was begun.
 */
import { useActivity } from '@/activities/useActivity'
import { useActivityLauncher } from '@/calls/useActivityLauncher'
import { useCall } from '@/calls/useCall'
import { useOwnRights } from '@/core/ownRights'
import { peerOfDm } from '@/core/people'
import type { Channel, Colony, CurrentUser, Message, MessageRequest, Person } from '@/core/records'
import { AttachmentTray } from '../composer/attachments/AttachmentTray'
import { LostWords } from '../composer/LostWords'
import { MessageComposer, type MessageComposerProps } from '../composer/MessageComposer'
import { SilencedComposer } from '../composer/SilencedComposer'
import { conversationKind } from '../messages/conversationKind'
import { MessageList } from '../messages/MessageList'
import type { FriendsOfReader } from '../messages/start/usePeerActions'
import { KeptPoll } from '../polls/KeptPoll'
import { peopleInConversation } from '../sending/peopleInConversation'
import type { Threads } from '../threads/useThreads'
import { DisabledPeerNote } from './DisabledPeerNote'
import { findPendingRequest } from './findPendingRequest'
import { MessageRequestBanner } from './MessageRequestBanner'

export type ChannelChatProps = Pick<MessageComposerProps, 'composer' | 'requireAuth'> & {
  activeChannel: Channel | undefined
  activeColony: Colony | undefined
  colonies: Colony[]
  currentUser: CurrentUser | null
  /** Everybody who is known from anywhere. */
  people: Person[]
  /** The open colony's own. */
  displayMembers: Person[]
  friends: FriendsOfReader
  filteredMessages: Message[]
  /**
   * One set of actions for both halves: the list takes reactions, pins, deleting and jumping from
   * it, and the composer gets it whole.
   */
  messageActions: MessageComposerProps['actions']
  mediaModals: MessageComposerProps['media']
  threads: Threads
  onOpenEditChannel?(channel: Channel): void
  setIsCreateChannelOpen(isOpen: boolean): void
  /** While nobody knows which channels there are. */
  onReloadChannels?: (() => void) | undefined
  onAddMemberToGroup(userId: string): void
  /**
   * The request banner needs this list and both handlers below; if one of the three is missing, no
   * banner is shown.
   */
  messageRequests?: MessageRequest[]
  handleAcceptMessageRequest?(request: MessageRequest): void
  handleIgnoreMessageRequest?(request: MessageRequest): void
}

type Place = {
  /** In the narrow panel of a call or a stage. */
  isInPanel?: boolean
  /**
   * Takes away launching and joining activities, and hides GIFs and stickers in the composer.
   */
  isOnStage?: boolean
}

/** What people write to each other in the open channel, and the place to write. */
export function ChannelChat({ isInPanel = false, isOnStage, ...props }: ChannelChatProps & Place) {
  const { activeChannel, currentUser, composer, messageActions, threads } = props
  const { activeCallChannelId } = useCall()
  const may = useOwnRights()
  // Without this right the composer gets undefined in place of the two handlers for adding an
  // emoji or a sticker.
  const mayAdd = may('addExpressions')
  const { selectedActivityAppId } = useActivity()
  const launchActivity = useActivityLauncher()
  // Undefined switches off both ways in at once: the composer's launcher and the list's
  // `onJoinActivity`, which is built only if this is there.
  const handleLaunchActivity = isOnStage ? undefined : launchActivity // a stage shows none
  // Undefined without a channel, so that case takes the colony's members below. The check on
  // `activeChannel` is part of the condition so that TypeScript knows in the next line that the
  // channel is there.
  const isConversation = activeChannel && conversationKind(activeChannel) !== 'colony'
  // The composer's `members`: in a conversation outside a colony its own participants, picked from
  // everybody known, and otherwise the members of the open colony. Passing `people` in a colony
  // would offer the composer persons from elsewhere.
  const readers = isConversation ? peopleInConversation(activeChannel, props.people, currentUser?.id) : props.displayMembers
  // Undefined for an empty list. Its `clientId`, or else its `id`, goes into the `occasion` of the
  // note on a disabled peer, so that a new last message makes the note ask for the account again.
  const newest = props.filteredMessages.at(-1)
  return (
    <>
      <MessageList
        activeChannel={activeChannel}
        activeColony={props.activeColony}
        channelPaddingClass={isInPanel ? 'px-1' : undefined}
        filteredMessages={props.filteredMessages}
        currentUser={currentUser}
        colonies={props.colonies}
        people={props.people}
        friends={props.friends}
        activeActivityAppId={selectedActivityAppId}
        activeCallChannelId={activeCallChannelId}
        onOpenCreateChannel={() => props.setIsCreateChannelOpen(true)}
        onReloadChannels={props.onReloadChannels}
        onOpenEditChannel={props.onOpenEditChannel}
        onAddMemberToGroup={props.onAddMemberToGroup}
        onToggleReaction={messageActions.handleToggleReaction}
        onTogglePin={messageActions.handleTogglePin}
        onDeleteMessage={messageActions.handleDeleteMessage}
        onJumpToMessage={messageActions.handleJumpToMessage}
        onReply={(message) => composer.replyingToMessage.write(message)}
        onStartThread={threads.openCreateThread}
        onJoinActivity={handleLaunchActivity && ((appId, channelId) => handleLaunchActivity(appId, true, channelId))}
      />
      <Request {...props} />
      {activeChannel && conversationKind(activeChannel) === 'direct' && (
        <DisabledPeerNote
          peerId={activeChannel.dmUserId || peerOfDm(activeChannel.id, currentUser?.id)}
          occasion={`${threads.looks} ${newest?.clientId ?? newest?.id}`}
        />
      )}
      {!threads.mayWrite ? (
        <SilencedComposer
          begun={composer.inputText}
          files={<AttachmentTray stagedAttachments={composer.stagedAttachments} />}
          others={
            <>
              <KeptPoll poll={composer.poll} />
              <LostWords />
            </>
          }
          className={isInPanel ? 'lg:px-2 lg:pb-2' : undefined}
        />
      ) : (
        <MessageComposer
          composer={composer}
          actions={messageActions}
          media={props.mediaModals}
          onOpenQuickAddEmoji={mayAdd ? () => props.mediaModals.setIsQuickAddEmojiOpen(true) : undefined}
          onOpenQuickAddSticker={mayAdd ? () => props.mediaModals.setIsQuickAddStickerOpen(true) : undefined}
          activeChannel={activeChannel}
          activeColony={props.activeColony}
          members={readers}
          roles={props.activeColony?.roles}
          currentUser={currentUser}
          requireAuth={props.requireAuth}
          onLaunchActivity={handleLaunchActivity}
          onOpenCreateThreadModal={threads.openCreateThread && (() => threads.openCreateThread?.())}
          hideGifsAndStickers={isOnStage}
          className={isInPanel ? 'lg:px-2 lg:pb-2' : undefined}
        />
      )}
    </>
  )
}

/**
 * Gets all props of the chat and draws the banner only if the open channel has a pending request
 * and both answers can be given.
 */
function Request({ activeChannel, currentUser, messageRequests, ...props }: ChannelChatProps) {
  const { handleAcceptMessageRequest: onAccept, handleIgnoreMessageRequest: onIgnore } = props
  // Stops at the first thing that is missing, so `findPendingRequest` runs only with a channel and
  // a list. The user's id may still be undefined there, as nobody has to be signed in.
  const request = activeChannel && messageRequests && findPendingRequest(activeChannel, messageRequests, currentUser?.id)
  return request && onAccept && onIgnore && <MessageRequestBanner request={request} onAccept={onAccept} onIgnore={onIgnore} />
}
