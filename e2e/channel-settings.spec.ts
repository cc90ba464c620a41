/*
 * Drives real browser pages through a channel's settings dialog and checks what other open pages,
 * the service and the browser's own storage make of each change. Every test takes `service`, to
 * create accounts and set things up by request, and `open`, to show a page as one of those
 * accounts. Set-up that isn't being tested goes through `service.ask`; the behaviour under test
 * goes through the page. `startConversation` gives `at`, a path shaped like
 * `/channels/<colony>/<channel>`, from which the tests cut the ids they need. Pages stay open
 * while the service changes underneath them, so assertions wait for live updates instead of
 * reloading.
 */
import type { Page } from '@playwright/test'
import { beginStage } from './calling'
import { startConversation, write } from './conversation'
import { expect, test } from './fixtures'

/**
 * Needs a page showing a channel to an account that is offered the settings button there. Without
 * `section` the dialog stays on the part it opens with, where the channel's name is edited. The
 * returned locator is looked up again at each use, so it stays usable while the dialog's content
 * changes.
 */
async function openSettings(page: Page, section?: string) {
  await page.locator('main').getByRole('button', { name: 'Pengaturan Channel' }).click()
  const dialog = page.getByRole('dialog', { name: 'Pengaturan Channel' })
  if (section) await dialog.getByRole('button', { name: section, exact: true }).click()
  return dialog
}

const silence = 'Anda tidak memiliki izin untuk mengirim pesan di channel ini.'

test('what a role is denied in a channel holds at once for those who hold it', async ({ service, open }) => {
  const [ayu, bima, citra] = [await service.account('Ayu'), await service.account('Bima'), await service.account('Citra')]
  const { at } = await startConversation(service, [ayu, bima, citra])
  // A leading slash makes the first piece empty: `/channels/c1/ch1` splits into '', 'channels',
  // 'c1', 'ch1', so index 2 is the colony and index 3 the channel.
  const colony = `/v1/colony/colonies/${at.split('/')[2]}`
  const { body: role } = await service.ask(ayu, 'POST', `${colony}/roles`, { name: 'Pendengar', color: '#22c55e', permissions: [] })
  // Roles are assigned by name here, not by id.
  await service.ask(ayu, 'PUT', `${colony}/members/${bima.id}/role`, { role: role.name })
  const [owner, listener, other] = await Promise.all([open(ayu, { at }), open(bima, { at }), open(citra, { at })])
  // Waiting for the text field first gives the next line its meaning: a count of 0 would also hold
  // on a page that hasn't loaded yet.
  await expect(listener.getByRole('textbox', { name: '#umum' })).toBeVisible()
  await expect(listener.locator('main').getByRole('button', { name: 'Pengaturan Channel' })).toHaveCount(0)

  const dialog = await openSettings(owner, 'Izin')
  await dialog.getByRole('button', { name: 'Tambah peran atau anggota' }).click()
  await owner
    .getByRole('dialog', { name: 'Tambahkan Peran atau Anggota' })
    .getByRole('button', { name: /^Pendengar/ })
    .click()
  // Several permissions may have a button 'Tolak', so the click is confined to one group. Without
  // `exact`, 'Kirim Pesan' would also match any longer group name containing it.
  await dialog.getByRole('group', { name: 'Kirim Pesan', exact: true }).getByRole('button', { name: 'Tolak' }).click()
  await dialog.getByRole('button', { name: 'Simpan perubahan' }).click()
  // Nothing reloads the listener's page, so the notice has to arrive by itself. Citra, who doesn't
  // hold the role, must keep the text field.
  await expect(listener.getByText(silence)).toBeVisible()
  await expect(other.getByRole('textbox', { name: '#umum' })).toBeVisible()

  // Taking away the whole override, not just the denied permission, has to give the listener the
  // field back, again without a reload.
  await dialog.getByRole('button', { name: 'Hapus Izin Kustom' }).click()
  await expect(listener.getByRole('textbox', { name: '#umum' })).toBeVisible()
})

