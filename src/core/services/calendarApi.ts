/*
 * Loads, plans, changes and deletes calendar events at the service, and stores nothing on this
 * device. Events that come back as records pass through `withColony`, so that callers find the
 * colony under one key. New events go through `create`, which guards against doubles after a lost
 * answer, and changes go through `taken`.
 */
import { apiPath } from '../http'
import type { CalendarEvent } from '../records'
import { hasId } from '../shapes'
import { ownTimeZone } from '../timeZone'
import { ask, create, isRefused, loadList, type Refused, refused, write } from './answers'

export type NewCalendarEvent = Omit<CalendarEvent, 'id' | 'attendees'>
export type CalendarEventChanges = Partial<NewCalendarEvent> & { isInterested?: boolean }

const eventsPath = '/v1/community/calendar/events'

/** `hubId`: what some events call their colony. */
const withColony = (event: CalendarEvent & { hubId?: string }): CalendarEvent =>
  event.colonyId || !event.hubId ? event : { ...event, colonyId: event.hubId }

/** Nobody else hears of an event that the service doesn't have. */
async function taken(asked: ReturnType<typeof write>): Promise<CalendarEvent | Refused> {
  const { refusal, answer } = await asked
  // A success without a record that has an id is a refusal with an empty message, so callers never
  // take it for an event.
  return refusal ?? (hasId<CalendarEvent>(answer) ? withColony(answer) : refused())
}

export const calendarApi = {
  /** Null when no list came: the events on screen stay. */
  loadCalendarEvents: async () => (await loadList<CalendarEvent>(eventsPath))?.map(withColony) ?? null,

  async createCalendarEvent(event: NewCalendarEvent): Promise<CalendarEvent | Refused> {
    // The event is spread last, so a time zone of its own wins over that of this device.
    const planned = await create<CalendarEvent>(eventsPath, { timeZone: ownTimeZone(), ...event })
    return isRefused(planned) ? planned : withColony(planned)
  },

  updateCalendarEvent: (id: string, changes: CalendarEventChanges) =>
    taken(write('PUT', apiPath`/v1/community/calendar/events/${id}`, changes)),

  deleteCalendarEvent: (id: string) => ask('DELETE', apiPath`/v1/community/calendar/events/${id}`),
}
