/*
 * Decides whether a code block deserves its own panel and wraps its text as an artifact. The
 * language, in lower case, picks the type and title.
 */
import { makeId } from '@/core/ids'
import { entryOf } from '@/core/shapes'
import type { Artifact } from '../artifacts/artifact'

/**
 * These qualify however short the code is; entries must be in lower case, because the language is
 * lowered before the lookup.
 */
const previewable = ['html', 'svg', 'react', 'jsx', 'tsx', 'mermaid', 'python', 'javascript']

const known: Record<string, Pick<Artifact, 'type'> & { title?: string }> = {
  html: { type: 'text/html', title: 'HTML Web App' },
  svg: { type: 'image/svg+xml', title: 'SVG Vector Graphic' },
  jsx: { type: 'application/vnd.ant.react' },
  tsx: { type: 'application/vnd.ant.react' },
  react: { type: 'application/vnd.ant.react' },
}

/** Whether a block of code is worth a panel of its own. */
export const isWorthOpening = (language: string, code: string): boolean =>
  code.trim().length > 30 || previewable.includes(language.toLowerCase())

export function artifactFromCode(language: string, code: string): Artifact {
  const name = language.toLowerCase() || 'code'
  // For tsx the type is known but not the title, which becomes TSX Code Snippet; python has no
  // entry and gets the general code type.
  const { type, title } = entryOf(known, name) ?? { type: 'application/vnd.ant.code' }
  return {
    id: makeId('code', 4),
    identifier: `code_${Date.now()}`,
    type,
    title: title ?? `${name.toUpperCase()} Code Snippet`,
    language: name,
    content: code,
    createdAt: new Date().toISOString(),
  }
}
