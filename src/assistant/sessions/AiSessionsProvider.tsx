import type { ReactNode } from 'react'
import { useAiSessions } from './useAiSessions'
import { AiSessionsContext } from './useAiSessionsContext'

/** Shares one list of sessions between the assistant's view and its sidebar. */
export function AiSessionsProvider({ children }: { children: ReactNode }) {
  return <AiSessionsContext value={useAiSessions()}>{children}</AiSessionsContext>
}
