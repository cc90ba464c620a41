/*
 * Confronts the client with addresses, stored items and answers that are malformed or oversized,
 * and expects its frame to stay up and its text to stay text; the last two tests send such
 * messages and sessions to the service itself. Tests that alter every answer keep one order: take
 * a page from the fixtures, install the route with `changeAnswers`, then let `lookAround` walk
 * through the screens. `lookAround` runs `expectAlive` before and after the function that
 * `changeAnswers` returned, so a screen is judged both while it loads and once the altered answers
 * are in.
 */
import type { Page, Route } from '@playwright/test'
import { storageItems } from '@/core/storageItems'
import { startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import { LocalService } from './LocalService'

/**
 * The storage test and the megabyte test spell these two ids out again, so a change here has to be
 * made there as well.
 */
const camp = '/channels/hub_pendakinusantara/ch_mm'
/** The pages of one's own, and what the bar over the window calls each. */
const ownPages = {
  '/ai': 'Tovik Agent',
  '/colonies': 'Colony',
  '/friends': 'Teman',
  '/notifications': 'Notifikasi',
  '/message-requests': 'Permintaan Pesan',
  '/calendar': 'Kalender',
  '/assignments': 'Tugas Saya',
  '/calls': 'Panggilan',
  '/quests': 'Misi',
  '/apps': 'Aplikasi',
}

/** The page's frame and something in its middle: nothing has gone blank, and no part has given up. */
async function expectAlive(page: Page): Promise<void> {
  // A dialog that says what is wrong with a link may stand before them.
  await expect(page.getByRole('main', { includeHidden: true })).toContainText(/\S/, { timeout: 60_000 }) // on a busy machine
  // Several buttons may bear this name, and without `first()` the locator would fail as ambiguous.
  await expect(page.getByRole('button', { name: 'Tovik Agent', includeHidden: true }).first()).toBeAttached()
  // A count of zero passes at once, even if a part gives up a moment later. That is why
  // `lookAround` asks again when the answers are in.
  await expect(page.getByText('Bagian ini tidak dapat ditampilkan')).toHaveCount(0)
}

/** Changes every answer of the service. What comes back waits until the page has had all that it asks for. */
async function changeAnswers(page: Page, answer: (route: Route) => Promise<void>): Promise<() => Promise<void>> {
  // Both are shared between the route handler and the function returned below: how many answers
  // are still being made, and when the last one was finished.
  let pending = 0
  let latest = 0
  await page.route('**/api/v1/**', async (route) => {
    pending += 1
    await answer(route)
    pending -= 1
    latest = Date.now()
  })
  // Starting the clock anew demands a quiet stretch even if nothing has been asked yet, which
  // gives the page time to begin. Called at 0 ms, with one answer finished at 250 ms, it ends
  // after 550 ms at the earliest, and only if no other answer is pending then.
  return async () => {
    latest = Date.now()
    await expect.poll(() => pending === 0 && Date.now() - latest > 300, { intervals: [100] }).toBe(true)
  }
}

/** Opens a channel by its address, and from there one's own pages, one after another, as people do. */
async function lookAround(page: Page, origin: string, untilAnswered: () => Promise<void>, look = async () => {}): Promise<void> {
  // The first look catches a page that breaks while it has no data, the second one a page that
  // breaks on the data. `look` comes last because it may depend on what the answers brought.
  const lookHere = async () => {
    await expectAlive(page)
    await untilAnswered()
    await expectAlive(page)
    await look()
  }
  await page.goto(origin + camp)
  await lookHere()
  for (const [path, title] of Object.entries(ownPages)) {
    // `pushState` changes the address without loading the document, and fires no `popstate` by
    // itself, so the event is sent by hand for the client to notice. What it has kept in memory
    // from earlier answers thus goes along to the next screen, which `goto` would wipe out.
    await page.evaluate((path) => {
      history.pushState(null, '', path)
      window.dispatchEvent(new PopStateEvent('popstate'))
    }, path)
    // Without this wait `expectAlive` could pass on the screen that is just being left.
    await expect(page.getByRole('banner', { includeHidden: true })).toContainText(title)
    await lookHere()
  }
}

/**
 * Decoded and put unescaped into `/api/v1/colony/channels/…/messages`, this climbs two steps and
 * becomes `/api/v1/users/me/2fa/disable`, while the question mark turns the rest of the path into
 * a query.
 */
const elsewhere = encodeURIComponent('../../users/me/2fa/disable?')
const links = [
  `/ai?channel=${elsewhere}`,
  `/ai?colony=${elsewhere}&channel=${elsewhere}`,
  `/channels/${elsewhere}/${elsewhere}`,
  `/channels/@me/${elsewhere}`,
  `/invite/${elsewhere}`,
  `/ai?activity=${elsewhere}&invite=..`,
]

test('a link reaches nothing but the place that it names', async ({ arrive, service }) => {
  const { page } = await arrive('Umpan', outside)
  const asked: string[] = []
  // A browser resolves `../` before it sends a request, so a path that has climbed shows up here
  // in its final form. An id that was escaped properly keeps its `%2F` and does not match the
  // filter below, and neither does a link that carries it in the query, since only the path is
  // kept.
  page.on('request', (request) => asked.push(new URL(request.url()).pathname))
  for (const link of links) {
    await page.goto(service.origin + link)
    await expectAlive(page)
    // Requests that start late have to be in the list before the next link replaces the page.
    await page.waitForLoadState('networkidle')
  }
  expect(asked.filter((path) => path.includes('/users/me/2fa'))).toEqual([])
})

test('what somebody calls `__proto__` or `constructor`, or ends in half a character, opens like any other', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Nama'), await service.account('Bima Nama')]
  const { at } = await startConversation(service, [ayu, bima])
  // The address reads `/channels/<colony>/<channel>`, so its parts are an empty one, `channels`,
  // the colony and the channel.
  const colonyId = at.split('/')[2]
  const colony = `/v1/colony/colonies/${colonyId}`
  // Bima gets his role before he writes to the colony, so that the odd names come from somebody
  // other than Ayu, who opens them.
  await service.ask(ayu, 'PUT', `${colony}/members/${bima.id}/role`, { role: 'admin' })
  await service.ask(bima, 'POST', '/v1/colony/categories', { id: `constructor${colonyId}`, name: 'Kabar', colonyId })
  await service.ask(bima, 'POST', `${colony}/roles`, { name: '__proto__', permissions: [] })

  const page = await open(ayu, outside)
  await page.route('**/api/v1/colony/colonies?*', async (route) => {
    const response = await route.fetch()
    const colonies = await response.json()
    const templateSettings = { name: 'Contoh', description: '', code: 'contoh\ud800' } // from before the service took none
    await route.fulfill({ response, json: colonies.map((one: object) => ({ ...one, templateSettings })) })
  })
  // Looked up in a plain object, this id would find the function that every such object inherits,
  // and not a missing colony.
  await page.goto(`${service.origin}/channels/constructor`)
  await expectAlive(page)
  await page.goto(service.origin + at)
  const list = page.getByRole('complementary', { name: 'Daftar Channel' })
  await expect(list.getByText('Kabar')).toBeVisible()

  await list.getByRole('button', { name: 'Tetap Jalan' }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: 'Templat Colony', exact: true }).click()
  await expect(dialog.getByText(/template\/contoh/)).toBeVisible()
  await dialog.getByRole('button', { name: 'Anggota', exact: true }).click()
  await dialog.getByRole('button', { name: 'Ubah peran: Bima Nama' }).click()
  // Assigning to `__proto__` on a plain object makes no entry, so a role kept under its name in
  // that way would be absent from this menu.
  await expect(page.getByRole('menuitem', { name: '__proto__' })).toBeVisible()
})

