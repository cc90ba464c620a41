/*
 * Keeps a call history for each account. An entry is written by the page of the person it belongs
 * to, but the direction is checked against what the server knows of the call. Entries go out
 * without the account id that they are filed under.
 */
import { isConversationId } from '@/core/channelLists'
import { buildDmChannelId } from '@/core/people'
import type { CallLogEntry } from '@/core/records'
import { address, complete, flag, oneOf, optional, orNull, text } from '../fields'
import { newId } from '../ids'
import { madeOnce } from '../madeOnce'
import type { Service } from '../Service'

const entryShape = {
  type: oneOf(['outgoing', 'incoming', 'missed'], 'outgoing'),
  isVideo: flag(),
  peerId: text(200),
  peerName: text(200),
  peerAvatar: orNull(address),
  isDm: optional(flag()),
  channelId: optional(text(200)),
  duration: optional(text(20)),
  colonyId: optional(text(100)),
  hubName: optional(text(200)),
  hubIcon: optional(orNull(address)),
}

export function callLogRoutes({ routes, store, calls }: Service): void {
  routes.get('/v1/community/calls/logs', ({ me }) =>
    store.callLogs.history({ userId: me.id }).map(({ userId, ...entry }): CallLogEntry => entry),
  )

  routes.post('/v1/community/calls/logs', ({ me, body }) => {
    const given = complete(body, entryShape)
    // `peerId` may be a conversation already; a person's id is first turned into the conversation
    // between the two.
    const conversationId = isConversationId(given.peerId) ? given.peerId : buildDmChannelId(me.id, given.peerId)
    // If somebody else opened the call, it is 'incoming' whatever the page says. When no opener is
    // known, the page's word stands.
    const type = (calls.openedBy(conversationId, me.id) ?? me.id) === me.id ? given.type : 'incoming'
    const add = () => store.callLogs.add({ id: newId('log'), ...given, type, timestamp: new Date().toISOString(), userId: me.id })
    const { userId, ...entry } = madeOnce(store, me, body, store.callLogs, add)
    return entry
  })
}
