import { createServer, type Server } from 'node:http'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { openDevelopmentAccounts } from './accounts'
import { createAudit } from './audit'
import { createCalls } from './calls'
import { createChannels } from './channels'
import { createColonies } from './colonies'
import { fillDemo } from './demo/fillDemo'
import { createFiles, serveFiles } from './files'
import { createFriends } from './friends'
import { createJoining } from './joining'
import { createLive, createSockets, presenceOf, welcomeSockets } from './live'
import { createMessages } from './messages'
import { servePage } from './page'
import { createPeople } from './people'
import { Refusal } from './refusal'
import { createRights } from './rights'
import { families } from './routes/families'
import { createRoutes, refuse } from './routing'
import { createSendingRules } from './sendingRules'
import { createSessions } from './sessions'
import { hearSockets } from './socketEvents'
import { createStages } from './stages'
import { openStore, type Store } from './store/Store'

export type Settings = {
  dataFolder: string
  /** Folder of the built page; without one only `/api` answers. */
  pageFolder?: string
  /** Opens the development accounts and the local identity page. */
  devSignIn?: boolean
  /** Fills a fresh data file with the demo community. */
  demo?: boolean
}

export type Service = ReturnType<typeof assemble>

/** The whole service behind an HTTP server that doesn't listen yet. */
export function createService(settings: Settings): { server: Server; close(): Promise<void> } {
  const service = assemble(settings)
  if (service.store.isFresh()) fillFreshStore(service.store, settings)
  for (const family of families) family(service)
  hearSockets(service)
  serveFiles(service.routes.app, service.store)

  const notServed = new Refusal(404, 'Alamat ini tidak ada.')
  service.routes.app.all('*', (c) => refuse(c, notServed))

  const site = new Hono()
  site.route('/', service.routes.app)
  site.get('/invite/:code', (c) => c.redirect(`/messages?invite=${encodeURIComponent(c.req.param('code'))}`))
  if (settings.pageFolder) servePage(site, settings.pageFolder)
  site.notFound((c) => refuse(c, notServed))
  site.onError((error, c) => {
    if (error instanceof Refusal) return refuse(c, error)
    console.error(error)
    return c.json({ message: 'Terjadi kesalahan di server.', success: false }, 500)
  })

  const server = createServer(getRequestListener(site.fetch))
  service.sockets.attach(server)
  return {
    server,
    async close() {
      const closed = service.sockets.close()
      server.closeAllConnections()
      await closed
      service.store.close()
    },
  }
}

function fillFreshStore(store: Store, { demo }: Settings): void {
  store.transaction(() => {
    if (demo) fillDemo(store)
    openDevelopmentAccounts(store)
  })
}

/** The parts that the route families are made of. */
export function assemble(settings: Settings) {
  const store = openStore(settings.dataFolder)
  const sockets = createSockets()
  const live = createLive(sockets, store)
  const people = createPeople(store, presenceOf(sockets))
  const rights = createRights(store)
  const sessions = createSessions(settings.dataFolder, store, people, live)
  const files = createFiles(store)
  const audit = createAudit(store, people, rights, live)
  const channels = createChannels(store, rights, live, audit)
  const colonies = createColonies(store, people, rights, live, channels, audit)
  const joining = createJoining(store, rights, colonies)
  const friends = createFriends(store)
  const rules = createSendingRules(store, rights, friends, joining, live)
  const messages = createMessages(store, people, rights, rules, live)
  const calls = createCalls(sockets, store, people, rights, live)
  const stages = createStages(calls, rights, live)
  const routes = createRoutes(store, sessions, files)
  welcomeSockets(sockets, sessions)
  return {
    settings,
    store,
    sockets,
    live,
    people,
    rights,
    sessions,
    files,
    audit,
    channels,
    colonies,
    joining,
    friends,
    rules,
    messages,
    calls,
    stages,
    routes,
  }
}
