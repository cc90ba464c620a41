/*
 * Drives the message text box of a chat in browser pages and checks what they show against what
 * the service has stored. A test takes pages or accounts from its fixtures, puts them into a
 * channel through meet or startConversation, and then types and clicks as a user would. What
 * somebody else does meanwhile, such as deleting a channel or taking away a right, goes straight
 * to the service through service.ask. Many steps type with page.keyboard instead of into a
 * locator, so the letters land wherever the focus is and the resulting value tests the focus too.
 * Listeners, patches and held requests have to be in place before the action they are meant to
 * catch.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { composerOf, startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import type { Account, LocalService } from './LocalService'

/**
 * A browser page and the account in whose name the test can ask the service for something beside
 * that page.
 */
type Person = { page: Page; account: Account }

/** Both look at the same new channel. */
async function meet(service: LocalService, writer: Person, reader: Person) {
  // The writer makes this request and so creates the colony; its reply carries the id for the
  // address and the invite code with which the reader joins below. The order matters: each request
  // needs something from the reply before it, and the pages open last, when both people are in.
  const { body: colony } = await service.ask(writer.account, 'POST', '/v1/colony/colonies', {
    name: 'Tempat Menulis',
    isPublic: true,
    visibility: 'public',
  })
  // The name comes back in the label of the text box, "Kirim pesan ke #tulis". Renaming the
  // channel here means changing that label below and in the test of the blocked phrase.
  const { body: channel } = await service.ask(writer.account, 'POST', '/v1/colony/channels', {
    name: 'tulis',
    type: 'text',
    colonyId: colony.id,
  })
  await service.ask(reader.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  await Promise.all([writer, reader].map(({ page }) => page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)))
  // Asks the service and not the page, so a message that merely stands on the screen doesn't
  // count. It gives whole message objects and makes a new request at each call, which is why it
  // can be handed to expect.poll.
  const stored = async () => {
    const { body } = await service.ask(writer.account, 'GET', `/v1/colony/channels/${channel.id}/messages`)
    return body.filter(({ senderRole }: { senderRole: string }) => senderRole !== 'bot') // the colony greets its newcomers
  }
  return { field: writer.page.getByRole('textbox', { name: 'Kirim pesan ke #tulis' }), stored }
}

test('a mention picked with the keyboard calls the person', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Penulis', outside), arrive('Bima Pembaca', outside)])
  const { field } = await meet(service, ayu, bima)
  // Types letter by letter, so that the list of names gets its key events; the fragment matches
  // the start of the second word of "Bima Pembaca", in lower case.
  await field.pressSequentially('Halo @pemb')
  await expect(ayu.page.getByRole('option', { name: /Bima Pembaca/ })).toHaveAttribute('aria-selected', 'true')
  // This Enter takes the selected name and must not send. The next one sends, after which the box
  // is empty.
  await field.press('Enter')
  await field.pressSequentially('sudah makan?')
  await field.press('Enter')
  await expect(field).toHaveValue('')
  await expect(bima.page.getByRole('article').getByText(/Halo .*sudah makan\?/)).toBeVisible()
  // Polls, because the notification may be there later than the message. An array in toMatchObject
  // has to have the same length, so a second notification would fail this as well.
  await expect
    .poll(async () => (await service.ask(bima.account, 'GET', '/v1/community/notifications')).body)
    .toMatchObject([{ type: 'mention', actorName: 'Ayu Penulis' }])
})

test('whoever sends with the button writes on at once, and the menu of a sent mention is gone', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Menekan', outside), arrive('Bima Ditekan', outside)])
  const { field } = await meet(service, ayu, bima)
  const { page } = ayu
  await field.pressSequentially('Halo @')
  await expect(page.getByRole('option', { name: /Bima Ditekan/ })).toBeVisible()
  // Sends "Halo @" while the list of names is still open.
  await page.getByRole('button', { name: 'Kirim Pesan (Enter)' }).click()
  await expect(page.getByRole('option')).toHaveCount(0)
  // Nothing has clicked into the box since the button was pressed. That the value is exactly
  // "lagi" shows both that the focus came back and that the sent text was cleared.
  await page.keyboard.type('lagi')
  await expect(field).toHaveValue('lagi')
})

test('what is written without a connection stands there at once, and arrives once when it is back', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Terputus', outside), arrive('Bima Menunggu', outside)])
  const { field, stored } = await meet(service, ayu, bima)
  await field.fill('satu')
  // Cuts off the browser context of the writer. The test's own requests must still get through,
  // since stored() is asked while the page is offline.
  await ayu.page.context().setOffline(true)
  await field.press('Enter')
  await expect(field).toHaveValue('')
  await expect(ayu.page.getByText('satu', { exact: true })).toBeVisible()
  expect(await stored()).toEqual([])
  await ayu.page.context().setOffline(false)
  // Allows more time than usual, as the page first has to notice the connection and then send what
  // was waiting.
  await expect(bima.page.getByText('satu', { exact: true })).toBeVisible({ timeout: 15_000 })
  // Seeing the text isn't enough: a message that was sent twice would give a length of 2 here.
  expect(await stored()).toHaveLength(1)
})

