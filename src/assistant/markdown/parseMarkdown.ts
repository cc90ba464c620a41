/*
 * Turns a text into a flat list of blocks in the order of its lines. The loop remembers an open
 * code fence between lines: while there is one, ordinary lines are collected instead of
 * interpreted. Outside a fence a table is tried first, because it takes two lines to recognise,
 * and then the single line goes through an ordered list of patterns. Text in the blocks keeps its
 * inline marks unread.
 */
import { type Alignment, isTableRow, isTableSeparatorRow, splitTableCells, tableColumnAlignments } from './markdownTable'

export type Indent = 0 | 1 | 2

export type MarkdownBlock =
  | { kind: 'artifact'; id: string }
  | { kind: 'code'; language: string; code: string }
  | { kind: 'space' | 'rule' }
  | { kind: 'table'; head: string[]; alignments: Alignment[]; rows: string[][] }
  | { kind: 'task'; text: string; isDone: boolean }
  | { kind: 'heading'; level: 2 | 3 | 4 | 5; text: string }
  | { kind: 'quote' | 'paragraph'; text: string }
  | { kind: 'item'; mark: string; text: string; indent: Indent }

/**
 * Needs the untrimmed line: two or three leading whitespace characters give 1, four or more give
 * 2. A tab counts as one character, and a blank line yields -1 and so 0.
 */
function indentOf(line: string): Indent {
  const depth = line.search(/\S/)
  if (depth >= 4) return 2
  return depth >= 2 ? 1 : 0
}

/**
 * The match comes from the trimmed line, while `line` still has its leading blanks for builders
 * that measure the indent.
 */
type Rule = [pattern: RegExp, build: (match: RegExpExecArray, line: string) => MarkdownBlock]

/** What one line can be, tried in this order on the trimmed line; what fits none is a paragraph. */
const lineRules: Rule[] = [
  [/^$/, () => ({ kind: 'space' })],
  [/^(?:\*{3,}|-{3,}|_{3,})$/, () => ({ kind: 'rule' })],
  [/^[-*•]\s+\[([ xX])\]\s+(.*)$/s, ([, box, text = '']) => ({ kind: 'task', text, isDone: box !== ' ' })],
  [/^#### (.*)$/s, ([, text = '']) => ({ kind: 'heading', level: 5, text })],
  [/^### (.*)$/s, ([, text = '']) => ({ kind: 'heading', level: 4, text })],
  [/^## (.*)$/s, ([, text = '']) => ({ kind: 'heading', level: 3, text })],
  [/^# (.*)$/s, ([, text = '']) => ({ kind: 'heading', level: 2, text })],
  [/^> (.*)$/s, ([, text = '']) => ({ kind: 'quote', text })],
  [/^[-*•]\s+(.*)$/s, ([, text = ''], line) => ({ kind: 'item', mark: '•', text, indent: indentOf(line) })],
  [/^(\d+\.)\s+(.+)$/s, ([, mark = '', text = ''], line) => ({ kind: 'item', mark, text, indent: indentOf(line) })],
]

function readLine(line: string): MarkdownBlock {
  const trimmed = line.trim()
  // The first match wins, so tasks must stand before items: '- [x] done' fits both patterns.
  // Trimming also decides cases: '- [ ] ' loses its last blank, no longer fits a task and becomes
  // an item with the text '[ ]'.
  for (const [pattern, build] of lineRules) {
    const match = pattern.exec(trimmed)
    if (match) return build(match, line)
  }
  return { kind: 'paragraph', text: line }
}

/**
 * Undefined means past the last line and stops the search for rows. A second separator stops it
 * too and is then read as a line of its own.
 */
const isBodyRow = (line: string | undefined): boolean => line !== undefined && isTableRow(line) && !isTableSeparatorRow(line)

/**
 * `end` is the index of the first line after the table. Without a header row and a separator right
 * below it there is no table, and the caller reads the line alone.
 */
function readTable(lines: string[], start: number): { block: MarkdownBlock; end: number } | undefined {
  const [first = '', separator = ''] = lines.slice(start, start + 2)
  if (!isTableRow(first) || !isTableSeparatorRow(separator)) return undefined
  const head = splitTableCells(first)
  let end = start + 2
  while (isBodyRow(lines[end])) end++
  const rows = lines.slice(start + 2, end).map((line) => {
    const cells = splitTableCells(line)
    // With three heads and one cell, two empty cells are added. A row longer than the head keeps
    // its extra cells; Math.max is needed there, since an array can't be made with a negative
    // length.
    return [...cells, ...Array<string>(Math.max(0, head.length - cells.length)).fill('')]
  })
  return { block: { kind: 'table', head, alignments: tableColumnAlignments(separator), rows }, end }
}

type Fence = { language: string; lines: string[] }

const codeBlock = ({ language, lines }: Fence): MarkdownBlock => ({ kind: 'code', language, code: lines.join('\n') })

/** Reads a reply line by line: apart from tables and fenced code, every block is exactly one line. */
export function parseMarkdown(text: string): MarkdownBlock[] {
  const blocks: MarkdownBlock[] = []
  const lines = text.split('\n')
  let fence: Fence | undefined
  for (let index = 0; index < lines.length; index++) {
    const line = lines[index] ?? ''
    const trimmed = line.trim()
    // Dropped before the fence is looked at, so such a line never ends up in the code either.
    if (trimmed === ':::') continue
    if (trimmed.startsWith(':::artifact{')) {
      // Pushed at once while an open fence goes on collecting: the artifact therefore precedes the
      // code around it, which stays one block. A marker without an id gets an empty one.
      blocks.push({ kind: 'artifact', id: /id="([^"]*)"/.exec(trimmed)?.[1] ?? '' })
    } else if (trimmed.startsWith('```')) {
      if (fence) blocks.push(codeBlock(fence))
      fence = fence ? undefined : { language: trimmed.slice(3).trim(), lines: [] }
    } else if (fence) {
      // The line goes in untrimmed, as its indentation belongs to the code.
      fence.lines.push(line)
    } else {
      const table = readTable(lines, index)
      blocks.push(table?.block ?? readLine(line))
      if (table) index = table.end - 1
    }
  }
  // A fence still open at the end shows what it has so far, but nothing while it has no lines.
  if (fence && fence.lines.length > 0) blocks.push(codeBlock(fence))
  return blocks
}
