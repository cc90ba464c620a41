// Builds the page and the service as they run here, unless they are built already and nothing has changed since.
// Whoever names a build of their own (QUORVANE_DIST) has made it themselves.
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { applyLocalSettings, installMissing, lastChange, root, runQuietly } from './prepare.mjs'

const sources = ['src', 'server', 'public', 'index.html', 'vite.config.ts', 'package-lock.json', '.env', '.env.local']
const mark = 'dist/built-here' // a build of another kind has other settings in it

process.chdir(root)
installMissing()
await applyLocalSettings()
if (!process.env.QUORVANE_DIST && lastChange(mark) < lastChange(...sources, 'dist/page/index.html', 'dist/server/main.js')) {
  runQuietly('Building', 'npm run build')
  writeFileSync(join(root, mark), '')
}