test('a file that is dropped beside the writing place leaves the page alone; others are pasted, named, hidden, taken out and sent', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Berkas', outside), arrive('Bima Berkas', outside)])
  const { field, stored } = await meet(service, ayu, bima)
  const { page } = ayu
  // Runs inside the page. dispatchEvent returns false when a listener has called preventDefault,
  // and that works only on a cancelable event; without cancelable the result would be true
  // whatever the page does. Bubbling lets listeners further up see the drop.
  const dropBeside = (log: Element) => {
    const dataTransfer = new DataTransfer()
    dataTransfer.items.add(new File(['peta'], 'peta.png'))
    return log.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true, cancelable: true }))
  }
  expect(await page.getByRole('log').evaluate(dropBeside)).toBe(false) // the browser would have opened it
  // Builds the paste by hand, so the clipboard of the machine isn't touched. Each file holds its
  // own name as content and gets its type from the ending: peta.png becomes image/png, catatan.txt
  // becomes text/plain.
  await field.evaluate((box) => {
    const clipboardData = new DataTransfer()
    for (const name of ['peta.png', 'catatan.txt'])
      clipboardData.items.add(new File([name], name, { type: name.endsWith('png') ? 'image/png' : 'text/plain' }))
    box.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  })
  const tray = page.getByRole('list', { name: 'Lampiran' })
  await expect(tray.getByRole('listitem')).toHaveCount(2)
  // A click fails when its locator matches more than one element, so this also proves that just
  // one of the two files offers the button.
  await tray.getByRole('button', { name: 'Tandai sebagai Spoiler' }).click() // only a picture can be covered
  // Takes out catatan.txt, the last of the two. After that one rename button is left, and the next
  // locator needs no first() or last().
  await tray.getByRole('button', { name: 'Hapus Lampiran' }).last().click()
  await tray.getByRole('button', { name: 'Ubah Nama Lampiran' }).click()
  // Selects the old name, so that typing replaces it instead of adding to it. Enter then ends the
  // renaming; the message itself goes with the button below.
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.type('jalur.png')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Kirim Pesan (Enter)' }).click()
  await expect(tray).toBeHidden()
  // The one attachment left must carry the new name and the spoiler mark, and its url must not be
  // a data: address, which would mean that the bytes travel inside the message.
  await expect
    .poll(stored)
    .toMatchObject([{ attachments: [{ type: 'image', name: 'jalur.png', isSpoiler: true, url: expect.not.stringMatching(/^data:/) }] }])
})

test('a document that was sent is saved under its name, and opens nowhere', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Dokumen', outside), arrive('Bima Dokumen', outside)])
  // The result isn't needed here; the call puts both pages into the same channel.
  await meet(service, ayu, bima)
  const file = { name: 'Jadwal piket.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4 piket') }
  await ayu.page.locator('input[type=file]').first().setInputFiles(file)
  await ayu.page.getByRole('button', { name: 'Kirim Pesan (Enter)' }).click()

  const address = bima.page.url()
  // Starts listening before the click, since a download that begins before anybody waits for it
  // would be missed. The promise is awaited after the click, because nothing is downloaded until
  // then.
  const saving = bima.page.waitForEvent('download')
  await bima.page.getByRole('button', { name: 'Simpan Jadwal piket.pdf' }).click()
  const saved = await saving
  expect(saved.suggestedFilename()).toBe('Jadwal piket.pdf')
  // Compares the saved bytes with the ones that were chosen, so a file with the right name but
  // other content fails.
  expect(await readFile(await saved.path(), 'utf8')).toBe('%PDF-1.4 piket')
  expect(bima.page.url()).toBe(address)
})

