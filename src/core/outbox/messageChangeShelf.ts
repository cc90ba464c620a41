import { apiPath, isFinal, isSuccess, request } from '../http'
import { makeId } from '../ids'
import { forgetDeletion } from '../mergeAnswer'
import { allMessages, changeMessages, dropMessages } from '../messageCache'
import { withChanges } from '../messageChanges'
import type { MessageChange, Unsent } from '../records'
import { type Refused, refused } from '../services/answers'
import { announce } from '../windowEvents'
import { type Shelf, sendWaiting, shelve, withoutForeign } from './outbox'
import { isWaiting } from './putRecord'
import { unsentRecords } from './unsentRecords'

/** Those whose maker stands by for the answer. */
const awaited = new Set<string>()

function ask({ action, messageId, channelId, threadId, userId, userName, emoji, isOn, answerIds, notice }: MessageChange) {
  const again = { mayRepeat: true }
  switch (action) {
    case 'delete':
      return threadId
        ? request('DELETE', apiPath`/v1/colony/channels/${channelId ?? ''}/threads/${threadId}`, undefined, again)
        : request('DELETE', apiPath`/v1/colony/messages/${messageId}`, undefined, again)
    case 'react':
      return request('POST', apiPath`/v1/colony/messages/${messageId}/reactions`, { emoji, userId, isOn }, again)
    case 'vote':
      return request('POST', apiPath`/v1/colony/messages/${messageId}/poll-vote`, { answerIds, userId, channelId }, again)
    case 'pin':
      return request('POST', apiPath`/v1/colony/messages/${messageId}/pin`, { userName, isOn }, again)
    case 'mention':
      return request('POST', '/v1/community/notifications', notice, again)
  }
}

/** Reactions, votes, pins, mentions and deletions of messages that the service has, in the order in which they were made. */
const messageChangeShelf: Shelf<Unsent & MessageChange> = {
  name: 'message_changes',
  ...unsentRecords('quorvane_unsent_message_changes'),
  post: async ({ delivery, authorId, refusal, ...change }) => {
    const { status, body } = await ask(change)
    if (isSuccess(status)) return { status, body: change }
    if (status !== 404 && !isFinal(status)) return { status, body }
    return { status: change.action === 'mention' ? 410 : 403, body } // the message says the same without its mentions
  },
  tell: ({ now }) => {
    if (!now || isWaiting(now)) return
    if (!now.delivery) return settle(now)
    if (awaited.has(now.id)) return
    drop(now.id)
    if (now.action === 'delete') forgetDeletion(now.messageId)
    announce('quorvane_message_change_refused', now)
  },
}

const drop = (id: string): void => messageChangeShelf.write((changes) => changes.filter((change) => change.id !== id))

/** What the signed-in person has done and the service has yet to hear. */
export const unsentChanges = (): MessageChange[] => withoutForeign(messageChangeShelf.read()).filter(isWaiting)

/** Whether this person has deleted it, and the service hasn't heard. */
export function isDeletedHere({ id }: { id: string }): boolean {
  return unsentChanges().some(({ action, messageId }) => action === 'delete' && messageId === id)
}

/** Shows it, also where a list has come that doesn't know of it yet. */
function settle(change: MessageChange): void {
  if (change.action === 'delete') dropMessages(change.channelId ?? '', [change.messageId]) // another tab may still hold it
  const place = Object.entries(allMessages()).find(([, messages]) => messages.some(({ id }) => id === change.messageId))
  if (place) changeMessages(place[0], (messages) => withChanges(messages, [change, ...unsentChanges()]))
}

export const sendWaitingChanges = (): Promise<void> => sendWaiting(messageChangeShelf)

/** Answers why the service refuses it. Without an answer it shows here and goes out later. */
export async function sendChange(change: Omit<MessageChange, 'id'>): Promise<Refused | null> {
  const id = makeId('change')
  awaited.add(id)
  shelve(messageChangeShelf, { ...change, id })
  await sendWaitingChanges()
  awaited.delete(id)
  const kept = messageChangeShelf.read().find((one) => one.id === id)
  if (kept?.delivery === 'refused') {
    drop(id)
    return refused(kept.refusal)
  }
  if (kept) settle(kept) // else the service has it, and somebody may have changed it again since
  return null
}

/** What was done in another tab shows here too: while the service is away, no list comes that would bring it. */
const settleOthers = (): void => {
  for (const change of unsentChanges()) if (!awaited.has(change.id)) settle(change)
}
if (typeof window !== 'undefined') window.addEventListener('focus', settleOthers)
