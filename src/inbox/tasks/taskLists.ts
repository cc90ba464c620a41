import { anyContains } from '@/core/anyContains'
import { homeColonyId } from '@/core/localCache'
import type { Assignment, Colony } from '@/core/records'
import { isDone, isOverdue, isUpcoming } from './taskStates'

const tabs = {
  assigned_to_me: (task: Assignment) => !isDone(task),
  upcoming: isUpcoming,
  overdue: isOverdue,
  completed: isDone,
}

export type TaskTab = keyof typeof tabs

/** Everything counts here, whatever is being searched for. */
export const countTasks = (tasks: Assignment[], tab: TaskTab, today: string): number =>
  tasks.filter((task) => tabs[tab](task, today)).length

type Choice = { tab: TaskTab; search: string; colonyId: string; colonies: Pick<Colony, 'id'>[]; today: string }

/** Boards of colonies that this person has left are gone; as long as no colony is known, nobody has left any. */
export function listTasks(tasks: Assignment[], { tab, search, colonyId, colonies, today }: Choice): Assignment[] {
  const places = new Set(['', homeColonyId, ...colonies.map(({ id }) => id)])
  return tasks
    .filter(({ title, description, channelName }) => anyContains([title, description, channelName], search))
    .filter((task) => colonyId === 'all' || task.colonyId === colonyId)
    .filter((task) => colonies.length === 0 || places.has(task.colonyId ?? ''))
    .filter((task) => tabs[tab](task, today))
}
