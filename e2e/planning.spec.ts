/*
 * Follows plans through calendar, task list and board: meetings across time zones, tasks and
 * cards, who may read an appointment, interest in events, and scheduled messages. The tests
 * prepare colonies and channels through `service.ask`, act on the pages, and compare these with
 * each other or with what the service returns. Dates are counted from today in Jakarta, so
 * expected texts are computed instead of written down. Where several people or devices take part,
 * their pages are usually opened first, so that a change has to reach a page already in use.
 */
import type { Page } from '@playwright/test'
import { expect, outside, test } from './fixtures'

/** The day in Jakarta after so many days, as date fields take it. */
const dayFromToday = (days: number) => new Date(Date.now() + days * 86_400_000).toLocaleDateString('sv-SE', { timeZone: 'Asia/Jakarta' })

test('on the other side of the world a meeting stands at the hour there, and at the one that was planned', async ({ open, service }) => {
  const [ayu, bima] = await Promise.all([service.account('Ayu Rapat'), service.account('Bima Rapat')])
  const { body: colony } = await service.ask(ayu, 'POST', '/v1/colony/colonies', {
    name: 'Tim Rapat',
    isPublic: true,
    visibility: 'public',
  })
  await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'Teras', type: 'voice', colonyId: colony.id })
  await service.ask(bima, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  const [ayusPage, bimasPage] = await Promise.all([
    open(ayu, { at: '/calendar' }),
    open(bima, { at: '/calendar', timezoneId: 'America/Los_Angeles' }),
  ])

  await ayusPage.getByRole('button', { name: 'Jadwalkan Meeting' }).first().click()
  const form = ayusPage.getByRole('dialog', { name: 'Jadwalkan Acara / Meeting' })
  await form.getByLabel('Judul Acara').fill('Bagi tugas dapur')
  // `dayFromToday` formats with the Swedish locale because it yields year-month-day, the form a
  // date field takes. Jakarta has no summer time, so adding whole days of 24 hours lands on the
  // right date.
  await form.getByLabel('Tanggal').fill(dayFromToday(3))
  await form.getByLabel('Waktu (WIB)').fill('23:30')
  await form.getByLabel('Pilih Colony').click()
  await ayusPage.getByRole('option', { name: 'Tim Rapat' }).click()
  await form.getByLabel('Saluran Suara').click()
  await ayusPage.getByRole('option', { name: 'Teras' }).click()
  await form.getByRole('button', { name: 'Simpan Jadwal' }).click()
  await expect(form).toBeHidden()

  const cardOf = (page: Page) => page.getByRole('listitem').filter({ hasText: 'Bagi tugas dapur' })
  const [ayusCard, bimasCard] = [cardOf(ayusPage), cardOf(bimasPage)]
  await ayusPage.getByRole('tab', { name: /Agenda/ }).click()
  await bimasPage.getByRole('tab', { name: /Agenda/ }).click()
  // Bima's page was loaded before the meeting existed. The focus event imitates his return to the
  // window, which gives the page a reason to look again.
  await bimasPage.evaluate(() => window.dispatchEvent(new Event('focus')))
  const when = (await ayusCard.getByRole('time').textContent()) ?? ''
  // In Jakarta the hour stands once, without a second one in brackets.
  expect(when).toMatch(/ - 23:30 WIB$/)
  // The offset fixes the moment whatever zone the test machine is in. 23:30 at +07:00 is 16:30
  // UTC, in Los Angeles 09:30 in summer and 08:30 in winter, which is why the expected text is
  // calculated.
  const moment = new Date(`${dayFromToday(3)}T23:30:00+07:00`)
  const there = { timeZone: 'America/Los_Angeles' }
  const day = moment.toLocaleDateString('id-ID', { ...there, weekday: 'long', day: 'numeric', month: 'long', year: 'numeric' })
  const hour = moment.toLocaleTimeString('sv-SE', { ...there, timeStyle: 'short' })
  await expect(bimasCard.getByRole('time')).toHaveText(`${day} - ${hour} (23:30 WIB)`)

  await bimasCard.getByRole('button', { name: 'Gabung Call' }).click()
  await expect(bimasPage.getByRole('main').getByRole('heading', { name: 'Teras' })).toBeVisible()
})

