import { escapePattern } from '@/core/escapePattern'
import { settings } from '@/core/settings'
import { wholeCharacters } from '@/core/wholeCharacters'

/** Finds a video's address anywhere in a text; the id stands in its first group. */
const address = (() => {
  const { domain, shortDomain } = settings.videoSite
  const places = [
    domain && `${escapePattern(domain)}/(?:[^/\\s]+/\\S+/|(?:v|e|embed)/|\\S*?[?&]v=)`,
    shortDomain && `${escapePattern(shortDomain)}/`,
  ]
  const known = places.filter(Boolean)
  return known.length > 0 ? new RegExp(`(?:${known.join('|')})([\\w-]{11})`) : /$.()/
})()

const bareId = /^[\w-]{11}$/
/** Also several joined by hyphens, in capitals, or with a number behind. Of real ids one in 2,600 looks like that. */
const word = /^(?:[A-Z]?[a-z]+(?:-[A-Z]?[a-z]+)*|[A-Z]+(?:-[A-Z]+)*)(?:-?\d+)?$/

export const videoIdInAddress = (text: string): string | undefined => text.match(address)?.[1]

/** Where nothing but a video can be meant: from its address or its id alone. */
export const linkedVideoId = (text: string): string | undefined => videoIdInAddress(text) ?? (bareId.test(text) ? text : undefined)

/** From what somebody types. A word is something to search for, however long it is. */
export function extractVideoId(text: string): string | undefined {
  const typed = text.trim()
  return word.test(typed) ? undefined : linkedVideoId(typed)
}

export const videoThumbnailPlaceholder = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" width="320" height="180"><path fill="#18181b" d="M0 0h320v180H0z"/><circle cx="160" cy="90" r="26" fill="#ef4444"/><path fill="#fff" d="M153 78v24l20-12z"/></svg>',
)}`

export const videoThumbnailUrl = (id: string): string => {
  const { thumbnailOrigin } = settings.videoSite
  return thumbnailOrigin ? `${thumbnailOrigin}/vi/${encodeURIComponent(wholeCharacters(id))}/hqdefault.jpg` : videoThumbnailPlaceholder
}
