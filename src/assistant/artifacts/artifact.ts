import { entryOf } from '@/core/shapes'

/** A self-contained piece of work that the assistant wrote inside a reply. */
export type Artifact = {
  id: string
  identifier: string
  type: string
  title: string
  language: string
  content: string
  createdAt: string
}

export type ArtifactKind = 'html' | 'svg' | 'react' | 'markdown' | 'diagram'

/** How a kind is told: by a word in the type, or by the language. */
const signs: Record<ArtifactKind, { word: string; languages: string[] }> = {
  html: { word: 'html', languages: ['html'] },
  svg: { word: 'svg', languages: ['svg'] },
  react: { word: 'react', languages: ['jsx', 'tsx'] },
  markdown: { word: 'markdown', languages: ['md'] },
  diagram: { word: 'mermaid', languages: ['mermaid'] },
}

const isKind = (kind: ArtifactKind, type: string, language: string): boolean =>
  type.includes(signs[kind].word) || signs[kind].languages.includes(language)

/** The first of the given kinds that fits. An artifact can look like several: who asks says which one wins. */
export function artifactKind(artifact: Artifact, order: ArtifactKind[]): ArtifactKind | undefined {
  const type = artifact.type.toLowerCase()
  const language = artifact.language.toLowerCase()
  return order.find((kind) => isKind(kind, type, language))
}

const named: ArtifactKind[] = ['html', 'svg', 'markdown', 'diagram', 'react']

/** Names the file and decides what can be previewed; here the language may also be called "markdown". */
function fileKind(artifact: Artifact): ArtifactKind | undefined {
  const isDocument = artifact.language.toLowerCase() === 'markdown'
  return artifactKind(isDocument ? { ...artifact, language: 'md' } : artifact, named)
}

export const isPreviewableArtifact = (artifact: Artifact): boolean => fileKind(artifact) !== undefined

const kindExtensions: Record<ArtifactKind, string> = { html: 'html', svg: 'svg', markdown: 'md', diagram: 'mmd', react: 'jsx' }

const languageExtensions: Record<string, string> = {
  python: 'py',
  py: 'py',
  javascript: 'js',
  js: 'js',
  typescript: 'ts',
  ts: 'ts',
  json: 'json',
  css: 'css',
  sql: 'sql',
  bash: 'sh',
  sh: 'sh',
}

export function artifactFileExtension(artifact: Artifact): string {
  const kind = fileKind(artifact)
  if (kind) return kindExtensions[kind]
  const language = artifact.language.toLowerCase()
  return entryOf(languageExtensions, language) ?? 'txt'
}

export function artifactFileName(artifact: Artifact): string {
  const name = (artifact.title || 'artifact').toLowerCase().replace(/[^a-z0-9_-]/g, '_')
  return `${name}.${artifactFileExtension(artifact)}`
}
