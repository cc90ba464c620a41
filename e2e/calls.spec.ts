/*
 * End-to-end tests of voice calls, video calls and stages, played by several pages against a
 * service that can be stopped and started on the way. People come from the fixtures, rooms from
 * the helpers, and the outcome is judged by what the pages show as well as by the recorded
 * connections and tracks. Recording has to be switched on before a page opens its call. Polls and
 * waiting assertions stand where a state needs time, while a plain expect reads it once, so the
 * steps before it must have brought the page that far.
 */
import type { Page } from '@playwright/test'
import {
  bar,
  beginStage,
  dock,
  enter,
  everybodyHears,
  hears,
  isHeard,
  liveTracks,
  meet,
  type Person,
  startRoom,
  watchCalls,
} from './calling'
import { expect, outside, test } from './fixtures'

test('two people, three and six hear each other, also when they join in the same moment', async ({ arrive, service }) => {
  // Three rounds follow, and in each of them both the entering and the hearing may take up to 60
  // seconds, which is why the whole test gets a longer limit.
  test.setTimeout(240_000)
  const names = ['Ani', 'Budi', 'Cici', 'Dodi', 'Euis', 'Fajar']
  const [ani, budi, cici, ...others] = await Promise.all(names.map((name) => arrive(`${name} Suara`, outside)))
  if (!ani || !budi || !cici) throw new Error('Nobody is there')
  const accounts = others.map(({ account }) => account)
  const room = await startRoom(service, 'voice', [ani.account, budi.account, cici.account, ...accounts])
  const inside: Person[] = []
  // The room grows from two to three to six, and the newcomers of one round enter together. After
  // each round those from earlier rounds are checked again too, so everybody must have 1, then 2,
  // then 5 others.
  for (const newcomers of [[ani, budi], [cici], others]) {
    await enter(newcomers, service.origin + room.at)
    inside.push(...newcomers)
    await everybodyHears(inside)
  }
})

test('a call goes on while its people read elsewhere, and whoever is muted stays muted', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Baca', outside), arrive('Budi Baca', outside)])
  await meet(service, [ani, budi])
  await everybodyHears([ani, budi])
  // This counts every connection since the page was loaded, closed ones included. As long as it
  // stays 1, the call was never set up a second time.
  const peers = () => ani.page.evaluate(() => window.peers.length)

  await dock(ani.page).getByRole('button', { name: 'Bisu' }).click()
  await expect(dock(ani.page).getByRole('button', { name: 'Bunyikan' })).not.toHaveAttribute('aria-pressed') // "Unmute, pressed" says nothing
  await expect(bar(ani.page).getByRole('button', { name: 'Nyalakan Mikrofon' })).toBeVisible()
  const tileOfAni = budi.page.getByRole('figure', { name: 'Ani Baca' })
  // The muting is checked on the other side as well: Budi's page has to learn of it, not just
  // Ani's own buttons.
  await expect(tileOfAni.getByLabel('Mikrofon mati')).toBeVisible()

  await ani.page.getByRole('button', { name: 'umum' }).click()
  await expect(ani.page.getByRole('textbox', { name: '#umum' })).toBeVisible()
  await expect(ani.page.getByRole('region', { name: 'Lobi' })).toBeVisible()
  // Both values are compared at once: sound from one person, over the very connection the call
  // began with. Leaving the room's page must not rebuild it.
  expect([await hears(ani.page, 1), await peers()]).toEqual([true, 1])

  await ani.page.getByTitle('Kembali ke Panggilan Penuh').click()
  await bar(ani.page).getByRole('button', { name: 'Mulai Aktivitas' }).click()
  await ani.page.getByRole('button', { name: /Chess/ }).last().click()
  await expect(budi.page.getByRole('heading', { name: /Chess/ }).first()).toBeVisible()
  // Starting an activity for both must leave the connection alone too, so the count is still 1.
  expect([await hears(ani.page, 1), await peers()]).toEqual([true, 1])

  await bar(ani.page).getByRole('button', { name: 'Nyalakan Kamera' }).click()
  await ani.page.getByRole('button', { name: 'umum' }).click()
  // While the activity runs, the small view of the call goes by the activity's name instead of the
  // channel's.
  const game = ani.page.getByRole('region', { name: /Chess/ })
  await expect(game.getByRole('figure', { name: 'Ani Baca' }).locator('video')).toBeVisible()
  await game.getByRole('button', { name: 'Matikan Kamera' }).click()
  // Microphone and camera made two live tracks. Turning the camera off must stop its track and not
  // just hide the picture, and the muted microphone is the one that remains.
  await expect.poll(() => liveTracks(ani.page)).toBe(1)
  await game.getByTitle('Klik untuk membuka aktivitas').click()

  // The reload starts the lists afresh, so the sound polled next comes over a new connection. Ani
  // presses nothing: the page returns to the call by itself and remembers that she was muted.
  await ani.page.reload()
  await expect.poll(() => hears(ani.page, 1), { timeout: 60_000 }).toBe(true)
  await expect(bar(ani.page).getByRole('button', { name: 'Nyalakan Mikrofon' })).toBeVisible()
  // The count must be exactly one: a second tile of Ani, left from before the reload, would show
  // the label twice.
  await expect(budi.page.getByLabel('Mikrofon mati')).toHaveCount(1)
})

