import { watchTogetherSnapshots } from '@/activities/watch-together/watchTogetherSnapshots'
import { query } from '@/core/address'

/** The video that is watched in a channel, or that the page was opened with. */
export const videoIn = (channelId: string): string | null =>
  watchTogetherSnapshots.get(channelId)?.videoId ?? query().get('v') ?? query().get('videoId')
