import { isRecord } from '@/core/shapes'
import { sharesActivity } from '@/core/sharesActivity'
import type { Store } from './store/Store'

export type Friends = ReturnType<typeof createFriends>

/** Who is close to whom, and what people let strangers do. */
export function createFriends(store: Store) {
  const pair = (a: string, b: string): [string, string] => (a < b ? [a, b] : [b, a])

  const friendsOf = (userId: string): string[] => [
    ...store.friendships.find({ first: userId }).map((friendship) => friendship.second),
    ...store.friendships.find({ second: userId }).map((friendship) => friendship.first),
  ]

  const sharedColonies = (a: string, b: string): string[] =>
    store.members
      .find({ userId: a })
      .map((member) => member.colonyId)
      .filter((colonyId) => store.members.get(`${colonyId}:${b}`))

  /** Whether a setting is on; the page keeps some of them in two groups, and both count. */
  function allows(userId: string, ...[group, key]: ['privacy' | 'permissions', string]): boolean {
    const settings = store.settings.get(userId)?.[group]
    return !isRecord(settings) || settings[key] !== false
  }

  return {
    friendsOf,
    sharedColonies,
    areFriends: (a: string, b: string): boolean => store.friendships.get(pair(a, b).join(':')) !== undefined,

    befriend(a: string, b: string): void {
      const [first, second] = pair(a, b)
      store.friendships.put({ id: `${first}:${second}`, first, second })
      for (const [from, to] of [
        [a, b],
        [b, a],
      ]) {
        store.friendRequests.remove({ from, to })
        const written = store.messageRequests.first({ from, to })
        if (written) store.messageRequests.change(written, { state: 'accepted' })
      }
    },
    /** Answers whether they were friends. */
    part: (a: string, b: string): boolean => store.friendships.remove({ id: pair(a, b).join(':') }) > 0,

    blockedBy: (userId: string): string[] => store.blocks.find({ userId }).map((block) => block.targetUserId),
    blockersOf: (userId: string): string[] => store.blocks.find({ targetUserId: userId }).map((block) => block.userId),
    /** Then this person hears nothing more of the other one, whatever they were to each other. */
    hasBlocked: (userId: string, otherId: string): boolean => store.blocks.get(`${userId}:${otherId}`) !== undefined,
    block(userId: string, targetUserId: string): void {
      store.blocks.put({ id: `${userId}:${targetUserId}`, userId, targetUserId })
      store.friendRequests.remove({ from: userId, to: targetUserId })
      store.friendRequests.remove({ from: targetUserId, to: userId })
    },
    /** Answers whether there was a block. */
    unblock: (userId: string, targetUserId: string): boolean => store.blocks.remove({ id: `${userId}:${targetUserId}` }) > 0,

    /** Friends see it; others only through a common colony in which it is shared. */
    seesActivity(viewerId: string, userId: string): boolean {
      if (viewerId === userId) return true
      if (this.hasBlocked(userId, viewerId)) return false
      const stored = store.settings.get(userId)?.activitySharing
      const sharing = isRecord(stored) ? stored : {}
      if (sharing.activity === false) return false
      const colonyOf = (id: string) => ({
        id,
        get membersCount() {
          return store.members.count({ colonyId: id }) // only a choice for small colonies asks for it
        },
      })
      const isSharedIn = (id: string) => sharesActivity(colonyOf(id), sharing)
      return this.areFriends(viewerId, userId) || sharedColonies(viewerId, userId).some(isSharedIn)
    },

    takesMessagesFromStrangers: (userId: string): boolean =>
      allows(userId, 'privacy', 'allowDmsFromServerMembers') && allows(userId, 'permissions', 'allowDmsFromServerMembers'),
    wantsMessageRequests: (userId: string): boolean => allows(userId, 'permissions', 'enableMessageRequests'),

    /**
     * One of the sources that the person has left open must fit, in both groups. Whoever takes no messages from the members of
     * their colonies takes no requests from them either.
     */
    takesRequestFrom(userId: string, senderId: string): boolean {
      const settings = store.settings.get(userId)
      const isMember = sharedColonies(userId, senderId).length > 0
      const isOpen = this.takesMessagesFromStrangers(userId)
      const fits = {
        everyone: () => isOpen || !isMember,
        friendsOfFriends: () => friendsOf(userId).some((friend) => friendsOf(friend).includes(senderId)),
        serverMembers: () => isOpen && isMember,
      }
      return [settings?.privacy, settings?.permissions].every((group) => {
        const sources = isRecord(group) ? group.allowFriendRequestsFrom : undefined
        return Object.entries(fits).some(([source, isTrue]) => (!isRecord(sources) || sources[source] === true) && isTrue())
      })
    },
  }
}