test('a phrase that a colony has just blocked stays out, though messages travel encrypted', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Pemilik', outside), arrive('Bima Penjual', outside)])
  const { stored } = await meet(service, ayu, bima)
  // Here the reader of meet is the one who writes, so the field that meet returns, which is on the
  // other page, is of no use.
  const field = bima.page.getByRole('textbox', { name: 'Kirim pesan ke #tulis' })
  await field.fill('pupuk palsu, murah')
  // The address ends in /channels/<colony>/<channel>, so the last part but one is the id of the
  // colony.
  const colony = `/v1/colonies/${bima.page.url().split('/').at(-2)}/safety`
  const { body: safety } = await service.ask(ayu.account, 'GET', colony)
  // Sends back all that was just read with the one list replaced. The two spreads keep the other
  // settings, in case the PUT replaces the whole.
  await service.ask(ayu.account, 'PUT', colony, { ...safety, autoMod: { ...safety.autoMod, customBlocklist: ['pupuk palsu'] } })
  // Waits until the new list has reached the writer's browser; pressing Enter earlier could still
  // let the phrase through. The stored values are JSON themselves, so stringifying them again puts
  // a backslash before their quotes. The closing quote right after the phrase matters: the draft
  // "pupuk palsu, murah" goes on with a comma and can't match by itself.
  await expect.poll(() => bima.page.evaluate(() => JSON.stringify({ ...localStorage }))).toContain('\\"pupuk palsu\\"')
  await field.press('Enter')
  await expect(bima.page.getByText(/diblokir karena memuat "pupuk palsu"/).first()).toBeVisible()
  // A refused message leaves its text in the box, so the writer can change it.
  await expect(field).toHaveValue('pupuk palsu, murah')
  await field.fill('pupuk asli')
  // Presses Enter again until the box empties. The short timeout inside keeps one attempt that
  // does nothing from using up the time for the next.
  await expect(async () => {
    await field.press('Enter')
    await expect(field).toHaveValue('', { timeout: 500 })
  }).toPass()
  // Exactly one message is stored, so the blocked one never arrived. Its content begins with
  // enc:v1: and isn't the text as typed.
  await expect.poll(stored).toMatchObject([{ content: expect.stringMatching(/^enc:v1:/) }])
})

test('a voice note is recorded, sent and lets go of the microphone; one that somebody leaves waits as a file where it was begun', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Bersuara', outside), arrive('Bima Mendengar', outside)])
  // Must come before meet, which opens the page: an init script runs at the navigations that
  // follow it, ahead of the page's own scripts. The replacement gives a silent stream, so neither
  // a microphone nor a permission is needed.
  await ayu.page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      const { stream } = new AudioContext().createMediaStreamDestination()
      // Leaves the track where the test can reach it. A later recording overwrites it, so
      // microphone() tells about the newest one.
      Object.assign(window, { microphone: stream.getTracks()[0] })
      return stream
    }
  })
  const { field, stored } = await meet(service, ayu, bima)
  const { page } = ayu
  // Comes back when the timer shows between 0:01 and 0:09, so at least a second is recorded before
  // a test goes on. The length in the name of the note, [1-9]s, relies on this.
  const record = async () => {
    await page.getByRole('button', { name: /^Aksi Pesan/ }).press('Enter')
    await page.getByRole('menuitem', { name: 'Pesan suara' }).press('Enter')
    await expect(page.getByRole('timer')).toHaveText(/^0:0[1-9]$/)
  }
  // Reflect.get reads a property that the type of window doesn't know. A track that was stopped
  // has the state "ended".
  const microphone = () => page.evaluate(() => Reflect.get(window, 'microphone').readyState)
  await field.fill('masih saya tulis')
  await record()
  // Enter sends the recording and not the text that was already in the box. The "!" typed next
  // lands at the end of that text, so the focus and the cursor are back where they were.
  await page.keyboard.press('Enter')
  await expect(field).toBeFocused()
  await page.keyboard.type('!')
  await expect(field).toHaveValue('masih saya tulis!')
  const note = { type: 'voice-note', duration: expect.any(Number), name: expect.stringMatching(/^Voice Note \([1-9]s\)$/) }
  // The empty content shows that the voice note went alone, without the draft.
  await expect.poll(stored).toMatchObject([{ content: '', attachments: [note] }])
  expect(await microphone()).toBe('ended')

  const tray = page.getByRole('list', { name: 'Lampiran' })
  await record()
  // This recording is thrown away. The next one is left running while the writer goes to the
  // calendar, which has to stop the microphone too.
  await page.getByRole('button', { name: 'Batal merekam' }).click()
  await record()
  await page.getByRole('button', { name: 'Hub Fitur & Pesan Langsung' }).click()
  await page.getByRole('button', { name: 'Kalender' }).click()
  await expect(page.getByRole('heading', { name: 'Kalender' })).toBeVisible()
  expect(await microphone()).toBe('ended')
  await page.goBack()
  // An array in toHaveText also fixes the number of items: the recording that was left is here,
  // the cancelled one isn't.
  await expect(tray.getByRole('listitem')).toHaveText([/^Voice Note/])
  await page.getByRole('button', { name: 'Kirim Pesan (Enter)' }).click()
  // The first message was checked above, so {} lets it be anything. The second carries the waiting
  // text, encrypted, together with the note.
  await expect.poll(stored).toMatchObject([{}, { content: expect.stringMatching(/^enc:/), attachments: [note] }])

  // Now the channel goes while the recording runs. The page must name the place the note was meant
  // for, and Enter must end in a message marked as not sent.
  await record()
  await service.ask(ayu.account, 'DELETE', `/v1/colony/channels/${page.url().split('/').at(-1)}`)
  await expect(page.getByText('Pesan suara untuk tulis')).toBeVisible()
  await page.keyboard.press('Enter')
  await expect(page.getByText(/^Tidak terkirim/)).toBeVisible()
})

