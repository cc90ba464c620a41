import { createServer, type Server } from 'node:http'
import { setTimeout as sleep } from 'node:timers/promises'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import { openDevelopmentAccounts } from './accounts'
import { alone } from './alone'
import { closeOldDoors } from './closeOldDoors'
import { fillDemo } from './demo/fillDemo'
import { serveFiles } from './files'
import { isLocalHost } from './isLocalHost'
import { limitUnread } from './limitUnread'
import { servePage } from './page'
import { Refusal } from './refusal'
import { families } from './routes/families'
import { refuse } from './routing'
import { assemble, type Settings } from './Service'
import { hearSockets } from './socketEvents'
import type { Store } from './store/Store'
import { sweepFiles } from './sweepFiles'
import { welcomeNewcomers } from './welcomeNewcomers'
import { welcomeSockets } from './welcomeSockets'

/** The whole service behind an HTTP server that doesn't listen yet. */
export function createService(settings: Settings): { server: Server; close(): Promise<void> } {
  const service = assemble(settings)
  if (service.store.isFresh()) fillFreshStore(service.store, settings)
  else alone(closeOldDoors)(service)
  for (const family of families) family(service)
  hearSockets(service)
  welcomeNewcomers(service)
  serveFiles(service.routes.app, service.store)

  const stopSweeping = sweepFiles(service.files)

  const foreignName = new Refusal(403, 'Layanan ini hanya menjawab di localhost.')
  const notServed = new Refusal(404, 'Alamat ini tidak ada.')
  service.routes.app.all('*', (c) => refuse(c, notServed))

  const site = new Hono()
  site.use('/api/*', async (c, next) => {
    await next()
    if (!c.res.headers.has('Cache-Control')) c.header('Cache-Control', 'no-store') // a file says itself that it may be kept
  })
  site.use((c, next) => (isLocalHost(c.req.header('Host')) ? next() : Promise.resolve(refuse(c, foreignName))))
  site.use(compress()) // on a slow line a channel is there sooner; scripts lie there compressed further
  site.route('/', service.routes.app)
  site.get('/invite/:code', (c) => c.redirect(`/messages?invite=${encodeURIComponent(c.req.param('code'))}`))
  if (settings.pageFolder) servePage(site, settings.pageFolder)
  site.notFound((c) => refuse(c, notServed))
  site.onError((error, c) => {
    if (error instanceof Refusal) return refuse(c, error)
    if (!c.req.raw.signal.aborted) console.error(error) // else nobody waits for the answer any more
    return c.json({ message: 'Terjadi kesalahan di server.', success: false }, 500)
  })

  const server = createServer(getRequestListener(site.fetch))
  limitUnread(server)
  service.sockets.attach(server)
  welcomeSockets(service.sockets, service.sessions)
  return {
    server,
    async close() {
      service.sockets.sockets.adapter.broadcast = () => {} // nobody in a call hears that the others leave it: they go on talking
      stopSweeping()
      const closed = service.sockets.close()
      server.closeAllConnections()
      await Promise.race([closed, sleep(1000)]) // a page that is frozen never says goodbye
      service.presence.stop()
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
