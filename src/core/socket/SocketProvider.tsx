import { createContext, type ReactNode, useContext, useEffect, useSyncExternalStore } from 'react'
import { storedToken } from '../http'
import { announce } from '../windowEvents'
import { type AppSocket, authOf, getSocket, refreshCredentials } from './socket'

type SocketState = { socket: AppSocket; isConnected: boolean }

const socket = getSocket()
const SocketContext = createContext<SocketState>({ socket, isConnected: false })

const triggers = { storage: refreshCredentials, focus: retest, online: beginAnew, visibilitychange: retest }
const retryDelay = 5000

function retest(): void {
  if (!socket.connected) refreshCredentials()
}

/** The network is back: nobody waits for the next try, nor for one that has got lost on the old network. */
function beginAnew(): void {
  if (socket.connected) return
  socket.disconnect()
  refreshCredentials()
}

function onChange(tell: () => void): () => void {
  socket.on('connect', tell)
  socket.on('disconnect', tell)
  return () => {
    socket.off('connect', tell)
    socket.off('disconnect', tell)
  }
}

/** Keeps the connection open for as long as a session is stored. */
function manageConnection(): () => void {
  let retry: ReturnType<typeof setTimeout>
  // A lost connection comes back by itself; one that the service has refused or closed doesn't.
  const onFailure = (failure: unknown) => {
    clearTimeout(retry)
    const isRefused = failure instanceof Error && failure.message === 'Unauthorized'
    if (isRefused && authOf(socket).token === storedToken()) announce('quorvane_session_refused')
    if (!socket.active) retry = setTimeout(retest, retryDelay)
  }
  socket.on('connect_error', onFailure)
  socket.on('disconnect', onFailure)
  for (const [name, handle] of Object.entries(triggers)) window.addEventListener(name, handle)
  refreshCredentials()
  return () => {
    clearTimeout(retry)
    socket.off('connect_error', onFailure)
    socket.off('disconnect', onFailure)
    for (const [name, handle] of Object.entries(triggers)) window.removeEventListener(name, handle)
  }
}

export function SocketProvider({ children }: { children: ReactNode }) {
  const isConnected = useSyncExternalStore(onChange, () => socket.connected)
  useEffect(manageConnection, [])
  return <SocketContext value={{ socket, isConnected }}>{children}</SocketContext>
}

export const useSocketState = (): SocketState => useContext(SocketContext)

export const useSocket = (): AppSocket => useSocketState().socket
