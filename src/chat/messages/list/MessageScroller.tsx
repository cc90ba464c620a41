import { type ReactNode, type UIEvent, useRef, useSyncExternalStore } from 'react'
import { isFollowed, useHasFailed, useReachOf, watchFollowed } from '@/core/history/reach'
import { knowsMessagesOf, watchMessages } from '@/core/messageCache'
import type { Channel, CurrentUser, Message, Person } from '@/core/records'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useToday } from '@/ui/useToday'
import { useTranslation } from '../../texts'
import { daySeparatorLabel } from '../daySeparatorLabel'
import { useEndInSight } from '../endInSight'
import { isNewDay } from '../isNewDay'
import { MessageItem, type MessageItemProps } from '../MessageItem'
import { EarlierMessages } from './EarlierMessages'
import { FirstMessages } from './FirstMessages'
import { DayLine, UnreadLine } from './Lines'
import { moveBetweenRows } from './moveBetweenRows'
import { RoomFor } from './RoomFor'
import { SpokenMessages } from './SpokenMessages'
import { useHeldPlace } from './useHeldPlace'
import { useKeptFocus } from './useKeptFocus'
import { useStayAtEnd } from './useStayAtEnd'
import { type ItemActions, useSteadyActions } from './useSteadyActions'
import { useStretch } from './useStretch'
import { useUnreadMark } from './useUnreadMark'

type MessageScrollerProps = Pick<
  MessageItemProps,
  'activeActivityAppId' | 'activeCallChannelId' | 'canManageMessages' | 'canReact' | 'canPin'
> & {
  channel: Channel
  messages: Message[]
  currentUser?: CurrentUser | null
  people: Person[]
  actions: ItemActions
  /** Why no messages come any more. */
  loss?: string
  /** What stands above a history's first message. */
  start: ReactNode
  className: string
}

/**
 * The scrolling messages of one channel. Browsers hold the reader's place when something further up changes its height; for
 * those that don't, the frame counts from its end, so that nothing further up matters.
 */
export function MessageScroller({ channel, messages, people, loss, start, className, ...props }: MessageScrollerProps) {
  const { t } = useTranslation()
  const frame = useRef<HTMLDivElement>(null)
  const noteScroll = useStayAtEnd(frame, messages, props.currentUser)
  useHeldPlace(frame) // before the rows are chosen by where they stand
  const { rows, stretch, settle, showEnd } = useStretch(frame, messages)
  useKeptFocus(frame)
  useEndInSight(frame, channel.id)
  const firstUnread = useUnreadMark(channel.id, messages, props.currentUser?.id)
  const today = useToday()
  const reach = useReachOf(channel.id)
  const hasFailed = useHasFailed(channel.id)
  const isKnown = useSyncExternalStore(watchMessages, () => knowsMessagesOf(channel.id)) || !props.currentUser
  const hearsAll = useSyncExternalStore(watchFollowed, () => isFollowed(channel.id))
  const isUnanswered = !isKnown || (!reach && hasFailed) // nobody can say that it begins here
  const actions = useSteadyActions(props.actions)
  const { currentUser, activeActivityAppId, activeCallChannelId, canManageMessages, canReact, canPin } = props

  function onScroll(event: UIEvent<HTMLElement>) {
    noteScroll(event)
    settle()
  }

  const shown = messages.slice(stretch.from, stretch.to).map((msg, at) => {
    const place = stretch.from + at
    const isFirstNew = firstUnread > 0 && place === firstUnread
    return (
      <li key={msg.clientId ?? msg.id}>
        {isNewDay(msg, messages[place - 1]) && <DayLine label={daySeparatorLabel(msg.createdAt, today, t)} />}
        {isFirstNew && <UnreadLine />}
        <MessageItem
          msg={msg}
          people={msg.replyTo ? people : undefined}
          {...{ currentUser, canManageMessages, canReact, canPin, activeActivityAppId, activeCallChannelId, today, isFirstNew }}
          {...actions}
        />
      </li>
    )
  })

  return (
    // Over an opaque ground a browser moves the rows when they scroll; without one it paints them all anew.
    <div
      ref={frame}
      role="log"
      aria-live="off"
      aria-label={t('Pesan')}
      // biome-ignore lint/a11y/noNoninteractiveTabindex: whatever scrolls must be reached by the keyboard
      tabIndex={0}
      onScroll={onScroll}
      onKeyDown={(event) => moveBetweenRows(event, channel.id, showEnd)}
      className="flex min-h-0 flex-1 flex-col bg-background not-supports-[overflow-anchor:auto]:flex-col-reverse overflow-x-hidden overflow-y-auto overscroll-y-contain outline-offset-[-2px]"
    >
      <div className={mergeClassNames('mt-auto flex-none pb-[6px]', className)}>
        <SpokenMessages messages={messages} ownId={currentUser?.id} isFollowed={hearsAll} />
        {isUnanswered && (loss ? <p className="px-2 py-6 text-sm text-quiet">{loss}</p> : <FirstMessages channelId={channel.id} />)}
        {!isUnanswered && reach === 'part' && <EarlierMessages channelId={channel.id} frame={frame} firstId={messages[0]?.id} />}
        {!isUnanswered && reach !== 'part' && start}
        <RoomFor rows={stretch.from} />
        <ol ref={rows}>{shown}</ol>
        <RoomFor rows={messages.length - stretch.to} />
      </div>
    </div>
  )
}
