import type { Message, Thread } from '@/core/records'

/** What a thread began with: a message of its channel, or its creator's first words. Without it, an answer comes first. */
export function startOf({ messageId, creatorId, isStartDeleted }: Thread, [first]: Message[], isLoaded: boolean) {
  const isStartGone = isStartDeleted ?? (isLoaded && Boolean(messageId) && first?.id !== messageId)
  const isOpening = !isStartGone && first && [creatorId ?? first.senderId, 'me'].includes(first.senderId)
  return { isStartGone, opening: isOpening ? first : undefined }
}
