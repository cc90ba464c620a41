/*
 * Compares the main-thread work of returning to a channel of 1,000 messages with that of a bare
 * page told to build 1,000 rows. The app is measured first, because the bare page is made from
 * what the app has drawn.
 */
import type { Page } from '@playwright/test'
import { composerOf, type Row, saveBare, workOfTurns } from '../measuring'
import type { ChannelName, Place } from '../openPlace'

declare global {
  interface Window {
    build(count: number): void
  }
}

/** Clicks on the channel in the sidebar and waits for its last message. */
function open(place: Place, page: Page, name: ChannelName): Promise<void> {
  return page.evaluate(async (id) => {
    document.querySelector<HTMLElement>(`[data-channel="${id}"] button`)?.click()
    const last = () => document.querySelector('[role=log] ol')?.lastElementChild?.textContent ?? ''
    while (!last().includes(`Akhir ${id}`)) await new Promise(requestAnimationFrame)
  }, place.channelId(name))
}

export async function switching(place: Place): Promise<Row[]> {
  const { context, page } = await place.newReader()
  await page.goto(place.addressOf('satu'))
  await composerOf(page).waitFor()
  await open(place, page, 'dua')
  await page.waitForTimeout(1_500)
  // The warm-up ended on dua, so turn 0 goes to satu, turn 1 to dua and so on. Each turn therefore
  // really changes the channel, to one that was opened before.
  const own = await workOfTurns(page, 30, (turn) => open(place, page, turn % 2 ? 'dua' : 'satu'))

  await page.goto(place.service.origin + (await saveBare(page, 'switching')))
  const bare = await workOfTurns(page, 30, () => page.evaluate(() => window.build(1_000)))
  await context.close()
  return [{ measure: 'Another channel of 1,000 messages, seen before', aim: 'at most 2 × bare', own, bare }]
}
