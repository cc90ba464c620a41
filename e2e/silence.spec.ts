/*
 * Takes the service away while somebody is working and checks that nothing typed or decided gets
 * lost. A table of forms yields one test per entry, which knows how to reach its dialog, which
 * field to fill and which button saves; further tests do the same with muting a channel and with
 * cards on a board. The order is the same throughout: prepare the account, channel and page while
 * the service answers, call kill, act, call start, then look for the recovery. The card tests ask
 * the service itself what has arrived, since a page may show more than was sent.
 */
import type { Locator, Page } from '@playwright/test'
import { startConversation } from './conversation'
import { expect, test } from './fixtures'

const words = 'Kata yang tidak boleh hilang'

/**
 * Needs a page whose channel list shows the button 'Tetap Jalan'. The returned locator is looked
 * up anew at each use, so it stays usable when the dialog renders again.
 */
async function openColonySettings(page: Page, section: string): Promise<Locator> {
  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
  const dialog = page.getByRole('dialog', { name: 'Pengaturan Colony' })
  // Names match by substring unless exact is set, so a short one such as 'Peran' could otherwise
  // hit a longer button too.
  await dialog.getByRole('navigation').getByRole('button', { name: section, exact: true }).click()
  return dialog
}

async function openAccount(page: Page): Promise<Locator> {
  // An event without a listener is lost without an error, so this may run only once the page is
  // up; the form tests wait for the composer first.
  await page.evaluate(() => window.dispatchEvent(new CustomEvent('quorvane_open_user_settings', { detail: { section: 'account' } })))
  const dialog = page.getByRole('dialog', { name: 'Pengaturan' })
  await dialog.getByRole('button', { name: 'Ubah', exact: true }).first().click()
  return dialog
}

/** In a field, or as the text that opens one. */
const holds = (dialog: Locator, text: string) =>
  dialog.evaluate((form, wanted) => {
    // The selector lets through just the two kinds of element that have a value, which makes the
    // cast hold.
    const fields = [...form.querySelectorAll('input, textarea')] as HTMLInputElement[]
    // What stands in a field is not part of textContent, so both places are searched: a field must
    // equal the words, running text need only contain them.
    return fields.some(({ value }) => value === wanted) || form.textContent.includes(wanted)
  }, text)

/** Each opens its form; what is typed into the field stays there when the service is silent. */
const forms: { form: string; open(page: Page): Promise<Locator>; field: string | RegExp; save: string }[] = [
  {
    form: 'the profile of a colony',
    open: (page) => openColonySettings(page, 'Profil Colony'),
    field: 'Deskripsi',
    save: 'Simpan Perubahan',
  },
  {
    form: 'a role',
    async open(page) {
      const dialog = await openColonySettings(page, 'Peran')
      await dialog.getByRole('button', { name: 'Buat Peran Baru' }).click()
      return dialog
    },
    field: /^Nama peran/,
    save: 'Simpan Perubahan',
  },
  {
    form: 'the template of a colony',
    open: (page) => openColonySettings(page, 'Templat Colony'),
    field: /^Deskripsi/,
    save: /Sinkronkan/.source,
  },
  {
    form: 'a channel',
    async open(page) {
      await page.locator('main').getByRole('button', { name: 'Pengaturan Channel' }).click()
      return page.getByRole('dialog', { name: 'Pengaturan Channel' })
    },
    field: /^Topik/,
    save: 'Simpan Perubahan',
  },
  {
    form: 'one’s own profile',
    async open(page) {
      await page.getByTitle('Lihat profil pengguna').click()
      await page.getByRole('dialog').getByRole('button', { name: 'Ubah Profil' }).last().click()
      const dialog = page.getByRole('dialog', { name: 'Ubah Profil' })
      // The bio is plain text until it is clicked, which is why holds also accepts the words
      // outside a field.
      await dialog.getByRole('button', { name: 'Klik untuk mengubah bio' }).first().click()
      return dialog
    },
    field: 'Tentang Saya',
    save: 'Simpan Perubahan',
  },
  { form: 'one’s own name', open: openAccount, field: 'Nama Tampilan', save: 'Simpan' },
  {
    form: 'an event',
    async open(page) {
      await page.evaluate(() => window.dispatchEvent(new CustomEvent('quorvane:navigate-home', { detail: 'calendar' })))
      await page.getByRole('button', { name: 'Jadwalkan Meeting' }).first().click()
      return page.getByRole('dialog', { name: 'Jadwalkan Acara / Meeting' })
    },
    field: 'Judul Acara',
    save: 'Simpan Jadwal',
  },
]

