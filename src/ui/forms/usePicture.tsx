import { type ChangeEvent, useRef } from 'react'
import { type PictureSize, storePicture } from './storePicture'
import { useRequest } from './useRequest'

type PictureOptions = PictureSize & {
  /** Names the file chooser. */
  label: string
}

/** Lets a person choose a picture, and stores it at once. `chooser` must stand somewhere on the page. */
export function usePicture({ label, ...size }: PictureOptions, onStored: (url: string) => void) {
  const field = useRef<HTMLInputElement>(null)
  const storing = useRequest()

  const take = async ({ currentTarget }: ChangeEvent<HTMLInputElement>) => {
    const file = currentTarget.files?.[0]
    currentTarget.value = '' // the same picture can be chosen again
    const stored = file && (await storing.ask(() => storePicture(file, size)))
    if (stored) onStored(stored.url)
  }

  return {
    isStoring: storing.isRunning,
    problem: storing.problem,
    choose: () => field.current?.click(),
    chooser: <input ref={field} type="file" accept="image/*" hidden aria-label={label} onChange={take} />,
  }
}
