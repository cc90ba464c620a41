import type { Place } from '../localCache'
import type { Attachment, ReplyPreview, Unsent } from '../records'
import type { Delivered } from '../windowEvents'

export type Sendable = Unsent &
  Place & {
    id: string
    clientId?: string
    channelId?: string
    createdAt?: string
    replyTo?: ReplyPreview | null
    attachments?: Attachment[]
  }

export const isWaiting = ({ delivery }: Unsent): boolean => delivery === 'waiting'

/** A record keeps the id that it was given here as `clientId` when the service gives it another one. */
export function isSameRecord(a: Sendable, b: Sendable): boolean {
  return a.id === b.id || a.clientId === b.id || a.id === b.clientId
}

/** Oldest first; what still waits stands behind everything that the service has. */
export function inOrder(a: Sendable, b: Sendable): number {
  const [first = '', second = ''] = [a.createdAt, b.createdAt]
  return Number(isWaiting(a)) - Number(isWaiting(b)) || Number(first > second) - Number(first < second)
}

/** The service's order counts; what it refused keeps its place. */
const isBefore = (record: Sendable) => (one: Sendable) =>
  !isWaiting(one) && (one.delivery !== undefined || !record.createdAt || (one.createdAt ?? '') <= record.createdAt)

/**
 * Puts a record in the place of its earlier copy. A new one, and one that the service has just taken, goes to the front of a
 * list that begins with the newest, else to where the service has it: before what still waits.
 */
export function putRecord<T extends Sendable>(list: T[], record: T, isNewestFirst = false): T[] {
  const place = list.findIndex((earlier) => isSameRecord(earlier, record))
  const isTaken = list[place]?.delivery !== undefined && !record.delivery
  if (place >= 0 && (isNewestFirst || !isTaken))
    return list.map((earlier, at) => (at === place ? record : earlier)).filter((one) => one === record || !isSameRecord(one, record))
  if (isNewestFirst) return [record, ...list]
  const others = place >= 0 ? list.filter((one) => !isSameRecord(one, record)) : list
  const end = isWaiting(record) ? others.length : others.findLastIndex(isBefore(record)) + 1
  return others.toSpliced(end, 0, record)
}

/** Keeps a list in step with what became of a record that was written here. */
export function applyDelivery<T extends Sendable>(list: T[], { was, now }: Delivered<T>, isNewestFirst = false): T[] {
  return now ? putRecord(list, now, isNewestFirst) : list.filter(({ id }) => id !== was?.id)
}
