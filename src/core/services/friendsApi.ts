/*
 * Reads friends, friend requests and blocked ids from the service, and sends the actions on them.
 * Both person lists go through loadFor, which settles whose list is meant and whether to ask at
 * all, then hands each entry to a converter. The converters try many field names in a fixed order,
 * because entries come in several shapes. Throughout, null means that no usable list came, and an
 * empty list is a real result.
 */
import { apiClient, apiPath, storedToken } from '../http'
import type { Friend, FriendRequest } from '../records'
import { isRecords, type UnknownRecord } from '../shapes'
import { ask } from './answers'
import { firstRecord, firstText, fullName, nameInMail, pictures, presenceIn, unnamedPerson, usernameInMail } from './personFields'
import { laterPresences } from './presences'
import { readStoredUser } from './storedUser'

/** The person may stand in the entry itself or inside it, under one of several names. */
function toFriend(entry: UnknownRecord): Friend {
  // The entry itself stands last, so a flat record serves as its own person when nothing is nested
  // in it.
  const person = firstRecord(entry.friend, entry.user, entry.member, entry.targetUser, entry.sender, entry.receiver, entry)
  // The person's fields go before the entry's: { id: 'friendship_1', friend: { id: 'reza' } }
  // gives the id 'reza', not that of the friendship. First and last name are chosen separately, so
  // one may come from the person and the other from the entry. The key unreadCount is left out
  // unless the entry holds a number.
  return {
    id: firstText(person.id, entry.id, entry.friendId, entry.userId),
    name: firstText(
      person.name,
      entry.name,
      person.displayName,
      entry.displayName,
      fullName({ firstName: person.firstName || entry.firstName, lastName: person.lastName || entry.lastName }),
      nameInMail(person.email),
      nameInMail(entry.email),
      unnamedPerson,
    ),
    username: firstText(person.username, entry.username, usernameInMail(person.email)) || null,
    avatar: firstText(...pictures(person), ...pictures(entry)) || null,
    email: firstText(person.email, entry.email),
    status: presenceIn(person.status, entry.status),
    ...(typeof entry.unreadCount === 'number' && { unreadCount: entry.unreadCount }),
  }
}

/**
 * Unlike a friend, a request keeps the entry's own id, not that of a person in it. Names are
 * sought on the entry, then the sender, then the receiver, with mail addresses after those. A
 * direction other than 'outgoing', even a missing one, counts as incoming.
 */
function toFriendRequest(entry: UnknownRecord): FriendRequest {
  const sender = firstRecord(entry.sender, entry.requester, entry.from)
  const receiver = firstRecord(entry.receiver, entry.recipient, entry.to)
  return {
    id: firstText(entry.id),
    name: firstText(
      entry.name,
      entry.senderName,
      entry.displayName,
      sender.name,
      sender.displayName,
      fullName(sender),
      receiver.name,
      receiver.displayName,
      fullName(receiver),
      nameInMail(entry.email),
      nameInMail(sender.email),
      unnamedPerson,
    ),
    username: firstText(entry.username, entry.senderUsername, sender.username, receiver.username) || null,
    avatar:
      firstText(entry.avatar, entry.senderAvatar, entry.imageUrl, sender.imageUrl, sender.avatar, receiver.imageUrl, receiver.avatar) ||
      null,
    direction: entry.direction === 'outgoing' ? 'outgoing' : 'incoming',
    status: 'pending',
    createdAt: firstText(entry.createdAt),
  }
}

/** Nothing is asked for nobody: without a session or a known user the list is empty. */
async function loadFor<T>(userId: string | undefined, path: string, toEntry: (entry: UnknownRecord) => T): Promise<T[] | null> {
  // An empty userId falls back to the stored user as well, not just a missing one.
  const id = userId || readStoredUser()?.id
  if (!storedToken() || !id || id === 'me') return []
  const entries = await apiClient.get(path, { params: { userId: id } })
  // Whatever isn't a list of records becomes null, so callers can tell silence from an empty list.
  return isRecords(entries) ? entries.map(toEntry) : null
}

export const friendsApi = {
  /** Null when no list came: the friends on screen stay. The same holds for the requests. */
  async loadFriends(userId?: string): Promise<Friend[] | null> {
    // Must be called before the request starts, so that it covers the time in which the answer is
    // under way. The function it returns is laid over the friends afterwards.
    const withNews = laterPresences()
    const friends = await loadFor(userId, '/v1/community/friends', toFriend)
    return friends && withNews(friends)
  },
  loadFriendRequests: (userId?: string) => loadFor(userId, '/v1/community/friends/requests', toFriendRequest),

  // Turns null into an empty list, so whoever must keep the old friends on a missing answer needs
  // loadFriends.
  getFriends: async (userId?: string): Promise<Friend[]> => (await friendsApi.loadFriends(userId)) ?? [],

  // The extra fields are spread last and would replace targetUsername or targetUserId if they
  // carried the same keys.
  sendFriendRequest: (targetUsername: string, targetUserId?: string, extra: UnknownRecord = {}) =>
    ask('POST', '/v1/community/friends/request', { targetUsername, targetUserId, ...extra }),

  acceptFriendRequest: (id: string) => ask('POST', apiPath`/v1/community/friends/request/${id}/accept`, {}),
  ignoreFriendRequest: (id: string) => ask('POST', apiPath`/v1/community/friends/request/${id}/ignore`, {}),
  /** The ids of those whom the signed-in person has blocked; null when no list came. */
  async loadBlocked(): Promise<string[] | null> {
    const ids = await apiClient.get('/v1/community/users/block')
    // Entries that aren't text are dropped one by one; they don't spoil the rest of the list.
    return Array.isArray(ids) ? ids.filter((id) => typeof id === 'string') : null
  },
  // One request serves both ways: isBlocked carries the state that is wanted.
  block: (targetUserId: string, isBlocked: boolean) => ask('POST', '/v1/community/users/block', { targetUserId, isBlocked }),

  deleteFriend: (id: string) => ask('DELETE', apiPath`/v1/community/friends/${id}`),
}
