import { loadStoredChannels, loadStoredColonies } from '../localCache'
import type { Channel, Unsent } from '../records'
import { unsentGroup } from './unsentGroup'

/** The channel or group with this id, if the service has not taken it. */
const unsentPlace = (id: string): (Channel & Unsent) | undefined =>
  unsentGroup(id) ?? loadStoredChannels().find((channel) => channel.id === id && channel.delivery)

function answerOf(place?: Unsent): { status: number; body: object } | undefined {
  if (!place?.delivery) return undefined
  return place.delivery === 'refused' ? { status: 403, body: { message: place.refusal } } : { status: 0, body: {} }
}

/** What is written in a place waits for it, and is refused with it. */
export const answerOfPlace = (id: string) => answerOf(unsentPlace(id))

export const answerOfColony = (colonyId: string) => answerOf(loadStoredColonies().find(({ id }) => id === colonyId))
