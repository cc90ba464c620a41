import { useEffect } from 'react'
import { buildDmChannelId } from '@/core/localCache'

type Input = { userId: string | undefined; activeChannelId: string; setActiveChannelId(id: string): void }

/** Older links name only the other person, `dm-<id>`. What is written stands under the id of both. */
export function useConversationOfPair({ userId, activeChannelId, setActiveChannelId }: Input): void {
  const [kind, peerId, ...more] = activeChannelId.split('-')
  const isOld = kind === 'dm' && Boolean(peerId) && peerId !== 'chat' && more.length === 0
  useEffect(() => {
    if (userId && isOld && peerId !== userId) setActiveChannelId(buildDmChannelId(userId, peerId))
  }, [userId, isOld, peerId, setActiveChannelId])
}
