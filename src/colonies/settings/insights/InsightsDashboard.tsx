/*
 * Shows the insights at length in a dialog: three tiles on top, then the channels as a numbered
 * ranking, with two export buttons in the footer. It keeps no state and loads nothing. The parent
 * owns whether it is open, hands in the insights, and does the exporting when a button calls back.
 */
import { FileJson, FileSpreadsheet } from 'lucide-react'
import type { ColonyInsights } from '@/core/records'
import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { ScrollingText } from '@/ui/lists/ScrollingText'
import { useTranslation } from '../texts'
import { totalMessages } from './insightsFigures'

type InsightsDashboardProps = {
  isOpen: boolean
  /**
   * Called when the dialog asks to close. The parent must then set `isOpen` to false, as nothing
   * in here closes it.
   */
  onClose(): void
  colonyName: string
  /**
   * Must be there even while the dialog is closed, because the tiles are worked out on every
   * render.
   */
  insights: ColonyInsights
  /**
   * The export callbacks take no arguments and answer nothing, so choosing the data, building the
   * file and telling of a failure are up to the parent.
   */
  onExportJson(): void
  onExportCsv(): void
}

export function InsightsDashboard({ isOpen, onClose, colonyName, insights, onExportJson, onExportCsv }: InsightsDashboardProps) {
  const { t } = useTranslation()
  // The channels are shown in the order in which they come: the rank is just the index plus one,
  // and nothing here sorts by `messageCount`. The percentages are also printed as they arrive.
  const { overview, dailyActivity, channelBreakdown, peakHoursSummary } = insights
  // The message total is summed from the daily figures, so it covers exactly the days in
  // `dailyActivity`: days with 3, 0 and 5 messages give 8. An empty peak becomes `-`, so that its
  // tile isn't left blank. The labels are also the React keys and have to differ from each other.
  const tiles = [
    { label: t('Total Pesan Dikirim'), value: totalMessages(dailyActivity) },
    { label: t('Communicators Unik'), value: overview.communicators },
    { label: t('Waktu Aktif Puncak'), value: peakHoursSummary || '-' },
  ]
  return (
    <DialogShell
      open={isOpen}
      onOpenChange={(open) => open || onClose()}
      title={`${t('Dasbor Lengkap Colony Insights')} - ${colonyName}`}
      description={t('Tinjauan statistik menyeluruh, demografi pesan, dan pertumbuhan komunitas.')}
      className="sm:max-w-2xl"
      bodyClassName="flex flex-col overflow-hidden p-0"
      footer={
        <>
          <Button type="button" variant="secondary" onClick={onExportJson}>
            <FileJson aria-hidden />
            {t('Unduh JSON')}
          </Button>
          <Button type="button" onClick={onExportCsv}>
            <FileSpreadsheet aria-hidden />
            {t('Unduh CSV')}
          </Button>
        </>
      }
    >
      <ScrollingText label={t('Dasbor Lengkap Colony Insights')} className="px-5 py-4">
        <dl className="grid gap-2.5 sm:grid-cols-3">
          {tiles.map(({ label, value }) => (
            <div key={label} className="rounded-lg bg-press px-3.5 py-3">
              <dt className="text-xs text-quiet">{label}</dt>
              <dd className="mt-0.5 text-lg font-bold tabular-nums">{value}</dd>
            </div>
          ))}
        </dl>
        <h3 className="mt-5 font-semibold">{t('Peringkat Partisipasi Saluran Komunitas')}</h3>
        <ol className="mt-1 divide-y divide-line">
          {channelBreakdown.map(({ channelId, channelName, channelType, messageCount, percent }, index) => (
            <li key={channelId} className="flex items-center gap-3 py-2.5 text-sm">
              <span className="w-7 shrink-0 font-bold text-quiet tabular-nums">#{index + 1}</span>
              <span className="min-w-0 truncate font-medium">{channelName}</span>
              <span className="mr-auto shrink-0 rounded-sm bg-press px-1.25 text-3xs font-bold tracking-wide text-quiet uppercase">
                {channelType}
              </span>
              <span className="shrink-0 text-quiet tabular-nums">
                {messageCount} {t('pesan', { count: messageCount })}
              </span>
              <span className="w-10 shrink-0 text-right font-semibold tabular-nums">{percent}%</span>
            </li>
          ))}
        </ol>
      </ScrollingText>
    </DialogShell>
  )
}
