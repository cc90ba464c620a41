import type { Page } from '@playwright/test'
import { startConversation } from './conversation'
import { expect, test } from './fixtures'

const pickerOf = (page: Page) => page.getByRole('dialog', { name: 'Pilih emoji' })

test('an emoji that one adds while writing is there for the others', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const [owner, member] = await Promise.all([open(ayu, { at }), open(bima, { at })])

  await owner.getByRole('button', { name: 'Pilih emoji' }).click()
  await pickerOf(owner).getByRole('button', { name: 'Klik untuk menambahkan!' }).click()
  const dialog = owner.getByRole('dialog', { name: 'Tambah Emoji Kustom ke Colony' })
  await dialog.getByRole('textbox', { name: 'Nama Emoji' }).fill('My Emoji 1!')
  await expect(dialog.getByRole('textbox', { name: 'Kode Emoji' })).toHaveValue(':myemoji1:')
  await dialog.getByRole('button', { name: '🚀' }).click()
  await owner.route('**/emojis', (route) => (route.request().method() === 'POST' ? route.abort() : route.continue()))
  await dialog.getByRole('button', { name: 'Simpan Emoji' }).click()
  await expect(dialog.getByRole('alert')).toBeVisible()
  await owner.unrouteAll()
  await dialog.getByRole('button', { name: 'Simpan Emoji' }).click()
  await expect(dialog).toBeHidden()

  for (const page of [owner, member]) {
    await page.getByRole('button', { name: 'Pilih emoji' }).click()
    await expect(pickerOf(page).getByRole('button', { name: 'myemoji1' })).toBeVisible()
  }
  await expect(pickerOf(member).getByRole('button', { name: /tambah/i })).toHaveCount(0)
})
