export type Piece = { kind: 'text' | 'bold' | 'code' | 'mention' | 'link'; text: string }

// One group: `split` then gives plain text and tokens in turn.
const tokens = /(\*\*.*?\*\*|`.*?`|@[\w.-]+|https?:\/\/\S+)/

function toPiece(token: string): Piece {
  if (token.startsWith('**') && token.length > 4) return { kind: 'bold', text: token.slice(2, -2) }
  if (token.startsWith('`') && token.length > 2) return { kind: 'code', text: token.slice(1, -1) }
  if (token.startsWith('@')) return { kind: 'mention', text: token }
  if (token.startsWith('http')) return { kind: 'link', text: token }
  return { kind: 'text', text: token }
}

/** How often a text is marked, also where nothing stands between the marks. */
export const countMarkup = (text: string): number => (text.split(tokens).length - 1) / 2

/** The markup of one line. What stands inside bold text or code is not looked at again. */
export function splitMarkup(line: string): Piece[] {
  const parts = line.split(tokens)
  return parts.map((part, at): Piece => (at % 2 === 1 ? toPiece(part) : { kind: 'text', text: part })).filter(({ text }) => text !== '')
}
