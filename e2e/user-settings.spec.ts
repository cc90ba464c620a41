/*
 * Browser tests that drive the user settings dialog against a local service, with the Indonesian
 * labels as handles. A test gets its pages from the fixtures: `open` for a device with a given
 * sign-in, `arrive` for a person together with their account. `openSettings` then brings up one
 * page of the dialog. The outcome is checked on the screen, on a second device, or by asking the
 * service directly with the account. Several tests first provoke a refusal or cut the connection,
 * and then go on in the same dialog, so the order of their steps matters.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { oneTimeCode } from '../server/secrets'
import { expect, test } from './fixtures'
import type { LocalService } from './LocalService'

/** The same person on one more device. */
async function signIn(service: LocalService, id: string) {
  // Asked as nobody, since there is no token yet. Calling this twice with one id gives two
  // sign-ins, which the tests use as two devices of one person.
  const { body } = await service.ask(null, 'POST', '/v1/authn/dev/login', { id })
  return { id, name: body.firstName, token: body.token }
}

async function openSettings(page: Page, name: string) {
  await page.getByRole('button', { name: 'Pengaturan Pengguna', exact: true }).click()
  const dialog = page.getByRole('dialog', { name: 'Pengaturan Pengguna' })
  await dialog.getByRole('navigation').getByRole('button', { name, exact: true }).click()
  // The dialog is returned as a locator, which is looked up anew at each use. It therefore stays
  // usable after the dialog has closed and opened again.
  return dialog
}

test('a setting holds on every device; a device that is signed out is out at once', async ({ open, service }) => {
  // This test and the one that disables an account both end sessions of a fixed account. They use
  // different ids, so neither signs out the devices of the other.
  const laptop = await open(await signIn(service, 'usr_dev_agent_1'))
  const phone = await open(await signIn(service, 'usr_dev_agent_1'))

  const dialog = await openSettings(laptop, 'Notifikasi')
  const ring = dialog.getByRole('switch', { name: 'Panggilan Masuk' })
  // This switch is turned off by itself before everything is silenced. After the silence is lifted
  // it has to be off still, while one that was never touched has to be on again.
  await ring.click()
  await dialog.getByRole('switch', { name: 'Matikan Semua Suara Notifikasi' }).click()
  await expect(ring).toBeDisabled()
  // Silence shows the other switches as off without overwriting what was chosen for them. The
  // phone proves that further down, where this same switch comes back on.
  await expect(dialog.getByRole('switch', { name: 'Pesan Baru' }).first()).not.toBeChecked()

  const there = await openSettings(phone, 'Notifikasi')
  const silence = there.getByRole('switch', { name: 'Matikan Semua Suara Notifikasi' })
  // The phone was opened before the change and isn't reloaded, so the setting has to reach a page
  // that is already running.
  await expect(silence).toBeChecked()
  await silence.click()
  await expect(there.getByRole('switch', { name: 'Pesan Baru' }).first()).toBeChecked()
  await expect(there.getByRole('switch', { name: 'Panggilan Masuk' })).not.toBeChecked()

  await dialog.getByRole('navigation').getByRole('button', { name: 'Akun', exact: true }).click()
  await dialog.getByRole('button', { name: /Perangkat yang Masuk/ }).click()
  await dialog.getByRole('button', { name: 'Keluar dari Semua Perangkat Lain' }).click()
  // The confirmation is a dialog of its own and is looked up from the page, not inside the
  // settings.
  await laptop
    .getByRole('dialog', { name: /mengeluarkan semua/ })
    .getByRole('button', { name: 'Keluar' })
    .click()
  await expect(dialog).toContainText('Tidak ada perangkat lain yang sedang masuk')
  await expect(phone.getByRole('dialog', { name: 'Sesi berakhir' })).toBeVisible()
  // The settings that were open on the phone have to go as well, not just be covered by the
  // notice.
  await expect(there).toBeHidden()
})

