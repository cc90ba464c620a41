import { useEffect, useRef, useState } from 'react'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { whenIdle } from '@/core/whenIdle'

/**
 * Counts how often the connection came after somebody's lists had been asked for, as at every start. What happened meanwhile is
 * told to nobody again, so whoever shows it loads it anew: after a loss at once, after the start as soon as the first screen
 * stands. The same once for every deleted account: its person stands in lists of all kinds.
 */
export function useReconnections(socket: AppSocket, userId: string | undefined): number {
  const [count, setCount] = useState(0)
  const deletedIds = useRef(new Set<string>())
  useSocketEvent(socket, 'COMMUNITY_MESSAGE_DELETED', ({ senderId }) => {
    if (!senderId || deletedIds.current.has(senderId)) return // it comes for each of their channels
    deletedIds.current.add(senderId)
    setCount((earlier) => earlier + 1)
  })
  useEffect(() => {
    if (!userId) return
    let isFirst = true
    let wasAway = false
    const countOne = () => setCount((earlier) => earlier + 1)
    const onAway = () => {
      wasAway = true
    }
    const onConnect = () => {
      if (isFirst) whenIdle(countOne)
      else if (wasAway) countOne()
      wasAway = false
      isFirst = false
    }
    if (socket.connected) onConnect()
    socket.on('connect', onConnect)
    socket.on('disconnect', onAway)
    return () => {
      socket.off('connect', onConnect)
      socket.off('disconnect', onAway)
    }
  }, [socket, userId])
  return count
}