test('a page that the browser brings back by itself is silent in its call until somebody presses, a reloaded one goes on', async ({
  arrive,
  service,
}) => {
  const ani = await arrive('Ani Kembali', outside)
  const { page } = ani
  await meet(service, [ani])
  const microphone = (name: string) => bar(page).getByRole('button', { name })
  // Silence here means a muted track and not a missing one, so one live track is expected either
  // way. The button names what a press would do: it offers to turn the microphone on when the page
  // is silent, and to mute it when it is heard.
  const expectSilence = async (isSilent: boolean) => {
    await expect.poll(() => liveTracks(page)).toBe(1)
    await expect(microphone(isSilent ? 'Nyalakan Mikrofon' : 'Bisukan Mikrofon')).toBeVisible()
    await expect.poll(() => isHeard(page)).toBe(!isSilent)
  }
  await page.reload()
  await expectSilence(false)
  // Going to another address and back through the history opens the call without anybody having
  // asked for it, unlike the reload before.
  await page.goto(service.origin + outside.at)
  await page.goBack()
  await expectSilence(true)
  // A reload carries on whatever state the page was in, so after the silent return it must not
  // turn the microphone on.
  await page.reload()
  await expectSilence(true)
  await microphone('Nyalakan Mikrofon').click()
  await expectSilence(false)
})

test('whoever presses “call” without a line and goes elsewhere calls nobody once it is back', async ({ open, service }) => {
  const [ani, budi] = [await service.account('Ani Putus'), await service.account('Budi Putus')]
  await service.befriend(ani, budi)
  const page = await open(ani, outside)
  await watchCalls(page)
  // Aborting the script that the call needs plays the part of a lost line: the button can be
  // pressed, but the call can not begin.
  await page.route(/createCallSession.*js/, (route) => route.abort())
  // The ids are sorted, so that both people arrive at the same conversation whoever builds the
  // address: 'b' and 'a' give dm-a-b either way.
  await page.goto(`${service.origin}/channels/@me/dm-${[ani.id, budi.id].sort().join('-')}`)
  await page.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await page.getByRole('button', { name: 'Teman', exact: true }).click()
  // The wait is set up before the block is lifted, since a response that came in between would be
  // missed.
  const isBack = page.waitForResponse(/createCallSession.*js/)
  await page.unrouteAll()
  // The script has to be there in full before the count means something: until then no call could
  // begin, and 0 live tracks would prove nothing.
  await (await isBack).finished()
  await page.waitForTimeout(1_000) // a call begins at once
  expect(await liveTracks(page)).toBe(0)

  // This is the counterpart: with the line back, the same button does open the microphone, so the
  // 0 above was not owed to a call that can not work at all.
  await page.getByRole('navigation').getByRole('button', { name: budi.name }).first().click()
  await page.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await expect.poll(() => liveTracks(page)).toBe(1)
})

test('a call that goes on covers no thread in which one writes, and no chat of a stage', async ({ arrive, service }) => {
  const ani = await arrive('Ani Tulis', outside)
  const { page } = ani
  const room = await meet(service, [ani])
  await page.getByRole('button', { name: 'umum' }).click()
  await page.getByRole('textbox', { name: '#umum' }).fill('Siapa bawa tenda?')
  await page.keyboard.press('Enter')
  const call = page.getByRole('region', { name: 'Lobi' })
  // A fixed position is how these checks recognise the small call that floats above another page.
  await expect(call).toHaveCSS('position', 'fixed')

  await page.getByRole('article').filter({ hasText: 'Siapa bawa tenda?' }).hover()
  await page.getByRole('button', { name: 'Mulai Thread Baru' }).click()
  await page.getByRole('button', { name: 'Buat Thread' }).click()
  // The click is itself a check: Playwright waits until the element would receive it, so a call
  // lying on top of the thread's text field would make this time out.
  await page.getByRole('dialog', { name: 'Diskusi: Ani Tulis' }).getByRole('textbox').click()
  await expect(call).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(1) // the form in which it got its name hears Escape while it fades away
  await page.keyboard.press('Escape')
  // Once the thread is closed, the call has to float as before.
  await expect(call).toHaveCSS('position', 'fixed')

  await service.ask(ani.account, 'POST', '/v1/colony/channels', { name: 'Aula', type: 'stage', colonyId: room.at.split('/')[2] })
  await page.getByRole('button', { name: 'Aula', exact: true }).click()
  await page.getByRole('button', { name: 'Buka Chat Saluran' }).click()
  // Nothing is clicked before typing, so the text arrives only if opening the chat has put the
  // focus into its field. The click after it then shows that the call does not cover that field.
  await page.keyboard.type('Kapan mulai?')
  await page.getByRole('textbox', { name: '#Aula' }).click()
  await expect(page.getByRole('textbox', { name: '#Aula' })).toHaveValue('Kapan mulai?')
  await expect(call).not.toHaveCSS('position', 'fixed')
  await page.getByRole('button', { name: 'Tutup Obrolan Panggung' }).click()
  // Closing the chat has to hand the focus back to the button that opened it, so that somebody
  // using the keyboard does not lose their place.
  await expect(page.getByRole('button', { name: 'Buka Chat Saluran' })).toBeFocused()
  await expect(call).toHaveCSS('position', 'fixed')
})

