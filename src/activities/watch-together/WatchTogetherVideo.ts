import type { Video } from '@/core/records'

export type WatchTogetherVideo = Omit<Video, 'views'> & {
  views?: string
  /** Who put it into the playlist. */
  addedBy?: string
}
