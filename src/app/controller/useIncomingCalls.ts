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

  useSocketEvent(socket, 'COMMUNITY_CALL_STATE', ({ channelId, active }) => {
    const isOwn = ownId !== undefined && channelId.startsWith('dm-') && isOwnDm(channelId, ownId)
    if (active && isOwn && !channels.some(({ id }) => id === channelId)) void list(channelId, peerOfDm(channelId, ownId))
  })
}
