import type { Page } from '@playwright/test'
import { textAt } from '../makeMessage'
import { type Row, saveBare, workClock } from '../measuring'
import type { ChannelName, Place } from '../openPlace'

const pace = 10 // milliseconds between two messages
const group = 10 // messages whose work is read together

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

type TraceEvent = { name: string; pid: number; tid: number; ts: number; dur?: number; tdur?: number }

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

/** Somebody writes so many messages at a steady pace while the page shows the end of the channel. */
async function receive(place: Place, page: Page, name: ChannelName, count: number) {
  await page.waitForTimeout(1_500)
  const work = await workClock(page)
  await page.evaluate(watchFrames)
  const costs: number[] = []
  const answers: Promise<unknown>[] = []
  await place.browser.startTracing(page, { categories: ['devtools.timeline', 'disabled-by-default-devtools.timeline'] })
  const start = performance.now()
  let before = await work()
  for (let sent = 1; sent <= count; sent++) {
    answers.push(place.write(name, `#${sent} ${textAt(sent)}`))
    await page.waitForTimeout(Math.max(0, start + pace * sent - performance.now()))
    if (sent % group > 0) continue
    const now = await work()
    costs.push((now - before) / group)
    before = now
  }
  await Promise.all(answers)
  await page.waitForFunction((text) => document.querySelector('[role=log] li:last-child')?.textContent.includes(text), `#${count} `)
  await checkRows(page, count)
  const frames = await page.evaluate(() => window.frameTimes)
  return { costs, frames, work: workOfFrames(await place.browser.stopTracing()) }
}

/** A fast page that loses messages would be worth nothing. */
async function checkRows(page: Page, count: number): Promise<void> {
  const rows = await page.locator('article').allTextContents()
  const numbers = rows.slice(-20).map((text) => Number(/#(\d+) /.exec(text)?.[1]))
  if (numbers.some((number, at) => number !== count - 19 + at)) throw new Error(`Messages are missing: ${numbers}`)
}

export async function arriving(place: Place): Promise<Row[]> {
  const rows: Row[] = []
  for (const [name, held, count] of [
    ['kecil', 100, 300],
    ['ramai', 5_000, 1_000],
    ['lama', 10_000, 300],
  ] as const) {
    const { context, page } = await place.newReader()
    await page.goto(place.addressOf(name))
    await page.getByRole('article').first().waitFor()
    const bareAddress = await saveBare(page, name)
    const own = await receive(place, page, name, count)
    await page.goto(`${place.service.origin}${bareAddress}?count=${held}&token=${place.reader.token}`)
    const bare = await receive(place, page, name, count)
    await context.close()
    const among = `among ${held.toLocaleString('en')}`
    rows.push({
      measure: `A message that arrives ${among}, 100 a second`,
      aim: 'the same in each channel',
      own: own.costs,
      bare: bare.costs,
    })
    if (count <= 300) continue
    rows.push({ measure: 'From frame to frame meanwhile', aim: 'all under 32 ms', own: own.frames, bare: bare.frames })
    rows.push({ measure: 'Work for one frame meanwhile', aim: 'all under 32 ms', own: own.work, bare: bare.work })
  }
  return rows
}
