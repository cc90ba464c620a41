type Talk<M> = { messages: M[]; clearedIds?: string[] }

/**
 * Two pages have written in one conversation with the assistant: what each has added stays, the later one's copy of a message
 * counts, and what either has cleared is gone.
 */
export function joinTalks<M extends { id: string }>(earlier: Talk<M>, later: Talk<M>): Required<Talk<M>> {
  const clearedIds = [...new Set([...(earlier.clearedIds ?? []), ...(later.clearedIds ?? [])])]
  const messages = new Map([...earlier.messages, ...later.messages].map((message) => [message.id, message]))
  for (const id of clearedIds) messages.delete(id)
  return { messages: [...messages.values()], clearedIds }
}
