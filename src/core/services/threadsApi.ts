import { anyContains } from '../anyContains'
import { apiPath } from '../http'
import { makeId } from '../ids'
import { isJustDeleted } from '../mergeAnswer'
import { inTurn } from '../outbox/inTurn'
import { isDeletedHere } from '../outbox/messageChangeShelf'
import { type NotSent, send, shelve, takeBack, withoutForeign } from '../outbox/outbox'
import { receiveList } from '../outbox/receiveList'
import { findThread, threadMessageShelf, threadShelf } from '../outbox/threadShelves'
import { dropFiles } from '../outbox/unsentFiles'
import type { Thread, ThreadMessage } from '../records'
import { loadList } from './answers'
import { neededOfMessage, newMessage } from './newMessage'

type NewThread = { name: string; creatorName?: string; creatorAvatar?: string | null; initialMessage?: string; messageId?: string }

type MessageFields = 'senderId' | 'senderName' | 'senderEmail' | 'senderAvatar' | 'senderRole' | 'content' | 'attachments' | 'replyTo'
type NewThreadMessage = Partial<Pick<ThreadMessage, MessageFields | 'channelId' | 'clientId'>>

const now = () => new Date().toISOString()

function makeThreadMessage(threadId: string, channelId: string, { clientId, ...fields }: NewThreadMessage): ThreadMessage {
  return { ...newMessage(fields, 'You'), id: clientId || makeId('msg_th'), channelId, threadId }
}

/** An answer may be older than a deletion, or know nothing of it yet. */
const withoutGone = <T extends { id: string }>(list: T[]): T[] => list.filter((one) => !isJustDeleted(one.id) && !isDeletedHere(one))

/** A thread takes along what this device keeps of it. */
function forgetThread(channelId: string, threadId: string): void {
  const messages = threadMessageShelf(threadId)
  for (const { attachments } of messages.read()) dropFiles(attachments)
  messages.write(() => [])
  threadShelf(channelId).write((list) => list.filter(({ id }) => id !== threadId))
}

/** The lists that are asked for, in order, each with the threads held when it was. */
const questions: { channelId: string; before: Thread[] }[] = []

export const threadsApi = {
  /** Null when no list came and none is known here. */
  async getThreads(channelId: string, search?: string): Promise<Thread[] | null> {
    const shelf = threadShelf(channelId)
    const question = { channelId, before: shelf.read() }
    questions.push(question)
    const list = await loadList<Thread>(apiPath`/v1/colony/channels/${channelId}/threads`, { search })
    const answer = list && withoutGone(list)
    const place = questions.indexOf(question)
    questions.splice(place, 1)
    if (answer && !search) {
      // What it brings is no change made here: it gives way to the answer of a later question.
      const ids = new Set(answer.map(({ id }) => id))
      for (const other of questions.slice(place))
        if (other.channelId === channelId) other.before = [...answer, ...other.before.filter(({ id }) => !ids.has(id))]
      return receiveList(shelf, question.before, answer)
    }
    // An answer to a search may hold all threads or some: it is narrowed here, and the stored list stays whole.
    const known = withoutForeign(shelf.read())
    if (!answer && known.length === 0) return null
    return (answer ?? known).filter(({ name }) => anyContains([name], search ?? ''))
  },

  /** Without an answer the thread waits with all that is written in it. A refused one leaves nothing: its form is still open. */
  async createThread(channelId: string, input: NewThread): Promise<Thread | NotSent<Thread>> {
    const shelf = threadShelf(channelId)
    const { initialMessage, messageId, creatorName = 'You', creatorAvatar = null } = input
    const thread: Thread = {
      id: makeId('thread'),
      channelId,
      name: input.name.trim(),
      creatorId: 'me',
      creatorName,
      creatorAvatar,
      messageCount: initialMessage ? 1 : 0,
      lastMessageAt: now(),
      createdAt: now(),
      ...(messageId && { messageId }),
    }
    if (initialMessage) {
      const opening = { content: initialMessage, senderName: creatorName, senderAvatar: creatorAvatar }
      shelve(threadMessageShelf(thread.id), { ...makeThreadMessage(thread.id, channelId, opening), clientId: thread.id })
    }
    const answer = await send(shelf, thread)
    if (!answer.id) await threadsApi.takeBackThread(channelId, thread.id)
    return answer
  },

  /** Null when no list came: the messages on screen stay. */
  async loadThreadMessages(threadId: string): Promise<ThreadMessage[] | null> {
    const shelf = threadMessageShelf(threadId)
    const before = shelf.read()
    const list = await loadList<ThreadMessage>(apiPath`/v1/colony/threads/${threadId}/messages`, {}, neededOfMessage)
    const answer = list && withoutGone(list)
    // This device keeps only the threads that somebody has written in here.
    return answer && shelf.read().length > 0 ? receiveList(shelf, before, answer) : answer
  },

  async sendThreadMessage(
    threadId: string,
    to: string | NewThreadMessage,
    more: NewThreadMessage = {},
  ): Promise<ThreadMessage | NotSent<ThreadMessage>> {
    const fields = typeof to === 'string' ? more : to
    const channelId = typeof to === 'string' ? to : (to.channelId ?? '')
    const thread = findThread(channelId, threadId) // it may have gone out while this was written
    const id = thread?.id ?? threadId
    const reply = { ...makeThreadMessage(id, channelId, fields), ...(thread && !thread.delivery && { thread }) }
    return send(threadMessageShelf(id, channelId), reply, fields.senderId)
  },

  /** A refused message leaves its thread; so does one that still waits. Answers the service's record when it has gone out all the same. */
  takeBackThreadMessage: (threadId: string, messageId: string, channelId?: string): Promise<ThreadMessage | undefined> =>
    takeBack(threadMessageShelf(threadId, channelId), messageId),

  /**
   * One that still waits, or was refused, goes with all that was written in it. Answers the service's record when it has gone out all
   * the same.
   */
  async takeBackThread(channelId: string, threadId: string): Promise<Thread | undefined> {
    const sent = await takeBack(threadShelf(channelId), threadId)
    if (!sent) await inTurn(threadMessageShelf(threadId).name, async () => forgetThread(channelId, threadId)) // a reply under way would come back
    return sent
  },
}
