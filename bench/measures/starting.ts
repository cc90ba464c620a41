import type { Page } from '@playwright/test'
import { type Row, saveBare, workBefore } from '../measuring'
import type { Place } from '../openPlace'

const turns = 8
const delay = 150 // milliseconds that each answer takes longer

declare global {
  interface Window {
    usableAt: number
  }
}

/** Notes when something that one can use stands on the screen. */
function watchForUse(selector: string): void {
  requestAnimationFrame(function look() {
    if (!document.querySelector(selector)) return void requestAnimationFrame(look)
    setTimeout(() => {
      window.usableAt = performance.now()
      performance.mark('usable')
      console.log('usable')
    })
  })
}

/** In a browser that has never been here, until one can use the page. */
async function open(page: Page, address: string, selector: string): Promise<void> {
  await page.addInitScript(watchForUse, selector)
  const usable = page.waitForEvent('console', (message) => message.text() === 'usable') // whatever looks into the page holds it up
  await page.goto(address, { waitUntil: 'commit' })
  await usable
}

/** How long it takes, and the script that came until then. */
async function start(place: Place, address: string, selector: string, latency: number) {
  const { context, page } = await place.newReader()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', { offline: false, latency, downloadThroughput: -1, uploadThroughput: -1 })
  await open(page, address, selector)
  const measured = await page.evaluate(() => {
    const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    const scripts = loads.filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd <= window.usableAt)
    return { time: window.usableAt, size: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1_000 }
  })
  await context.close()
  return measured
}

/** What the page's main thread does meanwhile. */
async function workOfStart({ browser, newReader }: Place, address: string, selector: string) {
  const { context, page } = await newReader()
  await browser.startTracing(page, {
    categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline', 'blink.user_timing'],
  })
  await open(page, address, selector)
  const work = workBefore('usable', await browser.stopTracing())
  await context.close()
  return work
}

export async function starting(place: Place): Promise<Row[]> {
  const rows: Row[] = []
  for (const [what, address, selector, aim] of [
    ['the first screen', `${place.service.origin}/ai`, 'textarea', 'at most 255'],
    ['the open channel', place.addressOf('satu'), '[role=log] article', ''],
  ] as const) {
    const { context, page } = await place.newReader()
    await page.goto(address)
    await page.locator(selector).first().waitFor()
    await page.waitForTimeout(1_000)
    const bareAddress = await saveBare(page, what.replaceAll(' ', '-'))
    await context.close()
    const sizes: number[] = []
    for (const latency of [0, delay]) {
      const [own, bare]: [number[], number[]] = [[], []]
      for (let turn = 0; turn < turns; turn++) {
        const { time, size } = await start(place, address, selector, latency)
        own.push(time)
        sizes.push(size)
        bare.push((await start(place, place.service.origin + bareAddress, selector, latency)).time) // in turn: a busy moment meets both
      }
      const line = latency > 0 ? `, each answer ${latency} ms later` : ''
      rows.push({ measure: `Cold start to ${what}${line}`, aim: 'at most 2.5 × bare', own, bare })
    }
    const [own, bare] = [
      await workOfStart(place, address, selector),
      await workOfStart(place, place.service.origin + bareAddress, selector),
    ]
    for (const part of ['waiting', 'running', 'drawing', 'laying out'] as const) {
      rows.push({ measure: `Of a start to ${what}: ${part}`, aim: '', own: [own[part]], bare: [bare[part]] })
    }
    rows.push({ measure: `Compressed script before ${what}, KB`, aim, own: sizes })
  }
  return rows
}
