/*
 * Shows a colony's activity for a chosen number of days, with a refresh and exports as CSV or
 * JSON. The chosen range goes to useInsights, and what comes back decides the view: loading, a
 * message that the service is silent, an empty state, or the figures and charts. Both exports work
 * on the insights on screen and share one way of reporting success or failure. The full dashboard
 * gets the same insights and the same export handlers.
 */
import { ChartColumn, Download, RefreshCw } from 'lucide-react'
import { useState } from 'react'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { EmptyState } from '@/ui/page/EmptyState'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import type { SectionProps } from '../SectionProps'
import { useTranslation } from '../texts'
import { ChannelRanking } from './ChannelRanking'
import { DailyChart } from './DailyChart'
import { EngagementScore } from './EngagementScore'
import { download, insightsCsv, insightsJson } from './exportInsights'
import { HourlyChart } from './HourlyChart'
import { InsightsDashboard } from './InsightsDashboard'
import { InsightsLoading } from './InsightsLoading'
import { hasData, type Range, ranges } from './insightsFigures'
import { KeyFigures } from './KeyFigures'
import { useInsights } from './useInsights'

export function ColonyInsightsSection({ activeColony: colony }: SectionProps) {
  const { t } = useTranslation()
  const [range, setRange] = useState<Range>(30)
  const [isDashboardOpen, setIsDashboardOpen] = useState(false)
  // Set by each export attempt and by nothing else, so the message stays through a change of range
  // until an export succeeds.
  const [hasFailed, setHasFailed] = useState(false)
  // insights is undefined as long as there is nothing to show. isSilent can be true beside
  // existing insights: after a failed refresh the old figures stay and the message appears above
  // them.
  const { insights, isSilent, isRefreshing, refresh } = useInsights(colony.id, range)
  // Keeps "no answer yet" apart from "an answer without activity". Both disable the export, but
  // just the second leads to the empty state.
  const isFilled = insights !== undefined && hasData(insights)

  // Returns a click handler, so nothing is exported during rendering. download receives the
  // function and not a finished file, which leaves the making of the file to the click as well.
  const exportAs = (makeFile: () => ReturnType<typeof insightsCsv>, notice: string) => () => {
    const isTaken = download(makeFile)
    // Written on success too, which clears the message of an earlier failure. A failure is told
    // twice: in a toast that passes and in a line that stays on the page.
    setHasFailed(!isTaken)
    if (isTaken) toast.success(notice)
    else toast.error(t('Gagal mengekspor laporan.'))
  }
  // Undefined until there are insights. Afterwards the handler holds those of the same render, so
  // the file matches the figures the person is looking at.
  const exportCsv = insights && exportAs(() => insightsCsv(colony.name, insights), t('Laporan aktivitas berhasil diekspor (CSV)! 📊'))
  // Takes the range too, which becomes part of the file name: 14 days give a name ending in
  // "-14d.json". This export is offered in the dashboard, while the button in the header writes
  // the CSV.
  const exportJson =
    insights && exportAs(() => insightsJson(colony.name, insights, range), t('Laporan Colony Insights berhasil diekspor (JSON)! 📁'))

  // Tabs deal in strings, so '7' is looked up among the ranges to get the number 7 back, and a
  // value that matches none falls back to 30. There is one panel for all tabs: its value follows
  // the range, so it is the open one whichever tab is chosen. Testing exportCsv and exportJson
  // again before the charts tells the type checker that the dashboard gets real handlers.
  return (
    <Tabs
      value={String(range)}
      onValueChange={(value) => setRange(ranges.find((days) => String(days) === value) ?? 30)}
      className="max-w-5xl gap-4"
    >
      <header className="flex flex-wrap items-end justify-between gap-x-6 gap-y-3">
        <div className="max-w-prose">
          <h3 className="text-lg font-bold">{t('Wawasan Colony & Analitik Anggota')}</h3>
          <p className="mt-1 text-sm text-pretty text-quiet">
            {t('Pantau keaktifan anggota, tren percakapan harian, saluran paling ramai, serta retensi komunitas.')}{' '}
            {t('Pesan di utas dan forum tidak dihitung.')}
          </p>
        </div>
        <div className="flex items-center gap-2">
          <TabsList>
            {ranges.map((days) => (
              <TabsTrigger key={days} value={String(days)}>
                {days} {t('Hari')}
              </TabsTrigger>
            ))}
          </TabsList>
          <IconButton
            icon={RefreshCw}
            label={t('Segarkan data')}
            disabled={isRefreshing}
            iconClassName={mergeClassNames(isRefreshing && 'animate-spin')}
            onClick={refresh}
          />
          <Button
            type="button"
            variant="secondary"
            title={t('Ekspor CSV')}
            disabled={!isFilled}
            className="hidden sm:inline-flex"
            onClick={exportCsv}
          >
            <Download aria-hidden />
            {t('Ekspor')}
          </Button>
        </div>
      </header>
      <TabsContent value={String(range)} className="mt-0 space-y-4">
        <FormProblem text={hasFailed ? t('Gagal mengekspor laporan.') : ''} />
        <FormProblem text={isSilent ? t('Layanan tidak menjawab. Periksa koneksi Anda, lalu coba lagi.') : ''} />
        {!insights && !isSilent && <InsightsLoading />}
        {insights && !isFilled && (
          <EmptyState
            icon={<ChartColumn aria-hidden />}
            title={t('Belum ada data analitik')}
            description={t(
              'Aktivitas percakapan, retensi anggota, dan statistik saluran akan muncul secara otomatis setelah anggota mulai berinteraksi di colony ini.',
            )}
            action={
              <Button type="button" variant="secondary" disabled={isRefreshing} onClick={refresh}>
                <RefreshCw aria-hidden className={mergeClassNames(isRefreshing && 'animate-spin')} />
                {t('Segarkan Analitik')}
              </Button>
            }
          />
        )}
        {insights && isFilled && exportCsv && exportJson && (
          <>
            <KeyFigures overview={insights.overview} />
            <EngagementScore score={insights.overview.engagementScore}>
              <Button type="button" variant="secondary" onClick={() => setIsDashboardOpen(true)}>
                {t('Buka Dasbor Lengkap')}
              </Button>
            </EngagementScore>
            <DailyChart days={insights.dailyActivity} range={range} />
            <div className="grid gap-4 lg:grid-cols-2">
              <HourlyChart hours={insights.hourlyDistribution} peak={insights.peakHoursSummary} />
              <ChannelRanking channels={insights.channelBreakdown} />
            </div>
            <InsightsDashboard
              isOpen={isDashboardOpen}
              onClose={() => setIsDashboardOpen(false)}
              colonyName={colony.name}
              insights={insights}
              onExportJson={exportJson}
              onExportCsv={exportCsv}
            />
          </>
        )}
      </TabsContent>
    </Tabs>
  )
}
