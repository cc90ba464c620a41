/*
 * Shows one recently opened app as a small tile with two separate actions, opening it and removing
 * it from the history; both are left to the parent.
 */
import { X } from 'lucide-react'
import { Tooltip } from '@/ui/Tooltip'
import { translateIfKnown } from '@/ui/translation/translate'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { AppTile } from '../../catalogue/AppTile'
import { useTranslation } from '../texts'

type RecentAppTileProps = { app: ActivityApp; onOpen(): void; onRemove(): void }

export function RecentAppTile({ app, onOpen, onRemove }: RecentAppTileProps) {
  const { t } = useTranslation()
  // An empty tagline gives way to the description as well as a missing one, which `??` would not
  // do.
  const words = translateIfKnown(app.tagline || app.description, t)
  const removeLabel = t('Hapus dari riwayat')
  // The two buttons are siblings, since one button may not contain another; the small one is only
  // placed over the corner. It is hidden by opacity alone, so the keyboard still reaches it, and
  // focus within the tile brings it into view. Touch screens have no hover and show it all the
  // time. Its spoken label adds the app's title, which tells the remove buttons of several tiles
  // apart.
  return (
    <li className="group relative w-30 shrink-0 md:w-32">
      <Tooltip label={`${app.title}: ${words}`} side="bottom" delay={150}>
        <button
          type="button"
          onClick={onOpen}
          className="flex w-full flex-col items-center gap-2 rounded-xl px-0.5 py-3 transition-colors outline-offset-[-2px] hover:bg-hover"
        >
          <AppTile app={app} className="size-16 rounded-tile" />
          <span className="w-full truncate text-center text-xs font-medium">{app.title}</span>
        </button>
      </Tooltip>
      <button
        type="button"
        title={removeLabel}
        aria-label={`${removeLabel}: ${app.title}`}
        onClick={onRemove}
        className="absolute top-1.5 right-5 grid size-5 touch-target place-items-center rounded-full border border-border bg-popover text-quiet opacity-0 transition-opacity group-focus-within:opacity-100 group-hover:opacity-100 hover:text-foreground pointer-coarse:opacity-100"
      >
        <X aria-hidden className="size-3" />
      </button>
    </li>
  )
}
