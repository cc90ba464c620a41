import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { type AppSocket, getSocket, refreshCredentials } from './socket'

type SocketState = { socket: AppSocket; isConnected: boolean }

const SocketContext = createContext<SocketState>({ socket: getSocket(), isConnected: false })

function retest(): void {
  if (!getSocket().connected) refreshCredentials()
}

export function SocketProvider({ children }: { children: ReactNode }) {
  const socket = getSocket()
  const [isConnected, setIsConnected] = useState(socket.connected)

  useEffect(() => {
    const onConnect = () => setIsConnected(true)
    const onDisconnect = () => setIsConnected(false)
    socket.on('connect', onConnect)
    socket.on('disconnect', onDisconnect)
    refreshCredentials()
    window.addEventListener('storage', refreshCredentials)
    window.addEventListener('focus', retest)
    window.addEventListener('online', retest)
    document.addEventListener('visibilitychange', retest)
    return () => {
      socket.off('connect', onConnect)
      socket.off('disconnect', onDisconnect)
      window.removeEventListener('storage', refreshCredentials)
      window.removeEventListener('focus', retest)
      window.removeEventListener('online', retest)
      document.removeEventListener('visibilitychange', retest)
    }
  }, [socket])

  return <SocketContext value={{ socket, isConnected }}>{children}</SocketContext>
}

export const useSocketState = (): SocketState => useContext(SocketContext)

export const useSocket = (): AppSocket => useSocketState().socket
