/*
 * Shows an app's pictures one at a time, with arrows and dots when there is more than one. The
 * current index and the addresses that failed to load are kept here; the list of pictures is
 * worked out anew on each render. Arrows and dots both change the index, and the picture, its alt
 * text and the marked dot follow from it.
 */
import { ChevronLeft, ChevronRight } from 'lucide-react'
import { useState } from 'react'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { useTranslation } from '../texts'

const arrow =
  'absolute inset-y-0 my-auto grid size-9 place-items-center rounded-full border border-white/25 bg-black/60 text-white opacity-0 transition-opacity group-focus-within:opacity-100 group-hover:opacity-100 pointer-coarse:size-11 pointer-coarse:opacity-100'

/** What an app looks like; nothing where nobody has pictures of it. */
export function AppScreenshots({ app }: { app: ActivityApp }) {
  const { t } = useTranslation()
  const [index, setIndex] = useState(0)
  // Holds addresses instead of positions, so a failure stays tied to its picture while one pages
  // through. A failed picture is replaced by the banner if the app has one.
  const [failed, setFailed] = useState<string[]>([])
  // Without screenshots the banner serves as the only picture, and without a banner the list is
  // empty.
  const pictures = app.screenshots.length > 0 ? app.screenshots : app.bannerImage ? [app.bannerImage] : []
  const picture = pictures[index]
  // Has to stay below the hooks, which React needs to run in the same order on every render.
  if (!picture) return null
  // Adding the length keeps the remainder from going negative. With three pictures, a step of -1
  // from index 0 gives (0 - 1 + 3) % 3 = 2, and a step of 1 from index 2 gives 6 % 3 = 0.
  const step = (by: number) => setIndex((index + by + pictures.length) % pictures.length)
  return (
    <div>
      <div className="group relative overflow-hidden rounded-xl border border-line bg-card">
        <img
          src={failed.includes(picture) && app.bannerImage ? app.bannerImage : picture}
          alt={`${app.title} Preview ${index + 1}`}
          onError={() => setFailed((now) => [...now, picture])}
          className="aspect-video w-full object-cover"
        />
        {pictures.length > 1 && (
          <>
            <button type="button" aria-label={t('Previous Slide')} onClick={() => step(-1)} className={mergeClassNames(arrow, 'left-3')}>
              <ChevronLeft aria-hidden className="size-5" />
            </button>
            <button type="button" aria-label={t('Next Slide')} onClick={() => step(1)} className={mergeClassNames(arrow, 'right-3')}>
              <ChevronRight aria-hidden className="size-5" />
            </button>
          </>
        )}
      </div>
      {pictures.length > 1 && (
        <div className="mt-3 flex justify-center gap-2">
          {pictures.map((address, slide) => (
            <button
              key={address}
              type="button"
              aria-label={t('Slide {{count}}', { count: slide + 1 })}
              aria-current={slide === index}
              onClick={() => setIndex(slide)}
              className={mergeClassNames(
                'relative h-1.5 touch-target rounded-full transition-all duration-120',
                slide === index ? 'w-4.5 bg-foreground' : 'w-1.5 bg-edge',
              )}
            />
          ))}
        </div>
      )}
    </div>
  )
}
