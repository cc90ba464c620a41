import type { Server } from 'node:http'
import type { Socket } from 'node:net'
import { totalmem } from 'node:os'

/**
 * Answers lie in the memory until they are read. Once they fill half of it, the connections on which most is unread are cut:
 * else whoever asks for files and never reads them would end the service for everybody.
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
