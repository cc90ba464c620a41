import { useEffect, useState } from 'react'
import type { AppSocket } from '@/core/socket/socket'

/**
 * Counts how often the connection came after it had been lost, or could not be made at once. What was sent or asked for
 * meanwhile is lost, so whoever shows it loads it anew.
 */
export function useReconnections(socket: AppSocket): number {
  const [count, setCount] = useState(0)
  useEffect(() => {
    let wasAway = false
    const onAway = () => {
      wasAway = true
    }
    const onConnect = () => {
      if (wasAway) setCount((earlier) => earlier + 1)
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
