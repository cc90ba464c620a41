/*
 * Pins down how lines become blocks and how the marks within one line become inline nodes, as
 * tables of input and expected output. Block cases join their lines with a newline and compare the
 * whole result, so a stray or missing block fails as well as a wrong one. Inline cases hand over a
 * single string, and a last test bounds the processor time spent on marks that never close.
 */
import { expect, test } from 'vitest'
import { parseInlineMarkdown } from './parseInlineMarkdown'
import { parseMarkdown } from './parseMarkdown'

const text = (value: string) => ({ kind: 'text', text: value })
const paragraph = (value: string) => ({ kind: 'paragraph', text: value })
/**
 * The defaults describe an unindented bullet, so a case names only what differs: item('d', 0,
 * '3.') is a numbered one.
 */
const item = (value: string, indent = 0, mark = '•') => ({ kind: 'item', mark, text: value, indent })

// Each row holds the test's name, the input lines and the blocks expected, in the order in which
// they must come out.
test.each([
  ['an unclosed fence shows its code', ['```js', 'a()', '  b()'], [{ kind: 'code', language: 'js', code: 'a()\n  b()' }]],
  ['an opening fence at the end shows nothing', ['a', '```js'], [paragraph('a')]],
  [
    'a marker inside a fence stands before the code',
    ['```', 'a', ':::artifact{id="x" title="t"}', ':::', 'b', '```'],
    [
      { kind: 'artifact', id: 'x' },
      { kind: 'code', language: '', code: 'a\nb' },
    ],
  ],
  [
    'a short row is filled up',
    ['| a | b |', '| :- | :-: |', '| 1 |', 'end'],
    [{ kind: 'table', head: ['a', 'b'], alignments: ['left', 'center'], rows: [['1', '']] }, paragraph('end')],
  ],
  ['a row without a separator is text', ['| a | b |'], [paragraph('| a | b |')]],
  [
    'a second separator ends the table',
    ['a | b', '-|-', '1 | 2', '-|-', 'x'],
    [{ kind: 'table', head: ['a', 'b'], alignments: ['left', 'left'], rows: [['1', '2']] }, paragraph('-|-'), paragraph('x')],
  ],
  [
    'an escaped pipe stays in its cell',
    ['a \\| b | c', '-|-:'],
    [{ kind: 'table', head: ['a \\| b', 'c'], alignments: ['left', 'right'], rows: [] }],
  ],
  [
    'tasks',
    ['- [x] done', '- [ ] open', '- [ ]'],
    [{ kind: 'task', text: 'done', isDone: true }, { kind: 'task', text: 'open', isDone: false }, item('[ ]')],
  ],
  [
    'headings are one level lower; five signs are text',
    ['# a', '#### b', '##### c', '#d'],
    [{ kind: 'heading', level: 2, text: 'a' }, { kind: 'heading', level: 5, text: 'b' }, paragraph('##### c'), paragraph('#d')],
  ],
  ['quotes need a blank', ['> a', '>a', '>'], [{ kind: 'quote', text: 'a' }, paragraph('>a'), paragraph('>')]],
  ['rules and their look-alikes', ['---', '***', '- - -'], [{ kind: 'rule' }, { kind: 'rule' }, item('- -')]],
  [
    'indents and numbers as written',
    ['- a', '  - b', '    - c', '3. d', '3) e'],
    [item('a'), item('b', 1), item('c', 2), item('d', 0, '3.'), paragraph('3) e')],
  ],
])('%s', (_, lines, blocks) => expect(parseMarkdown(lines.join('\n'))).toEqual(blocks))

// The input doubles as the test's name. The borders between nodes count too: 'a ** b' must come as
// three texts, not as one merged text. A link whose address is refused leaves its label behind as
// text.
test.each([
  ['**a** b *c*', [{ kind: 'strong', children: [text('a')] }, text(' b '), { kind: 'emphasis', children: [text('c')] }]],
  ['a ** b', [text('a '), text('**'), text(' b')]],
  ['****', [{ kind: 'emphasis', children: [text('**')] }]],
  ['~~~~', [text('~~~~')]],
  ['[site](https://a.b)', [{ kind: 'link', text: 'site', address: 'https://a.b' }]],
  ['[site](javascript:alert(1)', [text('site')]],
  ['[site](/ai)', [text('site')]],
  ['see https://a.b/c.', [text('see '), { kind: 'link', text: 'https://a.b/c.', address: 'https://a.b/c.' }]],
  ['HTTPS://a.b', [text('HTTPS://a.b')]],
  ['a@b_1', [text('a'), { kind: 'chip', text: '@b_1' }]],
  ['#alat-dan-sewa.', [{ kind: 'chip', text: '#alat-dan-sewa' }, text('.')]],
  ['<B>x <i>y</i></B>', [{ kind: 'strong', children: [text('x '), { kind: 'emphasis', children: [text('y')] }] }]],
  ['<code><b>x</b></code>', [{ kind: 'code', text: '<b>x</b>' }]],
  ['<script>a</script>', [text('<script>a</script>')]],
  ['a<br />b', [text('a'), { kind: 'break' }, text('b')]],
])('%s', (line, inlines) => expect(parseInlineMarkdown(line)).toEqual(inlines))

// Each mark is repeated 50,000 times, which makes lines of 50,000 to 200,000 characters. A parser
// that searched the rest of the line again at every open mark would take over a billion steps for
// one of them.
test('a long line of marks that never close is read in one go', () => {
  const start = process.cpuUsage() // not the clock: others may be using the machine
  for (const mark of ['<b>', '[', '**a*', '`', '~~ ', '](']) parseInlineMarkdown(mark.repeat(50_000))
  // The difference comes in microseconds, so dividing by 1000 gives milliseconds: all six lines
  // together have one second.
  expect(process.cpuUsage(start).user / 1000).toBeLessThan(1000)
})
