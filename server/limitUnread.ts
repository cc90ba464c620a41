import type { Server } from 'node:http'
import type { Socket } from 'node:net'
import { totalmem } from 'node:os'

/**
 * An answer lies in the memory until it has been read. Once they fill half of it, the connections with the longest are cut:
 * whoever asks for files and never reads them would end the service for everybody.
 */
export function limitUnread(server: Server, mostBytes = totalmem() / 2): void {
  const connections = new Set<Socket>()
  server.on('connection', (connection: Socket) => {
    connections.add(connection)
    connection.once('close', () => connections.delete(connection))
  })
  const look = () => {
    const longestFirst = [...connections].sort((one, other) => other.writableLength - one.writableLength)
    let unread = longestFirst.reduce((sum, { writableLength }) => sum + writableLength, 0)
    for (const connection of longestFirst) {
      if (unread <= mostBytes) return
      unread -= connection.writableLength
      connection.destroy()
    }
  }
  const timer = setInterval(look, 500).unref()
  server.once('close', () => clearInterval(timer))
}
