import { loadStoredChannels } from '../../localCache'
import { messagesOf } from '../../messageCache'
import { holdsUnsentThreads } from '../../outbox/threadShelves'
import type { Channel, Colony } from '../../records'

export const holdsUnsentWords = ({ id }: Channel): boolean => messagesOf(id).some(({ delivery }) => delivery) || holdsUnsentThreads(id)

/**
 * A colony that one is no longer in: nothing is left of it, unless words of one's own still wait there to be copied. One that
 * has never come about stands there, and says why, until somebody removes it.
 */
export function lostColony(colony: Colony): Colony | undefined {
  if (colony.entrance) return colony
  const holdsWords = loadStoredChannels().some((channel) => channel.colonyId === colony.id && holdsUnsentWords(channel))
  return holdsWords ? { ...colony, delivery: 'refused', refusal: 'Kamu tidak lagi berada di colony ini.' } : undefined
}
