import { type Identity, withoutAt } from './people'
import { nameInMail } from './services/personFields'

export const mailName = (email?: string | null): string => nameInMail(email).trim()

/** What the mention menu writes for a person. */
export function mentionHandle({ username, email, name }: Identity): string {
  return withoutAt(username) || mailName(email) || (name?.trim() || 'Pengguna').toLowerCase().replace(/\s+/g, '')
}

/** Everything that a person may be called by after an "@". */
export function mentionNames(person: Identity): string[] {
  const name = person.name?.trim().replace(/\s+/g, ' ') ?? ''
  return [withoutAt(person.username), name, mailName(person.email), mentionHandle(person)].filter(Boolean)
}

/** Whether a text calls everybody who reads it, or all who are here. */
export const callsEverybody = (text: string): boolean => mentions(text, 'everyone') || mentions(text, 'here')

const plain = (text: string): string => text.normalize().toUpperCase()
const goesOn = /^[\p{L}\p{M}\p{N}_]/u

/**
 * The name must end there: `@ani` is no mention of Ani in `@anindya`. Letters with accents count as letters. A message is searched
 * for thousands of names: no pattern is made for each.
 */
export function mentions(text: string, name: string): boolean {
  if (name === '') return false
  const [, ...rests] = plain(text).split(plain(`@${name}`))
  return rests.some((rest) => !goesOn.test(rest))
}
