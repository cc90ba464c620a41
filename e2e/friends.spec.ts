/*
 * Plays through friendships, mentions, direct messages and presence: somebody acts, and the pages
 * of the others have to follow, mostly without a reload. Steps that only prepare a scene go
 * straight to the service. The tests of a worker share one service, so each brings people with
 * surnames of its own. The id of a direct conversation is "dm-" with both account ids in sorted
 * order, so either side arrives at the same one.
 */
import type { Page } from '@playwright/test'
import { expect, outside, test } from './fixtures'

const pageTab = (page: Page, name: RegExp) => page.getByRole('main').getByRole('tab', { name })
const inbox = (page: Page) => page.getByRole('button', { name: 'Kotak Masuk' })

test('a request by username, its acceptance, and the first message between two new friends', async ({ arrive, open, service }) => {
  const bima = await service.account('Bima Kawan')
  await service.account('Bima Kawan') // a namesake, who gets nothing
  // Two people bear the name Bima Kawan, so only the username tells which of them is meant.
  const { body: own } = await service.ask(bima, 'GET', '/v1/users/me')
  const { page: ayus } = await arrive('Ayu Kawan', { at: '/friends' })

  await ayus.getByRole('main').getByRole('button', { name: 'Tambah Teman' }).first().click()
  const dialog = ayus.getByRole('dialog', { name: 'Tambah Teman' })
  await dialog.getByRole('textbox').fill(`@${own.username}`)
  await ayus.keyboard.press('Enter')
  // The exact match keeps out a username that merely contains this one, as the namesake's might.
  const found = dialog.getByRole('listitem').filter({ has: ayus.getByText(`@${own.username}`, { exact: true }) })
  await found.getByRole('button', { name: 'Tambah Bima Kawan' }).click()
  await expect(found).toContainText('Terkirim')
  await ayus.keyboard.press('Escape')

  // Bima's browser opens only now, so the request has to be there when he arrives.
  const bimas = await open(bima, { at: '/friends' })
  // The number in a tab is part of its name: one request is waiting here, and after the acceptance
  // the tab of all friends shows 1.
  await pageTab(bimas, /Tertunda 1/).click()
  await expect(bimas.getByRole('main').getByRole('listitem')).toContainText('Permintaan Pertemanan Masuk')
  await bimas.getByRole('button', { name: 'Terima: Ayu Kawan' }).click()
  await pageTab(bimas, /Semua \(1\)/).click()
  await bimas.getByRole('main').getByRole('button', { name: 'Ayu Kawan' }).first().click()
  await bimas.getByRole('textbox', { name: 'Kirim pesan ke @Ayu Kawan' }).fill('Halo, kawan baru!')
  await bimas.keyboard.press('Enter')

  // No reload: the message itself tells of the new friend.
  await ayus
    .getByRole('complementary', { name: 'Pesan Langsung' })
    .getByRole('button', { name: /Bima Kawan/ })
    .click()
  await expect(ayus.getByRole('article').filter({ hasText: 'Halo, kawan baru!' })).toBeVisible()
  // This button shows that Ayu's page knows Bima as a friend, not just as somebody who has
  // written.
  await expect(ayus.getByRole('button', { name: 'Hapus teman' })).toBeVisible()
})

