/*
 * Plays out the chess board and the whiteboard of a call between up to three people, in several
 * pages against one running service. The first helpers work a chess board through its squares;
 * those further down draw with the mouse and count the dark dots of the canvas. What one person
 * does reaches the others with a delay, so the tests mostly act on one page and wait for the
 * outcome on another. Two of them also speak to the service over a bare socket, to send events
 * which the buttons of the page would hold back.
 */
import type { Page } from '@playwright/test'
import { io } from 'socket.io-client'
import { meet, startRoom } from './calling'
import { startConversation } from './conversation'
import { expect, outside, test } from './fixtures'

const loaded = { timeout: 60_000 }

/**
 * The name goes into the selector without quotes, which works because a square such as e2 starts
 * with a letter and so is a valid CSS identifier.
 */
const square = (page: Page, name: string) => page.locator(`[data-square=${name}]`)
/**
 * Resolves after the second click whether or not the board took the move, so the caller has to
 * look for the piece or the move count afterwards.
 */
async function move(page: Page, from: string, to: string) {
  await square(page, from).click()
  await square(page, to).click()
}
const pieceOn = (page: Page, name: string) => square(page, name).locator('[data-piece]')
/**
 * Sorted, because two pages may hold the same pieces in a different order in the document. It
 * reads at once without waiting, so the board has to be at rest before the call.
 */
const positionOf = (page: Page) => page.locator('[data-square] [data-piece]').evaluateAll((pieces) => pieces.map(({ id }) => id).sort())

test('two people play chess on one board, whoever comes late or was away finds it as it is, and the bot plays with one alone', async ({
  arrive,
  open,
  service,
}) => {
  test.slow() // the editor and three calls at once
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  const here = `${service.origin}${at}?activity=chess`

  // Against the bot: nobody else sees it.
  await ayu.page.goto(here)
  await move(ayu.page, 'e2', 'e4')
  // The count takes in both sides: her e4 and the bot's reply make two.
  await expect(ayu.page.getByText('2 langkah')).toBeVisible()
  await bima.page.goto(here)
  await expect(pieceOn(bima.page, 'e2')).toBeVisible(loaded)

  // Against each other.
  await ayu.page.getByRole('radio', { name: 'Lawan Orang' }).click()
  await expect(bima.page.getByRole('radio', { name: 'Lawan Orang' })).toBeChecked()
  await ayu.page.getByRole('button', { name: 'Ambil Putih' }).click()
  await bima.page.getByRole('button', { name: 'Ambil Hitam' }).click()
  await ayu.page.getByRole('switch', { name: 'Kunci kursi pemain' }).click()
  await expect(bima.page.getByText('Terkunci')).toBeVisible()
  await move(bima.page, 'd2', 'd4') // not his colour
  await move(ayu.page, 'f2', 'f3')
  // Waiting for f3 first gives the refused d2 move time to show. Looking at d2 straight after his
  // clicks would pass before anything could have happened.
  await expect(pieceOn(bima.page, 'f3')).toBeVisible()
  await expect(pieceOn(bima.page, 'd2')).toBeVisible()
  await move(bima.page, 'e7', 'e5')
  await expect(pieceOn(ayu.page, 'e5')).toBeVisible()

  // Late, after a reload, and after a lost connection.
  const late = await open(bima.account, { at: `${at}?activity=chess` })
  // The two moves are f3 and e5. His refused d4 isn't counted.
  await expect(late.getByText('2 langkah')).toBeVisible(loaded)
  await ayu.page.reload()
  await expect(ayu.page.getByText('2 langkah')).toBeVisible(loaded)
  await bima.page.context().setOffline(true)
  await move(ayu.page, 'g2', 'g4')
  // The newcomer's page is still online and gets the move, so the service has passed it on while
  // the other page of the same person missed it.
  await expect(late.getByText('3 langkah')).toBeVisible()
  await bima.page.context().setOffline(false)
  await expect(bima.page.getByText('3 langkah')).toBeVisible()

  // Black takes back White's last move here, so the count falls from 3 to 2 and it is White's turn
  // again for the same g4.
  await bima.page.getByRole('button', { name: 'Batal', exact: true }).click()
  for (const page of [ayu.page, bima.page, late]) await expect(page.getByText('2 langkah')).toBeVisible()
  await move(ayu.page, 'g2', 'g4')
  await expect(pieceOn(bima.page, 'g4')).toBeVisible()
  // After f3, e5 and g4 this queen move is mate, the shortest there is, which ends the game on all
  // three boards.
  await move(bima.page, 'd8', 'h4')
  for (const page of [ayu.page, bima.page, late]) {
    await expect(page.getByText('Skakmat!', { exact: true })).toBeVisible()
    await expect(pieceOn(page, 'h4')).toBeVisible() // it glides there for a moment
  }
  const position = await positionOf(ayu.page)
  // None of the four moves captures, so all 32 pieces have to be there. The exact number also
  // rules out a piece that is drawn twice.
  expect(position).toHaveLength(32)
  for (const page of [bima.page, late]) expect(await positionOf(page)).toEqual(position)
})

