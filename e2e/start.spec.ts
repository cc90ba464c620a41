import type { Page } from '@playwright/test'
import { bar, enter, startRoom } from './calling'
import { composerOf, startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import { untilRun } from './untilRun'

/** From now on the service has another version of the page: the same parts under other names, but for one that no change reaches. */
async function publishNewVersion(page: Page): Promise<void> {
  const partName = /(?<!runtime)-([\w-]{8})\.(js|css)\b/g
  await page.context().route(/\/($|channels\/|assets\/.*\.(js|css)$)/, async (route) => {
    const url = route.request().url()
    const asked = url.replace('.new.', '.')
    if (/assets\/(?!.*runtime)/.test(url) && asked === url) return route.fulfill({ status: 404, body: '' })
    const response = await route.fetch({ url: asked }).catch(() => null)
    if (!response) return route.abort() // the service is away
    await route.fulfill({ response, body: (await response.text()).replace(partName, '-$1.new.$2') })
  })
}

test('whoever has the page open while a new version comes gets it with the first part that is gone, and goes on writing', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Ayu Uji', outside)
  const { at } = await startConversation(service, [account])
  await page.goto(service.origin + at)
  await composerOf(page).fill('Setengah kalimat')
  await publishNewVersion(page)

  const newScript = page.locator('script[src*=".new."]').first()
  await expect(async () => {
    if ((await newScript.count()) === 0) {
      // Unless a part that comes in a quiet moment was the first to be gone.
      await page
        .getByRole('complementary', { name: 'Daftar Channel' })
        .getByRole('button', { name: 'Tetap Jalan' })
        .click({ timeout: 5_000 })
      await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click({ timeout: 5_000 })
    }
    await expect(newScript).toBeAttached({ timeout: 10_000 })
  }).toPass()
  // A press that came after the reload may have left the menu open over it.
  await expect(page.getByRole('textbox', { name: '#umum', includeHidden: true })).toHaveValue('Setengah kalimat')
})

test('after an outage a new version waits until nobody writes, whatever they have looked for meanwhile', async ({ arrive, service }) => {
  const { page, account } = await arrive('Citra Uji', outside)
  const { at } = await startConversation(service, [account])
  await page.goto(service.origin + at)
  await composerOf(page).waitFor()
  await service.kill()
  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
  await publishNewVersion(page)
  await service.start()

  const newScript = page.locator('script[src*=".new."]').first()
  const text = 'Kata demi kata, dan keduanya tidak boleh hilang di tengah kalimat ini. '.repeat(2).trim()
  await composerOf(page).pressSequentially(text, { delay: 100 }) // longer than the page ever waits before it asks again
  await expect(newScript).not.toBeAttached()
  await expect(newScript).toBeAttached()
  await expect(composerOf(page)).toHaveValue(text)
})

for (const [device, options] of [
  ['laptop', {}],
  ['phone', { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }],
] as const) {
  test(`on a ${device} a new version asks once whether it may end a call, and comes by itself after hanging up`, async ({
    arrive,
    service,
  }) => {
    const { page, account } = await arrive('Bima Uji', { ...outside, ...options })
    const room = await startRoom(service, 'voice', [account])
    await enter([{ page, account }], service.origin + room.at)
    await untilRun(page, 'StageChannelView') // the last part that comes in a quiet moment: among them is what says that another is gone
    await bar(page).getByRole('button', { name: 'Bisukan Mikrofon' }).click() // a browser asks only whoever has touched the page
    let questions = 0
    page.on('dialog', (question) => {
      questions += 1
      void question.dismiss()
    })
    await publishNewVersion(page)
    await page.getByRole('button', { name: 'Undang Teman', exact: true }).click()
    const notice = page.getByRole('dialog', { name: 'Bagian ini tidak dapat ditampilkan' })
    await expect(notice).toContainText('Versi baru sudah ada')
    await page.waitForTimeout(3_000)
    expect(questions).toBe(1)
    await notice.getByRole('button', { name: 'Tutup' }).click()

    const newScript = page.locator('script[src*=".new."]').first()
    await expect(newScript).not.toBeAttached()
    await bar(page).getByRole('button', { name: 'Putus Panggilan' }).click()
    await expect(newScript).toBeAttached()
    expect(questions).toBe(1)
  })
}

test('the address of a channel asks for its messages and lists before anything else, and for each of them once', async ({
  open,
  service,
}) => {
  const account = await service.account('Bima Uji')
  const { at } = await startConversation(service, [account])
  const page = await open(account, { at }) // from then on this device knows the colony, however late the answers come
  await composerOf(page).waitFor()
  await page.goto(service.origin + outside.at) // another page of ours would still be asking
  await page.routeWebSocket(/socket\.io/, () => {}) // a connection that stands asks for what was missed until then
  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url().replace(/.*?\/(?=v1|assets)/, '')))
  await page.goto(service.origin + at)
  await composerOf(page).waitFor()
  await page.waitForLoadState('networkidle')
  const first = asked.filter((path) => path.startsWith('v1/')).slice(0, 3)
  expect(first).toEqual([
    expect.stringMatching(/messages\?limit=100$/),
    expect.stringMatching(/channels\?colonyId=/),
    expect.stringMatching(/colonies\?userId=/),
  ])
  expect(asked.filter((path) => /(messages|channels|colonies)\?/.test(path))).toEqual(first)
})

for (const [device, theme, viewport, clip] of [
  ['phone', 'light', { width: 390, height: 844 }, { x: 0, y: 0, width: 120, height: 29 }], // the bar and the line below it
  ['desktop', 'dark', { width: 1440, height: 900 }, { x: 0, y: 112, width: 56, height: 12 }], // the lower edge of the rail's second tile
] as const) {
  test(`on a ${device}, in ${theme}, the frame stands before the scripts come, and nothing of it moves when they do`, async ({
    open,
    service,
  }) => {
    const page = await open(null, { ...outside, viewport, storage: { quorvane_theme: theme } })
    let letScriptsCome = () => {}
    const held = new Promise<void>((resolve) => (letScriptsCome = resolve))
    await page.route(/assets\/.*\.js/, (route) => held.then(() => route.continue()))
    await page.goto(service.origin, { waitUntil: 'commit' })
    await expect(page.getByText('Quorvane', { exact: true })).toBeVisible()
    await page.evaluate(() => document.fonts.ready)
    const frame = await page.screenshot({ clip })
    letScriptsCome()
    await page.getByRole('main').waitFor()
    expect(frame.equals(await page.screenshot({ clip }))).toBe(true)
  })
}