test('a task is done, and open again, on its board too', async ({ arrive, service }) => {
  const { page, account } = await arrive('Citra Tugas', { at: '/friends' })
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', {
    name: 'Tim Tugas',
    isPublic: true,
    visibility: 'public',
  })
  const { body: board } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'papan', type: 'kanban', colonyId: colony.id })
  // Due yesterday, so that it counts as overdue. The two spreads merely group the fields and make
  // one flat object.
  await service.ask(account, 'POST', '/v1/community/assignments', {
    ...{ title: 'Timbang tas', description: '', columnId: 'review', priority: 'high', dueDate: dayFromToday(-1), tags: [] },
    ...{ assigneeId: 'current-user', channelId: board.id, colonyId: colony.id },
  })
  await page.getByRole('button', { name: 'Tugas Saya' }).click()
  const task = page.getByRole('listitem').filter({ hasText: 'Timbang tas' })
  const tab = (name: string) => page.getByRole('tab', { name })
  // The tab's text is its label with the count directly behind it. At zero the number disappears,
  // as the check after completion expects.
  await expect(tab('Terlewat')).toHaveText('Terlewat1')

  await task.getByRole('button', { name: 'Tandai selesai' }).click()
  await expect(task).toHaveCount(0)
  await expect(tab('Terlewat')).toHaveText('Terlewat')
  // After a reload the task has to be found under 'Selesai', so its completion must have been kept
  // and not just shown.
  await page.reload()
  await tab('Selesai').click()
  await task.getByRole('button', { name: 'Tandai belum selesai' }).click()
  await tab('Terlewat').click()
  await task.getByRole('button', { name: 'Buka di Papan' }).click()
  // The task was created with `columnId: 'review'`; after being done and reopened it is expected
  // in the region 'Rencana'.
  await expect(page.getByRole('region', { name: 'Rencana' }).getByRole('article')).toHaveText(/Timbang tas/)
})

test('a card goes only after a question, and not by the hand of somebody who may only read its board', async ({ open, service }) => {
  const [ayu, bima] = await Promise.all([service.account('Ayu Papan'), service.account('Bima Papan')])
  const { body: colony } = await service.ask(ayu, 'POST', '/v1/colony/colonies', { name: 'Tim Papan', visibility: 'public' })
  await service.ask(bima, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  const { body: board } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'papan', type: 'kanban', colonyId: colony.id })
  // Eight repetitions of 39 characters make 312 before the closing sentence, enough for the card
  // to fold its description.
  const description = `${'Ember, kuas dan cat putih dari gudang. '.repeat(8)}Kuncinya ada pada Citra.`
  for (const title of ['Cat pagar', 'Beli paku'])
    await service.ask(ayu, 'POST', '/v1/community/assignments', { title, description, assigneeId: bima.id, channelId: board.id })

  const page = await open(bima, { at: `/channels/${colony.id}/${board.id}` })
  const card = (title: string) => page.getByRole('article', { name: title })
  const question = page.getByRole('dialog', { name: 'Hapus tugas' })
  const lastWords = card('Cat pagar').getByText('Kuncinya ada pada Citra.')
  // The closing sentence shares one element with the rest of the description, so this is the
  // height of the whole text. Folded text is still in the page, which is why height is measured
  // and not visibility.
  const height = async () => (await lastWords.boundingBox())?.height ?? 0
  const folded = await height()
  await card('Cat pagar').getByRole('button', { name: 'Selengkapnya' }).click()
  await expect.poll(height).toBeGreaterThan(2 * folded)

  // The first round declines. The second begins by finding the card still there, which proves that
  // declining removed nothing, and then confirms.
  for (const answer of ['Batal', 'Hapus']) {
    await expect(card('Beli paku')).toBeVisible()
    await card('Beli paku').hover()
    await card('Beli paku').getByRole('button', { name: 'Hapus kartu' }).click()
    await expect(question).toContainText('Hapus "Beli paku" dari papan #papan untuk semua orang?')
    await question.getByRole('button', { name: answer }).click()
  }
  await expect(card('Beli paku')).toHaveCount(0)
  const cards = async () => (await service.ask(ayu, 'GET', `/v1/community/assignments?channelId=${board.id}`)).body
  await expect.poll(cards).toHaveLength(1)

  const tasks = await open(bima, { at: '/assignments' })
  const task = tasks.getByRole('listitem').filter({ hasText: 'Cat pagar' })
  await task.hover()
  // The question is opened while Bima still may delete, and is answered only after the right has
  // been taken away. This tests that the service refuses even when the page had already offered
  // the deletion.
  await task.getByRole('button', { name: 'Hapus tugas' }).click()
  const rule = { type: 'role', name: '@everyone', allow: [], deny: ['SEND_MESSAGES'] }
  await service.ask(ayu, 'PUT', `/v1/colony/channels/${board.id}/permissions/@everyone`, rule)
  await expect(page.getByRole('button', { name: 'Tambah Kartu' })).toHaveCount(0)
  // The card was unfolded earlier, so the button for folding it is still there. It has to be the
  // only one: a second button would make the locator ambiguous and fail the check.
  await expect(card('Cat pagar').getByRole('button')).toHaveAccessibleName('Lebih sedikit')

  await tasks.getByRole('dialog', { name: 'Hapus tugas' }).getByRole('button', { name: 'Hapus' }).click()
  await expect(tasks.getByText('Kamu tidak punya izin untuk melakukan ini.')).toBeVisible()
  await tasks.reload()
  // The array must match in number as well: one button without text and 'Buka di Papan', so none
  // for deleting. Marking the task as done still works, because it is assigned to Bima.
  await expect(task.getByRole('button')).toHaveText(['', 'Buka di Papan'])
  await task.getByRole('button', { name: 'Tandai selesai' }).click()
  await expect(task).toHaveCount(0)
  await expect.poll(cards).toMatchObject([{ title: 'Cat pagar', columnId: 'done' }])
})

