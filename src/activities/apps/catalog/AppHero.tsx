/*
 * Draws the catalogue's featured app as a wide banner that is one button as a whole. `HeroTile`
 * supplies the icon on it and is exported, so it can stand on other pictures too.
 */
import { Star } from 'lucide-react'
import { YouTubeIcon } from '@/ui/brand/YouTubeIcon'
import { translateIfKnown } from '@/ui/translation/translate'
import { SceneBanner } from '../../banner/SceneBanner'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { AppTile } from '../../catalogue/AppTile'
import { useTranslation } from '../texts'

/** A large icon on a picture. */
export function HeroTile({ app }: { app: ActivityApp }) {
  // `featuredApp` in the catalogue prefers this same app, so the banner shows the YouTube mark
  // whenever the app is listed. Both branches use the same sizes and corners, which keeps the
  // layout alike for either.
  const isVideoSite = app.id === 'watch-together'
  if (!isVideoSite) return <AppTile app={app} className="size-15 rounded-tile md:size-20 md:rounded-2xl" />
  return (
    <span className="grid size-15 shrink-0 place-items-center rounded-tile bg-white md:size-20 md:rounded-2xl">
      <YouTubeIcon className="h-8 w-9 md:h-10 md:w-12" />
    </span>
  )
}

export function AppHero({ app, onOpen }: { app: ActivityApp; onOpen(): void }) {
  const { t } = useTranslation()
  // The text may shrink below the width of its words, which lets a long title be cut off instead
  // of widening the row; from `md` on it takes at most 44%, which leaves the rest of the picture
  // free.
  return (
    <button type="button" onClick={onOpen} className="block w-full rounded-xl text-left outline-offset-2">
      <SceneBanner picture={app.bannerImage} accentColor={app.accentColor} className="h-56 items-end gap-4 p-4 md:gap-5 md:p-6 md:pb-9">
        <HeroTile app={app} />
        <span className="min-w-0 md:max-w-[44%]">
          <span className="inline-flex items-center gap-1 rounded-sm bg-black/60 px-1.5 py-0.5 text-2xs font-bold tracking-wide">
            <Star aria-hidden className="size-3 fill-current" />
            {t('UNGGULAN')}
          </span>
          <span className="mt-1 block truncate text-xl/7 font-bold md:text-3xl">{app.title}</span>
          <span className="mt-0.5 line-clamp-2 text-sm text-white/85 md:text-base/5.5">{translateIfKnown(app.description, t)}</span>
        </span>
      </SceneBanner>
    </button>
  )
}
