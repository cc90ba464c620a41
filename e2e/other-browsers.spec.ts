/*
 * Plays one long walk through the app in browsers driven through their own classes, once per entry
 * of the list, while a second person in the fixtures' browser watches and supplies the news. The
 * walk is one chain: signing in, writing, filling the channel, reading further up, an outage, and
 * making a colony. The steps share the page and its scroll position, so a later check counts on
 * what an earlier step left behind.
 */
import { startConversation } from './conversation'
import { Firefox } from './Firefox'
import { expect, outside, test } from './fixtures'
import { WebKit } from './WebKit'

/** Played where they are installed. */
const browsers = [
  { name: 'Safari', Browser: WebKit, needs: 'WebKitWebDriver with Xvfb' },
  { name: 'Firefox', Browser: Firefox, needs: 'firefox-esr' },
]

/**
 * The WebDriver code for the Enter key: typed at the end of a text, it sends the message.
 */
const enter = '\uE007'
const composer = 'textarea[aria-label*="#umum"]'

for (const { name, Browser, needs } of browsers) {
  // A missing browser gets a line in the log and a skipped test, so the run does not fail for it.
  if (!Browser.isInstalled) console.log(`${name} is not tried here: ${needs} is missing.`)
  const play = Browser.isInstalled ? test : test.skip

  play(`in ${name}, too, people sign in, read, write, and make channels and colonies`, async ({ arrive, service }) => {
    test.slow()
    const bima = await arrive('Bima Chromium', outside)
    const sari = await service.account(`Sari ${name}`)
    const { at, stored } = await startConversation(service, [sari, bima.account])
    await bima.page.goto(service.origin + at)
    // Derived from the service's port so that services on different ports rarely clash: port 43210
    // gives 23210. The result stays within 20000 to 29999.
    const browser = await Browser.start(20_000 + (service.port % 10_000))
    try {
      // localStorage belongs to an origin, so a page of the service has to be open before the
      // token can be stored. The conversation is opened only afterwards and finds the token at its
      // first load.
      await browser.goto(`${service.origin}/help.html`)
      await browser.run('localStorage.token = localStorage.ap_token = arguments[0]', sari.token)
      await browser.goto(service.origin + at)
      await browser.type(composer, `halo dari ${name}${enter}`)
      await expect(bima.page.getByRole('article').filter({ hasText: `halo dari ${name}` })).toBeVisible()

      for (let count = 0; count < 30; count++)
        await service.ask(bima.account, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content: `baris ${count}` })
      await browser.find('article', 'baris 29')
      // One message typed in the browser and thirty sent by Bima make 31.
      expect((await stored()).length).toBe(31)

      await browser.click('button[aria-label="Buat Channel"]')
      await browser.find('[role=dialog] input')
      const height = await browser.run('return document.querySelector("[role=dialog]").getBoundingClientRect().height')
      expect(height).toBeGreaterThan(300)

      // Whoever reads further up goes on reading.
      await browser.run(
        'document.querySelector("[role=dialog]").dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true }))',
      )
      // Only the beginning of a script: it sets row, and the callers append what they want to do
      // with it.
      const placeOf = 'const row = [...document.querySelectorAll("article")].find((one) => one.textContent.includes("baris 12")); '
      // A list that is drawn in that very moment takes one scroll back; whoever reads up turns on, and so does this.
      const offCenter = `const middle = (element) => { const { top, height } = element.getBoundingClientRect(); return top + height / 2 }
        return Math.abs(middle(row) - middle(document.querySelector("[role=log]")))`
      // Centers the row, waits half a second and returns how many pixels its middle is away from
      // the middle of the list. The poll below repeats all of it, scrolling included, until the
      // row stays put.
      const readUp = async () => {
        await browser.run(`${placeOf} row.scrollIntoView({ block: "center" })`)
        await new Promise((done) => setTimeout(done, 500))
        return browser.run(`${placeOf} ${offCenter}`)
      }
      await expect.poll(readUp).toBeLessThan(20)
      // Both later measurements compare with this one position, so a shift by the new messages
      // also counts after the outage.
      const before = await browser.run(`${placeOf} return row.getBoundingClientRect().top`)
      const movedBy = async () => {
        await new Promise((done) => setTimeout(done, 500))
        return Math.abs((await browser.run(`${placeOf} return row.getBoundingClientRect().top`)) - before)
      }
      for (let count = 0; count < 6; count++)
        await service.ask(bima.account, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content: `baru ${count}` })
      // The last of the six must be there before the row is measured, or an unmoved row would
      // prove nothing.
      await browser.find('article', 'baru 5')
      expect(await movedBy()).toBeLessThan(2)

      // After an outage all that was missed comes at once.
      await service.kill()
      await service.start()
      for (let count = 0; count < 30; count++)
        await service.ask(bima.account, 'POST', `/v1/colony/channels/${at.split('/').at(-1)}/messages`, { content: `lewat ${count}` })
      await expect
        .poll(() => browser.run('return JSON.stringify({ ...localStorage }).includes("lewat 29")'), { timeout: 60_000 })
        .toBe(true)
      // The line above the news goes down with them. Firefox makes up for that only as long as people scroll by hand.
      expect(await movedBy()).toBeLessThan(20)

      await browser.click('button[title="Lihat profil pengguna"]')
      await browser.find('[role=dialog]', 'Status Kehadiran')
      expect(await browser.run('return document.querySelector("[role=dialog]").getBoundingClientRect().height')).toBeGreaterThan(300)

      await browser.goto(`${service.origin}/colonies`)
      await browser.click('main button', 'Buat Colony')
      await browser.type('[role=dialog] input[required]', `Klub ${name}`)
      await browser.click('[role=dialog] button[type=submit]')
      await browser.find('main h1, main h2', 'general')
    } finally {
      await browser.stop()
    }
  })
}
