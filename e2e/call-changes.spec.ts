/*
 * Follows people through voice calls, direct calls and stages: what they may do there, how they
 * move from one to the next, and what becomes of a call when a tab, a connection or a person
 * changes. Most tests bring people into a room, make sure that they hear each other, change one
 * thing through the page or the service and then check sound, live tracks and the visible state
 * again. Sound and tracks are measured by helpers from the calling module, which tell more than
 * the labels on the buttons. Several tests hold back or cut the traffic between page and service
 * to bring about an order of events that would otherwise be rare.
 */
import type { Page } from '@playwright/test'
import { bar, beginStage, dock, enter, everybodyHears, hears, isHeard, liveTracks, meet, startRoom, watchCalls } from './calling'
import { expect, outside, test } from './fixtures'

/**
 * The ids are sorted so that both people arrive at the same conversation whoever comes first: b
 * and a give dm-a-b, just as a and b do.
 */
const directCall = (one: { id: string }, other: { id: string }) => `dm-${[one.id, other.id].sort().join('-')}`
/**
 * The body carries the whole list of what is denied. Called without arguments it denies nothing,
 * which is how a test lifts an earlier rule.
 */
const everyone = (...deny: string[]) => ({ type: 'role', name: '@everyone', allow: [], deny })
const tileOf = (page: Page, name: string) => page.getByRole('figure', { name })

test('what a channel denies is not opened and says why, also when that changes during the call', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Boleh', outside), arrive('Budi Boleh', outside)])
  const room = await startRoom(service, 'voice', [ani.account, budi.account])
  const rule = (...deny: string[]) =>
    service.ask(ani.account, 'PUT', `/v1/colony/channels/${room.id}/permissions/@everyone`, everyone(...deny))
  // Set before anybody enters, so the page has to respect the rule when it joins and not only when
  // it changes.
  await rule('SPEAK', 'STREAM')
  await enter([ani, budi], service.origin + room.at)
  await expect.poll(() => hears(budi.page, 1), { timeout: 60_000 }).toBe(true)
  // Not merely muted: no microphone was opened for him in the first place, although he hears the
  // other one.
  expect(await liveTracks(budi.page)).toBe(0)
  await expect(tileOf(ani.page, 'Budi Boleh').getByLabel('Mikrofon mati')).toBeVisible()
  await bar(budi.page).getByRole('button', { name: 'Kamu tidak diizinkan menyalakan kamera' }).click()
  await expect(budi.page.getByText('Kamu tidak diizinkan menyalakan kamera di saluran ini.')).toBeVisible()
  expect(await liveTracks(budi.page)).toBe(0)

  // Leaves SPEAK out of the list and so allows it again, while the camera stays denied.
  await rule('STREAM')
  await bar(budi.page).getByRole('button', { name: 'Nyalakan Mikrofon' }).click() // nobody is heard again unasked
  await everybodyHears([ani, budi])
  await expect(tileOf(ani.page, 'Budi Boleh').getByLabel('Mikrofon mati')).toHaveCount(0)
  await rule('SPEAK')
  await expect(tileOf(ani.page, 'Budi Boleh').getByLabel('Mikrofon mati')).toBeVisible()
  await expect(budi.page.getByText('Kamu tidak diizinkan berbicara di saluran ini.')).toBeVisible()
  // Taking the right away during the call has to stop the track itself, not only change the sign
  // on his tile.
  await expect.poll(() => liveTracks(budi.page)).toBe(0)

  // Without the right to connect he is put out of the running call, which both sides get to see:
  // she is alone, and he reads why.
  await rule('CONNECT')
  await expect(ani.page.getByText('Anda satu-satunya di sini')).toBeVisible()
  await expect(budi.page.getByText('Kamu tidak diizinkan bergabung di saluran ini.')).toBeVisible()
})

test('nobody is in two calls at once: the tab that calls last takes over, and the other one says where', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Dua', outside), arrive('Budi Dua', outside)])
  await service.befriend(ani.account, budi.account)
  await meet(service, [ani, budi])
  await everybodyHears([ani, budi])
  await ani.page.getByRole('button', { name: 'umum' }).click() // she reads elsewhere

  // A page of the same context shares her login, so to the service this is the same person in a
  // second tab.
  const second = await ani.page.context().newPage()
  await watchCalls(second)
  await second.goto(`${service.origin}/channels/@me/${directCall(ani.account, budi.account)}`)
  await second.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await bar(second).waitFor({ timeout: 60_000 })
  // The first tab has to let go of its microphone by itself, since nobody has pressed anything
  // there.
  await expect.poll(() => liveTracks(ani.page)).toBe(0)
  await expect(ani.page.getByRole('alert', { name: 'Lobi' })).toContainText('Kamu sekarang di panggilan lain di tab lain: Budi Dua.')
  await expect(budi.page.getByText('Anda satu-satunya di sini')).toBeVisible()

  await second.getByRole('button', { name: 'Colony', exact: true }).click()
  await second.getByRole('button', { name: 'Buka Colony Ruang Suara' }).first().click() // its first channel is for talking
  await expect(second.getByRole('textbox', { name: '#umum' })).toBeVisible()
  // She has moved on to a text channel of the colony, and the dock still names the direct call:
  // looking elsewhere does not end it.
  await expect(dock(second)).toContainText('Budi Dua')

  // The takeover works in both directions. The first tab gets its room back, and now the second
  // one has to give up its tracks.
  await ani.page.getByRole('button', { name: 'Lanjutkan di sini' }).click()
  await everybodyHears([ani, budi])
  await expect.poll(() => liveTracks(second)).toBe(0)
})

