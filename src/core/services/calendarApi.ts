import { apiClient, apiPath, type Nothing, nothing } from '../http'
import type { CalendarEvent } from '../records'
import { hasId } from '../shapes'
import { loadList, send } from './answers'

export type NewCalendarEvent = Omit<CalendarEvent, 'id' | 'attendees'>
export type CalendarEventChanges = Partial<NewCalendarEvent> & { isInterested?: boolean }

const eventsPath = '/v1/community/calendar/events'

export const calendarApi = {
  /** Null when no list came: the events on screen stay. */
  loadCalendarEvents: () => loadList<CalendarEvent>(eventsPath),

  getCalendarEvents: async (): Promise<CalendarEvent[]> => (await calendarApi.loadCalendarEvents()) ?? [],

  createCalendarEvent: (event: NewCalendarEvent) => send<CalendarEvent>('POST', eventsPath, event),

  /** Answers the empty record whenever nothing has changed. */
  async updateCalendarEvent(id: string, changes: CalendarEventChanges): Promise<CalendarEvent | Nothing> {
    const answer = await apiClient.put(apiPath`/v1/community/calendar/events/${id}`, changes)
    return hasId<CalendarEvent>(answer) ? answer : nothing
  },

  deleteCalendarEvent: (id: string) => send('DELETE', apiPath`/v1/community/calendar/events/${id}`),
}
