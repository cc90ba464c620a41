/*
 * Measures cold starts of two screens under three conditions, each beside a bare copy of the same
 * screen. Every start gets a new reader, so nothing is cached, and `watchForUse` inside the page
 * marks the moment when the wanted element is there. `start` reads times and script sizes;
 * `workOfStart` makes a separate, traced start for the main thread's work, so tracing doesn't slow
 * the timed ones.
 */
import type { Page } from '@playwright/test'
import { type Row, saveBare, workBefore } from '../measuring'
import type { Place } from '../openPlace'

const turns = 8

/** A mobile line, and a processor four times slower. Latency in milliseconds, downloads in bytes a second. */
const phone = { name: ' on a phone', latency: 150, download: 200_000, slowdown: 4 }
/**
 * A download of -1 means no limit; 200,000 bytes a second is 1.6 Mbit.
 */
const ways = [
  { name: '', latency: 0, download: -1, slowdown: 1 },
  { name: ', each answer 150 ms later', latency: 150, download: -1, slowdown: 1 },
  phone,
]

declare global {
  interface Window {
    usableAt: number
  }
}

/** Notes when something that one can use stands on the screen. */
function watchForUse(selector: string): void {
  // Looks once a frame. The timeout lets the frame that holds the element get through before the
  // time is taken, since frame callbacks run ahead of painting.
  requestAnimationFrame(function look() {
    if (!document.querySelector(selector)) return void requestAnimationFrame(look)
    setTimeout(() => {
      // Three signs for three readers: `start` reads the time, the trace is cut at the mark, and
      // `open` waits for the console message.
      window.usableAt = performance.now()
      performance.mark('usable')
      console.log('usable')
    })
  })
}

/** In a browser that has never been here, until one can use the page. */
async function open(page: Page, address: string, selector: string): Promise<void> {
  // Has to be registered before `goto`, so that it runs ahead of the page's own scripts. The wait
  // for the message likewise begins before loading does.
  await page.addInitScript(watchForUse, selector)
  const usable = page.waitForEvent('console', (message) => message.text() === 'usable') // whatever looks into the page holds it up
  await page.goto(address, { waitUntil: 'commit' })
  await usable
}

/** How long it takes, when there was something to see, and the script that came until it could be used. */
async function start(place: Place, address: string, selector: string, { latency, download, slowdown }: typeof phone) {
  const { context, page } = await place.newReader()
  const devtools = await context.newCDPSession(page)
  // Line and processor are slowed before the address is opened, so the whole start feels them.
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', { offline: false, latency, downloadThroughput: download, uploadThroughput: -1 })
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  await open(page, address, selector)
  await page.waitForFunction(() => performance.getEntriesByName('first-contentful-paint').length > 0) // the browser tells it late
  const measured = await page.evaluate(() => {
    const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    // Files that finish after the page is usable are left out, so the size covers only what the
    // start had to wait for.
    const came = loads.filter(({ transferSize, responseEnd }) => transferSize > 0 && responseEnd <= window.usableAt) // not from the cache
    const scripts = came.filter(({ name }) => name.endsWith('.js'))
    const painted = performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? Number.NaN
    // `encodedBodySize` is the size as compressed for the line, here in units of 1,000 bytes.
    return { usable: window.usableAt, painted, size: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1_000 }
  })
  await context.close()
  return measured
}

/** What the page's main thread does meanwhile. */
async function workOfStart({ browser, newReader }: Place, address: string, selector: string) {
  // `newReader` is used here apart from its object, so it must work without `this`.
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
  for (const [what, address, selector, mostOnPhone, aim] of [
    ['the first screen', `${place.service.origin}/ai`, 'textarea', 2.5, 'at most 255'],
    ['the open channel', place.addressOf('satu'), '[role=log] article', 3, 'at most 370'],
  ] as const) {
    // A visit of its own, just to save the finished screen as the bare page; the timed starts
    // don't reuse its context.
    const { context, page } = await place.newReader()
    await page.goto(address)
    await page.locator(selector).first().waitFor()
    await page.waitForTimeout(1_000)
    const bareAddress = place.service.origin + (await saveBare(page, what.replaceAll(' ', '-')))
    await context.close()
    // Collects over all three ways: 3 × 8 turns make 24 sizes.
    const sizes: number[] = []
    for (const way of ways) {
      const started: Record<'own' | 'bare', Awaited<ReturnType<typeof start>>>[] = []
      for (let turn = 0; turn < turns; turn++) {
        // In turn: a busy moment meets both.
        started.push({ own: await start(place, address, selector, way), bare: await start(place, bareAddress, selector, way) })
      }
      const both = (figure: 'painted' | 'usable') => ({
        own: started.map(({ own }) => own[figure]),
        bare: started.map(({ bare }) => bare[figure]),
      })
      // Compares by identity, so `ways` has to hold the `phone` object itself and not a copy. Only
      // the phone's limit differs between the two screens.
      const most = way === phone ? mostOnPhone : 2.5
      rows.push({ measure: `Cold start to ${what}${way.name}`, aim: `at most ${most} × bare`, ...both('usable') })
      if (way === phone)
        rows.push({ measure: `First contentful paint of ${what}${way.name}`, aim: 'no later than bare', ...both('painted') })
      sizes.push(...started.map(({ own }) => own.size))
    }
    // One traced start for each side, so these rows show a single figure and no spread.
    const [own, bare] = [await workOfStart(place, address, selector), await workOfStart(place, bareAddress, selector)]
    for (const part of ['waiting', 'running', 'drawing', 'laying out'] as const) {
      rows.push({ measure: `Of a start to ${what}: ${part}`, aim: '', own: [own[part]], bare: [bare[part]] })
    }
    rows.push({ measure: `Compressed script before ${what}, KB`, aim, own: sizes })
  }
  return rows
}
