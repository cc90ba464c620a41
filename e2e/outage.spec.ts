/*
 * Takes the service away in different ways, lets people go on working, brings it back and compares
 * what the pages show with what the service has stored. Aborted requests leave the page itself
 * loadable, an offline context cuts off everything, and a killed service is gone for all. Reloads
 * during the gap show whether work was kept in the browser and not just in the running page. The
 * last tests look at how the service shuts down, what is announced to screen readers and what a
 * page does without its channel list.
 */
import { stat, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import { composerOf, startConversation, write } from './conversation'
import { expect, outside, test } from './fixtures'
import { LocalService } from './LocalService'

/** The smallest picture there is. What follows it in the file does no harm. */
const dot = Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64')

test('a group founded while the service is away outlives a reload, and its first words still call people', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Sinyal', outside), arrive('Bima Sinyal', outside)])
  await service.befriend(ayu.account, bima.account)
  const { page } = ayu
  await page.goto(`${service.origin}/friends`)
  await page.getByRole('button', { name: /Cari atau mulai percakapan/ }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Buat Grup' }).click()
  const dialog = page.getByRole('dialog', { name: 'Buat Grup' })
  await dialog.getByRole('button', { name: /Bima Sinyal/ }).click()
  await dialog.getByRole('textbox', { name: 'Nama Grup (Opsional)' }).fill('Tim Senter')

  // Fails just the requests with /api/ in their address, so the reload below still gets its page.
  await page.route('**/api/**', (route) => route.abort())
  await dialog.getByRole('button', { name: 'Buat Grup' }).click()
  const composer = page.getByRole('textbox', { name: /Tim Senter/ }).last()
  await composer.fill('@Bima Sinyal bawa senter?')
  await composer.press('Enter')
  await expect(page.getByRole('article').filter({ hasText: 'bawa senter?' })).toBeVisible()
  await page.reload()
  // The requests are still being aborted, so after the reload the group and its message can only
  // come from what the browser kept.
  await expect(page.getByRole('article').filter({ hasText: 'bawa senter?' })).toBeVisible()

  // Bima's page is open before the requests get through again, so the group has to appear there
  // without a reload.
  await bima.page.goto(`${service.origin}/friends`)
  await page.unroute('**/api/**')
  const group = bima.page.getByRole('button', { name: /Tim Senter/ }).first()
  await expect(group).toBeVisible({ timeout: 20_000 })
  await group.click()
  await expect(bima.page.getByText('bawa senter?')).toBeVisible({ timeout: 20_000 })
  // The list must match in length too: one mention and nothing else.
  await expect
    .poll(async () => (await service.ask(bima.account, 'GET', '/v1/community/notifications')).body)
    .toMatchObject([{ type: 'mention', actorName: 'Ayu Sinyal' }])
})

test('a group left while the service is away, and somebody added to one, stay so after a reload', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Tenda', outside)
  const [bima, citra] = [await service.account('Bima Tenda'), await service.account('Citra Tenda')]
  for (const friend of [bima, citra]) await service.befriend(account, friend)
  // Two groups with the same two people: Tim kemah is left later, and Tim dapur gets a third
  // member.
  for (const name of ['kemah', 'dapur']) {
    const group = { id: `gdm-${name}`, name: `Tim ${name}`, isGroupDm: true, dmUserIds: [account.id, bima.id] }
    await service.ask(account, 'POST', '/v1/colony/channels', group)
  }
  await page.goto(`${service.origin}/channels/@me/gdm-dapur`)
  await page.getByRole('button', { name: 'Tampilkan Anggota Grup' }).click()
  const people = page.getByRole('complementary', { name: 'Anggota Grup' })
  await expect(people.getByRole('listitem')).toHaveCount(2)

  await page.route('**/api/**', (route) => route.abort())
  await people.getByRole('button', { name: 'Tambah Teman' }).click()
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /Citra Tenda/ })
    .click()
  await page.getByRole('dialog').getByRole('button', { name: 'Tambahkan' }).click()
  // A locator is looked up anew at each use, so the same one serves before and after the reload.
  const camp = page.getByRole('listitem').filter({ hasText: 'Tim kemah' })
  await camp.hover()
  await camp.getByRole('button', { name: 'Tinggalkan Grup' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Tinggalkan', exact: true }).click()
  await expect(camp).toHaveCount(0)
  await page.reload()
  await page.getByRole('button', { name: 'Tampilkan Anggota Grup' }).click()
  // The third member is awaited first. A page that is still empty would also show no Tim kemah,
  // and the next check would pass too early.
  await expect(people.getByRole('listitem')).toHaveCount(3)
  await expect(camp).toHaveCount(0)
})

