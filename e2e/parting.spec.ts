/*
 * Drives the chat in a browser through partings: a block, a deleted or disabled account, a
 * sign-out, a session that ends. The fixtures supply accounts and pages, and changes made through
 * `service.ask` have to reach pages that are already open. Routes that abort or hold requests keep
 * messages waiting or answers late. In those tests the order of steps carries the proof: a session
 * has to end before its route is lifted, and an absence is checked after something else has shown
 * that the page is up to date.
 */
import type { Page } from '@playwright/test'
import { startConversation, write } from './conversation'
import { expect, outside, test } from './fixtures'
import type { Account } from './LocalService'

const directOf = (one: Account, other: Account) => `/channels/@me/dm-${[one.id, other.id].sort().join('-')}`
const composer = (page: Page, name: string) => page.getByRole('textbox', { name: `Kirim pesan ke @${name}` })

/**
 * `fill` replaces what stood in the field and leaves the focus there, so Enter reaches it. Nothing
 * waits for the message to be sent; callers check that themselves.
 */
async function say(page: Page, name: string, text: string) {
  await composer(page, name).fill(text)
  await page.keyboard.press('Enter')
}
/**
 * `hasText` takes any part of an article's text, so an article that merely quotes the words is
 * found too.
 */
const message = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })

/**
 * Returns right after the click, because either the login button or the question 'Keluar
 * sekarang?' may follow. The caller has to wait for the one it expects.
 */
async function signOut(page: Page) {
  await page.getByRole('button', { name: 'Pengaturan Pengguna', exact: true }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Keluar', exact: true }).click()
}
/**
 * Works only where a session has ended under an open page, since it starts from the dialog 'Sesi
 * berakhir'.
 */
async function signInAs(page: Page, name: RegExp) {
  await page.getByRole('dialog', { name: 'Sesi berakhir' }).getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await page.getByRole('button', { name }).click()
}

test('a blocked friend writes in vain until the block is lifted, on whichever device', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Blokir'), await service.account('Bima Blokir')]
  await service.befriend(ayu, bima)
  const at = directOf(ayu, bima)
  const [ayus, bimas] = await Promise.all([open(ayu, { at }), open(bima, { at })])
  // Without `exact`, 'Blokir' would also match 'Buka Blokir', and the two states of the button
  // could not be told apart.
  await ayus.getByRole('button', { name: 'Blokir', exact: true }).click()
  await expect(ayus.getByRole('button', { name: 'Buka Blokir' })).toBeVisible()

  await say(bimas, ayu.name, 'Halo?')
  const reason = 'Tidak terkirim: Orang ini membatasi siapa yang bisa menghubunginya.'
  await expect(bimas.getByRole('status').filter({ hasText: reason })).toBeVisible()
  await expect(composer(bimas, ayu.name)).toHaveValue('Halo?')

  const phone = await open(ayu, { at })
  await phone.getByRole('button', { name: 'Buka Blokir' }).click()
  await expect(phone.getByRole('button', { name: 'Blokir', exact: true })).toBeVisible()
  // The refused 'Halo?' still stands in the field; `say` overwrites it, so this message goes out
  // alone.
  await say(bimas, ayu.name, 'Sudah bisa?')
  await expect(message(ayus, 'Sudah bisa?')).toBeVisible()
  // A count of zero is met at once on a page that lags behind, so it is checked after the later
  // message has arrived.
  await expect(message(ayus, 'Halo?')).toHaveCount(0)
})

test('a block that nobody has taken says that nothing has changed', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Putus'), await service.account('Bima Putus')]
  const page = await open(ayu, { at: directOf(ayu, bima) })
  await page.route('**/users/block', (route) => route.abort())
  await page.getByRole('button', { name: 'Blokir', exact: true }).click()
  await expect(page.getByRole('status').filter({ hasText: 'Layanan tidak menjawab' }).first()).toBeVisible()
  await expect(page.getByRole('button', { name: 'Blokir', exact: true })).toBeVisible()
})

