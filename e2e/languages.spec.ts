/*
 * Runs the app in a real browser to find out whether text of the other language ever shows, and
 * whether the app survives a browser that swaps its text nodes for elements. The lists of words
 * come from the source tables and are built once, while the module loads. Two functions are handed
 * to addInitScript, so they run inside the page ahead of the app's own scripts and can reach
 * nothing of this module but their argument. An init script acts from the next navigation on,
 * which is why each is added before a goto.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { readTable } from '../src/ui/translation/halvedTexts'
import { startConversation } from './conversation'
import { expect, outside, test } from './fixtures'
import type { Account } from './LocalService'

declare global {
  interface Window {
    foreignTexts: Set<string>
  }
}

const source = join(import.meta.dirname, '../src')
/**
 * The paths come back relative to the source folder, hence the join before reading. The pattern
 * asks for a slash before the name, so a texts.ts lying directly in that folder is not read.
 */
const rows = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\/texts\.ts$/.test(file))
  .flatMap((file) => readTable(file, readFileSync(join(source, file), 'utf8')).rows)
/**
 * An empty entry falls back to the key of its row, so the key then counts as a text of that
 * language. Texts with "{{" are left out: their gaps are filled before they are shown, so the raw
 * text would match nothing on a page.
 */
const shownIn = (language: 0 | 1) => rows.map(([text, row]) => row[language] || text).filter((text) => !text.includes('{{'))
const words = { id: new Set(shownIn(0)), en: new Set(shownIn(1)) }

/** Notes every text of the other language that stands on the page, if only for a moment. */
function watchTexts(foreign: string[]): void {
  // The words arrive as an array because the argument is serialized on its way into the page, and
  // a Set would not survive that.
  const known = new Set(foreign)
  // Every new document starts with an empty set, so what was found has to be fetched before the
  // next navigation.
  window.foreignTexts = new Set()
  // A text counts when the whole of it, trimmed, is a known one. A foreign word inside a longer
  // sentence goes unnoticed.
  const read = (text: string | null) => text && known.has(text.trim()) && window.foreignTexts.add(text.trim())
  const readAll = (node: Node) => {
    if (node.nodeType === Node.TEXT_NODE) read(node.nodeValue)
    if (node instanceof Element) for (const name of ['aria-label', 'title', 'placeholder']) read(node.getAttribute(name))
    node.childNodes.forEach(readAll)
  }
  const observer = new MutationObserver((changes) => {
    for (const { target, addedNodes, type } of changes) {
      // A record keeps its added nodes even if they have left the page again by the time it is
      // handled, which is how a text that stood there for a moment is still caught.
      if (type === 'childList') addedNodes.forEach(readAll)
      else readAll(target)
    }
  })
  // The document itself is observed, since its root element may not exist yet when an init script
  // runs.
  observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true })
}

/**
 * Words that both languages share are taken out of the foreign list. Otherwise a label spelled
 * alike in both would be reported to either reader.
 */
const readers = [
  { locale: 'en', settings: 'Colony settings', foreign: [...words.id].filter((text) => !words.en.has(text)) },
  { locale: 'id', settings: 'Pengaturan Colony', foreign: [...words.en].filter((text) => !words.id.has(text)) },
]

