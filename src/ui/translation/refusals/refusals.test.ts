// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type ESTree, parseSync, Visitor } from 'vite'
import { expect, test } from 'vitest'
import { refusalReason } from '@/core/refusalReason'
import '../../texts'
import './texts'
import { translatorFor } from '../translate'

/**
 * Built without a provider, which is enough because the imports of both tables above have filled
 * the texts already.
 */
const en = translatorFor('en')
const id = translatorFor('id')

/** A sentence as it is sent, with `42` for the value that it names. */
function sentencesOf(node: ESTree.Node | null | undefined): string[] {
  if (node?.type === 'Literal' && typeof node.value === 'string') return [node.value]
  // Puts `42` into each gap: `Tunggu ${seconds} detik lagi.` becomes "Tunggu 42 detik lagi.",
  // which then has to be recognised by its pattern with `{{seconds}}`.
  if (node?.type === 'TemplateLiteral') return [node.quasis.map(({ value }) => value.cooked).join('42')]
  if (node?.type === 'ConditionalExpression') return [...sentencesOf(node.consequent), ...sentencesOf(node.alternate)]
  // A message that is computed elsewhere gives no sentence, and so isn't checked.
  return []
}

function refusalsIn(file: string): string[] {
  const found: string[] = []
  const readCall = ({ callee, arguments: given }: ESTree.CallExpression | ESTree.NewExpression) => {
    // The sentence is the last argument, whatever comes before it. A call without arguments gives
    // undefined, which yields nothing.
    if (callee.type === 'Identifier' && ['Refusal', 'forbidden'].includes(callee.name)) found.push(...sentencesOf(given.at(-1)))
  }
  const visitor = new Visitor({
    CallExpression: readCall,
    NewExpression: readCall,
    Property({ key, value }) {
      // Also collects sentences that are sent as the `message` of a plain object.
      if (key.type === 'Identifier' && key.name === 'message') found.push(...sentencesOf(value))
    },
  })
  visitor.visit(parseSync(file, readFileSync(file, 'utf8')).program)
  return found
}

test('whatever the service refuses with can be read in English', () => {
  // Four folders up is the root of the project, where `server` lies beside `src`.
  const server = join(import.meta.dirname, '../../../../server')
  // The lookbehind leaves out the service's own tests, whose made-up sentences need no
  // translation.
  const files = readdirSync(server, { recursive: true, encoding: 'utf8' }).filter((file) => /(?<!\.test)\.ts$/.test(file))
  const sentences = files.flatMap((file) => refusalsIn(join(server, file)))
  // If the functions were renamed or the folder moved, no sentences would be found and the next
  // check would pass on an empty list; this line fails instead.
  expect(sentences.length).toBeGreaterThan(80)
  // An unknown sentence comes back empty in English, so what is left in the list names exactly the
  // rows that are missing.
  expect(sentences.filter((sentence) => !refusalReason(sentence, en))).toEqual([])
})

// The blocked word `$& {{word}}` is chosen to cause trouble: `$&` has a meaning of its own in the
// replacement string of `replace`, and `{{word}}` looks like a placeholder. Both have to come
// through as they were sent. The last case is a sentence that no table knows.
test.each([
  ['Kamu tidak punya izin untuk melakukan ini.', 'You don’t have permission to do this.'],
  ['Mode lambat aktif. Tunggu 12 detik lagi.', 'Slow mode is on. Wait another 12 s.'],
  ['Pesan ini diblokir karena memuat "$& {{word}}".', 'This message was blocked because it contains “$& {{word}}”.'],
  ['Isian "name" tidak sah.', '“name” isn’t filled in correctly.'],
  ['Kalimat yang belum dikenal siapa pun.', ''],
])('%s reads "%s" in English, and as it is in Indonesian', (sentence, shown) => {
  expect(refusalReason(sentence, en)).toBe(shown)
  // In Indonesian even the unknown sentence is shown unchanged, since the service writes in that
  // language.
  expect(refusalReason(sentence, id)).toBe(sentence)
})
