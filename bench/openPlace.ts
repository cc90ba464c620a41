/*
 * Sets up everything a measure needs: a running service with a filled colony, two accounts and a
 * browser. Accounts, colony and channels are made through the service's own interface, which
 * yields the ids. Then the service is killed, furnish writes members and messages straight into
 * its data folder, and the service starts again on the same port. Callers get functions that turn
 * channel names into ids and addresses, and must call close at the end.
 */
import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test'
import { type Account, LocalService } from '../e2e/LocalService'
import config from '../playwright.config'
import { openStore } from '../server/store/Store'
import { makeMessage } from './makeMessage'

/** Channel -> how many messages it holds. */
const channels = { kecil: 100, ramai: 5_000, lama: 10_000, purba: 20_000, muda: 200, satu: 1_000, dua: 1_000, sibuk: 0, siaran: 0 }
const faces = ['reza', 'ayu', 'bagas', 'sari', 'dimas', 'nadia', 'yoga', 'kirana']
const people = 200

/**
 * Whoever drives a browser is told from which line of a script each request comes. To know it, Chromium would read the scripts a
 * second time, which it does for nobody else.
 */
const knowsPlaces = '--js-flags=--no-enable-lazy-source-positions'

export type ChannelName = keyof typeof channels
export type Place = Awaited<ReturnType<typeof openPlace>>

/** A colony of 200 people on a service of its own, somebody who writes there, and a reader's browser. */
export async function openPlace() {
  const service = await LocalService.start({ QUORVANE_DEMO: '0' })
  // The writer creates the colony and the channels; the reader joins with the invite code and is
  // the one newReader signs in unless told otherwise.
  const [reader, writer] = [await service.account('Lintang Wulan'), await service.account('Reza Maulana')]
  const { body: colony } = await service.ask(writer, 'POST', '/v1/colony/colonies', { name: 'Pendaki', isPublic: true })
  await service.ask(reader, 'POST', '/v1/colony/colonies/join', { inviteCode: colony.inviteCode })
  // Empty until the loop below has filled it with one id per name in channels.
  const ids = {} as Record<ChannelName, string>
  for (const name of Object.keys(channels) as ChannelName[]) {
    const { body } = await service.ask(writer, 'POST', '/v1/colony/channels', { name, type: 'text', colonyId: colony.id })
    ids[name] = body.id
  }
  // The service must be gone before furnish opens the same data folder, so that two processes
  // don't write there at once.
  await service.kill()
  furnish(service.dataFolder, colony.id, ids)
  await service.start()

  // args is taken out so that the flag can be added to it; a plain spread followed by new args
  // would drop the configured ones.
  const { args = [], ...options } = config.use?.launchOptions ?? {}
  const browser = await chromium.launch({ ...options, args: [...args, knowsPlaces] })
  return {
    service,
    browser,
    reader,
    writer,
    channelId: (name: ChannelName) => ids[name],
    addressOf: (name: ChannelName) => `${service.origin}/channels/${colony.id}/${ids[name]}`,
    write: (name: ChannelName, content: string, who = writer) =>
      service.ask(who, 'POST', `/v1/colony/channels/${ids[name]}/messages`, { content }),
    newReader: (who = reader) => newReader(browser, service, who),
    async close() {
      await browser.close()
      await service.stop()
    },
  }
}

/** Straight into the data file: thousands of requests would take minutes. */
function furnish(dataFolder: string, colonyId: string, ids: Record<ChannelName, string>): void {
  const store = openStore(dataFolder)
  const since = new Date().toISOString()
  // Two fewer, because reader and writer already belong to the colony: 198 + 2 = 200. The ids run
  // from usr_demo_0 to usr_demo_197.
  const members = Array.from({ length: people - 2 }, (_, place) => `usr_demo_${place}`)
  // A single transaction holds all 198 members and 37,300 messages, instead of one for each
  // record.
  store.transaction(() => {
    for (const [place, id] of members.entries()) {
      // Faces repeat after eight: place 150 gives 150 % 8 = 6, so "yoga" with the last name
      // "Anggota 150", which the typing measure looks for.
      const named = { firstName: faces[place % faces.length] ?? '', lastName: `Anggota ${place}`, username: `anggota_${place}` }
      const picture = `/art/${faces[place % faces.length]}.svg`
      store.accounts.add({
        ...named,
        id,
        email: `${id}@bench.test`,
        platformRole: 'MEMBER',
        picture,
        emailVerified: true,
        createdAt: since,
      })
      store.members.add({ id: `${colonyId}:${id}`, colonyId, userId: id, role: 'member', roleId: null, joinedAt: since })
    }
    for (const name of Object.keys(channels) as ChannelName[]) {
      // The first 12 members are the only senders passed on. Channels with 0 messages, such as
      // sibuk, skip this loop and stay empty.
      for (let place = 0; place < channels[name]; place++) {
        store.messages.add(makeMessage(ids[name], members.slice(0, 12), place, channels[name]))
      }
    }
  })
  store.close()
}

/** A browser without a past, signed in. */
async function newReader(browser: Browser, { origin }: LocalService, { token }: Account): Promise<{ context: BrowserContext; page: Page }> {
  // The token lies in the storage of the service's origin before any page opens, so the first
  // visit is already signed in. A different origin wouldn't see it.
  const localStorage = [{ name: 'token', value: token }]
  const storageState = { cookies: [], origins: [{ origin, localStorage }] }
  // Each reader has a context of its own, which shares no storage or cache with others. Whoever
  // asked for it closes it.
  const context = await browser.newContext({ storageState, locale: 'id-ID', viewport: { width: 1440, height: 900 } })
  return { context, page: await context.newPage() }
}
