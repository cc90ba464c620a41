import { useState } from 'react'
import { isFoundBy, withoutAt } from '@/core/people'
import type { Friend, Person } from '@/core/records'
import { searchUsers } from '@/core/services/searchUsers'

export type FoundPerson = Pick<Person, 'id' | 'name' | 'username' | 'avatar' | 'email' | 'status'>

/** What the service says of somebody counts more than what this device knows. */
const eachOnce = (found: Friend[], known: Person[]): FoundPerson[] => {
  const people = new Map<string, FoundPerson>()
  for (const person of [...found, ...known]) if (person.id && !people.has(person.id)) people.set(person.id, person)
  return [...people.values()]
}

/** Looks for people by username, name or id. Nothing has been `found` before the first search. */
export function usePeopleSearch(people: Person[]) {
  const [query, setQuery] = useState('')
  const [isSearching, setIsSearching] = useState(false)
  const [found, setFound] = useState<{ query: string; people: FoundPerson[]; hasAnswer: boolean }>()

  const search = async () => {
    const needle = withoutAt(query).toLowerCase()
    if (!needle || isSearching) return
    setIsSearching(true)
    const answer = await searchUsers(needle)
    const known = people.filter((member) => isFoundBy(needle, member))
    setFound({ query, people: eachOnce(answer ?? [], known), hasAnswer: answer !== null })
    setIsSearching(false)
  }
  return { query, setQuery, isSearching, found, search }
}
