import { apiPath } from '../http'
import type { Assignment } from '../records'
import { loadList, send } from './answers'

export type NewAssignment = Omit<Assignment, 'id' | 'createdAt' | 'completedAt' | 'dueDate'> & { dueDate?: string | null }

const assignmentsPath = '/v1/community/assignments'

export const assignmentsApi = {
  /** One board's cards, or without a channel those given to the user. Null when no list came: the cards on screen stay. */
  loadAssignments: (channelId?: string, hubId?: string) => loadList<Assignment>(assignmentsPath, { channelId, hubId }),

  createAssignment: (assignment: NewAssignment) => send<Assignment>('POST', assignmentsPath, assignment),

  /** A date is cleared by `null`: a missing key leaves it as it was. */
  updateAssignment: (id: string, changes: Partial<Omit<Assignment, 'id'>>) =>
    send<Assignment>('PUT', apiPath`/v1/community/assignments/${id}`, changes),

  deleteAssignment: (id: string) => send('DELETE', apiPath`/v1/community/assignments/${id}`),
}
