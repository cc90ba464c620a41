import { useEffect } from 'react'
import { buildDmChannelId, isOwnDm } from '@/core/people'

type Input = { userId: string | undefined; activeChannelId: string; setActiveChannelId(id: string): void }

/**
 * Older links name only the other person, `dm-<id>`. What is written stands under the id of both. The address of a
 * conversation between two others leads home.
 */
export function useConversationOfPair({ userId, activeChannelId, setActiveChannelId }: Input): void {
  const [kind, peerId, ...more] = activeChannelId.split('-')
  const isOld = kind === 'dm' && Boolean(peerId) && peerId !== 'chat' && more.length === 0
  const isOfOthers = kind === 'dm' && userId !== undefined && !isOwnDm(activeChannelId, userId)
  // At once: an activity in the address begins its call in what is open.
  if (userId && isOld && peerId !== userId) setActiveChannelId(buildDmChannelId(userId, peerId))
  useEffect(() => {
    if (isOfOthers) setActiveChannelId('')
  }, [isOfOthers, setActiveChannelId])
}