test('people talk on while the service is stopped, and hear each other as before when it is back', async ({ arrive, service }) => {
  const people = await Promise.all([arrive('Ani Putus', outside), arrive('Budi Putus', outside)])
  await meet(service, people)
  await everybodyHears(people)
  // SIGTERM lets the process wind up, SIGKILL gives it no chance to. The call must survive both,
  // the second time on the connections that the first recovery has made.
  for (const signal of ['SIGTERM', 'SIGKILL'] as const) {
    await service.kill(signal)
    for (const { page } of people) await expect(page.getByText('Panggilan disambungkan lagi')).toBeVisible()
    // Sound travels between the pages themselves, so it has to go on while no service is running.
    await everybodyHears(people)
    // With two people the last connection in the list is the one in use. A handle keeps hold of
    // this very object, so its end can be awaited after newer ones have joined the list.
    const ways = await Promise.all(people.map(({ page }) => page.evaluateHandle(() => window.peers.at(-1))))
    await service.start()
    for (const { page } of people) await expect(page.getByText('Panggilan disambungkan lagi')).toHaveCount(0)
    // They hear each other on the old connection until the new one stands: it would pass for the new one.
    for (const way of ways) await expect.poll(() => way.evaluate((peer) => peer?.connectionState)).toBe('closed')
    // The old connections are closed by now and no longer counted, so this sound can only come
    // over the new ones.
    await everybodyHears(people)
  }
})

test('whoever can not be reached shows as such, and is heard as soon as there is a way', async ({ arrive, service }) => {
  const people = await Promise.all([arrive('Ani Jauh', outside), arrive('Budi Jauh', outside)])
  for (const { page } of people)
    await page.addInitScript(() => {
      // Until the title reads 'open', candidates from the other side are dropped without an error.
      // Neither page learns a way to the other, as if a network stood between them. The title is
      // read at each call, so the way can be opened without a reload.
      const add = RTCPeerConnection.prototype.addIceCandidate
      RTCPeerConnection.prototype.addIceCandidate = async function (candidate) {
        if (document.title === 'open') return Reflect.apply(add, this, [candidate])
      }
    })
  await meet(service, people)
  for (const { page } of people) await expect(page.getByText('Menyambungkan lagi...')).toBeVisible()
  // An own property on document hides the inherited title. It can not be overwritten, so a title
  // that the page sets later does not close the way again.
  for (const { page } of people) await page.evaluate(() => Object.defineProperty(document, 'title', { value: 'open' }))
  // The dropped candidates are gone, so sound comes only if the pages hand over candidates again
  // by themselves.
  await everybodyHears(people)
  await expect(people[0].page.getByText('Menyambungkan lagi...')).toHaveCount(0)
})

test('a call goes on in the tab that joins last, and the dock of every tab mutes it', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Tab', outside), arrive('Budi Tab', outside)])
  const room = await meet(service, [ani, budi])
  await everybodyHears([ani, budi])
  // A page from the same context shares the storage and the session, so this is a second tab of
  // the same person and not another device.
  const second = { page: await ani.page.context().newPage(), account: ani.account }
  await enter([second], service.origin + room.at)
  // Budi must hear exactly one other. If the first tab kept its connection open he would have two,
  // and the poll would never come true.
  await everybodyHears([second, budi])
  expect(await liveTracks(ani.page)).toBe(0)
  await expect(ani.page.getByText('Panggilan ini berlanjut di tab lain.')).toBeVisible()
  await expect(ani.page).not.toHaveURL(new RegExp(room.id)) // a reload would take it back

  // The press happens in the tab that has left the call, and has to take effect in the one that
  // carries it and on Budi's page.
  await dock(ani.page).getByRole('button', { name: 'Bisu' }).click()
  await expect(bar(second.page).getByRole('button', { name: 'Nyalakan Mikrofon' })).toBeVisible()
  await expect(budi.page.getByRole('figure', { name: 'Ani Tab' }).getByLabel('Mikrofon mati')).toBeVisible()
})

