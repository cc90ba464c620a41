import { expect, test } from './fixtures'

test('a group founded while the service is away outlives a reload, and its first words still call people', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Sinyal'), arrive('Bima Sinyal')])
  await service.befriend(ayu.account, bima.account)
  const { page } = ayu
  await page.goto(`${service.origin}/friends`)
  await page.getByRole('button', { name: /Cari atau mulai percakapan/ }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Buat Grup' }).click()
  const dialog = page.getByRole('dialog', { name: 'Buat Grup' })
  await dialog.getByRole('button', { name: /Bima Sinyal/ }).click()
  await dialog.getByRole('textbox', { name: 'Nama Grup (Opsional)' }).fill('Tim Senter')

  await page.route('**/api/**', (route) => route.abort())
  await dialog.getByRole('button', { name: 'Buat Grup' }).click()
  const composer = page.getByRole('textbox', { name: /Tim Senter/ }).last()
  await composer.fill('@Bima Sinyal bawa senter?')
  await composer.press('Enter')
  await expect(page.getByRole('article').filter({ hasText: 'bawa senter?' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('article').filter({ hasText: 'bawa senter?' })).toBeVisible()

  await bima.page.goto(`${service.origin}/friends`)
  await page.unroute('**/api/**')
  const group = bima.page.getByRole('button', { name: /Tim Senter/ }).first()
  await expect(group).toBeVisible({ timeout: 20_000 })
  await group.click()
  await expect(bima.page.getByText('bawa senter?')).toBeVisible({ timeout: 20_000 })
  await expect
    .poll(async () => (await service.ask(bima.account, 'GET', '/v1/community/notifications')).body)
    .toMatchObject([{ type: 'mention', actorName: 'Ayu Sinyal' }])
})
