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

test('a handshake that can’t be written down fails alone, and isn’t taken for an ended session; whoever has a hundred pages gets no more', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  const server = createServer().listen(0, '127.0.0.1')
  // `address()` below gives the port only once the server listens: port 0 lets the system choose a
  // free one.
  await once(server, 'listening')
  const sockets: Sockets = new Server(server)
  let isFull = true
  const open = () => {
    if (isFull) throw new Error('database or disk is full')
    return { me: { id: 'budi' }, sessionId: 'ses' }
  }
  welcomeSockets(sockets, { idIn: async () => 'ses', open } as unknown as Sessions)

  const origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const enter = () => io(origin, { auth: { token: 'a' }, transports: ['websocket'], forceNew: true })
  const page = enter()
  expect(await new Promise<Error>((resolve) => page.once('connect_error', resolve))).toMatchObject({ message: 'Unavailable' })
  isFull = false
  // A client that a middleware has refused doesn't reconnect by itself, so the same page is sent
  // in again, now that `open` finds a session.
  page.connect()
  await expect.poll(() => page.connected).toBe(true)

  // Whatever others say goes to each page of somebody: there is an end to these, too.
  let refused = 0
  // All of them sign in as 'budi', so their sockets gather in one room, whose size is what the
  // limit looks at. `page` already has one of the hundred places: 99 of these 110 get in, and 11
  // are refused.
  const others = Array.from({ length: 110 }, () => enter().on('connect_error', () => void refused++))
  await expect.poll(() => refused, { timeout: 5000 }).toBe(11)
  await expect.poll(() => others.filter(({ connected }) => connected)).toHaveLength(99)
  for (const one of [page, ...others]) one.disconnect()
  await sockets.close()
})
