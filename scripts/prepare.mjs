// What `npm start`, `npm run dev` and `npm test` have in common. Plain Node: nothing may be installed yet.
import { spawnSync } from 'node:child_process'
import { readdirSync, statSync, utimesSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

export function run(command) {
  const { status } = spawnSync(command, { cwd: root, shell: true, stdio: 'inherit' })
  if (status !== 0) process.exit(status ?? 1)
}

/** Says what is going on, and shows the command's own words only when it fails. */
export function runQuietly(what, command) {
  console.log(`${what} ...`)
  const { status, stdout, stderr } = spawnSync(command, { cwd: root, shell: true, encoding: 'utf8', maxBuffer: 1e8 })
  if (status === 0) return
  console.error(stdout + stderr)
  process.exit(status ?? 1)
}

/** When the newest file at or below one of the paths was changed; 0 when there is none. */
export function lastChange(...paths) {
  const times = paths.map((path) => {
    const stats = statSync(join(root, path), { throwIfNoEntry: false })
    if (!stats?.isDirectory()) return stats?.mtimeMs ?? 0
    return lastChange(...readdirSync(join(root, path)).map((name) => join(path, name)))
  })
  return Math.max(0, ...times)
}

export function installMissing() {
  const installed = 'node_modules/.package-lock.json'
  if (lastChange(installed) >= lastChange('package-lock.json')) return
  runQuietly('Installing what is missing', 'npm install --no-audit --no-fund')
  utimesSync(join(root, installed), new Date(), new Date()) // npm leaves it alone when nothing was missing
}

/** Message keys, and the public addresses of what activities show. */
const localSettings = {
  VITE_E2EE_KEY_SALT: 'quorvane-local',
  VITE_VIDEO_SITE_ORIGIN: 'https://www.youtube.com',
  VITE_VIDEO_SITE_DOMAIN: 'youtube.com',
  VITE_VIDEO_SITE_SHORT_DOMAIN: 'youtu.be',
  VITE_VIDEO_THUMBNAIL_ORIGIN: 'https://i.ytimg.com',
  VITE_VIDEO_LOOKUP_ORIGIN: 'https://noembed.com',
  VITE_VIDEO_SEARCH_ORIGIN: 'https://pipedapi.kavin.rocks',
  VITE_CHART_SCRIPT: 'https://s3.tradingview.com/external-embedding/embed-widget-advanced-chart.js',
  VITE_CHART_SITE: 'https://www.tradingview.com',
  VITE_WHATSAPP_ORIGIN: 'https://api.whatsapp.com',
  VITE_TELEGRAM_ORIGIN: 'https://t.me',
}

/** What the local start sets, unless the project's own settings say otherwise, and the development sign-in. */
export async function applyLocalSettings() {
  const { loadEnv } = await import('vite')
  Object.assign(process.env, { ...localSettings, ...loadEnv('production', root, 'VITE_'), QUORVANE_DEV_SIGN_IN: '1' })
}

export const howToSignIn = `Choose "Lanjutkan dengan Google" and type any name, or sign in as Nadia, who has been here for months.
Two people at once: /ai?dev_login=agent_1 and, in a second browser, /ai?dev_login=agent_2
`
