/*
 * Plays threads, forum posts and board cards through real pages, mostly to see what the other
 * person gets and what becomes of half-written text. The helper meet sets up a colony with one
 * channel of the wanted type and brings two people there; the tests that do without it prepare
 * their data by calls to the service. Outages are made either by aborting the requests of one
 * page, which leaves the other person connected, or by stopping the service for everybody. Text is
 * often typed on the keyboard and not filled in, because it then lands wherever the focus really
 * is.
 */
import type { Page } from '@playwright/test'
import { composerOf, startConversation } from './conversation'
import { expect, outside, test } from './fixtures'

/**
 * In the form test(title, details, body) index 2 is the body, and its first parameter is the
 * object with the fixtures. The type thus follows whatever the fixtures declare.
 */
type Fixtures = Parameters<Parameters<typeof test>[2]>[0]

/** Two people in a colony of their own, both at one of its channels. */
async function meet({ arrive, service }: Pick<Fixtures, 'arrive' | 'service'>, type: string) {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { body: colony } = await service.ask(ayu.account, 'POST', '/v1/colony/colonies', {
    name: 'Berdua',
    isPublic: true,
    visibility: 'public',
  })
  const { body: channel } = await service.ask(ayu.account, 'POST', '/v1/colony/channels', { name: 'ruang', type, colonyId: colony.id })
  await service.ask(bima.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  // Bima has joined by now, so both arrive as members of the colony.
  await Promise.all([ayu, bima].map(({ page }) => page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)))
  // Only the pages are handed out. A test that needs to call the service as Ayu reads her token
  // from the page.
  return { ayu: ayu.page, bima: bima.page }
}

test('a message becomes a thread, which the other person finds and answers', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'text')
  await ayu.getByRole('textbox', { name: 'Kirim pesan ke #ruang' }).fill('Siapa bawa tenda?')
  await ayu.keyboard.press('Enter')
  await ayu.getByRole('article').filter({ hasText: 'Siapa bawa tenda?' }).hover()
  await ayu.getByRole('button', { name: 'Mulai Thread Baru' }).click()
  // The suggested name is made from the author of the message, and the later lookups of this
  // thread rely on it.
  await expect(ayu.getByLabel(/Nama thread/)).toHaveValue('Diskusi: Ayu Uji')
  await expect(ayu.getByLabel(/Pesan awal/)).toHaveValue('')
  await ayu.getByRole('button', { name: 'Buat Thread' }).click()
  const begun = ayu.getByRole('dialog', { name: 'Diskusi: Ayu Uji' })
  await begun.waitFor()
  await ayu.keyboard.type('Sip!') // at once, while the other dialog still fades
  // The first message was left empty, so the thread holds just the one it grew from.
  await expect(begun.getByRole('article')).toHaveCount(1)

  await bima.reload()
  const thread = bima.getByRole('dialog', { name: 'Diskusi: Ayu Uji' })
  // Typing starts only when the box has the focus. A fill would focus it by itself and replace a
  // kept draft, which would hide both faults.
  const writeOn = async (text: string) => {
    await bima.getByRole('button', { name: 'Thread', exact: true }).click()
    await bima.getByRole('button', { name: /Diskusi: Ayu Uji/ }).click()
    await expect(thread.getByRole('textbox')).toBeFocused()
    await bima.keyboard.type(text)
  }
  await writeOn('Saya,')
  await thread.getByRole('button', { name: 'Tutup' }).click()
  // The second half is typed after closing and opening again: 'Saya,' and ' yang besar.' join up
  // only if the draft was kept and the caret stands at its end.
  await writeOn(' yang besar.')
  await expect(thread.getByRole('textbox')).toHaveValue('Saya, yang besar.')
  // The wait is set up before the key is pressed, as an answer that came earlier would be missed.
  const taken = bima.waitForResponse((answer) => answer.request().method() === 'POST' && /\/threads\/\w+\/messages$/.test(answer.url()))
  await bima.keyboard.press('Enter')
  await expect(thread.getByRole('article')).toHaveCount(2)
  await taken // what the service takes first stands first
  await expect(begun.getByText('Bima Uji: Saya, yang besar.', { exact: true })).toBeAttached() // for screen readers

  // The words typed during the fade have landed in the thread and outlasted the arrival of an
  // answer.
  await expect(begun.getByRole('textbox')).toHaveValue('Sip!')
  await ayu.keyboard.press('Enter')
  await expect(begun.getByRole('article')).toContainText(['Siapa bawa tenda?', 'Saya, yang besar.', 'Sip!'])
  await ayu.keyboard.press('Escape')
  // Closing gives the focus back to where the thread was opened from: the message for Ayu, the
  // button in the bar for Bima.
  await expect(ayu.getByRole('article').filter({ hasText: 'Siapa bawa tenda?' })).toBeFocused()

  await bima.keyboard.press('Escape')
  await expect(bima.getByRole('button', { name: 'Thread', exact: true })).toBeFocused()
})

