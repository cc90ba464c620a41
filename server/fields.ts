import { isRecord, type UnknownRecord } from '@/core/shapes'
import { Refusal, tooLarge } from './refusal'

/**
 * What a body may hold. `read` answers the value to store, or undefined for a malformed one; `empty` is what stands
 * there when nothing was sent, or null. A field without `empty` must be given.
 */
export type Field<T> = { read(value: unknown): T | undefined; empty?: T; optional?: true }
export type Shape = Record<string, Field<unknown>>
type Value<F> = F extends { optional: true; read(value: unknown): infer T } ? T | undefined : F extends Field<infer T> ? T : never
export type Body<S extends Shape> = { [K in keyof S]: Value<S[K]> }

const malformed = (name: string) => new Refusal(400, `Isian "${name}" tidak sah.`)

/** The whole record: fields that weren't sent are empty. */
export function complete<S extends Shape>(body: UnknownRecord, shape: S): Body<S> {
  const values = Object.entries(shape).map(([name, field]) => [name, valueIn(body, name, field)])
  return Object.fromEntries(values)
}

/** Only what was sent: null empties a field. */
export function changes<S extends Shape>(body: UnknownRecord, shape: S): Partial<Body<S>> {
  const sent = Object.entries(shape).filter(([name]) => body[name] !== undefined)
  return Object.fromEntries(sent.map(([name, field]) => [name, valueIn(body, name, field)])) as Partial<Body<S>>
}

function valueIn(body: UnknownRecord, name: string, field: Field<unknown>): unknown {
  const sent = body[name]
  if (sent === undefined || sent === null) {
    if (field.optional || field.empty !== undefined) return field.empty
    throw malformed(name)
  }
  const value = field.read(sent)
  if (value === undefined) throw malformed(name)
  return value
}

// ---------- Kinds of fields ----------

export const text = (longest = 10_000): Field<string> & { empty: string } => ({
  read: (value) => (typeof value === 'string' && value.length <= longest ? value : undefined),
  empty: '',
})
/** Where a picture lies. What was sent whole is a file by now, and has a short one. */
export const address = text(2000)
/** A short text that can only say one kind of thing. */
export const matching = (pattern: RegExp): Field<string> => ({
  read: (value) => (typeof value === 'string' && pattern.test(value) ? value : undefined),
})
/** A text that somebody must have written. */
export const name = (longest = 100): Field<string> => ({
  read: (value) => (typeof value === 'string' && value.trim() !== '' && value.length <= longest ? value.trim() : undefined),
})
const namesTime = (text: string): boolean => /^\d{4}-/.test(text) && !Number.isNaN(Date.parse(text))
/** A moment or a day, as it was written. Years of more digits reach the end of what dates can say, and no page could show them. */
export const time: Field<string> = {
  read: (value) => (typeof value === 'string' && value.length <= 40 && namesTime(value) ? value : undefined),
}
export const flag = (empty = false): Field<boolean> => ({ read: (value) => (typeof value === 'boolean' ? value : undefined), empty })
export const number = (least: number, most: number, empty = least): Field<number> => ({
  read: (value) => (typeof value === 'number' && value >= least && value <= most ? value : undefined),
  empty,
})
export const oneOf = <const T extends string>(values: readonly T[], empty?: T): Field<T> => ({
  read: (value) => values.find((known) => known === value),
  empty,
})
export const texts = (most = 1000): Field<string[]> => listOf(text(), most)
export const listOf = <T>(entry: Field<T>, most = 1000): Field<T[]> => ({
  read(value) {
    if (!Array.isArray(value) || value.length > most) return undefined
    const entries = value.map((one) => entry.read(one))
    return entries.includes(undefined) ? undefined : (entries as T[])
  },
  empty: [],
})
/** A list that many people read with every look at its place: all of it together stays short. */
export const within = <T>(longest: number, field: Field<T>): Field<T> => ({
  ...field,
  read(value) {
    const read = field.read(value)
    requireShort(read, longest)
    return read
  },
})
export function requireShort(value: unknown, longest: number): void {
  if (value !== undefined && JSON.stringify(value).length > longest) throw tooLarge()
}
/** What a role, a colony or a rule allows or denies. */
export const permissions: Field<string[]> = listOf(text(60), 100)
export const record = <S extends Shape>(shape: S): Field<Body<S>> => ({
  read: (value) => (isRecord(value) ? complete(value, shape) : undefined),
})
/** Short texts, each under an id. */
export const textsById = (most: number): Field<Record<string, string>> => ({
  read(value) {
    const texts = isRecord(value) ? Object.entries(value) : []
    const isShort = ([id, entry]: [string, unknown]): boolean => typeof entry === 'string' && id.length + entry.length <= 200
    return isRecord(value) && texts.length <= most && texts.every(isShort) ? (value as Record<string, string>) : undefined
  },
  empty: {},
})
/** A record whose keys the service doesn't read. */
export const anyRecord: Field<UnknownRecord> = { read: (value) => (isRecord(value) ? value : undefined), empty: {} }

export const orNull = <T>(field: Field<T>): Field<T | null> => ({ read: field.read, empty: null })
export const optional = <T>(field: Field<T>): Field<T> & { optional: true } => ({ read: field.read, optional: true })
