import { cp, mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises'
import { dirname, join, relative } from 'node:path'
import { fileURLToPath } from 'node:url'
import { promisify } from 'node:util'
import { brotliCompress, constants } from 'node:zlib'
import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import type { Plugin, Rolldown } from 'vite'
import { defineConfig } from 'vitest/config'
import { halvedTexts } from './src/ui/translation/halvedTexts.ts'

const src = fileURLToPath(new URL('./src', import.meta.url))
const dist = process.env.QUORVANE_DIST ?? 'dist' // several builds of one work tree can stand beside each other
const served = `${dist}/page`
const toCome = `${served}/to-come`

const compress = promisify(brotliCompress)
const large = 1_000_000 // characters: to press these as far as it goes would take a build many seconds

/** Beside each script and style lies the copy that browsers get. A server that looks for them sends what has none as it is. */
const compressedCopies: Plugin = {
  name: 'compressed-copies',
  async writeBundle({ dir = '' }, bundle) {
    const files = Object.keys(bundle).filter((name) => /\.(js|css)$/.test(name))
    const copy = async (name: string) => {
      const content = await readFile(join(dir, name))
      const params = {
        [constants.BROTLI_PARAM_QUALITY]: content.length < large ? constants.BROTLI_MAX_QUALITY : 9,
        [constants.BROTLI_PARAM_LGBLOCK]: 20, // in one piece: of two, the size depends on where the first happens to end
      }
      await writeFile(join(dir, `${name}.br`), await compress(content, { params }))
    }
    await Promise.all(files.map(copy))
  },
}

/** The whiteboard fetches the fonts of its texts by name, from here alone: it would name a foreign address for each of them. */
const boardFonts: Plugin = {
  name: 'board-fonts',
  transform: {
    filter: { id: /@excalidraw/, code: 'ASSETS_FALLBACK_URL' },
    handler: (code) => code.replace(/`https:\/\/esm\.sh\/.*?\/dist\/prod\/`/, 'location.origin+"/assets/whiteboard/"'),
  },
  async writeBundle({ dir = '' }) {
    const fonts = fileURLToPath(new URL('./node_modules/@excalidraw/excalidraw/dist/prod/fonts', import.meta.url))
    await cp(fonts, join(dir, 'assets/whiteboard/fonts'), { recursive: true })
  },
}

const bundlersLine = 'const link = document' // in its own code, which loads the parts of a page
let isLineThere = false

/**
 * Chromium asks for a module only once, even if the line was gone at that moment. So once the page stands, the files of a part are fetched
 * as mere files first, and imported when all are there: until then it can be asked for again. What the first view needs isn't held up.
 */
const fetchedParts: Plugin = {
  name: 'fetched-parts',
  transform: {
    filter: { id: /vite\/preload-helper/, code: bundlersLine },
    handler(code) {
      isLineThere = true
      return code.replace(bundlersLine, `if (!isCss && document.readyState === 'complete') return (${fetchWhole})(dep); $&`)
    },
  },
  generateBundle() {
    if (!isLineThere) this.error(`Vite's preload helper has no "${bundlersLine}" any more: find where it loads a part now (vite.config.ts)`)
  },
}
async function fetchWhole(address: URL): Promise<void> {
  const file = await fetch(address)
  if (!file.ok) throw new Error(`No ${address}`)
  await file.arrayBuffer() // the line may break off halfway
}

const filesIn = async (folder: string): Promise<string[]> =>
  (await readdir(folder, { recursive: true, withFileTypes: true }).catch(() => []))
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)))

/**
 * The folder may be served meanwhile, and browsers keep for a year what they get from it: so each file is whole before it comes
 * there, the assets come before those that name them, and the old ones go last.
 */
const wholeFiles: Plugin = {
  name: 'whole-files',
  writeBundle: {
    order: 'post',
    async handler({ dir = '' }) {
      if (relative(toCome, dir) !== '') return // a build that was sent elsewhere stays there: what lies around it is not ours to clear
      const files = (await filesIn(dir)).sort((one, other) => Number(other.startsWith('assets')) - Number(one.startsWith('assets')))
      for (const file of files) {
        await mkdir(dirname(join(served, file)), { recursive: true })
        await rename(join(dir, file), join(served, file))
      }
      const old = (await filesIn(served)).filter((file) => !files.includes(file))
      await Promise.all([dir, ...old.map((file) => join(served, file))].map((path) => rm(path, { recursive: true, force: true })))
    },
  },
}

/** Whether an open channel, or the list beside it, needs this module from the start. */
function isInChannel(id: string, context: Rolldown.ChunkingContext, seen = new Set<string>()): boolean {
  if (/channel-screen.ChannelView\.|ColonyChannelList\./.test(id)) return true
  if (seen.has(id)) return false
  seen.add(id)
  return context.getModuleInfo(id)?.importers.some((importer) => isInChannel(importer, context, seen)) ?? false
}

const shared = { minShareCount: 2, maxModuleSize: 10_000 }

/**
 * The first screen's script comes in a few files, which a browser reads side by side; a small one goes ahead and asks the service
 * for what the address needs. `index.html` belongs to none of them: so each gets a tag of its own, and runs as soon as it is there.
 * Any other file costs a way to the service, so the small things that several views share, icons among them, lie together: in
 * `parts` those without which no channel opens, in `panels` the others.
 */
const pageChunks: Rolldown.CodeSplittingGroup[] = [
  { name: 'ahead', test: /src.app.askAhead/, priority: 4 },
  { name: 'libraries', tags: ['$initial'], test: /node_modules.*js$/, priority: 3 },
  { name: 'index', tags: ['$initial'], test: /(?<!\.html)$/, priority: 2 },
  { name: (id, context) => (isInChannel(id, context) ? 'parts' : null), test: /^(?!.*node_modules)|lucide-react/, ...shared, priority: 1 },
  { name: 'panels', test: /src.(ui|core|inbox|chat|activities.catalogue)|radix-ui/, ...shared },
]

/** The page names them itself: no part needs to ask for them. */
const firstFiles = /^assets\/(ahead|libraries|index|rolldown-runtime)-[\w-]{8}\./

export default defineConfig(({ isSsrBuild }) => ({
  resolve: { alias: { '@': src } },
  plugins: [
    react({ compiler: { logDiagnostics: true } }),
    tailwindcss(),
    halvedTexts,
    !isSsrBuild && compressedCopies,
    !isSsrBuild && boardFonts,
    !isSsrBuild && fetchedParts,
    !isSsrBuild && wholeFiles,
  ],
  build: isSsrBuild
    ? { outDir: `${dist}/server`, copyPublicDir: false, target: 'node20' }
    : {
        outDir: toCome,
        modulePreload: { resolveDependencies: (_, names) => names.filter((name) => !firstFiles.test(name)) },
        target: 'es2022',
        license: { fileName: 'licenses.md' },
        rolldownOptions: { output: { codeSplitting: { groups: pageChunks } } },
      },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'server/**/*.test.ts'],
    environment: 'jsdom',
    restoreMocks: true,
    setupFiles: ['src/core/testing/pageStorage.ts', 'src/core/testing/patience.ts', 'src/core/testing/noLayout.ts'],
    testTimeout: 120_000, // as for the browser tests: a busy machine is slow, not wrong
    expect: { poll: { timeout: 30_000 } },
  },
}))
