import type { Unsent } from '../records'
import { hasId } from '../shapes'
import { hasItem, idsOf, itemKey } from '../storage'
import { type UnsentName, unsentRecords } from './unsentRecords'

const oldLists: UnsentName[] = [
  'quorvane_unsent_groups',
  'quorvane_unsent_group_members',
  'quorvane_unsent_message_changes',
  'quorvane_unsent_settings',
  'quorvane_unsent_list_changes',
]

/** What doesn't find room stays where it is, until the next start. */
function move(key: string, name: UnsentName): void {
  const list: unknown = JSON.parse(localStorage.getItem(key) ?? '[]')
  if (!Array.isArray(list)) return
  const unsent = list.filter(hasId<Unsent & { id: string }>).filter(({ delivery }) => delivery)
  unsentRecords(name).write((others) => [...others, ...(unsent as typeof others)])
  if (!unsent.every(({ id }) => hasItem(name, id))) return
  const copies = list.filter((record) => !unsent.includes(record))
  if (copies.length > 0) localStorage.setItem(key, JSON.stringify(copies))
  else localStorage.removeItem(key)
}

const oldCopies: ['quorvane_threads' | 'quorvane_thread_msgs', UnsentName][] = [
  ['quorvane_threads', 'quorvane_unsent_threads'],
  ['quorvane_thread_msgs', 'quorvane_unsent_replies'],
]

/** Earlier versions kept what waits in common lists, and unsent threads and replies among the copies of the service's own. */
export function moveOldUnsent(): void {
  const places = [
    ...oldLists.map((name) => [name, name] as const),
    ...oldCopies.flatMap(([copy, name]) => idsOf(copy).map((id) => [itemKey(copy, id), name] as const)),
  ]
  for (const [key, name] of places) {
    try {
      move(key, name)
    } catch {
      // Unreadable, or a storage that this browser forbids: there is nothing to move.
    }
  }
}
