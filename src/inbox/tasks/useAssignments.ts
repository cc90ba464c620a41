import type { Assignment } from '@/core/records'
import { isRefused, type Reply } from '@/core/services/answers'
import { assignmentsApi } from '@/core/services/assignmentsApi'
import { toast } from '@/core/toast'
import { useServiceList } from '@/ui/lists/useServiceList'
import type { Translate } from '@/ui/translation/translate'
import { useDeletedPlaces } from '../useDeletedPlaces'
import { completion, isDone } from './taskStates'

export type TaskChanges = Partial<Pick<Assignment, 'title' | 'description' | 'priority' | 'columnId' | 'dueDate' | 'completedAt'>>

/**
 * The cards that were given to this person on any board, loaded for every new `occasion`. A change shows at once; what the
 * service refuses is undone.
 */
export function useAssignments(occasion: string, t: Translate) {
  const loadOwn = () => assignmentsApi.loadAssignments()
  const { list: assignments, setList: setAssignments, arrival, ask, refetch } = useServiceList(occasion, loadOwn)
  useDeletedPlaces(setAssignments)

  const settle = async (request: Promise<Reply>, undo: () => void, notice: string): Promise<Reply> => {
    const reply = await ask(request, undo)
    if (!isRefused(reply)) toast.success(notice)
    return reply
  }
  const change = (id: string, changes: TaskChanges, notice: string) => {
    const before = assignments.find((task) => task.id === id)
    const lay = (over?: TaskChanges) => setAssignments((latest) => latest.map((task) => (task.id === id ? { ...task, ...over } : task)))
    lay(changes)
    return settle(assignmentsApi.updateAssignment(id, changes), () => lay(before), notice)
  }

  return {
    assignments,
    arrival,
    refetch,
    async handleToggleComplete(id: string): Promise<Reply> {
      const task = assignments.find((one) => one.id === id)
      if (!task) return {}
      return isDone(task)
        ? change(id, completion('todo'), t('Tugas dipindahkan ke To Do.'))
        : change(id, completion('done'), t('Tugas selesai!'))
    },
    handleUpdateAssignment(id: string, changes: TaskChanges): Promise<Reply> {
      const { columnId } = changes
      const isMoved = columnId && assignments.some((task) => task.id === id && task.columnId !== columnId)
      return change(id, { ...changes, ...(isMoved && completion(columnId)) }, t('Tugas berhasil diperbarui.'))
    },
    handleDeleteAssignment(id: string): Promise<Reply> {
      const gone = assignments.filter((task) => task.id === id)
      setAssignments((latest) => latest.filter((task) => task.id !== id))
      return settle(assignmentsApi.deleteAssignment(id), () => setAssignments((latest) => [...latest, ...gone]), t('Tugas dihapus.'))
    },
  }
}
