import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Browser, Page } from '@playwright/test'

/** One line of the table: the figures of every turn, in milliseconds unless the name says otherwise. */
export type Row = { measure: string; aim: string; own: number[]; bare?: number[] }

export const composerOf = (page: Page) => page.getByRole('textbox', { name: '#' }).first()

/** When the page has drawn whatever it has to draw now. */
export const painted = (page: Page) => page.evaluate(() => new Promise<void>((done) => requestAnimationFrame(() => setTimeout(done))))

/** Work of the page's main thread so far. Waiting doesn't count, so a busy machine changes little. */
export async function workClock(page: Page): Promise<() => Promise<number>> {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics')
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
  }
}

/** The work that each turn makes, up to the frame that shows it. */
export async function workOfTurns(page: Page, turns: number, act: (turn: number) => Promise<unknown>): Promise<number[]> {
  const work = await workClock(page)
  const costs: number[] = []
  for (let turn = 0; turn < turns; turn++) {
    const before = await work()
    await act(turn)
    await painted(page)
    costs.push((await work()) - before)
  }
  return costs
}

declare global {
  interface Window {
    frameTimes: number[]
  }
}

function watchFrames(): void {
  let last = performance.now()
  window.frameTimes = []
  requestAnimationFrame(function next() {
    const now = performance.now()
    window.frameTimes.push(now - last)
    last = now
    requestAnimationFrame(next)
  })
}

type TraceEvent = {
  name: string
  pid: number
  tid: number
  ts: number
  dur?: number
  tdur?: number
  args?: { data?: { documentLoaderURL?: string } }
}

/**
 * What the page's main thread worked for each frame. A frame may come late although the page had little to do: when the
 * browser gives memory back, a virtual machine halts all its threads.
 */
function workOfFrames(trace: Buffer): number[] {
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(trace.toString())
  const frames = traceEvents.filter(({ name }) => name === 'FireAnimationFrame').sort((a, b) => a.ts - b.ts)
  const [{ pid, tid } = { pid: 0, tid: 0 }] = frames
  const tasks = traceEvents
    .filter((event) => event.name === 'RunTask' && event.pid === pid && event.tid === tid)
    .sort((a, b) => a.ts - b.ts)
  const costs: number[] = []
  let work = 0
  let next = 0
  for (const { ts, dur = 0, tdur = 0 } of tasks) {
    work += tdur / 1000
    const isFrame = (frames[next]?.ts ?? Number.POSITIVE_INFINITY) < ts + dur
    if (!isFrame) continue
    costs.push(work)
    work = 0
    while ((frames[next]?.ts ?? Number.POSITIVE_INFINITY) < ts + dur) next++
  }
  return costs
}

/** The time from frame to frame while something happens, and the work for each of them. */
export async function framesWhile(browser: Browser, page: Page, act: () => Promise<void>): Promise<{ frames: number[]; work: number[] }> {
  await page.evaluate(watchFrames)
  await browser.startTracing(page, { categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] })
  await act()
  const frames = await page.evaluate(() => window.frameTimes)
  return { frames, work: workOfFrames(await browser.stopTracing()) }
}

const names = {
  running: /^(v8\.evaluateModule|EvaluateScript)$/,
  'laying out': /^(ParseAuthorStyleSheet|UpdateLayoutTree|Layout|PrePaint|Paint|Layerize|Commit)$/,
}

/**
 * From a page's first moment to its mark of that name: how long its main thread waited, for the line and for scripts to be read, ran
 * scripts for the first time, laid out and painted; the rest of its work is drawing.
 */
export function workBefore(mark: string, trace: Buffer) {
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(trace.toString())
  const end = traceEvents.find(({ name }) => name === mark)
  if (!end) throw new Error(`No mark "${mark}"`)
  const here = traceEvents.filter(({ pid, tid, ts }) => pid === end.pid && tid === end.tid && ts < end.ts)
  const begin = here.findLast(({ name, args }) => name === 'navigationStart' && args?.data?.documentLoaderURL?.startsWith('http'))?.ts ?? 0
  const sum = (wanted: RegExp) =>
    here.reduce((time, { name, ts, dur = 0 }) => (wanted.test(name) && ts >= begin ? time + Math.min(dur, end.ts - ts) : time), 0) / 1000
  const [worked, running, layingOut] = [sum(/^RunTask$/), sum(names.running), sum(names['laying out'])]
  return { waiting: (end.ts - begin) / 1000 - worked, running, drawing: worked - running - layingOut, 'laying out': layingOut }
}

/** Saves what Quorvane has drawn as dead HTML with the plain script of `bare/`. Answers its path. */
export async function saveBare(page: Page, name: string): Promise<string> {
  await page.evaluate(() => {
    const texts = document.querySelectorAll('[role=log] li:last-child article *')
    const text = [...texts].findLast((element) => element.childElementCount === 0 && element.textContent?.startsWith('Akhir'))
    text?.setAttribute('data-text', '')
  })
  const drawn = (await page.content()).replace(/<script.*?<\/script>|<link[^>]*modulepreload[^>]*>/gs, '')
  const folder = join(process.env.QUORVANE_DIST ?? 'dist', 'page/bare')
  mkdirSync(folder, { recursive: true })
  writeFileSync(join(folder, `${name}.html`), drawn.replace('</body>', '<script src="/bare/page.js"></script></body>'))
  return `/bare/${name}.html`
}
