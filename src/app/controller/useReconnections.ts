import { useEffect, useState } from 'react'
import type { AppSocket } from '@/core/socket/socket'

/** Counts how often the connection came back. What was sent meanwhile is lost, so whoever shows it loads it anew. */
export function useReconnections(socket: AppSocket): number {
  const [count, setCount] = useState(0)
  useEffect(() => {
    let wasConnected = socket.connected
    const onConnect = () => {
      if (wasConnected) setCount((earlier) => earlier + 1)
      wasConnected = true
    }
    socket.on('connect', onConnect)
    return () => void socket.off('connect', onConnect)
  }, [socket])
  return count
}