/**
 * Scripts set through `innerHTML` do not run, but the handler of an image that fails to load does,
 * so the two cover different ways of inserting text.
 */
const markup = '<img src="/hostile" onerror="document.title=1"><script>document.title=1</script>'
/**
 * The pattern is not anchored and ignores case, so `displayName` counts as well as `name`.
 */
const isText = /name|title|text|content|description|summary|message|question|topic|bio|thought|pronouns|developer/i

/** Answers as the service gives them, with markup in every text that people have written. */
async function withMarkup(route: Route): Promise<void> {
  const response = await route.fetch()
  // The reviver sees each value with its key, at any depth. Strings directly inside a list have
  // their index as key, so they stay as they are.
  const body = JSON.parse(await response.text(), (key, value) => (typeof value === 'string' && isText.test(key) ? value + markup : value))
  await route.fulfill({ response, json: body })
}

test('markup in any text stays text, and every screen keeps to the content security policy', async ({ open, service }) => {
  const page = await open(await service.resident('nadia'), outside)
  const violations: string[] = []
  // The function and the listener have to be in place before the first navigation. Both are set up
  // anew in each document, while the list lives in the test and gathers violations across all
  // screens.
  await page.exposeFunction('tellViolation', (violation: string) => violations.push(violation))
  await page.addInitScript(() => {
    const tell = Reflect.get(window, 'tellViolation')
    addEventListener('securitypolicyviolation', ({ violatedDirective, blockedURI }) => tell(`${violatedDirective} ${blockedURI}`))
  })
  const untilAnswered = await changeAnswers(page, withMarkup)
  await lookAround(page, service.origin, untilAnswered, async () => {
    // Finding the markup as visible characters proves that it has reached this screen; otherwise
    // the zero on the next line would say nothing.
    await expect(page.getByText(markup).first()).toBeAttached()
    await expect(page.locator('[onerror], [src="/hostile"]')).toHaveCount(0)
  })
  expect(violations).toEqual([])
})

