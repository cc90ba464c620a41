import { loadStoredDmChannels } from '@/core/localCache'
import { buildDmChannelId, findPerson, isNamed, peerOfDm, samePerson } from '@/core/people'
import type { Channel, CurrentUser, Friend, Person } from '@/core/records'
import { settings } from '@/core/settings'
import type { PresenceStatus } from '@/ui/people/UserAvatar'

export type RailFriendEntry = {
  id: string
  name: string
  username: string | null
  imageUrl: string | null
  status: PresenceStatus
  /** The conversation with this person. */
  dmChannelId: string
}

type Sources = { currentUser: CurrentUser | null; contacts: Friend[]; dmChannels: Channel[]; people: Person[] }
type Somebody = Pick<Person, 'id' | 'name' | 'username' | 'email' | 'avatar' | 'imageUrl' | 'status'>

const otherKinds = ['voice', 'forum', 'kanban']
/** How many strangers stand in the rail of somebody who knows nobody: a colony has thousands. */
const mostStrangers = 50

const bears = (text: string | null | undefined, mark: string): boolean => mark !== '' && Boolean(text?.includes(mark))

const isSomebody = ({ id, name, username }: Somebody): boolean =>
  id !== 'u1' && isNamed(name) && !bears(name, settings.testAccounts.name) && !bears(username, settings.testAccounts.username)

const isBetweenTwo = ({ id, isGroupDm, type }: Channel): boolean => !isGroupDm && !id.startsWith('gdm-') && !otherKinds.includes(type ?? '')

/** Whom a conversation is with, as the people's lists know them; else as far as the conversation itself tells. */
function peerOf(channel: Channel, ownId: string, others: Person[]): Somebody {
  const id = channel.dmUserId || peerOfDm(channel.id, ownId)
  const { name, avatar } = channel
  const known = findPerson(others, { id, name })
  return known ? { ...known, avatar: known.avatar || known.imageUrl || avatar } : { id, name, avatar }
}

const toEntry = ({ id, name, username, avatar, imageUrl, status }: Somebody, dmChannelId: string): RailFriendEntry => ({
  id,
  name: name.trim(),
  username: username || null,
  imageUrl: avatar || imageUrl || null,
  status: status ?? 'offline',
  dmChannelId,
})

/** Friends, then whoever one writes with; for somebody who knows nobody yet, the people around. Each person once. */
export function buildRailFriendEntries({ currentUser, contacts, dmChannels, people }: Sources): RailFriendEntry[] {
  if (!currentUser?.id) return []
  const entries = new Map<string, RailFriendEntry>()
  const add = (person: Somebody, dmChannelId = buildDmChannelId(currentUser.id, person.id)) => {
    if (person.id && !entries.has(person.id) && !samePerson(person, currentUser)) entries.set(person.id, toEntry(person, dmChannelId))
  }

  for (const contact of contacts) add(contact)
  const others = people.filter((member) => !samePerson(member, currentUser))
  for (const channel of dmChannels.length > 0 ? dmChannels : loadStoredDmChannels()) {
    const peer = peerOf(channel, currentUser.id, others)
    if (isBetweenTwo(channel) && isSomebody(peer)) add(peer, channel.id)
  }
  if (entries.size === 0) for (const member of others.filter(isSomebody).slice(0, mostStrangers)) add(member)
  return [...entries.values()]
}
