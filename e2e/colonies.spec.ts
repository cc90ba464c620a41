/*
 * Checks how people found, join, invite to and arrange colonies, with pages for what they do and
 * direct requests to the service for the rest. Absence is easily proved too early, since a count
 * of 0 also passes on a page that has not loaded; the tests therefore wait for something present
 * before they look for what must be missing. Several tests give a person a second page or device,
 * or change something from outside, to see that the first page or the account keeps up.
 */
import { startConversation } from './conversation'
import { expect, outside, test } from './fixtures'

/**
 * Spread into the options of open, so that the invited guest arrives on a small touch screen while
 * the founder stays on the default one.
 */
const phone = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }

test('a friend’s link leads, by one sign-in, into the first channel of the colony', async ({ arrive, open, service }) => {
  const { page } = await arrive('Ayu Pendiri', { at: '/colonies' })
  await page.getByRole('main').getByRole('button', { name: 'Buat Colony' }).first().click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Nama Colony').fill('Klub Baca')
  await dialog.getByText('Privat').click()
  await dialog.getByRole('button', { name: 'Buat Colony' }).click()
  // No channel was made by hand: founding the colony alone brings 'general', and this is where the
  // guest must end up, too.
  await expect(page.getByRole('heading', { name: 'general', exact: true })).toBeVisible()
  await expect(page.getByRole('navigation').getByRole('button', { name: 'Klub Baca' })).toBeVisible()

  await page.getByRole('button', { name: 'Buat Undangan' }).first().click()
  const link = await page.getByLabel('Tautan Undangan Colony').inputValue()
  const guest = await open(null, { ...phone, at: link.slice(service.origin.length) })
  await guest.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await guest.getByRole('textbox', { name: 'Nama kamu' }).fill('Bima Tamu') // on the page of the identity provider
  await guest.keyboard.press('Enter')
  await expect(guest.getByRole('heading', { name: 'general', exact: true })).toBeVisible()
  await expect(guest).toHaveURL(page.url())
})

test('whoever founds or joins a colony from the menu of another types at once, and is back in that menu’s button at the end', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Intan Pendiri', outside)
  const { at } = await startConversation(service, [account])
  await page.goto(service.origin + at)
  const menu = page.getByRole('complementary').getByRole('button', { name: 'Tetap Jalan' })
  const dialog = page.getByRole('dialog')
  // Two rounds, because the second meets a dialog that is already loaded and was used before. If
  // the first name were still in the field and not replaced, the value would be 'KopiTeh' instead
  // of 'Teh'.
  for (const name of ['Kopi', 'Teh']) {
    await menu.click()
    await page.getByRole('menuitem', { name: 'Buat Colony Baru' }).click() // the first time, the dialog may still have to load
    // keyboard.type goes to whatever has the focus, so this check has to come before the typing;
    // without it the letters could land elsewhere while the dialog is still opening.
    await expect(dialog.getByRole('textbox', { name: 'Nama Colony' })).toBeFocused()
    await page.keyboard.type(name) // in place of what was left there
    await expect(dialog.getByRole('textbox', { name: 'Nama Colony' })).toHaveValue(name)
    await page.keyboard.press('Escape')
    await expect(menu).toBeFocused()
  }
  await menu.click()
  await page.getByRole('menuitem', { name: 'Buat Colony Baru' }).click()
  await dialog.getByRole('tab', { name: 'Gabung via Link/Kode' }).click()
  await expect(dialog.getByRole('textbox', { name: /^Kode Undangan/ })).toBeFocused()
  await page.keyboard.press('Escape')
  await page.goto(`${service.origin}/colonies`)
  for (const name of ['Susu', 'Jahe']) {
    await page.getByRole('main').getByRole('button', { name: 'Buat Colony' }).first().click()
    await expect(dialog.getByRole('textbox', { name: 'Nama Colony' })).toBeFocused()
    await page.keyboard.type(name)
    await expect(dialog.getByRole('textbox', { name: 'Nama Colony' })).toHaveValue(name)
    await page.keyboard.press('Escape')
    // The dialog must be gone before the next round clicks the button on the page behind it.
    await expect(dialog).toHaveCount(0)
  }
})

test('the id of a private colony lets nobody in', async ({ arrive, service }) => {
  const owner = await service.account('Eka Pemilik')
  const { body: colony } = await service.ask(owner, 'POST', '/v1/colony/colonies', { name: 'Tertutup', isPublic: false })
  // The id stands where an invite code belongs. Knowing it, for instance from an address, must not
  // be enough to get in.
  const { page } = await arrive('Citra Asing', { at: `/invite/${colony.id}` })
  await expect(page.getByRole('alert')).toHaveText('Colony ini hanya bisa dimasuki dengan undangan.', { timeout: 45_000 })
  const { body: members } = await service.ask(owner, 'GET', `/v1/colony/colonies/${colony.id}/members`)
  // The alert only shows what the page says; the list of members, asked for by the owner, shows
  // that the service really let nobody in. The one left is the owner.
  expect(members).toHaveLength(1)
})