// The opener is renamed because the test body takes a fixture that is also called open.
for (const { form, open: openForm, field, save } of forms) {
  test(`${form}: while the service is silent the words stay in the form, which says so`, async ({ service, open }) => {
    const ayu = await service.account('Ayu Diam')
    const { at } = await startConversation(service, [ayu])
    const page = await open(ayu, { at })
    await expect(page.getByRole('textbox', { name: '#umum' })).toBeVisible() // the page listens
    const dialog = await openForm(page)
    await dialog.getByRole('textbox', { name: field }).first().fill(words)
    // The words are typed before and saved after this, so the save is what meets the silence.
    await service.kill()
    // As a pattern the label matches any button that contains it, and a click fails on two
    // matches: each label must fit one button of its dialog.
    await dialog.getByRole('button', { name: new RegExp(save) }).click()
    // Being visible would not do: an alert scrolled out of sight in a long dialog counts as
    // visible too.
    await expect(dialog.getByRole('alert').first()).toBeInViewport()
    // This reads the form once, without retrying. The alert awaited above ensures that the failed
    // save is over by then.
    expect(await holds(dialog, words)).toBe(true)
    await service.start()
    await dialog.getByRole('button', { name: new RegExp(save) }).click()
    // Nothing is typed again before the second save. A count of zero also holds when the dialog
    // has closed.
    await expect(dialog.getByRole('alert')).toHaveCount(0)
  })
}

test('a channel that the silent service does not mute rings again, and its menu says why until it works', async ({ service, open }) => {
  const ayu = await service.account('Ayu Senyap')
  const { at } = await startConversation(service, [ayu])
  const page = await open(ayu, { at })
  await page.getByRole('button', { name: 'Pengaturan Notifikasi' }).hover()
  await expect(page.getByRole('tooltip')).toBeVisible()
  await page.getByRole('button', { name: 'Pengaturan Notifikasi' }).click()
  await expect(page.locator('[data-slot=tooltip-content]')).toHaveCount(0) // it would lie over the menu
  await page.getByRole('menuitem', { name: 'Bisukan Channel' }).press('ArrowRight')
  // The submenu is already open here, so choosing the duration is the first thing that needs the
  // service.
  await service.kill()
  await page.getByRole('menuitem', { name: 'Selama 15 menit' }).press('Enter')
  await expect(page.getByRole('menu').getByRole('alert')).toContainText('Layanan tidak menjawab')
  // The press further down would focus the item by itself, so only this line notices when the
  // failure drops the focus.
  await expect(page.getByRole('menuitem', { name: 'Bisukan Channel' })).toBeFocused()
  await service.start()
  await page.getByRole('menuitem', { name: 'Bisukan Channel' }).press('ArrowRight')
  await page.getByRole('menuitem', { name: 'Selama 15 menit' }).press('Enter')
  await expect(page.getByRole('menu')).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Channel Dibisukan' })).toBeFocused()
})

