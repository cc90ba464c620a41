import { useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type FramedImageProps = { url: string; name: string; className: string; onError?(): void }

/** Fills its frame. Of a picture that is higher than wide only a strip would be left: that one shows all of itself. */
export function FramedImage({ url, name, className, onError }: FramedImageProps) {
  const [isUpright, setUpright] = useState(false)
  return (
    <img
      src={url}
      alt={name}
      loading="lazy"
      onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => setUpright(naturalHeight > naturalWidth)}
      onError={onError}
      className={mergeClassNames('bg-muted', isUpright ? 'object-contain' : 'object-cover', className)}
    />
  )
}
