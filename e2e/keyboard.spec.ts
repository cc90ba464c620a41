/*
 * Follows the focus, and what a screen reader would be told, while buttons, rows, menus and
 * dialogs come and go. Each test first puts its accounts and most of its data into the service by
 * direct requests, then loads the page and acts on it with keys or mouse. The page starts watching
 * focus and second clicks only some time after a load, so where an outcome depends on that,
 * `press` or the test itself waits with `untilWatched` before acting. Focus often moves a moment
 * after the change that caused it, so expectations retry, and a fixed pause precedes those that
 * would pass too early.
 */
import type { Locator, Page } from '@playwright/test'
import { bar, enter, isHeard, startRoom } from './calling'
import { composerOf, startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import { untilRun } from './untilRun'

/** The page keeps an eye on the focus, and on second clicks, from its first quiet moment on. */
const untilWatched = (page: Page) => untilRun(page, 'lateListeners')

/** With the keyboard. */
async function press(button: Locator): Promise<void> {
  // `Locator.press` focuses the button before it sends the key, so the focus is sure to be on the
  // button when it disappears. Pressed before the page is watching, the loss would go unnoticed.
  await button.waitFor()
  await untilWatched(button.page())
  await button.press('Enter')
}

const main = (page: Page) => page.getByRole('main')

test('when a pressed button goes away, the focus stays around it or in the main area, unless somebody has pressed elsewhere', async ({
  arrive,
  service,
}) => {
  test.slow() // many pages
  const [{ page, account }, bima, cita] = await Promise.all([
    arrive('Ayu Tuts', outside),
    service.account('Bima Tuts'),
    service.account('Cita Tuts'),
  ])
  const { at } = await startConversation(service, [account, bima])
  const [colonyId, channelId] = at.split('/').slice(-2)
  const go = (address: string) => page.goto(service.origin + address)

  await go(at)
  // The button is replaced by its counterpart for the other mode, which has to inherit the focus.
  await press(page.getByRole('button', { name: /^Mode Colony/ }))
  await expect(page.getByRole('button', { name: /^Mode Teman/ })).toBeFocused()

  await go(at)
  await page.getByRole('button', { name: 'Tampilkan Daftar Anggota' }).click()
  await press(page.getByRole('complementary', { name: 'Anggota Colony' }).getByRole('button', { name: 'Bima Tuts' }))
  await expect(page).toHaveURL(/@me/)
  // The whole screen has changed and nothing near the old button is left, so the main area takes
  // the focus.
  await expect(main(page)).toBeFocused()
  await expect(main(page)).toHaveCSS('outline-style', 'none') // nobody has gone there
  // The locator looks only at what is inside the main area, so this shows that Tab went on from
  // there and not from the top of the page.
  await page.keyboard.press('Tab')
  await expect(main(page).locator(':focus')).toHaveCount(1)
  await expect(main(page)).not.toHaveAttribute('tabindex') // a click into it should not move the focus there

  const answers = ['Sabtu', 'Minggu'].map((text, place) => ({ id: place + 1, text, votes: [] }))
  const pollData = { question: 'Kapan?', answers, allowMultiselect: false, durationHours: 24 }
  const attachments = [{ type: 'poll', url: '', name: 'Kapan?', pollData }]
  const { body: asked } = await service.ask(bima, 'POST', `/v1/colony/channels/${channelId}/messages`, { content: '', attachments })
  // Pinned now, the message gives the dialog of pins further down its only entry.
  await service.ask(account, 'POST', `/v1/colony/messages/${asked.id}/pin`, { isOn: true })
  await go(at)
  const poll = page.getByRole('region', { name: 'Kapan?' })
  await press(poll.getByRole('button', { name: 'Minggu' }))
  await press(poll.getByRole('button', { name: 'Kirim suara' }))
  await expect(poll).toContainText('1 suara')
  // Which element gets the focus is left open; `contains` is also true for the poll itself.
  await expect.poll(() => poll.evaluate((element) => element.contains(document.activeElement))).toBe(true)

  await page.getByRole('button', { name: 'Pesan Tersemat' }).press('Enter')
  const pins = page.getByRole('dialog', { name: 'Pesan Tersemat' })
  // With its only entry unpinned, the dialog has no neighbouring row to offer, so it takes the
  // focus itself.
  await press(pins.getByRole('button', { name: 'Lepas Sematan' }))
  await expect(pins).toBeFocused()

  // Two requests are needed: accepting the first must leave a row for the focus to go to, and the
  // second is for the case where somebody clicks elsewhere.
  for (const one of [bima, cita]) await service.ask(one, 'POST', '/v1/community/friends/request', { targetUserId: account.id })
  await go('/friends')
  await main(page)
    .getByRole('tab', { name: /Tertunda/ })
    .press('Enter')
  const request = (name: string) => page.getByRole('button', { name: `Terima: ${name}` })
  await press(request('Bima Tuts'))
  await expect(request('Bima Tuts')).toHaveCount(0)
  await expect(page.getByRole('listitem').filter({ has: request('Cita Tuts') })).toBeFocused()
  // The handler holds the request back until the click is done. So the mouse has been used
  // elsewhere after the key was pressed but before the row goes away.
  await page.route('**/accept', async (route) => {
    await page.mouse.click(700, 700) // an empty place
    await route.continue()
  })
  await press(request('Cita Tuts'))
  await expect(request('Cita Tuts')).toHaveCount(0)
  // The body has the focus from the click already, so the next check would pass at once. The pause
  // leaves time for a wrong move to the main area to show.
  await page.waitForTimeout(500)
  await expect(page.locator('body')).toBeFocused()

  const { body: board } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'papan', type: 'kanban', colonyId })
  // Both cards stand in the same column, so the column still holds one when the other is deleted.
  for (const title of ['Peta', 'Tenda']) {
    const card = { title, description: '', columnId: 'todo', priority: 'high', tags: [], assigneeId: 'current-user', channelId: board.id }
    await service.ask(account, 'POST', '/v1/community/assignments', { ...card, colonyId })
  }
  await go(`/channels/${colonyId}/${board.id}`)
  const card = (title: string) => page.getByRole('article', { name: title })
  await press(card('Peta').getByRole('button', { name: 'Hapus kartu' }))
  // Two things vanish here, the dialog and the card whose button opened it, so the focus cannot
  // simply return to the opener and goes to the column.
  await press(page.getByRole('dialog', { name: 'Hapus tugas' }).getByRole('button', { name: 'Hapus' }))
  await expect(page.getByRole('region').filter({ has: card('Tenda') })).toBeFocused()
})

