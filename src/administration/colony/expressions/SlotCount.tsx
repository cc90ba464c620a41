import { useTranslation } from '../texts'

export function SlotCount({ name, count, limit }: { name: string; count: number; limit: number }) {
  const { t } = useTranslation()
  return (
    <div className="mt-5 mb-1 flex items-baseline justify-between text-xs text-quiet tabular-nums">
      <h4 className="text-sm font-semibold text-foreground">
        {name} <span className="font-normal text-quiet">{`(${count}/${limit})`}</span>
      </h4>
      <span>{t('Sisa {{count}} tempat', { count: Math.max(0, limit - count) })}</span>
    </div>
  )
}
