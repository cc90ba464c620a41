import { type BrowserContextOptions, test as base, type Page } from '@playwright/test'
import { type Account, LocalService } from './LocalService'

export { expect } from '@playwright/test'

type Person = { page: Page; account: Account }
type Options = BrowserContextOptions & { at?: string; storage?: Record<string, string> }

type Fixtures = {
  /** A new person in a browser of their own, signed in, at an address of the page. */
  arrive(name: string, options?: Options): Promise<Person>
  /** Somebody who exists already, in one more browser. */
  open(account: Account | null, options?: Options): Promise<Page>
}

/** People who are to go elsewhere at once wait here: a picture loads quickly, the whole page doesn't. */
export const outside = { at: '/art/nadia.svg' }

/**
 * Every worker has its own service with the demo community. Tests bring their own people and colonies, so that they can
 * run beside each other.
 */
export const test = base.extend<Fixtures, { service: LocalService }>({
  service: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixture's needs from this pattern
    async ({}, use) => {
      const service = await LocalService.start()
      await use(service)
      await service.stop()
    },
    { scope: 'worker' },
  ],

  open: async ({ browser, service }, use) => {
    const closing: (() => Promise<void>)[] = []
    await use(async (account, { at = '/ai', storage = {}, ...options } = {}) => {
      const items = account ? { token: account.token, ap_token: account.token, ...storage } : storage
      const localStorage = Object.entries(items).map(([name, value]) => ({ name, value }))
      const context = await browser.newContext({
        ...options,
        storageState: { cookies: [], origins: [{ origin: service.origin, localStorage }] },
      })
      closing.push(async () => {
        // What a test has held back, or is still passing on, may outlive its page.
        await Promise.all([context, ...context.pages()].map((place) => place.unrouteAll({ behavior: 'ignoreErrors' })))
        // A whole browser never ends a context whose page is on the way to another address. One that asks before it leaves stays.
        await Promise.all(context.pages().map((page) => page.goto('about:blank').catch(() => {})))
        await context.close()
      })
      const page = await context.newPage()
      await page.goto(service.origin + at)
      return page
    })
    await Promise.all(closing.map((close) => close()))
  },

  arrive: async ({ open, service }, use) => {
    await use(async (name, options) => {
      const account = await service.account(name)
      return { account, page: await open(account, options) }
    })
  },
})
