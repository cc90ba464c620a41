import { loadBack, loadNewest } from '../history/loadHistory'
import { apiPath } from '../http'
import { makeId } from '../ids'
import { allMessages, changeMessages, messagesOf } from '../messageCache'
import { pollOf, toggleReaction } from '../messageChanges'
import { sendChange } from '../outbox/messageChangeShelf'
import { messageShelf } from '../outbox/messageShelf'
import { type NotSent, send, takeBack } from '../outbox/outbox'
import { inOrder } from '../outbox/putRecord'
import type { Known, Message, Poll } from '../records'
import { loadList, type Refused } from './answers'
import { neededOfMessage, newMessage } from './newMessage'
import { searchGifs } from './searchGifs'

type SenderFields = 'senderId' | 'senderName' | 'senderUsername' | 'senderEmail' | 'senderAvatar' | 'senderRole'
export type NewMessage = Partial<Pick<Message, SenderFields | 'clientId' | 'content' | 'attachments' | 'poll' | 'replyTo'>>

type Reacted = { id: string; channelId?: string; reactions: Record<string, string[]> }
type Voted = { id: string; channelId?: string; poll?: Poll }

/** Changes a message wherever this device holds it; answers it as it is then. */
function changeMessage(messageId: string, change: (message: Message) => Message): Message | undefined {
  const place = Object.entries(allMessages()).find(([, messages]) => messages.some(({ id }) => id === messageId))
  if (!place) return undefined
  const changed = changeMessages(place[0], (messages) => messages.map((one) => (one.id === messageId ? change(one) : one)))
  return changed.find(({ id }) => id === messageId)
}

/** Answers a function that brings the message back. */
function dropMessage(messageId: string): () => void {
  const holdsIt = (list: Message[]) => list.some(({ id }) => id === messageId)
  const before = Object.entries(allMessages()).filter(([, list]) => holdsIt(list))
  for (const [channelId] of before) changeMessages(channelId, (list) => list.filter(({ id }) => id !== messageId))
  return () => {
    for (const [channelId, earlier] of before) {
      const dropped = earlier.filter(({ id }) => id === messageId)
      changeMessages(channelId, (list) => (holdsIt(list) ? list : [...list, ...dropped].sort(inOrder)))
    }
  }
}

const findMessage = (messageId: string): Message | undefined =>
  Object.values(allMessages())
    .flat()
    .find(({ id }) => id === messageId)

export const messagesApi = {
  getMessages: loadNewest,
  loadBack,

  /**
   * The message stands in its channel's list at once, waiting, and stays there until the service has taken it: see
   * `outbox`. Answers the service's record, the waiting one when no answer came, or why it was refused.
   */
  sendMessage(channelId: string, { clientId, ...fields }: NewMessage = {}): Promise<Message | NotSent<Message>> {
    const message: Message = { ...newMessage(fields, 'Anonymous'), id: clientId || makeId('msg'), channelId }
    return send(messageShelf(channelId), message, fields.senderId)
  },

  /** It leaves the lists at once, and comes back when the service refuses. */
  async deleteMessage(messageId: string): Promise<{ success: true; id: string } | Refused> {
    const message = findMessage(messageId)
    const sent = message?.delivery ? await takeBack(messageShelf(message.channelId), messageId) : { id: messageId }
    if (!sent) return { success: true, id: messageId }
    const bringBack = dropMessage(sent.id)
    const refusal = await sendChange({ action: 'delete', messageId: sent.id, channelId: message?.channelId })
    if (!refusal) return { success: true, id: messageId }
    bringBack()
    return refusal
  },

  /** It shows at once, and goes again when the service refuses. */
  async toggleReaction(messageId: string, emoji: string, userId: string): Promise<Reacted | Refused> {
    const before = findMessage(messageId)?.reactions
    const message = changeMessage(messageId, (one) => ({ ...one, reactions: toggleReaction(one.reactions, emoji, userId) }))
    const isOn = message && (message.reactions?.[emoji]?.includes(userId) ?? false)
    const channelId = message?.channelId
    const refusal = await sendChange({ action: 'react', messageId, channelId, userId, emoji, isOn })
    if (!refusal) return { id: messageId, channelId, reactions: findMessage(messageId)?.reactions ?? {} }
    // Unless the service has told of others' reactions meanwhile: then ours is gone already.
    if (message) changeMessage(messageId, (one) => (one.reactions === message.reactions ? { ...one, reactions: before } : one))
    return refusal
  },

  /** The vote is laid over the poll that this device holds. */
  async votePoll(messageId: string, answerIds: (string | number)[], userId: string, channelId?: string): Promise<Voted | Refused> {
    const refusal = await sendChange({ action: 'vote', messageId, channelId, userId, answerIds })
    if (refusal) return refusal
    const message = findMessage(messageId)
    return { id: messageId, channelId: message?.channelId ?? channelId, poll: message && pollOf(message) }
  },

  /** Null when no list came and none is known here. */
  async getPinnedMessages(channelId: string): Promise<Message[] | null> {
    const pinned = await loadList<Message>(apiPath`/v1/colony/channels/${channelId}/pins`, {}, neededOfMessage)
    const known = messagesOf(channelId).filter(({ isPinned }) => isPinned)
    return pinned ?? (known.length > 0 ? known : null)
  },

  /** `isPinned` of the answer tells what the message is now. */
  async togglePinMessage(messageId: string, channelId: string, userName?: string): Promise<Known<Message, 'id'> | Refused> {
    const before = findMessage(messageId)
    const refusal = await sendChange({ action: 'pin', messageId, channelId, userName, isOn: before && !before.isPinned })
    return refusal ?? findMessage(messageId) ?? { id: messageId }
  },

  searchGifs,
}
