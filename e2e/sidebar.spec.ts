/*
 * Works the channel sidebar with mouse, keyboard and touch, and checks that order, category names,
 * width and muting hold after a reload or on another person's or device's page. A colony is first
 * built by found through the service, and its address is then opened; the names and order of its
 * channels are what the checks rely on. Some requests are held back on purpose to fix the order in
 * which answers arrive. Sounds are counted by listenTo as running totals, so each expected number
 * includes those before it.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, outside, test } from './fixtures'
import type { Account, LocalService } from './LocalService'

/** A colony with two categories and three channels. */
async function found(service: LocalService, owner: Account) {
  // Asks as the owner and returns only the body, from which the next step takes its ids.
  const ask = async (path: string, body: object) => (await service.ask(owner, 'POST', `/v1/colony/${path}`, body)).body
  const colony = await ask('colonies', { name: 'Kereta Malam', isPublic: true, visibility: 'public' })
  const place = async (name: string) => {
    // The id is chosen here rather than by the service. It contains the colony's id, so the same
    // category name in another colony does not collide.
    const category = await ask('categories', { id: `cat_${name}_${colony.id}`, colonyId: colony.id, name })
    return { categoryId: category.id, categoryName: name }
  }
  const [rute, obrolan] = [await place('RUTE'), await place('OBROLAN')]
  // The channels are created one after the other, because the tests compare their order: jadwal
  // stands before peta.
  for (const name of ['jadwal', 'peta']) await ask('channels', { name, type: 'text', colonyId: colony.id, ...rute })
  const lounge = await ask('channels', { name: 'gerbong-makan', type: 'text', colonyId: colony.id, ...obrolan })
  // The address opens gerbong-makan, so the channels that get moved are not the one being viewed.
  return { colony, address: `/channels/${colony.id}/${lounge.id}` }
}

const section = (page: Page, name: string) => page.getByRole('region', { name, exact: true })
/**
 * The name is that on the screen, where categories stand in capitals: "Perjalanan" is found as
 * PERJALANAN. Compared with an array, toHaveText checks number and order of the channels as well
 * as their names.
 */
const channelsOf = (page: Page, name: string) => section(page, name).getByRole('listitem')
const row = (page: Page, name: string) => page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name })

/**
 * Gives the centre in coordinates of the viewport, as the mouse needs them: a box at x 10 with
 * width 200 gives 110. An element that is not visible has no box, hence the error. The fixed pair
 * allows the result to be spread into mouse.move.
 */
async function middleOf(target: Locator) {
  const box = await target.boundingBox()
  if (!box) throw new Error('It is not on the screen.')
  return [box.x + box.width / 2, box.y + box.height / 2] as const
}

test('a channel dragged with the mouse shows where it will land, and moves for everybody', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Rel', outside), arrive('Bima Rel', outside)])
  const { colony, address } = await found(service, ayu.account)
  await service.ask(bima.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  await Promise.all([ayu, bima].map(({ page }) => page.goto(service.origin + address)))
  const { page } = ayu
  // The mouse goes to measured places and waits for nothing, so the rows must be there before they
  // are measured.
  await row(page, 'peta').waitFor()
  await expect(channelsOf(page, 'RUTE')).toHaveText(['jadwal', 'peta'])

  await page.mouse.move(...(await middleOf(row(page, 'jadwal'))))
  await page.mouse.down()
  // The way is made in several steps so that the page receives moves while the button is down, not
  // a single jump. Over peta, its neighbour, jadwal would land where it already is, so no mark may
  // appear.
  await page.mouse.move(...(await middleOf(row(page, 'peta'))), { steps: 4 })
  await expect(page.getByText('Lepas di sini untuk pindahkan ke Tanpa Kategori')).toBeVisible()
  await expect(page.locator('[data-slot=landing]')).toHaveCount(0) // it is there already
  await page.mouse.move(...(await middleOf(row(page, 'gerbong-makan'))), { steps: 6 })
  await expect(section(page, 'OBROLAN').locator('[data-slot=landing]')).toBeVisible()
  await page.mouse.up()

  // Both pages must show the new order without a reload. The channel lands before the row it was
  // dropped on, hence jadwal ahead of gerbong-makan.
  for (const person of [ayu, bima]) {
    await expect(channelsOf(person.page, 'OBROLAN')).toHaveText(['jadwal', 'gerbong-makan'])
    await expect(channelsOf(person.page, 'RUTE')).toHaveText(['peta'])
  }
  await page.reload()
  await expect(channelsOf(page, 'OBROLAN')).toHaveText(['jadwal', 'gerbong-makan'])
})

