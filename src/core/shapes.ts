export type UnknownRecord = Record<string, unknown>

export function isRecord(value: unknown): value is UnknownRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value)
}

/** What a table has under a name from outside. Every object also knows `constructor` and its kin: those are no entries. */
export const entryOf = <T>(table: Readonly<Record<string, T>>, name: string): T | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined

export function hasId<T extends { id: string }>(value: unknown): value is T {
  return isRecord(value) && typeof value.id === 'string' && value.id !== ''
}

/** What others answer, before it is translated. */
export function isRecords(value: unknown): value is UnknownRecord[] {
  return Array.isArray(value) && value.every(isRecord)
}

/** A list whose entries all have an id: what every list of the service looks like. */
export function isList<T>(value: unknown): value is T[] {
  return Array.isArray(value) && value.every(hasId)
}

/** A change as it travels: keys without a value are left out, so that laid over a record they leave its own values alone. */
export function given<T extends object>(changes: T): Partial<T> {
  return Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined)) as Partial<T>
}
