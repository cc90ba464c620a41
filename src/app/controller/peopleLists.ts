import { allMessages } from '@/core/messageCache'
import { samePerson } from '@/core/people'
import type { Colony, CurrentUser, Finery, Friend, Message, Person } from '@/core/records'
import { fullName } from '@/core/services/personFields'

/** A colony's member as the lists show one. */
export type DisplayMember = Person & { roleLabel?: string }

const roleLabels: Record<string, string> = { owner: 'Pemilik', admin: 'Admin' }

function ownEntry(user: CurrentUser): Person {
  const { id, email, username, imageUrl, platformRole } = user
  return { id, name: fullName(user) || email, email, username, avatar: imageUrl ?? null, platformRole }
}

/** Status texts come with the directory, not with a colony's members. */
export function withThoughts(members: Person[], directory: Person[]): Person[] {
  const thoughts = new Map(directory.map(({ id, customStatus }) => [id, customStatus]))
  return members.map((member) => ({ ...member, customStatus: member.customStatus || thoughts.get(member.id) }))
}

/** What the signed-in person has chosen of late; the lists may have been asked for before. */
export type OwnLook = Partial<Pick<Person, 'status' | keyof Finery>>

/** Nothing while the profile hasn't come. */
export function fineryOf(profile: Partial<Finery> | null): Partial<Finery> {
  const { avatarDecoration, nameplate, displayNameStyle } = profile ?? {}
  return avatarDecoration && nameplate ? { avatarDecoration, nameplate, displayNameStyle } : {}
}

/** The colony's members, the user among them as they look now, with the standing that the colony's record tells. */
export function displayMembersOf(members: Person[], user: CurrentUser | null, colony?: Colony, look?: OwnLook): DisplayMember[] {
  if (!user) return members
  const standing = colony?.role === 'owner' || colony?.role === 'admin' ? colony.role : undefined
  const asOwn = (member: Person): DisplayMember => {
    const face = {
      name: fullName(user) || member.name,
      username: user.username || member.username,
      avatar: user.imageUrl === undefined ? member.avatar : user.imageUrl,
    }
    return { ...member, ...look, ...face, role: standing ?? member.role ?? 'member', roleLabel: standing && roleLabels[standing] }
  }
  const isListed = members.some((member) => samePerson(member, user))
  const listed = isListed ? members : [ownEntry(user), ...members]
  return listed.map((member) => (samePerson(member, user) ? asOwn(member) : member))
}

const fromFriend = (friend: Friend, known?: Person): Person => ({
  ...known,
  id: friend.id,
  name: friend.name || known?.name || 'Member',
  email: friend.email || known?.email || '',
  avatar: friend.avatar || known?.avatar || null,
  username: friend.username || known?.username || null,
  role: known?.role ?? 'member',
  status: friend.status ?? known?.status,
})

const fromSender = ({ senderId, senderName, senderAvatar, senderUsername, senderRole }: Message): Person => ({
  id: senderId,
  name: senderName || 'Member',
  email: '',
  avatar: senderAvatar || null,
  username: senderUsername || null,
  role: senderRole === 'bot' ? 'bot' : 'member',
})

/** Everybody whom this device has seen anywhere: they give names and faces, also of people who have left. */
export function knownPeople(directory: Person[], members: DisplayMember[], contacts: Friend[]): Person[] {
  const known = new Map<string, Person>()
  for (const person of [...directory, ...members]) known.set(person.id, person)
  for (const contact of contacts) known.set(contact.id, fromFriend(contact, known.get(contact.id)))
  for (const message of Object.values(allMessages()).flat()) {
    if (!message.senderId) continue
    if (!known.has(message.senderId)) known.set(message.senderId, fromSender(message))
  }
  return [...known.values()]
}
