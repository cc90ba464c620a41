import type { WatchTogetherVideo } from './WatchTogetherVideo'

/** What a channel watches, kept while its pane is away, until the page reloads. */
export type WatchTogetherSnapshot = {
  videoId: string
  currentTime: number
  duration: number
  isPlaying: boolean
  playlist: WatchTogetherVideo[]
  hostUserId: string
  hostUserName: string
  hostUserAvatar: string | null
  allowEveryoneEdit: boolean
}

/** Channel id -> what was watched there. */
export const watchTogetherSnapshots = new Map<string, WatchTogetherSnapshot>()

/** Channels whose activity was closed while its pane still stood: it leaves nothing behind. */
export const closedActivityChannels = new Set<string>()

/** Forgets what a channel watched; without an id, all of them. */
export function clearActivitySnapshot(channelId?: string | null): void {
  if (channelId) {
    closedActivityChannels.add(channelId)
    watchTogetherSnapshots.delete(channelId)
    return
  }
  closedActivityChannels.clear()
  watchTogetherSnapshots.clear()
}
