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

function initialState(): State {
  const sessions = loadLocalAiSessions()
  const stored = readActiveAiSessionId()
  const isKnown = sessions.some(({ id }) => id === stored)
  return { sessions, activeSessionId: isKnown ? stored : (sessions[0]?.id ?? null) }
}

/** The service's list, with what has changed here since it was asked, and what it has never heard of, as it stands here. */
function mergeAnswer(answer: AiSession[], before: AiSession[], now: AiSession[]): AiSession[] {
  const unsent = new Set(unsentSessions())
  const ours = new Map(now.filter((session) => unsent.has(session.id) || !before.includes(session)).map((session) => [session.id, session]))
  const deleted = new Set(before.map(({ id }) => id).filter((id) => !now.some((session) => session.id === id)))
  // What another page has written, which may be closed by now, stands only in the list that this device keeps.
  for (const kept of loadLocalAiSessions().filter(({ id }) => unsent.has(id))) {
    const own = ours.get(kept.id)
    ours.set(kept.id, own ? withTalk(own, kept) : kept)
  }
  const theirs = new Set(answer.map(({ id }) => id))
  return [
    ...[...ours.values()].filter(({ id }) => !theirs.has(id)),
    ...answer
      .filter(({ id }) => !deleted.has(id))
      .map((session) => {
        const own = ours.get(session.id)
        return own ? withTalk(own, session) : session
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

  const find = (id: string) => state.sessions.find((session) => session.id === id)

  /** The answer also holds what another page has written there. */
  const sendMessages = (id: string) =>
    aiSessionService.updateSessionMessages(
      id,
      () => find(id),
      (answer) => change(changeOne(id, (session) => withTalk(session, answer))),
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
      const answer = await aiSessionService.getSessions()
      if (!answer || storedToken() !== session) return // whoever is here now has conversations of their own
      const sessions = mergeAnswer(answer, before, state.sessions)
      show({ sessions })
      saveLocalAiSessions(sessions)
      if (sessions.length === 0) show({ activeSessionId: null })
      else if (!sessions.some(({ id }) => id === readActiveAiSessionId())) setActiveSessionId(sessions[0]?.id ?? null)
      for (const { id } of sessions) if (unsentSessions().includes(id)) void sendAgain(id)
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
      change((sessions) => sessions.filter((session) => session.id !== id))
      if (state.activeSessionId === id) setActiveSessionId(state.sessions[0]?.id ?? null)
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
