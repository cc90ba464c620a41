import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { serveStatic } from '@hono/node-server/serve-static'
import type { Hono } from 'hono'
import { settings } from '@/core/settings'

const originOf = (address: string): string[] => (URL.canParse(address) ? [new URL(address).origin] : [])

/** The player of videos and the charts are scripts of the sites that they come from. */
const scriptOrigins = ["'self'", ...originOf(settings.videoSite.origin), ...originOf(settings.charts.script)]

/** What the page may load: scripts only from here and from those two sites; pictures, sounds and answers from wherever people link to. */
const pagePolicy = [
  "default-src 'self'",
  `script-src ${scriptOrigins.join(' ')}`,
  "style-src 'self' 'unsafe-inline'",
  'img-src * data: blob:',
  'media-src * data: blob:',
  "font-src 'self' data:",
  'connect-src * data: blob:',
  'frame-src * data: blob:',
  "worker-src 'self' blob:",
  "object-src 'none'",
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
].join('; ')

/**
 * Foreign code runs in one file, which sets its own rules; here it only loses our origin, however it is opened. The page
 * around it keeps it from leaving for another address.
 */
const policies: Partial<Record<string, string>> = {
  '/artifact/frame.html': "sandbox allow-scripts allow-modals allow-forms allow-popups; frame-ancestors 'self'",
  '/artifact/around.html': "default-src 'self'; frame-src 'self'; base-uri 'none'; form-action 'none'; frame-ancestors 'self'",
}

/** The built page for every path outside `/api`; its own routes all get `index.html`. */
export function servePage(app: Hono, folder: string): void {
  app.use(async (c, next) => {
    await next()
    c.header('X-Content-Type-Options', 'nosniff')
    c.header('Cache-Control', c.res.ok && c.req.path.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache')
    if (c.res.headers.get('Content-Type')?.startsWith('text/html')) c.header('Content-Security-Policy', policies[c.req.path] ?? pagePolicy)
  })
  app.get('*', serveStatic({ root: folder, precompressed: true }))
  app.get('*', async (c, next) => {
    if (/\.\w+$/.test(c.req.path)) return next()
    if (!existsSync(join(folder, 'index.html'))) return c.text('The page is not built yet: npm run build', 503)
    return serveStatic({ root: folder, path: 'index.html' })(c, next)
  })
}
