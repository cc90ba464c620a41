type Count = number | string | null | undefined

/** The text of an unread badge; nothing when there is no badge. */
export function formatUnreadCount(value: Count): string | undefined {
  const count = Number(value ?? 0)
  if (Number.isNaN(count)) return String(value)
  if (count === 0) return undefined
  if (count >= 9000) return '9K+'
  return count >= 1000 ? `${Math.floor(count / 1000)}K+` : String(count)
}

/** A text counts for the whole number that it begins with. */
const countOf = (count: Count): number => (typeof count === 'string' ? Number.parseInt(count, 10) || 0 : (count ?? 0))

export const sumUnreadCount = (counts: Record<string, Count> | null | undefined, items: { id: string }[]): string | undefined =>
  formatUnreadCount(items.reduce((total, { id }) => total + countOf(counts?.[id]), 0))
