/*
 * Shows one app of the catalogue as a single large button that hands the app itself to
 * `onOpenDetail`, with title and icon laid over its picture.
 */
import { CARD_STYLES } from '@/ui/tokens'
import { translateIfKnown } from '@/ui/translation/translate'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { AppTile } from '../../catalogue/AppTile'
import { categoryLabel } from '../activityCategories'
import { useTranslation } from '../texts'
import { AppPicture } from './AppPicture'

export function AppCard({ app, onOpenDetail }: { app: ActivityApp; onOpenDetail(app: ActivityApp): void }) {
  const { t } = useTranslation()
  // Spans throughout, since a button may not hold block elements such as a div. The icon hangs
  // over the picture's lower edge, and the title has to keep clear of it: on narrow screens by its
  // bottom padding, from `md` on by its right one, where 16 units outdo the icon's 10 and its
  // distance of 3.
  return (
    <button
      type="button"
      onClick={() => onOpenDetail(app)}
      className={`${CARD_STYLES.CARD_INTERACTIVE} justify-start! overflow-hidden text-left`}
    >
      <span className="relative block w-full">
        <AppPicture app={app} />
        <span className="absolute inset-x-0 bottom-0 truncate bg-linear-to-t from-black/85 to-transparent px-3 pt-10 pb-7.5 text-sm font-semibold text-white md:pr-16 md:pb-2.5">
          {app.title}
        </span>
        <AppTile app={app} className="absolute right-3 -bottom-4 size-10 rounded-lg ring-4 ring-card" />
      </span>
      <span className="block p-3 pt-2.5">
        <span className="block text-xs text-quiet">{t(categoryLabel(app.category))}</span>
        <span className="mt-1.5 line-clamp-2 text-xs/4.5 text-soft">{translateIfKnown(app.description, t)}</span>
      </span>
    </button>
  )
}
