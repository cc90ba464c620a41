import type { Member } from '../records'

type Seen = Pick<Member, 'status'>

/** What the service has told of friends, by their ids. */
let told = new Map<string, Seen>()

/** Answers how to lay over a list of people what is told of them from now on: it may be on its way already. */
export function laterPresences() {
  const before = told
  return <T extends { id: string } & Partial<Seen>>(people: T[]): T[] =>
    people.map((person) => (told.get(person.id) === before.get(person.id) ? person : { ...person, ...told.get(person.id) }))
}

/** Answers how to change the lists that are here. */
export function notePresence(userId: string, status: Seen['status']) {
  const change = laterPresences()
  told = new Map(told).set(userId, { status })
  return change
}
