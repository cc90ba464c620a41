import { isFoundBy } from '@/core/people'
import type { Person } from '@/core/records'

const shownAtFirst = 20

/** Friends and whoever one writes with stand first; a search finds everybody. Bots don't play. */
export function peopleToInvite(people: Person[], close: ReadonlySet<string>, ownId: string | undefined, search: string): Person[] {
  const others = people.filter(({ id, role }) => id !== ownId && role !== 'bot')
  if (search.trim() === '') {
    return [...others.filter(({ id }) => close.has(id)), ...others.filter(({ id }) => !close.has(id))].slice(0, shownAtFirst)
  }
  return others.filter((person) => isFoundBy(search, person))
}
