import { useEffect, useState } from 'react'
import { type AppSocket, connectingFor } from '@/core/socket/socket'

const patience = 150 // milliseconds

/**
 * Counts how often the connection came after it had been lost, or was long in coming. What happened meanwhile is told to
 * nobody again, so whoever shows it loads it anew.
 */
export function useReconnections(socket: AppSocket): number {
  const [count, setCount] = useState(0)
  useEffect(() => {
    let wasAway = false
    const onAway = () => {
      wasAway = true
    }
    const onConnect = () => {
      if (wasAway || connectingFor() > patience) setCount((earlier) => earlier + 1)
      wasAway = false
    }
    socket.on('connect', onConnect)
    socket.on('connect_error', onAway)
    socket.on('disconnect', onAway)
    return () => {
      socket.off('connect', onConnect)
      socket.off('connect_error', onAway)
      socket.off('disconnect', onAway)
    }
  }, [socket])
  return count
}
