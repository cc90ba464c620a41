import { isRecord, type UnknownRecord } from '@/core/shapes'
import { textIn } from '../../payloadFields'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'

const videoOf = (entry: UnknownRecord): WatchTogetherVideo => ({
  id: textIn(entry, 'id') ?? '',
  title: textIn(entry, 'title') ?? '',
  channel: textIn(entry, 'channel') ?? '',
  thumbnail: textIn(entry, 'thumbnail') ?? '',
  duration: textIn(entry, 'duration') ?? '',
  views: textIn(entry, 'views'),
  uploadedAt: textIn(entry, 'uploadedAt') ?? '',
  addedBy: textIn(entry, 'addedBy'),
})

/** Whoever adds one more loses the first, which was seen long ago. */
export const mostVideos = 1000
/** Everybody sends the whole list to whoever comes, and may not be cut for that. */
const mostLetters = 1_000_000

/** A playlist as another page has sent it; undefined when it is none. */
export function videosIn(list: unknown): WatchTogetherVideo[] | undefined {
  if (!Array.isArray(list)) return undefined
  const entries = list.slice(-mostVideos).filter(isRecord).map(videoOf)
  const videos = [...new Map(entries.filter(({ id }) => id !== '').map((video) => [video.id, video])).values()]
  return JSON.stringify(videos).length > mostLetters ? undefined : videos
}
