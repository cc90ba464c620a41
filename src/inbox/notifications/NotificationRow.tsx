/*
 * Draws one notification as a list item: who did what and where, when it was, and an excerpt if
 * there is one. It keeps no state: a click on the sentence hands the whole notification to
 * `onOpen`, the check button hands only the id to `onMarkAsRead`. The tint, the bar, the dot and
 * the check button all hang on `isRead`, so they go when the caller passes it as true.
 */
import { Bell, Check, ChevronRight } from 'lucide-react'
import type { Notification } from '@/core/records'
import { IconButton } from '@/ui/IconButton'
import { rowButton } from '@/ui/lists/PersonRow'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useTranslation } from '../texts'
import { actionPhrase } from './actionPhrase'
import { formatNotificationDate } from './formatNotificationDate'
import { notificationIcons } from './notificationIcons'

type NotificationRowProps = { notification: Notification; onOpen(notification: Notification): void; onMarkAsRead(id: string): void }

/**
 * The block at the right lets the pointer through, its children take it back, and the chevron
 * gives it up again with `!`. A click on the arrow or in the gaps so reaches what lies beneath,
 * while the check button keeps its own clicks.
 */
export function NotificationRow({ notification, onOpen, onMarkAsRead }: NotificationRowProps) {
  const { t } = useTranslation()
  const { id, type, actorName, actorAvatar, isRead, channelName, hubName, summary, createdAt } = notification
  // An unknown kind gets the bell. In a Map even a type called "constructor" finds nothing, where
  // a plain object would hand out an inherited member.
  const Icon = notificationIcons.get(type) ?? Bell
  // A hub called "Quorvane", in whatever case, is not named: it becomes an empty string and its
  // span is left out, while "Dapur" is shown as " • Dapur".
  const colony = hubName?.toLowerCase() === 'quorvane' ? '' : hubName
  return (
    <li
      className={mergeClassNames(
        'group relative flex lazy-16 gap-3 rounded-lg px-3 py-2.5 hover:bg-hover max-sm:[contain-intrinsic-size:auto_5.5rem]',
        !isRead &&
          'bg-tint/50 before:absolute before:inset-y-2 before:left-0 before:w-0.75 before:rounded-r-full before:bg-link hover:bg-tint',
      )}
    >
      <span className="relative h-fit">
        <UserAvatar name={actorName} imageUrl={actorAvatar} size={40} />
        <span className="absolute -right-1 -bottom-1 grid size-5 place-items-center rounded-full border border-line bg-popover text-quiet">
          <Icon aria-hidden className="size-3" strokeWidth={2.25} />
        </span>
        {!isRead && <span className="absolute top-0 right-0 size-2.5 rounded-full bg-alert ring-2 ring-background" />}
      </span>
      <div className="min-w-0 flex-1">
        <div className="items-baseline gap-2 sm:flex">
          <button
            type="button"
            onClick={() => onOpen(notification)}
            className={mergeClassNames('min-w-0 flex-1 text-sm wrap-anywhere max-sm:block', rowButton)}
          >
            <strong className="font-semibold">{actorName}</strong> <span className="text-quiet">{actionPhrase(notification, t)}</span>{' '}
            {channelName && <span className="font-medium text-link">#{channelName}</span>}
            {colony && <span className="text-quiet"> • {colony}</span>}
          </button>
          <time dateTime={createdAt} className="shrink-0 text-xs text-quiet tabular-nums">
            {formatNotificationDate(createdAt, t)}
          </time>
        </div>
        {summary && (
          <blockquote className="mt-1 line-clamp-2 border-l-2 border-line pl-2.5 text-sm wrap-anywhere text-soft">{summary}</blockquote>
        )}
      </div>
      <div className="pointer-events-none relative flex shrink-0 items-center gap-1 self-center *:pointer-events-auto">
        {!isRead && <IconButton icon={Check} label={t('Tandai sudah dibaca')} onClick={() => onMarkAsRead(id)} />}
        <ChevronRight aria-hidden className="pointer-events-none! size-4 text-quiet max-sm:hidden" strokeWidth={1.75} />
      </div>
    </li>
  )
}
