/*
 * Drives the colony settings dialog and the pages around it in a browser, while requests through
 * service.ask prepare people, roles and channels and read back what was stored. A test typically
 * makes accounts, takes a colony's address from startConversation, and opens a page for each
 * person who has to act or watch. openSection leads into the dialog and returns a locator for it
 * that keeps working when the section changes. Where one person's act must show on another's page,
 * that page is opened before the act, so the change has to reach it while it stands open. Controls
 * are found by their Indonesian labels, so a changed wording breaks a test as surely as changed
 * behaviour.
 */
import type { Page } from '@playwright/test'
import { startConversation, write } from './conversation'
import { expect, test } from './fixtures'

/**
 * Goes through the colony menu only when the dialog isn't open yet, so a test can call it again
 * just to change section. The menu button is looked up as 'Tetap Jalan', so the colony must have
 * that name. The result is the dialog, not the section: a locator kept from an earlier call shows
 * whatever section was opened last on that page.
 */
async function openSection(page: Page, name: string) {
  const dialog = page.getByRole('dialog', { name: 'Pengaturan Colony' })
  // isVisible answers at once and doesn't wait. Whoever has just closed the dialog should wait
  // until it is gone before coming here, or the menu steps may be skipped.
  if (!(await dialog.isVisible())) {
    await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
    await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
  }
  // Names match by part and without regard to case unless exact is set, so a short section name
  // could otherwise find several buttons in the navigation.
  await dialog.getByRole('navigation').getByRole('button', { name, exact: true }).click()
  return dialog
}

test('whoever is taken in hears of it, and the colony appears on the page that they have open', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu])
  // The address has the form /channels/colony/channel. Split at the slashes it gives an empty
  // string, 'channels', the colony's id and the channel's id, so index 2 is the colony.
  const colonyId = at.split('/')[2]
  // With joinMethod 'apply' the join below doesn't make Bima a member. It leaves a request in the
  // Akses section, and that is what the owner answers later.
  await service.ask(ayu, 'PUT', `/v1/colonies/${colonyId}/access`, { joinMethod: 'apply' })
  await service.ask(bima, 'POST', '/v1/colony/colonies/join', { colonyId })
  const [owner, applicant] = await Promise.all([open(ayu, { at }), open(bima)])
  const tile = applicant.getByRole('navigation').getByRole('button', { name: /^Tetap Jalan/ })
  // A page that is still loading has no tile either, so the count of zero below would prove
  // nothing by itself. The inbox button shows that the applicant's page is there first.
  await expect(applicant.getByRole('button', { name: /^Kotak Masuk/ })).toBeVisible()
  await expect(tile).toHaveCount(0)

  const access = await openSection(owner, 'Akses')
  await access.getByRole('button', { name: /^(Terima|Setujui)/ }).click()
  // The click waits until the tile exists, so it is also the check that the colony has come to the
  // applicant's page without a reload.
  await tile.click()
  await expect(applicant.getByRole('textbox', { name: '#umum' })).toBeVisible()
  await applicant.getByRole('button', { name: /^Kotak Masuk/ }).click()
  await expect(applicant.getByText('Permintaan bergabung Anda diterima')).toBeVisible()
})

