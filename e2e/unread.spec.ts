/*
 * End-to-end tests of what counts as new in a chat: the mark at a channel or button, the line
 * labelled "BARU" above the first new message, and the count the service keeps for an account. One
 * account writes straight to the service while the other's page is somewhere else, hidden,
 * covered, offline or scrolled away, and a test then compares what the page shows with the
 * service's number. Messages are mostly written by request rather than through a page, so the
 * writer's browser plays no part in the timing. Before a message is meant to stand out as new,
 * earlier ones are usually read first, since leftovers would change both the count and the place
 * of the line.
 */
import type { Page, Route, WebSocketRoute } from '@playwright/test'
import { bar, enter, startRoom } from './calling'
import { write } from './conversation'
import { expect, outside, test } from './fixtures'
import type { Account, LocalService } from './LocalService'

/** A colony of two with "umum" and "kabar", in which one of them writes while the other is elsewhere. */
async function found(service: LocalService, [reader, writer]: [Account, Account]) {
  // The writer creates the colony, and the answer carries the invite code with which the reader
  // joins. The order matters: without the colony there is neither a code to join with nor an id
  // for the channels.
  const { body: colony } = await service.ask(writer, 'POST', '/v1/colony/colonies', { name: 'Warung Kopi', isPublic: true })
  await service.ask(reader, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  const make = async (name: string): Promise<string> =>
    (await service.ask(writer, 'POST', '/v1/colony/channels', { name, type: 'text', colonyId: colony.id })).body.id
  // The awaits inside the array run one after the other, so "umum" exists before "kabar" is asked
  // for.
  const [lounge, news] = [await make('umum'), await make('kabar')]
  // The two values differ in kind: lounge is a full address for page.goto, news a bare channel id
  // for requests. Tests that need the id of "umum" cut it off the end of the address with
  // split('/').at(-1).
  return { lounge: `${service.origin}/channels/${colony.id}/${lounge}`, news }
}

/**
 * Gives back the id of the new message, which remove needs later. The request is awaited to its
 * answer, so messages written in sequence are stored in that sequence.
 */
const writeIn = async (service: LocalService, writer: Account, channelId: string, content: string): Promise<string> =>
  (await service.ask(writer, 'POST', `/v1/colony/channels/${channelId}/messages`, { content })).body.id

const remove = (service: LocalService, writer: Account, messageId: string) =>
  service.ask(writer, 'DELETE', `/v1/colony/messages/${messageId}`)

/**
 * Asks the service as the reader instead of looking at the page, so it shows whether reading has
 * really been reported. A channel that is not in the reader's list makes this throw rather than
 * give 0.
 */
const unreadIn = async (service: LocalService, reader: Account, channelId: string): Promise<number> =>
  (await service.ask(reader, 'GET', '/v1/colony/channels')).body.find(({ id }: { id: string }) => id === channelId).unreadCount

/**
 * The search is limited to the channel list, because a button elsewhere on the page may carry the
 * channel's name too.
 */
const row = (page: Page, name: string) => page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name })
const mark = (page: Page, name: string) => row(page, name).getByRole('img', { name: 'Belum dibaca' })
/** What stands right below the line above the new messages. */
const firstNew = (page: Page) =>
  page
    .getByRole('listitem')
    .filter({ has: page.getByText('BARU', { exact: true }) })
    .getByRole('article')

/** As when somebody looks at another tab, and comes back. */
const turn = (page: Page, to: 'away' | 'back') =>
  page.evaluate((isHidden) => {
    // Puts an own property on the document that covers the browser's read-only getter. It must be
    // configurable, or the next turn with the other value would throw. It is set before the events
    // go out, so that listeners already read the new state.
    Object.defineProperty(document, 'hidden', { value: isHidden, configurable: true })
    // Changing the property fires nothing by itself, so the events a browser would send are sent
    // by hand: visibilitychange at the document, then blur or focus at the window.
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }))
    window.dispatchEvent(new Event(isHidden ? 'blur' : 'focus'))
  }, to === 'away')

