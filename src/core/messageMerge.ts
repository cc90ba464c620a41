import type { Message, MessagesMap } from './records'

/** A channel's list; none under a name that every object inherits. */
export const listIn = (map: MessagesMap, channelId: string): Message[] => (Object.hasOwn(map, channelId) ? (map[channelId] ?? []) : [])

const byTime = (a: Message, b: Message): number => Number(a.createdAt > b.createdAt) - Number(a.createdAt < b.createdAt)

/**
 * Two tabs may write at the same moment, and one of them then knows nothing of the other's unsent words. So these go only
 * when the other tab shows that they have gone out; one that takes them back says so itself.
 */
export function unsentMissingIn(theirs: Message[], ours: Message[]): Message[] {
  return ours.filter(({ id, delivery }) => delivery && !theirs.some((message) => message.id === id || message.clientId === id))
}

/** What either side added stays, what either side removed goes, and a message that both have is as we have it. */
function joinLists(before: Message[], ours: Message[], theirs: Message[]): Message[] {
  const unsent = unsentMissingIn(theirs, ours)
  if (ours === before) return unsent.length > 0 ? [...theirs, ...unsent] : theirs
  const known = new Set(before.map(({ id }) => id))
  const inOurs = new Set(ours.map(({ id }) => id))
  const inTheirs = new Set(theirs.map(({ id }) => id))
  const kept = ours.filter((message) => inTheirs.has(message.id) || (message.delivery ? unsent.includes(message) : !known.has(message.id)))
  const added = theirs.filter(({ id }) => !inOurs.has(id) && !known.has(id))
  return added.length === 0 ? kept : [...kept, ...added].sort(byTime)
}

/** Two tabs have changed the messages that both knew as `before`. */
export function joinMessages(before: MessagesMap, ours: MessagesMap, theirs: MessagesMap): MessagesMap {
  const channelIds = new Set([...Object.keys(ours), ...Object.keys(theirs)])
  return Object.fromEntries([...channelIds].map((id) => [id, joinLists(listIn(before, id), listIn(ours, id), listIn(theirs, id))]))
}
