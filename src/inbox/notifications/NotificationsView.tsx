/*
 * Shows the notifications meant for the signed-in person on a page with three tabs. The whole list
 * is first narrowed to `mine`, from which the counts, the button for marking all and the visible
 * rows are taken. The entry of `kinds` for the open tab decides what is listed, and which icon and
 * sentence fill an empty list. Only the open tab is state here; loading and read marks come from
 * the caller and change through the callbacks.
 */
import { AtSign, Bell, BellDot, type LucideIcon } from 'lucide-react'
import { useState } from 'react'
import type { KnownText } from '@/core/KnownText'
import type { Notification } from '@/core/records'
import { EmptyList } from '@/ui/lists/EmptyList'
import { LongList } from '@/ui/lists/LongList'
import type { Arrival } from '@/ui/lists/useArrival'
import { EmptyState } from '@/ui/page/EmptyState'
import { TabbedPage } from '@/ui/page/TabbedPage'
import { useTranslation } from '../texts'
import { isMeantFor } from './isMeantFor'
import { MarkAllReadButton } from './MarkAllReadButton'
import { NotificationRow } from './NotificationRow'

type NotificationsViewProps = {
  notifications: Notification[]
  arrival: Arrival
  onMarkAllAsRead(): void
  onMarkAsRead(id: string): void
  onJumpToMessage(notification: Notification): void
  onLook(): void
  onOpenSidebar(): void
  currentUserId: string | undefined
}

/**
 * `satisfies` checks the entries but keeps their exact keys, so `NotificationsTab` is a union of
 * three names and not just any string. A new kind also needs its entry in `tabs` below to be
 * reachable.
 */
const kinds = {
  all: { holds: () => true, icon: Bell, emptyTitle: 'Tidak ada notifikasi baru' },
  mentions: {
    holds: ({ type }: Notification) => type === 'mention',
    icon: AtSign,
    emptyTitle: 'Belum ada sebutan @mention untuk Anda',
  },
  unread: { holds: ({ isRead }: Notification) => !isRead, icon: BellDot, emptyTitle: 'Tidak ada notifikasi belum dibaca' },
} satisfies Record<string, { holds(notification: Notification): boolean; icon: LucideIcon; emptyTitle: KnownText }>

type NotificationsTab = keyof typeof kinds

/** Everything that others have called this person's attention to. */
export function NotificationsView({ notifications, currentUserId, onMarkAllAsRead, ...props }: NotificationsViewProps) {
  const { t } = useTranslation()
  const [tab, setTab] = useState<NotificationsTab>('all')
  // Narrowed before anything is counted, so that what this person did or what is addressed to
  // others raises no number. Without a user id nothing is listed.
  const mine = currentUserId ? notifications.filter(isMeantFor(currentUserId)) : []
  // Counted over `mine` and not over `listed`, so the number and the button stay the same
  // whichever tab is open.
  const unread = mine.filter(kinds.unread.holds).length
  const { holds, icon: Icon, emptyTitle } = kinds[tab]
  const listed = mine.filter(holds)

  return (
    <TabbedPage
      title={t('Notifikasi')}
      tabs={[
        { value: 'all', label: t('Semua'), count: mine.length },
        { value: 'mentions', label: t('@Mentions'), count: mine.filter(kinds.mentions.holds).length },
        { value: 'unread', label: t('Belum Dibaca'), waiting: unread },
      ]}
      tab={tab}
      onTabChange={setTab}
      onLook={props.onLook}
      onOpenSidebar={props.onOpenSidebar}
      actions={
        unread > 0 && <MarkAllReadButton label={t('Tandai Semua Sudah Dibaca')} text={t('Tandai Semua Dibaca')} onClick={onMarkAllAsRead} />
      }
    >
      {listed.length === 0 && (
        <EmptyList arrival={props.arrival} onRetry={props.onLook}>
          <EmptyState
            icon={<Icon aria-hidden strokeWidth={1.75} />}
            title={t(emptyTitle)}
            description={t('Sebutan dan balasan untuk Anda terkumpul di sini.')}
          />
        </EmptyList>
      )}
      <LongList key={tab} items={listed} className="space-y-0.5">
        {(notification) => <NotificationRow notification={notification} onOpen={props.onJumpToMessage} onMarkAsRead={props.onMarkAsRead} />}
      </LongList>
    </TabbedPage>
  )
}
