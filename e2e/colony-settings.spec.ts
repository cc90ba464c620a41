/*
 * Plays through the colony settings as an owner, a plain member and a newcomer meet them: saving,
 * closing with work unsaved, joining and deleting. The colonies are made by request; openSettings
 * then enters through the colony's menu, and section finds a page inside the dialog. What is typed
 * in one section may still be unsaved while another is shown, and several tests depend on that.
 * The outcome is often read back from the service, since a closed dialog alone doesn't prove what
 * was stored.
 */
import type { Page } from '@playwright/test'
import { expect, outside, test } from './fixtures'
import { saveTogether } from './saveTogether'

/**
 * Expects a page that shows the colony and has no dialog open. The name matches by part, so 'Ruang
 * Baca' still finds the colony after it has become 'Ruang Baca Malam'.
 */
async function openSettings(page: Page, colony: string): Promise<void> {
  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: colony }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
}

/**
 * Returns the button without clicking it, so a test can also check that a section isn't offered.
 * It finds nothing until the settings are open.
 */
const section = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Pengaturan Colony' }).getByRole('button', { name, exact: true })

test('an owner changes profile, tag and onboarding, and nothing unsaved is left behind', async ({ arrive, service }) => {
  const ratna = await arrive('Ratna Uji', outside)
  const { body: colony } = await service.ask(ratna.account, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: false })
  await service.ask(ratna.account, 'POST', '/v1/colony/channels', { name: 'rak-buku', type: 'text', colonyId: colony.id })
  const { page } = ratna
  await page.goto(`${service.origin}/channels/${colony.id}`)

  await openSettings(page, 'Ruang Baca')
  await page.getByRole('textbox', { name: 'Nama' }).fill('Ruang Baca Malam')
  await page.getByRole('button', { name: 'Biru laut' }).click()
  await section(page, 'Tag Colony').click()
  const letters = page.getByRole('textbox', { name: 'Nama Colony Tag' })
  await expect(letters).toHaveValue('') // nobody has chosen any yet
  // The tag is stored as 'BUKU', as checked at the end: the hyphen is dropped and the letters
  // become capitals.
  await letters.fill('b-uku')
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  // The profile is not saved yet, so it is shown instead of closing.
  await expect(page.getByRole('textbox', { name: 'Nama' })).toHaveValue('Ruang Baca Malam')
  // The first click saved the tag and then led back to the profile. This one saves the profile,
  // and with nothing left unsaved the dialog closes.
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await openSettings(page, 'Ruang Baca Malam')
  await section(page, 'Onboarding').click()
  await page.getByRole('button', { name: 'Atur Konfigurasi' }).click()
  await page.getByRole('switch', { name: 'Aktifkan Onboarding Anggota' }).click()
  await page.getByRole('textbox', { name: 'Pesan Sambutan Admin' }).fill('Selamat datang, ambil teh dulu.')
  await page.getByRole('textbox', { name: 'Pertanyaan Preferensi Anggota' }).fill('Suka baca apa?')
  // Enter turns the typed text into a question, and only then do its answer fields exist. They are
  // named after the question and numbered from 1, so places 0 and 1 become 'Jawaban 1' and
  // 'Jawaban 2'.
  await page.keyboard.press('Enter')
  for (const [place, answer] of ['Cerita detektif', 'Puisi'].entries())
    await page.getByRole('textbox', { name: `Suka baca apa? Jawaban ${place + 1}` }).fill(answer)
  await page.getByRole('button', { name: 'Simpan Konfigurasi' }).click()
  await expect(page.getByRole('dialog', { name: 'Konfigurasi Onboarding Colony' })).toHaveCount(0)
  await expect(page.getByText('Onboarding Aktif')).toBeVisible()

  const { body: mine } = await service.ask(ratna.account, 'GET', '/v1/colony/colonies')
  const kept = mine.find(({ id }: { id: string }) => id === colony.id)
  expect(kept).toMatchObject({ name: 'Ruang Baca Malam', serverTag: { name: 'BUKU' }, onboarding: { enabled: true } })
  // The new question is put after any that were there before, so the last one is checked. Both
  // answers must be present in the order typed, and no third one.
  expect(kept.onboarding.questions.at(-1)).toMatchObject({ options: [{ label: 'Cerita detektif' }, { label: 'Puisi' }] })
  // Nobody chose a category, so saving the tag must not have stored this one along with it.
  expect(kept.tags).not.toContain('Gaming')
})

