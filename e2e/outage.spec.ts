import type { Page } from '@playwright/test'
import { composerOf, killAgainAndAgain, startConversation, write } from './conversation'
import { expect, test } from './fixtures'

const textsOf = (name: string) => Array.from({ length: 8 }, (_, place) => `${name} ${String(place).padStart(2, '0')}`)

/** What stands in the conversation, from the oldest message on. */
async function readTexts(page: Page): Promise<string[]> {
  const rows = await page.getByRole('article').allInnerTexts()
  return rows.flatMap((row) => row.match(/(ayu|bima) \d\d/g) ?? [])
}

test('two people go on talking while the service is killed again and again', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Tahan'), arrive('Bima Tahan')])
  const { at, stored } = await startConversation(service, [ayu.account, bima.account])
  for (const { page } of [ayu, bima]) {
    await page.goto(service.origin + at)
    await composerOf(page).waitFor()
  }

  const outages = killAgainAndAgain(service, { every: 4 })
  async function talk(page: Page, name: string) {
    for (const text of textsOf(name)) {
      await write(page, text)
      outages.countMessage()
    }
  }
  await Promise.all([talk(ayu.page, 'ayu'), talk(bima.page, 'bima')])
  expect(await outages.over()).toBe(4)

  await expect(async () => {
    const [hers, his] = [await readTexts(ayu.page), await readTexts(bima.page)]
    expect(hers).toEqual(his)
    for (const name of ['ayu', 'bima']) expect(hers.filter((text) => text.startsWith(name))).toEqual(textsOf(name))
  }).toPass({ timeout: 25_000 })
  expect(await stored()).toHaveLength(16)
})

test('a page that opens at the moment of a crash fills itself when the service is back', async ({ arrive, service }) => {
  const { page, account } = await arrive('Citra Sabar')
  const { at } = await startConversation(service, [account])
  let crash: Promise<void> | undefined
  await page.route('**/api/v1/**', async (route) => {
    crash ??= service.kill()
    await crash
    await route.continue()
  })
  await page.goto(service.origin + at)
  await expect.poll(() => crash !== undefined).toBe(true)
  await service.start()
  await write(page, 'Halo lagi')
  await expect(page.getByRole('article')).toContainText('Halo lagi')
})
