/*
 * Gives watch-together its own store of snapshots, each keeping the video, its position, the
 * playlist, the host and the edit permission together.
 */
import { createSnapshots } from '../activitySnapshots'
import type { WatchTogetherVideo } from './WatchTogetherVideo'

export type WatchTogetherSnapshot = {
  videoId: string
  currentTime: number
  isPlaying: boolean
  playlist: WatchTogetherVideo[]
  hostUserId: string
  hostUserName: string
  hostUserAvatar: string | null
  allowEveryoneEdit: boolean
}

export const watchTogetherSnapshots = createSnapshots<WatchTogetherSnapshot>()
