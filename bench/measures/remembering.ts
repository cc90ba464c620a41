/*
 * Measures how much script memory stays in use after 200 channel switches with 100 messages each.
 * Two pages listen at the same time: the real one, which switches, and an empty one that only
 * keeps each message it hears. Both are read before and after, so the difference of the bare page
 * shows what the messages alone take.
 */
import type { Page } from '@playwright/test'
import { textAt } from '../makeMessage'
import { composerOf, type Row } from '../measuring'
import type { Place } from '../openPlace'

const switches = 200
const betweenSwitches = 100 // messages

async function usedMemory(page: Page): Promise<number> {
  const devtools = await page.context().newCDPSession(page)
  // Collects first, so that only what is still referenced gets counted.
  await devtools.send('HeapProfiler.collectGarbage')
  const { usedSize } = await devtools.send('Runtime.getHeapUsage')
  return usedSize / 1_000_000
}

/** An hour in a busy colony, in a hurry. The bare page only keeps the messages. */
export async function remembering(place: Place): Promise<Row[]> {
  const { context, page } = await place.newReader()
  const { context: bareContext, page: bare } = await place.newReader()
  await page.goto(place.addressOf('sibuk'))
  await composerOf(page).waitFor()
  await bare.goto(`${place.service.origin}/bare/empty.html?token=${place.reader.token}`)
  await page.waitForTimeout(2_000)
  const before = [await usedMemory(page), await usedMemory(bare)]

  for (let turn = 0; turn < switches; turn++) {
    // The page starts in `sibuk` and turn 0 goes to `siaran`, so every turn is a real switch.
    const name = turn % 2 ? 'sibuk' : 'siaran'
    await page
      .locator(`[data-channel='${place.channelId(name)}'] button`)
      .first()
      .click()
    // All 100 are sent at once, and all are answered before the next switch.
    await Promise.all(Array.from({ length: betweenSwitches }, (_, sent) => place.write(name, `${turn}.${sent} ${textAt(sent)}`)))
  }
  // The last turn's messages start with `199.`, so their appearance shows that the page has caught
  // up that far.
  await page
    .getByText(`${switches - 1}.`)
    .last()
    .waitFor()
  await page.waitForTimeout(2_000)
  const after = [await usedMemory(page), await usedMemory(bare)]
  await Promise.all([context.close(), bareContext.close()])
  const [own = 0, kept = 0] = after.map((used, at) => used - (before[at] ?? 0))
  return [{ measure: 'Memory that 20,000 messages and 200 switches leave, MB', aim: 'what the messages explain', own: [own], bare: [kept] }]
}
