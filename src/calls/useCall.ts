import { createContext, useContext } from 'react'

/** This person's call, and how many people are in those of others. */
export type Call = {
  activeCallChannelId: string | null
  /** The call floats over whatever is on screen. */
  isCallPiP: boolean
  setIsCallPiP(isPiP: boolean): void
  /** Channel id -> people in its call. */
  activeCallCounts: Record<string, number>
  /** The one way into a call; the running one ends. It leads nowhere: the call floats until its channel is open. */
  startCall(channelId: string, options?: { video?: boolean }): void
  /** The one way out, with all that runs in the call. */
  leaveCall(): void
}

export const CallContext = createContext<Call>({
  activeCallChannelId: null,
  isCallPiP: false,
  setIsCallPiP: () => {},
  activeCallCounts: {},
  startCall: () => {},
  leaveCall: () => {},
})

export const useCall = (): Call => useContext(CallContext)
