import { useState } from 'react'
import type { Friend, Person } from '@/core/records'
import { friendsApi } from '@/core/services/friendsApi'
import { withoutAt } from './useFriends'

export type FoundPerson = Pick<Person, 'id' | 'name' | 'username' | 'avatar' | 'email' | 'status'>

const holds = (needle: string) => (person: Person) =>
  [person.username, person.name, person.email].some((text) => text?.toLowerCase().includes(needle))

/** What the service says of somebody counts more than what this device knows. */
const eachOnce = (found: Friend[], known: Person[]): FoundPerson[] => {
  const people = new Map<string, FoundPerson>()
  for (const person of [...found, ...known]) if (person.id && !people.has(person.id)) people.set(person.id, person)
  return [...people.values()]
}

/** Looks for people by username, name or e-mail. Nothing has been `found` before the first search. */
export function usePeopleSearch(members: Person[]) {
  const [query, setQuery] = useState('')
  const [isSearching, setIsSearching] = useState(false)
  const [found, setFound] = useState<{ query: string; people: FoundPerson[] }>()

  const search = async () => {
    const needle = withoutAt(query).toLowerCase()
    if (!needle || isSearching) return
    setIsSearching(true)
    const answer = await friendsApi.searchUsers(needle)
    setFound({ query, people: eachOnce(answer, members.filter(holds(needle))) })
    setIsSearching(false)
  }
  return { query, setQuery, isSearching, found, search }
}
