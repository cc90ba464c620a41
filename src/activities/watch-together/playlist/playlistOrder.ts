import type { WatchTogetherVideo } from '../WatchTogetherVideo'

type Playlist = WatchTogetherVideo[]

export function moved(playlist: Playlist, from: number, to: number): Playlist {
  const entry = playlist[from]
  return entry ? playlist.toSpliced(from, 1).toSpliced(to, 0, entry) : playlist
}

/** An entry comes right after the running video; the same list when it stands there already. */
export function movedNext(playlist: Playlist, from: number, activeVideoId: string | null): Playlist {
  const active = playlist.findIndex(({ id }) => id === activeVideoId)
  if (from === active) return playlist
  const to = active < 0 ? 1 : from < active ? active : active + 1
  return from === to ? playlist : moved(playlist, from, to)
}

/** What plays when a video has ended: the entry after it, or the first one after a video that isn't listed. */
export function following(playlist: Playlist, activeVideoId: string | null): WatchTogetherVideo | undefined {
  return playlist[playlist.findIndex(({ id }) => id === activeVideoId) + 1]
}
