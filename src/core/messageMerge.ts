import type { Message, MessagesMap } from './records'

/** A channel's list; none under a name that every object inherits. */
export const listIn = (map: MessagesMap, channelId: string): Message[] => (Object.hasOwn(map, channelId) ? (map[channelId] ?? []) : [])

const byTime = (a: Message, b: Message): number => Number(a.createdAt > b.createdAt) - Number(a.createdAt < b.createdAt)

/** What either side added stays, what either side removed goes, and a message that both have is as we have it. */
function joinLists(before: Message[], ours: Message[], theirs: Message[]): Message[] {
  if (ours === before) return theirs
  const known = new Set(before.map(({ id }) => id))
  const inOurs = new Set(ours.map(({ id }) => id))
  const inTheirs = new Set(theirs.map(({ id }) => id))
  const kept = ours.filter(({ id }) => inTheirs.has(id) || !known.has(id))
  const added = theirs.filter(({ id }) => !inOurs.has(id) && !known.has(id))
  return added.length === 0 ? kept : [...kept, ...added].sort(byTime)
}

/** Two tabs have changed the messages that both knew as `before`. */
export function joinMessages(before: MessagesMap, ours: MessagesMap, theirs: MessagesMap): MessagesMap {
  const channelIds = new Set([...Object.keys(ours), ...Object.keys(theirs)])
  return Object.fromEntries([...channelIds].map((id) => [id, joinLists(listIn(before, id), listIn(ours, id), listIn(theirs, id))]))
}
