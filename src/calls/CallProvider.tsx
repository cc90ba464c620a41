import { type ReactNode, useEffect, useEffectEvent } from 'react'
import { listen } from '@/core/windowEvents'
import { loadLater } from '@/ui/loadLater'
import { Pane } from '@/ui/page/Pane'
import { ActivityInStep } from './activity/ActivityInStep'
import { CallAudio } from './CallAudio'
import { LaunchesFromChat } from './LaunchesFromChat'
import { useCallSounds } from './sounds/useCallSounds'
import { CallContext } from './useCall'
import { useCallState } from './useCallState'
import { useReturnCall } from './useReturnCall'

const FloatingCallWindow = loadLater(async () => (await import('./floating/FloatingCallWindow')).default)

/** Keeps the call above the views: whatever they show, it goes on. */
export function CallProvider({ children }: { children: ReactNode }) {
  const call = useCallState()
  const { session, isCallPiP } = call
  useCallSounds(session)
  const onAsked = useEffectEvent(useReturnCall(call.startCall))
  useEffect(() => listen('quorvane_start_call', (past) => onAsked(past)), [])
  return (
    <CallContext value={call}>
      {children}
      <LaunchesFromChat />
      {session && <CallAudio session={session} />}
      {session && <ActivityInStep key={session.channelId} channelId={session.channelId} />}
      {session && isCallPiP && (
        <Pane name="floating call" renderFailure={() => null}>
          <FloatingCallWindow session={session} />
        </Pane>
      )}
    </CallContext>
  )
}
