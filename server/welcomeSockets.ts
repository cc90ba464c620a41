import type { IncomingMessage } from 'node:http'
import { hasAtMost } from './hasAtMost'
import type { LiveSocket, Sockets } from './live'
import type { Sessions } from './sessions'

const longestSignIn = 16_000
const mostValues = 2_000_000 // of a full whiteboard

type EngineRequest = IncomingMessage & { _query: { sid?: string } }

/** Connections of which nobody knows yet whose they are. */
const strangers = new Set<string>()
const idOf = (connection: object) => (connection as { id: string }).id // which its own types hide

/** Looks at what arrives before it is read: whoever isn't signed in has nothing to say but who they are. */
export function limitFrames({ engine }: Sockets): void {
  engine.on('connection', (connection: LiveSocket['conn']) => {
    const id = idOf(connection)
    strangers.add(id)
    connection.once('close', () => strangers.delete(id))
    connection.on('packet', ({ data = '' }: { data?: string | Buffer }) => {
      const isSmall = strangers.has(id) ? data.length <= longestSignIn : typeof data !== 'string' || hasAtMost(mostValues, data)
      if (!isSmall) connection.close(true)
    })
  })

  // Without a WebSocket, millions of empty packets would fit into one request.
  engine.use(({ method, headers, _query }: EngineRequest, _response: unknown, next: (error?: Error) => void) => {
    const isSmall = method !== 'POST' || !strangers.has(_query.sid ?? '') || Number(headers['content-length']) <= longestSignIn
    next(isSmall ? undefined : new Error('Too large'))
  })
}

/** Only those who are signed in get in. */
export function welcomeSockets(sockets: Sockets, sessions: Sessions): void {
  sockets.use(async (socket, next) => {
    const { token } = socket.handshake.auth
    try {
      const session = typeof token === 'string' ? sessions.open(await sessions.idIn(token)) : undefined
      if (!session) return next(new Error('Unauthorized'))
      socket.data.userId = session.me.id
      strangers.delete(idOf(socket.conn))
      await socket.join([session.me.id, session.sessionId])
      next()
    } catch (error) {
      console.error(error)
      next(new Error('Unavailable')) // the page tries again
    }
  })
}
