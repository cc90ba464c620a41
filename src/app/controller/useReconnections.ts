import { useEffect, useState } from 'react'
import type { AppSocket } from '@/core/socket/socket'
import { whenIdle } from '@/core/whenIdle'

/**
 * Counts how often the connection came after somebody's lists had been asked for. What happened meanwhile is told to nobody
 * again, so whoever shows it loads it anew: after a loss at once, after the start as soon as the first screen stands.
 */
export function useReconnections(socket: AppSocket, userId: string | undefined): number {
  const [count, setCount] = useState(0)
  useEffect(() => {
    if (!userId) return
    let isFirst = !socket.connected
    let wasAway = false
    const countOne = () => setCount((earlier) => earlier + 1)
    const onAway = () => {
      wasAway = true
    }
    const onConnect = () => {
      if (wasAway) countOne()
      else if (isFirst) whenIdle(countOne)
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
