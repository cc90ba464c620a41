import type { IncomingMessage } from 'node:http'
import { createLine, type Line } from './createLine'
import { hasAtMost } from './hasAtMost'
import type { LiveSocket, Sockets } from './live'
import type { Sessions } from './sessions'

const longestSignIn = 16_000
const mostValues = 2_000_000 // of a full whiteboard
const mostPackets = 10_000
const mostPages = 100 // of one person: whatever others say goes to each of them
const packetEnd = 0x1e

type EngineRequest = IncomingMessage & { _query: { sid?: string } }

/** By the id of a connection: the line of its person, or nothing until they have signed in. */
type Lines = Map<string, Line | undefined>
const idOf = (connection: object) => (connection as { id: string }).id // which its own types hide

/** Looks at what arrives before it is read: whoever isn't signed in has nothing to say but who they are. */
function limitFrames({ engine }: Sockets, lines: Lines): void {
  engine.on('connection', (connection: LiveSocket['conn']) => {
    const id = idOf(connection)
    lines.set(id, undefined)
    connection.once('close', () => {
      lines.get(id)?.passOver(connection)
      lines.delete(id)
    })
    connection.on('packet', (packet: { type: string; data?: string | Buffer }) => {
      const { type, data = '' } = packet
      const line = lines.get(id)
      const isSmall = line ? typeof data !== 'string' || hasAtMost(mostValues, data) : data.length <= longestSignIn
      if (!isSmall) connection.close(true)
      else if (line && type === 'message') {
        packet.type = 'noop' // which the connection passes over: the line reads it in its turn
        line.add(connection, data)
      }
    })
    noteUnread(connection, lines)
  })

  // Without a WebSocket, millions of empty packets would fit into one request.
  engine.use((request: EngineRequest, _response: unknown, next: (error?: Error) => void) => {
    const { method, headers, _query } = request
    if (method !== 'POST') return next()
    if (!lines.get(_query.sid ?? '') && !(Number(headers['content-length']) <= longestSignIn)) return next(new Error('Too large'))
    let packets = 1
    request.on('data', (bytes: Buffer) => {
      for (let end = bytes.indexOf(packetEnd); end >= 0; end = bytes.indexOf(packetEnd, end + 1)) packets++
      if (packets >= mostPackets) request.destroy()
    })
    next()
  })
}

/** Tells the line of whoever has this connection how much of what was sent there hasn't gone out yet. */
function noteUnread(connection: LiveSocket['conn'], lines: Lines): void {
  let waiting = 0
  let leaving = 0
  const note = () => lines.get(idOf(connection))?.noteUnread(connection, waiting + leaving)
  connection.on('packetCreate', ({ data = '' }: { data?: string | Buffer }) => {
    waiting += data.length
    note()
  })
  connection.on('flush', () => {
    leaving = waiting
    waiting = 0
    connection.transport.prependOnceListener('ready', () => {
      leaving = 0
      note()
    })
  })
}

/** Only those who are signed in get in. The sockets must be attached to their server already. */
export function welcomeSockets(sockets: Sockets, sessions: Sessions): void {
  const lines: Lines = new Map()
  limitFrames(sockets, lines)

  /** They outlive the connections: whoever comes again doesn't begin anew. */
  const linesOfPeople = new Map<string, Line>()

  sockets.use(async (socket, next) => {
    const { token } = socket.handshake.auth
    try {
      const session = typeof token === 'string' ? sessions.open(await sessions.idIn(token)) : undefined
      if (!session) return next(new Error('Unauthorized'))
      const userId = session.me.id
      if ((sockets.sockets.adapter.rooms.get(userId)?.size ?? 0) >= mostPages) return next(new Error('Unavailable'))
      const line = linesOfPeople.get(userId) ?? createLine()
      linesOfPeople.set(userId, line)
      if (lines.has(idOf(socket.conn))) lines.set(idOf(socket.conn), line)
      socket.data.userId = userId
      await socket.join([userId, session.sessionId])
      next()
    } catch (error) {
      console.error(error)
      next(new Error('Unavailable')) // the page tries again
    }
  })
}