test('who may invite no longer finds no way to, and a link that works once they may again, without a reload', async ({
  arrive,
  open,
  service,
}) => {
  const owner = await service.account('Hadi Pemilik')
  const { body: colony } = await service.ask(owner, 'POST', '/v1/colony/colonies', { name: 'Undang Aku', isPublic: false })
  await service.ask(owner, 'POST', '/v1/colony/channels', { name: 'pintu', type: 'text', colonyId: colony.id })
  const { page, account } = await arrive('Indra Anggota', { ...outside, permissions: ['clipboard-read', 'clipboard-write'] })
  await service.ask(account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  await page.goto(`${service.origin}/channels/${colony.id}`)
  const sidebar = page.getByRole('complementary', { name: 'Daftar Channel' })
  const menu = sidebar.getByRole('button', { name: 'Undang Aku' })
  const invite = sidebar.getByRole('button', { name: 'Buat Undangan' })
  // Sends the full list of default permissions each time. The colony object fetched at the start
  // is never changed, as filter makes a new array, so its list serves later to restore the right.
  const allow = (defaultPermissions: string[]) => service.ask(owner, 'PUT', `/v1/colony/colonies/${colony.id}`, { defaultPermissions })

  // Seen once before the right is taken away; otherwise the count of 0 below would also pass on a
  // sidebar that has not loaded yet.
  await expect(invite).toBeAttached()
  await allow(colony.defaultPermissions.filter((permission: string) => permission !== 'create_invite'))
  await expect(invite).toHaveCount(0)
  await menu.click()
  // An entry that stays shows that the menu is open, which gives the missing one its meaning.
  await expect(page.getByRole('menuitem', { name: 'Buat Colony Baru' })).toBeVisible()
  await expect(page.getByRole('menuitem', { name: 'Undang ke Colony' })).toHaveCount(0)
  await page.keyboard.press('Escape')
  await page.getByRole('main').getByText('Selamat datang di #pintu!').waitFor()
  await sidebar.getByText('pintu').first().click({ button: 'right' })
  await expect(page.getByRole('menu')).toBeVisible()
  await expect(page.getByRole('menuitem', { name: /Undang/ })).toHaveCount(0)
  await page.keyboard.press('Escape')

  await allow(colony.defaultPermissions)
  await menu.click()
  await page.getByRole('menuitem', { name: 'Undang ke Colony' }).click()
  // The notice comes before the clipboard is read, since copying takes time and reading too early
  // could return what was there before. Reading needs the permissions granted on arrival.
  await expect(page.getByRole('menuitem', { name: /berhasil disalin/ })).toBeVisible()
  const link = await page.evaluate(() => navigator.clipboard.readText())
  const guest = await open(await service.account('Joko Tamu'), { at: link.slice(service.origin.length) })
  await expect(guest.getByRole('heading', { name: 'pintu', exact: true })).toBeVisible()
})

test('whoever joins a colony is not told that it has no channels while they are on their way', async ({ arrive, service }) => {
  const owner = await service.account('Fitri Pemilik')
  const { body: colony } = await service.ask(owner, 'POST', '/v1/colony/colonies', { name: 'Teh Sore', isPublic: true })
  await service.ask(owner, 'POST', '/v1/colony/channels', { name: 'cangkir', type: 'text', colonyId: colony.id })
  const { page } = await arrive('Hana Haus', { at: '/colonies' })
  let letGo = () => {}
  // The promise runs its function at once, so letGo is already the real release when the route is
  // set up. Until it is called, each matching request waits; afterwards they pass straight
  // through.
  const held = new Promise<void>((resolve) => (letGo = resolve))
  await page.route('**/colony/channels*', (route) => held.then(() => route.continue()))
  await page.getByRole('tab', { name: 'Jelajahi Colony' }).click()
  await page.getByRole('textbox', { name: 'Punya Tautan atau Kode Undangan?' }).fill(colony.inviteCode)
  await page.keyboard.press('Enter')
  // The colony's name is in the sidebar while its channels are still held back: exactly the moment
  // in which an unfinished list could be mistaken for an empty one.
  await expect(page.getByRole('complementary', { name: 'Daftar Channel' })).toContainText('Teh Sore')
  await expect(page.getByText(/Belum ada channel/i)).toHaveCount(0)
  letGo()
  await expect(page.getByRole('heading', { name: 'cangkir', exact: true })).toBeVisible()
})

test('a colony joined in one window stands in the window beside it, too', async ({ arrive, service }) => {
  const owner = await service.account('Galih Pemilik')
  const { body: colony } = await service.ask(owner, 'POST', '/v1/colony/colonies', { name: 'Dua Jendela', isPublic: true })
  await service.ask(owner, 'POST', '/v1/colony/channels', { name: 'kaca', type: 'text', colonyId: colony.id })
  const { page } = await arrive('Indah Jendela', { at: '/colonies', storage: { quorvane_rail_mode: 'servers' } })
  // A page of the same context shares cookies and storage, so the same person is signed in there
  // with the same rail mode.
  const beside = await page.context().newPage()
  await beside.goto(`${service.origin}/friends`)
  // The second window has to be fully there before the joining starts, or the tile might come with
  // its first load and prove nothing.
  await expect(beside.getByRole('button', { name: /Cari atau mulai percakapan/ })).toBeVisible()
  const tile = beside.getByRole('navigation').getByRole('button', { name: 'Dua Jendela' })

  await page.getByRole('tab', { name: 'Jelajahi Colony' }).click()
  await page.getByRole('textbox', { name: 'Punya Tautan atau Kode Undangan?' }).fill(colony.inviteCode)
  await page.keyboard.press('Enter')
  await expect(page.getByRole('heading', { name: 'kaca', exact: true })).toBeVisible()
  await tile.click()
  await expect(beside.getByRole('heading', { name: 'kaca', exact: true })).toBeVisible()
})

test('colonies go into a folder of the rail with the mouse, and out again, on all devices of their person', async ({
  arrive,
  open,
  service,
}) => {
  const { page, account } = await arrive('Dodi Rapi', { storage: { quorvane_rail_mode: 'servers' } })
  for (const name of ['Kopi', 'Teh', 'Susu']) await service.ask(account, 'POST', '/v1/colony/colonies', { name })
  await page.reload()
  const rail = page.getByRole('navigation')
  // Exact, because 'Kopi' would otherwise also match the folder 'Kopi, Teh'.
  const tile = (name: string) => rail.getByRole('button', { name, exact: true })

  // Dropping one colony on another makes a folder named after both, the one dropped on first:
  // 'Kopi, Teh'. Its tiles are hidden until it is opened.
  await tile('Teh').dragTo(tile('Kopi'))
  await expect(tile('Teh')).toBeHidden()
  await page.reload()
  const other = await open(account, { storage: { quorvane_rail_mode: 'servers' } })
  await expect(other.getByRole('navigation').getByRole('button', { name: 'Kopi, Teh', exact: true })).toBeVisible()
  await tile('Kopi, Teh').click()
  // Susu goes in by being dropped on a tile inside the open folder, and Kopi leaves it. The folder
  // still answers to 'Kopi, Teh', although it now holds Teh and Susu; the next click closes it, so
  // only Kopi remains in sight.
  await tile('Susu').dragTo(tile('Teh'))
  await tile('Kopi').dragTo(tile('Buat Colony Baru')) // beside the folder
  await tile('Kopi, Teh').click()
  await expect(tile('Kopi')).toBeVisible()
  await expect(tile('Susu')).toBeHidden()

  await tile('Kopi, Teh').click({ button: 'right' })
  for (const name of ['Kopi', 'Teh', 'Susu']) await expect(tile(name)).toBeVisible()
})

test('the keyboard puts colonies into a folder and takes them out, and never loses its place', async ({ arrive, service }) => {
  const { page, account } = await arrive('Gita Papan', { storage: { quorvane_rail_mode: 'servers' } })
  for (const name of ['Kopi', 'Teh', 'Susu']) await service.ask(account, 'POST', '/v1/colony/colonies', { name })
  await page.reload()
  const tile = (name: string) => page.getByRole('navigation').getByRole('button', { name, exact: true })

  await tile('Teh').focus()
  await page.keyboard.press('ContextMenu')
  await page.getByRole('menuitem', { name: 'Kelompokkan dengan' }).press('ArrowRight')
  await page.getByRole('menuitem', { name: 'Kopi' }).press('Enter')
  // The tile that had the focus has gone into the folder, so the focus must pass to the folder.
  // The Enter that follows relies on this, as it is sent to the page and not to a tile.
  await expect(tile('Kopi, Teh')).toBeFocused()

  await page.keyboard.press('Enter')
  await tile('Kopi').focus()
  await page.keyboard.press('ContextMenu')
  await page.getByRole('menuitem', { name: 'Keluarkan dari folder' }).press('Enter')
  await expect(tile('Kopi')).toBeFocused()

  await tile('Kopi, Teh').focus()
  await page.keyboard.press('ContextMenu')
  // The key is pressed on the folder itself this time, and the focus has to land on Teh, the
  // colony left in it, not get lost.
  await expect(tile('Teh')).toBeFocused()
})