test('a mention reaches the inbox by itself and leads to its message; nobody blocked is counted', async ({ arrive, service }) => {
  // Bima stays on /friends, away from the channel, so the mention has to reach him through the
  // inbox.
  const [ayu, bima] = await Promise.all([arrive('Ayu Panggil'), arrive('Bima Panggil', { at: '/friends' })])
  const { body: colony } = await service.ask(ayu.account, 'POST', '/v1/colony/colonies', {
    name: 'Panggung',
    isPublic: true,
    visibility: 'public',
  })
  const { body: channel } = await service.ask(ayu.account, 'POST', '/v1/colony/channels', {
    name: 'latihan',
    type: 'text',
    colonyId: colony.id,
  })
  await service.ask(bima.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  const { body: own } = await service.ask(bima.account, 'GET', '/v1/users/me')
  // He has joined through the service, behind the back of his open page; the reload lets it start
  // again as a member's.
  await bima.page.reload()

  await ayu.page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)
  await ayu.page.getByRole('textbox', { name: 'Kirim pesan ke #latihan' }).fill(`@${own.username} bawa gitarmu ya`)
  await ayu.page.keyboard.press('Enter')

  // The whole text of the button is compared, so 1 rules out a mention that is counted twice, and
  // an empty text below means that nothing is unread.
  await expect(inbox(bima.page)).toHaveText('1')
  await inbox(bima.page).click()
  await bima.page.getByRole('dialog', { name: 'Kotak Masuk' }).getByRole('button', { name: 'Ayu Panggil' }).click()
  await expect(bima.page).toHaveURL(new RegExp(`/channels/${colony.id}/${channel.id}$`))
  await expect(bima.page.getByRole('article').filter({ hasText: 'bawa gitarmu ya' })).toBeVisible()
  await expect(inbox(bima.page)).toHaveText('')

  // What has been read leaves the count but not the list: the mention is still there, while the
  // tab of the unread shows no number.
  await bima.page.goto(`${service.origin}/notifications`)
  await expect(bima.page.getByRole('main').getByRole('listitem')).toContainText(['menyebut Anda di'])
  await expect(pageTab(bima.page, /^Belum Dibaca$/)).toBeVisible()

  // Only calls to this address wait. The message itself isn't held up, so the message and the
  // notification reach the service at different times.
  await ayu.page.route('**/community/notifications', async (route) => {
    await ayu.page.waitForTimeout(2000) // a slow line: Bima's page has looked for it by then
    await route.continue()
  })
  await ayu.page.getByRole('textbox', { name: 'Kirim pesan ke #latihan' }).fill(`@${own.username} dan kabelnya`)
  await ayu.page.keyboard.press('Enter')
  await expect(inbox(bima.page)).toHaveText('1')

  await bima.page.goto(`${service.origin}/channels/@me/dm-${[ayu.account.id, bima.account.id].toSorted().join('-')}`)
  // Opening the direct conversation must not use up the mention from the channel. Only because the
  // 1 is still there does the empty button after the blocking prove anything.
  await expect(inbox(bima.page)).toHaveText('1')
  await bima.page.getByRole('button', { name: 'Blokir', exact: true }).click()
  await expect(inbox(bima.page)).toHaveText('')
})

test('a stranger’s message waits for an answer, which opens the conversation, on every device', async ({ arrive, open, service }) => {
  const [ayu, citra] = await Promise.all([arrive('Ayu Ramah', { at: '/message-requests' }), arrive('Citra Asing')])
  // The empty list has to be shown first, so that the request then arrives on a page that is
  // already open.
  await expect(ayu.page.getByText('Tidak ada permintaan pesan')).toBeVisible()
  const talk = `dm-${[ayu.account.id, citra.account.id].toSorted().join('-')}`
  await service.ask(citra.account, 'POST', `/v1/colony/channels/${talk}/messages`, { content: 'Halo, boleh kenalan?' })

  const request = ayu.page.getByRole('main').getByRole('listitem')
  await expect(request).toContainText('boleh kenalan?')
  await request.getByRole('button', { name: 'Terima DM' }).click()
  await expect(ayu.page.getByRole('article').filter({ hasText: 'Halo, boleh kenalan?' })).toBeVisible()

  // A new browser starts with nothing but Ayu's sign-in, so it can only know from the service that
  // the request has been answered.
  const elsewhere = await open(ayu.account, { at: '/message-requests' })
  await expect(elsewhere.getByText('Tidak ada permintaan pesan')).toBeVisible()
  await elsewhere
    .getByRole('complementary')
    .getByRole('button', { name: /Citra Asing/ })
    .click()
  await expect(elsewhere.getByRole('article').filter({ hasText: 'Halo, boleh kenalan?' })).toBeVisible()
  // A conversation between two other people: Ayu must not stay at its address.
  await elsewhere.goto(`${service.origin}/channels/@me/dm-usr_demo_ayu-usr_demo_yoga`)
  await expect(elsewhere).not.toHaveURL(/dm-/)
})

