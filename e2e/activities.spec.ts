/*
 * Checks how shared activities start, end and give way to one another in conversations, calls,
 * invite links and screen sharing. The tests prepare accounts and a channel through the service,
 * then open an activity from a list, by an address or by an event on the window. Where several
 * people take part, the result is read in the other person's page too, since the activity's state
 * is shared. The square e2 on the page stands for an open chess board. Waits for requests,
 * responses and sockets are set up before the step that causes them.
 */
import type { Page } from '@playwright/test'
import { bar, isHeard, liveTracks, meet, startRoom } from './calling'
import { composerOf, startConversation, write } from './conversation'
import { expect, outside, test } from './fixtures'

test('an activity from the composer invites the others, who need one press; an app of one’s own disturbs nobody', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  await Promise.all([ayu, bima].map(({ page }) => page.goto(service.origin + at)))

  await ayu.page.getByRole('button', { name: 'Aplikasi & Aktivitas' }).click()
  await ayu.page.getByRole('button', { name: /Share Screen.*Quorvane Native/ }).click()
  const header = (page: typeof ayu.page) => page.getByRole('heading', { name: 'Share Screen', exact: true })
  await expect(header(ayu.page)).toBeVisible()
  // The launch also writes the activity into the address, which is what the other tests use to
  // open one directly.
  await expect(ayu.page).toHaveURL(/activity=screenshare/)

  await bima.page.getByRole('button', { name: 'Mulai', exact: true }).click()
  await expect(header(bima.page)).toBeVisible()
  // Joining must not start the activity anew or take it from the person who began it.
  await expect(header(ayu.page)).toBeVisible()

  // What the assistant proposes opens for its reader alone.
  await bima.page.evaluate(() => window.dispatchEvent(new CustomEvent('quorvane_launch_standalone', { detail: { appId: 'farm-merge' } })))
  await bima.page.getByRole('button', { name: 'Panen Tanaman (+1)' }).click()
  await expect(bima.page.getByText('1 Unit')).toBeVisible()
  await expect(bima.page).toHaveURL(/\/applications\?activity=farm-merge/)
  // Only the second person's page has moved to /applications; the shared activity still stands for
  // the first.
  await expect(header(ayu.page)).toBeVisible()
})

test('whoever comes late to the farm goes on with what the others have harvested', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Tani', outside), arrive('Bima Tani', outside)])
  const { at } = await startRoom(service, 'voice', [ayu.account, bima.account])
  const harvest = (page: typeof ayu.page) => page.getByRole('button', { name: 'Panen Tanaman (+1)' }).click()
  await ayu.page.goto(`${service.origin}${at}?activity=farm-merge`)
  // The first person harvests twice and waits for each count, so 2 is settled before the other one
  // arrives. The latecomer must read 2 before pressing anything, and that person's single press
  // must then give 3 on both pages. A count kept per page would show 1 here.
  for (const count of [1, 2]) {
    await harvest(ayu.page)
    await expect(ayu.page.getByText(`${count} Unit`)).toBeVisible()
  }
  await bima.page.goto(`${service.origin}${at}?activity=farm-merge`)
  await expect(bima.page.getByText('2 Unit')).toBeVisible()
  await harvest(bima.page)
  for (const { page } of [ayu, bima]) await expect(page.getByText('3 Unit')).toBeVisible()
})

