/*
 * Follows apps and quests through the pages: chess with a friend, an app under a new name, sample
 * answers and the removal of an app, and a quest up to its reward. The pages are used as a person
 * would use them, while service.ask changes or reads what is stored behind them, so that both can
 * be compared. Steps that may have to wait for a view to load take `loaded`, which allows a
 * minute.
 */
import { startConversation, write } from './conversation'
import { expect, outside, test } from './fixtures'

const loaded = { timeout: 60_000 }

test('five presses lead from an app’s card to playing with a friend, who needs one', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', { at: '/applications' }), arrive('Bima Kawan')])
  await service.befriend(ayu.account, bima.account)
  // The friendship was made at the service while the page was already open, so the page has to
  // read its friends again.
  await ayu.page.reload()

  await ayu.page.getByRole('button', { name: 'Quorvane Chess' }).last().click(loaded)
  await ayu.page.getByRole('button', { name: 'Buka di Saluran', exact: true }).click()
  await ayu.page.getByRole('tab', { name: 'Pesan Langsung' }).click()
  await ayu.page.getByRole('button', { name: /Bima Kawan/ }).click()
  await ayu.page.getByRole('button', { name: 'Luncurkan ke Saluran' }).click()
  await expect(ayu.page.locator('[data-square=e2]')).toBeVisible(loaded)

  // The ids are sorted, so both sides arrive at the same channel: 'b' and 'a' give 'dm-a-b',
  // whoever starts.
  const id = `dm-${[ayu.account.id, bima.account.id].sort().join('-')}`
  // The launch must leave exactly one message, the invitation. Waiting for it also makes sure that
  // it is there before the friend opens the channel.
  await expect.poll(async () => (await service.ask(bima.account, 'GET', `/v1/colony/channels/${id}/messages`)).body.length).toBe(1)
  await bima.page.goto(`${service.origin}/channels/@me/${id}`)
  await bima.page.getByRole('button', { name: 'Mulai', exact: true }).click(loaded)
  await expect(bima.page.locator('[data-square=e2]')).toBeVisible(loaded)

  await ayu.page.locator('[data-square=e2]').click()
  await ayu.page.locator('[data-square=e4]').click()
  // The white pawn is moved on one board and looked for on the other, so the move must have
  // travelled between the pages.
  await expect(bima.page.locator('[data-square=e4] [data-piece=wP]')).toBeVisible()
})

test('an app bears the name that an administrator gives it, wherever it is named, and what no app is called opens nothing', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Dian Uji', outside)
  // The answer to this login is used as the account for the renaming, which changes the catalogue
  // and not the user's own view.
  const { body: admin } = await service.ask(null, 'POST', '/v1/authn/dev/login', { id: 'usr_dev_admin' })
  const rename = (title: string) => service.ask(admin, 'PUT', '/v1/community/activities/catalog/chess', { title })
  await rename('Catur Kita')
  const { at } = await startConversation(service, [account])
  await page.goto(service.origin + at)
  await page.getByRole('button', { name: 'Aplikasi & Aktivitas' }).click(loaded)
  await page.getByRole('button', { name: /Catur Kita.*Quorvane Native/ }).click()
  await expect(page.locator('[data-square=e2]')).toBeVisible(loaded)
  await expect(page.getByRole('heading', { name: 'Catur Kita' })).toHaveCount(2) // in the bar above it, and beside the board
  await expect(page.getByText('Quorvane Chess')).toHaveCount(0)
  // The catalogue belongs to the whole service and other tests look for this name, so it is put
  // back as soon as the new one has been checked.
  await rename('Quorvane Chess')

  // An id that no app has must vanish from the address and must not appear as text, in a channel
  // as well as in the list of apps.
  for (const place of [at, '/applications']) {
    await page.goto(`${service.origin}${place}?activity=youtube-watch`)
    await expect(page).not.toHaveURL(/activity/)
    await expect(page.getByText('youtube-watch')).toHaveCount(0)
  }

  // What runs on its own waits above one's own row.
  await page.goto(`${service.origin}/applications?activity=chess`)
  await page.locator('[data-square=e2]').click(loaded)
  await page.locator('[data-square=e4]').click()
  // The person has made one move and two are counted, so the other side has replied. Finding the
  // same count after leaving and returning shows that the game went on and was not begun anew.
  await expect(page.getByText('2 langkah')).toBeVisible()
  await page.getByRole('button', { name: 'Teman', exact: true }).click()
  await page.getByTitle('Klik untuk membuka aktivitas').first().click()
  await expect(page.getByText('2 langkah')).toBeVisible()
  await page.getByRole('button', { name: 'Tinggalkan Aktivitas' }).click()
  await expect(page).not.toHaveURL(/activity/)

  // A game that was not begun counts for no quest, and bots play none.
  await page.goto(`${service.origin}/quests`)
  const card = page.getByRole('article', { name: 'Kuda di Kaki Gunung' })
  await card.getByRole('button', { name: 'Terima Misi' }).click(loaded)
  await card.getByRole('button', { name: 'Main catur' }).click()
  await page.getByRole('tab', { name: 'Pesan Langsung' }).click()
  // The letter c occurs in both names, so the bot is absent because bots are left out and not
  // because the search missed it.
  await page.getByPlaceholder('Cari teman atau percakapan langsung...').fill('c')
  await expect(page.getByRole('button', { name: /Wicaksono/ })).toBeVisible()
  await expect(page.getByRole('button', { name: /Cuaca Gunung/ })).toHaveCount(0)
  await page.getByRole('button', { name: 'Batal' }).click()
  // Chess was only offered and then cancelled, so the quest still stands at 0 of 3.
  await expect(card.getByText('0 / 3 partai')).toBeVisible()
})