test('whoever presses a place that lets them not in stays in their call, with all that they show there', async ({ arrive, service }) => {
  const people = await Promise.all([arrive('Ani Pintu', outside), arrive('Budi Pintu', outside)])
  const [ani, budi] = people
  const room = await meet(service, people)
  await everybodyHears(people)
  await bar(budi.page).getByRole('button', { name: 'Nyalakan Kamera' }).click()
  // One track is the microphone, the other the camera. The same number further down shows that
  // neither was lost at a closed door.
  await expect.poll(() => liveTracks(budi.page)).toBe(2)
  const make = async (name: string, type: string, isLocked = false) => {
    // The path of a room reads /channels/colony/channel. Split at the slashes it starts with an
    // empty part, so the colony is at index 2.
    const { body } = await service.ask(ani.account, 'POST', '/v1/colony/channels', { name, type, colonyId: room.at.split('/')[2] })
    const path = `/v1/colony/channels/${body.id}`
    if (isLocked) await service.ask(ani.account, 'PUT', `${path}/permissions/@everyone`, everyone('CONNECT'))
    // The locked stage is started as well, so that the refusal comes from the denied right and not
    // from a stage that nobody has opened.
    if (type === 'stage') await service.ask(ani.account, 'POST', `${path}/stage/start`, { topic: name })
  }
  await make('Gudang', 'voice', true)
  await make('Mimbar', 'stage', true)
  await make('Teras', 'voice')

  for (const name of ['Gudang', 'Mimbar']) {
    await budi.page.getByRole('button', { name, exact: true }).click()
    await expect(budi.page.getByText('Kamu tidak diizinkan bergabung di saluran ini.')).toBeVisible()
    await everybodyHears(people)
    await expect(dock(budi.page)).toContainText('Lobi')
  }
  // Still one connection each. Had the page left the call and come back after a refusal, a second
  // one would be counted, even if the sound had returned by then.
  expect(await Promise.all(people.map(({ page }) => page.evaluate(() => window.peers.length)))).toEqual([1, 1])
  expect(await liveTracks(budi.page)).toBe(2)

  await budi.page.getByRole('button', { name: 'Teras', exact: true }).click()
  await expect(ani.page.getByText('Anda satu-satunya di sini')).toBeVisible()
  // The number in the name is how many people are in the channel, so this button only exists once
  // the service counts him there.
  await ani.page.getByRole('button', { name: 'Teras 1' }).click()
  await everybodyHears(people)
})

test('whoever turns back before the next call has let them in is heard where they are, and nowhere else', async ({ arrive, service }) => {
  const people = await Promise.all([arrive('Ani Balik', outside), arrive('Budi Balik', outside)])
  const [ani, budi] = people
  // Undefined lets messages through at once. An array holds them back in the order in which they
  // came.
  let release: (() => void)[] | undefined
  // Only what the service sends to him is held back. His own messages still go out, as no handler
  // is set for them. The route has to be in place before his page opens its socket, so it precedes
  // the meeting.
  await budi.page.routeWebSocket(/socket\.io/, (line) => {
    line.connectToServer().onMessage((message) => {
      if (release) release.push(() => line.send(message))
      else line.send(message)
    })
  })
  const room = await meet(service, people)
  await service.ask(ani.account, 'POST', '/v1/colony/channels', { name: 'Teras', type: 'voice', colonyId: room.at.split('/')[2] })
  await everybodyHears(people)
  release = []
  const press = (name: string) => budi.page.getByRole('button', { name }).first().click()
  await press('Teras')
  await expect(ani.page.getByRole('button', { name: 'Teras 1' })).toBeVisible() // the service has let him in, which he has yet to hear
  await press('Lobi')
  // Delivery and the return to normal follow each other without an await, so no new message can
  // slip in between and overtake the held ones.
  for (const hear of release) hear()
  release = undefined
  // The exact name without a number means that nobody is left in the channel he turned back from.
  await expect(ani.page.getByRole('button', { name: 'Teras', exact: true })).toBeVisible()
  await everybodyHears(people)
  await expect(dock(budi.page)).toContainText('Lobi')
})

