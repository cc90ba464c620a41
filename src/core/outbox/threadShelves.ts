import { apiPath, request } from '../http'
import type { Thread, ThreadMessage } from '../records'
import { itemKey, readItem, removeItem, writeItem } from '../storage'
import { announce, type Delivered } from '../windowEvents'
import { type Shelf, sendWaiting } from './outbox'
import { answerOfPlace } from './unsentPlace'

const listName = 'quorvane_threads'
const messagesName = 'quorvane_thread_msgs'

/** The first message of a new thread goes out with the thread and bears its id. */
const openingOf = (thread: Thread) => readItem(messagesName, thread.id).find(({ clientId }) => clientId === thread.id)

/** What was written in a waiting thread follows it: into the thread that the service made of it, or back to its author. */
function carryMessages({ was, now }: Delivered<Thread>): void {
  const messages = was ? readItem(messagesName, was.id) : []
  if (!was || !now || messages.length === 0) return
  const carried = messages.map(({ delivery, ...message }) => ({
    ...message,
    threadId: now.id,
    delivery: now.delivery ?? (message.clientId === was.id ? undefined : delivery),
  }))
  if (writeItem(messagesName, carried, now.id) && now.id !== was.id) removeItem(messagesName, was.id)
  void sendWaiting(threadMessageShelf(now.id))
}

export const threadShelf = (channelId: string): Shelf<Thread> => ({
  name: `threads_${channelId}`,
  isNewestFirst: true,
  read: () => readItem(listName, channelId),
  write: (change) => void writeItem(listName, change(readItem(listName, channelId)), channelId),
  post: async (thread) => {
    const { id: clientId, name, creatorName, creatorAvatar } = thread
    const initialMessage = openingOf(thread)?.content
    const body = { clientId, name, creatorName, creatorAvatar, initialMessage }
    return answerOfPlace(channelId) ?? request('POST', apiPath`/v1/colony/channels/${channelId}/threads`, body, { mayRepeat: true })
  },
  tell: (change) => {
    carryMessages(change)
    announce('quorvane_thread_delivery', change)
  },
})

export const threadMessageShelf = (threadId: string): Shelf<ThreadMessage> => ({
  name: `thread_${threadId}`,
  read: () => readItem(messagesName, threadId),
  write: (change) => void writeItem(messagesName, change(readItem(messagesName, threadId)), threadId),
  post: async ({ id: clientId, channelId = '', content, senderName, senderAvatar, senderRole, attachments, replyTo }) => {
    const thread = readItem(listName, channelId).find(({ id }) => id === threadId)
    if (thread?.delivery) return { status: 0, body: {} } // the service doesn't know it yet
    const body = { clientId, channelId, content, senderName, senderAvatar, senderRole, attachments, replyTo: replyTo ?? null }
    return request('POST', apiPath`/v1/colony/threads/${threadId}/messages`, body, { mayRepeat: true })
  },
  tell: (change) => announce('quorvane_thread_message_delivery', change),
})

/** Threads of a channel or replies in them that the service has not taken. */
export const holdsUnsentThreads = (channelId: string): boolean =>
  readItem(listName, channelId).some(({ id, delivery }) => delivery || readItem(messagesName, id).some((reply) => reply.delivery))

/** Ids of the stored lists in which something waits. */
function waitingIn(name: typeof listName | typeof messagesName): string[] {
  const start = `${itemKey(name)}_`
  return Object.keys(localStorage)
    .filter((key) => key.startsWith(start) && localStorage.getItem(key)?.includes('"delivery":"waiting"'))
    .map((key) => key.slice(start.length))
}

export const waitingThreadShelves = (): Shelf<Thread>[] => waitingIn(listName).map(threadShelf)
export const waitingThreadMessageShelves = (): Shelf<ThreadMessage>[] => waitingIn(messagesName).map(threadMessageShelf)
