/*
 * Follows the emojis of a colony from their making to what a second member sees of them. Each test
 * founds its own colony with Ayu as owner and Bima as member, and opens a browser for both. The
 * first test adds an emoji through the dialog; the others add theirs straight through the service,
 * because there the reading of codes in messages is what counts.
 */
import type { Page } from '@playwright/test'
import { composerOf, startConversation, write } from './conversation'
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
  // The code is derived from the name: lower case, without the spaces and the exclamation mark, so
  // "My Emoji 1!" becomes :myemoji1:.
  await expect(dialog.getByRole('textbox', { name: 'Kode Emoji' })).toHaveValue(':myemoji1:')
  await dialog.getByRole('button', { name: '🚀' }).click()
  // Only the POST is cut off, so the list of emojis can still be read while saving fails. The
  // dialog has to stay open with an alert, and the same button must succeed once the route is
  // gone.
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
  // Bima has only joined the colony, so his picker offers no way to add an emoji.
  await expect(pickerOf(member).getByRole('button', { name: /tambah/i })).toHaveCount(0)
})

test('the code of an own emoji is read as this emoji, in quotes too', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  // The address begins with a slash, so the split gives an empty string at 0, "channels" at 1, the
  // colony at 2 and the channel at 3.
  const colonyId = at.split('/')[2]
  const emojis = `/v1/colony/colonies/${colonyId}/emojis`
  const [owner, member] = await Promise.all([open(ayu, { at }), open(bima, { at })])
  // Written before any emoji exists, so the codes are plain text at first and have to change in a
  // message that is already shown.
  await write(owner, 'Jam 12:kompas:30 **naik :kompas:** `:kompas:` :api: :ya: https://contoh.id/:kompas:')
  const [text, later] = [member.getByRole('article').first(), member.getByRole('article').nth(1)]
  await expect(text).toContainText('naik :kompas:')

  const added = await service.ask(ayu, 'POST', emojis, { name: 'kompas', code: ':kompas:', url: '/art/nadia.svg' })
  await service.ask(ayu, 'POST', emojis, { name: 'api', code: ':api:', url: '🔥' })
  // This url is neither a path nor an emoji character, so :ya: must stay text.
  await service.ask(ayu, 'POST', emojis, { name: 'ya', code: ':ya:', url: 'tidak' })
  await expect(text.getByRole('img', { name: ':api:' })).toHaveText('🔥')
  const compass = text.getByRole('img', { name: ':kompas:' })
  // Two pictures: the code between the digits of 12:kompas:30 and the bold one. Those in the
  // inline code and in the link stay text.
  await expect(compass).toHaveCount(2)
  await expect(text.locator('code')).toHaveText(':kompas:')
  await expect(text.getByRole('link')).toHaveText('https://contoh.id/:kompas:')
  await expect(text).toContainText(':ya:')
  // The inline code serves as a measure: a picture may be no taller than it.
  const [line, picture] = [await text.locator('code').boundingBox(), await compass.first().boundingBox()]
  expect(picture?.height).toBeLessThanOrEqual(line?.height ?? 0)

  await text.hover()
  await text.getByRole('button', { name: /^Balas/ }).click()
  await write(member, 'Siap')
  await expect(later.getByRole('button', { name: /@ayu/ }).locator('+ *').getByRole('img', { name: ':kompas:' }).first()).toBeVisible()

  const answers = [{ id: 1, text: ':kompas: ya', votes: [] }]
  const poll = { question: ':api:?', answers, allowMultiselect: false, expiresAt: new Date(Date.now() + 60_000).toISOString() }
  await service.ask(ayu, 'POST', `/v1/colony/channels/${at.split('/')[3]}/messages`, {
    content: '',
    poll,
    attachments: [{ type: 'poll', url: '', pollData: poll }],
  })
  // One picture for :api: in the question and one for :kompas: in the answer make two.
  await expect(member.getByRole('region', { name: ':api:?' }).getByRole('img', { name: /^:(api|kompas):$/ })).toHaveCount(2)

  await service.ask(ayu, 'DELETE', `${emojis}/${added.body.id}`)
  // Codes in messages already sent turn back into text when their emoji is deleted, without a
  // reload.
  await expect(compass).toHaveCount(0)
  await expect(text).toContainText('naik :kompas:')
})

test('a second emoji of the same name changes no message, and is written by a code of its own', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const add = (url: string) =>
    service.ask(ayu, 'POST', `/v1/colony/colonies/${at.split('/')[2]}/emojis`, { name: 'image', code: ':image:', url })
  await add('/art/nadia.svg')
  const [owner, member] = await Promise.all([open(ayu, { at }), open(bima, { at })])
  await write(owner, 'Halo :image:')
  // The pattern leaves the end of the code open, so it also finds the second emoji, whose code
  // differs from :image:.
  const pictures = member.getByRole('article').getByRole('img', { name: /^:image/ })
  await expect(pictures).toHaveAttribute('src', '/art/nadia.svg')

  await add('/art/kucing.svg')
  await owner.getByRole('button', { name: 'Pilih emoji' }).click()
  await pickerOf(owner).getByRole('button', { name: 'image2' }).click()
  // Picking has put the code into the composer, so Enter alone sends it.
  await composerOf(owner).press('Enter')
  await expect(pictures.nth(1)).toHaveAttribute('src', '/art/kucing.svg')
  // Both emojis were added with the code :image:, yet the older message keeps the older picture.
  await expect(pictures.first()).toHaveAttribute('src', '/art/nadia.svg')
})