test('a thread on somebody’s message shows it as theirs, and loses it with the message', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'text')
  const said = (page: Page) => page.getByRole('article').filter({ hasText: 'Tendaku bocor' })
  await ayu.getByRole('textbox', { name: 'Kirim pesan ke #ruang' }).fill('Tendaku bocor')
  await ayu.keyboard.press('Enter')
  await said(bima).hover()
  await bima.getByRole('button', { name: 'Mulai Thread Baru' }).click()
  await bima.getByLabel(/Pesan awal/).fill('Bisa ditambal')
  await bima.getByRole('button', { name: 'Buat Thread' }).click()
  const thread = (page: Page) => page.getByRole('dialog', { name: 'Diskusi: Ayu Uji' })
  // The s flag lets the dot run across line breaks, so name and text may stand on different lines
  // of the article.
  await expect(thread(bima).getByRole('article')).toContainText([/Ayu Uji.*Tendaku bocor/s, /Bima Uji.*Bisa ditambal/s])

  await said(ayu).hover()
  await ayu.getByRole('button', { name: 'Hapus Pesan' }).click()
  // This looks at the whole of Bima's page, so the message must leave the channel and the open
  // thread alike.
  await expect(bima.getByText('Tendaku bocor')).toHaveCount(0)
  await expect(thread(bima).getByText('Awal thread ini sudah dihapus.')).toBeVisible()
  await ayu.getByRole('button', { name: 'Thread', exact: true }).click()
  await ayu.getByRole('button', { name: /Diskusi: Ayu Uji/ }).click()
  // A single pattern demands a single article: the reply is left, and the deleted beginning does
  // not count as one.
  await expect(thread(ayu).getByRole('article')).toHaveText(/Bisa ditambal/)
})