test('whoever deletes their account is gone from open pages, in quotes too', async ({ arrive, service }) => {
  const [ayu, bima] = [await arrive('Ayu Hapus', outside), await arrive('Bima Hapus', outside)]
  const { at } = await startConversation(service, [bima.account, ayu.account])
  await Promise.all([ayu, bima].map(({ page }) => page.goto(service.origin + at)))
  await write(ayu.page, 'Rahasia Ayu')
  await message(bima.page, 'Rahasia Ayu').hover()
  await message(bima.page, 'Rahasia Ayu').getByRole('button', { name: 'Balas' }).click()
  // Listening starts before the message is written, as a quick answer would otherwise be missed.
  const answer = bima.page.waitForResponse((response) => response.request().method() === 'POST' && response.url().endsWith('/messages'))
  await write(bima.page, 'Aku simpan')
  await answer
  await bima.page.waitForTimeout(500) // an answer that came after the deletion would bring the quote back
  // Proves that the quote was there before the deletion; without this, its absence below would
  // mean nothing.
  await expect(message(bima.page, 'Aku simpan')).toContainText('Rahasia Ayu')

  const channelId = at.split('/').at(-1)
  const { body: thread } = await service.ask(ayu.account, 'POST', `/v1/colony/channels/${channelId}/threads`, {
    name: 'Rencana',
    initialMessage: 'Mulai dari sini',
  })
  await service.ask(bima.account, 'POST', `/v1/colony/threads/${thread.id}/messages`, { content: 'Setuju' })
  await service.ask(ayu.account, 'DELETE', '/v1/users/me')

  // Searches the whole page, so it covers Ayu's own message and the quote inside Bima's answer.
  // The page is not reloaded: the deletion has to reach it while it is open.
  await expect(bima.page.getByText('Rahasia Ayu')).toHaveCount(0)
  await expect(message(bima.page, 'Aku simpan')).toBeVisible()
  await bima.page.getByRole('button', { name: 'Thread', exact: true }).first().click()
  await bima.page.getByRole('button', { name: /Rencana/ }).click()
  const panel = bima.page.getByRole('dialog', { name: 'Rencana' })
  await expect(panel.getByText('Awal thread ini sudah dihapus.')).toBeVisible()
  await expect(panel.getByText('Setuju')).toBeVisible()
  await expect(panel.getByText('Mulai dari sini')).toHaveCount(0)
})

test('a disabled account says so to its friends, and is there again for its owner with their words', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Rehat'), await service.account('Bima Setia')]
  await service.befriend(ayu, bima)
  const at = directOf(ayu, bima)
  await service.ask(ayu, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content: 'Aku rehat dulu' })
  const bimas = await open(bima, { at })
  await expect(message(bimas, 'Aku rehat dulu')).toBeVisible()
  await service.ask(ayu, 'POST', '/v1/users/me/disable', {})
  await say(bimas, ayu.name, 'Cepat kembali')
  await expect(message(bimas, 'Cepat kembali')).toBeVisible()
  await expect(bimas.getByText('Ayu Rehat menonaktifkan akunnya.')).toBeVisible()
  await bimas.reload()
  await expect(bimas.getByText('Ayu Rehat menonaktifkan akunnya.')).toBeVisible()

  const page = await open(null)
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await page.getByRole('button', { name: /Ayu Rehat.*Dinonaktifkan/ }).click()
  await expect(page.getByText('Ayu Rehat').first()).toBeVisible()
  await page.goto(service.origin + at)
  await expect(message(page, 'Cepat kembali')).toBeVisible()
  await bimas.reload()
  // Waiting for the message first makes sure the conversation has loaded; a page still loading
  // shows no notice either, and the next check would pass too early.
  await expect(message(bimas, 'Cepat kembali')).toBeVisible()
  await expect(bimas.getByText('menonaktifkan akunnya')).toHaveCount(0)
})

test('who signs out leaves nothing on the device, not even what another tab was still asking for', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Pulang')
  const bima = await service.account('Bima Usil')
  await service.ask(account, 'POST', '/v1/community/users/block', { targetUserId: bima.id, isBlocked: true })
  const other = await page.context().newPage()
  let answer = () => {}
  const signedOut = new Promise<void>((resolve) => (answer = resolve))
  // Each request goes to the service at once, but its answer is held until `answer()` is called.
  // The second tab thus receives genuine answers from before the sign-out after it has happened.
  await other.route('**/api/v1/**', async (route) => {
    const response = await route.fetch()
    await signedOut
    await route.fulfill({ response })
  })
  const isAsked = other.waitForRequest('**/users/block')
  await other.goto(`${service.origin}/friends`)
  // The sign-out must not begin before the tab has asked, or there would be no late answer to
  // test.
  await isAsked

  await signOut(page)
  await expect(other.getByRole('button', { name: 'Login' })).toBeVisible()
  await expect.poll(async () => (await service.ask(account, 'GET', '/v1/users/me')).status).toBe(401)
  const isAnswered = other.waitForResponse('**/users/block')
  answer()
  await (await isAnswered).finished()
  await other.waitForTimeout(500) // an answer is stored at once
  // Tabs of one context share localStorage for an origin, so reading it here covers the first tab
  // as well.
  expect(await other.evaluate(() => JSON.stringify(localStorage))).not.toContain('usr_')
})