test('whoever has been in the menu beside the text writes on in it; on a phone no keyboard comes up', async ({ arrive, open, service }) => {
  const { page, account } = await arrive('Ayu Melanjutkan', outside)
  const { at } = await startConversation(service, [account])
  // Opens the menu and clicks through the items in order, a submenu included. Without items the
  // menu just stays open.
  const choose = async (page: Page, ...items: string[]) => {
    await page.getByRole('button', { name: /^Aksi Pesan/ }).click()
    for (const name of items) await page.getByRole('menuitem', { name }).click()
  }
  await page.goto(service.origin + at)
  const field = composerOf(page)
  await field.fill('Kita')
  // The empty list stands for the menu itself, closed without a choice. Each of the five rounds
  // adds " ya", so one round that loses the focus or the cursor shows in the final value.
  for (const items of [[], ['Buat jajak pendapat'], ['Buat thread'], ['Gunakan aplikasi'], ['Catat di kalender', 'Waktu lain...']]) {
    await choose(page, ...items)
    await expect(page.getByRole(items.length > 0 ? 'dialog' : 'menu')).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(field).toBeFocused()
    await page.keyboard.type(' ya')
  }
  await expect(field).toHaveValue('Kita ya ya ya ya ya')
  // A finished choice, unlike one that was left with Escape, takes the text along: the box then
  // holds "Lalu makan" and nothing of "Kita ya".
  await choose(page, 'Catat di kalender', 'Besok pukul 09.00')
  await expect(field).toBeFocused()
  await page.keyboard.type('Lalu makan')
  await expect(field).toHaveValue('Lalu makan')

  // The same account on a touch screen. Focus in a text box would bring up the keyboard there, so
  // it has to return to the button of the menu.
  const phone = await open(account, { at, viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true })
  await choose(phone, 'Buat jajak pendapat')
  await phone.getByRole('dialog').getByRole('button', { name: 'Tutup' }).click()
  await expect(phone.getByRole('button', { name: /^Aksi Pesan/ })).toBeFocused()
})

test('polls, GIFs and commands are sent from their menus', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Bertanya', outside), arrive('Bima Menjawab', outside)])
  const { field, stored } = await meet(service, ayu, bima)
  const { page } = ayu
  await page.getByRole('button', { name: /^Aksi Pesan/ }).click()
  await page.getByRole('menuitem', { name: 'Buat jajak pendapat' }).click()
  await page.getByRole('textbox', { name: 'Pertanyaan' }).fill('Berangkat jam berapa?')
  // One answer isn't enough: the button stays disabled until the second is filled in.
  await page.getByRole('textbox', { name: 'Tulis jawaban' }).first().fill('Jam 4')
  await expect(page.getByRole('button', { name: 'Kirim' })).toBeDisabled()
  await page.getByRole('textbox', { name: 'Tulis jawaban' }).last().fill('Jam 5')
  await page.getByRole('button', { name: 'Kirim' }).click()
  await expect
    .poll(stored)
    .toMatchObject([{ poll: { question: 'Berangkat jam berapa?', answers: [{ text: 'Jam 4' }, { text: 'Jam 5' }] } }])
  await bima.page.getByRole('button', { name: 'Jam 5' }).click()
  await bima.page.getByRole('button', { name: 'Kirim suara' }).click()
  await expect(page.getByRole('region', { name: 'Berangkat jam berapa?' })).toContainText('1 suara')

  await page.getByRole('button', { name: 'Buka pemilih GIF' }).click()
  // Goes into a category and back out, so the next round starts from the list of categories again.
  // The exact name keeps "dance" from also matching a longer label such as "A dance floor".
  for (const [category, found] of [
    ['GIF populer', 'Gamer rage'],
    ['dance', 'A dance floor'],
  ] as const) {
    await page.getByRole('button', { name: category, exact: true }).click()
    await expect(page.getByRole('button', { name: found })).toBeVisible()
    await page.getByRole('button', { name: 'Kembali ke semua kategori' }).click()
  }
  await page.getByRole('textbox', { name: /^Cari GIF/ }).fill('hug')
  // Choosing a GIF sends it at once, with no further button. The poll was stored before it, so the
  // GIF is looked for as the last message.
  await page.getByRole('button', { name: 'A big hug' }).click()
  await expect(page.getByRole('textbox', { name: /^Cari GIF/ })).toBeHidden()
  await expect.poll(async () => (await stored()).at(-1)).toMatchObject({ attachments: [{ type: 'gif', name: 'A big hug' }] })

  await field.fill('/queue')
  await field.press('Tab') // to the command
  // Enter on the command only writes "/queue " into the box; it takes another Enter to send it.
  await page.keyboard.press('Enter')
  await expect(field).toHaveValue('/queue ')
  // Right after the GIF it may be too early for the next message.
  await expect(async () => {
    await field.press('Enter')
    await expect(field).toHaveValue('', { timeout: 500 })
  }).toPass()
  await expect(bima.page.getByText(/Humbeat Music/).first()).toBeVisible()
})

