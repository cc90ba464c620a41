// Whole characters: a name may begin with an emoji, which is two code units long.
const firstOf = (word: string, count = 1) => [...word].slice(0, count).join('')

export function getUserInitials(name?: string | null): string {
  const trimmed = name?.trim()
  if (!trimmed) return 'U'
  const [first = '', second] = trimmed.split(/\s+/)
  return (second ? firstOf(first) + firstOf(second) : firstOf(first, 2)).toUpperCase()
}
