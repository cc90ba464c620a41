import { settings } from '@/core/settings'

/**
 * Lets the charting service's own script draw into an element. The script reads its settings from its own body, so they
 * stand there before it enters the page. Answers how to take the chart away again.
 */
export function drawChart(container: HTMLElement, symbol: string, interval: string, onFailure: () => void): () => void {
  const chart = document.createElement('div')
  chart.className = 'tradingview-widget-container__widget size-full'
  const script = document.createElement('script')
  script.async = true
  script.src = settings.charts.script
  script.addEventListener('error', onFailure)
  script.textContent = JSON.stringify({
    autosize: true,
    symbol,
    interval,
    timezone: 'Asia/Jakarta',
    theme: 'dark',
    style: '1',
    locale: document.documentElement.lang || 'id',
    enable_publishing: false,
    allow_symbol_change: true,
    calendar: false,
    support_host: settings.charts.site,
    hide_side_toolbar: false,
    withdateranges: true,
    hide_volume: false,
    details: true,
    hotlist: true,
    show_popup_button: true,
    popup_width: '1000',
    popup_height: '650',
    backgroundColor: 'rgba(19, 23, 34, 1)',
    gridColor: 'rgba(42, 46, 57, 0.4)',
  })
  container.replaceChildren(chart, script)
  return () => container.replaceChildren()
}
