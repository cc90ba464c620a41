/*
 * Shows a name with the places used and left; the rest never falls below zero, so 50 of 48 leaves
 * 0, and without a count only the name appears.
 */
import { useTranslation } from '../texts'

/** `count` is missing while nobody knows it. */
export function SlotCount({ name, count, limit }: { name: string; count: number | undefined; limit: number }) {
  const { t } = useTranslation()
  return (
    <div className="mt-5 mb-1 flex items-baseline justify-between text-xs text-quiet tabular-nums">
      <h4 className="text-sm font-semibold text-foreground">
        {name} {count !== undefined && <span className="font-normal text-quiet">{`(${count}/${limit})`}</span>}
      </h4>
      {count !== undefined && <span>{t('Sisa {{count}} tempat', { count: Math.max(0, limit - count) })}</span>}
    </div>
  )
}
