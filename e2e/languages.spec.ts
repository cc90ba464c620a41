import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { readTable } from '../src/ui/translation/halvedTexts'
import { expect, outside, test } from './fixtures'

declare global {
  interface Window {
    foreignTexts: Set<string>
  }
}

const source = join(import.meta.dirname, '../src')
const rows = readdirSync(source, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\/texts\.ts$/.test(file))
  .flatMap((file) => readTable(file, readFileSync(join(source, file), 'utf8')).rows)
const shownIn = (language: 0 | 1) => rows.map(([text, row]) => row[language] || text).filter((text) => !text.includes('{{'))
const words = { id: new Set(shownIn(0)), en: new Set(shownIn(1)) }

/** Notes every text of the other language that stands on the page, if only for a moment. */
function watchTexts(foreign: string[]): void {
  const known = new Set(foreign)
  window.foreignTexts = new Set()
  const read = (text: string | null) => text && known.has(text.trim()) && window.foreignTexts.add(text.trim())
  const readAll = (node: Node) => {
    if (node.nodeType === Node.TEXT_NODE) read(node.nodeValue)
    if (node instanceof Element) for (const name of ['aria-label', 'title', 'placeholder']) read(node.getAttribute(name))
    node.childNodes.forEach(readAll)
  }
  const observer = new MutationObserver((changes) => {
    for (const { target, addedNodes, type } of changes) {
      if (type === 'childList') addedNodes.forEach(readAll)
      else readAll(target)
    }
  })
  observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true })
}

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
    const note = async (place: string) => {
      await page.waitForLoadState('networkidle')
      seen.push(...(await page.evaluate(() => [...window.foreignTexts])).map((text) => `${place}: ${text}`))
    }
    for (const place of [...pages, `channels/${colony.id}/${channel.id}`]) {
      await page.goto(`${service.origin}/${place}`)
      await expect(page.getByRole('main')).toBeVisible()
      await note(place)
    }
    await page.getByRole('complementary').getByRole('button', { name: colony.name }).click()
    await page.getByRole('menuitem', { name: settings }).click()
    const leadsAway = /App Directory|Direktori Aplikasi/
    const sections = page.getByRole('navigation', { name: settings }).getByRole('button').filter({ hasNotText: leadsAway })
    await expect(sections.first()).toBeVisible()
    for (const section of await sections.all()) await section.click()
    await note('settings')
    expect(seen).toEqual([])
  })