test('among the friends stands nobody who has only written, and nobody who was removed or blocked, on either side', async ({
  open,
  service,
}) => {
  const [ayu, bima, citra] = await Promise.all([
    service.account('Ayu Akrab'),
    service.account('Bima Akrab'),
    service.account('Citra Akrab'),
  ])
  await service.befriend(ayu, bima)
  const pages = await Promise.all([open(ayu, { at: '/friends' }), open(bima, { at: '/friends' })])
  const talk = `dm-${[ayu.id, citra.id].toSorted().join('-')}`
  await service.ask(citra, 'POST', `/v1/colony/channels/${talk}/messages`, { content: 'Halo, boleh kenalan?' })
  const conversations = pages[0].getByRole('complementary', { name: 'Pesan Langsung' })
  // The wait for Citra comes first. Once the page knows of her message, a count of 1 shows that
  // she isn't taken for a friend; earlier it would show nothing.
  await expect(conversations.getByRole('button', { name: /Citra Akrab/ })).toBeVisible()
  for (const page of pages) await expect(pageTab(page, /^Semua \(1\)/)).toBeVisible()

  // Bima removes and later Ayu blocks, so each page is once on the acting side and once on the
  // other.
  await service.ask(bima, 'DELETE', `/v1/community/friends/${ayu.id}`)
  // The pattern ends right after the word, so it matches only when the tab has no number, which
  // means no friends.
  for (const page of pages) await expect(pageTab(page, /^Semua$/)).toBeVisible()
  // The count has to return to 1 first, or the empty tab after the blocking could be left over
  // from the removal.
  await service.befriend(ayu, bima)
  for (const page of pages) await expect(pageTab(page, /^Semua \(1\)/)).toBeVisible()
  await service.ask(ayu, 'POST', '/v1/community/users/block', { targetUserId: bima.id })
  for (const page of pages) await expect(pageTab(page, /^Semua$/)).toBeVisible()
})

test('friends see at once who is invisible or here again, and soon who is gone, in a common colony, too', async ({
  arrive,
  open,
  service,
}) => {
  const [ayu, bima] = await Promise.all([service.account('Ayu Tampak'), arrive('Bima Samar')])
  await service.befriend(ayu, bima.account)
  const { body: colony } = await service.ask(ayu, 'POST', '/v1/colony/colonies', { name: 'Petak Umpet' })
  const { body: channel } = await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'taman', type: 'text', colonyId: colony.id })
  await service.ask(bima.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  // Ayu has two pages open at once, because the list of friends and the list of members must agree
  // about Bima.
  const [friends, members] = await Promise.all([open(ayu, { at: '/friends' }), open(ayu, { at: `/channels/${colony.id}/${channel.id}` })])
  await members.getByRole('button', { name: 'Tampilkan Daftar Anggota' }).click()
  const headings = members.getByRole('complementary', { name: 'Anggota Colony' }).getByRole('heading', { level: 3 })
  await expect(pageTab(friends, /^Online \(1\)/)).toBeVisible()
  // The list asks for exactly these headings in this order, each with its count at the end. Ayu
  // stands alone under the owner, so the second group is Bima.
  await expect(headings).toHaveText(['Pemilik Colony1', 'Online1'])

  await bima.page.getByTitle('Lihat profil pengguna').click()
  await bima.page.getByTitle(/^Tidak terlihat/).click()
  // For others, being invisible looks the same as being away: the number goes, and Bima moves to
  // the offline members.
  await expect(pageTab(friends, /^Online$/)).toBeVisible()
  await expect(headings).toHaveText(['Pemilik Colony1', 'Offline1'])

  await bima.page.getByTitle(/^Bisa dihubungi/).click()
  await expect(headings).toHaveText(['Pemilik Colony1', 'Online1'])
  // Nothing signs Bima out. His page just goes, and both of Ayu's pages have to notice it by
  // themselves.
  await bima.page.close()
  await expect(headings).toHaveText(['Pemilik Colony1', 'Offline1'])
  await expect(pageTab(friends, /^Online$/)).toBeVisible()
  // Presence belongs to the account and not to a certain page, so another browser brings Bima
  // back.
  await open(bima.account)
  await expect(headings).toHaveText(['Pemilik Colony1', 'Online1'])
  await expect(pageTab(friends, /^Online \(1\)/)).toBeVisible()
})

