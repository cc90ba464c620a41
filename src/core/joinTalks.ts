import { hasId, isRecord } from './shapes'

type Message = { id: string; toolCalls?: object[] }
type Talk<M> = { messages: M[]; clearedIds?: string[] }

/** Whether somebody has still to decide about an action that the assistant proposes. */
const isUndecided = (call: unknown): boolean => isRecord(call) && call.status === 'pending'

const callsOf = ({ toolCalls }: Partial<Message>): object[] => (Array.isArray(toolCalls) ? toolCalls : [])

/** The later copy, with what was decided in the earlier one and isn't known there yet. */
function joinMessages<M extends Message>(earlier: M | undefined, later: M): M {
  const decided = new Map<string, object>()
  for (const call of callsOf(earlier ?? {})) if (hasId(call) && !isUndecided(call) && !decided.has(call.id)) decided.set(call.id, call)
  const latest = (call: object) => (isUndecided(call) && hasId(call) && decided.get(call.id)) || call
  return decided.size > 0 ? { ...later, toolCalls: callsOf(later).map(latest) } : later
}

/**
 * Two pages have written in one conversation with the assistant: what each has added stays, the later one's copy of a message
 * counts, unless it doesn't know yet what was decided in the other, and what either has cleared is gone.
 */
export function joinTalks<M extends Message>(earlier: Talk<M>, later: Talk<M>): Required<Talk<M>> {
  const clearedIds = [...new Set([...(earlier.clearedIds ?? []), ...(later.clearedIds ?? [])])]
  const messages = new Map(earlier.messages.map((message) => [message.id, message]))
  for (const message of later.messages) messages.set(message.id, joinMessages(messages.get(message.id), message))
  for (const id of clearedIds) messages.delete(id)
  return { messages: [...messages.values()], clearedIds }
}
