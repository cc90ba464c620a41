import { draftAt } from '@/core/drafts'
import { storedToken } from '@/core/http'
import { makeId } from '@/core/ids'
import { joinTalks } from '@/core/joinTalks'
import { promptFailure } from '../command-center/promptFailure'
import { type AiSession, type MessagesUpdate, makeSession, withMessages, withoutMessages } from './aiSession'
import { aiSessionService, keepUnsent, unsentSessions } from './aiSessionService'
import {
  changeLocalAiSessions,
  forgetUnwritten,
  loadLocalAiSessions,
  readActiveAiSessionId,
  type SessionsChange,
  saveLocalAiSessions,
  storeActiveAiSessionId,
  writeLocalAiSessions,
} from './localAiSessions'

/** `isHere` is false until the service has answered: with no session yet, that says nothing. */
type State = { sessions: AiSession[]; activeSessionId: string | null; isHere: boolean }

const changeOne =
  (id: string, change: (session: AiSession) => AiSession): SessionsChange =>
  (sessions) =>
    sessions.map((session) => (session.id === id ? change(session) : session))

function initialState(): State {
  const sessions = loadLocalAiSessions()
  const stored = readActiveAiSessionId()
  const isKnown = sessions.some(({ id }) => id === stored)
  return { sessions, activeSessionId: isKnown ? stored : (sessions[0]?.id ?? null), isHere: false }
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

  /**
   * With all words that are here: another page, which may be closed by now, has written in the list that this device keeps.
   * What the given list lacks stays only while words in it are yet to be sent.
   */
  function complete(list: AiSession[]): AiSession[] {
    const unsent = unsentSessions()
    const here = [...unsent, ...loadLocalAiSessions(), ...state.sessions]
    const others = unsent.filter(({ id }) => !list.some((session) => session.id === id))
    return [...others, ...list].map((session) => {
      const copies = here.filter(({ id }) => id === session.id)
      return { ...session, ...copies.reduce<Pick<AiSession, 'messages' | 'clearedIds'>>(joinTalks, session) }
    })
  }

  /** Messages that the service has taken. */
  const taken = new Set<string>()
  function noteTaken(list: AiSession[]): void {
    for (const { id } of list.flatMap(({ messages }) => messages)) taken.add(id)
  }

  /** The answer also holds what another page has written there. */
  const sendMessages = (id: string) =>
    aiSessionService.updateSessionMessages(
      id,
      () => complete(state.sessions).find((session) => session.id === id),
      (answer) => {
        if (!answer) return giveBack(id)
        noteTaken([answer])
        change(changeOne(id, (session) => ({ ...session, ...joinTalks(answer, session) })))
      },
    )

  /** Somebody has deleted the conversation elsewhere, without knowing of questions that were still on their way there. */
  function giveBack(id: string): void {
    const { messages = [] } = complete(state.sessions).find((session) => session.id === id) ?? {} // another tab may have asked
    const isKnown = messages.some((message) => taken.has(message.id)) // after a new start nobody knows which of them were
    const questions = messages.filter((message) => message.role === 'user' && !taken.has(message.id)).slice(isKnown ? 0 : -1)
    drop(id)
    if (questions.length === 0) return
    draftAt('', 'prompt').write((begun) => [...questions.map(({ content }) => content), begun].filter(Boolean).join('\n\n'))
    promptFailure.write('Percakapan itu sudah dihapus di tempat lain. Pertanyaan Anda ada lagi di sini.')
  }

  function setActiveSessionId(id: string | null): void {
    storeActiveAiSessionId(id)
    show({ activeSessionId: id })
  }

  function drop(id: string): void {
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
      if (!session) return show({ sessions: [], activeSessionId: null, isHere: true })
      show({ sessions: complete(loadLocalAiSessions()) })
      const answer = await aiSessionService.getSessions()
      if (!answer || storedToken() !== session) return // whoever is here now has conversations of their own
      noteTaken(answer)
      const sessions = complete(answer)
      show({ sessions, isHere: true })
      saveLocalAiSessions(sessions)
      if (sessions.length === 0) show({ activeSessionId: null })
      else if (!sessions.some(({ id }) => id === readActiveAiSessionId())) setActiveSessionId(sessions[0]?.id ?? null)
      const wordsAt = (id: string) => answer.find((one) => one.id === id)?.messages.length
      const isUnsent = (id: string) => unsentSessions().some((session) => session.id === id)
      for (const { id, messages } of sessions) if (isUnsent(id) || wordsAt(id) !== messages.length) void sendMessages(id)
    },

    sendUnsent(): void {
      for (const { id } of unsentSessions()) void sendMessages(id)
    },

    forget(): void {
      forgetUnwritten()
      promptFailure.write(null)
      show({ sessions: [], activeSessionId: null, isHere: false })
    },

    setActiveSessionId,

    async handleCreateNewSession(title?: string): Promise<AiSession> {
      const session = makeSession(makeId('tovik_sess'), title)
      change((sessions) => [session, ...sessions.filter(({ id }) => id !== session.id)]) // another page may have stored it first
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
      writeLocalAiSessions()
      await aiSessionService.updateSessionTitle(id, name)
    },

    async handleUpdateSessionMessages(id: string, update: MessagesUpdate): Promise<void> {
      const session = find(id) ?? unsentSessions().find((unsent) => unsent.id === id) // its own has ended: the answer waits for its author
      if (!session) return // deleted while Tovik answered
      const messagesOf = ({ messages }: AiSession) => (typeof update === 'function' ? update(messages) : update)
      const updatedAt = new Date().toISOString()
      const make = (newest: AiSession) => withMessages(newest, messagesOf(newest), updatedAt)
      const changed = make(session)
      keepUnsent(changed)
      change(changeOne(id, make))
      if (changed.title !== session.title) void aiSessionService.updateSessionTitle(id, changed.title) // its first question names it
      await sendMessages(id)
    },

    async handleClearSessionMessages(id: string): Promise<void> {
      const session = find(id)
      if (!session) return
      keepUnsent(withoutMessages(session))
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
