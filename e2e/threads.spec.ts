import { expect, outside, test } from './fixtures'

type Fixtures = Parameters<Parameters<typeof test>[2]>[0]

/** Two people in a colony of their own, both at one of its channels. */
async function meet({ arrive, service }: Pick<Fixtures, 'arrive' | 'service'>, type: string) {
  const [ayu, bima] = await Promise.all([arrive('Ayu Uji', outside), arrive('Bima Uji', outside)])
  const { body: colony } = await service.ask(ayu.account, 'POST', '/v1/colony/colonies', {
    name: 'Berdua',
    isPublic: true,
    visibility: 'public',
  })
  const { body: channel } = await service.ask(ayu.account, 'POST', '/v1/colony/channels', { name: 'ruang', type, colonyId: colony.id })
  await service.ask(bima.account, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  await Promise.all([ayu, bima].map(({ page }) => page.goto(`${service.origin}/channels/${colony.id}/${channel.id}`)))
  return { ayu: ayu.page, bima: bima.page }
}

test('a message becomes a thread, which the other person finds and answers', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'text')
  await ayu.getByRole('textbox', { name: 'Kirim pesan ke #ruang' }).fill('Siapa bawa tenda?')
  await ayu.keyboard.press('Enter')
  await ayu.getByRole('article').filter({ hasText: 'Siapa bawa tenda?' }).hover()
  await ayu.getByRole('button', { name: 'Mulai Thread Baru' }).click()
  await expect(ayu.getByLabel(/Nama thread/)).toHaveValue('Diskusi: Siapa bawa tenda?')
  await expect(ayu.getByLabel(/Pesan awal/)).toHaveValue('Siapa bawa tenda?')
  await ayu.getByRole('button', { name: 'Buat Thread' }).click()
  const begun = ayu.getByRole('dialog', { name: 'Diskusi: Siapa bawa tenda?' })
  await begun.waitFor()
  await ayu.keyboard.type('Sip!') // at once, while the other dialog still fades
  await expect(begun.getByRole('article')).toHaveCount(1)

  await bima.reload()
  await bima.getByRole('button', { name: 'Thread', exact: true }).click()
  await bima.getByRole('button', { name: /Diskusi: Siapa bawa tenda/ }).click()
  const thread = bima.getByRole('dialog', { name: 'Diskusi: Siapa bawa tenda?' })
  await thread.getByRole('textbox').fill('Saya, yang besar.')
  await thread.getByRole('textbox').press('Enter')
  await expect(thread.getByRole('article')).toHaveCount(2)

  await expect(begun.getByRole('textbox')).toHaveValue('Sip!')
  await ayu.keyboard.press('Enter')
  await expect(begun.getByRole('article')).toContainText(['Siapa bawa tenda?', 'Saya, yang besar.', 'Sip!'])
  await ayu.keyboard.press('Escape')
  await expect(ayu.getByRole('article').filter({ hasText: 'Siapa bawa tenda?' })).toBeFocused()

  await bima.keyboard.press('Escape')
  await expect(bima.getByRole('button', { name: 'Thread', exact: true })).toBeFocused()
})

test('a question in a forum is answered and comes to the top', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'forum')
  for (const title of ['Sepatu apa?', 'Air di mana?']) {
    await ayu.getByRole('button', { name: 'Post Baru' }).click()
    await ayu.getByLabel('Judul', { exact: true }).fill(title)
    await ayu.getByLabel('Pesan', { exact: true }).fill('Untuk **Sabtu**.')
    await ayu.getByRole('button', { name: 'Kirim', exact: true }).click()
    await expect(ayu.getByRole('heading', { name: title })).toBeVisible()
    await ayu.getByRole('button', { name: '#ruang' }).click()
  }
  await bima.reload()
  const posts = bima.getByRole('main').getByRole('listitem')
  await expect(posts).toContainText(['Air di mana?', 'Sepatu apa?'])
  await posts.getByText('Sepatu apa?').click()
  await bima.getByRole('textbox', { name: /Sepatu apa/ }).fill('Yang solnya bergerigi.')
  await bima.keyboard.press('Enter')
  await expect(bima.getByRole('heading', { name: 'Balasan (1)' })).toBeVisible()

  await bima.getByRole('button', { name: '#ruang' }).click()
  await bima.getByRole('button', { name: 'Urutkan' }).click()
  await bima.getByRole('menuitem', { name: /Balasan Baru/ }).click()
  await expect(posts).toContainText(['Sepatu apa?', 'Air di mana?'])
})

test('a card goes to another column by mouse or by keyboard, and stands there for the other person', async ({ arrive, service }) => {
  const { ayu, bima } = await meet({ arrive, service }, 'kanban')
  await ayu.getByRole('button', { name: 'Tambah Kartu Pertama' }).click()
  await ayu.getByLabel(/Judul Tugas/).fill('Pesan bus')
  await ayu.getByRole('button', { name: 'Simpan Kartu' }).click()
  const card = ayu.getByRole('article', { name: 'Pesan bus' })
  const column = (name: string) => ayu.getByRole('region', { name })
  await expect(column('Tinjauan')).toHaveCount(0)

  await card.hover()
  await ayu.mouse.down()
  await ayu.mouse.move(600, 500, { steps: 5 })
  await column('Tinjauan').hover() // an empty column appears while a card is on its way
  await column('Tinjauan').hover()
  await ayu.mouse.up()
  await expect(column('Tinjauan').getByRole('article')).toHaveText(/Pesan bus/)

  const next = ayu.getByRole('button', { name: 'Pindah ke kolom berikutnya' })
  await next.focus()
  await ayu.keyboard.press('Enter')
  await expect(column('Selesai').getByRole('article')).toHaveText(/Pesan bus/)
  await ayu.keyboard.press('Enter') // the focus went along, to the way back
  await expect(column('Tinjauan').getByRole('article')).toHaveText(/Pesan bus/)

  await expect(async () => {
    await bima.evaluate(() => window.dispatchEvent(new Event('focus')))
    await expect(bima.getByRole('region', { name: 'Tinjauan' }).getByRole('article')).toHaveText(/Pesan bus/, { timeout: 1_000 })
  }).toPass()
})
