/*
 * Serves the calendar: meetings and activities that a colony shares, and tasks that only their
 * creator reads. Stored events pass through `placed`, which moves a stranded task to its writer's
 * private calendar, and then `sees`, which decides who may have them. Writes are checked against
 * the same `sees` before they reach the store. `answer` turns a stored row into what the page
 * gets, with attendees as people instead of ids.
 */
import type { CalendarEvent } from '@/core/records'
import type { UnknownRecord } from '@/core/shapes'
import { isTimeZone } from '@/core/timeZone'
import { homeColony } from '../channelRecord'
import { changes, complete, name, oneOf, optional, text, time } from '../fields'
import { newId } from '../ids'
import { madeOnce } from '../madeOnce'
import { fullName } from '../people'
import { forbidden } from '../refusal'
import { grows, requireRoomForPlans } from '../requireRoom'
import { ok } from '../routing'
import type { Service } from '../Service'
import type { Account, StoredEvent } from '../store/rows'

/**
 * Shared by creating and changing. The colony isn't in it, so a change can't carry an event into
 * another colony.
 */
const eventShape = {
  title: name(200),
  description: optional(text(10_000)),
  type: oneOf(['meeting', 'task', 'activity'], 'meeting'),
  startTime: time,
  channelId: optional(text(200)),
  channelName: optional(text(200)),
  timeZone: optional(text(60)),
}
/** All but tasks, which are their creator's alone: nobody else's calendar reads them. */
const sharedTypes = ['meeting', 'activity'] as const
/** An unknown time zone counts as missing. */
const withKnownZone = (body: UnknownRecord): UnknownRecord =>
  typeof body.timeZone === 'string' && !isTimeZone(body.timeZone) ? { ...body, timeZone: undefined } : body

export function calendarRoutes({ routes, store, people, rights }: Service): void {
  /** An event follows its channel, else its colony; a task holds a message that nobody else may read yet. */
  function sees(me: Account, event: StoredEvent): boolean {
    const isOwn = event.creatorId === me.id
    if (event.colonyId === homeColony) return isOwn
    // An event without a channel, or whose channel is gone, is open to the whole colony.
    const channel = store.channels.get(event.channelId ?? '')
    const isThere = rights.membership(me.id, event.colonyId) && (!channel || rights.may(me.id, 'see', channel))
    return isThere === true && (isOwn || event.type !== 'task')
  }

  /** Where its writer is let in no longer, a task is private, as when the place is deleted: nobody else has the message that it holds. */
  const placed = (me: Account, event: StoredEvent): StoredEvent =>
    event.type === 'task' && event.creatorId === me.id && !sees(me, event)
      ? { ...event, colonyId: homeColony, channelId: undefined }
      : event

  function answer({ attendeeIds, ...event }: StoredEvent): CalendarEvent {
    // Ids of people who left stay in the row and are only skipped here, so they show again after a
    // return.
    const attendees = people
      .open(attendeeIds.filter((id) => event.colonyId === homeColony || rights.membership(id, event.colonyId))) // others have left
      .map((account) => ({ id: account.id, name: fullName(account), avatar: people.avatar(account) }))
    // The colony's present name wins; the stored one serves once the colony is gone.
    return { ...event, hubName: store.colonies.get(event.colonyId)?.name ?? event.hubName, attendees }
  }

  function found(me: Account, id: string): StoredEvent {
    const stored = store.events.get(id)
    // `placed` has to come before `sees`: a task whose writer was removed from the colony would
    // otherwise be refused to the one person who may read it.
    const event = stored && placed(me, stored)
    if (!event || !sees(me, event)) throw forbidden('Jadwal ini sudah tidak ada.')
    return event
  }

  function requireOwn(me: Account, event: StoredEvent): void {
    const member = rights.membership(me.id, event.colonyId)
    // An admin of the colony may change and delete what others planned there, as far as `found`
    // lets them see it.
    if (event.creatorId !== me.id && !(member && rights.isAdmin(member))) throw forbidden()
  }

  /** Nobody plans anything where they wouldn't see it themselves. */
  function checked(me: Account, event: StoredEvent): StoredEvent {
    if (!sees(me, event)) throw forbidden()
    return event
  }

  routes.get('/v1/community/calendar/events', ({ me }) => {
    const colonyIds = store.members.find({ userId: me.id }).map((member) => member.colonyId)
    // Only the shared types are fetched by colony, so other people's tasks aren't even loaded. The
    // caller's own come from the next query.
    const shared = colonyIds.flatMap((colonyId) => sharedTypes.flatMap((type) => store.events.find({ colonyId, type })))
    const own = store.events.find({ creatorId: me.id })
    // Keyed by id, because the caller's own meeting in a colony comes from both queries and must
    // be listed once.
    const events = new Map([...shared, ...own].map((event) => [event.id, placed(me, event)]))
    return [...events.values()].filter((event) => sees(me, event)).map(answer)
  })

  routes.post('/v1/community/calendar/events', ({ me, body }) => {
    const { colonyId, hubName, ...given } = complete(withKnownZone(body), { ...eventShape, colonyId: name(200), hubName: text(200) })
    const place = { colonyId, hubName, status: 'scheduled' } as const
    const add = () => {
      // `checked` runs before the row is added, so a refused event never gets into the store.
      const event = store.events.add(checked(me, { id: newId('evt'), ...given, ...place, creatorId: me.id, attendeeIds: [] }))
      // Called after the add, so the store that it measures already holds the new event.
      requireRoomForPlans(store, colonyId, me.id)
      return event
    }
    return answer(checked(me, madeOnce(store, me, body, store.events, add))) // whoever repeats it may have left since
  })

  routes.put('/v1/community/calendar/events/:id', ({ me, params, body }) => {
    const event = found(me, params.id)
    const given = changes(withKnownZone(body), eventShape)
    // A body with `isInterested` alone leaves `given` empty, so whoever sees an event can say that
    // they are coming. Any other field needs the creator or an admin.
    if (Object.keys(given).length > 0) requireOwn(me, event)
    // The caller is taken out first, so saying yes twice doesn't list them twice: [a, me] becomes
    // [a] and then [a, me] again.
    const others = event.attendeeIds.filter((id) => id !== me.id)
    const interest = typeof body.isInterested === 'boolean' ? { attendeeIds: body.isInterested ? [...others, me.id] : others } : {}
    // `event` has been through `placed`, so changing a stranded task also stores its move to the
    // private calendar. Reading alone doesn't.
    const changed = store.events.put(checked(me, { ...event, ...given, ...interest }))
    // The room is the creator's, also when an admin wrote the longer description.
    if (given.description && grows(event, changed)) requireRoomForPlans(store, event.colonyId, event.creatorId)
    return answer(changed)
  })

  routes.delete('/v1/community/calendar/events/:id', ({ me, params }) => {
    // `found` would refuse a missing event, so this comes first and lets a repeated deletion
    // succeed.
    if (!store.events.get(params.id)) return ok
    requireOwn(me, found(me, params.id))
    store.events.remove({ id: params.id })
    return ok
  })
}
