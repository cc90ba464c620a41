import { useEffect, useState, useSyncExternalStore } from 'react'
import { listen } from '@/core/windowEvents'
import { createSessionStore } from './createSessionStore'

export function useAiSessions() {
  const [store] = useState(createSessionStore)
  const { sessions, activeSessionId } = useSyncExternalStore(store.subscribe, store.getState)

  useEffect(() => {
    void store.load()
    return listen('quorvane_logout', store.forget)
  }, [store])

  return {
    sessions,
    activeSessionId,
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
