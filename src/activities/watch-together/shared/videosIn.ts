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

/** A playlist as another page has sent it; undefined when it is none. */
export const videosIn = (list: unknown): WatchTogetherVideo[] | undefined =>
  Array.isArray(list)
    ? list
        .filter(isRecord)
        .map(videoOf)
        .filter(({ id }) => id !== '')
    : undefined
