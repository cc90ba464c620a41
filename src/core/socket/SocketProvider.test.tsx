/*
 * Drives the real client connection against a Socket.IO server on a local port and checks when it
 * opens, changes owner, reports a refusal or stays closed. Tests write the session to
 * `localStorage` and then fire the window event by hand, since a page gets no `storage` event for
 * its own writes. The middleware records the `auth` of each attempt, refused ones too, so
 * `handshakes` counts attempts, not connections. The client socket belongs to the module and
 * outlives each test.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { cleanup, render, screen, waitFor } from '@testing-library/react'
import { Server } from 'socket.io'
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'

declare const jsdom: { reconfigure(options: { url: string }): void }

const http = createServer()
const server = new Server(http, { path: '/api/socket.io' })
const handshakes: unknown[] = []
let refuse = ''
let provider: typeof import('./SocketProvider')

beforeAll(async () => {
  await new Promise<void>((ready) => http.listen(0, '127.0.0.1', ready))
  jsdom.reconfigure({ url: `http://127.0.0.1:${(http.address() as AddressInfo).port}/` })
  server.use((socket, next) => {
    handshakes.push(socket.handshake.auth)
    next(refuse ? new Error(refuse) : undefined)
  })
  provider = await import('./SocketProvider') // the connection is made for the address that the page has now
})
afterAll(() => server.close())

beforeEach(() => {
  localStorage.clear()
  handshakes.length = 0
  refuse = ''
})
afterEach(() => {
  localStorage.clear()
  // Has to come before `cleanup`: the provider's listener must still hear that the session is gone
  // and close the shared socket for the next test.
  tell('storage')
  cleanup()
})

function State() {
  return <p>{provider.useSocketState().isConnected ? 'live' : 'away'}</p>
}
const open = () =>
  render(
    <provider.SocketProvider>
      <State />
    </provider.SocketProvider>,
  )
const loseConnection = () => {
  // Closes the transport beneath the socket, which the client takes for a lost line and mends by
  // itself; after a disconnect by the server's socket it would not retry.
  for (const socket of server.sockets.sockets.values()) socket.conn.close()
}
const tell = (event: string) => window.dispatchEvent(new Event(event))
const soon = () => new Promise((done) => setTimeout(done, 80))

test('the connection follows the stored session', async () => {
  open()
  tell('focus')
  tell('online')
  await soon()
  expect(handshakes).toEqual([])

  localStorage.setItem('token', 'first')
  tell('storage')
  tell('focus') // several at once, as when a person comes back to the page
  tell('visibilitychange')
  await screen.findByText('live')
  expect(handshakes).toEqual([{ token: 'first', projectId: 'default' }])

  localStorage.setItem('token', 'second')
  localStorage.setItem('projectId', 'p')
  tell('storage')
  await soon()
  expect(handshakes).toHaveLength(1)
  loseConnection() // it comes back with what is stored by then
  // Written after the loss and without an event: `presence` is a getter, read only when the next
  // handshake is sent.
  localStorage.setItem('quorvane_unsent_presence', 'offline')
  await waitFor(() => expect(handshakes.at(-1)).toEqual({ token: 'second', projectId: 'p', presence: 'offline' }), { timeout: 3000 })
  await screen.findByText('live')

  localStorage.clear()
  tell('storage')
  await screen.findByText('away')
  await waitFor(() => expect(server.sockets.sockets.size).toBe(0))
})

test('a network that is back is used at once, not with the next try', async () => {
  localStorage.setItem('token', 'first')
  open()
  await screen.findByText('live')
  loseConnection()
  await screen.findByText('away')
  tell('online')
  await waitFor(() => expect(handshakes).toHaveLength(2), { timeout: 400 }) // the next try begins after half a second
  await screen.findByText('live')
})

test('another person’s session opens a connection of its own', async () => {
  // The middle part carries the id by which two tokens count as two people's; with equal ids the
  // open connection would stay.
  const tokenOf = (id: string) => `x.${btoa(JSON.stringify({ id }))}.x`
  localStorage.setItem('token', tokenOf('ayu'))
  open()
  await screen.findByText('live')
  localStorage.setItem('token', tokenOf('budi'))
  tell('storage')
  await waitFor(() => expect(handshakes).toEqual(['ayu', 'budi'].map((id) => ({ token: tokenOf(id), projectId: 'default' }))))
  await waitFor(() => expect(server.sockets.sockets.size).toBe(1))
})

test('a page that is only read notices that its session has ended', async () => {
  refuse = 'Unauthorized'
  localStorage.setItem('token', 'first')
  const onRefused = vi.fn()
  window.addEventListener('quorvane_session_refused', onRefused)
  open()
  await waitFor(() => expect(onRefused).toHaveBeenCalledTimes(1))
  window.removeEventListener('quorvane_session_refused', onRefused)
})

test('a refused handshake is tried again when the person comes back', async () => {
  refuse = 'full'
  localStorage.setItem('token', 'first')
  open()
  await waitFor(() => expect(handshakes).toHaveLength(1))
  // The server notes the attempt before the client has heard the refusal; until then the socket is
  // still active and `focus` would not connect.
  await soon()
  refuse = ''
  tell('focus')
  await screen.findByText('live')
  expect(handshakes).toHaveLength(2)
})

test('signed out in another tab while this one reconnects, it stays closed', async () => {
  localStorage.setItem('token', 'first')
  open()
  await screen.findByText('live')
  loseConnection()
  await screen.findByText('away')
  localStorage.clear()
  tell('storage')
  // Longer than the first automatic retry can take: one second, give or take half, so at most 1500
  // ms.
  await new Promise((done) => setTimeout(done, 1700))
  expect(handshakes).toHaveLength(1)
})
