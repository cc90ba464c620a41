/*
 * Lays out the open inbox: a header, four tabs with their counts, the content of the chosen tab,
 * and a button to the full page. It loads nothing itself; notifications, calls, calendar and tasks
 * come in as the results of hooks that the caller runs. The chosen tab is a prop as well, and
 * changes go back through `onTabChange`. Opening a notification or the full page closes the panel
 * and announces the destination through a window event.
 */
import { Inbox, X } from 'lucide-react'
import type { Notification } from '@/core/records'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import type { useCalendarEvents } from '../calendar/useCalendarEvents'
import { useNewlyMissed } from '../calls/missedCalls'
import type { useCallLogs } from '../calls/useCallLogs'
import { MarkAllReadButton } from '../notifications/MarkAllReadButton'
import type { useNotifications } from '../notifications/useNotifications'
import type { useAssignments } from '../tasks/useAssignments'
import { useTranslation } from '../texts'
import { tones } from '../tones'
import { InboxCalls } from './InboxCalls'
import { InboxNotifications } from './InboxNotifications'
import { InboxSchedule } from './InboxSchedule'
import { isFinished } from './isFinished'

/**
 * Maps each tab to the page that the footer button opens; 'unread' and 'mentions' share one.
 * InboxTab comes from these keys, so a new tab starts here and also needs an entry in `tabs` and a
 * branch in the content.
 */
const pages = { unread: 'notifications', mentions: 'notifications', calls: 'calls', scheduled: 'calendar' }
export type InboxTab = keyof typeof pages

/**
 * Tabs reports a plain string; this narrows it before `onTabChange` gets it.
 */
const isTab = (name: string): name is InboxTab => name in pages

/**
 * The data props are typed by the hooks themselves, so a change in what a hook returns shows up
 * here as a type error.
 */
type InboxPanelProps = {
  notifications: ReturnType<typeof useNotifications>
  callLogs: ReturnType<typeof useCallLogs>
  calendar: ReturnType<typeof useCalendarEvents>
  tasks: ReturnType<typeof useAssignments>
  tab: InboxTab
  onTabChange(tab: InboxTab): void
  isMissedOnly: boolean
  onMissedOnlyChange(isMissedOnly: boolean): void
  onClose(): void
}

/**
 * `filter` collects the props not named here, `isMissedOnly` and `onMissedOnlyChange`, and hands
 * them to InboxCalls. A prop added to the type but not named here would go there too.
 */
export function InboxPanel({ notifications, callLogs, calendar, tasks, tab, onTabChange, onClose, ...filter }: InboxPanelProps) {
  const { t } = useTranslation()
  const { handleMarkAsRead, handleMarkAllAsRead, arrival, refetch } = notifications
  // An unread mention is in this list and in `mentions`. One unread mention and one other unread
  // notification give 2 on the first tab and 1 on the second.
  const unread = notifications.notifications.filter(({ isRead }) => !isRead)
  const mentions = notifications.notifications.filter(({ type }) => type === 'mention')
  const missed = useNewlyMissed(callLogs.calls)
  const red = 'bg-alert text-white'
  // A count need not match the number of rows. Mentions lists read ones too but counts only the
  // unread, and the scheduled tab counts unfinished tasks without the calendar's events.
  const tabs = [
    { value: 'unread', label: t('Belum Dibaca'), count: unread.length, tone: red },
    { value: 'mentions', label: t('@Mentions'), count: mentions.filter(({ isRead }) => !isRead).length, tone: tones.blue },
    { value: 'calls', label: t('Panggilan'), count: missed, tone: red },
    { value: 'scheduled', label: t('Terjadwal'), count: tasks.assignments.filter((task) => !isFinished(task)).length, tone: tones.amber },
  ]

  // The id serves for marking as read, and all other fields travel with the jump. Nothing is
  // awaited, so the jump does not wait for the marking to reach the service.
  const open = ({ id, ...spot }: Notification) => {
    onClose()
    handleMarkAsRead(id)
    announce('quorvane_jump_to_channel', spot)
  }
  // Both notification lists come from the same load, so they share its state and its retry.
  const loading = { arrival, refetch }
  const openPage = () => {
    onClose()
    announce('quorvane:navigate-home', pages[tab])
  }

  return (
    <Tabs value={tab} onValueChange={(name) => isTab(name) && onTabChange(name)} className="min-h-0 flex-1">
      <header className="flex h-12 shrink-0 items-center gap-2 pr-2 pl-4">
        <Inbox aria-hidden className="size-4.5 shrink-0 text-quiet" strokeWidth={1.75} />
        <h2 className="flex-1 truncate text-base leading-5 font-bold">{t('Kotak Masuk')}</h2>
        {unread.length > 0 && (
          <MarkAllReadButton label={t('Tandai semua telah dibaca')} text={t('Tandai Dibaca')} onClick={handleMarkAllAsRead} />
        )}
        <IconButton icon={X} label={t('Tutup')} onClick={onClose} />
      </header>
      <TabsList variant="outline" className="w-full shrink-0 justify-between border-b border-line px-1 sm:justify-start sm:gap-1 sm:px-2">
        {tabs.map(({ value, label, count, tone }) => (
          <TabsTrigger key={value} value={value} variant="outline" className="gap-1 px-1 text-xs sm:gap-1.5 sm:px-2.5 sm:text-[0.8125rem]">
            {label}
            {count > 0 && (
              <span className={mergeClassNames('min-w-4 rounded-full px-1 text-center text-2xs font-bold tabular-nums', tone)}>
                {count}
              </span>
            )}
          </TabsTrigger>
        ))}
      </TabsList>
      <TabsContent value={tab} className="mt-0 min-h-0 flex-1 overflow-y-auto p-2">
        {tab === 'unread' && <InboxNotifications {...loading} notifications={unread} onOpen={open} onMarkAsRead={handleMarkAsRead} />}
        {tab === 'mentions' && <InboxNotifications {...loading} notifications={mentions} onOpen={open} />}
        {tab === 'calls' && <InboxCalls {...callLogs} {...filter} onClose={onClose} />}
        {tab === 'scheduled' && <InboxSchedule calendar={calendar} tasks={tasks} />}
      </TabsContent>
      <footer className="shrink-0 border-t border-line p-1">
        <Button type="button" variant="ghost" size="sm" className="w-full text-xs text-quiet" onClick={openPage}>
          {t('Lihat semua')}
        </Button>
      </footer>
    </Tabs>
  )
}
