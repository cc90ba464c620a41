// npm run dev: the page with hot reload and the service, which starts anew when its code changes, on one port.
import { createServer as createHttpServer } from 'node:http'
import { join, resolve } from 'node:path'
import { applyLocalSettings, howToSignIn, installMissing, root } from './prepare.mjs'

process.chdir(root)
installMissing()
// This goes before Vite is imported, and what it sets is in `process.env` before `createService`
// runs.
await applyLocalSettings()
/**
 * Imported only here, because `installMissing` may just have installed it; a static import would
 * be resolved before any line of this script ran.
 */
const { createServer: createVite } = await import('vite')

const { PORT, QUORVANE_DATA = 'data', QUORVANE_DEMO } = process.env
const dataFolder = resolve(QUORVANE_DATA)
const http = createHttpServer()
/**
 * In middleware mode Vite opens no port of its own, and its hot reload listens for upgrades on the
 * shared `http` server.
 */
const vite = await createVite({
  cacheDir: join(root, 'node_modules', `.vite-${PORT ?? 4000}`), // one for each of several that run at once
  server: { middlewareMode: true, hmr: { server: http } },
})

let service
/**
 * Loads the changed module before closing the old service, so code that doesn't load leaves the
 * old one answering. The close comes before the new service opens the same data folder.
 */
async function startService() {
  const { createService } = await vite.ssrLoadModule('/server/createService.ts')
  await service?.close()
  service = createService({ dataFolder, demo: QUORVANE_DEMO !== '0', devSignIn: true })
}
await startService().catch((error) => {
  console.error(error.name === 'UnusableData' ? error.message : error)
  process.exit(1)
})

vite.watcher.on('change', (file) => {
  if (file.startsWith(join(root, 'server')) && !file.endsWith('.test.ts')) startService().catch(console.error)
})

const isForService = (request) => /^\/(api|invite)\//.test(request.url)
http.on('request', (request, response) => {
  if (isForService(request)) service.server.emit('request', request, response)
  else vite.middlewares(request, response)
})
// Other upgrades are left alone, since Vite's hot reload has its own listener on this server.
http.on('upgrade', (request, socket, head) => {
  if (isForService(request)) service.server.emit('upgrade', request, socket, head)
})

const { listen } = await vite.ssrLoadModule('/server/listen.ts')
// The closure reads `service` only when called, so it closes the latest one, not the first.
await listen(http, () => service.close(), PORT)
console.log(howToSignIn)
