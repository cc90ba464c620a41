import { loadStoredChannels, loadStoredColonies, saveStoredChannels, saveStoredColonies } from '../../localCache'
import { dropWords } from '../../outbox/dropWords'
import { withoutForeign } from '../../outbox/outbox'
import type { Colony } from '../../records'

export const findColony = (colonyId: string): Colony | undefined => loadStoredColonies().find(({ id }) => id === colonyId)

/** Puts the colonies last in the stored list, each in place of an older record of it. */
export function keepColonies(...colonies: Colony[]): void {
  const kept = new Map(colonies.map((colony) => [colony.id, colony]))
  saveStoredColonies([...loadStoredColonies().filter(({ id }) => !kept.has(id)), ...kept.values()])
}

/** With its channels, and whatever the signed-in person still has waiting in them. */
export function dropColony(colonyId: string): void {
  const channels = loadStoredChannels()
  const gone = new Set(withoutForeign(channels).filter((channel) => channel.colonyId === colonyId))
  for (const { id } of gone) dropWords(id)
  saveStoredChannels(channels.filter((channel) => !gone.has(channel)))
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
