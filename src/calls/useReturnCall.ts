/*
 * Leads back to a past call: it finds where the call took place, opens that channel or
 * conversation, and starts the call if there is one to start. The place decides both what is
 * opened and which id is called. Without a signed-in user it only opens the place.
 */
import { colonyOf, isColonyChannel, isConversationId } from '@/core/channelLists'
import { homeColonyId } from '@/core/localCache'
import { buildDmChannelId } from '@/core/people'
import type { CallLogEntry } from '@/core/records'
import { resolveChannelKind } from '@/core/services/resolveChannelKind'
import { useWhereabouts } from '@/core/whereabouts'
import type { Call } from './useCall'

type PastCall = Pick<CallLogEntry, 'peerId' | 'peerName' | 'colonyId'> & { isVideo?: boolean }

/** Calls somebody, or joins the call in a colony's channel, and goes there. */
export function useReturnCall(startCall: Call['startCall']): (call: PastCall) => void {
  const { channels, currentUser, openChannel, openConversation } = useWhereabouts()
  return ({ peerId, peerName, colonyId, isVideo: video }) => {
    const channel = channels.find(({ id }) => id === peerId)
    // The logged colony wins, then the channel's own, then home for a conversation id. If all
    // three fail, peerId is taken as a person's id, and the call needs the channel id built from
    // both people.
    const place = colonyId || (channel && colonyOf(channel)) || (isConversationId(peerId) && homeColonyId) // a group has a channel, too
    if (place) openChannel(peerId, place)
    else openConversation({ id: peerId, name: peerName })
    // In a colony only a voice channel is called; a stage or any other kind is just opened. A
    // channel missing from the list counts as one for talking.
    const isForTalking = !channel || !isColonyChannel(channel) || resolveChannelKind(channel) === 'voice'
    if (currentUser && isForTalking) startCall(place ? peerId : buildDmChannelId(currentUser.id, peerId), { video })
  }
}