test('what is written beside a call stays new until its chat is open, also while cinema mode covers it', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Baru', outside), arrive('Budi Baru', outside)])
  const room = await startRoom(service, 'voice', [budi.account, ani.account])
  // Covers the imported write inside this test: this one goes to the service as Budi and needs no
  // page.
  const write = (content: string) => writeIn(service, budi.account, room.id, content)
  await write('Sudah lama dibaca')
  // Brings Ani's count to zero before she enters, so that the single message written next gives
  // exactly 1 below.
  await service.ask(ani.account, 'POST', `/v1/colony/channels/${room.id}/read`, {})
  await enter([ani], service.origin + room.at)
  const { page } = ani
  // The pattern fits both names of the button, so one locator follows it from closed to open. The
  // checks on the accessible name compare the whole text, so plain "Buka Obrolan Suara" also
  // proves that nothing is marked yet.
  const chat = page.getByRole('button', { name: /^(Buka Obrolan|Sembunyikan Obrolan)/ })
  await expect(chat).toHaveAccessibleName('Buka Obrolan Suara')

  await write('Kamu dengar aku?')
  await expect(chat).toHaveAccessibleName('Buka Obrolan Suara: Belum dibaca')
  expect(await unreadIn(service, ani.account, room.id)).toBe(1)
  await chat.click()
  await expect(firstNew(page)).toContainText('Kamu dengar aku?')
  await expect(chat).toHaveAccessibleName('Sembunyikan Obrolan')
  await expect.poll(() => unreadIn(service, ani.account, room.id)).toBe(0)

  await bar(page).getByRole('button', { name: 'Mulai Aktivitas' }).click()
  await page.getByRole('button', { name: /Chess/ }).last().click()
  await page.getByRole('button', { name: 'Mode Sinematik' }).click()
  await write('Giliranmu')
  // That something does not happen cannot be polled for: a check for 1 would pass at once, even if
  // the page reported the message as read a moment later. The pause gives such a report time to
  // arrive.
  await page.waitForTimeout(1500)
  expect(await unreadIn(service, ani.account, room.id)).toBe(1)
  await page.keyboard.press('Escape')
  await expect(firstNew(page)).toContainText('Giliranmu')
  await expect.poll(() => unreadIn(service, ani.account, room.id)).toBe(0)
})

test('a deleted message takes its mark along, and the line stays above what is new', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Hapus', outside), arrive('Budi Hapus', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  const { page } = ani
  const write = (content: string) => writeIn(service, budi.account, news, content)
  const old = await write('Lama')
  await write('Lama juga')
  // Both messages so far are read now, so the next one is the sole new one and deleting it has to
  // take the mark away.
  await service.ask(ani.account, 'POST', `/v1/colony/channels/${news}/read`, {})
  const early = await write('Ditulis sebelum Ani datang')
  await page.goto(lounge)
  await expect(mark(page, 'kabar')).toBeVisible()
  await page.waitForLoadState('networkidle') // the lists are asked for once more after the start
  await remove(service, budi.account, early)
  await expect(mark(page, 'kabar')).toHaveCount(0)

  const ids = [await write('Satu'), await write('Dua'), await write('Tiga')]
  await writeIn(service, ani.account, news, 'Dari ponselku') // is none of the new ones
  await expect(mark(page, 'kabar')).toBeVisible()
  // One deleted message was read long ago, the other is the first of three new ones. "Dua" and
  // "Tiga" are still unread, so the mark has to outlast both deletions.
  await remove(service, budi.account, old)
  await remove(service, budi.account, ids[0] ?? '')
  // The mark is visible already, so the check after this would pass immediately. Waiting first
  // lets a mark that goes wrongly disappear.
  await page.waitForTimeout(1500)
  await expect(mark(page, 'kabar')).toBeVisible()
  await row(page, 'kabar').click()
  await expect(firstNew(page)).toContainText('Dua')
  // Now the channel is open and the line is drawn. Deleting the message right below it must hand
  // the line on to "Tiga", and deleting that one too leaves nothing new, so the line itself has to
  // go.
  await remove(service, budi.account, ids[1] ?? '')
  await expect(page.getByText('Dua', { exact: true })).toHaveCount(0)
  await expect(firstNew(page)).toContainText('Tiga')
  await remove(service, budi.account, ids[2] ?? '')
  await expect(page.getByText('Tiga', { exact: true })).toHaveCount(0)
  await expect(page.getByText('BARU', { exact: true })).toHaveCount(0)
})

test('what was read in one window is read in the other, too, when one comes back to it', async ({ arrive, open, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Jendela', outside), arrive('Budi Jendela', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  // A second page for the same account, so both windows share one reading state at the service but
  // each keeps its own view of it.
  const other = await open(ani.account, outside)
  for (const page of [ani.page, other]) await page.goto(lounge)
  for (const page of [ani.page, other]) await expect(row(page, 'kabar')).toBeVisible()
  await writeIn(service, budi.account, news, 'Kopi sudah siap')
  for (const page of [ani.page, other]) await expect(mark(page, 'kabar')).toBeVisible()
  await row(ani.page, 'kabar').click()
  // The service must know of the reading before the other window comes back; otherwise that window
  // could fetch the old count and keep its mark.
  await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)
  // This window was not turned away before. Sending the events of a return is enough to make it
  // look again.
  await turn(other, 'back')
  await expect(mark(other, 'kabar')).toHaveCount(0)
})

