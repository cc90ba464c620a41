import type { AiSession, Unsent } from '../records'
import { lastUserId } from '../session/storedSession'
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

const readList = (key: string) => JSON.parse(localStorage.getItem(key) ?? '[]')

/** What doesn't find room stays where it is, until the next start. */
function move(key: string, name: UnsentName): void {
  const list: unknown = readList(key)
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

/** Conversations with the assistant were marked in a list, and set aside while somebody else was signed in. */
function moveOldTalks(): void {
  const marked: unknown[] = readList('quorvane_ai_unsent_sessions')
  const own = marked.length > 0 ? readList('quorvane_ai_sessions_v1').filter(({ id }: AiSession) => marked.includes(id)) : []
  const kept: { id: string; sessions: AiSession[] }[] = [...readList('quorvane_ai_set_aside'), { id: lastUserId(), sessions: own }]
  const talks = kept.flatMap(({ id, sessions }) => sessions.map((session) => ({ ...session, delivery: 'waiting' as const, authorId: id })))
  unsentRecords('quorvane_unsent_talks').write((others) => [...others, ...talks])
  if (!talks.every(({ id }) => hasItem('quorvane_unsent_talks', id))) return
  localStorage.removeItem('quorvane_ai_unsent_sessions')
  localStorage.removeItem('quorvane_ai_set_aside')
}

function attempt(step: () => void): void {
  try {
    step()
  } catch {
    // Unreadable, or a storage that this browser forbids: there is nothing to move.
  }
}

/** Earlier versions kept what waits in common lists, and unsent threads and replies among the copies of the service's own. */
export function moveOldUnsent(): void {
  for (const name of oldLists) attempt(() => move(name, name))
  for (const [copy, name] of oldCopies) for (const id of idsOf(copy)) attempt(() => move(itemKey(copy, id), name))
  attempt(moveOldTalks)
}
