/*
 * Draws a small card for another app, with its picture, title, category and two lines of
 * description, and calls onSelect when clicked.
 */
import { CARD_STYLES } from '@/ui/tokens'
import { translateIfKnown } from '@/ui/translation/translate'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { AppTile } from '../../catalogue/AppTile'
import { categoryLabel } from '../activityCategories'
import { AppPicture } from '../catalog/AppPicture'
import { useTranslation } from '../texts'

/**
 * The whole card is one button, so its inner boxes are spans set to block: HTML allows no div
 * inside a button. The tile hangs over the picture's lower edge, and the larger top padding of the
 * text below leaves room for it.
 */
export function OtherAppCard({ app, onSelect }: { app: ActivityApp; onSelect(): void }) {
  const { t } = useTranslation()
  return (
    <button type="button" onClick={onSelect} className={`${CARD_STYLES.CARD_INTERACTIVE} justify-start! overflow-hidden text-left`}>
      <span className="relative block w-full">
        <AppPicture app={app} />
        <AppTile app={app} className="absolute -bottom-4 left-3 size-10 rounded-lg ring-4 ring-card" />
      </span>
      <span className="block w-full p-3 pt-6">
        <span className="block truncate text-sm font-semibold">{app.title}</span>
        <span className="block text-xs text-quiet">{t(categoryLabel(app.category))}</span>
        <span className="mt-1.5 line-clamp-2 text-xs/4.5 text-soft">{translateIfKnown(app.description, t)}</span>
      </span>
    </button>
  )
}
