import { useEffect, useEffectEvent, useRef } from 'react'
import { conversationWith } from '@/core/channelLists'
import { setDmClosed } from '@/core/localCache'
import { isOwnDm, peerOfDm } from '@/core/people'
import type { Channel, CurrentUser } from '@/core/records'
import { membersApi } from '@/core/services/membersApi'
import { fullName, unnamedPerson } from '@/core/services/personFields'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { withConversation } from './mergeChannels'
import type { Setter } from './Setter'

type Input = { socket: AppSocket; currentUser: CurrentUser | null; channels: Channel[]; setChannels: Setter<Channel[]> }

/** Nothing rings: a call shows in its conversation, so one that isn't listed yet comes into the list when somebody calls there. */
export function useIncomingCalls({ socket, currentUser, channels, setChannels }: Input): void {
  const ownId = currentUser?.id

  const list = async (channelId: string, peerId: string) => {
    const peer = await membersApi.getUser(peerId)
    const conversation = conversationWith(channelId, { ...peer, id: peerId, name: fullName({ ...peer }) }, unnamedPerson)
    setDmClosed(channelId, false)
    setChannels((listed) => withConversation(listed, conversation))
  }

  const early = useRef<string[]>([]) // the service tells of running calls before the page knows who has signed in
  const onCall = useEffectEvent((channelId: string) => {
    if (!ownId) early.current.push(channelId)
    else if (isOwnDm(channelId, ownId) && !channels.some(({ id }) => id === channelId)) void list(channelId, peerOfDm(channelId, ownId))
  })
  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active }) => {
    if (active && channelId.startsWith('dm-')) onCall(channelId)
  })
  useEffect(() => {
    if (ownId) for (const channelId of early.current.splice(0)) onCall(channelId)
  }, [ownId])
}
