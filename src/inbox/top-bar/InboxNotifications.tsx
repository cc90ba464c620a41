/*
 * Shows notifications as cards, or an empty state if there are none. It serves two lists, and
 * whether `onMarkAsRead` is given tells them apart: it decides the empty text, the small icon on
 * the avatar, the tint of unread cards and the button that marks one as read. Opening and marking
 * are both left to the caller's callbacks.
 */
import { ArrowRight, AtSign, Check, CheckCheck, MessageCircle } from 'lucide-react'
import type { Notification } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import { rowButton } from '@/ui/lists/PersonRow'
import type { Arrival } from '@/ui/lists/useArrival'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { timeAgo } from '@/ui/translation/dates'
import { translateIfKnown } from '@/ui/translation/translate'
import { notificationIcons } from '../notifications/notificationIcons'
import { useTranslation } from '../texts'

type InboxNotificationsProps = {
  notifications: Notification[]
  /**
   * Matters only while the list is empty; cards that are already there stay visible during a new
   * load.
   */
  arrival: Arrival
  refetch(): void
  /**
   * Gets the whole notification, since the caller needs more than the id to jump to its place.
   */
  onOpen(notification: Notification): void
  /** Only for those that are all unread; without it the list holds mentions. */
  onMarkAsRead?(id: string): void
}

export function InboxNotifications({ notifications, arrival, refetch, onOpen, onMarkAsRead }: InboxNotificationsProps) {
  const { t } = useTranslation()
  // Returning early leaves the rest to the empty case, where EmptyList receives `arrival` and the
  // retry around the text for the list in question.
  if (notifications.length > 0)
    return (
      <LongList items={notifications} className="space-y-0.5">
        {(notification) => <NotificationCard notification={notification} onOpen={onOpen} onMarkAsRead={onMarkAsRead} />}
      </LongList>
    )
  return (
    <EmptyList arrival={arrival} onRetry={refetch}>
      {onMarkAsRead ? (
        <EmptyState
          icon={<CheckCheck aria-hidden strokeWidth={1.75} />}
          title={t('Semuanya Bersih')}
          description={t('Tidak ada notifikasi belum dibaca')}
        />
      ) : (
        <EmptyState
          icon={<AtSign aria-hidden strokeWidth={1.75} />}
          title={t('Belum Ada Sebutan')}
          description={t('Saat seseorang menyebut Anda dengan @mention, obrolan tersebut akan terkumpul di sini.')}
        />
      )}
    </EmptyList>
  )
}

/**
 * Takes both callbacks from the list's props, so `onMarkAsRead` stays optional here and keeps its
 * meaning for each card.
 */
type NotificationCardProps = Pick<InboxNotificationsProps, 'onOpen' | 'onMarkAsRead'> & { notification: Notification }

/**
 * One card. Unread cards are tinted only in the list without `onMarkAsRead`, where read and unread
 * ones stand together; in the other list every card is unread and a tint would tell nothing. The
 * line for the place skips empty parts: hub 'Gunung' and channel 'persiapan' give 'Gunung •
 * #persiapan', and without a channel just 'Gunung'. The text is the summary, or the translated
 * title if the summary is empty.
 */
function NotificationCard({ notification, onOpen, onMarkAsRead }: NotificationCardProps) {
  const { t } = useTranslation()
  const { id, type, actorName, actorAvatar, createdAt, isRead, hubName, channelName, summary, title } = notification
  // A type without an icon of its own gets the message bubble. The icon is drawn only in the
  // unread list, where the types are mixed.
  const Icon = notificationIcons.get(type) ?? MessageCircle
  // Shared by the name and the arrow button, so both open the card in the same way.
  const open = () => onOpen(notification)
  return (
    <li
      className={mergeClassNames(
        'group relative flex lazy-17.5 gap-3 rounded-lg p-2 hover:bg-hover',
        !onMarkAsRead && !isRead && 'bg-tint hover:bg-tint',
      )}
    >
      <span className="relative h-fit shrink-0">
        <UserAvatar name={actorName} imageUrl={actorAvatar} size={36} variant="squircle" />
        {onMarkAsRead && (
          <span className="absolute -right-1 -bottom-1 grid size-4.5 place-items-center rounded-full border border-line bg-popover text-quiet">
            <Icon aria-hidden className="size-2.75" strokeWidth={2.25} />
          </span>
        )}
      </span>
      <div className="min-w-0 flex-1">
        <p className="flex items-baseline gap-2">
          <button type="button" onClick={open} className={mergeClassNames('min-w-0 flex-1 truncate text-sm/4.5 font-semibold', rowButton)}>
            {actorName}
          </button>
          <time dateTime={createdAt} className="shrink-0 text-xs text-quiet">
            {timeAgo(createdAt, t)}
          </time>
        </p>
        <p className="truncate text-xs text-quiet">{[hubName, channelName && `#${channelName}`].filter(Boolean).join(' • ')}</p>
        <p className="mt-0.5 line-clamp-2 text-[0.8125rem]/4.5 wrap-anywhere text-soft">{summary || translateIfKnown(title, t)}</p>
      </div>
      <div className="absolute right-1.5 bottom-1.5 flex gap-1 rounded-lg bg-popover opacity-0 group-hover:opacity-100 focus-within:opacity-100 pointer-coarse:static pointer-coarse:self-center pointer-coarse:bg-transparent pointer-coarse:opacity-100">
        {onMarkAsRead && <IconButton icon={Check} label={t('Tandai Dibaca')} size="icon-xs" onClick={() => onMarkAsRead(id)} />}
        {/* The card itself does the same from the keyboard and under a finger. */}
        <IconButton icon={ArrowRight} label={t('Buka')} size="icon-xs" tabIndex={-1} className="pointer-coarse:hidden" onClick={open} />
      </div>
    </li>
  )
}
