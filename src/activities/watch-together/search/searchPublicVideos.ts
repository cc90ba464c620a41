/*
 * Asks the configured search service for videos and brings its loosely shaped answer into the form
 * that the cards show. Entries without a title are dropped first, then each is converted with a
 * default for whatever is missing, and last those without a well-formed id go.
 */
import { settings } from '@/core/settings'
import { isRecord, type UnknownRecord } from '@/core/shapes'
import { numberIn, textIn } from '../../payloadFields'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { askOutside } from './lookupVideoByUrl'
import { videoThumbnailUrl } from './videoAddress'

/**
 * Largest first, because find stops at the first that fits: 2,500,000 becomes "2.5M", not
 * "2500.0K".
 */
const sizes = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const

function viewsText(count: number): string {
  if (count <= 0) return ''
  const [size, letter] = sizes.find(([size]) => count >= size) ?? [1, '']
  // Below a thousand there is no letter and no decimal: 950 gives "950 views".
  return `${letter ? (count / size).toFixed(1) : count}${letter} views`
}

/**
 * 156 seconds give "2:36". Zero gives an empty text, and the card then shows no duration.
 */
const durationText = (seconds: number): string =>
  seconds > 0 ? `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}` : ''

function videoOf(item: UnknownRecord): WatchTogetherVideo {
  // Cuts the id out of a relative address; whether it is one is checked only by the last filter of
  // searchPublicVideos.
  const id = textIn(item, 'url')?.replace('/watch?v=', '') ?? textIn(item, 'id') ?? ''
  return {
    id,
    title: textIn(item, 'title') ?? '',
    channel: textIn(item, 'uploaderName') ?? 'YouTube Creator',
    thumbnail: textIn(item, 'thumbnail') ?? videoThumbnailUrl(id),
    duration: textIn(item, 'duration') ?? durationText(numberIn(item, 'duration') ?? 0),
    views: textIn(item, 'views') ?? viewsText(numberIn(item, 'views') ?? 0),
    uploadedAt: textIn(item, 'uploadedDate') ?? 'YouTube',
  }
}

/** Videos by words, from a public search service. None when it doesn't answer in time. */
export async function searchPublicVideos(query: string, signal?: AbortSignal): Promise<WatchTogetherVideo[]> {
  if (!settings.videoSearchOrigin) return []
  const answer = await askOutside(`${settings.videoSearchOrigin}/search?q=${encodeURIComponent(query)}&filter=videos`, signal)
  const items = isRecord(answer) && Array.isArray(answer.items) ? answer.items.filter(isRecord) : []
  return items
    .filter((item) => textIn(item, 'title') && (item.type === 'stream' || textIn(item, 'url')))
    .map(videoOf)
    .filter(({ id }) => /^[\w-]{11}$/.test(id))
}
