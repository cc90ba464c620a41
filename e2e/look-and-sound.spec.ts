/*
 * Checks what a user sees and hears by measuring the result in the browser: computed colours,
 * pixels of screenshots, positions of boxes, states of media tracks and the sound energy in call
 * statistics. Many tests go through the settings dialog, change something there and then measure
 * the page, a second page of the same account or the other side of a call. Changes take a moment
 * to arrive, so values that are to change are mostly polled, while those that must already hold
 * are read once.
 */
import type { Locator, Page } from '@playwright/test'
import { hears, startRoom, watchCalls } from './calling'
import { startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import { untilRun } from './untilRun'

/**
 * The returned locator looks the dialog up anew at each use, so it still works after the dialog
 * was closed and opened again. Exact names keep a section from being mistaken for another whose
 * label contains the same word.
 */
async function openSettings(page: Page, name: string) {
  await page.getByRole('button', { name: 'Pengaturan Pengguna', exact: true }).click()
  const dialog = page.getByRole('dialog', { name: 'Pengaturan Pengguna' })
  await dialog.getByRole('navigation').getByRole('button', { name, exact: true }).click()
  return dialog
}

/**
 * A computed colour comes back in the rgb form whatever way the style was written, so the
 * constants below are spelled in that form.
 */
const ground = (page: Page) => page.evaluate(() => getComputedStyle(document.body).backgroundColor)
const black = 'rgb(0, 0, 0)'
const white = 'rgb(255, 255, 255)'
const mint = 'rgb(7, 32, 27)'

test('what is only tried on goes with its panel; what is chosen holds, also on the other device', async ({ arrive, open }) => {
  const { page, account } = await arrive('Ayu Warna')
  // A second page for the same account plays the other device.
  const other = await open(account)
  const dialog = await openSettings(page, 'Tampilan')
  await dialog.getByRole('radio', { name: 'Light' }).click()
  await expect.poll(() => ground(page)).toBe(white)

  await dialog.getByRole('button', { name: 'Coba Tema' }).click()
  const panel = page.getByRole('dialog', { name: 'Coba Tema' })
  await panel.getByRole('radio', { name: 'Mint Breeze' }).click()
  await expect.poll(() => ground(page)).toBe(mint)
  // Escape must close the panel alone: the dialog behind it is used again right after, and the
  // ground falls back to the chosen white.
  await page.keyboard.press('Escape')
  await expect(panel).toBeHidden()
  await expect.poll(() => ground(page)).toBe(white)

  await dialog.getByRole('button', { name: 'Coba Tema' }).click()
  await panel.getByRole('radio', { name: 'Mint Breeze' }).click()
  // The second way out is to change the section while the panel is open. It has to drop the tried
  // colours as well.
  await dialog.getByRole('navigation').getByRole('button', { name: 'Sistem', exact: true }).click()
  await expect.poll(() => ground(page)).toBe(white)

  await other.reload()
  await expect.poll(() => ground(other)).toBe(white)
  const there = await openSettings(other, 'Tampilan')
  await expect(there.getByRole('radio', { name: 'Light' })).toBeChecked()
  // The other device can then choose for itself, starting from the choice it has taken over.
  await there.getByRole('radio', { name: 'Darker' }).click()
  await expect.poll(() => ground(other)).toBe(black)
})

test('a conversation looks as its reader needs it, from the first moment on', async ({ arrive }) => {
  const { page } = await arrive('Ayu Rapat')
  const dialog = await openSettings(page, 'Aksesibilitas')
  const preview = dialog.getByTestId('accessibility-preview')
  await expect(preview.locator('[data-slot=user-avatar]')).toHaveCount(2)
  await dialog.getByRole('radio', { name: /Memuat lebih banyak pesan/ }).click()
  await expect(preview.locator('[data-slot=user-avatar]')).toHaveCount(0)
  const size = dialog.getByRole('slider', { name: 'Ukuran teks pesan' })
  // End takes a slider to its highest value and Home to its lowest, so the expected 24px and
  // saturate(0) are the two ends of their ranges.
  await size.press('End')
  await expect(preview).toHaveCSS('font-size', '24px')
  await dialog.getByRole('slider', { name: 'Saturasi' }).press('Home')
  await expect(preview).toHaveCSS('filter', 'saturate(0)')
  await expect(page.locator('html')).toHaveAttribute('data-saturation', 'own')

  await page.reload()
  const root = page.locator('html')
  await expect(root).toHaveAttribute('data-messages', 'compact')
  // Read once and without polling, so the size must already be set by the time the attribute above
  // is there.
  expect(await root.evaluate((html) => html.style.getPropertyValue('--message-size'))).toBe('1.40625rem')
})

/** Whether something yellow is to be seen there. */
const isYellow = async (place: Locator) => {
  // The picture travels into the page as base64 text, where the browser itself decodes it and a
  // canvas gives its pixels.
  const picture = (await place.screenshot()).toString('base64')
  return place.page().evaluate(async (address) => {
    const image = await createImageBitmap(await (await fetch(address)).blob())
    const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')
    canvas?.drawImage(image, 0, 0)
    const { data } = canvas?.getImageData(0, 0, image.width, image.height) ?? { data: [] }
    // The data is flat, four numbers a pixel, so every fourth index is a red value and two further
    // on lies the blue. A yellow of 255, 200, 50 gives 205 and counts; white and grey give 0. One
    // such pixel is enough, and pure red or orange would count too.
    return data.some((red, at) => at % 4 === 0 && red - (data[at + 2] ?? 0) > 120)
  }, `data:image/png;base64,${picture}`)
}

test('emoji have their colours, also where the system knows none; where it does, no font of ours is asked for', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Ayu Jempol', outside)
  const { at } = await startConversation(service, [account])
  const messages = `/v1/colony/channels/${at.split('/').at(-1)}/messages`
  // The emoji stands in plain text and in code, and the reaction added below makes a third place,
  // as each may use a font of its own.
  await service.ask(account, 'POST', messages, { content: 'Siap 👍 `git 👍`' })
  await page.goto(service.origin + at)
  const row = page.getByRole('article')
  await row.hover()
  await page.getByRole('button', { name: 'Suka', exact: true }).click()
  for (const place of [row.getByText('Siap'), row.getByText('git'), row.getByRole('button', { name: '👍 1' })])
    await expect.poll(() => isYellow(place)).toBe(true)

  await page.addInitScript(() => {
    // From the next load on, a canvas read through this prototype yields a single opaque red
    // pixel. A page that draws an emoji and looks for colour thus finds some, as on a system that
    // has such a font.
    const red = new ImageData(new Uint8ClampedArray([255, 0, 0, 255]), 1)
    CanvasRenderingContext2D.prototype.getImageData = () => red
  })
  await page.reload()
  await untilRun(page, 'lateListeners')
  // That something does not happen cannot be polled for, so a font asked for late gets half a
  // second to turn up.
  await page.waitForTimeout(500)
  // The set lists faces that were declared, loaded or not, so zero means that not even a
  // declaration was added.
  expect(await page.evaluate(() => [...document.fonts].filter(({ family }) => family.includes('Emoji')).length)).toBe(0)
})