test('channels that everybody is denied to see go from open pages at once, and new ones never come there', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const [owner, member] = await Promise.all([open(ayu, { at }), open(bima, { at })])
  const list = (page: Page) => page.getByRole('complementary', { name: 'Daftar Channel' })
  // Makes an announcement channel through the owner's menu and returns once it is listed and the
  // form is gone. The form is found as the only dialog on the page, so the settings must be closed
  // before a call; that is why Escape is pressed before 'rapat' is made.
  const announceIn = async (name: string) => {
    await list(owner).getByRole('button', { name: 'Tetap Jalan' }).click()
    await owner.getByRole('menuitem', { name: 'Buat Channel' }).click()
    const dialog = owner.getByRole('dialog')
    await dialog.getByRole('radio', { name: /^Pengumuman/ }).click()
    await dialog.getByRole('textbox', { name: 'Nama channel' }).fill(name)
    await dialog.getByRole('button', { name: 'Buat Channel' }).click()
    await expect(list(owner).getByRole('button', { name, exact: true })).toBeVisible()
    await expect(dialog).toHaveCount(0)
  }
  await announceIn('kabar')
  // Seeing 'kabar' arrive on the member's open page gives its later disappearance a meaning.
  // Without this step a channel that never came would pass as one that was taken away.
  await expect(list(member).getByRole('button', { name: 'kabar' })).toBeVisible()

  const roles = await openSection(owner, 'Peran')
  await roles.getByRole('button', { name: /@everyone/ }).click()
  await roles.getByRole('switch', { name: /^Lihat Channel/ }).click()
  await roles.getByRole('button', { name: 'Simpan Perubahan' }).click()
  for (const name of ['kabar', 'umum']) await expect(list(member).getByRole('button', { name })).toHaveCount(0)
  await owner.keyboard.press('Escape')
  await announceIn('rapat')
  // The reload asks the service for the list afresh, so 'rapat' must be missing from its answer
  // too and not just from live updates. The text for an empty list is awaited first, because a
  // list that hasn't loaded would also lack the channel.
  await member.reload()
  await expect(list(member).getByText('Belum ada channel').first()).toBeVisible()
  await expect(list(member).getByRole('button', { name: 'rapat' })).toHaveCount(0)
})

test('two administrators see each other at work', async ({ service, open }) => {
  const [ayu, bima, citra] = [await service.account('Ayu'), await service.account('Bima'), await service.account('Citra')]
  const { at } = await startConversation(service, [ayu, bima, citra])
  const colony = `/v1/colony/colonies/${at.split('/')[2]}`
  await service.ask(ayu, 'PUT', `${colony}/members/${bima.id}/role`, { role: 'admin' })
  const { body: role } = await service.ask(ayu, 'POST', `${colony}/roles`, { name: 'Penjaga', color: '#e91e63', permissions: [] })
  // A role is given to a member by its name but changed and deleted by its id. The rename below
  // must therefore carry over to Citra, who was given the role under its old name.
  await service.ask(ayu, 'PUT', `${colony}/members/${citra.id}/role`, { role: role.name })
  const [owner, admin] = await Promise.all([open(ayu, { at }), open(bima, { at })])
  const members = await openSection(admin, 'Anggota')
  await expect(members.getByText('Penjaga', { exact: true })).toBeVisible()
  await service.ask(ayu, 'PUT', `${colony}/roles/${role.id}`, { name: 'Pemandu' })
  await expect(members.getByText('Pemandu', { exact: true })).toBeVisible()
  await service.ask(ayu, 'DELETE', `${colony}/roles/${role.id}`)
  // The role is deleted while Citra still holds it, and its name has to leave her row on Bima's
  // open page.
  await expect(members.getByText('Pemandu', { exact: true })).toHaveCount(0)

  // Both locators stand for the whole dialog on their page, bans for the owner's and others for
  // the admin's. They stay in use below for the audit log and the security section, where their
  // names no longer fit what is shown.
  const [bans, others] = [await openSection(owner, 'Pemblokiran'), await openSection(admin, 'Pemblokiran')]
  await expect(others.getByText('Tidak Ada Blokir')).toBeVisible()

  await bans.getByRole('button', { name: 'Blokir Anggota' }).click()
  // The form is a dialog of its own, so it is looked up on the page and not inside the settings.
  const form = owner.getByRole('dialog', { name: /^Blokir Pengguna/ })
  await form.getByRole('button', { name: /Citra/ }).click()
  await form.getByRole('button', { name: 'Konfirmasi Blokir' }).click()
  await expect(form).toHaveCount(0)
  await expect(others.getByRole('listitem').filter({ hasText: citra.name })).toContainText('oleh Ayu')

  // Only the admin changes section here. The owner stays at the list of bans, which the next step
  // needs to lift the ban, while the admin's log has to gain the new entry as it stands open.
  await openSection(admin, 'Log Audit')
  await expect(others.getByRole('button', { name: /Ayu memblokir Citra/ })).toBeVisible()
  await bans.getByRole('button', { name: 'Cabut Blokir' }).click()
  await expect(bans.getByText('Tidak Ada Blokir')).toBeVisible()
  await expect(others.getByRole('button', { name: /Ayu mencabut blokir Citra/ })).toBeVisible()

  // Both open the section before the phrase is added. The owner doesn't open it again, so the
  // simulator on that page must find a phrase that was stored from the admin's page in the
  // meantime.
  await openSection(owner, 'Keamanan')
  await openSection(admin, 'Keamanan')
  await others.getByRole('button', { name: /^Ubah: Aturan AutoMod/ }).click()
  const rules = admin.getByRole('dialog', { name: 'Aturan AutoMod' })
  await rules.getByRole('textbox').fill('Pupuk Palsu')
  await rules.getByRole('textbox').press('Enter')
  await rules.getByRole('button', { name: 'Simpan' }).click()
  await expect(rules).toHaveCount(0)
  await bans.getByRole('textbox', { name: 'Simulator Uji Coba AutoMod' }).fill('Beli pupuk palsu di sini')
  await bans.getByRole('button', { name: 'Uji Pesan' }).click()
  // The phrase was typed as 'Pupuk Palsu' and the message says 'pupuk palsu', so capitals must not
  // matter. The answer quotes the phrase in small letters.
  await expect(bans.getByText('Ditemukan kata/frasa terlarang ("pupuk palsu").')).toBeVisible()
})

