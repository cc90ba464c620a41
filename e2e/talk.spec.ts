/*
 * Follows a message from one browser to another and a sign-in from the first click to the page
 * behind it. Both tests look past the screen as well: the first reads what the service has stored,
 * the second counts the requests the page sends.
 */
import { expect, outside, test } from './fixtures'

test('a message written by one person stands in the other browser at once, and in both after a reload', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { body: colony } = await service.ask(ayu.account, 'POST', '/v1/colony/colonies', {
    name: 'Dua Orang',
    isPublic: true,
    visibility: 'public',
  })
  await service.ask(bima.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode }) // greeted nowhere yet
  const { body: channel } = await service.ask(ayu.account, 'POST', '/v1/colony/channels', {
    name: 'umum',
    type: 'text',
    colonyId: colony.id,
  })

  // Both stand in the channel before anything is written, so the message has to reach Bima without
  // his loading the page again.
  await Promise.all([ayu, bima].map(({ page }) => page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)))
  const composer = ayu.page.getByRole('textbox', { name: 'Kirim pesan ke #umum' })
  await composer.fill('Halo Bima, sudah makan?')
  await composer.press('Enter')
  await expect(bima.page.getByText('Ayu Uji: Halo Bima, sudah makan?', { exact: true })).toBeAttached() // for screen readers
  for (const { page } of [ayu, bima]) await expect(page.getByText('Halo Bima, sudah makan?', { exact: true })).toBeVisible()

  const { body: stored } = await service.ask(ayu.account, 'GET', `/v1/colony/channels/${channel.id}/messages`)
  expect(stored).toHaveLength(1)
  // The service holds the text only in its encoded form, while both pages show it plainly.
  expect(stored[0].content).toMatch(/^enc:v1:/)

  for (const { page } of [ayu, bima]) {
    await page.reload()
    // A count of one catches a message that is lost on loading as well as one that appears twice.
    await expect(page.getByText('Halo Bima, sudah makan?')).toHaveCount(1)
  }
})

test('signing in through an identity provider posts its code exactly once', async ({ open }) => {
  const page = await open(null)
  const claims: string[] = []
  // Listening starts before the first click, so no claim can slip by uncounted.
  page.on('request', (request) => request.url().endsWith('/federated/claim') && claims.push(request.postData() ?? ''))
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await page.getByRole('textbox', { name: 'Nama kamu' }).fill('Citra Baru')
  await page.keyboard.press('Enter')
  await expect(page.getByText('Citra Baru').first()).toBeVisible()
  await expect(page).toHaveURL(/\/ai$/)
  // This counts once and does not wait, so it belongs after the arrival at the last page.
  expect(claims).toHaveLength(1)
})