test('what comes while one looks at another tab stands below a line when one is back', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Pergi', outside), arrive('Budi Pergi', outside)])
  const { lounge } = await found(service, [ani.account, budi.account])
  const channelId = lounge.split('/').at(-1) ?? ''
  const write = (content: string) => writeIn(service, budi.account, channelId, content)
  const { page } = ani
  await write('Pagi')
  const lines: WebSocketRoute[] = []
  // Routing has to be set up before the page loads, as it catches just the sockets opened
  // afterwards. With connectToServer and no handlers messages pass both ways untouched; the list
  // is kept so the test can cut the connections later.
  await page.routeWebSocket(/./, (line) => {
    line.connectToServer()
    lines.push(line)
  })
  await page.goto(lounge)
  await expect(page.getByText('Pagi', { exact: true })).toBeVisible()
  // The first message must be read before the rounds start, or the line would belong above "Pagi"
  // instead of above the message under test.
  await expect.poll(() => unreadIn(service, ani.account, channelId)).toBe(0)
  await page.waitForLoadState('networkidle')

  // Three rounds of leaving, receiving and returning. Each has to move the line down to its own
  // message, and each ends with the count at 0 so that the next starts from a read channel.
  for (const text of ['Siang', 'Sore', 'Petang']) {
    await turn(page, 'away')
    if (text === 'Petang') await Promise.all(lines.map((line) => line.close())) // as on a phone that sleeps
    await write(text)
    // In the last round the connections are closed before the message is written, so the page is
    // not expected to show it until Ani is back. In the other two it appears while the page is
    // hidden.
    if (text !== 'Petang') await expect(page.getByText(text, { exact: true })).toBeVisible()
    await turn(page, 'back')
    await expect(firstNew(page)).toContainText(text)
    await expect.poll(() => unreadIn(service, ani.account, channelId)).toBe(0)
  }

  // Ani's message is typed while offline and leaves after she has turned away, when Budi's is
  // already stored. Sending it late must not pass for having read his, so the line still belongs
  // above "Sebentar lagi".
  await page.context().setOffline(true)
  await page.getByRole('textbox', { name: '#umum' }).fill('Sudah sampai?')
  await page.keyboard.press('Enter')
  await turn(page, 'away')
  await write('Sebentar lagi')
  await page.context().setOffline(false) // what goes out now was written before one went away
  await expect(page.getByTitle('Belum terkirim')).toHaveCount(0)
  await turn(page, 'back')
  await expect(firstNew(page)).toContainText('Sebentar lagi')
  await expect.poll(() => unreadIn(service, ani.account, channelId)).toBe(0)

  // "Malam" arrives while Ani is looking, so it is not new. Going away and coming back with
  // nothing in between must leave the line where it was.
  await write('Malam')
  await expect(page.getByText('Malam', { exact: true })).toBeVisible()
  await turn(page, 'away')
  await turn(page, 'back')
  await expect(firstNew(page)).toContainText('Sebentar lagi')

  // Reading elsewhere moves the start of what is new: "Besok jadi?" is covered by the read
  // request, so two messages remain. The first of them is deleted before Ani returns, which leaves
  // "Jam tujuh?" as the one below the line.
  await turn(page, 'away')
  await write('Besok jadi?')
  await writeIn(service, ani.account, channelId, 'Jadi, dari ponselku')
  await service.ask(ani.account, 'POST', `/v1/colony/channels/${channelId}/read`, {}) // whoever answers there has read there
  const late = [await write('Jam berapa?'), await write('Jam tujuh?')]
  await expect(page.getByText('Jam tujuh?', { exact: true })).toBeVisible()
  await remove(service, budi.account, late[0] ?? '')
  await expect(page.getByText('Jam berapa?', { exact: true })).toHaveCount(0)
  await turn(page, 'back')
  await expect(firstNew(page)).toContainText('Jam tujuh?')
})