test('hanging up lets go of every device and leaves one entry in the history', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Tutup', outside), arrive('Budi Tutup', outside)])
  // There must be a device in the first place, or the zeros further down would hold even if
  // nothing were ever let go.
  expect(await ani.page.evaluate(() => navigator.mediaDevices.enumerateDevices().then((all) => all.length))).toBeGreaterThan(0)
  await service.befriend(ani.account, budi.account)
  const id = `dm-${[ani.account.id, budi.account.id].sort().join('-')}`
  // Recording is set up by hand here, as enter waits for a toolbar and nobody is in a call yet.
  for (const { page } of [ani, budi]) {
    await watchCalls(page)
    await page.goto(`${service.origin}/channels/@me/${id}`)
  }
  const call = ani.page.getByRole('button', { name: 'Mulai Panggilan Video' })
  await call.waitFor()
  expect(await liveTracks(ani.page)).toBe(0) // nobody is asked for a microphone before they call
  await call.click()
  await expect(budi.page.getByRole('button', { name: /Ani Tutup.*1/ })).toBeVisible()
  await budi.page.getByRole('button', { name: 'Gabung Panggilan Suara' }).click()
  await everybodyHears([ani, budi])
  // A video call takes two tracks, the microphone and the camera; after hanging up neither may be
  // live.
  await expect.poll(() => liveTracks(ani.page)).toBe(2)
  await expect(budi.page.getByRole('figure', { name: 'Ani Tutup' }).locator('video')).toBeVisible()

  await bar(ani.page).getByRole('button', { name: 'Putus Panggilan' }).click()
  await expect.poll(() => liveTracks(ani.page)).toBe(0)
  await expect(budi.page.getByText('Anda satu-satunya di sini')).toBeVisible()
  const logs = async () => (await service.ask(ani.account, 'GET', '/v1/community/calls/logs')).body
  // One digit, a colon and two digits: '0:07' fits, '12:30' does not. The exact length depends on
  // how fast the test runs.
  const duration = expect.stringMatching(/^\d:\d\d$/)
  // toMatchObject compares the length of an array too, so a second entry for the same call would
  // fail.
  await expect.poll(logs).toMatchObject([{ type: 'outgoing', isVideo: true, isDm: true, peerName: 'Budi Tutup', duration }])
  await ani.page.goto(`${service.origin}/calls`)
  await ani.page.getByRole('button', { name: 'Panggil Balik dengan Video: Budi Tutup' }).click()
  await expect.poll(() => liveTracks(ani.page)).toBe(2)
})

test('what goes wrong is said in its place, and the call goes on with the rest', async ({ arrive, service }) => {
  const [ani, budi, cici] = await Promise.all([arrive('Ani Sunyi', outside), arrive('Budi Sunyi', outside), arrive('Cici Penuh', outside)])
  await ani.page.addInitScript(() => {
    const capture = navigator.mediaDevices.getUserMedia
    navigator.mediaDevices.getUserMedia = async function (wanted) {
      // This refuses just as a browser does whose user said no. The mark in localStorage is looked
      // up at each request, so setting it later lets "Coba lagi" succeed on the same page.
      if (!localStorage.getItem('allowed')) throw new DOMException('refused', 'NotAllowedError')
      return capture.call(this, wanted)
    }
  })
  // The limit of two is used up by Ani and Budi, which keeps Cici out further down.
  const room = await meet(service, [ani, budi], { userLimit: 2 })
  await expect(ani.page.getByText('Mikrofon tidak diizinkan')).toBeVisible()
  // Without a microphone Ani still has to receive, so only her side is polled here. Both
  // directions are checked once she has allowed it.
  await expect.poll(() => hears(ani.page, 1)).toBe(true)
  await expect(budi.page.getByRole('figure', { name: 'Ani Sunyi' }).getByLabel('Mikrofon mati')).toBeVisible()
  await ani.page.evaluate(() => localStorage.setItem('allowed', 'yes'))
  await ani.page.getByRole('button', { name: 'Coba lagi' }).click()
  await everybodyHears([ani, budi])

  const colonyId = room.at.split('/')[2]
  await service.ask(ani.account, 'PUT', `/v1/colony/colonies/${colonyId}`, { isPublic: true })
  await service.ask(cici.account, 'POST', '/v1/colony/colonies/join', { colonyId })
  await cici.page.goto(service.origin + room.at)
  await expect(cici.page.getByText('Saluran ini penuh')).toBeVisible()

  // Cici may still see the channel but not connect to it. Her page stays open, so the reason it
  // shows has to change from full to not allowed without a reload.
  const everyone = { type: 'role', name: '@everyone', allow: ['VIEW_CHANNEL'], deny: ['CONNECT'] }
  await service.ask(ani.account, 'PUT', `/v1/colony/channels/${room.id}/permissions/@everyone`, everyone)
  await expect(cici.page.getByText('Kamu tidak diizinkan bergabung')).toBeVisible()
  // Trying again would change nothing about a missing right, so unlike with the microphone no such
  // button may appear.
  await expect(cici.page.getByRole('button', { name: 'Coba lagi' })).toHaveCount(0)

  // Cici and Budi share a colony and were never made friends, so this setting closes the direct
  // way between them.
  await service.ask(budi.account, 'PUT', '/v1/users/me/settings', { privacy: { allowDmsFromServerMembers: false } })
  await cici.page.goto(`${service.origin}/channels/@me/dm-${[budi.account.id, cici.account.id].sort().join('-')}`)
  await cici.page.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await expect(cici.page.getByText('Anda tidak bisa menghubungi orang ini sekarang')).toBeVisible()
})

test('a call ends with the session, in whichever tab, and with the right to be there', async ({ arrive, service }) => {
  const [ani, budi, cici] = await Promise.all([arrive('Ani Pergi', outside), arrive('Budi Pergi', outside), arrive('Cici Pergi', outside)])
  const room = await meet(service, [ani, budi, cici])
  await everybodyHears([ani, budi, cici])

  const otherTab = await budi.page.context().newPage()
  // localStorage belongs to an origin, so the tab has to be on the service before clearing it
  // concerns Budi's session. The page with the call shares that storage, and must let go of the
  // microphone though nobody touched it.
  await otherTab.goto(service.origin + outside.at)
  await otherTab.evaluate(() => localStorage.clear())
  await expect.poll(() => liveTracks(budi.page)).toBe(0)

  const colonyId = room.at.split('/')[2]
  // Cici loses her place in the colony while she is in the call. With Budi gone as well, Ani has
  // to be shown as the only one left.
  await service.ask(ani.account, 'DELETE', `/v1/colony/colonies/${colonyId}/members/${cici.account.id}`)
  await expect.poll(() => liveTracks(cici.page)).toBe(0)
  await expect(ani.page.getByText('Anda satu-satunya di sini')).toBeVisible()
})

