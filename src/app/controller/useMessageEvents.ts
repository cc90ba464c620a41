/*
 * Keeps the message cache, the unread counts and the list of direct conversations in step with
 * what the socket tells. A new message is first mended, then stored, then counted, and at last
 * brings its conversation into the list if it is a direct one. Deletions take the way back, for
 * one message or for all that a person wrote in a channel. Replies in threads and deleted threads
 * are left to a module that is loaded when it is needed.
 */
import { isEndInSight } from '@/chat/messages/endInSight'
import { isReading } from '@/chat/messages/isReading'
import { loadGoneThreads } from '@/chat/threads/loadGoneThreads'
import { conversationWith } from '@/core/channelLists'
import { setDmClosed } from '@/core/localCache'
import { addMissing } from '@/core/mendFields'
import { changeMessages, dropMessages, messagesOf } from '@/core/messageCache'
import { withChanges, withLookOf, withPoll } from '@/core/messageChanges'
import { unsentChanges } from '@/core/outbox/messageChangeShelf'
import { putRecord } from '@/core/outbox/putRecord'
import { peerOfDm } from '@/core/people'
import type { Channel, CurrentUser, Message } from '@/core/records'
import { neededOfMessage } from '@/core/services/newMessage'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
import { forgetUnread, noteCount, noteDeleted, noteMessage } from '@/core/unread'
import type { Setter } from './Setter'

type Input = {
  socket: AppSocket
  currentUser: CurrentUser | null
  activeChannelId: string
  setChannels: Setter<Channel[]>
}

/** People in the id of a direct conversation, but for the reader. */
const othersIn = (channelId: string, ownId?: string): string[] =>
  channelId
    .replace(/^dm-/, '')
    .split('-')
    .filter((piece) => piece !== '' && piece !== ownId && piece !== 'chat')

/** An old conversation names only one person, `dm-<id>`: what both wrote since stands under the id of the pair. */
function isSameConversation(openId: string, messageChannelId: string, ownId?: string): boolean {
  if (!openId.startsWith('dm-') || !messageChannelId.startsWith('dm-')) return false
  const here = othersIn(openId, ownId)
  const there = othersIn(messageChannelId, ownId)
  // For the reader ayu, "dm-bima" and "dm-ayu-bima" both come down to bima and are the same. The
  // length has to be checked: "every" is true of an empty list, so an id that names nobody else
  // would match any direct conversation.
  return here.length > 0 && here.every((person) => there.includes(person))
}

/**
 * On an own message the sender's name and picture are the reader's, so only the id of the other
 * person is passed on. If the channel id yields no peer, the sender stands in.
 */
function conversationOf({ channelId, senderId, senderName, senderAvatar }: Message, ownId?: string): Channel {
  const peerId = peerOfDm(channelId, ownId) || senderId
  const isOwn = senderId === ownId
  return conversationWith(channelId, isOwn ? { id: peerId } : { id: peerId, name: senderName, avatar: senderAvatar })
}

/** Everything that somebody wrote there, also what is only quoted, with the answers of bots to it. */
const writtenBy = (personId: string, channelId: string): string[] =>
  messagesOf(channelId).flatMap(({ id, senderId, senderRole, replyTo }) => {
    // If bima wrote m1, a bot answered it with m2 and ayu quoted it in m3, this gives m1, m2 and
    // m1 again, but not m3. The quoted id counts even if m1 itself is not in the cache, and ids
    // may come more than once.
    const quoted = replyTo?.senderId === personId ? [replyTo.id] : []
    const isGone = senderId === personId || (senderRole === 'bot' && quoted.length > 0)
    return isGone ? [id, ...quoted] : quoted
  })

/** Messages as they are written, deleted and reacted to anywhere. */
export function useMessageEvents({ socket, currentUser, activeChannelId, setChannels }: Input): void {
  const ownId = currentUser?.id

  useSocketEvent(socket, 'COMMUNITY_CHAT_MESSAGE', (message) => {
    const { id, channelId } = message
    if (!id || !channelId) return
    // Has to come before the message is stored, as the lines below use this same object.
    addMissing([message], neededOfMessage)
    changeMessages(channelId, (messages) => putRecord(withLookOf(message, messages), message))
    const isOpen = channelId === activeChannelId
    // The open screen reads the messages under its own id, so without a second copy there the new
    // message would not appear in an old conversation.
    if (!isOpen && isSameConversation(activeChannelId, channelId, ownId)) {
      changeMessages(activeChannelId, (messages) => putRecord(withLookOf(message, messages), message))
    }

    // Own messages are never noted. Those of others count as seen only if the channel is open, the
    // person is reading and the end of the list is in sight.
    if (message.senderId !== ownId) noteMessage(message, isOpen && isReading() && isEndInSight(channelId))
    if (!channelId.startsWith('dm-')) return
    setDmClosed(channelId, false)
    // A listed conversation leaves the very same array, which spares React a render; a new one
    // goes to the front.
    setChannels((channels) => (channels.some(({ id }) => id === channelId) ? channels : [conversationOf(message, ownId), ...channels]))
  })
  useSocketEvent(socket, 'COMMUNITY_CHANNEL_READ', ({ channelId, ...state }) => noteCount(channelId, state))

  useSocketEvent(socket, 'COMMUNITY_MESSAGE_DELETED', ({ id, channelId, senderId, authorId, createdAt, thread }) => {
    if (thread) return void loadGoneThreads().then(({ dropReply }) => dropReply(id, thread))
    // With a senderId the event means all that this person wrote in the channel, and the single id
    // is not looked at.
    if (senderId) {
      dropMessages(channelId, writtenBy(senderId, channelId))
      forgetUnread(channelId)
      // Where this person has written too, the lists that are loaded now bring the conversation back.
      const isWithThem = (channel: Channel) => channel.id !== activeChannelId && peerOfDm(channel.id, ownId) === senderId
      // The open conversation stays in the list even if it is with this person, so the screen does
      // not lose its channel.
      return setChannels((channels) => (channels.some(isWithThem) ? channels.filter((channel) => !isWithThem(channel)) : channels))
    }
    // Own messages were not noted when they came, so their deletion is not noted either.
    if (authorId !== ownId) noteDeleted(channelId, id, createdAt)
    dropMessages(channelId || activeChannelId, [id])
  })

  useSocketEvent(socket, 'COMMUNITY_THREAD_DELETED', (thread) => loadGoneThreads().then(({ loseThread }) => loseThread(thread)))

  useSocketEvent(socket, 'COMMUNITY_REACTION_UPDATED', ({ id, channelId, reactions, poll }) =>
    changeMessages(channelId || activeChannelId, (messages) => {
      const place = messages.findIndex((message) => message.id === id)
      const message = messages[place]
      // Has to stand before the change: for an unknown id the place is -1, and "with" would take
      // that as the last message and overwrite it.
      if (!message) return messages
      const changed = messages.with(place, poll ? withPoll({ ...message, reactions }, poll) : { ...message, reactions })
      return withChanges(changed, unsentChanges()) // the service may have told it before it heard of these
    }),
  )
}
