import { isJustDeleted } from './mergeAnswer'
import { inOrder } from './outbox/putRecord'
import type { Message, MessagesMap } from './records'
import { entryOf } from './shapes'

const noMessages: Message[] = [] // always the same: whoever watches a list that is still empty sees no change in it

/** A channel's list; none under a name that every object inherits. */
export const listIn = (map: MessagesMap, channelId: string): Message[] => entryOf(map, channelId) ?? noMessages

/** Unsent words that the other list doesn't know, neither as they are nor as the service has them by now. */
export const unsentMissingIn = (theirs: Message[], ours: Message[]): Message[] =>
  ours.filter(({ id, delivery }) => delivery && !theirs.some((message) => message.id === id || message.clientId === id))

/** Two parts of a history that share no message may have a gap between them. */
function areJoined(ours: Message[], theirs: Message[]): boolean {
  const known = new Set(ours.map(({ id }) => id))
  return ours.every(({ delivery }) => delivery) || theirs.some(({ id, clientId = '' }) => known.has(id) || known.has(clientId))
}

/**
 * What another tab has added comes to ours, and takes the place of the waiting message that it was. Of another part of the
 * history only unsent words come: this tab asks the service for the rest.
 */
function joinLists(before: Message[], ours: Message[], theirs: Message[]): Message[] {
  const known = new Set([...before, ...ours].flatMap(({ id, clientId }) => [id, clientId]))
  const isOnePart = areJoined(ours, theirs)
  const added = theirs.filter(({ id, delivery }) => !known.has(id) && !isJustDeleted(id) && (isOnePart || delivery))
  if (added.length === 0) return ours
  const sent = new Set(added.map(({ clientId }) => clientId))
  return [...ours.filter(({ id }) => !sent.has(id)), ...added].sort(inOrder)
}

/**
 * Two tabs have changed the messages that both knew as `before`. That one of them lacks a message says nothing: they may
 * write at the same moment, and each hears of deletions by itself.
 */
export function joinMessages(before: MessagesMap, ours: MessagesMap, theirs: MessagesMap): MessagesMap {
  const channelIds = new Set([...Object.keys(ours), ...Object.keys(theirs)])
  return Object.fromEntries([...channelIds].map((id) => [id, joinLists(listIn(before, id), listIn(ours, id), listIn(theirs, id))]))
}
