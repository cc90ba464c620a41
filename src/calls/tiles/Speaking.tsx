import { useEffect, useRef } from 'react'
import type { LiveValue } from '@/core/liveValue'
import { mergeClassNames } from '@/ui/mergeClassNames'

type SpeakingProps = { voice: LiveValue<boolean>; className?: string }

/** Lies over a face or a picture and lights up while its person speaks. React has no part in it: that happens all the time. */
export function Speaking({ voice, className }: SpeakingProps) {
  const ring = useRef<HTMLSpanElement>(null)
  useEffect(() => {
    const show = () => ring.current?.toggleAttribute('data-speaking', voice.read())
    show()
    return voice.watch(show)
  }, [voice])
  return (
    <span
      ref={ring}
      aria-hidden
      data-slot="speaking"
      className={mergeClassNames('pointer-events-none absolute rounded-[inherit] border-ok opacity-0 data-speaking:opacity-100', className)}
    />
  )
}

/** Round a face: 3 px, and a glow where there is room for it. */
export const faceRing = '-inset-1.5 rounded-full border-3'
export const faceGlow = 'shadow-[0_0_32px_color-mix(in_srgb,var(--ok)_45%,transparent)]'
/** Round a camera's picture. */
export const pictureEdge = 'inset-0 z-1 border-2'