test('two who save different fields in the same second undo nothing of each other', async ({ arrive, open, service }) => {
  const ratna = await arrive('Ratna Uji', outside)
  const { body: colony } = await service.ask(ratna.account, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: false })
  const path = `/v1/colony/colonies/${colony.id}`
  await service.ask(ratna.account, 'POST', '/v1/colony/channels', { name: 'rak-buku', type: 'text', colonyId: colony.id })
  await service.ask(ratna.account, 'POST', `${path}/roles`, {
    name: 'Penjaga',
    color: '#111111',
    permissions: ['send_messages', 'ban_members'],
  })
  // One account on two pages. Both open the settings before either saves, so each page starts from
  // the same old values and knows nothing of the other's edits.
  const [one, other] = [ratna.page, await open(ratna.account, outside)]
  for (const page of [one, other]) {
    await page.goto(`${service.origin}/channels/${colony.id}`)
    await openSettings(page, 'Ruang Baca')
  }
  await one.getByRole('textbox', { name: 'Nama' }).fill('Ruang Baca Malam')
  await one.getByRole('textbox', { name: 'Deskripsi' }).fill('Buku yang dibaca bersama')
  await other.getByRole('button', { name: 'Biru laut' }).click()
  // The pattern ends with the colony's id, so it fits requests for the colony itself and not those
  // for paths below it, such as its roles.
  await saveTogether([one, other], /colonies\/hub_\w+$/)
  // Both pages open the same role before either changes it, which sets up the second pair of saves
  // just as the first was.
  for (const page of [one, other]) {
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await openSettings(page, 'Ruang Baca')
    await section(page, 'Peran').click()
    await page.getByRole('button', { name: 'Penjaga' }).click()
  }
  const { body: colonies } = await service.ask(ratna.account, 'GET', '/v1/colony/colonies')
  // Name and description come from one page and the colour from the other. If a page sent its
  // whole form, the later save would put back the old value of a field that it never touched.
  expect(colonies.find(({ id }: { id: string }) => id === colony.id)).toMatchObject({
    name: 'Ruang Baca Malam',
    description: 'Buku yang dibaca bersama',
    color: expect.stringContaining('#0ea5e9'),
  })

  await one.getByRole('textbox', { name: /^Nama peran/ }).fill('Penjaga Malam')
  await other.getByRole('tab', { name: 'Izin' }).click()
  await other.getByRole('textbox', { name: 'Cari izin' }).fill('blokir')
  // The role was made with send_messages and ban_members. The search leaves the switch for
  // banning, and this click turns it off, so only send_messages may remain.
  await other.getByRole('switch').click()
  await saveTogether([one, other], /roles\/role_\w+$/)
  // Asked repeatedly until both saves are in. The array must match in length too, so exactly one
  // role may exist, with the name from one page and the rights from the other.
  await expect
    .poll(async () => (await service.ask(ratna.account, 'GET', `${path}/roles`)).body)
    .toMatchObject([{ name: 'Penjaga Malam', permissions: ['send_messages'] }])
})