test('what came while the line was dead unnoticed is new, at its channel and below the line', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Terowongan', outside), arrive('Budi Terowongan', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  const channelId = lounge.split('/').at(-1) ?? ''
  const { page } = ani
  await writeIn(service, budi.account, channelId, 'Sudah dibaca')
  const lines: WebSocketRoute[] = []
  let isDead = false
  await page.routeWebSocket(/./, (line) => {
    const server = line.connectToServer()
    // Once a handler is set on the server side, messages no longer reach the page by themselves
    // and have to be passed on here. While isDead holds they are dropped, yet the socket stays
    // open, so the page gets no sign of the loss.
    server.onMessage((message) => isDead || line.send(message))
    lines.push(line)
  })
  await page.goto(lounge)
  await expect(page.getByText('Sudah dibaca', { exact: true })).toBeVisible()
  await writeIn(service, budi.account, channelId, 'Naik kereta?')
  await expect(page.getByText('Naik kereta?', { exact: true })).toBeVisible() // the line stands
  await expect.poll(() => unreadIn(service, ani.account, channelId)).toBe(0)
  await page.waitForLoadState('networkidle')

  isDead = true
  await writeIn(service, budi.account, channelId, 'Kamu di mana?')
  await writeIn(service, budi.account, news, 'Berangkat jam lima')
  // Ani's own message is stored after "Kamu di mana?", which her page has not received. If reading
  // were counted up to her latest message, the missed one would silently become read.
  await page.getByRole('textbox', { name: '#umum' }).fill('Aku di kereta') // stands below what its writer has not seen
  await page.keyboard.press('Enter')
  await expect(page.getByTitle('Belum terkirim')).toHaveCount(0)
  await page.waitForTimeout(1500) // the page tells what was read
  // The flag is lowered before the sockets close, since the handlers of new connections look at
  // the same variable and would go on dropping messages.
  isDead = false
  await Promise.all(lines.map((line) => line.close()))
  await expect(firstNew(page)).toContainText('Kamu di mana?')
  await expect(mark(page, 'kabar')).toBeVisible()
  await expect.poll(() => unreadIn(service, ani.account, channelId)).toBe(0)
  await row(page, 'kabar').click()
  await expect(page.getByText('Berangkat jam lima', { exact: true })).toBeVisible()
  await expect(mark(page, 'kabar')).toHaveCount(0)
})

test('what is read while the service is away stays read, on all devices', async ({ arrive, open, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Padam', outside), arrive('Budi Padam', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  // Stands for a second device of the same account. It stays in "umum" throughout, so its mark at
  // "kabar" can go only through what was read on the other page.
  const phone = await open(ani.account, outside)
  for (const page of [ani.page, phone]) await page.goto(lounge)
  for (const page of [ani.page, phone]) await page.waitForLoadState('networkidle')
  await writeIn(service, budi.account, lounge.split('/').at(-1) ?? '', 'Lampu berkedip')
  for (const page of [ani.page, phone]) await expect(page.getByText('Lampu berkedip', { exact: true })).toBeVisible() // both are connected
  await writeIn(service, budi.account, news, 'Listrik padam')
  for (const page of [ani.page, phone]) await expect(mark(page, 'kabar')).toBeVisible()
  // From here until the restart no request can succeed, so the message must come from what the
  // page already holds, and the reading has to be kept until it can be reported.
  await service.kill()
  await row(ani.page, 'kabar').click()
  await expect(ani.page.getByText('Listrik padam', { exact: true })).toBeVisible()
  // Leaves "kabar" before the service returns. The count must then fall because of the remembered
  // reading, not because the channel happens to be open.
  await row(ani.page, 'umum').click()
  await service.start()
  await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)
  for (const page of [ani.page, phone]) await expect(mark(page, 'kabar')).toHaveCount(0)
})

test('a channel in which much has come opens at its end', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Baru', outside), arrive('Budi Baru', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  // Writes a numbered series: a count of 45 with "Lama" gives "Lama 1" to "Lama 45", in that
  // order. The numbers let a check name the last one exactly.
  const write = async (count: number, text: string) => {
    for (let at = 1; at <= count; at++) await writeIn(service, budi.account, news, `${text} ${at}`)
  }
  await write(45, 'Lama')
  await service.ask(ani.account, 'POST', `/v1/colony/channels/${news}/read`, {})
  await ani.page.goto(lounge)
  await expect(row(ani.page, 'kabar')).toBeVisible()
  await ani.page.waitForLoadState('networkidle') // what comes while the page starts is counted a moment later
  await write(10, 'Baru')
  await row(ani.page, 'kabar').click()
  await expect(ani.page.getByText('Lama 45', { exact: true })).toBeAttached() // the history comes above what has arrived here
  await expect(ani.page.getByText('Baru 10', { exact: true })).toBeInViewport()
  await expect(firstNew(ani.page)).toContainText('Baru')

  // The list stands at its end here, so it has to follow fifteen further messages without being
  // scrolled.
  await write(15, 'Lagi')
  await expect(ani.page.getByText('Lagi 15', { exact: true })).toBeInViewport()
  await turn(ani.page, 'away')
  await write(1, 'Terakhir')
  await expect(ani.page.getByText('Terakhir 1', { exact: true })).toBeVisible()
  await turn(ani.page, 'back') // the line moves from above what one sees into it
  await expect(firstNew(ani.page)).toContainText('Terakhir 1')
  // What is left to scroll: with a content height of 2000, a visible height of 600 and a scroll
  // position of 1400 the result is 0, the very end. The check allows less than one pixel because
  // scroll positions can be fractions.
  const distance = () => ani.page.getByRole('log').evaluate((log) => log.scrollHeight - log.clientHeight - log.scrollTop)
  expect(await distance()).toBeLessThan(1)
})