test('the link of a direct call leads into the one that runs, and to its activity, and answers no later one', async ({
  arrive,
  service,
}) => {
  const [ani, budi] = await Promise.all([arrive('Ani Undang', outside), arrive('Budi Undang', outside)]) // they have never written
  const conversation = `${service.origin}/channels/@me/${directCall(ani.account, budi.account)}`
  for (const { page } of [ani, budi]) await watchCalls(page)
  await ani.page.goto(conversation)
  await ani.page.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await bar(ani.page).getByRole('button', { name: 'Undang Teman ke Panggilan' }).click()
  const link = await ani.page.getByRole('textbox', { name: 'Link Panggilan Langsung' }).inputValue()
  await budi.page.goto(link)
  await everybodyHears([ani, budi])
  // The address ends up as the plain conversation. What the link carried is used up, so a reload
  // would not follow it a second time.
  await expect(budi.page).toHaveURL(conversation)
  // Appending with an ampersand relies on the link already having a query of its own.
  await budi.page.goto(`${link}&activity=chess`)
  for (const { page } of [ani, budi]) await expect(page.getByRole('heading', { name: /Chess/ }).first()).toBeVisible()
  await everybodyHears([ani, budi])

  await ani.page.keyboard.press('Escape')
  // Both have to hang up, since the call runs on as long as one of them is in it. Only then is the
  // link out of date.
  for (const { page } of [ani, budi]) await bar(page).getByRole('button', { name: 'Putus Panggilan' }).click()
  await budi.page.goto(`${link}&activity=chess`)
  // The old link still opens the conversation, but starts nothing there, neither a call nor the
  // game.
  await expect(budi.page).toHaveURL(conversation)
  await ani.page.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await expect(budi.page.getByRole('button', { name: /Ani Undang.*1/ })).toBeVisible()
  await expect(budi.page.getByRole('button', { name: 'Gabung Panggilan Suara' })).toBeVisible()
  // The new call is offered to him with a button. The old link, opened just before, must not carry
  // him into it, so no microphone is live.
  expect(await liveTracks(budi.page)).toBe(0)
})

test('a call from somebody new shows in the list, and in the inbox once it is missed', async ({ arrive, open, service }) => {
  const budi = await arrive('Budi Dipanggil', { at: '/friends' })
  // The list has to be there before she calls. Otherwise it might load with her already in it, and
  // nothing would show that a new entry reaches an open page.
  await budi.page.getByRole('complementary', { name: 'Pesan Langsung' }).waitFor()
  const ani = await arrive('Ani Baru') // nobody has heard of her yet
  await ani.page.goto(`${service.origin}/channels/@me/${directCall(ani.account, budi.account)}`)
  await ani.page.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await expect(budi.page.getByRole('button', { name: /Ani Baru.*1/ })).toBeVisible()
  // A second page, opened while it is ringing, has to find the call when it loads, whereas the
  // first one was told of it live.
  const later = await open(budi.account, { at: '/friends' })
  await later.getByRole('button', { name: /Ani Baru.*1/ }).click()
  await expect(later.getByRole('button', { name: 'Gabung Panggilan Suara' })).toBeVisible()
  await bar(ani.page).getByRole('button', { name: 'Putus Panggilan' }).click()
  await expect(budi.page.getByRole('button', { name: 'Kotak Masuk: 1' })).toBeVisible()
  const logs = async () => (await service.ask(ani.account, 'GET', '/v1/community/calls/logs')).body
  await expect.poll(logs).toEqual([expect.objectContaining({ type: 'outgoing', peerName: 'Budi Dipanggil' })])
  // anything() matches whatever is neither null nor undefined, so the entry passes if it has no
  // duration or an empty one. Even a duration of 0 would fail.
  expect(await logs()).toEqual([expect.not.objectContaining({ duration: expect.anything() })]) // nobody has talked
})

test('whoever is added to a group or joins a colony sees at once that people talk there', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Kumpul', outside), arrive('Budi Kumpul', outside)])
  const cici = await arrive('Cici Datang', { at: '/friends' })
  await cici.page.getByRole('complementary', { name: 'Pesan Langsung' }).waitFor()
  const group = { id: `gdm-${budi.account.id}`, name: 'Kumpul', isGroupDm: true }
  await service.ask(budi.account, 'POST', '/v1/colony/channels', group)
  await budi.page.goto(`${service.origin}/channels/@me/${group.id}`)
  await budi.page.getByRole('button', { name: 'Mulai Panggilan Suara' }).click()
  await bar(budi.page).waitFor()
  const dmUserIds = [budi.account.id, cici.account.id]
  // She becomes a member while the call is already running and has not reloaded, so the number of
  // people has to come along with the new channel.
  await service.ask(budi.account, 'PUT', `/v1/colony/channels/${group.id}`, { dmUserIds })
  await expect(cici.page.getByRole('button', { name: /Kumpul.*1 orang di panggilan/ })).toBeVisible()

  const room = await meet(service, [ani])
  await cici.page.goto(`${service.origin}/colonies`)
  await cici.page.getByRole('tab', { name: 'Jelajahi Colony' }).click()
  // The field takes the bare id of the colony as well as a link, so no invitation has to be made
  // first.
  await cici.page.getByRole('textbox', { name: 'Punya Tautan atau Kode Undangan?' }).fill(room.at.split('/')[2] ?? '')
  await cici.page.keyboard.press('Enter')
  const talkers = cici.page.getByRole('button', { name: /Lobi.*1 orang di panggilan/ })
  await expect(talkers).toBeVisible()

  // Whoever couldn't see it when it ended counts nobody there afterwards.
  const hide = (...deny: string[]) =>
    service.ask(ani.account, 'PUT', `/v1/colony/channels/${room.id}/permissions/@everyone`, everyone(...deny))
  await hide('VIEW_CHANNEL')
  await expect(talkers).toHaveCount(0)
  // She hangs up while the channel is hidden from the other one, whose page therefore can't see
  // the call end. Once the channel is visible again, the exact name without a number shows that no
  // old count was kept.
  await bar(ani.page).getByRole('button', { name: 'Putus Panggilan' }).click()
  await hide()
  await expect(cici.page.getByRole('button', { name: 'Lobi', exact: true })).toBeVisible()
})

