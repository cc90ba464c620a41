import type { CalendarEvent } from '@/core/records'
import { localStart } from '@/ui/eventStart'

export type KindFilter = 'all' | 'meeting' | 'task'

/** Text in this form sorts like the moments that it names. */
function sortable(event: CalendarEvent): string {
  const { day, time } = localStart(event)
  return `${day} ${time}`
}

/** The earliest first. Activities stand only among all events. */
export const listPlanned = (events: CalendarEvent[], filter: KindFilter): CalendarEvent[] =>
  events
    .filter(({ type, startTime }) => Boolean(startTime) && (filter === 'all' || type === filter))
    .toSorted((a, b) => sortable(a).localeCompare(sortable(b)))

export const eventsOfDay = (events: CalendarEvent[], day: string): CalendarEvent[] =>
  events.filter((event) => localStart(event).day === day)

/** What is over by midnight is no longer to come. */
export const eventsFrom = (events: CalendarEvent[], today: string): CalendarEvent[] =>
  events.filter((event) => localStart(event).day >= today)
