/** `q` is what the service is asked for. */
export const videoCategories = [
  { id: 'semua', label: '🔥 Trending', q: 'trending indonesia' },
  { id: 'music', label: '🎵 Musik', q: 'music indonesia' },
  { id: 'gaming', label: '🎮 Gaming', q: 'gaming walkthrough' },
  { id: 'tech', label: '💻 Tech', q: 'programming coding tutorial' },
  { id: 'entertainment', label: '🎉 Hiburan', q: 'komedi hiburan' },
  { id: 'lofi', label: '☕ Lofi', q: 'lofi hip hop radio' },
] as const

/**
 * The union of the entries above. Its ids are the keys of fallbackVideos, so a new category
 * doesn't compile until it has a list there.
 */
export type VideoCategory = (typeof videoCategories)[number]
