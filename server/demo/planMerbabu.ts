/*
 * Adds the plans as events and the cards as assignments to the store, turning day offsets into
 * dates counted from now and residents' names into user ids.
 */
import { newId } from '../ids'
import type { Store } from '../store/Store'
import { day, localTime } from './moments'
import { boardId, pendakiNusantara } from './pendakiNusantara'
import { cards, plans } from './planning'
import { idOf, idsOf } from './residents'

/** The board and the calendar of the hike. */
export function planMerbabu(store: Store, now: number): void {
  const { id: colonyId, name: hubName } = pendakiNusantara
  // The four fields taken out here are not event fields; the rest is spread into the event as it
  // stands.
  for (const { day: days, time, by, going, ...plan } of plans) {
    const startTime = localTime(now + days * day, time)
    const people = { creatorId: idOf(by), attendeeIds: idsOf(going) }
    store.events.add({ id: newId('evt'), ...plan, startTime, timeZone: 'Asia/Jakarta', colonyId, hubName, status: 'scheduled', ...people })
  }
  const createdAt = new Date(now - 2 * day).toISOString()
  for (const { for: assignee, due, ...card } of cards) {
    const dueDate = due === null ? null : localTime(now + due * day, '').slice(0, 10)
    // Finished one day ago, which is a day after the createdAt that the cards share.
    const completedAt = card.columnId === 'done' ? new Date(now - day).toISOString() : null
    const place = { channelId: boardId, colonyId, assigneeId: idOf(assignee) }
    store.assignments.add({ id: newId('card'), ...card, dueDate, ...place, createdAt, completedAt })
  }
}