test('whoever watches a game of chess leaves it to its players, and takes a locked seat only once they have gone', async ({
  arrive,
  service,
}) => {
  const people = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside), arrive('Citra Uji', outside)])
  const [ayu, bima, citra] = people.map(({ page }) => page) as [Page, Page, Page]
  const { id: channelId, at } = await startRoom(service, 'voice', [people[0].account, people[1].account, people[2].account])
  for (const page of [ayu, bima, citra]) {
    await page.goto(`${service.origin}${at}?activity=chess`)
    await expect(pieceOn(page, 'e2')).toBeVisible(loaded)
  }
  await ayu.getByRole('radio', { name: 'Lawan Orang' }).click()
  await ayu.getByRole('button', { name: 'Ambil Putih' }).click()
  // Her name alone could match other buttons too. The seat is the one that also carries
  // aria-pressed.
  const seat = citra.getByRole('button', { name: 'Ayu Uji' }).and(citra.locator('[aria-pressed]'))
  await expect(seat).toBeVisible()
  await expect(citra.getByRole('button', { name: 'Ulang' })).toBeEnabled() // she may be the other player: phones show no seats
  await bima.getByRole('button', { name: 'Ambil Hitam' }).click()
  await move(ayu, 'e2', 'e4')
  for (const name of ['Ulang', 'Batal']) await expect(citra.getByRole('button', { name, exact: true })).toBeDisabled()
  await expect(citra.getByRole('switch', { name: 'Kunci kursi pemain' })).toBeDisabled()
  // A taken seat can still be pressed as long as the seats are not locked. Only the lock below
  // disables it.
  await expect(seat).toBeEnabled()
  await bima.getByRole('switch', { name: 'Kunci kursi pemain' }).click()
  await expect(seat).toBeDisabled()

  await citra.getByRole('radio', { name: 'Lawan Bot' }).click() // for herself
  await expect(citra.getByText('Belum ada langkah...')).toBeVisible()
  await expect(bima.getByRole('radio', { name: 'Lawan Orang' })).toBeChecked()
  await citra.getByRole('radio', { name: 'Lawan Orang' }).click()
  // With her own token she is a rightful member of the call, but the socket bypasses the buttons
  // that are disabled for her. Each of the three events would spoil the game if the players'
  // boards obeyed it: the first empties it, the second takes Black's seat, the third changes the
  // opponent.
  const socket = io(service.origin, { path: '/api/socket.io', transports: ['websocket'], auth: { token: people[2].account.token } })
  const forge = (action: string, payload: object) => socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action, payload })
  forge('CHESS_RESET', { stamp: 1000 })
  forge('CHESS_CLAIM_ROLE', { role: 'black', player: { id: people[2].account.id, name: 'Citra Uji' }, stamp: 1000 })
  forge('CHESS_MODE_CHANGE', { mode: 'vs-bot' })
  // The query goes out last on the same socket, so its answer comes after the forged events were
  // handled. emit returns the socket, which is truthy, so the listener is added in the same tick,
  // before an answer can arrive.
  await new Promise((done) => forge('CHESS_QUERY_STATE', {}) && socket.once('COMMUNITY_CALL_ACTIVITY_EVENT', done)) // they have heard it all
  socket.disconnect()
  // Bima can only answer as Black if he still has his seat and e4 still stands. The count of 2 on
  // Citra's page confirms both.
  await move(bima, 'e7', 'e5')
  await expect(citra.getByText('2 langkah')).toBeVisible()

  await ayu.goto('about:blank')
  // The click waits until the seat is enabled, which happens once the service has noticed that its
  // holder is gone, although the lock is still on.
  await seat.click()
  await expect(bima.getByRole('button', { name: 'Citra Uji' }).and(bima.locator('[aria-pressed]'))).toBeVisible()
  await move(citra, 'd2', 'd4')
  await expect(pieceOn(bima, 'd4')).toBeVisible()
})

