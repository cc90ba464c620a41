import { createContext, useContext } from 'react'
import type { CallEnd, CallSession } from './session/createCallSession'
import type { CallElsewhere } from './session/holdCall'

type StartOptions = {
  /** Turns the camera on too. */
  video?: boolean
  /** This person has just begun the stage there, and speaks at once. Whoever else comes to one is silent until they speak up. */
  hasBegunStage?: boolean
  /** An activity has just been chosen for it. */
  hasActivity?: boolean
}

/** This person's call, and how many people are in those of others. */
export type Call = {
  session: CallSession | null
  activeCallChannelId: string | null
  /** The call floats over whatever is on screen. */
  isCallPiP: boolean
  /** The latest call, when it ended by itself; `continuedIn`: where this person talks now, in another tab. */
  brokenCall: { channelId: string; end: CallEnd; continuedIn?: CallElsewhere | undefined } | null
  forgetBrokenCall(): void
  /** Channel id -> people in its call. */
  activeCallCounts: Record<string, number>
  /** The one way into a call; the running one ends once this one has let them in. It leads nowhere: the call floats until its channel is open. */
  startCall(channelId: string, options?: StartOptions): void
  /** The one way out, with all that runs in the call. */
  leaveCall(): void
  minimiseCall(): void
  /** Opens the channel of the call, and the call in it. */
  returnToCall(): void
}

const nothing = () => {}

export const CallContext = createContext<Call>({
  session: null,
  activeCallChannelId: null,
  isCallPiP: false,
  brokenCall: null,
  forgetBrokenCall: nothing,
  activeCallCounts: {},
  startCall: nothing,
  leaveCall: nothing,
  minimiseCall: nothing,
  returnToCall: nothing,
})

export const useCall = (): Call => useContext(CallContext)
