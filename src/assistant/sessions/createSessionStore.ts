import { storedToken } from '@/core/http'
import { makeId } from '@/core/ids'
import { type AiSession, type MessagesUpdate, makeSession, withMessages, withoutMessages, withTalk } from './aiSession'
import { aiSessionService, unsentSessions } from './aiSessionService'
import {
  changeLocalAiSessions,
  forgetUnwritten,
  loadLocalAiSessions,
  readActiveAiSessionId,
  type SessionsChange,
  saveLocalAiSessions,
  storeActiveAiSessionId,
} from './localAiSessions'

type State = { sessions: AiSession[]; activeSessionId: string | null }

const changeOne =
  (id: string, change: (session: AiSession) => AiSession): SessionsChange =>
  (sessions) =>
    sessions.map((session) => (session.id === id ? change(session) : session))

const ids = (sessions: AiSession[]): string[] => sessions.map(({ id }) => id)

function initialState(): State {
  const sessions = loadLocalAiSessions()
  const stored = readActiveAiSessionId()
  const isKnown = sessions.some(({ id }) => id === stored)
  return { sessions, activeSessionId: isKnown ? stored : (sessions[0]?.id ?? null) }
}

/** With what another page has written there, which may be closed by now: it stands only in the list that this device keeps. */
function withKept(session: AiSession, list = loadLocalAiSessions()): AiSession {
  const kept = list.find(({ id }) => id === session.id)
  return kept ? withTalk(session, kept) : session
}

/**
 * The service's list, with all words that stand here, and what it has never heard of. What has changed here since it was asked,
 * or was `unanswered` then or is now, keeps its name, too.
 */
function mergeAnswer(answer: AiSession[], before: AiSession[], now: AiSession[], unanswered: string[]): AiSession[] {
  const kept = loadLocalAiSessions()
  const here = new Map([...kept, ...now.map((session) => withKept(session, kept))].map((session) => [session.id, session]))
  const changed = new Set([...unanswered, ...unsentSessions(), ...ids(now.filter((session) => !before.includes(session)))])
  const deleted = new Set(ids(before).filter((id) => !ids(now).includes(id)))
  const theirs = new Set(ids(answer))
  return [
    ...[...here.values()].filter(({ id }) => changed.has(id) && !theirs.has(id)),
    ...answer
      .filter(({ id }) => !deleted.has(id))
      .map((session) => {
        const own = here.get(session.id) ?? session
        return changed.has(session.id) ? withTalk(own, session) : withTalk(session, own)
      }),
  ]
}

/**
 * The sessions of this window. Every change starts from the newest list and shows at once; this device keeps it and the
 * service hears of it afterwards.
 */
export function createSessionStore() {
  let state = initialState()
  const listeners = new Set<() => void>()

  function show(next: Partial<State>): void {
    state = { ...state, ...next }
    for (const listener of listeners) listener()
  }

  /** Another window may have stored sessions too: the same change is made to each list. */
  function change(make: SessionsChange): void {
    show({ sessions: make(state.sessions) })
    changeLocalAiSessions(make)
  }

  /** A list that was asked for before they were deleted may hold them. */
  const dropped = new Set<string>()

  const find = (id: string) => state.sessions.find((session) => session.id === id)

  /** The answer also holds what another page has written there. */
  const sendMessages = (id: string) =>
    aiSessionService.updateSessionMessages(
      id,
      () => {
        const session = find(id)
        return session && withKept(session)
      },
      (answer) => (answer ? change(changeOne(id, (session) => withTalk(session, answer))) : drop(id)),
    )

  /** A session that the service doesn't know is made by its messages. */
  async function sendAgain(id: string): Promise<void> {
    await sendMessages(id)
    const session = find(id)
    if (session) await aiSessionService.togglePinSession(id, session.isPinned)
  }

  function setActiveSessionId(id: string | null): void {
    storeActiveAiSessionId(id)
    show({ activeSessionId: id })
  }

  function drop(id: string): void {
    dropped.add(id)
    change((sessions) => sessions.filter((session) => session.id !== id))
    if (state.activeSessionId === id) setActiveSessionId(state.sessions[0]?.id ?? null)
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },

    async load(): Promise<void> {
      const session = storedToken()
      if (!session) return show({ sessions: [], activeSessionId: null })
      if (state.sessions.length === 0) show({ sessions: loadLocalAiSessions() }) // somebody may have signed in again
      const before = state.sessions
      const unanswered = aiSessionService.unanswered()
      const answer = await aiSessionService.getSessions()
      if (!answer || storedToken() !== session) return // whoever is here now has conversations of their own
      const known = answer.filter(({ id }) => !dropped.has(id))
      const sessions = mergeAnswer(known, before, state.sessions, unanswered)
      show({ sessions })
      saveLocalAiSessions(sessions)
      if (sessions.length === 0) show({ activeSessionId: null })
      else if (!sessions.some(({ id }) => id === readActiveAiSessionId())) setActiveSessionId(sessions[0]?.id ?? null)
      const isMissed = ({ id, messages }: AiSession) => answer.some((one) => one.id === id && one.messages.length < messages.length)
      for (const one of sessions) if (unsentSessions().includes(one.id) || isMissed(one)) void sendAgain(one.id)
    },

    forget(): void {
      forgetUnwritten()
      show({ sessions: [], activeSessionId: null })
    },

    setActiveSessionId,

    async handleCreateNewSession(title?: string): Promise<AiSession> {
      const session = makeSession(makeId('tovik_sess'), title)
      change((sessions) => [session, ...sessions])
      setActiveSessionId(session.id)
      void aiSessionService.createSession(session)
      return session
    },

    async handleRenameSession(id: string, title: string): Promise<void> {
      const session = find(id)
      const name = title.trim()
      if (!session || !name) return
      const updatedAt = new Date().toISOString()
      change(changeOne(id, (newest) => ({ ...newest, title: name, updatedAt })))
      await aiSessionService.updateSessionTitle(id, name)
    },

    async handleUpdateSessionMessages(id: string, update: MessagesUpdate): Promise<void> {
      if (!find(id) && storedToken()) return // deleted while Tovik answered; after an ended session the answer waits for its author
      const messagesOf = ({ messages }: AiSession) => (typeof update === 'function' ? update(messages) : update)
      const updatedAt = new Date().toISOString()
      change(changeOne(id, (session) => withMessages(session, messagesOf(session), updatedAt)))
      await sendMessages(id)
    },

    async handleClearSessionMessages(id: string): Promise<void> {
      if (!find(id)) return
      change(changeOne(id, withoutMessages))
      await aiSessionService.clearSessionMessages(id)
    },

    async handleDeleteSession(id: string): Promise<void> {
      drop(id)
      await aiSessionService.deleteSession(id)
    },

    async handleTogglePinSession(id: string): Promise<void> {
      const session = find(id)
      if (!session) return
      const isPinned = !session.isPinned
      change(changeOne(id, (newest) => ({ ...newest, isPinned })))
      await aiSessionService.togglePinSession(id, isPinned)
    },
  }
}