test('whoever is elsewhere sees that somebody has written in private: at the way home, on phones at the drawer’s button', async ({
  arrive,
  open,
  service,
}) => {
  // Budi needs no page here, just an account to write with, while Ani gets a desktop page and a
  // phone.
  const [{ page, account }, budi] = await Promise.all([arrive('Ani Baru', outside), service.account('Budi Baru')])
  const { lounge } = await found(service, [account, budi])
  const phone = await open(account, { ...outside, viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true })
  const home = page.getByRole('button', { name: 'Hub Fitur & Pesan Langsung' })
  // Anchored at the start only, so the button is still found when its name grows by ": Belum
  // dibaca". The way home carries the same hint in its description instead, and its name stays as
  // it is.
  const drawer = phone.getByRole('button', { name: /^Buka Menu Sidebar/ })
  for (const one of [page, phone]) await one.goto(lounge)
  await expect(drawer).toHaveAccessibleName('Buka Menu Sidebar')
  await expect(home).toHaveAccessibleDescription('')

  // The id is built from both account ids in sorted order, so it comes out the same whichever of
  // the two is named first: "b" and "a" give "dm-a-b".
  const conversation = `dm-${[account.id, budi.id].toSorted().join('-')}`
  await writeIn(service, budi, conversation, 'Jadi jalan besok?')
  await expect(home).toHaveAccessibleDescription('Belum dibaca')
  await expect(drawer).toHaveAccessibleName('Buka Menu Sidebar: Belum dibaca')

  await home.click()
  await page
    .getByRole('button', { name: /Budi Baru/ })
    .first()
    .click()
  await expect(page.getByText('Jadi jalan besok?', { exact: true })).toBeVisible()
  await expect(home).toHaveAccessibleDescription('')
  // The phone has not opened the conversation. Its hint goes because the same account has read the
  // message on the other page.
  await expect(drawer).toHaveAccessibleName('Buka Menu Sidebar')
})

test('who reads and writes in a talk sees nothing marked as new, however late the service hears what was read', async ({
  arrive,
  service,
}) => {
  const [ani, budi] = await Promise.all([arrive('Ani Ramai', outside), arrive('Budi Ramai', outside)])
  const { lounge } = await found(service, [ani.account, budi.account])
  const channelId = lounge.split('/').at(-1) ?? ''
  const { page } = ani
  // Returns once the text is on the page, so the steps after it can count on the message having
  // been received.
  const hear = async (text: string) => {
    await writeIn(service, budi.account, channelId, text)
    await expect(page.getByText(text, { exact: true })).toBeVisible()
  }
  await writeIn(service, budi.account, channelId, 'Pagi')
  await service.ask(ani.account, 'POST', `/v1/colony/channels/${channelId}/read`, {})
  await page.goto(lounge)
  await expect(page.getByText('Pagi', { exact: true })).toBeVisible()
  await page.waitForTimeout(1500) // the lists are asked for once more after the start
  const late: Route[] = []
  // Holds back the reports of what was read: a route that is neither continued nor answered leaves
  // its request pending. They are collected so that one can be released at a chosen moment.
  await page.route(`**/${channelId}/read`, (route) => void late.push(route))
  // A handle keeps hold of the live array inside the page, which the observer goes on filling; a
  // plain evaluate would have copied it while still empty. The observer also notes a mark that
  // shows for an instant between two checks, which a look at the end would miss.
  const marks = await page.evaluateHandle(() => {
    const seen: string[] = []
    const look = () => {
      const mark = document.querySelector('#quorvane-unread-divider, [aria-label="Belum dibaca"]')
      if (mark) seen.push(mark.outerHTML)
    }
    new MutationObserver(look).observe(document.body, { subtree: true, childList: true, attributes: true })
    return seen
  })
  await hear('Jadi hari ini?')
  await expect.poll(() => late.length).toBeGreaterThan(0)
  await hear('Jam berapa?')
  // The wait is set up before writing, because an answer that came sooner would be missed. The
  // message goes in through the page this time, by the imported write, which takes the page.
  const stored = page.waitForResponse('**/messages')
  await write(page, 'Jam tujuh')
  await stored
  // The oldest report goes out after a further message from Budi and Ani's own have been stored,
  // so its answer arrives when the talk has moved on. That must not bring back a mark or a line.
  await late.shift()?.continue() // the answer counts what has been read since
  await page.waitForTimeout(500)
  await hear('Oke')
  await page.unroute(`**/${channelId}/read`) // the others go on
  await expect.poll(() => unreadIn(service, ani.account, channelId)).toBe(0)
  expect(await marks.jsonValue()).toEqual([])
  await expect(mark(page, 'umum')).toHaveCount(0)
})

