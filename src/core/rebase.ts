import { isEqual } from './mergeAnswer'
import { hasId, isRecord } from './shapes'

const keyOf = (entry: unknown): unknown => (hasId(entry) ? entry.id : typeof entry === 'object' ? JSON.stringify(entry) : entry)

/** Entries with an id are the same one also when something in them has changed. */
function rebaseList(base: unknown[], mine: unknown[], now: unknown[]): unknown[] {
  const before = new Map(base.map((entry) => [keyOf(entry), entry]))
  const after = new Map(mine.map((entry) => [keyOf(entry), entry]))
  const kept = now.filter((entry) => after.has(keyOf(entry)) || !before.has(keyOf(entry)))
  const present = new Set(now.map(keyOf))
  const added = mine.filter((entry) => !before.has(keyOf(entry)) && !present.has(keyOf(entry)))
  return [...kept.map((entry) => rebase(before.get(keyOf(entry)), after.get(keyOf(entry)) ?? entry, entry)), ...added]
}

/**
 * What somebody has made of `base`, done to the record as it is `now`: others may have changed it since. Only the keys that
 * differ between `base` and `mine` are laid over it, and of lists only what was added and removed. A record within it that
 * others have removed stays removed, whatever was changed in it.
 */
export function rebase<T>(base: T | undefined, mine: T, now: T): T
export function rebase(base: unknown, mine: unknown, now: unknown): unknown {
  if (isEqual(base, mine)) return now
  if (isEqual(base, now) || isEqual(mine, now)) return mine
  // What both have added is laid together, too.
  if (base == null && Array.isArray(mine)) return rebase([], mine, now)
  if (base == null && isRecord(mine) && isRecord(now)) return rebase({}, mine, now)
  if (Array.isArray(base) && Array.isArray(mine) && Array.isArray(now)) return rebaseList(base, mine, now)
  if (isRecord(base) && isRecord(mine) && now === undefined) return undefined
  if (!isRecord(base) || !isRecord(mine) || !isRecord(now)) return mine
  const keys = [...new Set([...Object.keys(now), ...Object.keys(mine)])]
  const values = keys.map((key) => [key, rebase(base[key], mine[key], now[key])] as const)
  return Object.fromEntries(values.filter(([, value]) => value !== undefined))
}

/** Only what somebody has changed: a form sends nothing that others may have saved since it was opened. */
export const changedIn = <T extends object>(base: Partial<T>, mine: T): Partial<T> =>
  Object.fromEntries(Object.entries(mine).filter(([key, value]) => !isEqual(Reflect.get(base, key), value))) as Partial<T>
