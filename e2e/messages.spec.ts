/*
 * Tests reading and writing in a channel: where the list stands, where the focus goes, and what
 * happens to messages that arrive, are quoted or vanish meanwhile. Most tests let makeRoom set up
 * a colony for two accounts and fill it through the service, so long histories need no typing; a
 * browser page then acts as the reader, or as the writer where writing is what is tested.
 * Positions are measured in pixels against the scrolling frame. Where a race is tested, a network
 * request is held back by a promise until the other side has acted.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, outside, test } from './fixtures'
import type { Account, LocalService } from './LocalService'

/** A colony of two with one channel, and a way to write there without a browser. */
async function makeRoom(service: LocalService, writer: Account, reader: Account) {
  const { body: colony } = await service.ask(writer, 'POST', '/v1/colony/colonies', { name: 'Ruang Baca', isPublic: true })
  const { body: channel } = await service.ask(writer, 'POST', '/v1/colony/channels', { name: 'cerita', type: 'text', colonyId: colony.id })
  await service.ask(reader, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  // Hands back the message as the service answered it, so tests can quote, pin or delete it by its
  // id. Calls have to be awaited one by one, or the order of the messages is left to chance.
  const say = async (content: string, more = {}) =>
    (await service.ask(writer, 'POST', `/v1/colony/channels/${channel.id}/messages`, { content, ...more })).body
  return { at: `/channels/${colony.id}/${channel.id}`, say }
}

const frameOf = (page: Page) => page.getByRole('log')
/**
 * Rounded, so that fractions of a pixel do not count as movement.
 */
const topOf = async (row: Locator) => Math.round((await row.boundingBox())?.y ?? Number.NaN)
/**
 * 0 means that the list stands at its end: with a content of 5000, a window of 700 and a scroll
 * position of 4300 nothing is left below.
 */
const pixelsToEnd = (page: Page) => frameOf(page).evaluate((frame) => Math.round(frame.scrollHeight - frame.clientHeight - frame.scrollTop))

test('a search and the Home key find what this device has never held', async ({ arrive, open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Cari'), await arrive('Bima Cari', outside)]
  const { at, say } = await makeRoom(service, ayu, bima.account)
  await say('Jarum di jerami')
  // The many rows after the first push it out of what the page loads to begin with.
  for (let place = 1; place <= 120; place++) await say(`Jerami ${place}`)
  // Marks the channel as read for the reader, so nothing unread influences where it opens.
  await service.ask(bima.account, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/read`)

  const { page } = bima
  await page.goto(service.origin + at)
  await expect(page.getByText('Jerami 120', { exact: true })).toBeVisible()
  // Makes sure that the searched message is not in local storage. Otherwise the search could find
  // it there, and the test would prove nothing about asking the service.
  const held = await page.evaluate(() => localStorage.getItem('quorvane_colony_messages_v3') ?? '')
  expect(held).not.toContain('Jarum')
  await page.getByPlaceholder('Cari di cerita').fill('jarum')
  // A list of one pattern demands exactly one row, so the search also has to hide the others.
  await expect(page.getByRole('article')).toHaveText([/Jarum di jerami/])

  // A fresh page repeats the check for the Home key, without anything the search may have fetched.
  const other = await open(bima.account, { at })
  await expect(other.getByText('Jerami 120', { exact: true })).toBeVisible()
  await frameOf(other).press('Home')
  await expect(other.getByText('Jarum di jerami')).toBeInViewport()
})

test('what is written while a second tab starts stays in both', async ({ arrive, service }) => {
  const [ayu, bima] = [await service.account('Ayu Dua'), await arrive('Bima Dua', outside)]
  const { at, say } = await makeRoom(service, ayu, bima.account)
  await say('Halo semua')
  const { page } = bima
  await page.goto(service.origin + at)
  await expect(page.getByText('Halo semua')).toBeVisible()

  const second = await page.context().newPage()
  // A promise runs its function at once, so goOn is the real release before anybody can call it.
  let goOn = () => {}
  const written = new Promise<void>((done) => {
    goOn = done
  })
  // Holds back the second tab's main script. The tab can fetch messages meanwhile but does nothing
  // with them until goOn is called.
  await second.route('**/assets/index-*.js', async (route) => {
    await written
    await route.continue()
  })
  // Listening starts before the navigation, because the messages are asked for before the main
  // script runs.
  const early = second.waitForResponse((response) => response.url().includes('/messages?'))
  // Waiting for the load event would block for good: it needs the script that is released further
  // below.
  await second.goto(service.origin + at, { waitUntil: 'commit' })
  // The second tab now holds an answer that knows only the first message. What is written next is
  // missing from it.
  await (await early).finished()
  await say('Dari Ayu')
  const composer = page.getByRole('textbox', { name: /cerita/ }).last()
  await composer.fill('Dari Bima')
  await composer.press('Enter')
  const held = () => page.evaluate(() => localStorage.getItem('quorvane_colony_messages_v3') ?? '')
  // Both new messages must be in the shared storage before the second tab goes on, so that it
  // starts with an old answer beside newer stored messages.
  await expect.poll(held).toMatch(/Dari Ayu.*Dari Bima/)
  await expect(page.getByText('Dari Bima')).toBeVisible()
  goOn()

  for (const tab of [second, page]) {
    await tab.bringToFront()
    // Exactly three rows in either tab: a lost message would give fewer, one shown twice would
    // give more.
    await expect(tab.getByRole('article').filter({ hasText: /Halo semua|Dari Ayu|Dari Bima/ })).toHaveCount(3)
  }
})

test('who reads further up keeps their place; a quoted message far away comes when it is wanted, and its quote goes with it', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = [await service.account('Ayu Baca'), await arrive('Bima Baca', outside)]
  const { at, say } = await makeRoom(service, ayu, bima.account)
  const first = await say('Awal cerita')
  // The remainder varies the heights: row 85 repeats its words five times, row 100 not at all and
  // row 99 nineteen times. A list that assumed equal rows would miss its place.
  for (let place = 1; place <= 110; place++) await say(`Baris ${place} ${'dan seterusnya '.repeat(place % 20)}`)
  // The quote is sent with empty content, so the words that it shows later have to come from the
  // quoted message itself.
  await say('Ingat ini?', { replyTo: { id: first.id, content: '' } })

  const { page } = bima
  await page.goto(service.origin + at)
  const row = (text: string) => page.getByRole('article').filter({ hasText: text })
  await expect(row('Ingat ini?')).toBeInViewport()
  expect(await pixelsToEnd(page)).toBe(0)
  // 112 messages were written, so a count below 100 shows that the page does not hold a row for
  // each of them.
  expect(await page.getByRole('article').count()).toBeLessThan(100)

  const last = page.getByRole('article').last()
  const stepUp = () => frameOf(page).press('ArrowUp')
  // The corner of the row is clicked, clear of its text and buttons.
  const click = () => last.click({ position: { x: 3, y: 3 } })
  // A row can get the focus by key or by mouse, and both ways must lead through the same journey.
  for (const reach of [stepUp, click]) {
    await reach()
    await expect(last).toBeFocused()
    // Eight pages up are enough to take the focused row out of the page. The focus must then pass
    // to the frame, or the End key below would go nowhere.
    for (let turn = 0; turn < 8; turn++) {
      await page.keyboard.press('PageUp')
      await page.waitForTimeout(200)
    }
    await expect(frameOf(page)).toBeFocused() // the row has left the page
    await page.keyboard.press('End')
    await expect.poll(() => pixelsToEnd(page)).toBe(0)
  }

  await frameOf(page).hover()
  for (let turn = 0; turn < 12; turn++) await page.mouse.wheel(0, -250)
  const read = row('Baris 85 ')
  await read.scrollIntoViewIfNeeded()
  await page.waitForTimeout(300)
  // The place is measured before two things that could shift it: a new message below, and a
  // composer that grows to four lines.
  const place = await topOf(read)
  await say('Baru datang')
  const composer = page.getByRole('textbox', { name: /cerita/ }).last()
  await composer.fill('satu\ndua\ntiga\nempat')
  // The reader must not have been carried to the end by either of them.
  await expect.poll(() => pixelsToEnd(page)).toBeGreaterThan(500)
  // That nothing moves cannot be polled for, so a late shift gets time to show before the exact
  // comparison.
  await page.waitForTimeout(300)
  expect(await topOf(read)).toBe(place)

  // One's own message does lead to the end, unlike that of somebody else.
  await composer.press('Enter')
  await expect(row('empat')).toBeInViewport()
  await expect.poll(() => pixelsToEnd(page)).toBe(0)

  await row('Ingat ini?').getByTitle('Klik untuk melompat ke pesan yang dibalas').click()
  // The answer may contain the same words in its quote, so the first match is taken, which is the
  // older message.
  await expect(row('Awal cerita').first()).toBeInViewport()

  await frameOf(page).press('End')
  await expect(row('Ingat ini?')).toContainText('Awal cerita')
  await service.ask(ayu, 'DELETE', `/v1/colony/messages/${first.id}`)
  // The deletion has to reach the quote while the page stays open, without a reload.
  await expect(row('Ingat ini?')).not.toContainText('Awal cerita')
})

test('whoever goes to a message stands on its row, however far away it is, unless they write meanwhile', async ({ arrive, service }) => {
  const [ayu, bima] = [await service.account('Ayu Lompat'), await arrive('Bima Lompat', outside)]
  const { at, say } = await makeRoom(service, ayu, bima.account)
  const first = await say('Awal cerita')
  for (let place = 1; place <= 160; place++) await say(`Baris ${place}`)
  await service.ask(ayu, 'POST', `/v1/colony/messages/${first.id}/pin`, { isOn: true })
  const [colonyId, channelId] = at.split('/').slice(-2)
  const { body: other } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'sunyi', type: 'text', colonyId })
  // The notice carries the ids of message, channel and colony, so that opening it from the inbox
  // can lead to the row.
  await service.ask(ayu, 'POST', '/v1/community/notifications', {
    ...{ type: 'mention', title: 'Ayu menyebut Anda', summary: 'Awal cerita', messageId: first.id, channelId, colonyId },
    targetUserIds: [bima.account.id],
  })

  const { page } = bima
  // The text has to match exactly, since "Baris 16" is also part of "Baris 160".
  const row = (text: string) => page.getByRole('article').filter({ has: page.getByText(text, { exact: true }) })
  const composer = page.getByRole('textbox', { name: /cerita/ }).last()
  const jump = async () => {
    await page.getByRole('button', { name: 'Pesan Tersemat' }).press('Enter')
    await page.getByRole('button', { name: 'Lompat', exact: true }).press('Enter')
  }
  await page.goto(service.origin + at)
  await expect(row('Baris 160')).toBeInViewport()
  let goOn = () => {}
  const isHeld = new Promise<void>((resolve) => {
    goOn = resolve
  })
  const early = /messages\?.*before/
  // Requests for older messages wait here until goOn is called, which opens a gap between the jump
  // and its arrival.
  await page.route(early, (route) => isHeld.then(() => route.continue()))
  // Set up before the jump, as the request could otherwise be gone before anybody listens.
  const isAsked = page.waitForRequest(early)
  await jump()
  await isAsked
  // Typing while the jump is under way moves the focus to the composer. The list may still go to
  // the message, but must not take the focus back.
  await composer.pressSequentially('Sebentar')
  goOn()
  await expect(row('Awal cerita')).toBeInViewport()
  await expect(composer).toBeFocused()

  await frameOf(page).press('End')
  await expect(row('Baris 160')).toBeFocused()
  // The same jump without any typing must put the focus on the row.
  await jump()
  await expect(row('Awal cerita')).toBeFocused()
  await page.keyboard.press('End')
  await expect(row('Baris 160')).toBeFocused()
  await page.keyboard.press('ArrowUp')
  await expect(row('Baris 159')).toBeFocused()
  await page.keyboard.press('Home')
  // The greeting for the new member is the first row of the channel, above the oldest written
  // message, so Home ends there.
  await expect(row('Selamat datang di Ruang Baca, Bima Lompat!')).toBeFocused()
  await page.waitForTimeout(1000) // until the list follows the reader again
  await page.keyboard.press('End')
  await expect(row('Baris 160')).toBeFocused()

  // Starting from another channel means that the notice has to change the channel first and find
  // the row after that.
  await page.goto(`${service.origin}/channels/${colonyId}/${other.id}`)
  await page.getByRole('button', { name: /Kotak Masuk/ }).press('Enter')
  await page.getByRole('dialog', { name: 'Kotak Masuk' }).getByRole('button', { name: 'Ayu Lompat' }).press('Enter')
  await expect(row('Awal cerita')).toBeFocused()
  await page.waitForTimeout(500) // until the inbox has faded away
  // Checked a second time because a closing dialog often gives the focus back to the button that
  // opened it, which would take it from the row.
  await expect(row('Awal cerita')).toBeFocused()
})

test('whoever writes while they read far up sees what they have written, below rows of any height', async ({ arrive, service }) => {
  const [ayu, bima] = [await service.account('Ayu Jauh'), await arrive('Bima Jauh', outside)]
  const { at, say } = await makeRoom(service, ayu, bima.account)
  // Rows from 131 on repeat their words sixty times and are many times taller than those before.
  // Heights guessed from the short rows are far off for the tall ones, and the way to the end
  // leads across both.
  for (let place = 1; place <= 160; place++) await say(`Baris ${place} ${place > 130 ? 'panjang sekali kata ini '.repeat(60) : ''}`)
  const { page } = bima
  await page.goto(service.origin + at)
  await expect(page.getByText('Baris 160 ')).toBeInViewport()
  await frameOf(page).hover()
  // Twenty turns of 400 pixels make 8000 in all. The pauses let older rows be put in before the
  // next turn.
  for (let turn = 0; turn < 20; turn++) {
    await page.mouse.wheel(0, -400)
    await page.waitForTimeout(100)
  }
  await page
    .getByRole('textbox', { name: /cerita/ })
    .last()
    .fill('Ini dariku')
  // Filling the composer has put the focus there, so the key sends the text.
  await page.keyboard.press('Enter')
  await expect(page.getByText('Ini dariku')).toBeInViewport()
  // Being in sight is not enough: the list must also come to rest at its very end.
  await expect.poll(() => pixelsToEnd(page)).toBe(0)
})

test('the tools of a message come by mouse, by keyboard and by a tap', async ({ arrive, open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Alat'), await arrive('Bima Alat', outside)]
  const { at, say } = await makeRoom(service, ayu, bima.account)
  await say('Siapa bawa tenda?')
  const { id } = await say('Saya lupa')
  // Gives the answer a reaction that lies close to where the phone taps later, so a tap that slips
  // through would press it.
  await service.ask(ayu, 'POST', `/v1/colony/messages/${id}/reactions`, { emoji: '🙈' })

  const { page } = bima
  await page.goto(service.origin + at)
  const question = page.getByRole('article').filter({ hasText: 'Siapa bawa tenda?' })
  await question.hover()
  await question.getByRole('button', { name: 'Suka' }).click()
  await expect(question.getByRole('button', { name: '👍 1' })).toHaveAttribute('aria-pressed', 'true')

  // Moves the mouse off the row, so that the tools found next come from the keyboard and not from
  // hovering.
  await page.mouse.move(0, 0)
  await frameOf(page).focus()
  // The first arrow reaches the last row and the second the question above it. Two Tabs then lead
  // to the heart among its tools.
  for (const key of ['ArrowUp', 'ArrowUp', 'Tab', 'Tab', 'Enter']) await page.keyboard.press(key)
  await expect(question.getByRole('button', { name: '❤️ 1' })).toBeVisible()

  const phone = await open(bima.account, { at, hasTouch: true, isMobile: true, viewport: { width: 390, height: 844 } })
  const answer = phone.getByRole('article').filter({ hasText: 'Saya lupa' })
  await answer.getByText('Saya lupa').tap({ position: { x: 24, y: 12 } }) // right above the reaction
  await answer.getByRole('button', { name: 'Balas Pesan' }).tap()
  await expect(answer.getByRole('button', { pressed: true })).toHaveCount(0) // the tap itself has chosen nothing
  await expect(phone.getByText(/Membalas/)).toBeVisible()
  // Once a tool has been used, the toolbar has to go and leave the conversation free.
  await expect(phone.getByRole('toolbar', { name: 'Aksi pesan' })).toHaveCount(0)
})

test('on a narrow phone the toolbar of a message leaves it in sight, and the menus of a channel stay on the screen', async ({
  open,
  service,
}) => {
  const [ayu, bima] = [await service.account('Ayu Sempit'), await service.account('Bima Sempit')]
  const { at, say } = await makeRoom(service, ayu, bima)
  for (const text of ['Satu', 'Dua', 'Tiga']) await say(text)
  const page = await open(ayu, { at, hasTouch: true, isMobile: true, viewport: { width: 360, height: 740 } })
  const text = page.getByRole('log').getByText('Dua', { exact: true })
  await text.tap()
  await expect(page.getByRole('toolbar', { name: 'Aksi pesan' })).toBeVisible()
  await text.click({ trial: true }) // nothing lies over it

  await page.getByRole('button', { name: 'Pengaturan Notifikasi' }).tap()
  await page.getByRole('menuitem', { name: 'Bisukan Channel' }).tap()
  const durations = page.getByRole('menu').filter({ hasText: 'Selama 15 menit' })
  // The full ratio demands that no edge of the menu is cut off by the screen.
  await expect(durations).toBeInViewport({ ratio: 1 })
  await durations.getByRole('menuitem', { name: 'Selama 15 menit' }).tap()
  // Choosing a duration must close the inner menu and the one it came from.
  await expect(page.getByRole('menu')).toHaveCount(0)

  await page.getByRole('button', { name: 'Buka Menu Sidebar' }).tap()
  const channel = page.getByRole('dialog').getByRole('button', { name: 'cerita' })
  await channel.click({ button: 'right', position: { x: 100, y: 10 } }) // as a long press does
  await expect(page.getByRole('menu')).toBeInViewport({ ratio: 1 })
})

test('on a phone, Back closes what covers the page and is no dialog', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Mundur'), await service.account('Bima Mundur')]
  const { at } = await makeRoom(service, ayu, bima)
  const colonyId = at.split('/')[2]
  const { body: forum } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'tanya', type: 'forum', colonyId })
  await service.ask(ayu, 'POST', `/v1/colony/channels/${forum.id}/threads`, { name: 'Sepatu apa?', initialMessage: 'Untuk Sabtu' })
  const content = '<antArtifact identifier="uji" type="text/html" title="Jam">\n<h1>Tik</h1>\n</antArtifact>'
  const messages = [{ id: 'm', role: 'assistant', content, createdAt: '' }]
  await service.ask(ayu, 'POST', '/v1/tovik-agent/sessions', { id: `${ayu.id}-jam`, title: 'Waktu', messages })
  const page = await open(ayu, { at, hasTouch: true, isMobile: true, viewport: { width: 390, height: 844 } })

  /** Where nothing else hears Escape, the browser takes it for a phone's back gesture. */
  const goBack = async () => {
    // A focused field could take the key for itself, so it gives up the focus first.
    await page.evaluate(() => document.querySelector<HTMLElement>('input:focus, textarea:focus')?.blur())
    await page.keyboard.press('Escape')
  }

  await page.getByRole('button', { name: 'Cari di cerita' }).tap()
  await expect(page.getByRole('search')).toBeVisible()
  await goBack()
  await expect(page.getByRole('search')).toHaveCount(0)

  const text = page.getByRole('textbox', { name: '#cerita' })
  // Each key is a beginning typed into the composer, and each value is the menu that it should
  // open: a slash lists commands, an @ with a letter lists members.
  const menus = { '/': page.getByRole('region', { name: 'Perintah' }), 'Halo @b': page.getByRole('listbox', { name: 'Anggota' }) }
  for (const [begun, menu] of Object.entries(menus)) {
    await text.fill('')
    await text.pressSequentially(begun)
    await expect(menu).toBeVisible()
    await goBack()
    await expect(menu).toHaveCount(0)
    // Back may close the menu but must leave the typed text alone.
    await expect(text).toHaveValue(begun)
  }

  await page.goto(`${service.origin}/channels/${colonyId}/${forum.id}`)
  const post = page.getByRole('article', { name: 'Sepatu apa?' })
  // Two rounds, because something left over from the first closing would show when the post is
  // opened again.
  for (let time = 0; time < 2; time++) {
    await page.getByRole('button', { name: /Sepatu apa/ }).tap()
    await expect(post).toBeVisible()
    await goBack()
    await expect(post).toHaveCount(0)
  }
  const newPost = page.getByRole('button', { name: 'Post Baru' })
  const title = page.getByRole('textbox', { name: 'Judul' })
  await newPost.tap()
  await title.fill('Bekal apa?')
  await goBack()
  await expect(title).toHaveCount(0)
  await newPost.tap()
  // Going back closes the form but keeps its draft, so the title is there when the form opens
  // again.
  await expect(title).toHaveValue('Bekal apa?')

  await page.goto(`${service.origin}/ai`)
  // The program runs in a frame within a frame, so both have to be passed to reach its text.
  const program = page.frameLocator('iframe').frameLocator('iframe').getByText('Tik')
  // Once the program is merely looked at and once it is tapped. After a tap the focus may lie
  // inside the inner frame, and Back must work from there too.
  for (const use of [() => program.waitFor(), () => program.tap()]) {
    await page.getByRole('button', { name: /Jam/ }).tap()
    await use()
    await goBack()
    await expect(page.getByRole('region', { name: 'Jam' })).toHaveCount(0)
  }
})

test('a spoiler opens with Enter and stays open for this visit; a click then shows all of the picture', async ({ arrive, service }) => {
  const [ayu, bima] = [await service.account('Ayu Rahasia'), await arrive('Bima Rahasia', outside)]
  const { at, say } = await makeRoom(service, ayu, bima.account)
  // The message has no words of its own, so its picture is the whole content.
  await say('', { attachments: [{ type: 'image', url: '/art/danau.svg', name: 'danau', isSpoiler: true }] })

  const { page } = bima
  await page.goto(service.origin + at)
  const veil = page.getByRole('button', { name: 'SPOILER' })
  await veil.press('Enter')
  await expect(veil).toHaveCount(0)
  // The first activation only lifts the veil. The picture is then a button of its own that opens
  // it in a dialog.
  await page.getByRole('button', { name: 'danau' }).click()
  await expect(page.getByRole('dialog', { name: 'danau' }).getByRole('img')).toBeVisible()
})

test('indented lines and columns reach the reader as they were written', async ({ arrive, open, service }) => {
  const [ayu, bima] = [await arrive('Ayu Kode', outside), await service.account('Bima Kode')]
  const { at } = await makeRoom(service, ayu.account, bima)
  // Indentation, an empty line and columns lined up by spaces are the things that collapse when
  // white space is not kept.
  const lines = ['    if (hujan) {', '        payung()', '    }', '', 'topi    2', 'payung  1']
  await ayu.page.goto(service.origin + at)
  const composer = ayu.page.getByRole('textbox', { name: '#cerita' })
  // Blank space is added before and after. The check looks for the lines alone, so the ends may be
  // trimmed, but the four spaces that open the first line must survive.
  await composer.fill(`\n${lines.join('\n')}  \n`)
  await composer.press('Enter')
  const reader = await open(bima, { at })
  const row = reader.getByRole('article').filter({ hasText: 'payung()' })
  // innerText gives the text as it is rendered, so spaces that the style collapses would be
  // missing here even if the stored message were right.
  await expect.poll(() => row.innerText()).toContain(lines.join('\n'))
})

test('whoever is answered hears of it at once, is led to the answer, and hears no more of it once its channel is gone', async ({
  arrive,
  open,
  service,
}) => {
  const [ayu, bima] = [await arrive('Ayu Tanya', outside), await arrive('Bima Tanya', outside)]
  const { at, say } = await makeRoom(service, ayu.account, bima.account)
  await say('Jam berapa?')
  await Promise.all([ayu.page.goto(`${service.origin}/notifications`), bima.page.goto(service.origin + at)])
  // The empty list must be standing before the answer is written, so that the notice has to arrive
  // on an open page.
  await expect(ayu.page.getByText('Tidak ada notifikasi baru')).toBeVisible()
  await bima.page.getByRole('article').filter({ hasText: 'Jam berapa?' }).hover()
  await bima.page.getByRole('button', { name: 'Balas Pesan' }).click()
  // The keys go to whatever has the focus, so choosing to reply must have put it in the composer.
  await bima.page.keyboard.type('Pukul tujuh')
  await bima.page.keyboard.press('Enter')
  // A second page of the same account opens after the answer and stays on the list while the first
  // follows the notice.
  const inbox = await open(ayu.account, { at: '/notifications' })
  const noticeIn = (page: Page) => page.getByRole('button', { name: /Bima Tanya membalas pesan Anda di #cerita/ })
  await expect(noticeIn(inbox)).toBeVisible()
  await noticeIn(ayu.page).click()
  await expect(ayu.page.getByRole('article').filter({ hasText: 'Pukul tujuh' })).toBeInViewport()
  await service.ask(ayu.account, 'DELETE', `/v1/colony/channels/${at.split('/').at(-1)}`)
  // The second page is not reloaded, so the notice has to vanish there by itself.
  await expect(inbox.getByText('Tidak ada notifikasi baru')).toBeVisible()
})

test('a poll can be noted in the calendar before it is posted; a search and the pins show its words', async ({ arrive, service }) => {
  const [ayu, bima] = [await arrive('Ayu Pilih', outside), await service.account('Bima Pilih')]
  const { at } = await makeRoom(service, ayu.account, bima)
  const { page } = ayu
  await page.goto(service.origin + at)
  const composer = page.getByRole('textbox', { name: 'Kirim pesan ke #cerita' })
  // A text already begun in the composer, which the dialogs must leave as it is; this is checked
  // after the first one.
  await composer.fill('Sebentar')
  await page.getByRole('button', { name: /^Aksi Pesan/ }).click()
  await page.getByRole('menuitem', { name: 'Buat jajak pendapat' }).click()
  const poll = page.getByRole('dialog', { name: 'Buat Jajak Pendapat' })
  await poll.getByLabel('Pertanyaan').fill('Ke mana?')
  await poll.getByPlaceholder('Tulis jawaban').first().fill('Lawu')
  await poll.getByPlaceholder('Tulis jawaban').last().fill('Merbabu')
  await poll.getByRole('button', { name: 'Catat di kalender' }).click()
  const note = page.getByRole('dialog', { name: 'Catat di kalender' })
  // The note is filled in from the poll, with the question first and each answer on a line of its
  // own.
  await expect(note.getByLabel('Pesan')).toHaveValue('Ke mana?\nLawu\nMerbabu')
  await note.getByRole('button', { name: 'Catat di kalender' }).click()
  await expect(note).toBeHidden()
  // The events are asked of the service directly, so the check does not rest on what the page
  // claims to have saved.
  const events = async () => (await service.ask(ayu.account, 'GET', '/v1/community/calendar/events')).body
  expect(await events()).toContainEqual(expect.objectContaining({ description: 'Ke mana?\nLawu\nMerbabu' }))
  await expect(composer).toHaveValue('Sebentar')

  await page.getByRole('button', { name: /^Aksi Pesan/ }).click()
  await page.getByRole('menuitem', { name: 'Buat jajak pendapat' }).click()
  // Nothing is typed in again. The poll can be sent because its dialog still holds the question
  // and answers from before.
  await poll.getByRole('button', { name: 'Kirim', exact: true }).click()
  const row = page.getByRole('article').filter({ hasText: 'Ke mana?' })
  await row.hover()
  await page.getByRole('button', { name: 'Sematkan Pesan' }).click()
  await page.getByRole('button', { name: 'Pesan Tersemat' }).click()
  await expect(page.getByRole('dialog').getByRole('listitem')).toContainText('Ke mana?')
  await page.keyboard.press('Escape')
  // The word is one of the answers and is written in small letters, so the search has to look
  // beyond the question and ignore case.
  await page.getByPlaceholder('Cari di cerita').fill('merbabu')
  await expect(row).toBeVisible()
})