for (const { locale, settings, foreign } of readers)
  test(`nothing flashes up in another language for a reader of "${locale}"`, async ({ open, service }) => {
    const account = await service.account(`Pembaca ${locale}`)
    const { body: colony } = await service.ask(account, 'POST', '/v1/colony/colonies', { name: 'Kebun Kata' })
    const { body: channel } = await service.ask(account, 'POST', '/v1/colony/channels', { name: 'teras', colonyId: colony.id })
    const page = await open(account, { ...outside, storage: { quorvane_locale: locale } })
    await page.addInitScript(watchTexts, foreign)
    const pages = ['ai', 'apps', 'friends', 'colonies', 'message-requests', 'notifications', 'calendar', 'assignments', 'calls']
    const seen: string[] = []
    // Waiting for the network to fall quiet lets late texts arrive first. The set is not emptied
    // here, so a text found in the channel is listed again under "settings", which opens in the
    // same document.
    const note = async (place: string) => {
      await page.waitForLoadState('networkidle')
      seen.push(...(await page.evaluate(() => [...window.foreignTexts])).map((text) => `${place}: ${text}`))
    }
    // The channel comes last because the settings are opened from the colony's name beside it.
    for (const place of [...pages, `channels/${colony.id}/${channel.id}`]) {
      await page.goto(`${service.origin}/${place}`)
      await expect(page.getByRole('main')).toBeVisible()
      await note(place)
    }
    await page.getByRole('complementary').getByRole('button', { name: colony.name }).click()
    await page.getByRole('menuitem', { name: settings }).click()
    const leadsAway = /App Directory|Direktori Aplikasi/
    const sections = page.getByRole('navigation', { name: settings }).getByRole('button').filter({ hasNotText: leadsAway })
    // all() does not wait. Without this line it could return an empty list, and the loop would
    // click nothing and still pass.
    await expect(sections.first()).toBeVisible()
    for (const section of await sections.all()) await section.click()
    await note('settings')
    expect(seen).toEqual([])
  })

/** A browser that translates the page moves each text into elements of its own, and does so again with each that changes. */
function translatePage(): void {
  // Remembers the text nodes made here. Each replacement wakes the observer again, and without
  // this mark the new text would be wrapped anew without end.
  const translated = new WeakSet<Node>()
  const translate = (text: Node) => {
    if (translated.has(text) || !text.nodeValue?.trim() || text.parentElement?.closest('script, style, textarea')) return
    const [outer, inner] = [document.createElement('font'), document.createElement('font')]
    inner.append(text.nodeValue)
    translated.add(inner.childNodes[0] as Node)
    outer.append(inner)
    // The old node is now detached. Code that kept hold of it writes to something nobody sees, or
    // fails when it tries to remove it from its former parent.
    text.parentNode?.replaceChild(outer, text)
  }
  const observer = new MutationObserver(() => {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    // The texts are gathered before any is replaced, because a walker standing on a node that has
    // been taken out finds no way on.
    const texts: Node[] = []
    while (walker.nextNode()) texts.push(walker.currentNode)
    texts.forEach(translate)
  })
  observer.observe(document, { subtree: true, childList: true, characterData: true })
}

test('a page that the browser translates stays whole and shows what changes', async ({ arrive, service }) => {
  const { page, account: ayu } = await arrive('Ayu Terjemah', outside)
  const [bima, citra] = [await service.account('Bima Terjemah'), await service.account('Citra Terjemah')]
  for (const friend of [bima, citra]) await service.befriend(ayu, friend)
  const { at } = await startConversation(service, [ayu, bima])
  // The path begins with a slash, so the parts are an empty one, "channels", the colony and the
  // channel.
  const [, , colonyId, channelId] = at.split('/')
  const { body: message } = await service.ask(ayu, 'POST', `/v1/colony/channels/${channelId}/messages`, { content: 'Siapa ikut?' })
  const react = (person: Account) => service.ask(person, 'POST', `/v1/colony/messages/${message.id}/reactions`, { emoji: '🙋' })
  await react(ayu)
  await service.ask(ayu, 'POST', '/v1/colony/channels', { name: 'Panggung', type: 'stage', colonyId })
  await page.addInitScript(translatePage)

  await page.goto(`${service.origin}/friends`)
  await page.getByRole('button', { name: 'Mulai percakapan atau grup' }).click()
  const group = page.getByRole('dialog', { name: 'Buat Grup' })
  const friends = group.locator('[aria-pressed]')
  // Choosing two friends and dropping both again makes the count and the hint change after their
  // texts have been replaced.
  await friends.nth(0).click()
  await friends.nth(1).click()
  await expect(group.getByRole('button', { name: 'Buat Grup (2)' })).toBeVisible()
  await friends.nth(0).click()
  await friends.nth(1).click()
  await expect(group.getByText('Pilih minimal 1 teman')).toBeVisible()

  await page.goto(service.origin + at)
  const reaction = page.getByRole('article').getByRole('button', { name: '🙋' })
  await expect(reaction).toContainText('1')
  await react(bima)
  await expect(reaction).toContainText('2')

  await page.getByRole('complementary', { name: 'Daftar Channel' }).getByRole('button', { name: 'Tetap Jalan' }).click()
  await page.getByRole('menuitem', { name: 'Pengaturan Colony' }).click()
  const settings = page.getByRole('dialog', { name: 'Pengaturan Colony' })
  await settings.getByRole('navigation').getByRole('button', { name: 'Anggota', exact: true }).click()
  const tick = settings.getByRole('checkbox', { name: 'Pilih Bima Terjemah' })
  await tick.click()
  await expect(settings.getByText('Menampilkan 2 anggota · 1 dipilih')).toBeVisible()
  await tick.click()
  // The exact match matters: "Menampilkan 2 anggota · 1 dipilih" contains the same words and would
  // pass with the tick still set.
  await expect(settings.getByText('Menampilkan 2 anggota', { exact: true })).toBeVisible()
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: 'Panggung', exact: true }).click()
  await page.getByRole('button', { name: /^Mulai Panggung/ }).click()
  await page.getByRole('textbox', { name: 'Topik Panggung' }).fill('Rute baru')
  await page.getByRole('dialog').getByRole('button', { name: 'Mulai Panggung' }).click()
  for (const [loudness, speakers] of [
    [255, 1],
    [0, 0],
  ] as const) {
    // The beeps of the tests' microphone are so short that some fall between two looks.
    await page.evaluate((level) => {
      // Replacing the method on the prototype also reaches analysers that exist already. Each bin
      // gets the same level, 255 for the loudest and 0 for silence.
      AnalyserNode.prototype.getByteFrequencyData = (bins) => void bins.fill(level)
    }, loudness)
    await expect(page.getByText(`${speakers} sedang bicara`)).toBeVisible()
  }
})