test('whoever has set large letters in the browser reaches channels, settings and sign-out in a window of any width', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Bima Besar', outside)
  const { at } = await startConversation(service, [account])
  const browser = await page.context().newCDPSession(page)
  // This goes through the browser's own protocol because it stands for the user's setting, not for
  // a style of the page. Measured in rem, a 900 pixel window shrinks from 56.25 at the usual 16
  // pixels to 37.5.
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 24 } })
  const channel = page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'umum' })

  await page.setViewportSize({ width: 1280, height: 720 })
  await page.goto(service.origin + at)
  await expect(channel).toBeInViewport()
  const dialog = await openSettings(page, 'Akun')
  await page.keyboard.press('Escape')

  await page.setViewportSize({ width: 900, height: 720 })
  await page.getByRole('button', { name: 'Buka Menu Sidebar' }).click()
  await expect(channel).toBeInViewport()
  await openSettings(page, 'Akun')
  // At this width the sections lie behind a menu button, which has to be opened before signing
  // out. The locator from the first opening finds the dialog opened last.
  await dialog.getByRole('button', { name: 'Menu', exact: true }).click()
  await dialog.getByRole('button', { name: 'Keluar', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Login', exact: true })).toBeInViewport()
})

test('on a small laptop one sees today in the calendar, the last tab of the tasks, and who would like to write', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Dewi Laptop', { ...outside, viewport: { width: 1093, height: 520 } })
  const hendra = await service.account('Hendra Wijaya')
  const talk = [account.id, hendra.id].toSorted().join('-')
  await service.ask(hendra, 'POST', `/v1/colony/channels/dm-${talk}/messages`, { content: 'Halo, boleh kenalan?' })
  const { at } = await startConversation(service, [account])
  const event = { title: 'Rapat', type: 'meeting', colonyId: at.split('/')[2], hubName: 'Tetap Jalan', status: 'scheduled' }
  // Four events on one day are more than its cell can list at the larger size below: two are shown
  // and "+2 lainnya" stands for the rest.
  for (const hour of [10, 11, 12, 13])
    await service.ask(account, 'POST', '/v1/community/calendar/events', { ...event, startTime: `2026-08-31T${hour}:00:00` })
  // August 2026 begins on a Saturday, so the 31st falls into a sixth row whether weeks start on
  // Sunday or Monday. The lowest row is the first that a low window cuts off. The time is set
  // before the page loads, so that the page starts on that day.
  await page.clock.setFixedTime('2026-08-31T10:00:00+07:00') // in the sixth week
  await page.goto(`${service.origin}/calendar`)
  const today = page.getByRole('button', { name: /31 Agustus 2026/ })
  await expect(today).toHaveAccessibleName(/4 jadwal/)
  await expect(today).toBeInViewport({ ratio: 1 })
  await page.setViewportSize({ width: 1024, height: 768 })
  await expect(today.getByText('+2 lainnya')).toBeVisible() // beside the two that have room

  await page.goto(`${service.origin}/message-requests`)
  const name = page.getByRole('main').getByText('Hendra Wijaya', { exact: true })
  await expect(name).toBeVisible()
  // A text that is cut off is wider than its box, so a difference of 0 means that the name is
  // shown in full.
  expect(await name.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0)

  await page.setViewportSize({ width: 1024, height: 520 })
  await page.goto(`${service.origin}/assignments`)
  await expect(page.getByRole('tab', { name: 'Selesai' })).toBeInViewport({ ratio: 1 })
})

