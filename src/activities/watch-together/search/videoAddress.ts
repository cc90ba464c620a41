import { escapePattern } from '@/core/escapePattern'
import { settings } from '@/core/settings'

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
const word = /^[A-Z]?[a-z]+$/ // phones begin with a capital by themselves

export const videoIdInAddress = (text: string): string | undefined => text.match(address)?.[1]

/** From an address or a bare id. A word is something to search for, however long it is. */
export function extractVideoId(text: string): string | undefined {
  const typed = text.trim()
  return videoIdInAddress(text) ?? (bareId.test(typed) && !word.test(typed) ? typed : undefined)
}

export const videoThumbnailPlaceholder = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" width="320" height="180"><path fill="#18181b" d="M0 0h320v180H0z"/><circle cx="160" cy="90" r="26" fill="#ef4444"/><path fill="#fff" d="M153 78v24l20-12z"/></svg>',
)}`

export const videoThumbnailUrl = (id: string): string => {
  const { thumbnailOrigin } = settings.videoSite
  return thumbnailOrigin ? `${thumbnailOrigin}/vi/${encodeURIComponent(id)}/hqdefault.jpg` : videoThumbnailPlaceholder
}
