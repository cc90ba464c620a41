import { loadBack, loadNewest } from '../history/loadHistory'
import { apiPath } from '../http'
import { makeId } from '../ids'
import { allMessages, changeMessages, messagesOf } from '../messageCache'
import { pollOf, togglePin, toggleReaction, voteInPoll, withPoll } from '../messageChanges'
import { messageShelf } from '../outbox/messageShelf'
import { type NotSent, send, takeBack } from '../outbox/outbox'
import { inOrder } from '../outbox/putRecord'
import type { Known, Message, Poll } from '../records'
import { hasId, isRecord } from '../shapes'
import { loadList, type Refused, write } from './answers'
import { neededOfMessage, newMessage } from './newMessage'
import { searchGifs } from './searchGifs'

type SenderFields = 'senderId' | 'senderName' | 'senderUsername' | 'senderEmail' | 'senderAvatar' | 'senderRole'
export type NewMessage = Partial<Pick<Message, SenderFields | 'clientId' | 'content' | 'attachments' | 'poll' | 'replyTo'>>

type Reacted = { id: string; channelId?: string; reactions: Record<string, string[]> }
const isReacted = (answer: unknown): answer is Reacted => isRecord(answer) && isRecord(answer.reactions)
type Voted = { id: string; channelId?: string; poll?: Poll }

/** Changes a message wherever this device holds it; answers it as it is then. */
function changeMessage(messageId: string, change: (message: Message) => Message): Message | undefined {
  const place = Object.entries(allMessages()).find(([, messages]) => messages.some(({ id }) => id === messageId))
  if (!place) return undefined
  const changed = changeMessages(place[0], (messages) => messages.map((one) => (one.id === messageId ? change(one) : one)))
  return changed.find(({ id }) => id === messageId)
}

/** Answers the way back. */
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
    const { refusal } = await write('DELETE', apiPath`/v1/colony/messages/${sent.id}`)
    if (!refusal) return { success: true, id: messageId }
    bringBack()
    return refusal
  },

  /** It shows at once, and goes again when the service refuses. */
  async toggleReaction(messageId: string, emoji: string, userId: string): Promise<Reacted | Refused> {
    const before = findMessage(messageId)?.reactions
    const message = changeMessage(messageId, (one) => ({ ...one, reactions: toggleReaction(one.reactions, emoji, userId) }))
    const { refusal, answer } = await write('POST', apiPath`/v1/colony/messages/${messageId}/reactions`, { emoji, userId })
    if (isReacted(answer)) return answer
    if (!refusal) return { id: messageId, channelId: message?.channelId, reactions: message?.reactions ?? {} }
    // Unless the service has told of others' reactions meanwhile: then ours is gone already.
    if (message) changeMessage(messageId, (one) => (one.reactions === message.reactions ? { ...one, reactions: before } : one))
    return refusal
  },

  /** The vote is laid over the poll that this device holds: the service tells nobody else of it. */
  async votePoll(messageId: string, answerIds: (string | number)[], userId: string, channelId?: string): Promise<Voted | Refused> {
    const { refusal } = await write('POST', apiPath`/v1/colony/messages/${messageId}/poll-vote`, { answerIds, userId, channelId })
    if (refusal) return refusal
    const message = changeMessage(messageId, (one) => {
      const poll = pollOf(one)
      return poll ? withPoll(one, voteInPoll(poll, answerIds, userId)) : one
    })
    return { id: messageId, channelId: message?.channelId ?? channelId, poll: message && pollOf(message) }
  },

  async getPinnedMessages(channelId: string): Promise<Message[]> {
    const pinned = await loadList<Message>(apiPath`/v1/colony/channels/${channelId}/pins`, {}, neededOfMessage)
    return pinned ?? messagesOf(channelId).filter(({ isPinned }) => isPinned)
  },

  /** `isPinned` of the answer tells what the message is now. */
  async togglePinMessage(messageId: string, channelId: string, userName?: string): Promise<Known<Message, 'id'> | Refused> {
    const { refusal, answer } = await write('POST', apiPath`/v1/colony/messages/${messageId}/pin`, { userName })
    if (refusal) return refusal
    const change = (message: Message) => (hasId<Message>(answer) ? { ...message, ...answer } : togglePin(message, userName))
    const messages = changeMessages(channelId, (list) => list.map((one) => (one.id === messageId ? change(one) : one)))
    return hasId<Message>(answer) ? answer : (messages.find(({ id }) => id === messageId) ?? { id: messageId })
  },

  searchGifs,
}
