import { type Identity, samePerson } from '@/core/people'

const plain = (name?: string | null): string => name?.trim().toLowerCase() ?? ''

/**
 * Who is meant by a name, a username or an id: somebody called exactly so, else the only one whose name holds it. A private
 * message to a person merely guessed at would be worse than none.
 */
export function findRecipient<T extends Identity>(people: readonly T[], recipient: string): T | undefined {
  const wanted = plain(recipient).replace(/^@/, '')
  if (!wanted) return undefined
  const named = (fits: (own: string) => boolean) =>
    people
      .filter(({ id, name, username }) => [id, name, username].some((own) => fits(plain(own))))
      .filter((person, index, found) => found.findIndex((other) => samePerson(person, other)) === index)
  const exact = named((own) => own === wanted)
  const candidates = exact.length > 0 ? exact : named((own) => own.includes(wanted))
  return candidates.length === 1 ? candidates[0] : undefined
}