test('the own keybinds work during a call, but for letters while one types', async ({ arrive, service }) => {
  const ani = await arrive('Ani Tombol', outside)
  const keybinds = { 'Toggle Mute': 'M', 'Toggle Camera': 'Ctrl + Shift + V', 'Push to Mute': 'F8', 'Navigate to Call': 'Ctrl + Alt + P' }
  const customKeybinds = Object.entries(keybinds).map(([action, keybind], id) => ({ id: `kb-${id}`, action, keybind, enabled: true }))
  // Stored before the page joins. Even so, the first keybind is polled for below.
  await service.ask(ani.account, 'PUT', '/v1/users/me/settings', { system: { customKeybinds } })
  await meet(service, [ani])
  const { page } = ani
  await expect.poll(() => isHeard(page)).toBe(true)

  const holdMute = async () => {
    // Let go first, because a key that is already down would only repeat and not count as a new
    // press. The poll ends with the key still held, which the next step needs.
    await page.keyboard.up('F8')
    await page.keyboard.down('F8')
    return isHeard(page)
  }
  await expect.poll(holdMute).toBe(false) // the keybinds come a moment after the call
  // Whoever switches windows with the key down lets go of it where the page can't see it. The blur
  // therefore has to end the muting, although F8 is still held here.
  await page.evaluate(() => window.dispatchEvent(new Event('blur')))
  await expect.poll(() => isHeard(page)).toBe(true)
  await page.keyboard.up('F8')

  await page.keyboard.press('m')
  await expect(bar(page).getByRole('button', { name: 'Nyalakan Mikrofon' })).toBeVisible()
  await page.getByRole('button', { name: 'umum' }).click()
  // No text field has the focus yet, so both letters act as the keybind and the microphone ends up
  // muted as before.
  await page.keyboard.type('mm') // on and off again
  await page.keyboard.type('amma')
  // The first letter has moved the focus into the message box, and from then on each m is text and
  // no longer a keybind.
  await expect(page.getByRole('textbox', { name: '#umum' })).toHaveValue('amma')
  // A combination with Control writes no text, so it works although the message box has the focus.
  await page.keyboard.press('Control+Shift+V')
  await expect(page.getByRole('region', { name: 'Lobi' }).getByRole('button', { name: 'Matikan Kamera' })).toBeVisible()
  await page.keyboard.press('Control+Alt+P')
  await expect(bar(page).getByRole('button', { name: 'Nyalakan Mikrofon' })).toBeVisible()
  await page.keyboard.press('Control+Shift+M') // which works without being chosen
  // Her microphone was muted until here, so being heard proves that the built-in shortcut works
  // beside the chosen one.
  await expect.poll(() => isHeard(page)).toBe(true)
  await page.keyboard.press('m')

  await dock(page).getByRole('button', { name: 'Pengaturan Pengguna' }).click()
  await page.getByRole('button', { name: 'Sistem' }).first().click()
  await page.getByText('Pintasan tidak aktif selama halaman ini terbuka.').waitFor()
  await page.keyboard.press('m')
  await page.keyboard.press('Escape')
  // Muted since the press before the settings were opened. Had the m on the settings page counted,
  // this button would now offer the opposite.
  await expect(bar(page).getByRole('button', { name: 'Nyalakan Mikrofon' })).toBeVisible()
})

test('whoever chooses a key to speak by is heard only while they hold it, until they turn that off', async ({ arrive, service }) => {
  const ani = await arrive('Ani Tahan', outside)
  await meet(service, [ani])
  const { page } = ani
  await expect.poll(() => isHeard(page)).toBe(true)
  const settings = page.getByRole('dialog')
  const openSettings = async (section: string) => {
    await dock(page).getByRole('button', { name: 'Pengaturan Pengguna' }).click()
    await settings.getByRole('button', { name: section, exact: true }).first().click()
  }
  await openSettings('Sistem')
  await settings.getByRole('button', { name: 'Rekam Pintasan' }).click()
  await page.keyboard.press('F9')
  await expect(settings.getByText('F9', { exact: true })).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(settings).toHaveCount(0)

  // The key is released before the result is returned, so each round of the poll starts with a new
  // press.
  const isHeardWhileHeld = async () => {
    await page.keyboard.down('F9')
    const isHeardNow = await isHeard(page)
    await page.keyboard.up('F9')
    return isHeardNow
  }
  // The words only label the rounds. The first one ends in a reload, so the second shows that the
  // chosen key has been kept.
  for (const _ of ['at once', 'after a reload']) {
    await expect.poll(isHeardWhileHeld).toBe(true)
    // Read directly after the release: it has to be silent at once, not only after a while.
    expect(await isHeard(page)).toBe(false)
    await page.reload()
  }

  await openSettings('Suara & Video')
  const wish = settings.getByRole('switch', { name: 'Push to Talk', exact: true })
  await expect(wish).toHaveAccessibleDescription(/Tahan F9 untuk berbicara/)
  await wish.click()
  // No key is down any more, so the microphone is open by itself again once the wish is switched
  // off.
  await expect.poll(() => isHeard(page)).toBe(true)
})

