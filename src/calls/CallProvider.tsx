import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { listen } from '@/core/windowEvents'
import { CallAudio } from './CallAudio'
import { CallContext } from './useCall'
import { useCallState } from './useCallState'
import { useReturnCall } from './useReturnCall'

/** Keeps the call above the views: whatever they show, it goes on. */
export function CallProvider({ children }: { children: ReactNode }) {
  const call = useCallState()
  const onAsked = useEffectEvent(useReturnCall(call.startCall))
  useEffect(() => listen('quorvane_start_call', (past) => onAsked(past)), [])
  return (
    <CallContext value={call}>
      {children}
      {call.session && <CallAudio session={call.session} />}
    </CallContext>
  )
}
