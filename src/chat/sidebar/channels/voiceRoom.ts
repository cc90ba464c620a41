import type { Channel } from '@/core/records'

/** How many people a voice channel takes; 0 for any number. */
export function voiceRoom({ userLimit }: Channel, people: number): { limit: number; isFull: boolean } {
  const limit = userLimit && userLimit > 0 ? userLimit : 0
  return { limit, isFull: limit > 0 && people >= limit }
}