test('what comes below while one reads further up, or under a dialog, stays new until one sees it', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Atas', outside), arrive('Budi Atas', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  const { page } = ani
  const write = (content: string) => writeIn(service, budi.account, news, content)
  for (let at = 1; at <= 20; at++) await write(`Lama ${at}`)
  await service.ask(ani.account, 'POST', `/v1/colony/channels/${news}/read`, {})
  await page.goto(lounge)
  await expect(row(page, 'kabar')).toBeVisible()
  await page.waitForLoadState('networkidle')
  for (let at = 1; at <= 25; at++) await write(`Baru ${at}`)
  const list = page.getByRole('log')
  // Both sides have to agree: the page has dropped its mark and the service counts 0.
  const areAllRead = async () => {
    await expect(mark(page, 'kabar')).toHaveCount(0)
    await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)
  }
  // The pointer has to be over the list, as the wheel turns whatever lies beneath it. The distance
  // from the end is then polled, with ten pixels of tolerance: for 1300 it must exceed 1290, for
  // 44 it must exceed 34.
  const scrollUp = async (by: number) => {
    await list.hover()
    await page.mouse.wheel(0, -by)
    await expect.poll(() => list.evaluate((log) => log.scrollHeight - log.clientHeight - log.scrollTop)).toBeGreaterThan(by - 10)
  }
  await row(page, 'kabar').click()
  await areAllRead()

  await scrollUp(1300)
  await write('Satu')
  await expect(mark(page, 'kabar')).toBeVisible()
  expect(await unreadIn(service, ani.account, news)).toBe(1)
  await expect(firstNew(page)).toContainText('Baru 1') // to there one reads back
  await list.press('End')
  await areAllRead()

  await scrollUp(44) // so near, the list no longer takes one along
  await write('Dua')
  await expect(mark(page, 'kabar')).toBeVisible()
  // Nobody scrolls here. The taller window alone brings "Dua" into sight, and that has to count as
  // reading it.
  await page.setViewportSize({ width: 1440, height: 1200 })
  await areAllRead()
  await expect(firstNew(page)).toContainText('Dua')
  // Back to the end before the window shrinks, so that the list has to keep its end in view at the
  // new height. "Tiga" is then seen at once and the line stays above "Dua".
  await list.press('End')
  await page.setViewportSize({ width: 1440, height: 600 }) // as when a phone's keyboard opens
  await write('Tiga')
  await expect(page.getByText('Tiga', { exact: true })).toBeInViewport()
  await areAllRead()
  await expect(firstNew(page)).toContainText('Dua')

  await page.getByRole('button', { name: 'Pengaturan Pengguna' }).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  // The channel is open behind the dialog, but covered. The message must stay unread for as long
  // as the dialog is there and become read when Escape closes it.
  await write('Empat')
  await page.waitForTimeout(1000)
  expect(await unreadIn(service, ani.account, news)).toBe(1)
  await page.keyboard.press('Escape')
  await areAllRead()
  await expect(firstNew(page)).toContainText('Empat')
})