test('beginning a call and hanging up leaves the focus in the main area', async ({ arrive, service }) => {
  const [{ page, account }, bima] = await Promise.all([arrive('Citra Tuts', outside), service.account('Bima Tuts')])
  await service.befriend(account, bima)
  // The ids are sorted so that both people arrive at the same conversation: `b` and `a` give
  // `dm-a-b`, whoever opens it.
  await page.goto(`${service.origin}/channels/@me/dm-${[account.id, bima.id].toSorted().join('-')}`)
  await press(main(page).getByRole('button', { name: 'Mulai Panggilan Suara' }))
  await bar(page).waitFor()
  await expect(main(page)).toBeFocused()
  await press(bar(page).getByRole('button', { name: 'Putus Panggilan' }))
  // The bar must be gone first, or the focus would be checked while the pressed button still
  // exists.
  await expect(bar(page)).toHaveCount(0)
  await expect(main(page)).toBeFocused()
})

test('after a reaction by mouse the arrow keys go on from that message', async ({ arrive, service }) => {
  const { page, account } = await arrive('Fajar Tuts', outside)
  const { at } = await startConversation(service, [account])
  const say = (content: string) => service.ask(account, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content })
  for (const content of ['Satu', 'Dua', 'Tiga', 'Empat']) await say(content)
  await page.goto(service.origin + at)
  const row = (text: string) => page.getByRole('article').filter({ has: page.getByText(text, { exact: true }) })
  await row('Tiga').hover()
  const like = row('Tiga').getByRole('toolbar').getByRole('button', { name: 'Suka' })
  await like.waitFor()
  // The mouse click has to be noticed too, since the focus is expected on the row after its
  // toolbar has gone.
  await untilWatched(page)
  await like.click()
  await expect(like).toHaveAttribute('aria-pressed', 'true')
  await composerOf(page).hover() // with the mouse the toolbar goes
  await expect(row('Tiga')).toBeFocused()
  // One step up from the third message must reach the second. A focus lost to the body would have
  // no message to go on from.
  await page.keyboard.press('ArrowUp')
  await expect(row('Dua')).toBeFocused()
})