test('a photo of 5 MB and all words around it outlive an outage and a reload', async ({ arrive, service }) => {
  test.slow()
  const [ayu, bima] = await Promise.all([arrive('Ayu Kamera', outside), arrive('Bima Kamera', outside)])
  const { at, stored } = await startConversation(service, [ayu.account, bima.account])
  const { page } = ayu
  await Promise.all([ayu, bima].map((person) => person.page.goto(service.origin + at)))
  const composer = composerOf(page)
  await composer.waitFor()
  await page.context().setOffline(true)
  await write(page, 'sebelum')
  const large = { timeout: 60_000 } // a busy machine reads and stores this photo slowly
  const photo = test.info().outputPath('puncak.png') // the browser reads it by itself, much faster than it is handed over
  // A real picture followed by five million bytes of filler, so the file has its size and is still
  // drawn as an image.
  await writeFile(photo, Buffer.concat([dot, Buffer.alloc(5_000_000, 'quorvane')]))
  await page.locator('input[type=file]').first().setInputFiles(photo)
  await expect(page.getByText('puncak.png')).toBeVisible(large)
  for (const text of ['fotonya', 'sesudah']) await write(page, text)
  await expect(page.getByRole('article').filter({ hasText: 'sesudah' })).toBeVisible()

  // dispatchEvent returns false when a listener has called preventDefault, which is how a page
  // objects to being closed. True therefore means that the page no longer holds anybody back.
  const mayLeave = () => page.evaluate(() => window.dispatchEvent(new Event('beforeunload', { cancelable: true })))
  await expect.poll(mayLeave, large).toBe(true) // the photo is kept
  await page.route('**/api/**', (route) => route.abort()) // the page itself must come
  // The requests are blocked before the line returns. The other way round, the waiting messages
  // could go out before the reload, and nothing would show that they had been kept.
  await page.context().setOffline(false)
  await page.reload()
  for (const text of ['sebelum', 'fotonya', 'sesudah']) await expect(page.getByRole('article').filter({ hasText: text })).toBeVisible()
  // A data address shows that the picture comes from the browser and not from the service. In
  // base64 five million bytes grow to about 6.7 million characters, so the selector compares the
  // beginning inside the page.
  const keptPhoto = page.getByRole('img', { name: 'puncak.png' }).and(page.locator('[src^="data:image/png;base64,"]'))
  await expect(keptPhoto).toBeAttached(large) // its address is the photo itself, too much to be read out here
  await page.unroute('**/api/**')
  // The browser has been online since before the reload, and lifting the route raises no event, so
  // the page gets its cue by hand.
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  // Three texts were written and the photo travels with one of them, so three messages are stored,
  // not four.
  await expect.poll(async () => (await stored()).length, { timeout: 60_000 }).toBe(3)
  // Bima gets the photo under an address of the service, no longer as data within the page.
  await expect(bima.page.getByRole('img', { name: 'puncak.png' })).toHaveAttribute('src', /\/community\/files\//, large)
})

/** From the page of colonies; what is written there waits with it. */
async function foundWithoutLine(page: Page): Promise<void> {
  // The block is still in place when this function returns; the caller lifts it when the service
  // is to be back.
  await page.route('**/api/**', (route) => route.abort())
  await page.getByRole('main').getByRole('button', { name: 'Buat Colony' }).first().click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Nama Colony').fill('Pondok Sunyi')
  await dialog.getByRole('button', { name: 'Buat Colony' }).click()
  const composer = page.getByRole('textbox', { name: '#general' })
  await composer.fill('halo pondok')
  await composer.press('Enter')
}

test('a colony founded while the service is away is founded once it is back, and its words and its address go along', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Ayu Perintis', { at: '/colonies' })
  await foundWithoutLine(page)
  await page.reload()
  await expect(page.getByRole('article').filter({ hasText: 'halo pondok' })).toBeVisible()
  // The address at which the colony lives before the service has given it an id. It is compared
  // with the real one below.
  const madeUp = new URL(page.url()).pathname

  await page.unroute('**/api/**')
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  // Looks the colony up by its name, as its id is not known until the service has founded it.
  const founded = async () => {
    const { body } = await service.ask(account, 'GET', '/v1/colony/colonies')
    return body.filter(({ name }: { name: string }) => name === 'Pondok Sunyi')
  }
  await expect.poll(async () => (await founded()).length, { timeout: 60_000 }).toBe(1)
  const [{ id }] = await founded()
  const channels = async () => (await service.ask(account, 'GET', `/v1/colony/channels?colonyId=${id}`)).body
  // The text channel must come first, because the next step takes the first entry as the one that
  // holds the message.
  await expect.poll(channels, { timeout: 60_000 }).toMatchObject([{ name: 'general' }, { name: 'General', type: 'voice' }])
  const [{ id: channelId }] = await channels()
  // The test does not navigate here: the open page has to exchange its made-up address for the
  // real one by itself.
  await expect(page).toHaveURL(`${service.origin}/channels/${id}/${channelId}`)
  expect(madeUp).not.toContain(id)
  await expect
    .poll(async () => (await service.ask(account, 'GET', `/v1/colony/channels/${channelId}/messages`)).body)
    .toMatchObject([{ content: expect.any(String) }])
  // Exactly one row: the copy that waited and the copy that the service stored must not stand side
  // by side.
  await expect(page.getByRole('article').filter({ hasText: 'halo pondok' })).toHaveCount(1)
  await page.reload()
  await expect(page.getByRole('article').filter({ hasText: 'halo pondok' })).toHaveCount(1)
})

