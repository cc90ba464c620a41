import type { RailFriendEntry } from './buildRailFriendEntries'

/** What waits for this person, by colony, person or conversation. */
export type UnreadCounts = Record<string, number>

/** What is counted at the entries of the rail. */
export const unreadLabels = { friends: '{{count}} pesan baru', colonies: '{{count}} sebutan' } as const

const sum = (counts: number[]): number => counts.reduce((total, count) => total + count, 0)

/** Under which name a person's messages are counted. */
const friendKey = (counts: UnreadCounts, { id, dmChannelId }: RailFriendEntry): string =>
  [id, `dm-${id}`].find((key) => key in counts) ?? dmChannelId

export const friendUnread = (counts: UnreadCounts, friend: RailFriendEntry): number => counts[friendKey(counts, friend)] ?? 0

/** What waits in all conversations, also with people who aren't in the list. */
export function railUnreadTotal(counts: UnreadCounts, friends: RailFriendEntry[]): number {
  const counted = new Set(friends.flatMap((friend) => [friendKey(counts, friend), `dm-${friend.id}`]))
  const others = Object.keys(counts).filter((key) => key.startsWith('dm-') && !counted.has(key))
  return sum([...friends.map((friend) => friendUnread(counts, friend)), ...others.map((key) => counts[key] ?? 0)])
}

export const totalOf = (items: { unread: number }[]): number => sum(items.map(({ unread }) => unread))
