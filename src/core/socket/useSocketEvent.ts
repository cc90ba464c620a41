import { useEffect, useEffectEvent } from 'react'
import { mendFields } from '../mendFields'
import { hasId, isRecord } from '../shapes'
import type { ServerToClientEvents } from '../socketEvents'
import { inFrames } from './inFrames'
import type { AppSocket } from './socket'

type Name = keyof ServerToClientEvents
type Payload<N extends Name> = Parameters<ServerToClientEvents[N]>[0]

/** As in the lists of the service, a record that nobody can name is passed over. */
const isUsable = (payload: unknown): boolean => isRecord(payload) && (!('id' in payload) || hasId(payload))

/** Handles one event of the service for as long as the component stands. The handler sees the latest state. */
export function useSocketEvent<N extends Name>(socket: AppSocket, name: N, handle: (payload: Payload<N>) => void): void {
  const onEvent = useEffectEvent(handle)
  useEffect(() => {
    const listener = ((payload: Payload<N>) => {
      if (isUsable(mendFields(payload))) inFrames(() => onEvent(payload))
    }) as Parameters<typeof socket.on<N>>[1]
    socket.on(name, listener)
    return () => void socket.off(name, listener)
  }, [socket, name])
}
