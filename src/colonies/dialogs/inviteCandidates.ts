import { isFoundBy, withoutAt } from '@/core/people'
import type { Friend, Person } from '@/core/records'

export type Candidate = Pick<Friend, 'id' | 'name' | 'username' | 'avatar' | 'email' | 'status'> & Pick<Person, 'customStatus'>

export const memberAsCandidate = ({ id, name, username, avatar, email, status }: Person): Candidate => ({
  id,
  name,
  username: username ?? null,
  avatar: avatar ?? null,
  email: email ?? '',
  status: status ?? 'offline',
})

/** Everybody once, where the first list has them and as the last one knows them. */
export function mergeCandidates(...lists: Candidate[][]): Candidate[] {
  return [...new Map(lists.flat().map((person) => [person.id, person])).values()]
}

const plain = (text?: string | null): string => withoutAt(text).toLowerCase()

export function findCandidates(people: Candidate[], search: string): Candidate[] {
  return people.filter((person) => isFoundBy(search, person))
}

/** Enter invites the first of the list only when that is exactly who was typed. */
export const isMeant = ({ name, username }: Candidate, search: string): boolean =>
  plain(search) !== '' && [name, username].some((text) => plain(text) === plain(search))
