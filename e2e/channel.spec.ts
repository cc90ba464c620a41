/*
 * Plays one or two people in real browser pages and checks what each of them sees of channels,
 * direct conversations, groups, dialogs and stages. What a test needs beforehand, such as a
 * colony, a friendship or a room, is asked of the service directly, so that the pages are left
 * with the behaviour under test. When one person acts and the other looks, the other page is not
 * reloaded in between: the change has to reach it by itself. Locators are resolved anew at each
 * use, so one declared early still holds after a navigation.
 */
import { startRoom } from './calling'
import { expect, outside, test } from './fixtures'
import type { Account, LocalService } from './LocalService'

/**
 * Sets the scene without a page: the owner founds a public colony and gives it a text channel,
 * then the members join. The colony has to come first, since the channel needs its id and the
 * joins need its invite code. The address leads straight into the new channel; with no members,
 * the owner stays alone in the colony.
 */
async function colonyOf(service: LocalService, owner: Account, members: Account[]) {
  const { body: colony } = await service.ask(owner, 'POST', '/v1/colony/colonies', {
    name: 'Kopi Pagi',
    isPublic: true,
    visibility: 'public',
  })
  const { body: channel } = await service.ask(owner, 'POST', '/v1/colony/channels', { name: 'umum', type: 'text', colonyId: colony.id })
  for (const member of members) await service.ask(member, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  return { colony, address: `${service.origin}/channels/${colony.id}/${channel.id}` }
}

test('a channel that one creates stands in the other’s list; what is pinned there is found by both', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Kanal', outside), arrive('Bima Kanal', outside)])
  const { address } = await colonyOf(service, ayu.account, [bima.account])
  await Promise.all([ayu, bima].map(({ page }) => page.goto(address)))

  await ayu.page.getByRole('button', { name: 'Buat Channel' }).first().click()
  const dialog = ayu.page.getByRole('dialog', { name: 'Buat Channel' })
  // Typed key by key instead of filled, so that the field handles each stroke as it would for a
  // person. The capitals become small and the two spaces end as one hyphen: 'rencana-libur'.
  await dialog.getByRole('textbox', { name: 'NAMA CHANNEL' }).pressSequentially('Rencana  Libur')
  await dialog.getByRole('button', { name: 'Buat Channel' }).click()
  await expect(ayu.page.getByRole('heading', { name: 'rencana-libur', exact: true })).toBeVisible()
  await bima.page.getByRole('button', { name: 'rencana-libur' }).first().click()

  const composer = bima.page.getByRole('textbox', { name: /rencana-libur/ }).last()
  await composer.fill('Ke Dieng,\nberangkat Jumat')
  await composer.press('Enter')
  await ayu.page.getByRole('article', { name: /Bima Kanal/ }).hover()
  await ayu.page.getByRole('button', { name: 'Sematkan Pesan' }).click()

  await bima.page.getByRole('button', { name: 'Pesan Tersemat' }).click()
  const pins = bima.page.getByRole('dialog', { name: 'Pesan Tersemat' })
  // toHaveText would fold the line break into a space and so miss its loss; innerText keeps it as
  // rendered. The comparison itself runs once, without retries.
  expect(await pins.getByText('Ke Dieng').innerText()).toBe('Ke Dieng,\nberangkat Jumat')
  await expect(pins.getByText('Disematkan oleh Ayu Kanal')).toBeVisible()
  await pins.getByRole('button', { name: 'Lompat' }).click()
  await expect(pins).toBeHidden()
})