test('whoever has chosen a channel writes there at once; letters that something else wants stay there', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Langsung', outside)
  const { at } = await startConversation(service, [account])
  // The path looks like /channels/<colony>/<channel>. Because of the leading slash its first part
  // is empty, so the colony is the third.
  const [, , colonyId] = at.split('/')
  const { body: meeting } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'rapat', type: 'text', colonyId })
  await service.ask(account, 'POST', `/v1/colony/channels/${meeting.id}/threads`, { name: 'Tenda' })
  await page.goto(service.origin + at)
  const field = page.getByRole('textbox', { name: '#rapat' })
  await composerOf(page).fill('Untuk umum')
  await page.getByRole('button', { name: 'rapat' }).click()
  // Typed right after the click on the channel, without touching the box. It begins with a digit,
  // so not just letters have to find their way there.
  await page.keyboard.type('7 orang ikut ')
  await expect(field).toHaveValue('7 orang ikut ')
  await expect(field).toBeFocused()

  // Puts the focus on the list of messages, so that the next keys are pressed outside any text
  // box.
  const leaveText = () => page.getByRole('main').getByRole('log').first().focus()
  await leaveText()
  // A shortcut isn't text: it must neither write an "a" nor lead to the old text being replaced.
  await page.keyboard.press('Control+a')
  // The space is pressed while the list has the focus and isn't written; the "@" is. So "7 orang
  // ikut " becomes "7 orang ikut @" with one space and not two.
  await page.keyboard.type(' @')
  await expect(page.getByRole('listbox')).toBeVisible() // the names, as behind one that is typed in the text
  await page.keyboard.type('ayu, ya')
  await expect(field).toHaveValue('7 orang ikut @ayu, ya')

  await page.getByRole('button', { name: /^Aksi Pesan/ }).click()
  // With the menu open these letters belong to the menu. The value checked further down has no
  // "zz" in it, neither from here nor from the open thread.
  await page.keyboard.type('zz')
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Thread', exact: true }).click()
  await page.getByRole('button', { name: /^Tenda/ }).click()
  // With a thread open, its own text box gets the letters, not the one of the channel behind it.
  await page.keyboard.type('Dua')
  await expect(page.getByRole('dialog', { name: 'Tenda' }).getByRole('textbox')).toHaveValue('Dua')
  await leaveText()
  await page.keyboard.type('zz')
  await expect(field).toHaveValue('7 orang ikut @ayu, ya')
  await page.keyboard.press('Escape')
  // Goes away and comes back, which must bring back the draft and put the cursor at its end, since
  // " ampun" is added there.
  for (const name of ['umum', 'rapat']) await page.getByRole('button', { name, exact: true }).click()
  await page.keyboard.type(' ampun')
  await expect(field).toHaveValue('7 orang ikut @ayu, ya ampun')
})

