import { conversationWith, isColonyChannel } from '@/core/channelLists'
import { loadClosedDmIds } from '@/core/localCache'
import { unsentGroups, withUnsentMembers } from '@/core/outbox/groupShelf'
import { buildDmChannelId } from '@/core/people'
import { changedIn } from '@/core/rebase'
import type { Channel, CurrentUser, Friend } from '@/core/records'

const isGroupOf =
  (user: CurrentUser) =>
  ({ id, isGroupDm, dmUserIds, ownerId }: Channel): boolean =>
    (isGroupDm || id.startsWith('gdm-')) && (!dmUserIds || dmUserIds.includes(user.id) || ownerId === user.id)

const isDirect = ({ id }: Channel): boolean => id.startsWith('dm-')

/** Conversations between two people. One that was closed on this device comes back when something new is written. */
function directConversations(answer: Channel[]): Channel[] {
  const closed = loadClosedDmIds()
  return answer
    .filter((channel) => isDirect(channel) && (channel.unreadCount || !closed.has(channel.id)))
    .map((channel) => ({ ...channel, ...conversationWith(channel.id, { ...channel, id: channel.dmUserId }) }))
}

/**
 * Everything that the service lists, and the groups that wait here. Conversations in which nobody has written are not among
 * it: `stays` says which of them do. All keep their order.
 */
export function withAllChannels(now: Channel[], answer: Channel[], user: CurrentUser, stays: (channel: Channel) => boolean): Channel[] {
  const waiting = unsentGroups().filter((group) => !answer.some(({ id }) => id === group.id))
  const known = [...waiting, ...withUnsentMembers(answer.filter(isGroupOf(user)), user.id), ...directConversations(answer)]
  const conversations = new Map(known.map((conversation) => [conversation.id, conversation]))
  const listed = now.flatMap((channel) => conversations.get(channel.id) ?? (isDirect(channel) && stays(channel) ? channel : []))
  return [...new Set([...listed, ...conversations.values()]), ...answer.filter(isColonyChannel)]
}

/** What the entry of a conversation takes over when it is opened again, or has been founded; a picture is never lost to an empty one. */
function refreshed({ delivery, ...listed }: Channel, { avatar, recipientAvatar, ...fresh }: Channel): Channel {
  return { ...listed, ...fresh, avatar: avatar ?? listed.avatar, recipientAvatar: recipientAvatar ?? listed.recipientAvatar }
}

export function withConversation(channels: Channel[], conversation: Channel): Channel[] {
  const isListed = channels.some(({ id }) => id === conversation.id)
  if (!isListed) return [conversation, ...channels]
  return channels.map((channel) => (channel.id === conversation.id ? refreshed(channel, conversation) : channel))
}

const byId = (channels: Channel[]) => new Map<string, Partial<Channel>>(channels.map((channel) => [channel.id, channel]))

/** What has changed here while the service's list was on its way lies over it, as a channel that was moved. */
export function withChangesSince(before: Channel[], now: Channel[], answer: Channel[]): Channel[] {
  const [earlier, latest] = [byId(before), byId(now)]
  return answer.map((channel) => {
    const news = changedIn(channel, changedIn(earlier.get(channel.id) ?? {}, latest.get(channel.id) ?? {}))
    return Object.keys(news).length > 0 ? { ...channel, ...news } : channel // one that is as it was isn't drawn anew
  })
}

/** Friends have a conversation before anything is written in it. */
export function withFriends(channels: Channel[], friends: Friend[], user: CurrentUser): Channel[] {
  const unread = new Map(friends.map(({ id, unreadCount }) => [buildDmChannelId(user.id, id), unreadCount]))
  const added = newConversations(channels, friends, user)
  const isUncounted = ({ id, unreadCount }: Channel) => unreadCount === undefined && unread.get(id) !== undefined
  const listed = added.length > 0 ? [...added, ...channels] : channels
  return listed.some(isUncounted) ? listed.map((one) => (isUncounted(one) ? { ...one, unreadCount: unread.get(one.id) } : one)) : listed
}

/** Conversations with friends that aren't listed yet, but for those that the user has closed. */
function newConversations(channels: Channel[], friends: Friend[], user: CurrentUser): Channel[] {
  const closed = loadClosedDmIds()
  const isKnown = (friendId: string, pairId: string) =>
    closed.has(pairId) || channels.some(({ id, dmUserId }) => id === pairId || dmUserId === friendId || id === `dm-${friendId}`)
  return friends
    .filter(({ id }) => id && id !== user.id)
    .map((friend) => ({ friend, pairId: buildDmChannelId(user.id, friend.id) }))
    .filter(({ friend, pairId }) => !isKnown(friend.id, pairId))
    .map(({ friend, pairId }) => conversationWith(pairId, friend))
}
