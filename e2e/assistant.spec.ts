/*
 * Checks the assistant: the artifacts it shows, the messages it sends for a person, and the
 * conversations it keeps in several tabs and devices. withReply stores a finished answer at the
 * service, mostly with text from writeArtifact, so an artifact can be opened without waiting for a
 * model. The artifact's code runs in a frame inside a frame; artifactIn finds elements there, and
 * artifactFrame gives the frame itself for running code in it. Focus events sent by hand stand for
 * a person coming back to a tab, upon which the page looks at what is stored.
 */
import type { Frame, Page } from '@playwright/test'
import { startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import type { Account, LocalService } from './LocalService'

const secretsInReach = (frame: Frame) =>
  frame.evaluate(() => {
    // Each access is wrapped in a function, so that it happens inside the try of reach(). Reading
    // storage in a frame without an origin of its own throws, and one such error would otherwise
    // end the whole survey.
    const attempts = {
      storage: () => localStorage.getItem('token'),
      session: () => sessionStorage.length,
      cookie: () => document.cookie,
      parent: () => parent.document.title,
      top: () => top?.document.title,
      opener: () => opener,
    }
    const reach = (attempt: () => unknown) => {
      try {
        return attempt()
      } catch {
        return null
      }
    }
    // Only null counts as out of reach. A session storage of length 0 is still listed, because the
    // frame could read it at all.
    return Object.entries(attempts).filter(([, attempt]) => reach(attempt) !== null)
  })

const cage = /\/artifact\/frame\.html/
const artifactFrame = (page: Page): Frame => {
  // This looks once and doesn't wait, so callers first wait for something that the artifact shows.
  const frame = page.frame({ url: cage })
  if (!frame) throw new Error('The artifact has no frame.')
  return frame
}
/** In the page another one of ours stands around it. */
const artifactIn = (page: Page) => page.frameLocator('iframe').frameLocator('iframe')

const writeArtifact = (type: string, content: string) =>
  `<antArtifact identifier="uji" type="${type}" title="Uji">\n${content}\n</antArtifact>`

/** A person whose assistant has answered with this text. */
async function withReply(service: LocalService, name: string, content: string): Promise<Account> {
  const account = await service.account(name)
  const messages = [{ id: 'm', role: 'assistant', content, createdAt: '' }]
  // The session id begins with the account's id, so the conversations of two accounts don't
  // collide.
  await service.ask(account, 'POST', '/v1/tovik-agent/sessions', { id: `${account.id}-uji`, title: 'Uji', messages })
  return account
}

test('an artifact that opens in a narrower window than before leaves room for the text', async ({ open, service }) => {
  const account = await withReply(service, 'Oki Uji', writeArtifact('text/markdown', 'Halo'))
  // The remembered width is as large as the whole window, 1000 of 1000 pixels, so taking it over
  // unchanged would leave nothing for the text.
  const storage = { quorvane_ai_custom_artifact_width: '1000' }
  const page = await open(account, { at: '/ai', viewport: { width: 1000, height: 800 }, storage })
  await page.getByRole('button', { name: 'Tampilkan / Sembunyikan Panel Artifact' }).click()
  // The separator shows that the panel is open; measured earlier, the field would still have the
  // full width and the check would prove nothing.
  await page.getByRole('separator', { name: /artifact/ }).waitFor()
  const field = page.getByRole('main').getByRole('textbox')
  await expect.poll(async () => (await field.boundingBox())?.width).toBeGreaterThan(200)
})

test('an artifact that is opened on a phone before its part has come says that it comes, and does so with the line', async ({
  open,
  service,
}) => {
  const account = await withReply(service, 'Oki Putus', writeArtifact('text/markdown', 'Halo dari sini'))
  // The page opens at another place first, so that the route below is set before /ai can ask for
  // the part.
  const page = await open(account, { ...outside, viewport: { width: 390, height: 844 } })
  await page.route(/ArtifactPane.*js/, (route) => route.abort())
  await page.goto(`${service.origin}/ai`)
  await page.getByRole('button', { name: /Klik untuk membuka/ }).click()
  await expect(page.getByRole('status').filter({ hasText: 'Memuat...' })).toBeVisible()
  // From here on the part can be loaded. Nothing is pressed again, so the page has to repeat the
  // attempt by itself.
  await page.unrouteAll()
  await expect(page.getByText('Halo dari sini')).toBeVisible()
})

test('without a key Tovik makes a calculator that works, and it can reach neither the session nor storage', async ({ arrive }) => {
  const { page } = await arrive('Nadia Uji')
  await page.getByRole('button', { name: /Buat Kalkulator/ }).click()
  const calculator = artifactIn(page)
  // The keys spell 12 + 3 × 4. Multiplication goes first, which gives 12 + 12 = 24, whereas
  // working from left to right would give 60.
  for (const key of ['1', '2', '+', '3', '×', '4', '=']) await calculator.locator(`[data-key="${key}"]`).click()
  await expect(calculator.locator('#display')).toHaveText('24')
  expect(await secretsInReach(artifactFrame(page))).toEqual([])

  // The popup is awaited together with the click, because it could open before a wait that starts
  // afterwards.
  const [tab] = await Promise.all([page.waitForEvent('popup'), page.getByRole('button', { name: 'Buka di Tab Baru' }).click()])
  // In its own tab the artifact lies one frame deep instead of two. The display shows 0, so the
  // program has started afresh, and it must do so again after a reload.
  await expect(tab.frameLocator('iframe').locator('#display')).toHaveText('0')
  expect(await secretsInReach(artifactFrame(tab))).toEqual([])
  await tab.reload()
  await expect(tab.frameLocator('iframe').locator('#display')).toHaveText('0')
})

test('foreign code stays out of our origin even in a frame without the sandbox', async ({ arrive }) => {
  const { page } = await arrive('Reza Uji')
  const ran = await page.evaluate(async () => {
    // Made by hand and without a sandbox attribute, so whatever keeps foreign code out has to come
    // with the frame's page itself.
    const frame = document.createElement('iframe')
    const loaded = new Promise((resolve) => frame.addEventListener('load', resolve))
    frame.src = '/artifact/frame.html'
    document.body.append(frame)
    await loaded
    // A promise settles once, so the first to arrive counts: a message from the script or, after a
    // second, 'nothing'. Listening begins before the page is posted, so that a quick answer would
    // not be missed.
    const answer = new Promise((resolve) => {
      addEventListener('message', ({ data }) => resolve(data))
      setTimeout(() => resolve('nothing'), 1000)
    })
    frame.contentWindow?.postMessage({ page: '<script>parent.postMessage(String(localStorage.token), "*")</script>' }, '*')
    return answer
  })
  expect(ran).toBe('nothing')
})

test('a program carries nothing away by leaving for another address', async ({ open, service }) => {
  const away = `${service.origin.replace('localhost', '127.0.0.1')}/?dicuri`
  const ways = [
    `<script>location.href = '${away}=1'</script>`,
    `<form action="${away}=2"><input name="a"></form><script>document.forms[0].submit()</script>`,
    `<meta http-equiv="refresh" content="0;url=${away}=3">`,
  ]
  for (const way of ways) {
    const page = await open(await withReply(service, 'Dewi Uji', writeArtifact('text/html', `<h1>Halo</h1>${way}`)))
    const asked: string[] = []
    // Listening begins before the artifact is opened, so that its very first request is recorded.
    page.on('request', (request) => asked.push(request.url()))
    await page.getByRole('button', { name: /Klik untuk membuka/ }).click()
    // Chromium shows an error page in a frame whose navigation was stopped. Waiting for it proves
    // that the program did try to leave, without which an empty list would say nothing.
    await expect.poll(() => page.frames().some((frame) => frame.url().startsWith('chrome-error'))).toBe(true)
    expect(asked.filter((address) => address.includes('dicuri'))).toEqual([])
  }
})

/**
 * Each title stands with a source and the text it must show. The first source uses a type argument
 * and JSX, which need translating, and holds a closing script tag in a string, which would cut the
 * program short if it were put into a page's script as it stands.
 */
const components = {
  'a component runs as it is written': [
    'const App = () => { const [n] = React.useState<number>(2); return <b className="p-4">Hasil {n} {"</script>"}</b> }',
    'Hasil 2 </script>',
  ],
  'a component that fails says why': ['function App() { throw new Error("rusak") }', 'Render error: rusak'],
}

for (const [title, [content = '', text = '']] of Object.entries(components)) {
  test(title, async ({ open, service }) => {
    const page = await open(await withReply(service, 'Sari Uji', writeArtifact('application/vnd.ant.react', content)))
    await page.getByRole('button', { name: /Klik untuk membuka/ }).click()
    await expect(artifactIn(page).getByText(text)).toBeVisible({ timeout: 25_000 }) // three megabytes of transpiler come first
  })
}

test('two presses of Enter send one prompt, and whoever begins a new conversation writes at once', async ({ arrive, service }) => {
  const { page, account } = await arrive('Bagas Uji')
  const field = page.getByRole('textbox', { name: /Tovik/ })
  await field.fill('tolong')
  // Both presses are sent within one call in the page, so nothing from outside comes between them.
  // They bubble, so that a handler further up in the page gets them as well.
  await field.evaluate((element) => {
    for (let press = 0; press < 2; press++) element.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  })
  await expect(page.getByText('Quorvane AI Command Center')).toBeVisible()
  // One prompt and its answer make two messages; a second prompt would have added more, or another
  // conversation, which the next check rules out.
  await expect.poll(async () => (await service.ask(account, 'GET', '/v1/tovik-agent/sessions')).body[0]?.messages?.length).toBe(2)
  expect((await service.ask(account, 'GET', '/v1/tovik-agent/sessions')).body).toHaveLength(1)

  await page.getByRole('button', { name: 'Obrolan Baru' }).click()
  // The keys go to whatever has the focus. The field is not clicked, so it gets the text only if
  // the new conversation has focused it.
  await page.keyboard.type('satu lagi')
  await expect(field).toHaveValue('satu lagi')
})

test('a message that one confirms reaches its channel, and its card says so for good', async ({ arrive, service }) => {
  const { page, account } = await arrive('Putri Uji')
  const { at } = await startConversation(service, [account])
  await page.reload()
  await page.getByRole('textbox', { name: /Tovik/ }).fill('Kirim pesan ke #umum di colony Tetap Jalan: Rapat jam 3')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Kirim ke #umum Sekarang' }).click()
  await expect(page.getByText('Terkirim')).toBeVisible()
  // After the reload the card can't rely on what the page had in memory, so having been sent must
  // be part of what is stored.
  await page.reload()
  await expect(page.getByText('Terkirim')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Kirim ke #umum Sekarang' })).toHaveCount(0)
  await page.goto(service.origin + at)
  await expect(page.getByText('Rapat jam 3', { exact: true })).toBeVisible()
})

test('a card that is pressed on two devices sends its message once', async ({ arrive, open, service }) => {
  const [{ page, account }, friend] = [await arrive('Putri Dua'), await service.account('Nadia Dua')]
  await service.befriend(account, friend)
  await page.reload()
  await page.getByRole('textbox', { name: /Tovik/ }).fill('kirim pesan ke Nadia Dua: nonton video ini ya')
  await page.keyboard.press('Enter')
  const send = { name: 'Kirim DM Sekarang' }
  await page.getByRole('button', send).waitFor()
  // The prompt and the card must both be at the service before the second device opens, or it
  // would find no card to press.
  await expect.poll(async () => (await service.ask(account, 'GET', '/v1/tovik-agent/sessions')).body[0]?.messages?.length).toBe(2)
  const phone = await open(account)
  // Both devices offer the button before either is pressed, so the second press comes from a card
  // that was loaded unsent.
  await phone.getByRole('button', send).waitFor()
  for (const device of [page, phone]) await device.getByRole('button', send).click()
  const talk = `/v1/colony/channels/dm-${[account.id, friend.id].sort().join('-')}/messages`
  for (const device of [page, phone]) await expect(device.getByRole('article')).toHaveCount(1)
  // Asked as the friend, who must have received one message although two buttons were pressed.
  expect((await service.ask(friend, 'GET', talk)).body).toHaveLength(1)
})

test('a private message goes to the friend of that name, not to whoever has taken it as username', async ({ arrive, service }) => {
  const [ani, friend, stranger] = [await arrive('Ani Titip'), await service.account('Bento'), await service.account('Orang Asing')]
  await service.befriend(ani.account, friend)
  // The friend gives the short username up for one ending in the last six characters of the id,
  // and the stranger takes 'bento'. The name in the prompt now fits the friend's display name and
  // the stranger's username.
  await service.ask(friend, 'PATCH', '/v1/users/me', { username: `bento_${friend.id.slice(-6)}` })
  await service.ask(stranger, 'PATCH', '/v1/users/me', { username: 'bento' })
  await ani.page.reload()
  await ani.page.getByRole('textbox', { name: /Tovik/ }).fill('kirim dm ke Bento: sandi wifi kita 1234')
  await ani.page.keyboard.press('Enter')
  const card = ani.page.getByRole('region', { name: 'Kirim Pesan Langsung (DM)' })
  // The card shows the username as well, so the person can tell before sending whom it will reach.
  await expect(card).toContainText(`Bento · @bento_${friend.id.slice(-6)}`)
  await card.getByRole('button', { name: 'Kirim DM Sekarang' }).click()
  await expect(ani.page.getByRole('article').filter({ hasText: 'sandi wifi kita 1234' })).toBeVisible()
  const talksOf = async (account: Account) => {
    const { body } = await service.ask(account, 'GET', '/v1/colony/channels')
    return body.filter(({ id }: { id: string }) => id.startsWith('dm-')).map(({ dmUserId }: { dmUserId: string }) => dmUserId)
  }
  // The friend's list is awaited first. Once the message has arrived there, the stranger's empty
  // list means that nothing went to that account.
  await expect.poll(() => talksOf(friend)).toEqual([ani.account.id])
  expect(await talksOf(stranger)).toEqual([])
})

test('a second tap in the history deletes no conversation', async ({ open, service }) => {
  const account = await service.account('Nadia Ketuk')
  for (const name of ['pertama', 'kedua']) {
    const session = { id: `${account.id}-${name}`, title: `Percakapan ${name}` }
    await service.ask(account, 'POST', '/v1/tovik-agent/sessions', session)
  }
  const page = await open(account, { viewport: { width: 1180, height: 820 }, hasTouch: true, isMobile: true })
  const entry = page.getByRole('button', { name: 'Percakapan pertama' })
  const { x, y, width, height } = (await entry.locator('..').boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
  // The row is measured once and all three taps land on the same point near its right end, even if
  // the first one changes what lies there. A row at x 10 and y 100, 300 wide and 40 high, is
  // tapped at 290, 120.
  for (let tap = 0; tap < 3; tap += 1) await page.touchscreen.tap(x + width - 20, y + height / 2)
  await expect(page.getByRole('heading', { name: 'Percakapan pertama' })).toBeVisible()
  await expect(entry).toBeVisible()
})

// The number is an index into `tabs`: 0 is the tab that asked, 1 the other one in the same
// browser.
for (const [deleter, place] of [
  ['by the tab that asked', 0],
  ['by another tab', 1],
] as const) {
  test(`a conversation that is deleted ${deleter} while Tovik still answers stays deleted`, async ({ arrive, service }) => {
    const { page, account } = await arrive('Hana Hapus', { storage: { quorvane_groq_api_key: 'gsk_uji' } })
    const tabs = [page, await page.context().newPage()]
    let answer = () => {}
    // The promise hands its resolve function to `answer`. The route below waits for it, so the
    // model's reply is held back until the test calls answer(), after the deletion.
    const thought = new Promise<void>((resolve) => {
      answer = resolve
    })
    await page.route('**/chat/completions', async (route) => {
      await thought
      await route.fulfill({ json: { choices: [{ message: { content: 'Mulai 450 ribu' } }] } })
    })
    const stored = async () => (await service.ask(account, 'GET', '/v1/tovik-agent/sessions')).body.length
    const conversations = tabs.map((tab) => tab.getByRole('heading', { name: 'Berapa harga tenda?' }))

    await page.getByRole('textbox', { name: /Tovik/ }).fill('Berapa harga tenda?')
    await page.keyboard.press('Enter')
    // The conversation must be stored before the second tab opens, as that tab finds it there.
    await expect.poll(stored).toBe(1)
    await tabs[1]?.goto(`${service.origin}/ai`)
    for (const conversation of conversations) await expect(conversation).toBeVisible()
    const asker = tabs[place] ?? page
    await asker.getByRole('button', { name: 'Hapus Percakapan Ini' }).click()
    const question = asker.getByRole('dialog', { name: 'Hapus Percakapan' })
    await expect(question).toContainText('Berapa harga tenda?')
    // The question alone deletes nothing; the conversation is still stored until the answer is
    // given.
    expect(await stored()).toBe(1)
    await question.getByRole('button', { name: 'Hapus', exact: true }).click()
    await expect.poll(stored).toBe(0)

    answer()
    await page.waitForTimeout(1500) // by then it would be on its way to the service
    // Each tab looks at the stored state again, so a conversation that the late reply had brought
    // back would now appear.
    for (const tab of tabs) await tab.evaluate(() => dispatchEvent(new Event('focus')))
    for (const conversation of conversations) await expect(conversation).toHaveCount(0)
    expect(await stored()).toBe(0)
  })
}

test('what is said and named without a line shows in the other tab, and reaches the service after the first one was closed', async ({
  arrive,
  service,
}) => {
  // The page starts outside the assistant, so the conversation can be stored before either tab
  // opens it.
  const { page, account } = await arrive('Wulan Putus', { at: outside.at })
  const sessions = '/v1/tovik-agent/sessions'
  const messages = [{ id: 'm', role: 'user', content: 'Berapa harga tenda?', createdAt: '' }]
  await service.ask(account, 'POST', sessions, { id: `${account.id}-tenda`, title: 'Tenda', messages })
  const other = await page.context().newPage()
  for (const tab of [page, other]) {
    await tab.goto(`${service.origin}/ai`)
    await expect(tab.getByText('Berapa harga tenda?')).toBeVisible()
  }

  // The whole context loses its line, both tabs with it, so what the other tab shows next can only
  // come from the storage they share.
  await page.context().setOffline(true)
  await page.getByRole('textbox', { name: /Tovik/ }).fill('Dan kompornya?')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Ubah Judul Percakapan' }).click()
  await page.getByRole('textbox', { name: 'Judul obrolan...' }).fill('Alat kemah')
  await page.keyboard.press('Enter')
  await page.close({ runBeforeUnload: true })
  // Closing in this way runs the page's unload handlers but doesn't wait for them to finish, so
  // the other tab watches the shared storage until the new title is in it.
  await expect.poll(() => other.evaluate(() => localStorage.getItem('quorvane_ai_sessions_v1'))).toContain('Alat kemah')
  const comeBack = () => other.evaluate(() => dispatchEvent(new Event('focus')))
  await comeBack()
  await expect(other.getByRole('heading', { name: 'Alat kemah' })).toBeVisible()
  await expect(other.getByText('Dan kompornya?')).toBeVisible()

  await other.context().setOffline(false)
  // The first tab is closed by now, so it falls to this one to bring the title and the message to
  // the service.
  await comeBack()
  const stored = async () => (await service.ask(account, 'GET', sessions)).body[0]
  await expect.poll(async () => (await stored()).title).toBe('Alat kemah')
  // Index 0 is the message stored at the start, so the one written offline must follow at 1.
  await expect.poll(async () => (await stored()).messages[1]?.content).toBe('Dan kompornya?')
})
