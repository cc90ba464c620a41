import { type Identity, samePerson } from '@/core/people'

const plain = (name?: string | null): string => name?.trim().toLowerCase() ?? ''

/**
 * Who is meant by a name, a username or an id: somebody called exactly so, else the only one whose name holds it. A private
 * message to a person merely guessed at would be worse than none.
 */
export function findRecipient<T extends Identity>(people: readonly T[], recipient: string): T | undefined {
  const wanted = plain(recipient).replace(/^@/, '')
  if (!wanted) return undefined
  const known = (fits: (person: T) => boolean) =>
    people.filter(fits).filter((person, index, found) => found.findIndex((other) => samePerson(person, other)) === index)
  const isCalled = (person: T, fits: (own: string) => boolean) => [person.id, person.name, person.username].some((own) => fits(plain(own)))
  const ways = [
    known(({ username }) => plain(username) === wanted), // nobody else has it
    known((person) => isCalled(person, (own) => own === wanted)),
    known((person) => isCalled(person, (own) => own.includes(wanted))),
  ]
  const candidates = ways.find(({ length }) => length > 0) ?? []
  return candidates.length === 1 ? candidates[0] : undefined
}