test('whose role is picked for a private stage sees it at once, and moderates it', async ({ service, open }) => {
  const [ayu, bima, citra] = [await service.account('Ayu'), await service.account('Bima'), await service.account('Citra')]
  const { at } = await startConversation(service, [ayu, bima, citra])
  const colony = `/v1/colony/colonies/${at.split('/')[2]}`
  await service.ask(ayu, 'POST', `${colony}/roles`, { name: 'Pemandu', color: '#22c55e', permissions: [] })
  await service.ask(ayu, 'PUT', `${colony}/members/${bima.id}/role`, { role: 'Pemandu' })
  const [owner, guide, other] = await Promise.all([open(ayu, { at }), open(bima, { at }), open(citra, { at })])
  // Makes sure Citra's page is up before the stage is created, so that its absence there at the
  // end isn't just a page still loading.
  await expect(other.getByRole('textbox', { name: '#umum' })).toBeVisible()

  await owner.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
  await owner.getByRole('menuitem', { name: 'Buat Channel' }).click()
  const dialog = owner.getByRole('dialog')
  await dialog.getByRole('radio', { name: /^Panggung/ }).click()
  await dialog.getByRole('textbox', { name: 'Nama channel' }).fill('bincang')
  await dialog.getByRole('switch', { name: 'Channel Privat' }).click()
  await dialog.getByRole('button', { name: 'Lanjut' }).click()
  // The role is picked while the channel is being created; Bima gets in through the role and isn't
  // named himself.
  await dialog.getByRole('checkbox', { name: /^Pemandu/ }).click()
  await dialog.getByRole('button', { name: 'Buat Channel' }).click()
  // The click waits for the new channel to turn up in Bima's already open page.
  await guide.getByRole('button', { name: 'bincang' }).click()
  await beginStage(owner, 'Jalur baru')
  // Two speakers are expected though the guide did no more than open the channel: holding the
  // picked role is enough, with no request to speak.
  await expect(guide.getByRole('heading', { name: 'Pembicara — 2' })).toBeVisible()
  await guide.getByRole('button', { name: 'Opsi Lainnya' }).click()
  await expect(guide.getByRole('menuitem', { name: 'Ubah Topik' })).toBeVisible()
  await expect(owner.getByLabel('Moderator Panggung')).toHaveCount(2)
  // Checked last, when the guide has long seen the channel, so an update that wrongly reached
  // Citra would have had time to show.
  await expect(other.getByRole('button', { name: 'bincang' })).toHaveCount(0)
})

test('where something gets its name, one writes it at once', async ({ service, open }) => {
  const ayu = await service.account('Ayu')
  const { at } = await startConversation(service, [ayu])
  const page = await open(ayu, { at })
  // One locator serves the poll, the channel form and the stage form in turn, because it resolves
  // to whichever dialog is open when it is used.
  const dialog = page.getByRole('dialog')
  await page.getByRole('button', { name: 'Aksi Pesan' }).click()
  await page.getByRole('menuitem', { name: 'Buat jajak pendapat' }).click()
  await dialog.getByRole('button', { name: 'Tambah jawaban' }).click()
  // `keyboard.type` sends keys to whatever has the focus. `fill` would focus the field itself and
  // hide a missing autofocus.
  await page.keyboard.type('Keduanya')
  await expect(dialog.getByRole('textbox').last()).toHaveValue('Keduanya')
  await page.keyboard.press('Escape')
  await expect(dialog).toHaveCount(0)

  // The first round types 'Arsip' and leaves by Escape; the second types 'Balai Warga' and keeps
  // the form open for the steps after the loop. Had the old name stayed in front of the new one,
  // the heading 'balai-warga' below would not appear.
  for (const name of ['Arsip', 'Balai Warga']) {
    await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
    await page.getByRole('menuitem', { name: 'Buat Channel' }).click() // the menu wants the focus back as it closes
    await expect(dialog).toBeVisible()
    await page.keyboard.type(name) // in place of a name that was left there
    if (name === 'Arsip') await page.keyboard.press('Escape')
  }
  await dialog.getByRole('radio', { name: /^Panggung/ }).click()
  await dialog.getByRole('button', { name: 'Lanjut' }).click()
  await dialog.getByRole('button', { name: 'Lewati' }).click()
  await expect(page.getByRole('heading', { name: 'balai-warga' }).first()).toBeVisible()
  await page.getByRole('button', { name: /^Mulai Panggung/ }).click()
  // Keys typed before the dialog is there would be lost to the page behind it.
  await expect(dialog).toBeVisible()
  await page.keyboard.type('Iuran sampah') // in place of the topic that is suggested
  await expect(dialog.getByRole('textbox')).toHaveValue('Iuran sampah')
})

