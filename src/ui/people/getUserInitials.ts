/*
 * Turns a name into capital initials, from its first two words or a lone word's first two letters.
 */
import { lettersOf } from '@/core/lettersOf'

const firstOf = (word: string, count = 1) => lettersOf(word).slice(0, count).join('')

export function getUserInitials(name?: string | null): string {
  const trimmed = name?.trim()
  if (!trimmed) return 'U'
  const [first = '', second] = trimmed.split(/\s+/)
  return (second ? firstOf(first) + firstOf(second) : firstOf(first, 2)).toUpperCase()
}