test('a colony founded while the service is away is founded with the next sign-in when the session has ended meanwhile', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Ayu Dermaga', { at: '/colonies' })
  await foundWithoutLine(page)
  const row = page.getByRole('article').filter({ hasText: 'halo pondok' })
  await expect(row).toBeVisible()

  // The block concerns only requests of this page, so the session can be ended at the service
  // while the page knows nothing of it.
  const [session] = (await service.ask(account, 'GET', '/v1/users/me/sessions')).body
  await service.ask(account, 'DELETE', `/v1/users/me/sessions/${session.id}`)
  await page.unroute('**/api/**')
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await page.getByRole('dialog', { name: 'Sesi berakhir' }).getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  // Listening starts before the account is chosen, since an answer that came during the click
  // would otherwise be missed. Awaiting it before the reload makes sure that the message is stored
  // by then.
  const isStored = page.waitForResponse(
    (answer) => answer.url().endsWith('/messages') && answer.request().method() === 'POST' && answer.ok(),
  )
  await page.getByRole('button', { name: /Ayu Dermaga/ }).click()
  await isStored
  await page.reload()
  await expect(row).toHaveCount(1)
})

// Played twice: once with both pages left open, once with both gone before the service returns, so
// that all waiting work must come from the browser's storage.
for (const isReloaded of [false, true]) {
  const how = isReloaded ? ', even if both close the page meanwhile' : ''
  test(`all that two people do while the service is away stands as they did it once it is back${how}`, async ({ arrive, service }) => {
    test.slow()
    const [ayu, bima] = await Promise.all([arrive('Ayu Sinyal', outside), arrive('Bima Sinyal', outside)])
    const { at, stored } = await startConversation(service, [ayu.account, bima.account])
    const path = `/v1/colony/channels/${at.split('/').at(-1)}`
    const poll = { question: 'Kapan?', answers: [1, 2].map((id) => ({ id, text: `Hari ${id}`, votes: [] })), durationHours: 24 }
    // Sent one after the other to fix their order: awal, salah, poll. Once salah is deleted, the
    // poll is the second message, and the end of the test relies on that.
    for (const body of [
      { content: 'awal' },
      { content: 'salah' },
      { content: '', attachments: [{ type: 'poll', url: '', name: 'Kapan?', pollData: poll }] },
    ])
      await service.ask(ayu.account, 'POST', `${path}/messages`, body)
    await service.ask(ayu.account, 'POST', `${path}/threads`, { name: 'Bekal', initialMessage: 'Bawa apa?' })
    const row = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })
    const openThread = async (page: Page) => {
      await page.getByRole('button', { name: 'Thread', exact: true }).click()
      await page.getByRole('button', { name: /Bekal/ }).click()
      await expect(page.getByRole('dialog')).toHaveCount(1) // the list of threads hears Escape while it fades away
    }
    const enter = async ({ page }: typeof ayu) => {
      await page.goto(service.origin + at)
      // The poll is the last of the three messages, so once it shows, the conversation has been
      // loaded before the service is killed.
      await expect(row(page, 'Kapan?')).toBeVisible()
    }
    await Promise.all([ayu, bima].map(enter))
    await openThread(ayu.page)
    const reply = ayu.page.getByRole('dialog', { name: 'Bekal' }).getByRole('textbox')

    await service.kill()
    await reply.fill('roti')
    await reply.press('Enter')
    await reply.fill('kopi')
    await reply.press('Enter')
    await ayu.page.keyboard.press('Escape')
    for (const text of ['satu', 'dua']) await write(ayu.page, `${text} dari Ayu`)
    for (const text of ['satu', 'dua']) await write(bima.page, `${text} dari Bima`)
    await row(ayu.page, 'salah').hover()
    await ayu.page.getByRole('button', { name: 'Hapus Pesan' }).click()
    await expect(row(ayu.page, 'salah')).toHaveCount(0)
    await row(bima.page, 'awal').hover()
    await bima.page.getByRole('button', { name: 'Suka', exact: true }).click()
    await row(bima.page, 'Kapan?').getByText('Hari 2').click()
    await bima.page.getByRole('button', { name: 'Kirim suara' }).click()
    await bima.page.locator('input[type=file]').first().setInputFiles({ name: 'peta.png', mimeType: 'image/png', buffer: dot })
    await expect(bima.page.getByText('peta.png')).toBeVisible()
    await write(bima.page, 'petanya')
    // Leaves the app altogether, so neither page can send anything until it is opened again.
    if (isReloaded) for (const { page } of [ayu, bima]) await page.goto('about:blank')
    await new Promise((done) => setTimeout(done, 3_000))

    await service.start()
    if (isReloaded) await Promise.all([ayu, bima].map(({ page }) => page.goto(service.origin + at)))
    // awal, four greetings and petanya make six. The poll has no text and is filtered out, and
    // salah must be gone.
    await expect.poll(async () => (await stored()).filter((text) => text !== '').length, { timeout: 60_000 }).toBe(6)
    // Takes the known words out of each row in the order shown. Without the g flag a row gives at
    // most one entry, and a row without a match, such as the poll, gives none.
    const words = (page: Page) =>
      page
        .getByRole('article')
        .evaluateAll((rows) => rows.flatMap((one) => one.textContent?.match(/awal|salah|(?:satu|dua) dari (?:Ayu|Bima)|petanya/) ?? []))
    for (const { page } of [ayu, bima]) {
      // The six messages with text and the poll.
      await expect(page.getByRole('article')).toHaveCount(7, { timeout: 30_000 })
      await expect(row(page, 'awal').getByRole('button', { name: '👍 1' })).toBeVisible()
      await expect(page.getByRole('img', { name: 'peta.png' })).toHaveAttribute('src', /\/community\/files\//)
    }
    // How the words of the two people interleave is left open, but both pages must agree on it.
    // Beyond that, awal stays first and each person's own messages keep the order in which they
    // were written.
    const order = await words(ayu.page)
    expect(order).toEqual(await words(bima.page))
    const by = (name: string) => order.filter((text) => text.endsWith(name))
    expect([order[0], by('Ayu'), by('Bima')]).toEqual(['awal', ['satu dari Ayu', 'dua dari Ayu'], ['satu dari Bima', 'dua dari Bima']])
    await openThread(bima.page)
    await expect(bima.page.getByRole('dialog', { name: 'Bekal' }).getByRole('article')).toContainText(['Bawa apa?', 'roti', 'kopi'])
    const [, question] = (await service.ask(ayu.account, 'GET', `${path}/messages`)).body
    // Bima chose the second answer, so his vote stands there once and the first answer has none.
    expect(question.poll.answers).toMatchObject([{ votes: [] }, { votes: [bima.account.id] }])
  })
}