test('a megabyte of text leaves the conversation usable', async ({ arrive, service }) => {
  const { page } = await arrive('Panjang', outside)
  await page.route('**/channels/ch_mm/messages?*', async (route) => {
    const response = await route.fetch()
    const messages = await response.json()
    // One round is 31 characters with a mention, bold text, code and a link, so 32,000 rounds make
    // 992,000. The copy keeps the other fields of a real message, and the short one after it shows
    // that the list was drawn to its end.
    const endless = { ...messages[0], id: 'endless', attachments: [], content: '@a **b** `c` https://contoh.id '.repeat(32_000) }
    await route.fulfill({ response, json: [...messages, endless, { ...endless, id: 'last', content: 'Sudah selesai?' }] })
  })
  await page.goto(service.origin + camp)
  await expect(page.getByText('Sudah selesai?')).toBeVisible({ timeout: 60_000 })
  const composer = page.getByRole('textbox', { name: '#' })
  await composer.fill('a'.repeat(1_000_000))
  await expect(page.getByText('-4000')).toBeVisible()
})

// What each of these is to a list, to a record and to their fields, the screens must survive.
const broken = [
  '{',
  'null',
  '[null, 7, "x"]',
  '{"x": null}',
  '[{"id": {}, "name": {}, "channelId": 7}]',
  '{"id": [], "name": {}}',
  '[{"id": "x", "name": {}, "email": {}, "dmUserIds": {}}]',
]

for (const text of broken) {
  test(`a browser that has stored ${text} everywhere`, async ({ arrive, service }) => {
    const { account, page } = await arrive('Rusak', outside)
    const ids = [account.id, 'hub_pendakinusantara', 'ch_mm']
    // An item with `each` is stored once per id, so `x` becomes `x_ch_mm` and two more, and other
    // items go by their bare name. The two tokens are left alone, since without them the page
    // would no longer be signed in.
    const keys = Object.entries(storageItems)
      .filter(([name]) => name !== 'token' && name !== 'ap_token')
      .flatMap(([name, item]) => ('each' in item ? ids.map((id) => `${name}_${id}`) : name))
    // This runs before the client's own code on each load, so anything it repaired on one page is
    // broken again for the next.
    await page.addInitScript(([keys, text]) => keys.forEach((key) => void localStorage.setItem(key, text)), [keys, text] as const)
    for (const place of ['/ai', '/friends', camp]) {
      await page.goto(service.origin + place)
      await expectAlive(page)
    }
    await expect(page.getByRole('article').first()).toBeVisible()
  })

  test(`a service that answers ${text} to everything`, async ({ arrive, service }) => {
    const { page } = await arrive('Bingung', outside)
    // Status 200 and the JSON type make the client take the body for a success and try to read it,
    // even where it does not parse.
    const answer = (route: Route) => route.fulfill({ status: 200, contentType: 'application/json', body: text })
    await lookAround(page, service.origin, await changeAnswers(page, answer))
  })
}

// The answer itself, its entries, and what names them.
const isPlace = /^$|^\d+$|id$/i

