import type { Sockets } from './live'
import type { Sessions } from './sessions'

/** Only those who are signed in get in. */
export function welcomeSockets(sockets: Sockets, sessions: Sessions): void {
  sockets.use(async (socket, next) => {
    const { token } = socket.handshake.auth
    try {
      const session = typeof token === 'string' ? sessions.open(await sessions.idIn(token)) : undefined
      if (!session) return next(new Error('Unauthorized'))
      socket.data.userId = session.me.id
      await socket.join([session.me.id, session.sessionId])
      next()
    } catch (error) {
      console.error(error)
      next(new Error('Unavailable')) // the page tries again
    }
  })
}