test('the tabs of a page stand whole beside its actions, or in a row of their own where there is no room', async ({ open, service }) => {
  const nadia = await service.resident('nadia')
  const page = await open(nadia, { ...outside, storage: { quorvane_locale: 'en' } })
  // Returns how many rows the tabs and the menu button take up. Tops more than 20 pixels apart
  // count as two rows; smaller differences come from centring things of unequal height.
  const rowsAt = async (width: number) => {
    await page.setViewportSize({ width, height: 700 })
    await expect(page.getByRole('tab').last()).toBeInViewport({ ratio: 1 })
    const [bar, menu] = [page.getByRole('tablist'), page.getByRole('button', { name: 'Open the sidebar' })]
    // Tabs that scroll within their own bar do not count as whole.
    expect(await bar.evaluate((list) => list.scrollWidth - list.clientWidth)).toBe(0)
    const tops = await Promise.all([bar, menu].map(async (one) => (await one.boundingBox())?.y ?? 0))
    return Math.abs((tops[0] ?? 0) - (tops[1] ?? 0)) > 20 ? 2 : 1
  }
  for (const place of ['quests', 'assignments']) {
    await page.goto(`${service.origin}/${place}`)
    // The numbers in brackets make the tabs wider, so measuring waits until they are there.
    await expect(page.getByRole('tab', { name: /\(\d+\)/ }).first()).toBeVisible()
    // The widths are tried one after another because they share one window. Going back from 655 to
    // 390 shows that the row also breaks again when the window shrinks.
    expect([await rowsAt(360), await rowsAt(655), await rowsAt(390)]).toEqual([2, 1, 2])
  }
  // A chosen colony's name gives way to them.
  await page.getByRole('combobox').click()
  await page.getByRole('option', { name: 'Pendaki Nusantara' }).click()
  expect(await rowsAt(500)).toBe(1)
})