/**
 * Leaves a running stage and ends it for everyone. The question is first dismissed with Escape,
 * which must keep the person on the stage, since the same button is pressed again. Afterwards the
 * page is at "umum", so a caller who wants another stage has to open "Lobi" first.
 */
async function endStage(page: Page) {
  const asked = page.getByRole('heading', { name: 'Akhiri juga panggungnya?' })
  await bar(page).getByRole('button', { name: 'Keluar', exact: true }).click()
  await asked.waitFor()
  await page.keyboard.press('Escape')
  await expect(asked).toHaveCount(0)
  await bar(page).getByRole('button', { name: 'Keluar', exact: true }).click()
  await page.getByRole('button', { name: 'Keluar dan Akhiri' }).click()
  await expect(page.getByRole('textbox', { name: '#umum' })).toBeVisible()
}

/** Answers what takes this page away from the service, and brings it back. */
async function lineOf(page: Page) {
  // The route has to be in place before the page opens its socket, as it applies to later ones
  // only. Each new socket replaces breakLine, so it closes the latest; before the first it does
  // nothing.
  let isCutOff = false
  let breakLine = async () => {}
  await page.routeWebSocket(/socket\.io/, (line) => {
    breakLine = () => line.close()
    // While cut off, a new socket is closed at once instead of being passed on, so attempts to
    // reconnect fail until the line is given back.
    if (isCutOff) void breakLine()
    else line.connectToServer()
  })
  return async (isOff: boolean) => {
    // The flag is set before the socket is closed: a page that reconnects at once must already
    // find the line cut.
    isCutOff = isOff
    await page.context().setOffline(isOff) // a browser that is offline still opens sockets
    if (isOff) await breakLine()
  }
}

test('on a stage the audience listens, and a raised hand brings its person to the speakers', async ({ arrive, service }) => {
  const [ani, budi, cici] = await Promise.all([
    arrive('Ani Panggung', outside),
    arrive('Budi Panggung', outside),
    arrive('Cici Panggung', outside),
  ])
  const room = await startRoom(service, 'stage', [ani.account, budi.account, cici.account])
  for (const { page } of [ani, budi, cici]) await watchCalls(page)
  await Promise.all([ani, budi].map(({ page }) => page.goto(service.origin + room.at)))

  await beginStage(ani.page, 'Naik tanpa headlamp')
  await expect(budi.page.getByRole('heading', { name: 'Naik tanpa headlamp' })).toBeVisible()
  await expect.poll(() => hears(budi.page, 1)).toBe(true)
  await expect(bar(budi.page).getByRole('button', { name: 'Nyalakan Mikrofon (semua mendengar Anda)' })).toBeVisible()
  await expect(bar(budi.page).getByRole('button', { name: 'Nyalakan Kamera' })).toHaveCount(0) // nobody would see him

  await bar(budi.page).getByRole('button', { name: 'Minta Berbicara' }).click()
  // He leaves the stage's view with his hand raised, so the promotion has to reach him as an alert
  // on another page.
  await budi.page.getByRole('button', { name: 'umum' }).click() // he reads elsewhere until somebody wants to hear him
  await ani.page.getByRole('button', { name: 'Panggil Budi Panggung ke panggung' }).click()
  await expect(budi.page.getByRole('alert', { name: 'Lobi' })).toContainText('Anda telah dipromosikan menjadi pembicara!')
  await budi.page.getByTitle('Kembali ke Panggilan Penuh').click()
  await cici.page.goto(service.origin + room.at) // comes late, and sees the same
  // Both Ani and Budi count as speakers. Cici was not there for the promotion, so her page has to
  // get it from the present state of the stage.
  for (const { page } of [ani, budi, cici]) await expect(page.getByRole('heading', { name: 'Pembicara — 2' })).toBeVisible()

  await expect(bar(budi.page).getByRole('button', { name: 'Nyalakan Kamera' })).toBeVisible()
  // The name must match in full: the button of a listener begins with the same words and adds that
  // everyone hears him, and it must be gone by now.
  await bar(budi.page).getByRole('button', { name: 'Nyalakan Mikrofon', exact: true }).click()
  // Budi steps down with his microphone on, so it has to be turned off for him.
  await bar(budi.page).getByRole('button', { name: 'Turun dari Panggung' }).click()
  await expect(bar(budi.page).getByRole('button', { name: 'Nyalakan Mikrofon' })).toBeVisible() // who listens is silent

  await budi.page.getByRole('button', { name: 'umum' }).click()
  await cici.page.getByRole('button', { name: 'Buka Chat Saluran' }).click()
  // She begins a sentence before the stage ends and finishes it after. The whole text arrives only
  // if the field keeps both its content and the focus while the view around it changes.
  await cici.page.keyboard.type('Terima kasih,')
  await endStage(ani.page)
  await expect(budi.page.getByRole('alert', { name: 'Lobi' })).toContainText('Stage telah diakhiri oleh moderator')
  await budi.page.getByRole('button', { name: 'Lobi' }).click()
  for (const { page } of [budi, cici]) await expect(page.getByText('Menunggu panggung dimulai')).toBeVisible()
  await cici.page.keyboard.type(' sampai besok')
  await expect(cici.page.getByRole('textbox', { name: '#Lobi' })).toHaveValue('Terima kasih, sampai besok')
  expect(await liveTracks(budi.page)).toBe(0)
})

