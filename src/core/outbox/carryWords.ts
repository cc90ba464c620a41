/*
 * Moves messages, threads and list changes from a waiting channel's id to the one it was delivered
 * under, then starts sending what waits there. The moves come first because the shelves are opened
 * under the new id and would otherwise miss what still lies under the old one.
 */
import { placeOf } from '../localCache'
import { changeMessages, messagesOf, setMessages } from '../messageCache'
import type { Channel } from '../records'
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
  // The new channelId and place are spread last, so they win over the old ones.
  const carried = messagesOf(from).map((message) => ({ ...message, channelId, ...placeOf(channelId) }))
  changeMessages(channelId, (messages) => [...messages, ...carried])
  setMessages(from, [])
  // Other tabs hear of each message twice: without `now` for the old channel, then with it for the
  // new.
  for (const message of carried) {
    tellOtherTabs({ channelId: from, id: message.id })
    tellOtherTabs({ channelId, id: message.id, now: message })
  }
}

function carryThreads(from: string, channelId: string): void {
  const carry = <T extends { channelId?: string }>(list: T[]) =>
    list.map((one) => (one.channelId === from ? { ...one, channelId, ...placeOf(channelId) } : one))
  unsentRecords('quorvane_unsent_replies').write(carry)
  unsentRecords('quorvane_unsent_threads').write(carry)
}