test('what a search hides stays new until it ends, or until one is back from the old message to which it led', async ({
  arrive,
  service,
}) => {
  const [ani, budi] = await Promise.all([arrive('Ani Cari', outside), arrive('Budi Cari', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  const { page } = ani
  const write = (content: string) => writeIn(service, budi.account, news, content)
  const id = await write('Resep lama')
  for (let at = 1; at <= 30; at++) await write(`Lama ${at}`)
  // The reply refers to the very first message, with thirty others between them, so following it
  // leads far away from the end of the list.
  await service.ask(budi.account, 'POST', `/v1/colony/channels/${news}/messages`, { content: 'Ingat ini?', replyTo: { id, content: '' } })
  await page.goto(lounge)
  await row(page, 'kabar').click()
  await expect(page.getByText('Ingat ini?')).toBeInViewport()
  await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)

  // Of the messages in the channel just "Ingat ini?" fits the search. Waiting for a single article
  // makes sure the filter is in effect before the new message, which does not fit, is written.
  const writeUnderSearch = async (content: string) => {
    await page.getByPlaceholder('Cari di kabar').fill('ingat')
    await expect(page.getByRole('article')).toHaveCount(1)
    await write(content)
    await expect(mark(page, 'kabar')).toBeVisible()
  }
  await writeUnderSearch('Satu')
  // First way out of the search: the quoted message leads up to the old one. The new message is
  // still out of sight there, so it stays unread until End brings the list down.
  await page.getByTitle('Klik untuk melompat ke pesan yang dibalas').click()
  await expect(page.getByText('Resep lama').first()).toBeInViewport()
  await page.waitForTimeout(2000)
  expect(await unreadIn(service, ani.account, news)).toBe(1)
  await page.getByRole('log').press('End')
  await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)
  await expect(firstNew(page)).toContainText('Satu')

  await writeUnderSearch('Dua')
  // Second way out: emptying the field shows the whole list again, and the hidden message is read
  // without any scrolling.
  await page.getByPlaceholder('Cari di kabar').fill('')
  await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)
  await expect(firstNew(page)).toContainText('Dua')
})

test('on a phone what comes under the open drawer stays new until it closes', async ({ open, service }) => {
  const [ani, budi] = await Promise.all([service.account('Ani Laci'), service.account('Budi Laci')])
  const { lounge, news } = await found(service, [ani, budi])
  const page = await open(ani, { ...outside, viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true })
  await writeIn(service, budi, news, 'Kemarin')
  await service.ask(ani, 'POST', `/v1/colony/channels/${news}/read`, {})
  await page.goto(lounge)
  const drawer = page.getByRole('button', { name: /^Buka Menu Sidebar/ })
  await expect(drawer).toBeVisible()
  await page.waitForLoadState('networkidle')
  await writeIn(service, budi, news, 'Sebelum dibuka')
  await drawer.click()
  // On the phone the channel list is inside the drawer, which is a dialog, so the channel is
  // looked up there.
  await page.getByRole('dialog').getByRole('button', { name: 'kabar' }).click()
  await expect(firstNew(page)).toContainText('Sebelum dibuka')
  await expect.poll(() => unreadIn(service, ani, news)).toBe(0)

  // Opened once more, now with "kabar" beneath it, so the next message reaches an open channel
  // that cannot be seen.
  await drawer.click()
  await expect(page.getByRole('dialog')).toBeVisible()
  await writeIn(service, budi, news, 'Di bawah laci')
  await page.waitForTimeout(1000)
  expect(await unreadIn(service, ani, news)).toBe(1)
  await page.keyboard.press('Escape')
  await expect(firstNew(page)).toContainText('Di bawah laci')
  await expect.poll(() => unreadIn(service, ani, news)).toBe(0)
})

test('a notification that leads to an old message reads no others', async ({ open, service }) => {
  const [ani, budi] = await Promise.all([service.account('Ani Panggil'), service.account('Budi Panggil')])
  const { news } = await found(service, [ani, budi])
  const messageId = await writeIn(service, budi, news, '@Ani Panggil lihat ini')
  const call = {
    type: 'mention',
    summary: '@Ani Panggil lihat ini',
    messageId,
    channelId: news,
    channelName: 'kabar',
    targetUserIds: [ani.id],
  }
  // The notification is sent separately from the message and points to it by messageId, which is
  // where the click has to lead.
  await service.ask(budi, 'POST', '/v1/community/notifications', call)
  for (let at = 1; at <= 30; at++) await writeIn(service, budi, news, `Sesudahnya ${at}`)
  const page = await open(ani, { at: '/notifications' })
  const notification = page.getByRole('listitem').filter({ hasText: '@Ani Panggil lihat ini' })
  await notification
    .getByRole('button', { name: /Budi Panggil/ })
    .first()
    .click()
  await expect(page.getByRole('log').getByText('@Ani Panggil lihat ini', { exact: true })).toBeInViewport()
  await page.waitForTimeout(2000)
  // The mention and the thirty messages after it make 31. Being shown the old message must not
  // take even one off; the jump to the end then reads them together.
  expect(await unreadIn(service, ani, news)).toBe(31)
  await page.getByRole('log').press('End')
  await expect.poll(() => unreadIn(service, ani, news)).toBe(0)
})

