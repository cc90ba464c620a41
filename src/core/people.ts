import { anyContains } from './anyContains'

/** What a record may know about a person. Members, friends and the signed-in user fit as they are. */
export type Identity = { id?: string | null; email?: string | null; username?: string | null; name?: string | null }

/** A username as records hold it: people also write it with its "@". */
export const withoutAt = (name?: string | null): string => name?.trim().replace(/^@/, '').trim() ?? ''

const plain = (value?: string | null): string => value?.trim().toLowerCase() ?? ''

/** What old records call somebody whose name they never knew. */
const namesOfNobody = new Set(['', 'pengguna', 'pengguna quorvane', 'user', 'direct message'])

export const isNamed = (name: string): boolean => !namesOfNobody.has(plain(name))

/** Strongest first: the first that both records have decides. */
const marks: ((person: Identity) => string)[] = [
  (person) => person.id ?? '',
  (person) => plain(person.email),
  (person) => plain(person.username),
]

const isNamedOnly = (person: Identity): boolean => marks.every((mark) => mark(person) === '')

function sameByMark(a: Identity, b: Identity): boolean {
  const decisive = marks.find((mark) => mark(a) && mark(b))
  return decisive !== undefined && decisive(a) === decisive(b)
}

function sameByName(a: Identity, b: Identity): boolean {
  return (isNamedOnly(a) || isNamedOnly(b)) && plain(a.name) !== '' && plain(a.name) === plain(b.name)
}

/** Namesakes stay two people: a name counts only where a record knows nothing better. */
export function samePerson(a?: Identity | null, b?: Identity | null): boolean {
  if (!a || !b) return false
  return sameByMark(a, b) || sameByName(a, b)
}

/** A name alone finds somebody only when no other in the list bears it. */
export function findPerson<T extends Identity>(people: readonly T[], who?: Identity | null): T | undefined {
  if (!who) return undefined
  const known = people.find((person) => sameByMark(person, who))
  if (known) return known
  const namesakes = people.filter((person) => sameByName(person, who))
  return namesakes.length === 1 ? namesakes[0] : undefined
}

/** People are found by a part of their name or username, or by their whole id. */
export function isFoundBy(search: string, { id, name, username }: Identity): boolean {
  const wanted = withoutAt(search)
  return anyContains([name, username], wanted) || (wanted !== '' && plain(id) === plain(wanted))
}

type UserId = string | number | null | undefined

/** The conversation of two people: whichever of them builds it, the id is the same. */
export function buildDmChannelId(a: UserId, b: UserId): string {
  const ids = [a, b].filter(Boolean).map(String).sort()
  return `dm-${ids.join('-') || 'chat'}`
}

/** Whether a `dm-<a>-<b>` names this person; an old one, `dm-<a>`, is theirs with whomever it names. */
export function isOwnDm(channelId: string, ownId: string): boolean {
  const pair = channelId.slice('dm-'.length)
  return !pair.includes('-') || pair.startsWith(`${ownId}-`) || pair.endsWith(`-${ownId}`)
}

/** The other person of a `dm-<a>-<b>` conversation, or the empty text. Ids may hold hyphens themselves. */
export function peerOfDm(channelId: string, ownId?: string | null): string {
  if (!channelId.startsWith('dm-')) return ''
  const pair = channelId.slice('dm-'.length)
  if (ownId && pair.startsWith(`${ownId}-`)) return pair.slice(ownId.length + 1)
  if (ownId && pair.endsWith(`-${ownId}`)) return pair.slice(0, -ownId.length - 1)
  return pair.split('-').find((piece) => piece !== '' && piece !== ownId && piece !== 'chat') ?? ''
}
