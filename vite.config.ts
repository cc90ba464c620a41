import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { promisify } from 'node:util'
import { brotliCompress } from 'node:zlib'
import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import { type Plugin, runnerImport } from 'vite'
import { defineConfig } from 'vitest/config'

const src = fileURLToPath(new URL('./src', import.meta.url))
const dist = process.env.QUORVANE_DIST ?? 'dist' // several builds of one work tree can stand beside each other

/** Most texts are written in Indonesian: whoever reads it loads only the few that aren't, and no English ones. */
const indonesianTexts: Plugin = {
  name: 'indonesian-texts',
  resolveId: (id) => (id === 'virtual:indonesian-texts' ? `\0${id}` : undefined),
  async load(id) {
    if (id !== '\0virtual:indonesian-texts') return
    const table = `${src}/ui/translation/translations.ts`
    const { module, dependencies } = await runnerImport<typeof import('./src/ui/translation/translations')>(table, { configFile: false })
    for (const file of [table, ...dependencies]) this.addWatchFile(file)
    return `export default ${JSON.stringify([...module.idTranslations].filter(([source, shown]) => shown !== source))}`
  },
}

const compress = promisify(brotliCompress)
const largestCompressed = 1_000_000 // characters: beyond that, a build would take many seconds longer

/** Beside each script and style lies the copy that browsers get: compressed as far as it goes. */
const compressedCopies: Plugin = {
  name: 'compressed-copies',
  async writeBundle({ dir = '' }, bundle) {
    const files = Object.keys(bundle).filter((name) => /\.(js|css)$/.test(name))
    const copy = async (name: string) => {
      const content = await readFile(join(dir, name))
      if (content.length < largestCompressed) await writeFile(join(dir, `${name}.br`), await compress(content))
    }
    await Promise.all(files.map(copy))
  },
}

export default defineConfig(({ isSsrBuild }) => ({
  resolve: { alias: { '@': src } },
  plugins: [react({ compiler: { logDiagnostics: true } }), tailwindcss(), indonesianTexts, !isSsrBuild && compressedCopies],
  build: isSsrBuild ? { outDir: `${dist}/server`, copyPublicDir: false, target: 'node20' } : { outDir: `${dist}/page`, target: 'es2022' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'server/**/*.test.ts'],
    environment: 'jsdom',
    restoreMocks: true,
    setupFiles: ['src/core/testing/patience.ts'],
    testTimeout: 30_000,
  },
}))