test('whoever hears nobody reads it in the call, also on a phone, and so do the others', async ({ arrive, service }) => {
  const phone = { ...outside, viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }
  // Put into the storage of the browser before the page starts, so he enters the call deaf without
  // having pressed anything in it.
  const storage = { quorvane_headphones_muted: 'true' } // since a call of some days ago
  const people = await Promise.all([arrive('Ani Dengar', outside), arrive('Budi Tuli', { ...phone, storage })])
  const [ani, budi] = people
  await meet(service, people)
  // Seen on her page: the others have to know that he can't hear them, while the text on his own
  // screen tells him why it is quiet.
  const mark = tileOf(ani.page, 'Budi Tuli').getByLabel('Tidak mendengar')
  await expect(mark).toBeVisible()
  await expect(budi.page.getByText('Kamu tidak mendengar siapa pun.')).toBeVisible()
  await budi.page.getByRole('button', { name: 'Batal Tulikan' }).click()
  await expect(budi.page.getByText('Kamu tidak mendengar siapa pun.')).toHaveCount(0)
  await expect(mark).toHaveCount(0)
})

test('whoever comes back from an outage finds their place in a full call, and is listed once', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Penuh', outside), arrive('Budi Penuh', outside)])
  let breakLine = async () => {}
  await ani.page.routeWebSocket(/socket\.io/, (line) => {
    line.connectToServer()
    // With a handler set, the closing is no longer passed on to the service, which goes on
    // believing in the old connection.
    line.onClose(() => undefined) // the service doesn't notice
    // Each new socket replaces this function, so calling it cuts the latest connection and does
    // not stop the page from opening another one.
    breakLine = () => line.close()
  })
  // Two places for two people: her own abandoned place fills the room, and a plain count would
  // keep her out when she returns.
  await meet(service, [ani, budi], { userLimit: 2 })
  await everybodyHears([ani, budi])
  await breakLine()
  // The list also holds connections that are over, so the second entry is the new one to her after
  // the outage.
  await expect.poll(() => budi.page.evaluate(() => window.peers.length), { timeout: 30_000 }).toBe(2)
  await expect(tileOf(budi.page, 'Ani Penuh')).toHaveCount(1, { timeout: 5000 }) // the service itself notices after 20 seconds
  await everybodyHears([ani, budi])
})

test('a call finds a new way when the network has changed, and goes on meanwhile', async ({ arrive, service }) => {
  const people = await Promise.all([arrive('Ani Pindah', outside), arrive('Budi Pindah', outside)])
  await meet(service, people)
  await everybodyHears(people)
  // The ice-ufrag is renewed when a connection looks for its way again. Entry 0 is the first
  // connection, so a new value there means that it was restarted and not replaced by another one.
  const way = () => people[0].page.evaluate(() => /ice-ufrag:(.*)/.exec(window.peers[0]?.localDescription?.sdp ?? '')?.[1])
  const before = await way()
  await people[0].page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect.poll(way).not.toBe(before)
  await everybodyHears(people)
})

test('an activity stays in the call in which it was started', async ({ arrive, service }) => {
  const ani = await arrive('Ani Lanjut', outside)
  const room = await meet(service, [ani])
  const colonyId = room.at.split('/')[2]
  await service.ask(ani.account, 'POST', '/v1/colony/channels', { name: 'Teras', type: 'voice', colonyId })
  await bar(ani.page).getByRole('button', { name: 'Mulai Aktivitas' }).click()
  await ani.page.getByRole('button', { name: /Chess/ }).last().click()
  await expect(ani.page.getByRole('heading', { name: /Chess/ }).first()).toBeVisible()
  await ani.page.getByRole('button', { name: 'Teras', exact: true }).click()
  await expect(ani.page.getByRole('heading', { name: 'Teras', exact: true })).toBeVisible()
  await expect(ani.page.getByText('Anda satu-satunya di sini')).toBeVisible()
  // Once she has moved to the other channel, the game must not come along. The two checks before
  // make sure that the new call is on the screen when its absence is tested.
  await expect(ani.page.getByRole('heading', { name: /Chess/ })).toHaveCount(0)
})

