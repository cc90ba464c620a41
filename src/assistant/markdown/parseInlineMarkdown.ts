/*
 * Turns one line into a list of text, marks, links and breaks. The main loop jumps from one
 * character that could open markup to the next and lets the readers try there in order; the first
 * token wins, and reading goes on behind it. Text between tokens is gathered into plain pieces.
 * HTML-like tags read their inner text through the same parser again, while star marks keep theirs
 * literal.
 */
import { isWebAddress } from '@/core/isWebAddress'

export type Inline =
  | { kind: 'text' | 'code' | 'strike' | 'chip'; text: string }
  | { kind: 'strong' | 'emphasis'; children: Inline[] }
  | { kind: 'link'; text: string; address: string }
  | { kind: 'break' }

/**
 * The end is the position just behind the token, closing mark included, and so the place where
 * reading resumes.
 */
type Token = { inline: Inline; end: number }
/** `unclosed` holds closing marks that no longer occur: without it, many opening marks would each search the whole text. */
type Scan = { text: string; lower: string; unclosed: Set<string> }
type Reader = (scan: Scan, start: number) => Token | undefined

const plain = (text: string): Inline => ({ kind: 'text', text })

/**
 * A mark that was not found once cannot turn up in a later search, because reading moves forward.
 * Each failed search thus happens once per mark.
 */
function findClosing({ lower, unclosed }: Scan, mark: string, from: number): number {
  if (unclosed.has(mark)) return -1
  const position = lower.indexOf(mark, from)
  if (position < 0) unclosed.add(mark)
  return position
}

/** Text between two marks, up to the first closing one. */
const span =
  (open: string, close: string, build: (inner: string) => Inline): Reader =>
  (scan, start) => {
    // Marks are compared in the lowered text but the content is cut from the original, so
    // <B>Hi</B> works and keeps its capital.
    if (!scan.lower.startsWith(open, start)) return undefined
    const inner = start + open.length
    const end = findClosing(scan, close, inner)
    return end < 0 ? undefined : { inline: build(scan.text.slice(inner, end)), end: end + close.length }
  }

const pattern =
  (expression: RegExp, build: (token: string) => Inline): Reader =>
  ({ text }, start) => {
    // The expressions are sticky and shared between calls, so lastIndex must be set each time; a
    // match then has to begin exactly at start.
    expression.lastIndex = start
    const token = expression.exec(text)?.[0]
    return token === undefined ? undefined : { inline: build(token), end: start + token.length }
  }

/**
 * The nested call starts a scan of its own, so marks missing inside the tag are not taken as
 * missing outside it.
 */
const nested = (kind: 'strong' | 'emphasis') => (inner: string) => ({ kind, children: parseInlineMarkdown(inner) })
const strong = (inner: string): Inline => ({ kind: 'strong', children: [plain(inner)] })
const emphasis = (inner: string): Inline => ({ kind: 'emphasis', children: [plain(inner)] })

const readLink: Reader = (scan, start) => {
  // Once no closing parenthesis is left, no link can be completed, and the search for the middle
  // is spared.
  if (scan.text[start] !== '[' || scan.unclosed.has(')')) return undefined
  const middle = findClosing(scan, '](', start + 1)
  const end = middle < 0 ? -1 : findClosing(scan, ')', middle + 2)
  if (end < 0) return undefined
  const label = scan.text.slice(start + 1, middle)
  const address = scan.text.slice(middle + 2, end)
  // If the address is not accepted, the label alone remains as plain text, without brackets or
  // address.
  return { inline: isWebAddress(address) ? { kind: 'link', text: label, address } : plain(label), end: end + 1 }
}

/** Tried in this order wherever one could begin. Empty marks are no markup: they stay as typed. */
const readers: Reader[] = [
  pattern(/<br\s*\/?>/iy, () => ({ kind: 'break' })),
  span('<strong>', '</strong>', nested('strong')),
  span('<b>', '</b>', nested('strong')),
  span('<em>', '</em>', nested('emphasis')),
  span('<i>', '</i>', nested('emphasis')),
  span('<code>', '</code>', (text) => ({ kind: 'code', text })),
  span('**', '**', (inner) => (inner ? strong(inner) : emphasis('**'))),
  span('~~', '~~', (text) => (text ? { kind: 'strike', text } : plain('~~~~'))),
  span('`', '`', (text) => (text ? { kind: 'code', text } : plain('``'))),
  readLink,
  span('*', '*', (inner) => (inner ? emphasis(inner) : plain('**'))),
  pattern(/@\w+/y, (text) => ({ kind: 'chip', text })),
  pattern(/#[\w-]+/y, (text) => ({ kind: 'chip', text })),
  pattern(/https?:\/\/\S+/iy, (text) => (text.startsWith('http') ? { kind: 'link', text, address: text } : plain(text))),
]

function readToken(scan: Scan, start: number): Token | undefined {
  // Order decides between marks that share a beginning: ** has to come before *, or the two stars
  // of a bold opening would be taken for an empty pair.
  for (const read of readers) {
    const token = read(scan, start)
    if (token) return token
  }
  return undefined
}

/** Reads the markup inside one line or cell. Whatever no rule names stays literal text. */
export function parseInlineMarkdown(text: string): Inline[] {
  // Only ASCII letters change, so that positions stay the same.
  const lower = text.replace(/[A-Z]+/g, (letters) => letters.toLowerCase())
  const scan: Scan = { text, lower, unclosed: new Set() }
  const inlines: Inline[] = []
  // Has to match the beginning of whatever a reader accepts; a new reader with another opening
  // character would otherwise not be tried.
  const candidate = /[<*~`[@#]|https?:\/\//gi
  let position = 0
  for (let match = candidate.exec(text); match; match = candidate.exec(text)) {
    const token = readToken(scan, match.index)
    if (!token) {
      // Position stays behind, so the refused character becomes part of the next plain piece.
      candidate.lastIndex = match.index + 1
      continue
    }
    // In "a **b** c" the match is at 2, so "a " is added first; the strong token ends at 7, and "
    // c" follows after the loop.
    if (match.index > position) inlines.push(plain(text.slice(position, match.index)))
    inlines.push(token.inline)
    position = token.end
    candidate.lastIndex = position
  }
  if (position < text.length) inlines.push(plain(text.slice(position)))
  return inlines
}