test('a channel’s settings ask before typed words go', async ({ service, open }) => {
  const ayu = await service.account('Ayu')
  const { at } = await startConversation(service, [ayu])
  const page = await open(ayu, { at })
  const dialog = await openSettings(page)
  const name = dialog.getByRole('textbox', { name: 'Nama Channel' })
  await name.fill('lapangan')
  // With an unsaved name in the field, deleting raises the question about unsaved changes first.
  // Choosing to go on editing keeps both the channel and the typed name.
  await dialog.getByRole('button', { name: 'Hapus Channel' }).click()
  await page.getByRole('button', { name: 'Lanjut Mengedit' }).click()
  // The click on the last question moved the focus away. It is put back so that the check after
  // the second question can show it returns to where it was when Escape was pressed.
  await name.focus()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Lanjut Mengedit' }).click()
  await expect(name).toBeFocused()
  await dialog.getByRole('button', { name: 'Simpan perubahan' }).click()
  await page.keyboard.press('Escape') // it closes as soon as all is saved
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('nothing is told as saved that the service has not answered', async ({ service, open }) => {
  const ayu = await service.account('Ayu')
  const { at } = await startConversation(service, [ayu])
  const page = await open(ayu, { at })
  const dialog = await openSettings(page)
  // Reads go through and every write fails, so the page keeps working but no save can succeed.
  await page.route('**/api/v1/**', (route) => (route.request().method() === 'GET' ? route.continue() : route.abort()))
  await dialog.getByRole('textbox', { name: 'Nama Channel' }).fill(' Ruang  Tenang ')
  await dialog.getByRole('button', { name: 'Simpan perubahan' }).click()
  await expect(dialog.getByRole('alert')).toBeVisible()

  // The dialog still holds the unsaved name, so pressing save again is all that a retry takes.
  await page.unrouteAll()
  await dialog.getByRole('button', { name: 'Simpan perubahan' }).click()
  // ' Ruang  Tenang ' ends up as 'ruang-tenang': lower case, outer spaces gone, the double space
  // turned into one hyphen. The field takes on the saved form instead of what was typed.
  await expect(dialog.getByRole('textbox', { name: 'Nama Channel' })).toHaveValue('ruang-tenang')
  await expect(dialog.getByRole('alert')).toHaveCount(0)

  await dialog.getByRole('button', { name: 'Undangan', exact: true }).click()
  await dialog.getByRole('button', { name: 'Jeda Undangan' }).click()
  const pause = page.getByRole('dialog', { name: 'Tindakan Keamanan' })
  // Aborts this one request whatever its method; other traffic is left alone.
  await page.route('**/pause-invites', (route) => route.abort())
  await pause.getByRole('switch', { name: 'Jeda Undangan' }).click()
  await pause.getByRole('button', { name: 'Simpan' }).click()
  await expect(pause.getByRole('alert')).toBeVisible()
  await page.unrouteAll()
  const state = `/v1/colony/colonies/${at.split('/')[2]}/pause-invites`
  // Sets `pauseDMs` behind the page's back, after its dialog was opened. The page's save below
  // must switch on `isPaused` without writing back its older idea of `pauseDMs`.
  await service.ask(ayu, 'POST', state, { isPaused: false, pauseDuration: '2 hours', pauseDMs: true }) // on another device
  await pause.getByRole('button', { name: 'Simpan' }).click()
  await expect(dialog.getByRole('button', { name: 'Undangan Dijeda (2 jam)' })).toBeVisible()
  // Asks the service itself, since the label on the button can't show whether `pauseDMs` survived.
  expect((await service.ask(ayu, 'GET', state)).body).toMatchObject({ isPaused: true, pauseDMs: true })
})

test('friends are offered a link that lets them in, also when the earlier ones are used up or over', async ({ service, open }) => {
  const [ayu, bima, citra] = [await service.account('Ayu'), await service.account('Bima'), await service.account('Citra')]
  const { at } = await startConversation(service, [ayu])
  const invites = `/v1/colony/colonies/${at.split('/')[2]}/invites`
  // Returns the service's answer without checking it, so a caller that cares must look at
  // `status`.
  const join = (person: typeof bima, inviteCode: string) => service.ask(person, 'POST', '/v1/colony/colonies/join', { inviteCode })
  const { body: single } = await service.ask(ayu, 'POST', invites, { maxUses: 1, expiresAt: null })
  // 60_000 ms before now is one minute ago, so this invite is over from the moment it exists and
  // the test needn't wait for it to run out.
  const { body: over } = await service.ask(ayu, 'POST', invites, { maxUses: 0, expiresAt: new Date(Date.now() - 60_000).toISOString() })
  const page = await open(ayu, { at })
  const dialog = await openSettings(page, 'Undangan')
  // Seeing the valid code first proves the list has loaded, which the absence of the expired one
  // then relies on.
  await expect(dialog.getByRole('button', { name: single.code, exact: true })).toBeVisible()
  await expect(dialog.getByRole('button', { name: over.code, exact: true })).toHaveCount(0)

  const make = dialog.getByRole('button', { name: 'buat yang baru.' })
  const offer = page.getByRole('dialog', { name: /^Undang teman/ })
  await make.click()
  // An invite that still works is offered again: 1 use left is exactly what `single` has before
  // anyone joins.
  await expect(offer.getByText('Tautan ini bisa dipakai 1 kali lagi.', { exact: true })).toBeVisible()
  await page.keyboard.press('Escape')
  // Uses up the single use while the page stays open, so the next offer has to be a different
  // link.
  await join(bima, single.code)
  await make.click()
  const link = offer.getByRole('textbox', { name: /tautan undangan/ })
  await expect(link).not.toHaveValue(new RegExp(single.code))
  // The code is the last piece of the link: one ending in `/abc` yields 'abc'.
  const offered = (await link.inputValue()).split('/').at(-1) ?? ''
  // Citra joins because she isn't a member yet; Bima already got in with the first code. A status
  // of 200 shows that the offered link works, not just that it looks new.
  expect((await join(citra, offered)).status).toBe(200)
})

test('a webhook posts into its channel, says when its address changes, and never lies in the browser', async ({ service, open }) => {
  const ayu = await service.account('Ayu')
  const { at } = await startConversation(service, [ayu])
  const colonyId = at.split('/')[2]
  const { body: news } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'kabar', type: 'text', colonyId })
  await service.ask(ayu, 'POST', `/v1/colonies/${colonyId}/webhooks`, { name: 'Rilis', channelId: news.id }) // isn't shown in another channel
  const page = await open(ayu, { at, permissions: ['clipboard-read', 'clipboard-write'] })
  const dialog = await openSettings(page, 'Integrasi')
  await dialog.getByRole('button', { name: 'Buat Webhook' }).click()
  await dialog.getByRole('button', { name: 'Hubungkan bot' }).click()
  const bot = page.getByRole('dialog', { name: 'Integrasi Webhook Bot' })
  const field = bot.getByRole('textbox', { name: 'URL Webhook Masuk' })
  // `inputValue` reads once without waiting for particular content, so the address must be known
  // to be there first.
  await expect(field).toHaveValue(/token=/)
  const address = await field.inputValue()
  const token = new URL(address).searchParams.get('token') ?? ''
  expect(token.length).toBeGreaterThan(20)
  // Posts straight to the address, past the page's interface, the way another program would.
  const answer = await page.request.post(address, { data: { content: 'Kabar dari luar', username: 'Cuaca' } })
  expect(answer.ok()).toBe(true)
  await bot.getByRole('button', { name: 'Kirim Pesan Tes' }).click()
  await expect(bot.getByText('Pesan tes bot berhasil dikirim')).toBeVisible()

  // Closes the bot dialog; the settings dialog beneath it stays open for the next steps.
  await page.keyboard.press('Escape')
  await dialog.getByRole('combobox', { name: 'Channel' }).click()
  await page.getByRole('option', { name: 'kabar' }).click()
  await dialog.getByRole('button', { name: 'Simpan perubahan' }).click()
  await expect(dialog.getByRole('status')).toHaveText(/Alamat webhook ini ikut berubah/)
  await dialog.getByRole('button', { name: 'Salin URL Webhook' }).click()
  await expect(dialog.getByRole('button', { name: 'Tersalin' })).toBeVisible()
  // The changed address is taken from the clipboard, which also checks that the copy button hands
  // out the new one.
  const moved = await page.evaluate(() => navigator.clipboard.readText())
  const statusOf = async (url: string) => (await page.request.post(url, { data: { content: 'Lagi' } })).status()
  // Moving the webhook makes the old address invalid: it is refused with 403 while the copied one
  // answers 200.
  expect([await statusOf(address), await statusOf(moved)]).toEqual([403, 200])

  await dialog.getByRole('button', { name: 'Hapus Webhook' }).click()
  // The colony still has 'Rilis' in another channel, so the empty notice also shows that the list
  // is kept to this channel.
  await expect(dialog.getByText('Belum ada webhook untuk saluran ini')).toBeVisible()
  await page.keyboard.press('Escape')
  // A message that came in through the webhook outlives both its move and its deletion.
  await expect(page.getByText('Kabar dari luar', { exact: true })).toBeVisible()
  // Turning the whole storage into one string finds the token under whatever key it might lie.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(token)
  expect(await statusOf(moved)).toBe(403)
})