test('a message that never reached the page stays new when its channel is opened without a connection', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Putus', outside), arrive('Budi Putus', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  const { page } = ani
  const write = (content: string) => writeIn(service, budi.account, news, content)
  await write('Awal')
  const lines: WebSocketRoute[] = []
  await page.routeWebSocket(/./, (line) => {
    line.connectToServer()
    lines.push(line)
  })
  // Offline comes first, so that the page cannot connect anew when its sockets close. splice(0)
  // empties the list while handing over its contents, so a later length above 0 means that a new
  // connection was made.
  const goOffline = async () => {
    await page.context().setOffline(true)
    await Promise.all(lines.splice(0).map((line) => line.close()))
  }
  await page.goto(lounge)
  // A first visit reads "Awal" and leaves the page with messages of this channel. It then goes
  // back to "umum", so that what follows arrives while "kabar" is closed.
  await row(page, 'kabar').click()
  await expect(page.getByText('Awal', { exact: true })).toBeVisible()
  await row(page, 'umum').click()
  await page.waitForLoadState('networkidle')

  await goOffline()
  await write('Tidak sampai')
  await page.context().setOffline(false)
  await expect(mark(page, 'kabar')).toBeVisible()
  await page.waitForLoadState('networkidle')
  await write('Sampai')
  // Waits until the page has stored the second message, as the channel is about to be opened
  // without a connection.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('quorvane_colony_messages_v3'))).toContain('Sampai')
  await goOffline()
  await row(page, 'kabar').click()
  await expect(page.getByText('Sampai', { exact: true })).toBeVisible()
  // The page now shows "Sampai" but knows nothing of the one before it. Reporting everything up to
  // "Sampai" as read would swallow that message, so both must still count: 2 below.
  await expect(page.getByText('Tidak sampai', { exact: true })).toHaveCount(0)
  await row(page, 'umum').click()
  await page.context().setOffline(false)
  await expect.poll(() => lines.length).toBeGreaterThan(0)
  await page.waitForLoadState('networkidle')
  expect(await unreadIn(service, ani.account, news)).toBe(2)
  await expect(mark(page, 'kabar')).toBeVisible()
  await row(page, 'kabar').click()
  await expect(firstNew(page)).toContainText('Tidak sampai')
})

test('a service that only counts has its line above what is new, too', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Hitung', outside), arrive('Budi Hitung', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  const { page } = ani
  const write = (content: string) => writeIn(service, budi.account, news, content)
  for (const text of ['Satu', 'Dua', 'Tiga']) await write(text)
  // The pattern ends at the channel list, so reports to a channel's own address are left alone.
  // The real answer is fetched and passed on with the two position fields cut out of its text,
  // leaving the page just the number of unread messages to go by.
  await page.route(/colony\/channels(\?.*)?$/, async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, body: (await response.text()).replaceAll(/"(readUpTo|countedUpTo)":"[^"]*",?/g, '') })
  })
  await page.goto(lounge)
  await row(page, 'kabar').click()
  await expect(page.getByText('Tiga', { exact: true })).toBeVisible()
  await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)
  // Leaves the app altogether, so that the next two messages come while none of it is running.
  await page.goto('about:blank')
  for (const text of ['Empat', 'Lima']) await write(text)
  await page.goto(lounge)
  await expect(mark(page, 'kabar')).toBeVisible()
  await row(page, 'kabar').click()
  // The count is the page's sole clue to the place: 2 unread of five messages puts the line above
  // the fourth, "Empat".
  await expect(firstNew(page)).toContainText('Empat')
  await expect.poll(() => unreadIn(service, ani.account, news)).toBe(0)
})

test('two channels that are read one after the other are both read when the page closes at once', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Cepat', outside), arrive('Budi Cepat', outside)])
  const { lounge, news } = await found(service, [ani.account, budi.account])
  const { page } = ani
  await writeIn(service, budi.account, news, 'Kemarin')
  await page.goto(lounge)
  await row(page, 'kabar').click()
  await expect(page.getByText('Kemarin', { exact: true })).toBeVisible()
  await row(page, 'umum').click()
  await page.waitForLoadState('networkidle')
  await writeIn(service, budi.account, news, 'Baru saja')
  await expect(mark(page, 'kabar')).toBeVisible()
  await page.waitForTimeout(700)
  // Set up before the message that causes the request. Budi writes in the channel Ani has open, so
  // her page reports it as read, and "kabar" is opened directly after that report has gone out.
  const told = page.waitForRequest('**/read')
  await writeIn(service, budi.account, lounge.split('/').at(-1) ?? '', 'Di sini')
  await told
  await row(page, 'kabar').click()
  await expect(page.getByText('Baru saja', { exact: true })).toBeVisible()
  // The second reading follows close upon the first report, and the page closes as soon as the
  // text is visible. The reading must reach the service all the same, within three seconds.
  await page.close()
  await expect.poll(() => unreadIn(service, ani.account, news), { timeout: 3000 }).toBe(0)
})
