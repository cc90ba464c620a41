/*
 * Measures what it costs a page to show messages that arrive at 100 a second, in channels of three
 * lengths. For each channel a fresh reader opens the real page, its screen is saved as a bare
 * page, and `receive` runs the same stream of messages against first one, then the other. A run
 * counts only if the last message is shown and the last 20 are all there.
 */
import type { Page } from '@playwright/test'
import { textAt } from '../makeMessage'
import { framesWhile, type Row, saveBare, workClock } from '../measuring'
import type { ChannelName, Place } from '../openPlace'

const pace = 10 // milliseconds between two messages
const group = 10 // messages whose work is read together

/** Somebody writes so many messages at a steady pace while the page shows the end of the channel. */
async function receive(place: Place, page: Page, name: ChannelName, count: number) {
  // Work left over from loading would otherwise be charged to the first messages.
  await page.waitForTimeout(1_500)
  const work = await workClock(page)
  const costs: number[] = []
  const frames = await framesWhile(place.browser, page, async () => {
    const answers: Promise<unknown>[] = []
    const start = performance.now()
    // The clock is read as a running total, so the cost of a group is the difference between two
    // readings.
    let before = await work()
    for (let sent = 1; sent <= count; sent++) {
      answers.push(place.write(name, `#${sent} ${textAt(sent)}`))
      // Waits for a moment counted from the start, not from the message before, so delays don't
      // add up: message 50 is due at 500 ms even if message 49 was late. When already behind, it
      // goes on at once.
      await page.waitForTimeout(Math.max(0, start + pace * sent - performance.now()))
      if (sent % group > 0) continue
      const now = await work()
      // The mean per message of a group: 300 messages give 30 figures.
      costs.push((now - before) / group)
      before = now
    }
    // Requests are sent without waiting for their answers, so a failed one shows up here.
    await Promise.all(answers)
    await page.waitForFunction((text) => document.querySelector('[role=log] li:last-child')?.textContent.includes(text), `#${count} `)
    await checkRows(page, count)
  })
  return { costs, ...frames }
}

/** A fast page that loses messages would be worth nothing. Each travels on its own: on a busy machine one may overtake another. */
async function checkRows(page: Page, count: number): Promise<void> {
  const rows = await page.locator('article').allTextContents()
  const numbers = new Set(rows.map((text) => Number(/#(\d+) /.exec(text)?.[1])))
  // Looks at the last 20 numbers only, 281 to 300 for a count of 300. The set makes their order
  // irrelevant.
  const missing = Array.from({ length: 20 }, (_, at) => count - at).filter((number) => !numbers.has(number))
  if (missing.length > 0) throw new Error(`Messages are missing: ${missing}`)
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
    // Has to happen while the page still shows the real channel, and before the messages of the
    // run are added to it.
    const bareAddress = await saveBare(page, name)
    const own = await receive(place, page, name, count)
    // `count` makes the bare page build as many rows as the channel holds, and `token` lets it
    // listen on its own socket.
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
    // Frames are reported only for the run of 1,000 messages.
    if (count <= 300) continue
    rows.push({ measure: 'From frame to frame meanwhile', aim: 'all under 32 ms', own: own.frames, bare: bare.frames })
    rows.push({ measure: 'Work for one frame meanwhile', aim: 'all under 32 ms', own: own.work, bare: bare.work })
  }
  return rows
}