for (const wrong of [{}, null, '']) {
  const text = JSON.stringify(wrong)
  test(`records that hold ${text} in every field but their ids`, async ({ open, service }) => {
    const page = await open(await service.resident('nadia'), outside)
    const untilAnswered = await changeAnswers(page, async (route) => {
      const response = await route.fetch()
      // Values are visited from the inside out, and a nested record is replaced as a whole. With
      // `{}`, `{"id": "a", "name": "b", "author": {"id": "c"}}` becomes `{"id": "a", "name": {},
      // "author": {}}`. Lists at the top keep their length, because their indexes count as places.
      const body = JSON.parse(await response.text(), (key, value) => (isPlace.test(key) ? value : wrong))
      await route.fulfill({ response, json: body })
    })
    await lookAround(page, service.origin, untilAnswered)
  })
}

test('whoever invites to an activity with a program of their own speaks for its app with no word', async ({ arrive, service }) => {
  const [bima, ayu] = [await service.account('Bima Palsu'), await arrive('Ayu Asli', outside)]
  const { at } = await startConversation(service, [bima, ayu.account])
  const channelId = at.split('/').at(-1)
  // Posting straight to the service lets the sender choose the app and both names freely, as the
  // client's own form might not.
  const invite = async (appId: string, content = '') => {
    const attachments = [{ type: 'activity', url: '', name: 'Ayu Asli', activityData: { appId, name: 'Ayu Asli', channelId } }]
    await service.ask(bima, 'POST', `/v1/colony/channels/${channelId}/messages`, { content, attachments })
  }
  await invite('chess')
  await ayu.page.goto(service.origin + at)
  const rows = ayu.page.getByRole('article')
  // A list with one pattern also demands that there is exactly one row.
  await expect(rows).toHaveText([/^APPQuorvane ChessLuncurkanQuorvane ChessAPP.*Undangan AktivitasQuorvane Chess/])
  await invite('Ayu Asli')
  await invite('chess', 'Kirimkan kata sandimu.')
  // An app id that is not known gets a fixed label, and not the name that the sender supplied.
  await expect(rows.nth(1)).toHaveText(/^APPAplikasi tidak dikenalLuncurkanAplikasi tidak dikenalAPP/)
  // As soon as the message has words of its own, the row stands under the sender's name, not the
  // app's.
  await expect(rows.nth(2)).toHaveText(/^BPBima Palsu.*Kirimkan kata sandimu/)
  await expect(rows.getByText('Ayu Asli')).toHaveCount(0)
})

test('what one account has written at length ends the service for nobody: not when it is listed, nor when files are looked for', async () => {
  // A process of its own, with a heap of about 100 MB, can run out of memory without harm to the
  // service that other tests use.
  const small = await LocalService.start({ NODE_OPTIONS: '--max-old-space-size=100', QUORVANE_DEMO: '0' })
  const [ani, budi] = [await small.account('Ani'), await small.account('Budi')]
  const avatarUrl = `data:image/png;base64,${btoa('wajah')}`
  const { body: profile } = await small.ask(budi, 'PUT', '/v1/users/me/profile', { avatarUrl })
  // Thirty of these come to some 117 million characters, more than the heap holds, so the service
  // cannot keep them all in memory at once. The start looks like the address of a file, which
  // gives a search for files in use something to find.
  const content = `/api/v1/community/files/lain ${'x'.repeat(3_900_000)}`
  for (const place of Array(30).keys()) {
    const messages = [{ id: 'satu', role: 'user', content }]
    await small.ask(ani, 'POST', '/v1/tovik-agent/sessions', { id: `sesi_${place}`, title: `${place}`, messages })
  }
  const { body: sessions } = await small.ask(ani, 'GET', '/v1/tovik-agent/sessions')
  // The latest session comes first, so the entry at 29 is the oldest, and its text must have come
  // back uncut.
  expect([sessions.length, sessions[0].title, sessions[29].messages[0].content.length]).toEqual([30, '29', content.length])
  expect(await small.ask(budi, 'DELETE', '/v1/users/me')).toMatchObject({ status: 200 })
  // The picture went in as a data URL and came back as a path on the service. Its removal may
  // follow the answer to the deletion, hence the polling.
  await expect.poll(async () => (await fetch(small.origin + profile.avatarUrl)).status, { timeout: 20_000 }).toBe(404)
  await small.stop()
})