test('a mention in a post leads there, and what is deleted is gone for everybody, also what is deleted without a connection', async ({
  arrive,
  service,
}) => {
  const { ayu, bima } = await meet({ arrive, service }, 'forum')
  await bima.getByRole('button', { name: 'Post Baru' }).click()
  await bima.getByLabel('Judul', { exact: true }).fill('Sepatu apa?')
  await bima.getByLabel('Pesan', { exact: true }).fill('@Ayu Uji tahu?')
  await bima.getByRole('button', { name: 'Kirim', exact: true }).click()
  const reply = async (page: Page, text: string) => {
    await page.getByRole('textbox', { name: /Sepatu apa/ }).fill(text)
    await page.keyboard.press('Enter')
  }
  await reply(bima, 'Yang solnya bergerigi, @Ayu Uji')
  // The filter also matches an article that encloses the wanted one; the last match in document
  // order is taken.
  const written = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text }).last()
  const remove = async (page: Page, text: string) => {
    await written(page, text).hover()
    await page.getByRole('button', { name: 'Hapus Pesan' }).click()
    // The text must be gone from the whole page, so it has to be one that appears nowhere else.
    await expect(page.getByText(text)).toHaveCount(0)
  }
  await ayu.goto(`${service.origin}/notifications`)
  const notices = ayu.getByRole('main').getByRole('listitem')
  // Ayu is mentioned twice, once in the post and once in the reply, and each mention makes a
  // notice of its own.
  await expect(notices).toHaveCount(2)
  await notices.filter({ hasText: 'bergerigi' }).getByRole('button').first().click()
  await expect(written(ayu, 'bergerigi')).toBeVisible()
  await reply(ayu, 'Nomor 39')
  await expect(written(bima, 'Nomor 39')).toBeVisible({ timeout: 15_000 })

  await remove(bima, 'bergerigi')
  await expect(ayu.getByText('bergerigi')).toHaveCount(0)
  // Without the pointer on the message, a missing button would prove nothing about whose message
  // it is.
  await written(bima, 'Nomor 39').hover()
  await expect(bima.getByRole('button', { name: 'Hapus Pesan' })).toHaveCount(0)

  // Only Ayu's page loses its connection; Bima and the calls of the test itself still get through.
  await ayu.route('**/api/**', (route) => route.abort())
  // The message disappears from Ayu's page at once, although the service has not heard of it.
  await remove(ayu, 'Nomor 39')
  // Nobody presses anything again: the page has to bring the waiting deletion to the service by
  // itself.
  await ayu.unroute('**/api/**')
  await expect(bima.getByText('Nomor 39')).toHaveCount(0, { timeout: 20_000 })

  await ayu.getByRole('button', { name: 'Hapus Post' }).click()
  await ayu.getByRole('dialog', { name: 'Hapus Post?' }).getByRole('button', { name: 'Hapus', exact: true }).click()
  for (const page of [ayu, bima]) await expect(page.getByText('Belum ada post di #ruang')).toBeVisible()
  await ayu.goto(`${service.origin}/notifications`)
  // The notices go with the post they pointed to, so none is left that leads nowhere.
  await expect(ayu.getByText('Tidak ada notifikasi baru')).toBeVisible()
})

test('whoever deletes their answered post takes their own words along, and nobody else’s', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'forum')
  await bima.getByRole('button', { name: 'Post Baru' }).click()
  await bima.getByLabel('Judul', { exact: true }).fill('Kunci')
  await bima.getByLabel('Pesan', { exact: true }).fill('Di bawah pot')
  await bima.getByRole('button', { name: 'Kirim', exact: true }).click()
  // The post must be open before Ayu loads the forum again and looks for it.
  await bima.getByRole('heading', { name: 'Kunci' }).waitFor()
  await ayu.reload()
  await ayu.getByRole('main').getByText('Kunci').click()
  await ayu.getByRole('textbox', { name: /Kunci/ }).fill('Jangan di sini!')
  await ayu.keyboard.press('Enter')
  await expect(bima.getByText('Jangan di sini!')).toBeVisible({ timeout: 15_000 })

  await bima.getByRole('button', { name: 'Hapus Post' }).click()
  const question = bima.getByRole('dialog', { name: 'Hapus Post?' })
  // The question speaks of what stays because there is an answer by now.
  await expect(question).toContainText('Judul dan balasan tetap ada.')
  await question.getByRole('button', { name: 'Hapus', exact: true }).click()
  for (const page of [ayu, bima]) {
    await expect(page.getByText('Di bawah pot')).toHaveCount(0)
    // Ayu's answer outlives the post on both pages, while the words of its author are gone from
    // both.
    await expect(page.getByRole('article').filter({ hasText: 'Jangan di sini!' }).last()).toBeVisible()
  }
})

