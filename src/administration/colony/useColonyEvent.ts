import { getSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import type { ServerToClientEvents } from '@/core/socketEvents'

type ColonyEvent = {
  [N in keyof ServerToClientEvents]: Parameters<ServerToClientEvents[N]>[0] extends { hubId: string } ? N : never
}[keyof ServerToClientEvents]

/** News of one colony. What another one tells, or nobody can assign, is not for this page. */
export function useColonyEvent<N extends ColonyEvent>(
  colonyId: string,
  name: N,
  handle: (payload: Parameters<ServerToClientEvents[N]>[0]) => void,
): void {
  useSocketEvent(getSocket(), name, (payload) => {
    if ('hubId' in payload && payload.hubId === colonyId) handle(payload)
  })
}