test('who signs out while something waits to be sent, or is being written, hears first that it would be lost', async ({
  open,
  service,
}) => {
  const [ayu, bima] = [await service.account('Ayu Buru'), await service.account('Bima Buru')]
  await service.befriend(ayu, bima)
  const page = await open(ayu, { at: directOf(ayu, bima) })
  await page.route('**/messages', (route) => route.abort())
  await say(page, bima.name, 'Sampai besok')
  // Asks to sign out, declines, and presses Escape to leave the settings that `signOut` opened, so
  // that the next step can use the page again.
  const askAndStay = async () => {
    await signOut(page)
    const question = page.getByRole('dialog', { name: 'Keluar sekarang?' })
    await question.getByRole('button', { name: 'Batal' }).click()
    await expect(question).toBeHidden()
    await page.keyboard.press('Escape')
  }
  await askAndStay()

  await page.unroute('**/messages')
  await expect(message(page, 'Sampai besok')).toBeVisible()
  // The first message has to be gone from storage before the draft is written; otherwise the next
  // question could still be about that message.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage).includes('waiting'))).toBe(false)
  await composer(page, bima.name).fill('Aku bawa')
  // Leaving the conversation shows that a draft counts even while its field is out of sight.
  await page.getByRole('button', { name: 'Teman', exact: true }).click()
  await askAndStay()
  await page.getByRole('navigation').getByRole('button', { name: bima.name }).first().click()
  // A lone space does not count as something being written: the sign-out below goes straight
  // through to the login button.
  await composer(page, bima.name).fill(' ')
  await signOut(page)
  await expect(page.getByRole('button', { name: 'Login', exact: true })).toBeVisible()
})

test('what still waits when a session ends goes out with the next sign-in, below what was said before', async ({ open, service }) => {
  const [nadia, bima] = [await service.resident('nadia'), await service.account('Bima Sabar')]
  await service.befriend(nadia, bima)
  const at = directOf(nadia, bima)
  await service.ask(bima, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content: 'Jadi berangkat?' })
  const [page, bimas] = await Promise.all([open(nadia, { at }), open(bima, { at })])
  await expect(message(page, 'Jadi berangkat?')).toBeVisible()
  await page.route('**/messages', (route) => route.abort())
  await say(page, bima.name, 'Jadi dong')
  await expect(message(page, 'Jadi dong')).toBeVisible()

  // Revoking the others from a newly fetched account ends the session that the page holds. The
  // route is lifted afterwards, since the message could otherwise go out under the old session.
  await service.ask(await service.resident('nadia'), 'POST', '/v1/users/me/sessions/revoke-others', {})
  await page.unroute('**/messages')
  // The pattern needs a query, so it delays the reading of the conversation, while a POST to an
  // address ending in `/messages` passes without delay.
  await page.route(/messages\?/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1000)) // the unsent word stands there alone at first
    await route.continue()
  })
  await signInAs(page, /Nadia Prameswari/)
  await expect(message(bimas, 'Jadi dong')).toBeVisible()
  // The list has to be met in this order, so the test fails if the unsent message stays above the
  // older one.
  await expect(page.getByRole('article')).toContainText(['Jadi berangkat?', 'Jadi dong'])
})

