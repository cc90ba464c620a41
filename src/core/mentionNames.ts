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
export const callsEverybody = (text: string): boolean => ['everyone', 'here'].some(mentionedIn(text))

const plain = (text: string): string => text.normalize().toUpperCase()
const goesOn = /^[\p{L}\p{M}\p{N}_]/u

/**
 * Which names a text calls. They must end there: `@ani` is no mention of Ani in `@anindya`. Letters with accents count as letters.
 * Thousands of names are looked for in one text: it is made plain once, and no pattern for each.
 */
export function mentionedIn(text: string): (name: string) => boolean {
  const said = plain(text)
  return (name) => {
    const [, ...rests] = name === '' ? [] : said.split(plain(`@${name}`))
    return rests.some((rest) => !goesOn.test(rest))
  }
}
