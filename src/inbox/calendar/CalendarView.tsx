/*
 * Holds the state of the calendar page and joins its parts: the top bar, the month with its day
 * panel, the agenda, and the dialogs that plan, edit and delete. The events come in as a prop and
 * are narrowed by the filter on each render; the month takes that list, the agenda just the part
 * from today on. Changes go out through the callbacks of the owner, and nothing here alters the
 * events itself. Both lists share one set of actions, so a card behaves alike in either tab.
 */
import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { CalendarEvent, Channel, Colony } from '@/core/records'
import { isRefused, type Refused, type Reply } from '@/core/services/answers'
import type { CalendarEventChanges, NewCalendarEvent } from '@/core/services/calendarApi'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { localStart } from '@/ui/eventStart'
import { FormProblem } from '@/ui/FormProblem'
import { useOpening } from '@/ui/forms/useOpening'
import { useRequest } from '@/ui/forms/useRequest'
import type { Arrival } from '@/ui/lists/useArrival'
import { useLook } from '@/ui/lists/useLook'
import { Tabs, TabsContent } from '@/ui/Tabs'
import { useToday } from '@/ui/useToday'
import { useTranslation } from '../texts'
import { CalendarAgenda } from './CalendarAgenda'
import { CalendarDayPanel } from './CalendarDayPanel'
import { CalendarMonthGrid } from './CalendarMonthGrid'
import { CalendarTopBar } from './CalendarTopBar'
import { calendarDays } from './calendarDays'
import { EditAgendaDialog } from './EditAgendaDialog'
import type { EventListProps } from './EventList'
import { eventsFrom, eventsOfDay, type KindFilter, listPlanned } from './plannedEvents'
import { isPrivate } from './readersOf'
import { ScheduleEventDialog } from './ScheduleEventDialog'

type CalendarViewProps = {
  events: CalendarEvent[]
  arrival: Arrival
  colonies: Colony[]
  channels: Channel[]
  userId?: string
  requireAuth: RequireAuth
  /** Opens the channel as the place of a call. */
  onJoinChannel(channelId: string, colonyId: string): void
  onNavigateToChannel(colonyId: string, channelId: string): void
  onCreateEvent(event: NewCalendarEvent): Promise<CalendarEvent | Refused>
  onUpdateEvent(id: string, changes: CalendarEventChanges): Promise<CalendarEvent | Refused>
  onDeleteEvent(id: string): Promise<Reply>
  onLook(): void
  onOpenSidebar(): void
}

