import { allMessages } from '@/core/messageCache'
import { findPerson, type Identity, peerOfDm, samePerson } from '@/core/people'
import type { Channel, CurrentUser, Friend, Message, Person } from '@/core/records'

/** The other person of a direct conversation. */
export type DmPeer = { id: string; name: string; username: string; avatar?: string }

type Input = {
  channel: Channel
  currentUser?: CurrentUser | null
  friends: Friend[]
  people: Person[]
  messages: Message[]
}

const genericNames = ['', 'direct message', 'pesan langsung']

/** The conversation's name without its mark. One that bears the reader's own name says nothing of the peer. */
function titleOf({ name }: Channel, currentUser?: CurrentUser | null): string {
  const title = name.replace(/^[@#]\s*/, '').trim()
  return title.toLowerCase() === currentUser?.name?.toLowerCase() ? '' : title
}

const senderOf = ({ senderId, senderName, senderUsername }: Message): Identity => ({
  id: senderId,
  name: senderName,
  username: senderUsername,
})

/** A known id decides alone: a namesake is somebody else. */
function findPeer<T extends Identity>(people: T[], peerId: string, name: string): T | undefined {
  if (peerId) return people.find(({ id }) => id === peerId)
  return name ? (findPerson(people, { username: name }) ?? findPerson(people, { name })) : undefined
}

/** The newest picture that this device has seen of the peer, in any conversation. */
function seenPicture(channelId: string, isPeer: (message: Message) => boolean): string | undefined {
  const conversations = allMessages()
  const own = conversations[channelId]
  const lists = own ? [own, ...Object.values(conversations)] : Object.values(conversations)
  for (const messages of lists) {
    const seen = messages.findLast((message) => message.senderAvatar && isPeer(message))
    if (seen?.senderAvatar) return seen.senderAvatar
  }
  return undefined
}

/** Direct conversations name their people poorly, so everything that knows the peer is asked, the surest first. */
export function resolveDmPeer({ channel, currentUser, friends, people, messages }: Input): DmPeer {
  const isOther = (person: Identity) => !samePerson(person, currentUser)
  const peerId = channel.dmUserId && channel.dmUserId !== currentUser?.id ? channel.dmUserId : peerOfDm(channel.id, currentUser?.id)
  const title = titleOf(channel, currentUser)
  const isGeneric = genericNames.includes(title.toLowerCase())

  const friend = findPeer(friends.filter(isOther), peerId, isGeneric ? '' : title)
  const member = findPeer(people.filter(isOther), peerId, isGeneric ? '' : title)
  const isPeer = (message: Message) => (peerId ? message.senderId === peerId : isOther(senderOf(message)))
  const written = messages.find((message) => isPeer(message) && (message.senderAvatar || message.senderName))

  const name = friend?.name || member?.name || written?.senderName || (isGeneric ? 'Direct Message' : title)
  const ownPicture = currentUser?.imageUrl || currentUser?.avatar
  const isTheirs = (picture?: string | null): picture is string => Boolean(picture) && picture !== ownPicture
  const known = [friend?.avatar, member?.avatar, member?.imageUrl, written?.senderAvatar].find(isTheirs)

  return {
    id: friend?.id || member?.id || peerId || channel.id,
    name,
    username: friend?.username || member?.username || written?.senderUsername || '',
    avatar: known ?? [seenPicture(channel.id, isPeer), channel.recipientAvatar, channel.avatar].find(isTheirs),
  }
}