test('an appointment is its writer’s own until they choose a colony, and the form says who will read it', async ({ open, service }) => {
  const [ayu, bima] = await Promise.all([service.account('Ayu Janji'), service.account('Bima Janji')])
  const { body: colony } = await service.ask(ayu, 'POST', '/v1/colony/colonies', { name: 'Tim Janji', visibility: 'public' })
  await service.ask(bima, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  // Keeps this colony's events and those under 'quorvane', where an appointment without a chosen
  // colony ends up, so that other events cannot disturb the comparison.
  const titlesOf = async (account: typeof ayu) => {
    const { body } = await service.ask(account, 'GET', '/v1/community/calendar/events')
    return body
      .filter((event: { colonyId: string }) => [colony.id, 'quorvane'].includes(event.colonyId))
      .map((event: { title: string }) => event.title)
  }
  const page = await open(ayu, { at: '/calendar' })
  const form = page.getByRole('dialog')
  // Checks the private default each time the form opens. The second call follows a meeting planned
  // for a colony, so it also shows that the earlier choice is not carried over.
  const plan = async (title: string) => {
    await page.getByRole('button', { name: 'Jadwalkan Meeting' }).first().click()
    await expect(form).toContainText('Hanya Anda yang dapat membacanya.')
    await form.getByLabel('Judul Acara').fill(title)
  }
  await page.getByRole('main').getByRole('button', { name: 'Tugas', exact: true }).click()
  await plan('Rapat panen')
  await form.getByLabel('Pilih Colony').click()
  await page.getByRole('option', { name: 'Tim Janji' }).click()
  await expect(form).toContainText('Semua anggota Tim Janji dapat membacanya.')
  await form.getByRole('button', { name: 'Simpan Jadwal' }).click()
  await expect(form).toBeHidden()
  await expect(page.getByRole('listitem').filter({ hasText: 'Rapat panen' })).toBeVisible()
  await plan('Dokter: hasil tes')
  await form.getByRole('button', { name: 'Simpan Jadwal' }).click()
  await expect(form).toBeHidden()
  // Both readers are compared at once: Ayu gets both titles, Bima just the one planned for the
  // colony.
  expect([await titlesOf(ayu), await titlesOf(bima)]).toEqual([['Rapat panen', 'Dokter: hasil tes'], ['Rapat panen']])

  // This entry names a colony and is still private, because its type is `task`. Changing the type
  // to an activity below makes the form announce the colony's members as readers, so the notice
  // depends on both fields.
  await service.ask(ayu, 'POST', '/v1/community/calendar/events', {
    ...{ title: 'Scheduled: Kejutan', type: 'task', startTime: `${dayFromToday(0)}T23:00:00`, colonyId: colony.id, hubName: colony.name },
  })
  await page.reload()
  await page.getByRole('listitem').filter({ hasText: 'Kejutan' }).getByRole('button', { name: 'Edit Agenda' }).click()
  await expect(form).toContainText('Hanya Anda yang dapat membacanya.')
  await form.getByLabel('Tipe Agenda').click()
  await page.getByRole('option', { name: 'Aktivitas / Event' }).click()
  await expect(form).toContainText('Semua anggota Tim Janji dapat membacanya.')
})

test('interest in an event counts each person once, and goes on all their devices', async ({ open, service }) => {
  const [ayu, bima] = await Promise.all([service.account('Ayu Minat'), service.account('Bima Minat')])
  const { body: colony } = await service.ask(ayu, 'POST', '/v1/colony/colonies', { name: 'Tim Minat', visibility: 'public' })
  await service.ask(bima, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  await service.ask(ayu, 'POST', '/v1/community/calendar/events', {
    ...{ title: 'Panen raya', type: 'activity', startTime: `${dayFromToday(2)}T09:00:00`, colonyId: colony.id, hubName: colony.name },
  })
  const at = `/channels/${colony.id}`
  // Two pages for one person, both opened before any interest is shown, so each has to learn of
  // the other's change without a reload.
  const [laptop, phone] = await Promise.all([open(bima, { at }), open(bima, { at })])
  // Matches text that is a single digit and nothing else, which is enough for counts of 0 and 1.
  const count = (page: Page) => page.getByRole('dialog').getByText(/^\d$/)
  const show = (page: Page) => page.getByRole('button', { name: '1 Event' }).click()
  const hide = (page: Page) => page.getByRole('dialog').getByRole('button', { name: 'Tutup' }).last().click()
  await show(laptop)
  await expect(count(laptop)).toHaveText('0')
  await laptop.getByRole('button', { name: 'Tandai Tertarik' }).click()
  await expect(count(laptop)).toHaveText('1')
  await hide(laptop)
  await show(phone)
  await expect(count(phone)).toHaveText('1')
  // The name tells that the phone already knows of the interest marked on the laptop. `exact` is
  // needed because 'Tandai Tertarik' contains the same word.
  await phone.getByRole('button', { name: 'Tertarik', exact: true }).click()
  await expect(count(phone)).toHaveText('0')
  await show(laptop)
  await expect(count(laptop)).toHaveText('0')
  await laptop.getByRole('button', { name: 'Tandai Tertarik' }).click()
  const interested = async () => {
    const { body } = await service.ask(ayu, 'GET', '/v1/community/calendar/events')
    return body.find((event: { title: string }) => event.title === 'Panen raya').attendees.length
  }
  // Polls because the click returns before the service has stored the interest. The check after
  // leaving needs no polling, as that request has been awaited.
  await expect.poll(interested).toBe(1)
  // Leaving the colony also withdraws the interest, so the count falls from 1 to 0.
  await service.ask(bima, 'POST', `/v1/colony/colonies/${colony.id}/leave`, {})
  expect(await interested()).toBe(0)
})

test('a scheduled message stands on its day in the calendar', async ({ arrive, service }) => {
  const { page, account } = await arrive('Dimas Pesan', outside)
  const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', {
    name: 'Tim Pesan',
    isPublic: true,
    visibility: 'public',
  })
  const { body: channel } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'umum', type: 'text', colonyId: colony.id })
  await page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)
  await page.getByRole('textbox', { name: 'Kirim pesan ke #umum' }).fill('Jas hujan!')
  await page.getByRole('button', { name: /Aksi Pesan/ }).click()
  await page.getByRole('menuitem', { name: 'Catat di kalender' }).click()
  await page.getByRole('menuitem', { name: 'Waktu lain...' }).click()
  const form = page.getByRole('dialog', { name: 'Catat di kalender' })
  // In Jakarta the first hours of a day still belong to the day before in UTC.
  await form.getByLabel('Tanggal & Waktu').fill(`${dayFromToday(1)}T02:00`)
  await form.getByRole('button', { name: 'Catat di kalender' }).click()
  await expect(form).toBeHidden()
  // The notice says that the calendar only keeps a note of the message; sending it remains up to
  // the writer.
  await expect(page.getByText(/Dicatat di kalender untuk .+ Anda sendiri yang mengirim/)).toBeVisible()
  await expect(page.getByRole('button', { name: '0 Event' })).toBeVisible() // it is nobody else's

  await page.goto(`${service.origin}/calendar`)
  // Noon in Jakarta is 05:00 UTC on the same date, so the day is the same in both. 02:00 would be
  // 19:00 UTC on the day before.
  const tomorrow = new Date(`${dayFromToday(1)}T12:00:00+07:00`)
  const name = tomorrow.toLocaleDateString('id-ID', { timeZone: 'Asia/Jakarta', day: 'numeric', month: 'long', year: 'numeric' })
  // The calendar opens on the current month. If tomorrow is the first, its day has to be looked up
  // one month on. The space after the digit keeps the 10th to the 19th from matching.
  if (name.startsWith('1 ')) await page.getByRole('button', { name: 'Bulan Berikutnya' }).click()
  // The comma before the date prevents a partial match: without it, '2 Mei' would also be found in
  // '12 Mei'.
  const day = page.getByRole('button', { name: new RegExp(`, ${name}`) })
  await expect(day).toContainText('02:00 Scheduled: Jas hujan!')
  await day.click()
  await expect(page.getByRole('region', { name: new RegExp(name) }).getByRole('listitem')).toContainText(['02:00 WIB'])
})