test('a channel’s people stand by their standing; a click on one of them opens a conversation, which stays only if something is written', async ({
  arrive,
  service,
}) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Anggota'), arrive('Bima Anggota', outside)])
  const { address } = await colonyOf(service, ayu.account, [bima.account])
  await bima.page.goto(address)
  await bima.page.getByRole('button', { name: 'Tampilkan Daftar Anggota' }).click()
  const members = bima.page.getByRole('complementary', { name: 'Anggota Colony' })
  // A list given to toHaveText fixes number and order as well as text. Each group heading runs
  // into its count: Ayu is the one owner, Bima the one under 'Online', and together they make the
  // 2 of the title. The owner is not counted a second time as online.
  await expect(members.getByRole('heading')).toHaveText(['Anggota Colony (2)', 'Pemilik Colony1', 'Online1'])

  await members.getByRole('button', { name: /Ayu Anggota/ }).click()
  await expect(bima.page.getByRole('heading', { name: 'Ayu Anggota', level: 1 })).toBeVisible()
  await expect(bima.page).toHaveURL(/dm-/)
  await expect(bima.page.getByText(/^Belum ada pesan di percakapan ini/)).toBeVisible()

  // Kept because the still empty conversation is about to drop out of the list, after which only
  // its address leads back to it.
  const conversation = bima.page.url()
  const conversations = bima.page.getByRole('complementary', { name: 'Pesan Langsung' })
  const ayus = conversations.getByRole('button', { name: 'Ayu Anggota', exact: true })
  await expect(ayus).toBeVisible()
  await conversations.getByRole('button', { name: 'Teman', exact: true }).click()
  await expect(ayus).toBeHidden()

  await bima.page.goto(conversation)
  const composer = bima.page.getByRole('textbox', { name: 'Kirim pesan ke @Ayu Anggota' })
  await composer.fill('Halo, Ayu')
  await composer.press('Enter')
  // The message must stand in the conversation before the page moves on; the same click on 'Teman'
  // that made the entry vanish above must now leave it there.
  await expect(bima.page.getByRole('article')).toContainText('Halo, Ayu')
  await conversations.getByRole('button', { name: 'Teman', exact: true }).click()
  await expect(ayus).toBeVisible()
})

test('friends found a group, talk in it, and one of them leaves', async ({ arrive, service }) => {
  const [ayu, bima] = await Promise.all([arrive('Ayu Grup', outside), arrive('Bima Grup', outside)])
  await service.befriend(ayu.account, bima.account)
  await Promise.all([ayu, bima].map(({ page }) => page.goto(`${service.origin}/friends`)))

  await ayu.page.getByRole('button', { name: /Cari atau mulai percakapan/ }).click()
  await ayu.page.getByRole('dialog').getByRole('button', { name: 'Buat Grup' }).click()
  const dialog = ayu.page.getByRole('dialog', { name: 'Buat Grup' })
  // The button that confirms has the same name as the dialog and as the button that led here, so
  // everything from here on is sought inside this dialog.
  await dialog.getByRole('button', { name: /Bima Grup/ }).click()
  await dialog.getByRole('textbox', { name: 'Nama Grup (Opsional)' }).fill('Tim Sate')
  await dialog.getByRole('button', { name: 'Buat Grup' }).click()

  const composer = ayu.page.getByRole('textbox', { name: /Tim Sate/ }).last()
  await composer.fill('Sate jam tujuh?')
  await composer.press('Enter')
  await bima.page
    .getByRole('button', { name: /Tim Sate/ })
    .first()
    .click()
  await expect(bima.page.getByText('Sate jam tujuh?')).toBeVisible()

  await bima.page.getByRole('button', { name: 'Tampilkan Anggota Grup' }).click()
  const people = bima.page.getByRole('complementary', { name: 'Anggota Grup' })
  // The owner comes first, and '(Anda)' marks the person who is looking, here Bima. The patterns
  // leave room for whatever else an entry shows.
  await expect(people.getByRole('listitem')).toHaveText([/Ayu Grup.*Pemilik/, /Bima Grup \(Anda\)/])
  await people.getByRole('button', { name: 'Tinggalkan Grup' }).click()
  // Names match by substring unless exact is set, so 'Tinggalkan' alone would also fit a button
  // called 'Tinggalkan Grup'.
  await bima.page.getByRole('dialog').getByRole('button', { name: 'Tinggalkan', exact: true }).click()
  await expect(bima.page.getByText('Tim Sate')).toHaveCount(0)
  await ayu.page.getByRole('button', { name: 'Tampilkan Anggota Grup' }).click()
  await expect(ayu.page.getByRole('complementary', { name: 'Anggota Grup' }).getByRole('listitem')).toHaveCount(1)
})

