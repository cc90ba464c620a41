/** Without the empty lines and blanks around it. Where several lines stand under each other, the first stays indented, too. */
export function trimMessage(text: string): string {
  const lines = text.trimEnd().replace(/^\s*\n/, '')
  return lines.includes('\n') ? lines : lines.trimStart()
}