test('a new name shows everywhere; what the service refuses stays typed, with the reason', async ({ arrive, service }) => {
  // A second account supplies a username that is certainly in use, so the refusal below comes from
  // a real clash.
  const { body: taken } = await service.ask(await service.account('Raka Nama'), 'GET', '/v1/users/me')
  const { page } = await arrive('Ayu Nama')
  const dialog = await openSettings(page, 'Akun')

  const edit = dialog.getByRole('button', { name: 'Ubah', exact: true })
  await edit.first().click()
  await dialog.getByRole('textbox', { name: 'Nama Tampilan' }).fill('Ayu Baru')
  await dialog.getByRole('button', { name: 'Simpan' }).click()
  await expect(dialog.getByRole('textbox', { name: 'Nama Tampilan' })).toBeHidden()
  await expect(dialog.getByText('Ayu Baru').first()).toBeVisible()

  // `edit` matches every button with this label, and the index counts those present at this
  // moment: the first is the display name, the second the username. The wait for the name field to
  // close keeps the two edits apart. A new row above these would shift the index.
  await edit.nth(1).click()
  const username = dialog.getByRole('textbox', { name: 'Username' })
  await username.fill(taken.username)
  await page.keyboard.press('Enter')
  await expect(dialog.getByRole('alert')).toHaveText('Nama pengguna ini sudah dipakai.')
  await expect(username).toHaveValue(taken.username)

  // The reload throws away what the page holds in memory, so the new name has to come from what
  // was saved.
  await page.reload()
  await expect(page.getByText('Ayu Baru').first()).toBeVisible()
})

test('a second factor takes the code of a real authenticator app, and signing in asks for it', async ({ arrive, open }) => {
  const { page, account } = await arrive('Ayu Aman')
  await openSettings(page, 'Akun')
  const row = page.getByRole('button', { name: /Autentikasi Multi-Faktor/, includeHidden: true }) // also behind the dialog
  await row.click()
  const dialog = page.getByRole('dialog', { name: 'Autentikasi Dua Faktor (2FA)' })
  await dialog.getByRole('button', { name: 'Mulai Atur 2FA Sekarang' }).click()

  const secret = await dialog.locator('code').innerText()
  const code = dialog.getByRole('textbox')
  const right = oneTimeCode(secret)
  // A code that is wrong for certain but has the right form. The remainder keeps it within six
  // digits and the padding restores leading zeros: 000123 becomes 000124, and 999999 becomes
  // 000000.
  await code.fill(String((Number(right) + 1) % 1_000_000).padStart(6, '0'))
  await dialog.getByRole('button', { name: 'Aktifkan 2FA' }).click()
  await expect(dialog.getByRole('alert')).toContainText('Kode ini salah')
  // The right code is typed in two groups, such as 123 456 for 123456, so the field has to cope
  // with the space.
  await code.fill(`${right.slice(0, 3)} ${right.slice(3)}`)
  await dialog.getByRole('button', { name: 'Aktifkan 2FA' }).click()
  await expect(dialog.getByRole('listitem')).toHaveCount(8)
  await expect(row).toContainText('Aktif')
  // A backup code has to be read while the list is on the screen, before the dialog is closed. It
  // is used up on the other device below.
  const backupCode = await dialog.getByRole('listitem').first().innerText()
  await dialog.getByRole('button', { name: 'Selesai' }).click()

  const elsewhere = await open(null)
  await elsewhere.getByRole('button', { name: 'Login' }).first().click()
  await elsewhere.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  // The account is picked by its id, which the button carries as its value, so people with similar
  // names can't be confused.
  await elsewhere.locator(`button[value="${account.id}"]`).click()
  // A made-up backup code has to be refused without costing a real one. Of the eight codes only
  // the one typed next is spent, which leaves the 7 expected below.
  await elsewhere.getByRole('textbox', { name: 'Kode' }).fill('AAAA-AAAA')
  await elsewhere.keyboard.press('Enter')
  await expect(elsewhere.getByText('Kode ini salah atau sudah dipakai.')).toBeVisible()
  await elsewhere.getByRole('textbox', { name: 'Kode' }).fill(backupCode)
  await elsewhere.keyboard.press('Enter')
  await expect(elsewhere.getByRole('button', { name: 'Pengaturan Pengguna', exact: true })).toBeVisible()

  await row.click()
  await expect(dialog).toContainText('7 tersedia')
  await dialog.getByRole('button', { name: 'Nonaktifkan Autentikasi 2 Faktor' }).click()
  await page.getByRole('button', { name: 'Konfirmasi' }).click()
  await expect(dialog.getByRole('button', { name: 'Mulai Atur 2FA Sekarang' })).toBeVisible()
  await expect(row).toContainText('Atur')
})

