import { loadStoredChannels, loadStoredColonies, saveStoredChannels, saveStoredColonies } from '../../localCache'
import { dropWords } from '../../outbox/dropWords'
import type { Channel, Colony } from '../../records'

export const findColony = (colonyId: string): Colony | undefined => loadStoredColonies().find(({ id }) => id === colonyId)

/** Puts the colonies last in the stored list, each in place of an older record of it. */
export function keepColonies(...colonies: Colony[]): void {
  const kept = new Map(colonies.map((colony) => [colony.id, colony]))
  saveStoredColonies([...loadStoredColonies().filter(({ id }) => !kept.has(id)), ...kept.values()])
}

/** With its channels, and whatever still waits in them. */
export function dropColony(colonyId: string): void {
  const isWithin = (channel: Channel) => channel.colonyId === colonyId
  for (const { id } of loadStoredChannels().filter(isWithin)) dropWords(id)
  saveStoredChannels(loadStoredChannels().filter((channel) => !isWithin(channel)))
  saveStoredColonies(loadStoredColonies().filter(({ id }) => id !== colonyId))
}

/** Changes a stored colony in its place and answers it; a colony that isn't stored stays out. */
export function changeColony(colonyId: string, change: (colony: Colony) => Colony): Colony | undefined {
  const stored = findColony(colonyId)
  if (!stored) return undefined
  const changed = change(stored)
  saveStoredColonies(loadStoredColonies().map((colony) => (colony.id === colonyId ? changed : colony)))
  return changed
}