test('on a phone the way back into the call, and a colony in a profile, open in front of the drawers', async ({ arrive, service }) => {
  const phone = { ...outside, viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }
  const [ani, budi] = await Promise.all([arrive('Ani Genggam', phone), arrive('Budi Genggam', outside)])
  const room = await startRoom(service, 'voice', [ani.account, budi.account])
  await enter([ani], service.origin + room.at)
  const { page } = ani
  const drawer = page.getByRole('dialog')
  const openLists = () => page.getByRole('button', { name: 'Buka Menu Sidebar' }).click()
  await openLists()
  await drawer.getByRole('button', { name: 'umum' }).click()
  await expect(drawer).toHaveCount(0) // a press while it still glides away closes it
  await openLists()
  // This is the second way out of the drawer: the first led to a text channel, this one back to
  // the call. Both have to close it, or it would cover what was opened.
  await drawer.getByRole('button', { name: 'Kembali ke Layar Panggilan' }).first().click()
  await expect(drawer).toHaveCount(0)
  await expect(bar(page)).toBeVisible()

  await page.goto(`${service.origin}/channels/@me/${directCall(ani.account, budi.account)}`)
  await page.getByRole('button', { name: 'Tampilkan Profil Pengguna' }).click()
  // The profile opens in a drawer as well, and choosing a colony in it has to close that one too.
  await drawer.getByRole('button', { name: 'Ruang Suara' }).click()
  await expect(drawer).toHaveCount(0)
  await expect(page.getByRole('textbox', { name: '#umum' })).toBeVisible()
})

test('on a phone the browser asks before Back leaves a call, and no longer after hanging up', async ({ arrive, service }) => {
  const phone = { ...outside, viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true }
  const { page, account } = await arrive('Ani Mundur', phone)
  const room = await startRoom(service, 'voice', [account])
  await page.goto(service.origin + room.at)
  await expect(bar(page)).toBeVisible()
  await page.getByRole('button', { name: 'Bisukan Mikrofon' }).tap() // a browser asks only whoever has touched the page
  // dispatchEvent returns false if a listener has prevented the default, so the negation is true
  // when the page would ask. The event must be cancelable, or preventing it would have no effect.
  const asks = () => page.evaluate(() => !window.dispatchEvent(new Event('beforeunload', { cancelable: true })))
  await expect.poll(asks).toBe(true) // on a slow line a moment after joining
  // The wait begins together with the step back, since the question could otherwise appear before
  // anybody listens for it.
  const [question] = await Promise.all([page.waitForEvent('dialog'), page.evaluate(() => history.back())])
  expect(question.type()).toBe('beforeunload')
  // Dismissing means staying, so she is still in the call and can hang up below.
  await question.dismiss()

  await page.getByRole('button', { name: 'Putus Panggilan' }).tap()
  await expect(bar(page)).toHaveCount(0)
  // If the page still asked, this would answer by staying, and the check of the address would fail
  // instead of the test hanging on an open question.
  page.once('dialog', (late) => late.dismiss())
  await page.goBack()
  await expect(page).toHaveURL(service.origin + outside.at)
})

test('on a phone held sideways one reads the chat of a call, and can still hang up', async ({ arrive, service }) => {
  const sideways = { ...outside, viewport: { width: 740, height: 360 }, hasTouch: true, isMobile: true }
  const { page, account } = await arrive('Ani Miring', sideways)
  const room = await startRoom(service, 'voice', [account])
  await service.ask(account, 'POST', `/v1/colony/channels/${room.id}/messages`, { content: 'Sudah di jalan' })
  await enter([{ page, account }], service.origin + room.at)
  await page.getByRole('button', { name: /^Buka Obrolan/ }).tap()
  // A ratio of 1 demands that the whole message is on the screen. Together with the next line it
  // makes sure that chat and hang-up button fit into a height of 360 at the same time.
  await expect(page.getByRole('log').getByText('Sudah di jalan')).toBeInViewport({ ratio: 1 })
  await expect(bar(page).getByRole('button', { name: 'Putus Panggilan' })).toBeInViewport({ ratio: 1 })
})

test('a new face and name reach the people in a running call', async ({ arrive, service }) => {
  const people = await Promise.all([arrive('Ani Lama', outside), arrive('Budi Lama', outside)])
  await meet(service, people)
  await expect(tileOf(people[1].page, 'Ani Lama')).toBeVisible()
  await service.ask(people[0].account, 'PATCH', '/v1/users/me', { firstName: 'Ani', lastName: 'Segar' })
  await service.ask(people[0].account, 'PUT', '/v1/users/me/profile', { avatarUrl: '/art/nadia.svg' })
  // The tile is looked up by the new name, so one check covers both changes. Neither person has
  // reloaded or rejoined.
  await expect(tileOf(people[1].page, 'Ani Segar').locator('img')).toHaveAttribute('src', /nadia/)
})

test('the link in the header of a call leads to the video that is watched there', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ani Tonton', { ...outside, permissions: ['clipboard-read', 'clipboard-write'] })
  const room = await startRoom(service, 'voice', [account])
  // The copied link has to contain this text as it stands, so the order of the two parameters
  // counts as well.
  const watching = 'activity=watch-together&v=aqz-KE-bpKQ'
  await page.goto(`${service.origin}${room.at}?${watching}`)
  await page.getByRole('button', { name: 'Salin undangan ke colony ini' }).click()
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toContain(watching)
})

