import { colonyOf, isColonyChannel } from '@/core/channelLists'
import type { CallLogEntry } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import type { Call } from './useCall'

type PastCall = Pick<CallLogEntry, 'peerId' | 'peerName' | 'colonyId'>

/** Back to whom a call was with: the conversation with a person, or the colony's channel, whose call one joins. */
export function useReturnCall(startCall: Call['startCall']): (call: PastCall) => void {
  const { channels, openChannel, openConversation } = useWhereabouts()
  return ({ peerId, peerName, colonyId }) => {
    const channel = channels.find(({ id }) => id === peerId)
    const place = colonyId || (channel && isColonyChannel(channel) && colonyOf(channel))
    if (!place) return openConversation({ id: peerId, name: peerName })
    openChannel(peerId, place)
    startCall(peerId)
  }
}