test('one choice says who may write, on whichever page it is made', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Pintu')
  // The choice is stored under two headings, and both are read so that neither can lag behind the
  // other. The result has undefined in place of a heading that isn't stored yet. It is a function
  // so that polling asks the service again each time.
  const stored = async () => {
    const { body } = await service.ask(account, 'GET', '/v1/users/me/settings')
    return [body.privacy?.allowDmsFromServerMembers, body.permissions?.allowDmsFromServerMembers]
  }
  const dialog = await openSettings(page, 'Data & Privasi')
  await dialog.getByRole('switch', { name: 'Izinkan pesan langsung dari anggota colony' }).click()
  await expect.poll(stored).toEqual([false, false])
  await dialog.getByRole('navigation').getByRole('button', { name: 'Izin Pesan', exact: true }).click()
  const choice = dialog.getByRole('switch', { name: 'Pesan Langsung', exact: true })
  await expect(choice).not.toBeChecked()
  await choice.click()
  await expect.poll(stored).toEqual([true, true])

  // Requests of this page to the settings address now fail, so the click can change only what the
  // page itself shows. The mark for something unsent has to appear.
  await page.route('**/users/me/settings', (route) => route.abort())
  await choice.click()
  await expect(dialog.getByTitle('Belum terkirim')).toBeVisible()
  // Nothing is clicked after the way is free again: the page has to send the change by itself.
  // Once the mark is gone the service must already have it, so the last check reads once and
  // doesn't poll.
  await page.unroute('**/users/me/settings')
  await expect(dialog.getByTitle('Belum terkirim')).toBeHidden()
  expect(await stored()).toEqual([false, false])
})

test('the profile editor opens above the settings, which are still there when it closes', async ({ arrive }) => {
  const { page } = await arrive('Ayu Kartu')
  const dialog = await openSettings(page, 'Bahasa & Waktu')
  await dialog.getByRole('button', { name: /Ubah Profil/ }).click()
  await expect(page.getByRole('dialog')).toHaveCount(1) // the one below is out of reach
  // Lookups by role skip what is hidden from assistive technology, and `toBeHidden` also passes
  // when nothing matches. The settings may thus still exist underneath, and the last step shows
  // that they come back on the same page.
  await expect(dialog).toBeHidden()
  await page.keyboard.press('Escape')
  await expect(dialog.getByRole('radio', { name: '24 jam' })).toBeVisible()
})

test('a phone number counts once the service has it', async ({ arrive }) => {
  const { page } = await arrive('Ayu Nomor')
  const dialog = await openSettings(page, 'Akun')
  await dialog.getByRole('button', { name: 'Tambah', exact: true }).click()
  const field = dialog.getByRole('textbox', { name: 'Nomor Telepon' })
  await field.fill('abc')
  await page.keyboard.press('Enter')
  await expect(dialog.getByRole('alert')).toHaveText('Nomor telepon ini tidak sah.')
  // Spaces and hyphens are accepted, and only the last four digits, 4821, are shown once the
  // number is saved.
  await field.fill('+62 812-0000-4821')
  await page.context().setOffline(true)
  await page.keyboard.press('Enter')
  await expect(dialog.getByRole('alert')).toContainText('Layanan tidak menjawab')
  // Without a connection the field stays open with its text, so pressing Enter again is enough
  // once the connection is back.
  await expect(field).toHaveValue('+62 812-0000-4821')
  await page.context().setOffline(false)
  await page.keyboard.press('Enter')
  await expect(field).toBeHidden()
  await expect(dialog).toContainText('••••4821')
})

test('an account elsewhere is linked by the name that it has there', async ({ arrive }) => {
  const { page } = await arrive('Ayu Tautan')
  const dialog = await openSettings(page, 'Aplikasi Terhubung')
  await dialog.getByRole('button', { name: 'Hubungkan GitHub' }).click()
  const form = page.getByRole('dialog', { name: 'Hubungkan GitHub' })
  // Sent empty first, so that the form has to ask for the name and stay open for it.
  await form.getByRole('button', { name: 'Hubungkan', exact: true }).click()
  await expect(form).toContainText('Nama akun / handle diperlukan')
  await form.getByRole('textbox').fill('ayu-kebun')
  await page.keyboard.press('Enter')
  await expect(dialog.getByRole('listitem').filter({ hasText: 'Tampilkan di profil' })).toContainText('ayu-kebun')
})

