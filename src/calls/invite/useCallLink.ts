import { useEffect, useEffectEvent, useState } from 'react'
import { query, removeFromAddress } from '@/core/address'
import { isConversationId } from '@/core/channelLists'
import { useSocketState } from '@/core/socket/SocketProvider'
import { useWhereabouts } from '@/core/whereabouts'
import { useCall } from '../useCall'

/** Right after it has connected, the service names the calls that run. */
const patience = 1000

/** Whoever comes by the link of a conversation joins the call that runs there. A later one is not answered by itself. */
export function useCallLink(): void {
  const { currentUser, activeChannelId } = useWhereabouts()
  const { isConnected } = useSocketState()
  const { activeCallCounts, startCall } = useCall()
  // A conversation of others has closed by now.
  const isConversation = activeChannelId === '' || isConversationId(activeChannelId)
  const [linkedId] = useState(isConversation && query().has('invite') ? activeChannelId : null)
  const isReady = linkedId !== null && currentUser !== null && isConnected
  const isRunning = Boolean(activeCallCounts[linkedId ?? ''])

  const follow = useEffectEvent(() => {
    if (!query().has('invite')) return
    removeFromAddress('invite')
    if (isRunning && activeChannelId === linkedId) startCall(activeChannelId)
  })
  useEffect(() => {
    if (!isReady) return
    const waiting = setTimeout(follow, isRunning ? 0 : patience)
    return () => clearTimeout(waiting)
  }, [isReady, isRunning])
}
