// @vitest-environment node
import { expect, test } from 'vitest'
import { buildPromptContent } from './buildPromptContent'
import { formatByteSize } from './formatByteSize'

test('files are written out behind the question', async () => {
  const note = new File(['X'], 'catatan.md')
  expect(await buildPromptContent('Ringkas', [note])).toBe('Ringkas\n\n[File: catatan.md]\n```\nX\n```')
  // Without a question the content opens with the file's own newline, and the 3000 characters are
  // cut to 2500 before the marker is added.
  const long = new File(['x'.repeat(3000)], 'a.txt')
  expect(await buildPromptContent('', [long])).toBe(`\n[File: a.txt]\n\`\`\`\n${'x'.repeat(2500)}... (terpotong)\n\`\`\``)
  // Neither the type nor the extension counts as text, so the 2048 bytes are described as 2.0 KB
  // and not read.
  const picture = new File([new Uint8Array(2048)], 'a.png', { type: 'image/png' })
  expect(await buildPromptContent('a', [picture, note])).toContain('a\n\n[File: a.png (image/png, 2.0 KB)]\n\n[File: catatan.md]')
  expect([1023, 1536, 1_048_576].map(formatByteSize)).toEqual(['1023 B', '1.5 KB', '1.0 MB'])
})
