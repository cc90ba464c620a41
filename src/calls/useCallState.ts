import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useActivity } from '@/activities/useActivity'
import { query } from '@/core/address'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { useWhereabouts } from '@/core/whereabouts'
import { announce } from '@/core/windowEvents'
import type { Call } from './useCall'

/** A link into a call names its channel before the list of channels has come. */
const isCallLink = (channelId: string): boolean => channelId !== '' && (channelId.includes('voice') || query().has('activity'))

const without = (counts: Record<string, number>, channelId: string) =>
  Object.fromEntries(Object.entries(counts).filter(([id]) => id !== channelId))

export function useCallState(): Call {
  const socket = useSocket()
  const { activeChannelId, activeChannel, openChannel } = useWhereabouts()
  const { showActivity, closeActivity } = useActivity()
  const [activeCallChannelId, setActiveCallChannelId] = useState(() => (isCallLink(activeChannelId) ? activeChannelId : null))
  const [isCallPiP, setIsCallPiP] = useState(false)
  const [activeCallCounts, setActiveCallCounts] = useState<Record<string, number>>({})
  const openVoiceId = activeChannel?.type === 'voice' ? activeChannel.id : undefined

  const startCall = (channelId: string) => {
    if (activeCallChannelId && activeCallChannelId !== channelId)
      socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId: activeCallChannelId })
    setActiveCallChannelId(channelId)
    setIsCallPiP(false)
  }

  const leaveCall = () => {
    const channelId = activeCallChannelId ?? openVoiceId
    if (channelId) {
      socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action: 'ACTIVITY_STOP', payload: {} })
      socket.emit('COMMUNITY_VOICE_CALL_LEAVE', { channelId })
      setActiveCallCounts((counts) => without(counts, channelId))
    }
    setActiveCallChannelId(null)
    setIsCallPiP(false)
    announce('quorvane_activity_close', { channelId })
    if (openVoiceId && openVoiceId === channelId) openChannel('') // whoever reads elsewhere meanwhile stays there
  }

  // Opening a voice channel is joining its call.
  const lastOpenId = useRef('')
  const onOpened = useEffectEvent((channelId: string) => {
    if (channelId !== lastOpenId.current && channelId === openVoiceId) startCall(channelId)
    lastOpenId.current = channelId
  })
  const openId = activeChannel?.id
  useEffect(() => {
    if (openId) onOpened(openId)
  }, [openId])

  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active, participantCount }) => {
    if (channelId) setActiveCallCounts((counts) => ({ ...counts, [channelId]: active ? participantCount : 0 }))
  })

  useSocketEvent(socket, 'COMMUNITY_CALL_ACTIVITY_EVENT', ({ action, payload }) => {
    const { appId } = (payload ?? {}) as { appId?: string }
    if (action === 'ACTIVITY_STOP') closeActivity()
    if (appId && (action === 'START_ACTIVITY' || action === 'ACTIVITY_LAUNCH')) showActivity(appId)
  })

  return { activeCallChannelId, isCallPiP, setIsCallPiP, activeCallCounts, startCall, leaveCall }
}
