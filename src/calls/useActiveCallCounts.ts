import { useEffect, useRef, useState } from 'react'
import type { Channel } from '@/core/records'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'

/** Channel id -> people in its call. */
export function useActiveCallCounts(socket: AppSocket, channels: Channel[]): Record<string, number> {
  const [counts, setCounts] = useState<Record<string, number>>({})
  const count = (channelId: string, people: number) => setCounts((latest) => ({ ...latest, [channelId]: people }))
  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active, participantCount }) => {
    if (channelId) count(channelId, active ? participantCount : 0)
  })
  useEffect(() => {
    const forget = () => setCounts({}) // each new connection hears of the calls that run, of none that has ended meanwhile
    socket.on('connect', forget)
    return () => void socket.off('connect', forget)
  }, [socket])

  // Whoever loses sight of a channel hears no more of its call. A conversation may leave the list while somebody calls there.
  const listed = useRef(channels)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another list can lack a channel
  useEffect(() => {
    for (const { id } of listed.current)
      if (counts[id] && !id.startsWith('dm-') && !channels.some((channel) => channel.id === id)) count(id, 0)
    listed.current = channels
  }, [channels])
  return counts
}