test('whoever types in a thread while somebody deletes it writes on nowhere before they press something', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Tegas'), await service.account('Bima Lancar')]
  const { at } = await startConversation(service, [ayu, bima])
  // The last part of the address is the channel, so '/channels/c1/k2' gives
  // '/v1/colony/channels/k2/threads'.
  const threads = `/v1/colony/channels/${at.split('/').at(-1)}/threads`
  const page = await open(bima, { at })
  const lost = page.getByRole('region', { name: 'Teks dari tempat yang sudah tidak ada' })
  // The width is part of the thread's name and of the text, so the second round cannot pass on
  // what the first has left behind.
  for (const width of [900, 1440]) {
    await page.setViewportSize({ width, height: 900 }) // over its channel, and beside it
    const { body: thread } = await service.ask(ayu, 'POST', threads, { name: `Rute ${width}` })
    await page.getByRole('button', { name: 'Thread', exact: true }).click()
    await page.getByRole('button', { name: thread.name }).click()
    await expect(page.getByRole('dialog', { name: thread.name }).getByRole('textbox')).toBeFocused()
    await page.keyboard.type(`Lewat ${width}`)
    // Ayu has no page in this test. The deletion reaches Bima from outside, while his caret stands
    // in the box.
    await service.ask(ayu, 'DELETE', `${threads}/${thread.id}`)
    await expect(page.getByText(`“${thread.name}” sudah dihapus.`)).toBeVisible()
    // The box he was typing in is gone. These keys must not slip into the channel's composer,
    // where Enter would send them to everybody.
    await page.keyboard.type(' atau')
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await page.keyboard.type(' memutar') // a blank would open the list of threads again
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(composerOf(page)).toHaveValue('')
    // What was typed before the deletion is not thrown away but shown in a region of its own.
    await expect(lost).toContainText(`Lewat ${width}`)
  }
  await page.getByRole('main').dispatchEvent('blur') // as when somebody looks at another tab
  await page.keyboard.type('bawah')
  await expect(composerOf(page)).toHaveValue('')
  // A click is the sign that he has noticed; from here on typing reaches the composer again.
  await page.getByRole('main').getByRole('heading').first().click()
  await page.keyboard.type('Halo')
  await expect(composerOf(page)).toHaveValue('Halo')
})

test('a post whose deletion is refused later is there again, with the reason; what is begun in one that goes stands in its forum', async ({
  arrive,
  service,
}) => {
  const { ayu, bima } = await meet({ arrive, service }, 'forum')
  await bima.getByRole('button', { name: 'Post Baru' }).click()
  await bima.getByLabel('Judul', { exact: true }).fill('Kunci')
  await bima.getByRole('button', { name: 'Kirim', exact: true }).click()
  await bima.getByRole('heading', { name: 'Kunci' }).waitFor()
  const remove = async (page: Page) => {
    await page.getByRole('button', { name: 'Hapus Post' }).click()
    await page.getByRole('dialog', { name: 'Hapus Post?' }).getByRole('button', { name: 'Hapus', exact: true }).click()
  }
  await bima.route('**/api/**', (route) => route.abort())
  await remove(bima)
  // The post vanishes before the service has agreed, which is what makes a later refusal possible.
  await expect(bima.getByText('Belum ada post di #ruang')).toBeVisible()
  // The deletion is still held up in Bima's page, so Ayu finds the post and can answer it.
  await ayu.reload()
  await ayu.getByRole('main').getByText('Kunci').click()
  await ayu.getByRole('textbox', { name: /Kunci/ }).fill('Di bawah pot')
  const taken = ayu.waitForResponse((answer) => answer.request().method() === 'POST' && /\/threads\/\w+\/messages$/.test(answer.url()))
  await ayu.keyboard.press('Enter')
  // The reply must be with the service before Bima's connection returns, because it is the reason
  // for the refusal.
  await taken
  await bima.unroute('**/api/**')
  await expect(bima.getByText('Orang lain sudah menulis di sini.')).toBeVisible()

  await bima.getByRole('main').getByText('Kunci').click()
  await bima.getByRole('textbox', { name: /Kunci/ }).pressSequentially('Sudah ketemu')
  // Ayu founded the colony and may remove a post that is not hers, even one with a reply in it.
  await remove(ayu)
  await expect(bima.getByText('“Kunci” sudah dihapus.')).toBeVisible()
  await expect(bima.getByRole('region', { name: 'Teks dari tempat yang sudah tidak ada' })).toContainText('Sudah ketemu')
})

