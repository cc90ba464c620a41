import { createContext, useContext } from 'react'
import type { AiSessions } from './useAiSessions'

export const AiSessionsContext = createContext<AiSessions | undefined>(undefined)

/** Nothing outside the provider: the views can also be given their sessions as props. */
export const useAiSessionsContext = (): AiSessions | undefined => useContext(AiSessionsContext)
