// @vitest-environment node
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { type ESTree, parseSync, Visitor } from 'vite'
import { expect, test } from 'vitest'
import { readTable } from './halvedTexts'

/**
 * Two folders up from here is `src`, the root that `@/` stands for.
 */
const source = join(import.meta.dirname, '../..')

/**
 * Finds the source file behind an import: `./dates` is tried as it is, then as `./dates.ts` and
 * `./dates.tsx`. Packages, style sheets and whatever doesn't exist give undefined, and the search
 * ends there.
 */
function resolve(from: string, address: string): string | undefined {
  const path = address.startsWith('@/') ? join(source, address.slice(2)) : join(dirname(from), address)
  return /^[.@]\/?/.test(address) ? [path, `${path}.ts`, `${path}.tsx`].find((file) => /\.tsx?$/.test(file) && existsSync(file)) : undefined
}

/** The texts that an argument can become: a literal, or the branches of a choice between them. */
function literalsOf(node: ESTree.Node | undefined): string[] {
  if (node?.type === 'Literal' && typeof node.value === 'string') return [node.value]
  if (node?.type === 'ConditionalExpression') return [...literalsOf(node.consequent), ...literalsOf(node.alternate)]
  // For `isNew && 'Baru'` the left side yields nothing and the right side its text; with `||` and
  // `??` both sides may be texts.
  if (node?.type === 'LogicalExpression') return [...literalsOf(node.left), ...literalsOf(node.right)]
  // A variable or a call can't be followed, so texts that reach `t` that way escape this test.
  return []
}

/**
 * `loads` come together with the file, `loadsLater` only once a dynamic import runs. The whole
 * test rests on keeping the two apart.
 */
type Module = { texts: string[]; loads: string[]; loadsLater: string[] }
/**
 * Many parts share the same files; each is parsed only once.
 */
const modules = new Map<string, Module>()

function readModule(file: string): Module {
  const known = modules.get(file)
  if (known) return known
  const module: Module = { texts: [], loads: [], loadsLater: [] }
  modules.set(file, module)
  const add = (list: string[], address: string) => {
    const path = resolve(file, address)
    if (path) list.push(path)
  }
  const visitor = new Visitor({
    // Imports of types alone vanish when the code is built, so they bring no table along.
    ImportDeclaration: ({ importKind, source }) => importKind !== 'type' && add(module.loads, source.value),
    // An export without `from` has no source and loads nothing.
    ExportNamedDeclaration: ({ exportKind, source }) => source && exportKind !== 'type' && add(module.loads, source.value),
    ImportExpression({ source }) {
      for (const address of literalsOf(source)) add(module.loadsLater, address)
    },
    CallExpression({ callee, arguments: [text] }) {
      // Counts both `t('...')` and calls such as `i18n.t('...')`.
      const name = callee.type === 'MemberExpression' ? callee.property : callee
      if (name.type === 'Identifier' && name.name === 't') module.texts.push(...literalsOf(text))
    },
  })
  visitor.visit(parseSync(file, readFileSync(file, 'utf8')).program)
  return module
}

/** Everything that comes along with these files. */
function loadedWith(...files: string[]): Set<string> {
  const loaded = new Set(files)
  // A set that grows while it is being walked also hands out the new entries, so this reaches
  // imports of imports. A file that is in it already isn't added again, so circles end.
  for (const file of loaded) for (const next of readModule(file).loads) loaded.add(next)
  return loaded
}

test('a text is shown only where its table is loaded', () => {
  const tables = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter((file) => /\/texts\.ts$/.test(file))
  // Leads from each source text to the file that defines it. If two tables hold the same text, the
  // later one counts.
  const tableOf = new Map(
    tables.flatMap((table) =>
      readTable(table, readFileSync(join(source, table), 'utf8')).rows.map(([text]) => [text, join(source, table)]),
    ),
  )
  const first = loadedWith(join(source, 'main.tsx'))
  // The empty name stands for what the page loads at the start; each dynamic import found on the
  // way joins as a further part.
  const parts = new Set([''])
  const missing = new Set<string>()
  for (const part of parts) {
    // A part opens only when the start has been loaded, so the tables of the start serve it too.
    const loaded = part ? new Set([...first, ...loadedWith(part)]) : first
    for (const file of loaded) {
      const { texts, loadsLater } = readModule(file)
      for (const later of loadsLater) parts.add(later)
      for (const text of texts) {
        const table = tableOf.get(text)
        // Texts that are in no table are passed over: this test is about tables that come too
        // late, not about missing translations.
        if (table && !loaded.has(table)) missing.add(`${relative(source, file)} shows "${text}" without ${relative(source, table)}`)
      }
    }
  }
  // Guards the test itself: if the walk found no dynamic imports, nothing would be missing and the
  // next line would pass without having checked much.
  expect(parts.size).toBeGreaterThan(10)
  expect([...missing]).toEqual([])
})