test('a question in a forum is answered and comes to the top', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'forum')
  for (const title of ['Sepatu apa?', 'Air di mana?']) {
    await ayu.getByRole('button', { name: 'Post Baru' }).click()
    await ayu.getByLabel('Judul', { exact: true }).fill(title)
    await ayu.getByLabel('Pesan', { exact: true }).fill('Untuk **Sabtu**.')
    await ayu.getByRole('button', { name: 'Kirim', exact: true }).click()
    await expect(ayu.getByRole('heading', { name: title })).toBeVisible()
    // The new post is open now; the next round needs the forum again to find its button.
    await ayu.getByRole('button', { name: '#ruang' }).click()
  }
  await bima.reload()
  const posts = bima.getByRole('main').getByRole('listitem')
  // Without replies the newest post comes first, so the order is the reverse of the writing.
  await expect(posts).toContainText(['Air di mana?', 'Sepatu apa?'])
  const answer = async (text: string) => {
    await posts.getByText('Sepatu apa?').click()
    await expect(bima.getByRole('textbox', { name: /Sepatu apa/ })).toBeFocused()
    await bima.keyboard.type(text)
  }
  // The reply is begun, the page loaded anew and the reply finished: the two halves make one
  // sentence only if the draft survives the reload.
  await answer('Yang solnya')
  await bima.reload()
  await answer(' bergerigi.')
  await expect(bima.getByRole('textbox', { name: /Sepatu apa/ })).toHaveValue('Yang solnya bergerigi.')
  await bima.keyboard.press('Enter')
  await expect(bima.getByRole('heading', { name: 'Balasan (1)' })).toBeVisible()

  await bima.getByRole('button', { name: '#ruang' }).click()
  await bima.getByRole('button', { name: 'Urutkan' }).click()
  await bima.getByRole('menuitem', { name: /Balasan Baru/ }).click()
  // Sorted by replies, the older post passes the newer one, as it alone has an answer.
  await expect(posts).toContainText(['Sepatu apa?', 'Air di mana?'])
})

test('whoever comes back from a post finds the forum where they have left it', async ({ arrive, service }) => {
  const { page, account } = await arrive('Citra Uji', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Banyak Tanya' })
  const { body: forum } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'tanya', type: 'forum', colonyId: colony.id })
  // Each post is awaited before the next, so their order is certain.
  for (let count = 0; count < 40; count++)
    await service.ask(account, 'POST', `/v1/colony/channels/${forum.id}/threads`, { name: `Soal ${count}.` })
  await page.goto(`${service.origin}/channels/${colony.id}/${forum.id}`)
  // The full stop in the name sets 'Soal 3.' apart from 'Soal 30.' to 'Soal 39.', which would
  // match as well without it.
  const post = page.getByRole('main').getByRole('button', { name: /Soal 3\./ })
  await post.scrollIntoViewIfNeeded()
  // The box is measured from the edge of the viewport, so an equal box afterwards means an equal
  // scroll position.
  const before = await post.boundingBox()
  await post.click()
  await page.getByRole('button', { name: '#tanya' }).click()
  // This waits until the forum is back in place, since the comparison below measures just once.
  await expect(post).toBeInViewport()
  expect(await post.boundingBox()).toEqual(before)
})

