/*
 * Checks in a real browser what becomes of pictures: how a chosen colony photo is stored, which
 * files are refused, and how photos fit their frame in a message. The test pictures are made here,
 * with colours placed so that a few sampled points reveal turning, scaling and lost transparency.
 * `draw` needs a page, because the canvas is the browser's.
 */
import type { Page } from '@playwright/test'
import { expect, outside, test } from './fixtures'

/** Red above, blue below; the corner at the top left is left out. */
const draw = async (page: Page, width: number, height: number, type: string): Promise<Buffer> => {
  // `evaluate` can hand back only plain values, so the picture travels as a data URL, and the part
  // after the comma is turned into bytes again.
  const dataUrl = await page.evaluate(
    ([width, height, type]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      const context = canvas.getContext('2d')
      if (!context) return ''
      context.fillStyle = 'red'
      context.fillRect(0, 0, width, height / 2)
      context.fillStyle = 'blue'
      context.fillRect(0, height / 2, width, height / 2)
      context.clearRect(0, 0, width / 4, height / 4)
      return canvas.toDataURL(type)
    },
    [width, height, type] as const,
  )
  return Buffer.from(dataUrl.split(',')[1] ?? '', 'base64')
}

/** As a phone does that is held upright: the picture lies on its side, and a note says how to turn it. */
const lyingOnItsSide = (jpeg: Buffer): Buffer => {
  const note = Buffer.from('ffe100224578696600004d4d002a00000008000101120003000000010006000000000000', 'hex')
  // The note goes in behind the first two bytes, the marker that opens a JPEG; the picture data
  // itself stays untouched.
  return Buffer.concat([jpeg.subarray(0, 2), note, jpeg.subarray(2)])
}

const gif = (size: number): Buffer => {
  const dot = Buffer.from('47494638396101000100800000ff0000ffffff2c00000000010001000002024401003b', 'hex')
  // The zero bytes behind the picture merely bring the file to the wanted size, which must not be
  // smaller than the picture itself.
  return Buffer.concat([dot, Buffer.alloc(size - dot.length)])
}

test('a chosen picture is stored upright and no larger than it is shown; a moving one stays as it is', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ratna Uji', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Ruang Gambar', isPublic: false })
  await service.ask(account, 'POST', '/v1/colony/channels', { name: 'umum', type: 'text', colonyId: colony.id })
  await page.goto(`${service.origin}/channels/${colony.id}`)
  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Ruang Gambar' }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()

  const dialog = page.getByRole('dialog')
  const problem = dialog.getByRole('alert')
  const choose = (name: string, mimeType: string, buffer: Buffer) =>
    dialog.getByLabel('Unggah Foto Colony').setInputFiles({ name, mimeType, buffer })
  /** What the service now gives to everybody. */
  const stored = async (from = '') => {
    const shown = dialog.locator('img[src*="/community/files/"]').first()
    // `from` is the address shown before the upload. Waiting for it to change keeps the old
    // picture from being measured as the new one.
    await expect(shown).not.toHaveAttribute('src', from)
    const src = (await shown.getAttribute('src')) ?? ''
    const look = await page.evaluate(async (src) => {
      const file = await (await fetch(src)).blob()
      const picture = await createImageBitmap(file)
      const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')
      context?.drawImage(picture, 0, 0)
      // Takes one pixel at a fraction of width and height. Red and blue are compared with each
      // other, since compression shifts the exact values.
      const colourAt = (x: number, y: number) => {
        const [red = 0, , blue = 0, alpha = 0] = context?.getImageData(x * picture.width, y * picture.height, 1, 1).data ?? []
        return alpha < 128 ? 'none' : red > blue ? 'red' : 'blue'
      }
      // The cleared corner reaches to 0.25 each way, so the first point lies inside it as drawn,
      // and 0.3 is already below it.
      const colours = [colourAt(0.1, 0.1), colourAt(0.9, 0.3), colourAt(0.1, 0.7), colourAt(0.9, 0.9)]
      return { type: file.type, bytes: file.size, size: [picture.width, picture.height], colours }
    }, src)
    return { src, ...look }
  }

  await choose('foto.jpg', 'image/jpeg', lyingOnItsSide(await draw(page, 1600, 800, 'image/jpeg')))
  const photo = await stored()
  // 1600 x 800 turned upright is 800 x 1600, and at a height of 512 that leaves 256 x 512. The red
  // half, drawn on top, now lies on the right.
  expect(photo).toMatchObject({ type: 'image/jpeg', size: [256, 512], colours: [expect.anything(), 'red', 'blue', 'red'] })

  await choose('logo.png', 'image/png', await draw(page, 800, 1000, 'image/png'))
  const logo = await stored(photo.src)
  // 512 / 1000 x 800 is 409.6, rounded to 410. The corner has to stay transparent.
  expect(logo).toMatchObject({ type: 'image/webp', size: [410, 512], colours: ['none', 'red', 'blue', 'blue'] })

  await choose('gerak.gif', 'image/gif', gif(700_000))
  expect(await stored(logo.src)).toMatchObject({ type: 'image/gif', bytes: 700_000 })

  // One byte over 8 MB, the smallest size that has to be refused.
  await choose('panjang.gif', 'image/gif', gif(8 * 1024 * 1024 + 1))
  await expect(problem).toHaveText('Gambar bergerak maksimal 8 MB.')
  // Name and type claim a PNG; the content has to decide.
  await choose('catatan.png', 'image/png', Buffer.from('bukan gambar'))
  await expect(problem).toHaveText('Gambar ini tidak dapat dibaca. Pilih file lain.')
  await page.route('**/v1/community/upload', (route) => route.abort())
  await choose('logo.png', 'image/png', await draw(page, 900, 900, 'image/png'))
  await expect(problem).toHaveText('Foto tidak dapat diunggah. Coba lagi.')
})

test('a photo that is higher than wide shows all of itself, others fill their frame', async ({ arrive, service }) => {
  const { page, account } = await arrive('Sari Foto', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Album', isPublic: false })
  const { body: channel } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'foto', type: 'text', colonyId: colony.id })
  const send = async (name: string, width: number, height: number, type = 'image') => {
    const base64 = `data:image/png;base64,${(await draw(page, width, height, 'image/png')).toString('base64')}`
    const { body: file } = await service.ask(account, 'POST', '/v1/community/upload', { base64 })
    const attachments = [{ type, url: file.url, name }]
    await service.ask(account, 'POST', `/v1/colony/channels/${channel.id}/messages`, { content: '', attachments })
  }
  // The page is open before anything is sent, so the pictures have to appear in it as they arrive.
  await page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)
  await send('tegak', 300, 500)
  await send('rebah', 500, 300)
  // Has the same shape as 'tegak' but is sent as `gif`, which must not change the fit.
  await send('gerak', 300, 500, 'gif')
  for (const [name, fit] of Object.entries({ tegak: 'contain', rebah: 'cover', gerak: 'contain' }))
    await expect(page.getByRole('img', { name })).toHaveCSS('object-fit', fit)
})
