/*
 * Turns stored channels into the rows of the conversation list, in the order they came. Groups are
 * taken over almost as they are, while a direct channel must survive tidyDmChannels and then gets
 * its name, picture and status from the other person, found among the people or else pieced
 * together from the channel and cached messages. A last pass over the finished names decides where
 * a username is needed.
 */
import { tidyDmChannels } from '@/core/localCache'
import { messagesOf } from '@/core/messageCache'
import { findPerson, peerOfDm, samePerson, withoutAt } from '@/core/people'
import type { Channel, CurrentUser, Person } from '@/core/records'

/** A conversation as the list shows it: a direct one bears the other person's name and face, never the reader's own. */
export type ShownConversation = {
  id: string
  /** The empty text when nobody knows it. */
  name: string
  unreadCount: number
  picture?: string
  status?: Person['status']
  /** Only of a group. */
  people?: number
  /** Only where another conversation bears the same name. */
  username?: string
}

/**
 * Entries must be in lower case, since names are trimmed and lowered before the comparison: '
 * Pengguna ' counts as nobody's name.
 */
const namesOfNobody = ['', 'direct message', 'pesan langsung', 'pengguna']

const isNobodysName = (name: string): boolean => namesOfNobody.includes(name.trim().toLowerCase())

const isGroup = ({ id, isGroupDm }: Channel): boolean => isGroupDm === true || id.startsWith('gdm-')

/**
 * An unknown member list gives 0 people, not undefined, because the row recognises a group by
 * people being defined.
 */
function showGroup({ id, name, unreadCount = 0, dmUserIds = [] }: Channel): ShownConversation {
  return { id, name, unreadCount, people: dmUserIds.length }
}

function showDirect(channel: Channel, others: Person[], user: CurrentUser): ShownConversation | null {
  const { id, dmUserId, unreadCount = 0 } = channel
  // A dmUserId that is missing or is the reader's own can't name the other side, so the peer is
  // then worked out from the channel's id.
  const peerId = dmUserId && dmUserId !== user.id ? dmUserId : peerOfDm(id, user.id)
  const peer = findPerson(others, { id: peerId })
  // A channel that bears the reader's own name counts as unnamed too, or the reader would seem to
  // be talking to themselves.
  const isUnnamed = isNobodysName(channel.name) || samePerson({ name: channel.name }, user)
  if (!peer && isNobodysName(channel.name)) return null // of an older version: there is nobody behind it

  const written = messagesOf(id).findLast(({ senderId, senderAvatar }) => senderId === peerId && senderAvatar)
  // The order is the preference: the first picture that is neither empty nor the reader's own
  // wins.
  const pictures = [peer?.avatar, peer?.imageUrl, channel.recipientAvatar, channel.avatar, written?.senderAvatar]
  const ownPicture = user.imageUrl || user.avatar
  return {
    id,
    name: peer?.name || peer?.username || (isUnnamed ? '' : channel.name),
    unreadCount,
    picture: pictures.find((picture) => picture && picture !== ownPicture) ?? undefined,
    status: peer?.status,
    username: withoutAt(peer?.username),
  }
}

export function listConversations(channels: Channel[], people: Person[], user: CurrentUser): ShownConversation[] {
  const others = people.filter((member) => !samePerson(member, user))
  // Groups are kept away from the tidying. Going by id afterwards leaves the order of channels
  // untouched.
  const direct = new Set(tidyDmChannels(channels.filter((channel) => !isGroup(channel))).map(({ id }) => id))
  const shown = channels.flatMap((channel) => {
    if (isGroup(channel)) return showGroup(channel)
    // False and null both become an empty list, which flatMap drops.
    return (direct.has(channel.id) && showDirect(channel, others, user)) || []
  })
  // For Ana, Budi, Ana the first and last places of Ana are 0 and 2, so both keep their username;
  // Budi has 1 and 1 and loses it. Group names count as well.
  const names = shown.map(({ name }) => name)
  return shown.map((one) => (names.indexOf(one.name) < names.lastIndexOf(one.name) ? one : { ...one, username: '' }))
}
