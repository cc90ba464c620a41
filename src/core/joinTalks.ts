import { isRecord } from './shapes'

type Message = { id: string; toolCalls?: object[] }
type Talk<M> = { messages: M[]; clearedIds?: string[] }

/** Whether somebody has still to decide about an action that the assistant proposes. */
const isUndecided = ({ toolCalls }: Message): boolean =>
  Array.isArray(toolCalls) && toolCalls.some((call) => isRecord(call) && call.status === 'pending')

/**
 * Two pages have written in one conversation with the assistant: what each has added stays, the later one's copy of a message
 * counts, unless it doesn't know yet what was decided in the other, and what either has cleared is gone.
 */
export function joinTalks<M extends Message>(earlier: Talk<M>, later: Talk<M>): Required<Talk<M>> {
  const clearedIds = [...new Set([...(earlier.clearedIds ?? []), ...(later.clearedIds ?? [])])]
  const messages = new Map(earlier.messages.map((message) => [message.id, message]))
  for (const message of later.messages) {
    const known = messages.get(message.id)
    if (!known || isUndecided(known) || !isUndecided(message)) messages.set(message.id, message)
  }
  for (const id of clearedIds) messages.delete(id)
  return { messages: [...messages.values()], clearedIds }
}