test('a new role gets its name, rights and people, and whoever holds it may do more', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const owner = await open(ayu, { at })
  const dialog = await openSection(owner, 'Peran')
  await dialog.getByRole('button', { name: 'Buat Peran Baru' }).click()
  // The name is typed with bare key presses, which go to whatever has the focus. Without this wait
  // they could land elsewhere and be lost.
  await expect(dialog.getByRole('textbox', { name: /^Nama peran/ })).toBeFocused()
  await owner.keyboard.type('Penjaga Pintu') // in place of the name that it came with
  await dialog.getByRole('tab', { name: 'Izin' }).click()
  // The search has to leave a single switch, since the next line clicks a switch without naming it
  // and Playwright refuses a click that fits several elements.
  await dialog.getByRole('textbox', { name: 'Cari izin' }).fill('blokir')
  await dialog.getByRole('switch').click()
  // Going to another tab and back must neither clear the search nor lose the switch that was set
  // but not saved.
  await dialog.getByRole('tab', { name: 'Tautan' }).click()
  await dialog.getByRole('tab', { name: 'Izin' }).click()
  await expect(dialog.getByRole('textbox', { name: 'Cari izin' })).toHaveValue('blokir')
  await dialog.getByRole('button', { name: 'Simpan Perubahan' }).click()
  await expect(dialog.getByRole('heading', { name: 'Ubah Peran — Penjaga Pintu' })).toBeVisible()
  await dialog.getByRole('tab', { name: /^Kelola Anggota/ }).click()
  await dialog.getByRole('button', { name: 'Tambah Anggota', exact: true }).click()
  await owner.getByRole('dialog', { name: 'Pilih Anggota untuk Peran Ini' }).getByRole('button', { name: /Bima/ }).click()
  // Closes the list of people to pick from and leaves the settings open. The number in the tab's
  // label then shows that Bima was added.
  await owner.keyboard.press('Escape')
  await expect(dialog.getByRole('tab', { name: 'Kelola Anggota (1)' })).toBeVisible()
  await dialog.getByRole('button', { name: 'Buat Peran' }).click()
  // The next role starts from the default name and not from the one that was just edited.
  await expect(dialog.getByRole('textbox', { name: /^Nama peran/ })).toHaveValue('peran baru')

  const guard = await open(bima, { at })
  await openSection(guard, 'Pemblokiran')
  await expect(guard.getByRole('button', { name: 'Blokir Anggota' })).toBeVisible()
  // Bima may now ban, yet the log is not offered to him: the role brought the one right that was
  // switched on and no access to the audit log.
  await expect(guard.getByRole('dialog').getByRole('button', { name: 'Log Audit' })).toHaveCount(0)
})

