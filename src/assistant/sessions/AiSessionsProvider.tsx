import type { ReactNode } from 'react'
import { useAiSessions } from './useAiSessions'
import { AiSessionsContext } from './useAiSessionsContext'

/** Shares one list of sessions between the assistant's view and its sidebar. */
export function AiSessionsProvider({ userId, children }: { userId?: string; children: ReactNode }) {
  return <AiSessionsContext value={useAiSessions(userId)}>{children}</AiSessionsContext>
}
