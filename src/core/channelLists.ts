import { homeColonyId } from './localCache'
import { findPerson, type Identity, isOwnDm, peerOfDm } from './people'
import type { Channel } from './records'

export const dmCategory = 'DIRECT MESSAGES'

export const isConversationId = (id: string): boolean => id.startsWith('dm-') || id.startsWith('gdm-')

export const colonyOf = (channel: Channel): string => channel.colonyId || homeColonyId

/** Text channels are the ones to land in: a colony's first one opens when nothing else was asked for. */
export const isTextChannel = (channel: Channel): boolean => (channel.type ?? 'text') === 'text' && !channel.isDirectMessage

const landingChannel = (channels: Channel[]): Channel | undefined => channels.find(isTextChannel) ?? channels[0]

export function isColonyChannel(channel: Channel): boolean {
  return !channel.isDirectMessage && channel.category !== dmCategory && !isConversationId(channel.id)
}

export function isConversation(channel: Channel): boolean {
  return (
    channel.category === dmCategory &&
    (isConversationId(channel.id) || Boolean(channel.isDirectMessage || channel.isGroupDm)) &&
    colonyOf(channel) === homeColonyId &&
    !['voice', 'forum', 'kanban'].includes(channel.type ?? 'text')
  )
}

export const isUnreadConversation = (channel: Channel): boolean => Boolean(channel.unreadCount) && isConversation(channel)

export const channelsOfColony = (channels: Channel[], colonyId: string): Channel[] =>
  channels.filter((channel) => colonyOf(channel) === (colonyId || homeColonyId) && isColonyChannel(channel))

/** The colony's channels as they are now; those of other colonies stay. */
export const withColonyChannels = (channels: Channel[], colonyId: string, own: Channel[]): Channel[] => [
  ...channels.filter((channel) => colonyOf(channel) !== colonyId),
  ...own,
]

type Person = Identity & { avatar?: string | null; imageUrl?: string | null }

/** The record of a conversation between two people. It needs none at the service: the id alone names it. */
export function conversationWith(id: string, person: Person, unnamed = 'Direct Message'): Channel {
  const name = person.name || person.username || unnamed
  const avatar = person.avatar || person.imageUrl || null
  return {
    id,
    name,
    description: `Percakapan langsung dengan ${name}`,
    category: dmCategory,
    colonyId: homeColonyId,
    isDirectMessage: true,
    dmUserId: person.id ?? '',
    avatar,
    recipientAvatar: avatar,
    type: 'text',
  }
}

/** People change their names, and a conversation may have begun before anybody here knew one. */
export function withNameOfPeer(channel: Channel, people: Person[]): Channel {
  const name = channel.dmUserId && findPerson(people, { id: channel.dmUserId })?.name
  return name ? { ...channel, name } : channel
}

type Selection = {
  channels: Channel[]
  /** These are the lists that this device has stored: the service has not answered yet. */
  isAwaitingLists: boolean
  activeColonyId: string
  activeChannelId: string
  ownId?: string
  people: Person[]
}

/** A colony that has channels always shows one; the home space only what was asked for. */
export function pickActiveChannel({ channels, isAwaitingLists, activeColonyId, activeChannelId, ownId, people }: Selection) {
  const named = channels.find((channel) => channel.id === activeChannelId && colonyOf(channel) === activeColonyId)
  if (named) return withNameOfPeer(named, people)
  if (activeColonyId !== homeColonyId) {
    const isToCome = isAwaitingLists && activeChannelId !== '' // a link may lead to a channel that was made just now
    return isToCome ? undefined : landingChannel(channelsOfColony(channels, activeColonyId))
  }
  if (!activeChannelId.startsWith('dm-') || !ownId || !isOwnDm(activeChannelId, ownId)) return undefined
  const peerId = peerOfDm(activeChannelId, ownId)
  return conversationWith(activeChannelId, findPerson(people, { id: peerId }) ?? { id: peerId }, 'Pengguna Quorvane')
}