test('whoever leaves the page has camera and microphone back, even when the browser answers late', async ({ arrive }) => {
  const { page } = await arrive('Ayu Kamera', { permissions: ['camera', 'microphone'] })
  await watchCalls(page)
  await page.reload()
  const states = () => page.evaluate(() => window.captured.map(({ readyState }) => readyState))
  const dialog = await openSettings(page, 'Suara & Video')
  const pages = dialog.getByRole('navigation')
  await dialog.getByRole('button', { name: 'Uji Mikrofon' }).click()
  await dialog.getByRole('button', { name: 'Uji Video' }).click()
  await expect(dialog.getByText('Pratinjau Kamera Aktif')).toBeVisible()
  await expect.poll(states).toEqual(['live', 'live'])
  await pages.getByRole('button', { name: 'Sistem', exact: true }).click()
  await expect.poll(states).toEqual(['ended', 'ended'])

  await pages.getByRole('button', { name: 'Suara & Video', exact: true }).click()
  await page.evaluate(() => {
    const capture = navigator.mediaDevices.getUserMedia
    // Holds each later request back for 700 ms, so that Escape closes the dialog before the camera
    // has been handed over.
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      await new Promise((resolve) => setTimeout(resolve, 700))
      return capture(wanted)
    }
  })
  await dialog.getByRole('button', { name: 'Uji Video' }).click()
  await page.keyboard.press('Escape')
  // The third entry appears when the late camera arrives. Until then the list has two entries, so
  // this cannot pass too early.
  await expect.poll(states).toEqual(['ended', 'ended', 'ended'])
})

/** How much sound arrives within a moment: the made-up microphone beeps every half second. */
const loudness = (page: Page) =>
  page.evaluate(async () => {
    // The energy is a running total over the life of a connection, so one reading says little. The
    // difference between two readings 1.5 seconds apart covers about three beeps. Reports other
    // than incoming streams add 0.
    const energy = async () => {
      const reports = await Promise.all(window.peers.map((peer) => peer.getStats()))
      return reports
        .flatMap((report) => [...report.values()])
        .reduce((sum, { totalAudioEnergy = 0, type }) => sum + (type === 'inbound-rtp' ? totalAudioEnergy : 0), 0)
    }
    const before = await energy()
    await new Promise((resolve) => setTimeout(resolve, 1500))
    return (await energy()) - before
  })

test('whoever turns the microphone down during a call is heard less, and again when it goes up', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Pelan', outside), arrive('Budi Dengar', outside)])
  const room = await startRoom(service, 'voice', [ani.account, budi.account])
  for (const { page } of [ani, budi]) {
    await watchCalls(page)
    await page.goto(service.origin + room.at)
  }
  await expect.poll(() => hears(budi.page, 1), { timeout: 60_000 }).toBe(true)
  await expect.poll(() => loudness(budi.page)).toBeGreaterThan(1e-4)

  const dialog = await openSettings(ani.page, 'Suara & Video')
  const volume = dialog.getByRole('slider', { name: 'Volume Mikrofon' })
  await volume.press('Home')
  // A first measurement may still contain sound from before the change, so the poll measures again
  // until a whole stretch is quiet. The limits lie a hundredfold apart, which leaves no doubt
  // between quiet and loud.
  await expect.poll(() => loudness(budi.page)).toBeLessThan(1e-6)
  await volume.press('End')
  await expect.poll(() => loudness(budi.page)).toBeGreaterThan(1e-4)
})

test('a shortcut takes any keys, Escape too, and is still there after a reload', async ({ arrive }) => {
  const { page } = await arrive('Ayu Tombol')
  const dialog = await openSettings(page, 'Sistem')
  const row = dialog.getByRole('listitem').filter({ has: page.getByRole('button', { name: 'Rekam Pintasan' }) })
  await row.getByRole('button', { name: 'Rekam Pintasan' }).click()
  // Within a dialog Escape usually closes it. Here the key has to be taken as the shortcut, and
  // the row must still be there to show it.
  await page.keyboard.press('Escape')
  await expect(row).toContainText('ESCAPE')
  // Recording is started with Enter this time, and that key must not end up in the shortcut.
  await row.getByRole('button', { name: 'Rekam Pintasan' }).press('Enter')
  await page.keyboard.press('Control+Shift+K')
  await expect(row).toContainText('Ctrl + Shift + K')
  await page.reload()
  await expect((await openSettings(page, 'Sistem')).getByText('Ctrl + Shift + K')).toBeVisible()
})
