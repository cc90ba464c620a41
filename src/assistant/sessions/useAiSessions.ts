import { useEffect, useState, useSyncExternalStore } from 'react'
import { useReturns } from '@/core/useReturns'
import { listen } from '@/core/windowEvents'
import { createSessionStore } from './createSessionStore'

/** `userId` changes when somebody signs in on the open page: their conversations are read then. */
export function useAiSessions(userId?: string) {
  const [store] = useState(createSessionStore)
  const returns = useReturns()
  const { sessions, activeSessionId, isHere } = useSyncExternalStore(store.subscribe, store.getState)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the service answers whoever is signed in; other pages may have written since.
  useEffect(() => {
    void store.load()
  }, [store, userId, returns])

  useEffect(() => listen('quorvane_logout', store.forget), [store])
  useEffect(() => listen('quorvane_outbox_sends', store.sendUnsent), [store])

  return {
    sessions,
    activeSessionId,
    isHere,
    setActiveSessionId: store.setActiveSessionId,
    handleCreateNewSession: store.handleCreateNewSession,
    handleRenameSession: store.handleRenameSession,
    handleUpdateSessionMessages: store.handleUpdateSessionMessages,
    handleClearSessionMessages: store.handleClearSessionMessages,
    handleDeleteSession: store.handleDeleteSession,
    handleTogglePinSession: store.handleTogglePinSession,
  }
}

export type AiSessions = ReturnType<typeof useAiSessions>
