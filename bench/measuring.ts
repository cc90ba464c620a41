import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from '@playwright/test'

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
