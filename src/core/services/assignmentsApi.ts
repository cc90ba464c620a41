import { makeId } from '../ids'
import type { Assignment } from '../records'
import { loadList } from './answers'
import { changeList } from './listChanges'

export type NewAssignment = Omit<Assignment, 'id' | 'createdAt' | 'completedAt' | 'dueDate'> & { dueDate?: string | null }

/** Changes of cards show at once (`useUnsentCards`), and wait here for a service that is silent. */
export const assignmentsApi = {
  /** One board's cards, or without a channel those given to the user. Null when no list came: the cards on screen stay. */
  loadAssignments: (channelId?: string, hubId?: string) => loadList<Assignment>('/v1/community/assignments', { channelId, hubId }),

  createAssignment(assignment: NewAssignment) {
    const recordId = makeId('card')
    return changeList({ list: 'cards', recordId, method: 'POST', fields: { ...assignment, clientId: recordId } })
  },

  /** A date is cleared by `null`: a missing key leaves it as it was. */
  updateAssignment: (id: string, changes: Partial<Omit<Assignment, 'id'>>) =>
    changeList({ list: 'cards', recordId: id, method: 'PUT', fields: changes }),

  deleteAssignment: (id: string) => changeList({ list: 'cards', recordId: id, method: 'DELETE', fields: {} }),
}