test('the keyboard moves a channel too, and names its category anew', async ({ arrive, service }) => {
  const { page, account } = await arrive('Citra Rel', outside)
  await page.goto(service.origin + (await found(service, account)).address)

  await row(page, 'peta').focus()
  await page.keyboard.press('ContextMenu')
  await page.getByRole('menuitem', { name: 'Pindahkan ke Kategori' }).press('ArrowRight')
  await page.getByRole('menuitemcheckbox', { name: 'OBROLAN' }).press('Enter')
  await expect(channelsOf(page, 'OBROLAN')).toHaveText(['peta', 'gerbong-makan'])
  // The row now stands in another section, but the focus must have gone with it, or someone using
  // the keyboard would lose their place.
  await expect(row(page, 'peta')).toBeFocused()

  await section(page, 'RUTE').getByRole('button', { name: /^RUTE/ }).focus()
  await page.keyboard.press('ContextMenu')
  await page.getByRole('menuitem', { name: 'Ubah kategori' }).press('Enter')
  await page.getByRole('textbox', { name: 'NAMA KATEGORI' }).fill('Perjalanan')
  await page.keyboard.press('Enter')
  await expect(channelsOf(page, 'PERJALANAN')).toHaveText(['jadwal'])
})

test('a channel that is moved while the lists are on their way stays there, with the keyboard on it', async ({ arrive, service }) => {
  const { page, account } = await arrive('Gilang Rel', outside)
  const { colony, address } = await found(service, account)
  await page.goto(service.origin + address)
  await row(page, 'peta').waitFor()
  // The first visit lets the device remember the lists. Kabar is created while the page is
  // elsewhere, so it is missing from what is remembered, and its row later proves that a fresh
  // list has arrived.
  await page.goto(service.origin + outside.at)
  await service.ask(account, 'POST', '/v1/colony/channels', { name: 'kabar', type: 'text', colonyId: colony.id })

  // OBROLAN starts with one channel, so a second entry exists only once the move shows on the
  // screen.
  const moved = channelsOf(page, 'OBROLAN').nth(1)
  const saved = page.waitForResponse(/\/colony\/channels\/ch_\w+$/)
  // A list asked for before the move is fetched at once, in its old state, but handed over only
  // when the move is visible. The page thus receives an outdated list after the user has acted.
  // The pattern matches the list alone, not a single channel.
  await page.route(/\/colony\/channels(\?|$)/, async (route) => {
    if (await moved.isVisible()) await saved // a list that is asked for later knows of it
    const response = await route.fetch()
    await moved.waitFor()
    await route.fulfill({ response })
  })
  // The saving of the move waits in turn until the outdated list is drawn. The order is therefore:
  // old list fetched, move shown, old list delivered, move saved. The old list must not put peta
  // back into RUTE at any point that lasts.
  await page.route(/\/colony\/channels\/ch_\w+$/, async (route) => {
    await row(page, 'kabar').waitFor() // the list is here
    await route.continue()
  })
  await page.goto(service.origin + address) // begins with what this device remembers
  await row(page, 'peta').focus()
  await page.keyboard.press('ContextMenu')
  await page.getByRole('menuitem', { name: 'Pindahkan ke Kategori' }).press('ArrowRight')
  await page.getByRole('menuitemcheckbox', { name: 'OBROLAN' }).press('Enter')

  await expect(row(page, 'kabar')).toBeVisible()
  await saved
  await expect(channelsOf(page, 'OBROLAN')).toHaveText(['peta', 'gerbong-makan'])
  await expect(row(page, 'peta')).toBeFocused()
})

