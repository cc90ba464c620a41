import { storedToken } from '@/core/http'
import { lastUserId } from '@/core/session/storedSession'
import { readItem, removeItem, writeItem } from '@/core/storage'
import { type AiSession, readSessions } from './aiSession'

export type SessionsChange = (sessions: AiSession[]) => AiSession[]

const writeDelay = 600
let unwritten: SessionsChange[] = []
let timer: ReturnType<typeof setTimeout> | undefined

/** The session that older versions made by themselves; it goes unless somebody wrote in it. */
const isLeftover = ({ title, messages }: AiSession): boolean => title === 'Pusat Perintah Utama' && messages.length === 0

export function loadLocalAiSessions(): AiSession[] {
  return storedToken() ? readLocal() : []
}

function readLocal(): AiSession[] {
  const stored = readSessions(readItem('quorvane_ai_sessions_v1')).filter((session) => !isLeftover(session))
  return unwritten.reduce((sessions, change) => change(sessions), stored)
}

export function saveLocalAiSessions(sessions: AiSession[]): void {
  if (storedToken()) write(sessions)
}

function write(sessions: AiSession[]): void {
  forgetUnwritten()
  const isStored = writeItem('quorvane_ai_sessions_v1', sessions, undefined, 'Failed to save AI sessions to localStorage')
  if (!isStored) unwritten = [() => sessions] // this page still has them
}

/**
 * Changes what this device keeps, as it stands by then: another window may have written too. Long conversations take their time
 * to write, so it happens a little later, for several changes at once, and at the latest when the page hides.
 */
export function changeLocalAiSessions(change: SessionsChange): void {
  unwritten.push(change)
  timer ??= setTimeout(writeLocalAiSessions, writeDelay)
}

/** At once: a browser gives a busy page no time to hide before it closes. */
export function writeLocalAiSessions(): void {
  if (unwritten.length > 0 && lastUserId()) write(readLocal()) // after a session that has merely ended, it waits for its author
}

/** Whoever signs out takes along what isn't stored yet. */
export function forgetUnwritten(): void {
  clearTimeout(timer)
  timer = undefined
  unwritten = []
}

window.addEventListener('pagehide', writeLocalAiSessions)
document.addEventListener('visibilitychange', writeLocalAiSessions)

export const readActiveAiSessionId = (): string | null => (storedToken() && readItem('quorvane_active_ai_session_id')) || null

export function storeActiveAiSessionId(id: string | null): void {
  if (id) writeItem('quorvane_active_ai_session_id', id)
  else removeItem('quorvane_active_ai_session_id')
}