test('a role and a standing are seen at once: by all in the colours of names, by whoever has them in what they may do', async ({
  service,
  open,
}) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const colony = `/v1/colony/colonies/${at.split('/')[2]}`
  const [owner, member] = await Promise.all([open(ayu, { at }), open(bima, { at })])
  await write(member, 'Halo')
  await owner.getByRole('button', { name: 'Tampilkan Daftar Anggota' }).click()
  // Bima's name is read at his message and in the list of members. colors keeps this order, so two
  // readings can be compared place by place. Each place must hold his name exactly once, because
  // evaluate needs a single match; a second message from him would break it.
  const places = [owner.getByRole('article'), owner.getByRole('complementary', { name: 'Anggota Colony' })]
  const colors = () =>
    Promise.all(places.map((place) => place.getByText('Bima', { exact: true }).evaluate((name) => getComputedStyle(name).color)))
  await expect.poll(async () => new Set(await colors()).size).toBe(1) // who is shown as offline has a fainter name
  // Taken only after both places agree, because this is what later colours are compared with. A
  // reading made while one name was still faint would count as a change later on.
  const plain = await colors()
  // The member's menu stays open from here on. offer looks into that open menu, so entries have to
  // come and go in it without its being opened again.
  await member.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
  const offer = (name: string) => member.getByRole('menuitem', { name })
  const appoint = (role: string) => service.ask(ayu, 'PUT', `${colony}/members/${bima.id}/role`, { role })

  const { body: role } = await service.ask(ayu, 'POST', `${colony}/roles`, { name: 'Penjaga', color: '#e91e63', permissions: [] })
  await appoint('Penjaga')
  // Here 'at' is the index of the place and hides the address of the same name. Two entries left
  // after the filter mean that the colour has changed in both places, not just in one.
  await expect.poll(async () => (await colors()).filter((color, at) => color !== plain[at])).toHaveLength(2)
  const pink = await colors()
  // One request changes both colour and rights, and both must arrive: the names leave pink, and
  // the member's open menu gains an entry.
  await service.ask(ayu, 'PUT', `${colony}/roles/${role.id}`, { color: '#2ecc71', permissions: ['manage_channels'] })
  await expect.poll(async () => (await colors()).filter((color, at) => color !== pink[at])).toHaveLength(2)
  await expect(offer('Buat Channel')).toBeVisible()
  await service.ask(ayu, 'DELETE', `${colony}/roles/${role.id}`)
  await expect(offer('Buat Channel')).toHaveCount(0)
  // With the role deleted, the names must return to exactly the colours read at the start.
  await expect.poll(colors).toEqual(plain)

  await appoint('admin')
  await expect(offer('Log Audit Colony')).toBeVisible()
  await appoint('member')
  await expect(offer('Log Audit Colony')).toHaveCount(0)
  // This comes last because Ayu makes these requests as the owner and stops being it here. Her own
  // menu then offers to leave the colony.
  await appoint('owner')
  await expect(offer('Hapus Colony')).toBeVisible()
  await owner.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
  await expect(owner.getByRole('menuitem', { name: 'Tinggalkan Colony' })).toBeVisible()
})

test('whoever hands the colony over can leave it, and no longer delete it', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const page = await open(ayu, { at })
  const dialog = await openSection(page, 'Anggota')
  await expect(dialog.getByRole('button', { name: 'Hapus Colony' })).toBeVisible()
  await dialog.getByRole('button', { name: 'Ubah peran: Bima' }).click()
  await page.getByRole('menuitem', { name: 'Pemilik' }).click()
  await page
    .getByRole('dialog', { name: /^Serahkan colony/ })
    .getByRole('button', { name: 'Serahkan' })
    .click()
  // The same open dialog has to exchange its button: Ayu may leave once Bima owns the colony, and
  // deleting it is no longer hers to do.
  await expect(dialog.getByRole('button', { name: 'Tinggalkan Colony' })).toBeVisible()
  await expect(dialog.getByRole('button', { name: 'Hapus Colony' })).toHaveCount(0)
})

