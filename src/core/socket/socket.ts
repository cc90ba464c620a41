import { io, type Socket } from 'socket.io-client'
import { authStore } from '../session/authStore'
import type { ClientToServerEvents, ServerToClientEvents } from '../socketEvents'

export type AppSocket = Socket<ServerToClientEvents, ClientToServerEvents>

const socket: AppSocket = io(typeof window === 'undefined' ? '' : window.location.origin, {
  path: '/api/socket.io',
  transports: ['websocket', 'polling'],
  autoConnect: false,
  reconnection: true,
  reconnectionAttempts: Number.POSITIVE_INFINITY,
  reconnectionDelay: 1000,
  reconnectionDelayMax: 5000,
  timeout: 20_000,
})

/** The page's one connection. `SocketProvider` alone opens and closes it. */
export const getSocket = (): AppSocket => socket

/** Gives the connection the stored session: it opens with one and closes without. An open one keeps going as it is. */
export function refreshCredentials(): void {
  const token = authStore.getToken()
  if (token) {
    socket.auth = { token, projectId: authStore.getProjectId() }
    // Also wakes a connection that a refused handshake has put to sleep; one that is under way takes no harm.
    socket.connect()
  } else {
    socket.auth = {}
    socket.disconnect()
  }
}
