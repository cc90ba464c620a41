import { hasAtMost } from './hasAtMost'
import type { LiveSocket, Sockets } from './live'
import type { Sessions } from './sessions'

const longestSignIn = 16_000
const mostValues = 2_000_000 // of a full whiteboard

const signedIn = new WeakSet<object>()

/** Looks at what arrives before it is read: whoever isn't signed in has nothing to say but who they are. */
export function limitFrames(sockets: Sockets): void {
  sockets.engine.on('connection', (connection: LiveSocket['conn']) => {
    connection.on('packet', ({ data }: { data?: unknown }) => {
      if (typeof data !== 'string') return
      const isSmall = signedIn.has(connection) ? hasAtMost(mostValues, data) : data.length <= longestSignIn
      if (!isSmall) connection.close(true)
    })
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
      signedIn.add(socket.conn)
      await socket.join([session.me.id, session.sessionId])
      next()
    } catch (error) {
      console.error(error)
      next(new Error('Unavailable')) // the page tries again
    }
  })
}
