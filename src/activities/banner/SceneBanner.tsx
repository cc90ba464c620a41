import type { ReactNode } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'

type SceneBannerProps = {
  picture?: string | null
  /** Where there is no picture. */
  accentColor?: string
  className?: string
  children: ReactNode
}

/** A wide picture stands sharp at the right, over a dark and blurred copy of itself on which words can be read in every theme. */
export function SceneBanner({ picture, accentColor = '#334155', className, children }: SceneBannerProps) {
  return (
    <div
      className={mergeClassNames('relative isolate flex overflow-hidden rounded-xl text-white', className)}
      style={{ backgroundColor: `color-mix(in srgb, ${accentColor} 40%, #09090b)` }}
    >
      {picture && (
        <>
          <img
            src={picture}
            alt=""
            className="absolute inset-0 -z-10 size-full scale-125 object-cover blur-2xl brightness-40 max-md:hidden"
          />
          <img
            src={picture}
            alt=""
            className="absolute inset-y-0 right-0 -z-10 size-full object-cover md:w-[54%] md:mask-l-from-60% md:mask-l-to-100%"
          />
        </>
      )}
      <span
        aria-hidden
        className="absolute inset-0 -z-10 bg-linear-to-t from-black/85 via-black/45 to-transparent md:bg-linear-to-r md:from-black/60 md:via-black/35 md:via-45% md:to-55%"
      />
      {children}
    </div>
  )
}