test('a new member is greeted, and does not get in where the colony is run', async ({ arrive, service }) => {
  const ratna = await service.account('Ratna Uji')
  const { body: colony } = await service.ask(ratna, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: false })
  await service.ask(ratna, 'POST', '/v1/colony/channels', { name: 'rak-buku', type: 'text', colonyId: colony.id })
  // With requireRulesAgreement set, the greeting has a box to tick, and the newcomer ticks it
  // before pressing the button to go on.
  const onboarding = { enabled: true, welcomeMessage: 'Selamat datang, ambil teh dulu.', rules: ['Sopan'], requireRulesAgreement: true }
  await service.ask(ratna, 'PUT', `/v1/colony/colonies/${colony.id}/onboarding`, onboarding)

  const { page } = await arrive('Galih Uji', { at: `/messages?invite=${colony.inviteCode}` })
  const greeting = page.getByRole('dialog', { name: 'Ruang Baca' })
  await expect(greeting.getByText('Selamat datang, ambil teh dulu.')).toBeVisible()
  await greeting.getByRole('checkbox').click()
  await greeting.getByRole('button', { name: 'Mulai Menjelajah Saluran' }).click()
  await expect(greeting).toHaveCount(0)
  await page.reload()

  await openSettings(page, 'Ruang Baca')
  // This section is open to members, and seeing it shows that the navigation is there. Only then
  // does the absence of the others mean anything.
  await expect(section(page, 'Wawasan Colony')).toBeVisible()
  for (const name of ['SSO & Domain', 'Onboarding', 'Templat Colony']) await expect(section(page, name)).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Tinggalkan Colony' })).toBeVisible()
  // Covers each kind of control that could change a setting, so a field left enabled in one of the
  // sections below is found without being named.
  const fields = page.locator('[data-slot="settings-page"]').locator('input, textarea, [role="switch"], [role="combobox"]')
  for (const name of ['Tag Colony', 'Keterlibatan', 'Komunitas', 'Profil Colony']) {
    await section(page, name).click()
    // Waits for the section to show at least one field. The count of enabled fields in the next
    // line would also be zero on an empty page.
    await expect(fields.first()).toBeDisabled()
    await expect(fields.locator('visible=true').and(page.locator(':enabled'))).toHaveCount(0)
    await expect(page.getByRole('button', { name: 'Simpan Perubahan' })).toHaveCount(0)
    // A normal click would wait for the disabled list to become enabled and then time out. With
    // force the click is made anyway, and no choices may open.
    for (const list of await page.getByRole('combobox').all()) await list.click({ force: true })
    await expect(page.getByRole('listbox')).toHaveCount(0)
  }
  await page.getByRole('button', { name: 'Tutup' }).click()
  await expect(page.getByRole('button', { name: 'Ruang Baca' }).first()).toBeVisible()
})

