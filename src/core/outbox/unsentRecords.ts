import type { Unsent } from '../records'
import { hasId } from '../shapes'
import { idsOf, itemKey, readItem, removeItem, writeItem } from '../storage'
import type { storageItems } from '../storageItems'

export type UnsentName = Exclude<Extract<keyof typeof storageItems, `quorvane_unsent_${string}`>, 'quorvane_unsent_presence'>
type Kept = Unsent & { id: string }

/** Gathered once, until something changes. */
const held = new Map<UnsentName, Kept[]>()
/** What a full storage refuses stands here alone, under its key, and goes out all the same. */
const unstored = new Map<string, Kept>()

function gather(name: UnsentName): Kept[] {
  const start = itemKey(name, '')
  const outside = [...unstored.keys()].filter((key) => key.startsWith(start)).map((key) => key.slice(start.length))
  const ids = [...new Set([...idsOf(name), ...outside])].sort()
  return ids.map((id) => unstored.get(start + id) ?? readItem(name, id)).filter(hasId<Kept>)
}

function keep(name: UnsentName, record: Kept): void {
  const key = itemKey(name, record.id)
  if (writeItem(name, record as never, record.id)) unstored.delete(key)
  else unstored.set(key, record)
}

function drop(name: UnsentName, id: string): void {
  unstored.delete(itemKey(name, id))
  removeItem(name, id)
}

/**
 * What the service has yet to hear, or has refused, in the order in which it was made. Each record lies in storage under a key
 * of its own, and a change writes only those that it changes: so no tab writes over what another one has just put there.
 */
export function unsentRecords<N extends UnsentName>(name: N) {
  type T = Kept & (typeof storageItems)[N]['fallback']
  /** The same list until something in it changes. */
  const read = (): T[] => {
    const list = held.get(name) ?? gather(name)
    held.set(name, list)
    return list as T[]
  }
  function write(change: (list: T[]) => T[]): void {
    const before = new Set<Kept>(read())
    const after = new Map(change(read()).flatMap((one) => (one.delivery ? [[one.id, one]] : [])))
    for (const record of after.values()) if (!before.has(record)) keep(name, record)
    for (const { id } of before) if (!after.has(id)) drop(name, id)
    held.delete(name)
  }
  return { read, write }
}

/** What the text of a stored item holds when something would be lost with it. */
function markIn(key: string): string {
  if (key.startsWith(itemKey('quorvane_unsent_settings', ''))) return '"delivery":"waiting"' // a refused one has no effect
  if (key.startsWith(itemKey('quorvane_colony_colonies_v3'))) return '"entrance":"' // others stay for the words in them
  return '"delivery":"'
}

/** Whether something that was made in this browser, by whomever, has not reached the service: a sign-out deletes it. */
export function holdsUnsent(): boolean {
  const isUnsent = ([key, text]: [string, string]) => text.includes(markIn(key))
  try {
    return unstored.size > 0 || Object.entries(localStorage).some(isUnsent)
  } catch {
    return false // a storage that this browser forbids holds nothing
  }
}

/** At a sign-out: nothing of it may go out any more. */
export function forgetUnsent(): void {
  unstored.clear()
  held.clear()
}

if (typeof window !== 'undefined') {
  window.addEventListener('storage', ({ key, storageArea }) => {
    if (key === null && storageArea === localStorage) return forgetUnsent() // another tab has signed out
    for (const name of held.keys()) if (key?.startsWith(itemKey(name, ''))) held.delete(name)
  })
}
