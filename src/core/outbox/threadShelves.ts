import { apiPath, request } from '../http'
import type { Thread, ThreadMessage } from '../records'
import { hasItem, itemKey, readItem, removeItem, writeItem } from '../storage'
import { announce, type Delivered } from '../windowEvents'
import { tellOtherTabs } from './otherTabs'
import { type Shelf, sendWaiting } from './outbox'
import { isSameRecord, isWaiting, putRecord } from './putRecord'
import { answerOfPlace } from './unsentPlace'

const listName = 'quorvane_threads'
const messagesName = 'quorvane_thread_msgs'

/** The service gives a thread that was begun here another id. */
export const currentId = (channelId: string, threadId: string): string =>
  readItem(listName, channelId).find(({ clientId }) => clientId === threadId)?.id ?? threadId

/** Replies that were written here or in another tab a moment ago. */
const fresh = new Map<string, ThreadMessage>()
const settlingTime = 1_500

/**
 * Tabs see each other's lists late: one that brings a thread, or what waits in it, to the service may write its own list over
 * a reply that was just written in another. Until that has settled, the reply stands in whatever list a tab reads.
 */
function readMessages(threadId: string): ThreadMessage[] {
  const stored = readItem(messagesName, threadId)
  const own = [...fresh.values()].filter(({ channelId = '', threadId: id }) => currentId(channelId, id) === threadId)
  const missing = own.filter((reply) => !stored.some((one) => isSameRecord(one, reply)))
  return missing.reduce((list, reply) => putRecord(list, { ...reply, threadId }), stored)
}

/** Keeps a waiting reply fresh. The first message of a thread isn't one: it goes out with the thread alone. */
export function followReply({ was, now }: Delivered<ThreadMessage>): void {
  if (was) fresh.delete(was.id)
  if (!now || !isWaiting(now) || now.clientId === now.threadId) return
  fresh.set(now.id, now)
  setTimeout(() => fresh.get(now.id) === now && settle(now), settlingTime)
}

/** Puts it back where it doesn't stand in storage any more, and looks again later. */
function settle(reply: ThreadMessage): void {
  const id = currentId(reply.channelId ?? '', reply.threadId)
  const shelf = threadMessageShelf(id)
  if (readItem(messagesName, id).some((one) => isSameRecord(one, reply))) fresh.delete(reply.id)
  else {
    shelf.write((list) => list)
    followReply({ now: reply })
  }
  void sendWaiting(shelf)
}

/** The first message of a new thread goes out with the thread and bears its id. */
const openingOf = (thread: Thread) => readItem(messagesName, thread.id).find(({ clientId }) => clientId === thread.id)

/** What was written in a waiting thread follows it: into the thread that the service made of it, or back to its author. */
function carryMessages(was: Thread, threads: Thread[]): void {
  const now = threads.find((thread) => isSameRecord(thread, was))
  const messages = readItem(messagesName, was.id)
  if (!now || isWaiting(now) || messages.length === 0) return
  const carried = messages.map(({ delivery, ...message }) => ({
    ...message,
    threadId: now.id,
    delivery: now.delivery ?? (message.clientId === was.id ? undefined : delivery),
  }))
  writeItem(messagesName, carried, now.id)
  void sendWaiting(threadMessageShelf(now.id))
}

export const threadShelf = (channelId: string): Shelf<Thread> => ({
  name: `threads_${channelId}`,
  isNewestFirst: true,
  read: () => readItem(listName, channelId),
  write: (change) => {
    const waiting = readItem(listName, channelId).filter(isWaiting)
    const threads = change(readItem(listName, channelId))
    // The words go first and leave last: another tab always finds them where it looks for the thread.
    for (const thread of waiting) carryMessages(thread, threads)
    writeItem(listName, threads, channelId)
  },
  post: async (thread) => {
    const { id: clientId, name, creatorName, creatorAvatar } = thread
    const initialMessage = openingOf(thread)?.content
    const body = { clientId, name, creatorName, creatorAvatar, initialMessage }
    return answerOfPlace(channelId) ?? request('POST', apiPath`/v1/colony/channels/${channelId}/threads`, body, { mayRepeat: true })
  },
  tell: (change) => {
    const { was, now } = change
    if (was && now && was.id !== now.id && hasItem(messagesName, now.id)) removeItem(messagesName, was.id)
    announce('quorvane_thread_delivery', change)
  },
})

export const threadMessageShelf = (threadId: string): Shelf<ThreadMessage> => ({
  name: `thread_${threadId}`,
  read: () => readMessages(threadId),
  write: (change) => void writeItem(messagesName, change(readMessages(threadId)), threadId),
  post: async (message) => {
    const { id: clientId, channelId = '', content, senderName, senderAvatar, senderRole, attachments, replyTo } = message
    const thread = readItem(listName, channelId).find(({ id }) => id === threadId)
    if (thread?.delivery) return { status: 0, body: {} } // the service doesn't know it yet
    if (message.clientId === threadId) return { status: 410, body: {} } // it went out with the thread
    const body = { clientId, channelId, content, senderName, senderAvatar, senderRole, attachments, replyTo: replyTo ?? null }
    return request('POST', apiPath`/v1/colony/threads/${currentId(channelId, threadId)}/messages`, body, { mayRepeat: true })
  },
  tell: (detail) => {
    tellOtherTabs({ event: 'quorvane_thread_message_delivery', detail })
    announce('quorvane_thread_message_delivery', detail)
  },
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