test('whoever closes the settings is asked before anything typed is lost', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ratna Uji', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: false })
  await page.goto(`${service.origin}/channels/${colony.id}`)
  await openSettings(page, 'Ruang Baca')
  const settings = page.getByRole('dialog', { name: 'Pengaturan Colony' })
  const question = page.getByRole('dialog', { name: 'Tutup tanpa menyimpan?' })
  const description = page.getByRole('textbox', { name: 'Deskripsi' })
  await description.fill('Buku yang dibaca bersama')
  // Each entry is a function, so nothing happens until its turn comes in the loop. The click at 5,
  // 450 lands beside the dialog. Direktori Aplikasi counts as a way out, unlike Tag Colony, which
  // an earlier test enters with its profile still unsaved.
  const waysOut = [
    () => page.keyboard.press('Escape'),
    () => settings.getByRole('button', { name: 'Tutup' }).click(),
    () => page.mouse.click(5, 450),
    () => section(page, 'Direktori Aplikasi').click(),
    () => settings.getByRole('button', { name: 'Hapus Colony' }).click(),
  ]
  for (const leave of waysOut) {
    await leave()
    // Staying must keep both the dialog and the text, so the next way out starts from the same
    // state as the one before.
    await question.getByRole('button', { name: 'Lanjut Mengedit' }).click()
    await expect(question).toHaveCount(0)
    await expect(description).toHaveValue('Buku yang dibaca bersama')
  }
  const name = settings.getByRole('textbox', { name: 'Nama' })
  // Puts the caret at the end of the name. After the question closes, focus and caret must both
  // come back here, because the text below is typed with bare key presses. 'Ruang Baca' becomes
  // 'Ruang Baca Malam', and in the second round 'Ruang Baca Malam Malam'.
  await name.press('End')
  for (const [leave, text] of [
    [() => page.mouse.click(5, 450), 'Ruang Baca Malam'],
    [() => settings.getByRole('button', { name: 'Tutup' }).click(), 'Ruang Baca Malam Malam'],
  ] as const) {
    await leave()
    await question.getByRole('button', { name: 'Lanjut Mengedit' }).click()
    await expect(name).toBeFocused()
    await page.keyboard.type(' Malam')
    await expect(name).toHaveValue(text)
  }
  // Discarding the edits leads on to what was asked for, the question about deleting. Declining
  // that one leaves no dialog open at all.
  await settings.getByRole('button', { name: 'Hapus Colony' }).click()
  await question.getByRole('button', { name: 'Buang Perubahan' }).click()
  await page.getByRole('dialog', { name: 'Hapus Colony?' }).getByRole('button', { name: 'Batal' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await openSettings(page, 'Ruang Baca')
  // The discarded description must not come back when the settings are opened again. Since nothing
  // has been edited this time, Escape closes them without a question.
  await expect(description).toHaveValue('')
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('what still stands in the field for an entry is saved with the rest, or says why not', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ratna Uji', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: false })
  await page.goto(`${service.origin}/channels/${colony.id}`)
  await openSettings(page, 'Ruang Baca')

  await section(page, 'Keamanan').click()
  await page.getByRole('button', { name: /^Ubah: Aturan AutoMod/ }).click()
  const rules = page.getByRole('dialog', { name: 'Aturan AutoMod' })
  await rules.getByRole('textbox').fill('free premium') // it is listed already
  // Saving takes up the text that still stands in the field, as Enter would. A phrase that is
  // already listed stops the save, and the dialog stays open with the focus in the field so that
  // the text can be changed.
  await rules.getByRole('button', { name: 'Simpan' }).click()
  await expect(rules.getByText('Kata ini sudah ada di daftar')).toBeVisible()
  await expect(rules.getByRole('textbox')).toBeFocused()
  await rules.getByRole('textbox').fill('Pupuk Palsu')
  await rules.getByRole('button', { name: 'Simpan' }).click()
  await expect(rules).toHaveCount(0)

  await section(page, 'Onboarding').click()
  await page.getByRole('button', { name: 'Atur Konfigurasi' }).click()
  await page.getByRole('textbox', { name: 'Pertanyaan Preferensi Anggota' }).fill('Buku apa yang kamu baca?')
  await page.getByRole('textbox', { name: 'Peraturan Komunitas Colony' }).fill('Jangan bocorkan akhir cerita')
  // Neither the question nor the rule was confirmed with Enter, so this button has to add both
  // before it stores them.
  await page.getByRole('button', { name: 'Simpan Konfigurasi' }).click()
  await expect(page.getByRole('dialog', { name: 'Konfigurasi Onboarding Colony' })).toHaveCount(0)

  await section(page, 'SSO & Domain').click()
  await page.getByRole('textbox', { name: 'Domain Email Perusahaan yang Diizinkan' }).fill('perpustakaan.invalid')
  await page.getByRole('button', { name: 'Simpan Perubahan Enterprise' }).click()
  await expect(page.getByText('berhasil disimpan').first()).toBeVisible()

  await section(page, 'Akses').click()
  const rule = page.getByRole('textbox', { name: 'Tulis aturan...' })
  await rule.fill('Bisik-bisik saja')
  await section(page, 'Tag Colony').click()
  await page.getByRole('textbox', { name: 'Tag Kategori Colony' }).fill('#Novel')
  // Saves the section in view. The category was typed as '#Novel' and is later looked for as
  // '"novel"', so the sign is dropped and the letters become small.
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  // The rule is only typed, so its page is shown instead of closing.
  await expect(rule).toHaveValue('Bisik-bisik saja')
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  const unsaved = page.getByText('ada perubahan yang belum disimpan')
  await expect(unsaved).toHaveCount(0)

  // A field that isn't shown any more keeps nothing unsaved. The focus stays in the dialog, also after its question.
  await page.getByRole('radio', { name: /^Ajukan Permohonan/ }).click()
  // This field belongs to joining by request. Choosing 'Terbuka' takes it away again, and its
  // half-written question must not block the save.
  await page.getByRole('textbox', { name: /Pertanyaan Seleksi/ }).fill('Setengah pertanyaan')
  await page.getByRole('radio', { name: /^Terbuka/ }).click()
  await rule.fill('Setengah aturan')
  // Hides the rule field with its unfinished text. Turning the rules off is itself a change, so
  // Escape still has to ask.
  await page.getByRole('switch', { name: 'Aturan Colony' }).click()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Lanjut Mengedit' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(1)
  // Pressed from the keyboard, so the button itself has the focus as the save begins. Afterwards
  // the focus must be on the dialog, not lost to the page behind it.
  await page.getByRole('button', { name: 'Simpan Perubahan' }).press('Enter')
  await expect(unsaved).toHaveCount(0)
  await expect(page.getByRole('dialog', { name: 'Pengaturan Colony' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  const { body: mine } = await service.ask(account, 'GET', '/v1/colony/colonies')
  // The whole record is searched as text, so the test needn't know where each entry is kept. The
  // quotation marks around novel make sure that it is a complete value and not part of a longer
  // one.
  const kept = JSON.stringify(mine.find(({ id }: { id: string }) => id === colony.id))
  for (const entry of ['pupuk palsu', 'Buku apa', 'Jangan bocorkan', 'perpustakaan.invalid', 'Bisik-bisik saja', '"novel"'])
    expect(kept).toContain(entry)
})

test('a new employee comes by their address into the channel meant for them; each domain is verified for itself', async ({
  open,
  service,
}) => {
  const { body: ratna } = await service.ask(null, 'POST', '/v1/authn/dev/login', { id: 'usr_dev_admin' }) // whose domain it is
  const { body: colony } = await service.ask(ratna, 'POST', '/v1/colony/colonies', { name: 'Kantor Pusat', isPublic: false })
  for (const name of ['umum', 'karyawan-baru']) {
    await service.ask(ratna, 'POST', '/v1/colony/channels', { name, type: 'text', colonyId: colony.id })
  }
  const page = await open(ratna, { at: `/channels/${colony.id}` })
  await openSettings(page, 'Kantor Pusat')
  await section(page, 'SSO & Domain').click()
  const typed = page.getByRole('textbox', { name: 'Domain Email Perusahaan yang Diizinkan' })
  // Enter adds each domain to the list, and each gets its own button with the domain in its label,
  // so the two can be verified separately.
  for (const domain of ['quorvane.test', 'cabang.invalid']) {
    await typed.fill(domain)
    await typed.press('Enter')
  }
  await page.getByRole('button', { name: 'Verifikasi DNS Sekarang: quorvane.test' }).click()
  await expect(page.getByRole('button', { name: 'Domain Sudah Terverifikasi: quorvane.test' })).toBeDisabled()
  // The second domain can't be verified. The alert has to name it, so that the result isn't taken
  // for that of the first one.
  await page.getByRole('button', { name: 'Verifikasi DNS Sekarang: cabang.invalid' }).click()
  await expect(page.getByRole('alert')).toContainText('cabang.invalid')
  await page.getByRole('combobox', { name: 'Saluran Onboarding Karyawan Pertama Kali' }).click()
  await page.getByRole('option', { name: '#karyawan-baru' }).click()
  await page.getByRole('button', { name: 'Simpan Perubahan Enterprise' }).click()
  await expect(page.getByText('berhasil disimpan').first()).toBeVisible()

  // A visitor without an account and without an invitation. Signing in alone must make them a
  // member and open the channel chosen above for new employees.
  const guest = await open(null)
  await guest.getByRole('button', { name: 'Login', exact: true }).click()
  await guest.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await guest.getByRole('textbox', { name: 'Nama kamu' }).fill('Galih Karyawan')
  await guest.keyboard.press('Enter')
  await expect(guest.getByRole('heading', { name: 'karyawan-baru', exact: true })).toBeVisible()
  await guest.getByRole('button', { name: 'Kotak Masuk: 1' }).click()
  await expect(guest.getByRole('dialog')).toContainText(/Kantor Pusat.*Domain email Anda menjadikan Anda anggota/)
  await service.ask(ratna, 'DELETE', `/v1/colony/colonies/${colony.id}`) // the people of other tests have the same domain
})

test('a colony is deleted only after a second yes', async ({ arrive, service }) => {
  const { page, account } = await arrive('Wulan Uji', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Malam Gim', isPublic: false })
  // Asks the service anew on each call, so it can serve both for a single check and for polling.
  const colonyIds = async () => {
    const { body } = await service.ask(account, 'GET', '/v1/colony/colonies')
    return body.map(({ id }: { id: string }) => id)
  }
  await page.goto(`${service.origin}/channels/${colony.id}`)
  // The first round declines and the second agrees. Opening the settings again in the second round
  // needs the question to be gone, which the end of each round waits for.
  for (const answer of ['Batal', 'Hapus Colony']) {
    await openSettings(page, 'Malam Gim')
    await page.getByRole('button', { name: 'Hapus Colony' }).click()
    const question = page.getByRole('dialog', { name: 'Hapus Colony?' })
    await expect(question).toBeVisible()
    // While the question is shown nothing may have been deleted yet. In the second round this also
    // proves that 'Batal' left the colony alone.
    expect(await colonyIds()).toContain(colony.id)
    await question.getByRole('button', { name: answer, exact: true }).click()
    await expect(question).toHaveCount(0)
  }
  // The question may close before the deletion is visible in the service's list, so the list is
  // asked for until the id is gone.
  await expect.poll(colonyIds).not.toContain(colony.id)
})