test('among many roles the opened one is marked in the list, and its editor begins at the top', async ({ service, open }) => {
  const ayu = await service.account('Ayu')
  const { at } = await startConversation(service, [ayu])
  const colony = `/v1/colony/colonies/${at.split('/')[2]}`
  // Array.from passes an empty value and the index, so index 0 makes 'Regu 1' and index 79 makes
  // 'Regu 80'.
  const add = (_: unknown, place: number) =>
    service.ask(ayu, 'POST', `${colony}/roles`, { name: `Regu ${place + 1}`, color: '#3498db', permissions: [] })
  // The requests run side by side, so the order in which the roles are stored isn't known. The
  // test therefore reads the name from the row that it opens instead of working it out from the
  // position.
  await Promise.all(Array.from({ length: 80 }, add))
  const page = await open(ayu, { at })
  const dialog = await openSection(page, 'Peran')
  // The seventieth entry lies far enough down that both list and editor would be wrong if they
  // merely kept or reset their scroll position together.
  const row = dialog.getByRole('listitem').nth(69)
  let name = ''
  // Scrolling and reading are repeated as one step until the row has text. Going to the last row
  // first and then back brings the wanted one into sight, and the short timeout ends a failed
  // attempt early so that the next can begin. The name is the first line of the button's text.
  await expect(async () => {
    await dialog.getByRole('listitem').last().scrollIntoViewIfNeeded()
    await row.scrollIntoViewIfNeeded({ timeout: 500 })
    name = (await row.getByRole('button').innerText()).split('\n')[0] ?? ''
    expect(name).not.toBe('') // a row out of sight isn't laid out
  }).toPass()
  await row.getByRole('button').click()
  // Without an exact name 'Regu 7' would also find 'Regu 70' to 'Regu 79'.
  const opened = dialog.getByRole('navigation', { name: 'Peran' }).getByRole('button', { name, exact: true })
  await expect(opened).toBeInViewport()
  await expect(opened).toHaveAttribute('aria-current', 'true')
  await expect(dialog.getByRole('heading', { name: `Ubah Peran — ${name}` })).toBeInViewport()
})

test('whoever manages roles can hand out no more than they may do themselves', async ({ service, open }) => {
  const [ayu, bima, citra] = [await service.account('Ayu'), await service.account('Bima'), await service.account('Citra')]
  const { at } = await startConversation(service, [ayu, bima, citra])
  const colony = `/v1/colony/colonies/${at.split('/')[2]}`
  // Bima gets the first role. The second carries ban_members, which he doesn't have, and the third
  // only send_messages, so the menu must leave out the second and keep the third.
  const roles = { 'Pengatur Peran': ['manage_roles'], 'Penjaga Pintu': ['ban_members'], 'Penyiram Kebun': ['send_messages'] }
  // The roles are made one after another, so their order is the same on every run.
  for (const [name, permissions] of Object.entries(roles)) {
    await service.ask(ayu, 'POST', `${colony}/roles`, { name, color: '#3498db', permissions })
  }
  await service.ask(ayu, 'PUT', `${colony}/members/${bima.id}/role`, { role: 'Pengatur Peran' })
  const page = await open(bima, { at })
  const dialog = await openSection(page, 'Anggota')
  await dialog.getByRole('button', { name: 'Ubah peran: Citra' }).click()
  // Given an array, toHaveText compares the number of entries, their order and the whole text of
  // each, so one extra role in the menu fails the test.
  await expect(page.getByRole('menuitem')).toHaveText(['Anggota', 'Pengatur Peran', 'Penyiram Kebun'])
  await page.getByRole('menuitem', { name: 'Penyiram Kebun' }).click()
  await expect(dialog.getByRole('listitem').filter({ hasText: 'Citra' })).toContainText('Penyiram Kebun')
})

