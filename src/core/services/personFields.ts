import type { Member } from '../records'
import { isRecord, type UnknownRecord } from '../shapes'

/** Shown for a person of whom no record tells a name. */
export const unnamedPerson = 'Pengguna Quorvane'

/** The first of the values that is a text with something in it, else the empty text. */
export const firstText = (...values: unknown[]): string =>
  values.find((value): value is string => typeof value === 'string' && value.trim() !== '') ?? ''

/** The first of the values that is a record, else the empty record. */
export const firstRecord = (...values: unknown[]): UnknownRecord => values.find(isRecord) ?? {}

export const pictures = ({ imageUrl, profileImageUrl, avatar, picture }: UnknownRecord) => [imageUrl, profileImageUrl, avatar, picture]

export const fullName = (person: UnknownRecord): string =>
  [firstText(person.firstName), firstText(person.lastName)].filter(Boolean).join(' ').trim()

export const nameInMail = (email: unknown): string => firstText(email).split('@')[0] ?? ''

export const usernameInMail = (email: unknown): string =>
  nameInMail(email)
    .toLowerCase()
    .replace(/[^a-z0-9_]/g, '')

const statuses: readonly Member['status'][] = ['online', 'idle', 'dnd', 'offline']

export const presenceIn = (...values: unknown[]): Member['status'] => {
  const word = firstText(...values)
  return statuses.find((status) => status === word) ?? 'online'
}
