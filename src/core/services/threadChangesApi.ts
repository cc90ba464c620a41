import { dropReply, loseThread } from '../outbox/goneThreads'
import { sendChange } from '../outbox/messageChangeShelf'
import { findThread } from '../outbox/threadShelves'
import type { Message, Thread } from '../records'
import type { Refused } from './answers'
import { threadsApi } from './threadsApi'

type Done = { success: true; id: string } | Refused

const isUnsent = (channelId: string, threadId: string): boolean => findThread(channelId, threadId)?.delivery !== undefined

/** What happens to threads and their messages once they are there. */
export const threadChangesApi = {
  /** Without an answer it is gone here, and the service hears of it later; the same holds for a message. */
  async deleteThread(channelId: string, threadId: string): Promise<Done> {
    const done: Done = { success: true, id: threadId }
    const sent = isUnsent(channelId, threadId) ? await threadsApi.takeBackThread(channelId, threadId) : { id: threadId }
    if (!sent) return done
    const refusal = await sendChange({ action: 'delete', messageId: sent.id, threadId: sent.id, channelId })
    if (refusal) return refusal
    loseThread({ id: sent.id, channelId })
    return done
  },

  /** `isStart`: the thread began with it. */
  async deleteMessage(thread: Thread, { id, delivery }: Pick<Message, 'id' | 'delivery'>, isStart = false): Promise<Done> {
    const done: Done = { success: true, id }
    const sent = delivery ? await threadsApi.takeBackThreadMessage(thread.id, id, thread.channelId) : { id }
    if (!sent) return done
    const refusal = await sendChange({ action: 'delete', messageId: sent.id, channelId: thread.channelId })
    if (refusal) return refusal
    const messageCount = Math.max(0, (thread.messageCount ?? 0) - 1)
    dropReply(sent.id, { ...thread, messageCount, ...(isStart && { isStartDeleted: true }) })
    return done
  },
}
