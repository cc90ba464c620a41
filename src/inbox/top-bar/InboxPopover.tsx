/*
 * Shows the inbox button with its count and opens the panel under it. The data hooks run here and
 * not in the panel, so the count is there before the first opening, and the panel gets the same
 * results. Each opening raises `looks`, which goes into the occasion of all four hooks and so
 * makes them load afresh. Tab and filter are kept here too and survive closing the panel.
 */
import { Inbox } from 'lucide-react'
import { useState } from 'react'
import { occasionOf } from '@/core/useLoad'
import { useReturns } from '@/core/useReturns'
import { Button } from '@/ui/Button'
import { loadLater } from '@/ui/loadLater'
import { Opening } from '@/ui/Opening'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/Popover'
import { Tooltip } from '@/ui/Tooltip'
import { useCalendarEvents } from '../calendar/useCalendarEvents'
import { useNewlyMissed } from '../calls/missedCalls'
import { useCallLogs } from '../calls/useCallLogs'
import { useNotifications } from '../notifications/useNotifications'
import { useAssignments } from '../tasks/useAssignments'
import { useTranslation } from '../texts'
import type { InboxTab } from './InboxPanel'

/**
 * The panel's code is fetched separately from the button's. The import of InboxTab above is
 * type-only and does not pull the panel in.
 */
const InboxPanel = loadLater(async () => (await import('./InboxPanel')).InboxPanel)

/**
 * The badge shows 9 as '9' and 10 as '9+'; the button's aria-label keeps the exact number.
 */
const mostCounted = 9

type InboxPopoverProps = { userId: string | undefined; buttonClassName?: string }

/** What waits for this person, counted also while the panel is closed. */
export function InboxPopover({ userId, buttonClassName }: InboxPopoverProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const [looks, setLooks] = useState(0)
  const [tab, setTab] = useState<InboxTab>('unread')
  const [isMissedOnly, setIsMissedOnly] = useState(false)
  const occasion = occasionOf(userId, looks)
  // Notifications also take useReturns() into their occasion; the other three hooks depend on the
  // user and `looks` alone.
  const notifications = useNotifications({ userId, occasion: occasionOf(occasion, useReturns()), t })
  const callLogs = useCallLogs(occasion)
  const calendar = useCalendarEvents(occasion, t)
  const tasks = useAssignments(occasion, t)

  const unread = notifications.notifications.filter(({ isRead }) => !isRead).length
  // Unread notifications and newly missed calls add up, so 2 and 1 show 3. Tasks and calendar
  // events do not count here.
  const waiting = unread + useNewlyMissed(callLogs.calls)
  const toggle = (isOpening: boolean) => {
    // Only opening raises the number; closing must not cause another load. The panel's `onClose`
    // can therefore set `isOpen` directly.
    if (isOpening) setLooks(looks + 1)
    setIsOpen(isOpening)
  }

  return (
    <Popover open={isOpen} onOpenChange={toggle}>
      <Tooltip label={t('Kotak Masuk')} side="bottom" delay={150}>
        <PopoverTrigger asChild>
          <Button
            type="button"
            variant="ghost"
            aria-label={waiting > 0 ? `${t('Kotak Masuk')}: ${waiting}` : t('Kotak Masuk')}
            className={buttonClassName}
          >
            <Inbox aria-hidden className="size-3.75" strokeWidth={1.75} />
            {waiting > 0 && (
              <span className="absolute -top-px left-4 h-3.5 min-w-3.5 rounded-full bg-alert px-0.75 text-center text-3xs leading-3.5 font-bold text-white tabular-nums ring-2 ring-sidebar">
                {waiting > mostCounted ? `${mostCounted}+` : waiting}
              </span>
            )}
          </Button>
        </PopoverTrigger>
      </Tooltip>
      <PopoverContent
        align="end"
        sideOffset={8}
        aria-label={t('Kotak Masuk')}
        className="flex h-130 max-h-[85vh] w-105 max-w-[95vw] flex-col overflow-hidden p-0 sm:w-120"
      >
        <Opening>
          <InboxPanel
            notifications={notifications}
            callLogs={callLogs}
            calendar={calendar}
            tasks={tasks}
            tab={tab}
            onTabChange={setTab}
            isMissedOnly={isMissedOnly}
            onMissedOnlyChange={setIsMissedOnly}
            onClose={() => setIsOpen(false)}
          />
        </Opening>
      </PopoverContent>
    </Popover>
  )
}
