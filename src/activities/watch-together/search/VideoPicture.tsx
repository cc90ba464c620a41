/*
 * Shows a video's own thumbnail or the one derived from its id, and a drawn placeholder once that
 * address fails to load.
 */
import { useState } from 'react'
import type { WatchTogetherVideo } from '../WatchTogetherVideo'
import { videoThumbnailPlaceholder, videoThumbnailUrl } from './videoAddress'

/** A video's picture, 16 to 9. */
export function VideoPicture({ video: { id, thumbnail } }: { video: Pick<WatchTogetherVideo, 'id' | 'thumbnail'> }) {
  const address = thumbnail || videoThumbnailUrl(id)
  // Keeps the address that failed and not a mere flag, so another address gets its own try.
  const [failed, setFailed] = useState('')
  return (
    <img
      src={failed === address ? videoThumbnailPlaceholder : address}
      alt=""
      loading="lazy"
      draggable={false}
      className="absolute inset-0 size-full object-cover"
      onError={() => setFailed(address)}
    />
  )
}
