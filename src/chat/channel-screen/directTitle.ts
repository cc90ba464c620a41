import { peerOfDm } from '@/core/people'
import type { Channel, CurrentUser, Person } from '@/core/records'
import { conversationKind } from '../messages/conversationKind'

const namesOfNobody = ['', 'direct message', 'pesan langsung']

/** A direct conversation bears the other person's name, also where its record has none or the reader's own. */
export function directTitle(channel: Channel | undefined, user: CurrentUser | null, people: Person[]): string | undefined {
  if (!channel || conversationKind(channel) !== 'direct') return undefined
  const name = channel.name.trim().toLowerCase()
  if (!namesOfNobody.includes(name) && name !== user?.name?.toLowerCase()) return channel.name
  const peerId = channel.dmUserId && channel.dmUserId !== user?.id ? channel.dmUserId : peerOfDm(channel.id, user?.id)
  return people.find(({ id }) => id === peerId)?.name
}
