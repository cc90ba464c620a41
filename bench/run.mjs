// npm run bench: what Quorvane costs beside a bare page that does the same. `npm run bench -- typing` runs only that measure.
import { build, runnerImport } from 'vite'
import { applyLocalSettings, installMissing, root } from '../scripts/prepare.mjs'

process.chdir(root)
process.env.QUORVANE_DIST ??= 'dist/bench'
installMissing()
await applyLocalSettings()
const { output } = await build({ logLevel: 'error' })
await build({ logLevel: 'error', build: { ssr: 'server/main.ts' } })

const { module } = await runnerImport(`${root}bench/bench.ts`, { resolve: { alias: { '@': `${root}src` } }, configFile: false })
await module.bench(process.argv.slice(2), output)
