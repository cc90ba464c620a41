import { hasId } from '../shapes'
import { readItem, writeItem } from '../storage'

/** Conversations with the assistant bear no author. What the service lacks of them waits here while somebody else is signed in. */
export function setQuestionsAside(userId: string): void {
  const unsent = readItem('quorvane_ai_unsent_sessions')
  const sessions = readItem('quorvane_ai_sessions_v1').filter((session) => hasId(session) && unsent.includes(session.id))
  const others = readItem('quorvane_ai_set_aside').filter(({ id }) => id !== userId)
  if (sessions.length > 0) writeItem('quorvane_ai_set_aside', [...others, { id: userId, delivery: 'waiting', sessions }])
}

export function bringQuestionsBack(userId: string): void {
  const kept = readItem('quorvane_ai_set_aside')
  const sessions = kept.find(({ id }) => id === userId)?.sessions
  if (!sessions) return
  writeItem('quorvane_ai_sessions_v1', sessions)
  writeItem(
    'quorvane_ai_unsent_sessions',
    sessions.filter(hasId).map(({ id }) => id),
  )
  writeItem(
    'quorvane_ai_set_aside',
    kept.filter(({ id }) => id !== userId),
  )
}