test('a forum takes no webhook, and one that is there from before is moved to where it is read', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const colonyId = at.split('/')[2]
  // Starts as a text channel so that it can be given a webhook, and becomes a forum afterwards;
  // the order of these three requests makes the case.
  const { body: forum } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'tanya', type: 'text', colonyId })
  const webhooks = `/v1/colonies/${colonyId}/webhooks`
  await service.ask(ayu, 'POST', webhooks, { name: 'Rilis', channelId: forum.id })
  await service.ask(ayu, 'PUT', `/v1/colony/channels/${forum.id}`, { type: 'forum' })
  const [page, reader] = await Promise.all([open(ayu, { at: `/channels/${colonyId}/${forum.id}` }), open(bima, { at })])
  // Looks the address up again on each call, because moving the webhook changes it. It takes the
  // first webhook in the list and throws if there is none.
  const post = async (content: string) => {
    const [{ url }] = (await service.ask(ayu, 'GET', webhooks)).body
    return (await reader.request.post(url, { data: { content } })).status()
  }
  // The address is valid but its channel can't show messages, hence 422 and not the 403 of an
  // outdated address.
  expect(await post('Versi 1 terbit')).toBe(422)

  const dialog = await openSettings(page, 'Integrasi')
  await dialog.getByRole('button', { name: /^Webhook 1 webhook/ }).click()
  await dialog.getByRole('button', { name: 'Webhook Baru' }).click()
  await expect(dialog.getByText('Forum dan papan tidak menampilkan pesan. Pilih channel lain.')).toBeVisible()
  await dialog.getByRole('button', { name: /^Rilis/ }).click()
  await dialog.getByRole('combobox', { name: 'Channel' }).click()
  await page.getByRole('option', { name: 'umum' }).click()
  await dialog.getByRole('button', { name: 'Simpan perubahan' }).click()
  await expect(dialog.getByRole('status')).toHaveText(/Alamat webhook ini ikut berubah/)
  await dialog.getByRole('combobox', { name: 'Channel' }).click()
  // A list given to `toHaveText` must match in number as well as in text, so 'umum' has to be the
  // sole choice and the forum must be missing.
  await expect(page.getByRole('option')).toHaveText(['umum'])
  expect(await post('Versi 2 terbit')).toBe(200)
  await expect(reader.getByText('Versi 2 terbit', { exact: true })).toBeVisible()
})

