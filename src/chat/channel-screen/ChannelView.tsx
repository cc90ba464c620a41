/*
 * Decides from the open channel and the running call or activity which screen the reader gets. A
 * call or a stage goes to `CallScreen`, which brings its own header and puts the chat in a side
 * panel; everything else gets the common header with a forum, a board or the plain chat under it.
 * Without a channel the common section is used, too. The thread drawer and the dialog for a new
 * thread stand outside this choice, so they work with each layout. The looks of people and the
 * colony's emojis wrap the whole, for messages and threads alike.
 */
import { useActivity } from '@/activities/useActivity'
import { useCall } from '@/calls/useCall'
import type { Channel } from '@/core/records'
import { KeptWords } from '@/ui/KeptWords'
import { loadLater } from '@/ui/loadLater'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { ComposerNotice } from '../composer/ComposerNotice'
import { LostWords } from '../composer/LostWords'
import { ForumChannelView } from '../forum/ForumChannelView'
import { ChannelHeader, type ChannelHeaderProps } from '../header/ChannelHeader'
import type { useChannelPinsAndNotification } from '../header/useChannelPinsAndNotification'
import { KanbanBoard } from '../kanban/KanbanBoard'
import { OwnEmojis } from '../markup/OwnEmojis'
import { PeopleLooks } from '../members/PeopleLooks'
import { useShownChat } from '../messages/isReading'
import { RefusedMessages } from '../messages/RefusedMessages'
import { KeptPoll } from '../polls/KeptPoll'
import { useTranslation } from '../texts'
import { CreateThreadModal } from '../threads/CreateThreadModal'
import { ThreadDrawer } from '../threads/ThreadDrawer'
import { ThreadsPopover } from '../threads/ThreadsPopover'
import { CallLayout } from './CallLayout'
import { ChannelChat, type ChannelChatProps } from './ChannelChat'
import { type ChannelLayout, channelLayout, type RunningCall } from './channelLayout'
import { directTitle } from './directTitle'
import { StageLayout } from './StageLayout'
import { useSideChat } from './useSideChat'

/**
 * The dynamic import keeps the code of calls out of the bundle that holds the chat; the same goes
 * for stages below.
 */
const CallView = loadLater(async () => (await import('@/calls/view/CallView')).CallView)
const StageChannelView = loadLater(async () => (await import('@/calls/stage/StageChannelView')).StageChannelView)

type ChannelViewProps = ChannelChatProps &
  Pick<ChannelHeaderProps, 'showMemberList' | 'setShowMemberList' | 'searchQuery' | 'setSearchQuery'> & {
    isHome: boolean
    /**
     * Spread into the header as a whole, while a stage takes only the notification level and its
     * handler from it.
     */
    pins: ReturnType<typeof useChannelPinsAndNotification>
    setIsMobileMembersOpen(isOpen: boolean): void
    onOpenSidebar(): void
    onOpenServerEvents?(): void
  }

/** A colony whose channels are still on their way doesn't seem to have none. */
const lateEntrance = 'animate-fade-in [animation-delay:600ms] [animation-fill-mode:backwards]'

type Titled = Pick<ChannelViewProps, 'activeChannel' | 'currentUser' | 'people'>

/** A direct conversation is called after the other person. */
const titleOf = ({ activeChannel, currentUser, people }: Titled): string | undefined =>
  directTitle(activeChannel, currentUser, people) ?? activeChannel?.name

/**
 * One object for `channelLayout` and `useSideChat`. The activity is spread last, so its value
 * would win if both hooks had a field of the same name.
 */
const useRunningCall = (): RunningCall => ({ ...useCall(), ...useActivity() })

/** The open channel: its conversation, or what else it is for with the conversation beside it. */
export function ChannelView(props: ChannelViewProps) {
  const { activeChannel: channel, activeColony, threads } = props
  const { t } = useTranslation()
  // Worked out anew on each render, so starting or ending a call or an activity can change the
  // layout without a change of channel.
  const layout = channelLayout(channel, useRunningCall())
  // Undefined while there is neither a channel nor a name; then no title element is rendered.
  const title = titleOf(props)
  return (
    <PeopleLooks people={props.people} roles={activeColony?.roles}>
      {title && <title>{`${title} • Quorvane`}</title>}
      <OwnEmojis emojis={activeColony?.emojis}>
        {channel && (layout === 'stage' || layout === 'call') ? (
          <CallScreen {...props} channel={channel} isStage={layout === 'stage'} />
        ) : (
          <section className={mergeClassNames('flex min-w-0 flex-1 flex-col', !channel && lateEntrance)}>
            <Header {...props} />
            <div className="flex min-h-0 flex-1 flex-col md:pr-(--beside-call)">
              {/* It may have had messages and a text box until now. */}
              {(layout === 'forum' || layout === 'kanban') && (
                <div className="pt-2 empty:hidden">
                  <RefusedMessages channelId={channel?.id ?? ''} onDeleteMessage={props.messageActions.handleDeleteMessage} />
                  <KeptWords title={t('Belum terkirim')} words={props.composer.inputText} />
                  <KeptPoll poll={props.composer.poll} />
                </div>
              )}
              <Content {...props} layout={layout} />
            </div>
          </section>
        )}
        <ThreadDrawer threads={threads} currentUser={props.currentUser} />
        <CreateThreadModal
          isOpen={threads.isCreateThreadModalOpen}
          onClose={threads.closeCreateThread}
          channelName={channel?.name}
          newThread={threads.newThread}
          start={threads.start}
          onCreateThread={threads.handleCreateThread}
        />
      </OwnEmojis>
    </PeopleLooks>
  )
}

