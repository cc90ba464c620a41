import { useState } from 'react'

/** Above what an empty page says. Without a connection there may be none: then the words stand alone. */
export function EmptyPicture({ src }: { src: string }) {
  const [hasFailed, setHasFailed] = useState(false)
  return hasFailed ? null : (
    <img src={src} alt="" loading="lazy" width={240} height={180} className="h-45 w-60" onError={() => setHasFailed(true)} />
  )
}
