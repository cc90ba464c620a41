import { useEffect, useState } from 'react'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'

/** Channel id -> people in its call. */
export function useActiveCallCounts(socket: AppSocket): Record<string, number> {
  const [counts, setCounts] = useState<Record<string, number>>({})
  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active, participantCount }) => {
    if (channelId) setCounts((latest) => ({ ...latest, [channelId]: active ? participantCount : 0 }))
  })
  useEffect(() => {
    const forget = () => setCounts({}) // each new connection hears of the calls that run, of none that has ended meanwhile
    socket.on('connect', forget)
    return () => void socket.off('connect', forget)
  }, [socket])
  return counts
}
