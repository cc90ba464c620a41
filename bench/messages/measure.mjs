// What a key pressed beside the message list costs, and what a new message costs, against a bare page with the same rows.
//   node bench/messages/measure.mjs [number of messages ...]
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { chromium } from '@playwright/test'
import { build, loadConfigFromFile, preview } from 'vite'

const root = fileURLToPath(new URL('../..', import.meta.url))
/**
 * Loaded for the browser's path, so that this bench starts the Chromium that the Playwright
 * configuration names.
 */
const playwright = await loadConfigFromFile({}, join(root, 'playwright.config.ts'))
const outDir = mkdtempSync(join(tmpdir(), 'quorvane-bench-'))
const counts = process.argv.slice(2).map(Number)
/**
 * Must stay within the 200 rows that the bare page holds ready for addMessage.
 */
const turns = 80

const pages = ['index', 'bare'].map((name) => join(root, `bench/messages/${name}.html`))
await build({ root, logLevel: 'error', build: { outDir, emptyOutDir: true, rolldownOptions: { input: pages } } })
/**
 * Port 0 lets the system choose a free port, so the address has to be read from resolvedUrls.
 */
const server = await preview({ root, build: { outDir }, preview: { port: 0 }, logLevel: 'error' })
const browser = await chromium.launch({ executablePath: playwright.config.use.launchOptions.executablePath })

/** Milliseconds of work that the page does for one turn, up to the frame that shows it. Waiting doesn't count, so a busy machine changes little. */
async function measure(name, count) {
  const page = await browser.newPage({ viewport: { width: 1440, height: 900 } })
  await page.goto(`${server.resolvedUrls.local[0]}bench/messages/${name}.html?count=${count}`, { timeout: 120_000 })
  await page.locator('article').last().waitFor()
  // Lets the work of starting up settle, so that it isn't charged to the first turns.
  await page.waitForTimeout(1000)
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  const workSoFar = async () =>
    (await devtools.send('Performance.getMetrics')).metrics.find((one) => one.name === 'TaskDuration').value * 1000

  const figures = {}
  // Keys come first, while the list still has its initial length; the messages then add 80 rows.
  for (const act of ['key', 'message']) {
    const before = await workSoFar()
    await page.evaluate(
      async ([act, turns]) => {
        // execCommand writes into whatever has the focus.
        document.querySelector('textarea').focus()
        // The turns run inside the page, so no call from outside has to be handled between them.
        for (let turn = 0; turn < turns; turn++) {
          // Inserting text this way fires an input event, so React's onChange runs as it does for
          // a typed key.
          if (act === 'key') document.execCommand('insertText', false, 'a')
          else window.addMessage()
          // The timeout is set within the frame's callback and runs after it, so the layout and
          // paint of that frame can count too.
          await new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
        }
      },
      [act, turns],
    )
    // An average: 400 ms of work over 80 turns gives 5 ms.
    figures[act] = ((await workSoFar()) - before) / turns
  }
  await page.close()
  return figures
}

const rows = []
for (const count of counts.length > 0 ? counts : [50, 5000, 20000]) {
  // One page after the other, so that the two never compete for the processor.
  const [bare, list] = [await measure('bare', count), await measure('index', count)]
  for (const act of ['key', 'message']) {
    rows.push({
      messages: count,
      what: act,
      'bare page, ms': bare[act].toFixed(1),
      'list, ms': list[act].toFixed(1),
      ratio: (list[act] / bare[act]).toFixed(2),
    })
  }
}
console.table(rows)

await browser.close()
await server.close()
rmSync(outDir, { recursive: true, force: true })
