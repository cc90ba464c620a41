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

/** What the entry of a conversation takes over when it is opened again; a picture is never lost to an empty one. */
function refreshed(listed: Channel, { avatar, recipientAvatar, ...fresh }: Channel): Channel {
  return { ...listed, ...fresh, avatar: avatar ?? listed.avatar, recipientAvatar: recipientAvatar ?? listed.recipientAvatar }
}

export function withConversation(channels: Channel[], conversation: Channel): Channel[] {
  const isListed = channels.some(({ id }) => id === conversation.id)
  if (!isListed) return [conversation, ...channels]
  return channels.map((channel) => (channel.id === conversation.id ? refreshed(channel, conversation) : channel))
}

const byId = (channels: Channel[]) => new Map<string, Partial<Channel>>(channels.map((channel) => [channel.id, channel]))

/**
 * What has changed here while the service's list was on its way lies over it, as a channel that was moved. The service may
 * also have counted before a message came in, or before this person read them all.
 */
export function withChangesSince(before: Channel[], now: Channel[], answer: Channel[]): Channel[] {
  const [earlier, latest] = [byId(before), byId(now)]
  return answer.map((channel) => {
    const [was, ours] = [earlier.get(channel.id) ?? {}, latest.get(channel.id) ?? {}]
    const added = (ours.unreadCount ?? 0) - (was.unreadCount ?? 0)
    const unreadCount = added < 0 ? ours.unreadCount : added > (channel.unreadCount ?? 0) ? added : channel.unreadCount
    const news = changedIn(channel, { ...changedIn(was, ours), unreadCount })
    return Object.keys(news).length > 0 ? { ...channel, ...news } : channel // one that is as it was isn't drawn anew
  })
}

/**
 * For a list that only tells what was read elsewhere or deleted. Whatever is new has been heard, or is about to be: it must not
 * count twice.
 */
export function withFewerUnread(before: Channel[], now: Channel[], answer: Channel[]): Channel[] {
  const [earlier, latest] = [byId(before), new Map(now.map((channel) => [channel.id, channel]))]
  return answer.map((channel) => {
    const held = latest.get(channel.id) ?? channel
    const { unreadCount: ours = 0 } = held
    const added = Math.max(0, ours - (earlier.get(channel.id)?.unreadCount ?? 0))
    const unreadCount = (channel.unreadCount ?? 0) + added
    return unreadCount < ours ? { ...held, unreadCount } : held
  })
}

/** Friends have a conversation before anything is written in it. */
export function withFriends(channels: Channel[], friends: Friend[], user: CurrentUser): Channel[] {
  const unread = new Map(friends.map(({ id, unreadCount }) => [buildDmChannelId(user.id, id), unreadCount]))
  const added = newConversations(channels, friends, user)
  const isNews = ({ id, unreadCount = 0 }: Channel) => (unread.get(id) ?? unreadCount) !== unreadCount
  const listed = [...added, ...channels]
  if (!listed.some(isNews)) return added.length > 0 ? listed : channels
  return listed.map((channel) => (isNews(channel) ? { ...channel, unreadCount: unread.get(channel.id) } : channel))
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
