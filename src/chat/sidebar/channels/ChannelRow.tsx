/*
 * Draws one channel as a sidebar row, with marks beside the name, a badge for calls, mentions or
 * unread messages, and buttons for inviting and settings. The kind of the channel decides the
 * icon, the call badge and whether threads are listed below. Rights decide whether the row can be
 * dragged and whether settings are offered. All clicks and drags go to the shared actions object,
 * and the row keeps no state of its own.
 */
import { CirclePlay, Lock, Settings, UserPlus } from 'lucide-react'
import { memo } from 'react'
import { maySetChannel, useOwnRights } from '@/core/ownRights'
import type { Channel, Thread } from '@/core/records'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { channelIcons } from '@/ui/channelIcons'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../../texts'
import { CountBadge, LiveBadge, UnreadDot } from '../SidebarBadges'
import { rowAction, SidebarRow } from '../SidebarRow'
import { headingId } from './headingId'
import { ThreadLines } from './ThreadLines'
import type { ChannelActions } from './useChannelActions'
import { voiceRoom } from './voiceRoom'

type ChannelRowProps = {
  channel: Channel
  isActive: boolean
  isDragged: boolean
  isWatchingHere: boolean
  peopleInCall: number
  mentions: number
  /**
   * Has to stay the same array while nothing changes: a fresh empty one at each render would fail
   * the shallow comparison of memo and draw the row again.
   */
  threads: Thread[]
  activeThreadId?: string
  /**
   * One object serves all rows. The row hands its channel to the calls that need it, so no
   * callback has to be made for each row.
   */
  actions: ChannelActions
}

// The compiler remembers the list as a whole: only `memo` lets React pass by the rows that stay as they are.
export const ChannelRow = memo(function ChannelRow({ channel, isActive, isDragged, actions, ...props }: ChannelRowProps) {
  const { t } = useTranslation()
  const may = useOwnRights()
  const kind = resolveChannelKind(channel)
  // The kind decides more than the icon: a voice channel gets a badge and fades when full, a stage
  // is marked live once somebody is in it, and a forum lists its threads.
  const Icon = channelIcons[kind]
  // A missing count is taken as 0. The row is marked unread whenever this holds, but mentions win
  // the badge: with 5 unread and 2 mentions it shows 2, and the dot comes only when there are no
  // mentions.
  const isUnread = (channel.unreadCount ?? 0) > 0
  return (
    <li>
      <SidebarRow
        id={headingId(channel.id)}
        icon={<Icon aria-hidden strokeWidth={1.75} />}
        name={channel.name}
        isActive={isActive}
        isUnread={isUnread}
        draggable={may('manageChannels', channel)}
        data-channel={channel.id}
        className={mergeClassNames(
          isDragged && 'scale-97 opacity-30',
          kind === 'voice' && voiceRoom(channel, props.peopleInCall).isFull && 'opacity-60',
        )}
        onDragStart={(event) => actions.onDragStart(event, channel.id)}
        onClick={() => actions.onOpen(channel)}
        mark={<Marks channel={channel} isWatchingHere={props.isWatchingHere} />}
        badge={
          <>
            {kind === 'voice' && <VoiceBadge channel={channel} people={props.peopleInCall} />}
            {kind === 'stage' && props.peopleInCall > 0 && <LiveBadge text="Live" />}
            {props.mentions > 0 ? (
              <CountBadge count={props.mentions} label="{{count}} sebutan" />
            ) : (
              isUnread && <UnreadDot label={t('Belum dibaca')} />
            )}
          </>
        }
        actions={
          <>
            {actions.onOpenInvite && (
              <IconButton icon={UserPlus} label={t('Buat Undangan')} {...rowAction} onClick={actions.onOpenInvite} />
            )}
            {maySetChannel(may, channel) && (
              <IconButton
                icon={Settings}
                label={t('Pengaturan Channel')}
                {...rowAction}
                onClick={() => actions.onOpenEditChannel(channel)}
              />
            )}
          </>
        }
      />
      {kind === 'forum' && (
        <ThreadLines
          threads={props.threads}
          activeThreadId={isActive ? props.activeThreadId : undefined}
          onOpen={(thread) => actions.onOpenThread(channel, thread)}
        />
      )}
    </li>
  )
})

/**
 * Both marks may stand side by side. The icons are hidden from screen readers, so the span around
 * each has to carry the role and the label.
 */
function Marks({ channel, isWatchingHere }: { channel: Channel; isWatchingHere: boolean }) {
  const { t } = useTranslation()
  return (
    <>
      {channel.isPrivate && (
        <span role="img" aria-label={t('Private Channel')} title={t('Private Channel')}>
          <Lock aria-hidden className="size-3" />
        </span>
      )}
      {isWatchingHere && (
        <span role="img" aria-label={t('Watch Together Aktif')} title={t('Watch Together Aktif')} className="text-link">
          <CirclePlay aria-hidden className="size-3.5" />
        </span>
      )}
    </>
  )
}

function VoiceBadge({ channel, people }: { channel: Channel; people: number }) {
  const { t } = useTranslation()
  // With 3 people and a limit of 5 the text is '3/5', and the label for screen readers takes in
  // the same text. Without a limit it is just '3'.
  const { limit, isFull } = voiceRoom(channel, people)
  const text = limit ? `${people}/${limit}` : String(people)
  const label = t('{{count}} orang di panggilan', { count: text })
  // Without a limit an empty room shows no badge at all. With one the badge stays at '0/5' in the
  // quiet tone, so that the capacity can be seen before anybody joins.
  if (!limit) return people > 0 && <LiveBadge text={text} label={label} />
  return (
    <LiveBadge
      text={text}
      label={label}
      title={t(isFull ? 'Saluran suara penuh' : 'Kapasitas peserta saluran suara')}
      icon={isFull ? Lock : undefined}
      tone={isFull ? 'full' : people > 0 ? 'live' : 'quiet'}
    />
  )
}
