/*
 * Drives the profile editor in a browser and checks what its owner, other people and other devices
 * then see: presence, decoration, bio, activity, picture and name style. Accounts, friendships,
 * colonies and messages are made through the service fixture, in that order, because later steps
 * need the ids of earlier ones. Changes go either through the editor, opened with openEditor, or
 * straight to the service. A page of another person that was already open is made to look again or
 * reloaded before it is checked, and checks that may come too early are retried.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { saveTogether } from './saveTogether'

/**
 * The title finds the button that opens the own profile card, and the same element holds the
 * presence dot and the initials that the tests read.
 */
const ownRow = (page: Page) => page.getByTitle('Lihat profil pengguna')
/** The service tells nobody of changes in a profile: they are seen at the next look. */
const lookAgain = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('focus')))

/**
 * Waits until saving is possible before it returns. The save button is absent while the stored
 * profile could not be read, so an enabled one means that the fields are filled and typing will
 * not be overwritten by a late answer. A test in which loading fails has to take the first two
 * steps by itself.
 */
async function openEditor(page: Page) {
  await ownRow(page).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Ubah Profil' }).last().click()
  await expect(page.getByRole('button', { name: 'Simpan Perubahan' })).toBeEnabled()
}

test('a presence chosen once shows everywhere, to its owner and to others', async ({ arrive, open, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Hadir'), service.account('Bima Hadir')])
  await service.befriend(ayu.account, bima)
  const bimas = await open(bima, { at: '/friends' })
  const ayuThere = bimas
    .getByRole('main')
    .getByRole('button', { name: /Ayu Hadir @/ })
    .first()
  // The look is repeated inside the retried block, since a single one may come before the service
  // knows of the change. The inner limit of 3 seconds ends a vain wait early enough for another
  // look; toPass itself goes on until the test runs out of time.
  const seeAyu = (presence: string) =>
    expect(async () => {
      await lookAgain(bimas)
      await expect(ayuThere.locator(`[data-status=${presence}]`)).toBeVisible({ timeout: 3000 })
    }).toPass()
  await seeAyu('online')

  await ownRow(ayu.page).click()
  await ayu.page.getByRole('button', { name: 'Jangan Ganggu' }).click()
  await ayu.page.keyboard.press('Escape')
  await expect(ownRow(ayu.page).locator('[data-status=dnd]')).toBeVisible()
  await seeAyu('dnd')

  // A second page of the same account, opened after the choice, must show it from the start, so
  // the presence cannot live only in the page where it was chosen.
  const elsewhere = await open(ayu.account)
  await expect(ownRow(elsewhere).locator('[data-status=dnd]')).toBeVisible()
})

test('the card follows every key, pickers leave no trace when left, and a friend sees what was saved', async ({
  arrive,
  open,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Kartu'), service.account('Bima Kartu')])
  await service.befriend(ayu.account, bima)
  const { page } = ayu
  await openEditor(page)

  await page.getByTitle('Pilih Dekorasi Avatar').click()
  const picker = page.getByRole('dialog', { name: 'Ubah Dekorasi Avatar' })
  await picker.getByRole('button', { name: 'Toxic Skull' }).click()
  // Escape is meant for the picker alone. The editor beneath must stay open, which the visible
  // save button shows two lines further down.
  await page.keyboard.press('Escape')
  await expect(picker).toBeHidden()
  await expect(page.getByRole('button', { name: 'Simpan Perubahan' })).toBeVisible()

  await page.getByTitle('Pilih Dekorasi Avatar').click()
  // Toxic Skull was clicked but never applied, so the reopened picker must again have "none"
  // pressed.
  await expect(picker.getByRole('button', { name: 'Tidak ada' })).toHaveAttribute('aria-pressed', 'true')
  await picker.getByRole('button', { name: 'Celestial Wings' }).click()
  await picker.getByRole('button', { name: 'Terapkan' }).click()

  const card = page.getByRole('article', { name: 'Pratinjau' })
  await card.getByText('(Belum ada bio - klik untuk menambahkan)').click()
  // The sentence is typed in two halves, with a reload of the surroundings and a new colony
  // between them. Keys go to whatever has the focus, so the second half reaches the bio only if
  // the text field survives both with its focus and its content.
  await page.keyboard.type('Tiga kali ke ')
  await lookAgain(page) // everything around the editor is loaded anew
  await service.ask(ayu.account, 'POST', '/v1/colony/colonies', { name: 'Tiba-tiba', isPublic: false })
  await page.keyboard.type('Merbabu')
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  await expect(page.getByRole('status').filter({ hasText: 'Profil berhasil diperbarui dan disimpan! 🎉' })).toBeVisible()

  // The address of a conversation holds both account ids in sorted order, so it is the same
  // whoever builds it: the ids "b" and "a" give dm-a-b from either side.
  const conversation = `/channels/@me/dm-${[ayu.account.id, bima.id].sort().join('-')}`
  const bimas = await open(bima, { at: conversation })
  const panel = bimas.getByRole('complementary', { name: 'Profil Pengguna' })
  // The panel may be open already, and then there need not be a button to show it. The click takes
  // whichever of the two is there, and first() keeps it from failing when both match.
  await bimas.getByRole('button', { name: 'Tampilkan Profil Pengguna' }).or(panel).first().click()
  await expect(panel).toContainText('Tiga kali ke Merbabu')
  await expect(panel.locator('[data-slot=avatar-decoration] svg')).toBeVisible()
})

// No friendship is made here. Bima sees the activity in the conversation until Ayu turns off the
// switch named Pendaki Nusantara in her privacy settings.
test('an activity is seen by those with whom it is shared', async ({ arrive, open, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Giat'), service.account('Bima Giat')])
  await openEditor(ayu.page)
  await ayu.page.getByRole('radio', { name: 'Aktivitas' }).click()
  await ayu.page.getByRole('button', { name: 'Atur Aktivitas Sekarang' }).click()
  // The ready-made choice is labelled "UI Design" but sets the activity "UI/UX Design", which is
  // the text to look for from here on.
  await ayu.page.getByRole('button', { name: '🎨 UI Design' }).click()
  await ayu.page.getByRole('button', { name: 'Simpan Aktivitas' }).click()
  await expect(ayu.page.getByRole('heading', { name: 'UI/UX Design' })).toBeVisible()
  // The activity was stored by its own button, so the editor is left without pressing its save
  // button and without a question to answer.
  await ayu.page.keyboard.press('Escape')

  const conversation = `/channels/@me/dm-${[ayu.account.id, bima.id].sort().join('-')}`
  const bimas = await open(bima, { at: conversation })
  const panel = bimas.getByRole('complementary', { name: 'Profil Pengguna' })
  await bimas.getByRole('button', { name: 'Tampilkan Profil Pengguna' }).or(panel).first().click()
  await expect(panel).toContainText('💬 UI/UX Design')

  await ayu.page.getByRole('button', { name: 'Pengaturan Pengguna' }).click()
  await ayu.page.getByRole('button', { name: 'Privasi Aktivitas', exact: true }).click()
  await ayu.page.getByRole('switch', { name: 'Pendaki Nusantara' }).click()
  // Bima's page still shows the old activity until it looks again, so both the look and the check
  // for absence are repeated.
  await expect(async () => {
    await lookAgain(bimas)
    await expect(panel).not.toContainText('UI/UX Design', { timeout: 3000 })
  }).toPass()
})

test('whoever closes the editor is asked before anything unsaved goes', async ({ arrive }) => {
  const { page } = await arrive('Ayu Lupa')
  await openEditor(page)
  const editor = page.getByRole('article', { name: 'Pratinjau' })
  const question = page.getByRole('dialog', { name: 'Tutup tanpa menyimpan?' })
  await page.getByText('(Belum ada bio - klik untuk menambahkan)').click()
  await page.keyboard.type('Panjang sekali')
  // The first Escape must only raise the question. Going on with editing has to bring back the
  // card with the typed text still in it.
  await page.keyboard.press('Escape')
  await question.getByRole('button', { name: 'Lanjut Mengedit' }).click()
  await expect(editor).toContainText('Panjang sekali')
  await page.getByRole('button', { name: 'Simpan Perubahan' }).click()
  await expect(page.getByRole('status').filter({ hasText: 'Profil berhasil diperbarui dan disimpan! 🎉' })).toBeVisible()

  // Saving leaves the editor open, so the same card can be edited again. A click on the saved bio
  // must put the caret behind its last letter: "Panjang sekali" and ", lho" make "Panjang sekali,
  // lho", not a replaced or split text.
  await editor.getByText('Panjang sekali').click()
  await page.keyboard.type(', lho')
  await expect(editor.getByRole('textbox')).toHaveValue('Panjang sekali, lho')
  // Now two things are unsaved at once, the longer bio and a note whose form is still open. One
  // Escape must lead to the question even from within that form.
  await page.getByRole('button', { name: 'Tambah Widget Pertama' }).click()
  await page.getByRole('textbox', { name: 'Judul Catatan' }).fill('Belum jadi')
  await page.keyboard.press('Escape')
  await question.getByRole('button', { name: 'Buang Perubahan' }).click()
  await expect(editor).toBeHidden()

  // After discarding, a newly opened editor has nothing unsaved. Escape must close it at once; a
  // question would leave the card on the screen and fail the last check.
  await openEditor(page)
  await page.keyboard.press('Escape')
  await expect(editor).toBeHidden()
})

test('two devices that save different fields in the same second undo nothing of each other', async ({ arrive, open, service }) => {
  const { page, account } = await arrive('Ayu Dua')
  const phone = await open(account)
  // Both editors are open before either saves, so each holds the same old profile. A device that
  // sent back all its fields would put the old value over what the other had just changed.
  for (const device of [page, phone]) await openEditor(device)
  await page.getByRole('textbox', { name: 'Kode warna' }).fill('#123456')
  await phone.getByRole('article', { name: 'Pratinjau' }).getByText('(Belum ada bio - klik untuk menambahkan)').click()
  await phone.keyboard.type('Tiga kali ke Merbabu')
  await saveTogether([page, phone], /me\/profile$/)
  // The clicks on save return before the service has necessarily stored both changes, so its
  // answer is polled until bio and colour are there together.
  await expect
    .poll(async () => (await service.ask(account, 'GET', '/v1/users/me/profile')).body)
    .toMatchObject({ bio: 'Tiga kali ke Merbabu', bannerColor: '#123456' })
})

test('without the stored profile nothing can be saved over it', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Utuh')
  await service.ask(account, 'PUT', '/v1/users/me/profile', { bio: 'Jangan hilang' })
  // The route is set after the page has arrived and the bio was stored directly, so only the
  // browser's requests fail; the service still holds "Jangan hilang".
  await page.route('**/v1/users/me/profile', (route) => route.abort())
  await ownRow(page).click()
  // openEditor would wait in vain here, because it expects a save button and this test demands
  // that there is none.
  await page.getByRole('dialog').getByRole('button', { name: 'Ubah Profil' }).last().click()
  await expect(page.getByText('Profil tidak dapat dimuat')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Simpan Perubahan' })).toHaveCount(0)

  // The block has to go before the retry button is pressed, or the second attempt would fail like
  // the first.
  await page.unroute('**/v1/users/me/profile')
  await page.getByRole('button', { name: 'Coba lagi' }).click()
  await expect(page.getByRole('article', { name: 'Pratinjau' })).toContainText('Jangan hilang')
})

test('a shared profile reaches a friend without a conversation, and says where it was refused', async ({ arrive, open, service }) => {
  const [ayu, bima] = await Promise.all([service.account('Ayu Bagi'), arrive('Bima Bagi')])
  await service.befriend(ayu, bima.account)
  const { body: colony } = await service.ask(bima.account, 'POST', '/v1/colony/colonies', { name: 'Pelan', isPublic: true })
  const { body: channel } = await service.ask(bima.account, 'POST', '/v1/colony/channels', { name: 'pelan-pelan', colonyId: colony.id })
  // The slow mode allows one message an hour, and Ayu uses hers up below. Her profile is then
  // refused in this channel but still accepted in the conversation with Bima.
  await service.ask(bima.account, 'PUT', `/v1/colony/channels/${channel.id}`, { slowmode: 3600 })
  await service.ask(ayu, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  const messages = `/v1/colony/channels/${channel.id}/messages`
  await service.ask(ayu, 'POST', messages, { content: 'Satu pesan tiap jam' })
  const ayus = await open(ayu)
  await openEditor(ayus)
  await ayus.getByRole('button', { name: 'Opsi Lainnya' }).last().click()
  await ayus.getByRole('menuitem', { name: 'Bagikan Profil' }).click()
  const dialog = ayus.getByRole('dialog', { name: 'Bagikan Profil' })
  // Two receivers are chosen, a friend and the slow channel. One succeeds, hence "1 percakapan" in
  // the message of success, while the alert names the channel that refused.
  await dialog.getByText('Bima Bagi', { exact: true }).click()
  await dialog.getByText('pelan-pelan', { exact: true }).click()
  await dialog.getByRole('textbox', { name: 'Tambahkan pesan opsional...' }).fill('Ini aku')
  await ayus.keyboard.press('Enter')
  await expect(dialog.getByRole('alert')).toContainText('pelan-pelan: Mode lambat aktif.')
  await expect(dialog.getByText('Profil berhasil dibagikan ke 1 percakapan! 🎉')).toBeVisible()
  expect(await ayus.evaluate(() => JSON.stringify({ ...localStorage }))).not.toContain('"delivery":"waiting"')

  await bima.page.goto(`${service.origin}/channels/@me/dm-${[ayu.id, bima.account.id].sort().join('-')}`)
  await expect(bima.page.getByRole('article').filter({ hasText: 'Ini aku' })).toContainText(`/users/${ayu.id}`)
})

test('people are seen as they have dressed up, wherever their name stands; who likes names plain sees them plain', async ({
  open,
  service,
}) => {
  const [ayu, bima, citra] = await Promise.all([
    service.account('Ayu Pesta'),
    service.account('Bima Pesta'),
    service.account('Citra Biasa'),
  ])
  const dress = {
    displayNameStyle: '{"fontId":"pixel","effectId":"gradient","color":"#ffee58"}',
    avatarDecoration: 'sakura',
    pronouns: 'dia',
  }
  const card = { bannerUrl: '/art/banner-cb1.svg', profileFrame: 'gold_bee', theme: 'custom:#3b37af,#ad3e3a' }
  await service.ask(ayu, 'PUT', '/v1/users/me/profile', { ...dress, ...card })
  const { body: colony } = await service.ask(bima, 'POST', '/v1/colony/colonies', { name: 'Pesta', isPublic: true })
  for (const guest of [ayu, citra]) await service.ask(guest, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  const { body: channel } = await service.ask(bima, 'POST', '/v1/colony/channels', { name: 'panggung', colonyId: colony.id })
  // Writes as the given person; replyTo takes an object with the id of the message that is
  // answered.
  const write = (who: typeof ayu, content: string, replyTo?: object) =>
    service.ask(who, 'POST', `/v1/colony/channels/${channel.id}/messages`, { content, replyTo })
  const { body: first } = await write(ayu, 'Sudah siap')
  await write(citra, 'Sebentar', { id: first.id })

  const page = await open(bima, { at: `/channels/${colony.id}/${channel.id}`, storage: { quorvane_theme: 'light' } })
  const messages = page.getByRole('main').getByRole('article')
  // Gives the first font family the browser computed for each name, quotes included: '"Press Start
  // 2P", monospace' becomes '"Press Start 2P"'.
  const drawn = (names: string[]) =>
    Promise.all(
      names.map((name) =>
        page
          .getByRole('main')
          .getByText(name, { exact: true })
          .first()
          .evaluate((one) => getComputedStyle(one).fontFamily.split(',')[0]),
      ),
    )
  const pixel = '"Press Start 2P"'
  await expect.poll(() => drawn(['Ayu Pesta', '@ayu_pesta'])).toEqual([pixel, pixel])
  // Citra has set no style, so her name must keep the ordinary font beside a styled one.
  expect(await drawn(['Citra Biasa'])).toEqual(['"Figtree Variable"'])
  const bylines = ['Ayu Pesta', 'Citra Biasa'].map((name) =>
    messages.locator('[data-slot=message-body] > div').filter({ hasText: name }).first(),
  )
  // The two bylines are compared by scrollHeight, which also counts content that overflows, so a
  // pixel font that needs more room than the plain one is noticed.
  const [styled, plain] = await Promise.all(bylines.map((byline) => byline.evaluate(({ scrollHeight }) => scrollHeight)))
  expect(styled).toBe(plain)
  await expect(messages.filter({ hasText: 'Sudah siap' }).first().locator('[data-slot=avatar-decoration] img')).toBeVisible()

  await page.goto(`${service.origin}/channels/@me/dm-${[ayu.id, bima.id].sort().join('-')}`)
  const panel = page.getByRole('complementary', { name: 'Profil Pengguna' })
  const openPanel = () => page.getByRole('button', { name: 'Tampilkan Profil Pengguna' }).or(panel).first().click()
  await openPanel()
  // Locators are looked up anew at each use, so this one and panel still serve after the reload
  // below.
  const name = panel.getByRole('heading', { name: 'Ayu Pesta' }).locator('span')
  await expect(name).toHaveCSS('font-family', /Press Start 2P/)
  await expect(panel.locator('img[src="/art/banner-cb1.svg"]')).toBeVisible()
  await expect(panel).toContainText('dia')

  // The setting belongs to Bima, who looks, not to Ayu, who dressed up. Only the style of names
  // may vanish for him; her banner must remain.
  await service.ask(bima, 'PUT', '/v1/users/me/settings', { accessibility: { displayNameStyles: false } })
  await page.reload()
  await openPanel()
  await expect(panel.locator('img[src="/art/banner-cb1.svg"]')).toBeVisible()
  await expect(name).toHaveCSS('font-family', /Figtree/)
  await page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)
  // The fonts are read just once below, so the last message is awaited first.
  await expect(messages.last()).toContainText('Sebentar')
  expect(await drawn(['Ayu Pesta', '@ayu_pesta'])).toEqual(['"Figtree Variable"', '"Figtree Variable"'])
})

test('a face can be taken away, in the eyes of others too', async ({ arrive, open, service }) => {
  const [ayu, bima] = await Promise.all([service.account('Ayu Polos'), arrive('Bima Polos')])
  await service.befriend(ayu, bima.account)
  await service.ask(ayu, 'PUT', '/v1/users/me/profile', { avatarUrl: '/art/nadia.svg' })
  const conversation = `/channels/@me/dm-${[ayu.id, bima.account.id].sort().join('-')}`
  await service.ask(ayu, 'POST', `/v1/colony/channels/${conversation.slice(14)}/messages`, { content: 'Lihat fotoku' })
  await bima.page.goto(service.origin + conversation)
  const faces = (page: Page) => page.locator('img[src="/art/nadia.svg"]')
  await expect(faces(bima.page).first()).toBeVisible()

  const page = await open(ayu)
  await openEditor(page)
  await page.getByTitle('Pilih Avatar').click()
  await page.getByRole('button', { name: 'Hapus Gambar Avatar' }).click()
  // The removal takes effect without the editor's save button, and it must outlast the reload that
  // follows.
  await expect(page.getByRole('dialog', { name: 'Pilih Gambar' })).toBeHidden()
  await expect(faces(page)).toHaveCount(0)
  await page.reload()
  // An empty page has no picture either. Waiting for the initials of Ayu Polos makes sure the row
  // is drawn before pictures are counted; Bima's message does the same on his page.
  await expect(ownRow(page)).toContainText('AP')
  await expect(faces(page)).toHaveCount(0)
  await bima.page.reload()
  await expect(bima.page.getByText('Lihat fotoku').first()).toBeVisible()
  await expect(faces(bima.page)).toHaveCount(0)
})
