/*
 * Browser tests of watching videos together, in a conversation or a voice room. Before a page is
 * opened, `servePlayer` puts a simulated player in place of the real one, and its delay, lengths
 * and live videos set the scene. The tests then act through the page or through the player's own
 * controls, and read each player back to compare video, position and speed between people. Since
 * changes travel through the service, nearly all readings are polled. The last test measures the
 * layout instead, with a function that runs inside the page.
 */
import { enter, startRoom } from './calling'
import { startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import { distance, drag, press, seen, servePlayer, timeOf } from './watchTogetherPlayer'

/**
 * In seconds: the largest gap that still counts as the same moment.
 */
const close = 0.5
const soon = { timeout: 5000 }
const loaded = { timeout: 60_000 } // a page that opens on a busy machine

test('two people watch the same moment after play, pause, a jump, a new video, a late join and a lost connection', async ({
  arrive,
  open,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  // The two players load at different speeds, so starting both at once isn't enough to keep them
  // together. This has to come before `goto`, because the simulated player is served only to
  // requests made after it is set up.
  await servePlayer(ayu.page, { delay: 300 })
  await servePlayer(bima.page, { delay: 900 })
  const here = `${service.origin}${at}?activity=watch-together`
  const apart = () => distance(ayu.page, bima.page)
  // The distance is infinite while the videos differ or only one of the two plays, so a small
  // value proves that these agree as well.
  const together = () => expect.poll(apart, soon).toBeLessThan(close)

  await ayu.page.goto(here)
  await ayu.page.getByRole('button', { name: /Despacito/ }).click()
  await expect.poll(() => timeOf(ayu.page)).toBeGreaterThan(1)
  await drag(ayu.page, 100)
  // More than 101 after a jump to 100 shows that the video plays on from there and didn't just
  // land.
  await expect.poll(() => timeOf(ayu.page)).toBeGreaterThan(101)

  // Whoever comes late joins them where they are, and changes nothing.
  await bima.page.goto(`${here}&v=dQw4w9WgXcQ`)
  // The link names another video, yet Bima has to end up beyond 100 seconds in the one that Ayu
  // watches. The check after that shows that she wasn't thrown back.
  await expect.poll(() => timeOf(bima.page), loaded).toBeGreaterThan(100)
  await together()
  expect(await timeOf(ayu.page)).toBeGreaterThan(101)
  await expect(bima.page.getByRole('button', { name: /Ayu Uji menjadi host/ }).first()).toBeVisible()

  // This works the player itself and not a button of the page, so the page has to learn of it from
  // the player's events.
  await press(bima.page, 'pause')
  await together()
  await press(ayu.page, 'play')
  await together()
  await drag(bima.page, 300)
  await expect.poll(() => timeOf(ayu.page)).toBeGreaterThan(299)
  await together()

  await bima.page.getByRole('button', { name: /Gangnam/i }).click()
  // Below 30 shows that the old position of about 300 is gone, and above 1 that the new video
  // really plays.
  await expect.poll(() => timeOf(ayu.page)).toBeLessThan(30)
  await expect.poll(() => timeOf(ayu.page)).toBeGreaterThan(1)
  await together()

  await bima.page.context().setOffline(true)
  // Ayu jumps while Bima can't hear of it. He is still near the beginning of the video, so passing
  // 199 is possible only if he catches up after the connection returns.
  await drag(ayu.page, 200)
  await bima.page.waitForTimeout(1500)
  await bima.page.context().setOffline(false)
  await expect.poll(() => timeOf(bima.page), { timeout: 30_000 }).toBeGreaterThan(199)
  await together()

  // Still so after a while, and one device more changes nothing.
  const third = await open(bima.account, outside)
  await servePlayer(third, { delay: 1500 })
  await third.goto(here)
  await expect.poll(() => timeOf(third), loaded).toBeGreaterThan(200)
  await expect.poll(() => distance(ayu.page, third), soon).toBeLessThan(close)
  await together()
})

test('a player that still loads comes to what is wanted by then: another video, and the speed of the others', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  // The players take 2.5 seconds to load, so the second choice below is made while the first video
  // is still on its way.
  for (const { page } of [ayu, bima]) {
    await servePlayer(page, { delay: 2500 })
    await page.goto(`${service.origin}${at}?activity=watch-together`)
  }
  await ayu.page.getByRole('button', { name: /Despacito/ }).click(loaded)
  await ayu.page.getByRole('button', { name: /Shape of You/ }).click()
  for (const { page } of [ayu, bima]) await expect.poll(() => seen(page)).toBe('JGwWNGJdvx8 1x')

  await ayu.page.getByTitle('player').hover()
  await ayu.page.getByRole('button', { name: /^Pengaturan Video/ }).click()
  await ayu.page.getByRole('button', { name: /^Kecepatan/ }).click()
  await ayu.page.getByRole('button', { name: '2x' }).click()
  // A freshly loaded player starts at normal speed, so 2x at the end has to come from the shared
  // state. The link again names a video that must not win.
  await bima.page.goto(`${service.origin}${at}?activity=watch-together&v=dQw4w9WgXcQ`)
  for (const { page } of [ayu, bima]) await expect.poll(() => seen(page), loaded).toBe('JGwWNGJdvx8 2x')
})

test('the playlist goes on by itself, one video at a time, and only the host may change it once it is locked', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { at } = await startConversation(service, [ayu.account, bima.account])
  const here = `${service.origin}${at}?activity=watch-together`
  // Within this test the name hides the imported `enter`. One video lasts 8 seconds, so its end
  // comes quickly, while the others keep the usual 600.
  const enter = async ({ page }: typeof ayu) => {
    await servePlayer(page, { lengths: { kJQP7kiw5Fk: 8 } })
    await page.goto(here)
  }
  await Promise.all([ayu, bima].map(enter))
  await ayu.page.getByRole('button', { name: /Despacito/ }).click()
  for (const name of [/Shape of You/, /See You Again/]) {
    const card = ayu.page.getByRole('article').filter({ hasText: name })
    await card.hover()
    await card.getByRole('button', { name: 'Tambah ke antrean' }).click()
  }
  await expect(bima.page.getByText('Daftar Putar')).toBeVisible(loaded)
  // The options button tells playlist entries from other list items on the page.
  const rows = bima.page.getByRole('listitem').filter({ has: bima.page.getByRole('button', { name: 'Opsi video' }) })
  await expect(rows).toHaveCount(3)
  const enlarge = ayu.page.getByRole('button', { name: 'Perbesar', exact: true })
  await ayu.page.getByTitle('player').hover()
  await enlarge.click()
  await expect(rows.nth(1)).toContainText('Diputar', { timeout: 20_000 })
  // The video ends in both players. Were each end to move the list on, the third entry would be
  // playing after this pause instead of the second.
  await bima.page.waitForTimeout(2500)
  await expect(rows.nth(1)).toContainText('Diputar')
  await expect(enlarge).toBeHidden()
  await rows
    .nth(2)
    .getByRole('button', { name: /See You Again/ })
    .click()
  // Bima's choice of another video brings Ayu back from the enlarged view, while the playlist
  // moving on by itself left it alone. The button only has to be in the page, whether or not the
  // controls are showing.
  await expect(enlarge).toBeAttached()

  await ayu.page
    .getByRole('button', { name: /Kamu host/ })
    .first()
    .click()
  await ayu.page.getByRole('switch', { name: 'Semua orang boleh mengatur playlist dan video' }).click()
  // Bima has to know of the lock before he clicks, or his choice could arrive while it was still
  // allowed.
  await expect(bima.page.getByText('Izin edit playlist dikunci hanya untuk host')).toBeVisible()
  await bima.page.getByRole('button', { name: /Gangnam/i }).click()
  await expect(bima.page.getByText('Hanya host yang dapat mengganti video saat ini.')).toBeVisible()
  await bima.page.getByTitle('player').hover()
  await bima.page.getByRole('button', { name: /^Pengaturan Video/ }).click()
  await bima.page.getByRole('button', { name: /^Kecepatan/ }).click()
  await bima.page.getByRole('button', { name: '2x' }).click()
  await expect(bima.page.getByText('Hanya host yang dapat mengubah kecepatan.')).toBeVisible()
  // The refused speed mustn't stay marked in the menu either.
  await expect(bima.page.getByRole('button', { name: 'Normal (1x) Dipilih' })).toBeVisible()

  // Nobody takes the role from a host who is there.
  await bima.page.keyboard.press('Escape')
  await bima.page
    .getByRole('button', { name: /Ayu Uji menjadi host/ })
    .first()
    .click()
  const takeOver = bima.page.getByRole('button', { name: 'Jadikan Host' })
  // The list has to be open before buttons are counted, since zero would also be found with
  // nothing there.
  await expect(bima.page.getByText('Pilih host baru:')).toBeVisible()
  await expect(takeOver).toHaveCount(0)
  await ayu.page.close()
  await expect(takeOver).toBeVisible()
})