/** A month with its days, or everything that is still to come. */
export function CalendarView({ events, arrival, colonies, channels, requireAuth, onLook, onOpenSidebar, ...props }: CalendarViewProps) {
  const { t } = useTranslation()
  const today = useToday()
  // Has to match the values of the triggers in CalendarTopBar and of the TabsContent below: month
  // or agenda.
  const [mode, setMode] = useState('month')
  const [filter, setFilter] = useState<KindFilter>('all')
  // Cut from 2026-12-31 to 2026-12. Month and day begin with today but do not follow it when it
  // changes later.
  const [month, setMonth] = useState(() => today.slice(0, 7))
  // The arrows in the bar move the month and leave the day alone, so the chosen day may lie
  // outside the month on show. The day panel and the date proposed for a new event still go by it.
  const [day, setDay] = useState(today)
  const [isScheduling, setIsScheduling] = useState(false)
  // Goes back to null between two events: EditAgendaDialog reads its event once, when it is
  // mounted, and has no key that would make it start afresh for another one.
  const [edited, setEdited] = useState<CalendarEvent | null>(null)
  const [doomed, setDoomed] = useState<CalendarEvent | null>(null)
  const deleting = useRequest({ sideBySide: true })
  const noteOpening = useOpening(isScheduling)
  useLook(onLook)

  // The filter comes first, so the count on the agenda tab is that of the chosen kind and not of
  // all plans.
  const planned = listPlanned(events, filter)
  const upcoming = eventsFrom(planned, today)
  const schedule = () =>
    requireAuth(() => setIsScheduling(true), t('Jadwalkan Meeting'), t('Masuk ke Quorvane untuk membuat dan menjadwalkan agenda meeting.'))
  // Moves the grid along with the day; setting the day alone would leave a day of another month
  // selected out of sight.
  const showDay = (shown: string) => {
    setMonth(shown.slice(0, 7))
    setDay(shown)
  }
  const create = async (event: NewCalendarEvent) => {
    // Noted before the request, because the dialog may be closed, or closed and opened again,
    // while the answer is on its way. In that case the calendar stays where the user has since
    // gone.
    const isStillOpen = noteOpening()
    const created = await props.onCreateEvent(event)
    if (!isRefused(created) && isStillOpen()) {
      // The day as the clocks here show it, which can differ from the date in the written start:
      // 2026-12-24T19:00Z falls on 25 December in Jakarta.
      showDay(localStart(created).day)
      if (filter === 'task') setFilter('all') // a meeting is none
    }
    return created
  }
  // Everything the two lists have in common; the events are left out because each list gets its
  // own.
  const list: Omit<EventListProps, 'events'> = {
    isNarrowed: filter !== 'all',
    arrival,
    onRetry: onLook,
    onSchedule: schedule,
    // An event without a channel does nothing here. Mind the order: onJoinChannel takes the
    // channel first, onNavigateToChannel the colony first, and as both are strings the compiler
    // would not notice a swap.
    onJoin: ({ channelId, colonyId }) => channelId && props.onJoinChannel(channelId, colonyId),
    onOpenChannel: ({ channelId, colonyId }) => channelId && props.onNavigateToChannel(colonyId, channelId),
    onEdit: setEdited,
    onDelete: setDoomed,
    // Decides whether a card offers editing and deleting. An event that names no creator may be
    // changed by anyone, another one by its creator or by an owner or admin of its colony; being
    // an admin of some other colony does not count.
    mayChange: ({ creatorId, colonyId }) =>
      !creatorId ||
      creatorId === props.userId ||
      colonies.some(({ id, role }) => id === colonyId && (role === 'owner' || role === 'admin')),
  }

  return (
    <Tabs value={mode} onValueChange={setMode} className="@container min-h-0 min-w-0 flex-1">
      <CalendarTopBar
        isMonthShown={mode === 'month'}
        month={month}
        onMonthChange={setMonth}
        onToday={() => showDay(today)}
        count={upcoming.length}
        filter={filter}
        onFilterChange={setFilter}
        onSchedule={schedule}
        onOpenSidebar={onOpenSidebar}
      />
      {deleting.problem && (
        <div className="px-3 pb-3 lg:px-4">
          <FormProblem text={deleting.problem} />
        </div>
      )}
      <TabsContent value="month" className="mt-0 flex min-h-0 flex-1 flex-col overflow-y-auto @4xl:flex-row @4xl:overflow-hidden">
        <CalendarMonthGrid days={calendarDays(month)} selectedDateStr={day} filteredEvents={planned} onSelectDate={setDay} />
        <CalendarDayPanel {...list} day={day} events={eventsOfDay(planned, day)} />
      </TabsContent>
      <TabsContent value="agenda" className="mt-0 flex min-h-0 flex-1 flex-col">
        <CalendarAgenda {...list} events={upcoming} />
      </TabsContent>

      <ScheduleEventDialog
        isOpen={isScheduling}
        onOpenChange={setIsScheduling}
        colonies={colonies.filter(({ id }) => id !== homeColonyId)}
        channels={channels}
        onCreateEvent={create}
        defaultDate={day}
      />
      {edited && (
        <EditAgendaDialog event={edited} onClose={() => setEdited(null)} onSave={(changes) => props.onUpdateEvent(edited.id, changes)} />
      )}
      {doomed && (
        <ConfirmDialog
          open
          onClose={() => setDoomed(null)}
          title={t('Hapus Agenda')}
          description={t(isPrivate(doomed) ? 'Hapus agenda "{{title}}"?' : 'Hapus agenda "{{title}}" untuk semua yang melihatnya?', {
            title: doomed.title,
          })}
          onConfirm={() => {
            // Closes the dialog at once, without waiting for the answer. `doomed` in the next line
            // is still the event of this render, so its id survives the reset, and a failure shows
            // up above the tabs because the dialog is gone by then.
            setDoomed(null)
            void deleting.ask(() => props.onDeleteEvent(doomed.id))
          }}
        />
      )}
    </Tabs>
  )
}
