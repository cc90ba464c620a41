import { apiPath, request } from '../http'
import { withoutDoubles } from '../localCache'
import { isEqual } from '../mergeAnswer'
import type { Message, Thread, ThreadMessage } from '../records'
import { readItem, removeItem, writeItem } from '../storage'
import { announce, type Delivered } from '../windowEvents'
import { tellOtherTabs } from './otherTabs'
import { type Shelf, sendWaiting, withoutForeign } from './outbox'
import { isSameRecord, isWaiting, putRecord, type Sendable } from './putRecord'
import { answerOfPlace } from './unsentPlace'
import { unsentRecords } from './unsentRecords'

const listName = 'quorvane_threads'
const copyName = 'quorvane_thread_msgs'
const unsent = unsentRecords('quorvane_unsent_replies')
const unsentThreads = unsentRecords('quorvane_unsent_threads')

/**
 * Newest first. One that the service is known to have waits no more, even where another tab's news of it are yet to come. One that is
 * in no list any more stays for as long as somebody can still save what they have answered there.
 */
function readThreads(channelId: string): Thread[] {
  const copy = readItem(listName, channelId)
  const isNew = (thread: Thread) => thread.channelId === channelId && !copy.some((one) => isSameRecord(one, thread))
  const others = unsentThreads.read().filter(isNew).reverse()
  const answered = withoutForeign(unsent.read()).flatMap(({ thread }) => (thread && isNew(thread) ? thread : []))
  return others.length + answered.length > 0 ? withoutDoubles([...others, ...copy, ...answered]) : copy
}

/** The service gives a thread that was begun here another id: it is found by both. */
export const findThread = (channelId: string, threadId: string): Thread | undefined =>
  readThreads(channelId).find(({ id, clientId }) => id === threadId || clientId === threadId)

const currentId = (channelId: string, threadId: string): string => findThread(channelId, threadId)?.id ?? threadId

/** A reply keeps the id under which its thread was begun. */
const threadOf = ({ channelId = '', threadId }: ThreadMessage): string => currentId(channelId, threadId)

export const threadShelf = (channelId: string): Shelf<Thread> => ({
  name: `threads_${channelId}`,
  isNewestFirst: true,
  read: () => readThreads(channelId),
  write: (change) => {
    const threads = change(readThreads(channelId))
    const copy = threads.filter(({ delivery }) => !delivery)
    if (!isEqual(copy, readItem(listName, channelId))) writeItem(listName, copy, channelId) // else another tab's news would go
    unsentThreads.write((all) => [...all.filter((one) => one.channelId !== channelId), ...threads])
  },
  post: async (thread) => {
    const { id: clientId, name, creatorName, creatorAvatar, messageId } = thread
    const initialMessage = unsent.read().find((reply) => reply.clientId === clientId)?.content
    const body = { clientId, name, creatorName, creatorAvatar, initialMessage, messageId }
    return answerOfPlace(channelId) ?? request('POST', apiPath`/v1/colony/channels/${channelId}/threads`, body, { mayRepeat: true })
  },
  tell: (change) => {
    announce('quorvane_thread_delivery', change)
    if (change.now && !isWaiting(change.now)) void sendWaiting(threadMessageShelf(change.now.id))
  },
})

/** With its channel it follows a thread that was begun here to the id that the service gives it. */
export function threadMessageShelf(threadId: string, channelId = ''): Shelf<ThreadMessage> {
  const id = () => currentId(channelId, threadId)
  const isOwn = (reply: ThreadMessage) => threadOf(reply) === id()
  const read = () =>
    unsent
      .read()
      .filter(isOwn)
      .reduce((list, reply) => putRecord(list, reply), readItem(copyName, id()))
  return {
    name: `thread_${threadId}`,
    read,
    write: (change) => {
      const replies = change(read())
      const copy = replies.filter(({ delivery }) => !delivery)
      if (copy.length > 0) writeItem(copyName, copy, id())
      else removeItem(copyName, id())
      unsent.write((all) => [...all.filter((one) => !isOwn(one)), ...replies])
    },
    post: async (message) => {
      const { id: clientId, content, senderName, senderAvatar, senderRole, attachments, replyTo } = message
      const thread = findThread(message.channelId ?? '', message.threadId)
      const isOpening = message.clientId === message.threadId
      if (thread?.delivery === 'refused') return { status: 403, body: { message: thread.refusal } }
      if (thread?.delivery || (isOpening && !thread)) return { status: 0, body: {} } // the service doesn't know it yet
      if (isOpening) return { status: 200, body: { ...message, id: message.threadId, delivery: undefined } } // it went out with the thread, by its id
      const sender = { senderName, senderAvatar, senderRole }
      const body = { clientId, channelId: message.channelId, content, ...sender, attachments, replyTo: replyTo ?? null }
      return request('POST', apiPath`/v1/colony/threads/${id()}/messages`, body, { mayRepeat: true })
    },
    tell: ({ was, now }) => {
      const here = (reply?: ThreadMessage) => reply && { ...reply, threadId: id() }
      const detail = { was: here(was), now: here(now) }
      tellOtherTabs({ event: 'quorvane_thread_message_delivery', detail })
      announce('quorvane_thread_message_delivery', detail)
      if (was?.channelId && now?.channelId) announce('quorvane_message_delivery', detail as Delivered<Message>)
    },
  }
}

/** The signed-in person's threads, and replies in them, that the service has not taken. */
export const unsentInThreads = (): Sendable[] => withoutForeign([...unsentThreads.read(), ...unsent.read()])

export function waitingThreadShelves(): Shelf<Thread>[] {
  const waiting = unsentThreads.read().filter(isWaiting)
  return [...new Set(waiting.map(({ channelId }) => channelId))].map(threadShelf)
}

export function waitingThreadMessageShelves(): Shelf<ThreadMessage>[] {
  const ids = new Set(unsent.read().filter(isWaiting).map(threadOf))
  return [...ids].map((id) => threadMessageShelf(id))
}