test('what a stage answers late changes nothing where its person is by then', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Lanjut', outside), arrive('Budi Lanjut', outside)])
  const room = await startRoom(service, 'stage', [ani.account, budi.account])
  const colonyId = room.at.split('/')[2]
  const make = (name: string, type: string) => service.ask(ani.account, 'POST', '/v1/colony/channels', { name, type, colonyId })
  const [{ body: hall }] = await Promise.all([make('Aula', 'stage'), make('Teras', 'voice')])
  // Two stages with different topics, so that the heading tells which of them a page is showing.
  for (const [id, topic] of Object.entries({ [room.id]: 'Naik', [hall.id]: 'Turun' }))
    await service.ask(ani.account, 'POST', `/v1/colony/channels/${id}/stage/start`, { topic })
  /** The answer comes when the test says so. */
  const holdAnswer = async (page: Page, path: string) => {
    // The function inside the promise runs at once, so this empty one is replaced before anybody
    // can call it.
    let release = () => {}
    const held = new Promise<void>((done) => {
      release = done
    })
    // It is the request that waits here, before it reaches the service. Once released, later
    // requests to the same path go through without a stop.
    await page.route(path, (route) => held.then(() => route.continue()))
    return async () => {
      // Listens before the release, so a quick answer can't be missed. The pause at the end gives
      // the page time to act on it, since a wrong reaction could come a little after the answer.
      const answer = page.waitForResponse(path)
      release()
      await (await answer).finished()
      await page.waitForTimeout(300)
    }
  }
  await Promise.all([ani, budi].map(({ page }) => page.goto(service.origin + room.at)))

  const answerHand = await holdAnswer(budi.page, '**/stage/hand-raise')
  await bar(budi.page).getByRole('button', { name: 'Minta Berbicara' }).click()
  await budi.page.getByRole('button', { name: 'Aula', exact: true }).click()
  await expect(budi.page.getByRole('heading', { name: 'Turun' })).toBeVisible()
  // The answer belongs to the stage he has left. His page must not be pulled back to it, so the
  // topic of the other one has to remain.
  await answerHand()
  await expect(budi.page.getByRole('heading', { name: 'Turun' })).toBeVisible()

  const answerEnd = await holdAnswer(ani.page, '**/stage/end')
  await bar(ani.page).getByRole('button', { name: 'Keluar', exact: true }).click()
  await ani.page.getByRole('button', { name: 'Keluar dan Akhiri' }).click()
  await ani.page.keyboard.press('Escape')
  await ani.page.getByRole('button', { name: 'Teras', exact: true }).click()
  await expect(dock(ani.page)).toContainText('Teras')
  // The end of the old stage arrives while she is talking in the voice channel, and must not throw
  // her out of that.
  await answerEnd()
  await expect(dock(ani.page)).toContainText('Teras')

  await ani.page.getByRole('button', { name: 'Lobi', exact: true }).click()
  const answerStart = await holdAnswer(ani.page, '**/stage/start')
  await beginStage(ani.page, 'Lagi')
  await ani.page.keyboard.press('Escape')
  // The number shows that she is still in this channel while she looks at the stage, whose start
  // is yet to be answered.
  await ani.page.getByRole('button', { name: 'Teras 1' }).click()
  await answerStart()
  await expect(dock(ani.page)).toContainText('Teras')
})

test('nobody is in a call without a press: a channel that only stands in waits for one', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Bicara', outside), arrive('Budi Baca', outside)])
  const room = await meet(service, [ani])
  const colonyId = room.at.split('/')[2]
  const channels = `/v1/colony/channels`
  await service.ask(budi.account, 'POST', '/v1/colony/colonies/join', { colonyId })
  const listed: { id: string; name: string }[] = (await service.ask(ani.account, 'GET', `${channels}?colonyId=${colonyId}`)).body
  const text = listed.find(({ name }) => name === 'umum')
  const colony = `${service.origin}/channels/${colonyId}`
  const { page } = budi
  // What standing in looks like: the address names only the colony, the channel offers a button to
  // join, and no microphone is open.
  const expectQuiet = async () => {
    await expect(page).toHaveURL(colony)
    await expect(page.getByRole('button', { name: 'Gabung', exact: true })).toBeVisible()
    expect(await liveTracks(page)).toBe(0)
  }
  await watchCalls(page)
  await page.goto(`${colony}/${text?.id}`)
  await expect(page.getByRole('textbox', { name: '#umum' })).toBeVisible()
  // He is reading this very channel when it goes. The voice channel takes its place on the screen,
  // which must not amount to joining it.
  await service.ask(ani.account, 'DELETE', `${channels}/${text?.id}`)
  await expectQuiet()
  await page.reload()
  await expectQuiet()

  await page.getByRole('button', { name: 'Gabung', exact: true }).click()
  await everybodyHears([ani, budi])
  await expect(page).toHaveURL(service.origin + room.at)
  // Now the address names the channel that he chose himself, so a reload leads back into the call
  // without another press.
  await page.reload()
  await everybodyHears([ani, budi])

  await service.ask(ani.account, 'POST', channels, { name: 'Teras', type: 'voice', colonyId })
  await page.getByRole('button', { name: 'Teras', exact: true }).click()
  await expect(dock(page)).toContainText('Teras')
  await bar(page).getByRole('button', { name: 'Putus Panggilan' }).click()
  // After hanging up he falls back to the waiting state and is not drawn into the next channel.
  await expectQuiet()
  await page.getByRole('button', { name: 'Lobi 1' }).click()
  await everybodyHears([ani, budi])
})