test('text, files and the answered message wait in the channel in which they were begun', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Berpindah', outside)
  // This stored gives the texts of the messages, as the last line of the test shows, and not the
  // objects that the one from meet gives.
  const { at, stored } = await startConversation(service, [account])
  const [, , colonyId, channelId] = at.split('/')
  await service.ask(account, 'POST', '/v1/colony/channels', { name: 'rapat', type: 'text', colonyId })
  await service.ask(account, 'POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Siapa bawa tenda?' })
  await page.goto(service.origin + at)
  const tray = page.getByRole('list', { name: 'Lampiran' })
  const answered = page.getByRole('button', { name: 'Batalkan Balasan' })
  const meeting = page.getByRole('textbox', { name: '#rapat' })
  // Holds back the reading of the file until the test calls finishReading, so the channel can be
  // changed while it is still under way. The patch lives in the loaded page: it has to come after
  // goto and is gone after the reload.
  await page.evaluate(() => {
    const read = FileReader.prototype.readAsDataURL
    FileReader.prototype.readAsDataURL = function (file) {
      Object.assign(window, { finishReading: () => read.call(this, file) })
    }
  })

  await page.getByRole('article').filter({ hasText: 'Siapa bawa tenda?' }).hover()
  await page.getByRole('button', { name: 'Balas' }).click()
  await composerOf(page).fill('Saya, dan')
  await page
    .locator('input[type=file]')
    .first()
    .setInputFiles({ name: 'tenda.pdf', mimeType: 'application/pdf', buffer: Buffer.from('tenda') })
  await page.getByRole('button', { name: 'rapat' }).click()
  await expect(meeting).toHaveValue('')
  await meeting.fill('Notulen')
  // Waits from before the reading is let go, or the response could slip by. Once it is there, the
  // file is stored while another channel is open, and neither it nor the answered message may show
  // up in that channel.
  const isStored = page.waitForResponse('**/v1/community/upload')
  await page.evaluate(() => Reflect.get(window, 'finishReading')())
  await isStored
  await expect(tray).toBeHidden()
  await expect(answered).toBeHidden()

  await page.getByRole('button', { name: 'umum' }).click()
  await expect(composerOf(page)).toHaveValue('Saya, dan')
  await expect(tray.getByText('tenda.pdf')).toBeVisible()
  await expect(answered).toBeVisible()
  await page.getByRole('button', { name: 'rapat' }).click()
  const question = page.waitForEvent('dialog') // the file goes with the page, though it waits in another channel
  // Not awaited yet: the reload can't end before the question is answered, so awaiting it here
  // would block for good.
  const isReloaded = page.reload()
  await (await question).accept()
  await isReloaded
  // Text and the answered message must outlive the reload. Whether the file does isn't checked.
  await expect(meeting).toHaveValue('Notulen')
  await meeting.focus()
  await page.keyboard.type(' rapat')
  await expect(meeting).toHaveValue('Notulen rapat')
  await page.getByRole('button', { name: 'umum' }).click()
  await expect(composerOf(page)).toHaveValue('Saya, dan')
  await expect(answered).toBeVisible()
  // Moving about and reloading sent nothing: the question is still the only message.
  expect(await stored()).toEqual(['Siapa bawa tenda?'])
})

test('what was being written in a deleted channel goes to nobody else, and can be copied', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Kehilangan', outside)
  const { at } = await startConversation(service, [account])
  const [, , colonyId] = at.split('/')
  const create = async (name: string) =>
    (await service.ask(account, 'POST', '/v1/colony/channels', { name, type: 'text', colonyId })).body.id
  // The two awaits run one after the other, so the order in which the channels are created is
  // fixed.
  const [secret, kitchen] = [await create('rahasia'), await create('dapur')]
  await create('kosong')
  const open = (name: string) => page.getByRole('button', { name }).click()
  const textOf = (name: string) => page.getByRole('textbox', { name: `#${name}` })
  const remove = (id: string) => service.ask(account, 'DELETE', `/v1/colony/channels/${id}`)
  await page.goto(service.origin + at)
  await composerOf(page).fill('Untuk umum')
  await open('dapur')
  await textOf('dapur').fill('Masak apa?')
  await open('rahasia')
  await textOf('rahasia').fill('Hanya untuk kita')

  // Deletes the channel that is open. The "zz" typed next must not fall into the draft of the
  // channel that is shown instead.
  await remove(secret)
  await expect(page.getByText('#rahasia sudah dihapus')).toBeVisible()
  await page.keyboard.type('zz')
  await expect(composerOf(page)).toHaveValue('Untuk umum')
  await open('kosong')
  await page.keyboard.type('Halo semua')
  await expect(textOf('kosong')).toHaveValue('Halo semua')

  await remove(kitchen) // isn't open: whoever is writing elsewhere writes on
  const lost = page.getByRole('region', { name: 'Teks dari tempat yang sudah tidak ada' })
  // Both drafts stand in one region, first that of the channel that was deleted first.
  await expect(lost).toContainText('Hanya untuk kita Masak apa?')
  await page.keyboard.type('!')
  await expect(textOf('kosong')).toHaveValue('Halo semua!')
  // The region is there again after a reload and stays until it is dismissed.
  await page.reload()
  await lost.getByRole('button', { name: 'Hapus' }).click()
  await expect(lost).toBeHidden()
})

