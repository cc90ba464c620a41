import { type Answer, apiPath, isRefusal, isSuccess, request } from '@/core/http'
import { joinTalks } from '@/core/joinTalks'
import { inTurn } from '@/core/outbox/inTurn'
import { listChangeShelf, listPaths } from '@/core/outbox/listChangeShelf'
import { unsentRecords } from '@/core/outbox/unsentRecords'
import type { ListChange } from '@/core/records'
import { changeList, waitingChanges } from '@/core/services/listChanges'
import { withListChange } from '@/core/services/ownLists'
import { lastUserId } from '@/core/session/storedSession'
import { type AiSession, readSessions } from './aiSession'

const messagesPath = (id: string): string => apiPath`/v1/tovik-agent/sessions/${id}/messages`

const again = { mayRepeat: true }

const waiting = unsentRecords('quorvane_unsent_talks')

/** Sessions with words that the service may lack. Their author finds them here also after their own session has ended. */
export const unsentSessions = (): AiSession[] => readSessions(waiting.read().filter(({ authorId }) => authorId === lastUserId()))

/** Whatever happens to this page, these words are sent with its next start. Another one may have written in the same session. */
export function keepUnsent(session: AiSession): void {
  const authorId = lastUserId()
  if (!authorId) return // signed out meanwhile: nothing of theirs stays here
  const earlier = unsentSessions().find(({ id }) => id === session.id) ?? session
  const words = { ...session, ...joinTalks(earlier, session), delivery: 'waiting' as const, authorId }
  waiting.write((list) => [...list.filter(({ id }) => id !== session.id), words])
}

/** Sessions with messages that are about to be sent. */
const awaitingMessages = new Set<string>()
/** A question and a quick answer go out together. */
const messagesDelay = 600

/** A lost session, too many requests, a conversation that is too long: these refusals don't mean that the words may go. */
const passing = new Set([401, 413, 429])
const isSettled = (status: number): boolean => isSuccess(status) || (isRefusal(status) && !passing.has(status))

/**
 * One request at a time for the words of each session. Nothing else waits for them: they are joined with every list that comes.
 * What is written meanwhile still waits afterwards.
 */
const sendWords = (sessionId: string, send: () => Promise<Answer | undefined>): Promise<void> =>
  inTurn(`assistant_${sessionId}`, async () => {
    const sent = waiting.read().find(({ id }) => id === sessionId)
    const answer = await send()
    if (answer && isSettled(answer.status)) waiting.write((list) => list.filter((session) => session !== sent))
  })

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
    waiting.write((list) => list.filter((session) => session.id !== id))
    return change('DELETE', id)
  },

  /**
   * Sends the messages that the session has when its turn comes; changes made until then need no request of their own.
   * `onAnswer` gets nothing when the session has been deleted since.
   */
  async updateSessionMessages(id: string, find: () => AiSession | undefined, onAnswer: (session?: AiSession) => void): Promise<void> {
    if (awaitingMessages.has(id)) return
    awaitingMessages.add(id)
    await new Promise((resolve) => setTimeout(resolve, messagesDelay))
    await sendWords(id, async () => {
      awaitingMessages.delete(id)
      const session = find()
      if (!session) return
      const { messages, title, clearedIds } = session
      const answer = await request('PUT', messagesPath(id), { messages, title, clearedIds }, again)
      const [now] = isSuccess(answer.status) ? readSessions([answer.body]) : []
      if (now?.id === id || answer.status === 410) onAnswer(now)
      return answer
    })
  },

  clearSessionMessages: (id: string) => sendWords(id, () => request('DELETE', messagesPath(id), undefined, again)),
}
