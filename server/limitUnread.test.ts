// @vitest-environment node
import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import { type AddressInfo, connect } from 'node:net'
import { expect, test } from 'vitest'
import { limitUnread } from './limitUnread'

// Six unread answers of 20 MB make 120 MB against a limit of 50 MB. Cutting four of them leaves 40
// MB and two open connections; three would still hold about 60 MB.
test('whoever asks for much and reads nothing of it is cut off, and others read on', async () => {
  const long = Buffer.alloc(20_000_000)
  let asked = 0
  const answer = (_request: IncomingMessage, response: ServerResponse) => {
    asked += 1
    response.end(long)
  }
  const server = createServer(answer).listen(0, '127.0.0.1')
  limitUnread(server, 50_000_000)
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  const count = () => new Promise<number>((resolve) => server.getConnections((_error, open) => resolve(open)))

  // Paused sockets read nothing, so the answers pile up in the server. The empty error handler
  // keeps a cut connection from failing the run.
  const silent = Array.from({ length: 6 }, () =>
    connect(port, '127.0.0.1')
      .on('error', () => {})
      .pause(),
  )
  for (const socket of silent) socket.write('GET / HTTP/1.1\r\nHost: localhost\r\n\r\n')
  // All six must have asked first, or a count of 2 could come before the rest had connected.
  await expect.poll(() => asked).toBe(6)
  await expect.poll(count, { timeout: 3000 }).toBe(2)
  const read = await fetch(`http://127.0.0.1:${port}`)
  expect((await read.arrayBuffer()).byteLength).toBe(long.length)
  for (const socket of silent) socket.destroy()
  server.closeAllConnections()
  server.close()
})
