/*
 * Finds GIFs from three sources in turn: the public search, the colony service, then the built-in
 * list. Each is asked only when the one before gave nothing, so a failure and an empty result lead
 * on alike.
 */
import { anyContains } from '../anyContains'
import { fallbackGifs } from '../expressions/gifs'
import type { Gif } from '../records'
import { settings } from '../settings'
import { isRecord, isRecords, type UnknownRecord } from '../shapes'
import { loadList } from './answers'

/**
 * Sizes are in order of preference; one that is missing or has an empty url is passed over, and ''
 * is left when none fits.
 */
const addressOf = (images: unknown, ...sizes: string[]): string => {
  const urls = isRecord(images) ? sizes.map((size) => images[size]).map((image) => isRecord(image) && image.url) : []
  return urls.find((url): url is string => typeof url === 'string' && url !== '') ?? ''
}

const toGif = ({ id, title, images }: UnknownRecord, query: string): Gif => ({
  id: `gif-${id}`,
  title: String(title || query || 'GIF'),
  url: addressOf(images, 'original', 'fixed_height'),
  previewUrl: addressOf(images, 'fixed_height_small', 'fixed_height', 'original'),
  category: query || 'trending',
})

/** The public search gets the question and our key, never the session. */
async function searchPublicly(query: string, limit: number): Promise<Gif[]> {
  const { gifOrigin, gifKey } = settings
  // Without an origin or a key no request is made.
  if (!gifOrigin || !gifKey) return []
  // Spreading an empty query adds no `q`, and the same emptiness picks the trending path below.
  const params = new URLSearchParams({ api_key: gifKey, ...(query && { q: query }), limit: String(limit), rating: 'pg-13' })
  try {
    const response = await fetch(`${gifOrigin}/v1/gifs/${query ? 'search' : 'trending'}?${params}`)
    // A refused request becomes an empty record, which has no `data` and so gives no GIFs.
    const answer: unknown = response.ok ? await response.json() : {}
    return isRecord(answer) && isRecords(answer.data) ? answer.data.map((item) => toGif(item, query)) : []
  } catch (failure) {
    console.warn('Public GIF fetch fallback:', failure)
    return []
  }
}

export async function searchGifs(text = '', limit = 30): Promise<Gif[]> {
  const query = text.trim()
  const found = await searchPublicly(query, limit)
  if (found.length > 0) return found
  const served = await loadList<Gif>('/v1/colony/gifs/search', { q: query, limit })
  if (served && served.length > 0) return served
  return fallbackGifs.filter(({ title, category }) => anyContains([title, category], query))
}
