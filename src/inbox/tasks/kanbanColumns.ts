/*
 * Defines the columns and priorities of a task with their titles and colour classes, and steps
 * from a column to its neighbour. The order of the column array decides where a step leads, so
 * moving an entry changes that too.
 */
import type { KnownText } from '@/core/KnownText'
import type { Assignment } from '@/core/records'
import { tones } from '../tones'

export type ColumnId = Assignment['columnId']
export type Priority = Assignment['priority']

/** In the order in which a card goes through them. */
export const kanbanColumns: { id: ColumnId; title: KnownText; badge: string }[] = [
  { id: 'todo', title: 'To Do', badge: tones.blue },
  { id: 'in_progress', title: 'In Progress', badge: tones.amber },
  { id: 'review', title: 'Review', badge: tones.purple },
  { id: 'done', title: 'Done', badge: tones.green },
]

export const priorities: { id: Priority; title: KnownText; tag: string }[] = [
  { id: 'low', title: 'Low', tag: tones.grey },
  { id: 'medium', title: 'Medium', tag: tones.blue },
  { id: 'high', title: 'High', tag: tones.amber },
  { id: 'urgent', title: 'Urgent', tag: tones.red },
]

/** The column one step before or after; none beyond the ends. */
export function nextColumn(id: ColumnId, step: -1 | 1): ColumnId | undefined {
  const place = kanbanColumns.findIndex((column) => column.id === id)
  return place < 0 ? undefined : kanbanColumns[place + step]?.id
}
