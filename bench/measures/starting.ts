import { type Row, saveBare } from '../measuring'
import type { Place } from '../openPlace'

const turns = 8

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
    })
  })
}

/** Each time in a browser that has never been here. */
async function start(place: Place, address: string, selector: string) {
  const times: number[] = []
  const sizes: number[] = []
  for (let turn = 0; turn < turns; turn++) {
    const { context, page } = await place.newReader()
    await page.addInitScript(watchForUse, selector)
    await page.goto(address)
    await page.waitForFunction(() => window.usableAt > 0)
    times.push(await page.evaluate(() => window.usableAt))
    const received = await page.evaluate(() => {
      const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
      const scripts = loads.filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd <= window.usableAt)
      return scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0)
    })
    sizes.push(received / 1_000)
    await context.close()
  }
  return { times, sizes }
}

export async function starting(place: Place): Promise<Row[]> {
  const rows: Row[] = []
  for (const [what, address, selector, aim] of [
    ['the first screen', `${place.service.origin}/ai`, 'textarea', 'at most 250'],
    ['the open channel', place.addressOf('satu'), '[role=log] article', ''],
  ] as const) {
    const { context, page } = await place.newReader()
    await page.goto(address)
    await page.locator(selector).first().waitFor()
    await page.waitForTimeout(1_000)
    const bareAddress = await saveBare(page, what.replaceAll(' ', '-'))
    await context.close()
    const own = await start(place, address, selector)
    const bare = await start(place, place.service.origin + bareAddress, selector)
    rows.push({ measure: `Cold start to ${what}`, aim: '', own: own.times, bare: bare.times })
    rows.push({ measure: `Compressed script before ${what}, KB`, aim, own: own.sizes })
  }
  return rows
}
