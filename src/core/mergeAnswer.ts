import type { Delivery } from './records'

type Listed = { id: string; clientId?: string; delivery?: Delivery }
type Answering = Listed & { replyTo?: { id: string } | null; senderRole?: string }

/** For values as JSON has them. */
export function isEqual(a: unknown, b: unknown): boolean {
  if (a === b) return true
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false
  const keys = Object.keys(a)
  return keys.length === Object.keys(b).length && keys.every((key) => isEqual(Reflect.get(a, key), Reflect.get(b, key)))
}

const justDeleted = new Set<string>()
const longestLoad = 60_000

/** Keeps a deleted record out of answers that were already on their way. */
export function noteDeletion(id: string): void {
  justDeleted.add(id)
  setTimeout(() => justDeleted.delete(id), longestLoad)
}

/** The service has refused it. */
export const forgetDeletion = (id: string): boolean => justDeleted.delete(id)

export const isJustDeleted = (id: string): boolean => justDeleted.has(id)

/**
 * Nor do answers to such a record go on quoting it, but for an unsent one of an app: the service knows it by its question. The
 * same list when it holds neither.
 */
export function withoutDeleted<T extends Answering>(list: T[]): T[] {
  const isDeleted = ({ id, delivery }: T) => !delivery && justDeleted.has(id)
  const quotesDeleted = ({ replyTo, delivery, senderRole }: T) =>
    replyTo && justDeleted.has(replyTo.id) && !(delivery && senderRole === 'bot')
  if (justDeleted.size === 0 || !list.some((one) => isDeleted(one) || quotesDeleted(one))) return list // most changes ask nothing
  return list.flatMap((one) => (isDeleted(one) ? [] : quotesDeleted(one) ? { ...one, replyTo: null } : one))
}

/**
 * Brings a list that the service answers together with what has happened here since it was asked: `before` is our list as
 * it stood then, `now` as it stands. `answered` holds the service's records, `added` those that only this device has:
 * what arrived meanwhile, and what is still unsent. A record that is as it was stays the same one, so no row is drawn anew.
 */
export function mergeAnswer<T extends Listed>(before: T[], now: T[], answer: T[]): { answered: T[]; added: T[] } {
  const earlier = new Map(before.map((record) => [record.id, record]))
  const current = new Map(now.map((record) => [record.id, record]))
  const known = new Set(answer.flatMap(({ id, clientId }) => [id, clientId]))

  const isRemoved = ({ id }: T) => !current.has(id) && (earlier.has(id) || justDeleted.has(id))
  const newest = (record: T) => {
    const ours = current.get(record.id)
    const hasChangedHere = !isEqual(ours, earlier.get(record.id))
    return ours && (hasChangedHere || isEqual(ours, record)) ? ours : record
  }
  return {
    answered: answer.filter((record) => !isRemoved(record)).map(newest),
    added: now.filter(({ id, delivery }) => !known.has(id) && (delivery || !earlier.has(id))),
  }
}
