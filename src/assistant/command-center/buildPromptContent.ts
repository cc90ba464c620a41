import { formatByteSize } from './formatByteSize'

const longestText = 2500
const textName = /\.(?:txt|md|json|js|ts|tsx|jsx|css|html|csv)$/i

async function describeFile(file: File): Promise<string> {
  const { name, type } = file
  const size = formatByteSize(file.size)
  if (!type.startsWith('text/') && !textName.test(name)) return `\n[File: ${name} (${type || 'berkas'}, ${size})]`
  try {
    const text = await file.text()
    const shown = text.length > longestText ? `${text.slice(0, longestText)}... (terpotong)` : text
    return `\n[File: ${name}]\n\`\`\`\n${shown}\n\`\`\``
  } catch {
    return `\n[File: ${name} (${size})]`
  }
}

/** The question with its files: texts are written out, of everything else the assistant learns name, kind and size. */
export async function buildPromptContent(text: string, files: File[]): Promise<string> {
  if (files.length === 0) return text
  const parts = await Promise.all(files.map(describeFile))
  return `${text && `${text}\n`}${parts.join('\n')}`
}
