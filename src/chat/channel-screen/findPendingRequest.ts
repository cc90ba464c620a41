/*
 * Finds the first request that matches a direct conversation, by the other person's id or by name
 * in any case.
 */
import { peerOfDm } from '@/core/people'
import type { Channel, MessageRequest } from '@/core/records'
import { conversationKind } from '../messages/conversationKind'

/** What a stranger who writes here still waits for. */
export function findPendingRequest(channel: Channel, requests: MessageRequest[], ownId?: string): MessageRequest | undefined {
  if (conversationKind(channel) !== 'direct') return undefined
  const peerId = channel.dmUserId || peerOfDm(channel.id, ownId)
  const name = channel.name.toLowerCase()
  // Empty ids and names are ruled out first, or an empty username would match a nameless channel.
  const isTheirs = ({ id, userId, username }: MessageRequest) =>
    (peerId !== '' && [userId, id].includes(peerId)) || (name !== '' && username?.toLowerCase() === name)
  return requests.find(isTheirs)
}
