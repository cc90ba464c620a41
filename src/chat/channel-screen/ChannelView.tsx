import type { ReactNode } from 'react'
import type { Channel, CurrentUser, MessageRequest, Person } from '@/core/records'
import { ChannelHeader, type ChannelHeaderProps } from '../header/ChannelHeader'
import { CallLayout } from './CallLayout'
import { type ChannelLayout, channelLayout, type RunningCall } from './channelLayout'
import { directTitle } from './directTitle'
import { findPendingRequest } from './findPendingRequest'
import { MessageRequestBanner } from './MessageRequestBanner'
import { CallNotYetHere, NotYetHere } from './NotYetHere'
import { StageLayout } from './StageLayout'
import { useSideChat } from './useSideChat'

export type ChannelViewProps = Omit<ChannelHeaderProps, 'activeChannel' | 'channelDisplayName' | 'onOpenMobileChannels'> &
  RunningCall & {
    activeChannel: Channel
    currentUser: CurrentUser | null
    /** Everybody who can give a direct conversation its name. */
    members: Person[]
    onOpenSidebar(): void
    /** Leaves the running call or activity. */
    onDisconnectCall(): void
    messageRequests?: MessageRequest[]
    handleAcceptMessageRequest?(request: MessageRequest): void
    handleIgnoreMessageRequest?(request: MessageRequest): void
    renderMessages(): ReactNode
    renderComposer(layout: ChannelLayout): ReactNode
  }

/** The open channel: its conversation, or what else it is for with the conversation beside it. */
export function ChannelView(props: ChannelViewProps) {
  const { activeChannel: channel, t } = props
  const layout = channelLayout(channel, props)
  const { isChatOpen, toggleChat, closeChat } = useSideChat(channel.id, props)
  const chat = (
    <>
      {props.renderMessages()}
      <Request {...props} />
      {props.renderComposer(layout)}
    </>
  )

  if (layout === 'stage' || layout === 'call') {
    const isInVoice = channel.type === 'voice' || layout === 'stage'
    const place = (
      <CallNotYetHere
        channel={channel}
        isChatOpen={isChatOpen}
        onToggleChat={toggleChat}
        onEndCall={isInVoice ? undefined : props.onDisconnectCall}
        onOpenMobileChannels={props.onOpenSidebar}
        t={t}
      />
    )
    const side = { chat, isChatOpen, onCloseChat: closeChat, t }
    return layout === 'stage' ? <StageLayout {...side} stage={place} /> : <CallLayout {...side} channelName={channel.name} call={place} />
  }
  return (
    <section className="flex min-w-0 flex-1 flex-col">
      <ChannelHeader
        {...props}
        channelDisplayName={directTitle(channel, props.currentUser, props.members)}
        onOpenMobileChannels={props.onOpenSidebar}
      />
      {layout === 'chat' ? chat : <NotYetHere channel={channel} t={t} />}
    </section>
  )
}

function Request({ activeChannel, currentUser, messageRequests, t, ...props }: ChannelViewProps) {
  const { handleAcceptMessageRequest: onAccept, handleIgnoreMessageRequest: onIgnore } = props
  const request = messageRequests && findPendingRequest(activeChannel, messageRequests, currentUser?.id)
  return request && onAccept && onIgnore && <MessageRequestBanner request={request} onAccept={onAccept} onIgnore={onIgnore} t={t} />
}
