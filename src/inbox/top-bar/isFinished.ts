import type { Assignment } from '@/core/records'
import { isDone } from '../tasks/taskStates'

/** Older cards were finished without being moved. */
export const isFinished = (task: Assignment): boolean => isDone(task) || Boolean(task.completedAt)
