import type { Channel } from '@/core/records'
import { ChannelHeader, type ChannelHeaderProps } from '../header/ChannelHeader'
import type { useChannelPinsAndNotification } from '../header/useChannelPinsAndNotification'
import { CallLayout } from './CallLayout'
import { ChannelChat, type ChannelChatProps } from './ChannelChat'
import { channelLayout, type RunningCall } from './channelLayout'
import { directTitle } from './directTitle'
import { CallNotYetHere, NotYetHere } from './NotYetHere'
import { StageLayout } from './StageLayout'
import { useSideChat } from './useSideChat'

export type ChannelViewProps = ChannelChatProps &
  RunningCall &
  Pick<ChannelHeaderProps, 'showMemberList' | 'setShowMemberList' | 'searchQuery' | 'setSearchQuery'> & {
    isHome: boolean
    pins: ReturnType<typeof useChannelPinsAndNotification>
    setIsMobileMembersOpen(isOpen: boolean): void
    onOpenSidebar(): void
    /** Leaves the running call or activity. */
    onDisconnectCall(): void
  }

/** The open channel: its conversation, or what else it is for with the conversation beside it. */
export function ChannelView(props: ChannelViewProps) {
  const { activeChannel: channel, t } = props
  const layout = channelLayout(channel, props)
  if (channel && (layout === 'stage' || layout === 'call')) return <CallScreen {...props} channel={channel} isStage={layout === 'stage'} />
  return (
    <section className="flex min-w-0 flex-1 flex-col">
      <Header {...props} />
      {channel && layout !== 'chat' ? <NotYetHere channel={channel} t={t} /> : <ChannelChat {...props} />}
    </section>
  )
}

function Header({ pins, messageActions, setIsMobileMembersOpen, onOpenSidebar, ...props }: ChannelViewProps) {
  return (
    <ChannelHeader
      {...props}
      {...pins}
      channelDisplayName={directTitle(props.activeChannel, props.currentUser, props.members)}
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
  const { onDisconnectCall, onOpenSidebar, t } = props
  const { isChatOpen, toggleChat, closeChat } = useSideChat(channel.id, props)
  const isMadeForIt = isStage || channel.type === 'voice'
  const place = (
    <CallNotYetHere
      channel={channel}
      isChatOpen={isChatOpen}
      onToggleChat={toggleChat}
      onEndCall={isMadeForIt ? undefined : onDisconnectCall}
      onOpenMobileChannels={onOpenSidebar}
      t={t}
    />
  )
  const side = { chat: <ChannelChat {...props} isOnStage={isStage} />, isChatOpen, onCloseChat: closeChat, t }
  if (isStage) return <StageLayout {...side} stage={place} />
  return <CallLayout {...side} channelName={channel.name} call={place} />
}