test('a mail address that was just typed isn’t called verified', async ({ arrive }) => {
  const { page } = await arrive('Ayu Surat')
  const dialog = await openSettings(page, 'Akun')
  await dialog.getByRole('button', { name: 'Ubah', exact: true }).nth(2).click()
  await dialog.getByLabel('Email Baru').fill('ayu@kebun.test')
  await page.keyboard.press('Enter')
  await expect(dialog).toContainText('Email akun berhasil diperbarui!')
  await page.keyboard.press('Escape')
  await page
    .getByRole('button', { name: /Ayu Surat/ })
    .first()
    .click()
  // The profile has to be there before the badge is looked for. `toBeHidden` passes at once on a
  // page where nothing has appeared yet, and would then prove nothing.
  await expect(page.getByRole('dialog', { name: 'Profil Pengguna Quorvane' })).toBeVisible()
  await expect(page.getByRole('img', { name: 'Email Terverifikasi' })).toBeHidden()
})

test('everybody can take along what is known of them', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Data')
  await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Kebun Ayu' })
  const dialog = await openSettings(page, 'Data & Privasi')
  await page.context().setOffline(true)
  await dialog.getByRole('button', { name: 'Minta Data' }).click()
  await expect(dialog).toContainText('Gagal mengekspor data akun')
  await page.context().setOffline(false)
  const settings = '**/users/me/settings'
  // Just one of the sources fails this time, and still no partial file may be handed out.
  await page.route(settings, (route) => route.abort())
  await dialog.getByRole('button', { name: 'Minta Data' }).click()
  await expect(dialog).toContainText('Gagal mengekspor data akun') // what this device keeps isn't what the service knows
  await page.unroute(settings)
  // Waiting for the download starts before the click, since a download that begins earlier than
  // the listener would be missed.
  const [download] = await Promise.all([page.waitForEvent('download'), dialog.getByRole('button', { name: 'Minta Data' }).click()])
  const data = JSON.parse(await readFile(await download.path(), 'utf8'))
  expect(download.suggestedFilename()).toBe(`quorvane-account-data-${data.account.username}.json`)
  // Lists are compared with their length here, so exactly one session is expected: the one that
  // asks.
  expect(data).toMatchObject({ account: { id: account.id }, activeSessions: [{ isCurrent: true }], userSettings: { language: 'id' } })
  expect(data.joinedColonies).toContainEqual(expect.objectContaining({ name: 'Kebun Ayu' }))
  await expect(dialog).toContainText('berhasil diekspor dan diunduh')
})

test('an account ends only when its owner says so, and with it everything that was signed in', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Pamit')
  await service.ask(account, 'POST', '/v1/users/me/password', { newPassword: 'rahasia' })
  const dialog = await openSettings(page, 'Akun')
  await dialog.getByRole('button', { name: 'Hapus Akun', exact: true }).click()
  const question = page.getByRole('dialog', { name: 'Hapus Akun Secara Permanen?' })
  const remove = question.getByRole('button', { name: 'Hapus Akun Permanen' })
  // The first try leaves the password empty and has to be refused with the dialog still open.
  await remove.click()
  await expect(question.getByRole('alert')).toHaveText('Kata sandi ini salah.')
  await question.getByLabel('Konfirmasi Password Akun').fill('rahasia')
  await remove.click()
  await expect(dialog).toBeHidden()
  await expect(page.getByRole('button', { name: 'Pengaturan Pengguna', exact: true })).toBeHidden()
  // The account's token has to stop working at the service too, not just vanish from the page.
  await expect.poll(() => service.ask(account, 'GET', '/v1/users/me')).toMatchObject({ status: 401 })
})

test('a disabled account is signed out everywhere, until its owner signs in again', async ({ open, service }) => {
  const laptop = await open(await signIn(service, 'usr_dev_agent_2'))
  const phone = await open(await signIn(service, 'usr_dev_agent_2'))
  await openSettings(phone, 'Akun')
  const dialog = await openSettings(laptop, 'Akun')
  await dialog.getByRole('button', { name: 'Nonaktifkan Akun' }).click()
  await laptop.getByRole('dialog', { name: 'Nonaktifkan Akun Anda?' }).getByRole('button', { name: 'Nonaktifkan Akun' }).click()
  await expect(dialog).toBeHidden()
  await expect(phone.getByRole('dialog', { name: 'Sesi berakhir' })).toBeVisible()
  // Signing in is all it takes to enable the account again. The new token is the one that is
  // checked.
  const again = await signIn(service, 'usr_dev_agent_2')
  expect(await service.ask(again, 'GET', '/v1/users/me')).toMatchObject({ status: 200 })
})
