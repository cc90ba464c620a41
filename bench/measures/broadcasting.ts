/*
 * Measures how long a written message takes to reach the last of 500 open sockets, without any
 * browser. A hundred accounts connect five sockets each, and all have to be connected before the
 * first message goes out. Each message is heard by all before the next is sent, which gives 60
 * figures.
 */
import { io, type Socket } from 'socket.io-client'
import type { Row } from '../measuring'
import type { Place } from '../openPlace'

const listeners = 500
const devicesEach = 5
const messages = 60

/** From the request of the writer to the last of 500 sockets that hear of it. */
export async function broadcasting(place: Place): Promise<Row[]> {
  const accounts = await Promise.all(Array.from({ length: listeners / devicesEach }, (_, at) => place.service.resident(String(at))))
  const sockets: Socket[] = accounts.flatMap(({ token }) =>
    Array.from({ length: devicesEach }, () =>
      io(place.service.origin, { path: '/api/socket.io', transports: ['websocket'], auth: { token } }),
    ),
  )
  await Promise.all(sockets.map((socket) => new Promise((connected) => socket.once('connect', () => connected(undefined)))))

  const own: number[] = []
  for (let sent = 0; sent < messages; sent++) {
    // The listeners stand before the message is written, so a fast delivery can't be missed. Each
    // hears one message and is then gone.
    const heard = sockets.map((socket) => new Promise((done) => socket.once('COMMUNITY_CHAT_MESSAGE', done)))
    const start = performance.now()
    // Not awaited: the figure ends with the last listener, whenever the writer gets its answer.
    void place.write('siaran', `Halo ${sent}`)
    await Promise.all(heard)
    own.push(performance.now() - start)
  }
  for (const socket of sockets) socket.disconnect()
  return [{ measure: 'One writes, the last of 500 sockets hears it', aim: '95 % under 250 ms', own }]
}