test('what somebody writes while a channel becomes a forum or a board stays in sight, to copy', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  // Resolves once the service has answered, so whatever follows meets a channel that already has
  // the new type.
  const become = (type: string) => service.ask(ayu, 'PUT', `/v1/colony/channels/${at.split('/')[3]}`, { type })
  const page = await open(bima, { at })
  const field = page.getByRole('textbox', { name: '#umum' })
  const kept = page.getByRole('region', { name: 'Belum terkirim' })
  await field.fill('Siapa bawa')
  await become('forum')
  await expect(kept).toContainText('Siapa bawa')
  // Back as a text channel, the unsent words return to the field instead of being lost with the
  // notice.
  await become('text')
  await expect(field).toHaveValue('Siapa bawa')

  // The sent message is held until the channel has become a board, so it reaches the service too
  // late. Other methods pass straight through.
  await page.route('**/messages', async (route) => {
    if (route.request().method() === 'POST') await become('kanban') // in the same second
    await route.continue()
  })
  await field.fill('Siapa bawa tenda?')
  await field.press('Enter')
  await expect(kept).toContainText('Siapa bawa tenda?')
})

test('what somebody has written without a connection into a channel that is a forum by now stands above it, to copy and to delete', async ({
  service,
  open,
}) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at, stored } = await startConversation(service, [ayu, bima])
  const page = await open(bima, { at, permissions: ['clipboard-read', 'clipboard-write'] })
  // Direct children only, so items of a list nested inside a row don't count as rows of their own.
  const rows = page.getByRole('list', { name: 'Tidak terkirim' }).locator('> li')
  await page.getByRole('button', { name: 'Aksi Pesan' }).click()
  await page.getByRole('menuitem', { name: 'Buat jajak pendapat' }).click()
  await page.getByRole('textbox', { name: 'Pertanyaan' }).fill('Ke mana?')
  // `entries()` pairs each answer with its index, 0 for 'Merbabu' and 1 for 'Lawu'. This inner
  // `at` hides the path of the same name inside the loop.
  for (const [at, peak] of ['Merbabu', 'Lawu'].entries()) await page.getByRole('textbox', { name: 'Tulis jawaban' }).nth(at).fill(peak)
  await page.context().setOffline(true)
  await page.getByRole('dialog').getByRole('button', { name: 'Kirim' }).click()
  for (const text of ['Siapa bawa tenda?', 'Saya bawa kompor.']) await write(page, text)
  // The change happens while Bima's browser is offline, so his page learns of it together with
  // regaining the connection, when three unsent items are waiting.
  await service.ask(ayu, 'PUT', `/v1/colony/channels/${at.split('/')[3]}`, { type: 'forum' })
  await page.context().setOffline(false)

  await expect(rows).toHaveText([/^Ke mana\?.*Merbabu.*Lawu/, /^Siapa bawa tenda\?/, /^Saya bawa kompor\./])
  // Each round deletes the row it has copied, so `first()` is the poll in round one and 'Siapa
  // bawa tenda?' in round two. A poll is copied as its question and answers, one per line.
  for (const text of ['Ke mana?\nMerbabu\nLawu', 'Siapa bawa tenda?']) {
    await rows.first().getByRole('button', { name: 'Salin' }).click()
    // Polls because writing to the clipboard may finish after the click has returned.
    await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(text)
    await rows.first().getByRole('button', { name: 'Hapus' }).click()
  }
  await expect(rows).toHaveText([/^Saya bawa kompor\./])
  await page.reload()
  // What was neither copied nor deleted has to survive a reload, and deleted rows must not come
  // back.
  await expect(rows).toHaveText([/^Saya bawa kompor\./])
  // Reconnecting must not have delivered any of it to the service.
  expect(await stored()).toEqual([])
})

