import { buildDmChannelId } from '@/core/people'
import type { ChannelRecord } from '@/core/records'
import { peerIn } from './channelRecord'
import type { Channels } from './channels'
import type { Friends } from './friends'
import type { Joining } from './joining'
import { fullName, type People } from './people'
import type { Rights } from './rights'
import type { StoredChannel } from './store/rows'
import type { Store } from './store/Store'

export type Conversations = ReturnType<typeof createConversations>

/** Conversations between two people. They have no channel record: what is kept here lists them again. */
export function createConversations(store: Store, people: People, friends: Friends, rights: Rights, channels: Channels, joining: Joining) {
  const requestOf = (from: string, to: string) => store.messageRequests.first({ from, to })

  /** This person wants to hear no more of what the other one writes, until they write there themselves. */
  function isTurnedAway(peerId: string, userId: string): boolean {
    const state = requestOf(peerId, userId)?.state
    return (state === 'ignored' || state === 'spam') && !friends.areFriends(peerId, userId)
  }

  return {
    /** Whether this person lets the other one come to them, in whatever way: with words, a call or a group. */
    isOpenTo(userId: string, otherId: string): boolean {
      if (friends.hasBlocked(userId, otherId) || store.accounts.get(userId)?.state === 'deleted') return false
      if (userId === otherId || friends.areFriends(userId, otherId)) return true
      if (joining.keepsApart(otherId, userId)) return false
      const isKnown = store.messages.first({ channelId: buildDmChannelId(userId, otherId), senderId: userId }) !== undefined
      return (isKnown || friends.takesMessagesFromStrangers(userId)) && !isTurnedAway(otherId, userId)
    },

    /** The conversations in which something was written, the latest first. */
    listedFor(userId: string): ChannelRecord[] {
      return [...store.conversations.find({ first: userId }), ...store.conversations.find({ second: userId })]
        .sort((a, b) => (b.lastMessageAt ?? '').localeCompare(a.lastMessageAt ?? ''))
        .flatMap(({ id }) => rights.channelAt(id) ?? [])
        .filter((channel) => !isTurnedAway(peerIn(channel, userId), userId))
        .flatMap((channel) => {
          const peer = store.accounts.get(peerIn(channel, userId))
          const { dmUserIds, ...answered } = channels.answer(channel, userId)
          return peer ? { ...answered, dmUserId: peer.id, name: fullName(peer), avatar: people.avatar(peer) } : []
        })
    },

    /** Notes when the conversation was last written in. Writing back to a stranger accepts their message request. */
    noteWriting(channel: StoredChannel, authorId: string, lastMessageAt: string): void {
      const [first = '', second = ''] = channel.dmUserIds ?? []
      if (!channel.id.startsWith('dm-')) return
      store.conversations.put({ id: channel.id, first, second, lastMessageAt })
      const request = requestOf(peerIn(channel, authorId), authorId)
      if (request && request.state !== 'accepted') store.messageRequests.change(request, { state: 'accepted' })
    },

    /** Who hears what this person says there. */
    hearersOf(channel: StoredChannel, speakerId: string): string[] {
      const viewers = rights.viewersOf(channel)
      if (!channel.id.startsWith('dm-')) return viewers
      return viewers.filter((userId) => !isTurnedAway(peerIn(channel, userId), userId) && !friends.hasBlocked(userId, speakerId))
    },
  }
}
