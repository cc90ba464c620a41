import { withoutAt } from '@/core/people'
import type { Reachable } from './agentContext'
import { type AiToolCall, textArgument } from './aiToolCall'

const mostAsked = 6
const plain = (name?: string | null): string => name?.trim().toLowerCase() ?? ''
const isFriend = (person: Reachable): boolean => person.isFriend === true

function candidates(people: Reachable[], text: string): Reachable[] {
  const wanted = plain(withoutAt(text))
  if (!wanted) return []
  const isMarked = text.trim().startsWith('@')
  const named = people.filter(({ id, username }) => plain(id) === wanted || (isMarked && plain(username) === wanted))
  if (named.length > 0) return named

  const called = (fits: (own: string) => boolean) => people.filter(({ name, username }) => fits(plain(name)) || fits(plain(username)))
  const exactly = called((own) => own === wanted)
  if (exactly.some(isFriend)) return exactly.filter(isFriend)
  const roughly = called((own) => own.includes(wanted))
  const friends = roughly.filter(isFriend)
  return friends.length > 0 ? [...friends, ...exactly] : exactly.length > 0 ? exactly : roughly
}

/**
 * Who may be meant by a name, a username or an id: friends before others, and a username decides alone only after an "@",
 * for anybody may choose one that is somebody else's name. Nobody when it could be half the world.
 */
export function findRecipients(people: Reachable[], text: string): Reachable[] {
  const found = candidates(people, text)
  return found.length > mostAsked ? [] : found
}

/** Settled when the message was proposed: whoever takes the name later gets nothing. */
export const recipientIdsOf = (call: AiToolCall, people: Reachable[] = []): string[] =>
  call.recipientIds ?? findRecipients(people, textArgument(call, 'recipient')).map(({ id }) => id)

/** With nobody found it stays open: the lists of people may still be on their way. */
export function withRecipients(call: AiToolCall, found: Reachable[]): AiToolCall {
  return found.length > 0 ? { ...call, recipientIds: found.map(({ id }) => id) } : call
}
