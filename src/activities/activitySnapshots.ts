/** Channels in which a pane stands whose activity still runs. */
const running = new Set<string>()
const all: Map<string, unknown>[] = []

/** What the panes of an activity leave behind while their people read elsewhere, until the page reloads. */
export function createSnapshots<T>() {
  const kept = new Map<string, T>()
  all.push(kept)
  return {
    get: (channelId: string): T | undefined => kept.get(channelId),
    enter: (channelId: string) => void running.add(channelId),
    /** A pane whose activity was closed leaves nothing. */
    leave(channelId: string, snapshot: T): void {
      if (running.delete(channelId)) kept.set(channelId, snapshot)
      else kept.delete(channelId)
    },
  }
}

/** The activity of a channel is closed; without an id, that of every channel. */
export function clearActivitySnapshot(channelId?: string | null): void {
  if (channelId) {
    running.delete(channelId)
    for (const kept of all) kept.delete(channelId)
    return
  }
  running.clear()
  for (const kept of all) kept.clear()
}
