import type { Assignment } from '@/core/records'
import { localDay } from '../days'
import type { ColumnId } from './kanbanColumns'

type Due = Pick<Assignment, 'dueDate' | 'columnId'>

export const isDone = ({ columnId }: Pick<Assignment, 'columnId'>): boolean => columnId === 'done'

const openDay = (task: Due): string => (isDone(task) || !task.dueDate ? '' : localDay(task.dueDate))

/** What is due today is neither late nor still to come. */
export const isOverdue = (task: Due, today: string): boolean => openDay(task) !== '' && openDay(task) < today

export const isUpcoming = (task: Due, today: string): boolean => openDay(task) > today

/** A card that enters the last column is finished; one that leaves it is not. */
export const completion = (columnId: ColumnId) => ({ columnId, completedAt: columnId === 'done' ? new Date().toISOString() : null })
