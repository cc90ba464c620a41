import { storedToken } from '@/core/http'
import { readItem, removeItem, writeItem } from '@/core/storage'
import { type AiSession, readSessions } from './aiSession'

/** The session that older versions made by themselves; it goes unless somebody wrote in it. */
const isLeftover = ({ title, messages }: AiSession): boolean => title === 'Pusat Perintah Utama' && messages.length === 0

export function loadLocalAiSessions(): AiSession[] {
  if (!storedToken()) return []
  return readSessions(readItem('quorvane_ai_sessions_v1')).filter((session) => !isLeftover(session))
}

export function saveLocalAiSessions(sessions: AiSession[]): void {
  if (storedToken()) writeItem('quorvane_ai_sessions_v1', sessions, undefined, 'Failed to save AI sessions to localStorage')
}

export const readActiveAiSessionId = (): string | null => (storedToken() && readItem('quorvane_active_ai_session_id')) || null

export function storeActiveAiSessionId(id: string | null): void {
  if (id) writeItem('quorvane_active_ai_session_id', id)
  else removeItem('quorvane_active_ai_session_id')
}
