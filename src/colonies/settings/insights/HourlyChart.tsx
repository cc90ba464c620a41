/*
 * Draws how messages are spread over the hours of a day and stresses the columns within the peak.
 * The peak arrives as text and serves twice: as the badge, and as input to isInPeak for each
 * column. Heights come from hourHeights, and a FigureTable carries the same counts as text.
 */
import type { ColonyInsights } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { useTranslation } from '../texts'
import { ColumnChart } from './ColumnChart'
import { FigureTable } from './FigureTable'
import { hourHeights, isInPeak } from './insightsFigures'

/**
 * An empty `peak` shows as `-` in the badge and marks no column, as no hour can be read from it.
 */
type HourlyChartProps = { hours: ColonyInsights['hourlyDistribution']; peak: string }

/**
 * Fixed labels, not derived from `hours`. They are spread evenly across the width, so they fit a
 * list that runs from 00:00 to 23:00 in order.
 */
const marks = ['00:00', '06:00', '12:00', '18:00', '23:00']

export function HourlyChart({ hours, peak }: HourlyChartProps) {
  const { t } = useTranslation()
  // Matched to `hours` by index, so both must keep the same order.
  const heights = hourHeights(hours)
  return (
    <section className="flex flex-col rounded-xl border border-line bg-card p-4">
      <div className="flex flex-wrap items-center justify-between gap-2">
        <h4 className="font-semibold">{t('Jam Puncak Komunitas')}</h4>
        <Badge variant="info" className="tabular-nums">
          {peak || '-'}
        </Badge>
      </div>
      <p className="mt-0.5 text-xs/4.5 text-pretty text-quiet">{t('Distribusi pesan berdasarkan jam dalam 24 jam.')}</p>
      <ColumnChart
        className="mt-8 min-h-32 flex-1"
        columns={hours.map((entry, index) => ({
          id: entry.hourLabel,
          height: heights[index] ?? 0,
          figure: `${entry.hourLabel}: ${entry.count} ${t('pesan', entry)}`,
          isStrong: isInPeak(entry, peak),
          isEmpty: entry.count === 0,
        }))}
      >
        <FigureTable
          caption={t('Jam Puncak Komunitas')}
          head={[t('Jam'), t('Pesan')]}
          rows={hours.map(({ hourLabel, count }) => [hourLabel, count])}
        />
      </ColumnChart>
      <p aria-hidden className="mt-1.5 flex justify-between text-xs text-quiet tabular-nums">
        {marks.map((mark) => (
          <span key={mark}>{mark}</span>
        ))}
      </p>
    </section>
  )
}