test('whoever begins a stage speaks at once; whoever comes to a running one is silent, by every way', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Mulai', outside), arrive('Budi Simak', outside)])
  const room = await startRoom(service, 'stage', [ani.account, budi.account])
  const second = await ani.page.context().newPage()
  for (const page of [ani.page, budi.page, second]) await watchCalls(page)
  // Unlike lineOf, this breaks the line just once: the next socket is passed on, so the page can
  // reconnect straight away.
  let breakLine = async () => {}
  await ani.page.routeWebSocket(/socket\.io/, (line) => {
    line.connectToServer()
    breakLine = () => line.close()
  })
  const expectSilence = async (page: Page) => {
    // First the microphone has to be open: before that nobody is heard anyway, and the check that
    // follows would pass for nothing.
    await expect.poll(() => liveTracks(page)).toBe(1)
    expect(await isHeard(page)).toBe(false)
  }
  await ani.page.goto(service.origin + room.at)
  await beginStage(ani.page, 'Naik tanpa headlamp')
  await expect.poll(() => isHeard(ani.page)).toBe(true)
  await budi.page.goto(`${service.origin}${room.at}?activity=chess`)
  await expectSilence(budi.page)
  // In a voice channel a reload goes on as before, but on a running stage it counts as coming
  // anew, even for the one who began the talk.
  await ani.page.reload()
  await expectSilence(ani.page)

  // A lost connection mutes nobody.
  await bar(ani.page).getByRole('button', { name: 'Nyalakan Mikrofon' }).click()
  const peers = () => ani.page.evaluate(() => window.peers.length)
  // The count is taken before the line breaks. Once it has grown, a new connection has been made,
  // so the check after it tells whether the microphone stayed on through that.
  const before = await peers()
  await breakLine()
  await expect.poll(peers).toBeGreaterThan(before)
  expect(await isHeard(ani.page)).toBe(true)

  await second.goto(service.origin + room.at)
  await expectSilence(second)
  // The second tab has taken over the stage. Taking it back is one more way of coming to a running
  // talk, so Ani must be silent again.
  await ani.page.getByRole('button', { name: 'umum' }).click()
  await ani.page.getByRole('button', { name: 'Lanjutkan di sini' }).click()
  await expectSilence(ani.page)
  await ani.page.goto(`${service.origin}/ai`)
  await expect(dock(ani.page).getByRole('button', { name: 'Bisu' })).toBeVisible() // in other calls she is heard as before
})

test('whoever was cut off when a stage ended is out of it once they are back, and hears no more of that when it runs again', async ({
  arrive,
  service,
}) => {
  const [ani, budi] = await Promise.all([arrive('Ani Akhir', outside), arrive('Budi Terputus', outside)])
  const room = await startRoom(service, 'stage', [ani.account, budi.account])
  // The line is prepared before Budi's page goes to the room, so that the socket of that page runs
  // through it.
  const cutOff = await lineOf(budi.page)
  await ani.page.goto(service.origin + room.at)
  await beginStage(ani.page, 'Naik')
  await watchCalls(budi.page)
  await budi.page.goto(service.origin + room.at)
  await expect.poll(() => liveTracks(budi.page)).toBe(1)
  await budi.page.getByRole('button', { name: 'umum' }).click()
  await cutOff(true)
  // The stage ends while Budi is offline. He can learn of it only after the line is back, and then
  // has to be out of it without a live track.
  await endStage(ani.page)
  await cutOff(false)
  const notice = budi.page.getByRole('alert', { name: 'Lobi' })
  await expect(notice).toContainText('Stage telah berakhir')
  expect(await liveTracks(budi.page)).toBe(0)

  // Ending the stage has left Ani at "umum", so she goes back to the room to begin the next one.
  await ani.page.getByRole('button', { name: 'Lobi', exact: true }).click()
  await beginStage(ani.page, 'Turun')
  // The notice is about the talk that ended, and has to go once another one runs.
  await expect(notice).toHaveCount(0)
})