test('whoever comes by an old invitation joins what runs now, and whoever goes elsewhere takes it from nobody', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  const other = await startConversation(service, [ayu.account, bima.account])
  const heading = (page: typeof ayu.page, name: string) => page.getByRole('heading', { name, exact: true }).first()
  const launch = async (page: typeof ayu.page, name: RegExp) => {
    await page.getByRole('button', { name: 'Aplikasi & Aktivitas' }).click()
    await page.getByRole('button', { name }).click()
  }
  await ayu.page.goto(service.origin + at)
  // Listening starts before the launch, since the answer could otherwise come and go unnoticed.
  // Waiting for it ensures that the invitation to the shared screen is in the channel before chess
  // takes its place in the next step.
  const isInvited = ayu.page.waitForResponse((answer) => answer.request().method() === 'POST' && answer.url().endsWith('/messages'))
  await launch(ayu.page, /Share Screen.*Quorvane Native/)
  await isInvited
  await ayu.page.goto(`${service.origin}${at}?activity=chess`)
  await expect(heading(ayu.page, 'Quorvane Chess')).toBeVisible()
  // The initials of the first account in the call's toolbar show that this person has joined,
  // which the count of one person on the other page depends on.
  await expect(ayu.page.getByRole('toolbar', { name: 'Kontrol panggilan' }).getByText('AU')).toBeVisible()

  await bima.page.goto(service.origin + at)
  await expect(bima.page.getByText('1 orang di panggilan')).toBeVisible()
  await bima.page.getByRole('button', { name: 'Mulai', exact: true }).click()
  // The button belongs to an invitation to the shared screen, yet it must lead to chess, which
  // runs now, and must leave the first person's board alone.
  await expect(heading(bima.page, 'Quorvane Chess')).toBeVisible()
  await expect(heading(ayu.page, 'Quorvane Chess')).toBeVisible()

  // The function runs in the page and can't see the variables of the test, so the channel id is
  // handed over as an argument. It is the last part of the path: '/channels/a/b' gives 'b'.
  const launchIn = (place: string) =>
    bima.page.evaluate(
      (channelId) => window.dispatchEvent(new CustomEvent('quorvane_launch_activity', { detail: { appId: 'screenshare', channelId } })),
      place.split('/').at(-1),
    )
  await launchIn(other.at)
  await expect(heading(bima.page, 'Share Screen')).toBeVisible()
  await launchIn(at) // from outside nobody ends what others play there
  await expect(heading(bima.page, 'Quorvane Chess')).toBeVisible()
  await expect(heading(ayu.page, 'Quorvane Chess')).toBeVisible()

  // Once it is closed, everybody reads the channel again.
  const socket = bima.page.waitForEvent('websocket')
  const arrival = socket.then((line) => line.waitForEvent('framesent', ({ payload }) => payload.includes('START_ACTIVITY')))
  await bima.page.goto(`${service.origin}${at}?activity=chess`)
  await arrival
  await expect(bima.page.getByRole('toolbar', { name: 'Kontrol panggilan' }).getByText('AU')).toBeVisible()
  await ayu.page.getByRole('button', { name: 'Akhiri untuk semua' }).click()
  // The first press opens a question whose confirming button has the same name, so the second is
  // looked for inside the dialog.
  await ayu.page.getByRole('dialog').getByRole('button', { name: 'Akhiri untuk semua' }).click()
  for (const { page } of [ayu, bima]) await expect(composerOf(page)).toBeVisible()
})

test('whoever starts another activity is asked what they are asked who end one, from whichever list', async ({ arrive, service }) => {
  const [ayu, bima] = [await arrive('Ayu Main'), await arrive('Bima Main')]
  await meet(service, [ayu, bima])
  const pick = async (list: RegExp, name: RegExp) => {
    await bima.page.getByRole('button', { name: list }).last().click()
    await bima.page.getByRole('dialog').getByRole('button', { name }).first().click()
  }
  const question = bima.page.getByRole('dialog', { name: 'Akhiri untuk semua' })
  // Nothing runs yet, so chess starts without a question and becomes the activity that the later
  // picks would end.
  await pick(/^Mulai Aktivitas/, /Chess/)
  await expect(ayu.page.locator('[data-square=e2]')).toBeVisible()
  // The list named Aplikasi & Aktivitas belongs to the composer, so the chat has to be open before
  // the loop can reach it.
  await bima.page.getByRole('button', { name: 'Buka Obrolan' }).click()
  // Both lists are tried while chess runs and both questions are declined. The question has to
  // vanish before the next round, and the board must still be there after both.
  for (const list of [/^Aplikasi & Aktivitas$/, /^Aktivitas Aktif/]) {
    await pick(list, /Share Screen/)
    await question.getByRole('button', { name: 'Batal' }).click()
    await expect(question).toHaveCount(0)
  }
  await expect(ayu.page.locator('[data-square=e2]')).toBeVisible()
  await pick(/^Aktivitas Aktif/, /Share Screen/)
  await question.getByRole('button', { name: 'Akhiri untuk semua' }).click()
  for (const { page } of [ayu, bima]) await expect(page.getByRole('heading', { name: 'Share Screen', exact: true })).toBeVisible()
})

