/*
 * Searches people on the device: it loads one list, brings the records into one shape and filters
 * them by the needle. The query itself is not sent to the service.
 */
import { apiClient } from '../http'
import { isFoundBy, withoutAt } from '../people'
import type { Friend, Member } from '../records'
import type { UnknownRecord } from '../shapes'
import { listIn, loadList } from './answers'
import { firstText, fullName, nameInMail, pictures, presenceIn, unnamedPerson, usernameInMail } from './personFields'

/** In search results the first and last name count before the shown name. */
function toFoundUser(person: UnknownRecord): Friend & Pick<Member, 'customStatus'> {
  // With no names given, a mail name of 'Ayu.W' yields the name 'Ayu.W' but the username 'ayuw',
  // since only a-z, 0-9 and _ survive there.
  return {
    id: firstText(person.id),
    name: firstText(fullName(person), person.name, person.displayName, nameInMail(person.email), unnamedPerson),
    username: firstText(person.username, usernameInMail(person.email)) || null,
    avatar: firstText(...pictures(person)) || null,
    email: firstText(person.email),
    status: presenceIn(person.status),
    customStatus: firstText(person.customStatus),
  }
}

async function loadEverybody(): Promise<UnknownRecord[] | null> {
  const members = await loadList<UnknownRecord>('/v1/community/members')
  if (members?.length) return members
  // Asked when the members are empty or missing. If no list is found here either, `members` keeps
  // an empty answer apart from null.
  return listIn(await apiClient.get('/v1/users', { params: { limit: 100 } }), 'data') ?? members
}

/** Whoever bears this name, username or id. Null when no answer came. */
export async function searchUsers(query: string) {
  const needle = withoutAt(query)
  // A query with nothing left after withoutAt ends here, before any request.
  if (!needle) return []
  const people = await loadEverybody()
  return people ? people.map(toFoundUser).filter((person) => isFoundBy(needle, person)) : null
}