test('who asks to come in is a member once somebody has agreed', async ({ service, open }) => {
  const [ayu, bima, citra] = [await service.account('Ayu'), await service.account('Bima'), await service.account('Citra')]
  const { at } = await startConversation(service, [ayu])
  const colonyId = at.split('/')[2]
  const { body: colonies } = await service.ask(ayu, 'GET', '/v1/colony/colonies')
  const { inviteCode } = colonies.find(({ id }: { id: string }) => id === colonyId)
  const page = await open(ayu, { at })
  const dialog = await openSection(page, 'Akses')
  const rule = dialog.getByRole('textbox', { name: 'Tulis aturan...' })
  await rule.fill('Setengah')
  await dialog.getByRole('radio', { name: /^Ajukan Permohonan/ }).click()
  // The reset has to drop both the half-written rule and the chosen way of joining, which is why
  // the radio button is chosen a second time before saving.
  await dialog.getByRole('button', { name: 'Atur ulang' }).click()
  await expect(rule).toHaveValue('')
  await dialog.getByRole('radio', { name: /^Ajukan Permohonan/ }).click()
  await dialog.getByRole('button', { name: 'Simpan Perubahan' }).click()
  await expect(dialog.getByRole('button', { name: 'Atur ulang' })).toHaveCount(0) // stays until it is stored
  const join = (account: typeof bima) => service.ask(account, 'POST', '/v1/colony/colonies/join', { inviteCode })
  // Both are answered with 403 because neither is a member yet, but their requests are kept and
  // wait in the Akses section.
  expect([(await join(bima)).status, (await join(citra)).status]).toEqual([403, 403])

  await openSection(page, 'Anggota')
  // Only Ayu is counted. After one request is accepted and one is refused the number must be 2, so
  // waiting or refused people don't count as members.
  await expect(dialog.getByText('Menampilkan 1 anggota')).toBeVisible()
  await openSection(page, 'Akses')
  const application = (name: string) => dialog.getByRole('listitem').filter({ hasText: name })
  await application('Bima').getByRole('button', { name: 'Setujui' }).click()
  await expect(application('Bima')).toContainText('Disetujui')
  await application('Citra').getByRole('button', { name: 'Tolak' }).click()
  await expect(application('Citra')).toContainText('Ditolak')
  await openSection(page, 'Anggota')
  await expect(dialog.getByText('Menampilkan 2 anggota')).toBeVisible()
  // Characters 6 to 11 of the id are enough to find Bima: the search accepts part of an id and not
  // just the beginning.
  await dialog.getByRole('textbox', { name: 'Cari nama pengguna atau ID' }).fill(bima.id.slice(6, 12))
  await expect(dialog.getByText('Menampilkan 1 anggota')).toBeVisible()
  await expect(dialog.getByRole('button', { name: /^Tindakan: Bima/ })).toBeVisible()

  // Whoever may kick may also let people in, and change nothing else here.
  await service.ask(ayu, 'PUT', `/v1/colony/colonies/${colonyId}/members/${bima.id}/role`, { role: 'moderator' })
  // The colony still takes people by request, so this join leaves one more for the moderator to
  // answer.
  await join(await service.account('Dodi'))
  const moderator = await open(bima, { at })
  const requests = await openSection(moderator, 'Akses')
  const dodi = requests.getByRole('listitem').filter({ hasText: 'Dodi' })
  await dodi.getByRole('button', { name: 'Setujui' }).click()
  await expect(dodi).toContainText('Disetujui')
  await expect(requests.getByRole('radio')).toHaveCount(0)
})

