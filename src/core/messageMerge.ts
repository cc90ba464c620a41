import type { Message, MessagesMap } from './records'

/**
 * Two tabs change the same messages. What one of them added stays, what one of them removed goes, and of a message that
 * both have, ours is the newer one when we changed its list.
 */
function joinLists(before: Message[], ours: Message[], theirs: Message[]): Message[] {
  if (ours === before) return theirs
  const known = new Set(before.map(({ id }) => id))
  const inOurs = new Set(ours.map(({ id }) => id))
  const inTheirs = new Set(theirs.map(({ id }) => id))
  const kept = ours.filter(({ id }) => inTheirs.has(id) || !known.has(id))
  const added = theirs.filter(({ id }) => !inOurs.has(id) && !known.has(id))
  if (added.length === 0) return kept
  return [...kept, ...added].sort((a, b) => a.createdAt.localeCompare(b.createdAt))
}

export function joinMaps(before: MessagesMap, ours: MessagesMap, theirs: MessagesMap): MessagesMap {
  const channelIds = new Set([...Object.keys(ours), ...Object.keys(theirs)])
  return Object.fromEntries([...channelIds].map((id) => [id, joinLists(before[id] ?? [], ours[id] ?? [], theirs[id] ?? [])]))
}