function Content({ layout, ...props }: ChannelViewProps & { layout: ChannelLayout }) {
  const { activeChannel: channel, activeColony, displayMembers, currentUser, threads } = props
  // Stands before the returns because hooks must run in the same order on each render. It covers
  // the forum and the board as well as the chat, but not a call or a stage, which don't pass
  // through here.
  useShownChat(true)
  if (channel && layout === 'forum')
    return (
      <>
        <div className="has-[p]:pt-2">
          <ComposerNotice notice={props.composer.notice} />
          <LostWords />
        </div>
        <ForumChannelView activeChannel={channel} threads={threads} />
      </>
    )
  if (channel && layout === 'kanban')
    return (
      <KanbanBoard
        activeChannel={channel}
        {...{ activeColony, displayMembers, currentUser }}
        mayWrite={threads.mayWrite}
        looks={threads.looks}
      />
    )
  // Also the answer when no channel is open: `ChannelChat` accepts an undefined one, and both
  // branches above ask for a channel first.
  return <ChannelChat {...props} />
}

function Header({ pins, threads, messageActions, setIsMobileMembersOpen, onOpenSidebar, ...props }: ChannelViewProps) {
  // People and thread stand in the same place: showing the one closes the other.
  const showMembers = (isShown: boolean) => {
    // The header is told that the member list is hidden as long as a thread is open, whatever the
    // parent's own value is. Without closing the thread here, asking for the list would change
    // that value and show nothing. It runs for hiding, too.
    if (threads.isThreadDrawerOpen) threads.setActiveThread(null)
    props.setShowMemberList(isShown)
  }
  return (
    <ChannelHeader
      {...props}
      {...pins}
      threadsMenu={<ThreadsPopover {...threads} />}
      showMemberList={props.showMemberList && !threads.isThreadDrawerOpen}
      setShowMemberList={showMembers}
      channelDisplayName={titleOf(props) ?? (props.onReloadChannels && props.activeColony?.name)}
      onUpdateNotification={pins.handleUpdateNotification}
      onJumpToMessage={messageActions.handleJumpToMessage}
      onTogglePin={messageActions.handleTogglePin}
      onOpenMobileMembers={() => setIsMobileMembersOpen(true)}
      onOpenMobileChannels={onOpenSidebar}
    />
  )
}

/** Calls and stages have a header of their own, and open the chat beside them. */
function CallScreen({ channel, isStage, ...props }: ChannelViewProps & { channel: Channel; isStage: boolean }) {
  const { onOpenSidebar: onOpenMobileChannels, pins } = props
  const { t } = useTranslation()
  // Whether the chat is open is kept by this hook and not by the layouts, since the view's own
  // button and the panel's close button both change it.
  const { isChatOpen, toggleChat: onToggleChat, closeChat } = useSideChat(channel.id, useRunningCall())
  // Other than in the header, a channel is certain here, so this is always a string.
  const title = titleOf(props) ?? channel.name
  // What call and stage views have in common; `side` below is the same for the two layouts around
  // them.
  const view = { channel, isChatOpen, onToggleChat, onOpenMobileChannels }
  const side = { chat: <ChannelChat {...props} isInPanel isOnStage={isStage} />, isChatOpen, onCloseChat: closeChat, t }
  if (isStage) {
    // A switch between two levels: from 'mentions' it goes to 'default', and from whatever else it
    // goes to 'mentions'. Switching twice therefore ends at 'default', even if another level was
    // set before.
    const areMentionsOnly = pins.channelNotification.level === 'mentions'
    const onToggle = () => pins.handleUpdateNotification(areMentionsOnly ? 'default' : 'mentions')
    const more = { notifications: { areMentionsOnly, onToggle }, onOpenServerEvents: props.onOpenServerEvents }
    // The key mounts the view anew for another stage, so that no state of the last one is carried
    // over. The layout around it has no key.
    return <StageLayout {...side} stage={<StageChannelView key={channel.id} {...view} {...more} />} />
  }
  // Gets the title and not the channel's name, so that a direct conversation is called after the
  // other person here as well.
  return <CallLayout {...side} channelName={title} call={<CallView {...view} title={title} />} />
}
