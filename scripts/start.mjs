// npm start: from a fresh clone to a running Quorvane.
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { applyLocalSettings, howToSignIn, installMissing, lastChange, root, runQuietly } from './prepare.mjs'

const sources = ['src', 'server', 'public', 'index.html', 'vite.config.ts', 'package-lock.json', '.env', '.env.local']
const mark = 'dist/built-by-start' // a build of another kind has other settings in it

process.chdir(root)
installMissing()
await applyLocalSettings()
if (lastChange(mark) < lastChange(...sources, 'dist/page/index.html', 'dist/server/main.js')) {
  runQuietly('Building', 'npm run build')
  writeFileSync(join(root, mark), '')
}
await import('../dist/server/main.js')
console.log(howToSignIn)