test('nothing is told as done that the service has not answered, and an outage is no empty list', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const page = await open(ayu, { at })
  const dialog = await openSection(page, 'Anggota')
  // Reading goes on working and every change fails, so the lists can load while each click that
  // should alter something gets no answer.
  await page.route('**/api/v1/**', (route) => (route.request().method() === 'GET' ? route.continue() : route.abort()))

  await dialog.getByRole('button', { name: /^Tindakan: Bima/ }).click()
  await page.getByRole('menuitem', { name: /^Keluarkan Bima/ }).click()
  const kick = page.getByRole('dialog', { name: /^Keluarkan Bima/ })
  await kick.getByRole('button', { name: 'Keluarkan' }).click()
  await expect(kick.getByRole('alert')).toBeVisible()
  await kick.getByRole('button', { name: 'Batal' }).click()
  // The failed removal must leave the count as it was, with Ayu and Bima both still listed.
  await expect(dialog.getByText('Menampilkan 2 anggota')).toBeVisible()

  await openSection(page, 'Undangan')
  await dialog.getByRole('button', { name: 'Jeda Undangan' }).click()
  await expect(dialog.getByRole('alert')).toBeVisible()
  // The button must still offer to pause: had it turned at the click, the page would claim a pause
  // that the service never confirmed.
  await expect(dialog.getByRole('button', { name: 'Jeda Undangan' })).toBeVisible()

  // Playwright tries the route added last first, so this one overrules the earlier one and reading
  // fails as well.
  await page.route('**/api/v1/**', (route) => route.abort())
  await openSection(page, 'Log Audit')
  await expect(dialog.getByText('Daftar ini tidak dapat dimuat')).toBeVisible()
  // Removes both routes. The retry then has to load the log inside the dialog that is already
  // open, and an entry in it shows that the list was never empty.
  await page.unrouteAll()
  await dialog.getByRole('button', { name: 'Coba lagi' }).click()
  await expect(dialog.getByRole('button', { name: /mendirikan/ })).toBeVisible()
})

test('newcomers are greeted where people read, and a channel for it that somebody does not see stays', async ({ service, open }) => {
  const [ayu, bima, citra] = [await service.account('Ayu'), await service.account('Bima'), await service.account('Citra')]
  // The colony is made by request because the test needs channels of several kinds. It must be
  // called 'Tetap Jalan', as openSection looks for that name.
  const { body: colony } = await service.ask(ayu, 'POST', '/v1/colony/colonies', { name: 'Tetap Jalan' })
  const make = async (name: string, more: object) =>
    (await service.ask(ayu, 'POST', '/v1/colony/channels', { name, colonyId: colony.id, ...more })).body.id
  const [forum, lounge] = [await make('tanya', { type: 'forum' }), await make('umum', {})]
  const office = await make('pengurus', { isPrivate: true })
  const path = `/v1/colony/colonies/${colony.id}`
  const join = (person: typeof bima) => service.ask(person, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  await join(bima)
  const { body: role } = await service.ask(ayu, 'POST', `${path}/roles`, {
    name: 'Penata',
    color: '#22c55e',
    permissions: ['manage_server'],
  })
  await service.ask(ayu, 'PUT', `${path}/members/${bima.id}/role`, { role: role.name })
  const page = await open(bima, { at: `/channels/${colony.id}/${lounge}` })

  // Each row holds the channel stored beforehand, the label that Bima sees and the channel
  // expected after he saves. The private office is hidden from him, so it is shown as such and
  // must survive his saving. A forum can't stay: '# umum' is shown in its place, and its id is
  // what gets stored.
  for (const [stored, shown, kept] of [
    [office, 'Saluran yang tidak Anda lihat', office],
    [forum, '# umum', lounge],
  ]) {
    // sendSetupTips is left out, and the one click on its switch must end in true in both rounds.
    // Each round therefore relies on this request replacing what the round before had stored.
    const settings = { sendWelcomeMessage: true, systemChannelId: stored }
    await service.ask(ayu, 'PUT', path, { engagementSettings: settings })
    await page.reload()
    const dialog = await openSection(page, 'Keterlibatan')
    await expect(dialog.getByRole('combobox', { name: 'Saluran Pesan Sistem' })).toHaveText(shown)
    await dialog.getByRole('switch', { name: 'Kirim kiat untuk menata colony.' }).click()
    await dialog.getByRole('button', { name: 'Simpan Perubahan' }).click()
    await expect(dialog).toHaveCount(0)
    const { body: colonies } = await service.ask(ayu, 'GET', '/v1/colony/colonies')
    const saved = colonies.find(({ id }: { id: string }) => id === colony.id).engagementSettings
    expect(saved).toMatchObject({ sendSetupTips: true, systemChannelId: kept })
  }
  // By now the welcome goes to 'umum', the channel that Bima's page has open, so Citra's greeting
  // appears before his eyes.
  await join(citra)
  await expect(page.getByText('Selamat datang di Tetap Jalan, Citra!')).toBeVisible()
})

test('files become emoji by the names that they have', async ({ service, open }) => {
  const ayu = await service.account('Ayu')
  const { at } = await startConversation(service, [ayu])
  const page = await open(ayu, { at })
  const dialog = await openSection(page, 'Emoji')
  const picture = Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64"><circle cx="32" cy="32" r="30" fill="gold"/></svg>',
  )
  const file = (name: string, buffer = picture) => ({ name, mimeType: 'image/svg+xml', buffer })
  // One byte more than 2 MiB: 2 * 1024 * 1024 + 1 = 2097153. The alert must name this file, and
  // the other two must be stored all the same.
  const tooLarge = file('besar.png', Buffer.alloc(2 * 1024 * 1024 + 1))
  // The file input is hidden, so the filter picks the invisible element with this label.
  // setInputFiles works on it without a click.
  await page
    .getByLabel('Unggah Emoji')
    .locator('visible=false')
    .setInputFiles([file('My Emoji!.svg'), tooLarge, file('myemoji.svg', Buffer.from(String(picture).replace('gold', 'tomato')))])
  // 'My Emoji!.svg' loses its capitals, the space and the exclamation mark and becomes myemoji.
  // 'myemoji.svg' would get the same name, so it is stored as myemoji2.
  await expect(dialog.getByText(':myemoji:')).toBeVisible()
  await dialog.getByRole('button', { name: 'Hapus :myemoji2:' }).click()
  await expect(dialog.getByRole('alert')).toContainText('besar.png')
  await dialog.getByRole('button', { name: 'Hapus :myemoji:' }).click()
  // Removing these two empties the list, which also proves that the file over the limit was not
  // stored.
  await expect(dialog.getByText('Belum Ada Emoji')).toBeVisible()
})

