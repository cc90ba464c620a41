import { apiPath, isRefusal, isSuccess, request } from '@/core/http'
import { inTurn } from '@/core/outbox/inTurn'
import { listChangeShelf, listPaths } from '@/core/outbox/listChangeShelf'
import type { ListChange } from '@/core/records'
import { changeList, waitingChanges } from '@/core/services/listChanges'
import { withListChange } from '@/core/services/ownLists'
import { lastUserId } from '@/core/session/storedSession'
import { readItem, writeItem } from '@/core/storage'
import { type AiSession, readSessions } from './aiSession'

const messagesPath = (id: string): string => apiPath`/v1/tovik-agent/sessions/${id}/messages`

const again = { mayRepeat: true }

/** Sessions with words that the service may lack. */
export const unsentSessions = (): string[] => readItem('quorvane_ai_unsent_sessions')

function markSent(id: string, isSent: boolean): void {
  if (!lastUserId()) return // signed out meanwhile: nothing of theirs stays here
  const others = unsentSessions().filter((entry) => entry !== id)
  if (others.length === unsentSessions().length && isSent) return
  writeItem('quorvane_ai_unsent_sessions', isSent ? others : [...others, id])
}

/** Sessions with messages that are about to be sent. */
const awaitingMessages = new Set<string>()
/** A question and a quick answer go out together. */
const messagesDelay = 600

/** A lost session, too many requests, a conversation that is too long: these refusals don't mean that the words may go. */
const passing = new Set([401, 413, 429])
const isSettled = (status: number): boolean => isSuccess(status) || (isRefusal(status) && !passing.has(status))

/** One request at a time for the words of each session. Nothing else waits for them: they are joined with every list that comes. */
const inTurnOf = <T>(id: string, send: () => Promise<T>): Promise<T> => inTurn(`assistant_${id}`, send)

/** Lies over every list until the service has taken it. */
const change = (method: ListChange['method'], recordId: string, fields: Partial<AiSession> = {}) =>
  changeList({ list: 'sessions', method, recordId, fields })

/** The list holds all that was ever said: a slow line needs its time for that. */
const listPatience = 60_000
/** Whoever asks before its turn gets the same list. */
let asked: Promise<AiSession[] | undefined> | undefined

/** The assistant's sessions at the service. Whoever calls has changed them here already; a failed request is silent. */
export const aiSessionService = {
  /** Never asked while a change is on its way: the answer would not know of it yet. Nothing when no list comes. */
  getSessions(): Promise<AiSession[] | undefined> {
    asked ??= inTurn(listChangeShelf('sessions').name, async () => {
      asked = undefined
      const { status, body } = await request('GET', listPaths.sessions, undefined, { signal: AbortSignal.timeout(listPatience) })
      if (isSuccess(status) && Array.isArray(body)) return waitingChanges('sessions').reduce(withListChange, readSessions(body))
    })
    return asked
  },

  createSession: ({ isPinned, ...session }: AiSession) => change('POST', session.id, session),

  updateSessionTitle: (id: string, title: string) => change('PATCH', id, { title }),

  togglePinSession: (id: string, isPinned: boolean) => change('PATCH', id, { isPinned }),

  deleteSession(id: string) {
    markSent(id, true)
    return change('DELETE', id)
  },

  /**
   * Sends the messages that the session has when its turn comes; changes made until then need no request of their own. The
   * mark is set before: whatever happens to this page, the words are sent with its next start. `onAnswer` gets nothing when the
   * session has been deleted since.
   */
  async updateSessionMessages(id: string, find: () => AiSession | undefined, onAnswer: (session?: AiSession) => void): Promise<void> {
    if (awaitingMessages.has(id)) return
    awaitingMessages.add(id)
    markSent(id, false)
    await new Promise((resolve) => setTimeout(resolve, messagesDelay))
    await inTurnOf(id, async () => {
      awaitingMessages.delete(id)
      const session = find()
      if (!session) return
      const { messages, title, clearedIds } = session
      const { status, body } = await request('PUT', messagesPath(id), { messages, title, clearedIds }, again)
      if (isSettled(status) && !awaitingMessages.has(id)) markSent(id, true)
      const [answer] = isSuccess(status) ? readSessions([body]) : []
      if (answer?.id === id || status === 410) onAnswer(answer)
    })
  },

  clearSessionMessages: (id: string) => inTurnOf(id, () => request('DELETE', messagesPath(id), undefined, again)),
}
