/*
 * Holds the state of the call and hands it to the views below through `CallContext`. What belongs
 * to a running call is mounted beside `children`, so a change of view doesn't unmount it. The
 * parts are loaded separately, each under its own boundary, so that one still loading doesn't hide
 * the views or the others. Most depend on `session` and go when it ends; the floating window also
 * needs `isCallPiP` and no row for the call.
 */
import { type ReactNode, Suspense, useEffect, useEffectEvent } from 'react'
import { useWhereabouts } from '@/core/whereabouts'
import { listen } from '@/core/windowEvents'
import { loadLater } from '@/ui/loadLater'
import { Pane } from '@/ui/page/Pane'
import { useWanted } from '@/ui/useWanted'
import { useCallHasRow } from './floating/useCallHasRow'
import { watchOwnSwitches } from './sounds/watchOwnSwitches'
import { CallContext } from './useCall'
import { useCallState } from './useCallState'
import { useReturnCall } from './useReturnCall'

const ActivityInStep = loadLater(async () => (await import('./activity/ActivityInStep')).ActivityInStep)
const CallAudio = loadLater(async () => (await import('./CallAudio')).CallAudio)
const CallKeybinds = loadLater(async () => (await import('./keybinds/CallKeybinds')).CallKeybinds)
const StartsFromElsewhere = loadLater(async () => (await import('./StartsFromElsewhere')).StartsFromElsewhere)
const FloatingCallWindow = loadLater(async () => (await import('./floating/FloatingCallWindow')).default)

/** Keeps the call above the views: whatever they show, it goes on. */
export function CallProvider({ children }: { children: ReactNode }) {
  const call = useCallState()
  const { session, isCallPiP } = call
  const { activeChannelId } = useWhereabouts()
  const hasBeenInChannel = useWanted(activeChannelId !== '')
  const hasRow = useCallHasRow()
  // Passed as the effect itself, so whatever it returns serves as the cleanup.
  useEffect(watchOwnSwitches, [])
  // The listener is added once, yet each event reaches the handler of the latest render, with its
  // current `startCall`.
  const onAsked = useEffectEvent(useReturnCall(call.startCall))
  useEffect(() => listen('quorvane_start_call', (past) => onAsked(past)), [])
  return (
    <CallContext value={call}>
      {children}
      <Suspense>{hasBeenInChannel && <StartsFromElsewhere />}</Suspense>
      <Suspense>{session && <CallAudio session={session} />}</Suspense>
      <Suspense>{session?.hasMicrophone && <CallKeybinds key={session.startedAt} session={session} />}</Suspense>
      <Suspense>
        {session && (
          <ActivityInStep
            key={session.channelId}
            channelId={session.channelId}
            onOver={session.hasMicrophone ? undefined : call.leaveCall}
          />
        )}
      </Suspense>
      {session && isCallPiP && !hasRow && (
        <Pane name="floating call" renderFailure={() => null}>
          <FloatingCallWindow session={session} />
        </Pane>
      )}
    </CallContext>
  )
}
