import { useEffect, useState } from 'react'
import type { AppSocket } from '@/core/socket/socket'

const patience = 150 // milliseconds

/**
 * Counts how often the connection came after it had been lost, or long after somebody's lists had been asked for. What
 * happened meanwhile is told to nobody again, so whoever shows it loads it anew.
 */
export function useReconnections(socket: AppSocket, userId: string | undefined): number {
  const [count, setCount] = useState(0)
  useEffect(() => {
    if (!userId) return
    const start = performance.now()
    let isFirst = !socket.connected
    let wasAway = false
    const onAway = () => {
      wasAway = true
    }
    const onConnect = () => {
      if (wasAway || (isFirst && performance.now() - start > patience)) setCount((earlier) => earlier + 1)
      wasAway = false
      isFirst = false
    }
    socket.on('connect', onConnect)
    socket.on('connect_error', onAway)
    socket.on('disconnect', onAway)
    return () => {
      socket.off('connect', onConnect)
      socket.off('connect_error', onAway)
      socket.off('disconnect', onAway)
    }
  }, [socket, userId])
  return count
}
