import { useEffect, useRef } from 'react'
import { isReading } from '@/chat/messages/isReading'
import { conversationWith } from '@/core/channelLists'
import { setDmClosed } from '@/core/localCache'
import { addMissing } from '@/core/mendFields'
import { noteDeletion } from '@/core/mergeAnswer'
import { changeMessages, messagesOf } from '@/core/messageCache'
import { withChanges, withLookOf, withPoll } from '@/core/messageChanges'
import { unsentChanges } from '@/core/outbox/messageChangeShelf'
import { isSameRecord, putRecord } from '@/core/outbox/putRecord'
import { peerOfDm } from '@/core/people'
import type { Channel, CurrentUser, Message } from '@/core/records'
import { neededOfMessage } from '@/core/services/newMessage'
import type { AppSocket } from '@/core/socket/socket'
import { useSocketEvent } from '@/core/socket/useSocketEvent'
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
  return here.length > 0 && here.every((person) => there.includes(person))
}

function conversationOf({ channelId, senderId, senderName, senderAvatar }: Message, ownId?: string): Channel {
  const peerId = peerOfDm(channelId, ownId) || senderId
  const isOwn = senderId === ownId
  return conversationWith(channelId, isOwn ? { id: peerId } : { id: peerId, name: senderName, avatar: senderAvatar })
}

/** Everything that somebody wrote there, with the answers of bots to it, and the quotes of it. */
function dropPerson(channelId: string, personId: string): void {
  changeMessages(channelId, (messages) => {
    const isGone = ({ senderId, senderRole, replyTo }: Message) =>
      senderId === personId || (senderRole === 'bot' && replyTo?.senderId === personId)
    if (!messages.some((message) => isGone(message) || message.replyTo?.senderId === personId)) return messages
    for (const message of messages) if (isGone(message)) noteDeletion(message.id)
    const left = messages.filter((message) => !isGone(message))
    return left.map((message) => (message.replyTo?.senderId === personId ? { ...message, replyTo: null } : message))
  })
}

/** Whoever reads a message has read those before it: as many as are unread stand at the end, without one's own. */
const isAmongLast = (messages: Message[], count: number, messageId: string, ownId?: string): boolean =>
  messages
    .filter(({ senderId }) => senderId !== ownId)
    .toReversed()
    .slice(0, count)
    .some(({ id }) => id === messageId)

const recount = (channels: Channel[], channelId: string, count: (unread: number) => number): Channel[] =>
  channels.map((one) => (one.id === channelId ? { ...one, unreadCount: count(one.unreadCount ?? 0) } : one))

/** Messages as they are written, deleted and reacted to anywhere. */
export function useMessageEvents({ socket, currentUser, activeChannelId, setChannels }: Input): void {
  const ownId = currentUser?.id

  const begun = useRef<Message[]>([]) // before the person went to another tab: these tell nothing of what they have read since
  useEffect(() => {
    const note = () => {
      begun.current = messagesOf(activeChannelId).filter(({ delivery }) => delivery)
    }
    document.addEventListener('visibilitychange', note)
    return () => document.removeEventListener('visibilitychange', note)
  }, [activeChannelId])

  useSocketEvent(socket, 'COMMUNITY_CHAT_MESSAGE', (message) => {
    const { id, channelId } = message
    if (!id || !channelId) return
    addMissing([message], neededOfMessage)
    changeMessages(channelId, (messages) => putRecord(withLookOf(message, messages), message))
    const isOpen = channelId === activeChannelId
    if (!isOpen && isSameConversation(activeChannelId, channelId, ownId)) {
      changeMessages(activeChannelId, (messages) => putRecord(withLookOf(message, messages), message))
    }

    const isDirect = channelId.startsWith('dm-')
    if (isDirect) setDmClosed(channelId, false)
    const isOwn = message.senderId === ownId
    const isUnread = !(isOpen && isReading()) && !isOwn
    const isAnswer = isOwn && !begun.current.some((one) => isSameRecord(one, message))
    const isReadElsewhere = isAnswer && isOpen && document.hidden // whoever answers there has read there
    setChannels((channels) => {
      const isListed = channels.some(({ id }) => id === channelId)
      const listed = isListed || !isDirect ? channels : [conversationOf(message, ownId), ...channels]
      if (isUnread) return recount(listed, channelId, (unread) => unread + 1)
      return isReadElsewhere ? recount(listed, channelId, () => 0) : listed
    })
  })

  useSocketEvent(socket, 'COMMUNITY_MESSAGE_DELETED', ({ id, channelId, senderId }) => {
    if (senderId) {
      dropPerson(channelId, senderId)
      // Where this person has written too, the lists that are loaded now bring the conversation back.
      const isWithThem = (channel: Channel) => channel.id !== activeChannelId && peerOfDm(channel.id, ownId) === senderId
      return setChannels((channels) => (channels.some(isWithThem) ? channels.filter((channel) => !isWithThem(channel)) : channels))
    }
    const held = messagesOf(channelId)
    setChannels((channels) => {
      const { unreadCount = 0 } = channels.find((channel) => channel.id === channelId) ?? {}
      return isAmongLast(held, unreadCount, id, ownId) ? recount(channels, channelId, () => unreadCount - 1) : channels
    })
    noteDeletion(id)
    changeMessages(channelId || activeChannelId, (messages) => {
      const left = messages.filter((message) => message.id !== id)
      return left.length === messages.length ? messages : left
    })
  })

  useSocketEvent(socket, 'COMMUNITY_REACTION_UPDATED', ({ id, channelId, reactions, poll }) =>
    changeMessages(channelId || activeChannelId, (messages) => {
      const place = messages.findIndex((message) => message.id === id)
      const message = messages[place]
      if (!message) return messages
      const changed = messages.with(place, poll ? withPoll({ ...message, reactions }, poll) : { ...message, reactions })
      return withChanges(changed, unsentChanges()) // the service may have told it before it heard of these
    }),
  )
}
