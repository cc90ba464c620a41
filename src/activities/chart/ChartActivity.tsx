/*
 * Shows one charting-service chart and swaps in a plain notice when it can't be drawn. The chosen
 * asset and a retry counter drive one effect, which hands the container to drawChart and returns
 * its remover, so React clears the old chart before the next is drawn. Channel events change the
 * asset; a script error sets the failure flag, which hides the container and shows the notice.
 */
import { ChartCandlestick } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import { settings } from '@/core/settings'
import { isRecord } from '@/core/shapes'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/page/EmptyState'
import type { ActivityPaneProps } from '../ActivityPaneProps'
import { useTranslation } from '../texts'
import { useActivityEvents } from '../useActivityEvents'
import { useActivityNotice } from '../useActivityNotice'
import { chartAssets, chartIntervals } from './chartAssets'
import { drawChart } from './drawChart'

/** The charting service's chart. Somebody else's choice of what it shows changes it here too. */
export function ChartActivity({ channel }: ActivityPaneProps) {
  const { t } = useTranslation()
  const { notice, tell } = useActivityNotice()
  const [{ tvSymbol }, setAsset] = useState(chartAssets[0])
  const [attempt, setAttempt] = useState(0)
  // With no script configured there is nothing to wait for, so the notice stands from the first
  // render and offers no retry.
  const [hasFailed, setHasFailed] = useState(settings.charts.script === '')
  const container = useRef<HTMLDivElement>(null)

  useActivityEvents(channel.id, {
    TV_ASSET_CHANGE({ asset }) {
      // An asset that is no record, or whose tvSymbol isn't in the list, finds nothing, and the
      // event is dropped.
      const next = chartAssets.find((known) => isRecord(asset) && known.tvSymbol === asset.tvSymbol)
      if (!next) return
      setAsset(next)
      tell(t('Pasangan aset dialihkan ke {{symbol}}', { symbol: next.symbol }))
    },
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt draws anew
  useEffect(() => {
    if (!container.current || !settings.charts.script) return
    return drawChart(container.current, tvSymbol, chartIntervals['1D'], () => setHasFailed(true))
  }, [tvSymbol, attempt])

  // The symbol is still the same after a failure, so the raised counter is what makes the effect
  // run again.
  const retry = () => {
    setHasFailed(false)
    setAttempt(attempt + 1)
  }
  return (
    <div className="relative flex min-h-0 flex-1 flex-col">
      <div ref={container} className="tradingview-widget-container min-h-0 flex-1 bg-[#131722]" hidden={hasFailed} />
      {hasFailed && (
        <EmptyState
          role="alert"
          className="flex-1"
          icon={<ChartCandlestick aria-hidden />}
          title={t('Grafik tidak dapat dimuat')}
          description={t(
            settings.charts.script
              ? 'Situs grafiknya sedang terganggu, atau koneksi Anda terputus.'
              : 'Layanan grafik belum diatur di sini.',
          )}
          action={
            settings.charts.script && (
              <Button type="button" variant="secondary" onClick={retry}>
                {t('Coba lagi')}
              </Button>
            )
          }
        />
      )}
      {notice}
    </div>
  )
}
