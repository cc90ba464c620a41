/*
 * Shows the one colony put forward on a profile, with a button to remove it. The button only calls
 * onRemove; changing the stored widgets is up to the parent.
 */
import { useTranslation } from '../editor/texts'
import { ColonyPicture } from './ColonyPicture'
import type { FeaturedColony } from './profileWidgets'
import { RemoveWidget, widgetGround } from './WidgetCard'

type FeaturedColonyCardProps = { colony: FeaturedColony; onRemove(): void }

/**
 * Draws from the name and icon held in the widget itself, so no colony record is needed here.
 */
export function FeaturedColonyCard({ colony: { colonyName, icon }, onRemove }: FeaturedColonyCardProps) {
  const { t } = useTranslation()
  return (
    <section className={`${widgetGround} flex items-center gap-3`}>
      <ColonyPicture name={colonyName} url={icon} className="size-10" />
      <div className="min-w-0 flex-1">
        <p className="text-xs text-quiet">{t('Komunitas Unggulan')}</p>
        <h4 className="truncate text-sm font-semibold">{colonyName}</h4>
      </div>
      <RemoveWidget onClick={onRemove} />
    </section>
  )
}
