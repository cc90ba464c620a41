import type { Page } from '@playwright/test'
import { composerOf, killAgainAndAgain, startConversation, write } from './conversation'
import { expect, test } from './fixtures'

const textsOf = (name: string) => Array.from({ length: 200 }, (_, place) => `${name} ${String(place).padStart(3, '0')}`)

/** Until the page is there: the service may be down at this very moment. */
async function reload(page: Page): Promise<void> {
  while (!(await page.reload().catch(() => null))?.ok()) await page.waitForTimeout(200)
  await composerOf(page).waitFor()
}

/** Of every ten messages some are written without a network. Then the browser comes back, sometimes after a useless reload. */
async function wander(page: Page, place: number): Promise<void> {
  if (place % 10 === 3) await page.context().setOffline(true)
  if (place % 10 !== 8) return
  if (place % 20 === 8) await page.reload().catch(() => {})
  await page.context().setOffline(false)
  await reload(page)
}

/** Written without a network, with 5 MB of it. */
async function showPhoto(page: Page): Promise<void> {
  const photo = { name: 'puncak.png', mimeType: 'image/png', buffer: Buffer.alloc(5_000_000, 'quorvane') }
  await page.locator('input[type=file]').first().setInputFiles(photo)
  await page.getByText('puncak.png').waitFor()
  await write(page, 'foto 1')
}

/** The whole conversation as it is shown, from the first message to the last: the page holds only the rows around the reader. */
const readAll = (page: Page): Promise<string[]> =>
  page.evaluate(async () => {
    const frame = document.querySelector('[role=log]')
    const rows = () => [...(frame?.querySelectorAll('article') ?? [])]
    const texts = () => rows().map(({ textContent }) => /(ayu|bima|citra|foto) \d+/.exec(textContent)?.[0] ?? textContent)
    const settled = () => new Promise((done) => setTimeout(done, 200))

    frame?.scrollTo({ top: frame.scrollHeight })
    await settled()
    let all = texts()
    for (;;) {
      rows()[0]?.scrollIntoView({ block: 'end' })
      await settled()
      const shown = texts()
      const known = shown.indexOf(all[0] ?? '')
      if (known <= 0) return all
      all = [...shown.slice(0, known), ...all]
    }
  })

test('three people write 600 messages and a photo through ten crashes and a network that comes and goes', async ({ arrive, service }) => {
  test.setTimeout(20 * 60_000)
  const storage = { quorvane_e2ee_enabled: 'false' } // so that the texts can be compared as they are stored
  const names = ['ayu', 'bima', 'citra']
  const [ayu, bima, citra] = await Promise.all([arrive('Ayu', { storage }), arrive('Bima', { storage }), arrive('Citra', { storage })])
  const { at, stored } = await startConversation(service, [ayu.account, bima.account, citra.account])
  const pages = [ayu.page, bima.page, citra.page]
  for (const page of pages) {
    await page.goto(service.origin + at)
    await composerOf(page).waitFor()
  }

  const outages = killAgainAndAgain(service, { every: 60 })
  await Promise.all(
    pages.map(async (page, who) => {
      for (const [place, text] of textsOf(names[who] ?? '').entries()) {
        if (page === citra.page) await wander(page, place)
        await write(page, text)
        if (page === citra.page && place === 103) await showPhoto(page)
        outages.countMessage()
      }
    }),
  )
  expect(await outages.over()).toBe(10)

  await expect.poll(async () => (await stored()).length, { timeout: 90_000 }).toBe(601)
  const texts = await stored()
  for (const name of names) expect(texts.filter((text) => text.startsWith(name))).toEqual(textsOf(name))
  for (const page of pages) {
    await expect(page.getByRole('article').last()).toContainText(texts.at(-1) ?? '', { timeout: 60_000 })
    await expect.poll(() => readAll(page), { timeout: 60_000 }).toEqual(texts)
    expect(await page.evaluate(() => localStorage.getItem('quorvane_colony_messages_v3'))).not.toContain('"delivery"')
  }
})
