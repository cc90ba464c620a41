// npm run bench: what Quorvane costs beside a bare page that does the same. `npm run bench -- typing` runs only that measure.
import { existsSync } from 'node:fs'
import { build, runnerImport } from 'vite'
import { applyLocalSettings, installMissing, root } from '../scripts/prepare.mjs'

process.chdir(root)
process.env.QUORVANE_DIST ??= 'dist/bench'
if (existsSync('/usr/bin/chromium')) process.env.CHROMIUM ??= '/usr/bin/chromium' // people's, not the quicker one of the tests
installMissing()
await applyLocalSettings()
const { output } = await build({ logLevel: 'error' })
await build({ logLevel: 'error', build: { ssr: 'server/main.ts' } })

const { module } = await runnerImport(`${root}bench/bench.ts`, { resolve: { alias: { '@': `${root}src` } }, configFile: false })
await module.bench(process.argv.slice(2), output)
