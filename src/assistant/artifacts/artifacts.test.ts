/*
 * Follows an artifact from the reply it was written in to the file and the page made of it. The
 * first tests feed text to the extraction and look at the artifacts and the markers left behind;
 * the later ones build an artifact by hand and check its file name, its kind and its preview page.
 * Nothing is rendered: the pages are compared as strings.
 */
import { expect, test } from 'vitest'
import { type Artifact, artifactFileExtension, artifactFileName, isPreviewableArtifact } from './artifact'
import { extractArtifacts } from './extractArtifacts'
import { htmlPage, previewKind, previewPage } from './previewPage'
import { previewScripts } from './previewScripts'

/**
 * Gives the first artifact only, and undefined where the text holds none.
 */
const extract = (text: string) => extractArtifacts(text).artifacts[0]

test('a block leaves its marker in the text', () => {
  // The second block brings neither type nor title nor identifier, so it shows the defaults and a
  // made-up id. That id differs on each run, which is why the pattern below stops at "artifact_".
  const reply =
    'Berikut: <antArtifact identifier="calc" type="text/html" title="Kalkulator">\n<b>1</b>\n</antArtifact> Selesai.<artifact x>a</antArtifact>'
  const { cleanContent, artifacts } = extractArtifacts(reply)
  expect(artifacts).toMatchObject([
    { id: 'calc', identifier: 'calc', title: 'Kalkulator', language: 'html', content: '<b>1</b>' },
    { title: 'Artifact', type: 'text/html', content: 'a' },
  ])
  expect(cleanContent).toMatch(
    /^Berikut: \n\n:::artifact\{id="calc" title="Kalkulator" type="text\/html" language="html"\}\n:::\n\n Selesai\.\n\n:::artifact\{id="artifact_/,
  )
})

// The first and third blocks are never closed and run to the end of the text. In the second, names
// are compared without case and the first `title` wins, so `TITLE=d` is ignored. In the third, the
// spaces around the equals sign keep `title` from being read, and the default stays.
test.each([
  ['<artifact type="image/svg+xml">a', { title: 'Artifact', language: 'svg', content: 'a' }],
  ["<ANTARTIFACT subtitle=a title='b c' TITLE=d>x</artifact>y", { title: 'b c', content: 'x' }],
  ['<antArtifact title = "x" type="application/vnd.ant.react">a', { title: 'Artifact', language: 'jsx' }],
])('%s', (text, expected) => expect(extract(text)).toMatchObject(expected))

// A tag name needs white space after it to count, and a tag without its ">" is left in the text as
// it is.
test.each(['<antArtifact>a</antArtifact>', '<antArtifact title="a"', '', 'a < b'])('"%s" holds no artifact', (text) =>
  expect(extractArtifacts(text)).toEqual({ cleanContent: text, artifacts: [] }),
)

test('a block without an identifier keeps the id that it once got', () => {
  // Two separate extractions give this block two different ids; only handing over the first result
  // keeps the id.
  const text = '<artifact type="text/html">a</artifact>'
  const first = extractArtifacts(text).artifacts
  expect(extract(text)?.id).not.toBe(first[0]?.id)
  expect(extractArtifacts(text, first).artifacts[0]?.id).toBe(first[0]?.id)
})

/**
 * The content would close a script element if it got into a page unescaped; the last test relies
 * on that.
 */
const artifact = (type: string, language = '', title = 'Kalkulator Ilmiah v2!'): Artifact => ({
  id: 'a',
  identifier: 'a',
  type,
  title,
  language,
  content: '</script><b>',
  createdAt: '',
})

// Columns: type, language, file extension, kind of preview. The second row fits two kinds at once:
// the file name asks for HTML first, the preview for markdown first. The last row makes sure that
// a name each object inherits isn't taken for a known language.
test.each([
  ['text/html', 'html', 'html', 'html'],
  ['text/html', 'md', 'html', 'markdown'],
  ['application/vnd.ant.react', 'jsx', 'jsx', 'react'],
  ['application/vnd.ant.mermaid', '', 'mmd', 'diagram'],
  ['text/plain', 'markdown', 'md', 'markdown'],
  ['application/vnd.ant.code', 'Python', 'py', undefined],
  ['application/vnd.ant.code', 'constructor', 'txt', undefined],
])('%s in "%s" is a .%s file', (type, language, extension, kind) => {
  // `previewKind` falls back to markdown for whatever it doesn't know, so it says something only
  // about artifacts that can be previewed.
  const entry = artifact(type, language)
  expect(artifactFileExtension(entry)).toBe(extension)
  expect(isPreviewableArtifact(entry) ? previewKind(entry) : undefined).toBe(kind)
})

test('a title becomes a file name', () => {
  // Each character outside a-z, 0-9, "_" and "-" becomes one underscore, so the final "!" leaves
  // one too.
  expect(artifactFileName(artifact('text/html'))).toBe('kalkulator_ilmiah_v2_.html')
  expect(artifactFileName(artifact('text/html', '', ''))).toBe('artifact.html')
})

test('a page can count on the style framework', () => {
  const tag = `<script src="${previewScripts.tailwind}"></script>`
  // `<header>` must not be taken for the head, and `$&` in the title must come through literally.
  expect(htmlPage('<html><header></header><HEAD lang="id"><title>$&</title>')).toBe(
    `<html><header></header><HEAD lang="id">${tag}<title>$&</title>`,
  )
  expect(htmlPage(`<!DOCTYPE html><head>${tag}`)).toBe(`<!DOCTYPE html><head>${tag}`)
  // A whole page without a head has no place for the script and stays unchanged.
  expect(htmlPage('<html><body>')).toBe('<html><body>')
  expect(htmlPage('<p>a</p>')).toContain('<body>\n<p>a</p>\n</body>')
})

test('no text ends the script or the page that holds it', () => {
  // In a script the "<" is written as a unicode escape; in the text page below it becomes an
  // entity.
  expect(previewPage(artifact('application/vnd.ant.react'))).not.toContain('</script><b>')
  expect(previewPage(artifact('mermaid'))).toContain('<pre>&lt;/script&gt;&lt;b&gt;</pre>')
})