test('who was away finds out who has written to them, also in a conversation that they had closed', async ({ open, service }) => {
  const [ayu, bima] = [await service.account('Ayu Pergi'), await service.account('Bima Menulis')]
  await service.befriend(ayu, bima)
  const conversation = `dm-${[ayu.id, bima.id].sort().join('-')}`
  await service.ask(bima, 'POST', `/v1/colony/channels/${conversation}/messages`, { content: 'Sudah pulang?' })
  // The browser starts with this conversation marked as closed. Its entry can be there only if the
  // message that came in the meantime counts for more than the mark.
  const page = await open(ayu, { at: '/friends', storage: { quorvane_closed_dm_ids_v1: JSON.stringify([conversation]) } })
  const entry = page.getByRole('complementary').getByRole('button', { name: /Bima Menulis/ })
  await expect(entry).toContainText('1')
  await entry.click()
  await expect(page.getByText('Sudah pulang?')).toBeVisible()
  await expect(entry).not.toContainText('1')
})

test('nobody changes places under the finger: in the rail while friends are on their way, or while a group is picked', async ({
  arrive,
  service,
}) => {
  // Ayu waits at a picture, so the friendships are made before her browser has loaded anything of
  // the page itself.
  const { page, account } = await arrive('Ayu Tetap', outside)
  const people = await Promise.all(['Bima', 'Citra', 'Dodi', 'Euis'].map((name) => service.account(`${name} Tetap`)))
  for (const person of people) await service.befriend(account, person)
  // The expected order is the one in which the service lists the friends, not the one in which
  // they were added.
  const { body: friends } = await service.ask(account, 'GET', '/v1/community/friends')
  const names = friends.map(({ name }: { name: string }) => name)
  // Whoever has written stands last among the conversations.
  const writer = people.find(({ id }) => id === friends[0].id) ?? null
  const conversation = `dm-${[account.id, friends[0].id].sort().join('-')}`
  await service.ask(writer, 'POST', `/v1/colony/channels/${conversation}/messages`, { content: 'Halo!' })
  const faces = page.getByRole('navigation', { name: 'Colony & teman' }).locator('[data-entries]')
  // This reads the tiles as they stand and doesn't wait for one, so an empty rail gives an empty
  // list instead of a timeout.
  const order = () => faces.evaluateAll((tiles) => tiles.map((tile) => tile.getAttribute('aria-label')))
  let answer = () => {}
  // Already resolved at first, so nothing is held until holdFriends puts an open promise here.
  // Calling answer then lets go of the requests that wait for it.
  let held = Promise.resolve()
  const holdFriends = () => {
    held = new Promise((resolve) => {
      answer = resolve
    })
  }
  // After "friends" only a query or the end may follow, so addresses of single friends, which go
  // on with a slash, aren't held.
  await page.route(/\/community\/friends(\?|$)/, async (route) => {
    await held
    await route.continue()
  })
  holdFriends()
  await page.goto(`${service.origin}/friends`) // on a device that knows nobody yet
  // The conversation with the first friend is shown while the list of friends is still held. The
  // rail has to stay empty until then, because a face drawn now might move when the others come.
  await expect(page.getByRole('complementary').getByRole('button', { name: names[0] })).toBeVisible()
  expect(await order()).toEqual([])
  answer()
  await expect.poll(order).toEqual(names)

  // Held again before the reload, so the faces must come from what the browser has kept. The
  // answer is let go only after they have been seen in the right order.
  holdFriends()
  await page.reload()
  await expect.poll(order).toEqual(names)
  answer()

  await page.getByRole('button', { name: 'Mulai percakapan atau grup' }).click()
  const dialog = page.getByRole('dialog', { name: 'Buat Grup' })
  const friend = dialog.locator('[aria-pressed]').filter({ hasText: 'Citra Tetap' })
  await dialog.evaluate((element) => Promise.all(element.getAnimations().map(({ finished }) => finished))) // it grows as it comes
  const place = await friend.boundingBox()
  await friend.click()
  // The choice has to be visible before the place is measured again, since its appearance is what
  // could push the list aside.
  await expect(dialog.getByRole('button', { name: 'Hapus Citra Tetap' })).toBeVisible()
  expect(await friend.boundingBox()).toEqual(place)
})