// Each signal gets a service of its own, since the test ends it.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
  test(`${signal} stops the service in good order, also when it comes twice: nothing is left beside its one file`, async () => {
    const service = await LocalService.start({ QUORVANE_DEMO: '0' })
    // The size of SQLite's write-ahead log, which holds writes not yet moved into the database
    // file. stat fails if the file is missing, so the check below wants it present and empty.
    const latestWrites = async () => (await stat(join(service.dataFolder, 'quorvane.db-wal'))).size
    // Without waiting writes at the start, an empty log at the end would prove nothing.
    expect(await latestWrites()).toBeGreaterThan(0)
    // Set up before the first signal, because the next line waits for that one. The second signal
    // follows about 3 ms later, meant to arrive while the service is still closing.
    setTimeout(() => void service.kill(signal), 3)
    await service.kill(signal)
    expect(await latestWrites()).toBe(0)
    await service.stop()
  })
}

test('one hears that the line is gone and that a message waits, and when both are over; a message taken at once is silent', async ({
  arrive,
  service,
}) => {
  const { page, account } = await arrive('Ayu Dengar', outside)
  const { at } = await startConversation(service, [account])
  const words: string[] = []
  // Cuts off the five characters of the mark: "Says Terkirim" is kept as "Terkirim". Other console
  // output is ignored.
  page.on('console', (message) => message.text().startsWith('Says ') && words.push(message.text().slice(5)))
  // Runs at the start of each document loaded from now on, so it has to be registered before the
  // page is opened below. Every 50 ms it looks for visible words in the polite live regions and
  // logs each text once per document.
  await page.addInitScript(() => {
    const said = new Set<string | null>()
    setInterval(() => {
      for (const word of document.querySelectorAll('span[aria-live=polite] > *')) {
        // Without this option an element with visibility: hidden would count as visible, and words
        // not yet shown would be logged.
        if (!word.checkVisibility({ visibilityProperty: true }) || said.has(word.textContent)) continue
        said.add(word.textContent)
        console.log(`Says ${word.textContent}`)
      }
    }, 50)
  })
  await page.goto(service.origin + at)
  await write(page, 'Sampai')
  await expect(page.getByRole('article')).toHaveCount(1)
  // Time for about twenty looks, so that an announcement that comes late is caught too.
  await page.waitForTimeout(1_000)
  expect(words).toEqual([])

  await service.kill()
  await write(page, 'Menunggu')
  // Either of the two may come first, so they are compared sorted. toSorted works on a copy and
  // leaves the list in order of arrival, which lets slice(2) below drop exactly these two.
  await expect.poll(() => words.toSorted()).toEqual(['Belum terkirim', 'Tidak terhubung'])
  await service.start()
  await expect.poll(() => words.slice(2).toSorted()).toEqual(['Terhubung lagi', 'Terkirim'])
})

test('a device to which no list of channels has come calls no colony empty, and asks again', async ({ open, service }) => {
  const account = await service.account('Ayu Sunyi')
  const { at } = await startConversation(service, [account])
  const page = await open(account, { ...outside, at: '/quests' })
  // A single star does not cross a slash: channels?colonyId=1 is refused, while
  // channels/1/messages still gets through.
  await page.route('**/colony/channels*', (route) => route.fulfill({ status: 503 }))
  // The visit to the other page may have left a list in storage. It is removed before the page's
  // own scripts can read it.
  await page.addInitScript(() => localStorage.removeItem('quorvane_colony_channels_v3'))
  await page.goto(service.origin + at)
  const retry = page.getByRole('main').getByRole('button', { name: 'Coba lagi' })
  await expect(retry).toBeVisible()
  await page.unrouteAll()
  await retry.click({ timeout: 2000 }).catch(() => {}) // unless the page has just asked again by itself
  // The real check, whether the button was pressed or the page was quicker: the channel has come
  // and can be written in.
  await expect(composerOf(page)).toBeEditable()
})