test('whoever types on while their channel is deleted writes on nowhere, and what they had opened there closes with it', async ({
  open,
  service,
}) => {
  const [ayu, bima] = [await service.account('Ayu Tegas'), await service.account('Bima Lancar')]
  const { at, stored } = await startConversation(service, [ayu, bima])
  const colonyId = at.split('/')[2]
  await service.ask(ayu, 'PUT', `/v1/colony/colonies/${colonyId}/members/${bima.id}/role`, { role: 'admin' })
  const page = await open(bima, { at })
  const choose = async (name: RegExp) => {
    await page.getByRole('button', { name: /^Aksi Pesan/ }).click()
    await page.getByRole('menuitem', { name }).click()
  }
  const press = (name: string | RegExp) => page.getByRole('main').getByRole('button', { name, exact: true }).click()
  // Ways to open something over the channel. The loop counts on each of them ending in a dialog
  // with a text box, which it clicks before it types; a new entry has to do the same.
  const places = [
    () => press('Pengaturan Channel'),
    () => choose(/jajak pendapat/),
    () => choose(/thread/),
    () => press('Buka pemilih GIF'),
    () => press('Aplikasi & Aktivitas'),
    async () => {
      await press('Thread')
      await page.getByRole('button', { name: 'Rute' }).click()
    },
  ]
  for (const [turn, openPlace] of places.entries()) {
    // Every turn deletes its channel, so it needs one of its own: hilang-0, hilang-1 and so on.
    // The thread in it serves the last entry.
    const name = `hilang-${turn}`
    const { body: gone } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name, type: 'text', colonyId })
    await service.ask(ayu, 'POST', `/v1/colony/channels/${gone.id}/threads`, { name: 'Rute' })
    await page.getByRole('button', { name }).click()
    await openPlace()
    await page.getByRole('dialog').getByRole('textbox').first().click()
    // Left running on purpose. 31 characters at 50 ms take about a second and a half, and the
    // channel is deleted after some 400 ms, so the rest of the sentence is typed when its place is
    // already going.
    const isTyped = page.keyboard.type('Ini hanya untuk kita berdua, ya', { delay: 50 })
    await page.waitForTimeout(400)
    await service.ask(ayu, 'DELETE', `/v1/colony/channels/${gone.id}`)
    await isTyped
    // Would send whatever had strayed into another text box. Hence the checks that the box is
    // empty and, after the loop, that nothing was stored.
    await page.keyboard.press('Enter')
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(composerOf(page)).toHaveValue('')
  }
  expect(await stored()).toEqual([])
})

test('what was begun in a group from which one was removed while one was away can be copied', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Tersisih', outside)
  const [bima, citra] = [await service.account('Bima Pemilik'), await service.account('Citra Tinggal')]
  for (const friend of [account, citra]) await service.befriend(friend, bima)
  // Drops what isn't a letter, digit or underscore from the account id, so the id of the group
  // fits into the address as it is.
  const id = `gdm-${account.id.replace(/\W/g, '')}`
  const group = { id, name: 'Tim Senter', isGroupDm: true, dmUserIds: [account.id, bima.id, citra.id] }
  await service.ask(bima, 'POST', '/v1/colony/channels', group)
  const { at } = await startConversation(service, [account])
  await page.goto(`${service.origin}/channels/@me/${id}`)
  await page.getByRole('textbox', { name: /^Kirim pesan ke .*Tim Senter/ }).fill('Aku bawa senter')
  // Leaves the group before the removal, so the page can't see it happen and has to find out on
  // its return.
  await page.goto(service.origin + outside.at)
  await service.ask(bima, 'PUT', `/v1/colony/channels/${id}`, { dmUserIds: [bima.id, citra.id] })
  await page.goto(service.origin + at)
  await expect(page.getByRole('region', { name: 'Teks dari tempat yang sudah tidak ada' })).toContainText('Aku bawa senter')
  await expect(composerOf(page)).toHaveValue('')
})

test('words of a channel that is gone stand in one place, also beside an open thread in which one may not write', async ({
  open,
  service,
}) => {
  const [ayu, bima] = [await service.account('Ayu Utas'), await service.account('Bima Utas')]
  const { at } = await startConversation(service, [ayu, bima])
  const [, , colonyId, channelId] = at.split('/')
  const channels = '/v1/colony/channels'
  const { body: gone } = await service.ask(ayu, 'POST', channels, { name: 'hilang', type: 'text', colonyId })
  await service.ask(ayu, 'POST', `${channels}/${channelId}/threads`, { name: 'Rute', initialMessage: 'Lewat mana?' })
  // Opens the channel that is about to go; the thread waits in the other one.
  const page = await open(bima, { at: `/channels/${colonyId}/${gone.id}` })
  await page.getByRole('textbox', { name: '#hilang' }).fill('Bawa senter')
  await service.ask(ayu, 'DELETE', `${channels}/${gone.id}`)
  await expect(page.getByText('Bawa senter')).toHaveCount(1)
  await page.getByRole('button', { name: 'Thread', exact: true }).click()
  await page.getByRole('button', { name: /^Rute/ }).click()
  const thread = page.getByRole('dialog', { name: 'Rute' })
  await expect(thread.getByText('Lewat mana?')).toBeVisible()
  // Takes the right to write from everybody in the channel. The notice then stands twice, for the
  // channel and for its open thread, and yet the lost words must not be doubled along with it.
  const deny = [{ id: '@everyone', type: 'role', name: '@everyone', allow: [], deny: ['SEND_MESSAGES'] }]
  await service.ask(ayu, 'PUT', `${channels}/${channelId}`, { permissionOverwrites: deny })
  await expect(page.getByText('Anda tidak memiliki izin untuk mengirim pesan di channel ini.')).toHaveCount(2)
  await expect(page.getByText('Bawa senter')).toHaveCount(1)
})