test("a call that goes on covers nothing of a game of one's own", async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Uji', outside)
  await meet(service, [{ page, account }])
  const call = page.getByRole('region', { name: 'Lobi' })
  const covers = async () => {
    const [box, game] = await Promise.all([call.boundingBox(), page.getByRole('region', { name: 'Quorvane Chess' }).boundingBox()])
    // A box that is missing counts as covered, so the poll goes on until both regions are laid
    // out. Otherwise the lower edge of the call must not reach below the top of the game.
    return !box || !game || box.y + box.height > game.y
  }
  await page.evaluate(() => window.dispatchEvent(new CustomEvent('quorvane_launch_standalone', { detail: { appId: 'chess' } })))
  for (const width of [1440, 1024]) {
    await page.setViewportSize({ width, height: 768 })
    await expect.poll(covers).toBe(false)
  }
  await page.getByRole('button', { name: 'Tutup Aktivitas' }).click()
  await expect.poll(async () => (await call.boundingBox())?.y).toBeGreaterThan(200) // in its corner again
})

/** A wave from here to the right. Half of the way the hand may rest. */
async function draw(page: Page, x: number, y: number, rest?: () => Promise<void>) {
  // The click gives the editor the focus. Without it the key below would not reach the editor and
  // no pen would be chosen.
  await page
    .locator('.excalidraw')
    .first()
    .click({ position: { x: 20, y: 400 } })
  await page.keyboard.press('p')
  await page.mouse.move(x, y)
  await page.mouse.down()
  for (let step = 1; step <= 10; step++) {
    await page.mouse.move(x + 8 * step, y + 20 * Math.sin(step / 1.5))
    // Runs with the button still down, 40 pixels into a wave of 80, so whatever it waits for has
    // to come from an unfinished stroke.
    if (step === 5) await rest?.()
  }
  await page.mouse.up()
}

/** So quick that the editor sees little more than its ends. */
async function dash(page: Page, x: number, y: number) {
  // Presses no key, so the pen has to be in hand from an earlier draw on the same page.
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.mouse.move(x + 40, y)
  await page.mouse.up()
}

/** How many dots of the canvas are drawn on: what a person would see. */
const inkOf = (page: Page) =>
  page.locator('canvas.static').evaluate((canvas: HTMLCanvasElement) => {
    // Four bytes make a dot, and only the first, its red, is looked at: 100 by 100 dots give
    // 40,000 bytes and a count of at most 10,000. A transparent dot has red 0 and would count, so
    // this relies on a light painted ground.
    const dots = canvas.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height).data ?? []
    return dots.filter((value, index) => index % 4 === 0 && value < 200).length
  })

/**
 * The tolerance is 5 percent of the first number: 100 goes with 96 but not with 95. Two empty
 * boards are not the same here, so a comparison can't pass before anything is drawn.
 */
const same = (one: number, other: number) => one > 0 && Math.abs(one - other) < one * 0.05

test('what two people draw at once stands on both boards, a newcomer empties none, and clearing clears it for all', async ({
  arrive,
  open,
  service,
}) => {
  test.slow() // the editor and three calls at once
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  const here = `${at}?activity=whiteboard`
  const complaints: string[] = []
  ayu.page.on('console', (message) => message.text().includes('Content Security Policy') && complaints.push(message.text()))
  const isReady = (page: Page) => expect(page.locator('canvas.static')).toBeVisible(loaded)
  const enter = async ({ page }: typeof ayu) => {
    await page.goto(service.origin + here)
    await isReady(page)
  }
  await Promise.all([ayu, bima].map(enter))
  // The other sees the stroke while it is drawn.
  await draw(ayu.page, 700, 300, () => expect.poll(() => inkOf(bima.page)).toBeGreaterThan(10))
  // The ink of one wave, which serves as the measure for everything drawn later.
  const single = await inkOf(ayu.page)
  expect(single).toBeGreaterThan(50)
  await expect.poll(async () => same(single, await inkOf(bima.page)), { intervals: [50] }).toBe(true)

  const before = await inkOf(bima.page)
  await dash(ayu.page, 700, 600)
  // Compares only what the dash has added on either side. Measured over the whole board, a missing
  // dash could disappear in the tolerance.
  await expect.poll(async () => same((await inkOf(ayu.page)) - single, (await inkOf(bima.page)) - before)).toBe(true)

  await Promise.all([draw(ayu.page, 700, 400), draw(bima.page, 700, 500)])
  const areEqual = (pages: Page[], least: number) => async () => {
    const inks = await Promise.all(pages.map(inkOf))
    return inks.every((ink) => ink > least && same(ink, inks[0] ?? 0))
  }
  // Three waves and the dash should be there by now. Without the floor of 2.5 waves the check
  // would also pass if both boards lacked the same stroke.
  await expect.poll(areEqual([ayu.page, bima.page], 2.5 * single)).toBe(true)

  const late = await open(bima.account, { at: here })
  await isReady(late)
  await expect.poll(areEqual([ayu.page, bima.page, late], 2.5 * single)).toBe(true)

  await bima.page.context().setOffline(true)
  await ayu.page.getByRole('button', { name: 'Bersihkan' }).click()
  await expect(late.getByText('Ayu Uji telah membersihkan papan tulis')).toBeVisible()
  await bima.page.context().setOffline(false)
  // He was offline when the board was cleared, so his page has to learn of it on its return and
  // must not bring its old strokes back to the others.
  for (const page of [ayu.page, bima.page, late]) await expect.poll(() => inkOf(page), { timeout: 30_000 }).toBe(0)
  expect(complaints).toEqual([])
})

