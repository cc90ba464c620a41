import { buildDmChannelId, loadClosedDmIds } from '@/core/localCache'
import type { Channel, CurrentUser, Friend } from '@/core/records'
import { colonyOf, conversationWith, isColonyChannel } from './channelLists'

const isGroupOf =
  (user: CurrentUser) =>
  ({ id, isGroupDm, dmUserIds, ownerId }: Channel): boolean =>
    (isGroupDm || id.startsWith('gdm-')) && (!dmUserIds || dmUserIds.includes(user.id) || ownerId === user.id)

/** Everything that the service lists. It lists no conversations of two people: these stay as they stand here. */
export function withAllChannels(now: Channel[], answer: Channel[], user: CurrentUser): Channel[] {
  const conversations = now.filter(({ id }) => id.startsWith('dm-'))
  return [...conversations, ...answer.filter(isGroupOf(user)), ...answer.filter(isColonyChannel)]
}

export const withColonyChannels = (now: Channel[], answer: Channel[], colonyId: string): Channel[] => [
  ...now.filter((channel) => colonyOf(channel) !== colonyId),
  ...answer,
]

/** Conversations with friends that aren't listed yet, but for those that the user has closed. */
export function newConversations(channels: Channel[], friends: Friend[], user: CurrentUser): Channel[] {
  const closed = loadClosedDmIds()
  const isKnown = (friendId: string, pairId: string) =>
    closed.has(pairId) || channels.some(({ id, dmUserId }) => id === pairId || dmUserId === friendId || id === `dm-${friendId}`)
  return friends
    .filter(({ id }) => id && id !== user.id)
    .map((friend) => ({ friend, pairId: buildDmChannelId(user.id, friend.id) }))
    .filter(({ friend, pairId }) => !isKnown(friend.id, pairId))
    .map(({ friend, pairId }) => conversationWith(pairId, friend))
}