test('what a forum has refused waits for its author alone, also while somebody else is signed in on the same page', async ({
  open,
  service,
}) => {
  const [ayu, nadia, bagas] = [await service.account('Ayu Forum'), await service.resident('nadia'), await service.resident('bagas')]
  const { at } = await startConversation(service, [ayu, nadia, bagas])
  const endSession = async (name: string) => service.ask(await service.resident(name), 'POST', '/v1/users/me/sessions/revoke-others', {})
  const page = await open(nadia, { at })
  const refused = page.getByRole('list', { name: 'Tidak terkirim' })
  await expect(page.getByRole('textbox', { name: '#umum' })).toBeVisible()
  // While the page is offline, the channel turns into a forum behind its back. Once online again,
  // it sends a plain message to a channel that no longer takes one, and is refused.
  await page.context().setOffline(true)
  await write(page, 'Siapa bawa tenda?')
  await service.ask(ayu, 'PUT', `/v1/colony/channels/${at.split('/')[3]}`, { type: 'forum' })
  await page.context().setOffline(false)
  await expect(refused).toContainText('Siapa bawa tenda?')

  await endSession('nadia')
  await signInAs(page, /Bagas Wicaksono/)
  // The empty forum has to be on screen first, so that the missing list below is not merely a page
  // still loading.
  await expect(page.getByText('Belum ada post di #umum')).toBeVisible()
  await expect(refused).toHaveCount(0)
  await signOut(page)
  // Bagas has nothing unsent himself, yet he is asked, because what Nadia left on this page would
  // be lost. Declining keeps it for her.
  await page.getByRole('dialog', { name: 'Keluar sekarang?' }).getByRole('button', { name: 'Batal' }).click()

  await endSession('bagas')
  await signInAs(page, /Nadia Prameswari/)
  await expect(refused).toContainText('Siapa bawa tenda?')
})

test('what somebody still has to send stays theirs when their session ends, though its channel goes and the next person is banned', async ({
  open,
  service,
}) => {
  const [nadia, bagas] = [await service.resident('nadia'), await service.resident('bagas')]
  const { at } = await startConversation(service, [nadia, bagas])
  const [, , colonyId, channelId] = at.split('/')
  const endSession = async (name: string) => service.ask(await service.resident(name), 'POST', '/v1/users/me/sessions/revoke-others', {})
  const page = await open(nadia, { at })
  await expect(page.getByRole('textbox', { name: '#umum' })).toBeVisible()
  // Stops the whole API for this page, so that both the message and the new channel are left
  // waiting. `service.ask` is not affected by it.
  await page.route('**/api/**', (route) => route.abort())
  await write(page, 'Siapa bawa tenda?')
  await page.getByRole('button', { name: 'Buat Channel' }).first().click()
  const dialog = page.getByRole('dialog', { name: 'Buat Channel' })
  await dialog.getByRole('textbox', { name: 'Nama Channel' }).fill('dapur')
  await dialog.getByRole('button', { name: 'Buat Channel' }).click()
  await expect(dialog).toBeHidden()
  await endSession('nadia')
  await page.unroute('**/api/**')

  await signInAs(page, /Bagas Wicaksono/)
  const channel = (name: string) => page.getByRole('button', { name, exact: true })
  await expect(channel('umum')).toBeVisible()
  const owner = await service.resident('nadia')
  // Two blows at once: the waiting message loses its channel, and Bagas loses the colony while the
  // page shows it. Neither may cost Nadia what she left.
  await service.ask(owner, 'DELETE', `/v1/colony/channels/${channelId}`)
  await service.ask(owner, 'POST', `/v1/colony/colonies/${colonyId}/bans`, { userId: bagas.id })
  await expect(page).not.toHaveURL(new RegExp(colonyId ?? ''))
  await expect(page.getByText('Siapa bawa tenda?')).toHaveCount(0)

  await endSession('bagas')
  await signInAs(page, /Nadia Prameswari/)
  await expect(page.getByText('Nadia Prameswari').first()).toBeVisible()
  await page.goto(service.origin + at)
  await expect(channel('dapur')).toBeVisible()
  await expect(message(page, 'Siapa bawa tenda?')).toBeVisible()
  const channels = async () => (await service.ask(await service.resident('nadia'), 'GET', `/v1/colony/channels?colonyId=${colonyId}`)).body
  // An array in `toMatchObject` has to agree in length too, so this proves that 'dapur' was made
  // exactly once and that 'umum' is gone.
  await expect.poll(channels).toMatchObject([{ name: 'dapur' }])
  // With the message discarded nothing is left to lose, so the sign-out passes without a question.
  await page.getByRole('button', { name: 'Hapus', exact: true }).click()
  await signOut(page)
  await expect(page.getByRole('button', { name: 'Login', exact: true })).toBeVisible()
})
