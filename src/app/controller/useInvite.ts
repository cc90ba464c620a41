import { useEffect, useEffectEvent, useState } from 'react'
import type { InvitePlace } from '@/colonies/dialogs/useJoining'
import { changeQuery, query } from '@/core/address'
import { isConversationId } from '@/core/channelLists'
import { storedToken } from '@/core/http'
import { announce } from '@/core/windowEvents'
import { readPlace } from '../address'

type Join = (link: string, place: InvitePlace) => Promise<void>

/**
 * Follows the invite that stands in the address. While signed out its code waits there for the sign-in. Answers whether the
 * person is still on their way in. On the address of a conversation it names no colony: it leads into the call there.
 */
export function useInvite(userId: string | undefined, handleJoinColony: Join): boolean {
  const [isEntering, setIsEntering] = useState(false)
  const follow = useEffectEvent(async () => {
    const code = query().get('invite')
    const { channelId = '' } = readPlace()
    if (!code || isConversationId(channelId)) return
    if (code.startsWith('tpl-')) {
      announce('quorvane_open_create_colony', { code }) // it would found a colony: the person is asked first
      return changeQuery({ invite: null })
    }
    setIsEntering(true)
    // A channel that the link names and that is gone is not replaced by another one's call.
    await handleJoinColony(code, channelId ? { channelId } : { activityAppId: query().get('activity') ?? undefined })
    setIsEntering(false)
    if (storedToken()) changeQuery({ invite: null }) // a session that has ended has to be renewed first
  })
  useEffect(() => {
    if (userId) void follow()
  }, [userId])
  return isEntering
}