test('a stage that only stands in waits for a press, too, and begins for nobody else', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Pentas', outside), arrive('Budi Lewat', outside)])
  const { body: colony } = await service.ask(ani.account, 'POST', '/v1/colony/colonies', { name: 'Pentas', isPublic: true })
  const { body: hall } = await service.ask(ani.account, 'POST', '/v1/colony/channels', { name: 'Aula', type: 'stage', colonyId: colony.id })
  await service.ask(budi.account, 'POST', '/v1/colony/colonies/join', { colonyId: colony.id })
  const at = `${service.origin}/channels/${colony.id}`
  const { page } = budi
  await watchCalls(page)
  await page.goto(at)
  await expect(page.getByText('Menunggu panggung dimulai')).toBeVisible()
  // The stage begins only now, so both states are covered: waiting for it to start, and a running
  // one after the reload.
  await service.ask(ani.account, 'POST', `/v1/colony/channels/${hall.id}/stage/start`, { topic: 'Naik' })
  await page.reload()
  await expect(page.getByRole('button', { name: 'Gabung', exact: true })).toBeVisible()
  await expect(page).toHaveURL(at)
  expect(await liveTracks(page)).toBe(0)
  // Pressing the channel in the list counts as the press. It brings him onto the stage, and the
  // address now names it.
  await page.getByRole('button', { name: 'Aula', exact: true }).click()
  await expect(page.getByRole('heading', { name: 'Naik' })).toBeVisible()
  await expect(page).toHaveURL(`${at}/${hall.id}`)
})

test('whoever plans a talk from its stage finds that chosen, and the others find the event there', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Rencana', outside), arrive('Budi Rencana', outside)])
  const room = await startRoom(service, 'stage', [ani.account, budi.account])
  for (const { page } of [ani, budi]) await page.goto(service.origin + room.at)
  const dialog = ani.page.getByRole('dialog')
  await ani.page.getByRole('button', { name: /^Buat Event/ }).click()
  await dialog
    .getByRole('button', { name: /Buat Event/ })
    .first()
    .click()
  // Nobody has picked a channel in the dialog: it has to come from the stage on which the planning
  // began.
  await expect(dialog.getByRole('combobox', { name: 'Pilih saluran' })).toContainText('Lobi')
  await dialog.getByRole('button', { name: 'Lanjut' }).click()
  await dialog.getByRole('textbox', { name: /Topik Event/ }).fill('Naik Merbabu')
  await dialog.getByRole('button', { name: 'Lanjut' }).click()
  await dialog.getByRole('button', { name: 'Buat Event' }).click()
  await expect(dialog.getByText('Beres. Sekarang bagikan event Anda!')).toBeVisible()
  await budi.page.getByRole('button', { name: /^Buat Event/ }).click()
  // Both the topic and the place are looked for, as the others have to learn where to go as well
  // as what is planned.
  for (const words of ['Naik Merbabu', 'Lobi']) await expect(budi.page.getByRole('dialog')).toContainText(words)
})

test('a link to a game that leads nowhere begins no call in the next conversation', async ({ arrive, service }) => {
  const [ani, budi] = await Promise.all([arrive('Ani Tautan', outside), arrive('Budi Tautan', outside)])
  await service.befriend(ani.account, budi.account)
  const { page } = ani
  // A missing channel, the same with an invitation, a conversation between two strangers and a
  // missing group. Each ends in a question mark or an ampersand, so that the activity can be
  // appended directly.
  for (const place of ['hub_gone/ch_gone?', 'hub_gone/ch_gone?invite=gone&', '@me/dm-usr_a-usr_b?', '@me/gdm-gone?']) {
    await page.goto(`${service.origin}/channels/${place}activity=chess`)
    const refusal = page.getByRole('dialog')
    // Only the link with an invitation is expected to bring up a dialog with an alert. Waiting for
    // it makes sure that Escape closes it and isn't pressed too early.
    if (place.includes('invite')) await refusal.getByRole('alert').waitFor()
    await page.keyboard.press('Escape')
    await expect(refusal).toHaveCount(0)
    await page.getByRole('navigation').getByRole('button', { name: 'Budi Tautan' }).click()
    await expect(page.getByRole('textbox', { name: '@Budi Tautan' })).toBeVisible()
    // The address has to match in full, so the game from the dead link has not been carried over
    // into the conversation opened next.
    await expect(page).toHaveURL(`${service.origin}/channels/@me/${directCall(ani.account, budi.account)}`)
  }
})