test('a dialog that leads to another hands on the focus, and at the end it is back where it began', async ({ arrive }) => {
  const { page } = await arrive('Dewi Fokus', { at: '/friends' })
  const opener = page.getByRole('button', { name: /Cari atau mulai percakapan/ })
  await opener.click()
  const search = page.getByRole('dialog', { name: 'Cari atau mulai percakapan' })
  await search.getByRole('button', { name: 'Buat Grup' }).click()
  // The button that opened the second dialog goes away with the first one. Escape therefore cannot
  // return the focus there; it has to go back to the opener on the page itself.
  await expect(search).toHaveCount(0)
  await expect(page.getByRole('dialog').getByRole('textbox', { name: 'Ketik nama teman' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(opener).toBeFocused()
})

test('the chat beside a stage opens, takes the width that one gives it and keeps it', async ({ arrive, service }) => {
  const { page, account } = await arrive('Citra Panggung', outside)
  const { colony } = await colonyOf(service, account, [])
  const { body: stage } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'cerita', type: 'stage', colonyId: colony.id })
  await page.goto(`${service.origin}/channels/${colony.id}/${stage.id}`)
  await page.getByRole('button', { name: 'Buka Chat Saluran' }).click()
  const edge = page.getByRole('separator', { name: 'Ubah lebar obrolan' })
  await expect(edge).toHaveAttribute('aria-valuenow', '360')

  const box = await edge.boundingBox()
  // Four pixels in from the left side, to take hold of the edge itself and not of its border.
  // boundingBox gives null for an element that is not visible, hence the fallback to 0.
  const at = { x: (box?.x ?? 0) + 4, y: 300 }
  await page.mouse.move(at.x, at.y)
  await page.mouse.down()
  await page.mouse.move(at.x - 100, at.y, { steps: 4 })
  await page.mouse.up()
  // Dragging 100 pixels to the left widens the chat from 360 to about 460; the pattern accepts 450
  // to 469, which leaves room for rounding and for where the edge was gripped.
  await expect(edge).toHaveAttribute('aria-valuenow', /^4[56]\d$/)
  const width = await edge.getAttribute('aria-valuenow')
  await page.reload()
  await page.getByRole('button', { name: 'Buka Chat Saluran' }).click()
  // Compared with the exact width read before the reload, not with the range, so even a small
  // drift fails. The chat had to be opened again first: its width is kept, and the separator is
  // sought once it is back.
  await expect(edge).toHaveAttribute('aria-valuenow', width ?? '')

  // On a phone it lies below: whoever writes there must still be able to mute and to leave.
  await page.setViewportSize({ width: 390, height: 844 })
  await expect(page.getByRole('textbox', { name: /#cerita/ })).toBeInViewport()
  // A ratio of 1 asks for the whole stage to be in view, while the text box above passes with any
  // part of it.
  await expect(page.getByRole('region', { name: 'cerita' })).toBeInViewport({ ratio: 1 })
})

test('the place where one is names the main area, and a channel the page', async ({ arrive, service }) => {
  const { page, account } = await arrive('Ayu Judul', outside)
  const room = await startRoom(service, 'voice', [account])
  await page.goto(`${service.origin}/friends`)
  const main = page.getByRole('main')
  await expect(main).toHaveAccessibleName('Teman')
  await expect(page).toHaveTitle('Quorvane')

  await page.goto(service.origin + room.at)
  await expect(main).toHaveAccessibleName('Lobi')
  await expect(page).toHaveTitle('Lobi • Quorvane')
  // From the room to a text channel and then out to the hub: the title follows the channel but
  // falls back to the app's name alone outside of one, whereas the main area has a name in every
  // case.
  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'umum' }).click()
  await expect(main).toHaveAccessibleName('umum')
  await expect(page).toHaveTitle('umum • Quorvane')
  await page.getByRole('button', { name: 'Hub Fitur & Pesan Langsung' }).click()
  await expect(main).toHaveAccessibleName('Aplikasi')
  await expect(page).toHaveTitle('Quorvane')
})