test('a new category takes a new channel, which others see under it; renamed, it bears its new name there', async ({ arrive, service }) => {
  const [dewi, eka] = await Promise.all([arrive('Dewi Rel', outside), arrive('Eka Rel', outside)])
  const { colony, address } = await found(service, dewi.account)
  await service.ask(eka.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  await Promise.all([dewi, eka].map(({ page }) => page.goto(service.origin + address)))
  const { page } = dewi

  await page.getByRole('button', { name: 'Kereta Malam' }).last().click()
  await page.getByRole('menuitem', { name: 'Buat Kategori' }).click()
  await page.getByRole('textbox', { name: 'NAMA KATEGORI' }).fill('stasiun')
  await page.keyboard.press('Enter')
  await section(page, 'STASIUN').getByRole('button', { name: 'Buat Channel' }).click()
  await page.getByRole('textbox', { name: 'NAMA CHANNEL' }).fill('Tugu')
  await page.keyboard.press('Enter')
  // Eka's page is not reloaded. The name typed as "Tugu" is stored as "tugu", and the category
  // "stasiun" is shown in capitals.
  await expect(channelsOf(eka.page, 'STASIUN')).toHaveText(['tugu'])

  await section(page, 'STASIUN').getByRole('button', { name: 'Pengaturan Channel' }).click()
  await page.getByRole('textbox', { name: 'Nama Channel' }).fill('balapan')
  await page.keyboard.press('Enter')
  await expect(channelsOf(eka.page, 'STASIUN')).toHaveText(['balapan'])
})

test('the sidebar is as wide as its edge is dragged, also after a reload', async ({ arrive, service }) => {
  const { page, account } = await arrive('Fajar Rel', outside)
  await page.goto(service.origin + (await found(service, account)).address)
  const list = page.getByRole('complementary', { name: 'Daftar Channel' })
  const width = async () => Math.round((await list.boundingBox())?.width ?? 0)
  const edge = page.getByRole('button', { name: 'Ubah lebar sidebar' })

  const [x, y] = await middleOf(edge)
  await page.mouse.move(x, y)
  await page.mouse.down()
  // From the usual 240 pixels, a drag of 90 gives about 330, just above the limit checked below.
  await page.mouse.move(x + 90, y, { steps: 5 })
  await page.mouse.up()
  const wide = await width()
  expect(wide).toBeGreaterThan(320)
  // The button is up by now, so a further move must not change the width; the drag has to end with
  // the release.
  await page.mouse.move(x + 200, y)
  expect(await width()).toBe(wide)
  await page.reload()
  // The remembered width may be applied a moment after loading, so it is polled. A double click on
  // the edge then brings back 240.
  await expect.poll(width).toBe(wide)
  await edge.dblclick()
  await expect.poll(width).toBe(240)
})

/** Counts from now on what this page lets be heard; its pause between two sounds is over at once. */
async function listenTo(page: Page): Promise<() => Promise<number>> {
  await page.evaluate(() => {
    // Each oscillator created counts as one sound, and the real method is still called with its
    // own context. Date.now gains 2 seconds at each call, so a pause measured with it has passed
    // by the next sound. All this lives in the page and is gone after a reload or a new address,
    // so call it after the last navigation.
    const counted = Object.assign(window, { sounds: 0 })
    const create = AudioContext.prototype.createOscillator
    AudioContext.prototype.createOscillator = function () {
      counted.sounds += 1
      return create.call(this)
    }
    let now = Date.now()
    Date.now = () => (now += 2000)
  })
  return () => page.evaluate(() => (window as unknown as { sounds: number }).sounds)
}

test('a category that is muted on one device is silent on the other, which brings it back for both', async ({ arrive, open, service }) => {
  const { page, account } = await arrive('Gita Rel', outside)
  const hadi = await service.account('Hadi Rel')
  const { colony, address } = await found(service, account)
  await service.ask(hadi, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  const { body: channels } = await service.ask(hadi, 'GET', `/v1/colony/channels?colonyId=${colony.id}`)
  // The list is read once, and a name missing from it makes this throw.
  const pathOf = (name: string) => `/v1/colony/channels/${channels.find((channel: { name: string }) => channel.name === name).id}`
  const write = (name: string) => service.ask(hadi, 'POST', `${pathOf(name)}/messages`, { content: 'Berangkat, @Gita Rel!' })
  const choose = (name: string, level: string) => service.ask(account, 'PUT', `${pathOf(name)}/notifications`, { level })
  await choose('gerbong-makan', 'nothing')
  await page.goto(service.origin + address)
  const phone = await open(account, { at: '/friends', viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true })
  await phone.getByRole('tab', { name: 'Tertunda' }).tap() // a browser lets nothing be heard before
  await phone.waitForFunction(() => Object.values(localStorage).some((stored) => stored.includes('gerbong-makan'))) // the list is here
  const heard = await listenTo(phone)
  // The silenced channel is written to first and peta second, so the total of 1 belongs to peta
  // alone.
  for (const name of ['gerbong-makan', 'peta']) await write(name)
  await expect.poll(heard).toBe(1)
  // This channel must be audible again, because it serves below as the sound that proves the muted
  // ones silent.
  await choose('gerbong-makan', 'all')

  const heading = section(page, 'RUTE').getByRole('button', { name: /^RUTE/ })
  await heading.focus()
  await page.keyboard.press('ContextMenu')
  await page.getByRole('menuitem', { name: 'Bisukan kategori' }).press('ArrowRight')
  // The waits are set up before the key is pressed, or a quick answer would be missed. There is
  // one for each channel, since muting a category stores a setting for every channel in it.
  const muted = ['jadwal', 'peta'].map((name) => page.waitForResponse(`**${pathOf(name)}/notifications`))
  await page.getByRole('menuitem', { name: '15 Menit' }).press('Enter')
  await Promise.all(muted)
  await heading.press('ContextMenu')
  await expect(page.getByRole('menuitem', { name: 'Bunyikan kategori' })).toBeVisible()
  // The audible channel comes last: two silent messages and one sound raise the total from 1 to 2.
  for (const name of ['jadwal', 'peta', 'gerbong-makan']) await write(name)
  await expect.poll(heard).toBe(2)

  await phone.goto(`${service.origin}/channels/${colony.id}/${pathOf('peta').split('/').at(-1)}`)
  await phone.getByRole('button', { name: 'Channel Dibisukan' }).tap()
  await phone.getByRole('menuitem', { name: 'Channel Dibisukan' }).tap()
  await phone.getByRole('menuitem', { name: 'Bunyikan Channel' }).tap()
  await expect(phone.getByRole('button', { name: 'Channel Dibisukan' })).toHaveCount(0)
  // The menu opened earlier is still there and is used now, after the phone has already brought
  // back peta. Reopened, it must offer only muting again.
  await page.getByRole('menuitem', { name: 'Bunyikan kategori' }).press('Enter')
  await heading.press('ContextMenu')
  await expect(page.getByRole('menuitem', { name: 'Bisukan kategori' })).toBeVisible()
  await expect(page.getByRole('menuitem', { name: 'Bunyikan kategori' })).toHaveCount(0)

  const heardThere = await listenTo(page)
  await write('jadwal')
  await expect.poll(heardThere).toBe(1)
  // Two messages fall into silence, one during "dnd" and one with all sounds off. Each state is
  // undone before the next step, and the final message to peta takes the total from 1 to 2, not 4.
  await service.ask(account, 'PUT', '/v1/users/me/profile', { customStatus: 'dnd' })
  await write('jadwal')
  await service.ask(account, 'PUT', '/v1/users/me/profile', { customStatus: 'online' })
  await service.ask(account, 'PUT', '/v1/users/me/settings', { notifications: { disableAllSounds: true } })
  await write('jadwal')
  await service.ask(account, 'PUT', '/v1/users/me/settings', { notifications: { disableAllSounds: false } })
  await write('peta')
  await expect.poll(heardThere).toBe(2)

  await choose('peta', 'mentions')
  const { body: message } = await write('peta')
  // The message and the notification for it concern the same event, so together they are to add
  // one sound: 2 becomes 3.
  const call = { messageId: message.id, channelId: message.channelId, targetUserIds: [account.id] }
  await service.ask(hadi, 'POST', '/v1/community/notifications', call)
  await expect.poll(heardThere).toBe(3)
})
