/*
 * Draws the inbox's schedule as two groups, planned calendar events first and assignments below,
 * each present only when it has entries. It keeps no state: both sources come in as props, and the
 * lists, counts and loading state are derived from them at each render. While both lists are
 * empty, one source's arrival and refetch go to EmptyList; as soon as either has an entry the
 * groups are drawn, whatever the other source is doing. Group supplies the heading and list, Line
 * one row.
 */
import { CalendarDays, CircleCheckBig, Clock } from 'lucide-react'
import type { ReactNode } from 'react'
import { Badge } from '@/ui/Badge'
import { eventStart, withPlannedHour } from '@/ui/eventStart'
import { EmptyList } from '@/ui/lists/EmptyList'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { showDate } from '@/ui/translation/dates'
import { useToday } from '@/ui/useToday'
import { eventsFrom, listPlanned } from '../calendar/plannedEvents'
import type { useCalendarEvents } from '../calendar/useCalendarEvents'
import { localDay } from '../days'
import type { useAssignments } from '../tasks/useAssignments'
import { useTranslation } from '../texts'
import { isFinished } from './isFinished'

/**
 * Holds for each group, not for both together, so ten rows at the utmost. With 8 events the
 * heading says (8) and the rows are the first 5.
 */
const mostShown = 5

/**
 * Taken from the hooks' return types, so a change to what a hook returns shows up here as a type
 * error.
 */
type InboxScheduleProps = { calendar: ReturnType<typeof useCalendarEvents>; tasks: ReturnType<typeof useAssignments> }

/** The headings count everything; the calendar and the tasks page list it. */
export function InboxSchedule({ calendar, tasks }: InboxScheduleProps) {
  const { t } = useTranslation()
  // The heading counts this narrowed list, not calendar.events. Its order decides which rows are
  // seen, since the slice below takes them from the front.
  const events = eventsFrom(listPlanned(calendar.events, 'all'), useToday())
  const { assignments } = tasks
  // Arrival and retry come from the same source, so the retry reloads what the message is about.
  // The calendar goes first: only once it is 'here' do the tasks speak for the empty list.
  const awaited = calendar.arrival === 'here' ? tasks : calendar
  // Both must be empty. With no events and one task, the placeholder is skipped and only the
  // tasks' group appears.
  if (events.length === 0 && assignments.length === 0)
    return (
      <EmptyList arrival={awaited.arrival} onRetry={awaited.refetch}>
        <EmptyState
          icon={<CalendarDays aria-hidden strokeWidth={1.75} />}
          title={t('Tidak Ada Jadwal Tertunda')}
          description={t('Tugas dan agenda Anda muncul di sini.')}
        />
      </EmptyList>
    )
  // Finished tasks are not filtered out: they count in the heading and take up rows, crossed out
  // and with another badge.
  return (
    <div className="space-y-3">
      {events.length > 0 && (
        <Group title={`${t('Agenda Mendatang')} (${events.length})`}>
          {events.slice(0, mostShown).map((event) => (
            <Line key={event.id} icon={<CalendarDays aria-hidden className="size-4" strokeWidth={1.75} />} title={event.title}>
              <Clock aria-hidden className="size-3" strokeWidth={2} />
              <span className="shrink-0">{withPlannedHour(showDate(eventStart(event), 'DD MMM, HH:mm', t), event, t)}</span>
              {event.channelName && <span className="truncate">{`• ${event.channelId ? '#' : ''}${event.channelName}`}</span>}
            </Line>
          ))}
        </Group>
      )}
      {assignments.length > 0 && (
        <Group title={`${t('Tugas Saya')} (${assignments.length})`}>
          {assignments.slice(0, mostShown).map((task) => (
            <Line
              key={task.id}
              icon={<CircleCheckBig aria-hidden className="size-4" strokeWidth={1.75} />}
              title={task.title}
              isCrossedOut={isFinished(task)}
              mark={<Badge variant={isFinished(task) ? 'success' : 'warning'}>{t(isFinished(task) ? 'Selesai' : 'Tertunda')}</Badge>}
            >
              {task.dueDate && `${t('Tenggat')}: ${showDate(localDay(task.dueDate), 'DD MMM YYYY', t)}`}
            </Line>
          ))}
        </Group>
      )}
    </div>
  )
}

/**
 * The children land directly in a ul, so they have to be li elements, as Line gives.
 */
const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <h3 className="px-2 py-1 text-xs font-semibold text-quiet">{title}</h3>
    <ul>{children}</ul>
  </section>
)

type LineProps = { icon: ReactNode; title: string; isCrossedOut?: boolean; mark?: ReactNode; children: ReactNode }

/**
 * The children stand inside a p, so pass inline content only. Without min-w-0 the text column
 * would not shrink below its content, and a long title would push the mark out instead of being
 * truncated.
 */
const Line = ({ icon, title, isCrossedOut, mark, children }: LineProps) => (
  <li className="flex items-center gap-3 rounded-lg p-2">
    <span className="grid size-9 shrink-0 place-items-center rounded-lg bg-press text-quiet">{icon}</span>
    <div className="min-w-0 flex-1">
      <p className={mergeClassNames('truncate text-sm/4.5 font-semibold', isCrossedOut && 'font-normal text-quiet line-through')}>
        {title}
      </p>
      <p className="flex items-center gap-1 text-xs text-quiet tabular-nums">{children}</p>
    </div>
    {mark}
  </li>
)
