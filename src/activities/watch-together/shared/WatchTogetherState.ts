import type { WatchTogetherVideo } from '../WatchTogetherVideo'

/** What everybody in the channel has in common, and how this person looks at it. */
export type WatchTogetherState = {
  activeVideoId: string | null
  ytPlaylist: WatchTogetherVideo[]
  /** Empty until somebody has done something: then everybody may. */
  hostUserId: string
  hostUserName: string
  hostUserAvatar: string | null
  allowEveryoneEdit: boolean

  /** The player fills the pane. */
  isExpandedVideo: boolean
  needsUserGesture: boolean
  hasPlayerFailed: boolean
}

/** What `YOUTUBE_CHANGE_VIDEO` tells the others. */
export type VideoChange = {
  videoId: string
  isPlaying: true
  /** The playlist has moved on by itself: everybody's view stays as large as it was. Without it, somebody has chosen the video. */
  isNext?: boolean
}

export type Watcher = { id: string; name: string; avatar: string | null }

export const isHost = (state: WatchTogetherState, id: string): boolean => state.hostUserId === '' || state.hostUserId === id

export const mayEdit = (state: WatchTogetherState, id: string): boolean => state.allowEveryoneEdit || isHost(state, id)