test('a double click deletes one message, and opens a dialog that stays', async ({ arrive, service }) => {
  const { page, account } = await arrive('Gita Klik', outside)
  const { at, stored } = await startConversation(service, [account])
  for (const content of ['Satu', 'Dua', 'Tiga', 'Empat'])
    await service.ask(account, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content })
  await page.goto(service.origin + at)
  // Sends the second half of a double click at the spot where the pointer already is. The first
  // half is an ordinary `click()`, and the wait between them lets the page change, so the second
  // press meets whatever has moved under the pointer.
  const pressAgain = async () => {
    await page.mouse.down({ clickCount: 2 })
    await page.mouse.up({ clickCount: 2 })
  }
  const row = page.getByRole('article').filter({ hasText: 'Tiga' })
  await row.hover()
  await untilWatched(page)
  await row.getByRole('button', { name: 'Hapus Pesan' }).click()
  await expect(row).toHaveCount(0)
  // The rows have closed up by now, and a press that counted could delete a neighbour. The stored
  // messages at the end show that only one went.
  await pressAgain()

  await page.getByRole('button', { name: 'Buat Channel', exact: true }).first().click()
  const name = page.getByRole('dialog').getByRole('textbox').first()
  await name.waitFor()
  // The pointer still rests where the opening button was, so this press falls on whatever the
  // dialog has put over it.
  await pressAgain()
  await page.waitForTimeout(500) // it would fade away
  await expect(name).toBeVisible()
  expect(await stored()).toEqual(['Satu', 'Dua', 'Empat'])
})

