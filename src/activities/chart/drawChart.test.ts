/*
 * Checks drawChart against a detached div: settings must be readable at the moment of insertion, a
 * second call must replace the first chart, and the remover must leave the container empty.
 */
import { expect, test, vi } from 'vitest'

// Static imports run before this line, hence the dynamic import after it.
vi.stubEnv('VITE_CHART_SCRIPT', 'https://charts.test/embed.js')
const { drawChart } = await import('./drawChart')

test('the script finds its settings when it enters the page, and a second chart replaces the first', () => {
  const container = document.createElement('div')
  const seen: string[] = []
  const enter = container.replaceChildren.bind(container)
  // Reads each script before the real replaceChildren runs.
  vi.spyOn(container, 'replaceChildren').mockImplementation((...nodes) => {
    for (const node of nodes) if (node instanceof HTMLScriptElement) seen.push(JSON.parse(node.text).symbol)
    enter(...nodes)
  })
  drawChart(container, 'BINANCE:BTCUSDT', 'D', () => {})
  const remove = drawChart(container, 'NASDAQ:NVDA', 'D', () => {})
  expect(seen).toEqual(['BINANCE:BTCUSDT', 'NASDAQ:NVDA'])
  expect(container.querySelectorAll('script')).toHaveLength(1)
  expect(container.querySelector('script')?.src).toBe('https://charts.test/embed.js')
  remove()
  expect(container.childElementCount).toBe(0)
})