test('nobody is heard unasked in a talk that somebody else has begun', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Babak', outside), arrive('Budi Coba', outside)])
  const room = await startRoom(service, 'stage', [ani.account, budi.account])
  const cutOff = await lineOf(budi.page)
  for (const { page } of [ani, budi]) {
    await watchCalls(page)
    await page.goto(service.origin + room.at)
    // Both enter before any talk has begun, so the start finds Budi already in the room and not
    // arriving.
    await page.getByRole('button', { name: 'Masuk tanpa memulai' }).click()
  }
  const speakUp = async () => {
    await bar(budi.page).getByRole('button', { name: 'Nyalakan Mikrofon' }).click()
    await expect.poll(() => isHeard(budi.page)).toBe(true)
  }
  const expectOnlyAni = async (topic: string) => {
    await expect(budi.page.getByRole('heading', { name: topic })).toBeVisible()
    // Budi was heard a moment ago, so this waits for the change: his microphone must go off when
    // Ani's talk begins, and hers must be on.
    await expect.poll(() => isHeard(budi.page)).toBe(false)
    await expect.poll(() => isHeard(ani.page)).toBe(true)
  }
  await speakUp() // to try the microphone
  await beginStage(ani.page, 'Naik')
  await expectOnlyAni('Naik')

  await speakUp()
  await cutOff(true)
  await endStage(ani.page)
  await ani.page.getByRole('button', { name: 'Lobi', exact: true }).click()
  await beginStage(ani.page, 'Turun')
  // The new talk must be running before Budi is back, so that he goes from the first talk straight
  // to the second and never sees the pause between them.
  await expect(ani.page.getByRole('heading', { name: 'Turun' })).toBeVisible()
  await cutOff(false)
  // He had turned his microphone on in the first talk. That must not carry over into the second,
  // although he missed the end of the one and the start of the other.
  await expectOnlyAni('Turun')
})

test('of two moderators who begin a stage at once, the one is heard whose talk runs', async ({ arrive, service }) => {
  const people = await Promise.all([arrive('Ani Serentak', outside), arrive('Budi Serentak', outside)])
  const [ani, budi] = people
  const room = await startRoom(service, 'stage', [ani.account, budi.account])
  const member = `/v1/colony/colonies/${room.at.split('/')[2]}/members/${budi.account.id}`
  // Ani may begin a stage as the founder; Budi needs the role for it.
  await service.ask(ani.account, 'PUT', `${member}/role`, { role: 'moderator' })
  let pressed = 0
  let release = () => {}
  // A gate for both requests: the first waits on this promise and the second opens it, so the
  // service gets them at nearly the same time however far apart the clicks were. The executor runs
  // at once, so release is set before any route can call it.
  const bothHavePressed = new Promise<void>((done) => {
    release = done
  })
  for (const { page, account } of people) {
    await watchCalls(page)
    await page.route('**/stage/start', (route) => {
      if (++pressed === 2) release()
      return bothHavePressed.then(() => route.continue())
    })
    await page.goto(service.origin + room.at)
    await page.getByRole('button', { name: /^Mulai Panggung/ }).click()
    // Each one's topic is their own name, so the topic of the stage tells whose start has won.
    await page.getByRole('textbox', { name: 'Topik Panggung' }).fill(account.name)
  }
  const begin = ({ page }: Person) => page.getByRole('dialog').getByRole('button', { name: 'Mulai Panggung' }).click()
  await Promise.all(people.map(begin))
  for (const { page } of people) await expect.poll(() => liveTracks(page)).toBe(1)
  await ani.page.waitForTimeout(1000) // until both have heard of each other
  const { body: stage } = await service.ask(ani.account, 'GET', `/v1/colony/channels/${room.id}/stage`)
  for (const { page, account } of people) {
    await expect(page.getByRole('heading', { name: stage.topic })).toBeVisible()
    // If the topic is 'Budi Serentak', Budi must be heard and Ani must not, though both of them
    // pressed the button.
    await expect.poll(() => isHeard(page)).toBe(account.name === stage.topic)
  }
})

test('nobody takes a running talk from somebody else, or is heard in it who does not know of it', async ({ arrive, service }) => {
  const [ani, budi, cici] = await Promise.all([arrive('Ani Bawa', outside), arrive('Budi Lupa', outside), arrive('Cici Lambat', outside)])
  const room = await startRoom(service, 'stage', [ani.account, budi.account, cici.account])
  const member = `/v1/colony/colonies/${room.at.split('/')[2]}/members/${budi.account.id}`
  await service.ask(ani.account, 'PUT', `${member}/role`, { role: 'moderator' })
  for (const { page } of [ani, budi, cici]) await watchCalls(page)
  for (const { page } of [ani, budi]) await page.goto(service.origin + room.at)
  // Budi opens the form while no talk is running and leaves it open, so that he can send it after
  // Ani has begun hers.
  await budi.page.getByRole('button', { name: /^Mulai Panggung/ }).click()
  await beginStage(ani.page, 'Naik')
  // The open dialog hides the rest of the page from the accessibility tree, so the heading is
  // found only when hidden elements are included.
  await expect(budi.page.getByRole('heading', { name: 'Naik', includeHidden: true })).toBeVisible()
  await expect.poll(() => isHeard(ani.page)).toBe(true)
  await budi.page.getByRole('dialog').getByRole('button', { name: 'Mulai Panggung' }).click()
  await expect(budi.page.getByRole('alert')).toHaveText('Stage ini sudah dimulai.')
  // The refused start must change nothing: Ani goes on speaking and Budi stays silent.
  expect([await isHeard(ani.page), await isHeard(budi.page)]).toEqual([true, false])

  let answer = () => {}
  const answered = new Promise<void>((done) => {
    answer = done
  })
  // Cici's page gets no answer about the stage until answer is called, which holds it in the state
  // where it does not know whether a talk is running.
  await cici.page.route(`**/${room.id}/stage`, (route) => answered.then(() => route.continue()))
  await cici.page.goto(service.origin + room.at)
  const stage = cici.page.getByRole('region', { name: 'Lobi' })
  await expect(stage.getByRole('heading', { name: 'Lobi' })).toBeVisible()
  // This gives a wrong button time to appear, since a count of zero would pass at once. While the
  // state is unknown, the page may offer neither to join nor to begin.
  await cici.page.waitForTimeout(500)
  await expect(stage.getByRole('button', { name: /Masuk tanpa memulai|Gabung|Mulai Panggung/ })).toHaveCount(0)
  answer()
  // Budi counts as well though he is silent: received bytes are measured and not loudness, and a
  // muted track goes on sending. Cici has pressed nothing and must not be heard.
  await expect.poll(() => hears(cici.page, 2)).toBe(true)
  expect(await isHeard(cici.page)).toBe(false)
})