test('a post that somebody has begun waits in its own forum alone, and signing out asks about it', async ({ arrive, service }) => {
  const { ayu } = await meet({ arrive, service }, 'forum')
  const here = ayu.url()
  // The address ends in colony and channel, so the last part but one is the colony.
  const colonyId = here.split('/').at(-2) ?? ''
  // The helper meet returns no account, so the token comes from where the page itself keeps it.
  const token = await ayu.evaluate(() => localStorage.getItem('token') ?? '')
  const given = { name: 'lain', type: 'forum', colonyId }
  const { body: other } = await service.ask({ id: '', name: '', token }, 'POST', '/v1/colony/channels', given)
  const begin = ayu.getByRole('button', { name: 'Post Baru' })
  const title = ayu.getByRole('textbox', { name: 'Judul' })
  await begin.click()
  await title.fill('Pinjam kompor')

  await ayu.getByRole('button', { name: 'lain', exact: true }).click()
  // The address must have changed first, or the next line could still be looking at the old forum.
  await expect(ayu).toHaveURL(new RegExp(other.id))
  await expect(title).toHaveCount(0)
  await begin.click()
  // A form opened in the other forum starts empty: the draft belongs to the channel it was begun
  // in.
  await expect(title).toHaveValue('')

  await ayu.getByRole('button', { name: 'Pengaturan Pengguna', exact: true }).click()
  await ayu.getByRole('dialog').getByRole('button', { name: 'Keluar', exact: true }).click()
  // Cancelling keeps Ayu signed in, and the draft has to outlast the question.
  await ayu.getByRole('dialog', { name: 'Keluar sekarang?' }).getByRole('button', { name: 'Batal' }).click()
  // This loads the page from scratch, so the title found below was kept outside its memory.
  await ayu.goto(here)
  await begin.click()
  await expect(title).toHaveValue('Pinjam kompor')
})

test('what was begun in a forum stays in sight while its writer may only read there', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'forum')
  const token = await ayu.evaluate(() => localStorage.getItem('token') ?? '')
  const path = `/v1/colony/channels/${ayu.url().split('/').at(-1)}`
  const ask = (verb: string, path: string, body: object) => service.ask({ id: '', name: '', token }, verb, path, body)
  // Each call sends the complete list of what is denied to everyone. Called without arguments it
  // sends an empty list, which gives the right to write back.
  const deny = (...deny: string[]) =>
    ask('PUT', path, { permissionOverwrites: [{ id: '@everyone', type: 'role', name: '@everyone', allow: [], deny }] })
  await ask('POST', `${path}/threads`, { name: 'Sepatu apa?' })
  await bima.reload()
  const kept = bima.getByRole('region', { name: 'Belum terkirim' })
  const title = bima.getByRole('textbox', { name: 'Judul' })
  const post = bima.getByRole('main').getByRole('listitem').getByText('Sepatu apa?')
  await bima.getByRole('button', { name: 'Post Baru' }).click()
  await title.fill('Pinjam kompor')
  // The begun post is left for an existing one, so two drafts are waiting: a title in the forum
  // and a reply here.
  await post.click()
  const reply = bima.getByRole('textbox', { name: /Sepatu apa/ })
  await reply.fill('Yang solnya')

  // The right is taken away while the reply stands open. The field may go, but its text must
  // remain readable.
  await deny('SEND_MESSAGES')
  await expect(kept).toContainText('Yang solnya')
  await bima.getByRole('button', { name: '#ruang' }).click()
  await expect(kept).toContainText('Pinjam kompor')
  await deny()
  // With the right restored both drafts are back in their fields, ready to be sent.
  await expect(title).toHaveValue('Pinjam kompor')
  await post.click()
  await expect(reply).toHaveValue('Yang solnya')
})