test('in a channel the assistant opens what it was asked for, for everybody', async ({ arrive, service }) => {
  const ayu = await arrive('Ayu Uji', outside)
  const { at } = await startConversation(service, [ayu.account])
  await ayu.page.goto(service.origin + at)
  // The page has to be ready for writing first. After that no button is pressed: the message alone
  // must open the activity.
  await expect(composerOf(ayu.page)).toBeVisible()
  await write(ayu.page, '@tovik buka share screen')
  await expect(ayu.page.getByRole('heading', { name: 'Share Screen', exact: true })).toBeVisible()
})

test('an invite link leads into its activity in the call, and nowhere else, also those who sign in on the way', async ({
  open,
  service,
}) => {
  const { at } = await startRoom(service, 'voice', [await service.account('Ayu Uji')])
  // The null stands for nobody signed in, so the invite has to outlast the whole sign-in.
  // Splitting a path such as '/channels/a/b' gives '', 'channels', 'a', 'b', and index 2 picks
  // 'a'.
  const page = await open(null, { at: `/messages?invite=${at.split('/')[2]}&activity=chess` })
  await page.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await page.getByRole('textbox', { name: 'Nama kamu' }).fill('Bima Tamu')
  await page.keyboard.press('Enter')
  await expect(page.locator('[data-square=e2]')).toBeVisible({ timeout: 60_000 })
  // The whole address is compared, so an invite left in it after joining would fail here.
  await expect(page).toHaveURL(`${service.origin}${at}?activity=chess`)
  await page.getByRole('region', { name: 'Akun' }).getByRole('button', { name: 'Putus Panggilan' }).click()
  // Hanging up must take the activity out of the address and leave no row that would open it
  // again.
  await expect(page).not.toHaveURL(/activity/)
  await expect(page.getByTitle('Klik untuk membuka aktivitas')).toHaveCount(0)
})

test('an invite waits in the address for as long as joining takes', async ({ arrive, service }) => {
  const { at } = await startRoom(service, 'voice', [await service.account('Ayu Uji')])
  const { page } = await arrive('Bima Lambat', outside)
  let join = async () => {}
  // The handler doesn't answer the request but keeps a function that lets it go on. The page
  // therefore stays in the middle of joining until the test calls join().
  await page.route('**/colonies/join', (route) => {
    join = () => route.continue()
  })
  const joining = page.waitForRequest('**/colonies/join')
  await page.goto(`${service.origin}${at}?invite=${at.split('/')[2]}&activity=chess`)
  await joining
  // Three seconds give the page time to drop the invite too early, which the next check would
  // notice.
  await page.waitForTimeout(3000)
  await expect(page).toHaveURL(/invite=/)
  await join()
  await expect(page.locator('[data-square=e2]')).toBeVisible({ timeout: 60_000 })
  await expect(page).toHaveURL(`${service.origin}${at}?activity=chess`)
})

test('whoever reads elsewhere meanwhile is in no call there, after a reload or the next sign-in', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Pembaca', outside)
  const { at } = await startRoom(service, 'voice', [account])
  const readElsewhere = async () => {
    await page.goto(`${service.origin}${at}?activity=chess`)
    await expect(page.locator('[data-square=e2]')).toBeVisible()
    await page.getByRole('button', { name: 'umum' }).click()
    // A composer shows that a text channel is open, so the page has left the view of the call. The
    // same sign is used after the reload and after the next sign-in.
    await expect(composerOf(page)).toBeVisible()
  }
  await readElsewhere()
  await page.reload()
  await expect(composerOf(page)).toBeVisible()

  await readElsewhere()
  // The session is ended at the service and not in the page, which has to find out by itself and
  // show the dialog. The same account is then chosen again, so anything remembered about the call
  // would have its chance to return.
  const [session] = (await service.ask(account, 'GET', '/v1/users/me/sessions')).body
  await service.ask(account, 'DELETE', `/v1/users/me/sessions/${session.id}`)
  await page.getByRole('dialog', { name: 'Sesi berakhir' }).getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await page.getByRole('button', { name: /Ayu Pembaca/ }).click()
  await expect(composerOf(page)).toBeVisible()
})

/** What the browser would ask for, from the next page on. */
const offerScreen = (page: Page) =>
  page.addInitScript(() => {
    // Stands in for the browser's own picker, which a test can't operate in the page, and answers
    // with the stream of a canvas.
    navigator.mediaDevices.getDisplayMedia = async () => {
      const screen = document.createElement('canvas')
      // The context is not used, but a browser may refuse to capture a canvas that has none yet.
      screen.getContext('2d')
      return screen.captureStream()
    }
  })