test('a half-written poll stays in sight, to copy, when its channel is locked, becomes a forum or goes', async ({ service, open }) => {
  const [ayu, bima] = [await service.account('Ayu'), await service.account('Bima')]
  const { at } = await startConversation(service, [ayu, bima])
  const change = (changes: object) => service.ask(ayu, 'PUT', `/v1/colony/channels/${at.split('/')[3]}`, changes)
  const page = await open(bima, { at })
  const begin = async () => {
    await page.getByRole('button', { name: 'Aksi Pesan' }).click()
    await page.getByRole('menuitem', { name: 'Buat jajak pendapat' }).click()
  }
  const question = page.getByRole('textbox', { name: 'Pertanyaan' })
  await begin()
  await question.fill('Makan apa?')
  await page.getByRole('textbox', { name: 'Tulis jawaban' }).first().fill('Nasi')
  const kept = page.getByRole('region', { name: 'Belum terkirim: Polling' })

  // Locks the channel for everybody while the poll form is open and half filled.
  await change({ permissionOverwrites: [{ id: '@everyone', type: 'role', name: '@everyone', allow: [], deny: ['SEND_MESSAGES'] }] })
  await expect(kept).toContainText('Makan apa?\nNasi')
  // One request lifts the lock and makes it a forum, so from here the type alone is what keeps the
  // text in the notice.
  await change({ type: 'forum', permissionOverwrites: [] })
  await expect(kept).toContainText('Makan apa?')
  await change({ type: 'text' })
  await begin()
  // Opening the form anew in the text channel brings the earlier question back.
  await expect(question).toHaveValue('Makan apa?')

  // Leaves the colony with another channel once this one is deleted.
  await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'lain', type: 'text', colonyId: at.split('/')[2] })
  // Deleted while the page is offline, so the page finds its channel gone on returning and has to
  // rescue the draft then.
  await page.context().setOffline(true)
  await service.ask(ayu, 'DELETE', `/v1/colony/channels/${at.split('/')[3]}`)
  await page.context().setOffline(false)
  await expect(page.getByRole('region', { name: 'Teks dari tempat yang sudah tidak ada' })).toContainText('Makan apa?')
})