test('whoever watches alone finds the video where they left it, and what is live goes on', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Uji', outside)
  const { at } = await startRoom(service, 'voice', [account])
  await servePlayer(page, { live: ['JGwWNGJdvx8'] })
  await page.goto(`${service.origin}${at}?activity=watch-together`)
  await page.getByRole('button', { name: /Despacito/ }).click(loaded)
  await expect.poll(() => timeOf(page)).toBeGreaterThan(1)
  await drag(page, 100)
  await expect.poll(() => timeOf(page)).toBeGreaterThan(101)
  await page.getByText('umum', { exact: true }).first().click()
  // Leaving takes the player out of the page, so coming back can't simply show the old one again.
  await expect(page.getByTitle('player')).toHaveCount(0)
  await page.getByTitle('Klik untuk membuka aktivitas').first().click()
  await expect.poll(() => timeOf(page)).toBeGreaterThan(101)

  await page.getByRole('button', { name: /Shape of You/ }).click()
  await expect.poll(() => timeOf(page)).toBeLessThan(20)
  const next = page.getByRole('article').filter({ hasText: /See You Again/ })
  await next.hover()
  await next.getByRole('button', { name: 'Tambah ke antrean' }).click()
  // A live video stands at 5000 seconds and grows by one each second, so a jump to 100000 is held
  // at that end. Being at the end mustn't count as finished: the queued video lasts just 600
  // seconds, so a position above 5000 shows that the list didn't move on.
  await drag(page, 100_000) // to where it is now
  await page.waitForTimeout(4000)
  expect(await timeOf(page)).toBeGreaterThan(5000)
})

