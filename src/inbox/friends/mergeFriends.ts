import { findPerson, isNamed, peerOfDm, samePerson } from '@/core/people'
import type { Channel, CurrentUser, Friend, Person } from '@/core/records'

type Sources = {
  /** As the service answered them. */
  friends: Friend[]
  dmChannels: Channel[]
  /** The directory: it knows people's present names and faces. */
  people: Person[]
  currentUser: CurrentUser | null
}

const nobodysId = 'u1'

const isNobody = (name: string, alsoNobody: string) => !isNamed(name) || plain(name) === alsoNobody
const plain = (name: string) => name.trim().toLowerCase()
const isGroup = ({ id, isGroupDm }: Channel) => isGroupDm || id.startsWith('gdm-')

/** Long lists of friends meet long directories: whoever has an id is found without a search. */
function directoryOf(people: Person[]) {
  const byId = new Map(people.map((person) => [person.id, person]))
  return (who: { id: string; email?: string; username?: string | null; name?: string }) =>
    who.id ? byId.get(who.id) : findPerson(people, who)
}

function toFriend(friend: Friend, known?: Person): Friend {
  return {
    id: known?.id || friend.id,
    name: friend.name,
    username: known?.username || friend.username || null,
    avatar: known?.avatar || friend.avatar || null,
    email: known?.email || friend.email || '',
    status: friend.status ?? known?.status ?? 'offline',
  }
}

function toPeer(id: string, channel: Channel, known?: Person): Friend {
  const name = known?.name || channel.name.trim()
  return {
    id,
    name,
    username: known?.username || null,
    avatar: known?.avatar || channel.recipientAvatar || channel.avatar || null,
    email: known?.email || '',
    status: known?.status ?? 'offline',
  }
}

/** Everybody whom this person is in touch with: friends first, then whoever they write with. Nobody twice, nobody invented. */
export function mergeFriends({ friends, dmChannels, people, currentUser }: Sources): Friend[] {
  if (!currentUser?.id) return []
  const find = directoryOf(people)
  const merged = new Map<string, Friend>()

  for (const friend of friends) {
    if (friend.id === nobodysId || isNobody(friend.name, 'teman') || samePerson(friend, currentUser)) continue
    const entry = toFriend(friend, find(friend))
    merged.set(entry.id || entry.email || entry.name, entry)
  }
  for (const channel of dmChannels) {
    const id = isGroup(channel) ? '' : channel.dmUserId || peerOfDm(channel.id, currentUser.id)
    if (!id || id === currentUser.id || id === nobodysId || merged.has(id)) continue
    const peer = toPeer(id, channel, find({ id }))
    if (!isNobody(peer.name, 'general voice')) merged.set(id, peer)
  }
  return [...merged.values()]
}