test('with a menu open, the first of two quick presses elsewhere closes it, and the second one counts', async ({ arrive, service }) => {
  const { page, account } = await arrive('Nisa Klik', outside)
  const room = await startRoom(service, 'voice', [account])
  await enter([{ page, account }], service.origin + room.at)
  await untilWatched(page)
  // The button is measured before `open` runs, because a menu or list may cover it or hide it from
  // role queries afterwards. The mouse then goes to bare coordinates, with no check of what lies
  // on top: a box at 100, 200 of 40 by 20 is pressed at 120, 210.
  const pressTwice = async (button: Locator, open: () => Promise<void>) => {
    await button.hover() // it stands still by now, and nobody finds it behind a menu
    const { x, y, width, height } = (await button.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
    await open()
    await page.mouse.dblclick(x + width / 2, y + height / 2, { delay: 30 })
  }
  await pressTwice(bar(page).getByRole('button', { name: 'Bisukan Mikrofon' }), async () => {
    await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Ruang Suara' }).click()
    await page.getByRole('menu').waitFor()
  })
  // One press that counts mutes the microphone. If both counted, the second would switch it on
  // again, and if neither did, it would still be heard.
  await expect.poll(() => isHeard(page)).toBe(false)

  await page.getByRole('button', { name: 'Buat Channel', exact: true }).first().click()
  const dialog = page.getByRole('dialog', { name: 'Buat Channel' })
  // The same rule inside a dialog: the first press closes only the list, and the second one
  // reaches the button and closes the dialog.
  await pressTwice(dialog.getByRole('button', { name: 'Batal' }), async () => {
    await dialog.getByRole('combobox').click()
    await page.getByRole('listbox').waitFor()
  })
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a chess piece that was moved by keyboard keeps the focus', async ({ arrive, service }) => {
  const { page, account } = await arrive('Dimas Tuts', outside)
  const { at } = await startConversation(service, [account])
  await page.goto(`${service.origin}${at}?activity=chess`)
  // The name of the image includes the square, so after the move the same piece has to be looked
  // up as `e4`.
  const piece = (name: string) => page.getByRole('button').filter({ has: page.getByRole('img', { name }) })
  await piece('Pion Putih, e2').press('Enter')
  await page.getByRole('button', { name: 'Ke e4' }).press('Enter')
  await expect(piece('Pion Putih, e4')).toBeFocused()
})

/**
 * Lets both the script that runs in the page and the later `evaluate` use the list with its type.
 */
declare global {
  interface Window {
    heard: string[]
  }
}

test('a screen reader hears new messages, but no history and no toolbar, and what the row under the focus says', async ({
  arrive,
  service,
}) => {
  const [{ page, account }, bima] = await Promise.all([arrive('Eka Tuts', outside), service.account('Bima Tuts')])
  const { at } = await startConversation(service, [account, bima])
  const say = (content: string) => service.ask(bima, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content })
  // Sent one after another, so that the order in the list follows the numbers.
  for (let place = 1; place <= 90; place++) await say(`Baris ${place}`)

  // Whatever comes into a list that speaks at that moment.
  await page.addInitScript(() => {
    window.heard = []
    new MutationObserver((changes) => {
      for (const { addedNodes } of changes) {
        for (const node of addedNodes) {
          // A text node has no `closest`, so the search starts from its parent. A region that
          // arrives together with its contents is not counted, as only additions to one already
          // there are taken for speech, and neither is one set to `off`.
          const live = (node instanceof Element ? node : node.parentElement)?.closest('[aria-live], [role=log]')
          if (live && live !== node && live.ariaLive !== 'off') window.heard.push(node.textContent ?? '')
        }
      }
    }).observe(document, { childList: true, subtree: true })
  })
  // Emptying the list on each call means that every check hears only what came since the last one.
  const heard = () => page.evaluate(() => window.heard.splice(0).join())
  await page.goto(service.origin + at)
  await expect(page.getByText('Baris 90', { exact: true })).toBeVisible()
  // Rows that arrive late while history loads must have their chance to be recorded, or the next
  // check would prove little.
  await page.waitForTimeout(700)
  expect(await heard()).not.toContain('Baris')

  const row = (text: string) => page.getByRole('article').filter({ has: page.getByText(text, { exact: true }) })
  await page.getByRole('log').focus()
  // The first key lands on the newest row, 90, and the other 24 go up from there: 90 − 24 = 66.
  for (let step = 0; step < 25; step++) await page.keyboard.press('ArrowUp')
  await expect(row('Baris 66')).toBeFocused()
  await expect(row('Baris 66')).toHaveAccessibleDescription('Baris 66')
  await expect(row('Baris 66').getByRole('toolbar')).toBeVisible()
  expect(await heard()).toBe('')

  // The focus leaves the rows and things settle, so that the next message arrives as it would for
  // somebody about to write.
  await composerOf(page).focus()
  await page.waitForTimeout(700)
  await say('Ada yang dengar?')
  await expect.poll(heard).toContain('Ada yang dengar?')
  await Promise.all(['Aku', 'Aku juga', 'Ya'].map(say)) // at one moment
  // The exact match matters, since `Aku` is also the beginning of `Aku juga`, and one announcement
  // could otherwise pass for two.
  for (const text of ['Aku', 'Aku juga', 'Ya']) await expect(page.getByText(`Bima Tuts: ${text}`, { exact: true })).toBeAttached()

  // At the very top the newest messages are far out of view, and a new one must be announced all
  // the same.
  await page.getByRole('log').press('Home')
  await expect(row('Baris 1')).toBeInViewport()
  await composerOf(page).focus()
  await page.waitForTimeout(700)
  // Throws away what was recorded on the way up, so that the last check concerns the new message
  // alone.
  await heard()
  await say('Masih di atas?')
  await expect.poll(heard).toContain('Bima Tuts: Masih di atas?')
})
