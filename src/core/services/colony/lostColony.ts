import { loadStoredChannels, loadStoredColonies, withoutDoubles } from '../../localCache'
import { isJustDeleted } from '../../mergeAnswer'
import { allMessages, messagesOf } from '../../messageCache'
import { withoutForeign } from '../../outbox/outbox'
import type { Sendable } from '../../outbox/putRecord'
import { unsentInThreads } from '../../outbox/threadShelves'
import type { Channel, Colony } from '../../records'

/** Of the signed-in person: what somebody else still has to send there keeps no place in sight for them. */
export const holdsUnsentWords = ({ id }: Channel): boolean =>
  withoutForeign(messagesOf(id)).some(({ delivery }) => delivery) || unsentInThreads().some(({ channelId }) => channelId === id)

/** The signed-in person's own. */
function unsentWords(): Sendable[] {
  const messages: Sendable[] = Object.values(allMessages()).flatMap((list) => list.filter(({ delivery }) => delivery))
  return [...withoutForeign(messages), ...unsentInThreads()]
}

/** The stored ones, and those that have left the list while nobody was here, or somebody else, though one's own words wait there. */
export const channelsWithWords = (): Channel[] =>
  withoutDoubles([...loadStoredChannels(), ...unsentWords().flatMap(({ place }) => place ?? [])])

export const coloniesWithWords = (): Colony[] =>
  withoutDoubles([...loadStoredColonies(), ...unsentWords().flatMap(({ colony }) => colony ?? [])])

/**
 * A colony that one is no longer in: nothing is left of it, unless words of one's own still wait there to be copied. One that
 * has never come about stands there, and says why, until somebody removes it.
 */
export function lostColony(colony: Colony): Colony | undefined {
  if (colony.entrance) return colony
  const holdsWords = channelsWithWords().some((channel) => channel.colonyId === colony.id && holdsUnsentWords(channel))
  return holdsWords ? { ...colony, delivery: 'refused', refusal: 'Kamu tidak lagi berada di colony ini.' } : undefined
}

/** Whether a channel stands there only for the words that still wait in it: they stay where they are, and nothing is begun there. */
export function isLostChannel(channelId: string): boolean {
  const colonyId = loadStoredChannels().find(({ id }) => id === channelId)?.colonyId
  return isJustDeleted(channelId) || loadStoredColonies().some(({ id, delivery }) => id === colonyId && delivery === 'refused')
}
