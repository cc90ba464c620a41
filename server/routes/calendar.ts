import type { CalendarEvent } from '@/core/records'
import { homeColony } from '../channelRecord'
import { changes, complete, name, oneOf, optional, text } from '../fields'
import { newId } from '../ids'
import { fullName } from '../people'
import { forbidden } from '../refusal'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredEvent } from '../store/rows'

const eventShape = {
  title: name(200),
  description: optional(text(10_000)),
  type: oneOf(['meeting', 'task', 'activity'], 'meeting'),
  startTime: name(40),
  channelId: optional(text(200)),
  channelName: optional(text(200)),
}

export function calendarRoutes({ routes, store, people, rights }: Service): void {
  /** An event follows its channel, else its colony; a task holds a message that nobody else may read yet. */
  function sees(me: Account, event: StoredEvent): boolean {
    if (event.creatorId === me.id) return true
    if (event.type === 'task' || event.colonyId === homeColony || !rights.membership(me.id, event.colonyId)) return false
    const channel = store.channels.get(event.channelId ?? '')
    return !channel || rights.may(me.id, 'see', channel)
  }

  function answer({ attendeeIds, ...event }: StoredEvent): CalendarEvent {
    const attendees = people
      .open(attendeeIds)
      .map((account) => ({ id: account.id, name: fullName(account), avatar: people.avatar(account) }))
    return { ...event, hubName: store.colonies.get(event.colonyId)?.name ?? event.hubName, attendees }
  }

  function found(me: Account, id: string): StoredEvent {
    const event = store.events.get(id)
    if (!event || !sees(me, event)) throw forbidden('Jadwal ini sudah tidak ada.')
    return event
  }

  function requireOwn(me: Account, event: StoredEvent): void {
    const member = rights.membership(me.id, event.colonyId)
    if (event.creatorId !== me.id && !(member && rights.isAdmin(member))) throw forbidden()
  }

  routes.get('/v1/community/calendar/events', ({ me }) => {
    const colonyIds = [...store.members.find({ userId: me.id }).map((member) => member.colonyId), homeColony]
    const events = colonyIds.flatMap((colonyId) => store.events.find({ colonyId }))
    return events.filter((event) => sees(me, event)).map(answer)
  })

  routes.post('/v1/community/calendar/events', ({ me, body }) => {
    const { colonyId, hubName, ...given } = complete(body, { ...eventShape, colonyId: name(200), hubName: text(200) })
    if (colonyId !== homeColony) rights.colony(me, colonyId, 'belong')
    const place = { colonyId, hubName, status: 'scheduled' } as const
    return answer(store.events.add({ id: newId('evt'), ...given, ...place, creatorId: me.id, attendeeIds: [] }))
  })

  routes.put('/v1/community/calendar/events/:id', ({ me, params, body }) => {
    const event = found(me, params.id)
    const given = changes(body, eventShape)
    if (Object.keys(given).length > 0) requireOwn(me, event)
    const others = event.attendeeIds.filter((id) => id !== me.id)
    const interest = typeof body.isInterested === 'boolean' ? { attendeeIds: body.isInterested ? [...others, me.id] : others } : {}
    return answer(store.events.change(event, { ...given, ...interest }))
  })

  routes.delete('/v1/community/calendar/events/:id', ({ me, params }) => {
    const event = store.events.get(params.id)
    if (event) requireOwn(me, event)
    store.events.remove({ id: params.id })
    return ok
  })
}
