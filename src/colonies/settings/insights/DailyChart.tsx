/*
 * Draws messages per day as columns, with the average above them and three dates below. The parent
 * passes the days in. The figures come from insightsFigures, ColumnChart lays out the columns, and
 * the FigureTable inside it repeats the numbers as text. The one piece of state is the date being
 * pointed at: ColumnChart gets its setter, and the matching day is then written out beside the
 * title.
 */
import { useState } from 'react'
import type { ColonyInsights } from '@/core/records'
import { showDate } from '@/ui/translation/dates'
import { useTranslation } from '../texts'
import { ColumnChart } from './ColumnChart'
import { FigureTable } from './FigureTable'
import { averagePerDay, dayHeights } from './insightsFigures'

type DailyChartProps = { days: ColonyInsights['dailyActivity']; range: number }

export function DailyChart({ days, range }: DailyChartProps) {
  const { t } = useTranslation()
  // Holds the date and not the day itself, so new `days` can't leave old figures on display: a
  // date that is no longer among them finds nothing and the line goes blank.
  const [hoveredDate, setHoveredDate] = useState<string | null>(null)
  const hovered = days.find(({ date }) => date === hoveredDate)
  // Runs parallel to `days`: the height at an index belongs to the day at that index, so neither
  // list may be sorted or filtered alone.
  const heights = dayHeights(days)
  // Takes undefined because `days[0]`, the middle day and `days.at(-1)` don't exist in an empty
  // list. Under the chart a word such as `Tengah` then replaces an empty text. With 7 days the
  // middle is index 3, the fourth day.
  const showDay = (day?: { date: string }) => showDate(day?.date, 'D MMM', t)
  const title = t('Tren Aktivitas Pesan & Percakapan Harian')
  return (
    <section className="rounded-xl border border-line bg-card p-4">
      <div className="flex flex-wrap items-start justify-between gap-x-4 gap-y-1">
        <div>
          <h4 className="font-semibold">{title}</h4>
          <p className="text-xs/4.5 text-quiet">
            {t('Rata-rata')} <strong className="text-foreground tabular-nums">{averagePerDay(days)}</strong>{' '}
            <span>{`${t('pesan / hari selama')} ${range} ${t('hari terakhir')}`}</span>
          </p>
        </div>
        {/* Keeps its height, so that nothing jumps when somebody points at a day. */}
        <p aria-hidden className="min-h-6 text-xs/6 text-quiet tabular-nums">
          {hovered && (
            <span>
              <span>{showDay(hovered)}</span>: <strong className="text-foreground">{hovered.messages}</strong>{' '}
              <span>{`${t('pesan', { count: hovered.messages })} (${hovered.activeMembers} ${t('penulis')})`}</span>
            </span>
          )}
        </p>
      </div>
      <ColumnChart
        className="mt-7 h-40"
        onPoint={setHoveredDate}
        columns={days.map(({ date, messages }, index) => ({
          id: date,
          height: heights[index] ?? 0,
          figure: `${messages} ${t('pesan', { count: messages })}`,
          isEmpty: messages === 0,
        }))}
      >
        <FigureTable
          caption={title}
          head={[t('Tanggal'), t('Pesan'), t('Anggota aktif'), t('Menit suara')]}
          rows={days.map(({ date, messages, activeMembers, voiceMinutes }) => [date, messages, activeMembers, voiceMinutes])}
        />
      </ColumnChart>
      <p aria-hidden className="mt-1.5 flex justify-between text-xs text-quiet tabular-nums">
        <span>{showDay(days[0]) || t('Awal Periode')}</span>
        <span>{showDay(days[Math.floor(days.length / 2)]) || t('Tengah')}</span>
        <span>{showDay(days.at(-1)) || t('Hari Ini')}</span>
      </p>
    </section>
  )
}