test('whoever waits for a talk stays in their call when it begins, and what they turn off there stays off', async ({
  arrive,
  open,
  service,
}) => {
  const [ani, budi] = await Promise.all([arrive('Ani Panggil', outside), arrive('Budi Asyik', outside)])
  const room = await startRoom(service, 'stage', [ani.account, budi.account])
  const colonyId = room.at.split('/')[2]
  const { body: porch } = await service.ask(ani.account, 'POST', '/v1/colony/channels', { name: 'Teras', type: 'voice', colonyId })
  // The same person has another tab waiting at the stage while the call runs elsewhere, and Ani
  // has a second page of her account there too.
  const forgotten = await budi.page.context().newPage()
  const phoneOfAni = await open(ani.account, outside)
  for (const page of [ani.page, budi.page, forgotten, phoneOfAni]) await watchCalls(page)
  for (const page of [ani.page, forgotten, phoneOfAni]) await page.goto(service.origin + room.at)
  // The pages have to be waiting before the talk begins, as the test is about those who were
  // already there.
  for (const page of [forgotten, phoneOfAni]) await page.getByText('Menunggu panggung dimulai').waitFor()
  await budi.page.goto(`${service.origin}/channels/${colonyId}/${porch.id}`)
  await expect.poll(() => isHeard(budi.page)).toBe(true)
  // Budi looks at the stage while his call in "Teras" goes on.
  await budi.page.getByRole('button', { name: 'Lobi', exact: true }).click()
  await budi.page.getByText('Menunggu panggung dimulai').waitFor()

  await beginStage(ani.page, 'Naik')
  for (const page of [budi.page, forgotten, phoneOfAni])
    await expect(page.getByRole('button', { name: 'Gabung', exact: true })).toBeVisible()
  // Time for a page to join by mistake: right after the start, the values below would be right
  // even if one were about to.
  await budi.page.waitForTimeout(500)
  expect([await isHeard(budi.page), await liveTracks(forgotten), await liveTracks(phoneOfAni)]).toEqual([true, 0, 0])
  await expect(dock(budi.page)).toContainText('Teras')
  // Loading the page again must not take Budi into the talk either, or out of the call in his
  // other tab.
  await forgotten.reload()
  await expect(forgotten.getByRole('button', { name: 'Gabung', exact: true })).toBeVisible()
  expect([await isHeard(budi.page), await liveTracks(forgotten)]).toEqual([true, 0])

  await budi.page.getByRole('button', { name: 'Gabung', exact: true }).click()
  await bar(budi.page).getByRole('button', { name: 'Nyalakan Mikrofon' }).click()
  // He turns the microphone on and off again by his own choice. Back in "Teras" the track is live
  // but must stay muted, although he was heard there before.
  await bar(budi.page).getByRole('button', { name: 'Bisukan' }).click()
  await budi.page.getByRole('button', { name: 'Teras', exact: true }).click()
  await expect(dock(budi.page)).toContainText('Teras')
  await expect.poll(() => liveTracks(budi.page)).toBe(1)
  expect(await isHeard(budi.page)).toBe(false)
})

test('the invitation to a stage leads people from outside into its colony, and there', async ({ arrive, open, service }) => {
  // The permissions are for the clipboard: the page copies the invitation there, and the test
  // reads it back as the address to open.
  const { page, account } = await arrive('Ani Undang', { ...outside, permissions: ['clipboard-read', 'clipboard-write'] })
  const room = await startRoom(service, 'stage', [account])
  await page.goto(service.origin + room.at)
  await beginStage(page, 'Naik')
  await bar(page).getByRole('button', { name: 'Salin undangan ke colony ini' }).click()
  await expect(page.getByText('Undangan ke colony ini disalin!')).toBeVisible()
  // No account is given, so the guest has to sign in and choose a name on the way. The invitation
  // must outlast that and end at the running talk, not just in the colony.
  const guest = await open(null, outside)
  await guest.goto(await page.evaluate(() => navigator.clipboard.readText()))
  await guest.getByRole('button', { name: 'Lanjutkan dengan Google' }).click()
  await guest.getByRole('textbox', { name: 'Nama kamu' }).fill('Bima Tamu')
  await guest.keyboard.press('Enter')
  await expect(guest.getByRole('heading', { name: 'Naik' })).toBeVisible()
  await expect(page.getByText('Bima Tamu')).toBeVisible()
})
