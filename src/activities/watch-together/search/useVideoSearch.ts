/*
 * Turns submitted words or a category into the list of videos to show. The effect runs for each
 * new query, category or trigger count: a remembered answer is shown at once, otherwise find looks
 * for a link and then goes through its sources. The fallback videos stand there from the first
 * render, and the former list stays until an answer replaces it.
 */
import { useEffect, useRef, useState } from 'react'
import { anyContains } from '@/core/anyContains'
import { apiClient } from '@/core/http'
import type { KnownText } from '@/core/KnownText'
import { listIn } from '@/core/services/answers'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { fallbackVideos } from './fallbackVideos'
import { lookupVideoByUrl } from './lookupVideoByUrl'
import { searchPublicVideos } from './searchPublicVideos'
import { type VideoCategory, videoCategories } from './videoCategories'

type Videos = readonly WatchTogetherVideo[]
type Found = { videos: Videos; hasNothing?: true }

const notFound: KnownText = 'Pencarian tidak menemukan apa pun atau tidak menjawab.'

function sampleVideos(query: string): Videos {
  const words = query.toLowerCase().split(/\s+/)
  // Videos stand under more than one category; the map keeps one for each id.
  const all = new Map(Object.values(fallbackVideos).flatMap((videos) => videos.map((video) => [video.id, video])))
  return [...all.values()].filter(({ title, channel }) => words.every((word) => anyContains([title, channel], word)))
}

async function askService(query: string, category: VideoCategory['id']): Promise<Videos> {
  const params = query ? { q: query } : { category: videoCategories.find(({ id }) => id === category)?.q }
  return listIn<WatchTogetherVideo>(await apiClient.get('/v1/community/youtube/search', { params }), 'items') ?? []
}

/** Each source is asked only when the one before has found nothing; the last one always has something. */
async function find(query: string, category: VideoCategory['id'], signal: AbortSignal): Promise<Found> {
  const linked = query && (await lookupVideoByUrl(query, signal))
  if (linked) return { videos: [linked] }
  const sources = [
    ...(query ? [() => searchPublicVideos(query, signal), async () => sampleVideos(query)] : []),
    () => askService(query, category),
  ]
  // One after the other, not side by side: a source is called only once the one before came back
  // empty. Without words the list holds askService alone.
  for (const source of sources) {
    const videos = await source()
    if (videos.length > 0) return { videos }
  }
  // For words, the fallback list comes with a mark that turns into the error text. For a category
  // it counts as a proper answer.
  return { videos: fallbackVideos[category], ...(query && { hasNothing: true }) }
}

/** `searchTriggerCount` asks once more for the same words; they are remembered for as long as the pane stands. */
export function useVideoSearch(submittedSearchQuery: string, ytCategory: VideoCategory['id'], searchTriggerCount: number) {
  const [{ videos: ytVideos, hasNothing }, setFound] = useState<Found>({ videos: fallbackVideos[ytCategory] })
  const [ytIsSearching, setYtIsSearching] = useState(false)
  const known = useRef(new Map<string, Videos>())
  const query = submittedSearchQuery.trim()

  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever searches again asks again
  useEffect(() => {
    if (query.length === 1) return setYtIsSearching(false) // too short to say anything; an older search has just been given up
    // The prefixes keep the word "music" apart from the category of that name. Words leave the
    // category out of the key, as it only picks their fallback list, which isn't remembered.
    const key = query ? `search:${query.toLowerCase()}` : `cat:${ytCategory}`
    const remembered = known.current.get(key)
    if (remembered) {
      setFound({ videos: remembered })
      setYtIsSearching(false)
      return
    }
    const asking = new AbortController()
    setYtIsSearching(true)
    void find(query, ytCategory, asking.signal).then((found) => {
      if (asking.signal.aborted) return // the answer to an older question
      // Words that found nothing aren't kept, so searching for them again really asks again.
      if (!found.hasNothing) known.current.set(key, found.videos)
      setFound(found)
      setYtIsSearching(false)
    })
    // Runs before the next question and when the pane goes: it ends the requests that carry the
    // signal and makes a late answer count for nothing.
    return () => asking.abort()
  }, [query, ytCategory, searchTriggerCount])

  return { ytVideos, ytIsSearching, ytSearchError: hasNothing && notFound }
}