test('a sound that the browser cannot play is refused before it is uploaded', async ({ service, open }) => {
  const ayu = await service.account('Ayu')
  const { at } = await startConversation(service, [ayu])
  const page = await open(ayu, { at })
  const dialog = await openSection(page, 'Papan Suara')
  // Collects the address of each POST that the page sends from here on, so an upload attempted
  // before the refusal would show up.
  const sent: string[] = []
  page.on('request', (request) => request.method() === 'POST' && sent.push(request.url()))
  // Both files are declared as audio/mpeg, and one is refused while the other is taken. The
  // declared type alone therefore can't decide.
  const choose = (name: string, buffer: Buffer) =>
    page.getByLabel('Unggah Suara').locator('visible=false').setInputFiles({ name, mimeType: 'audio/mpeg', buffer })
  await choose('lagu.mp3', Buffer.from('bukan suara'))
  await expect(dialog.getByRole('alert')).toHaveText('Browser ini tidak dapat memutar suara ini. Pilih file lain.')
  // A plain check is enough, because the alert is already shown and the decision about the file
  // has been made.
  expect(sent).toEqual([])

  const wave = Buffer.from('UklGRnQAAABXQVZFZm10IBAAAAABAAEAQB8AAEAfAAABAAgAZGF0YVAAAAA=', 'base64')
  await choose('lonceng.wav', Buffer.concat([wave, Buffer.alloc(80, 128)]))
  await expect(dialog.getByRole('button', { name: /lonceng/ }).first()).toBeVisible()
  // A file that is accepted must also clear the complaint about the one before it.
  await expect(dialog.getByRole('alert')).toHaveCount(0)
})
