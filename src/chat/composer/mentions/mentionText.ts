/** The name being typed behind the last "@" before the caret. It may hold blanks: people have more than one name. */
const typedMention = /(?<=^|\s)@([\w\s-]{0,30})$/

type TypedMention = { query: string; start: number }

export function findMentionQuery(text: string, caret = text.length): TypedMention | undefined {
  const found = typedMention.exec(text.slice(0, caret))
  return found ? { query: found[1] ?? '', start: found.index } : undefined
}

type Edited = { text: string; caret: number }

const apart = (text: string): string => (text === '' || text.endsWith(' ') ? text : `${text} `)

/** Puts a mention in the place of what was typed of it, and keeps whatever stands behind the caret. */
export function insertMention(text: string, caret: number, value: string): Edited {
  const typed = findMentionQuery(text, caret)
  const before = `${typed ? text.slice(0, typed.start) : apart(text)}${value} `
  return { text: typed ? before + text.slice(caret) : before, caret: before.length }
}

export const startMention = (text: string): string => `${apart(text)}@`