test('what an app answers is a sample for everybody who reads it; one that is taken from a colony asks first', async ({
  open,
  service,
}) => {
  const [reza, nadia] = [await service.resident('reza'), await service.resident('nadia')]
  const { body: colonies } = await service.ask(reza, 'GET', '/v1/colony/colonies')
  const colony = colonies.find(({ name }: { name: string }) => name === 'Pendaki Nusantara')
  const at = `/channels/${colony.id}/ch_mm`
  const [page, other] = await Promise.all([open(reza, { at }), open(nadia, { at })])
  for (const command of ['/cuaca besok', '/warn @nadia berisik']) await write(page, command)
  for (const name of ['Cuaca Gunung (demo)', 'Wardlock-bot (demo)']) {
    // Read in the other person's page, which proves that the answer is not shown to its sender
    // alone. The last match is taken because the channel may hold earlier answers of the same app.
    const answer = other.getByRole('article').filter({ hasText: name }).last()
    await expect(answer).toContainText('Tidak ada yang benar-benar dijalankan.', loaded)
  }

  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Pendaki Nusantara' }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
  const settings = page.getByRole('dialog', { name: 'Pengaturan Colony' })
  await settings.getByRole('navigation').getByRole('button', { name: 'Integrasi', exact: true }).click()
  await page.route('**/apps/cuaca', (route) => route.fulfill({ json: { success: true } })) // others need it still
  const remove = settings.getByRole('button', { name: 'Hapus Cuaca Gunung' })
  const question = page.getByRole('dialog', { name: 'Hapus Cuaca Gunung' })
  // The first round declines, and the second can only press the button if the app has stayed.
  // After the second the button must be gone.
  for (const answer of ['Batal', 'Hapus']) {
    await remove.click()
    await expect(question).toContainText('Aplikasi ini tidak dapat dipasang lagi.')
    await question.getByRole('button', { name: answer }).click()
    await expect(question).toHaveCount(0)
  }
  await expect(remove).toHaveCount(0)
})

test('a quest stands the same in two windows and after a reload, and pays once', async ({ arrive, open, service }) => {
  const { page, account } = await arrive('Citra Uji', { at: '/quests' })
  const elsewhere = await open(account, { at: '/quests' })
  // A second tab in the same context shares its storage, while `elsewhere` was opened separately
  // for the same account and stands for another device.
  const sameBrowser = await page.context().newPage()
  await sameBrowser.goto(`${service.origin}/quests`)
  const cardOn = (one: typeof page) => one.getByRole('article', { name: 'Menamai Bintang' })
  const card = cardOn(page)

  await card.getByRole('button', { name: 'Terima Misi' }).click(loaded)
  const more = card.getByRole('button', { name: 'Tambah satu' })
  // Each press waits for its own count, from 1 to 5, so no press is lost in the one before.
  for (let count = 1; count <= 5; count++) {
    await more.click()
    await expect(card.getByText(`${count} / 5 rasi`)).toBeVisible()
  }
  await expect(cardOn(sameBrowser).getByRole('button', { name: /Klaim/ })).toBeVisible()

  // The answer to the claim gets lost: the card shows what has happened.
  await page.route('**/quests/claim', async (route) => {
    // fetch carries the claim out at the service, and abort then keeps the answer from the page.
    // The page has to find out that the reward was paid without showing an error.
    await route.fetch()
    await route.abort()
  })
  // The double click tries to claim twice.
  await card.getByRole('button', { name: /Klaim/ }).dblclick()
  await expect(card.getByText('Hadiah Telah Diklaim')).toBeVisible()
  await expect(card.getByRole('alert')).toHaveCount(0)
  await expect(page.getByRole('button', { name: '120 Dew' })).toBeVisible()

  // Another device looks again when somebody comes back to it.
  await elsewhere.evaluate(() => window.dispatchEvent(new Event('focus')))
  await expect(cardOn(elsewhere).getByText('Hadiah Telah Diklaim')).toBeVisible(loaded)
  await page.reload()
  await page.getByRole('tab', { name: /Misi Diklaim/ }).click(loaded)
  await expect(page.getByText('+120 Dew').first()).toBeVisible()
  // The reward is 120, so a claim paid twice would show here as 240.
  expect((await service.ask(account, 'GET', '/v1/community/quests/balance')).body).toEqual({ dew: 120 })
})
