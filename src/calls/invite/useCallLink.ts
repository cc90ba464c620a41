import { useEffect, useEffectEvent, useState } from 'react'
import { query, removeFromAddress } from '@/core/address'
import { homeColonyId } from '@/core/localCache'
import { useSocketState } from '@/core/socket/SocketProvider'
import { whenIdle } from '@/core/whenIdle'
import { useWhereabouts } from '@/core/whereabouts'
import { useCall } from '../useCall'

/** Right after it has connected, the service names the calls that run. A page that still has much to do hears it late. */
const patience = 1000

/**
 * Whoever comes by the link of a conversation joins the call that runs there, with its activity. A later one is not answered by
 * itself. Any other invite leads into a colony.
 */
export function useCallLink(): void {
  const { currentUser, activeChannelId } = useWhereabouts()
  const { isConnected } = useSocketState()
  const { activeCallCounts, startCall } = useCall()
  const [linkedId] = useState(query().get('invite') === homeColonyId ? activeChannelId : null)
  const isReady = linkedId !== null && currentUser !== null && isConnected
  const isRunning = Boolean(activeCallCounts[linkedId ?? ''])

  const follow = useEffectEvent(() => {
    if (!isReady || !query().has('invite')) return
    const isThere = isRunning && activeChannelId === linkedId
    removeFromAddress('invite', ...(isThere ? [] : ['activity']))
    if (isThere) startCall(activeChannelId)
  })
  useEffect(() => {
    if (isReady && isRunning) follow()
    else if (isReady) whenIdle(() => setTimeout(follow, patience))
  }, [isReady, isRunning])
}