test('player, playlist and faces leave each other room above an open chat, also on a small laptop and a phone', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { page } = ayu
  await Promise.all([ayu, bima].map((person) => servePlayer(person.page)))
  const { at } = await startRoom(service, 'voice', [ayu.account, bima.account])
  await enter([ayu, bima], `${service.origin}${at}?activity=watch-together`)
  await page.getByRole('button', { name: /Despacito/ }).click(loaded)
  await page.getByRole('button', { name: 'Buka Obrolan' }).click()
  // The label changes with the state of the faces, and the pattern matches both. The 2 makes the
  // click wait until both people are counted.
  const faces = page.getByRole('button', { name: /^(Kamera & Peserta|Sembunyikan) \(2\)/ })

  for (const size of [
    { width: 1280, height: 720 },
    { width: 1366, height: 768 },
  ]) {
    await page.setViewportSize(size)
    for (const tab of ['Pilih Video', /^Playlist/]) {
      await page.getByRole('tab', { name: tab }).click()
      // Two clicks measure both states and leave the faces as they were for the next tab. With two
      // sizes and two tabs that makes eight measurements.
      for (const _ of ['shown', 'hidden']) {
        await faces.click()
        expect(await page.evaluate(overlaps)).toEqual([])
      }
    }
  }

  const playlist = page.getByRole('tab', { name: /^Playlist/ })
  for (const size of [
    { width: 390, height: 844 },
    { width: 360, height: 640 },
  ]) {
    await page.setViewportSize(size) // the chat stands where there was room for the tabs
    await expect(playlist).toBeHidden()
    await expect.poll(() => page.evaluate(overlaps)).toEqual([])
  }
  await page.getByRole('button', { name: 'Tutup Obrolan' }).click()
  await expect(playlist).toBeVisible()
  await page.getByRole('button', { name: 'Buka Obrolan' }).click()

  await page.setViewportSize({ width: 740, height: 360 }) // a phone held sideways
  await faces.click()
  // The full ratio asks for the whole player on the screen, not just a part of it.
  await expect(page.getByTitle('player')).toBeInViewport({ ratio: 1 })
  await expect.poll(() => page.evaluate(overlaps)).toEqual([])
  await page.getByRole('button', { name: 'Tutup Obrolan' }).click()
  await expect(page.getByTitle('player')).toBeInViewport({ ratio: 1 })
  await expect(playlist).toBeInViewport({ ratio: 1 })
})

/** Which parts of the pane and the call around it lie over each other. */
function overlaps(): string[] {
  // This function is sent to the browser as text, so it can use nothing from outside its own body.
  const parts = '[title=player], [role=tablist], [role=tabpanel], [title*="Kamera Peserta"], [data-slot=call-tile], [role=toolbar]'
  const shown = [...document.querySelectorAll(parts)]
    .map((part) => ({ name: part.getAttribute('title') ?? part.role ?? 'face', box: part.getBoundingClientRect() }))
    .filter(({ box }) => box.width > 0)
  // Edges that merely touch don't count: a part that ends at 100 and one that begins at 100 lie
  // side by side.
  const meet = (a: DOMRect, b: DOMRect) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom
  // Each part is compared only with those after it, so no pair is named twice and none is compared
  // with itself.
  return shown.flatMap((one, place) =>
    shown
      .slice(place + 1)
      .filter((other) => meet(one.box, other.box))
      .map((other) => `${one.name} and ${other.name}`),
  )
}