test('whoever closes the activity by which they show their screen shows it no longer', async ({ arrive, service }) => {
  const [ayu, bima] = [await arrive('Ayu Layar'), await arrive('Bima Layar')]
  await offerScreen(ayu.page)
  await meet(service, [ayu, bima])
  await ayu.page.evaluate(() => window.dispatchEvent(new CustomEvent('quorvane_launch_activity', { detail: { appId: 'screenshare' } })))
  await ayu.page.getByRole('button', { name: 'Mulai Bagikan Layar Sekarang' }).click()
  await expect(bima.page.getByText('Layar Langsung')).toBeVisible()
  await ayu.page.getByRole('button', { name: 'Tutup Aktivitas' }).click()
  // The heading and the video are checked apart: the activity must be gone for the other person,
  // and the picture must have stopped as well.
  await expect(bima.page.getByRole('heading', { name: 'Share Screen' })).toHaveCount(0)
  await expect(bima.page.locator('video')).toHaveCount(0)
})

test('whoever shares their screen sees so and can end it, also when others have gone on to another activity', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Lupa', outside), arrive('Bima Main', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  // An init script touches only documents that load later, so this has to come before the goto
  // below.
  await offerScreen(ayu.page)
  for (const { page } of [ayu, bima]) await page.goto(`${service.origin}${at}?activity=screenshare`)
  await ayu.page.getByRole('button', { name: 'Mulai Bagikan Layar Sekarang' }).click()
  await expect(bima.page.getByText('Layar Langsung')).toBeVisible()
  const launch = (appId: string) =>
    bima.page.evaluate((appId) => window.dispatchEvent(new CustomEvent('quorvane_launch_activity', { detail: { appId } })), appId)
  await launch('chess')
  await expect(ayu.page.locator('[data-square=e2]')).toBeVisible()
  const stop = { name: 'Hentikan Berbagi Layar' }
  // The page has followed the others to chess, but the screen is still shared, so the button for
  // ending it must have moved to the bar.
  await expect(bar(ayu.page).getByRole('button', stop)).toBeVisible()

  // On a narrow window the activity is made small, and the button has to be found in the row that
  // remains of it.
  await ayu.page.setViewportSize({ width: 390, height: 844 })
  await ayu.page.getByRole('button', { name: 'Perkecil Aktivitas' }).click()
  const row = ayu.page.getByRole('region', { name: 'Quorvane Chess' })
  await row.getByRole('button', stop).press('Enter')
  await expect(ayu.page.getByRole('button', stop)).toHaveCount(0)
  // The pressed button disappears together with its focus, so the row must take the focus over for
  // whoever uses the keyboard.
  await expect(row).toBeFocused()
  await launch('screenshare')
  await bima.page.getByRole('dialog').getByRole('button', { name: 'Akhiri untuk semua' }).click()
  await expect(bima.page.getByRole('button', { name: 'Mulai Bagikan Layar Sekarang' })).toBeVisible()
})

test('in cinema mode one sees whether one is heard and seen, and can end it, in an activity as in an app', async ({ arrive, service }) => {
  const ayu = await arrive('Ayu Bioskop')
  const { page } = ayu
  await meet(service, [ayu])
  const press = (name: string) => page.getByRole('main').getByRole('button', { name }).first().click()
  const launch = (event: string) =>
    page.evaluate((name) => window.dispatchEvent(new CustomEvent(name, { detail: { appId: 'farm-merge' } })), event)
  await press('Nyalakan Kamera')
  // Microphone and camera make two live tracks. Turning the camera off must bring this to 1, which
  // shows that its track has ended and isn't merely hidden.
  await expect.poll(() => liveTracks(page)).toBe(2)
  await launch('quorvane_launch_activity')
  await press('Mode Sinematik')
  await press('Matikan Kamera')
  await expect.poll(() => liveTracks(page)).toBe(1)
  await press('Bisukan Mikrofon')
  await expect.poll(() => isHeard(page)).toBe(false)
  // Leaves cinema mode, so that it can be entered anew in the app that follows.
  await page.keyboard.press('Escape')

  await launch('quorvane_launch_standalone')
  await expect(page).toHaveURL(/applications/)
  await press('Mode Sinematik')
  // The microphone was muted in the activity and is switched on in the app, so the mute must have
  // carried over from one to the other.
  await press('Nyalakan Mikrofon')
  await expect.poll(() => isHeard(page)).toBe(true)
})
