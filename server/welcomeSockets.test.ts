// @vitest-environment node
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { Server } from 'socket.io'
import { io } from 'socket.io-client'
import { expect, test, vi } from 'vitest'
import type { Sockets } from './live'
import type { Sessions } from './sessions'
import { welcomeSockets } from './welcomeSockets'

test('a handshake that can’t be written down fails alone, and isn’t taken for an ended session', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const sockets: Sockets = new Server(server)
  let isFull = true
  const open = () => {
    if (isFull) throw new Error('database or disk is full')
    return { me: { id: 'budi' }, sessionId: 'ses' }
  }
  welcomeSockets(sockets, { idIn: async () => 'ses', open } as unknown as Sessions)

  const page = io(`http://127.0.0.1:${(server.address() as AddressInfo).port}`, { auth: { token: 'a' }, transports: ['websocket'] })
  expect(await new Promise<Error>((resolve) => page.once('connect_error', resolve))).toMatchObject({ message: 'Unavailable' })
  isFull = false
  page.connect()
  await expect.poll(() => page.connected).toBe(true)
  page.disconnect()
  await sockets.close()
})