test('whoever reads elsewhere for a moment finds the game and the drawing as they were', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Uji', outside)
  const { at } = await startRoom(service, 'voice', [account])
  const readElsewhere = async () => {
    await page.getByText('umum', { exact: true }).first().click()
    await page.getByTitle('Klik untuk membuka aktivitas').first().click()
  }
  await page.goto(`${service.origin}${at}?activity=chess`)
  await move(page, 'e2', 'e4')
  await expect(page.getByText('2 langkah')).toBeVisible()
  await readElsewhere()
  await expect(page.getByText('2 langkah')).toBeVisible()

  await page.goto(`${service.origin}${at}?activity=whiteboard`)
  await expect(page.locator('canvas.static')).toBeVisible({ timeout: 60_000 })
  await draw(page, 700, 300)
  await expect.poll(() => inkOf(page)).toBeGreaterThan(50)
  const ink = await inkOf(page)
  await readElsewhere()
  await expect.poll(async () => same(ink, await inkOf(page))).toBe(true)
})

test('a drawing outlives everybody who had it open, until somebody clears it, and nobody can break the board', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { id: channelId, at } = await startRoom(service, 'voice', [ayu.account, bima.account])
  const { page } = ayu
  await page.goto(`${service.origin}${at}?activity=whiteboard`)
  await expect(page.locator('canvas.static')).toBeVisible(loaded)
  await page.locator('.App-toolbar__extra-tools-trigger').click()
  await expect(page.locator('.dropdown-menu-item').filter({ visible: true })).toHaveCount(1) // no tool that only its user sees
  await page.keyboard.press('Escape')
  await draw(page, 700, 300)
  const ink = await inkOf(page)
  await page.waitForTimeout(2500) // kept once the hand rests
  await page.reload()
  await expect.poll(async () => same(ink, await inkOf(page)), loaded).toBe(true)

  const socket = io(service.origin, { path: '/api/socket.io', transports: ['websocket'], auth: { token: bima.account.token } })
  const tell = (action: string, payload: object) => socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action, payload })
  const frame = { id: 'forged', type: 'frame', x: 100, y: 100, width: 200, height: 100, name: { not: 'a name' } }
  tell('EXCALIDRAW_SYNC', { elements: [frame] })
  tell('EXCALIDRAW_CLEAR', { senderName: 'Admin Quorvane' })
  // The notice names the account behind the socket, not the senderName in the payload. It also
  // shows that the events have arrived, so the socket may close.
  await expect(page.getByText('Bima Uji telah membersihkan papan tulis')).toBeVisible()
  socket.disconnect()
  await expect.poll(() => inkOf(page)).toBe(0)
  await page.reload()
  await expect(page.locator('canvas.static')).toBeVisible(loaded)
  await page.waitForTimeout(2500)
  // Read once after the pause, not polled: a poll would pass at the first empty moment, before a
  // kept drawing had time to come back.
  expect(await inkOf(page)).toBe(0)

  // The pressed button can't keep the focus, but the keys still choose tools.
  await draw(page, 700, 300)
  // The wave is the only stroke since the board was cleared, so one undo leaves nothing to take
  // back and the button disables itself under the pointer.
  await page.getByTestId('button-undo').click()
  await expect(page.getByTestId('button-undo')).toBeDisabled()
  await page.waitForTimeout(100)
  await page.keyboard.press('r')
  await expect(page.getByTestId('toolbar-rectangle')).toBeChecked()
})
