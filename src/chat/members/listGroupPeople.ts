import type { Channel, CurrentUser, Person } from '@/core/records'

function strangerIn(id: string, user: CurrentUser | null): Person {
  const name = id === user?.id ? user.name || 'Anda' : `Pengguna ${id.slice(0, 4)}`
  return { id, name, status: 'offline' }
}

/** Everybody in a group conversation, in its own order. Whoever isn't known here can still be written to. */
export function listGroupPeople({ dmUserIds = [] }: Channel, known: Person[], user: CurrentUser | null): Person[] {
  return dmUserIds.map((id) => known.find((person) => person.id === id) ?? strangerIn(id, user))
}
