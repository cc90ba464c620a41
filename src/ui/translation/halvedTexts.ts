/*
 * Splits each table of texts in two during a build, so that the English readings land in a module
 * of their own. The table is found by parsing the file, not by running it, which is why it may
 * hold nothing but plain literals. The file itself keeps the Indonesian rows and gains a second
 * argument for `defineTexts`: a function that imports the same file with a suffix. That suffixed
 * import comes through the same transform, which answers it with the English rows alone.
 */
import { type ESTree, type Plugin, parseSync, Visitor } from 'vite'

type Row = [indonesian?: string, english?: string]

/**
 * Anything but a string literal stops the build, template strings and the holes of `[, 'Cancel']`
 * included, as those arrive as null. Skipping them would lose a text silently.
 */
function stringOf(node: ESTree.Node | null): string {
  if (node?.type === 'Literal' && typeof node.value === 'string') return node.value
  throw new Error('A table of texts holds nothing but texts')
}

/**
 * Takes keys with and without quotes: `Batal: ['', 'Cancel']` gives `['Batal', ['', 'Cancel']]`,
 * and `Menu: []` gives an empty row. Spreads and values that aren't lists throw, because their
 * content can't be read from the code.
 */
function rowOf(property: ESTree.ObjectPropertyKind): [text: string, row: Row] {
  if (property.type !== 'Property' || property.value.type !== 'ArrayExpression') throw new Error('A row of texts is a list')
  const text = property.key.type === 'Identifier' ? property.key.name : stringOf(property.key)
  return [text, property.value.elements.map(stringOf) as Row]
}

/** The rows that a file hands to `defineTexts`, and where they stand in its code. */
export function readTable(file: string, code: string) {
  const tables: ESTree.ObjectExpression[] = []
  const visitor = new Visitor({
    CallExpression({ callee, arguments: [rows] }) {
      // Goes by the name of the function and needs the object written right in the call; a table
      // passed as a variable isn't found.
      if (callee.type === 'Identifier' && callee.name === 'defineTexts' && rows?.type === 'ObjectExpression') tables.push(rows)
    },
  })
  visitor.visit(parseSync(file, code).program)
  // Only the first table of a file counts, so each file should define just one.
  const [table] = tables
  if (!table) throw new Error(`${file} defines no texts`)
  // Both offsets belong to exactly this `code`. They must be used on the same string, before
  // anything else changes it.
  return { start: table.start, end: table.end, rows: table.properties.map(rowOf) }
}

/**
 * The file name decides: only files called `texts.ts` inside some folder are split.
 */
const isTable = /\/texts\.ts$/
const englishHalf = '?english'

/** Only those who read English load it: a build parts each table of texts into what Indonesian readers need, and an English half. */
export const halvedTexts: Plugin = {
  name: 'halved-texts',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    const isEnglish = id.endsWith(englishHalf)
    // The suffix has to go before the name is tested and parsed, since neither the pattern nor the
    // parser's choice of TypeScript by extension would recognise it.
    const file = isEnglish ? id.slice(0, -englishHalf.length) : id
    if (!isTable.test(file)) return
    const { start, end, rows } = readTable(file, code)
    // A row goes where it has something to say. `Batal: ['', 'Cancel']` goes only to the English
    // half, `'Save changes': ['Simpan perubahan']` only to the Indonesian one, `Quest: ['Misi',
    // 'Quests']` is divided between both, and `Menu: []` drops out, as it reads like its key
    // anyway. The English half keeps an empty first place so that its rows still have the shape
    // that `addRows` takes apart.
    const half = rows.filter(([, row]) => row[isEnglish ? 1 : 0]).map(([text, row]) => [text, isEnglish ? ['', row[1]] : [row[0]]])
    const kept = JSON.stringify(Object.fromEntries(half))
    // `loadTexts` reads the rows from `default`, so the half has to export them that way.
    if (isEnglish) return { code: `export default ${kept}`, map: null }
    // Replaces just the object literal; the call around it and the rest of the file stay. The
    // import is wrapped in a function, so the half is fetched only when `loadTexts` calls it for
    // English.
    return { code: `${code.slice(0, start)}${kept}, () => import('${file}${englishHalf}')${code.slice(end)}`, map: null }
  },
}