test('replies from a second tab arrive once and in order while the first one brings their thread to the service', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Ayu Uji', outside)
  const { at } = await startConversation(service, [account])
  // Both tabs belong to one context and share its storage, which is how the second can learn of a
  // thread that the service does not have.
  const second = await page.context().newPage()
  for (const tab of [page, second]) {
    await tab.goto(service.origin + at)
    await composerOf(tab).waitFor()
  }
  // Both tabs have finished loading by now.
  await service.kill()
  await page.getByRole('button', { name: 'Thread', exact: true }).click()
  await page.getByRole('button', { name: 'Buat', exact: true }).click()
  await page.getByRole('textbox', { name: /Nama thread \*/ }).fill('Bekal')
  await page.getByLabel(/Pesan awal/).fill('Bawa apa?')
  await page.getByRole('button', { name: 'Buat Thread' }).click()
  await expect(page.getByRole('dialog', { name: 'Bekal' }).getByRole('article')).toHaveCount(1)
  await second.getByRole('button', { name: 'Thread', exact: true }).click()
  // The thread is listed here although it was made in the other tab during the outage.
  await second.getByRole('button', { name: /Bekal/ }).click()

  await service.start()
  // The browser itself was never offline, so the first tab is told by hand that it may try again.
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  const replies = Array.from({ length: 12 }, (_, place) => `bekal ${place + 1}`)
  // The replies start at once, when the service may not know their thread yet; they must neither
  // overtake it nor be sent by both tabs.
  for (const reply of replies) {
    await second.getByRole('dialog').getByRole('textbox').fill(reply)
    await second.keyboard.press('Enter')
  }
  const threads = `/v1/colony/channels/${at.split('/').at(-1)}/threads`
  const stored = async () => {
    const { body } = await service.ask(account, 'GET', threads)
    const { body: messages } = await service.ask(account, 'GET', `/v1/colony/threads/${body[0]?.id}/messages`)
    // Until the thread has arrived there is no id to ask with, and an answer that is not a list
    // counts as no messages, so the poll goes on.
    return Array.isArray(messages) ? messages.map(({ content }) => content) : []
  }
  // More than 12 means at least 13: the opening message and the twelve replies.
  await expect.poll(async () => (await stored()).length).toBeGreaterThan(replies.length)
  // Comparing the whole list finds a reply that came twice or out of turn, which the count alone
  // lets pass.
  expect(await stored()).toEqual(['Bawa apa?', ...replies])
  await expect(second.getByRole('dialog', { name: 'Bekal' }).getByRole('article')).toContainText(['Bawa apa?', ...replies])
})

test('a card goes to another column by mouse or by keyboard, and stands there for the other person', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'kanban')
  await ayu.getByRole('button', { name: 'Tambah Kartu Pertama' }).click()
  await ayu.getByLabel(/Judul Tugas/).fill('Pesan bus')
  await ayu.getByRole('button', { name: 'Simpan Kartu' }).click()
  const card = ayu.getByRole('article', { name: 'Pesan bus' })
  const column = (name: string) => ayu.getByRole('region', { name })
  // An empty column is not shown, so the card has no visible target before the drag begins.
  await expect(column('Tinjauan')).toHaveCount(0)

  await card.hover()
  await ayu.mouse.down()
  // Several small moves, as a hand makes them, let the page recognise a drag and not a click.
  await ayu.mouse.move(600, 500, { steps: 5 })
  await column('Tinjauan').hover() // an empty column appears while a card is on its way
  // The column may have shifted the layout by appearing. The second hover measures it again and
  // moves the pointer over it before the button is released.
  await column('Tinjauan').hover()
  await ayu.mouse.up()
  await expect(column('Tinjauan').getByRole('article')).toHaveText(/Pesan bus/)

  // There is one card on the board, so the button needs no narrowing to a column.
  const next = ayu.getByRole('button', { name: 'Pindah ke kolom berikutnya' })
  await next.focus()
  await ayu.keyboard.press('Enter')
  await expect(column('Selesai').getByRole('article')).toHaveText(/Pesan bus/)
  await ayu.keyboard.press('Enter') // the focus went along, to the way back
  await expect(column('Tinjauan').getByRole('article')).toHaveText(/Pesan bus/)

  // Each round tells Bima's page that it has the focus and then looks for a second. The short
  // limit lets the event be repeated until the card is there.
  await expect(async () => {
    await bima.evaluate(() => window.dispatchEvent(new Event('focus')))
    await expect(bima.getByRole('region', { name: 'Tinjauan' }).getByRole('article')).toHaveText(/Pesan bus/, { timeout: 1_000 })
  }).toPass()
})
