/*
 * Loads the assignments of a person and gives the handlers that finish, edit and delete them. The
 * loaded list passes through useUnsentCards, which lays the waiting changes over it, and
 * useDeletedPlaces gets the same setter. The handlers send through assignmentsApi and do not touch
 * the list themselves.
 */
import type { Assignment } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { assignmentsApi } from '@/core/services/assignmentsApi'
import { toast } from '@/core/toast'
import { useServiceList } from '@/ui/lists/useServiceList'
import type { Translate } from '@/ui/translation/translate'
import { useDeletedPlaces } from '../useDeletedPlaces'
import { completion, isDone } from './taskStates'
import { useUnsentCards } from './useUnsentCards'

export type TaskChanges = Partial<Pick<Assignment, 'title' | 'description' | 'priority' | 'columnId' | 'dueDate' | 'completedAt'>>

/** The cards that were given to this person on any board, loaded for every new `occasion`. A change shows at once. */
export function useAssignments(occasion: string, t: Translate) {
  const loadOwn = () => assignmentsApi.loadAssignments()
  const { list, setList, arrival, refetch } = useServiceList(occasion, loadOwn)
  // New cards are turned away here, waiting or taken; changes to existing cards still pass.
  const assignments = useUnsentCards({ cards: list, setCards: setList, takesIn: () => false })
  useDeletedPlaces(setList)

  const change = async (request: Promise<Reply>, notice: string): Promise<Reply> => {
    const reply = await request
    // A refusal gets no notice here, but the reply goes back to the caller either way.
    if (!isRefused(reply)) toast.success(notice)
    return reply
  }

  return {
    assignments,
    arrival,
    refetch,
    async handleToggleComplete(id: string): Promise<Reply> {
      const task = assignments.find((one) => one.id === id)
      // An id that is not in the list sends nothing and answers with an empty reply.
      if (!task) return {}
      return isDone(task)
        ? change(assignmentsApi.updateAssignment(id, completion('todo')), t('Tugas dipindahkan ke To Do.'))
        : change(assignmentsApi.updateAssignment(id, completion('done')), t('Tugas selesai!'))
    },
    handleUpdateAssignment(id: string, changes: TaskChanges): Promise<Reply> {
      const { columnId } = changes
      // Only a real change of column brings a new `completedAt`. Saving a done card again with
      // 'done' therefore keeps the time at which it was finished.
      const isMoved = columnId && assignments.some((task) => task.id === id && task.columnId !== columnId)
      const moved = { ...changes, ...(isMoved && completion(columnId)) }
      return change(assignmentsApi.updateAssignment(id, moved), t('Tugas berhasil diperbarui.'))
    },
    handleDeleteAssignment: (id: string): Promise<Reply> => change(assignmentsApi.deleteAssignment(id), t('Tugas dihapus.')),
  }
}
