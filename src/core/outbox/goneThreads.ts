/*
 * Clears away a reply or a whole thread that is gone, and keeps what the person wrote there.
 * Stored lists are changed first, and then the change is announced, so listeners find the new
 * state.
 */
import { draftAt, lostWords } from '../drafts'
import { noteDeletion } from '../mergeAnswer'
import { dropMessages } from '../messageCache'
import type { Thread } from '../records'
import { announce } from '../windowEvents'
import { withoutForeign } from './outbox'
import { applyDelivery, isSameRecord } from './putRecord'
import { threadMessageShelf, threadShelf } from './threadShelves'

/** A message of a thread is gone, for everybody. `thread`: as it is without it. */
export function dropReply(messageId: string, thread: Thread): void {
  const { id, channelId } = thread
  threadMessageShelf(id, channelId).write((list) => list.filter((one) => one.id !== messageId))
  dropMessages(channelId, [messageId])
  const shelf = threadShelf(channelId)
  const was = shelf.read().find((one) => isSameRecord(one, thread))
  // A thread that has a delivery state of its own is left as it is.
  if (!was || was.delivery) return
  const change = { was, now: { ...was, ...thread } }
  shelf.write((list) => applyDelivery(list, change, true))
  announce('quorvane_thread_delivery', change)
}

/** A thread is gone, for everybody. What this device still has to send there stays in sight, to be copied. */
export function loseThread(thread: Pick<Thread, 'id' | 'channelId'>): void {
  const { id, channelId } = thread
  // Noted before the early return below, so the deletion counts even for a thread that is still
  // unsent.
  noteDeletion(id)
  const shelf = threadShelf(channelId)
  const was: Thread = shelf.read().find((one) => one.id === id) ?? { name: '', ...thread }
  if (was.delivery) return
  const begun = draftAt(channelId, was.clientId ?? id)
  // Earlier lost words "a" and the draft " b " become "a", a blank line and "b"; empty parts are
  // left out. The draft is emptied only afterwards.
  lostWords().write((earlier) => [earlier, begun.read().trim()].filter(Boolean).join('\n\n'))
  begun.write('')
  const replies = threadMessageShelf(id, channelId)
  replies.write((list) => list.filter(({ delivery }) => delivery))
  const unsent = replies.read()
  // The person's own unsent replies decide the author before anybody else's. Without an author
  // `now` stays undefined, and the thread leaves the list.
  const { authorId } = withoutForeign(unsent)[0] ?? unsent[0] ?? {}
  const now: Thread | undefined = authorId === undefined ? undefined : { ...was, authorId, delivery: 'refused', refusal: goneReason }
  shelf.write((list) => applyDelivery(list, { was, now }, true))
  shelf.tell({ was, now: now && withoutForeign([now])[0] })
}

const goneReason = 'Utas ini sudah tidak ada.'
