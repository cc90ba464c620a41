/*
 * Splits a reply into readable text and the artifacts written inside it. A loop looks for the next
 * opening tag, reads its attributes, takes the content up to the closing tag and puts a marker
 * into the clean text. `position` always points behind the last block handled, so text between
 * blocks is copied once and tags inside a block's content open no artifact of their own.
 */
import { makeId } from '@/core/ids'
import type { Artifact } from './artifact'

type Extraction = { cleanContent: string; artifacts: Artifact[] }

/**
 * The "g" flag is needed here and on `closing`: only with it does `exec` start at `lastIndex`,
 * which `searchFrom` sets.
 */
const opening = /<(?:antArtifact|artifact)\s/gi
const closing = /<\/(?:antArtifact|artifact)>/gi
/**
 * At most one of the three value groups is filled: double quotes, single quotes or none. `title='b
 * c'` fills the second.
 */
const attribute = /(?:^|\s)([^\s=]+)=(?:"([^"]*)"|'([^']*)'|([^\s>]*))/g

function readAttributes(text: string): Map<string, string> {
  const attributes = new Map<string, string>()
  for (const [, name = '', double, single, bare] of text.matchAll(attribute)) {
    const key = name.toLowerCase()
    // The first of several equal names wins, whatever its case.
    if (!attributes.has(key)) attributes.set(key, double ?? single ?? bare ?? '')
  }
  return attributes
}

/**
 * Searched in this order for a part of the type: "image/svg+xml" gives "svg", and a type with none
 * of these words gives "code".
 */
const languageSigns = [
  ['html', 'html'],
  ['svg', 'svg'],
  ['react', 'jsx'],
] as const

const languageOf = (type: string): string => languageSigns.find(([sign]) => type.includes(sign))?.[1] ?? 'code'

function buildArtifact(attributes: Map<string, string>, content: string, known?: Artifact): Artifact {
  // With `||` an empty identifier counts as missing too.
  const id = attributes.get('identifier') || known?.id || makeId('artifact', 4)
  const type = attributes.get('type') || 'text/html'
  return {
    id,
    identifier: id,
    type,
    title: attributes.get('title') || 'Artifact',
    language: attributes.get('language') || languageOf(type),
    content: content.trim(),
    createdAt: new Date().toISOString(),
  }
}

const markerOf = ({ id, title, type, language }: Artifact): string =>
  `\n\n:::artifact{id="${id}" title="${title}" type="${type}" language="${language}"}\n:::\n\n`

/**
 * These patterns are shared by all calls and remember where they stopped, so the start is set anew
 * before each search.
 */
function searchFrom(pattern: RegExp, text: string, position: number): RegExpExecArray | null {
  pattern.lastIndex = position
  return pattern.exec(text)
}

/**
 * Lifts the artifact blocks out of a reply and leaves a marker line in the place of each. `known` are those lifted out of the
 * same reply before: a block that brings no identifier keeps the id it was given then.
 */
export function extractArtifacts(text: string, known: Artifact[] = []): Extraction {
  const artifacts: Artifact[] = []
  let clean = ''
  let position = 0
  for (let block = searchFrom(opening, text, 0); block; block = searchFrom(opening, text, position)) {
    const start = block.index + block[0].length
    const end = text.indexOf('>', start)
    // A tag that isn't finished yet, as in a reply still being written, stays in the text.
    if (end < 0) break
    // Without a closing tag the content runs to the end of the text.
    const close = searchFrom(closing, text, end + 1)
    const artifact = buildArtifact(
      readAttributes(text.slice(start, end)),
      text.slice(end + 1, close?.index ?? text.length),
      known[artifacts.length],
    )
    // Only now, since the count before the push picked the entry of `known`: the second block gets
    // the second known id.
    artifacts.push(artifact)
    clean += text.slice(position, block.index) + markerOf(artifact)
    position = close ? close.index + close[0].length : text.length
  }
  return { cleanContent: (clean + text.slice(position)).trim(), artifacts }
}
