import { type DefaultEventsMap, Server, type Socket } from 'socket.io'
import type { ClientToServerEvents, ServerToClientEvents } from '@/core/socketEvents'
import { isLocalHost } from './isLocalHost'
import type { Store } from './store/Store'

export type Sockets = Server<ClientToServerEvents, ServerToClientEvents, DefaultEventsMap, { userId: string }>
export type LiveSocket = Socket<ClientToServerEvents, ServerToClientEvents, DefaultEventsMap, { userId: string }>
export type Live = ReturnType<typeof createLive>

const largestMessage = 10_000_000

export const createSockets = (): Sockets =>
  new Server({
    path: '/api/socket.io',
    maxHttpBufferSize: largestMessage,
    serveClient: false,
    allowRequest: ({ headers }, answer) => answer(null, isLocalHost(headers.host)),
  })

/**
 * What people hear without asking: each socket is in the room of its person, and in the room of its session. Nothing is sent before
 * the data that it speaks of is stored.
 */
export function createLive(sockets: Sockets, store: Store) {
  const whenRightsChange: ((channelIds: string[], newViewers: string[]) => void)[] = []

  return {
    /**
     * Some people may do more or less in these channels than before: whatever runs there asks anew who may take part.
     * `newViewers` see them only now.
     */
    changeRights(channelIds: string[], newViewers: string[] = []): void {
      store.afterwards(() => {
        for (const part of whenRightsChange) part(channelIds, newViewers)
      })
    },
    onRightsChanged: (part: (channelIds: string[], newViewers: string[]) => void): void => void whenRightsChange.push(part),

    send<E extends keyof ServerToClientEvents>(people: string[], event: E, ...payload: Parameters<ServerToClientEvents[E]>): void {
      if (people.length > 0) store.afterwards(() => sockets.to(people).emit(event, ...payload))
    },
    sendToAll<E extends keyof ServerToClientEvents>(event: E, ...payload: Parameters<ServerToClientEvents[E]>): void {
      store.afterwards(() => sockets.emit(event, ...payload))
    },
    /** Cuts the connections of a session, or of a person. */
    cut(sessionOrUserId: string): void {
      store.afterwards(() => sockets.in(sessionOrUserId).disconnectSockets(true))
    },
  }
}