test('a new card and the change of an old one wait for the service, also over a reload', async ({ service, open }) => {
  const ayu = await service.account('Ayu Papan')
  const { at } = await startConversation(service, [ayu])
  // '/channels/c1/k2' splits into '', 'channels', 'c1' and 'k2', so index 2 is the colony.
  const colonyId = at.split('/')[2]
  const { body: board } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'papan', type: 'kanban', colonyId })
  const task = { title: 'Timbang tas', columnId: 'todo', priority: 'high', assigneeId: ayu.id, channelId: board.id, colonyId }
  // The service knows this card from the start, so later only its move has to wait; the card
  // written below waits as a whole.
  await service.ask(ayu, 'POST', '/v1/community/assignments', task)
  const page = await open(ayu, { at: `/channels/${colonyId}/${board.id}` })
  const cardOf = (title: string) => page.getByRole('article', { name: title })
  await cardOf('Timbang tas').waitFor()
  await page.getByRole('button', { name: 'Tambah Kartu' }).first().click()
  const form = page.getByRole('dialog', { name: 'Tambah Kartu Tugas' })
  await form.getByRole('textbox', { name: 'Judul Tugas *' }).fill(words)

  await service.kill()
  await form.getByRole('button', { name: 'Simpan Kartu' }).click()
  // The form closes although nobody answers: the card is taken on by the page and marked as
  // unsent.
  await expect(form).toHaveCount(0)
  await expect(cardOf(words).getByTitle('Belum terkirim')).toBeVisible()
  await cardOf(words).hover()
  // This moves a card that the service has never seen, so its creation and its new column must
  // both arrive.
  await cardOf(words).getByRole('button', { name: 'Pindah ke kolom berikutnya' }).click()
  await cardOf('Timbang tas').hover()
  await cardOf('Timbang tas').getByRole('button', { name: 'Pindah ke kolom berikutnya' }).click()
  await service.start()
  // The reload empties the page's memory; whatever was not sent by then must come from what the
  // browser has kept.
  await page.reload()

  const stored = async () => {
    const { body } = await service.ask(ayu, 'GET', `/v1/community/assignments?channelId=${board.id}`)
    return body.map(({ title, columnId }: typeof task) => `${title}: ${columnId}`).toSorted()
  }
  await expect.poll(stored).toEqual([`${words}: in_progress`, 'Timbang tas: in_progress'])
  await expect(cardOf(words)).toHaveCount(1)
})

test('cards that waited in one tab and cards that are written in another one meanwhile all arrive', async ({ service, open }) => {
  const ayu = await service.account('Ayu Dua Tab')
  const { at } = await startConversation(service, [ayu])
  const colonyId = at.split('/')[2]
  const { body: board } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'papan', type: 'kanban', colonyId })
  const page = await open(ayu, { at: `/channels/${colonyId}/${board.id}` })
  // A page of the same context shares the storage of the first, as a second tab does.
  const second = await page.context().newPage()
  await second.goto(page.url())
  const write = async (tab: Page, title: string) => {
    await tab.getByRole('button', { name: 'Tambah Kartu' }).first().click()
    const form = tab.getByRole('dialog', { name: 'Tambah Kartu Tugas' })
    await form.getByRole('textbox', { name: 'Judul Tugas *' }).fill(title)
    await form.getByRole('button', { name: 'Simpan Kartu' }).click()
    // Waiting for the form to go keeps the next call from finding the old one.
    await expect(form).toHaveCount(0)
  }
  const earlier = Array.from({ length: 6 }, (_, place) => `lama ${place + 1}`)
  const later = ['baru 1', 'baru 2', 'baru 3']
  // The second tab writes 'sebelum 1' and the first 'sebelum 2', both while the service still
  // answers.
  for (const tab of [second, page]) await write(tab, `sebelum ${second === tab ? 1 : 2}`)
  await service.kill()
  for (const title of earlier) await write(page, title)
  await service.start()
  // Only the service was gone, not the browser's network, so this event would not come by itself.
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  for (const title of later) await write(second, title)

  const titles = async () => {
    const { body } = await service.ask(ayu, 'GET', `/v1/community/assignments?channelId=${board.id}`)
    return body.map(({ title }: { title: string }) => title).toSorted()
  }
  // Sorted, 'baru' comes before 'lama' and 'lama' before 'sebelum': 3 + 6 + 2 makes the 11 cards
  // that both tabs must show.
  await expect.poll(titles).toEqual([...later, ...earlier, 'sebelum 1', 'sebelum 2'])
  for (const tab of [page, second]) await expect(tab.getByRole('article')).toHaveCount(11)
})
