import { type Answer, apiPath, isRefusal, isSuccess, request } from '@/core/http'
import { makeId } from '@/core/ids'
import { inTurn } from '@/core/outbox/inTurn'
import { listChangeShelf, listPaths } from '@/core/outbox/listChangeShelf'
import { sendWaiting, shelve } from '@/core/outbox/outbox'
import { waitingChanges } from '@/core/services/listChanges'
import { lastUserId } from '@/core/session/storedSession'
import { readItem, writeItem } from '@/core/storage'
import { type AiSession, readSessions } from './aiSession'

const path = listPaths.sessions
const sessionPath = (id: string): string => apiPath`/v1/tovik-agent/sessions/${id}`
const messagesPath = (id: string): string => apiPath`/v1/tovik-agent/sessions/${id}/messages`

export const unsentSessions = (): string[] => readItem('quorvane_ai_unsent_sessions')

/** The service's list replaces the one kept here, so what it has never heard of must be remembered until it has. */
function markSent(id: string, isSent: boolean): void {
  if (!lastUserId()) return // signed out meanwhile: nothing of theirs stays here
  const others = unsentSessions().filter((entry) => entry !== id)
  if (others.length === unsentSessions().length && isSent) return
  writeItem('quorvane_ai_unsent_sessions', isSent ? others : [...others, id])
}

const deletions = listChangeShelf('sessions')

/** Sessions with a change that the service hasn't answered yet, once for each. */
const underway: string[] = []

/** One request at a time for each session: the service ends with what was done last. */
async function inTurnOf<T>(id: string, send: () => Promise<T>): Promise<T> {
  underway.push(id)
  const answer = await inTurn(`assistant_${id}`, send)
  underway.splice(underway.indexOf(id), 1)
  return answer
}

type Find = () => AiSession | undefined

/** Sessions with messages that are about to be sent. */
const awaitingMessages = new Set<string>()
/** A question and a quick answer go out together. */
const messagesDelay = 600

/** A lost session, too many requests, a conversation that is too long: these refusals don't mean that the words may go. */
const passing = new Set([401, 413, 429])
const isSettled = (status: number): boolean => isSuccess(status) || (isRefusal(status) && !passing.has(status))
/** Somebody has deleted the conversation, in another tab or on another device: no word in it goes out any more. */
const isDeleted = (status: number): boolean => status === 410

/**
 * A change without an answer goes out again with the messages. Only the answer to these tells that nothing is left to send:
 * a new name may have arrived where earlier words have not.
 */
async function sendChange(
  id: string,
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE',
  address: string,
  body?: Partial<AiSession>,
): Promise<Answer> {
  const answer = await request(method, address, body, { mayRepeat: true })
  const { status } = answer
  if (body?.messages || !isSettled(status)) markSent(id, isDeleted(status) || (isSettled(status) && !awaitingMessages.has(id)))
  return answer
}

/** The assistant's sessions at the service. Whoever calls has changed them here already; a failed request is silent. */
export const aiSessionService = {
  /** A list that is asked for now may not know what was done in them. */
  unanswered: (): string[] => [...unsentSessions(), ...underway],

  /** Nothing when the service doesn't answer with a list. */
  async getSessions(): Promise<AiSession[] | undefined> {
    const deleted = waitingChanges('sessions').map(({ recordId }) => recordId)
    const { status, body } = await request('GET', path)
    return isSuccess(status) && Array.isArray(body) ? readSessions(body).filter(({ id }) => !deleted.includes(id)) : undefined
  },

  createSession: ({ id, title, createdAt, updatedAt, messages }: AiSession) =>
    inTurnOf(id, () => sendChange(id, 'POST', path, { id, title, createdAt, updatedAt, messages })),

  updateSessionTitle: (id: string, title: string) => inTurnOf(id, () => sendChange(id, 'PATCH', sessionPath(id), { title })),

  togglePinSession: (id: string, isPinned: boolean) => inTurnOf(id, () => sendChange(id, 'PATCH', sessionPath(id), { isPinned })),

  /**
   * Sends the messages that the session has when its turn comes; changes made until then need no request of their own. The
   * mark is set before: whatever happens to this page, the words are sent with its next start. `onAnswer` gets nothing when the
   * session has been deleted since.
   */
  async updateSessionMessages(id: string, find: Find, onAnswer: (session?: AiSession) => void): Promise<void> {
    if (awaitingMessages.has(id)) return
    awaitingMessages.add(id)
    markSent(id, false)
    await new Promise((resolve) => setTimeout(resolve, messagesDelay))
    await inTurnOf(id, async () => {
      awaitingMessages.delete(id)
      const session = find()
      if (!session) return
      const { messages, title, clearedIds } = session
      const { status, body } = await sendChange(id, 'PUT', messagesPath(id), { messages, title, clearedIds })
      const [answer] = isSuccess(status) ? readSessions([body]) : []
      if (answer?.id === id || isDeleted(status)) onAnswer(answer)
    })
  },

  clearSessionMessages: (id: string) => inTurnOf(id, () => sendChange(id, 'DELETE', messagesPath(id))),

  /** Kept until the service has heard of it, which it does after what is still on its way. */
  async deleteSession(id: string): Promise<void> {
    shelve(deletions, { id: makeId('change'), list: 'sessions', recordId: id, method: 'DELETE', fields: {} })
    await inTurnOf(id, () => {
      markSent(id, true)
      return sendWaiting(deletions)
    })
  },
}
