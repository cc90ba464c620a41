/**
 * Recognises the lines of a Markdown table and splits them into cells and column alignments. Outer
 * pipes are removed before splitting, so rows with and without them give the same cells.
 */
export type Alignment = 'left' | 'center' | 'right'

export const isTableRow = (line: string): boolean => line.includes('|') && !line.trim().startsWith('```')

const withoutOuterPipes = (row: string): string => row.trim().replace(/^\|/, '').replace(/\|$/, '')

export function isTableSeparatorRow(line: string): boolean {
  if (!line.includes('|') || !line.includes('-')) return false
  // Each piece needs a dash of its own: |---|:-:| passes, while |---| : | does not.
  return withoutOuterPipes(line)
    .split('|')
    .every((piece) => piece.includes('-') && /^[\s:-]+$/.test(piece))
}

/** An escaped pipe stays in its cell, together with its backslash. */
export function splitTableCells(line: string): string[] {
  const cells = ['']
  let isEscaped = false
  for (const character of withoutOuterPipes(line)) {
    const last = cells.length - 1
    if (isEscaped) cells[last] += `\\${character}`
    else if (character === '|') cells.push('')
    else if (character !== '\\') cells[last] += character
    // A backslash that is itself escaped does not escape what follows, so the pipe after two
    // backslashes splits again.
    isEscaped = !isEscaped && character === '\\'
  }
  return cells.map((cell) => cell.trim())
}

export function tableColumnAlignments(line: string): Alignment[] {
  // So :-: is center, --: is right, and both :-- and --- are left.
  return splitTableCells(line).map((cell) => {
    if (!cell.endsWith(':')) return 'left'
    return cell.startsWith(':') ? 'center' : 'right'
  })
}
