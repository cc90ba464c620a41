import type { Assignment } from '@/core/records'

export type ColumnId = Assignment['columnId']
export type Priority = Assignment['priority']

/** In the order in which a card goes through them. The colours mark a column's count. */
export const kanbanColumns: { id: ColumnId; title: string; badge: string }[] = [
  { id: 'todo', title: 'To Do', badge: 'bg-tint text-link' },
  { id: 'in_progress', title: 'In Progress', badge: 'bg-warn-tint text-warn-text' },
  { id: 'review', title: 'Review', badge: 'bg-purple-500/18 text-[color-mix(in_oklab,var(--color-purple-500)_50%,var(--foreground))]' },
  { id: 'done', title: 'Done', badge: 'bg-ok-tint text-ok-text' },
]

export const priorities: { id: Priority; title: string; tag: string }[] = [
  { id: 'low', title: 'Low', tag: 'bg-press text-quiet' },
  { id: 'medium', title: 'Medium', tag: 'bg-tint text-link' },
  { id: 'high', title: 'High', tag: 'bg-warn-tint text-warn-text' },
  { id: 'urgent', title: 'Urgent', tag: 'bg-danger-tint text-danger-text' },
]

/** The column one step before or after; none beyond the ends. */
export function nextColumn(id: ColumnId, step: -1 | 1): ColumnId | undefined {
  const place = kanbanColumns.findIndex((column) => column.id === id)
  return place < 0 ? undefined : kanbanColumns[place + step]?.id
}
