import { useEffect, useEffectEvent } from 'react'
import { entryOf, isRecord, type UnknownRecord } from '@/core/shapes'
import { useSocket } from '@/core/socket/SocketProvider'
import { useSocketEvent } from '@/core/socket/useSocketEvent'

/** Tells the others in the activity. Answers false when there is no connection: nothing is sent later. */
export type SendActivityEvent = (action: string, payload?: object) => boolean

type From = { socketId?: string; userId?: string }
export type Hearing = Record<string, (payload: UnknownRecord, from: From) => void>

/**
 * Keeps the people of one activity in step. `hear` names a handler for each action; what another page sends is checked
 * field by field there (`textIn`, `numberIn` …). `ask` runs at first and after every lost connection: ask for the state.
 */
export function useActivityEvents(channelId: string, hear: Hearing, ask?: (send: SendActivityEvent) => void): SendActivityEvent {
  const socket = useSocket()
  const send: SendActivityEvent = (action, payload) => {
    if (socket.connected) socket.emit('COMMUNITY_CALL_ACTIVITY_EVENT', { channelId, action, ...(payload && { payload }) })
    return socket.connected
  }

  useSocketEvent(socket, 'COMMUNITY_CALL_ACTIVITY_EVENT', ({ channelId: sentTo, action, payload, fromSocketId, fromUserId }) => {
    if ((sentTo && sentTo !== channelId) || (fromSocketId && fromSocketId === socket.id)) return
    entryOf(hear, action)?.(isRecord(payload) ? payload : {}, { socketId: fromSocketId, userId: fromUserId })
  })

  const onConnected = useEffectEvent(() => ask?.(send))
  // biome-ignore lint/correctness/useExhaustiveDependencies: another channel has other people to ask
  useEffect(() => {
    const listener = () => onConnected()
    if (socket.connected) listener()
    socket.on('connect', listener)
    return () => void socket.off('connect', listener)
  }, [socket, channelId])

  return send
}
