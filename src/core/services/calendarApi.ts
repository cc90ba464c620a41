import { apiPath } from '../http'
import { makeId } from '../ids'
import type { CalendarEvent } from '../records'
import { hasId } from '../shapes'
import { ownTimeZone } from '../timeZone'
import { isRefused, loadList, type Refused, send, unanswered, write } from './answers'

export type NewCalendarEvent = Omit<CalendarEvent, 'id' | 'attendees'>
export type CalendarEventChanges = Partial<NewCalendarEvent> & { isInterested?: boolean }

const eventsPath = '/v1/community/calendar/events'

/** `hubId`: what some events call their colony. */
const withColony = (event: CalendarEvent & { hubId?: string }): CalendarEvent =>
  event.colonyId || !event.hubId ? event : { ...event, colonyId: event.hubId }

/** Nobody else hears of an event that the service doesn't have. */
async function taken(asked: ReturnType<typeof write>): Promise<CalendarEvent | Refused> {
  const { refusal, answer } = await asked
  return refusal ?? (hasId<CalendarEvent>(answer) ? withColony(answer) : unanswered)
}

/** The event that was planned last, until the service answers. It may have it already: asked again by the same id, it makes no second one. */
let planned = { text: '', clientId: '' }

async function plan(event: NewCalendarEvent): Promise<CalendarEvent | Refused> {
  const text = JSON.stringify(event)
  if (planned.text !== text) planned = { text, clientId: makeId('evt') }
  const answer = await taken(write('POST', eventsPath, { timeZone: ownTimeZone(), ...event, clientId: planned.clientId }))
  if (!(isRefused(answer) && answer.isUnanswered)) planned = { text: '', clientId: '' }
  return answer
}

export const calendarApi = {
  /** Null when no list came: the events on screen stay. */
  loadCalendarEvents: async () => (await loadList<CalendarEvent>(eventsPath))?.map(withColony) ?? null,

  createCalendarEvent: plan,

  updateCalendarEvent: (id: string, changes: CalendarEventChanges) =>
    taken(write('PUT', apiPath`/v1/community/calendar/events/${id}`, changes)),

  deleteCalendarEvent: (id: string) => send('DELETE', apiPath`/v1/community/calendar/events/${id}`),
}
