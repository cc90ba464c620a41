import { lettersOf } from './lettersOf'

const firstLetter = (text: string): string => lettersOf(text)[0] ?? ''
const firstLetters = (pieces: string[]): string => pieces.slice(0, 3).map(firstLetter).join('')

/** Up to three letters that stand for a colony without a picture: of its words, else of its capitals. */
export function getHubInitials(name?: string | null): string {
  const trimmed = name?.trim()
  if (!trimmed) return 'C'
  const words = trimmed.split(/[\s_-]+/).filter(Boolean)
  if (words.length > 1) return firstLetters(words)
  const capitalised = trimmed.match(/[A-Z][a-z0-9]*/g) ?? []
  if (capitalised.length > 1) return firstLetters(capitalised)
  return trimmed.length <= 2 ? trimmed : firstLetter(trimmed)
}