test('a translated page goes on from one place where one only reads to the next, and without words that somebody has taken back', async ({
  arrive,
  service,
}) => {
  const { page, account: ayu } = await arrive('Ayu Pembaca', { ...outside, storage: { quorvane_rail_mode: 'servers' } })
  const bima = await service.account('Bima Penulis')
  const places: string[] = []
  for (const name of ['Kabar Pagi', 'Kabar Malam']) {
    const { body: colony } = await service.ask(bima, 'POST', '/v1/colony/colonies', { name, isPublic: true })
    const { body: channel } = await service.ask(bima, 'POST', '/v1/colony/channels', { name: 'berita', type: 'text', colonyId: colony.id })
    // Members may look but not write, which brings up the sentence awaited below in both colonies.
    await service.ask(bima, 'PUT', `/v1/colony/colonies/${colony.id}`, { defaultPermissions: ['view_channels'] })
    await service.ask(ayu, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
    places.push(`${service.origin}/channels/${colony.id}/${channel.id}`)
  }
  // Sorting the two ids gives the conversation the same name whichever side builds it.
  const talk = `/v1/colony/channels/dm-${[ayu.id, bima.id].sort().join('-')}/messages`
  const { body: message } = await service.ask(bima, 'POST', talk, { content: 'Kita kenal?' })
  await page.addInitScript(translatePage)

  await page.goto(places[0] ?? '')
  const silence = page.getByRole('main').getByText('Anda tidak memiliki izin untuk mengirim pesan')
  await expect(silence).toBeVisible()
  // A click moves on within the same document, so the sentence has to outlive the change of place
  // after its node was replaced. A goto would start afresh and prove nothing.
  await page.getByRole('navigation').getByRole('button', { name: 'Kabar Malam' }).click()
  await expect(page).toHaveURL(places[1] ?? '')
  await expect(silence).toBeVisible()

  await page.goto(`${service.origin}/message-requests`)
  const request = page.getByRole('main').getByRole('listitem').filter({ hasText: 'Bima Penulis' })
  await expect(request).toContainText('Kita kenal?')
  await service.ask(bima, 'DELETE', `/v1/colony/messages/${message.id}`)
  await page.evaluate(() => window.dispatchEvent(new Event('focus'))) // somebody comes back to the page
  await expect(request).not.toContainText('Kita kenal?')
  // The row has to stay although its words are gone, so an emptied or broken list does not pass.
  await expect(request).toBeVisible()
})
