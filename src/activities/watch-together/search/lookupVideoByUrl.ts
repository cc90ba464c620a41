import { settings } from '@/core/settings'
import { isRecord } from '@/core/shapes'
import { textIn } from '../../payloadFields'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { extractVideoId, videoThumbnailUrl } from './videoAddress'

const longestWait = 4500

/** What an outside service answers, or null: none of them is needed. */
export async function askOutside(address: string, signal?: AbortSignal): Promise<unknown> {
  const signals = [AbortSignal.timeout(longestWait), ...(signal ? [signal] : [])]
  try {
    const response = await fetch(address, { signal: AbortSignal.any(signals), credentials: 'omit', referrerPolicy: 'no-referrer' })
    return response.ok ? await response.json() : null
  } catch {
    return null
  }
}

/** A linked video with its title, or with a makeshift one. Undefined when the text links none. */
export async function lookupVideoByUrl(text: string, signal?: AbortSignal): Promise<WatchTogetherVideo | undefined> {
  const id = extractVideoId(text)
  if (!id) return undefined
  const { videoLookupOrigin, videoSite } = settings
  const address = `${videoLookupOrigin}/embed?url=${videoSite.origin}/watch?v=${id}`
  const answer = videoLookupOrigin ? await askOutside(address, signal) : null
  const known = isRecord(answer) ? answer : {}
  return {
    id,
    title: textIn(known, 'title') ?? `YouTube Video (${id})`,
    channel: textIn(known, 'author_name') ?? 'YouTube',
    thumbnail: textIn(known, 'thumbnail_url') ?? videoThumbnailUrl(id),
    duration: '',
    views: '',
    uploadedAt: 'Direct Video',
  }
}
