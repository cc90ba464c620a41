import { io, type Socket } from 'socket.io-client'
import { authStore } from '../session/authStore'
import { decodeTokenPayload } from '../session/decodeTokenPayload'
import type { ClientToServerEvents, ServerToClientEvents } from '../socketEvents'
import { readItem } from '../storage'

export type AppSocket = Socket<ServerToClientEvents, ClientToServerEvents>

/** By itself it tries again without end, after one to five seconds. */
const socket: AppSocket = io(typeof window === 'undefined' ? '' : window.location.origin, {
  path: '/api/socket.io',
  transports: ['websocket', 'polling'],
  autoConnect: false,
})

// After many WebSockets in vain a browser holds the next one back, for up to five seconds. A plain request it sends at once.
socket.io.on('reconnect_attempt', (attempt) => {
  socket.io.opts.transports = attempt > 1 ? ['polling', 'websocket'] : ['websocket', 'polling']
})

/** What the service was last told of the session. */
export const authOf = ({ auth }: Partial<AppSocket>): { token?: unknown } => (typeof auth === 'object' ? auth : {})

/** The page's one connection. The page opens it when it starts; from then on `SocketProvider` keeps it. */
export const getSocket = (): AppSocket => socket

/** Whose token it is; one that tells nobody stands for itself. */
const ownerOf = (token: unknown) => (typeof token === 'string' ? (decodeTokenPayload(token)?.id ?? '') : undefined)

/**
 * Opens the connection with the stored session, closes it without one. An open one goes on as it is, unless it is another
 * person's: they would go on hearing what is meant for them.
 */
export function refreshCredentials(): void {
  const token = authStore.getToken()
  if (!token) {
    socket.auth = {}
    socket.disconnect()
    return
  }
  const before = ownerOf(authOf(socket).token)
  if (before !== undefined && before !== ownerOf(token)) socket.disconnect()
  socket.auth = {
    token,
    projectId: authStore.getProjectId(),
    /** Chosen while the line was away, and read at each connection: friends hear of nobody before that has arrived. */
    get presence() {
      return readItem('quorvane_unsent_presence') || undefined
    },
  }
  // While it is active it connects by itself, and a second request to connect would make the service hang up.
  if (!socket.active) socket.connect()
}
