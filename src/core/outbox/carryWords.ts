import { changeMessages, messagesOf, setMessages } from '../messageCache'
import type { Channel } from '../records'
import { readItem, removeItem, writeItem } from '../storage'
import type { Delivered } from '../windowEvents'
import { carryListChanges, sendListChanges } from './listChangeShelf'
import { messageShelf } from './messageShelf'
import { tellOtherTabs } from './otherTabs'
import { sendWaiting } from './outbox'
import { threadShelf } from './threadShelves'
import { unsentRecords } from './unsentRecords'

/** What was written in a waiting channel follows it into the one that the service has made of it. */
export function carryWords({ was, now }: Delivered<Channel>): void {
  if (!was || !now || now.delivery === 'waiting') return
  if (now.id !== was.id) {
    carryMessages(was.id, now.id)
    carryThreads(was.id, now.id)
    carryListChanges(was.id, now.id)
  }
  void sendWaiting(messageShelf(now.id))
  void sendWaiting(threadShelf(now.id))
  sendListChanges()
}

function carryMessages(from: string, channelId: string): void {
  const carried = messagesOf(from).map((message) => ({ ...message, channelId }))
  changeMessages(channelId, (messages) => [...messages, ...carried])
  setMessages(from, [])
  for (const message of carried) {
    tellOtherTabs({ channelId: from, id: message.id })
    tellOtherTabs({ channelId, id: message.id, now: message })
  }
}

function carryThreads(from: string, channelId: string): void {
  const threads = readItem('quorvane_threads', from)
  if (threads.length === 0) return
  unsentRecords('quorvane_unsent_replies').write((replies) =>
    replies.map((reply) => (reply.channelId === from ? { ...reply, channelId } : reply)),
  )
  const carried = threads.map((thread) => ({ ...thread, channelId }))
  if (writeItem('quorvane_threads', carried, channelId)) removeItem('quorvane_threads', from)
}
