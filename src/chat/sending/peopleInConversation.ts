import { peerOfDm } from '@/core/people'
import type { Channel, Person } from '@/core/records'

/** Who reads a direct or group conversation, of the people who are known here. */
export function peopleInConversation({ id, dmUserIds = [] }: Channel, known: Person[], ownId?: string): Person[] {
  const readers = [ownId, peerOfDm(id, ownId), ...dmUserIds]
  return known.filter((person) => readers.includes(person.id))
}
