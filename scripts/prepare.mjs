// What `npm start`, `npm run dev` and `npm test` have in common. Plain Node: nothing may be installed yet.
import { spawnSync } from 'node:child_process'
import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

export function run(command, env = {}) {
  const { status } = spawnSync(command, { cwd: root, env: { ...process.env, ...env }, shell: true, stdio: 'inherit' })
  if (status !== 0) process.exit(status ?? 1)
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
  if (lastChange('node_modules/.package-lock.json') >= lastChange('package-lock.json')) return
  console.log('Installing what is missing ...')
  run('npm install --no-audit --no-fund --loglevel=error')
}

/** Settings of the local start: development sign-in, and message keys unless the project's own settings name a salt. */
export async function applyLocalSettings() {
  const { loadEnv } = await import('vite')
  const { VITE_E2EE_KEY_SALT = 'quorvane-local' } = loadEnv('production', root, 'VITE_')
  Object.assign(process.env, { VITE_E2EE_KEY_SALT, QUORVANE_DEV_SIGN_IN: '1' })
}

export const howToSignIn = `
Sign in with "Lanjutkan dengan Google" and any name, or open
  /ai?dev_login=agent_1   and, in a second browser,   /ai?dev_login=agent_2
`
