/*
 * Draws one catalogue activity as a button that launches it. The upper half shows the banner
 * picture or, without one, the app's icon on a gradient of its accent colour; the lower half
 * repeats the title beside a short text and the small tile. It keeps no state: the parent says
 * whether the app runs, which adds a ring, and a press on a running one calls onLaunch just the
 * same.
 */
import type { ActivityApp } from '@/activities/catalogue/ActivityApp'
import { AppTile } from '@/activities/catalogue/AppTile'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { translateIfKnown } from '@/ui/translation/translate'
import { useTranslation } from '../texts'

/**
 * Shared with InstalledAppCard, so that both kinds of card look alike in the picker; a change here
 * reaches both.
 */
export const pickerCard = 'group overflow-hidden rounded-xl border border-line bg-background text-left hover:border-border'

type ActivityPickerCardProps = { app: ActivityApp; isRunning: boolean; onLaunch(): void }

export function ActivityPickerCard({ app, isRunning, onLaunch }: ActivityPickerCardProps) {
  const { t } = useTranslation()
  const { icon: Icon, accentColor, bannerImage } = app
  // Also the picture's alt text, and the banner's caption when bannerTitle is missing or empty. A
  // bannerTitle is shown as it stands, without translation.
  const title = translateIfKnown(app.title, t)
  return (
    <button type="button" onClick={onLaunch} className={mergeClassNames(pickerCard, isRunning && 'ring-2 ring-link')}>
      <span
        className="relative block aspect-video overflow-hidden"
        style={{ background: `linear-gradient(135deg, ${accentColor}, color-mix(in srgb, ${accentColor} 35%, #000))` }}
      >
        {bannerImage ? (
          <img
            src={bannerImage}
            alt={title}
            loading="lazy"
            className="size-full object-cover transition-[scale] duration-300 motion-safe:group-hover:scale-104"
          />
        ) : (
          <Icon className="absolute inset-0 m-auto size-16 text-white opacity-25" />
        )}
        <span aria-hidden className="absolute inset-x-0 bottom-0 h-3/5 bg-linear-to-t from-black/75 to-transparent" />
        {app.isPromoted && (
          <span className="absolute top-2 right-2 rounded-sm bg-black/60 px-1.5 text-3xs font-bold tracking-wide text-white">
            {t('PROMOTED')}
          </span>
        )}
        <span className="absolute inset-x-3 bottom-2 truncate text-base font-bold text-white">{app.bannerTitle || title}</span>
      </span>
      <span className="flex items-center gap-2 p-3">
        <span className="min-w-0 flex-1">
          <span className="block truncate text-sm font-bold">{title}</span>
          <span className="block truncate text-xs text-quiet">{translateIfKnown(app.tagline || app.description, t)}</span>
        </span>
        <AppTile app={app} className="size-8 rounded-lg" />
      </span>
    </button>
  )
}
