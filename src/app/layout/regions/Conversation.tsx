/*
 * Joins the state of the main area to the channel screen: `ChannelView` sets the layout, and gets
 * one function that draws the messages and one that draws the composer. The messages run through
 * `MessageFlow`, which follows the end of the list as long as the reader is there, and down to
 * memoized rows. Whether the reader is at the end is kept in a ref that scrolling writes and the
 * layout effect reads.
 */
import { memo, useLayoutEffect, useRef } from 'react'
import { ChannelView } from '@/chat/channel-screen/ChannelView'
import { MessageComposer } from '@/chat/composer/MessageComposer'
import type { Channel, Message } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import type { Translate } from '@/ui/translation/translate'
import type { MainContentProps } from './MainContent'
import { useReadableText } from './useReadableText'

/**
 * Narrows `activeChannel` to a channel that exists, so the caller must have one open before
 * drawing this.
 */
type ConversationProps = MainContentProps & { activeChannel: Channel }

export function Conversation(props: ConversationProps) {
  const { activeChannel, pins, messageActions, t } = props
  // Later props win: the pins lie over the general props, and the named handlers over both. The
  // channel's id as key gives another channel a new `MessageFlow`, which starts at its end again
  // and does not inherit the old scroll state. In the `stage` layout the composer goes without
  // GIFs and stickers.
  return (
    <ChannelView
      {...props}
      {...pins}
      onUpdateNotification={pins.handleUpdateNotification}
      onJumpToMessage={messageActions.handleJumpToMessage}
      onTogglePin={messageActions.handleTogglePin}
      onOpenMobileMembers={() => props.setIsMobileMembersOpen(true)}
      renderMessages={() => <MessageFlow key={activeChannel.id} messages={props.filteredMessages} t={t} />}
      renderComposer={(layout) => (
        <MessageComposer
          composer={props.composer}
          actions={messageActions}
          media={props.mediaModals}
          activeChannel={activeChannel}
          activeColony={props.activeColony}
          members={props.displayMembers}
          roles={props.activeColony?.roles}
          currentUser={props.currentUser}
          requireAuth={props.requireAuth}
          isTemplatePopoverOpen={props.isTemplatePopoverOpen}
          setIsTemplatePopoverOpen={props.setIsTemplatePopoverOpen}
          appsSearchQuery={props.appsSearchQuery}
          setAppsSearchQuery={props.setAppsSearchQuery}
          onLaunchActivity={props.handleLaunchActivity}
          hideGifsAndStickers={layout === 'stage'}
        />
      )}
    />
  )
}

function MessageFlow({ messages, t }: { messages: Message[]; t: Translate }) {
  const area = useRef<HTMLDivElement>(null)
  // A ref, so that scrolling does not draw the list again. It starts as true, which takes the
  // first messages to the end.
  const isAtEnd = useRef(true)
  const count = messages.length

  // Runs before the browser paints, so the list is not seen jumping. It depends on the count
  // alone: an edited message leaves the scroll position as it is, and so does an empty list.
  // `isAtEnd` still tells where the reader was before the new row made the list taller.
  useLayoutEffect(() => {
    if (count > 0 && isAtEnd.current && area.current) area.current.scrollTop = area.current.scrollHeight
  }, [count])

  // `mt-auto` pushes a short list down to the composer. A row's key prefers `clientId`, so a
  // message that keeps it while its `id` changes also keeps its row.
  return (
    <div
      ref={area}
      role="log"
      aria-label={t('Pesan')}
      className="flex min-h-0 flex-1 flex-col overflow-y-auto px-1 pb-2 lg:px-2"
      onScroll={({ currentTarget: { scrollHeight, scrollTop, clientHeight } }) => {
        // Up to 40 pixels from the end still count as the end. With a height of 2000 and 600
        // visible, a `scrollTop` of 1370 leaves 30 and new messages are followed; 1300 leaves 100
        // and the view stays put.
        isAtEnd.current = scrollHeight - scrollTop - clientHeight < 40
      }}
    >
      <ol className="mt-auto">
        {messages.map((message) => (
          <MessageRow key={message.clientId ?? message.id} message={message} />
        ))}
      </ol>
    </div>
  )
}

/**
 * Shown in the reader's own time zone and in Indonesian form, so five past nine in the morning
 * reads 09.05.
 */
const timeOf = (createdAt: string) => new Date(createdAt).toLocaleTimeString('id-ID', { hour: '2-digit', minute: '2-digit' })

// The compiler remembers the list as a whole: only `memo` lets React pass by the rows that stay as they are.
const MessageRow = memo(function MessageRow({ message }: { message: Message }) {
  // `memo` compares `message` by identity, so a changed message must arrive as a new object or its
  // row stays as it was. As long as `delivery` is set, the text is drawn paler.
  const text = useReadableText(message)
  return (
    <li className="mt-2 flex gap-3 rounded-lg px-2 py-1 hover:bg-hover">
      <UserAvatar name={message.senderName} imageUrl={message.senderAvatar} size={38} />
      <div className="min-w-0 flex-1">
        <p className="flex items-baseline gap-2">
          <span className="truncate text-base/5 font-semibold">{message.senderName}</span>
          <time dateTime={message.createdAt} className="shrink-0 text-xs text-quiet tabular-nums">
            {timeOf(message.createdAt)}
          </time>
        </p>
        <p className={mergeClassNames('max-w-170 text-base break-words whitespace-pre-wrap text-soft', message.delivery && 'opacity-60')}>
          {text}
        </p>
      </div>
    </li>
  )
})