test('what stands in a text box that goes stays in its place, and is in the text box again when the right comes back', async ({
  open,
  service,
}) => {
  const [ayu, bima] = [await service.account('Ayu Kunci'), await service.account('Bima Kunci')]
  const { at } = await startConversation(service, [ayu, bima])
  const [, , colonyId, channelId] = at.split('/')
  const page = await open(bima, { at })
  const kept = page.getByRole('region', { name: 'Belum terkirim' })
  // Passing no overwrites lifts the ban again.
  const letWrite = (isLetIn: boolean) =>
    service.ask(ayu, 'PUT', `/v1/colony/channels/${channelId}`, {
      permissionOverwrites: isLetIn ? [] : [{ id: '@everyone', type: 'role', name: '@everyone', allow: [], deny: ['SEND_MESSAGES'] }],
    })

  // A placeholder for the compiler: the function given to the Promise runs at once and puts the
  // real resolve in its place.
  let isLocked = () => {}
  const locked = new Promise<void>((resolve) => (isLocked = resolve))
  await page.route('**/messages', (route) => locked.then(() => route.continue())) // sent before, refused after
  await composerOf(page).fill('Kata yang penting')
  await composerOf(page).press('Enter')
  await letWrite(false)
  // Lets the held request go now that the right is gone, so the service refuses a message that was
  // sent while writing was still allowed.
  isLocked()
  await expect(kept).toContainText('Kata yang penting')
  await page.reload()
  await expect(kept.getByRole('button', { name: 'Salin' })).toBeVisible()
  await letWrite(true)
  await expect(composerOf(page)).toHaveValue('Kata yang penting')

  await composerOf(page).fill('Setengah kal')
  await page
    .locator('input[type=file]')
    .first()
    .setInputFiles({ name: 'catatan.txt', mimeType: 'text/plain', buffer: Buffer.from('Halo') })
  // A second way to lose the right: the colony's default permissions shrink to viewing, with no
  // ban on the channel itself. This time the text was never sent, and a file waits beside it.
  await service.ask(ayu, 'PUT', `/v1/colony/colonies/${colonyId}`, { defaultPermissions: ['view_channels'] })
  await expect(kept).toContainText('Setengah kal')
  await expect(page.getByRole('list', { name: 'Lampiran' })).toContainText('catatan.txt')
})

test('whoever is put out of a colony finds there what was just being sent, and the rest below the next text box', async ({
  open,
  service,
}) => {
  const [ayu, bima] = [await service.account('Ayu Tegas'), await service.account('Bima Tegas')]
  const { at } = await startConversation(service, [ayu, bima])
  const own = await startConversation(service, [bima])
  // Gives his own colony a name by which its button can be found later.
  await service.ask(bima, 'PUT', `/v1/colony/colonies/${own.at.split('/')[2]}`, { name: 'Rumah Bima' })
  const page = await open(bima, { at })
  let isOut = () => {}
  const out = new Promise<void>((resolve) => (isOut = resolve))
  await page.route('**/messages', (route) => out.then(() => route.continue()))
  await composerOf(page).fill('Kata terakhir')
  await composerOf(page).press('Enter')
  // Two kinds of words are now at stake: "Kata terakhir" is on its way and held back, "Dan satu
  // lagi" is still a draft.
  await composerOf(page).fill('Dan satu lagi')
  await service.ask(ayu, 'DELETE', `/v1/colony/colonies/${at.split('/')[2]}/members/${bima.id}`)
  isOut()
  const message = page.getByRole('article').filter({ hasText: 'Kata terakhir' })
  // What was being sent stays in the list of messages, marked as not sent, while the draft moves
  // to the region for lost text and must stand there once.
  await expect(message).toContainText('Tidak terkirim')
  const lost = page.getByRole('region', { name: 'Teks dari tempat yang sudah tidak ada' })
  await expect(lost).toContainText('Dan satu lagi')
  await expect(page.getByText('Dan satu lagi')).toHaveCount(1)
  await message.getByRole('button', { name: 'Hapus' }).click()
  await page.getByRole('button', { name: 'Rumah Bima' }).click()
  await expect(page).toHaveURL(service.origin + own.at)
  // The lost draft follows him into the other colony, since its own place can no longer be opened.
  await expect(lost).toContainText('Dan satu lagi')
})

test('whoever is put out of a colony while they write reads so beside their words', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Singkat'), await service.account('Bima Singkat')]
  const { at } = await startConversation(service, [ayu, bima])
  const page = await open(bima, { at })
  await composerOf(page).fill('Setengah kal')
  // Nothing is being sent here, so the half sentence is a mere draft, and the dialog has to show
  // it.
  await service.ask(ayu, 'DELETE', `/v1/colony/colonies/${at.split('/')[2]}/members/${bima.id}`)
  await expect(page.getByRole('dialog', { name: 'Tetap Jalan' })).toContainText('Setengah kal')
})
