import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { clearActivitySnapshot } from '@/activities/activitySnapshots'
import { useActivity } from '@/activities/useActivity'
import { colonyOf, isColonyChannel } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import type { JoinAnswer } from '@/core/socketEvents'
import { useSame } from '@/core/useSame'
import { useSteady } from '@/core/useSteady'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import { loadSoon } from '@/ui/loadSoon'
import { latest } from '@/ui/noteTyping'
import type { CallEnd, CallSession } from './session/createCallSession'
import { restoreMicrophone, speakUp } from './session/ownSound'
import { useActiveCallCounts } from './useActiveCallCounts'
import type { Call } from './useCall'
import { useMediaRights } from './useMediaRights'

const talkingPlaces = ['voice', 'stage']

let callCode: (typeof import('./session/createCallSession') & typeof import('./logCall')) | undefined
const loadCalls = loadSoon(async () => {
  const parts = await Promise.all([import('./session/createCallSession'), import('./logCall')])
  callCode = { ...parts[0], ...parts[1] }
})
type Press = Parameters<Call['startCall']>

export function useCallState(): Call {
  const socket = useSocket()
  const whereabouts = useWhereabouts()
  const { currentUser, channels, activeChannel, isOnlyShown, openChannel } = whereabouts
  const { isActivityOpen, keepActivityIn, closeActivity } = useActivity()
  const rightsIn = useMediaRights()
  const running = useRef<CallSession | null>(null) // two presses may come before the next render
  const [session, setSession] = useState<CallSession | null>(null)
  const [isMinimised, setIsMinimised] = useState(false)
  const [brokenCall, setBrokenCall] = useState<Call['brokenCall']>(null)
  const activeCallCounts = useActiveCallCounts(socket, channels)
  const userId = currentUser?.id

  /** A direct conversation, a voice channel and a stage are for talking; elsewhere only an activity runs. */
  const kindOfCall = (channelId: string) => {
    const channel = channels.find(({ id }) => id === channelId)
    const kind = resolveChannelKind(channel)
    return { hasMicrophone: !channel || !isColonyChannel(channel) || talkingPlaces.includes(kind), isStage: kind === 'stage' }
  }

  const letCallWait = useSteady(whereabouts.letCallWait)
  const endSession = (end?: CallEnd) => {
    const ended = running.current
    running.current = null
    setSession(null)
    if (!ended) return
    ended.end(end)
    if (end !== 'elsewhere') callCode?.logCall(ended, whereabouts)
    restoreMicrophone()
  }

  /** `answer`: of the service, when it was asked before. */
  const enter = useSteady((press: Press, answer?: JoinAnswer) => {
    if (!currentUser || !callCode) return
    const [channelId, { video, hasBegunStage, hasActivity } = {}] = press
    if (answer?.success === false) {
      if (hasActivity) closeActivity()
      return setBrokenCall({ channelId, end: 'refused' })
    }
    callCode.goNowhere()
    setIsMinimised(false)
    setBrokenCall(null)
    keepActivityIn(channelId)
    if (running.current?.channelId !== channelId) {
      if (running.current && !hasActivity) closeActivity() // it runs on without this person
      endSession()
      const next = callCode.createCallSession({
        socket,
        channelId,
        user: currentUser,
        ...kindOfCall(channelId),
        allowed: rightsIn(channelId),
        answer,
        onEnd(end, continuedIn) {
          if (running.current !== next) return
          endSession(end)
          closeActivity()
          setBrokenCall({ channelId, end, continuedIn })
          if (end === 'elsewhere') letCallWait() // a page that reloads takes back no call from another tab
        },
      })
      running.current = next
      setSession(next)
    }
    if (hasBegunStage) speakUp()
    if (video && !running.current?.media.read().camera) running.current?.toggleCamera()
  })
  /** The running call ends only for whoever is let into the next one. */
  const startLoaded = useSteady((press: Press) => {
    const [channelId] = press
    const isElsewhere = running.current !== null && running.current.channelId !== channelId
    if (isElsewhere && socket.connected && currentUser)
      callCode?.askToJoin({ socket, channelId, user: currentUser }, (answer) => enter(press, answer))
    else enter(press)
  })
  /** Its part may come long after the press, with the line: whoever has gone elsewhere meanwhile calls nobody. */
  const startLate = useSteady((pressedAt: number, press: Press) => {
    if (pressedAt === latest.press || activeChannel?.id === press[0]) startLoaded(press)
  })
  const startCall = useSteady((...press: Press) => {
    if (callCode) return startLoaded(press)
    keepActivityIn(press[0])
    const pressedAt = latest.press
    void loadCalls().then(() => startLate(pressedAt, press))
  })

  const allowed = useSame(session ? rightsIn(session.channelId) : undefined)
  useEffect(() => {
    if (allowed) session?.allow(allowed)
  }, [session, allowed])

  const openKind = resolveChannelKind(activeChannel)
  const openRoomId = talkingPlaces.includes(openKind) ? activeChannel?.id : undefined

  const leaveCall = () => {
    const call = running.current
    const channelId = call?.channelId ?? openRoomId
    if (channelId) {
      // Whoever leaves takes the activity from nobody.
      if (call?.isAlone()) socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'ACTIVITY_STOP', payload: {} })
      clearActivitySnapshot(channelId)
    }
    endSession()
    setBrokenCall(null) // whoever hangs up needs to hear of no place any more that didn't let them in
    setIsMinimised(false)
    announce('quorvane_activity_close', { channelId })
    if (openRoomId && openRoomId === channelId) openChannel('') // whoever reads elsewhere meanwhile stays there
  }

  const returnToCall = () => {
    const channelId = running.current?.channelId
    const channel = channels.find(({ id }) => id === channelId)
    callCode?.goNowhere()
    setIsMinimised(false)
    if (channelId) openChannel(channelId, channel && isColonyChannel(channel) ? colonyOf(channel) : homeColonyId)
  }

  // Choosing a voice channel is joining its call, and so is opening an activity in a channel.
  const chosenId = userId && !isOnlyShown ? activeChannel?.id : undefined
  const onChosen = useEffectEvent((channelId: string) => {
    if (openKind === 'voice') startCall(channelId)
  })
  useEffect(() => {
    if (chosenId) onChosen(chosenId)
  }, [chosenId])
  useEffect(() => {
    if (chosenId && isActivityOpen && !running.current) startCall(chosenId)
  }, [chosenId, isActivityOpen, startCall])

  // Whoever is in its call has chosen a channel that was only shown: a reload leads back into it.
  const shownId = isOnlyShown ? activeChannel?.id : undefined
  const onJoined = useEffectEvent(openChannel)
  useEffect(() => {
    if (session && session.channelId === shownId) onJoined(shownId)
  }, [session, shownId])

  const onUserLeft = useEffectEvent(endSession)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a call belongs to whoever has started it
  useEffect(() => () => onUserLeft(), [userId])

  // What is over runs again: that it has ended is no news any more.
  useSocketEvent(socket, 'COMMUNITY_STAGE_EVENT', ({ action, channelId }) => {
    if (action === 'STAGE_START' && brokenCall?.channelId === channelId && brokenCall.end.startsWith('stage')) setBrokenCall(null)
  })

  return {
    session,
    activeCallChannelId: session?.channelId ?? null,
    isCallPiP: session !== null && (isMinimised || activeChannel?.id !== session.channelId),
    brokenCall,
    forgetBrokenCall: () => setBrokenCall(null),
    activeCallCounts,
    startCall,
    leaveCall,
    minimiseCall: () => setIsMinimised(true),
    returnToCall,
  }
}
